/*
 * Draws the pages for four sides of a high school: life, teachers, alumni and admissions. Each
 * page gives SubPage a request and the options built by frame, and a function that turns the
 * loaded answer into content. Where the answer tells nothing about that side, one sentence takes
 * the place of the content. Admissions combines two loads: the school's record comes through
 * SubPage, the briefs through useLoad.
 */
import { observer } from 'mobx-react-lite';
import { AdmissionsArticles } from '#/cards/AdmissionsArticles';
import { AlumniGrid } from '#/cards/AlumniGrid';
import { SubPage } from '#/cards/SubPage';
import { useLoad } from '#/core/useLoad';
import { I18n, type MessageKey } from '#/i18n/I18n';
import { Loaded } from '#/widgets/frame/Loaded';
import { EmptyContentView } from '#/widgets/lists/emptyViews';
import { TitledCard } from '#/widgets/lists/TitledCard';
import { type Block, Blocks, leaversOf, lifeOf, teachersOf, tellsAnything } from './blocks';
import type { AlumniPage, HighSchool } from './HighSchool';
import {
  getAdmissionBriefs,
  getHighSchoolAdmissions,
  getHighSchoolAlumni,
  getHighSchoolFaculty,
  getHighSchoolLife,
} from './queries';

interface Props {
  slug: string;
}

/** What the pages about one side of a high school have in common. */
const frame = <T,>(slug: string, title: MessageKey, view: string, schoolOf: (answer: T) => HighSchool) => ({
  title: I18n.t[title],
  variables: { slug },
  institute: schoolOf,
  // The alumni request answers with a page that holds the school, the other requests with the
  // school itself. Reading through schoolOf keeps the shared name, text and link the same for both
  // shapes.
  share(answer: T) {
    const { name, instituteDescription, url } = schoolOf(answer);
    return { title: name, text: instituteDescription, link: url };
  },
  // For the slug hs.x and the view teachers this gives highschool_hs.x_teachers.
  view: () => `highschool_${slug}_${view}`,
});
/**
 * For requests whose answer already is the school.
 */
const itself = (school: HighSchool) => school;

const Filled = ({ blocks, nothing }: { blocks: Block[]; nothing: MessageKey }) =>
  tellsAnything(blocks) ? <Blocks blocks={blocks} /> : <EmptyContentView text={I18n.t[nothing]} />;

export const HighSchoolLife = ({ slug }: Props) => (
  <SubPage {...frame(slug, 'high_school_xiaoyuan', 'campuslife', itself)} request={getHighSchoolLife}>
    {school => <Filled blocks={lifeOf(school)} nothing="highschool_life_empty" />}
  </SubPage>
);

export const HighSchoolFaculty = ({ slug }: Props) => (
  <SubPage {...frame(slug, 'high_school_shizhi', 'teachers', itself)} request={getHighSchoolFaculty}>
    {school => <Filled blocks={teachersOf(school)} nothing="highschool_shizi_empty" />}
  </SubPage>
);

export const HighSchoolAlumni = ({ slug }: Props) => (
  <SubPage
    {...frame(slug, 'high_school_xiaoyou', 'alumnus', (page: AlumniPage) => page.school)}
    request={getHighSchoolAlumni}
  >
    {({ people }) =>
      people.length ? (
        <TitledCard title={I18n.t.alums_you_may_have_heard_of}>
          <AlumniGrid slug={slug} people={people} isWhole />
        </TitledCard>
      ) : (
        <EmptyContentView text={I18n.t.highschool_person_empty} />
      )
    }
  </SubPage>
);

export const HighSchoolAdmissions = observer(({ slug }: Props) => {
  // The briefs are found by the slug, passed as their tag. An empty slug gives null instead of
  // variables.
  const briefs = useLoad(getAdmissionBriefs, slug ? { tag: slug } : null);
  return (
    <SubPage {...frame(slug, 'high_school_zhaosheng', 'admission', itself)} request={getHighSchoolAdmissions}>
      {school => {
        // This block is in the list even when the record has no fees, so the length of the list
        // can't tell whether there is something to show; tellsAnything has to look into the
        // blocks.
        const fees: Block[] = [['highschool_charge', school.fees]];
        const leavers = leaversOf(school, 'high_school_graduation');
        // Only an answer without articles says that there are none.
        if (briefs.value?.length === 0 && !tellsAnything([...fees, ...leavers])) {
          return <EmptyContentView text={I18n.t.highschool_zhaosheng_empty} />;
        }
        return (
          <>
            <Blocks blocks={fees} />
            <Loaded from={briefs}>
              {articles => (
                <AdmissionsArticles
                  kind="brief"
                  slug={slug}
                  title={I18n.t.institute_jianzhang}
                  articles={articles}
                  prompt={`暂无${school.name}的招生简章信息，我们会尽快完善该学校的招生简章、招生政策、招生计划等信息。`}
                />
              )}
            </Loaded>
            <Blocks blocks={leavers} />
          </>
        );
      }}
    </SubPage>
  );
});
