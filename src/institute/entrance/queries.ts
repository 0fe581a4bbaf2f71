/*
 * Holds the requests of the entrance channel. Each document is bound to the path where its result
 * lies and to the model that wraps it, and the exported functions take a slug and fill in the
 * remaining variables, so components never deal with them. Field lists needed more than once are
 * kept as fragments of text and spliced in. The models read fields by path, so a field dropped
 * here makes its row disappear without an error.
 */
import { gql } from '#/core/documents';
import { orEmpty } from '#/core/records';
import { query } from '#/core/requests';
import { Program } from '#/data/content/program/Program';
import { volunteers } from '#/institute/queries';
import { ChineseAdmission } from './ChineseAdmission';
import { UndergraduateAdmission } from './UndergraduateAdmission';

type Of = { slug: string };

/**
 * The variables that both volunteer queries have in common: the first two volunteers of the
 * institute. The callers add the sort order, which differs between them.
 */
const volunteersOf = (slug: string) => ({
  getVolunteerSlug: slug,
  getVolunteerSize: 2,
  getVolunteerOffset: 0,
  getVolunteerRole: 'volunteer',
});

/**
 * Shared by both queries about Chinese institutes, so that the policies have the same shape in
 * either result.
 */
const policies = gql`admissions_guide { personalization_selection { admissions_guide doc_link } }`;

/**
 * The volunteer fields are spliced in from another module. GraphQL requires every variable they
 * use to be declared in the head of this operation, so the two have to change together.
 */
const admissions = query(
  'institute.getBySlug',
  orEmpty(ChineseAdmission),
  gql<Record<string, unknown>>`
    query InstituteAdmissionsPageQuery(
      $slug: String!, $getVolunteerSlug: String, $getVolunteerSize: Int, $getVolunteerOffset: Int,
      $getVolunteerRole: String, $getVolunteerSortBy: String
    ) {
      institute {
        getBySlug(slug: $slug) {
          gaokao { admission_office_address admission_office_phone admission_office_website }
          ${policies}
        }
      }
      volunteer { ${volunteers.chinese} }
    }
  `,
);
export const getAdmissions = ({ slug }: Of) =>
  admissions({ slug, ...volunteersOf(slug), getVolunteerSortBy: 'see_num_desc' });

const years = gql`{ num_examine num_planned num_undergrad num_qualification year }`;

/**
 * Bears the same operation name as the query above but asks for other fields and needs nothing
 * beyond the slug. Whoever picks answers by operation name, as the tests do, has to supply data
 * that fits both.
 */
export const getSelections = query(
  'institute.getBySlug',
  orEmpty(ChineseAdmission),
  gql<Of>`
    query InstituteAdmissionsPageQuery($slug: String!) {
      institute {
        getBySlug(slug: $slug) {
          ${policies}
          student { independent_recruitment ${years} comprehensive_evaluation ${years} the_special_plan ${years} }
        }
      }
    }
  `,
);

/**
 * Residence is nested in two ways: for the institute each cost holds a price per residence, for a
 * programme each residence holds its costs. The fee rows of UndergraduateAdmission follow the
 * first form, as in total.in_state.
 */
const residents = gql`{ in_state out_of_state }`;
const residentCosts = gql`{ total_on_campus tuition_and_fees }`;

/**
 * The paths under program_data.undergrad and undergraduate.admission mirror those that
 * UndergraduateAdmission reads, and renaming one here requires the same there.
 */
const undergraduateAdmission = query(
  'institute.getBySlug',
  orEmpty(UndergraduateAdmission),
  gql<Record<string, unknown>>`
    query navigationQuery(
      $slug: String!, $getVolunteerSlug: String, $getVolunteerSize: Int, $getVolunteerOffset: Int,
      $getVolunteerRole: String, $getVolunteerKind: String, $getVolunteerHasEssay: Boolean,
      $getVolunteerHasPs: Boolean, $getVolunteerShowIncomplete: Boolean, $getVolunteerVolunteerOrExperience: String,
      $getVolunteerSortBy: String, $getProgramsOffset: Int, $getProgramsSize: Int!, $getProgramsDegree: [String]
    ) {
      institute {
        getBySlug(slug: $slug) {
          campus { security { hospital_phone service_phone } }
          program_data {
            undergrad {
              selectivity
              cost {
                total ${residents} tuition_and_fees ${residents} books_and_supplies room_and_board other_expenses
              }
            }
          }
          programs(offset: $getProgramsOffset, size: $getProgramsSize, degree: $getProgramsDegree) {
            items {
              info {
                selectivity
                cost {
                  in_state ${residentCosts} out_of_state ${residentCosts}
                  general { books_and_supplies room_and_board other_expenses }
                }
              }
            }
          }
          undergraduate {
            admission {
              application_deadline required_degree
              materials { essay financial_need interview num_recommendation }
              statistics {
                sat_reading { qualification } sat_math { range_qualification } sat_writing { qualification }
                act_composite { qualification }
                num_accepted num_total_applied num_enrolled sat_math_average sat_reading_average sat_writing_average
                gpa { average_gpa }
              }
              dates_and_fees { application_fee admission_date }
              contact { phone email }
            }
          }
        }
      }
      volunteer { ${volunteers.foreign} }
    }
  `,
);
/**
 * The page size of programmes is declared as required, so it has to be sent even though it is 0
 * here. The programmes on display come from getOpenPrograms instead.
 */
export const getUndergraduateAdmission = ({ slug }: Of) =>
  undergraduateAdmission({
    slug,
    ...volunteersOf(slug),
    getVolunteerKind: 'overseas',
    getVolunteerHasEssay: false,
    getVolunteerHasPs: false,
    getVolunteerShowIncomplete: false,
    getVolunteerVolunteerOrExperience: 'volunteer',
    getVolunteerSortBy: 'unlocking_num_desc',
    getProgramsOffset: 0,
    getProgramsSize: 0,
    getProgramsDegree: ['undergrad'],
  });

/**
 * The path ends at a list, hence the model in brackets, where the queries above yield a single
 * record. bookmarked_2 has to be among the fields because the star of a row starts from it. The
 * request below asks for up to 50 programmes from the start, and OpenPrograms doesn't ask for
 * further ones.
 */
const openPrograms = query(
  'program.search.items',
  [Program],
  gql<Record<string, unknown>>`
    query queryInstituteProgram(
      $size: Int, $institute_slug: String, $degree: [String],
      $apply_year_season: [InputProgramSearchParamsApplyYearSeason], $program_status: String, $offset: Int
    ) {
      program {
        search(
          size: $size, institute_slug: $institute_slug, degree: $degree, apply_year_season: $apply_year_season,
          program_status: $program_status, offset: $offset
        ) { items { id basic { year name term bookmarked_2 } } }
      }
    }
  `,
);
/** The undergraduate programmes for which one can apply now. */
export const getOpenPrograms = ({ slug }: Of) =>
  openPrograms({
    size: 50,
    institute_slug: slug,
    degree: ['undergrad'],
    apply_year_season: [],
    program_status: 'open',
    offset: 0,
  });
