/*
 * A button that shows the chosen option and opens a menu of them all below itself. Pressing it
 * measures where it stands in the window, and the stored frame both opens the menu and positions
 * it. Choosing an option or leaving through the backdrop clears the frame, which closes the menu.
 * The choice itself belongs to the caller, who gets the key and passes it back as `value`.
 */
import { useRef, useState } from 'react';
import {
  type HostInstance,
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { Colors } from '#/core/colors';
import type { Option } from '#/widgets/form/ChipsField';
import { Backdrop } from '#/widgets/frame/Backdrop';
import { type Frame, measureInWindow } from '#/widgets/frame/measure';
import { sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';

interface Props<K> {
  /**
   * Keys must be unique, as they identify the rows and decide which one is checked.
   */
  options: readonly Option<K>[];
  /**
   * When no option has this key, the button shows no text and no row is checked.
   */
  value: K;
  onChange: (key: K) => void;
  /** Of the button. */
  style?: StyleProp<ViewStyle>;
}

/** Shows one of a few choices, and all of them under it when it is pressed. */
export function DropdownMenu<K extends string>({ options, value, onChange, style }: Props<K>) {
  // Measured anew at each press, so the menu follows a button that has moved since the last time.
  const button = useRef<HostInstance>(null);
  /** Where the button stands, while the menu is open. */
  const [place, setPlace] = useState<Frame>();
  // Turns the frame into distances from the window's edges. In a window of 400 by 800, a button at
  // x 300, y 100, 80 wide and 30 high gives top 130, right 20 and a height of at most 400, half
  // the window. At y 600 only the 170 below the button are left, and the list scrolls within them.
  const { width, height } = useWindowDimensions();
  return (
    <View ref={button}>
      <QvTouchableOpacity
        accessibilityRole="button"
        accessibilityState={{ expanded: place !== undefined }}
        hitSlop={12}
        onPress={async () => setPlace(await measureInWindow(button.current, false))}
        style={[styles.button, style]}
      >
        <Text style={texts.text}>{options.find(({ key }) => key === value)?.title}</Text>
        <Icon name={place ? 'angle-up' : 'angle-down'} size={16} color={Colors.text_lv2} />
      </QvTouchableOpacity>
      {place && (
        <Backdrop onClose={() => setPlace(undefined)} style={styles.layer}>
          <View
            style={[
              styles.menu,
              {
                top: place.y + place.height,
                right: width - place.x - place.width,
                minWidth: place.width,
                maxHeight: Math.min(height / 2, height - place.y - place.height),
              },
            ]}
          >
            <ScrollView>
              {options.map(({ key, title }) => (
                <QvTouchableOpacity
                  key={key}
                  accessibilityRole="radio"
                  accessibilityState={{ checked: key === value }}
                  onPress={() => {
                    // Pressing the option that is already chosen closes the menu as well, and
                    // `onChange` is still called.
                    setPlace(undefined);
                    onChange(key);
                  }}
                  style={styles.option}
                >
                  <Text style={[texts.text, key === value && { color: Colors.themeRed }]}>{title}</Text>
                </QvTouchableOpacity>
              ))}
            </ScrollView>
          </View>
        </Backdrop>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4 },
  layer: { backgroundColor: 'transparent' },
  menu: { ...sharedStyles.cardShadow, position: 'absolute', borderRadius: 4 },
  option: { minHeight: 44, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 16 },
});
