import type { Routes } from '#/core/routes';
import { abroadRoutes } from './abroad/routes';
import { AbilityPreview, CareerAbility, CareerCertificates, CareerKnowledge, CareerSkills } from './career/abilities';
import { CareerBackground } from './career/CareerBackground';
import { CareerIntroduction } from './career/CareerIntroduction';
import { CareerReport } from './career/CareerReport';
import { CareerInterest, InterestedCareers, InterestedFields } from './career/interests';
import { Generation } from './frame/Generation';
import { MajorPicker } from './frame/MajorPicker';
import { ProvinceSelect } from './frame/ProvinceSelect';
import { gaokaoRoutes } from './gaokao/routes';
import { AssessmentHome } from './home/AssessmentHome';
import { scoreRoutes } from './score/routes';

export const assessmentRoutes = {
  assessment_home_list: { screen: () => AssessmentHome },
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
  assessment_select_fos_category: { screen: () => MajorPicker, noSwipe: true },
  assessment_ability_province_select: { screen: () => ProvinceSelect, noSwipe: true },
  ...abroadRoutes,
  ...gaokaoRoutes,
  ...scoreRoutes,
} satisfies Routes;
