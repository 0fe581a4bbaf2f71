/*
 * Lets the user tick any number of options, either in a list in sight or in a sheet. `TickList`
 * changes its owner's keys at each press. `TicksField` shows the keys as chips and opens a sheet,
 * where `Ticking` runs the same list on a draft of its own. The draft reaches the owner only when
 * it is confirmed, whereas a press on a chip counts at once.
 */
import { type ComponentProps, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { BottomSheet } from '#/widgets/pickers/BottomSheet';
import { PickerBar } from '#/widgets/pickers/CascadePicker';
import type { Option } from './ChipsField';
import { FieldFrame, type FrameProps } from './FieldFrame';
import { LinksField } from './LinksField';
import { TextField } from './TextField';
import type { FieldProps } from './useForm';

interface TickOption<K = string> extends Option<K> {
  /** Always ticked. Its key is among those that the form starts with. */
  isFixed?: boolean;
  /** Goes with no other, such as "none". */
  isAlone?: boolean;
  /** The field for words of the user's own, open while the choice is ticked: placeholder and the form's `field`. */
  text?: ComponentProps<typeof TextField>;
}

interface Props<K> extends FrameProps, FieldProps<K[]> {
  options: readonly TickOption<K>[];
}

/** Any number of choices, all in sight. Their keys stand in the order of choosing. */
export function TickList<K>({ options, value, onChange, ...frame }: Props<K>) {
  // A ticked key is taken out and the rest keep their order; a new key goes to the end.
  function toggle({ key, isAlone }: TickOption<K>) {
    if (value.includes(key)) return onChange(value.filter(one => one !== key));
    // The rule works both ways. If "none" is alone, ticking it turns ['b', 'a'] into ['none'], and
    // ticking "other" after that drops "none" and gives ['other'].
    const others = value.filter(one => !isAlone && !options.some(option => option.key === one && option.isAlone));
    onChange([...others, key]);
  }
  return (
    <FieldFrame {...frame}>
      {options.map(option => {
        // The words of `text` belong to the owner, so unticking the choice closes its field but
        // does not clear them.
        const { key, title, isFixed, text } = option;
        // A fixed option looks ticked whatever `value` holds, and its row is disabled, so `toggle`
        // does not get it from a press.
        const isTicked = isFixed || value.includes(key);
        // This colours the title, and the box only when ticked; an empty box is fainter.
        const color = isFixed ? Colors.text_lv3 : isTicked ? Colors.themeRed : Colors.text_lv1;
        return (
          <View key={String(key)}>
            <QvTouchableOpacity
              accessibilityRole="checkbox"
              accessibilityState={{ checked: isTicked, disabled: isFixed }}
              disabled={isFixed}
              onPress={() => toggle(option)}
              style={styles.row}
            >
              <Icon
                name={isTicked ? 'check-square' : 'square-o'}
                size={20}
                color={isTicked ? color : Colors.text_low}
                style={styles.box}
              />
              <Text style={[styles.title, { color }]}>{title}</Text>
            </QvTouchableOpacity>
            {text && <TextField {...text} editable={isTicked} style={!isTicked && styles.closed} />}
          </View>
        );
      })}
    </FieldFrame>
  );
}

/** The same in a sheet: the field itself shows what is ticked. */
export function TicksField<K>({ placeholder, ...field }: Props<K> & { placeholder?: string }) {
  const { options, value, onChange } = field;
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  // A key that no option has still gets a chip. So it can be taken out, and it is not lost when
  // another chip is pressed, since `onChange` below rebuilds the keys from what is left.
  const nameOf = (key: K) => options.find(option => option.key === key)?.title ?? '';
  return (
    <>
      <LinksField
        {...field}
        value={value.map(key => ({ key, name: nameOf(key) }))}
        onChange={left => onChange(left.map(({ key }) => key))}
        placeholder={placeholder}
        icon="angle-down"
        onPress={() => setOpen(true)}
      />
      <BottomSheet visible={isOpen} onClose={close}>
        <Ticking
          options={options}
          start={value}
          onCancel={close}
          onDone={keys => {
            onChange(keys);
            close();
          }}
        />
      </BottomSheet>
    </>
  );
}

/**
 * Holds the ticks until they are confirmed. Cancelling does not call `onDone`, so the owner's keys
 * stay as they were.
 */
function Ticking<K>({
  options,
  start,
  onCancel,
  onDone,
}: Pick<Props<K>, 'options'> & { start: K[]; onCancel: () => void; onDone: (keys: K[]) => void }) {
  // `start` is read only when this mounts; a later change of it does not reach a draft that is
  // under way.
  const [keys, setKeys] = useState(start);
  return (
    <>
      <PickerBar title="请选择" onCancel={onCancel} onDone={() => onDone(keys)} />
      <ScrollView contentContainerStyle={styles.sheet} keyboardShouldPersistTaps="handled">
        <TickList options={options} value={keys} onChange={setKeys} />
      </ScrollView>
    </>
  );
}

/**
 * `closed` gives a field that cannot be edited a ground of its own, so that it looks different
 * from an open one.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44, paddingVertical: 8 },
  box: { width: 20 },
  title: { ...texts.rowTitle, flex: 1 },
  closed: { paddingHorizontal: 10, backgroundColor: Colors.ground },
  sheet: { paddingTop: 8, paddingHorizontal: 20 },
});
