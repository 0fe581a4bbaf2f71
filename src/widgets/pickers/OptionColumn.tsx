import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { FilterLists } from './FilterLists';
import { OptionGroupClass, type OptionRecord } from './options';

interface Props<R extends OptionRecord> {
  options: R[];
  /** The key of the one that is marked at first. */
  chosen?: string | null;
  height: number;
  style?: StyleProp<ViewStyle>;
  /** The mark has moved. What holds the column closes itself, or stays open. */
  onChoose: (option: R) => void;
}

/** Options for a panel, open at the one chosen before; those below an option stand in a further column. */
export function OptionColumn<R extends OptionRecord>({ options, chosen, height, style, onChoose }: Props<R>) {
  const [group] = useState(() => {
    const all = new OptionGroupClass(options);
    if (typeof chosen === 'string') all.setSelectedByLastKey(chosen);
    return all;
  });
  return (
    <FilterLists
      group={group}
      maximumHeight={height}
      style={[{ height }, style]}
      onSelected={option => onChoose(option.record as R)}
    />
  );
}
