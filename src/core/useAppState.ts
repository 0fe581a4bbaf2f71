import { createContext, useContext } from 'react';
import type { AppState } from '#/app/AppState';

const Context = createContext<AppState | null>(null);

export const AppStateProvider = Context.Provider;

/** The one `AppState`. A component that reads it is an `observer`, so that it draws again when what it reads changes. */
export function useAppState(): AppState {
  const appState = useContext(Context);
  if (!appState) throw new Error('No AppState above this component');
  return appState;
}
