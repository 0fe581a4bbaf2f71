/*
 * Asks an examinee for name, contact and home details in a single `FormStep`, made from the shared
 * `person` and `contact` parts. Each part brings its own start values and checks, which are merged
 * here into one form. After the save it either leads on to the application or closes itself.
 */
import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { NavigationService } from '#/core/navigation';
import { useAppState } from '#/core/useAppState';
import { I18n } from '#/i18n/I18n';
import { ContactFields, contact, HomeFields, NameField, person } from '../basics';
import { FormStep } from '../FormStep';

/** What volunteers read of an examinee who applies. An application, if there is one under way, goes on from here. */
export const C2cGKStudentBackInfo = observer(({ uuid, id }: { uuid?: string; id?: string }) => {
  const { accountInfo } = useAppState();
  // The key of this very screen. It goes along with the application, whose last step returns to
  // it, and without an application it names the screen to close.
  const { key: from } = useRoute();
  const { t } = I18n;
  // Phone and QQ are taken out of the values first, since `person.info` gets only the rest; all of
  // it ends up side by side in `user_info`. The application goes on only if both `uuid` and `id`
  // are there.
  return (
    <FormStep
      page="examinee_basic"
      title={t.c2c_gk_basic_info}
      heading={t.c2c_gk_basic_info_title}
      note={t.c2c_gk_basic_info_desc}
      button={t.c2c_gk_basic_done}
      start={own => ({ ...person.start(own), ...contact.start(own, accountInfo?.account) })}
      checks={{ ...person.checks(t.c2c_gk_basic_high_school_placeholder), ...contact.checks() }}
      options={{ atOnce: true }}
      changes={({ phone, qq, ...told }) => ({
        basic: {
          role: 'recipient',
          kind: 'gaokao',
          is_completed: true,
          user_info: { ...person.info(told), phone, qq },
          scenario: { gaokao: { role: 'recipient' } },
        },
      })}
      next={() =>
        uuid && id
          ? NavigationService.navigate({ routeName: 'c2c_gk_apply_info', params: { uuid, id, from } })
          : NavigationService.close(from)
      }
    >
      {({ field }) => (
        <>
          <NameField {...field('name')} />
          <ContactFields field={field} />
          <HomeFields field={field} placeholder={t.c2c_gk_basic_high_school_placeholder} />
        </>
      )}
    </FormStep>
  );
});
