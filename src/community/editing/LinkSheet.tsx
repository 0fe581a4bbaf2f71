import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '#/core/colors';
import { I18n } from '#/i18n/I18n';
import { FormButton } from '#/widgets/buttons/FormButton';
import { QvTextInput } from '#/widgets/inputs/QvTextInput';
import { BottomSheet } from '#/widgets/pickers/BottomSheet';

interface Props {
  /** Where the link leads so far. */
  url: string;
  onClose: () => void;
  /** An empty address takes the link away. */
  onSubmit: (url: string) => void;
}

/** Asks where a link leads: to a web page, whose address may leave out how it begins. */
export function LinkSheet({ url, onClose, onSubmit }: Props) {
  const [typed, setTyped] = useState(url);
  const words = typed.trim();
  const address = !words || /^[a-z]+:/i.test(words) ? words : `https://${words}`;
  const isUsable = address ? /^https?:\/\/[^\s/"<>]+\.[^\s"<>]+$/i.test(address) : url !== '';
  return (
    <BottomSheet title={I18n.t.editor_link} onClose={onClose}>
      <View style={styles.form}>
        <QvTextInput
          autoFocus
          autoCapitalize="none"
          autoCorrect={false}
          keyboardType="url"
          placeholder="https://"
          value={typed}
          onChangeText={setTyped}
          style={styles.field}
        />
        <FormButton title={I18n.t.ok} disabled={!isUsable} onPress={() => onSubmit(address)} style={styles.button} />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  form: { padding: 20, paddingTop: 0 },
  field: { height: 44, fontSize: 16, borderBottomWidth: 1, borderColor: Colors.separatorGray },
  button: { marginTop: 20 },
});
