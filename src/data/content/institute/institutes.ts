import { composed, gql } from '#/core/documents';
import { query } from '#/core/requests';
import { thread } from '#/data/community/selections';
import { caseCard } from '#/data/content/cases/cases';
import { offerCard } from '#/data/content/cases/offers';
import { programCard } from '#/data/content/program/programs';
import { Institute } from './Institute';
import { instituteRankingKeys, rankedMajorKeys } from './rankings';

const localizedName = gql`wikipedia { localized_name { cn en } }`;
const majorRankings = composed(rankedMajorKeys.map(key => `${key} { ranking { quorvan cn global } }`));

/** What a search may be given, with its types. */
const searchVariables = {
  q: 'String',
  field_of_study: 'String',
  ranking_key: 'String',
  lon: 'Float',
  lat: 'Float',
  country: 'String',
  state: 'String',
  field_of_study_ranking_key: 'String',
  size: 'Int',
  offset: 'Int!',
  include_not_ranked: 'Boolean',
  china_degree: 'String',
  exclude_country: '[String]',
};

type InstituteSearch = {
  q?: string;
  field_of_study?: string;
  ranking_key?: string;
  lon?: number;
  lat?: number;
  country?: string;
  state?: string;
  field_of_study_ranking_key?: string;
  size?: number;
  offset?: number;
  include_not_ranked?: boolean;
  china_degree?: string;
  exclude_country?: string[];
};

/** Only what is given is declared, since an offset that is declared must be there. */
export function searchInstitutes(variables: InstituteSearch) {
  const given = Object.entries(searchVariables).filter(
    ([name]) => variables[name as keyof InstituteSearch] !== undefined,
  );
  const document = gql<InstituteSearch>`
    query searchInstitute(${composed(given.map(([name, type]) => `$${name}:${type}`))}) {
      institute {
        search(${composed(given.map(([name]) => `${name}: $${name}`))}) {
          items {
            id slug name logo_url country country_data state state_en city_data city
            ranking { ${composed(instituteRankingKeys)} }
            field_of_study { ${majorRankings} }
            wikipedia { localized_name { cn en } localized_description { cn en } }
          }
        }
      }
    }
  `;
  return query('institute.search.items', [Institute], document)(variables);
}

/** The same search with no more than names and places. */
export const searchForScoreline = query(
  'institute.search.items',
  [Institute],
  gql<{ offset: number; size: number; country: string; q: string }>`
    query searchInstitute($offset: Int, $size: Int, $country: String, $q: String) {
      institute {
        search(offset: $offset, size: $size, country: $country, q: $q) {
          items { slug name state state_en city_data ${localizedName} }
        }
      }
    }
  `,
);

/** Schools, for those who choose one by its name. */
export const searchSchools = query(
  'institute.search.items',
  [Institute],
  gql<{
    offset: number;
    size: number;
    q: string;
    institute_kind?: 'institute' | 'high_school' | '';
    country?: string;
  }>`
    query searchInstitute($offset: Int, $size: Int, $q: String, $institute_kind: String, $country: String) {
      institute {
        search(offset: $offset, size: $size, q: $q, institute_kind: $institute_kind, country: $country) {
          items { slug name ${localizedName} }
        }
      }
    }
  `,
);

const flow = gql`
  ratio
  from { field_of_studies { custom key ratio total data { key name { cn en } } } }
  to {
    companies { custom ratio slug number data { slug ${localizedName} } }
    countries { custom key ratio }
    districts { custom ratio }
    industries { custom data { category key name { cn en } } key ratio }
    institutes { custom ratio slug number data { country state slug logo_url ${localizedName} } }
  }
`;
const outcome = gql`
  {
    all_degrees { ${flow} }
    master { ratio }
    phd { ratio }
    postgraduate { ratio }
    undergraduate { ${flow} }
  }
`;
const graduation = gql`
  fragment graduation on InstituteGraduations {
    domestic_postgraduate ${outcome}
    domestic_postgraduate_recommended ${outcome}
    employment ${outcome}
    entrepreneurship ${outcome}
    overall {
      all_degrees { total }
      master { total }
      phd { total }
      postgraduate { total }
      undergraduate { total }
    }
    settled ${outcome}
    study_abroad ${outcome}
    year
  }
`;

/** The institute with what became of its graduates. */
export const getInstituteGraduation = query(
  'institute.item',
  Institute,
  gql<{ slug: string }>`
    query getGraduation($slug: String!) {
      institute {
        item: getBySlug(slug: $slug) {
          id slug country logo_url
          china { degree }
          ${localizedName}
          career { five_year_salary }
          graduations { ...graduation }
        }
      }
    }
    ${graduation}
  `,
);

const price = gql`{ books_and_supplies total_on_campus tuition_and_fees }`;

const details = gql`
  id slug name logo_url cover_url country state state_en
  field_of_study { ${majorRankings} }
  cases(offset: 0, size: 10) { items { ...cardCaseStudy } }
  offers(offset: 0, size: 10) { items { ...offer } }
  undergrad_program {
    info {
      selectivity acceptance_rate percent_admitted_who_enroll
      highschool_class { top_10p top_25p top_50p }
      sat { math verbal writing }
      act { composite english math writing }
      cost { in_state ${price} out_of_state ${price} }
    }
  }
  wikipedia { homepage_url localized_name { cn en } localized_description { cn en } }
  info {
    address email history alums
    gps { lat lon }
    public_or_private campus_setting location campus sports total_crime total_students facts
  }
  gaokao { admission_office_address admission_office_phone admission_office_website }
  academics {
    teacher national_special_disciplines national_key_disciplines national_key_cultivated_disciplines
    provincial_key_disciplines
  }
  career { five_year_salary positions best_job { job_1 job_2 job_3 } job_location { city_1 city_2 city_3 } }
  ranking_links { ${composed(instituteRankingKeys.map(key => `${key} { next_doc_id number prev_doc_id }`))} }
  china { belong_to degree level type }
  thread_tag {
    institute_resource {
      life_guide { service { id } fun { id } basic { id } }
      xueba_guide { planning { id } exam { id } }
      graduation_guide { graduate { id } abroad { id } }
      gaokao_info { constitution { id } }
    }
  }
  threads(offset: 0, size: 10) { items { ${thread} } }
  programs(offset: 0, size: 10) { items { ...basicProgram } }
  opportunities(offset: 0, size: 10) { items { ...basicProgram } }
  campus { map_url security { hospital_phone service_phone } }
  student {
    num_china_academy_of_science_fellow num_phd_programs num_phd_programs_sub num_master_programs
    num_master_programs_sub num_international_undergraduate num_undergrad num_grad num_foreign women_percentage
    diversity { asian black hispanic white }
    out_of_state_percentage
  }
  summary_items { content_html icon key title }
`;
const fragments = [programCard, caseCard, offerCard];

const getById = query(
  'institute.item',
  Institute,
  gql<{ key: string }>`
    query getInstitute($key: String!) { institute { item: get(id: $key) { ${details} } } } ${fragments}
  `,
);
const getBySlug = query(
  'institute.item',
  Institute,
  gql<{ key: string }>`
    query getInstitute($key: String!) { institute { item: getBySlug(slug: $key) { ${details} } } } ${fragments}
  `,
);

/** All of an institute; by its id where that is known. */
export const getInstitute = ({ id, slug = '' }: { id?: string; slug?: string }) =>
  id ? getById({ key: id }) : getBySlug({ key: slug });
