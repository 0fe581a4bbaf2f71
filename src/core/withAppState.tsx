import { observer } from 'mobx-react-lite';
import { createContext, type FunctionComponent, useContext } from 'react';
import type { AppState } from '#/app/AppState';

const Context = createContext<AppState | null>(null);

export const AppStateProvider = Context.Provider;

/** Gives a component the one `AppState` as its property `appState`, and draws it again when what it reads changes. */
export function withAppState<P extends { appState: AppState }>(component: FunctionComponent<P>) {
  const Observing = observer(component);
  // biome-ignore lint/correctness/noComponentHookFactories: called once for a component, at module level
  function WithAppState(props: Omit<P, 'appState'>) {
    const appState = useContext(Context);
    if (!appState) throw new Error('No AppState above this component');
    return <Observing {...({ ...props, appState } as P)} />;
  }
  return WithAppState;
}
