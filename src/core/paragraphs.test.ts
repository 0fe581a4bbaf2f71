/*
 * Checks that blank lines vanish and a carriage return is trimmed.
 */
import { paragraphs } from './paragraphs';

test('lines become indented paragraphs', () => {
  expect(paragraphs(' 建校于1950年。\r\n\n现有学生两万人。')).toBe('    建校于1950年。\n\n    现有学生两万人。');
});
