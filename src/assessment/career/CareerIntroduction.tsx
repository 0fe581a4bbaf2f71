/*
 * Presents the career assessment and starts a run. The start button creates a record on the
 * service, and its id goes to the first step in `resultStore`. Each start makes a new record; if
 * creating it fails, nothing is opened.
 */
import { NavigationService } from '#/core/navigation';
import { Introduction } from '../frame/Introduction';
import { createAssessment } from '../requests';
import { careerFlow } from './run';

async function start() {
  const resultStore = { id: await createAssessment('career'), kind: 'career' };
  NavigationService.navigate({ routeName: 'assessment_career_interest_select', params: { resultStore } });
}

export const CareerIntroduction = () => (
  <Introduction
    flow={careerFlow}
    titles={['职业测评']}
    blocks={[
      {
        icon: 'you_will_get',
        title: '你将得到：',
        tips: ['符合你的个人职业素养分析报告', '适合你的职业列表推荐', '为你量身定制的职业发展路径规划'],
      },
      { icon: 'need_time', title: '所需时间：', tips: ['完成测评大概需要15分钟'] },
    ]}
    picture="career_index"
    onStart={start}
  />
);
