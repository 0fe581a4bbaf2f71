/*
 * Answers requests for one course and for a course search out of the service's world. The full
 * record joins what the world holds, such as fields, prerequisites and question threads, with
 * prose written here. Search hits and linked courses are cut down to a short form, so no course
 * carries the full record of another.
 */
import { cover } from '../drawing';
import { finds, type SampleRecord, type Samples, valuesOf } from '../samples';
import type { Service } from '../service';
import type { Course } from '../world';
import { field } from './fields';
import { content } from './posts';
import { firstImpressions, questionsAbout } from './references';

/**
 * Leaving out prerequisites keeps a linked course from dragging its own chain of prerequisites
 * along.
 */
const short = ({ slug, name, introduction }: Course) => ({ slug, name, introduction });

function course(one: Course, service: Service): SampleRecord {
  const { world } = service;
  const { name, fields } = one;
  // The first field's Chinese name picks the questions. The sections below ask for 0+1, 1+1 and
  // 2+2, each starting where the one before ended, so a larger count means moving the later
  // starts. A question without answers gets an undefined reply.
  const threads = (from: number, count: number) =>
    questionsAbout(fields[0]?.name.cn ?? '', service, from, count).map(({ id, title, answers }) => ({
      title,
      thread_id: id,
      reply: answers[0] && { content: content(answers[0].text) },
    }));
  const book = (kind: string, title: string, author: string) => ({
    kind,
    image: cover(title),
    name: { cn: title, en: title },
    author: [{ name: author }],
  });
  // Courses and fields are matched by object identity, so the course must be the world's own
  // object, not a copy. Followed courses are a reverse lookup: those that list this one as a
  // prerequisite.
  return {
    ...short(one),
    field_of_study_keys: fields.map(({ key }) => key),
    other_names: [
      { cn: `${name.cn}基础`, en: `Foundations of ${name.en}` },
      { cn: `${name.cn}导论`, en: `Introduction to ${name.en}` },
    ],
    field_of_studies: fields.map(field),
    related_field_of_study_keys: world.fields
      .filter(of => of.category_2 === fields[0]?.category_2 || fields.includes(of))
      .map(of => ({ is_core_course: fields.includes(of), field_of_study: field(of) })),
    prerequisite_course_cores: one.prerequisites.map(short),
    followed_course_cores: world.courses.filter(({ prerequisites }) => prerequisites.includes(one)).map(short),
    first_impressions: firstImpressions(['作业多', '图表', '讨论课', '考前']),
    homologies: [
      { common_word: '差不多', field_of_study_word: '在误差范围内' },
      { common_word: '凭感觉', field_of_study_word: '未经检验的假设' },
    ],
    hot_topics: [{ title: '要不要提前自学', explanation: '先读一遍目录和例题就够了，习题留到听完课再做。' }],
    misunderstandings: threads(0, 1),
    interviews: threads(1, 1),
    comments: threads(2, 2),
    syllabus: {
      cn: '第 1–4 周：基本概念与例题\n第 5–10 周：主要方法，两次小测\n第 11–15 周：综合题与课程项目\n第 16 周：答疑',
      en: 'Weeks 1–4: terms and examples\nWeeks 5–10: the main methods, two tests\nWeeks 11–15: a project\nWeek 16: questions',
    },
    related_courses: ['入门', '进阶', '习题课'].map((level, index) => ({
      name: { cn: `${name.cn}（${level}）`, en: `${name.en}, part ${index + 1}` },
      websites: [{ provider: 'example', url: `https://courses.example/${one.slug}/${index + 1}` }],
      start_date: null,
      end_date: null,
      certificate: false,
      is_self_paced: true,
    })),
    related_books: [
      book('chinese_textbook', name.cn, '方疏桐'),
      book('chinese_textbook', `${name.cn}讲义`, '陆声'),
      book('english_textbook', name.en, 'Orrin Vasskell'),
      book('exercise', `${name.cn}习题集`, '叶清和'),
      book('journal', `${name.cn}通讯`, '编辑部'),
    ],
    skills: [
      { title: '建模', content: '把一个说不清的问题写成能计算的样子。' },
      { title: '验证', content: '算完之后，用另一种办法再看一遍结果。' },
    ],
  };
}

export const courses: Samples = {
  'course_core.get': ({ slug }, service) => {
    const one = service.world.course(slug);
    return one ? course(one, service) : null;
  },
  'course_core.search': ({ q, field_of_study_keys }, { world }) => {
    const keys = valuesOf(field_of_study_keys);
    // An empty list of keys lets every course through. Otherwise one shared field is enough: a
    // course of economics and finance is found by either key.
    return world.courses
      .filter(({ name }) => finds(q, Object.values(name)))
      .filter(({ fields }) => keys.length === 0 || fields.some(({ key }) => keys.includes(key)))
      .map(short);
  },
};
