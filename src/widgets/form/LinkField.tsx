import { Keyboard, Text } from 'react-native';
import { Colors } from '#/core/colors';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { FieldFrame, type FrameProps, fieldStyles } from './FieldFrame';

interface Props extends FrameProps {
  /** What is chosen: a text, or a record with a name. */
  value?: string | { name: string } | null;
  placeholder?: string;
  icon?: 'angle-right' | 'angle-down';
  /** Opens the place where the user chooses. That calls `onChange` of the form's `field`. */
  onPress: () => void;
}

/** Shows what is chosen elsewhere, such as in a search. */
export function LinkField({ value, placeholder, icon = 'angle-right', onPress, ...frame }: Props) {
  const text = typeof value === 'object' ? value?.name : value;
  return (
    <FieldFrame {...frame}>
      <QvTouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={frame.label}
        accessibilityValue={{ text: text || placeholder }}
        onPress={() => {
          Keyboard.dismiss();
          onPress();
        }}
        style={fieldStyles.line}
      >
        <Text style={text ? fieldStyles.text : fieldStyles.placeholder}>{text || placeholder}</Text>
        <Icon name={icon} size={20} color={Colors.text_lv3} />
      </QvTouchableOpacity>
    </FieldFrame>
  );
}
