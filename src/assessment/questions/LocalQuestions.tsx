import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { NavigationService } from '#/core/navigation';
import { type Hint, showHint } from '../frame/hint';
import type { StepProps } from '../frame/Step';
import { type Question, QuestionView } from './QuestionView';

/** By the questions' keys: the answer's key, or all keys where several can be ticked. */
export type Answers = Record<string, string | string[]>;

interface Props extends Omit<StepProps, 'title'> {
  /** A question with a type has ticks and a button that leads on; else the first touch does. */
  questions: (Question & { type?: string })[];
  /** At the first question, and how much each adds. */
  progress: number;
  step: number;
  /** Told when nothing is ticked. */
  ifNone?: Hint;
  onDone: (answers: Answers) => void;
}

/** Asks questions that the client knows, and hands over all answers at the end. */
export function LocalQuestions({ questions, progress, step, ifNone, onDone, ...frame }: Props) {
  const [index, setIndex] = useState(0);
  const [picked, pick] = useState<string[]>([]);
  const answers = useRef<Answers>({});
  const question = questions[index]!;
  const { type } = question;

  function show(next: number) {
    pick([]);
    setIndex(next);
  }
  function answer() {
    answers.current[question.key] = type === 'multiple' ? picked : picked[0]!;
    if (index < questions.length - 1) return show(index + 1);
    if (!type) pick([]);
    onDone({ ...answers.current });
  }

  // The touched answer shows for a moment; until then another one may take its place.
  const onShown = useEffectEvent(answer);
  useEffect(() => {
    if (type || !picked.length) return;
    const timer = setTimeout(() => onShown(), 240);
    return () => clearTimeout(timer);
  }, [type, picked]);

  function toggle(key: string) {
    if (picked.includes(key)) pick(picked.filter(one => one !== key));
    else pick(type === 'multiple' ? [...picked, key] : [key]);
  }
  const next = () => (picked.length || !ifNone ? answer() : showHint(ifNone));

  return (
    <QuestionView
      {...frame}
      progress={progress + step * index}
      question={question}
      picked={picked}
      onPick={type ? toggle : key => pick([key])}
      onPrevious={() => (index ? show(index - 1) : NavigationService.goBack())}
      onNext={type ? next : undefined}
    />
  );
}
