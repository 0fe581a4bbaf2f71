/*
 * Builds the record of an institute, which may be a university, a company or a high school, and
 * answers searches and recommendations with it. The record mixes values worked out at once with
 * functions that are left for later, so that long lists and links to other institutes cost nothing
 * until they are called. Lookups from programs, offers, cases and tags back to an institute
 * compare objects, so everything here must be given the world's own institutes. Search narrows the
 * world by a chain of filters and sorts only when a ranking or field is asked for.
 */
import { drawing, folderOf } from '../drawing';
import { type Arguments, finds, type SampleRecord, type Samples, valuesOf } from '../samples';
import type { Service } from '../service';
import type { Institute, World } from '../world';
import { admissions, costs, selections } from './admissions';
import { admission } from './cases';
import { industriesOf } from './companies';
import { schoolSections } from './highSchools';
import { about, academics, campus, programCounts } from './introductions';
import { offer } from './offers';
import { thread } from './posts';
import { opportunityProgram, program } from './programs';

/**
 * Goes by the slug's prefix, while the record built by institute goes by the country field; a
 * Chinese institute needs both.
 */
const isChinese = ({ slug }: Institute) => slug.startsWith('cn.');

/** Ranks by major: of Chinese universities in the country, of others in the world. */
function majorRanks(one: Institute) {
  const ranks = Object.entries(one.strong_fields ?? {}).map(([key, rank]) => {
    // The rank goes to one scope and the other gets 0. Rank 3 becomes cn 3, global 0 for a Chinese
    // institute and cn 0, global 3 for another; quorvan is 3 in both cases.
    const ranking = isChinese(one) ? { cn: rank, global: 0, quorvan: rank } : { cn: 0, global: rank, quorvan: rank };
    return [key, { ranking }];
  });
  return { ...Object.fromEntries(ranks), '*': null };
}

/** The neighbours of an institute in each ranking that names it. */
function rankingLinks(one: Institute, { institutions }: World) {
  const links = Object.entries(one.ranking ?? {}).map(([key, number]) => {
    // Only institutes with a rank under this key take part. The filter makes a new array, so the
    // sort doesn't reorder the world's institutions.
    const ranked = institutions
      .filter(other => other.ranking?.[key])
      .sort((a, b) => a.ranking![key]! - b.ranking![key]!);
    const at = ranked.indexOf(one);
    // The ends of a ranking have a neighbour on one side only: for the first, index -1 is
    // undefined and prev_doc_id becomes null, and likewise next_doc_id for the last. With ranks 1,
    // 4 and 9, the institute at 4 links to those at 1 and 9, so gaps don't matter.
    return [key, { number, prev_doc_id: ranked[at - 1]?.slug ?? null, next_doc_id: ranked[at + 1]?.slug ?? null }];
  });
  return { ...Object.fromEntries(links), '*': null };
}

/** Where last year's graduates went. */
function graduations(one: Institute, service: Service): SampleRecord[] {
  const { world } = service;
  const abroad = world.universities.filter(other => !isChinese(other)).slice(0, 4);
  // The institute itself is left out, so it isn't listed as a destination of its own graduates.
  const domestic = world.universities.filter(other => isChinese(other) && other !== one).slice(0, 4);
  // A quarter of the undergraduates stands for one leaving year: 12000 give 3000. Without a
  // student count the total is 0, and so are the numbers derived from it.
  const total = one.student?.num_undergrad ? Math.round(one.student.num_undergrad / 4) : 0;
  // Gives each group all five lists, so a destination that isn't filled in is an empty list and
  // not a missing key.
  const nowhere = { companies: [], countries: [], districts: [], industries: [], institutes: [] };
  // Shares shrink with the position in the list. With a total of 3000 the first three get 0.12,
  // 0.06 and 0.04, or 360, 180 and 120 people. The data is a function, which puts off building the
  // destination's whole record.
  const share = (slug: Institute, index: number) => ({
    slug: slug.slug,
    custom: null,
    ratio: 0.12 / (index + 1),
    number: Math.round((total * 0.12) / (index + 1)),
    data: () => institute(slug, service),
  });
  const group = (ratio: number, to: SampleRecord = {}) => {
    // Keys that the world has no field for turn into an empty list, which flatMap drops.
    const from = Object.keys(one.strong_fields ?? {}).flatMap(key => world.field(key) ?? []);
    // One flow object serves both all_degrees and undergraduate, so a change made to one of them
    // later would show in the other.
    const flow = {
      ratio,
      from: {
        field_of_studies: from.map(({ key, name }) => ({ key, custom: null, ratio, total, data: { key, name } })),
      },
      to: { ...nowhere, ...to },
    };
    return {
      all_degrees: flow,
      undergraduate: flow,
      master: { ratio: 0 },
      phd: { ratio: 0 },
      postgraduate: { ratio: 0 },
    };
  };
  const industry = (key: string, cn: string, en: string, ratio: number) => ({
    key,
    custom: null,
    ratio,
    data: { key, category: key, name: { cn, en } },
  });
  // A single year is reported. The group ratios add up to 1.96, so they must not be read as parts
  // of one whole. The Set keeps a state from being listed twice: an institute in 上海 gets two
  // districts, at 0.46 and 0.23, instead of three.
  return [
    {
      year: world.year(-1),
      overall: {
        all_degrees: { total: total + (one.num_enrollee ?? 0) },
        undergraduate: { total },
        master: { total: 0 },
        phd: { total: 0 },
        postgraduate: { total: one.num_enrollee ?? 0 },
      },
      domestic_postgraduate: group(0.31, { institutes: domestic.map(share) }),
      domestic_postgraduate_recommended: group(0.14),
      employment: group(0.42, {
        companies: world.companies.map(share),
        districts: [...new Set([one.state, '上海', '广东'])].map((custom, index) => ({
          custom,
          ratio: 0.46 / (index + 1),
        })),
        industries: [
          industry('software', '互联网与软件', 'Internet and software', 0.28),
          industry('machinery', '机械制造', 'Machinery', 0.16),
        ],
      }),
      entrepreneurship: group(0.01, { industries: [industry('education', '教育', 'Education', 0.4)] }),
      settled: group(0.95),
      study_abroad: group(0.13, {
        countries: [
          { key: 'us', custom: '美国', ratio: 0.38 },
          { key: 'uk', custom: '英国', ratio: 0.27 },
        ],
        institutes: abroad.map(share),
      }),
    },
  ];
}

const opportunitiesOf = (one: Institute, service: Service) =>
  service.world.opportunities.filter(of => of.institute === one).map(of => opportunityProgram(of, service));

/**
 * Handles all kinds of institute with one shape; sections that don't apply are null or empty. The
 * functions in the result read the world and the user's marks when they are called, not when the
 * record is built.
 */
export function institute(one: Institute, service: Service): SampleRecord {
  const { language, world } = service;
  const chinese = one.country === 'cn';
  // Takes the first tag that points at this institute. Without such a tag, or without guides on
  // it, each section comes out empty.
  const guides = () => world.tags.find(tag => tag.institute === one)?.guides ?? {};
  // Called twice: the section name is fixed now, and the guides are looked up when the returned
  // function runs. A section holding an entry with id 7 yields that entry as an object with id 7.
  const guide = (section: string) => () => ({
    ...Object.fromEntries(Object.entries(guides()[section] ?? {}).map(([entry, id]) => [entry, { id }])),
    '*': null,
  });
  // Order matters where spreads are used, since later keys win. For a high school, schoolSections
  // comes last and replaces whole sections such as campus and student instead of merging into
  // them. The acceptance rate is held in percent and divided by 100, so 7 becomes 0.07, and living
  // on campus adds 18400 to tuition: 50000 gives 68400. A Chinese institute needs at least one
  // question in the world, because gaokao_info reads the first one at once.
  return {
    id: one.slug,
    slug: one.slug,
    kind: one.kind,
    name: chinese ? one.name.cn : one.name.en,
    wikipedia: {
      localized_name: one.name,
      localized_description: one.description,
      homepage_url: one.site ? `https://${one.site}/` : null,
    },
    one_sentence: one.description[language],
    native_name: one.name.cn,
    official_website: one.site ? `https://${one.site}/` : null,
    logo_url: `${folderOf(one)}/logo.png`,
    cover_url: `${folderOf(one)}/cover.jpg`,
    country: one.country,
    country_data: world.countries[one.country]?.[language],
    state: chinese || language === 'cn' ? one.state : (one.state_en ?? one.state),
    state_en: one.state_en ?? null,
    city: language === 'cn' ? one.city : one.city_en,
    city_data: language === 'cn' ? one.city : one.city_en,
    china: chinese ? { ...one.china, '*': null } : null,
    company:
      one.kind === 'company'
        ? {
            financing_situation: one.financing_situation,
            headquarters: language === 'cn' ? one.city : one.city_en,
            num_employees: one.num_employees,
            specialties: one.industry?.[language],
            introduction: one.description[language],
            corporate_culture: null,
            industries_data: industriesOf(one),
          }
        : null,
    ranking: { ...one.ranking, '*': 0 },
    ranking_links: () => rankingLinks(one, world),
    // Left for later, like the ranking links above, so a long list of search hits doesn't pay for
    // it.
    field_of_study: () => majorRanks(one),
    // Reports the tag's key when the user has marked it and null when not, so the answer follows
    // the marks as they stand at the time of the call.
    user_state: () => {
      const key = world.tag(one.slug)?.key;
      return { tag_key: service.isMarked('tag', key) ? key : null };
    },

    info: {
      gps: one.gps ?? null,
      address: `${one.state}${one.city}`,
      email: one.site ? `info@${one.site}` : null,
      history: one.description[language],
      location: one.city,
      public_or_private: one.public_or_private ?? null,
      campus_setting: one.campus_setting ?? null,
      total_students: one.total_students ?? (one.student ? one.student.num_undergrad + one.student.num_grad : null),
      ...(one.kind === 'company' ? { founding_year: one.founding_year, phone: '（0571）12000130' } : about(one, world)),
      '*': null,
    },
    gaokao: chinese
      ? {
          admission_office_address: `${one.state}${one.city}`,
          admission_office_phone: '12000000100',
          admission_office_website: `https://${one.site}/admission/`,
          enrollment: one.num_enrollee
            ? [{ year: world.year(-1), num_enrollee: one.num_enrollee, num_majors: 64, local_enrollee_ratio: 0.32 }]
            : [],
          '*': null,
        }
      : null,
    ...admissions(one, world),
    student: one.student ? { ...one.student, ...selections(one, world), ...programCounts(one), '*': null } : null,
    academics: academics(one),
    career: { '*': null },
    campus: { ...one.campus, ...campus(one), '*': null },
    undergrad_program: one.tuition_usd
      ? {
          info: {
            selectivity: null,
            acceptance_rate: (one.acceptance_rate ?? 0) / 100,
            percent_admitted_who_enroll: 0.41,
            highschool_class: { top_10p: 0.62, top_25p: 0.88, top_50p: 0.99 },
            sat: { math: '680-770', verbal: '650-740', writing: '640-730', total_of_min: 1330 },
            act: { composite: '29-33', english: '29-35', math: '27-33', writing: '8-10', composite_score: null },
            cost: {
              general: null,
              in_state: {
                books_and_supplies: 1200,
                total_on_campus: one.tuition_usd + 18400,
                tuition_and_fees: one.tuition_usd,
              },
              out_of_state: {
                books_and_supplies: 1200,
                total_on_campus: one.tuition_usd + 18400,
                tuition_and_fees: one.tuition_usd,
              },
            },
            '*': null,
          },
          '*': null,
        }
      : null,
    summary_items: [],
    thread_tag: {
      institute_resource: {
        life_guide: guide('life_guide'),
        xueba_guide: guide('xueba_guide'),
        graduation_guide: guide('graduation_guide'),
        freshman_guide: guide('freshman_guide'),
        gaokao_info: { constitution: chinese ? { id: world.questions[0]!.id } : null, '*': null },
      },
    },

    // Only Chinese institutes of kind institute have graduations; others get an empty list. Being
    // a function matters together with the data in share: if both were built at once, universities
    // that are each other's destinations would build one another without end.
    graduations: () => (one.kind === 'institute' && chinese ? graduations(one, service) : []),
    // Without a degree all programs are listed but no opportunities; those join only when the
    // degrees include opportunity. The caller must pass an object, even an empty one, because the
    // parameter is destructured.
    programs: ({ degree }) => [
      ...world.programs
        .filter(of => of.institute === one && (!degree || degree.includes(of.degree)))
        .map(of => program(of, service)),
      ...(degree?.includes('opportunity') ? opportunitiesOf(one, service) : []),
    ],
    // The Set counts a field once however many opportunities cover it: two opportunities with
    // fields A, B and B, C give 3.
    opportunities_cover_fos: () =>
      new Set(world.opportunities.filter(of => of.institute === one).flatMap(of => of.fields)).size,
    program_data: one.tuition_usd
      ? {
          undergrad: {
            acceptance_number: Math.round((one.student?.num_undergrad ?? 0) / 4),
            selectivity: 4.4,
            cost: costs(one.tuition_usd),
            '*': null,
          },
        }
      : null,
    opportunities: () => opportunitiesOf(one, service),
    cases: () => world.cases.filter(of => of.institute === one).map(of => admission(of, service)),
    offers: () => world.offers.filter(of => of.institute === one).map(of => offer(of, service)),
    // A question is listed once even if several of its tags point here, because it is filtered and
    // not collected per tag.
    threads: () =>
      world.questions.filter(of => of.tags.some(tag => tag.institute === one)).map(of => thread(of, service)),
    ...(one.kind === 'high_school' && schoolSections(one)),
  };
}

/**
 * A field takes precedence over a ranking key. A missing rank becomes infinity, which places the
 * institute after all ranked ones and lets search recognise it with Number.isFinite.
 */
const rankOf = (one: Institute, key: string | undefined, field: string | undefined) =>
  (field ? one.strong_fields?.[field] : one.ranking?.[key ?? '']) ?? Number.POSITIVE_INFINITY;

/** Whether a value is among those asked for; nothing is asked for by an empty list. */
const isOneOf = (wanted: unknown, value: string | undefined) =>
  !valuesOf(wanted).length || valuesOf(wanted).includes(value ?? '');

/** The institutes that a search finds; with a ranking or a field the ranked ones come first, the best ahead. */
function search(args: Arguments, { world }: Service): Institute[] {
  const { q, country, state, ranking_key, field_of_study, china_degree, exclude_country, include_not_ranked } = args;
  const industries = valuesOf(args.industries);
  // An empty string falls through to the next choice as well. Without either argument only the
  // kind institute is searched, so companies and high schools have to be asked for.
  const kind = args.institute_kind || args.kind || 'institute';
  const rank = (one: Institute) => rankOf(one, ranking_key, field_of_study);
  const ranked = ranking_key || field_of_study;
  // An institute must pass every filter, and a filter whose argument is absent passes all.
  // Countries may be joined by commas, and a state matches in any of three spellings. Unranked
  // institutes drop out of a ranked search unless include_not_ranked is set: ranks 3, none, 1 give
  // 1, 3, or 1, 3, none with it. The sort compares ranks for equality first because infinity minus
  // infinity is NaN; ties return 0 and keep the world's order.
  return world.institutions
    .filter(one => one.kind === kind)
    .filter(one => finds(q, Object.values(one.name)))
    .filter(one => !industries.length || industriesOf(one).some(({ key }) => industries.includes(key)))
    .filter(one => !country || country.split(',').includes(one.country))
    .filter(one => !exclude_country?.includes(one.country))
    .filter(one => !state || [one.state, one.state_en, one.province_key].includes(state))
    .filter(one => !china_degree || one.china?.degree === china_degree)
    .filter(one => !args.high_school_type || one.china?.high_school_type === args.high_school_type)
    .filter(one => isOneOf(args.high_school_level, one.china?.high_school_level))
    .filter(one => isOneOf(args.campus_school_type, one.campus?.school_type))
    .filter(one => isOneOf(args.public_or_private, one.public_or_private))
    .filter(one => !ranked || include_not_ranked || Number.isFinite(rank(one)))
    .sort((a, b) => (ranked && rank(a) !== rank(b) ? rank(a) - rank(b) : 0));
}

/**
 * Serves lookups by slug and by id alike, since the id of a record is its slug. An unknown one
 * gives null.
 */
const get = (slug: unknown, service: Service) => {
  const one = service.world.institute(slug);
  return one ? institute(one, service) : null;
};

const slide = (title: string, leadsTo: SampleRecord) => ({
  image_url: drawing(title),
  ...leadsTo,
  '*': null,
});

/**
 * The second slide needs at least one question in the world. Recommendations are up to four other
 * universities of the same country, in the world's order. There, world.institute is renamed to
 * find so that it doesn't hide the function institute, and it is called detached from world, so it
 * must not depend on this.
 */
export const institutes: Samples = {
  'adspace.all_adspaceinfo.institute_home_app_abroad': (_, { world }) => [
    slide('录取榜 · Offers', { entry: 'offerbang' }),
    slide('申请攻略 · Guides', { thread_id: world.questions[0]!.id }),
  ],
  'institute.search': (args, service) => search(args, service).map(one => institute(one, service)),
  'highschool.search': ({ school }, { world }) =>
    world.high_schools
      .filter(one => finds(school, [one.name.cn]))
      .map(({ slug, name, state, city }) => ({ id: slug, slug, school: name.cn, province: state, city })),
  'institute.getBySlug': ({ slug }, service) => get(slug, service),
  'institute.get': ({ id }, service) => get(id, service),
  'institute.recommend_institute': ({ slug }, service) => {
    const { universities, institute: find } = service.world;
    const like = universities.filter(one => one.country === find(slug)?.country && one.slug !== slug);
    return { items: like.slice(0, 4).map(one => institute(one, service)) };
  },
};
