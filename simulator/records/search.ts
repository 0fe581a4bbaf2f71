/*
 * Runs one query through the searches of several other record modules and gathers the answers into
 * a single preview. Each list is asked for all its matches first; only then are they cut to the
 * asked size, so the counts tell the full number.
 */
import { finds, type Resolver, type SampleRecord, type Samples } from '../samples';
import { cases } from './cases';
import { community } from './community';
import { fields } from './fields';
import { institutes } from './institutes';
import { news } from './news';
import { offers } from './offers';
import { programs } from './programs';

/**
 * The name in by must lead to a function in the samples next to it, as the search calls it
 * directly. Programs fill two lists, told apart by degree.
 */
const lists: Record<string, { in: Samples; by: string; degree?: string[] }> = {
  field_of_study: { in: fields, by: 'field_of_study.search' },
  institutes: { in: institutes, by: 'institute.search' },
  kase: { in: cases, by: 'kase.search' },
  offer: { in: offers, by: 'offer.search' },
  opportunities: { in: programs, by: 'program.search', degree: ['opportunity', 'position'] },
  programs: { in: programs, by: 'program.search', degree: ['undergrad', 'master', 'phd'] },
  news: { in: news, by: 'news.search_v2' },
  threads: { in: community, by: 'qa.search' },
};

const tools = { offers: ['offer', '录取'], ranking_list: ['排行', '大学', 'rank'], fos_list: ['专业', 'major'] };

export const search: Samples = {
  'qa.preview_search': ({ q, size }, service) => {
    const found = Object.entries(lists).map(([name, { in: samples, by, degree }]) => {
      const all = (samples[by] as Resolver)({ q, degree }, service) as SampleRecord[];
      return { name, all };
    });
    // With 12 matches and a size of 5, a list shows 5 records while its count says 12.
    return {
      ...Object.fromEntries(found.map(({ name, all }) => [name, all.slice(0, size)])),
      count: Object.fromEntries(found.map(({ name, all }) => [`${name}_count`, all.length])),
      course_cores: service.world.courses.filter(({ name }) => finds(q, Object.values(name))),
      tools_key: Object.entries(tools).flatMap(([key, words]) => (finds(q, words) ? key : [])),
    };
  },
};
