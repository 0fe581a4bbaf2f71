/*
 * Lets a form ask for a day with the system's picker and gets it back as a "YYYY-MM-DD" string.
 * The hook returns an open function and a sheet. On Android, open shows a dialog directly and the
 * sheet stays hidden; on iOS, open only sets the state that makes the sheet visible, so nothing
 * appears unless the screen draws it. Both ways end in the same choose function.
 */
import DateTimePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { logFailure } from '#/core/failures';
import { isIOS } from '#/core/platform';
import { formatTime } from '#/core/times';
import { I18n } from '#/i18n/I18n';
import { FormButton } from '#/widgets/buttons/FormButton';
import { pageEdge } from '#/widgets/frame/sharedStyles';
import { BottomSheet } from '#/widgets/pickers/BottomSheet';

interface Props {
  title: string;
  /** A day such as "2026-05-01", where the picker stands at first. Some records have the time, too. */
  date?: string;
  onChoose: (date: string) => void;
}

/**
 * Reads the numbers out of the text: "2026-05-01" gives 2026, 5, 1 and so new Date(2026, 4, 1), as
 * months count from 0. This is midnight local time, whereas parsing the string itself would give
 * midnight UTC, which is the day before west of Greenwich. A bare "2026" means 1 January, a time
 * after the day is ignored, and a text without numbers gives today.
 */
function dayOf(date = '') {
  const [year, month = 1, day = 1] = (date.match(/\d+/g) ?? []).map(Number);
  return year ? new Date(year, month - 1, day) : new Date();
}

/** The system's own: a dialog on Android, and on iOS wheels, whose `sheet` the screen draws. */
export function useDatePicker({ title, date, onChoose }: Props) {
  const [isOpen, setOpen] = useState(false);
  const choose = (day: Date) => {
    setOpen(false);
    onChoose(formatTime(day, 'YYYY-MM-DD'));
  };

  function open() {
    if (isIOS) return setOpen(true);
    DateTimePickerAndroid.open({
      value: dayOf(date),
      // Here the change is already the final choice, while on iOS each turn of the wheels reports
      // one.
      onValueChange: (_, day) => choose(day),
      onError: error => logFailure('Cannot open date picker', error),
    });
  }
  const sheet = (
    <BottomSheet visible={isOpen} title={title} onClose={() => setOpen(false)}>
      <Wheels start={dayOf(date)} onChoose={choose} />
    </BottomSheet>
  );
  return { open, sheet };
}

function Wheels({ start, onChoose }: { start: Date; onChoose: (day: Date) => void }) {
  // Takes the start only when mounted; a new one on a later render doesn't move the wheels. If
  // they are never turned, the button chooses the start itself.
  const [day, setDay] = useState(start);
  return (
    <View style={styles.wheels}>
      <DateTimePicker
        value={day}
        display="spinner"
        locale={I18n.currentLanguage}
        themeVariant="light"
        style={styles.centred}
        onValueChange={(_, changed) => setDay(changed)}
      />
      <FormButton title={I18n.t.offer_select} onPress={() => onChoose(day)} />
    </View>
  );
}

const styles = StyleSheet.create({
  wheels: { gap: 15, paddingHorizontal: pageEdge, paddingBottom: 15 },
  // They bring their own width.
  centred: { alignSelf: 'center' },
});
