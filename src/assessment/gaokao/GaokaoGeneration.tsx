/*
 * Shows the generating screen for a run whose answers have been sent, then leads to its report.
 * `finish` makes no request itself: it only builds the route from the kind and the `_id` in the
 * basic answers, which must be set by then.
 */
import { I18n } from '#/i18n/I18n';
import { RightItem } from '#/widgets/frame/barItems';
import { leaveAssessment } from '../frame/flow';
import { Generation } from '../frame/Generation';
import { frameOf, type GaokaoRun, gaokao, gaokaoReport } from './run';

export function GaokaoGeneration({ store }: GaokaoRun) {
  const { kind, answers } = store;
  const { flow, word } = gaokao[kind];
  return (
    <Generation
      {...frameOf(store, 'loadingpage')}
      flow={{ ...flow, title: `${word}测评` }}
      // All has been sent: there is nothing to warn of.
      right={<RightItem titleContent={{ title: I18n.t.more }} handler={leaveAssessment} />}
      parts={['总体对比评价', '个人能力分析', `最适高考${word}推荐`, `高考${word}匹配报告`, `个人高考${word}规划`]}
      finish={async () => ({
        routeName: 'assessment_gaokaofos_report',
        params: gaokaoReport(kind, answers.basic._id!),
      })}
    />
  );
}
