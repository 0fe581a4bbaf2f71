/*
 * Shows the chosen option in a line and opens a sheet with a wheel to change it. The options are
 * an array or a function that requests them; both are brought into one shape, from which the line
 * takes its title and the sheet its list. Confirming reports the choice and closes the sheet,
 * cancelling only closes it.
 */
import { Observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { useLoad } from '#/core/useLoad';
import { Loaded } from '#/widgets/frame/Loaded';
import { BottomSheet } from '#/widgets/pickers/BottomSheet';
import { CascadePicker } from '#/widgets/pickers/CascadePicker';
import type { Option } from './ChipsField';
import type { FrameProps } from './FieldFrame';
import { LinkField } from './LinkField';
import type { FieldProps } from './useForm';

interface Props<K> extends FrameProps, Omit<FieldProps<K | undefined>, 'onChange'> {
  options: readonly Option<K>[] | (() => Promise<readonly Option<K>[]>);
  placeholder?: string;
  /** The title of a value from before, for as long as the options are on their way. */
  title?: string;
  onChange: (key: K, option: Option<K>) => void;
}

/** One of many choices, on a wheel. */
export function PickField<K>({ options, value, title, onChange, ...line }: Props<K>) {
  const [isOpen, setOpen] = useState(false);
  const isRequest = typeof options === 'function';
  // Hooks must run on each render, so this one also runs for an array, where its empty result goes
  // unused. An empty answer to a request counts as a failure, which the next press can repeat.
  const loaded = useLoad(async () => {
    const all = isRequest ? await options() : [];
    if (isRequest && !all.length) throw new Error('No options');
    return all;
  });
  const from = isRequest ? loaded : { result: { status: 'ok', value: options } as const, refresh: () => {} };
  const close = () => setOpen(false);
  function open() {
    // Only a failed request is repeated; options that have arrived are kept.
    if (isRequest && loaded.result.status === 'error') loaded.refresh();
    setOpen(true);
  }
  // Undefined while there is no result or no option has the key; then `title` stands in the line.
  // It is called within the `Observer`, which tracks the observables read here.
  const titleOf = ({ result }: typeof from) =>
    result.status === 'ok' ? result.value?.find(({ key }) => key === value)?.title : undefined;

  return (
    <>
      <Observer>
        {() => <LinkField {...line} value={titleOf(from) ?? title} icon="angle-down" onPress={open} />}
      </Observer>
      <BottomSheet visible={isOpen} onClose={close}>
        <View style={{ minHeight: 300 }}>
          <Loaded from={from}>
            {all => (
              <CascadePicker
                title={line.label ?? line.placeholder}
                dataSource={[all.map((option, index) => ({ label: option.title, value: index }))]}
                onCancel={close}
                onOk={([index]) => {
                  // The wheel deals in positions, so keys can be of any type: position 1 is the
                  // second option.
                  const option = all[Number(index)]!;
                  onChange(option.key, option);
                  close();
                }}
              />
            )}
          </Loaded>
        </View>
      </BottomSheet>
    </>
  );
}
