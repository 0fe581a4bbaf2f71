/*
 * Grows the trees once, when the module loads, so that all who import them share the same row
 * objects, by which ticks and levels are kept.
 */
import careerTable from '../options/careers.json';
import certificateTable from '../options/certificates.json';
import fieldTable from '../options/fields.json';
import knowledgeTable from '../options/knowledge.json';
import skillTable from '../options/skills.json';
import { grow, type OptionRecord } from './options';

export const careers = grow(careerTable);
export const studyFields = grow(fieldTable);
export const certificates = grow(certificateTable);
export const skills = grow(skillTable, true);

/** Subjects without courses of their own are their only course. */
const withCourses = (subject: OptionRecord): OptionRecord => ({ options: [subject], ...subject });

/**
 * Geophysics, without courses, becomes a class holding itself, and so can be rated.
 */
export const knowledge = grow(
  {
    ...knowledgeTable,
    options: knowledgeTable.options.map(category => ({ ...category, options: category.options.map(withCourses) })),
  },
  true,
);
