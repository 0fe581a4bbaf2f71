/*
 * Supplies the fixed wording, picture names and icon names with which the consulting service
 * presents itself; apart from two shared steps spread into two lists, nothing is computed. Two
 * sets of keys tie the tables together. A `Need` taken from `needData` indexes `contentData`, and
 * the `ServiceKind` on an entry found there indexes `title`. The questionnaire takes the same kind
 * to find its pages, and books under the wording in `title`.
 */
import type { PictureName } from '#/images/picture';
import type { IconName } from '#/widgets/icons/Icon';

/** What the older home of the consulting service says. All of it is Chinese in both languages. */

export type Need = 'solution' | 'confuse' | 'guarantee';

/**
 * Adding a kind here makes the compiler ask for an entry in `title` and in the questionnaire's
 * `demand`, since both are full records. It doesn't ask for one in `contentData`, nor in the
 * partial records for page views and additional questions. `academicPlanning` and
 * `curriculumAssistance` show the difference: they have a title and questions, but no entry in
 * `contentData`.
 */
export type ServiceKind =
  | 'researchProject'
  | 'overseasApplication'
  | 'academicPlanning'
  | 'curriculumAssistance'
  | 'gaokao'
  | 'dataTrain'
  | 'exclusiveProgram'
  | 'academicaCompanionship'
  | 'serviceProvider'
  | 'acceptanceService'
  | 'completeService';

/** What a booking says that it is about. */
export const title: Record<ServiceKind, string> = {
  researchProject: '背景提升/科研项目/实验室/推荐信',
  overseasApplication: '海外学位申请/暑校/会议/研讨班',
  academicPlanning: '海本无忧申研/海外学业规划',
  curriculumAssistance: '美本无忧成绩/海外课程专助',
  gaokao: '学业规划伴随/新高考选科/自主招生/高考报考',
  dataTrain: '参加数据训练／数据小组',
  exclusiveProgram: '不知从何下手',
  academicaCompanionship: '需要学业陪伴/安全感',
  serviceProvider: '我在挑选服务提供者',
  acceptanceService: '我在接受服务的过程中',
  completeService: '我已经中止/完成了服务',
};

/**
 * `PictureName` lets the compiler reject a name that isn't a known picture, here and in the tables
 * below.
 */
export const bannerData: { image_url: PictureName; title: string; note: string }[] = [
  { image_url: 'qv_plus_banner_1', title: '每个学业问题，都有人陪你解决', note: '从定位到落实，一位专家跟到底' },
  { image_url: 'qv_plus_banner_2', title: '先诊断，再行动', note: '不推销项目，只找适合你的路' },
];

/**
 * `key` selects the list in `contentData`, so 'confuse' leads to the two services kept there. This
 * is an array because, unlike a record, it states the order of the needs explicitly.
 */
export const needData: { key: Need; icon: PictureName; text: string }[] = [
  { key: 'solution', icon: 'qv_plus_solution', text: '有明确目标，正寻找解决方案' },
  { key: 'confuse', icon: 'qv_plus_confuse', text: '很迷茫，需要定位诊断和陪伴' },
  { key: 'guarantee', icon: 'qv_plus_guarantee', text: '想找中立第三方，为现有服务加重保障' },
];

/**
 * One service as it is described under a need: a heading, a lead-in and the points that the
 * lead-in introduces.
 */
export interface Service {
  /**
   * Carries the choice onwards. The texts beside it can be reworded freely, but this has to stay
   * the kind whose questionnaire is meant.
   */
  key: ServiceKind;
  /**
   * Separate from the booking's `title` and not always equal to it: `serviceProvider` reads
   * 挑选服务提供者 here and 我在挑选服务提供者 in a booking. A change to one doesn't reach the other.
   */
  title: string;
  /**
   * Has to read on into `content`: 我们能够： introduces things done for the user, while 表现在：
   * introduces signs by which users recognise themselves.
   */
  subTitle: string;
  content: string[];
}

/**
 * The record is complete over `Need`, so a lookup by need can't miss. The lists hold four, two and
 * three services, so code that reads them shouldn't count on a fixed length.
 */
export const contentData: Record<Need, Service[]> = {
  solution: [
    {
      key: 'researchProject',
      title: '背景提升/科研项目/实验室/推荐信',
      subTitle: '我们能够：',
      content: [
        '按你的专业匹配科研项目',
        '联系可以接收学生的实验室',
        '指导你读文献、写研究计划',
        '安排阶段汇报和反馈',
        '帮你和导师沟通推荐信',
        '整理成果，用进申请材料',
      ],
    },
    {
      key: 'overseasApplication',
      title: '申请海外学位/暑校/会议/研讨班',
      subTitle: '我们提供：',
      content: [
        '选校和选专业的依据',
        '申请时间表',
        '文书的讨论和修改',
        '暑校、会议和研讨班的信息',
        '面试演练',
        '录取后的比较和选择',
      ],
    },
    {
      key: 'gaokao',
      title: '学业规划伴随/新高考选科/自主招生/高考报考',
      subTitle: '我们提供：',
      content: [
        '选科组合的分析',
        '自主招生的条件和准备',
        '按分数和位次给出的志愿方案',
        '专业和职业的介绍',
        '三年的学业陪伴',
      ],
    },
    {
      key: 'dataTrain',
      title: '参加数据训练／数据小组',
      subTitle: '我们提供：',
      content: [
        '从零开始的数据分析课',
        '真实的数据和题目',
        '小组协作和分工',
        '每周一次的点评',
        '可以展示的作品',
        '进一步参加项目的机会',
      ],
    },
  ],
  confuse: [
    {
      key: 'exclusiveProgram',
      title: '不知从何下手',
      subTitle: '表现在：',
      content: [
        '想法很多，却没有开始',
        '信息太多，分不清真假',
        '不知道自己适合什么',
        '身边没有可以问的人',
        '计划总是半途而废',
      ],
    },
    {
      key: 'academicaCompanionship',
      title: '需要学业陪伴/安全感',
      subTitle: '表现在：',
      content: [
        '一个人准备，心里没底',
        '遇到挫折就想放弃',
        '不习惯新的学习环境',
        '和老师、同学沟通有困难',
        '希望有人定期督促',
      ],
    },
  ],
  guarantee: [
    {
      key: 'serviceProvider',
      title: '挑选服务提供者',
      subTitle: '我们能够：',
      content: ['说明各类服务的差别', '核实机构的资质', '一起看合同条款', '比较价格和内容', '提醒常见的风险'],
    },
    {
      key: 'acceptanceService',
      title: '优化进行中的服务',
      subTitle: '我们能够：',
      content: ['检查进度是否合理', '复核选校方案', '给文书第二意见', '帮你和机构沟通', '补上缺少的部分'],
    },
    {
      key: 'completeService',
      title: '运作中止/完成了服务',
      subTitle: '我们能够：',
      content: ['评估已经完成的部分', '接手剩下的工作', '说明退费的途径', '重新安排时间', '为下一步给出建议'],
    },
  ],
};

/**
 * Used for the steps of a process and also for the people in `personData`, where `title` is a role
 * rather than a stage.
 */
interface Step {
  img: PictureName;
  title: string;
  text: string;
}

/**
 * Both processes begin with these two entries. They are spread into each list, so an edit here
 * changes both.
 */
const start: Step[] = [
  { img: 'qv_plus_service_process_1', title: '描述需求', text: '用一分钟告诉我们你的情况' },
  { img: 'qv_plus_service_process_2', title: '顾问联系', text: '24小时内，顾问会主动联系你' },
];

/**
 * Two alternative processes of four steps each, told apart only by their position. The first goes
 * on to diagnosis and a plan, the second to judging a service that the user already has. Swapping
 * them would change what an index means.
 */
export const processData: Step[][] = [
  [
    ...start,
    { img: 'qv_plus_service_process_3', title: '定位诊断', text: '和专家一起看清问题和目标' },
    { img: 'qv_plus_service_process_4', title: '执行方案', text: '按计划推进，随时调整' },
  ],
  [
    ...start,
    { img: 'qv_plus_service_process_4', title: '评估现状', text: '查看现有服务的内容和进度' },
    { img: 'qv_plus_service_process_4', title: '给出建议', text: '指出风险，补上缺口' },
  ],
];

export const personData: Step[] = [
  { img: 'qv_plus_service_person_1', title: '学业顾问', text: '了解你，安排整个过程' },
  { img: 'qv_plus_service_person_2', title: '专业导师', text: '来自你想读的专业' },
  { img: 'qv_plus_service_person_3', title: '文书老师', text: '帮你把经历说清楚' },
  { img: 'qv_plus_service_person_4', title: '进度管家', text: '记着每个截止日期，按时提醒你' },
];

/**
 * Groups of reasons, each with a heading and four entries. `IconName` limits the icons to names
 * that the icon widget knows, so a misspelt one fails to compile.
 */
export const reasonData: { title: string; content: { icon: IconName; title: string; text: string }[] }[] = [
  {
    title: '懂你',
    content: [
      { icon: 'expand', title: '全面', text: '成绩、兴趣和家庭情况一起考虑' },
      { icon: 'user', title: '一对一', text: '每个人都有自己的顾问' },
      { icon: 'location-arrow', title: '有方向', text: '先定目标，再谈项目' },
      { icon: 'thumbs-o-up', title: '说实话', text: '不适合的，我们会直说' },
    ],
  },
  {
    title: '专业',
    content: [
      { icon: 'cogs', title: '方法', text: '每一步都有清楚的流程' },
      { icon: 'chain', title: '连接', text: '和高校、实验室长期合作' },
      { icon: 'cloud', title: '数据', text: '用历年录取说话' },
      { icon: 'key', title: '关键', text: '把时间花在要紧的地方' },
    ],
  },
  {
    title: '省心',
    content: [
      { icon: 'clock-o', title: '准时', text: '截止日期由我们提醒' },
      { icon: 'check', title: '落实', text: '每次沟通都有记录' },
      { icon: 'coffee', title: '轻松', text: '有问题随时聊' },
      { icon: 'umbrella', title: '有备选', text: '总有第二套方案' },
    ],
  },
  {
    title: '放心',
    content: [
      { icon: 'dashboard', title: '透明', text: '进度随时可以查看' },
      { icon: 'group', title: '团队', text: '一个人忙，还有一个团队' },
      { icon: 'file-text-o', title: '合同', text: '服务内容写得明明白白' },
      { icon: 'shield', title: '隐私', text: '你的资料只用来帮助你' },
    ],
  },
];
