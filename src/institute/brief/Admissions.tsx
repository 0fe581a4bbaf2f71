/*
 * Builds the page about admission after the gaokao: an invitation to the assessment, links to the
 * score lines, up to four groups of articles and the ways to reach the admission office. SubPage
 * loads the institute and its articles with one request and hands both to the function inside it.
 * The assessment card stands apart from that answer, since it loads for itself whether the user
 * has a report. Taps lead on through InstituteRoute, NavigationService or openWithAccount.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { AdmissionsArticles, type ArticleKind } from '#/cards/AdmissionsArticles';
import { SubPage } from '#/cards/SubPage';
import { Colors } from '#/core/colors';
import { openLink } from '#/core/links';
import { NavigationService } from '#/core/navigation';
import { useAppState } from '#/core/useAppState';
import { useLoad, useRefreshOnFocus } from '#/core/useLoad';
import { openWithAccount } from '#/core/withAccount';
import { hasScoreReport } from '#/data/content/assessments';
import type { Institute } from '#/data/content/institute/Institute';
import { I18n, type MessageKey } from '#/i18n/I18n';
import { InstituteRoute } from '#/institute/InstituteRoute';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableHighlight } from '#/widgets/frame/touchables';
import { type Fact, rows } from '#/widgets/lists/Facts';
import { Row } from '#/widgets/lists/Row';
import { TitledCard } from '#/widgets/lists/TitledCard';
import { getAdmissions } from './queries';

/**
 * Ties the kind that the article cards know to the name under which the answer files the articles
 * and to the heading. The order here is the order on the page.
 */
const sections: { kind: ArticleKind; list: string; title: MessageKey }[] = [
  { kind: 'rule', list: 'zhangcheng', title: 'institute_zhangcheng' },
  { kind: 'plan', list: 'jihua', title: 'institute_jihua' },
  { kind: 'brief', list: 'jianzhang', title: 'institute_jianzhang' },
  { kind: 'special', list: 'teshu', title: 'institute_teshu' },
];

/** How to reach those who admit. */
function contacts(institute: Institute): Fact[] {
  // Holds the id of a question thread, not the text of the rules: it is passed on to the question
  // route.
  const { gaokaoInfoConstitution: rules } = institute;
  const news = { label: I18n.t.ncee_new_released_information, icon: 'book' } as const;
  // The link to the news comes first and is spread in from a list of one or none, so that a
  // missing thread leaves no gap among the rows.
  return [
    ...(rules ? [{ ...news, onPress: () => InstituteRoute.question(rules) }] : []),
    ...rows(institute, [
      [
        `${I18n.t.admission_office_phone}：`,
        'gaokao.admission_office_phone',
        { icon: 'phone', onPress: number => openLink(`tel://${number}`) },
      ],
      [
        `${I18n.t.admission_office_homepage}：`,
        'gaokao.admission_office_website',
        { icon: 'home', onPress: InstituteRoute.webviewWithSession },
      ],
      [`${I18n.t.admission_office_address}：`, 'gaokao.admission_office_address', { icon: 'map-marker' }],
    ]),
  ];
}

/** How an institute admits pupils after the gaokao. */
export const Admissions = ({ slug }: { slug: string }) => (
  <SubPage
    title={I18n.t.institute_ncee}
    request={getAdmissions}
    variables={{ slug }}
    institute={answer => answer.institute}
    share={({ institute }) => ({ title: institute.name, link: institute.url })}
    view={() => `institute_in_${slug}_admission`}
  >
    {({ institute, articles }) => (
      <>
        <Assessment />
        <TitledCard style={styles.entries}>
          <Row title={I18n.t.score_line_for_province} onPress={() => InstituteRoute.scoreline_index_school(slug)} />
          <Row
            title={I18n.t.score_line_for_major}
            onPress={() => InstituteRoute.scoreline_index_major(slug)}
            separator={false}
          />
        </TitledCard>
        {sections.map(({ kind, list, title }) => {
          // Looked up by the list's name, not by the kind: the plan section asks for 'jihua'.
          const found = articles.of(list);
          // An empty section vanishes, except for the rules, which stay to show the prompt that
          // there are none yet. An institute with plans alone thus gets two cards: the rules with
          // their prompt, then the plans.
          return (
            (found.length > 0 || kind === 'rule') && (
              <AdmissionsArticles
                key={kind}
                kind={kind}
                title={I18n.t[title]}
                articles={found}
                number={3}
                slug={slug}
                prompt={noRules(institute.name)}
              />
            )
          );
        })}
        <TitledCard title={I18n.t.ncee_admission_information_navigation} rows={contacts(institute)} look="icon" />
      </>
    )}
  </SubPage>
);

/**
 * Defined below its use, which works because Admissions calls it while rendering, when the whole
 * module has been evaluated. Calling it at the top level above this line would throw.
 */
const noRules = (name: string) =>
  `暂无${name}招生章程信息，我们正在努力收集和完善${name}招生信息数据。您可以先了解${name}其他方面的介绍。`;

const Assessment = observer(() => {
  // Handed to openWithAccount, through which the test is opened here instead of by the plain
  // InstituteRoute entry for the same route.
  const appState = useAppState();
  // There is no value before the answer arrives, so the button first invites the user to take the
  // test and changes its words if a report turns up.
  const hasReport = useLoad(hasScoreReport);
  // The user may finish the test on a screen above this one. Loading again when the page regains
  // focus brings the button up to date on the way back.
  useRefreshOnFocus(hasReport);
  return (
    <TitledCard
      titleContent={
        <View style={styles.title}>
          <Text style={texts.sectionTitle}>{I18n.t.institute_survey}</Text>
          <TouchableOpacity
            onPress={() => NavigationService.navigate({ routeName: 'assessment_home_list' })}
            accessibilityRole="link"
          >
            <Text style={styles.more}>{I18n.t.institute_more_assessment}</Text>
          </TouchableOpacity>
        </View>
      }
    >
      <Text style={styles.text}>{I18n.t.institute_ncee_assessment_introduction}</Text>
      <QvTouchableHighlight
        style={styles.button}
        underlayColor={Colors.tapEffectColor}
        onPress={() => openWithAccount(appState, { routeName: 'assessment_fenshu_index' })}
        accessibilityRole="button"
      >
        <Text style={styles.buttonText}>{hasReport.value ? '点击更新报告' : I18n.t.ceping_list_click_to_test}</Text>
      </QvTouchableHighlight>
    </TitledCard>
  );
});

const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  more: { ...texts.text, paddingVertical: 10, color: Colors.themeBlue },
  text: { ...texts.text, color: Colors.text_lv2 },
  button: {
    alignSelf: 'center',
    marginTop: 15,
    paddingHorizontal: 20,
    paddingVertical: 10,
    borderWidth: 1,
    borderRadius: 5,
    borderColor: Colors.themeRed,
    backgroundColor: '#fff',
  },
  buttonText: { ...texts.rowTitle, color: Colors.themeRed },
  entries: { padding: 0 },
});
