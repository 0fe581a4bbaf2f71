/*
 * Wraps the shared text field for account forms, with capitals and correction turned off, and adds
 * a variant for passwords with an eye that shows the text.
 */
import { type ComponentProps, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Colors } from '#/core/colors';
import { I18n } from '#/i18n/I18n';
import { TextField } from '#/widgets/form/TextField';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';

type Props = ComponentProps<typeof TextField>;

/** A line of an account form. One of the placeholders begins with a blank. */
export const Field = ({ placeholder, ...rest }: Props) => (
  <TextField autoCapitalize="none" autoCorrect={false} {...rest} placeholder={placeholder?.trim()} />
);

/** Masked until the user taps the eye. */
export function PasswordField(props: Props) {
  // Belongs to one field, so two password fields on a page are unmasked separately, and each
  // mounts masked.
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
  // The order matters: a caller may replace the eye through `right`, but can't override
  // `secureTextEntry`, which comes last.
  return <Field right={eye} {...props} secureTextEntry={masked} />;
}

const styles = StyleSheet.create({
  eye: { width: 44, height: 50, alignItems: 'center', justifyContent: 'center' },
});
