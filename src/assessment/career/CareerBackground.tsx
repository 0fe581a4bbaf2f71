/*
 * Collects school, major, degree and job-hunting time in one form, and writes them as the basic
 * section of the run's record. The submit handler runs the write first and navigates to the
 * knowledge step afterwards. It passes `resultStore` on unchanged, because the answers live in the
 * record on the service and the later steps need only its id.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { type School, SchoolField } from '#/cards/SchoolField';
import { NavigationService } from '#/core/navigation';
import { I18n } from '#/i18n/I18n';
import { PickField } from '#/widgets/form/PickField';
import { required, useForm } from '#/widgets/form/useForm';
import type { SingleOptionClass } from '#/widgets/pickers/options';
import { MajorField } from '../frame/MajorField';
import { NextBar, Step } from '../frame/Step';
import education from '../options/education.json';
import { writeAssessment } from '../requests';
import { type CareerRun, careerFlow } from './run';

/**
 * Every field is optional because the form starts out empty. The assertions in the submit handler
 * lean on the `required` rules.
 */
interface Background {
  school?: School;
  major?: SingleOptionClass;
  degree?: string;
  time?: string;
}

/** Where and what the user studies, and how soon they want to work. */
export function CareerBackground({ resultStore }: CareerRun) {
  const form = useForm<Background>(
    {},
    {
      school: [required('请选择正确的学校')],
      major: [required('请选择正确的专业')],
      degree: [required('请选择正确的学历')],
      time: [required('请选择正确的就业时间')],
    },
    async ({ school, major, degree, time }) => {
      // The school is sent by its slug and the major by its key, while degree and time are already
      // plain strings. A doctorate, for example, goes out as `current_xueli: 'phd'`.
      const background = {
        current_school: school!.slug,
        current_major: major!.key,
        current_xueli: degree,
        how_long_will_hunt_for_job: time,
      };
      // Awaited so that a failed write does not lead on to the next step with this section
      // missing. The flag and the answers go in one call, under two dotted paths.
      await writeAssessment({
        id: resultStore.id,
        value: { 'data.basic.is_completed': true, 'data.basic.user_info_career_ceping': background },
      });
      NavigationService.navigate({
        routeName: 'assessment_career_knowledge_proficiency_select',
        params: { resultStore },
      });
    },
  );
  return (
    <Step
      flow={careerFlow}
      left={null}
      progress={0.2}
      header={I18n.t.CP_career_education_background}
      busy={form.busy}
      bar={<NextBar onPress={form.submit} />}
    >
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.form}>
        <SchoolField
          searchType="overseas-assessment"
          label="就读学校"
          placeholder="请输入你的就读学校"
          {...form.field('school')}
        />
        <MajorField
          label="目前就读专业"
          placeholder="请选择目前就读专业"
          categories={education.majors}
          {...form.field('major')}
        />
        <PickField
          label="目前学历"
          placeholder="请选择你目前的学历"
          options={education.degrees}
          {...form.field('degree')}
        />
        <PickField
          label="还多久找工作"
          placeholder="请选择时间段"
          options={education.jobHuntTimes}
          {...form.field('time')}
        />
      </ScrollView>
    </Step>
  );
}

const styles = StyleSheet.create({ form: { gap: 10, paddingTop: 20, paddingHorizontal: 30, paddingBottom: 40 } });
