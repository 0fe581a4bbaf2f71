/*
 * Takes an examinee through an application to one volunteer and sends it at the end. Each form
 * saves its part under `recipient_info` in the own profile and then opens the next screen, passing
 * on only whom the application is for and where it began. The last form reads the saved parts back
 * from the profile and sends them together, so the steps have to be taken in order. After that the
 * forms are left behind and the success page opens.
 */
import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { NavigationService } from '#/core/navigation';
import { sendOnce } from '#/core/sendOnce';
import { useAppState } from '#/core/useAppState';
import { I18n } from '#/i18n/I18n';
import { TextField } from '#/widgets/form/TextField';
import { atMost, required } from '#/widgets/form/useForm';
import { createDialogue } from '../dialogues/queries';
import { FormStep } from '../FormStep';
import { found, HelpList, SearchField } from '../fields';
import { helpNames } from '../labels';
import { offerNotifications } from '../notifications';
import { getVolunteer } from '../queries';
import { ResultPage } from '../ResultPage';

/**
 * Travels unchanged through the route parameters, as each step is a screen of its own. Only the
 * first step may come without `from`.
 */
interface Props {
  /** The account of the volunteer to whom the application goes. */
  uuid: string;
  /** The volunteer's profile. */
  id: string;
  /** The screen with which the application began. */
  from: string;
}

/** The first of three steps. Each saves its part in the own profile, where the next application finds it. */
export function ApplyInfo({ from, ...volunteer }: Omit<Props, 'from'> & Partial<Props>) {
  // Stands in for `from` when the application was opened directly: then it began on this screen.
  const { key } = useRoute();
  const { t } = I18n;
  // A score of 0 counts as not given: it starts as an empty field, and both an empty text and "0"
  // fail the check because `Number` makes 0 of them. "650" is saved as the number 650. The profile
  // keeps only the names of institute and major, so their keys start empty and are dropped again
  // on saving.
  return (
    <FormStep
      page="examinee_gkc2c_background"
      heading={t.c2c_gk_apply_info_title}
      button={t.c2c_gk_next}
      start={({ recipient_info: { score, interest_institute, interest_major } }) => ({
        score: score ? String(score) : '',
        institute: { key: '', name: interest_institute },
        major: { key: '', name: interest_major },
      })}
      checks={{
        score: [text => (Number(text) ? undefined : t.c2c_gk_apply_info_score_empty)],
        institute: [found(t.c2c_gk_apply_info_institute_empty)],
        major: [found(t.c2c_gk_apply_info_major_empty)],
      }}
      options={{ oneFault: true }}
      changes={({ score, institute, major }) => ({
        recipient_info: { interest_major: major.name, interest_institute: institute.name, score: Number(score) },
      })}
      next={() =>
        NavigationService.navigate({ routeName: 'c2c_gk_apply_field', params: { ...volunteer, from: from ?? key } })
      }
    >
      {({ field }) => (
        <>
          <TextField
            label={t.c2c_gk_apply_info_score}
            isRequired
            digits={6}
            placeholder={t.c2c_gk_apply_info_score_prompt}
            {...field('score')}
          />
          <SearchField
            what="university"
            label={t.c2c_gk_apply_info_institute}
            isRequired
            placeholder={t.c2c_gk_apply_info_institute_prompt}
            {...field('institute')}
          />
          <SearchField
            what="major"
            label={t.c2c_gk_apply_info_major}
            isRequired
            placeholder={t.c2c_gk_apply_info_major_prompt}
            {...field('major')}
          />
        </>
      )}
    </FormStep>
  );
}

/**
 * The form's values have the same shape as the stored `field`, so they are read and saved whole.
 * Only `field_key` is checked; `other_field` may stay empty.
 */
export function ApplyField(application: Props) {
  const { t } = I18n;
  return (
    <FormStep
      page="examinee_gkc2c_domain"
      heading={t.c2c_gk_apply_field}
      button={t.c2c_gk_next}
      start={own => own.recipient_info.field}
      checks={{ field_key: [required(t.c2c_gk_field_empty)] }}
      changes={field => ({ recipient_info: { field } })}
      next={() => NavigationService.navigate({ routeName: 'c2c_gk_apply_describe', params: application })}
    >
      {({ field }) => <HelpList names={helpNames.wanted} help={field('field_key')} other={field('other_field')} />}
    </FormStep>
  );
}

export const ApplyDescribe = observer(({ uuid, id, from }: Props) => {
  const { c2cGaokaoState } = useAppState();
  const { t } = I18n;
  // The form holds nothing but `detail`, so its values can be saved as `recipient_info` directly.
  // The limit of 200 appears twice, in the check and in the counter of the field, and both have to
  // change together.
  return (
    <FormStep
      page="examinee_gkc2c_description"
      heading={t.c2c_gk_apply_describe}
      note={t.c2c_gk_apply_describe_tips}
      button={t.c2c_gk_complete}
      options={{ atOnce: true }}
      start={own => ({ detail: own.recipient_info.detail })}
      checks={{ detail: [required(t.c2c_gk_apply_describe_empty), atMost(200, '最多200个字')] }}
      changes={recipient_info => ({ recipient_info })}
      next={async () => {
        // Runs after the save. If the profile can't be loaded, this throws and nothing is sent.
        // The parts are picked by name, so other things kept in `recipient_info` don't go into the
        // application.
        const { detail, field, interest_institute, interest_major, score } = (await c2cGaokaoState.load())
          .recipient_info;
        await sendOnce({
          what: uuid,
          // Gets the `uuid` given as `what`; it is the volunteer's account, not the profile id
          // used for looking below.
          send: volunteer_uuid =>
            createDialogue({
              volunteer_uuid,
              recipient_info: { detail, field, interest_institute, interest_major, score },
            }),
          // Tells from the service whether the application has arrived: a volunteer with the
          // status `applying` gives true, a missing volunteer or status gives false.
          async look() {
            const volunteer = await getVolunteer({ profile_id: id });
            return ['applying', 'to_be_progress'].includes(volunteer?.applying_status ?? '');
          },
          // Who has one already doesn't get here.
          known: false,
          // What `look` returns is already the yes or no that is wanted, so it passes through as
          // it is.
          find: hasApplied => hasApplied,
          place: t.c2c_gk_my_application,
        });
        // Reached only once `sendOnce` has resolved. Nothing waits for the new profile, so the
        // screens change at once.
        c2cGaokaoState.own.refresh();
        // What is done can't be sent again: the way back leads to where the application began.
        NavigationService.goBack(from);
        // Has to come after going back, so that the success page lies directly on the screen where
        // the application began.
        NavigationService.navigate({ routeName: 'c2c_gk_apply_success' });
      }}
    >
      {({ field }) => (
        <TextField multiline counter={200} placeholder={t.c2c_gk_apply_describe_prompt} {...field('detail')} />
      )}
    </FormStep>
  );
});

export function ApplySuccess() {
  const { t } = I18n;
  // Runs once when the page appears. `void` keeps the effect from returning a value, which React
  // would take for a cleanup function.
  useEffect(() => void offerNotifications('recipient'), []);
  return (
    <ResultPage
      page="examinee_gkc2c_success"
      title={t.c2c_gk_apply_success_title}
      text={t.c2c_gk_apply_success_content}
      button={{
        title: t.c2c_gk_success_btn,
        onPress: () => NavigationService.navigate({ routeName: 'c2c_gaokao' }),
      }}
    />
  );
}
