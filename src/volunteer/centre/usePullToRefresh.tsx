import { RefreshControl } from 'react-native';
import type { Querier } from '#/core/Querier';
import { useAction } from '#/core/useAction';

/**
 * The `refreshControl` of a page that scrolls as a whole: a pull loads again what it shows, and a failure is told. Lists
 * have `pullToRefresh`.
 */
export function usePullToRefresh(querier: Pick<Querier<unknown, unknown>, 'refresh' | 'failure'>) {
  const { run, busy } = useAction(async () => {
    await querier.refresh();
    if (querier.failure) throw querier.failure;
  });
  return <RefreshControl title="Loading..." refreshing={busy} onRefresh={() => void run()} />;
}
