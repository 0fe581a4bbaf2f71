/*
 * Checks which screen of a stack counts as the one the assessments were opened from.
 */
import { getAssessmentStartRoute } from './flow';

/**
 * Some carry an `id`, others only a `key`, as either may name a screen.
 */
const [hub, school, list, step] = [
  { id: 'main_tab' },
  { id: 'institute' },
  { key: 'assessment_home_list' },
  { key: 'assessment_career_introduction' },
];

test.each([
  [[hub, list, step], list],
  [[hub, school, step], school],
  [[step], undefined],
])('from %j the assessments were opened by %j', (routes, start) => {
  expect(getAssessmentStartRoute(routes)).toBe(start);
});
