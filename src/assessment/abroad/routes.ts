/*
 * Maps the route names of the overseas assessment to their screens. The steps navigate by these
 * names and pass `kind` and `resultStore` on as params, so a name changed here must change in
 * those calls too.
 */
import type { Routes } from '#/core/routes';
import { Generation } from '../frame/Generation';
import { AbroadIntroduction } from './AbroadIntroduction';
import { AbroadReport } from './AbroadReport';
import { AbroadScores } from './AbroadScores';
import { AbroadBackground, AbroadQuestions, TargetField } from './steps';

/**
 * `satisfies` checks the table against `Routes` while its type keeps the literal names.
 */
export const abroadRoutes = {
  assessment_overseas_introduction: {
    screen: () => AbroadIntroduction,
    path: 'assessment_overseas_introduction/:kind',
    noSwipe: true,
  },
  assessment_overseas_target_fos: { screen: () => TargetField, noSwipe: true },
  assessment_overseas_qa: { screen: () => AbroadQuestions, noSwipe: true },
  assessment_overseas_userinfo: { screen: () => AbroadBackground, noSwipe: true },
  assessment_overseas_score: { screen: () => AbroadScores, noSwipe: true },
  assessment_overseas_achievement: { screen: () => Generation, noSwipe: true },
  assessment_overseas_report: { screen: () => AbroadReport, noSwipe: true },
} satisfies Routes;
