import { finds, type Samples } from '../samples';
import type { Field } from '../world';

export const field = ({ key, category_2, name, overview }: Field) => ({
  key,
  name,
  category: category_2,
  category_2,
  hide_from_list: false,
  data: { studies: { overview: overview.cn } },
});

/** The first numbers of the national catalogue of majors. */
const catalogue = [
  { code: '02', name: '经济学', fos_slugs: ['economics'] },
  { code: '0201', name: '经济学类', fos_slugs: ['economics'] },
  { code: '020101', name: '经济学', fos_slugs: ['economics'] },
  { code: '0203', name: '金融学类', fos_slugs: ['finance'] },
  { code: '020301K', name: '金融学', fos_slugs: ['finance'] },
  { code: '08', name: '工学', fos_slugs: ['software_engineering', 'mechanical_engineering'] },
  { code: '0802', name: '机械类', fos_slugs: ['mechanical_engineering'] },
  { code: '080201', name: '机械工程', fos_slugs: ['mechanical_engineering'] },
  { code: '0809', name: '计算机类', fos_slugs: ['computer_science', 'software_engineering'] },
  { code: '080901', name: '计算机科学与技术', fos_slugs: ['computer_science'] },
  { code: '080902', name: '软件工程', fos_slugs: ['software_engineering'] },
  { code: '10', name: '医学', fos_slugs: ['clinical_medicine', 'nursing'] },
  { code: '1002', name: '临床医学类', fos_slugs: ['clinical_medicine'] },
  { code: '100201K', name: '临床医学', fos_slugs: ['clinical_medicine'] },
  { code: '1011', name: '护理学类', fos_slugs: ['nursing'] },
  { code: '101101', name: '护理学', fos_slugs: ['nursing'] },
];

export const fields: Samples = {
  'field_of_study.search': ({ q, category }, { world }) =>
    world.fields
      .filter(one => !category || one.category_2 === category)
      .filter(one => finds(q, Object.values(one.name)))
      .map(field),
  'field_of_study.search_moe': catalogue,
};
