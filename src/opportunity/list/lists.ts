import type { ComponentProps, ComponentType } from 'react';
import { OpportunityItem_v2, OpportunityItemnew } from '#/cards/OpportunityItem';
import { kindOf } from '#/data/content/opportunity/kinds';
import type { MessageKey } from '#/i18n/I18n';

export type FilterType = 'fos' | 'regions' | 'kind' | 'grade' | 'time' | 'orderBy';

interface Filter {
  /** What analytics calls it. */
  event: string;
  /** Stands in the bar when there is nothing to choose. */
  name: MessageKey;
  /** Names its options where they stand open, unless the name does. */
  heading?: MessageKey;
}

export const filterTypes: Record<FilterType, Filter> = {
  fos: { event: 'fos', name: 'opportunity_v2_all', heading: 'fos_major' },
  regions: { event: 'location', name: 'opportunity_v2_all' },
  kind: { event: 'kind', name: 'opportunity_v2_all' },
  grade: { event: 'grade', name: 'opportunity_v2_targeting' },
  time: { event: 'time', name: 'opportunity_v2_all', heading: 'opportunity_v2_activity_time' },
  orderBy: { event: 'sort', name: 'opportunity_v2_upload_date', heading: 'opportunity_v2_sort_by' },
};

export interface List {
  /** The filters with a cell of their own, those that share the last cell, and those of the drawer. */
  bar: FilterType[];
  folder?: FilterType[];
  drawer?: FilterType[];
  /** The only kind that is listed. Without it the filter for the kind decides. */
  kind?: string;
  /** Only those of the user's own institute, unless the caller names another one. */
  isOfOwnInstitute?: true;
  Card?: ComponentType<ComponentProps<typeof OpportunityItemnew>>;
}

const usual: List = { bar: ['fos', 'regions', 'orderBy'], folder: ['grade', 'time'] };
const ofOwnInstitute: List = { bar: ['grade', 'fos', 'time', 'orderBy'], isOfOwnInstitute: true };
const ofHomePage: List = { bar: [], drawer: ['fos', 'time'], Card: OpportunityItem_v2 };
const search: List = { bar: ['kind', 'fos', 'regions'], folder: ['orderBy', 'grade', 'time'] };

const lists: Record<string, List> = {
  search,
  institute: { bar: ['kind', 'fos', 'orderBy'], folder: ['grade', 'time'] },
  fos: { bar: ['kind', 'regions', 'orderBy'], folder: ['grade', 'time'] },
  home: { bar: [] },
  home_lecture: { ...ofHomePage, kind: 'lecture' },
  home_research_internship: { ...ofHomePage, kind: 'research_internship' },
  admission_consultation: { bar: ['grade', 'regions', 'time', 'orderBy'], kind: 'admission_consultation' },
  scholarship: { ...ofOwnInstitute, kind: 'scholarship' },
  exchange_program: { ...ofOwnInstitute, kind: 'exchange_program' },
  phd_open_position: { ...usual, kind: 'phd_open_position', Card: OpportunityItemnew },
};

/** The list of one kind of opportunities, or of the place where it stands. A link may name one that isn't known. */
export function listOf(key: string): List {
  if (Object.hasOwn(lists, key)) return lists[key]!;
  return kindOf(key).name ? { ...usual, kind: key } : { ...search, kind: '' };
}
