/*
 * Checks which of four options getOpportunityKindList leaves for various aims and institutes. The
 * expected titles show the menu's order and the renamed `research_internship`, while the last
 * column belongs to the joined key of the leading entry.
 */
import type { Scene } from '#/core/UserState';
import { getOpportunityKindList } from './kinds';

const options = ['competition', 'phd_open_position', 'research_internship', 'camp'].map(key => ({ key, title: key }));

test.each<[Scene, string | undefined, string, string]>([
  ['graduate_abroad', undefined, '全部类型 competition phd_open_position 科研实习', 'competition,conference,'],
  ['domestic_graduate', undefined, '全部类型 competition 科研实习', 'competition,conference,'],
  ['undergraduate_abroad', 'cn.jl', '全部类型 competition 科研项目 camp', 'camp,competition,qualified_exam,'],
  [
    'graduate_abroad',
    'us.a',
    '全部类型 phd_open_position 科研实习',
    'research_internship,phd_open_position,summer_school',
  ],
  ['career', 'us.a', '全部类型 科研实习', 'research_internship,summer_school'],
])('a user with the aim %s chooses at %s among %s', (scene, slug, titles, all) => {
  const list = getOpportunityKindList(options, scene, slug);
  expect(list.map(({ title }) => title).join(' ')).toBe(titles);
  // This key can name kinds that aren't among the options, such as `summer_school`.
  expect(list[0]?.key).toContain(all);
});
