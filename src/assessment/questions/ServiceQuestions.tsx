import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { NavigationService } from '#/core/navigation';
import { tellFailure, useAction } from '#/core/useAction';
import type { StepProps } from '../frame/Step';
import { QuestionView } from './QuestionView';
import type { ServiceQuestion } from './ServiceQuestion';

interface Props extends Omit<StepProps, 'title' | 'pageView'> {
  /** At the first question; each adds a hundredth. */
  progress: number;
  /** Gives nothing where there is no such question. */
  read: (index: number) => Promise<ServiceQuestion | null>;
  save: (question: ServiceQuestion, index: number, choice: number) => Promise<unknown>;
  /** How many there are. Without it they end where the service has no further one. */
  count?: number;
  /** Sends what is still missing after the last answer, and leads on. */
  onDone: () => unknown;
  pageView?: (index: number) => string;
}

/** Asks the questions of the service, and saves each answer at once. */
export function ServiceQuestions({ progress, read, save, count, onDone, pageView, ...frame }: Props) {
  const [index, setIndex] = useState(0);
  const [question, setQuestion] = useState<ServiceQuestion>();
  const [picked, pick] = useState<number[]>([]);
  const [hasFailed, fail] = useState(false);
  /** What the retry view does. */
  const again = useRef<() => Promise<void>>(undefined);

  const { run, busy } = useAction(
    async (step: () => Promise<void>) => {
      await step();
      fail(false);
    },
    error => {
      tellFailure(error);
      fail(true);
    },
  );

  async function show(place: number) {
    again.current = () => show(place);
    if (place !== count) setIndex(place);
    const next = place === count ? null : await read(place);
    if (next) {
      setQuestion(next);
      pick([]);
    } else if (count === undefined ? place > 0 : place === count) {
      await end(place);
    } else {
      throw new Error('The service has no such question');
    }
  }
  async function end(place: number) {
    again.current = () => end(place);
    await onDone();
    // For who comes back.
    setIndex(place - 1);
    pick([]);
  }
  async function answer(choice: number) {
    pick([choice]);
    again.current = () => show(index);
    await save(question!, index, choice);
    await show(index + 1);
  }

  const start = useEffectEvent(() => run(() => show(0)));
  useEffect(() => {
    start();
  }, []);

  return (
    <QuestionView
      {...frame}
      progress={progress + index / 100}
      pageView={pageView?.(index)}
      question={question}
      picked={picked}
      onPick={choice => run(() => answer(choice))}
      onPrevious={() => (index ? run(() => show(index - 1)) : NavigationService.goBack())}
      onRetry={hasFailed ? () => run(again.current!) : undefined}
      busy={busy}
    />
  );
}
