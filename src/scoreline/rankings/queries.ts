import { composed, gql } from '#/core/documents';
import { RecordModel } from '#/core/records';
import { query } from '#/core/requests';
import { FieldOfStudy } from '#/data/content/fos/FieldOfStudy';
import { Institute } from '#/data/content/institute/Institute';
import { allRankings, type RankingKind } from './rankingTable';

/** A ranking that the service offers, with the first of those that it ranks. */
export class StatRanking extends RecordModel {
  get key() {
    return this.text('key');
  }
  get kind() {
    return this.text('kind') as RankingKind;
  }
  get name() {
    return this.localized('name');
  }
  /** The keys of its categories. */
  get filter() {
    return this.texts('filter');
  }
  get description() {
    return this.text('description');
  }
  /** Where its data come from. */
  get intro() {
    return this.text('intro');
  }
  /** The names of the first ones. */
  get rankingsTitle() {
    return this.kind === 'institute' || this.kind === 'company'
      ? this.many('institutes', () => Institute).map(one => one.name)
      : this.many('field_of_studies', () => FieldOfStudy).map(one => one.localizedName);
  }
}

type Offered = {
  filter: string;
  kind: string;
  /** How many of those that it ranks come with each ranking. */
  data_size: number;
  data_offset?: number | null;
  offset?: number | null;
  size?: number | null;
  /** Categories whose rankings are left out. */
  exclude_filter?: string[];
};

const existKeys = new Set(allRankings.map(ranking => ranking.key));

const configured = query(
  'stat_ranking.config_stat_rankings.stat_rankings',
  (list, { stat_ranking }) => {
    // An empty list says that there are none; without the field nothing is known.
    if (!stat_ranking) throw new Error('The answer tells of no rankings');
    const rankings = Array.isArray(list) ? list.map(raw => new StatRanking(raw)) : [];
    return rankings.filter(({ key }) => existKeys.has(key));
  },
  gql<Offered>`
    query configStatRankings(
      $data_offset: Int, $data_size: Int!, $filter: String!, $kind: String!, $offset: Int, $size: Int,
      $exclude_filter: [String]
    ) {
      stat_ranking {
        config_stat_rankings(
          data_offset: $data_offset, data_size: $data_size, filter: $filter, kind: $kind, offset: $offset, size: $size,
          exclude_filter: $exclude_filter
        ) {
          stat_rankings {
            description filter intro key kind
            name { cn en }
            institutes { ...searchInstitute }
            field_of_studies { ...searchFos }
          }
        }
      }
    }
    fragment searchInstitute on Institute { name wikipedia { localized_name { cn en } } }
    fragment searchFos on FieldOfStudy { name { cn en } key }
  `,
);

/** Those that the app knows. */
export const getRankings = (variables: Offered) =>
  configured({ data_offset: null, offset: null, size: null, ...variables });

type RankedSearch = {
  offset: number;
  size: number;
  /** The ranking's key. */
  sort_by: string;
  country?: string | null;
  institute_kind?: string | null;
  exclude_country?: string[] | null;
  q?: string | null;
};

/** The fields of every ranking: a list shows any of them without another request. */
const ranked = gql`
  fragment listInstitute on Institute {
    stat_ranking(sort_by: $sort_by)
    slug state state_en country name logo_url city_data country_data
    finance { china_national_scholarship_undergraduate { recipients_num year } }
    admission {
      master {
        num_programs_full_time_professional num_enrollee_full_time_general num_programs_full_time_academic year
      }
      phd { num_programs_full_time_professional num_enrollee_full_time_general num_programs_full_time_academic year }
    }
    info { total_crime num_alumni_of_chinese_academician }
    student {
      num_master_programs num_undergrad num_grad women_percentage num_china_academy_of_science_fellow num_phd_programs
      independent_recruitment { num_undergrad year }
      recommended_admission { num_undergrad year }
      num_countries_of_international_students out_of_state_percentage num_international_undergraduate num_foreign
    }
    career { five_year_salary }
    academics {
      national_key_disciplines national_key_cultivated_disciplines num_full_time_faculty num_part_time_faculty
      distinguished_young_scholars { num year }
      num_yangtze_river_scholar phd_teacher_percentage num_thousand_talents_plan
    }
    wikipedia { localized_name { cn en } }
    graduations { year employment { undergraduate { ratio } } domestic_postgraduate { undergraduate { ratio } } }
    stat {
      institute_academic_lab_ratio institute_entrepreneurship_ratio institute_study_abroad_ratio
      opportunity_job_fair_count opportunity_lecture_forum_industry_count opportunity_lecture_forum_research_count
      position_intern_count position_not_intern_count institute_student_faculty_ratio
      institute_student_phd_teacher_ratio institute_undergraduate_scholarship_merit_based_gift_ratio
      institute_student_international_students_ratio institute_student_foreign_students_ratio
      institute_undergraduate_scholarship_federal_state institute_undergraduate_scholarship_all
    }
    undergrad_program {
      info {
        sat { total_of_min }
        highschool_class { top_10p }
        percent_admitted_who_enroll
        act { composite_score { top_75_percent } }
        acceptance_rate
        cost { general { room_and_board } out_of_state { total_on_campus tuition_and_fees } }
      }
      requirement { english { ibt { total { min } } ielts { total { min } } } }
    }
    undergraduate {
      admission {
        num_students_waiting_list_proportion
        statistics { gpa { average_gpa } num_enrolled num_total_applied }
        early_admission { early_action_admission_percentage }
      }
      scholarship {
        average_financial_aid num_merit_based_gift_student_with_financial_need
        num_merit_based_gift_student_without_financial_need
      }
      housing { percentage_living_out }
      transfer { accepted_percentage }
    }
    campus {
      club { num_registered }
      distance_to_train_station time_to_train_station_via_public
      air_quality_infos { year composite_rating }
    }
    gaokao { enrollee_rating enrollment { local_enrollee_ratio num_enrollee num_majors year } }
    china { double_first_class { disciplines { field_of_study_key name } university_type } }
  }
`;

const searchBy = (search: 'search' | 'search2') =>
  query(
    `institute.${search}.items`,
    [Institute],
    gql<RankedSearch>`
      query searchRankings(
        $offset: Int!, $size: Int!, $sort_by: String!, $country: String, $institute_kind: String,
        $exclude_country: [String], $q: String
      ) {
        institute {
          ${composed([search])}(
            offset: $offset, size: $size, sort_by: $sort_by, country: $country, institute_kind: $institute_kind,
            exclude_country: $exclude_country, q: $q
          ) {
            items { ...listInstitute }
          }
        }
      }
      ${ranked}
    `,
  );

/** Institutes or companies in the order of a ranking. */
export const searchRankedInstitutes = searchBy('search2');

const formerSearch = searchBy('search');
/** The same from the service's former search. */
export const searchInstituteRankingsWithKey = ({
  country,
  institute_kind,
  exclude_country,
  q,
  ...page
}: RankedSearch) =>
  formerSearch({
    ...page,
    country: country || null,
    institute_kind: institute_kind || null,
    exclude_country: exclude_country ?? null,
    q: q || null,
  });

export const searchFosRankingsWithKey = query(
  'field_of_study.search_ranking.items',
  [FieldOfStudy],
  gql<Pick<RankedSearch, 'offset' | 'size' | 'sort_by'>>`
    query searchRankings($offset: Int!, $size: Int!, $sort_by: String!) {
      field_of_study {
        search_ranking(offset: $offset, size: $size, sort_by: $sort_by) { items { ...listFos } }
      }
    }
    fragment listFos on FieldOfStudy {
      name { cn en }
      key
      data {
        application { competition_fierceness_rating }
        career {
          expected_salary
          salary_infos { annual_salary_average { price unit } stat_year work_country }
          gongwuyuan { available_job_num_country_level year }
        }
      }
      stat {
        other_study_abroad_proportion opportunity_lecture_forum_research_count opportunity_competition_count
        opportunity_conference_count career_salary_average_annual_growth_rate
        institute_gradution_settled_undergraduate_from_fos_score
        institute_china_double_first_class_disciplines_count_by_fos
      }
      ratio_female_to_male
    }
  `,
);

/** The years for which a yearly ranking is known. */
export const getRankingYears = query(
  'new_stat_ranking.get_stat_ranking_years',
  years => (Array.isArray(years) ? years.map(String) : []),
  gql<{ key: string }>`
    query searchRankingYears($key: String!) { new_stat_ranking { get_stat_ranking_years(key: $key) } }
  `,
);
