import { type ReactNode, type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { Keyboard, View } from 'react-native';
import { logFailure } from '#/core/failures';
import { NavigationService } from '#/core/navigation';
import { BaseView } from '../frame/BaseView';
import { type HistoryKind, setHistory } from './history';
import { SearchHistoryView } from './SearchHistoryView';
import { SearchNavBar } from './SearchNavBar';
import type { SearchInput } from './SearchTextInput';

export interface SearchPageRef {
  /** Puts a text into the field and searches it at once. */
  search: (text: string) => void;
}

interface Props {
  /** The history that shows while nothing is searched; without it none is kept. */
  kind?: HistoryKind;
  /** What is searched at first. */
  q?: string;
  placeholder?: string;
  autoFocus?: boolean;
  /** A text with a blank at either end is searched like any other, not only when it is submitted. */
  withBlanks?: boolean;
  /** The prompt while there is no history; `true` for the usual one. */
  emptyTip?: string | true;
  /** Stands under the history. */
  suggestions?: ReactNode;
  /** Stands at the end of the bar. */
  right?: ReactNode;
  onBack?: () => void;
  /** Gets each new search, and the empty text when the user is back at the history. */
  onSearch?: (q: string) => void;
  ref?: Ref<SearchPageRef>;
  /** The results. */
  children: (q: string) => ReactNode;
}

/** A search field over the results or, while the field is empty, over what was searched before. */
export function Search({ kind, q: first = '', emptyTip, suggestions, onSearch, ref, children, ...bar }: Props) {
  const [q, setQ] = useState(first);
  /** Submitting a text also takes the cursor out of the field, before anything is drawn. */
  const searched = useRef(first);
  const input = useRef<SearchInput>(null);

  const change = (typed: string) => {
    const text = typed.trim();
    searched.current = text;
    setQ(text);
    onSearch?.(text);
  };
  const search = (text: string) => {
    Keyboard.dismiss();
    input.current?.forceSetValue(text);
    change(text);
  };
  useImperativeHandle(ref, () => ({ search }));

  const remember = () => {
    if (!kind) return;
    setHistory({ kind, text: searched.current }).catch(error => logFailure('The search was not remembered', error));
  };
  // Who chooses a result may close the search with the cursor still in the field.
  const leave = useEffectEvent(remember);
  useEffect(() => () => leave(), []);
  return (
    <>
      <SearchNavBar {...bar} inputRef={input} defaultValue={first} onInputChange={change} onBlur={remember} />
      {q ? (
        children(q)
      ) : !kind ? (
        suggestions
      ) : (
        <SearchHistoryView
          kind={kind}
          title={emptyTip === true ? undefined : emptyTip}
          showEmptyTip={!!emptyTip}
          onSelectHistory={entry => search(entry.text)}
        >
          <View style={{ marginTop: 30 }}>{suggestions}</View>
        </SearchHistoryView>
      )}
    </>
  );
}

/** A page of its own for a search. */
export const SearchPage = (search: Props) => (
  <BaseView>
    <Search onBack={() => NavigationService.goBack()} {...search} />
  </BaseView>
);
