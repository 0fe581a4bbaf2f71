import type { SampleRecord } from '../samples';
import type { Institute } from '../world';

/** What a high school tells of itself, in its `info`. */
export const aboutSchool = (one: Institute): SampleRecord => ({
  founding_year: `${one.founding_year}年`,
  motto: one.motto,
  phone: '12000000130',
  campus: '教学楼、实验楼和图书馆以连廊相接，雨天不用打伞。操场旁有一片二百多棵银杏的小树林。',
  dorms: one.campus?.school_type === 'Day School' ? null : '六人间，有独立卫生间，每晚十点熄灯。',
  study_abroad_description: '每年约三十名学生出国读本科，主要去往美国、英国和新加坡。',
  alumni_infos: [
    { name: '陆行舟', description: '建筑师，设计了本市的新图书馆。' },
    { name: '沈听澜', description: '海洋生物学家。' },
  ],
});

/** Sections that universities fill in another way. */
export const schoolSections = (one: Institute): SampleRecord => ({
  academics: { teacher: `${one.name.cn}现有教师两百余人，其中特级教师十二人。每位班主任带一个班满三年。`, '*': null },
  campus: {
    ...one.campus,
    facility: { description: '实验室十四间、室内体育馆一座、藏书十一万册的图书馆。' },
    extracurricular_activities: ['话剧社', '机器人社', '合唱团', '田径队'],
    '*': null,
  },
  china: { ...one.china, further_study_description: '近三年本科升学率保持在九成以上。', '*': null },
  undergraduate: { tuition_fees: { description: '每学期学费一千二百元，住宿费六百元。' }, '*': null },
  student: { num_international_students: one.public_or_private === 'private' ? 46 : null, '*': null },
});
