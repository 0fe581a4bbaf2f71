/*
 * Gathers the samples of all subjects, first as a list that keeps the subjects apart, then merged
 * into one flat table where an answer is found by its key alone. A new subject has to be imported
 * and put in the list, or its keys are missing from the table.
 */
import { account } from './records/account';
import { assessments } from './records/assessments';
import { bookmarks } from './records/bookmarks';
import { careers } from './records/careers';
import { cases } from './records/cases';
import { checklists } from './records/checklists';
import { community } from './records/community';
import { companies } from './records/companies';
import { configuration } from './records/configuration';
import { courses } from './records/courses';
import { fields } from './records/fields';
import { home } from './records/home';
import { institutes } from './records/institutes';
import { introductions } from './records/introductions';
import { messages } from './records/messages';
import { news } from './records/news';
import { offers } from './records/offers';
import { opportunities } from './records/opportunities';
import { people } from './records/people';
import { points } from './records/points';
import { programs } from './records/programs';
import { rankings } from './records/rankings';
import { reviews } from './records/reviews';
import { scoreLines } from './records/scoreLines';
import { search } from './records/search';
import { streams } from './records/streams';
import { tags } from './records/tags';
import { tutorials } from './records/tutorials';
import { volunteers } from './records/volunteers';
import type { Samples } from './samples';

/** Everything that the service can tell: one file of samples for each subject. */
export const files: Samples[] = [
  account,
  assessments,
  bookmarks,
  careers,
  cases,
  checklists,
  community,
  companies,
  configuration,
  courses,
  fields,
  home,
  institutes,
  introductions,
  messages,
  news,
  offers,
  opportunities,
  people,
  points,
  programs,
  rankings,
  reviews,
  scoreLines,
  search,
  streams,
  tags,
  tutorials,
  volunteers,
];

/**
 * The merge is shallow and runs once, when the module loads: a key added to a subject's samples
 * later does not show up here. When two subjects share a key, the one further down the list wins
 * without a warning. The empty first argument takes the copies, so the subjects' own objects stay
 * unchanged.
 */
export const records: Samples = Object.assign({}, ...files);
