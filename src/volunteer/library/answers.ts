import type { Experience } from '../models';

/** Ways into a university besides the exam. */
export const recruitment: Record<string, string> = {
  zizhao: '参与了“自主招生”',
  zongping: '参与了“综合评价”',
  none: '无',
};

/** Schools by their Chinese names, or by those in the app's language. */
type SchoolName = 'cnName' | 'name';

/** What volunteers are asked about their own gaokao, and where the answer stands. */
const questions: [question: string, answer: (experience: Experience, name: SchoolName) => string][] = [
  ['你当时报考了哪些学校？', ({ apply_institutes }, name) => apply_institutes.map(one => one[name]).join('，')],
  ['你当时报考了哪些专业？', ({ apply_majors }) => apply_majors.map(({ name }) => name).join('，')],
  ['你当时的高考分数是多少？', ({ score }) => score],
  [
    '你是否参与了“自主招生”或“综合评价”',
    ({ involved_zizhao_zongping: keys }) => keys.map(key => recruitment[key] ?? '').join('，'),
  ],
  ['你通过哪几个网站或APP来获取报考信息？', experience => experience.answer('web_or_app_channel')],
  ['除此之外，你还通过哪些方式获取报考信息？', experience => experience.answer('other_channel')],
  ['你认为报考中一定要做的事有哪些？', experience => experience.answer('task')],
  ['你认为报考中一定不要做的事情有哪些？', experience => experience.answer('dont')],
  ['假如重新填报，你会填报哪些大学的哪些专业？', experience => experience.answer('reapply_institutes')],
  ['对考生还有什么额外建议？', experience => experience.answer('other_experience')],
  ['你还有其他故事要分享吗？', experience => experience.answer('other_story')],
  ['你有没有什么鼓励的话要对考生说？', experience => experience.answer('encourage')],
];

export const answersOf = (experience: Experience, name: SchoolName = 'cnName') =>
  questions.map(([question, answer]) => ({ question, answer: answer(experience, name) }));
