import { Observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import type { Result } from '#/core/Querier';
import { EmptyContentView, NetworkErrorRetryView } from '#/widgets/lists/emptyViews';
import { Spinner } from './Spinner';

interface Props<T> {
  from: { readonly result: Result<T>; refresh: () => unknown };
  /** In place of the spinner. */
  waiting?: ReactNode;
  /** What shows when the service knows of no such record. */
  missing?: ReactNode;
  children: (value: NonNullable<T>) => ReactNode;
}

/** What a request brings, and all that a user may see before: the spinner, the failure with its retry, "not there". */
export function Loaded<T>({ from, waiting = <Spinner />, missing = <EmptyContentView />, children }: Props<T>) {
  return (
    <Observer>
      {() => {
        const { result } = from;
        if (result.status === 'loading') return waiting;
        if (result.status === 'error') return <NetworkErrorRetryView whenTappedRetry={from.refresh} />;
        return result.value === null || result.value === undefined ? missing : children(result.value);
      }}
    </Observer>
  );
}
