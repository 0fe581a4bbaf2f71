/*
 * Checks when a profile's school comes from its tags and when from the profile itself.
 */
import { Profile } from './Profile';

const tags = [
  { degree: 'postgraduate', institute_slug: 'b', institute: { slug: 'b' }, field_of_study_key: 'law' },
  { degree: 'undergraduate', institute_slug: 'a', institute: { slug: 'a' } },
  { degree: 'undergraduate', institute_slug: 'c', institute: { slug: 'c' } },
];

// "postgraduate" looks up "undergraduate", whose first tag is `a`; that tag has no field of study,
// so "cs" remains.
test.each([
  ['postgraduate', 'a'],
  ['high_school', 'own'],
  ['', 'own'],
])('where a user studies: "%s"', (orientation_degree, slug) => {
  const profile = new Profile({ orientation_degree, tags, institute: { slug: 'own' }, major: 'cs' });
  expect([profile.institute.slug, profile.major]).toEqual([slug, 'cs']);
});
