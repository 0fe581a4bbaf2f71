/*
 * Serves fields of study in two sizes: a short form for search hits and for use inside other
 * records, and a full page for a single field. The page starts from the short form and then lays
 * its own sections over it. Its text is mostly templates around the Chinese name, while careers,
 * employers, neighbouring fields and threads come from the world. The catalogue of majors is a
 * constant, handed out whole.
 */
import { finds, type SampleRecord, type Samples } from '../samples';
import type { Service } from '../service';
import type { Field } from '../world';
import { content } from './posts';
import { faces, firstImpressions, journalsOf, questionsAbout } from './references';

/**
 * The short form carries the same value as category and category_2, and its overview is in Chinese
 * whatever the service's language. Course records embed it too, so a change here shows up there as
 * well.
 */
export const field = ({ key, category_2, name, overview }: Field) => ({
  key,
  name,
  category: category_2,
  category_2,
  hide_from_list: false,
  data: { studies: { overview: overview.cn } },
});

/** All that the page of a field tells. */
function details(one: Field, service: Service): SampleRecord {
  const { world } = service;
  const { cn } = one.name;
  // Other fields with the same category_2. The field itself is left out by identity, which works
  // only for the world's own object.
  const neighbours = world.fields.filter(of => of !== one && of.category_2 === one.category_2);
  // The page asks for 0+2, 2+1, 3+1 and 4+2, so its four sections use six questions in a row
  // without repeating one. Whoever changes a count has to move the starts after it. Only the first
  // answer is shown; without one, reply_id is null and replies is empty, so the thread keeps its
  // shape.
  const threads = (from: number, count: number) =>
    questionsAbout(cn, service, from, count).map(({ id, title, answers: [answer] }) => ({
      title,
      thread_id: id,
      reply_id: answer?.id ?? null,
      thread: { replies: answer ? [{ id: answer.id, content: content(answer.text) }] : [] },
    }));
  // The percentage is a fraction: 0.31 stands for 31 in a hundred. The four shares below add up to
  // 0.76, so they don't cover all graduates.
  const share = (name: string, part: number) => ({ name, percentage: part });
  // The data given here replaces the data of the short form as a whole, since a spread doesn't
  // merge nested objects; that is why studies.overview is set again. Order carries meaning in two
  // lists. The first three companies keep their slug and later ones get null, and
  // popularity_ranking is just the position, so the regions must stay sorted from the largest
  // share down. The two calls of faces ask for 0+4 and 4+4, which keeps celebrities and professors
  // apart.
  return {
    ...field(one),
    data: {
      application: {
        overview: `申请${cn}的硕士通常看本科成绩、两段相关经历和三封推荐信。美国的项目多为一年半到两年，英国和香港一年。截止时间集中在十二月到次年三月，奖学金名额往往在第一轮就分完了。语言成绩最好在九月前拿到，留出一次重考的时间。\n\n如果本科不是这个专业，先补两门核心课，再用一个小项目说明你为什么要换方向。`,
      },
      career: {
        overview: `近三年${cn}的毕业生供需大致平衡，一线城市竞争更激烈。约三成学生继续读研，直接工作的人里有一半进入对口行业。面试时最常被问到的是课程项目和实习里自己做了哪一部分。`,
        num_graduate: 25800,
        intro_graduate: '全国每年本科毕业生人数',
        rate_employment: 0.93,
        intro_employment: '毕业半年后的就业率',
        salary_overview: '起薪在各专业中处于中上水平，工作五年后差距开始拉大。',
        expected_salary: [6200, 7800, 9600, 11900, 14300],
        salary_infos: [{ stat_year: 2013, work_country: 'us', annual_salary_average: { price: 58400, unit: 'usd' } }],
        employers: world.companies.map(({ slug, name, description }, index) => ({
          institute_slug: index < 3 ? slug : null,
          introduction: description.cn,
          logo: `https://cdn.test/qv/company/logo/${slug}.png`,
          name: name.cn,
          website: '',
        })),
        region_distribution: [
          ['北京', 0.214],
          ['上海', 0.186],
          ['杭州', 0.125],
          ['深圳', 0.11],
          ['成都', 0.07],
        ].map(([name, popularity_percentage], index) => ({
          name,
          popularity_percentage,
          popularity_ranking: index + 1,
        })),
        industry_after_graduation: [
          share('互联网与软件', 0.31),
          share('教育与科研', 0.22),
          share('机械制造', 0.14),
          share('会计与审计', 0.09),
        ],
        related_careers: world.careers
          .filter(({ fields: majors }) => majors.includes(one))
          .map(({ key, name, brief_introduction }) => ({ key, name, introduction: brief_introduction.cn })),
      },
      studies: {
        overview: one.overview.cn,
        subfields_overview: `${cn}内部的方向差别不小，多数学校在大三分流。选方向之前，可以先去旁听一节高年级的课，再和两位学长聊聊他们每天在做什么。`,
        subfields: ['理论', '应用', '实验', '数据', '教育', '历史'].map(part => ({
          name: `${part}${cn}`,
          overview: `从${part}的角度研究${cn}，大三开设两门专门课程。`,
          course_description: '',
          related_department: '',
        })),
        journals: journalsOf(one.name),
        journal_summary_link: null,
        skills: [
          { title: '提出问题', content: '把模糊的好奇变成能回答的问题。' },
          { title: '阅读文献', content: '一篇论文先看图和结论，再决定要不要细读。' },
        ],
        professors: faces(service, 4, 4),
      },
    },
    related_departments: [`${cn}学院`, '交叉研究院'],
    related_subfields: neighbours.map(({ key, name }) => ({ subfields: [name.cn], field_of_study_key: key })),
    history: `${cn}在国内成为独立的本科专业不过几十年。最早的课程多借自相邻学科，教材靠老师自己油印；后来有了统一的培养方案，实验室也一间间建起来。今天的课程表里，一半的内容在二十年前还不存在。毕业生也从只去研究所，变成分散在各行各业。`,
    first_impressions: firstImpressions(['实验室', '图书馆', '小组作业', '答辩']),
    homologies: [
      { common_word: '大概', field_of_study_word: '估计值' },
      { common_word: '巧合', field_of_study_word: '相关但无因果' },
    ],
    hot_topics: [
      { title: '辅修值不值', explanation: '每学期多两门课，适合已经想清楚用途的人。' },
      { title: '本科生进课题组', explanation: '大二下学期最合适，先从整理数据做起。' },
    ],
    major_analysis: threads(0, 2),
    misunderstandings: threads(2, 1),
    interviews: threads(3, 1),
    comments: threads(4, 2),
    ratio_intro: `${cn}专业的男女比例和文理比例，来自近三年的录取数据。`,
    ratio_female_to_male: 0.355,
    ratio_science_to_art: 0.81,
    national_college_entrance_exam_majors: [cn, `${cn}（师范）`, `应用${cn}`],
    celebrities: faces(service, 0, 4),
  };
}

/** The first numbers of the national catalogue of majors. */
const catalogue = [
  { code: '02', name: '经济学', fos_slugs: ['economics'] },
  { code: '0201', name: '经济学类', fos_slugs: ['economics'] },
  { code: '020101', name: '经济学', fos_slugs: ['economics'] },
  { code: '0203', name: '金融学类', fos_slugs: ['finance'] },
  { code: '020301K', name: '金融学', fos_slugs: ['finance'] },
  { code: '08', name: '工学', fos_slugs: ['software_engineering', 'mechanical_engineering'] },
  { code: '0802', name: '机械类', fos_slugs: ['mechanical_engineering'] },
  { code: '080201', name: '机械工程', fos_slugs: ['mechanical_engineering'] },
  { code: '0809', name: '计算机类', fos_slugs: ['computer_science', 'software_engineering'] },
  { code: '080901', name: '计算机科学与技术', fos_slugs: ['computer_science'] },
  { code: '080902', name: '软件工程', fos_slugs: ['software_engineering'] },
  { code: '10', name: '医学', fos_slugs: ['clinical_medicine', 'nursing'] },
  { code: '1002', name: '临床医学类', fos_slugs: ['clinical_medicine'] },
  { code: '100201K', name: '临床医学', fos_slugs: ['clinical_medicine'] },
  { code: '1011', name: '护理学类', fos_slugs: ['nursing'] },
  { code: '101101', name: '护理学', fos_slugs: ['nursing'] },
];

/**
 * The search filters are both optional in effect: without a category, fields of every category_2
 * go on to the name test. The last entry is a plain array, not a function, so its answer ignores
 * the arguments.
 */
export const fields: Samples = {
  'field_of_study.get': ({ key }, service) => {
    const one = service.world.field(key);
    // An unknown key is answered with null.
    return one ? details(one, service) : null;
  },
  'field_of_study.search': ({ q, category }, { world }) =>
    world.fields
      .filter(one => !category || one.category_2 === category)
      .filter(one => finds(q, Object.values(one.name)))
      .map(field),
  'field_of_study.search_moe': catalogue,
};
