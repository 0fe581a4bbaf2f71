/*
 * Holds the two forms of the sign-up, which also serve to change the same data later. `FormStep`
 * does the work in both: `start` fills the form from the stored profile, `checks` guard it,
 * `changes` shapes what is sent, and `next` opens what follows. The first form hands its own
 * screen key to the second as `from`, or an empty text for a new volunteer. That one value then
 * decides the label of the button and whether the second form goes back or welcomes.
 */
import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { NavigationService } from '#/core/navigation';
import { useAppState } from '#/core/useAppState';
import { I18n } from '#/i18n/I18n';
import { PickField } from '#/widgets/form/PickField';
import { required } from '#/widgets/form/useForm';
import { ContactFields, contact, HomeFields, NameField, person } from '../basics';
import { FormStep } from '../FormStep';
import { found, SearchField } from '../fields';
import { addLabel } from '../queries';

/**
 * Both ends of the list are included, so this year can still be chosen.
 */
const OLDEST = 2008;

/** Studies begin in September. */
function entryYears() {
  const today = new Date();
  // Months count from 0, so 8 is September. In August 2024 the newest year is 2023, and from 1
  // September it is 2024.
  const newest = today.getFullYear() - (today.getMonth() < 8 ? 1 : 0);
  // Newest first: with 2024 as the newest, the length is 2024 - 2008 + 1 = 17 and the years run
  // from 2024 down to 2008. The key stays a number, as that is what is saved.
  return Array.from({ length: newest - OLDEST + 1 }, (_, age) => ({ key: newest - age, title: String(newest - age) }));
}

/** The first of two steps with which a student becomes a volunteer, or changes from the own centre what it tells. */
export function C2cGKVolunteerBasicInfo({ from }: { from?: 'center' }) {
  // The key of this very screen, not its name. The second step goes back to it by `from`, which
  // closes both steps. A stored year of 0 counts as not chosen, so the check asks for it. The name
  // of the major is sent beside its key.
  const { key } = useRoute();
  const { t } = I18n;
  return (
    <FormStep
      page="gknavigator_basic"
      title={t.c2c_gk_volunteer_basic_info}
      counter="(1/2)"
      heading={t.c2c_gk_volunteer_signup}
      button={t.c2c_gk_next}
      start={own => ({
        ...person.start(own),
        institute: { key: own.institute_slug, name: own.institute },
        major: { key: own.major_key, name: own.major },
        year: own.undergraduate_year || undefined,
      })}
      checks={{
        ...person.checks(t.c2c_gk_volunteer_highschol_error),
        institute: [found(t.c2c_gk_volunteer_institute_error)],
        major: [found(t.c2c_gk_volunteer_major_error)],
        year: [required(t.c2c_gk_institute_start_year_error)],
      }}
      options={{ atOnce: true }}
      changes={({ institute, major, year, ...told }) => ({
        basic: {
          role: 'volunteer',
          kind: 'gaokao',
          user_info: {
            ...person.info(told),
            undergraduate_year: year,
            institute_slug: institute.key,
            major_key: major.key,
            major_fake_name: major.name,
          },
        },
      })}
      next={() =>
        NavigationService.navigate({
          routeName: 'c2c_gk_volunteer_contact_info',
          params: { from: from === 'center' ? key : '' },
        })
      }
    >
      {({ field, values }) => (
        <>
          <NameField {...field('name')} />
          <SearchField
            what="university"
            label={t.c2c_gk_volunteer_institute}
            isRequired
            placeholder={t.c2c_gk_volunteer_institute_placeholder}
            {...field('institute')}
          />
          <SearchField
            what="major"
            label={t.c2c_gk_volunteer_major}
            isRequired
            placeholder={t.c2c_gk_volunteer_major_placeholder}
            {...field('major')}
          />
          <PickField
            options={entryYears()}
            title={values.year ? String(values.year) : undefined}
            label={t.c2c_gk_institute_start_year}
            isRequired
            placeholder={t.c2c_gk_institute_start_year_placeholder}
            {...field('year')}
          />
          <HomeFields field={field} placeholder={t.c2c_gk_volunteer_highschol_placeholder} />
        </>
      )}
    </FormStep>
  );
}

/** The second step. It ends in the centre, where `from` is the first step, else a new volunteer is welcomed. */
export const C2cGKVolunteerContactInfo = observer(({ from }: { from: string }) => {
  // The account helps to fill the form where a phone number is wanted. When the label is refused,
  // the state is renewed and the error is dropped only if `is2019Volunteer` is then true;
  // otherwise it is thrown again and the step does not go on. For a volunteer who merely changes
  // data, a refused label therefore does not block the way back. `is_completed` is sent only here,
  // so the first step alone does not complete the sign-up.
  const { accountInfo, c2cGaokaoState } = useAppState();
  const { t } = I18n;
  return (
    <FormStep
      page="gknavigator_contact"
      title={t.c2c_gk_volunteer_contact_info}
      counter="(2/2)"
      heading={t.c2c_gk_volunteer_your_contact_info}
      button={from ? t.c2c_gk_success_btn : t.c2c_gk_next}
      start={own => contact.start(own, accountInfo?.account)}
      checks={contact.checks()}
      options={{ atOnce: true }}
      changes={user_info => ({
        basic: {
          role: 'volunteer',
          kind: 'gaokao',
          is_completed: true,
          user_info,
          scenario: { gaokao: { role: 'volunteer' } },
        },
      })}
      also={() =>
        addLabel({ label: '2019:gaokaobaokao:volunteer', kind: 'gaokao' }).catch(async error => {
          // Who only changes the own data has it already.
          if (!(await c2cGaokaoState.renew()).is2019Volunteer) throw error;
        })
      }
      next={() =>
        from
          ? NavigationService.goBack(from)
          : NavigationService.navigate({ routeName: 'c2c_gk_volunteer_signup_success' })
      }
    >
      {({ field }) => <ContactFields field={field} />}
    </FormStep>
  );
});
