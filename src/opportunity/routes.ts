import type { Routes } from '#/core/routes';
import { CaseStudyDetail } from './cases/CaseStudyDetail';
import { CaseStudyList, CaseStudySearch, GaokaoCaseStudyList } from './cases/lists';
import { OpportunityNavList } from './list/OpportunityNavList';

export const opportunityRoutes = {
  opportunity_list: { screen: () => OpportunityNavList, path: 'opportunity_list/:opportunityKindKey' },
  case_study: { screen: () => CaseStudyDetail, path: 'case_study/:caseId' },
  case_study_list: { screen: () => CaseStudyList, path: 'case_study_list' },
  gaokao_case_study: { screen: () => GaokaoCaseStudyList, path: 'gaokao_case_study' },
  case_study_search: { screen: () => CaseStudySearch },
} satisfies Routes;
