/*
 * Shows one case: its card, tags, story and admission results, with a button for advice on top.
 * The load function fetches the case and notes it in the browsing history; its result feeds the
 * title bar, the page view and Sections. Story measures itself and, for guests, puts a login
 * prompt over whatever goes beyond the first part. A login refreshes the case and lifts that
 * prompt.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { CaseCard, GaokaoCaseCard } from '#/cards/CaseCard';
import { LogInPrompt } from '#/cards/LogInPrompt';
import { ServiceReservationButton } from '#/cards/ServiceReservationButton';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { settings } from '#/core/settings';
import { useAfterLogIn } from '#/core/useAfterLogIn';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import { HistoryType, saveBrowsingHistory } from '#/data/community/browsingHistory';
import type { CaseStudy } from '#/data/content/cases/CaseStudy';
import { getCaseStudy } from '#/data/content/cases/cases';
import { I18n } from '#/i18n/I18n';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { ShareItem } from '#/widgets/frame/ShareItem';
import { pageEdge, sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableHighlight, QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { DeletedContentView } from '#/widgets/lists/emptyViews';
import { FoldLink } from '#/widgets/texts/FoldLink';
import { TagLabel } from '#/widgets/texts/TagLabel';
import { HtmlView, SPACE_BELOW } from '#/widgets/web/HtmlView';

/**
 * Decides about the card, the tags and the name of the page view, so all three agree for a case.
 */
const isGaokao = ({ category }: CaseStudy) => category === 'gaokao';

/**
 * Used as the loader of the page, so it runs again on each refresh and then saves the history once
 * more.
 */
async function load(variables: { id: string }) {
  const study = await getCaseStudy(variables);
  // A case that is gone may come as null or as a record without an id. Both end as null, which
  // leads to the view for deleted content and leaves the history alone.
  if (!study?.id) return null;
  // The history wants the year as a string, 2025 becoming '2025', and an empty one if the year is
  // missing.
  const { id: key, fieldOfStudy, degreeDisplay: programKind, year } = study;
  saveBrowsingHistory(
    { key, major: fieldOfStudy?.name, programKind, year: year ? String(year) : '', kind: 'case' },
    HistoryType.CaseStudy,
  );
  return study;
}

/** What an applicant tells: background, story and results. */
export const CaseStudyDetail = observer(({ caseId, navTitle }: { caseId: string; navTitle?: string }) => {
  // The offer at the bottom follows what the user is interested in, not the category of the case,
  // so its wording can differ from the kind of case above it.
  const { isAbroadStudy } = useAppState().userState;
  const study = useLoad(load, { id: caseId });
  const { value } = study;
  useAfterLogIn(study.refresh);
  // Nothing is named before the case is loaded. Then the id '123' gives 'case_123', or
  // 'gkcase_123' for the other category.
  usePageView(() => (value ? `${isGaokao(value) ? 'gkcase_' : 'case_'}${value.id}` : undefined));
  return (
    <NavigationView
      title={navTitle || I18n.t.institute_cases}
      right={
        value && (
          <ShareItem
            icon="share-square-o"
            content={{
              title: `${I18n.t.institute_cases}: ${value.title}`,
              link: `${settings.siteHost}case-cn/${value.id}`,
              thumbImageUrl: 'QvLogo',
            }}
          />
        )
      }
    >
      <Loaded from={study} missing={<DeletedContentView />}>
        {one => (
          <>
            <Sections study={one} />
            <ServiceReservationButton
              label={isAbroadStudy ? '想了解更多相似背景案例？' : '想了解更多高考报考经验？'}
              isGuoNei={!isAbroadStudy}
              from={`${isAbroadStudy ? 'case_' : 'gaokaoCase_'}${caseId}`}
              event={`${isAbroadStudy ? 'case_' : 'gkcase_'}${caseId}`}
            />
          </>
        )}
      </Loaded>
    </NavigationView>
  );
});

function Sections({ study }: { study: CaseStudy }) {
  const { contentHTML, summaryTags, fieldOfStudy, admissionResults } = study;
  // The capital letter matters: JSX would take a lower-case name for a built-in element.
  const Card = isGaokao(study) ? GaokaoCaseCard : CaseCard;
  // Opens the list with both filters set, so tag '985' on a finance case finds finance cases with
  // that tag. Without a field of study only the tag is preset.
  const openTag = (backgroundTag: string) =>
    NavigationService.navigate({
      routeName: 'case_study_list',
      params: { fieldOfStudyKey: fieldOfStudy?.key, backgroundTag },
    });
  return (
    // The last line ends above the floating button.
    <ScrollView contentContainerStyle={{ paddingBottom: 140 }}>
      <Card caseStudy={study} />
      {!isGaokao(study) && (
        <Section title={I18n.t.case_characteristic}>
          <ScrollView horizontal showsHorizontalScrollIndicator={false}>
            {summaryTags.map(tag => (
              <QvTouchableOpacity key={tag} accessibilityRole="link" onPress={() => openTag(tag)} style={styles.tag}>
                <TagLabel text={tag} />
              </QvTouchableOpacity>
            ))}
          </ScrollView>
        </Section>
      )}
      {contentHTML !== '' && <Story html={contentHTML.trim()} />}
      {admissionResults.length > 0 && (
        <Section title="录取结果">
          {admissionResults.map((result, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: they stay where they are, and may be equal
            <AdmissionResultRow key={index} result={result} />
          ))}
        </Section>
      )}
      <Text style={styles.disclaimer}>
        本信息采集自互联网，用于学习及交流，内容仅供参考。若有侵权，请联系我们处理，邮箱：{settings.reportEmail}
      </Text>
    </ScrollView>
  );
}

const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View>
    <View style={sharedStyles.separator} />
    <Text style={styles.title}>{title}</Text>
    {children}
  </View>
);

/**
 * The size is set on every element, so headings inside the story look no larger than its text. The
 * outer margins are removed to keep them out of the measured height, and pictures are not shown.
 */
const css = `
  body { margin: 0; }
  body, body * { font-size: 16px; line-height: 1.7; }
  body > :first-child { margin-top: 0; }
  body > :last-child { margin-bottom: 0; }
  strong { font-weight: bold; color: #222; }
  img { display: none; }
`;

/** Guests see how it begins. */
const Story = observer(({ html }: { html: string }) => {
  const { isTrial } = useAppState();
  // Users with an account start with three folded lines, guests with the open story, which the
  // prompt then cuts off. This is read only on the first draw: after a login here the story stays
  // open until it is folded by hand.
  const [isFolded, setFolded] = useState(!isTrial);
  // The lower edge of the story within its section, zero until the first layout. It includes the
  // title above, because layout.y counts from the top of the section.
  const [end, setEnd] = useState(0);
  // A short story is left alone, since a prompt would hide nothing. With a title of 50 and a limit
  // of 220, a height of 170 stays clear and 171 is veiled.
  const isVeiled = isTrial && end > CLEAR + SPACE_BELOW;
  // While veiled, the story takes no touches, so nothing under the prompt can be pressed. The
  // folded text is the HTML with its tags cut out, which joins the paragraphs.
  return (
    <View style={isVeiled && styles.veiled}>
      <Section title="正文">
        <View
          testID="story"
          pointerEvents={isVeiled ? 'none' : 'auto'}
          style={styles.story}
          onLayout={({ nativeEvent: { layout } }) => setEnd(layout.y + layout.height)}
        >
          {isFolded ? (
            <Text numberOfLines={3} style={styles.text}>
              {html.replace(/<[^<>]+>/g, '')}
            </Text>
          ) : (
            <HtmlView html={html} css={css} />
          )}
        </View>
        <View style={styles.story}>
          <FoldLink
            folded={isFolded}
            onPress={() => setFolded(!isFolded)}
            texts={[I18n.t.read_more, I18n.t.collapse]}
          />
        </View>
      </Section>
      {isVeiled && <LogInPrompt style={styles.veil} />}
    </View>
  );
});

/**
 * A result without a slug has no page to open, so pressing it does nothing.
 */
function AdmissionResultRow({ result }: { result: CaseStudy['admissionResults'][number] }) {
  const { program, instituteName, instituteSlug: slug, decisionDisplay, decisionTagColor } = result;
  return (
    <QvTouchableHighlight
      underlayColor={Colors.tapEffectColor}
      onPress={() => slug && NavigationService.navigate({ routeName: 'institute', params: { slug } })}
    >
      <View>
        <View style={styles.result}>
          <View style={styles.words}>
            <View style={styles.institute}>
              <Text style={[styles.decision, { backgroundColor: decisionTagColor }]}>{decisionDisplay}</Text>
              <Text numberOfLines={1} style={styles.name}>
                {instituteName}
              </Text>
            </View>
            <Text numberOfLines={1} style={styles.program}>
              {program}
            </Text>
          </View>
          <Icon name="angle-right" size={20} color={Colors.text_lv3} />
        </View>
        <View style={sharedStyles.separator} />
      </View>
    </QvTouchableHighlight>
  );
}

/** How much of the story guests see. */
const CLEAR = 200;

/**
 * These values are computed as the module loads, so CLEAR has to stand above them; Story may use
 * it from further up because it runs later. A veiled story is at least 200 + 130 = 330 high, which
 * leaves room for the prompt that begins at 200. The decision label needs the hidden overflow for
 * its rounded corners to show on iOS.
 */
const styles = StyleSheet.create({
  title: { ...texts.sectionTitle, marginVertical: 12, marginHorizontal: pageEdge },
  tag: { minHeight: 44, marginTop: -8, paddingLeft: pageEdge, justifyContent: 'center' },
  story: { paddingHorizontal: pageEdge },
  text: { ...texts.reading, color: Colors.text_lv1 },
  veiled: { minHeight: CLEAR + 130 },
  /** However long the story, its button is in sight. */
  veil: { top: CLEAR, justifyContent: 'flex-start', paddingTop: 30 },
  result: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12, paddingHorizontal: pageEdge },
  words: { flex: 1, gap: 6 },
  institute: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  decision: { ...texts.note, paddingHorizontal: 6, borderRadius: 2, overflow: 'hidden', color: '#fff' },
  name: { ...texts.text, flexShrink: 1, color: Colors.text_lv2 },
  program: texts.sectionTitle,
  disclaimer: { ...texts.note, margin: pageEdge },
});
