/*
 * Gathers the answers of an overseas run on three screens: the field applied for, the questions,
 * and the present studies. Each screen takes `resultStore` from its params, adds its own part to a
 * copy and navigates on with that copy; no answers are written to the service here. The copies are
 * shallow, so a `draft` object in the record stays one and the same for the steps that follow.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { type School, SchoolField } from '#/cards/SchoolField';
import { Analytics } from '#/core/Analytics';
import { NavigationService } from '#/core/navigation';
import { required, useForm } from '#/widgets/form/useForm';
import type { SingleOptionClass } from '#/widgets/pickers/options';
import { MajorField } from '../frame/MajorField';
import { NextBar, Step } from '../frame/Step';
import fields from '../options/overseas-fields.json';
import { LocalQuestions } from '../questions/LocalQuestions';
import { QuestionView } from '../questions/QuestionView';
import { type AbroadRun, flowOf, overseasQuestionSets, targetsFor } from './run';

const TARGET = '你想申请的专业是';

/** The category, then the field of the degree applied for. */
export function TargetField({ kind, resultStore }: AbroadRun) {
  // The initializer runs on the first render only, so a later change of `kind` would not filter
  // the categories again.
  const [categories] = useState(() => targetsFor(kind));
  const [chosen, choose] = useState<string>();
  // Undefined until a category is opened. That one value decides the whole view below: categories
  // or fields as options, `open` or `goOn` as handler, 0.07 or 0.15 as progress, and whether there
  // is a way back.
  const category = categories.find(({ key }) => key === chosen);
  function open(key: string) {
    choose(key);
    Analytics.sendGAIView(`us${kind}_fos2`);
  }
  function goOn(key: string) {
    // `goOn` is the handler only while a category is open, which is why the assertions hold.
    // Comparing with `true` makes a category without an `art` mark count as false.
    const target = {
      targetFieldOfStudy: { categoryKey: category!.key, key },
      isArtTargetFieldOfStudy: category!.art === true,
    };
    NavigationService.navigate({
      routeName: 'assessment_overseas_qa',
      params: { kind, resultStore: { ...resultStore, ...target } },
    });
  }
  return (
    <QuestionView
      flow={flowOf(kind)}
      left={null}
      progress={category ? 0.15 : 0.07}
      question={{ key: category?.key ?? '', title: TARGET, options: category?.options ?? categories }}
      picked={[]}
      onPick={category ? goOn : open}
      onPrevious={category && (() => choose(undefined))}
    />
  );
}

/**
 * Undergraduates go straight to the scores, since `transOptionsToResultParams` leaves the
 * institute and both fields of study out for them.
 */
export function AbroadQuestions({ kind, resultStore }: AbroadRun) {
  // The kind is read from `resultStore` here, together with the art mark set by `TargetField`, and
  // not from the `kind` prop.
  const [{ questions, ...progress }] = useState(() => overseasQuestionSets(resultStore));
  return (
    <LocalQuestions
      flow={flowOf(kind)}
      left={null}
      questions={questions}
      {...progress}
      onDone={answers =>
        NavigationService.navigate({
          routeName: kind === 'undergraduate' ? 'assessment_overseas_score' : 'assessment_overseas_userinfo',
          params: { kind, resultStore: { ...resultStore, qa: answers as Record<string, string> } },
        })
      }
    />
  );
}

/** Where and what the user studies. */
export function AbroadBackground({ kind, resultStore }: AbroadRun) {
  const form = useForm(
    {
      institute: undefined as School | undefined,
      major: undefined as SingleOptionClass | undefined,
    },
    { institute: [required('请填写正确的学校')], major: [required('请填写正确的专业')] },
    ({ institute, major }) => {
      // `privious` holds the option picked before the major, its category. The service takes
      // category and field as two separate keys.
      const currentFieldOfStudy = { categoryKey: major!.privious!.key, key: major!.key };
      NavigationService.navigate({
        routeName: 'assessment_overseas_score',
        params: { kind, resultStore: { ...resultStore, institute, currentFieldOfStudy } },
      });
    },
  );
  return (
    <Step
      flow={flowOf(kind)}
      left={null}
      progress={0.85}
      header="请填写你的背景信息"
      bar={<NextBar onPress={form.submit} onPrevious={() => NavigationService.goBack()} />}
    >
      <ScrollView contentContainerStyle={styles.form}>
        <SchoolField
          searchType="overseas-assessment"
          label="就读学校"
          placeholder="请选择你的学校"
          {...form.field('institute')}
        />
        <MajorField
          label="所在专业"
          placeholder="请选择你的专业"
          categories={fields.current}
          {...form.field('major')}
        />
      </ScrollView>
    </Step>
  );
}

const styles = StyleSheet.create({ form: { padding: 30 } });
