/*
 * Builds the full record of a career from its entry in the world, mixing its own facts with fixed
 * texts into which its name is set. Categories and searches give short records instead, mostly
 * just key and name. A client thus goes from category to search to the full record, using the key
 * from one answer in the next call.
 */
import { cover } from '../drawing';
import type { SampleRecord, Samples } from '../samples';
import type { Service } from '../service';
import type { Career } from '../world';
import { field } from './fields';
import { institute } from './institutes';
import { faces, questionsAbout } from './references';

/**
 * The short form, also used for related careers. It keeps a career's record from containing the
 * full records of others, which could refer back to it.
 */
const nameOf = ({ key, name }: Career) => ({ key, name });

function career(one: Career, service: Service): SampleRecord {
  const { world, language } = service;
  const { name, fields, courses, brief_introduction, annual_salary_after_graduation: salary } = one;
  // The first field counts as the main one. It words the requirement and picks the related
  // questions; with no fields, the list of main fields is empty.
  const [first] = fields;
  // The yearly salaries are derived from year_2_4 with factors that rise by 0.07, from 0.72 for
  // 2012 to 1 for 2016. A salary of 100000 gives 72000, 79000, 86000, 93000 and 100000. The shares
  // in degree_distribution add up to 1, so changing one means adjusting another.
  return {
    key: one.key,
    name,
    category1: one.category1,
    category2: one.category2,
    brief_introduction: brief_introduction[language],
    position_requirement: `${first?.name.cn}或相近专业本科以上，能把一件事讲清楚，愿意从基础工作做起。多数公司会看实习经历和一份能说明能力的作品。`,
    career_path: {
      annual_salary_after_graduation: salary,
      recent_5year_salary: Object.fromEntries(
        [2012, 2013, 2014, 2015, 2016].map((year, i) => [
          `year${year}`,
          Math.round(salary.year_2_4 * (0.72 + i * 0.07)),
        ]),
      ),
      career_cycle: {
        year_0_2_name: '入门',
        year_0_2: '跟着前辈做完整的小项目，弄清一天的时间花在哪里。',
        year_2_6_name: '独立',
        year_2_6: '自己负责一块业务，开始带新人，也开始选方向。',
        year_6_10_name: '专家',
        year_6_10: '或者带团队，或者成为某个问题上大家第一个想到的人。',
      },
    },
    info: {
      degree_distribution: { bachelor: 0.58, doctorate: 0.04, high_school: 0, junior_college: 0.145, master: 0.235 },
      position_examples: {
        junior_position_examples: `助理${name.cn}`,
        intermediate_position_examples: name.cn,
        senior_position_examples: `高级${name.cn}、团队负责人`,
      },
      task: [
        { description: '弄清需求，把它拆成能按时完成的几步', importance: 86 },
        { description: '检查自己和同事的结果', importance: 74 },
        { description: '写下过程，让下一个人能接手', importance: 68 },
        { description: '参加行业会议，了解新的做法', importance: 42 },
        { description: '帮助新同事熟悉工作', importance: 35 },
      ],
      relevant_abilities: [
        { name: '沟通', description: '向不懂行的人解释一个专业问题', importance: 81, key: 'speaking', level: 4 },
        { name: '分析', description: '从零散的信息里找出原因', importance: 77, key: 'analysis', level: 5 },
        { name: '计划', description: '同时推进几件事而不遗漏', importance: 48, key: 'planning', level: 3 },
      ],
      relevant_certificates: [
        { name: '职业资格证书', description: '工作满一年后可以报考，每年一次。' },
        { name: '英语六级', description: '外资企业通常要求。' },
        { name: '计算机二级', description: '国有企业和事业单位常见的要求。' },
      ],
      relevant_skills: [
        { name: '表格与数据库', description: '整理和核对数据，每天都用。' },
        { name: '项目管理软件', description: '看清谁在做什么、卡在哪里。' },
        { name: '绘图工具', description: '一张图常常胜过三页文字。' },
      ],
      relevant_celebrities: faces(service, 6, 3).map((person, index) => ({
        ...person,
        slug: null,
        company_slug: null,
        institute_slug: null,
        company: index === 1 ? null : { name: world.companies[index]?.name.cn },
      })),
      // A function, so the records of the companies are built only when it is called and not with
      // each career.
      relevant_companies: () => world.companies.map(of => institute(of, service)),
      relevant_question_answer: questionsAbout(first?.name.cn ?? '', service, 0, 3).map(({ id, title }) => ({
        title,
        thread_id: id,
        reply_id: null,
      })),
      relevant_course_cores: courses.map(({ slug, name: title }) => ({ slug, name: title })),
      relevant_books_value: [`${name.cn}入门`, `写给${name.cn}的十二封信`, '第一份工作'].map((title, index) => ({
        image: cover(title),
        slug: `book-${index}`,
        ISSN: `1000-098${index}`,
        introduction: { cn: '', en: '' },
        name: { cn: title, en: title },
        websites: index === 1 ? [] : [{ platform: 'shop', url: `https://books.example/${index}` }],
      })),
    },
    main_field_of_studies: fields.slice(0, 1).map(field),
    field_of_studies: fields.map(field),
    // Related means sharing at least one field with this career. Fields are compared by identity,
    // so both careers must hold the same field objects from the world. The career itself is left
    // out.
    relevant_careers: () =>
      world.careers.filter(of => of !== one && of.fields.some(major => fields.includes(major))).map(nameOf),
  };
}

/**
 * A category's parts get the key of their category added, so each can be traced back when it is
 * used alone. The search by category2 needs an exact match and gives an empty list when nothing
 * fits.
 */
export const careers: Samples = {
  'career.get': ({ key }, service) => {
    const one = service.world.career(key);
    // An unknown key gives null, not a refusal.
    return one ? career(one, service) : null;
  },
  'career.all_categories': (_, { world }) => world.career_categories.map(({ key, name }) => ({ key, name })),
  'career.search_categories': ({ category }, { world }) =>
    world.career_categories
      .filter(({ key }) => key === category)
      .map(one => ({ ...one, category2: one.category2.map(part => ({ ...part, category: one.key })) })),
  'career.search': ({ category2 }, { world }) => world.careers.filter(one => one.category2 === category2).map(nameOf),
};
