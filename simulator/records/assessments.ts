/*
 * Keeps runs of assessments in memory, one list for each service, and answers the client's calls
 * on them. The list is filled with finished runs on first use. After that, runs are added at its
 * front, looked up by id and changed in place, so nothing has to be written back. Questions are
 * computed from their index alone and answers are filed under that same index. A run has to be
 * created before anything can be saved under its id, or the saving handlers refuse.
 */
import { refusal, type Samples, success } from '../samples';
import type { Service } from '../service';

type Values = Record<string, unknown>;

/** One run of an assessment: what the client has sent, part by part. */
interface Assessment {
  _id: string;
  kind: string;
  user: string;
  modified: string;
  data: Record<string, Values>;
  /** By the questions' places. */
  answers: Record<number, number>;
}

/**
 * Keyed weakly by the service, so that separate services do not share runs and a list can be
 * collected together with its service.
 */
const kept = new WeakMap<Service, Assessment[]>();

/** All assessments that the service has, with some that the main person has finished. */
export function assessmentsOf(service: Service): Assessment[] {
  const { main, moment } = service.world;
  if (!kept.has(service)) {
    // The index spaces the runs out: the arguments to moment are -3, -23 and -43. These runs
    // belong to main, so they show up in a user's list only while that user is the main person.
    const finished = ['career', 'fos', 'liuxue_master'].map((kind, index) => ({
      _id: `assessment-${kind}`,
      kind,
      user: main,
      modified: moment(-3 - 20 * index),
      data: { basic: { is_completed: true }, ability: { is_completed: true } },
      answers: {},
    }));
    // The stored array is the one handed to callers, so what createAssessment adds to it is still
    // there on the next call.
    kept.set(service, finished);
  }
  return kept.get(service)!;
}

export function createAssessment(kind: string, service: Service): Assessment {
  const made = {
    _id: service.newId('assessment'),
    kind,
    user: service.me.uuid,
    modified: service.now,
    data: {},
    answers: {},
  };
  // New runs go to the front, which puts the latest first wherever the list is filtered and
  // returned.
  assessmentsOf(service).unshift(made);
  return made;
}

/**
 * Returns the stored run itself and not a copy. The handlers rely on this when they change it, and
 * must check for undefined when the id is unknown.
 */
export const findAssessment = (id: string, service: Service) => assessmentsOf(service).find(one => one._id === id);

/** Stores a value under a dotted path, such as "data.basic.is_completed". */
function write(assessment: Assessment, path: string, value: unknown) {
  // For "data.basic.is_completed" the loop walks data and then basic, and the last name is the
  // field that gets set. Missing objects on the way are created.
  const names = path.split('.');
  const last = names.pop()!;
  let place = assessment as unknown as Values;
  for (const name of names) {
    place[name] ??= {};
    place = place[name] as Values;
  }
  const before = place[last];
  // Two records are merged one level deep: {a: 1} followed by {b: 2} leaves {a: 1, b: 2}. Anything
  // else, arrays included, replaces the old value.
  place[last] = isRecord(before) && isRecord(value) ? { ...before, ...value } : value;
}
/**
 * The null check is needed because typeof null is also 'object'.
 */
const isRecord = (value: unknown): value is Values =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * The phrases are split at spaces, so a phrase must not contain one. Their order fixes the index
 * under which answers are stored.
 */
const abilities =
  '快速记住一串电话号码 读懂一份复杂的说明书 用几句话讲清一件事 心算两位数的乘法 看图想象物体的背面 听出走调的音符 在嘈杂的地方专心做事 发现文章里的错别字 把零散的资料整理成表格 从数据里看出规律 想出别人没想到的办法 说服意见不同的人 长时间站立或行走 用手完成精细的工作 很快学会一种新的体育动作 记住走过一次的路 同时做好几件事 在限定的时间里完成任务 听懂别人没有说出口的意思 面对批评保持冷静 在众人面前讲话 写出条理清楚的文章 把大问题拆成小问题 看出一个论证的漏洞 估计物体的长度和重量 分辨相近的颜色 跟上一段很快的讲话 按步骤完成实验 修好家里的小电器 照顾生病的人 组织一次集体活动 坚持完成枯燥的工作 从失败中找到原因 为一个月的开支做计划 读懂地图和图纸 用外语和人交谈 记住很多人的名字 预料事情可能的结果 在压力下作出决定 听取不同的意见再下结论 画出脑中的画面 跟着节拍做动作 把学过的知识用到新的地方 耐心地教会别人一件事 察觉机器声音的变化 用图表说明自己的想法'.split(
    ' ',
  );
const degrees = ['完全不符合', '不太符合', '说不准', '比较符合', '非常符合'];

/** The gaokao assessments have them all, the career assessment the first twelve. */
function question(index: number, count = abilities.length) {
  // An index at or past count, or past the end of the list, means that the questions are finished.
  // With a count of 12, index 3 gives progress 0.25 and index 12 gives progress 1 with no
  // question.
  const ability = index < count && abilities[index];
  if (!ability) return { progress: 1, question: null };
  return {
    progress: index / count,
    question: { key: `ability_${index}`, title: `我能够${ability}`, choices: degrees, random: false },
  };
}

/** The assessments by field of study and by career share one flow; each has its own place in the service. */
const gaokao = (kind: string): Samples => ({
  create: (_, service) => createAssessment(kind, service)._id,
  getQuestion: ({ index }) => question(index),
  saveQuestion: ({ id, index, choice }, service) => {
    const found = findAssessment(id, service);
    if (!found) return refusal('没有这份测评');
    found.answers[index] = choice;
    return success;
  },
  // The id comes inside data.basic here, not beside it.
  update: ({ data }, service) => {
    const found = findAssessment(data.basic?._id, service);
    if (!found) return refusal('没有这份测评');
    // Replaces data as a whole, unlike write, so parts that the client leaves out are gone
    // afterwards. The answers stay.
    Object.assign(found, { data, modified: service.now });
    return success;
  },
});

/**
 * Empty pieces are filtered out, so a call without keys gives an empty list and not one entry
 * without a name.
 */
const subjects = (keys: string) =>
  keys
    .split(' ')
    .filter(Boolean)
    .map(key => ({ key, ch_name: subjectNames[key] }));
const subjectNames: Record<string, string> = {
  physics: '物理',
  history: '历史',
  chemistry: '化学',
  biology: '生物',
  politics: '政治',
  geography: '地理',
};

/** What a province asks of those who tell their gaokao score: most just the total, some the grades in electives. */
function provinceRules(province: string) {
  const isJiangsu = province === 'jiangsu';
  const isReformed = province === 'beijing' || province === 'shandong';
  // For 'jiangsu' this gives grades in 2 electives, a required subject for each side and a total
  // of 480. For 'beijing' it gives 3 electives graded A to E, no split into arts and science, and
  // a total of 750. Other provinces get the 750 without elective grades.
  return {
    need_qufen_sci_art: !isReformed,
    need_usr_choose_zhuan_ben: true,
    xuankao: {
      benke_xuankao: isJiangsu || isReformed,
      zhuanke_xuankao: false,
      sum_num: isReformed ? 3 : 2,
      xuanxiang: isReformed ? ['A', 'B', 'C', 'D', 'E'] : ['A+', 'A', 'B+', 'B', 'C', 'D'],
      kemu: subjects('physics history chemistry biology politics geography'),
      art_must_select: subjects(isJiangsu ? 'history' : ''),
      science_must_select: subjects(isJiangsu ? 'physics' : ''),
    },
    zongfen: {
      need_all_zongfen: true,
      benkezongfen: isJiangsu ? 480 : 750,
      zhuankezongfen: isJiangsu ? 480 : 750,
      need_yushuwai_zongfen: isReformed,
      yuwenzongfen: 150,
      shuxuezongfen: 150,
      waiyuzongfen: 150,
    },
  };
}

export const assessments: Samples = {
  '/ceping/create': ({ kind }, service) => ({ id: createAssessment(kind, service)._id }),
  '/ceping/set': ({ id, key, value }, service) => {
    const found = findAssessment(id, service);
    if (!found) return refusal('没有这份测评');
    // With a key, value belongs to that one path. Without one, value is itself a map from paths to
    // values.
    const parts = key ? { [key]: value } : value;
    for (const [path, part] of Object.entries(parts)) write(found, path, part);
    // Set after the writes, so a path that names modified cannot keep its own time.
    found.modified = service.now;
  },
  '/ceping/question/save': ({ ceping_id, question_index, choice }, service) => {
    const found = findAssessment(ceping_id, service);
    if (!found) return refusal('没有这份测评');
    found.answers[question_index] = Number(choice);
  },
  'ceping.question': ({ question_index }) => question(question_index, 12),
  'ceping.fos': gaokao('fos'),
  'ceping.career_gaokao': gaokao('career_gaokao'),
  'ceping.gaokao': {
    getGaokaoBaokaoProvinceConfig: ({ province }) => ({ config: provinceRules(province) }),
    create: ({ data }, service) => {
      // The kind must stay the same as the one that listUserProfiles filters by. The run is
      // already in the list when its data is filled in, which works because both are the same
      // object.
      const made = createAssessment('gaokao2', service);
      made.data = { gaokao: data.gaokao, basic: { is_completed: true } };
      return made._id;
    },
  } satisfies Samples,
  'ceping.gaokao2.listUserProfiles': ({ user_id }, service) =>
    assessmentsOf(service)
      .filter(({ kind, user }) => kind === 'gaokao2' && user === user_id)
      .map(({ _id }) => _id),
  'ceping.list_new': (_, service) =>
    assessmentsOf(service)
      .filter(({ user }) => user === service.me.uuid)
      .map(({ _id, kind, modified, data }) => ({
        '*': null,
        ...data,
        basic: { _id, kind, modified, is_completed: false, ...data.basic },
      })),
};
