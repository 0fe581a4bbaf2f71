/*
 * Describes each lookup tab as data: a title, an icon, a page name and a `look` that pairs a
 * request with the columns, and for some tabs a chart, that present its `ScoreLine`s. Columns that
 * several tabs share are declared once above the table. Adding a `TabKey` fails to compile until
 * the record has an entry for it.
 */
import type { PictureName } from '#/images/picture';
import { getBatchScores, getMajorScores, getSchoolScores, getUserScores, type Sorting } from './queries';
import type { TabKey } from './ScorelineStore';
import type { Look } from './ScoreTab';
import type { Column } from './ScoreTable';
import { TrendChart } from './TrendChart';

const school: Column = { title: '学校名称', cell: line => line.school, isLong: true };
const year: Column = { title: '年份', cell: line => line.year };
const batch: Column = { title: '批次', cell: line => line.batchName };
/**
 * `field` is the name that `Sorting` uses for this figure, so it has to be one of the three that
 * its type lists.
 */
const lowest: Column = { title: '最低分', cell: line => line.low_score, field: 'low_score' };
const admitted: Column = { title: '录取人数', cell: line => line.luqu_num };

/**
 * Fits only requests that declare `external_sortby`, as the school and major queries do.
 */
const highestFirst: Sorting = { field: 'low_score', desc: true };

interface Tab {
  title: string;
  icon: PictureName;
  /** What a page view is counted as. */
  page: string;
  look: Look;
}

export const tabs: Record<TabKey, Tab> = {
  batch: {
    title: '批次分数线',
    icon: 'scoreline_batch',
    page: 'fenshuxian_pici',
    look: {
      request: getBatchScores,
      columns: [year, batch, { title: '分数线', cell: line => line.score }],
      delay: 250,
      // Lines of one batch share a name across years.
      chart: lines => (
        <TrendChart
          title="全国高考批次录取分数线趋势"
          height={105}
          points={lines.map(({ batchName: name, year, score }) => ({ name, year, score }))}
        />
      ),
    },
  },
  school: {
    title: '学校分数线',
    icon: 'scoreline_school',
    page: 'fenshuxian_institute',
    look: {
      request: getSchoolScores,
      columns: [
        school,
        year,
        batch,
        lowest,
        {
          title: '线差',
          // Blank unless both scores are positive. `toFixed(2)` drops floating-point noise and
          // `Number` the trailing zeros: 600.5 less 550.2 becomes "50.30", then "50.3".
          cell: ({ low_score, province_score }) =>
            low_score > 0 && province_score > 0 ? String(Number((low_score - province_score).toFixed(2))) : '',
        },
        admitted,
        { title: '录取最低位次', cell: line => line.low_wc },
      ],
      sorting: highestFirst,
      habits: { keepsRows: true, emptiesWhenLate: true },
      guide: 'scoreline_school',
      // Drawn only when the search names a school by `slug`. Each line gives two points for its
      // year, the batch's line and the school's lowest score.
      chart: (lines, { slug }) =>
        slug && (
          <TrendChart
            title="全国高考学校录取分数线趋势"
            height={115}
            points={lines.flatMap(({ batchName, year, province_score, low_score }) => [
              { name: `${batchName}省控线`, year, score: province_score },
              { name: `${batchName}最低分`, year, score: low_score },
            ])}
          />
        ),
    },
  },
  major: {
    title: '专业分数线',
    icon: 'scoreline_major',
    page: 'fenshuxian_fos',
    look: {
      request: getMajorScores,
      columns: [
        school,
        { title: '专业名称', cell: line => line.major, isLong: true },
        year,
        batch,
        lowest,
        { title: '平均分', cell: line => line.average_score, field: 'average_score' },
        { title: '最高分', cell: line => line.high_score, field: 'high_score' },
        admitted,
        { title: '最低录取位次', cell: line => line.low_wc },
      ],
      sorting: highestFirst,
      habits: { keepsRows: true },
      delay: 250,
      guide: 'scoreline_major',
    },
  },
  tftw: {
    title: '同分同位',
    icon: 'scoreline_tongfen',
    page: 'fenshuxian_samescore',
    look: {
      request: getUserScores,
      columns: [{ ...school, title: '学校' }, { title: '专业', cell: line => line.major, isLong: true }, year],
      // Either figure is enough to search. A zero counts as not entered.
      prompt: ({ score, wc }) => !score && !wc && '请在“分数／位次”选择查询类型\n并输入成绩',
    },
  },
};
