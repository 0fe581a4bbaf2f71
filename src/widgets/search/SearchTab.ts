import type { ReactElement } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** What a search with tabs gives to each of them. A tab searches by itself, also when it is first opened with a text. */
export interface SearchTab {
  q: string;
  /** Stands there while `q` is empty. */
  emptyQueryComponent: ReactElement;
  emptyResultComponent: ReactElement;
  /** For the tab's list, and for the bar of filters over it. */
  listStyle?: StyleProp<ViewStyle>;
  menuContainerStyle?: StyleProp<ViewStyle>;
}
