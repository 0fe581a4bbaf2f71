/*
 * Asks for province and division, the last answers of a run, then sends the whole run and moves on
 * to the screen that makes the report. The answers live in the `store` that is passed from screen
 * to screen, and this step adds to them in place.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { NavigationService } from '#/core/navigation';
import { formProvinces } from '#/data/content/regions';
import { I18n } from '#/i18n/I18n';
import { PickField } from '#/widgets/form/PickField';
import { required, useForm } from '#/widgets/form/useForm';
import { NextBar, Step } from '../frame/Step';
import { divisions } from '../options/gaokao-questions.json';
import { frameOf, type GaokaoRun, gaokao } from './run';

const provinces = formProvinces.map(({ key, name }) => ({ key, title: name }));

/** Where the pupil sits the exam. With that all answers go to the service. */
export function GaokaoBackground({ store }: GaokaoRun) {
  const { kind, answers } = store;
  // Both fields start empty and are required, which is what the `!` in the submit handler relies
  // on.
  const form = useForm<{ location?: string; division?: string }>(
    {},
    { location: [required('请选择正确的地区')], division: [required('请选择正确的文理')] },
    async ({ location, division }) => {
      answers.basic.user_info = { location: location!, division: division! };
      // Awaited so that the next screen opens only once the answers have been sent; if this
      // rejects, the user stays on this step.
      await gaokao[kind].update({ data: answers });
      NavigationService.navigate({ routeName: 'assessment_gaokaocareer_achievement', params: { store } });
    },
  );
  return (
    <Step
      {...frameOf(store, 'background')}
      progress={0.99}
      header={I18n.t.CP_career_education_background}
      busy={form.busy}
      bar={<NextBar onPress={form.submit} />}
    >
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.form}>
        <PickField label="所在地区" placeholder="请选择省份" options={provinces} {...form.field('location')} />
        <PickField label="文理" placeholder="请选择文理" options={divisions} {...form.field('division')} />
      </ScrollView>
    </Step>
  );
}

const styles = StyleSheet.create({ form: { paddingHorizontal: 30, paddingVertical: 40 } });
