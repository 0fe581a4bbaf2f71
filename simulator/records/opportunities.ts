/*
 * Turns the world's opportunities into records, searches them, and serves the tree of filters and
 * the user's bookmarks. The keys in the filter tree are the values that search compares with an
 * opportunity's kind, place, fields and grades, so tree and search have to agree. Bookmarks are
 * marks in the service that hold only ids, and the opportunities are looked up again when the
 * bookmarks are listed.
 */
import { type Arguments, finds, type SampleRecord, type Samples, valuesOf } from '../samples';
import type { Service } from '../service';
import type { Opportunity } from '../world';
import { institute } from './institutes';
import { kept } from './programs';

/**
 * Without a person the result still has its keys, with null names; the contacts below rely on
 * this.
 */
const person = (one: { cn: string; en: string } | undefined) => ({
  name: one?.cn ?? null,
  name_en: one?.en ?? null,
  '*': null,
});

export function opportunity(one: Opportunity, service: Service): SampleRecord {
  const { world } = service;
  // No span gives null. Without an end date '9' takes its place, which as text sorts after a date
  // such as '2030-01-01', so the span does not expire. The comparison is strict: a span that ends
  // today is still open.
  const dates = (from: Partial<Record<'start_date' | 'end_date' | 'start_time' | 'end_time', string>> | undefined) =>
    from
      ? {
          start_date: from.start_date ?? null,
          start_time: from.start_time ?? null,
          end_date: from.end_date ?? null,
          end_time: from.end_time ?? null,
          expired: (from.end_date ?? '9') < world.day(),
          end_date_description: null,
        }
      : null;
  const at = one.institute && institute(one.institute, service);
  const participants = one.institute_participate ?? [];
  // The record has the same blocks for every kind, and what does not apply is null, 0 or an empty
  // list. The organizer falls back to the institute's name, and the links need an institute with a
  // site. Whether there is a creator decides between 'review' and 'complete'.
  return {
    id: one.id,
    basic: {
      ...kept('opportunity', one.id, service),
      id: one.id,
      kind: one.kind,
      name: one.name,
      description: one.description,
      organizer: one.organizer ?? one.institute?.name ?? null,
      related_institute: at ?? null,
      related_institute_slug: one.institute?.slug ?? null,
      related_fos_key: one.fields.map(({ key }) => key),
      related_field_of_studies: one.fields.map(({ key, name }) => ({ key, name, hide_from_list: false })),
      labels: one.labels ?? [],
      schedule: null,
      source: null,
      competition_slug: null,
      conference_slug: null,
      cooperate_status: null,
      info_completeness: one.creator ? 'review' : 'complete',
      created: world.moment(-10),
      modified: world.moment(-2),
      creator: one.creator?.uuid ?? null,
      modifier: null,
    },
    event: {
      address: { address: one.address ?? null, gps: one.address ? (one.institute?.gps ?? null) : null },
      city: one.city,
      date: dates(one.event),
      costs: one.costs ?? null,
      welfare: one.welfare ?? null,
      responsibilities: null,
      lecturers: (one.lecturers ?? []).map(person),
      contact: person(undefined),
      form_of_play: one.form_of_play ?? null,
      official_link: one.institute?.site ? `https://${one.institute.site}/${one.id}/` : null,
    },
    registration: {
      date: dates(one.registration),
      number_of_recruits: one.number_of_recruits ?? null,
      requirement: { overview: null },
      material_description: null,
      method: {
        process: null,
        website: one.institute?.site ? `https://${one.institute.site}/${one.id}/apply/` : null,
        contact: person(undefined),
      },
    },
    auxiliary: {
      admission_consultation: {
        institute_participate: participants.length
          ? {
              cn: participants.map(({ name }) => name.cn).join('、'),
              en: participants.map(({ name }) => name.en).join(', '),
            }
          : null,
        service_platform: one.service_platform ?? null,
      },
      phd_open_position: {
        enroll_term: one.enroll_term ?? null,
        enroll_year: one.enroll_year ? String(one.enroll_year) : null,
        projectgroup_link: null,
        laboratory_link: null,
      },
      company_internship: {
        minimum_working_days: one.minimum_working_days ?? 0,
        salary: one.salary ? { min_max_salary: one.salary, unit: one.salary.unit } : null,
      },
      competition: { participation_type: one.participation_type ?? null },
      conference: { paper_submission_instruction: one.paper_submission_instruction ?? null },
      exchange_program: {
        exchange_institute: one.exchange_institute ? institute(one.exchange_institute, service) : null,
        exchange_institute_slug: one.exchange_institute?.slug ?? null,
      },
    },
    // Has to stay a function: two opportunities with the same for list each other, so building the
    // records at once would recurse without end. The sort puts those of the same kind first, and
    // as it is stable the others keep the world's order.
    similar_opportunities: () =>
      world.opportunities
        .filter(other => other !== one && other.for === one.for)
        .sort((a, b) => Number(b.kind === one.kind) - Number(a.kind === one.kind))
        .map(other => opportunity(other, service)),
  };
}

/**
 * An opportunity without an institute counts as Chinese.
 */
export const countryOf = (one: Opportunity) => one.institute?.country ?? 'cn';

/** All names under which one may look for the place of an opportunity. */
function placesOf(one: Opportunity, { universities }: Service['world']) {
  // Without an institute, state and province are borrowed from the first university in the same
  // city. If there is none, both stay empty and only country and city can match.
  const { state, province_key } = one.institute ?? universities.find(({ city }) => city === one.city) ?? {};
  // Country and province stand side by side because the filter tree offers both as keys for a
  // region, such as 'us' and 'hubei'.
  return [countryOf(one), one.city, state ?? '', province_key ?? ''];
}

/**
 * Nothing wanted means no restriction; otherwise one shared entry is enough: ['us', 'ca'] matches
 * an opportunity that has 'ca'.
 */
const matches = (wanted: string[], has: string[]) => wanted.length === 0 || has.some(one => wanted.includes(one));

function search(args: Arguments, service: Service): Opportunity[] {
  const { world } = service;
  const { q, institute_slug, province, address, date_range, order_by } = args;
  // Within this function the name stands for the kinds asked for and hides the list of filter
  // nodes below.
  const kinds = valuesOf(args.kind);
  const fields = valuesOf(args.field_of_study);
  // Takes the first run of digits, so '30' gives 30 days. A missing range, or one without digits,
  // gives 0, which turns the date filter off.
  const within = Number(/\d+/.exec(date_range ?? '')?.[0] ?? 0);
  // Without an event date, the end of registration stands in, both for the date filter and for
  // sorting.
  const starts = (one: Opportunity) => one.event?.start_date ?? one.registration.end_date;
  // A grade matches by itself, by the group in for, or by the group joined to the first grade
  // only: for 'college' with ['junior', 'senior'], 'senior' and 'college_junior' match but
  // 'college_senior' does not. Fields also match by category_2, so a category key finds all its
  // fields. The date range includes both ends: 7 covers today up to world.day(7). Without order_by
  // 'event_date' the comparison gives 0 and the world's order stays.
  return world.opportunities
    .filter(one => finds(q, Object.values(one.name)))
    .filter(one => matches(kinds, [one.kind]))
    .filter(one => matches(valuesOf(args.grade), [...one.grades, `${one.for}_${one.grades[0]}`, one.for]))
    .filter(one =>
      matches(
        fields,
        one.fields.flatMap(({ key, category_2 }) => [key, category_2]),
      ),
    )
    .filter(one => matches(valuesOf(args.country), [countryOf(one)]))
    .filter(one => !institute_slug || one.institute?.slug === institute_slug)
    .filter(one => matches(valuesOf(province), placesOf(one, world)))
    .filter(one => !address || one.city.includes(address) || one.institute?.state.includes(address))
    .filter(one => !within || (starts(one) >= world.day() && starts(one) <= world.day(within)))
    .sort((a, b) => (order_by === 'event_date' ? starts(a).localeCompare(starts(b)) : 0));
}

/**
 * A leaf has an empty items list rather than none, so the tree can be walked without a check.
 */
const node = (search_key: string, cn: string, en: string, items: SampleRecord[] = []): SampleRecord => ({
  search_key,
  name: { cn, en },
  items,
});

/** Countries together: only the first entry names them. */
const region = ({ countries }: Service['world'], cn: string, en: string, keys: string[]) =>
  node('', cn, en, [
    node(keys.join(), `全部${cn}`, `All of ${en}`),
    ...keys.map(key => node(key, countries[key]!.cn, countries[key]!.en)),
  ]);

/**
 * Search compares each key here with an opportunity's kind for equality, so a kind that is spelled
 * differently would not be found through its filter.
 */
const kinds = [
  node('competition', '竞赛信息', 'Competition'),
  node('conference', '学术会议', 'Conference'),
  node('exchange_program', '交换项目', 'Exchange Program'),
  node('lecture', '讲座', 'Lecture'),
  node('phd_open_position', 'PhD直招', 'PhD Position'),
  node('research_internship', '科研实习', 'Research Internship'),
  node('scholarship', '奖学金', 'Scholarship'),
  node('volunteer', '公益项目', 'Volunteer'),
  node('summer_school', '暑期学校', 'Summer School'),
  node('activity', '校园活动', 'Activity'),
  node('company_internship', '公司实习', 'Company Internship'),
  node('job_fair', '招聘会', 'Job Fair'),
  node('camp', '高校营', 'Camp'),
  node('qualified_exam', '考试日程', 'Test Schedule'),
  node('summer_course', '暑假学校', 'Summer Course'),
  node('admission_consultation', '招生咨询会', 'Admission Consultation'),
];

/**
 * The first element has to equal the category_2 of the world's fields, which is how the fields are
 * gathered under it. The order here is the order of the groups.
 */
const categories = [
  ['natural_sciences', '理学', 'Sciences'],
  ['engineering_and_technology', '工学', 'Engineering'],
  ['medicine_category', '医学', 'Medicine'],
  ['agriculture_category', '农学', 'Agriculture'],
  ['social_sciences', '社会科学', 'Social Sciences'],
  ['arts_and_humanities', '人文艺术', 'Humanities and Arts'],
  ['business_and_management', '商学与管理', 'Business and Management'],
] as const;

/** Each category begins with all of its fields together. */
const fieldGroups = ({ fields }: Service['world']) =>
  categories.map(([category, cn, en]) => {
    // A category without fields still gets a group, whose first entry then has an empty key.
    const members = fields.filter(({ category_2 }) => category_2 === category);
    // The first entry joins the keys of all members with commas: fields keyed a and b give 'a,b'.
    return node(category, cn, en, [
      node(members.map(({ key }) => key).join(), `所有${cn}`, `All ${en}`),
      ...members.map(({ key, name }) => node(key, name.cn, name.en)),
    ]);
  });

/**
 * The time keys are plain numbers of days, a form that search can read as its date_range.
 * Bookmarks are stored under doc_type as the kind of mark, so removing one needs the same doc_type
 * as adding it. Listing them takes 'opportunity' when no type is given.
 */
export const opportunities: Samples = {
  'opportunity.get': ({ id }, service) => {
    const one = service.world.opportunity(id);
    return one ? opportunity(one, service) : null;
  },
  'opportunity.search': (args, service) => search(args, service).map(one => opportunity(one, service)),
  'opportunity.my_created_opportunity': ({ uuid }, service) =>
    service.world.opportunities.filter(one => one.creator?.uuid === uuid).map(one => opportunity(one, service)),
  'opportunity.get_opportunity_filter': (_, { world }) => ({
    kind: kinds,
    regions: [
      node('', '全部地区', 'All regions'),
      node('cn', '中国', 'China', [
        node('cn', '全国', 'All of China'),
        node('beijing', '北京', 'Beijing'),
        node('shanghai', '上海', 'Shanghai'),
        node('zhejiang', '浙江', 'Zhejiang'),
        node('hubei', '湖北', 'Hubei'),
        node('shan3xi', '陕西', 'Shaanxi'),
        node('sichuan', '四川', 'Sichuan'),
      ]),
      region(world, '北美', 'North America', ['us', 'ca']),
      region(world, '欧洲', 'Europe', ['uk', 'de']),
      region(world, '亚太', 'Asia-Pacific', ['hk', 'au']),
    ],
    field_of_study: [node('', '全部专业', 'All majors'), ...fieldGroups(world)],
    targeting: [
      {
        ...node('high_school', '高中生', 'High school', [
          node('', '全部年级', 'All grades'),
          node('high_school_freshman', '高一', '1st year'),
          node('high_school_sophomore', '高二', '2nd year'),
          node('high_school_senior', '高三', '3rd year'),
        ]),
        param_for_app: { user_type: 'high_school' },
      },
      {
        ...node('college', '大学生', 'University', [
          node('', '全部年级', 'All grades'),
          node('freshman', '大一', '1st year'),
          node('sophomore', '大二', '2nd year'),
          node('junior', '大三', '3rd year'),
          node('senior', '大四', '4th year'),
          node('master', '硕士', 'Master'),
          node('phd', '博士', 'PhD'),
        ]),
        param_for_app: { user_type: 'institute' },
      },
    ],
    time: [
      node('', '全部时间', 'Any time'),
      node('7', '一周内', 'Within a week'),
      node('30', '一个月内', 'Within a month'),
      node('90', '三个月内', 'Within three months'),
    ],
  }),

  'userAction.add_bookmark_doc': ({ doc_id, doc_type }, service) => service.mark(doc_type, doc_id),
  'userAction.delete_bookmark_doc': ({ doc_id, doc_type }, service) => service.mark(doc_type, doc_id, false),
  'userAction.add_doc_see_num': () => {},
  'userAction.bookmark_doc': ({ user_id, doc_type }, service) =>
    service.marked(doc_type ?? 'opportunity', user_id ?? undefined).flatMap(id => {
      // An id without an opportunity gives an empty list, which flatMap drops, so a bookmark of
      // something that is gone leaves no gap.
      const one = service.world.opportunity(id);
      return one ? { id, doc_id: id, doc_type, source: { opportunity: opportunity(one, service) } } : [];
    }),
};
