/*
 * Maps the route names for opportunities, offers, companies, cases and programmes to their
 * screens, and some of them to a path for links. Navigation calls elsewhere use these keys as
 * routeName, so a renamed key must be changed there, too. Each screen is a function that returns
 * the component, which is therefore looked up only when the function is called. With satisfies,
 * the table is checked against Routes but keeps its exact keys for the type system.
 */
import type { Routes } from '#/core/routes';
import { CaseStudyDetail } from './cases/CaseStudyDetail';
import { CaseStudyList, CaseStudySearch, GaokaoCaseStudyList } from './cases/lists';
import { CompanyPage } from './companies/CompanyPage';
import { CompanyList, CompanySearch, IndustryList } from './companies/lists';
import { OpportunityDetail } from './detail/OpportunityDetail';
import { OpportunityNavList } from './list/OpportunityNavList';
import { MyOffers } from './offers/MyOffers';
import { OfferEditing } from './offers/OfferEditing';
import { OfferListPage } from './offers/OfferList';
import { OfferRelated } from './offers/OfferRelated';
import { OfferItemInput, OfferSearch, ProgramForOfferSearch } from './offers/searches';
import { ProgramDetail } from './program/ProgramDetail';
import { HighSchoolProgramList } from './programs/HighSchoolProgramList';
import { ProgramListPage } from './programs/ProgramList';
import { ProgramSearch, ProgramSelectInstituteList } from './programs/ProgramSearch';
import { OpportunitySearch } from './search/OpportunitySearch';
import { TopicBatchAdd } from './topics/TopicBatchAdd';
import { TopicPage } from './topics/TopicPage';

/**
 * A part of a path with a colon becomes a param of that name: program/39 gives programId '39'.
 * Routes without a path are opened by name, and some take params that no link could carry, such as
 * the onSelect function of select_program_list and program_search.
 */
export const opportunityRoutes = {
  opportunity_list: { screen: () => OpportunityNavList, path: 'opportunity_list/:opportunityKindKey' },
  opportunity_detail: { screen: () => OpportunityDetail, path: 'opportunity_detail/:opportunityId' },
  opportunity_search: { screen: () => OpportunitySearch },
  opportunity_topic: { screen: () => TopicPage, path: 'opportunity_topic/:slug' },
  custom_topic_manager: { screen: () => TopicBatchAdd },
  case_study: { screen: () => CaseStudyDetail, path: 'case_study/:caseId' },
  case_study_list: { screen: () => CaseStudyList, path: 'case_study_list' },
  gaokao_case_study: { screen: () => GaokaoCaseStudyList, path: 'gaokao_case_study' },
  case_study_search: { screen: () => CaseStudySearch },
  industry_list: { screen: () => IndustryList },
  company_list: { screen: () => CompanyList },
  company_search: { screen: () => CompanySearch },
  company_detail: { screen: () => CompanyPage },
  offer_list: { screen: () => OfferListPage, path: 'offer_list' },
  offer_search: { screen: () => OfferSearch },
  offer_related: { screen: () => OfferRelated },
  my_offers: { screen: () => MyOffers },
  offer_editing: { screen: () => OfferEditing },
  offer_item_input: { screen: () => OfferItemInput },
  program_for_offer_search: { screen: () => ProgramForOfferSearch },
  program: { screen: () => ProgramDetail, path: 'program/:programId' },
  select_program_list: { screen: () => ProgramListPage },
  high_school_program_list: { screen: () => HighSchoolProgramList },
  program_search: { screen: () => ProgramSearch },
  program_select_institute_list: {
    // The last part may be absent from a link: program_us alone leaves fosKey undefined. This
    // screen only replaces itself with the list of institutes.
    screen: () => ProgramSelectInstituteList,
    path: 'program_select_institute_list/:kind/:fosKey',
  },
} satisfies Routes;
