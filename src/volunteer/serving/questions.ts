/*
 * Lists the questions about the own gaokao as plain data, from which the step screens and the list
 * of given answers in story.tsx are drawn. The position of an entry is its step number: step 0 is
 * shown as (1/12), and the entry at the end finishes the series. The list of answers pairs titles
 * with the results of `answersOf` by the same position, so an entry that is added or moved here
 * needs the same change there, or answers appear under the wrong title.
 */
import type { ExperienceText } from '../models';

/**
 * `key` does two jobs: the step screen chooses its input by it, and a new answer is sent under it
 * as the property name.
 */
interface Question {
  /** Where the answer is kept. */
  key: 'apply_institute_slugs' | 'apply_majors' | 'score' | 'involved_zizhao_zongping' | ExperienceText;
  /** The name of its page view. */
  page: string;
  title: string;
  note?: string;
  /**
   * Entries without one either bring their own text in story.tsx, as the pickers of schools and
   * majors do, or show ticks, which need none.
   */
  placeholder?: string;
  /** Said when there is no answer, if there must be one. */
  missing?: string;
}

/** What a volunteer is asked about the own gaokao, in the order of `answersOf`. */
export const questions: Question[] = [
  {
    key: 'apply_institute_slugs',
    page: 'institute',
    title: '你当时报考了哪些学校？（必填）',
    note: '请填写你当年报考的院校名称，例如：北京大学，清华大学，浙江大学',
    missing: '请输入院校名称',
  },
  {
    key: 'apply_majors',
    page: 'fos',
    title: '你当时报考了哪些专业？（必填）',
    note: '请填写您当年所报考的专业名称，例如：建筑学，水利工程，土木工程',
    missing: '请输入专业名称',
  },
  {
    key: 'score',
    page: 'gkscore',
    title: '你当时的高考分数是多少？（必填）',
    note: '填写你当时的高考总分，例如：500',
    placeholder: '请输入高考总分',
    missing: '请输入高考总分',
  },
  { key: 'involved_zizhao_zongping', page: 'specialentry', title: '你是否参与了“自主招生”或“综合评价”' },
  {
    key: 'web_or_app_channel',
    page: 'source',
    title: '你通过哪几个网站或APP来获取报考信息？',
    note: '回想一下当年查找报考信息的经过，写下你用过的网站和APP，例如：省教育考试院官网，大学招生网',
    placeholder: '请输入网站或APP名称，用“，”分割',
  },
  {
    key: 'other_channel',
    page: 'othersrc',
    title: '除此之外，你还通过哪些方式获取报考信息？',
    note: '请列举您当年获取报考信息的其他渠道，例如：报考讲座，咨询老师',
    placeholder: '请输入获取信息的渠道，用“，”分割',
  },
  {
    key: 'task',
    page: 'shoulddo',
    title: '你认为报考中一定要做的事情有哪些？',
    note: '哪些事做了才能放心填志愿？例如：提前研究本省的招生政策，对比各校往年和今年的招生数据',
    placeholder: '比如：',
  },
  {
    key: 'dont',
    page: 'shouldnot',
    title: '你认为报考中一定不要做的事情有哪些？',
    note: '哪些事会让人后悔？例如：没有细看招生章程，忽略了单科成绩的要求，结果被退档',
    placeholder: '比如：',
  },
  {
    key: 'reapply_institutes',
    page: 'renew',
    title: '假如重新填报，你会填报哪些大学的哪些专业？',
    note: '如果再来一次，你会怎样选择？例如：浙江大学的建筑学，清华大学的水利工程',
    placeholder: '比如：',
  },
  {
    key: 'other_experience',
    page: 'extraadvice',
    title: '对考生还有什么额外建议？',
    note: '填写你对考生的其他建议，如没有，可跳过',
    placeholder: '比如：',
  },
  {
    key: 'other_story',
    page: 'otherstory',
    title: '你还有其他故事要分享吗？',
    note: '分享你报考过程中其他让你印象深刻的小故事或者小插曲',
    placeholder: '比如：',
  },
  {
    key: 'encourage',
    page: 'encourage',
    title: '你有没有什么鼓励的话要对考生说？',
    note: '给即将填报志愿的学弟学妹写几句鼓励的话，例如：相信自己，每一条路都有它的风景',
    placeholder: '比如：',
  },
];
