/*
 * Ties the route names of the rankings and score line screens to their components, and gives some
 * of them a path by which a link can reach them.
 */
import type { Routes } from '#/core/routes';
import { CandidateInfo } from './lookup/CandidateInfo';
import { ScorelineIndex } from './lookup/ScorelineIndex';
import { ScorelineTabs } from './lookup/ScorelineTabs';
import { Disclaimer } from './rankings/Disclaimer';
import { RankingList } from './rankings/RankingList';
import { RankingSearch } from './rankings/RankingSearch';
import { RankingStatement } from './rankings/RankingStatement';
import { RankingsHome } from './rankings/RankingsHome';

/**
 * Segments with a colon become the parameters of the screen:
 * `ranking_list/institute/five_year_salary` sets `kind` and `rankingKey`. Renaming either means
 * changing the screen that reads it too.
 */
export const scorelineRoutes = {
  rankings: { screen: () => RankingsHome, path: 'rankings' },
  ranking_list: { screen: () => RankingList, path: 'ranking_list/:kind/:rankingKey' },
  ranking_search: { screen: () => RankingSearch },
  ranking_statement: { screen: () => RankingStatement },
  disclaimer: { screen: () => Disclaimer },
  scoreline_index: { screen: () => ScorelineIndex, path: 'scoreline' },
  scoreline_basic_info: { screen: () => CandidateInfo },
  scoreline_tab: { screen: () => ScorelineTabs },
} satisfies Routes;
