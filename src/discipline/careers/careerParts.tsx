/*
 * Turns a loaded career into the two parts of its sheet, a quick look and a deeper one, each a
 * list of titled sections. Small helpers shape the record's lists into charts, terms, rows or
 * entrances, and the sections receive their results as content. Nothing is loaded here: taps only
 * navigate, open a link or unfold a list. The longer lists of the second part share one folding
 * setting, and the career's stages draw their connecting line to match it.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { CompanyItem } from '#/cards/CompanyItem';
import { Colors, translucent } from '#/core/colors';
import { shortPercent } from '#/core/figures';
import { openLink } from '#/core/links';
import { NavigationService } from '#/core/navigation';
import { I18n } from '#/i18n/I18n';
import { RingChart } from '#/widgets/charts/RingChart';
import { ValueChart } from '#/widgets/charts/ValueChart';
import { containerWidth, pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { TitledSections } from '#/widgets/lists/TitledSections';
import { books, courseRows, Explained, entrances, LinkRow, longText, PersonCard, rows, terms } from '../sections';
import type { Career } from './Career';

const { navigate } = NavigationService;

interface Props {
  career: Career;
}

/**
 * Gives false for an empty distribution, so the section has no chart as content. Each degree is
 * used as a key twice, in Colors and after "career_" in the texts, so a new degree needs an entry
 * in both. A share of 0.255 reads as 25.5%.
 */
const degrees = ({ degreeDistribution }: Career) =>
  degreeDistribution.length > 0 && (
    <RingChart
      slices={degreeDistribution.map(({ degree, value }) => ({
        value,
        color: Colors[degree],
        text: `${I18n.t[`career_${degree}`]}: ${shortPercent(value)}`,
      }))}
    />
  );

/**
 * Each chart stands or falls by its own data: one with an empty list is filtered out, and the
 * other still shows. The const assertion keeps "line" and "bar" as literal types for ValueChart.
 */
function salaries({ annualSalaryAfterGraduation: byYears, recent5yearSalary: recent }: Career) {
  const charts = [
    { title: I18n.t.career_salary_after_bachelor, type: 'line', data: byYears, height: 150 },
    { title: I18n.t.career_recent_5_year_average_salary, type: 'bar', data: recent, height: 131 },
  ] as const;
  // The title is split off for the term, while type, data and height go on to the chart together.
  return terms(
    charts
      .filter(({ data }) => data.length > 0)
      .map(({ title, ...chart }) => ({ title, children: <ValueChart {...chart} width={containerWidth} /> })),
  );
}

/**
 * Shows five companies until the list is unfolded. The whole row is the touch target, and its
 * style takes back the page's side margin so that the row and its border reach the edges.
 */
const companies = (all: Career['companies']) =>
  rows(
    all.map(company => {
      // A company without a slug has no page to open: it loses the link role, the tap and the
      // arrow, and its name serves as the key instead.
      const { slug, name } = company;
      return (
        <QvTouchableOpacity
          key={slug || name}
          accessibilityRole={slug ? 'link' : undefined}
          disabled={!slug}
          onPress={() => navigate({ routeName: 'company_detail', params: { slug } })}
          style={styles.company}
        >
          <CompanyItem company={company} showAngleRight={!!slug} />
        </QvTouchableOpacity>
      );
    }),
    { first: 5 },
  );

/** A career at a glance. */
export const Glance = ({ career }: Props) => (
  <TitledSections
    sections={[
      ['career_brief_introduction', longText(career.briefIntroduction, { lines: 5 })],
      ['career_requirements', longText(career.positionRequirement, { lines: 5 })],
      ['career_degree_distribution', degrees(career)],
      [
        'career_relevant_majors',
        entrances(
          career.majors.map(({ key: fosKey, name, iconURL }) => ({
            key: fosKey,
            name,
            icon: iconURL,
            // The major's own key goes on under the name that the route's params use for it.
            onPress: () => navigate({ routeName: 'field_of_study', params: { fosKey } }),
          })),
        ),
      ],
      ['career_position_examples', terms(career.positionExamples)],
      ['career_salary', salaries(career)],
      [
        'career_relevant_careers',
        entrances(
          career.relatedCareers.map(({ key, name, cnName, logoUrl }) => ({
            key,
            name,
            icon: logoUrl,
            // No gaKey or path is passed on, since this career wasn't reached through the
            // catalogue. Its sheet then names page views by the record's categories and has no
            // note in its header.
            onPress: () =>
              navigate({
                routeName: 'career_home',
                params: { careerKey: key, careerName: name, careerCnName: cnName },
              }),
          })),
        ),
      ],
      ['career_company_examples', companies(career.companies)],
      [
        'career_career_interpretation',
        rows(
          career.questions.map(({ title, threadId: threadID }) => (
            <LinkRow
              key={title}
              title={title}
              onPress={threadID ? () => navigate({ routeName: 'question', params: { threadID } }) : undefined}
            />
          )),
        ),
      ],
    ]}
  />
);

/** What a folded list of the second part shows. */
const folded = { first: 2, back: true };

/** What matters most, and what comes on top. */
const grouped = ({ core, supplement }: Career['tasks']) =>
  terms(
    [
      { title: '核心', all: core },
      { title: '补充', all: supplement },
    ]
      .filter(({ all }) => all.length > 0)
      .map(({ title, all }) => ({
        title,
        children: rows(
          all.map(({ description }) => (
            <Text key={description} style={[texts.reading, styles.row]}>
              {description}
            </Text>
          )),
          folded,
        ),
      })),
  );

/**
 * Serves both certificates and skills, which have the same shape. The name is the key, so two
 * entries of one name in a list would clash.
 */
const described = (all: Career['skills']) =>
  rows(
    all.map(({ name, description }) => (
      <View key={name} style={styles.row}>
        <Explained title={name} text={description} />
      </View>
    )),
    folded,
  );

/** The stages of a career along a line. */
function CareerCycle({ stages }: { stages: Career['careerCycle'] }) {
  // Starts as true because the list below starts folded. The list's fold button sets it
  // afterwards, and the line's end on the second stage depends on it.
  const [isFolded, setFolded] = useState(true);
  // From the first marker to the last one, or to the end of what shows.
  const ends = [{ top: MARKER }, isFolded && { bottom: GAP }, { height: MARKER }];
  // The line is drawn in pieces, one per stage, which have to meet. The first runs from 27 down to
  // the bottom of its row. The second covers its full height, or stops 15 above the bottom while
  // it is the last one visible. The third goes from the top to 27, its own marker. There are ends
  // for three stages only, so a fourth would need an entry of its own.
  return rows(
    stages.map(({ name, value }, index) => (
      <View key={name} style={styles.stage}>
        <Text style={styles.stageName}>{name}</Text>
        <View style={styles.time}>
          <View style={[styles.line, index < 2 && { bottom: 0 }, ends[index]]} />
          <View style={styles.halo}>
            <View style={styles.ring}>
              <View style={styles.dot} />
            </View>
          </View>
        </View>
        <Text style={styles.stageText}>{value}</Text>
      </View>
    )),
    { ...folded, whenTappedFoldButton: setFolded },
  );
}

/** A name with where the person is, as far as that is known. */
const paragon = ({ name, places }: Career['celebrities'][number]) =>
  places.length > 0 ? `${name}， ${places.join(' ')}` : name;

/** A career in depth. */
export const DigUp = ({ career }: Props) => (
  <TitledSections
    sections={[
      ['career_career_cycle', career.careerCycle.length > 0 && <CareerCycle stages={career.careerCycle} />],
      ['career_tasks', grouped(career.tasks)],
      ['career_skills', grouped(career.abilities)],
      ['career_certifications', described(career.certificates)],
      ['career_courses', courseRows(career.courses, folded)],
      [
        'career_books',
        books(
          career.books.map(({ name, image, issn, url }) => ({
            imageUrl: image,
            title: name,
            issn,
            onPress: url ? () => openLink(url) : undefined,
          })),
        ),
      ],
      ['career_instruments', described(career.skills)],
      [
        'career_paragons',
        rows(
          career.celebrities.map(person => (
            <PersonCard
              key={person.name}
              person={{
                name: paragon(person),
                introduction: person.introduction,
                imageURL: person.image || 'ic_left_account',
              }}
            />
          )),
          folded,
        ),
      ],
    ]}
  />
);

/** The middle of a marker on the line, and the room under a stage's text. */
const MARKER = 27;
/**
 * It is both the vertical margin of a stage's text and the distance at which the folded line
 * stops, so the line ends level with the text.
 */
const GAP = 15;

/**
 * The marker's parts add up to MARKER: the dot is 8 wide, and the ring and the halo add 2 on each
 * side, which makes 16. With a top padding of 27 - 8 = 19, the centre lies at 19 + 8 = 27, where
 * the line begins and ends. Changing a size or padding of the halo, ring or dot means changing the
 * 8 that is subtracted.
 */
const styles = StyleSheet.create({
  company: { marginHorizontal: -pageEdge, borderBottomWidth: 1, borderColor: Colors.separatorGray },
  row: { paddingVertical: 10, borderBottomWidth: 1, borderColor: Colors.separatorGray },
  stage: { flexDirection: 'row' },
  stageName: { ...texts.text, width: 35, marginTop: MARKER - 10 },
  time: { width: 30, alignItems: 'center', paddingTop: MARKER - 8 },
  line: { position: 'absolute', top: 0, width: 2, backgroundColor: Colors.themeRed },
  halo: { padding: 2, borderRadius: 8, backgroundColor: translucent(Colors.themeRed, 0.19) },
  ring: { padding: 2, borderRadius: 6, backgroundColor: Colors.themeRed },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: '#fff' },
  stageText: { ...texts.reading, flex: 1, marginVertical: GAP },
});
