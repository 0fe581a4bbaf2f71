import { createContext } from 'react';

/** Whether the tab in which a component stands is the one on show. */
export const IsTabShown = createContext(true);
