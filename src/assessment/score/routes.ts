/*
 * Maps the route names of the score assessment to its screens, from the entry through the forms to
 * the report. The forms navigate by these names, so renaming a key means changing every call that
 * uses it.
 */
import type { Routes } from '#/core/routes';
import { BonusKinds } from './BonusKinds';
import { PreferredKind, PreferredMajors, PreferredProvinces, ScorePreferences } from './preferences';
import { ScoreBasicInfo } from './ScoreBasicInfo';
import { ScoreEntry } from './ScoreEntry';
import { ScoreBonuses, ScoreRecruitments } from './ScoreExtras';
import { ScoreOrigin } from './ScoreOrigin';
import { ScoreReport } from './ScoreReport';

/**
 * All but the entry turn off the swipe. Each screen is wrapped in a function, so its component is
 * looked up only when that function is called. The satisfies check holds the table to Routes while
 * keeping the exact keys in its type.
 */
export const scoreRoutes = {
  assessment_fenshu_index: { screen: () => ScoreEntry },
  assessment_fenshu_shengyuandi: { screen: () => ScoreOrigin, noSwipe: true },
  assessment_fenshu_basic_info: { screen: () => ScoreBasicInfo, noSwipe: true },
  assessment_fenshu_zizhuzhaosheng: { screen: () => ScoreRecruitments, noSwipe: true },
  assessment_fenshu_jiafenxiang: { screen: () => ScoreBonuses, noSwipe: true },
  assessment_fenshu_jiafen_items: { screen: () => BonusKinds, noSwipe: true },
  assessment_fenshu_preference: { screen: () => ScorePreferences, noSwipe: true },
  assessment_fenshu_preferred_province: { screen: () => PreferredProvinces, noSwipe: true },
  assessment_fenshu_preferred_fos: { screen: () => PreferredMajors, noSwipe: true },
  assessment_fenshu_preferred_kind: { screen: () => PreferredKind, noSwipe: true },
  assessment_fenshu_report: { screen: () => ScoreReport, noSwipe: true },
} satisfies Routes;
