/*
 * Draws a button with the chosen year and, on a press, measures where that button stands in the
 * window and opens a list of years right under it on a Backdrop. Picking a row closes the list and
 * passes the year to the caller. The caller owns the choice; all that is kept here is the place of
 * the button, which also says whether the list is open.
 */
import { useRef, useState } from 'react';
import { type HostInstance, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { screen } from '#/core/screen';
import { Backdrop } from '#/widgets/frame/Backdrop';
import { type Frame, measureInWindow } from '#/widgets/frame/measure';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';

interface Props {
  years: string[];
  /**
   * Without it nothing is drawn, so a caller can render the picker before a year is known.
   */
  year?: string;
  /**
   * Also called when the year already shown is picked again, as the two aren't compared.
   */
  onChoose: (year: string) => void;
}

/** Shows a year, and the others under it when it is pressed. */
export function YearPicker({ years, year, onChoose }: Props) {
  const button = useRef<HostInstance>(null);
  /** Where the button stands, while the list is open. */
  const [place, setPlace] = useState<Frame>();
  // Must stay below the hooks: React needs them called in the same order on every render.
  if (!year) return null;
  return (
    <View ref={button}>
      <QvTouchableOpacity
        accessibilityRole="button"
        onPress={async () => setPlace(await measureInWindow(button.current, false))}
        style={styles.button}
      >
        <Text style={styles.text}>{year}</Text>
        <Icon name="caret-down" size={14} color={Colors.text_lv1} />
      </QvTouchableOpacity>
      {place && (
        <Backdrop onClose={() => setPlace(undefined)} style={styles.layer}>
          <View
            style={[
              styles.list,
              {
                top: place.y + place.height,
                right: screen.width - place.x - place.width,
                maxHeight: screen.height / 2,
              },
            ]}
          >
            <ScrollView>
              {years.map(one => (
                <QvTouchableOpacity
                  key={one}
                  accessibilityRole="button"
                  onPress={() => {
                    setPlace(undefined);
                    onChoose(one);
                  }}
                  style={styles.row}
                >
                  <Text style={[styles.text, one === year && { color: Colors.themeRed }]}>{one}</Text>
                </QvTouchableOpacity>
              ))}
            </ScrollView>
          </View>
        </Backdrop>
      )}
    </View>
  );
}

/**
 * The list has the button's width of 72, and their right edges meet: on a screen 390 wide, a
 * button at x 300 gives the list right = 390 - 300 - 72 = 18.
 */
const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 5,
    width: 72,
    height: 32,
    borderRadius: 4,
    backgroundColor: '#fff',
  },
  text: texts.text,
  layer: { backgroundColor: 'transparent' },
  list: {
    position: 'absolute',
    width: 72,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.separatorGray,
    backgroundColor: '#fff',
  },
  row: { height: 40, alignItems: 'center', justifyContent: 'center' },
});
