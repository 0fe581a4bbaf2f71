/*
 * Shows people as profile records and lets the logged-in user change their own. The handlers that
 * return someone go through profile, which reads the Person each time, so a change shows in
 * records made later. The setters write straight to me. Followers are not stored on the person but
 * found among the service's marks of kind 'user'.
 */
import type { Samples } from '../samples';
import type { Service } from '../service';
import type { Person } from '../world';
import { field } from './fields';
import { institute } from './institutes';

/** The school and field that someone holds or hopes for at each degree. */
function degrees(person: Person): Person['degrees'] {
  // A missing school or field adds no entry, as spreading undefined does nothing. The stored
  // degrees come last and so replace the derived entry for the same degree.
  const { high_school, institute, field } = person;
  return {
    ...(high_school && { high_school: { institute: high_school, field: null } }),
    ...((institute || field) && { undergraduate: { institute, field } }),
    ...person.degrees,
  };
}

/** What people may do, or stand for. */
const tags: Partial<Record<Person['role'], string[]>> = { editor: ['editor'], main: ['tvj:user', 'tvj:admin'] };

/** Someone's profile, as every record that shows a person holds it. */
export function profile(person: Person, service: Service) {
  // The stage decides which school counts as the current one; someone past high school with no
  // institute gets null, even if a high school is known.
  const school = person.stage === 'high_school' ? person.high_school : person.institute;
  const permissions = tags[person.role] ?? [];
  return {
    uuid: person.uuid,
    id: person.uuid,
    _id: `profile_${person.uuid}`,
    name: person.name,
    bio: person.bio,
    gender: person.gender ?? null,
    avatar_key: person.avatar_key,
    created: person.created,
    is_trial: person.is_trial ?? false,
    can_debug: false,
    email: person.login?.email || null,
    phone: person.login?.phone || null,
    account_user: {
      name: person.name,
      email: person.login?.email || null,
      permission_tags: permissions.join(','),
    },
    permission_tags: permissions,
    major: person.field?.key ?? null,
    major_info: person.field && field(person.field),
    school: school?.name[service.language] ?? null,
    // A function, so the school's record is not built along with each profile; the slug is there
    // at once.
    institute: () => school && institute(school, service),
    opportunity_institute_slug: school?.slug ?? null,
    tags: Object.entries(degrees(person) ?? {}).map(([degree, { institute: at, field: of }]) => ({
      degree,
      institute: () => at && institute(at, service),
      institute_slug: at?.slug ?? null,
      field_of_study: of && field(of),
      field_of_study_key: of?.key ?? null,
    })),
    orientation_aim: person.scene,
    orientation_degree: person.stage,
    orientation_grade: person.grade,
    is_followed: service.isMarked('user', person.uuid),
    is_followed_2: service.isMarked('user', person.uuid),
  };
}

export const people: Samples = {
  'profile.me': (_, service) => ({ ...profile(service.me, service), ...service.details }),
  'profile.get_other': ({ uuid }, service) => {
    const person = service.world.person(uuid);
    return person && profile(person, service);
  },
  'profile.set_user_orientation': ({ degree, grade, aim }, { me }) => {
    // A missing or empty argument adds nothing, so the old value stays.
    Object.assign(me, { ...(degree && { stage: degree }), ...(grade && { grade }), ...(aim && { scene: aim }) });
  },
  'profile.set_user_tag': ({ degree, institute_slug, field_of_study_key }, { me, world }) => {
    // A slug or key that is not found is stored as null and clears what the degree held before.
    const tag = { institute: world.institute(institute_slug) ?? null, field: world.field(field_of_study_key) ?? null };
    // Replaces this degree only and keeps the others.
    me.degrees = { ...me.degrees, [degree]: tag };
  },
  '/api/account/save/': ({ gender, name, bio, major }, { me, world }) => {
    // Checked before anything is written, so a refused save changes nothing. The user's own
    // present name is allowed.
    if (name && world.people.some(one => one !== me && one.name === name)) return { error: 'NAME_ALREADY_IN_USE' };
    // An empty bio is written and clears the old one, while an empty name or gender is ignored.
    Object.assign(me, { ...(gender && { gender }), ...(name && { name }), ...(bio !== undefined && { bio }) });
    if (major) me.field = world.field(major) ?? null;
  },
  uploadAvatar: (_, { me }) => {
    me.avatar_key = `avatar-${me.uuid}-new`;
  },

  'profile.who_follow_me': ({ uuid }, service) =>
    service.marks
      .filter(mark => mark.kind === 'user' && mark.id === (uuid ?? service.me.uuid))
      .map(mark => profile(service.world.person(mark.by)!, service)),
};
