import { composed, gql } from '#/core/documents';
import { RecordModel } from '#/core/records';
import { query } from '#/core/requests';
import { getRegions } from '#/data/content/regions';

/** The filters of every search; each adds its own. The service refuses one that it doesn't know there. */
const ofAll = {
  size: 'Int',
  offset: 'Int',
  /** The candidate's home province. */
  province: 'String',
  /** Arts or science. */
  kind: 'String',
} as const;
const ofBatches = { ...ofAll, bkcc: 'String', batch: 'String' } as const;
const ofSchools = {
  ...ofBatches,
  year: 'Int',
  /** Where the schools lie; the empty text stands for the whole country. */
  province_school: 'String',
  slug: 'String',
  low_score: 'Float',
  high_score: 'Float',
} as const;
const ofMajors = { ...ofSchools, school: 'String', major: 'String', fos_list: '[String]' } as const;
const ofCandidates = {
  ...ofAll,
  year: 'Int',
  score: 'Float',
  /** The candidate's rank. */
  wc: 'Int',
} as const;
type Types = typeof ofMajors & typeof ofCandidates;

interface Values {
  Int: number;
  Float: number;
  String: string;
  '[String]': string[];
}
/** Null, like what is left out, doesn't narrow the search. */
export type ScoreSearch = { [name in keyof Types]?: Values[Types[name]] | null };

export interface Sorting {
  field: 'low_score' | 'average_score' | 'high_score';
  desc: boolean;
}
type SortedSearch = ScoreSearch & { external_sortby?: Sorting[] };

const declared = (filters: object) => composed(Object.entries(filters).map(([name, type]) => `$${name}: ${type}`));
const given = (filters: object) => composed(Object.keys(filters).map(name => `${name}: $${name}`));

/** What it took to be admitted in one year. Each request tells another part of it. */
export class ScoreLine extends RecordModel {
  get year() {
    return this.number('year');
  }
  get bkcc() {
    return this.text('bkcc');
  }
  get batch() {
    return this.text('batch');
  }
  get school() {
    return this.text('school');
  }
  get major() {
    return this.text('major');
  }
  /** A batch's own line. */
  get score() {
    return this.number('score');
  }
  get low_score() {
    return this.number('low_score');
  }
  get average_score() {
    return this.number('average_score');
  }
  get high_score() {
    return this.number('high_score');
  }
  /** The line of the batch in which the school admits. */
  get province_score() {
    return this.number('province_score');
  }
  /** How many were admitted. */
  get luqu_num() {
    return this.number('luqu_num');
  }
  /** The rank of the last one admitted. */
  get low_wc() {
    return this.number('low_wc');
  }
  get wc() {
    return this.number('wc');
  }

  get batchName() {
    return this.bkcc + this.batch;
  }
}

export const getBatchScores = query(
  'gaokaov3.get_province_scores.items',
  [ScoreLine],
  gql<ScoreSearch>`
    query getBatchScores(${declared(ofBatches)}) {
      gaokaov3 {
        get_province_scores(mark: "original", ${given(ofBatches)}) {
          items { id average_score batch bkcc high_score kind low_score mark median_score province score year }
        }
      }
    }
  `,
);

export const getSchoolScores = query(
  'gaokaov3.get_school_scores.items',
  [ScoreLine],
  gql<SortedSearch>`
    query getSchoolScores($external_sortby: [InputGaokaoExternalSortby], ${declared(ofSchools)}) {
      gaokaov3 {
        get_school_scores(mark: "original", external_sortby: $external_sortby, ${given(ofSchools)}) {
          items {
            id school year bkcc batch kind low_score high_score average_score luqu_num low_wc province_score
          }
        }
      }
    }
  `,
);

export const getMajorScores = query(
  'gaokaov3.get_major_scores.items',
  [ScoreLine],
  gql<SortedSearch>`
    query getMajorScores($external_sortby: [InputGaokaoExternalSortby], ${declared(ofMajors)}) {
      gaokaov3 {
        get_major_scores(mark: "original", external_sortby: $external_sortby, ${given(ofMajors)}) {
          items {
            average_score average_score_y batch bk_unit_id bkcc detail elective_course_required
            field_of_studies { name { cn en } }
            first_quantile_score fos_list high_score id kind low_score low_wc luqu_num major mark province
            province_school school slug std third_quantile_score year zhaosheng_num
          }
        }
      }
    }
  `,
);

/** Where earlier candidates with the same score or rank were admitted. */
export const getUserScores = query(
  'gaokaov3.get_user_scores.items',
  [ScoreLine],
  gql<ScoreSearch>`
    query getUserScores(${declared(ofCandidates)}) {
      gaokaov3 { get_user_scores(mark: "original", ${given(ofCandidates)}) { items { id school major year } } }
    }
  `,
);

/** Which rank a score means. */
export const getScoreWc = query(
  'gaokaov3.get_score_wc.items',
  [ScoreLine],
  gql<ScoreSearch>`
    query getScoreWc(${declared(ofCandidates)}) {
      gaokaov3 {
        get_score_wc(mark: "original", ${given(ofCandidates)}) {
          items { batch bkcc form kind mark province score wc year }
        }
      }
    }
  `,
);

export interface Batch {
  key: string;
  title: string;
  /** Null for every one. */
  bkcc: string | null;
  batch: string | null;
}

/** The years and batches of which a home province has score lines, in the service's order. */
export const getBatchMatch = query(
  'gaokaov3.get_batch_match.items',
  items => {
    const lines = Array.isArray(items) ? items.map(raw => new ScoreLine(raw)) : [];
    const batches = lines.map(({ bkcc, batch, batchName }) => ({
      key: `${bkcc},${batch}`,
      title: batchName,
      bkcc,
      batch,
    }));
    return {
      years: [...new Set(lines.map(({ year }) => year))],
      batches: [...new Map<string, Batch>(batches.map(one => [one.key, one])).values()],
    };
  },
  gql<{ province: string }>`
    query getBatchMatch($province: String) {
      gaokaov3 { get_batch_match(province: $province, size: 50) { items { batch bkcc province year } } }
    }
  `,
);

const withoutSchools = ['香港', '台湾', '澳门'];

/** The names of the provinces in which schools are searched. */
export const getPlaces = async () =>
  (await getRegions()).flatMap(({ name }) => (name && !withoutSchools.includes(name) ? name : []));
