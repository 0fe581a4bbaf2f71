/*
 * Maps the route names of the career assessment to their screens, listed in the order of a run.
 * The introduction creates the record, and the steps hand its id on as `resultStore`. `Generation`
 * gets `flow`, `parts` and `finish` instead, and the report gets `urlConfig`.
 */
import type { Routes } from '#/core/routes';
import { Generation } from '../frame/Generation';
import { AbilityPreview, CareerAbility, CareerCertificates, CareerKnowledge, CareerSkills } from './abilities';
import { CareerBackground } from './CareerBackground';
import { CareerIntroduction } from './CareerIntroduction';
import { CareerReport } from './CareerReport';
import { CareerInterest, InterestedCareers, InterestedFields } from './interests';

/**
 * The steps navigate by these keys, so a renamed one must be changed in their calls as well. Each
 * `screen` is a function, so the component is looked up when it is called, not while the table is
 * built.
 */
export const careerRoutes = {
  assessment_career_introduction: { screen: () => CareerIntroduction, noSwipe: true },
  assessment_career_interest_select: { screen: () => CareerInterest, noSwipe: true },
  assessment_career_interested_career_select: { screen: () => InterestedCareers, noSwipe: true },
  assessment_career_interested_fos_select: { screen: () => InterestedFields, noSwipe: true },
  assessment_career_education_background_select: { screen: () => CareerBackground, noSwipe: true },
  assessment_career_knowledge_proficiency_select: { screen: () => CareerKnowledge, noSwipe: true },
  assessment_career_skill_proficiency_select: { screen: () => CareerSkills, noSwipe: true },
  assessment_career_certification_select: { screen: () => CareerCertificates, noSwipe: true },
  assessment_ability_preview: { screen: () => AbilityPreview, noSwipe: true },
  assessment_career_ability: { screen: () => CareerAbility, noSwipe: true },
  assessment_career_achievement: { screen: () => Generation, noSwipe: true },
  assessment_career_report: { screen: () => CareerReport, noSwipe: true },
} satisfies Routes;
