import { createContext, useContext } from 'react';
import type { Querier } from '#/core/Querier';
import type { Institute } from '#/data/content/institute/Institute';
import type { EntranceTabKey, InstituteKind, TabKey } from './kinds';

interface InstitutePage {
  slug: string;
  kind: InstituteKind;
  /** To share it, and to find what others have written about it. */
  names: Querier<{ slug: string }, Institute | null>;
  /** Turns the page to another tab, and its entrance channel to one of its parts. */
  changeTab(tab: TabKey, entranceTab?: EntranceTabKey): void;
}

const Context = createContext<InstitutePage | null>(null);

export const InstitutePageProvider = Context.Provider;

/** The institute's page in which the component stands: several may lie on each other. */
export function useInstitutePage(): InstitutePage {
  const page = useContext(Context);
  if (!page) throw new Error('No institute page above this component');
  return page;
}
