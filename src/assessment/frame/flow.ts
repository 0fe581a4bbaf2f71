import { Alert } from 'react-native';
import { Analytics } from '#/core/Analytics';
import { NavigationService } from '#/core/navigation';
import { UMShare } from '#/core/UMShare';
import { I18n, type MessageKey } from '#/i18n/I18n';
import { ActionSheet } from '#/widgets/pickers/ActionSheet';
import { assessmentShare } from './assessmentShares';

/**
 * What all screens of one assessment have in common. An assessment is a chain of screens, each a record over one of the
 * kinds beside this file; the run's answers go from screen to screen as a route parameter.
 */
export interface Flow {
  /** Of the bar. */
  title: string;
  /** As which it is shared. */
  kind: string;
  /** What the user is told before leaving. */
  warning: MessageKey;
  /** Counts who leaves by the menu. */
  leaveEvent?: string;
}

/** The screens through which one enters an assessment. */
const entries = [
  'assessment_career_introduction',
  'assessment_gaokaofos_introduction',
  'assessment_gaokaocareer_introduction',
  'assessment_overseas_introduction',
  'assessment_fenshu_index',
  'assessment_fenshu_report',
  'assessment_fenshu_shengyuandi',
];

const isAssessment = (routeName: string) => routeName.startsWith('assessment_') && routeName !== 'assessment_home_list';

/** Closes the running assessment, or the report that was opened by itself. */
export function leaveAssessment() {
  const open = NavigationService.getRoutes().reverse();
  const outside = open.findIndex(({ routeName }) => !isAssessment(routeName));
  const entry = open.slice(0, outside).find(({ routeName }) => entries.includes(routeName));
  NavigationService.goBack(entry?.key);
}

/** Of a list of screens the one from which the assessments were opened: their own list, or what stands before the first. */
export function getAssessmentStartRoute<R extends { id?: string; key?: string }>(routes: R[]): R | undefined {
  for (const [index, route] of routes.entries()) {
    const name = route.id || route.key;
    if (name === 'assessment_home_list') return route;
    if (index && name?.startsWith('assessment')) return routes[index - 1];
  }
  return undefined;
}

/** What "更多" offers on each step. */
export function showMenu({ kind, warning, leaveEvent }: Flow, uuid: string) {
  const { t } = I18n;
  const content = assessmentShare(uuid, kind);
  const leave = () => {
    Analytics.sendGAIEvent('button', 'click', leaveEvent);
    leaveAssessment();
  };
  ActionSheet.choose([
    { text: t.share, destructive: true, run: () => content && UMShare.shareboard(content) },
    {
      text: t.leave,
      run: () =>
        Alert.alert(t.do_you_really_want_to_close_assessment, t[warning], [
          { text: t.assessment_quit, onPress: leave },
          { text: t.assessment_continue },
        ]),
    },
  ]);
}
