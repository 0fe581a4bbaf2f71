import type { SampleRecord, Samples } from '../samples';
import type { Person } from '../world';

const volunteer = ({ uuid, name, avatar_key, institute, field }: Person): SampleRecord => ({
  basic: {
    id: uuid,
    user_info: {
      name,
      institute: institute && { slug: institute.slug, wikipedia: { localized_name: institute.name } },
      high_school: null,
      major_fake_name: field?.name.cn ?? null,
      oversea: institute && {
        institute: { wikipedia: { localized_name: institute.name } },
        degree: 'undergrad',
        fos: field && { name: field.name },
      },
      '*': null,
    },
    user_profile: { avatar_key, account_user: { name } },
  },
});

export const volunteers: Samples = {
  'volunteer.search': ({ institute_slug }, { world }) =>
    world.people
      .filter(one => one.role === 'volunteer' && (!institute_slug || one.institute?.slug === institute_slug))
      .map(volunteer),
};
