import type { ComponentProps, ComponentType } from 'react';

export interface RouteEntry {
  /** A function, so that a screen is loaded when it is first opened. */
  // biome-ignore lint/suspicious/noExplicitAny: each screen has its own properties
  screen: () => ComponentType<any>;
  /** The pattern of links that open the screen: a key, then a name for each value that follows. */
  path?: string;
  /** The screen can't be left by a swipe from the edge. */
  noSwipe?: true;
}

export type Routes = Record<string, RouteEntry>;

type Props<Entry extends RouteEntry> = ComponentProps<ReturnType<Entry['screen']>> & object;

/** A route with the parameters that its screen takes. */
export type DestinationIn<Table extends Routes> = {
  [Name in keyof Table & string]: Record<string, never> extends Props<Table[Name]>
    ? { routeName: Name; params?: Props<Table[Name]> }
    : { routeName: Name; params: Props<Table[Name]> };
}[keyof Table & string];
