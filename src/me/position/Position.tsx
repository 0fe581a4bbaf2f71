import type { ComponentProps } from 'react';
import { Introduction } from './Introduction';
import { Question } from './Question';

/**
 * Asks where the user is in education, one question a screen, each opened by the one before it. A first run (kind
 * "first") starts with the introduction.
 */
export function Position({ kind = 'first', ...question }: Partial<ComponentProps<typeof Question>>) {
  return kind === 'first' ? <Introduction step={question.step} /> : <Question {...question} kind={kind} />;
}
