import { makeAutoObservable, observableShallow, runInAction } from 'mobx';
import { Querier } from '#/core/Querier';
import { once } from '#/core/requests';
import { storedJSON } from '#/core/stored';
import { getMajorsForFilterUp } from '#/data/content/fos/majors';
import { getBatchMatch, getPlaces, type ScoreSearch } from './queries';

/** What every look-up needs to know of the candidate. */
export interface Candidate {
  /** Arts or science. */
  kind: string;
  originPlace: string;
}
const stored = storedJSON<Partial<Candidate>>('scoreline_basic_info');

export type TabKey = 'batch' | 'school' | 'major' | 'tftw';

export interface Filters {
  asked: ScoreSearch;
  /** What the user has chosen, as the filters show it. */
  chosen: {
    batch?: string;
    /** Null for all of them. */
    year?: number | null;
    /** A province or a school. */
    place?: string;
    major?: { key: string; title: string };
    lowest?: string;
    highest?: string;
  };
}

export const changed = ({ asked, chosen }: Filters, ask: ScoreSearch, choice: Filters['chosen'] = {}): Filters => ({
  asked: { ...asked, ...ask },
  chosen: { ...chosen, ...choice },
});

/** For which school or major the look-up was opened. */
export interface Subject {
  slug?: string;
  major?: string;
}

/** Until the user chooses a year it is the last one. Batches and the lines of one school are compared over the years. */
function withYear(tab: TabKey, asked: ScoreSearch, chosen: Filters['chosen'] = {}): Filters {
  const isCompared = tab === 'batch' || (tab === 'school' && asked.slug);
  const { year = isCompared ? undefined : new Date().getFullYear() - 1 } = chosen;
  return { asked: { ...asked, year }, chosen };
}

function startingFilters({ slug, major }: Subject = {}): Record<TabKey, Filters> {
  const school = { province_school: slug ? null : '', ...(slug && { slug }) };
  return {
    batch: withYear('batch', {}),
    school: withYear('school', school),
    major: withYear('major', { ...school, ...(major && { major }) }),
    tftw: withYear('tftw', {}),
  };
}

const anyBatch = { bkcc: null, batch: null };
const anyScore = { ...anyBatch, low_score: null, high_score: null };

/** Once filters were confirmed or reset, a search also names those that nothing was chosen for. */
const unchosen: Record<TabKey, ScoreSearch> = {
  batch: anyBatch,
  school: anyScore,
  major: { ...anyScore, major: null, school: null, slug: null, fos_list: null },
  tftw: { score: null, wc: null },
};

/** One visit to the look-up of score lines. Only the candidate outlives it. */
export class ScorelineStore {
  kind = '';
  originPlace = '';
  /** A confirmed choice replaces its tab's filters, also by equal ones: the tab then searches again. */
  readonly filters: Record<TabKey, Filters>;
  readonly offered = new Querier(getBatchMatch);
  readonly getPlaces = once(getPlaces);
  readonly getMajors = once(getMajorsForFilterUp);

  constructor(subject: Subject) {
    this.filters = startingFilters(subject);
    makeAutoObservable(
      this,
      { filters: observableShallow, offered: false, getPlaces: false, getMajors: false },
      { autoBind: true },
    );
  }

  /** Resolves with whether the candidate is known from an earlier visit. */
  async recall(): Promise<boolean> {
    const { kind, originPlace } = (await stored.read()) ?? {};
    if (!kind || !originPlace) return false;
    runInAction(() => Object.assign(this, { kind, originPlace }));
    return true;
  }

  /** The filters of one province say nothing in another. */
  async remember({ kind, originPlace }: Candidate) {
    await stored.write({ kind, originPlace });
    runInAction(() => {
      if (this.originPlace && originPlace !== this.originPlace) {
        const unused = startingFilters();
        for (const tab of Object.keys(unused) as TabKey[]) this.choose(tab, unused[tab]);
      }
      Object.assign(this, { kind, originPlace });
    });
  }

  choose(tab: TabKey, { asked, chosen }: Filters) {
    this.filters[tab] = withYear(tab, { ...unchosen[tab], ...asked }, chosen);
  }
}
