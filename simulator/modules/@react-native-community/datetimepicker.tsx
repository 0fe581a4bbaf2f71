/*
 * Replaces the native date pickers with typed text: a field for the component, a dialog for
 * Android's open call. Both start from the written form of the date and report through tell.
 */
import type { AndroidNativeProps, IOSNativeProps } from '@react-native-community/datetimepicker';
import { useState } from 'react';
import { TextInput } from 'react-native';

const pad = (number: number) => String(number).padStart(2, '0');
const written = (day: Date) => `${day.getFullYear()}-${pad(day.getMonth() + 1)}-${pad(day.getDate())}`;

/** Tells of a day that can be read; anything else the phone's own pickers couldn't show. */
function tell(typed: string, { onValueChange }: Pick<IOSNativeProps, 'onValueChange'>) {
  // Without a zone this is read as local midnight; the date alone would be read as UTC and could
  // fall on another day.
  const day = new Date(`${typed}T00:00`);
  // getTimezoneOffset is negative east of UTC, hence the sign: -480 becomes 480 for UTC+8.
  const nativeEvent = { timestamp: day.getTime(), utcOffset: -day.getTimezoneOffset() };
  if (!Number.isNaN(nativeEvent.timestamp)) onValueChange?.({ nativeEvent }, day);
}

/** Wheels on iOS; here the day is typed. */
export default function DateTimePicker({ value, ...props }: IOSNativeProps) {
  const [typed, setTyped] = useState(written(value));
  return (
    <TextInput
      accessibilityLabel="date"
      value={typed}
      onChangeText={text => {
        // Half-typed text is kept too, or typing couldn't go on.
        setTyped(text);
        tell(text, props);
      }}
      style={{ fontSize: 20, textAlign: 'center' }}
    />
  );
}

export const DateTimePickerAndroid = {
  open: ({ value, onDismiss = () => {}, ...props }: AndroidNativeProps) =>
    phone.showDialog({
      title: '',
      message: '',
      input: written(value),
      buttons: [
        { text: 'Cancel', press: onDismiss },
        { text: 'OK', press: typed => tell(typed, props) },
      ],
      cancel: onDismiss,
    }),
};
