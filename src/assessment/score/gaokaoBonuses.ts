/** What may add points to a gaokao score. */
export const gaokaoBonuses = [
  { key: 'minority', name: '边疆、山区、牧区、少数民族聚居地区少数民族考生' },
  { key: 'overseas', name: '归侨、华侨子女、归侨子女和台湾省籍考生' },
  { key: 'martyr', name: '烈士子女' },
  { key: 'retired_soldiers', name: '自主就业的退役士兵' },
  { key: 'military_medals', name: '在服役期间荣立二等功以上或被大军区以上单位授予荣誉称号的退役军人' },
  { key: 'sports', name: '体育特长生（2015年1月1日前）' },
  { key: 'olympiad', name: '中学生学科奥林匹克竞赛（2015年1月1日前）' },
  { key: 'tech_contest', name: '科技类竞赛（2015年1月1日前）' },
  { key: 'outstanding', name: '省级优秀学生（2015年1月1日前）' },
  { key: 'morality', name: '思想政治品德有突出事迹（2015年1月1日前）' },
  { key: 'other', name: '其他' },
];
