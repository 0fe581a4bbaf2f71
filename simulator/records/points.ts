/*
 * Answers requests about a points scheme: balances, gifts and their redemption, orders,
 * invitations, notices, applications and missions. Gifts, people and point records come from the
 * service's world, while orders, received missions and applications sit in a State that stateOf
 * builds on first use and then hands out again. Handlers look up the raw object, change it in
 * place where needed, and pass it through a shaping function such as gift, mission or orderRecord
 * before it leaves. Missions, notices and questions are constants common to all services, so what
 * differs per user must go into State or the world.
 */
import { type Arguments, refusal, type Samples, success } from '../samples';
import type { Service } from '../service';
import type { Gift, Person } from '../world';
import { institute } from './institutes';
import { profile } from './people';

interface Order {
  id: string;
  gift: Gift;
  created: string;
  status: string;
  receiver: object;
}

/**
 * The status here belongs to the mission itself; a user's progress is the separate status of an
 * entry in State.taken.
 */
interface Mission {
  id: string;
  title: string;
  points: number;
  introduction: string;
  status: 'open' | 'closed' | 'overdue';
  /** In days from today. */
  until: [receive: number, complete: number];
}

/**
 * stateOf picks its two ready-made records by index 2 and 3, so adding or moving entries before
 * those changes which missions appear as already received.
 */
const missions: Mission[] = [
  {
    id: 'mission-talk',
    title: '在班会上介绍一次专业选择',
    points: 60,
    introduction: '准备十分钟左右的分享，结束后把现场照片和三个同学的提问发给小助手。',
    status: 'open',
    until: [12, 30],
  },
  {
    id: 'mission-answers',
    title: '回答五个关于本校的问题',
    points: 40,
    introduction: '写清楚自己的经历，每个回答不少于一百字。',
    status: 'open',
    until: [20, 45],
  },
  {
    id: 'mission-photos',
    title: '拍一组宿舍和食堂的照片',
    points: 30,
    introduction: '',
    status: 'closed',
    until: [-3, 10],
  },
  {
    id: 'mission-posters',
    title: '张贴开学季海报',
    points: 50,
    introduction: '贴在允许张贴的公告栏，拍照留存。',
    status: 'overdue',
    until: [-60, -30],
  },
];

/**
 * Each tuple is id, title, age and body; the age is a day offset, so -6 becomes the moment six
 * days ago when the notices are listed.
 */
const notices = [
  ['notice-rules', '校园大使工作章程', -90, '<p>每位成员每学期至少完成两项任务，活动照片须征得同学同意。</p>'],
  ['notice-spring', '春季联合宣讲开始报名', -6, '<p>五所学校一起办，报名截止到月底。<b>请在任务中心领取。</b></p>'],
] as const;

const questions = [
  { title: '酱油是什么？', answer: '酱油是你在这里做事得到的点数，可以换礼品。' },
  { title: '怎样得到酱油？', answer: '邀请好友注册，推荐咨询服务，或者完成校园社区的任务。' },
  { title: '兑换以后多久收到？', answer: '我们会在一个工作日内联系你，寄送一般需要三到七天。' },
];

/** What belongs to one service besides the cast. */
interface State {
  orders: Order[];
  /**
   * Each mission is a reference to an entry of missions, not a copy, because has_received and the
   * check against taking it twice compare by identity.
   */
  taken: { id: string; mission: Mission; status: string; created: string; reward_time: string | null }[];
  applied: Set<Person>;
}
/**
 * Keyed by the service object, so two services never see each other's orders, and the state can be
 * collected together with its service.
 */
const states = new WeakMap<Service, State>();

/**
 * Builds the state at the first call and returns the same object afterwards, so handlers may
 * change its arrays and set directly. The world's point records are read only in that first call.
 */
function stateOf(service: Service): State {
  const { world } = service;
  const known = states.get(service);
  if (known) return known;
  const { user } = world.points;
  const receiver = { name: user.name, phone: user.login?.phone, weixin: 'zhixia-lin', address: '', description: '' };
  // Point records without a gift yield no order, since flatMap drops their empty arrays; one with
  // id 'a1' and a gift becomes 'order-a1', already processed.
  const state: State = {
    orders: world.points.records.flatMap(({ id, gift, created }) =>
      gift ? [{ id: `order-${id}`, gift, created, status: 'processed', receiver }] : [],
    ),
    taken: [
      {
        id: 'record-posters',
        mission: missions[3]!,
        status: 'overdue',
        created: world.moment(-70),
        reward_time: null,
      },
      {
        id: 'record-photos',
        mission: missions[2]!,
        status: 'awarded',
        created: world.moment(-20),
        reward_time: world.moment(-9),
      },
    ],
    applied: new Set(),
  };
  // Without this the next call would build a fresh state and lose every order, received mission
  // and application added since.
  states.set(service, state);
  return state;
}

const pictureOf = (id: string) => [`https://cdn.test/points/${id}.png`];

/**
 * Spreads into a new object, leaving the world's gift untouched, and turns a missing target_user
 * into null and a missing is_hot into false.
 */
const gift = (one: Gift) => ({
  ...one,
  pictures: pictureOf(one.id),
  target_user: one.target_user ?? null,
  is_hot: one.is_hot ?? false,
  redemption_process: '提交申请，顾问确认后寄出或发放。',
  contact: '如有疑问，请在消息中联系小助手。',
});

/** Only one of the cast has a history; who is new starts with nothing. */
const pointsOf = ({ me, world }: Service) =>
  world.points.user === me ? world.points : { points: 0, total_get_points: 0, consume_points: 0, records: [] };

/**
 * Replaces the day offsets in until with two moments: [12, 30] gives a receive deadline 12 days
 * ahead and a completion deadline 30 days ahead. The offsets themselves are left out of the
 * result.
 */
function mission(one: Mission, service: Service) {
  const { until, ...rest } = one;
  return {
    ...rest,
    pictures: pictureOf(one.id),
    receive_deadline: service.world.moment(until[0]),
    complete_deadline: service.world.moment(until[1]),
    has_received: stateOf(service).taken.some(record => record.mission === one),
  };
}

/**
 * Only the holder of the world's points account shows a real balance. Others get 20 times their
 * place among the filtered members, counted from 0, so the fourth member shows 60 unless that is
 * the holder.
 */
const members = ({ institute_slug }: Arguments, service: Service) =>
  service.world.people
    .filter(one => one.institute && one.institute.slug === institute_slug)
    .map((one, place) => {
      const shown = profile(one, service);
      // Copies the account before filling in the default tag, so the object that profile returned
      // is not written to.
      const account_user = { ...shown.account_user, permission_tags: shown.account_user.permission_tags || 'tvj:user' };
      return {
        points: one === service.world.points.user ? service.world.points.points : 20 * place,
        profile: { ...shown, account_user },
      };
    });

const invited = ({ me, world }: Service) =>
  world.points.user === me ? world.points.records.filter(({ source }) => source === 'invite') : [];

export const points: Samples = {
  'excitation.get_user_info': (_, service) => {
    // Takes the record list out of the figures, which have their own request; a user without a
    // history gets three zeros.
    const { records: _none, ...figures } = pointsOf(service);
    return { ...figures, institute: service.me.institute && institute(service.me.institute, service) };
  },
  'excitation.points_records': (_, service) => [...pointsOf(service).records],
  'excitation.search_commodities': ({ status, show_hot_commodities, target_user }, { world }) =>
    world.gifts
      .filter(one => !status || one.status === status)
      .filter(one => !show_hot_commodities || one.is_hot)
      .filter(one => !target_user || one.target_user === target_user)
      .map(gift),
  'excitation.get_commodity': ({ id }, { world }) => {
    const one = world.gifts.find(of => of.id === id);
    return one ? gift(one) : null;
  },
  'excitation.points_redemption': ({ id, receiving_information }, service) => {
    const { world, me, now } = service;
    const one = world.gifts.find(of => of.id === id);
    // The account is called user here, so user.user is the person who owns it and user.points the
    // balance.
    const { points: user } = world;
    // Only exactly 0 counts as sold out. A negative quantity passes and is not lowered further
    // down, so such a gift never runs out.
    if (!one || one.remaining_quantity === 0) return refusal('礼品已抢光');
    // Both refusals come before any change, so a refused request leaves balance and stock as they
    // were. A balance equal to the price is enough and ends at 0.
    if (user.user !== me || user.points < one.points) return refusal('你的酱油不足，兑换失败');
    // Points move from the balance to the consumed total: with 300 points and a gift of 120, the
    // balance becomes 180 and consume_points grows by 120. The total ever earned stays.
    user.points -= one.points;
    user.consume_points += one.points;
    if (one.remaining_quantity > 0) one.remaining_quantity -= 1;
    // One id serves the point record, the order and the returned result, so the caller can use it
    // to ask for the order.
    const order = service.newId('order');
    user.records.unshift({
      id: order,
      action: 'subtract',
      points: one.points,
      source: 'exchange',
      created: now,
      gift: one,
    });
    stateOf(service).orders.unshift({
      id: order,
      gift: one,
      created: now,
      status: 'waiting_for_processing',
      receiver: receiving_information,
    });
    return { ...success, result: order };
  },
  'excitation.search_orders': (_, service) =>
    (service.me === service.world.points.user ? stateOf(service).orders : []).map(orderRecord),
  'excitation.get_order': ({ id }, service) => {
    const one = stateOf(service).orders.find(of => of.id === id);
    return one ? orderRecord(one) : null;
  },
  'excitation.invite_records': (_, service) =>
    invited(service).map(({ id, person, created }) => ({
      invitee_id: id,
      invite_time: created,
      invitee_user: { user: { name: person?.name ?? '' } },
    })),

  'excitation.search_tvj_info': members,
  'excitation.search_notices': (_, { world }) =>
    notices.map(([id, title, days, body]) => ({ id, title, created: world.moment(days), body })),
  'excitation.exist_application': (_, service) => stateOf(service).applied.has(service.me),
  'excitation.add_tvj_application': (_, service) => {
    // Being a set, it ignores a repeated application by the same person.
    stateOf(service).applied.add(service.me);
  },
  'excitation.search_mission': (_, service) => missions.map(one => mission(one, service)),
  'excitation.get_mission': ({ id }, service) => {
    const one = missions.find(of => of.id === id);
    return one ? mission(one, service) : null;
  },
  'excitation.receive_mission': ({ id }, service) => {
    const one = missions.find(of => of.id === id);
    const { taken } = stateOf(service);
    // The optional chaining refuses an unknown id along with a closed or overdue mission, and
    // leaves one defined below. The second test stops a mission from being received twice.
    if (one?.status !== 'open' || taken.some(record => record.mission === one)) return refusal('任务已不能领取');
    taken.unshift({
      id: service.newId('record'),
      mission: one,
      status: 'received',
      created: service.now,
      reward_time: null,
    });
  },
  'excitation.search_mission_receive_records': ({ status }, service) =>
    stateOf(service)
      .taken.filter(record => record.status === status)
      .map(record => ({ ...record, mission: mission(record.mission, service) })),
  'excitation.get_mission_receive_record': ({ id }, service) => {
    const one = stateOf(service).taken.find(record => record.id === id);
    // The stored mission is swapped for its shaped form, which carries deadlines instead of raw
    // offsets.
    return one ? { ...one, mission: mission(one.mission, service) } : null;
  },

  'dynamic_config.get_app_excitation_config': (_, { world }) => ({
    common_problem: questions,
    introduce_tvj_qa_id: world.questions[0]!.id,
    service_points_info: [
      { label: { cn: '选校咨询', en: 'Choosing schools' }, points: ['预约 10', '成交 100'] },
      { label: { cn: '志愿填报', en: 'College application' }, points: ['预约 10', '成交 80'] },
      { label: { cn: '求职辅导', en: 'Job hunting' }, points: ['预约 10'] },
    ],
  }),
};

/**
 * A constant declared after the handlers that use it; this works because they run only once the
 * module has been evaluated.
 */
const orderRecord = ({ id, gift: of, created, status, receiver }: Order) => ({
  id,
  created,
  status,
  commodity_id: of.id,
  commodity_info: { name: of.name, points: of.points },
  receiving_information: receiver,
});
