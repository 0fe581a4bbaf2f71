/*
 * Builds the page about an institute as a bar with follow and share buttons above a row of tabs.
 * The two exported components differ only in the kind they pass, which settles the order of the
 * tabs and the title of the first. The page's slug, kind, names and way to change tabs go into a
 * provider, from which the tabs take them, since they are rendered without props.
 */
import { observer } from 'mobx-react-lite';
import { type ComponentType, useMemo } from 'react';
import { useLoad } from '#/core/useLoad';
import { I18n, type MessageKey } from '#/i18n/I18n';
import { Consultation } from '#/institute/Consultation';
import { FollowText } from '#/institute/FollowText';
import { InstituteRoute } from '#/institute/InstituteRoute';
import { InstituteShareButton } from '#/institute/InstituteShareButton';
import { type InformationTab, type InstituteKind, kinds, type TabKey } from '#/institute/kinds';
import { InstitutePageProvider } from '#/institute/page';
import { getInstituteNames } from '#/institute/queries';
import { SectionTabs } from '#/institute/SectionTabs';
import { useInstituteFollow } from '#/institute/useInstituteFollow';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { GraduationTab } from './Graduation';
import { IntroductionTab } from './IntroductionTab';
import { NavigationTab } from './NavigationTab';
import { TeachersTab } from './TeachersTab';

/**
 * The introduction has no title here because its title depends on the kind; InformationPage fills
 * it in. A new InformationTab must get an entry, or the Record type won't compile.
 */
const tabs: Record<InformationTab, { title?: MessageKey; Content: ComponentType }> = {
  introduction: { Content: IntroductionTab },
  teachers: { title: 'institute_v2_Academic_Background', Content: TeachersTab },
  graduate: { title: 'institute_v2_Graduation', Content: GraduationTab },
  navigation: { title: 'institute_v2_School_navigation', Content: NavigationTab },
};

interface Props {
  slug: string;
  /** In the middle of the bar. */
  title: string;
  /** The tabs to show, in any order. */
  types: InformationTab[];
  /**
   * Should be one of types, since a tab left out there is never built.
   */
  selectedType: InformationTab;
}

/** All about an institute. */
const InformationPage = observer(({ slug, title, types, selectedType, kind }: Props & { kind: InstituteKind }) => {
  const follow = useInstituteFollow(slug);
  const names = useLoad(getInstituteNames, { slug });
  // Kept between renders so that readers of the provider don't render again each time this
  // component does, only when the slug, kind or names change. Changing the tab goes through
  // InstituteRoute and not through state held here.
  const page = useMemo(
    () => ({ slug, kind, names, changeTab: (tab: TabKey) => InstituteRoute.institute(slug, tab) }),
    [slug, kind, names],
  );
  return (
    <InstitutePageProvider value={page}>
      <Consultation location="foreign">
        <NavigationView
          title={title}
          right={
            <>
              <FollowText follow={follow} />
              <InstituteShareButton />
            </>
          }
          options={{ shadow: false }}
        >
          <SectionTabs
            tabs={kind.informationTabs
              .filter(key => types.includes(key))
              .map(key => {
                // The default applies only where the table has no title, and this title hides the
                // prop of the same name, which belongs to the bar. For kinds.chinese with types of
                // graduate and introduction, the tabs still come in the order of
                // kind.informationTabs.
                const { title = kind.introductionTitle, Content } = tabs[key];
                return { key, title: I18n.t[title], render: () => <Content /> };
              })}
            initialPage={selectedType}
          />
        </NavigationView>
      </Consultation>
    </InstitutePageProvider>
  );
});

export const ChineseInformation = (props: Props) => <InformationPage {...props} kind={kinds.chinese} />;
export const ForeignInformation = (props: Props) => <InformationPage {...props} kind={kinds.foreign} />;
