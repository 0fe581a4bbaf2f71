/*
 * Lists the rankings on offer and produces the institutes and fields in them. Institutes are
 * ordered by size alone, whichever ranking is asked for, and their figures are computed from the
 * same size, so figures and order agree. Fields are ordered by a short list of leaders for each
 * ranking, and their figures fall with the place reached. The table of offered rankings is
 * filtered by category and kind, then cut to a page, before each entry is filled.
 */
import { finds, type SampleRecord, type Samples } from '../samples';
import type { Service } from '../service';
import type { Field, Institute, World } from '../world';
import { field } from './fields';
import { institute } from './institutes';

/**
 * Names two rankings in the table, a list of leaders and a figure in the records of institutes and
 * fields, so all of them have to use this one constant.
 */
const lectures = 'opportunity_lecture_forum_research_count';

/** What is offered: key, kind, name and categories. The client is too old to know the last one. */
const offered = [
  ['five_year_salary', 'institute', '毕业生薪水榜', 'Graduate salaries', 'ncee industry domestic_graduate'],
  ['num_undergrad', 'institute', '办学规模榜', 'Number of undergraduates', 'ncee curriculum campus_life'],
  ['employment_undergraduate_ratio', 'institute', '本科就业率榜', 'Employment of graduates', 'ncee industry'],
  ['institute_gaokao_enrollee_rating', 'institute', '生源质量榜', 'Quality of enrollees', 'ncee'],
  [
    lectures,
    'institute',
    '科研讲座最多的大学',
    'Universities with most research lectures',
    'research research_training',
  ],
  [
    lectures,
    'field_of_study',
    '科研讲座最多的专业',
    'Majors with most research lectures',
    'research research_training',
  ],
  ['career_expected_salary', 'field_of_study', '薪水最高的专业', 'Best paid majors', 'ncee industry curriculum'],
  ['opportunity_competition_count', 'field_of_study', '竞赛最多的专业', 'Majors with most competitions', 'curriculum'],
  ['fos_competition_fierceness_rating', 'field_of_study', '最难申请的专业', 'Hardest to enter', 'graduate_abroad'],
  ['institute_num_total_applied', 'institute', '申请人数最多的大学', 'Most applicants', 'undergraduate_abroad'],
  [
    'institute_num_full_time_faculty',
    'institute',
    '教师最多的大学',
    'Most teachers',
    'undergraduate_abroad campus_life',
  ],
  ['position_intern_count', 'company', '实习机会最多的企业', 'Most internships', 'industry industry_training research'],
  ['position_not_intern_count', 'company', '招聘最多的企业', 'Most jobs', 'industry entrepreneurship'],
  ['seats_in_libraries', 'institute', '自习座位最多的大学', 'Most seats to study', 'ncee campus_life'],
].map(([key, kind, cn, en, categories]) => ({ key, kind, name: { cn, en }, filter: categories!.split(' ') }));

/**
 * Undergraduates for a school, employees where there is no such number, and 0 if both are missing,
 * which puts the institution last.
 */
const sizeOf = (one: Institute) => one.student?.num_undergrad ?? one.num_employees ?? 0;

/** The bigger, the better in every ranking. */
const ranked = ({ world }: Service, kind: string) =>
  world.institutions.filter(one => one.kind === kind).sort((a, b) => sizeOf(b) - sizeOf(a));

/** The fields that lead a ranking; the others follow as the cast names them. */
const leaders: Record<string, string[]> = {
  [lectures]: ['biology', 'economics', 'environmental_science'],
  career_expected_salary: ['software_engineering', 'finance', 'computer_science', 'electronic_engineering'],
  opportunity_competition_count: ['mathematics', 'mechanical_engineering', 'english', 'software_engineering'],
  fos_competition_fierceness_rating: ['clinical_medicine', 'law', 'psychology', 'architecture'],
};

function rankedFields({ fields }: World, key: string) {
  // A ranking without leaders gets an empty list; every field then has place 1, and the stable
  // sort keeps the order of the world.
  const first = leaders[key] ?? [];
  // Adding 1 turns the -1 of an unlisted field into 0, which falls through to the place after the
  // last leader. Among four leaders the second gets 2, and any unlisted field gets 5.
  const place = (one: Field) => first.indexOf(one.key) + 1 || first.length + 1;
  // Sorts a copy, since sort works in place and would otherwise reorder the fields of the world.
  return [...fields].sort((a, b) => place(a) - place(b));
}

/**
 * The rank is passed in because the search numbers institutes before it filters by name: a search
 * that finds just the seventh still shows rank 7.
 */
function rankedInstitute(one: Institute, rank: number, service: Service): SampleRecord {
  const size = sizeOf(one);
  const year = service.world.year(-1);
  // Grows with size: 30,000 gives 0.3 + 0.3 = 0.6. The same object serves as the employment and
  // the postgraduate share.
  const share = { undergraduate: { ratio: 0.3 + size / 100_000 } };
  const known = institute(one, service);
  // The order of the spreads matters. The known record comes first so that computed parts replace
  // it; in gaokao the empty enrollment stands before the spread as a mere default, while
  // enrollee_rating stands after it and wins. A size of 30,000 gives a salary of 12,000 and 90,000
  // applicants.
  return {
    ...known,
    stat_ranking: rank,
    career: { five_year_salary: 6000 + Math.round(size / 5) },
    graduations: one.student ? [{ year, employment: share, domestic_postgraduate: share }] : [],
    stat: {
      [lectures]: Math.round(size / 90),
      position_intern_count: Math.round(size / 100),
      position_not_intern_count: Math.round(size / 60),
      '*': null,
    },
    academics: { ...(known.academics as SampleRecord), num_full_time_faculty: Math.round(size / 12) },
    gaokao: { enrollment: [], ...(known.gaokao as SampleRecord), enrollee_rating: 0.5 + size / 60_000 },
    undergraduate: { admission: { statistics: { num_total_applied: size * 3, '*': null }, '*': null }, '*': null },
    finance: null,
    admission: null,
  };
}

/**
 * The index is the place counted from 0, and each figure sinks as it grows. At index 2 the first
 * salary is 5 * 1720 = 8600, the fierceness 9.1, the lecture count 164 and the competition count
 * 58.
 */
const rankedField = (one: Field, index: number): SampleRecord => ({
  ...field(one),
  data: {
    career: { expected_salary: [5, 6, 7, 8, 9, 10].map(years => years * (1800 - 40 * index)), '*': null },
    application: { competition_fierceness_rating: 9.6 - index / 4 },
  },
  stat: { [lectures]: 180 - 8 * index, opportunity_competition_count: 64 - 3 * index, '*': null },
  ratio_female_to_male: 0.5,
});

export const rankings: Samples = {
  'stat_ranking.config_stat_rankings': ({ filter, kind, exclude_filter = [], offset, size, data_size }, service) => {
    // Exclusion drops a ranking only if all its categories are excluded: without 'ncee', the one
    // filed under 'ncee' alone goes, while 'ncee industry' stays. A null exclude_filter excludes
    // nothing.
    const found = offered
      .filter(one => filter === 'all' || one.filter.includes(filter))
      .filter(one => kind === 'all' || one.kind === kind)
      .filter(one => one.filter.some(key => !exclude_filter?.includes(key)));
    const start = offset ?? 0;
    // Offset 10 with size 5 gives entries 10 to 14, and a missing or zero size gives all the rest.
    // Rankings filed under 'undergraduate_abroad' list institutions outside 'cn', the others only
    // those inside, and data_size limits the list after that choice.
    return {
      stat_rankings: found.slice(start, size ? start + size : undefined).map(one => ({
        ...one,
        description: `${one.name.cn}按最近一年的数据排序。`,
        intro: '数据来自各院校官方网站和公开发布的年度报告，每年更新一次。',
        institutes:
          one.kind === 'field_of_study'
            ? []
            : ranked(service, one.kind!)
                .filter(of => (of.country === 'cn') !== one.filter.includes('undergraduate_abroad'))
                .slice(0, data_size)
                .map(of => institute(of, service)),
        field_of_studies:
          one.kind === 'field_of_study' ? rankedFields(service.world, one.key!).slice(0, data_size).map(field) : [],
      })),
    };
  },
  'institute.search2': ({ q, country, exclude_country, institute_kind }, service) =>
    ranked(service, institute_kind ?? 'institute')
      .filter(one => !country || one.country === country)
      .filter(one => !exclude_country?.includes(one.country))
      .map((one, index) => ({ one, rank: index + 1 }))
      .filter(({ one }) => finds(q, Object.values(one.name)))
      .map(({ one, rank }) => rankedInstitute(one, rank, service)),
  'field_of_study.search_ranking': ({ sort_by }, { world }) => rankedFields(world, sort_by).map(rankedField),
  'new_stat_ranking.get_stat_ranking_years': (_, { world }) => [-1, -2, -3].map(ago => String(world.year(ago))),
};
