/*
 * Maps the route names of the gaokao assessments to their screens. Both kinds walk through the
 * same steps, so the introductions and reports have a route for each kind, while the steps between
 * are registered once. Don't read the kind from a route's name: the steps find it in the store
 * that their params carry, and the report gets it as a param of its own.
 */
import type { Routes } from '#/core/routes';
import { Abilities, AbilitiesAhead, GeneralKnowledge, Knowledge, Skills, Tendencies } from './abilities';
import { GaokaoBackground } from './GaokaoBackground';
import { GaokaoGeneration } from './GaokaoGeneration';
import { GaokaoCareerIntroduction, GaokaoFieldIntroduction } from './GaokaoIntroduction';
import { GaokaoReport } from './GaokaoReport';
import { Awards, Courses, Declaration, InterestingCareers } from './interests';

/**
 * The functions look up their component only when called. Using satisfies checks the entries
 * against Routes but keeps the exact route names in the type.
 */
export const gaokaoRoutes = {
  assessment_gaokaofos_introduction: { screen: () => GaokaoFieldIntroduction, noSwipe: true },
  assessment_gaokaocareer_introduction: { screen: () => GaokaoCareerIntroduction, noSwipe: true },
  assessment_gaokaofos_interest_select: { screen: () => Declaration, noSwipe: true },
  assessment_gaokaofos_career_select: { screen: () => InterestingCareers, noSwipe: true },
  assessment_gaokaofos_course_select: { screen: () => Courses, noSwipe: true },
  assessment_gaokaofos_knowledge_select: { screen: () => Knowledge, noSwipe: true },
  assessment_gaokaofos_general_knowledge_select: { screen: () => GeneralKnowledge, noSwipe: true },
  assessment_gaokaofos_skill_select: { screen: () => Skills, noSwipe: true },
  assessment_gaokaofos_certification_select: { screen: () => Awards, noSwipe: true },
  assessment_gaokaofos_abilities_introduction: { screen: () => AbilitiesAhead, noSwipe: true },
  assessment_gaokaofos_abilities: { screen: () => Abilities, noSwipe: true },
  assessment_gaokaofos_tendency_select: { screen: () => Tendencies, noSwipe: true },
  assessment_gaokaofos_basic_info_import: { screen: () => GaokaoBackground, noSwipe: true },
  assessment_gaokaocareer_achievement: { screen: () => GaokaoGeneration, noSwipe: true },
  assessment_gaokaofos_report: { screen: () => GaokaoReport, noSwipe: true },
  assessment_gaokaocareer_report: { screen: () => GaokaoReport, noSwipe: true },
} satisfies Routes;
