/*
 * Gives the forms that change log-in details a common page and labelled rows for their inputs. The
 * caller creates the form with useForm, passes it to AccountForm for the button and the overlay,
 * and spreads its field() results into the rows given as children. The typed text therefore stays
 * in the caller's form, and the components here keep no state.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { FormButton } from '#/widgets/buttons/FormButton';
import type { FieldProps, useForm } from '#/widgets/form/useForm';
import { LoadingOverlay } from '#/widgets/frame/LoadingOverlay';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge } from '#/widgets/frame/sharedStyles';
import { KeyboardAwareScrollView } from '#/widgets/inputs/KeyboardAwareScrollView';
import { QvTextInput } from '#/widgets/inputs/QvTextInput';
import { Row } from '#/widgets/lists/Row';

interface Props {
  title: string;
  /** Sends the form, once every field holds something. */
  button: string;
  form: Pick<ReturnType<typeof useForm>, 'values' | 'submit' | 'busy'>;
  /** Something else runs. */
  busy?: boolean;
  children: ReactNode;
}

/** A screen of the settings that changes how a user logs in. */
export function AccountForm({ title, button, form, busy, children }: Props) {
  // A phone number and a password with an empty code leave the button disabled. Only emptiness
  // counts here, so formats have to be checked by the caller's own code.
  const isComplete = Object.values(form.values).every(Boolean);
  return (
    <NavigationView title={title}>
      <KeyboardAwareScrollView keyboardDismissMode="on-drag" contentContainerStyle={styles.page}>
        {children}
        <FormButton title={button} disabled={!isComplete} onPress={form.submit} style={styles.button} />
      </KeyboardAwareScrollView>
      <LoadingOverlay visible={busy || form.busy} />
    </NavigationView>
  );
}

/**
 * The input's props that share a name with the form's are left out, since an interface can't
 * extend two types that disagree about a property.
 */
interface RowProps extends FieldProps<string>, Omit<ComponentProps<typeof QvTextInput>, keyof FieldProps<string>> {
  label: string;
  placeholder: string;
  /** Stands at the end of the line. */
  right?: ReactNode;
}

/** The field's own placeholder would be cut where it is too long for the line. */
export const FieldRow = ({ label, placeholder, right, value, onChange, ...rest }: RowProps) => (
  <Row title={label}>
    <View style={styles.field}>
      {!value && (
        <Text numberOfLines={2} style={styles.placeholder}>
          {placeholder}
        </Text>
      )}
      <QvTextInput
        accessibilityLabel={label}
        accessibilityHint={placeholder}
        autoCapitalize="none"
        autoCorrect={false}
        {...rest}
        value={value}
        onChangeText={onChange}
        style={styles.input}
      />
    </View>
    {right}
  </Row>
);

/**
 * The order of the props matters: a caller may replace autoComplete, which stands before the
 * spread, but can't turn off secureTextEntry, which stands after it.
 */
export const PasswordRow = (props: RowProps) => <FieldRow autoComplete="current-password" {...props} secureTextEntry />;

/**
 * The placeholder lies over the field without taking part in its layout. pointerEvents 'none' lets
 * a tap on it through to the input.
 */
const styles = StyleSheet.create({
  page: { paddingBottom: 40 },
  field: { flex: 1, justifyContent: 'center' },
  placeholder: {
    position: 'absolute',
    right: 0,
    pointerEvents: 'none',
    textAlign: 'right',
    fontSize: 16,
    color: Colors.text_lv3,
  },
  input: { minWidth: 0, height: 52, textAlign: 'right', fontSize: 16 },
  button: { marginHorizontal: pageEdge },
});
