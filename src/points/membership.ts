/** Roles of the campus community are among a user's tags, which commas part. */
const rolesIn = (tags: string) => tags.split(',').filter(tag => tag.startsWith('tvj:'));

export const isTVJ = (tags: string) => rolesIn(tags).length > 0;

/** Who runs the community counts as nothing else. */
export function getTVJPermission(tags: string): string | undefined {
  const roles = rolesIn(tags);
  return roles.includes('tvj:admin') ? 'tvj:admin' : roles[0];
}
