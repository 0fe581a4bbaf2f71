import { type ComponentProps, type ReactNode, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { I18n } from '#/i18n/I18n';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { QvTextInput } from '#/widgets/inputs/QvTextInput';

interface Props extends ComponentProps<typeof QvTextInput> {
  /** Stands at the end of the line. */
  right?: ReactNode;
  /** What is wrong with the text, below the line. */
  fault?: string;
}

/** A line of an account form. */
export const Field = ({ right, fault, style, placeholder, ...rest }: Props) => (
  <View style={styles.field}>
    <View style={styles.line}>
      <QvTextInput
        autoCapitalize="none"
        autoCorrect={false}
        {...rest}
        // One of the texts begins with a blank.
        placeholder={placeholder?.trim()}
        style={[styles.input, style]}
      />
      {right}
    </View>
    {fault && <Text style={styles.fault}>{fault}</Text>}
  </View>
);

/** Masked until the user taps the eye. */
export function PasswordField(props: Props) {
  const [masked, setMasked] = useState(true);
  const eye = (
    <QvTouchableOpacity
      accessibilityRole="switch"
      accessibilityLabel={I18n.t.password}
      accessibilityState={{ checked: !masked }}
      onPress={() => setMasked(!masked)}
      style={styles.eye}
    >
      <Icon name={masked ? 'eye-slash' : 'eye'} size={20} color={Colors.text_lv2} />
    </QvTouchableOpacity>
  );
  return <Field right={eye} {...props} secureTextEntry={masked} />;
}

const styles = StyleSheet.create({
  field: { marginTop: 10 },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 50,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.text_low,
  },
  input: { flex: 1, minWidth: 0, height: 50, fontSize: 16 },
  fault: { marginTop: 6, fontSize: 12, color: Colors.themeRed },
  eye: { width: 44, height: 50, alignItems: 'center', justifyContent: 'center' },
});
