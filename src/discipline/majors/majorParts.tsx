/*
 * Draws the parts of a major's page, from a first impression to careers, each out of one loaded
 * FieldOfStudy record. Every part hands TitledSections a list of pairs, a title key and a body,
 * and the builders from ../sections turn record fields into those bodies. A builder gives a falsy
 * value when its field is empty, which is how a section without data stays off the page. The parts
 * keep no state and fetch nothing; presses leave through navigate, mostly carrying the major's
 * fosKey. The parts on exams, study abroad and careers end in link lists that do not depend on how
 * much the record knows.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { DataTips } from '#/cards/DataTips';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { cutPercent, inPercent } from '#/core/figures';
import { NavigationService } from '#/core/navigation';
import type { Course } from '#/data/content/Course';
import type { FieldOfStudy } from '#/data/content/fos/FieldOfStudy';
import { I18n } from '#/i18n/I18n';
import { RingChart } from '#/widgets/charts/RingChart';
import { ValueChart } from '#/widgets/charts/ValueChart';
import { containerWidth, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { FoldableSectionHeader } from '#/widgets/lists/FoldableSectionHeader';
import { TitledSections } from '#/widgets/lists/TitledSections';
import { imageSource } from '#/widgets/pictures/imageSource';
import { careerIconUrl } from '../careers/Career';
import {
  books,
  courseRows,
  entrances,
  homologies,
  impressions,
  LinkRow,
  longText,
  PersonCard,
  rows,
  Tools,
  terms,
  text,
  threads,
} from '../sections';
import { disciplineName } from './categories';

const { navigate } = NavigationService;

interface Props {
  fos: FieldOfStudy;
}

/** Where a major belongs. */
function adscription({ category, relatedDepartments }: FieldOfStudy) {
  const { t } = I18n;
  const places = [
    { title: t.fos_get_to_know_categories, text: category && disciplineName(category) },
    { title: t.fos_get_to_know_related_departments, text: relatedDepartments },
  ];
  return terms(places.filter(place => place.text));
}

/**
 * Serves celebrities and professors alike, showing three cards before the rest is unfolded. The
 * name is the React key, so two people of the same name in one list would clash.
 */
const people = (all: FieldOfStudy['celebrities']) =>
  rows(
    all.map(person => <PersonCard key={person.name} person={person} />),
    { first: 3 },
  );

/**
 * Drops threads whose title is empty, because a thread's title is drawn without a check and would
 * leave a blank line to press. The type parameter keeps the other fields for threads to read.
 */
const titled = <T extends { title: string }>(all: T[]) => all.filter(({ title }) => title);

export const Impression = ({ fos }: Props) => (
  <TitledSections
    sections={[
      ['fos_overview', text(fos.overview)],
      ['fos_category', adscription(fos)],
      [
        'fos_related',
        entrances(
          fos.relatedSubfields.map(({ fosKey, name, iconUrl }) => ({
            key: fosKey + name,
            name,
            icon: iconUrl,
            // Opens another major on the same route. The name travels along with the key, so that
            // the page has a title to show before its record arrives.
            onPress: () => navigate({ routeName: 'field_of_study', params: { fosKey, fosName: name } }),
          })),
        ),
      ],
      ['fos_history', longText(fos.history, { back: true })],
      [
        'fos_first_impressions',
        impressions(fos.firstImpressions.slice(0, 4).filter(({ content, image }) => content && image)),
      ],
      ['fos_terms_in_daily_life', homologies(fos.homologies)],
      ['fos_hot_topics', terms(fos.hotTopics.map(topic => ({ title: topic.title, text: topic.explanation })))],
      ['fos_analysis_of_similar_majors', threads(titled(fos.majorAnalysis))],
      ['fos_common_misconceptions', threads(titled(fos.misunderstandings))],
      ['fos_interviews_and_talks', threads(titled(fos.interviews))],
      ['fos_comments', threads(titled(fos.comments))],
      ['fos_celebrities', people(fos.celebrities)],
    ]}
  />
);

/**
 * The courses come apart from the record, which has no field for them, so the caller has to load
 * them itself.
 */
interface StudyProps extends Props {
  courses: Course[];
}

/**
 * Each pair is a row title and the countryKey handed to institute_list. The title is also the
 * React key of its row, so titles must differ.
 */
const byCountry = [
  ['世界排名', ''],
  ['美国排名', 'us_all'],
  ['中国排名', 'cn_ugrd'],
] as const;

/**
 * A subfield without a name stays in the list as a falsy entry instead of being filtered out, so
 * it still takes one of the five first places: with the third of six unnamed, four show before
 * unfolding. Skills are stricter and need both title and content. The ranking rows do not depend
 * on the record, so that section stays even when all the others are empty.
 */
export function Study({ fos, courses }: StudyProps) {
  const { fosKey } = fos;
  // Reports the visit before navigating, then opens the full course list with this major
  // preselected through defaultFosKey.
  function openCourses() {
    Analytics.sendGAIView(`fos_${fos.category}_${fosKey}_gointo_corecourse`);
    navigate({ routeName: 'course_list', params: { defaultFosKey: fosKey } });
  }
  return (
    <TitledSections
      sections={[
        ['fos_study_overview', longText(fos.subfieldsOverview)],
        [
          'fos_subfields_list',
          rows(
            fos.subfields.map(
              ({ name, overview }) =>
                name && (
                  <FoldableSectionHeader key={name} title={name} titleStyle={styles.subfield}>
                    <Text style={styles.subfieldText}>{overview}</Text>
                  </FoldableSectionHeader>
                ),
            ),
            { first: 5, back: true },
          ),
        ],
        [
          'fos_core_courses',
          courseRows(courses),
          <QvTouchableOpacity key="all" accessibilityRole="link" hitSlop={12} onPress={openCourses} style={styles.all}>
            <Text style={styles.allText}>{I18n.t.show_all}</Text>
            <Icon name="angle-right" size={20} color={Colors.text_lv3} />
          </QvTouchableOpacity>,
        ],
        [
          'fos_journals',
          books(
            fos.journals.map(({ name, issn, image, url: uri }) => ({
              imageUrl: image,
              title: name,
              issn,
              onPress: uri ? () => navigate({ routeName: 'webview', params: { uri, session: true } }) : undefined,
            })),
          ),
        ],
        [
          'fos_rankings_of_related_institutes',
          byCountry.map(([title, countryKey]) => (
            <LinkRow
              key={title}
              title={title}
              onPress={() =>
                navigate({ routeName: 'institute_list', params: { fosKey, countryKey, isInstituteWhenTapped: true } })
              }
            />
          )),
        ],
        [
          'fos_skills',
          terms(fos.skills.flatMap(({ title, content }) => (title && content ? { title, text: content } : []))),
        ],
        ['fos_famous_scholars', people(fos.professors)],
      ]}
    />
  );
}

/** Two shares of a whole, such as of girls and boys. */
const ratio = (title: string, shares: [label: string, share: number, color: string][]) => (
  <RingChart
    title={title}
    slices={shares.map(([label, value, color]) => ({ value, color, text: `${label}: ${cutPercent(value)}` }))}
  />
);

/** Who studies the major. */
function students({ ratioIntro, ratioFemaleToMale: girls, ratioScienceToArt: science }: FieldOfStudy) {
  const { t } = I18n;
  // The two colours are reused for science and arts, where they only tell the slices apart.
  const { maleBlue, femaleRed } = Colors;
  // The introduction is required, and a ratio of 0 counts as unknown. Below, the tests are written
  // as > 0 so that they yield false; a bare 0 would be rendered as a number outside a Text, which
  // React Native refuses.
  if (!ratioIntro || (!girls && !science)) return null;
  return (
    <>
      {text(ratioIntro)}
      {girls > 0 &&
        ratio(t.sex_ratio, [
          [t.boys, 1 - girls, maleBlue],
          [t.girls, girls, femaleRed],
        ])}
      {science > 0 &&
        ratio(t.wenli_ratio, [
          [t.wenli_science, science, maleBlue],
          [t.wenli_art, 1 - science, femaleRed],
        ])}
    </>
  );
}

/**
 * The upper sections may both vanish for a sparse record, while the tools and the data tips are
 * drawn regardless.
 */
export function Gaokao({ fos }: Props) {
  const { t } = I18n;
  const { fosKey } = fos;
  return (
    <>
      <TitledSections
        sections={[
          ['fos_statistics_of_students', students(fos)],
          ['fos_majors_in_ncee', text(fos.examMajors)],
        ]}
      />
      <Tools
        banner="assessment_list_gaokao"
        height={100}
        caption="高考工具"
        links={[
          { title: '专业测评', onPress: () => navigate({ routeName: 'assessment_gaokaofos_introduction' }) },
          {
            title: t.fos_china_ranking,
            // Takes the same parameters as the Chinese row of byCountry, so both entrances lead to
            // the same list.
            onPress: () =>
              navigate({
                routeName: 'institute_list',
                params: { fosKey, countryKey: 'cn_ugrd', isInstituteWhenTapped: true },
              }),
          },
          {
            title: t.score_line,
            // The score lines are looked up by the Chinese name, not by fosKey as in the other
            // links, and so whatever the language of the app.
            onPress: () => navigate({ routeName: 'scoreline_index', params: { tab: 'major', major: fos.cnName } }),
          },
        ]}
      />
      <View style={styles.tips}>
        <DataTips />
      </View>
    </>
  );
}

/**
 * The second value of a pair becomes the kind parameter of the assessment page. The titles serve
 * as React keys inside Tools and must differ from each other and from the links that follow them.
 */
const assessments = [
  ['美国博士申请选校测评', 'phd'],
  ['美国硕士申请选校测评', 'master'],
  ['美国本科申请选校测评', 'undergraduate'],
] as const;

/**
 * Only the overview depends on the content of the record; the links need no more than fosKey.
 */
export function Abroad({ fos }: Props) {
  const { t } = I18n;
  const { fosKey } = fos;
  return (
    <>
      <TitledSections sections={[['fos_study_abroad_overview', longText(fos.applicationOverview)]]} />
      <Tools
        banner="assessment_list_overseas"
        height={100}
        caption="留学工具"
        links={[
          ...assessments.map(([title, kind]) => ({
            title,
            // One route serves all three assessments, and kind alone tells them apart.
            onPress: () =>
              navigate({ routeName: 'assessment_overseas_introduction', params: { kind, enableBack: true } }),
          })),
          {
            title: t.fos_application_tab_programs,
            // Unlike the ranking links, this one passes neither countryKey nor
            // isInstituteWhenTapped, only the major.
            onPress: () => navigate({ routeName: 'institute_list', params: { fosKey } }),
          },
          {
            title: t.fos_application_tab_cases,
            // This route and offer_list take the major as fieldOfStudyKey, not fosKey; the
            // parameter names are not interchangeable.
            onPress: () => navigate({ routeName: 'case_study_list', params: { fieldOfStudyKey: fosKey } }),
          },
          {
            title: t.fos_application_tab_offers,
            onPress: () =>
              navigate({ routeName: 'offer_list', params: { fieldOfStudyKey: fosKey, withAddOffer: true } }),
          },
        ]}
      />
    </>
  );
}

/**
 * The labels are positions counted from 1, so the order of expectedSalary carries the meaning:
 * three values get the labels 1, 2 and 3. An empty list gives false and no chart.
 */
const salaries = ({ expectedSalary }: FieldOfStudy) =>
  expectedSalary.length > 0 && (
    <ValueChart
      type="line"
      data={expectedSalary.map((value, index) => ({ label: String(index + 1), value }))}
      width={containerWidth}
      height={131}
      withValues
    />
  );

/**
 * Callers rename their own percentage field to share, so one chart serves both cities and jobs.
 * Values pass through inPercent before the unit is added, so share has to be a fraction, not a
 * ready percentage.
 */
const shares = (all: { name: string; share: number }[], height: number) =>
  all.length > 0 && (
    <ValueChart
      type="bar"
      data={all.map(({ name, share }) => ({ label: name, value: inPercent(share) }))}
      width={containerWidth}
      height={height}
      unit="%"
      withValues
      slanted
    />
  );

/** How many find work, and for how much. Each figure needs its explanation. */
function employment(fos: FieldOfStudy) {
  const { numberOfGraduate, introGraduate, rateOfEmployment, introEmployment, numOfAverageAnnualSalary } = fos;
  // The average salary does not count here: a record with nothing but a salary shows no employment
  // data, even if that salary is explained.
  const isKnown = numberOfGraduate || rateOfEmployment;
  if (!isKnown || !(fos.careerOverview || introGraduate || introEmployment)) return null;
  const figures = [
    [numberOfGraduate, introGraduate],
    [rateOfEmployment, introEmployment],
    [numOfAverageAnnualSalary, fos.introOfAverageAnnualSalary],
  ];
  // The check above can pass on careerOverview alone, so this list may still come out empty. A
  // graduate number without introGraduate, for instance, leaves nothing if the other pairs are
  // incomplete too. Null is returned then, because an empty array is truthy and would pass for a
  // body.
  const explained = figures.filter(([figure, meaning]) => figure && meaning);
  return explained.length
    ? explained.map(([figure, meaning]) => (
        <View key={meaning} style={styles.figure}>
          <Text style={styles.number}>{figure}</Text>
          <Text style={styles.meaning}>{meaning}</Text>
        </View>
      ))
    : null;
}

/**
 * Without a slug there is no company page to open, so the row loses its press, its link role and
 * its arrow together. The double negation keeps an empty slug from being rendered as a bare string
 * outside a Text.
 */
function Employer({ employer: { logo, name, instituteSlug: slug } }: { employer: FieldOfStudy['employers'][number] }) {
  return (
    <QvTouchableOpacity
      accessibilityRole={slug ? 'link' : undefined}
      disabled={!slug}
      onPress={() => navigate({ routeName: 'company_detail', params: { slug } })}
      style={styles.employer}
    >
      <Image source={imageSource(logo || 'default_compony')} resizeMode="contain" style={styles.logo} />
      <Text style={styles.employerName}>{name}</Text>
      {!!slug && <Icon name="angle-right" size={20} color={Colors.text_lv3} />}
    </QvTouchableOpacity>
  );
}

/**
 * The overview of development also counts in employment as a reason to show figures, though it is
 * drawn in its own section here. City and job charts differ only in their source field and their
 * height.
 */
export const Career = ({ fos }: Props) => (
  <>
    <TitledSections
      sections={[
        ['fos_career_salary_summary', text(fos.salaryOverview)],
        ['fos_career_salary_growth', salaries(fos)],
        [
          'fos_career_popular_cities',
          shares(
            fos.regionDistribution.map(({ name, popularityPercentage: share }) => ({ name, share })),
            131,
          ),
        ],
        [
          'fos_career_popular_jobs',
          shares(
            fos.industryAfterGraduation.map(({ name, percentage: share }) => ({ name, share })),
            150,
          ),
        ],
        ['fos_career_overview_development', longText(fos.careerOverview)],
        ['fos_employment_data', employment(fos)],
        [
          'fos_career_list',
          entrances(
            fos.careers.map(({ key, name, cnName }) => ({
              key,
              name,
              icon: careerIconUrl(key),
              // Both names go along with the key, since the career page is not handed the career
              // itself.
              onPress: () =>
                navigate({
                  routeName: 'career_home',
                  params: { careerKey: key, careerName: name, careerCnName: cnName },
                }),
            })),
          ),
        ],
        ['fos_career_featured_employers', rows(fos.employers.map(one => <Employer key={one.name} employer={one} />))],
      ]}
    />
    <Tools
      banner="assessment_list_career"
      height={50}
      caption="推荐测评"
      links={[{ title: '职业测评', onPress: () => navigate({ routeName: 'assessment_career_introduction' }) }]}
    />
  </>
);

/**
 * Shared text styles are spread first, so the properties after them win; moved to the end they
 * would undo the overrides.
 */
const styles = StyleSheet.create({
  subfield: { paddingVertical: 12 },
  subfieldText: { ...texts.reading, marginBottom: 12 },
  all: { flexDirection: 'row', gap: 6 },
  allText: { ...texts.text, lineHeight: 25, color: Colors.text_lv3 },
  tips: { marginTop: 44, marginHorizontal: 20 },
  figure: { marginBottom: 16 },
  number: { ...texts.figure, fontWeight: 'bold' },
  meaning: { ...texts.text, color: Colors.text_lv2 },
  employer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderColor: Colors.separatorGray,
  },
  logo: { width: 50, height: 50, borderRadius: 25 },
  employerName: { ...texts.rowTitle, flex: 1, fontWeight: 'bold' },
});
