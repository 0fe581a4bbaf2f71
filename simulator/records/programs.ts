/*
 * Gives programmes and opportunities one common record shape and answers requests to get, search,
 * list and comment on them. The functions program and opportunityProgram each build a full record
 * and share kept for bookmarks and checklists; an internship at a company fills the position part,
 * other opportunities the opportunity part. Links to similar items are functions, since these
 * records refer to each other. Comments on an opportunity are stored in the world's discussions
 * under an id derived from the opportunity, which writer and reader have to form alike.
 */
import { drawing } from '../drawing';
import { type Arguments, finds, type SampleRecord, type Samples, valuesOf } from '../samples';
import type { Service } from '../service';
import type { Local, Opportunity, Program } from '../world';
import { admission } from './cases';
import { field } from './fields';
import { institute } from './institutes';
import { comments } from './posts';

/** What the user keeps of a programme, an opportunity or a case. */
export function kept(kind: string, id: string, service: Service): SampleRecord {
  // Looks for the user's own checklist by person and source key alone; the kind plays no part. The
  // first match is taken, and without one my_checklist is null.
  const mine = service.world.checklists.find(one => one.user === service.me && one.source.key === id);
  // The counts start from fixed amounts: two bookmarks of this kind and id give 14, and three
  // checklists, from whatever users, give 33.
  return {
    bookmarked: service.isMarked(kind, id),
    bookmarked_2: service.isMarked(kind, id),
    num_bookmark: service.marks.filter(mark => mark.kind === kind && mark.id === id).length + 12,
    num_checklist: service.world.checklists.filter(one => one.source.key === id).length + 30,
    my_checklist: mine ? { id: mine.id, kind: mine.kind, deadline: mine.deadline ?? null } : null,
  };
}

/**
 * Fills the parts for which an opportunity has no data, where a programme has objects with
 * figures.
 */
const none = { '*': null };

/**
 * Builds the full record of a programme. The optional parts of its requirement fall back to 0, and
 * its links to other records stay uncalled functions.
 */
export function program(one: Program, service: Service): SampleRecord {
  const { world } = service;
  const { ibt, ielts, gre, gmat, gpa } = one.requirement;
  // Wraps a minimum score the way the record nests it: 100 becomes a total with min 100, and a
  // missing score becomes min 0 rather than null.
  const least = (min: number | undefined) => ({ description: null, total: { min: min ?? 0 } });
  // Similar means the same degree level, without the programme itself.
  const similar = world.programs.filter(other => other !== one && other.degree === one.degree);
  // Deadlines get the time 23:59:59Z, so they last to the end of the day in UTC. The fee's value
  // is what remains after dropping all but its digits: 'US$1,200' gives 1200, and a fee without
  // digits gives 0.
  return {
    id: one.id,
    computed_modified: world.moment(-6),
    doc_modified: world.moment(-6),
    distance: null,
    position: null,
    opportunity: null,
    basic: {
      ...kept('program', one.id, service),
      name: one.name,
      degree: one.degree,
      term: one.term,
      year: one.year,
      scenario: [one.degree === 'undergrad' ? 'undergraduate_abroad' : 'graduate_abroad'],
      cooperate_status: null,
      info_completeness: 'complete',
      field_of_studies: one.fields.map(field),
      institute: institute(one.institute, service),
    },
    task: { deadline: one.deadlines.map(({ name, date }) => ({ name, date, datetime: `${date}T23:59:59Z` })) },
    detail_cards: [
      {
        title: service.language === 'cn' ? '项目介绍' : 'About the programme',
        paragraphs: [
          {
            title: one.institute.name[service.language],
            description_html: `<p>${one.institute.description[service.language]}</p>`,
            is_trial: false,
          },
        ],
      },
    ],
    // Two programmes of one degree are in each other's list, so building them here at once would
    // recurse without end.
    similar_programs: () => similar.map(other => program(other, service)),
    // Compares institutes by identity, which holds as long as programme and opportunity point to
    // the same object of the world.
    similar_opportunities: () =>
      world.opportunities.filter(of => of.institute === one.institute).map(of => opportunityProgram(of, service)),
    related_cases: () => world.cases.filter(of => of.institute === one.institute).map(of => admission(of, service)),
    info: {
      school: null,
      department: one.fields[0]?.name.en ?? null,
      link: `https://${one.institute.site}/programmes/${one.id}/`,
      admission_link: `https://${one.institute.site}/apply/`,
      contact: [{ name: 'Admissions Office', phone: null, email: `admissions@${one.institute.site}` }],
    },
    requirement: {
      english: { ibt: least(ibt), ielts: least(ielts), toefl: null, either_ibt_or_ielts: true, '*': null },
      grad: { gre: least(gre), gmat: least(gmat) },
      gpa: { min: gpa ?? 0, description: null },
    },
    required_doc: {
      ps: { requirement_tags: ['500-1000 words'], description: null },
      recommendation_letter: { requirement_tags: [one.degree === 'undergrad' ? '2' : '3'], description: null },
      transcript: { requirement_tags: [], description: null, option: 'required' },
      resume: { requirement_tags: ['1-2 pages'], description: null },
      other: [],
    },
    online_application: {
      application_fee_value: Number(one.application_fee.replace(/\D/g, '')),
      application_fee_description: one.application_fee,
    },
    background_requirement: one.degree === 'undergrad' ? null : { degree: 'Bachelor', degree_cn: '学士' },
  };
}

/** What the older records call the kinds of opportunities. */
const olderKinds: Record<string, string> = {
  lecture: 'lecture_forum',
  phd_open_position: 'open_phd_position',
  research_internship: 'research_assistant',
  volunteer: 'service',
  qualified_exam: 'examination',
  admission_consultation: 'activity',
};

/** An opportunity in the shape of a programme, or of a position where a company offers it. */
export function opportunityProgram(one: Opportunity, service: Service): SampleRecord {
  const { language, world } = service;
  // Picks the text in the service's language, and gives null if the text or that language is
  // missing.
  const say = (text: Local | undefined) => text?.[language] ?? null;
  const { event, registration } = one;
  // Decides the shape: an internship gets the degree 'position' and a filled position part, while
  // its opportunity part keeps only the discussion. Otherwise position is null.
  const company = one.kind === 'company_internship';
  // Others for the same audience, whatever their kind or field.
  const others = world.opportunities.filter(other => other !== one && other.for === one.for);
  // 'program.add_comment' builds the same id from the same prefix; if one changes alone, new
  // comments no longer show up here.
  const thread_id = `opportunity-${one.id}`;
  // Spread into the opportunity part in both cases, so the discussion is reachable for internships
  // too. The comments are read when thread is called and so include those added in the meantime.
  const discussion = { thread_id, thread: () => comments(thread_id, service) };
  // Kinds are translated by olderKinds or kept when it has no entry, and a grade for high school
  // gets a prefix, so '2' becomes 'high_school_2'. The address falls back to the city.
  return {
    id: one.id,
    computed_modified: world.moment(-2),
    doc_modified: world.moment(-2),
    distance: null,
    basic: {
      ...kept('opportunity', one.id, service),
      name: one.name[language],
      degree: company ? 'position' : 'opportunity',
      term: one.enroll_term ?? null,
      year: one.enroll_year ?? 0,
      scenario: [],
      cooperate_status: null,
      info_completeness: 'complete',
      fake_num_bookmark: 0,
      field_of_studies: one.fields.map(field),
      institute: one.institute ? institute(one.institute, service) : { slug: 'empty', '*': null },
    },
    opportunity: company
      ? { ...discussion, '*': null }
      : {
          kind: [olderKinds[one.kind] ?? one.kind],
          who_can_apply: one.who_can_apply ?? 'all',
          start_date: registration.start_date ?? null,
          // The client shows it beside the last day.
          start_time: event?.start_date === registration.end_date ? (event.start_time ?? null) : null,
          end_date: registration.end_date,
          address: say(one.address) ?? one.city,
          labels: [],
          institute_name: say(one.organizer),
          schedule: say(one.description),
          gps: one.institute?.gps ?? null,
          grade: one.grades.map(grade => (one.for === 'high_school' ? `high_school_${grade}` : grade)),
          ...discussion,
        },
    position: company
      ? {
          address: say(one.address),
          city: one.city,
          experience_level: 'intern',
          duration_of_time: { number_interval: { min: 3, max: 6 }, unit: '月' },
          number_of_opening: { min: 1, max: 5 },
          salary: one.salary && {
            number_interval: { min: one.salary.lower_bound, max: one.salary.upper_bound },
            unit: one.salary.unit,
          },
          working_day: { min: one.minimum_working_days, max: one.minimum_working_days },
          gps: one.institute?.gps ?? null,
        }
      : null,
    task: { deadline: [{ name: '', date: registration.end_date, datetime: `${registration.end_date}T23:59:59Z` }] },
    detail_cards: [
      {
        title: say(one.name),
        paragraphs: [
          { title: '', description_html: `<p>${say(one.description)}</p>`, is_trial: false },
          {
            title: language === 'cn' ? '如何报名' : 'How to apply',
            description_html: `https://${one.institute?.site ?? 'apply.example'}/${one.id}/`,
            is_trial: true,
          },
        ],
      },
    ],
    similar_programs: [],
    // Left as a function for the same reason as in program: opportunities with the same audience
    // refer to one another.
    similar_opportunities: () => others.map(other => opportunityProgram(other, service)),
    related_cases: [],
    info: { organizer: say(one.organizer), contact: [], '*': null },
    requirement: none,
    required_doc: none,
    online_application: none,
    background_requirement: none,
  };
}

/**
 * A missing or empty list sets no limit, so a filter that was not filled in lets everything
 * through.
 */
const has = (wanted: string[] | null | undefined, value: string) => !wanted?.length || wanted.includes(value);

/**
 * Applies the given filters to programmes and opportunities separately, because they keep the same
 * facts in different places, and joins the results. A filter that is absent does not narrow the
 * search.
 */
function search(args: Arguments, service: Service): SampleRecord[] {
  const { q, degree, kind, institute_slug, field_of_study, country, city, include_expired } = args;
  const { world } = service;
  // Compares the key of a field, not its name, and a single matching field is enough.
  const about = (keys: { key: string }[]) => !field_of_study || keys.some(({ key }) => key === field_of_study);
  // Programmes have no kind, so asking for any kind removes them all. Only an explicit false for
  // include_expired hides old ones; a programme then stays if at least one deadline is today or
  // later, and one without deadlines drops out.
  const programs = world.programs
    .filter(one => has(degree, one.degree) && !kind?.length)
    .filter(one => finds(q, [one.name, ...Object.values(one.institute.name)]) && about(one.fields))
    .filter(one => !institute_slug || one.institute.slug === institute_slug)
    .filter(one => has(country, one.institute.country) && (!city || one.institute.city === city))
    .filter(one => include_expired !== false || one.deadlines.some(({ date }) => date >= world.day()));
  // A kind may be given by its older or its own name: both 'lecture_forum' and 'lecture' find a
  // lecture. Grades arrive as one string separated by commas and are compared with audience and
  // grade joined, such as 'high_school_2'. The last day of registration still counts as open.
  const opportunities = world.opportunities
    .filter(one => has(degree, one.kind === 'company_internship' ? 'position' : 'opportunity'))
    .filter(one => has(kind, olderKinds[one.kind] ?? one.kind) || has(kind, one.kind))
    .filter(one => !args.is_high_school_opportunity || one.for === 'high_school')
    .filter(one => finds(q, Object.values(one.name)) && about(one.fields))
    .filter(one => !institute_slug || one.institute?.slug === institute_slug)
    .filter(one => !city || one.city === city)
    .filter(one => has(valuesOf(args.location_type), one.city))
    .filter(one => !args.grade || one.grades.some(grade => args.grade.split(',').includes(`${one.for}_${grade}`)))
    .filter(one => include_expired !== false || one.registration.end_date >= world.day());
  // Programmes come before opportunities, each in the order of the world; nothing is sorted by
  // relevance or cut into pages here.
  return [...programs.map(one => program(one, service)), ...opportunities.map(one => opportunityProgram(one, service))];
}

export const programs: Samples = {
  'program.get': ({ id }, service) => {
    const { world } = service;
    const found = world.program(id);
    const opportunity = world.opportunity(id);
    // One request serves both kinds. If an id belongs to both, the programme wins; if it belongs
    // to neither, the answer is null.
    return found ? program(found, service) : opportunity ? opportunityProgram(opportunity, service) : null;
  },
  'program.search': search,
  'program.search_topic': ({ slug }, service) => {
    const { world } = service;
    // The head that the entries of a topic share; the title is null unless one is passed, as the
    // tutorials do.
    const entry = (id: string, position: number, title: string | null = null) => ({ id, position, title });
    const title = service.language === 'cn' ? '申请季必看' : 'For the application season';
    // Positions are counted across the lists: opportunities take 1 to 3, the thread 3, cases 4 and
    // 5, and institutes start at 6. The slug is only echoed, so each topic has the same content.
    return {
      slug,
      title,
      img_url: null,
      advertisements: [{ ...entry('', 1), img_url: drawing(title), url: 'https://example.com/season' }],
      institutes: world.universities
        .filter(({ country }) => country === 'us')
        .map((one, i) => ({ ...entry(one.slug, i + 6), institute: institute(one, service) })),
      kases: world.cases.slice(0, 2).map((one, i) => ({ ...entry(one.id, i + 4), kase: admission(one, service) })),
      opportunities: world.opportunities
        .slice(0, 3)
        .map((one, i) => ({ ...entry(one.id, i + 1), opportunity: opportunityProgram(one, service) })),
      threads: world.questions
        .slice(0, 1)
        .map(one => ({ ...entry(one.id, 3), thread: { id: one.id, title: one.title } })),
      tutorials: world.tutorials
        .slice(0, 2)
        .map(({ slug, title }) => ({ ...entry(slug, 0, title), tutorial: { slug, title } })),
    };
  },
  'program.my_created_opportunity': ({ uuid }, service) =>
    service.world.opportunities.filter(one => one.creator?.uuid === uuid).map(one => opportunityProgram(one, service)),
  'program.add_comment': ({ id, body }, service) => {
    // Must match the thread_id in opportunityProgram, which reads this list.
    const thread_id = `opportunity-${id}`;
    const { discussions } = service.world;
    const comment = { id: service.newId('comment'), author: service.me, created: service.now, likes: 0, text: body };
    // Assigns a new array instead of pushing, which also creates the list for the first comment.
    // An array fetched earlier does not contain the new one.
    discussions[thread_id] = [...(discussions[thread_id] ?? []), comment];
    // The id of the comment and its thread come back with both error fields set to null.
    return { result: { comment_id: comment.id, thread_id }, error_kind: null, error_sub_kind: null };
  },
};
