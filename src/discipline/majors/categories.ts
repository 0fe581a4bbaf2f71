import type { FosCategoryKey } from '#/data/content/fos/majors';
import { I18n } from '#/i18n/I18n';

export const categoryColors: Record<FosCategoryKey, string> = {
  natural_sciences: '#7072F6',
  engineering_and_technology: '#5CB3E0',
  agriculture_category: '#46D78E',
  medicine_category: '#FA6C59',
  social_sciences: '#A68A66',
  arts_and_humanities: '#FFBB33',
  business_and_management: '#99CC00',
};

/** The discipline that a category stands for: a name of its own, longer than the one on tabs. */
export function disciplineName(category: string, table = I18n.t) {
  const names: Record<string, string> = table;
  return names[category] ?? names[category.replace('_category', '')] ?? '';
}
