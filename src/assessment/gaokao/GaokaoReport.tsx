/*
 * Frames the report at urlConfig for one kind, whose entry in gaokao supplies the title's word and
 * the prefix of both event names.
 */
import { Report, type ReportAddress } from '../frame/Report';
import { type GaokaoKind, gaokao } from './run';

export function GaokaoReport({ kind, urlConfig }: ReportAddress & { kind: GaokaoKind }) {
  const { word, label } = gaokao[kind];
  return (
    <Report
      urlConfig={urlConfig}
      title={`${word}测评报告`}
      share={kind}
      pages={['QA', 'FieldOfStudy', 'AssessmentFenshu', 'Career']}
      leaveEvents={{ close: `${label}_leave` }}
      pageView={`${label}_report`}
    />
  );
}
