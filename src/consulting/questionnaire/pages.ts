/*
 * Defines the questions of each service as data and puts them together into pages. Small builders
 * make choices and items, `basic` adapts the page about the user to the service, and two records
 * hold what comes before and after it. `pagesOf` joins these in the order in which the form
 * numbers its pages. Titles and choice values are more than wording: answers are stored under
 * titles, and `opens.by` refers to choices by their text.
 */
import type { ServiceKind } from '../contents';

/** A choice; with `input` the user may add words of their own. */
interface Choice {
  /**
   * Shown, stored and compared as it stands. If it is reworded, any `by` that names it has to
   * change too, or the questions behind it stop appearing.
   */
  value: string;
  input?: true;
}

/**
 * Further questions that depend on an answer. They may have `opens` of their own, as the degree
 * does within the application for studying abroad.
 */
interface Opens {
  /**
   * One of these being chosen is enough; they aren't all needed.
   */
  by: string[];
  items: Item[];
}

interface Common {
  /**
   * Also the key of the answer, of the check and of the rendered question, so it must be unique
   * within a page, nested questions included. Separate pages store their answers apart.
   */
  title: string;
  /** The page can't be left while it has no answer. */
  check?: boolean;
}

/**
 * A union told apart by `type`, which decides the field, the form of the answer and how it is
 * written out. For a dropdown, `placeholder` and `columns` must run in parallel, one placeholder
 * for each column.
 */
export type Item = Common &
  (
    | { type: 'blank'; placeholder?: string }
    | { type: 'dropdown'; placeholder: string[]; columns: string[][] }
    | { type: 'blankgroup'; fields: string[] }
    | {
        /**
         * The two share a shape and differ in how many choices can be held at once. `opens` works
         * the same for both.
         */
        type: 'multiselect' | 'radio';
        choices: Choice[];
        /** The choices that bring further questions along. */
        opens?: Opens;
      }
  );

/** The last of some choices takes words of the user's own. */
const open = (...values: string[]): Choice[] =>
  values.map((value, place) => (place === values.length - 1 ? { value, input: true } : { value }));
/**
 * For choices without words of the user's own. Where a fixed choice should follow the one that
 * takes words, a list is put together by hand, as with 还没有决定 after 其他国家.
 */
const plain = (...values: string[]): Choice[] => values.map(value => ({ value }));

/**
 * Required unless told otherwise, the opposite of `blank`. That is why the optional questions
 * further down pass `false`, and why `true` is written out where `opens` follows.
 */
const many = (title: string, choices: Choice[], check = true, opens?: Opens): Item => ({
  type: 'multiselect',
  title,
  choices,
  check,
  opens,
});
/**
 * Optional by default; the questions about province, budget and agency pass `true`.
 */
const blank = (title: string, check = false): Item => ({ type: 'blank', title, check });

/**
 * The order matters, because `basic` cuts this list by position: the first three are the years of
 * senior high school. A grade inserted among them would shift both cuts.
 */
const grades = ['高一', '高二', '高三', '大一', '大二', '大三', '大四', '研究生在读', '博士生在读', '毕业在职'];

/** Who the user is, and how to reach them. */
function basic(kind: ServiceKind): Item[] {
  // Affects only the wording of the grade's placeholder, not the kind of field.
  const isWriting = kind === 'researchProject' || kind === 'overseasApplication';
  // Decides whether the grade is asked before the major or after it.
  const isGradeFirst = kind === 'academicPlanning' || kind === 'curriculumAssistance';
  // `curriculumAssistance` drops the first three and offers 大一 to 毕业在职; `gaokao` keeps just 高一 to
  // 高三. Other services offer all ten.
  const offered = kind === 'curriculumAssistance' ? grades.slice(3) : kind === 'gaokao' ? grades.slice(0, 3) : grades;
  // Unlike `blank`, this always requires an answer and shows a hint. Users without a WeChat
  // account are asked to write 无, so the check still passes.
  const line = (title: string, placeholder: string): Item => ({ type: 'blank', title, placeholder, check: true });
  const major = line('目前的专业', '请输入你的专业');
  // One column, so the answer is a list with a single grade.
  const grade: Item = {
    type: 'dropdown',
    title: '目前年级',
    placeholder: [isWriting ? '请输入你在读年级' : '请选择你的年级'],
    columns: [offered],
    check: true,
  };
  // The title 真实姓名 is looked up by the form to name the booking, so it can't be reworded here
  // alone. `gaokao` leaves out the major, which its pupils don't have yet.
  return [
    line('真实姓名', '请输入你的真实姓名'),
    line('目前所在的院校或高中', '请输入你所在的院校名称'),
    ...(kind === 'gaokao' ? [grade] : isGradeFirst ? [grade, major] : [major, grade]),
    line('电话', '138-XXX-XXXX'),
    line('邮件', 'name@example.com'),
    line('微信', '请输入你的微信账号，没有请填“无”'),
  ];
}

/**
 * This and the next two are shared by several services' additional pages. They pass `false`, as
 * that page can be left without answers.
 */
const activities = many(
  '你参加过哪些活动',
  plain('学生会或社团', '志愿服务', '学科竞赛', '文体比赛', '暂时没有'),
  false,
);
const experience = many('你的科研经历', plain('发表过论文', '参与过课题', '暂时没有'), false);
const languages = many('你考过哪些外语考试', plain('托福', '雅思', 'GRE', 'GMAT', '四六级', '还没有考'), false);

/**
 * Only the last entry, 其他, takes the user's own words. A new choice therefore belongs before it,
 * or the text field would move to the new one.
 */
const services = many(
  '你关心服务的哪些方面',
  open(
    '价格',
    '资质',
    '成功案例',
    '顾问经验',
    '合同条款',
    '退费规则',
    '文书质量',
    '选校方案',
    '沟通频率',
    '响应速度',
    '服务周期',
    '隐私',
    '口碑',
    '海外支持',
    '其他',
  ),
);
/**
 * One list serves both `acceptanceService` and `completeService`, so an edit reaches the two. Of
 * its three questions the name of the agency is typed and the others are ticked, and all are
 * required.
 */
const unfinished = [
  many('你接受的是哪一类服务', open('留学申请', '背景提升', '高考志愿', '课程辅导', '语言培训', '其他')),
  blank('服务机构的名称', true),
  many(
    '你遇到了哪些问题',
    open(
      '进度太慢',
      '联系不上顾问',
      '文书质量不高',
      '选校不合适',
      '频繁换人',
      '额外收费',
      '错过截止日期',
      '信息不透明',
      '材料有错误',
      '承诺没有兑现',
      '服务内容缩水',
      '退费困难',
      '隐私泄露',
      '缺少反馈',
      '其他',
    ),
  ),
];

/** What the user wants: the page before that of who they are. */
const demand: Record<ServiceKind, Item[]> = {
  researchProject: [
    many(
      '你想得到什么帮助',
      open(
        '找科研项目',
        '进实验室',
        '联系导师',
        '写研究计划',
        '学习研究方法',
        '数据分析',
        '发表论文',
        '准备会议',
        '申请专利',
        '推荐信',
        '实习',
        '竞赛',
        '其他',
      ),
    ),
  ],
  overseasApplication: [
    many('你想申请什么', open('申请海外院校学位项目', '暑校', '国际会议', '研讨班', '其他'), true, {
      by: ['申请海外院校学位项目'],
      items: [
        many('申请的学位', plain('大学专科', '大学本科', '硕士', '博士'), true, {
          by: ['大学专科', '大学本科'],
          items: [many('你的高中课程', plain('普通高中', '国际课程', '海外高中', '已经毕业'))],
        }),
        {
          type: 'dropdown',
          title: '计划入学的时间',
          placeholder: ['请选择入学年份', '请选择季节'],
          columns: [
            ['2018', '2019', '2020', '2021', '2022'],
            ['春季', '夏季', '秋季'],
          ],
          check: true,
        },
        many('申请的国家或地区', [...open('美国', '英国', '加拿大', '澳大利亚', '其他国家'), { value: '还没有决定' }]),
      ],
    }),
    many(
      '你需要哪些服务',
      plain(
        '选校',
        '选专业',
        '时间规划',
        '个人陈述',
        '简历',
        '推荐信',
        '网申',
        '作品集',
        '面试',
        '奖学金',
        '签证',
        '住宿',
        '语言考试',
        '背景提升',
        '材料翻译',
        '录取后选择',
      ),
    ),
  ],
  academicPlanning: [
    many(
      '你想规划什么',
      open('选课', '转专业', '转学', '保持成绩', '科研', '实习', '申请研究生', '求职', '回国发展', '其他'),
    ),
    many('你希望怎样沟通', open('电话', '视频', '微信', '见面', '其他')),
  ],
  curriculumAssistance: [
    many('你需要哪些帮助', open('听不懂课', '写不好论文', '考试复习', '小组作业', '选课建议', '其他')),
  ],
  gaokao: [
    blank('你所在的省份', true),
    many(
      '你想了解什么',
      open(
        '新高考选科',
        '学业规划',
        '自主招生',
        '综合评价',
        '强基计划',
        '艺术类',
        '体育类',
        '专项计划',
        '军校和警校',
        '志愿填报',
        '专业介绍',
        '中外合作办学',
        '其他',
      ),
    ),
  ],
  dataTrain: [
    many(
      '你想学什么',
      open(
        '表格处理',
        '数据可视化',
        '统计基础',
        '编程入门',
        '数据库',
        '机器学习',
        '文本分析',
        '问卷设计',
        '商业分析',
        '写报告',
        '其他',
      ),
    ),
  ],
  exclusiveProgram: [
    many(
      '你现在的困惑',
      open('没有目标', '信息太多', '没有时间', '成绩不理想', '专业不喜欢', '家人意见不同', '不了解职业', '其他'),
    ),
  ],
  academicaCompanionship: [
    many('你希望得到怎样的陪伴', open('定期聊天', '督促计划', '课业答疑', '情绪支持', '适应新环境', '其他')),
  ],
  serviceProvider: [
    many('你在找哪一类服务', open('留学申请', '背景提升', '高考志愿', '课程辅导', '语言培训', '其他')),
    blank('你的预算', true),
    services,
  ],
  acceptanceService: unfinished,
  completeService: unfinished,
};

/** What helps the adviser besides. Only some services ask for it, and nobody has to answer. */
const additional: Partial<Record<ServiceKind, Item[]>> = {
  researchProject: [
    { type: 'blankgroup', title: '你的成绩', fields: ['百分制GPA'] },
    blank('你感兴趣的方向'),
    activities,
    experience,
    languages,
    blank('你读过的论文或书'),
    blank('你会用的工具和语言'),
    blank('每周能投入的时间'),
  ],
  overseasApplication: [
    activities,
    experience,
    languages,
    many('你的实习经历', plain('国内企业', '海外企业', '科研机构', '暂时没有'), false),
    blank('你想申请的院校'),
    blank('你想申请的专业'),
    blank('获得过的奖项'),
    blank('海外经历'),
    blank('其他想说明的'),
    { type: 'blankgroup', title: '你的GPA', fields: ['百分制GPA', '四分制GPA', '专业GPA'] },
    { type: 'blankgroup', title: '语言成绩', fields: ['TOEFL', 'IELTS'] },
    { type: 'blankgroup', title: '本科入学考试', fields: ['SAT', 'ACT'] },
    { type: 'blankgroup', title: '研究生入学考试', fields: ['GRE', 'GMAT', 'LSAT'] },
  ],
  dataTrain: [
    blank('你的数学基础'),
    { type: 'radio', title: '你的编程水平', choices: plain('没有接触过', '学过一点', '能写小程序', '很熟练') },
    {
      type: 'radio',
      title: '你最常用的语言',
      choices: open('Python', 'R', 'C', 'Java', 'MATLAB', '没有', '其他'),
    },
    {
      type: 'radio',
      title: '你做过数据项目吗',
      choices: plain('做过', '没有做过'),
      opens: { by: ['做过'], items: [blank('项目名称'), blank('你的角色'), blank('用到的方法'), blank('项目结果')] },
    },
    blank('你想解决的问题'),
    blank('每周能投入的时间'),
  ],
};

/** A service's questionnaire, page by page. */
export const pagesOf = (kind: ServiceKind): Item[][] => {
  // Undefined for most kinds, which then have two pages: `gaokao` ends with the page about the
  // user, while `dataTrain` goes on to a third.
  const more = additional[kind];
  // The order is fixed by the form, which books from page 1 and takes the name from there. `basic`
  // builds new objects on each call, while the other pages are constants, so items from separate
  // calls should be matched by title and not by reference.
  return [demand[kind], basic(kind), ...(more ? [more] : [])];
};
