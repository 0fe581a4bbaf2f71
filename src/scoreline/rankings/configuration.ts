import type { Scene } from '#/core/UserState';
import { I18n, message } from '#/i18n/I18n';
import { getRankings } from './queries';
import { entryKey, type RankingKind } from './rankingTable';

/** A titled text of the page that explains a list. */
export interface Section {
  title?: string;
  content: string;
  /** Stands under it in small letters. */
  tips?: string;
}

export interface ConfiguredRanking {
  /** The entry key. */
  key: string;
  title: string;
  kind: RankingKind;
  categories: string[];
  statement: Section[];
}

/** All rankings that the service offers, in the language of the moment. */
export async function getConfiguredRankings(): Promise<ConfiguredRanking[]> {
  const rankings = await getRankings({ filter: 'all', kind: 'all', data_size: 0 });
  const { ranking_description, ranking_intro } = I18n.t;
  return rankings.map(({ key, kind, name, filter, description, intro }) => ({
    key: entryKey(key, kind),
    title: name,
    kind,
    categories: filter,
    statement: [
      { title: ranking_description, content: description },
      { title: ranking_intro, content: intro },
    ],
  }));
}

/** In the order of the filters. Those with an aim concern only who has it. */
const categories: [key: string, aim?: Scene][] = [
  ['ncee', 'college_entrance_examination'],
  ['undergraduate_abroad', 'undergraduate_abroad'],
  ['domestic_graduate', 'domestic_graduate'],
  ['graduate_abroad', 'graduate_abroad'],
  ['curriculum'],
  ['research_training'],
  ['industry_training', 'career'],
  ['entrepreneurship_training', 'career'],
  ['campus_life'],
  ['research'],
  ['industry', 'career'],
  ['service', 'career'],
  ['entrepreneurship', 'career'],
];

const isForOthers = (aim: Scene | undefined, scene: Scene = 'college_entrance_examination') =>
  aim !== undefined && aim !== scene;

/** The categories that concern only other users. */
export const excludedCategories = (scene: Scene | undefined) =>
  categories.filter(([, aim]) => isForOthers(aim, scene)).map(([key]) => key);

/** The user's categories, each with its rankings. */
export const categoriesOf = (rankings: ConfiguredRanking[], scene: Scene | undefined) =>
  categories
    .filter(([, aim]) => !isForOthers(aim, scene))
    .map(([key]) => ({
      key,
      title: message('ranking_', key) ?? key,
      next: rankings.filter(ranking => ranking.categories.includes(key)),
    }))
    .filter(category => category.next.length);
