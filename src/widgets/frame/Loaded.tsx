import { Observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import type { Result } from '#/core/Querier';
import { EmptyContentView, NetworkErrorRetryView } from '#/widgets/lists/emptyViews';
import { Spinner } from './Spinner';

interface Source<T> {
  readonly result: Result<T>;
  refresh: () => unknown;
}

interface Props<T> {
  from: Source<T>;
  /** What the page can do without. Where it has failed, too, the same retry asks for it. */
  besides?: readonly Source<unknown>[];
  /** In place of the spinner. */
  waiting?: ReactNode;
  /** What shows when the service knows of no such record. */
  missing?: ReactNode;
  children: (value: NonNullable<T>) => ReactNode;
}

/** What a request brings, and all that a user may see before: the spinner, the failure with its retry, "not there". */
export function Loaded<T>({
  from,
  besides = [],
  waiting = <Spinner />,
  missing = <EmptyContentView />,
  children,
}: Props<T>) {
  function retry() {
    for (const source of [from, ...besides]) if (source.result.status === 'error') source.refresh();
  }
  return (
    <Observer>
      {() => {
        const { result } = from;
        if (result.status === 'loading') return waiting;
        if (result.status === 'error') return <NetworkErrorRetryView whenTappedRetry={retry} />;
        return result.value === null || result.value === undefined ? missing : children(result.value);
      }}
    </Observer>
  );
}
