/*
 * Turns the world's tutorials into records, for the full list and for single lookups, with the
 * user's checklist state added through kept.
 */
import { drawing } from '../drawing';
import type { SampleRecord, Samples } from '../samples';
import type { Service } from '../service';
import type { Tutorial } from '../world';
import { paragraphs } from './posts';
import { kept } from './programs';

const section = (text: string, image_url = '') => ({ plain: text, content: paragraphs([text]), image_url });

export function tutorial(one: Tutorial, service: Service): SampleRecord {
  const { world } = service;
  // Only the second step gets a picture. The sorting score falls along the list: of five tutorials
  // the first has 5 and the last 1. The raw content joins all steps with a blank line between
  // them.
  return {
    my_checklist: kept('tutorial', `tutorial:${one.slug}`, service).my_checklist,
    slug: one.slug,
    title: one.title,
    category_key: one.category_key,
    summary: section(one.summary),
    steps: one.steps.map(({ title, text }, index) => ({
      title,
      ...section(text, index === 1 ? drawing(title, 690, 280) : ''),
    })),
    tips: section(one.tips),
    checklist: one.checklist.map(title => ({ title })),
    num_checklist: one.num_checklist,
    last_verified_date: world.day(-40),
    sorting_score: world.tutorials.length - world.tutorials.indexOf(one),
    raw_content: one.steps.map(({ title, text }) => `${title}\n${text}`).join('\n\n'),
  };
}

export const tutorials: Samples = {
  'tutorial.all': (_, service) => ({
    categories: service.world.tutorial_categories,
    tutorials: service.world.tutorials.map(one => tutorial(one, service)),
  }),
  'tutorial.get': ({ id, slug }, service) => {
    // The slug stands in only if id is null or undefined; both go through the same lookup.
    const one = service.world.tutorial(id ?? slug);
    return one ? tutorial(one, service) : null;
  },
};
