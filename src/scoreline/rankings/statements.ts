/*
 * Holds fixed explanatory texts for three lists, each as a page title with sections in reading
 * order. A section needs its content, while title and tips appear only where there is something to
 * say. `satisfies` checks this shape and still keeps the exact keys, so code that picks a
 * statement by a misspelt name doesn't compile.
 */
import type { Section } from './configuration';

/**
 * Puts a line break and two full-width spaces between paragraphs. The first paragraph gets no
 * indent from here: `indented('一', '二')` indents only 二.
 */
const indented = (...paragraphs: string[]) => paragraphs.join('\n\u3000\u3000');

/** What explains the lists whose order the service doesn't explain itself. Chinese in both languages. */
export const statements = {
  institute_list: {
    title: '排行说明',
    sections: [
      {
        title: '排行榜数据来源',
        content: indented(
          '院校列表中的排行来自以下公开发布的榜单：',
          '国际部分包括各大世界大学综合排名，以及美国大学综合排名和商、工、法、医、艺术等专业学院排名。',
          '国内部分包括按层次和按类型划分的中国大学本科排名，以及高职高专院校排名。',
        ),
        tips: '大学排行仅供参考，不代表Quorvane的观点。',
      },
      {
        title: '免责声明',
        content: indented(
          '在使用Quorvane的数据库和工具之前，请您仔细阅读以下声明。',
          '一、本应用所列的数据库和工具仅提供一般性指导，不能代替您向院校作出的核实。',
          '二、我们不保证信息来源链接的准确性，请您在使用前自行查证。',
          '三、对于资料不完整或更新不及时造成的影响，我们不承担责任。',
          '四、您应当合法使用本应用的信息；因违法使用产生的后果由您自行承担。',
          '五、对于您依据本应用信息作出的任何决定，Quorvane及其关联公司、合作伙伴和员工均不承担责任。',
        ),
        tips: '本声明的修改、更新及解释权归Quorvane网站所有。',
      },
    ],
  },
  rankings: {
    title: '榜单说明',
    sections: [
      { content: '这些榜单用数据描述高等教育的入口、过程和出口，希望帮助每一位学生走好自己的成长路径。' },
      {
        title: 'Quorvane高等教育评价模型',
        content: '评价模型从科研、产业、服务和创业四个场景出发，对院校、专业和学科分别进行评价。',
      },
      {
        title: '树立多元价值，加深教育理解',
        content:
          '中学生可以借助榜单了解大学和专业，考生和家长可以在填报志愿时比较不同学校的长处，大学生可以据此规划学业、深造和就业。好学校不止一种标准，适合自己的才是好的选择。',
      },
      {
        title: '关于数据',
        content:
          '数据来自各院校官方网站、权威公开渠道和Quorvane自有数据库。每个榜单的具体数据来源和算法，请见该榜单的说明。',
      },
    ],
  },
  dianping_list: {
    title: '排分说明',
    sections: [
      {
        title: '排分说明：',
        content:
          '学校的话题评分是所有点评者评分的加权平均值，并经过算法调整，以避免个别评分过高或过低，公正地反映学校的真实情况。',
      },
    ],
  },
} satisfies Record<string, { title: string; sections: Section[] }>;
