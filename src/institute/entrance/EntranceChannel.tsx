/*
 * Shows the ways into an institute as tabs beneath a bar with search and share buttons. The
 * institute's kind decides which tabs there are and in what order, while the parts table says what
 * a tab draws and whether it can be searched. The chosen tab belongs to the parent: a change is
 * reported through onChangeTab, and the search button follows the tabKey that comes back.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet } from 'react-native';
import { ServiceReservationButton } from '#/cards/ServiceReservationButton';
import { StewardButton } from '#/cards/StewardButton';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { InstituteRoute } from '#/institute/InstituteRoute';
import { InstituteShareButton } from '#/institute/InstituteShareButton';
import type { EntranceTabKey } from '#/institute/kinds';
import { useInstitutePage } from '#/institute/page';
import { SectionTabs } from '#/institute/SectionTabs';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Admissions } from './Admissions';
import { Cases, graduateDegrees, Offers, Programs } from './lists';
import { Selection } from './Selection';
import { Undergraduate } from './Undergraduate';

interface Part {
  render: () => ReactNode;
  /** Opens the search for what the part lists. */
  search?: (slug: string) => void;
}

/**
 * Typed as a full Record, so a new tab key doesn't compile until it has an entry here. A part
 * without search gets no search button.
 */
const parts: Record<EntranceTabKey, Part> = {
  admissions: { render: () => <Admissions /> },
  selection: { render: () => <Selection /> },
  undergradApplications: { render: () => <Undergraduate /> },
  phdApplications: {
    render: () => <Programs />,
    search: slug => InstituteRoute.program_search(slug, graduateDegrees),
  },
  case: { render: () => <Cases />, search: InstituteRoute.case_study_search },
  admissionInformation: { render: () => <Offers />, search: InstituteRoute.offer_search },
};

interface Props {
  /** The part to show, whenever it changes; the first without it. */
  tabKey?: EntranceTabKey;
  /**
   * The parent has to hand the key back as tabKey; otherwise the search button and the tab bar's
   * shadow stay with the earlier part.
   */
  onChangeTab: (key: EntranceTabKey) => void;
}

/** The ways into an institute, as a tab of its page. */
export function EntranceChannel({ tabKey, onChangeTab }: Props) {
  const { slug, kind } = useInstitutePage();
  // A key that is missing, or that this kind of institute has no tab for, falls back to the first
  // tab. Each kind therefore needs at least one tab: with an empty list the destructuring would
  // throw.
  const { key: shown } = kind.entranceTabs.find(({ key }) => key === tabKey) ?? kind.entranceTabs[0]!;
  const { search } = parts[shown];
  return (
    <NavigationView
      title={I18n.t.institute_v2_Progression_Channel}
      right={
        <>
          {search && (
            <QvTouchableOpacity
              style={styles.search}
              onPress={() => search(slug)}
              accessibilityLabel={I18n.t.search_for_academic_resources}
            >
              <Image source={picture('quick_action_search')} style={styles.icon} />
            </QvTouchableOpacity>
          )}
          <InstituteShareButton />
        </>
      }
      options={{ shadow: false }}
    >
      <SectionTabs
        tabs={kind.entranceTabs.map(({ key, title }) => ({ key, title: I18n.t[title], render: parts[key].render }))}
        page={shown}
        onChangeTab={(_, key) => onChangeTab(key as EntranceTabKey)}
        // Lists bring a filter bar, which continues the tab bar.
        noTabBarShadow={Boolean(search)}
      />
      {kind.location === 'chinese' ? (
        <ServiceReservationButton
          isGuoNei
          label="想报考这所学校？"
          from={`tongdao_${slug}`}
          event={`${kind.view}${slug}_admission`}
        />
      ) : (
        <StewardButton label="需要更多资源？" />
      )}
    </NavigationView>
  );
}

/**
 * The padding adds 10 on each side of the 20 wide icon, which makes a touch area of 40 by 40.
 */
const styles = StyleSheet.create({
  search: { padding: 10 },
  icon: { width: 20, height: 20 },
});
