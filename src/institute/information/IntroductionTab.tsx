/*
 * Shows who an institute is: its rankings, a description and then details that differ between
 * Chinese and foreign institutes. The location of the page's kind picks an entry of the local
 * kinds table as well as the two queries. The overview comes through SectionPage and fills the
 * upper part, while the introduction is loaded on its own and fills the details below. The scopes
 * chosen for the location decide which rank columns each major gets.
 */
import type { ComponentType } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DataTips } from '#/cards/DataTips';
import { Colors } from '#/core/colors';
import { useLoad } from '#/core/useLoad';
import { isChineseInstitute } from '#/data/content/institute/Institute';
import { I18n } from '#/i18n/I18n';
import { type InstituteLocation, ranksOf } from '#/institute/kinds';
import { useInstitutePage } from '#/institute/page';
import { SectionPage } from '#/institute/SectionPage';
import { Loaded } from '#/widgets/frame/Loaded';
import { Skeleton } from '#/widgets/frame/Skeleton';
import { texts } from '#/widgets/frame/sharedStyles';
import { Facts } from '#/widgets/lists/Facts';
import { FoldableList } from '#/widgets/lists/FoldableList';
import { Section, Separator, SubSection } from '#/widgets/lists/Section';
import { ExpandableText } from '#/widgets/texts/ExpandableText';
import { ChineseDetails, ForeignDetails } from './details';
import type { Introduction, Overview, Scope } from './Introduction';
import { getIntroduction, getOverview } from './queries';

/**
 * Each colour is used twice, behind the label of the scope and for the rank beside it, so it has
 * to be readable both under white text and as text.
 */
const scopeLabels: Record<Scope, { label: string; color: string }> = {
  cn: { label: '中国', color: '#EB5449' },
  global: { label: '全球', color: '#2B8AEC' },
  quorvan: { label: '美国', color: '#6A75FF' },
};

interface Kind {
  /** Ends the label of its page view. */
  view?: string;
  /** In which majors are ranked. */
  scopes: Scope[];
  /** Of the description, whatever the app's. */
  language: 'cn' | 'en';
  /**
   * Drawn only once the introduction has loaded, so it never has to deal with a missing one.
   */
  Details: ComponentType<{ introduction: Introduction }>;
}

/**
 * Not the kinds of the institute module, but a table by location that only this tab uses. Foreign
 * institutes have no view, so SectionPage gets undefined for them.
 */
const kinds: Record<InstituteLocation, Kind> = {
  chinese: { view: 'briefintro', scopes: ['cn'], language: 'cn', Details: ChineseDetails },
  foreign: { scopes: ['global', 'quorvan'], language: 'en', Details: ForeignDetails },
};

/** Who an institute is. The names of the facts are Chinese in both languages. */
export function IntroductionTab() {
  const { slug, kind } = useInstitutePage();
  const { view, scopes, language, Details } = kinds[kind.location];
  // Called here and not inside the callback below, so that it runs on each render as hooks must,
  // and doesn't wait for the overview. The details have a skeleton of their own, so a slow
  // introduction doesn't hold back the rankings.
  const introduction = useLoad(getIntroduction[kind.location], { slug });
  return (
    <SectionPage view={view} request={getOverview[kind.location]}>
      {overview => (
        <>
          <Ranking overview={overview} scopes={scopes} />
          <Section title={I18n.t.institute_v2_Description}>
            <ExpandableText
              content={overview.description(language)}
              textColor={Colors.text_lv1}
              foldTexts={['展开全部', '收起全部']}
            />
          </Section>
          <Loaded from={introduction} waiting={<Skeleton />}>
            {loaded => <Details introduction={loaded} />}
          </Loaded>
        </>
      )}
    </SectionPage>
  );
}

function Ranking({ overview: { institute, fields }, scopes }: { overview: Overview; scopes: Scope[] }) {
  const { slug, kind } = useInstitutePage();
  const ranks = ranksOf(institute, kind);
  // Without ranks and majors the whole section goes, and the data tips with it. If only one of the
  // two is there, its list stands without the separator that would divide them.
  if (!ranks.length && !fields.length) return null;
  // A rank of 0 means unknown and is left blank, though its scope label stays so that each row has
  // the same scopes. A foreign major with a global rank of 0 and a quorvan rank of 12 shows 全球
  // with nothing after it, then 美国 with 12.
  return (
    <Section title={I18n.t.institute_v2_Ranking}>
      {ranks.length > 0 && (
        <SubSection title="综合排名">
          <FoldableList
            link
            startIndex={3}
            contents={ranks.map(rank => <Facts key={rank.label} look="rank" rows={[rank]} labelWidth={110} />)}
          />
        </SubSection>
      )}
      {ranks.length > 0 && fields.length > 0 && <Separator />}
      {fields.length > 0 && (
        <SubSection title="专业排名">
          <FoldableList
            link
            startIndex={3}
            contents={fields.map((field, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: some have no name, and none ever moves
              <View key={index} style={styles.field}>
                <Text style={styles.name} numberOfLines={1}>
                  {field.name}
                </Text>
                {scopes.map(scope => (
                  <View key={scope} style={styles.rank}>
                    <Text style={[styles.scope, { backgroundColor: scopeLabels[scope].color }]}>
                      {scopeLabels[scope].label}
                    </Text>
                    <Text style={{ color: scopeLabels[scope].color }}>{field.rank(scope) || ''}</Text>
                  </View>
                ))}
              </View>
            ))}
          />
        </SubSection>
      )}
      {isChineseInstitute(slug) && (
        <>
          <Separator />
          <DataTips />
        </>
      )}
    </Section>
  );
}

/**
 * Keys after a spread win over those from the shared text style, so the smaller size and white
 * colour of scope must come after it.
 */
const styles = StyleSheet.create({
  field: { flexDirection: 'row', marginBottom: 12, gap: 10 },
  name: { ...texts.text, flex: 1 },
  rank: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  scope: { ...texts.text, paddingHorizontal: 4, fontSize: 12, fontWeight: 'bold', color: '#fff' },
});
