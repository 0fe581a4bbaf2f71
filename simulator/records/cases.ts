/*
 * Turns admission cases of the world into the records that the client reads, singly by id or
 * through a search. Both ways build the record with the same function, so a case looks the same in
 * either. The search narrows the list one condition at a time, and a condition that is missing or
 * empty lets all cases through.
 */
import { finds, type SampleRecord, type Samples } from '../samples';
import type { Service } from '../service';
import type { Case } from '../world';
import { field } from './fields';
import { institute } from './institutes';
import { paragraphs } from './posts';
import { kept } from './programs';

export function admission(one: Case, service: Service): SampleRecord {
  const { background = {}, exam = {} } = one;
  // A case without an undergraduate institute falls back to the high school, which then stands in
  // the undergrad place of the record.
  const before = background.undergrad ?? background.high_school;
  const { num_checklist, my_checklist } = kept('kase', one.id, service);
  // The exam part has all five keys even if the case has no scores. A score of 105 becomes {total:
  // 105}, a missing one null, and lsat is null in any case.
  return {
    id: one.id,
    title: one.title,
    category: one.category,
    province: one.province ?? null,
    num_checklist,
    my_checklist,
    content: paragraphs(one.content),
    decision: { institute: institute(one.institute, service) },
    summary: { tags: one.tags },
    application: { degree: one.degree, year: one.year, field_of_studies: one.fields.map(field) },
    background: {
      undergrad: { gpa: background.gpa ?? null, institute: before ? institute(before, service) : null },
      master: null,
    },
    exam: Object.fromEntries(
      (['toefl', 'gre', 'gmat', 'ielts', 'lsat'] as const).map(key => [
        key,
        key !== 'lsat' && exam[key] ? { total: exam[key] } : null,
      ]),
    ),
    source: { site_display: 'Quorvane', url: null },
    admission_results: (one.results ?? []).map(result => ({
      program_name: result.program,
      institute_slug: result.institute.slug,
      decision: result.decision,
      institute: institute(result.institute, service),
    })),
  };
}

/**
 * In a search the tags must all be present, while one shared field or one matching institute slug
 * is enough.
 */
export const cases: Samples = {
  'kase.get': ({ id }, service) => {
    // The id works with or without its prefix: "12" also finds "case:12".
    const one = service.world.cases.find(of => of.id === id || of.id === `case:${id}`);
    return one ? admission(one, service) : null;
  },
  'kase.search': ({ q, tags, field_of_study_keys, institute_ids, category }, service) =>
    service.world.cases
      .filter(one => finds(q, [one.title, ...Object.values(one.institute.name)]))
      .filter(one => !tags?.length || tags.every((tag: string) => one.tags.includes(tag)))
      .filter(one => !field_of_study_keys?.length || one.fields.some(({ key }) => field_of_study_keys.includes(key)))
      .filter(one => !institute_ids?.length || institute_ids.includes(one.institute.slug))
      .filter(one => !category || one.category === category)
      .map(one => admission(one, service)),
};
