import { useState } from 'react';
import { useAction } from '#/core/useAction';
import { type Hint, showHint } from '../frame/hint';
import { NextBar, Step, type StepProps } from '../frame/Step';
import { Choice } from './Choice';
import { OptionTree } from './OptionTree';
import type { Option } from './options';

interface Props extends StepProps {
  options: readonly Option[];
  /** Told when nothing is rated; without it the user may go on all the same. */
  ifNone?: Hint;
  /** Keeps or sends the levels, and leads on. The screen is covered meanwhile, and a failure is told. */
  onDone: (rated: [option: Option, level: number][]) => unknown;
}

/** A step where the user says how well they know each of many things. */
export function RatingPage({ options, ifNone, onDone, ...step }: Props) {
  const [choice] = useState(() => new Choice(options));
  const done = useAction(onDone);
  function finish() {
    if (ifNone && !choice.rated.length) showHint(ifNone);
    else done.run(choice.rated);
  }
  return (
    <Step {...step} busy={done.busy} bar={<NextBar onPress={finish} />}>
      <OptionTree choice={choice} isRated />
    </Step>
  );
}
