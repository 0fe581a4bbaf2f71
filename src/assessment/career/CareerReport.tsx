/*
 * Shows the career report at the address from the route params; closing and going back share one
 * event.
 */
import { Report, type ReportAddress } from '../frame/Report';

export const CareerReport = ({ urlConfig }: ReportAddress) => (
  <Report
    urlConfig={urlConfig}
    title="职业测评报告"
    share="career"
    isFinished
    pages={['QA', 'FieldOfStudy', 'Institute', 'Opportunity', 'Course', 'Career']}
    leaveEvents={{ close: 'career_leave', back: 'career_leave' }}
  />
);
