import type { Routes } from '#/core/routes';
import { CaseStudyDetail } from './cases/CaseStudyDetail';
import { CaseStudyList, CaseStudySearch, GaokaoCaseStudyList } from './cases/lists';
import { CompanyPage } from './companies/CompanyPage';
import { CompanyList, CompanySearch, IndustryList } from './companies/lists';
import { OpportunityDetail } from './detail/OpportunityDetail';
import { OpportunityNavList } from './list/OpportunityNavList';
import { OfferListPage } from './offers/OfferList';
import { ProgramDetail } from './program/ProgramDetail';
import { ProgramListPage } from './programs/ProgramList';
import { ProgramSearch, ProgramSelectInstituteList } from './programs/ProgramSearch';

export const opportunityRoutes = {
  opportunity_list: { screen: () => OpportunityNavList, path: 'opportunity_list/:opportunityKindKey' },
  opportunity_detail: { screen: () => OpportunityDetail, path: 'opportunity_detail/:opportunityId' },
  case_study: { screen: () => CaseStudyDetail, path: 'case_study/:caseId' },
  case_study_list: { screen: () => CaseStudyList, path: 'case_study_list' },
  gaokao_case_study: { screen: () => GaokaoCaseStudyList, path: 'gaokao_case_study' },
  case_study_search: { screen: () => CaseStudySearch },
  industry_list: { screen: () => IndustryList },
  company_list: { screen: () => CompanyList },
  company_search: { screen: () => CompanySearch },
  company_detail: { screen: () => CompanyPage },
  offer_list: { screen: () => OfferListPage, path: 'offer_list' },
  program: { screen: () => ProgramDetail, path: 'program/:programId' },
  select_program_list: { screen: () => ProgramListPage },
  program_search: { screen: () => ProgramSearch },
  program_select_institute_list: {
    screen: () => ProgramSelectInstituteList,
    path: 'program_select_institute_list/:kind/:fosKey',
  },
} satisfies Routes;
