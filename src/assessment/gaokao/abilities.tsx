/*
 * Covers the rated and tested part of a run: university and school knowledge, skills, the
 * abilities, then the tendencies. The steps write their answers into the one store that travels in
 * the route params, then navigate on. The abilities are the exception: they go to the service
 * question by question under a record id, so AbilitiesAhead has to obtain that id before Abilities
 * opens.
 */
import { NavigationService } from '#/core/navigation';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { I18n } from '#/i18n/I18n';
import { Loaded } from '#/widgets/frame/Loaded';
import { grow, type Option } from '../choice/options';
import { RatingPage } from '../choice/RatingPage';
import { knowledge } from '../choice/trees';
import { Step } from '../frame/Step';
import questions from '../options/gaokao-questions.json';
import skillTable from '../options/gaokao-skills.json';
import subjectTable from '../options/gaokao-subjects.json';
import { LocalQuestions } from '../questions/LocalQuestions';
import { QuestionsAhead } from '../questions/QuestionsAhead';
import { ServiceQuestions } from '../questions/ServiceQuestions';
import { frameOf, type GaokaoRun, gaokao } from './run';

/**
 * Both trees are built once, when the module loads, and shared by all runs.
 */
const subjects = grow({ options: subjectTable.subjects }, true);
const skills = grow(skillTable, true);

/**
 * Keeps the key and value of each rated option and drops the rest. Keys may repeat: 其他 rated in
 * two skill groups gives other with 3 and other with 1.
 */
const levels = (rated: [Option, number][]) => rated.map(([{ key }, value]) => ({ key, value }));

/**
 * The kinds swap the page view names of this step and the next: here fos gives gkfos_knowledge,
 * career_gaokao gives gkcareer_fosskill.
 */
export const Knowledge = ({ store }: GaokaoRun) => (
  <RatingPage
    {...frameOf(store, store.kind === 'fos' ? 'knowledge' : 'fosskill')}
    progress={0.2}
    header="高等教育知识测试"
    title="请选择你对高等教育知识掌握的程度"
    options={knowledge}
    onDone={rated => {
      // Assigning replaces the former list, so a pupil who comes back and rates anew leaves no old
      // entries.
      store.answers.fos.advanced_knowledge = levels(rated);
      NavigationService.navigate({ routeName: 'assessment_gaokaofos_general_knowledge_select', params: { store } });
    }}
  />
);

export const GeneralKnowledge = ({ store }: GaokaoRun) => (
  <RatingPage
    {...frameOf(store, store.kind === 'fos' ? 'fosskill' : 'knowledge')}
    progress={0.3}
    header="高中知识测试"
    title="点击符合你的选项"
    options={subjects}
    onDone={rated => {
      store.answers.fos.general_knowledge = levels(rated);
      NavigationService.navigate({
        routeName: 'assessment_gaokaofos_interest_select',
        params: { store, kind: 'skill' },
      });
    }}
  />
);

export const Skills = ({ store }: GaokaoRun) => (
  <RatingPage
    {...frameOf(store, 'skill_mastered')}
    title="你的技能类型是？"
    options={skills}
    onDone={rated => {
      store.answers.fos.skill = levels(rated);
      NavigationService.navigate({
        routeName: 'assessment_gaokaofos_interest_select',
        params: { store, kind: 'certification' },
      });
    }}
  />
);

/** Begins the record on the service, which keeps the abilities. */
export function AbilitiesAhead({ store }: GaokaoRun) {
  const appState = useAppState();
  const { flow, create } = gaokao[store.kind];
  // Going back from the questions and on again reuses this record; only a refresh after a failure
  // asks for another.
  const created = useLoad(create);
  return (
    <Step flow={flow} progress={0.5} header="能力和倾向测试" pageView="gkcareer_abilitystart">
      <Loaded from={created}>
        {_id => (
          <QuestionsAhead
            onNext={() => {
              // Has to happen before navigating, since Abilities reads _id from the store as it
              // renders.
              Object.assign(store.answers.basic, { _id, uuid: appState.uuid });
              NavigationService.navigate({ routeName: 'assessment_gaokaofos_abilities', params: { store } });
            }}
          />
        )}
      </Loaded>
    </Step>
  );
}

export function Abilities({ store }: GaokaoRun) {
  const { flow, getQuestion, saveQuestion } = gaokao[store.kind];
  // Non-null because AbilitiesAhead has stored it; opening this step without that one would send
  // null as the id.
  const id = store.answers.basic._id!;
  return (
    <ServiceQuestions
      flow={flow}
      progress={0.5}
      header={I18n.t.CP_career_ability_test_title}
      pageView={index => `gkceping_ability${index}`}
      count={46}
      read={index => getQuestion({ id, index })}
      save={({ key }, index, choice) => saveQuestion({ id, index, key, choice })}
      onDone={() =>
        NavigationService.navigate({ routeName: 'assessment_gaokaofos_tendency_select', params: { store } })
      }
    />
  );
}

export const Tendencies = ({ store }: GaokaoRun) => (
  <LocalQuestions
    flow={gaokao[store.kind].flow}
    header={I18n.t.CP_career_ability_test_title}
    {...questions.tendency}
    ifNone={{ title: '提示：', message: '请选择你的倾向选项，再点击“下一步”继续测评哦~~' }}
    onDone={answers => {
      // Merges into interest, so the careers and courses given earlier stay beside the tendencies.
      Object.assign(store.answers.fos.interest, answers);
      NavigationService.navigate({ routeName: 'assessment_gaokaofos_basic_info_import', params: { store } });
    }}
  />
);
