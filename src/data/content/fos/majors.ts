import { gql } from '#/core/documents';
import { RecordModel } from '#/core/records';
import { once, query } from '#/core/requests';
import { I18n } from '#/i18n/I18n';
import { FieldOfStudyBasicInfo } from './FieldOfStudyBasicInfo';

/** The categories of majors in the order in which they are shown; the service knows others. */
export const fosCategoryKeys = [
  'natural_sciences',
  'engineering_and_technology',
  'agriculture_category',
  'medicine_category',
  'social_sciences',
  'arts_and_humanities',
  'business_and_management',
] as const;

export type FosCategoryKey = (typeof fosCategoryKeys)[number];

export const getMajors = once(
  query(
    'field_of_study.search.items',
    [FieldOfStudyBasicInfo],
    gql`query { field_of_study { search { items { key category category_2 name { cn en } } } } }`,
  ),
);

/** The majors of each category, or nothing when the service has none. */
export async function getCategories() {
  const majors = await getMajors();
  if (!majors.length) return null;
  const categories = fosCategoryKeys.map(key => [key, majors.filter(major => major.categoryKey === key)]);
  return Object.fromEntries(categories) as Record<FosCategoryKey, FieldOfStudyBasicInfo[]>;
}

/** An option of a filter menu or a picker. */
interface MajorOption {
  key: string;
  title: string;
  next?: MajorOption[];
}

interface Extras {
  /** Begins with an option for all majors. */
  withAll?: boolean;
  /** Begins with an option for what doesn't depend on the major. */
  withIrrelevant?: boolean;
  /** Each category begins with an option for all of its majors. */
  withCategoryAll?: boolean;
}

/** The categories with their majors as options, and the keys of all majors, also of those without a category. */
export async function getMajorOptions({ withAll, withIrrelevant, withCategoryAll }: Extras = {}) {
  const majors = await getMajors();
  if (!majors.length) throw new Error('Get category option error.');
  const { t } = I18n;
  const options: MajorOption[] = fosCategoryKeys.map(key => {
    const title = t[`fos_category_${key}`];
    const own = majors.filter(major => major.categoryKey === key).map(major => ({ key: major.key, title: major.name }));
    const all = { key, title: I18n.formatString(t.fos_category_all, title) };
    return { key, title, next: withCategoryAll ? [all, ...own] : own };
  });
  if (withIrrelevant) options.unshift({ key: 'field_of_study_irrelevant', title: t.major_irrelevant });
  if (withAll) options.unshift({ key: '', title: t.all_majors });
  return { options, keys: majors.map(major => major.key).filter(Boolean) };
}

function groupBy<T>(rows: T[], textOf: (row: T) => string) {
  const groups: Record<string, T[]> = {};
  for (const row of rows) {
    const text = textOf(row);
    groups[text] = [...(groups[text] ?? []), row];
  }
  return groups;
}

/** Majors by category, also by categories that screens don't show. */
export const getMajorsForFilter = async () => groupBy(await getMajors(), major => major.categoryKey);

/** An entry of the national catalogue of majors. */
export class CatalogueMajor extends RecordModel {
  get code() {
    return this.text('code');
  }
  get name() {
    return this.text('name');
  }
  /** The majors here that it stands for. */
  get fos_slugs() {
    return this.texts('fos_slugs');
  }
}

const getCatalogue = query(
  'field_of_study.search_moe',
  [CatalogueMajor],
  gql`query { field_of_study { search_moe { code name fos_slugs } } }`,
);

/** The catalogue in its three levels. The lower two are found by the code of the entry above. */
export async function getMajorsForFilterUp() {
  const majors = await getCatalogue();
  return {
    level1: majors.filter(({ code }) => code.length === 2),
    level2: groupBy(
      majors.filter(({ code }) => code.length === 4),
      ({ code }) => code.slice(0, 2),
    ),
    level3: groupBy(
      majors.filter(({ code }) => code.length >= 6),
      ({ code }) => code.slice(0, 4),
    ),
  };
}
