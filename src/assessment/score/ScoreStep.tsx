import type { ComponentProps } from 'react';
import type { Flow } from '../frame/flow';
import { ShareAssessment } from '../frame/ShareAssessment';
import { Step } from '../frame/Step';

/** Each form has a title of its own. */
export const scoreFlow = (title: string): Flow => ({
  title,
  kind: 'gaokao',
  warning: 'quit_ceping_will_not_save_data',
  leaveEvent: 'gkfos_leave',
});

/** The frame of the forms: one can share them, but leaves by going back. */
export const ScoreStep = ({ title, ...step }: Omit<ComponentProps<typeof Step>, 'flow'> & { title: string }) => (
  <Step flow={scoreFlow(title)} right={<ShareAssessment kind="gaokao" />} {...step} />
);
