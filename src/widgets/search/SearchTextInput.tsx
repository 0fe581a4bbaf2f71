import { type ComponentProps, type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import type { TextInputSubmitEditingEvent } from 'react-native';
import { retryShown } from '#/core/retry';
import type { QvTextInput } from '#/widgets/inputs/QvTextInput';
import { ClearableInput } from './ClearableInput';

export interface SearchInput {
  /** Shows a text without reporting it. */
  forceSetValue: (text: string) => void;
}

interface Props extends Omit<ComponentProps<typeof QvTextInput>, 'value' | 'onChangeText' | 'onSubmitEditing' | 'ref'> {
  /** Gets the text once the user has stopped typing; an emptied field and a submitted text at once. */
  onInputChange: (text: string) => void;
  /** How long after the last change, in milliseconds. */
  wait?: number;
  /** A text with a blank at either end is reported like any other. By itself it waits to be submitted. */
  withBlanks?: boolean;
  ref?: Ref<SearchInput>;
}

/** A search field that waits until the user stops typing. */
export function SearchTextInput({ onInputChange, wait = 1000, withBlanks, defaultValue = '', ref, ...field }: Props) {
  const [text, setText] = useState(defaultValue);
  const [typed, setTyped] = useState<string>();
  const reported = useRef(defaultValue);
  const tell = (next: string) => {
    reported.current = next;
    onInputChange(next);
  };
  const report = useEffectEvent(tell);
  useEffect(() => {
    if (!typed) return;
    const timer = setTimeout(() => report(typed), wait);
    return () => clearTimeout(timer);
  }, [typed, wait]);

  const show = (shown: string) => {
    setText(shown);
    setTyped(undefined);
    reported.current = shown;
  };
  useImperativeHandle(ref, () => ({ forceSetValue: show }));

  const change = (next: string) => {
    const word = next.trim();
    setText(next);
    // With a blank at either end the user is still at it.
    setTyped(word && (withBlanks || next === word) ? next : undefined);
    if (!word) tell('');
  };
  /** The keyboard may have corrected the text just now, before it is drawn. */
  const submit = ({ nativeEvent }: TextInputSubmitEditingEvent) => {
    setTyped(undefined);
    const word = nativeEvent.text.trim();
    if (word === reported.current.trim()) retryShown();
    tell(word && nativeEvent.text);
  };
  return (
    <ClearableInput returnKeyType="search" {...field} value={text} onChangeText={change} onSubmitEditing={submit} />
  );
}
