import { cover, drawing } from '../drawing';
import type { Service } from '../service';
import type { Local, Question } from '../world';

/* What the pages of fields of study, careers and courses have in common. */

/** Questions that suit a subject: its own first, then others. */
export function questionsAbout(name: string, { world }: Service, from: number, count: number): Question[] {
  const isAbout = ({ tags }: Question) => tags.some(tag => tag.key === name);
  const all = [...world.questions].sort((a, b) => Number(isAbout(b)) - Number(isAbout(a)));
  return all.slice(from, from + count);
}

export const firstImpressions = (words: string[]) =>
  words.map(content => ({ content, image: drawing(content, 120, 120) }));

export const journalsOf = ({ cn, en }: Local) =>
  [`${cn}学报`, `${en} Review`, `${cn}通讯`].map((name, index) => ({
    ISSN: `1000-012${index}`,
    image: cover(name),
    name,
    url: index < 2 ? `https://journals.example/${index}` : '',
  }));

/** People of the cast who introduce themselves. */
export const faces = ({ world }: Service, from: number, count: number) =>
  world.people
    .filter(({ avatar_key, bio }) => avatar_key && bio)
    .slice(from, from + count)
    .map(person => ({
      name: person.name,
      introduction: person.bio,
      image: `https://cdn.test/storage/${person.avatar_key}.png`,
      website: '',
      institute: person.institute && {
        name: person.institute.name.cn,
        wikipedia: { localized_name: person.institute.name },
      },
    }));
