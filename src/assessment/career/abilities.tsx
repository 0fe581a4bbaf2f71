/*
 * Takes a career run from the knowledge ratings through skills, certificates and ability questions
 * to the making of the report. The first three screens each write their section into the record
 * named by `resultStore.id` and then navigate on, so a failed write keeps the user on the step.
 * The ability questions are saved one at a time, and only their completion is written at the end.
 */
import { NavigationService } from '#/core/navigation';
import { I18n } from '#/i18n/I18n';
import { ChoosingPage } from '../choice/ChoosingPage';
import type { Option } from '../choice/options';
import { RatingPage } from '../choice/RatingPage';
import { certificates, knowledge, skills } from '../choice/trees';
import { Step } from '../frame/Step';
import { QuestionsAhead } from '../questions/QuestionsAhead';
import { ServiceQuestions } from '../questions/ServiceQuestions';
import { writeAssessment } from '../requests';
import { type CareerRun, careerFlow, careerReport, getQuestion, saveAnswer } from './run';

/** What counts for each entry, class by class. */
function byClass<T>(entries: [Option, T][]) {
  // Groups by the key of the parent: `cad` under `mechanical_language`, rated 2, becomes `{
  // mechanical_language: { cad: 2 } }`. An entry without a parent would throw here, so top-level
  // options must not be passed in.
  const classes: Record<string, Record<string, T>> = {};
  for (const [{ key, parent }, value] of entries) {
    const name = parent!.key;
    classes[name] = { ...classes[name], [key]: value };
  }
  return classes;
}

export const CareerKnowledge = ({ resultStore }: CareerRun) => (
  <RatingPage
    flow={careerFlow}
    left={null}
    progress={0.3}
    header={I18n.t.CP_career_knowledge_test_title}
    title={I18n.t.CP_career_choose_proficiency_level}
    options={knowledge}
    ifNone={{
      title: '以上课程都不会吗？',
      message: '请选择你所学专业下的“以上都不清楚”， 再点击“下一步”继续测评哦~~',
    }}
    onDone={async rated => {
      // Courses go out as one flat map from key to level, without their classes, so keys must be
      // unique across the whole tree: of two equal ones the later would win.
      const course = Object.fromEntries(rated.map(([{ key }, level]) => [key, level]));
      const value = { 'data.career_knowledge.is_completed': true, 'data.career_knowledge.course': course };
      await writeAssessment({ id: resultStore.id, value });
      NavigationService.navigate({
        routeName: 'assessment_career_skill_proficiency_select',
        params: { resultStore },
      });
    }}
  />
);

export const CareerSkills = ({ resultStore }: CareerRun) => (
  <RatingPage
    flow={careerFlow}
    left={null}
    progress={0.4}
    header={I18n.t.CP_career_skill_test_title}
    title={I18n.t.CP_career_choose_proficiency_level}
    options={skills}
    onDone={async rated => {
      // The flag shares one object with the classes and comes before them, so a class with the key
      // `is_completed` would overwrite it.
      await writeAssessment({
        id: resultStore.id,
        value: { 'data.skill': { is_completed: true, ...byClass(rated) } },
      });
      NavigationService.navigate({ routeName: 'assessment_career_certification_select', params: { resultStore } });
    }}
  />
);

export const CareerCertificates = ({ resultStore }: CareerRun) => (
  <ChoosingPage
    flow={careerFlow}
    left={null}
    progress={0.5}
    header={I18n.t.CP_career_certification_test_title}
    title={I18n.t.CP_career_choose_certification}
    options={certificates}
    ifNone={{
      title: '没有获得过这些证书吗？',
      message: '请选择“没有获得过以上的资格证书”， 再点击“完成”继续测评哦~~',
    }}
    onDone={async chosen => {
      // Holding a certificate is recorded as `true`. Where the user says they have none, no class
      // is added and the section is just `{ is_completed: true }`.
      const held = byClass(chosen.map(option => [option, true]));
      await writeAssessment({
        id: resultStore.id,
        value: { 'data.career_certificate': { is_completed: true, ...held } },
      });
      NavigationService.navigate({ routeName: 'assessment_ability_preview', params: { resultStore } });
    }}
  />
);

export const AbilityPreview = ({ resultStore }: CareerRun) => (
  <Step flow={careerFlow} left={null} progress={0.6} header={I18n.t.CP_career_ability_test_title}>
    <QuestionsAhead
      onNext={() => NavigationService.navigate({ routeName: 'assessment_career_ability', params: { resultStore } })}
    />
  </Step>
);

/**
 * Questions are read and saved by their index, counted from 0. `saveAnswer` takes texts only,
 * hence the templates around index and choice; the choice is the position of the answer, so the
 * second one goes out as `'1'`.
 */
export const CareerAbility = ({ resultStore }: CareerRun) => {
  const { id } = resultStore;
  return (
    <ServiceQuestions
      flow={careerFlow}
      left={null}
      progress={0.6}
      header={I18n.t.CP_career_ability_test_title}
      read={index => getQuestion(id, index)}
      save={({ key }, index, choice) =>
        saveAnswer({ ceping_id: id, question_index: `${index}`, question_key: key, choice: `${choice}` })
      }
      onDone={async () => {
        // Here `key` names a single path and `value` is what goes there, unlike the calls above,
        // which put the paths into `value`.
        await writeAssessment({ id, key: 'data.ability.is_completed', value: true });
        NavigationService.navigate({
          routeName: 'assessment_career_achievement',
          params: {
            flow: careerFlow,
            parts: ['总体对比评价', '个人能力分析', '最适职业推荐', '职业匹配报告', '个人职业规划'],
            // The answers are already on the service by now, so this only gives the destination.
            // The overseas run's `submission` does its writing at this point instead.
            finish: async () => ({ routeName: 'assessment_career_report', params: careerReport(id) }),
          },
        });
      }}
    />
  );
};
