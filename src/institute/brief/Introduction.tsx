/*
 * Shows one institute as a stack of cards, fed by two separate loads. SubPage fetches the
 * institute and hands it to the child function, while the alumni are loaded here, so their card
 * can turn up later without holding back the others. The small builders turn the institute into
 * rows and chart slices during rendering. Cards for rankings, description, alumni and history are
 * left out when there is nothing to put in them; basic information and the student profile stay.
 */
import { AlumniGrid } from '#/cards/AlumniGrid';
import { SubPage } from '#/cards/SubPage';
import { Colors } from '#/core/colors';
import { openLink } from '#/core/links';
import { paragraphs } from '#/core/paragraphs';
import { useLoad } from '#/core/useLoad';
import type { Institute } from '#/data/content/institute/Institute';
import { getRankingColorByKey, getRankingNameByKey } from '#/data/content/institute/rankings';
import { I18n } from '#/i18n/I18n';
import { InstituteRoute } from '#/institute/InstituteRoute';
import { RingChart } from '#/widgets/charts/RingChart';
import { type FactOf, Facts, rows } from '#/widgets/lists/Facts';
import { TitledCard } from '#/widgets/lists/TitledCard';
import { ExpandableText } from '#/widgets/texts/ExpandableText';
import { getAlumni, getIntroduction } from './queries';

/**
 * A function rather than a constant, so that the labels are read from I18n.t at render time and
 * not when the module loads. The second element of a row says where its value comes from: a
 * function of the institute or a dotted path into it.
 */
const basics = (): FactOf<Institute>[] => [
  [`${I18n.t.institute_type}：`, one => one.basicInformation.typeOfCampus, { icon: 'university' }],
  [`${I18n.t.homepage}：`, 'wikipedia.homepage_url', { icon: 'home', onPress: InstituteRoute.webviewWithSession }],
  [`${I18n.t.address}：`, 'info.address', { icon: 'map-marker' }],
  [`${I18n.t.email}：`, 'info.email', { icon: 'envelope-o', onPress: address => openLink(`mailto://${address}`) }],
];

/**
 * flatMap lets one step both map and filter: an object stays as one row, and the empty array
 * returned for a key without a name adds none.
 */
const ranks = ({ rankings }: Institute) =>
  rankings.flatMap(({ key, index }) => {
    const label = getRankingNameByKey(key);
    return label ? { label, value: index, color: getRankingColorByKey(key) } : [];
  });

/**
 * Groups of zero are dropped, so 3000 undergraduates, 1000 graduates and no foreign students give
 * two slices. An empty result tells the caller to leave the chart out.
 */
function studentSource({ numUndergraduateStudent, numGradStudent, numForeignStudent }: Institute) {
  const { undergradautes, gradautes, foreign_students } = I18n.t;
  return [
    { label: undergradautes, value: numUndergraduateStudent, color: Colors.undergradautes },
    { label: gradautes, value: numGradStudent, color: Colors.gradautes },
    { label: foreign_students, value: numForeignStudent, color: Colors.foreignStudents },
  ]
    .filter(({ value }) => value > 0)
    .map(slice => ({ ...slice, text: `${slice.label}: ${slice.value}` }));
}

/**
 * Expects a percentage from 0 to 100, not a fraction. The male share is the remainder, so 40 gives
 * 60 and 40 and the slices add up to 100.
 */
const sexRatio = ({ percentFemale }: Institute) => [
  { value: 100 - percentFemale, color: Colors.maleBlue, text: `${I18n.t.boys}: ${100 - percentFemale}%` },
  { value: percentFemale, color: Colors.femaleRed, text: `${I18n.t.girls}: ${percentFemale}%` },
];

/** Who an institute is, and who has studied there. */
export function Introduction({ slug }: { slug: string }) {
  // Called here and not in the child function below, because a hook has to run on every render,
  // whether or not the institute has arrived. An empty slug passes null in place of variables, as
  // SubPage does.
  const alumni = useLoad(getAlumni, slug ? { institute_slug: slug } : null);
  return (
    <SubPage
      title={I18n.t.institute_info}
      request={getIntroduction}
      variables={{ key: slug }}
      institute={one => one}
      share={({ name, instituteDescription, url }) => ({ title: name, text: instituteDescription, link: url })}
      view={() => `institute_in_${slug}_briefintro`}
    >
      {institute => {
        const { rankings, instituteDescription, history } = institute;
        const source = studentSource(institute);
        return (
          <>
            <TitledCard title={I18n.t.basic_information} rows={rows(institute, basics())} look="icon" />
            {rankings.length > 0 && (
              <TitledCard title={I18n.t.institute_rank}>
                <Facts rows={ranks(institute)} look="rank" />
              </TitledCard>
            )}
            <TitledCard title={I18n.t.student_profile}>
              {source.length > 0 && <RingChart title={I18n.t.student_source} slices={source} />}
              <RingChart title={I18n.t.sex_ratio} slices={sexRatio(institute)} />
            </TitledCard>
            {instituteDescription !== '' && (
              <TitledCard title={I18n.t.chinese_institute_get_to_knew_description}>
                <ExpandableText content={paragraphs(instituteDescription)} />
              </TitledCard>
            )}
            {alumni.value && alumni.value.length > 0 && (
              <TitledCard title={I18n.t.alums_you_may_have_heard_of}>
                <AlumniGrid
                  people={alumni.value.filter(({ id }) => id)}
                  slug={slug}
                  link={[I18n.t.read_more, I18n.t.collapse]}
                />
              </TitledCard>
            )}
            {history !== '' && (
              <TitledCard title={I18n.t.institute_history_and_culture}>
                <ExpandableText content={paragraphs(history)} />
              </TitledCard>
            )}
          </>
        );
      }}
    </SubPage>
  );
}
