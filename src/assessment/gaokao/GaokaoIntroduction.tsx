/*
 * Introduces the two gaokao assessments, which differ in `kind`, in the wording looked up by it,
 * and in the route to resume at. Starting goes through `withAccount`, which gets `start` both as
 * the action and as `onSuccessful`, so either way leads to the same first step.
 */
import { useState } from 'react';
import { NavigationService } from '#/core/navigation';
import { useAppState } from '#/core/useAppState';
import { withAccount } from '#/core/withAccount';
import { Introduction } from '../frame/Introduction';
import { type GaokaoKind, gaokao, newRun } from './run';

interface Props {
  kind: GaokaoKind;
  route: 'assessment_gaokaofos_introduction' | 'assessment_gaokaocareer_introduction';
}

function GaokaoIntroduction({ kind, route }: Props) {
  const appState = useAppState();
  // The initializer makes one run per mounted screen; a new run on each render would lose the
  // answers collected so far.
  const [run] = useState(() => newRun(kind));
  const { flow, word, label, picture } = gaokao[kind];
  // `kind` comes after the spread, so the interest step gets "career" for both assessments,
  // whatever the run holds under that name.
  const start = () =>
    NavigationService.navigate({
      routeName: 'assessment_gaokaofos_interest_select',
      params: { ...run, kind: 'career' },
    });
  return (
    <Introduction
      flow={flow}
      titles={[`高考${word}测评`]}
      blocks={[
        {
          icon: 'you_will_get',
          title: '你将得到：',
          tips: [
            `符合你的高考${word}素养分析报告`,
            `适合就读的高考${word}列表`,
            `为你量身定制的高考${word}发展路径规划`,
          ],
        },
        { icon: 'need_time', title: '所需时间：', tips: ['完成测评大概需要15分钟'] },
      ]}
      picture={picture}
      pageView={`${label}_start`}
      onStart={() => withAccount(appState, start, { onSuccessful: start, resume: { routeName: route } })}
    />
  );
}

export const GaokaoFieldIntroduction = () => (
  <GaokaoIntroduction kind="fos" route="assessment_gaokaofos_introduction" />
);

export const GaokaoCareerIntroduction = () => (
  <GaokaoIntroduction kind="career_gaokao" route="assessment_gaokaocareer_introduction" />
);
