import { composed, type Document, gql } from '#/core/documents';
import type { Raw } from '#/core/records';
import { query } from '#/core/requests';
import { Tag } from '#/data/community/Tag';
import { Institute } from '#/data/content/institute/Institute';
import type { InstituteLocation } from '#/institute/kinds';
import { volunteers } from '#/institute/queries';
import { InstituteActivity } from './InstituteActivity';

const getTag = query(
  'qa.tag_get',
  Tag,
  gql<{ tag: string }>`
    query getQaThreadPreQuerier($tag: String!) { qa { tag_get(tag: $tag) { recommended_tags name { cn } } } }
  `,
);

/** The tags whose threads an institute's page shows. */
export async function getThreadTags({ slug }: { slug: string }): Promise<string> {
  const tag = await getTag({ tag: slug });
  return [...(tag?.recommendedTags ?? []), slug, slug].join(',');
}

const overview = (rankings: Document<void>) =>
  query(
    'institute.getBySlug',
    Institute,
    gql<{ slug: string }>`
      query firstScreenDataQuerier($slug: String!) {
        institute {
          getBySlug(slug: $slug) {
            name country state state_en logo_url cover_url
            wikipedia { localized_name { cn en } homepage_url }
            china {
              double_first_class { university_type }
              type belong_to_detail degree level has_graduate_school is_independent_college
              has_rec_undergraduate_for_postgraduate
            }
            info { public_or_private address email institute_leagues }
            ranking { qs times usnews_global arwu ${rankings} }
          }
        }
      }
    `,
  );

/** What shows first: who the institute is, and how it ranks. */
export const getOverview: Record<InstituteLocation, ReturnType<typeof overview>> = {
  foreign: overview(gql`
    usnews_school_engineering usnews_school_business usnews usnews_liberal_arts_college usnews_school_law
    usnews_school_medical_primary_care usnews_school_medical_research usnews_school_fine_arts
  `),
  chinese: overview(gql`
    cn_china15 cn_ligonglei15 cn_caijinglei15 cn_minzulei15 cn_nonglinlei15 cn_shifanlei15 cn_tiyulei15 cn_yishulei15
    cn_yiyaolei15 cn_yuyanlei15 cn_zhengfalei15 cn_zonghelei15 cn_zhuanke16
  `),
};

interface About {
  slug: string;
  /** Those of `getThreadTags`. */
  tags: string;
  /** In Chinese: cases and offers are found by it. */
  name: string;
}

const slug = (about: About) => about.slug;
const tags = (about: About) => about.tags;
const name = (about: About) => about.name || undefined;

/** The type of each variable, and its value or how it follows from the institute. */
type Variables = Record<string, [type: string, value: unknown]>;

const variables: Variables = {
  slug: ['String!', slug],
  getRatingKey: ['String!', 'dianping:institute'],
  getListKey: ['String', 'dianping:institute'],
  getListSlug: ['String', slug],
  getListOrderBy: ['String!', 'likes'],
  getListSize: ['Int!', 1],
  getVolunteerSlug: ['String', slug],
  getVolunteerSize: ['Int', 2],
  getVolunteerOffset: ['Int', 0],
  getVolunteerRole: ['String', 'volunteer'],
  getVolunteerSortBy: ['String', 'see_num_desc'],
  getQaTagGetTag: ['String!', slug],
  getQaSearchTags: ['String', tags],
  getQaSearchIncludePinned: ['Boolean', true],
  getQaSearchWithContent: ['Boolean', true],
  getQaSearchNumTopReplies: ['Int', 1],
  getQaSearchExcludeShowcase: ['Boolean', true],
  getQaSearchSize: ['Int', 5],
  getQaSearchOffset: ['Int', 0],
  getQaSearchOrderBy: ['String', 'hot'],
  getOpportunitiesSize: ['Int!', 3],
  getOpportunitiesOffset: ['Int', 0],
  getOpportunitiesDegree: ['[String]', ['opportunity', 'position']],
  getRecommendInstitute: ['String!', slug],
  getProgramsTotalCountSize: ['Int', 1],
  getProgramsTotalCountOffset: ['Int', 0],
  getProgramsTotalCountSlug: ['String', slug],
  getProgramsTotalCountDegree: ['[String]', ['opportunity', 'position']],
};

const foreignVariables: Variables = {
  ...variables,
  getVolunteerKind: ['String', 'overseas'],
  getVolunteerHasEssay: ['Boolean', false],
  getVolunteerHasPs: ['Boolean', false],
  getVolunteerShowIncomplete: ['Boolean', false],
  getVolunteerVolunteerOrExperience: ['String', 'volunteer'],
  getVolunteerSortBy: ['String', 'unlocking_num_desc'],
  getProgramsSize: ['Int!', 1],
  getProgramsOffset: ['Int', 0],
  getProgramsUndergradDegree: ['[String]', ['undergrad']],
  getProgramMasterPhdDegree: ['[String]', ['master', 'phd']],
  getKaseQ: ['String', name],
  getKaseSize: ['Int', 1],
  getKaseOffset: ['Int', 0],
  getOffserQ: ['String', name],
  getOffserSize: ['Int', 1],
  getOffserOffset: ['Int', 0],
};

const count = gql`{ page_info { count } }`;
const admitted = gql`{ num_undergrad year }`;

interface Kind {
  variables: Variables;
  volunteers: Document<void>;
  /** Searches that the others don't need. */
  searches?: Document<void>;
  /** Fields of the institute that the others don't have. */
  institute?: Document<void>;
}

function activity({ variables, volunteers, searches = gql``, institute = gql`` }: Kind) {
  const declared = Object.entries(variables).map(([key, [type]]) => `$${key}: ${type}`);
  const request = query(
    'institute',
    (_: unknown, data: Raw) => new InstituteActivity(data),
    gql<Record<string, unknown>>`
      query firstScreenDataQuerier(${composed(declared)}) {
        adspace {
          all_adspaceinfo {
            institute_home_app_abroad {
              case_id entry fos_key image_url institute_id is_sticky news_id opportunity_topic_slug position program_id
              reply_id tag_key thread_id tutorial_id url
            }
          }
        }
        qa {
          tag_get(tag: $getQaTagGetTag) { num_participants num_replies num_threads }
          search(
            tags: $getQaSearchTags, include_pinned: $getQaSearchIncludePinned, with_content: $getQaSearchWithContent,
            num_top_replies: $getQaSearchNumTopReplies, exclude_showcase: $getQaSearchExcludeShowcase,
            size: $getQaSearchSize, offset: $getQaSearchOffset, order_by: $getQaSearchOrderBy
          ) { items { id title } }
        }
        dianping {
          getRating(key: $getRatingKey, institute_slug: $slug) {
            overall_rating first_class_rating second_class_rating campus_life_rating
          }
          list(key: $getListKey, institute_slug: $getListSlug, order_by: $getListOrderBy, size: $getListSize) ${count}
        }
        volunteer { ${volunteers} }
        program {
          search(
            size: $getProgramsTotalCountSize, offset: $getProgramsTotalCountOffset,
            institute_slug: $getProgramsTotalCountSlug, degree: $getProgramsTotalCountDegree
          ) ${count}
        }
        ${searches}
        institute {
          recommend_institute(slug: $getRecommendInstitute) {
            items { id logo_url slug wikipedia { localized_name { cn en } } }
          }
          getBySlug(slug: $slug) {
            opportunities_cover_fos
            ${institute}
            gaokao { enrollment { num_enrollee year } }
            student {
              comprehensive_evaluation ${admitted}
              independent_recruitment ${admitted}
              the_special_plan ${admitted}
            }
            programs(size: $getOpportunitiesSize, offset: $getOpportunitiesOffset, degree: $getOpportunitiesDegree) {
              items {
                id
                position { experience_level }
                basic { name degree scenario }
                opportunity { kind grade end_date start_date who_can_apply }
                task { deadline { date } }
              }
            }
          }
        }
      }
    `,
  );
  return (about: About) => {
    const values = Object.entries(variables).map(([key, [, value]]) => [
      key,
      typeof value === 'function' ? value(about) : value,
    ]);
    return request(Object.fromEntries(values));
  };
}

/** What there is to do and to read around an institute: all that stands below the overview. */
export const getActivity: Record<InstituteLocation, ReturnType<typeof activity>> = {
  foreign: activity({
    variables: foreignVariables,
    volunteers: volunteers.foreign,
    searches: gql`
      kase { search(q: $getKaseQ, size: $getKaseSize, offset: $getKaseOffset) ${count} }
      offer { search(q: $getOffserQ, size: $getOffserSize, offset: $getOffserOffset) ${count} }
    `,
    institute: gql`
      program_data { undergrad { acceptance_number selectivity } }
      programsUndergrad: programs(
        size: $getProgramsSize, offset: $getProgramsOffset, degree: $getProgramsUndergradDegree
      ) ${count}
      programMasterPhd: programs(
        size: $getProgramsSize, offset: $getProgramsOffset, degree: $getProgramMasterPhdDegree
      ) ${count}
      programsAll: programs(size: $getProgramsSize, offset: $getProgramsOffset) ${count}
    `,
  }),
  chinese: activity({
    variables,
    volunteers: volunteers.chinese,
  }),
};
