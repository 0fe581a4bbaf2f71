/*
 * Simulates a programme in which volunteers answer pupils' questions: profiles, search, dialogues
 * and their evaluation. Each service gets its own members and dialogues, built from the world on
 * first use and then changed in place by the handlers. A dialogue is meant to go from applying
 * through to_be_progress and to_be_evaluated to done. The other side doesn't act by itself:
 * handlers store plans with a due time, and the next look at the user's dialogues runs those that
 * are due. Reading through dialoguesOf or find is what keeps dialogues up to date.
 */
import { type Arguments, finds, refusal, type SampleRecord, type Samples, valuesOf } from '../samples';
import type { Service } from '../service';
import type { Person, Volunteer, World } from '../world';
import { institute } from './institutes';

type Raw = { [field: string]: unknown };
/**
 * Arrays don't count, so merge replaces them whole instead of going into them by index.
 */
const isRaw = (value: unknown): value is Raw => typeof value === 'object' && value !== null && !Array.isArray(value);

/** Somebody in the peer-volunteer programme. */
interface Member {
  id: string;
  person: Person;
  /** As the forms save it. */
  data: { basic: Raw & { user_info: Raw }; volunteer_info: { setting?: Raw; experience?: Raw }; recipient_info: Raw };
  /**
   * Set only for volunteers of the cast. Members without it have no ranking or received
   * evaluations of their own, and the search leaves them out.
   */
  cast?: Volunteer;
}

type State = 'applying' | 'to_be_progress' | 'to_be_evaluated' | 'done';

interface Dialogue {
  id: string;
  recipient: Person;
  volunteer: Person;
  state: State;
  state_modified: string;
  application: Raw;
  /** Oldest first. */
  messages: { id: string; by: Person; content: string; created: string }[];
  /**
   * How many messages or requests each person has yet to see. A person without an entry counts as
   * 0.
   */
  unread: Map<Person, number>;
  evaluation: Raw;
  /** What the other side is about to do. */
  plans: { at: number; act: () => void }[];
}

type Scenario = { gaokao: { participation_label?: string[] } };

interface Programme {
  members: Member[];
  dialogues: Dialogue[];
}

/**
 * The keys are weak, so a programme can be collected along with its service, and two services
 * never share members or dialogues.
 */
const programmes = new WeakMap<Service, Programme>();
const SECOND = 1000;

const label = '2019:gaokaobaokao:volunteer';
const scenario = (role: string, labels: string[]) => ({ gaokao: { role, participation_label: labels } });

function volunteer(cast: Volunteer): Member {
  const { person, setting, experience, province_key, province_name } = cast;
  // Schools and majors are taken out because they are saved in another form: schools as slugs,
  // which profile turns back into records, and majors as pairs of key and name.
  const { apply_institutes, apply_majors, ...answers } = experience;
  return {
    id: cast.profile_id,
    person,
    cast,
    data: {
      basic: {
        is_completed: true,
        scenario: scenario('volunteer', [label]),
        user_info: {
          name: person.name,
          phone: cast.phone,
          qq: cast.qq,
          undergraduate_year: cast.undergraduate_year,
          local_students: { province_key, province_name },
          institute_slug: person.institute?.slug,
          high_school_slug: person.high_school?.slug,
          major_fake_name: cast.major_name,
        },
      },
      volunteer_info: {
        setting: {
          is_open: setting.is_open,
          contact: setting.contact,
          field: { field_key: setting.field_key, other_field: setting.other_field },
        },
        experience: {
          ...answers,
          is_completed: true,
          apply_institute_slugs: apply_institutes.map(({ slug }) => slug),
          apply_majors: apply_majors.map(name => ({ key: name, name })),
        },
      },
      recipient_info: {},
    },
  };
}

/**
 * One object shared by the seeded dialogues and the beginners, so it must not be changed in place;
 * merge copies nested objects before it writes.
 */
const application = {
  score: 612,
  interest_institute: '江澜大学',
  interest_major: '软件工程',
  field: { field_key: ['major', 'process'], other_field: '' },
  detail: '分数刚过线，想知道软件工程的课程难不难，调剂的可能有多大。',
};

const homes: Record<string, [key: string, name: string]> = {
  成都: ['sichuan', '四川'],
  武汉: ['hubei', '湖北'],
  上海: ['shanghai', '上海'],
};

/** Somebody who has told the basics, may have applied before, and has yet to answer the questions for volunteers. */
function beginner(person: Person): Member {
  // Anyone not at high school counts as a volunteer and gets an open setting but no experience;
  // pupils get an empty volunteer_info.
  const isStudent = person.stage !== 'high_school';
  // A missing or unlisted city falls back to 浙江.
  const [province_key, province_name] = homes[person.city ?? ''] ?? ['zhejiang', '浙江'];
  return {
    id: `vp-${person.uuid}`,
    person,
    data: {
      basic: {
        is_completed: true,
        scenario: scenario(isStudent ? 'volunteer' : 'recipient', isStudent ? [label] : []),
        user_info: {
          name: person.name,
          phone: person.login?.phone || '12000000099',
          qq: '120099',
          local_students: { province_key, province_name },
          high_school_slug: person.high_school?.slug,
          ...(isStudent && { institute_slug: person.institute?.slug, major_fake_name: person.field?.name.cn }),
        },
      },
      volunteer_info: isStudent
        ? { setting: { is_open: true, contact: ['online'], field: { field_key: ['institute', 'major'] } } }
        : {},
      recipient_info: application,
    },
  };
}

const talk = [
  ['recipient', '你好，我想问问这个专业大一都上什么课？'],
  ['volunteer', '你好！大一以基础课为主，专业课大二才开始。'],
  ['recipient', '我高中完全没接触过，会不会跟不上？'],
  ['volunteer', '一半的同学都没接触过，头两周多花点时间就好。'],
] as const;

/** One dialogue in each state. */
function dialogues(pairOf: (place: number) => Pick<Dialogue, 'recipient' | 'volunteer'>, me: Person, world: World) {
  // The place picks the partner, the age and the unread count: the applying dialogue has 1 unread
  // for the volunteer, the next has 2 for me, the rest 0. pairOf is asked for places 0 to 3 and
  // needs a pair for each.
  return (['applying', 'to_be_progress', 'to_be_evaluated', 'done'] as const).map((state, place): Dialogue => {
    const pair = pairOf(place);
    // The id consists of the two people, so a pair should be seeded only once; find would reach
    // just the first of two.
    const id = `${pair.recipient.uuid}-${pair.volunteer.uuid}`;
    const isNew = state === 'applying';
    // Messages start after the change of state and move up by a hundredth each, which keeps them
    // oldest first: for place 1 they are at -1.40, -1.39, -1.38 and -1.37, against -1.5 for the
    // state.
    return {
      ...pair,
      id,
      state,
      state_modified: world.moment(-place - 0.5),
      application,
      messages: (isNew ? [] : talk).map(([side, content], index) => ({
        id: `${id}-${index}`,
        by: pair[side],
        content,
        created: world.moment(-place - 0.4 + index / 100),
      })),
      unread: new Map([[isNew ? pair.volunteer : me, place < 2 ? place + 1 : 0]]),
      evaluation:
        state === 'done'
          ? {
              evaluate_score: 5,
              evaluate_tag: ['有耐心', '解答易懂'],
              evaluate_content: '每个问题都回得很细，还发了课表给我看。',
            }
          : {},
      plans: [],
    };
  });
}

function programmeOf(service: Service): Programme {
  const { world } = service;
  // Later calls must get the same object, since the handlers change it in place.
  const known = programmes.get(service);
  if (known) return known;
  // The seeding below needs at least four volunteers and four pupils, one for each state.
  const volunteers = world.volunteers.map(({ person }) => person);
  const pupils = world.people.filter(({ role }) => role === 'pupil');
  const [main, pupil] = [world.person(world.main)!, pupils[0]!];
  const programme = {
    members: [...world.volunteers.map(volunteer), ...[main, ...pupils].map(beginner)],
    dialogues: [
      ...dialogues(place => ({ recipient: pupils[place]!, volunteer: main }), main, world),
      ...[main, pupil].flatMap(me => dialogues(place => ({ recipient: me, volunteer: volunteers[place]! }), me, world)),
    ],
  };
  programmes.set(service, programme);
  return programme;
}

/**
 * Takes the first match, so a profile put in front hides an older one of the same person.
 */
const memberOf = (person: Person, service: Service) => programmeOf(service).members.find(one => one.person === person);

const school = (slug: unknown, service: Service) => {
  const found = service.world.institute(slug);
  return found ? institute(found, service) : null;
};

function profile({ id, person, data, cast }: Member, service: Service): SampleRecord {
  const { basic, volunteer_info, recipient_info } = data;
  const { user_info } = basic;
  const { setting, experience } = volunteer_info;
  // Dialogues are read as they stand: counting for a profile runs no plans.
  const theirs = programmeOf(service).dialogues.filter(one => one.volunteer === person || one.recipient === person);
  const inState = (state: State) => theirs.filter(one => one.state === state).length;
  const unreadIn = (state: State) => theirs.some(one => one.state === state && one.unread.get(person));
  const { name, institute: university, field } = person;
  // The id and uuid come after the saved basic data, so a save can't replace them. Schools are
  // looked up from the saved slugs at each call and so follow the latest save. For applying_status
  // the first match counts, which is the newest, as new dialogues are put in front. For apply_num
  // times are compared as text, which needs one sortable format.
  return {
    basic: {
      '*': null,
      prohibition: false,
      ...basic,
      scenario: { gaokao: { participation_label: [], ...(basic.scenario as Scenario | undefined)?.gaokao } },
      id,
      uuid: person.uuid,
      user_profile: { avatar_key: person.avatar_key, account_user: { name } },
      user_info: {
        '*': null,
        ...user_info,
        institute: school(user_info.institute_slug, service),
        high_school: school(user_info.high_school_slug, service),
        oversea: university && {
          institute: institute(university, service),
          degree: 'undergrad',
          fos: field && { name: field.name },
        },
      },
    },
    volunteer_info: {
      setting: setting ? { '*': null, ...setting, field: { '*': null, ...(setting.field as object) } } : null,
      experience: experience
        ? {
            '*': null,
            ...experience,
            apply_institutes: valuesOf(experience.apply_institute_slugs).map(slug => school(slug, service)),
          }
        : null,
      check: { official_certification: false, expert_certification: false, ...cast?.check },
      applying_status: theirs.find(one => one.recipient === service.me)?.state ?? null,
    },
    recipient_info: { '*': null, ...recipient_info, field: { '*': null, ...(recipient_info.field as object) } },
    other_info: {
      collection_num: service.marked('experience').length,
      see_num: service.marked('experience_seen').length,
      ...cast?.counts,
      dialogue_num: {
        applying: inState('applying'),
        to_be_progress: inState('to_be_progress'),
        to_be_evaluated: inState('to_be_evaluated'),
        done: inState('done') + (cast?.counts.answered ?? 0),
      },
      has_unread: unreadIn('to_be_progress'),
      has_applying_unread: unreadIn('applying'),
      apply_num: theirs.filter(one => one.recipient === person && one.state_modified > service.world.moment(-1)).length,
      is_collected: service.isMarked('experience', id),
    },
    accumulated_points: { gaokaobaokao_2019: cast?.accumulated_points ?? { total_score: 60, ranking: 7 } },
    evaluates: (cast?.evaluates ?? []).map(({ by, ...evaluation }) => ({
      ...evaluation,
      profile: { basic: { user_info: { name: by.name }, user_profile: { avatar_key: by.avatar_key } } },
    })),
  };
}

/** What a save names is taken over, the rest stays, and so does what it leaves open. */
function merge(into: Raw, changes: Raw) {
  for (const [name, value] of Object.entries(changes)) {
    // null means left open, so a save can't clear a field with it.
    if (value === null) continue;
    if (!isRaw(value)) into[name] = value;
    else {
      // Works on a copy, so objects shared between members stay untouched. With { x: 1, y: 2 }
      // stored, a save of { x: null, y: 3 } leaves { x: 1, y: 3 }.
      const inner = isRaw(into[name]) ? { ...into[name] } : {};
      merge(inner, value);
      into[name] = inner;
    }
  }
}

const time = (service: Service) => Date.parse(service.now);

function speak(dialogue: Dialogue, by: Person, content: string, service: Service) {
  const other = by === dialogue.volunteer ? dialogue.recipient : dialogue.volunteer;
  dialogue.messages.push({ id: service.newId('speech'), by, content, created: service.now });
  // Only the other side's count goes up; the speaker's own stays.
  dialogue.unread.set(other, (dialogue.unread.get(other) ?? 0) + 1);
}

function enter(dialogue: Dialogue, state: State, service: Service) {
  // State and time change together, so that state_modified tells when the state was entered.
  Object.assign(dialogue, { state, state_modified: service.now });
}

const rule = [
  '1. 完成一次在线答疑：10分',
  '2. 得到五星评价：5分',
  '3. 填写并公开自己的报考经验：20分',
  '4. 在社区回答高考问题：每条2分，每天最多10分',
  '积分每天零点更新，活动结束后按积分发放证书。',
].join('\n');

const replies = ['收到，我想一想再回答你。', '先看位次，再看专业，别只看学校名气。', '好的，还有别的想了解的吗？'];

/** All dialogues of the user, after what the other sides have done by now. */
function dialoguesOf(service: Service): Dialogue[] {
  const own = programmeOf(service).dialogues.filter(
    ({ recipient, volunteer: helper }) => recipient === service.me || helper === service.me,
  );
  for (const dialogue of own) {
    // Due plans run in the order they were made, and what they write gets the time of this call,
    // not the time they fell due.
    const due = dialogue.plans.filter(({ at }) => at <= time(service));
    // They are taken off the list before they run, so none runs twice.
    dialogue.plans = dialogue.plans.filter(plan => !due.includes(plan));
    for (const { act } of due) act();
  }
  return own;
}

function plan(dialogue: Dialogue, seconds: number, service: Service, act: () => void) {
  // No timer is started. Made at 10:00:00 for 20 seconds, a plan runs at the first call of
  // dialoguesOf from 10:00:20 on.
  dialogue.plans.push({ at: time(service) + seconds * SECOND, act });
}

/**
 * Finds only dialogues in which the user takes part, after due plans have run; any other id gives
 * undefined.
 */
const find = (id: unknown, service: Service) => dialoguesOf(service).find(one => one.id === id);

/** On which side of all dialogues the user stands. */
const isPupil = ({ me }: Service) => me.scene === 'college_entrance_examination' || me.scene === 'undergraduate_abroad';

const speech = ({ by, ...one }: Dialogue['messages'][number], { id, recipient, volunteer: helper }: Dialogue) => ({
  ...one,
  dialogue_id: id,
  from_uuid: by.uuid,
  to_uuid: (by === recipient ? helper : recipient).uuid,
  deleted: false,
  is_read: true,
  kind: 'text',
});

/**
 * map has made a new array, so reverse leaves the stored order alone.
 */
const newestFirst = (dialogue: Dialogue) => dialogue.messages.map(one => speech(one, dialogue)).reverse();

/**
 * Both sides must have a member, as profile reads its fields. The evaluation is spread in last, so
 * its fields lie flat beside the others.
 */
const record = (dialogue: Dialogue, service: Service): SampleRecord => ({
  id: dialogue.id,
  state: dialogue.state,
  state_modified: dialogue.state_modified,
  unread_num: dialogue.unread.get(service.me) ?? 0,
  recipient_uuid: dialogue.recipient.uuid,
  volunteer_uuid: dialogue.volunteer.uuid,
  recipient_profile: profile(memberOf(dialogue.recipient, service)!, service),
  volunteer_profile: profile(memberOf(dialogue.volunteer, service)!, service),
  recipient_info: dialogue.application as SampleRecord,
  communications: newestFirst(dialogue),
  '*': null,
  ...(dialogue.evaluation as SampleRecord),
});

function isWanted({ cast, data }: Member, args: Arguments, { world }: Service) {
  const { volunteer_or_experience, institute_slug, province_key, institute_province_key, q } = args;
  const { user_info } = data.basic;
  const university = world.institute(user_info.institute_slug);
  // Holds both key and name of the home province, so either can be asked for.
  const home = Object.values(user_info.local_students ?? {});
  // The test for cast comes first, because the text search at the end reads from it.
  return (
    cast !== undefined &&
    (!institute_slug || university?.slug === institute_slug) &&
    (!province_key || home.includes(province_key)) &&
    (!institute_province_key || [university?.province_key, university?.state].includes(institute_province_key)) &&
    (volunteer_or_experience !== 'experience' || data.volunteer_info.experience !== undefined) &&
    finds(q, [cast.person.name, cast.major_name, university?.name.cn])
  );
}

export const volunteers: Samples = {
  'field_of_study.search_field_of_study_moe': ({ q }, { world }) =>
    world.fields.filter(({ name }) => finds(q, [name.cn])).map(({ key, name }) => ({ code: key, name: name.cn })),
  'dynamic_config.get_qq_group': ({ slug }) => (slug ? ['120000101', '120000102'] : ['120000100']),

  'volunteer.search': (args, service) => {
    const found = programmeOf(service).members.filter(one => isWanted(one, args, service));
    // isWanted has let through only members with cast, so the ranking is there.
    const rank = ({ cast }: Member) => cast!.accumulated_points.ranking;
    // Whatever sort_by names, the order is the same: the lowest ranking number first. The filter
    // made a new array, so the members keep their own order.
    if (args.sort_by) found.sort((one, other) => rank(one) - rank(other));
    return found.map(one => profile(one, service));
  },
  'volunteer.config': {
    participation_label_list: [{ key: '2019:gaokaobaokao', stop: false, scenario: 'gaokao' }],
    text_msg: { accumulated_points_rule_2019: rule },
  },
  'volunteer.get_profile': (_, service) => {
    const own = memberOf(service.me, service);
    return own ? profile(own, service) : null;
  },
  'volunteer.get_profile_by_id': ({ profile_id }, service) => {
    const one = programmeOf(service).members.find(({ id }) => id === profile_id);
    return one ? profile(one, service) : null;
  },
  'volunteer.new_or_update': ({ id, data }, service) => {
    const { members } = programmeOf(service);
    let own = members.find(one => one.id === id);
    // An id must lead to a profile of the user. Without an id this check is passed over and a new
    // profile is made below.
    if (id && own?.person !== service.me) return refusal('没有找到你的资料');
    if (!own) {
      own = {
        id: service.newId('vp'),
        person: service.me,
        data: { basic: { user_info: {} }, volunteer_info: {}, recipient_info: {} },
      };
      // Goes to the front, so that memberOf finds it before an older profile of the same person.
      members.unshift(own);
    }
    merge(own.data, data);
  },
  'volunteer.add_participation_label': ({ label: added }, service) => {
    const own = memberOf(service.me, service);
    if (!own) return refusal('请先填写基本信息');
    const { gaokao } = (own.data.basic.scenario ?? {}) as Partial<Scenario>;
    // merge replaces arrays whole, so the earlier labels have to be included again; the Set keeps
    // a repeated label single.
    const labels = new Set([...(gaokao?.participation_label ?? []), added]);
    merge(own.data.basic, { scenario: { gaokao: { participation_label: [...labels] } } });
  },
  'volunteer.collection_and_see': ({ volunteer_profile_id, kind, is_collect }, service) => {
    // Visits have a mark of their own, so opening a profile doesn't collect it.
    if (kind === 'see') service.mark('experience_seen', volunteer_profile_id);
    else service.mark('experience', volunteer_profile_id, is_collect);
  },
  'volunteer.get_profiles_by_collection_and_see': ({ kind }, service) =>
    service
      .marked(kind === 'see' ? 'experience_seen' : 'experience')
      .flatMap(id => programmeOf(service).members.filter(one => one.id === id))
      .map(one => profile(one, service)),

  'volunteer.create_dialogue': ({ volunteer_uuid, recipient_info }, service) => {
    const helper = programmeOf(service).members.find(one => one.person.uuid === volunteer_uuid);
    // Refuses an unknown volunteer as well as one without a setting or with a closed one.
    if (!helper?.data.volunteer_info.setting?.is_open) return refusal('对方暂不接受答疑');
    const dialogue: Dialogue = {
      id: service.newId('dialogue'),
      recipient: service.me,
      volunteer: helper.person,
      state: 'applying',
      state_modified: service.now,
      application: recipient_info,
      messages: [],
      unread: new Map([[helper.person, 1]]),
      evaluation: {},
      plans: [],
    };
    // The volunteer accepts after 20 seconds and greets, which gives the user an unread message.
    plan(dialogue, 20, service, () => {
      enter(dialogue, 'to_be_progress', service);
      speak(dialogue, helper.person, '你好，你的描述我看过了，想先聊哪一个问题？', service);
    });
    // New dialogues go in front, so they come first in lists and in applying_status.
    programmeOf(service).dialogues.unshift(dialogue);
  },
  'volunteer.get_dialogues': ({ id, state }, service) => {
    // Trimmed, so that a state with spaces around it still matches. No state at all asks for every
    // one.
    const wanted = valuesOf(state).map(one => one.trim());
    // With an id the user may be on either side; without one the user's scene decides whether
    // dialogues as recipient or as volunteer are listed.
    return dialoguesOf(service)
      .filter(one => !id || one.id === id)
      .filter(one => id || (isPupil(service) ? one.recipient : one.volunteer) === service.me)
      .filter(one => !wanted.length || wanted.includes(one.state))
      .map(one => record(one, service));
  },
  'volunteer.set_dialogue_state': ({ dialogue_id, state }, service) => {
    const dialogue = find(dialogue_id, service);
    if (!dialogue) return refusal('这次答疑已不存在');
    enter(dialogue, state, service);
    // Only this state has a follow-up; after the others nothing more is planned here.
    if (state !== 'to_be_evaluated') return;
    // From 30 seconds on, an evaluation is filled in, replacing what is there, and the dialogue is
    // done, whichever side the user is on.
    plan(dialogue, 30, service, () => {
      dialogue.evaluation = { evaluate_score: 4, evaluate_tag: ['认真负责'], evaluate_content: '谢谢，清楚多了。' };
      enter(dialogue, 'done', service);
    });
  },
  'volunteer.set_dialogue_evaluate': ({ dialogue_id, ...evaluation }, service) => {
    const dialogue = find(dialogue_id, service);
    if (!dialogue) return refusal('这次答疑已不存在');
    // Replaces the evaluation whole and leaves the state as it is.
    dialogue.evaluation = evaluation;
  },
  'volunteer.get_communications': ({ dialogue_id }, service) => {
    const dialogue = find(dialogue_id, service);
    // An unknown dialogue reads as one without messages, not as a refusal.
    return dialogue ? newestFirst(dialogue) : [];
  },
  'volunteer.get_communications_update': ({ dialogue_id, contrast_time }, service) => ({
    update: (find(dialogue_id, service)?.messages ?? []).some(
      ({ created }) => Date.parse(created) > Date.parse(contrast_time),
    ),
  }),
  'volunteer.read_communication': ({ dialogue_id }, service) => {
    // A deleted entry reads as 0 where the count is used, and speak starts again from there.
    find(dialogue_id, service)?.unread.delete(service.me);
  },
  'volunteer.send_communication': ({ dialogue_id, content }, service) => {
    const dialogue = find(dialogue_id, service);
    // An unknown dialogue has no state, so it is refused here too.
    if (dialogue?.state !== 'to_be_progress') return refusal('答疑已经结束');
    const { me } = service;
    const other = me === dialogue.volunteer ? dialogue.recipient : dialogue.volunteer;
    speak(dialogue, me, content, service);
    // Includes the message just sent: the first in a new dialogue picks replies[1], the second
    // replies[2], and the third replies[0], as 3 % 3 is 0.
    const said = dialogue.messages.filter(({ by }) => by === me).length;
    // The reply is chosen now, though spoken at least 3 seconds later, so two messages in quick
    // succession get different replies.
    plan(dialogue, 3, service, () => speak(dialogue, other, replies[said % replies.length]!, service));
  },
};
