/*
 * Shows a sheet with a wheel each for year, month and day, and hands the chosen day back as text
 * such as "2026-05-01". The values shown are kept in state and set the length of the day wheel,
 * while the positions are read from the wheels' refs when they are needed. A wheel that changes
 * and a press on the button both go through the same reading, so a day past the end of its month
 * is cut before it is kept or handed on.
 */
import { type ComponentProps, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { I18n } from '#/i18n/I18n';
import { FormButton } from '#/widgets/buttons/FormButton';
import { BottomSheet } from '#/widgets/pickers/BottomSheet';
import { WheelPicker, type WheelRef } from '#/widgets/pickers/WheelPicker';

interface Props {
  /** The day on which the wheels stand at first, such as "2026-05-01". */
  date: string;
  onChoose: (date: string) => void;
}

/** Wheels for year, month and day. */
export const DateSheet = ({
  date,
  onChoose,
  ...sheet
}: Props & Pick<ComponentProps<typeof BottomSheet>, 'visible' | 'title' | 'onClose'>) => (
  <BottomSheet {...sheet}>
    <DateWheels date={date} onChoose={onChoose} />
  </BottomSheet>
);

const digits = (number: number) => String(number).padStart(2, '0');
/**
 * Months count from 1 here, so day 0 of the next one is the last day of this one: `daysIn(2026,
 * 2)` asks for 0 March and gives 28.
 */
const daysIn = (year: number, month: number) => new Date(year, month, 0).getDate();

function DateWheels({ date, onChoose }: Props) {
  const [[year = 0, month = 1, day = 1], setShown] = useState(() => date.split('-').map(Number));
  // Fixed at the first render. Were it worked out anew, a start in 2010 followed by a turn to 2020
  // would move the first row, and the same index would mean another year.
  const [firstYear] = useState(() => Math.min(year, new Date().getFullYear() - 10));
  const wheels = useRef<(WheelRef | null)[]>([]);

  const columns = [
    { unit: 'year', first: firstYear, last: new Date().getFullYear() + 1, shown: year },
    { unit: 'month', first: 1, last: 12, shown: month },
    { unit: 'day', first: 1, last: daysIn(year, month), shown: day },
  ];
  /** Where the wheels stand now, also while one still turns. A shorter month ends on its last day. */
  function read() {
    // A wheel that has no ref yet counts as standing on its shown value.
    const [y = year, m = month, d = day] = columns.map(
      ({ first, shown }, place) => first + (wheels.current[place]?.index ?? shown - first),
    );
    // Turning from 31 January to February 2026 gives min(31, 28) = 28.
    return [y, m, Math.min(d, daysIn(y, m))];
  }

  return (
    <View style={styles.content}>
      <View style={styles.wheels}>
        {columns.map(({ unit, first, last, shown }, place) => (
          <WheelPicker
            // A month of another length is another wheel.
            key={`${unit} ${last}`}
            ref={wheel => {
              wheels.current[place] = wheel;
            }}
            dataSource={Array.from({ length: last - first + 1 }, (_, row) => ({
              label: digits(first + row),
              value: first + row,
            }))}
            selectedIndex={shown - first}
            itemHeight={40}
            highlightColor="#d8d8d8"
            style={styles.wheel}
            onValueChange={() => setShown(read())}
          />
        ))}
      </View>
      <FormButton title={I18n.t.offer_select} onPress={() => onChoose(read().map(digits).join('-'))} />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 15, paddingBottom: 15 },
  wheels: { flexDirection: 'row' },
  wheel: { flex: 1, backgroundColor: '#fff' },
});
