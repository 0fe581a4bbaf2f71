/*
 * Converts a stored profile into form values, supplies the rules that check them, and draws the
 * inputs. The `start` functions fill a form from the profile, `checks` gives the rules under the
 * same field names, and `person.info` shapes the result for saving. Nothing here holds state: the
 * form passes each input its props through `field`, and they are spread last, so they win over the
 * defaults set here.
 */
import type { Found } from '#/cards/SearchListModal';
import { I18n } from '#/i18n/I18n';
import { TextField } from '#/widgets/form/TextField';
import { atMost, type FieldProps, matches, required } from '#/widgets/form/useForm';
import { found, ProvinceField, SearchField } from './fields';
import type { VolunteerProfile } from './models';

interface Person {
  name: string;
  province: Found;
  school: Found;
  /** The name of a high school that the service doesn't know. */
  other_high_school: string;
}

/** Who somebody is, as both sides tell it: the start of a form, its checks and what is saved. */
export const person = {
  start: (own: VolunteerProfile): Person => ({
    name: own.name,
    province: { key: own.province_key, name: own.province_name },
    school: { key: own.high_school_slug, name: own.high_school },
    other_high_school: own.other_high_school,
  }),
  // The message for a missing school comes from the caller, while the other messages are looked up
  // when this is called.
  checks: (noSchool: string) => ({
    name: [required(I18n.t.c2c_gk_basic_name_placeholder), atMost(15, '最多15个字')],
    province: [found(I18n.t.c2c_gk_basic_student_local_placeholder)],
    school: [found(noSchool)],
  }),
  // A school with a key is saved by that key, and `other_high_school` passes through as it was.
  // Without one, the school's name takes that place: { key: '', name: 'Hill School' } saves an
  // empty slug and 'Hill School'.
  info: ({ name, province, school, other_high_school }: Person) => ({
    name,
    local_students: { province_key: province.key, province_name: province.name },
    high_school_slug: school.key,
    other_high_school: school.key ? other_high_school : school.name,
  }),
};

/** How to reach them. */
export const contact = {
  // An empty phone counts as missing because of `||`, so the account's phone steps in, and ''
  // keeps the value a string when there is neither.
  start: (own: VolunteerProfile, account?: { phone: string }) => ({
    phone: own.phone || account?.phone || '',
    qq: own.qq,
  }),
  // The anchors make the whole input count: 11 digits pass as a phone, while a space or a +86 in
  // front fails. A QQ number may have 5 to 11 digits.
  checks: () => ({
    phone: [required(I18n.t.c2c_gk_basic_phone_placeholder), matches(/^\d{11}$/, I18n.t.c2c_gk_basic_phone_error)],
    qq: [required(I18n.t.c2c_gk_basic_qq_placeholder), matches(/^\d{5,11}$/, I18n.t.c2c_gk_basic_qq_error)],
  }),
};

export const NameField = (field: FieldProps<string>) => (
  <TextField
    label={I18n.t.c2c_gk_basic_name}
    isRequired
    placeholder={I18n.t.c2c_gk_basic_name_placeholder}
    {...field}
  />
);

export const ContactFields = ({ field }: { field: (name: 'phone' | 'qq') => FieldProps<string> }) => (
  <>
    <TextField
      label={I18n.t.c2c_gk_basic_phone}
      isRequired
      keyboardType="phone-pad"
      placeholder={I18n.t.c2c_gk_basic_phone_placeholder}
      {...field('phone')}
    />
    <TextField
      label="QQ"
      isRequired
      keyboardType="number-pad"
      placeholder={I18n.t.c2c_gk_basic_qq_placeholder}
      {...field('qq')}
    />
  </>
);

/** Where they went to school. */
export const HomeFields = ({
  field,
  placeholder,
}: {
  field: (name: 'province' | 'school') => FieldProps<Found>;
  placeholder: string;
}) => (
  <>
    <ProvinceField
      label={I18n.t.c2c_gk_basic_student_local}
      isRequired
      placeholder={I18n.t.c2c_gk_basic_student_local_placeholder}
      {...field('province')}
    />
    <SearchField
      what="highSchool"
      label={I18n.t.c2c_gk_basic_high_school}
      isRequired
      placeholder={placeholder}
      {...field('school')}
    />
  </>
);
