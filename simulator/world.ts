import community from './world/community.json';
import extras from './world/extras.json';
import fields from './world/fields.json';
import institutes from './world/institutes.json';
import offers from './world/offers.json';
import people from './world/people.json';

/**
 * The cast, as sample records read it: references are the things themselves, dates are texts ("2026-01-24", moments
 * "2026-01-24T08:15:00Z") and years numbers. It belongs to one service, so what a user changes is changed here.
 */

export type Local = { cn: string; en: string };

export interface Person {
  uuid: string;
  name: string;
  gender?: 'female' | 'male';
  role: 'guest' | 'main' | 'pupil' | 'student' | 'graduate' | 'volunteer' | 'editor' | 'adviser';
  high_school: Institute | null;
  institute: Institute | null;
  field: Field | null;
  stage: 'high_school' | 'undergraduate' | 'postgraduate' | null;
  grade: 'freshman' | 'sophomore' | 'junior' | 'senior' | null;
  scene: Scene | null;
  city: string | null;
  avatar_key: string | null;
  bio: string;
  created: string;
  is_trial?: boolean;
  login?: { phone: string; email: string; password: string };
  /** What the person chose for single degrees instead. */
  degrees?: Record<string, { institute: Institute | null; field: Field | null }>;
  follows?: Person[];
  /** What the person keeps or follows besides people: ids by kind. */
  bookmarks?: Record<string, string[]>;
}

export type Scene =
  'college_entrance_examination' | 'undergraduate_abroad' | 'domestic_graduate' | 'graduate_abroad' | 'career';

/** A university, high school or company. */
export interface Institute {
  slug: string;
  kind: 'institute' | 'high_school' | 'company';
  name: Local;
  country: string;
  state: string;
  state_en?: string;
  province_key?: string;
  city: string;
  city_en: string;
  gps?: { lat: number; lon: number };
  public_or_private?: 'public' | 'private';
  campus_setting?: string;
  china?: {
    degree?: string;
    level?: string | null;
    type?: string;
    belong_to?: string;
    high_school_type?: string;
    high_school_level?: string;
  };
  campus?: { school_type: string };
  founding_year: number;
  student?: { num_undergrad: number; num_grad: number; num_foreign: number; women_percentage: number };
  total_students?: number;
  ranking?: Record<string, number>;
  num_enrollee?: number;
  acceptance_rate?: number;
  tuition_usd?: number;
  /** Ranks by the field's key. */
  strong_fields?: Record<string, number>;
  motto?: string;
  industry?: Local;
  num_employees?: number;
  financing_situation?: string;
  description: Local;
  site?: string;
}

export interface Field {
  key: string;
  category_2: string;
  name: Local;
  overview: Local;
}

export interface CareerCategory {
  key: string;
  name: Local;
  category2: { key: string; name: Local }[];
}

export interface Career {
  key: string;
  category1: string;
  category2: string;
  name: Local;
  brief_introduction: Local;
  annual_salary_after_graduation: Record<'year_0_2' | 'year_2_4' | 'year_4_6' | 'year_6_8' | 'year_8_10', number>;
  fields: Field[];
  courses: Course[];
}

export interface Course {
  slug: string;
  name: Local;
  introduction: Local;
  fields: Field[];
  prerequisites: Course[];
}

export interface Program {
  id: string;
  institute: Institute;
  name: string;
  degree: 'undergrad' | 'master' | 'phd';
  fields: Field[];
  term: string;
  year: number;
  deadlines: { name: string; date: string }[];
  requirement: Partial<Record<'ibt' | 'ielts' | 'gre' | 'gmat' | 'gpa' | 'sat', number>>;
  application_fee: string;
}

export interface Opportunity {
  id: string;
  kind: string;
  name: Local;
  institute?: Institute;
  organizer?: Local;
  city: string;
  address?: Local;
  registration: { start_date?: string; end_date: string };
  event?: { start_date: string; end_date: string; start_time?: string; end_time?: string };
  for: 'college' | 'high_school';
  grades: string[];
  fields: Field[];
  description: Local;
  labels?: string[];
  costs?: Local;
  welfare?: Local;
  number_of_recruits?: Local;
  lecturers?: Local[];
  participation_type?: string;
  form_of_play?: string;
  paper_submission_instruction?: Local;
  exchange_institute?: Institute;
  who_can_apply?: string;
  enroll_term?: string;
  enroll_year?: number;
  salary?: { lower_bound: number; upper_bound: number; unit: string };
  minimum_working_days?: number;
  institute_participate?: Institute[];
  service_platform?: Local;
  /** Who proposed it, where that was a user. */
  creator?: Person;
}

/** How someone got in: abroad with grades and results, or by the gaokao with province and score. */
export interface Case {
  id: string;
  category: 'abroad' | 'gaokao';
  title: string;
  institute: Institute;
  fields: Field[];
  degree: string;
  year: number;
  tags: string[];
  background?: { undergrad?: Institute; high_school?: Institute; gpa?: { score: number; scale: number } };
  exam?: Partial<Record<'toefl' | 'ielts' | 'gre' | 'gmat', number>>;
  results?: { institute: Institute; program: string; decision: string }[];
  province?: string;
  score?: number;
  content: string[];
}

export interface Offer {
  id: string;
  by: Person | null;
  institute: Institute;
  program_key?: Program;
  /** The programme's name, where it is none of the cast. */
  program?: string;
  degree?: string;
  term?: string;
  decision: string;
  decision_date: string;
  source: 'qv' | 'external';
  note: string;
}

export interface Tag {
  key: string;
  name: Local;
  kind: string;
  label: string;
  gaokao?: boolean;
  field?: Field;
  institute?: Institute;
  num_participants: number;
  num_threads: number;
  /** Questions that guide newcomers, by section and entry. */
  guides?: Record<string, Record<string, string>>;
  intro: { title: string; text: string };
}

export interface Post {
  id: string;
  author: Person;
  created: string;
  likes: number;
  text: string;
  num_images?: number;
  comments?: Post[];
  /** Whom a comment asks to answer. */
  invited?: Person[];
}
export interface Question extends Post {
  title: string;
  tags: Tag[];
  answers: Post[];
}

export interface News {
  id: string;
  title: string;
  excerpt: string;
  source_name: string;
  published: string;
  scenarios: Scene[];
  tags: Tag[];
  num_thumbnails: number;
  praise_points: number;
  paragraphs: string[];
}

export interface Message {
  id: string;
  /** What it tells; empty for a conversation. */
  action: string;
  from: Person | null;
  /** Whose message it is, if not the main person's. */
  to?: Person;
  created: string;
  read: boolean;
  content?: string;
  num_unread_messages?: number;
  lines?: { id: string; from: Person; created: string; text: string }[];
  program?: Program;
  question?: Question;
  answer?: Post;
  comment?: Post;
  operating?: { type_key: string; type_value: string };
}

export interface ReviewTopic {
  key: string;
  scene: 'dianping:institute' | 'dianping:highschool';
  name: Local;
}

export interface Review extends Omit<Post, 'author'> {
  institute: Institute | null;
  /** A high school that is none of the cast. */
  other_highschool_name?: string;
  author: Person | null;
  reviewer?: string;
  images?: string[];
  topic: ReviewTopic;
  rating: Record<'overall_rating' | 'first_class_rating' | 'second_class_rating' | 'campus_life_rating', number>;
  browse_number: number;
}

export interface Tutorial {
  slug: string;
  category_key: string;
  title: string;
  summary: string;
  steps: { title: string; text: string }[];
  tips: string;
  checklist: string[];
  num_checklist: number;
}

export interface Gift {
  id: string;
  name: string;
  points: number;
  remaining_quantity: number;
  status: string;
  is_hot?: boolean;
  target_user?: string;
  introduction: string;
}

export interface Points {
  user: Person;
  points: number;
  total_get_points: number;
  consume_points: number;
  records: {
    id: string;
    action: 'add' | 'subtract';
    points: number;
    source: string;
    created: string;
    gift?: Gift;
    person?: Person;
  }[];
}

export interface Checklist {
  id: string;
  user: Person;
  kind: string;
  title: string;
  created: string;
  deadline?: string;
  source: { key?: string; referer: string };
  tasks: { key: string; caption: string; finished: boolean; memo?: string }[];
}

export interface Volunteer {
  profile_id: string;
  person: Person;
  phone: string;
  qq: string;
  undergraduate_year: number;
  province_name: string;
  province_key: string;
  major_name: string;
  setting: { is_open: boolean; contact: string[]; field_key: string[]; other_field?: string };
  check: { official_certification: boolean; expert_certification: boolean };
  counts: { see_num: number; collection_num: number; answered: number };
  accumulated_points: { total_score: number; ranking: number };
  experience: {
    apply_institutes: Institute[];
    apply_majors: string[];
    score: number;
    involved_zizhao_zongping: string[];
    encourage: string;
  } & Partial<
    Record<
      | 'web_or_app_channel'
      | 'other_channel'
      | 'task'
      | 'dont'
      | 'reapply_institutes'
      | 'other_experience'
      | 'other_story',
      string
    >
  >;
  evaluates: { by: Person; score: number; evaluate_tag: string[]; created: string; content: string }[];
}

interface Batch {
  bkcc: string;
  batch: string;
}
export interface ScoreLines {
  /** Lines stand under the year as text: `score['2025']`. */
  batches: (Batch & { province: string; kind: string; score: Record<string, number> })[];
  /**
   * What the majors of a school ask for, by kind and field. Zero stands for the line of the batch, one for the full
   * score, so that it holds for every province and year.
   */
  schools: (Batch & { institute: Institute; majors: Record<string, Record<string, number>> })[];
}

/** A banner's other entries name what it opens: `thread_id`, `news_id`, `entry` … */
export interface Banner {
  id: string;
  place: 'home' | 'community';
  title: Local;
  picture: string;
  scenes: Scene[];
  [target: string]: unknown;
}

interface Cast {
  main: string;
  people: Person[];
  countries: Record<string, Local>;
  universities: Institute[];
  high_schools: Institute[];
  companies: Institute[];
  fields: Field[];
  career_categories: CareerCategory[];
  careers: Career[];
  courses: Course[];
  programs: Program[];
  opportunities: Opportunity[];
  cases: Case[];
  offers: Offer[];
  tag_kinds: { key: string; name: Local; labels: string[] }[];
  tags: Tag[];
  questions: Question[];
  /** Comments on opportunities, by the id of their thread. */
  discussions: Record<string, Post[]>;
  news: News[];
  messages: Message[];
  review_topics: ReviewTopic[];
  reviews: Review[];
  tutorial_categories: { key: string; title: Local; description: Local }[];
  tutorials: Tutorial[];
  gifts: Gift[];
  points: Points;
  checklists: Checklist[];
  volunteers: Volunteer[];
  score_lines: ScoreLines;
  banners: Banner[];
  hot_words: Record<Scene, Record<keyof Local, string[]>>;
}

export type World = ReturnType<typeof createWorld>;

/** The cast as it stands at a moment. */
export function createWorld(now: number) {
  const cast = resolve({ ...people, ...institutes, ...fields, ...offers, ...community, ...extras }, now) as Cast;
  const institutions = [...cast.universities, ...cast.high_schools, ...cast.companies];

  return {
    ...cast,
    /** Universities, high schools and companies. */
    institutions,

    person: (uuid: unknown) => cast.people.find(one => one.uuid === uuid),
    institute: (slug: unknown) => institutions.find(one => one.slug === slug),
    field: (key: unknown) => cast.fields.find(one => one.key === key),
    career: (key: unknown) => cast.careers.find(one => one.key === key),
    course: (slug: unknown) => cast.courses.find(one => one.slug === slug),
    program: (id: unknown) => cast.programs.find(one => one.id === id),
    opportunity: (id: unknown) => cast.opportunities.find(one => one.id === id),
    question: (id: unknown) => cast.questions.find(one => one.id === id),
    news_item: (id: unknown) => cast.news.find(one => one.id === id),
    /** By the slug, also within its id. */
    tutorial: (id: unknown) => cast.tutorials.find(one => one.slug === String(id).replace('tutorial:', '')),

    /** A tag by its own key, or by the slug or key of what it is about, which has one even when the cast names none. */
    tag(key: unknown): Tag | undefined {
      const known = cast.tags.find(one => [one.key, one.institute?.slug, one.field?.key].includes(String(key)));
      if (known) return known;
      const institute = institutions.find(one => one.slug === key || one.name.cn === key);
      const field = cast.fields.find(one => one.key === key || one.name.cn === key);
      const about =
        institute ??
        field ??
        [...cast.careers, ...cast.courses].find(one => nameOf(one) === key || one.name.cn === key);
      if (!about) return undefined;
      const kind = institute ? (institute.country === 'cn' ? 'institute_zh' : 'institute') : 'field_of_study';
      const intro = { title: about.name.cn, text: '' };
      const tag = { key: about.name.cn, name: about.name, kind, label: '', num_participants: 0, num_threads: 0, intro };
      cast.tags.push({ ...tag, institute, field });
      return cast.tags.at(-1);
    },

    /** The day that lies so many days from today: "2026-01-24". */
    day: (days = 0) => moment(now + days * DAY).slice(0, 10),
    /** The moment that lies so many days from now: "2026-01-24T08:15:00Z". */
    moment: (days = 0) => moment(now + days * DAY),
    year: (years = 0) => new Date(now).getUTCFullYear() + years,
  };
}

const DAY = 86_400_000;
const MINUTE = 60_000;

const moment = (time: number) => `${new Date(time).toISOString().slice(0, 19)}Z`;

const nameOf = (one: object) => Object.entries(one).find(([key]) => /^(uuid|slug|id|key)$/.test(key))?.[1];

/** The entries that hold names of other things. Where nothing answers to the name, the text stays. */
const references =
  /^(institute|high_school|exchange_institute|undergrad|institute_participate|apply_institutes|fields?|fos_list|author|by|from|person|user|follows|tags|courses|prerequisites|program|program_key|question|answer|comment|gift|topic)$/;

function resolve(cast: object, now: number) {
  const named = new Map<unknown, object>();
  let order = 0;

  /** Things of one day stand in the order in which the cast names them, all of them in the past. */
  function date(key: string, text: string) {
    const years = /^([+-]\d+)y$/.exec(text);
    if (years) return new Date(now).getUTCFullYear() + Number(years[1]);
    const time = now + Number(text) * DAY;
    if (key.endsWith('year')) return new Date(time).getUTCFullYear();
    if (key.endsWith('date') || key === 'deadline') return moment(time).slice(0, 10);
    order += 1;
    return moment(Number(text) < 0 ? time + order * MINUTE : time);
  }

  function copy(value: unknown, key = ''): unknown {
    if (typeof value === 'string') return /^[+-]\d+y?$/.test(value) ? date(key, value) : value;
    if (Array.isArray(value)) return value.map(one => copy(one, key));
    if (typeof value !== 'object' || value === null) return value;
    const result = Object.fromEntries(
      Object.entries(value).map(([name, inner]) => [
        /^-\d+y$/.test(name) ? String(date('', name)) : name,
        copy(inner, name),
      ]),
    );
    const name = nameOf(result);
    if (name !== undefined && !named.has(name)) named.set(name, result);
    return result;
  }

  function link(value: unknown, refers = false): unknown {
    if (typeof value === 'string') return refers ? (named.get(value) ?? value) : value;
    if (Array.isArray(value)) return value.map(one => link(one, refers));
    if (typeof value === 'object' && value !== null) {
      for (const [key, inner] of Object.entries(value)) {
        if (key !== 'bookmarks') (value as Record<string, unknown>)[key] = link(inner, references.test(key));
      }
    }
    return value;
  }

  return link(copy(cast));
}
