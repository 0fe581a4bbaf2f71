/*
 * Asks what the user is interested in, as the first section of a career run. The fork leads to a
 * choice of either careers or fields of study, and both choosing pages share `send`, differing
 * only in the keys they write under. Either way the run goes on with the education background, so
 * only one of the two pairs of keys is sent on each pass.
 */
import { NavigationService } from '#/core/navigation';
import { I18n } from '#/i18n/I18n';
import { ChoosingPage } from '../choice/ChoosingPage';
import { keysOf, type Option } from '../choice/options';
import { careers, studyFields } from '../choice/trees';
import { Fork } from '../frame/Fork';
import { unsure } from '../frame/hint';
import { writeAssessment } from '../requests';
import { type CareerRun, careerFlow } from './run';

export const CareerInterest = ({ resultStore }: CareerRun) => {
  const { t } = I18n;
  const text = t.CP_career_interest_options;
  // Both ways get the same params, so the run's record is the same whichever is taken.
  const params = { resultStore };
  return (
    <Fork
      flow={careerFlow}
      left={null}
      progress={0.1}
      header={t.CP_career_interest_title}
      title={t.CP_career_interest_make_a_choice}
      ways={[
        { text, bold: t.CP_career_career, to: { routeName: 'assessment_career_interested_career_select', params } },
        {
          text,
          bold: t.CP_career_field_of_study,
          to: { routeName: 'assessment_career_interested_fos_select', params },
        },
      ]}
    />
  );
};

/** Sends what has been chosen: whole classes apart from single entries. */
const send =
  ({ resultStore }: CareerRun, entries: string, classes: string) =>
  async (chosen: Option[]) => {
    // The names passed in become the keys of the section. Two single careers give `{ career_keys:
    // ['actuary', 'statistician'], career_path_keys: [] }`; a list without entries is sent all the
    // same.
    const interest = { [entries]: keysOf(chosen), [classes]: keysOf(chosen, true) };
    const value = { 'data.interest.is_completed': true, 'data.interest': interest };
    // The next step opens only after the write has succeeded.
    await writeAssessment({ id: resultStore.id, value });
    NavigationService.navigate({
      routeName: 'assessment_career_education_background_select',
      params: { resultStore },
    });
  };

export const InterestedCareers = (run: CareerRun) => (
  <ChoosingPage
    flow={careerFlow}
    title={I18n.t.CP_career_choose_interested_career}
    options={careers}
    ifNone={unsure('职业')}
    onDone={send(run, 'career_keys', 'career_path_keys')}
  />
);

export const InterestedFields = (run: CareerRun) => (
  <ChoosingPage
    flow={careerFlow}
    title={I18n.t.CP_career_choose_interested_fos}
    options={studyFields}
    ifNone={unsure('专业')}
    onDone={send(run, 'field_of_study_keys', 'field_of_study_category_keys')}
  />
);
