/*
 * Shows what graduates went on to do, either as a tab of the institute's page or as a page of its
 * own with the institute's header. Both load through useGraduation, which also takes care of the
 * page view, and both hand the loaded institute to Graduation. That component gets its sections
 * from partsOf and ends with a note on the source. The same empty view stands in for a missing
 * institute and for one without graduation data.
 */
import { StyleSheet, Text } from 'react-native';
import { InstituteHeader } from '#/cards/InstituteHeader';
import { useLoad } from '#/core/useLoad';
import { useFirstView, usePageView } from '#/core/usePageView';
import type { Institute } from '#/data/content/institute/Institute';
import { getInstituteGraduation } from '#/data/content/institute/institutes';
import { I18n } from '#/i18n/I18n';
import { useInstitutePage } from '#/institute/page';
import { Sections } from '#/institute/SectionPage';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { Skeleton } from '#/widgets/frame/Skeleton';
import { texts } from '#/widgets/frame/sharedStyles';
import { EmptyContentView } from '#/widgets/lists/emptyViews';
import { Section } from '#/widgets/lists/Section';
import { partsOf } from './graduationParts';

/**
 * Shared by the first view and the later ones, so that both are counted under one label.
 */
const viewOf = (slug: string) => `institute_in_${slug}_graduates`;

function useGraduation(slug: string) {
  // The callback below reads this result whenever it is called, and gives undefined as long as
  // there is no graduation data, be it still loading or absent.
  const institute = useLoad(getInstituteGraduation, { slug });
  // Coming back counts once there is something to see.
  usePageView(() => (institute.value?.graduation ? viewOf(slug) : undefined));
  return institute;
}

/** What became of a Chinese institute's graduates, as a tab. */
export function GraduationTab() {
  const { slug } = useInstitutePage();
  // Only the tab makes this call; GraduationPage relies on usePageView alone.
  useFirstView(viewOf(slug));
  return (
    <Loaded from={useGraduation(slug)} waiting={<Skeleton />} missing={<Nothing />}>
      {institute => (
        <Sections>
          <Graduation institute={institute} />
        </Sections>
      )}
    </Loaded>
  );
}

/** The same as a page of its own. */
export const GraduationPage = ({ slug }: { slug: string }) => (
  <NavigationView title={I18n.t.institute_graduation}>
    <Loaded from={useGraduation(slug)} missing={<Nothing />}>
      {institute => (
        <Sections>
          <InstituteHeader institute={institute} style={styles.header} />
          <Graduation institute={institute} />
        </Sections>
      )}
    </Loaded>
  </NavigationView>
);

const Nothing = () => <EmptyContentView text={I18n.t.no_graduation_information_we_are_trying_to_collect_it} />;

function Graduation({ institute }: { institute: Institute }) {
  const { graduation, china, cnName } = institute;
  // An institute can load well and still have no graduation data, a case that the missing view of
  // Loaded doesn't cover.
  if (!graduation) return <Nothing />;
  const parts = partsOf(institute, graduation);
  // A degree that isn't in the table gives undefined, and the note below then stays empty rather
  // than naming a wrong report. The note tells of the source only if there are parts; without them
  // it says that nothing is known yet.
  const source = sources[china.degree];
  return (
    <>
      {parts.map(({ title, subtitle, content }) => (
        <Section key={title} title={title}>
          {subtitle && <Text style={styles.subtitle}>{subtitle}</Text>}
          {content}
        </Section>
      ))}
      <Text style={styles.note}>
        {parts.length === 0
          ? `暂无${cnName}就业信息，我们会尽快完善`
          : source && `*本页面数据来自该校官方${graduation.year}年${source}`}
      </Text>
    </>
  );
}

/** What institutes publish each year, by the degree to which they lead. */
const sources: Record<string, string | undefined> = {
  本科: '毕业生就业质量报告',
  专科: '高等职业教育质量年度报告',
};

const styles = StyleSheet.create({
  header: { marginBottom: 8, paddingHorizontal: 20 },
  subtitle: { ...texts.note, marginTop: -8, marginBottom: 16 },
  note: { ...texts.note, margin: 20, textAlign: 'center' },
});
