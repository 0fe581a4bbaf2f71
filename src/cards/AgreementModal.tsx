/*
 * Puts the text of an agreement into a scrollable bottom sheet. The caller owns the visibility:
 * closing only calls toogle, and the caller has to change visible.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { I18n } from '#/i18n/I18n';
import { BottomSheet } from '#/widgets/pickers/BottomSheet';
import { AgreementText } from './AgreementText';

/**
 * Maps each type to the key of its title. They differ for disclaimer_info, which is headed as the
 * privacy policy.
 */
const titles = { user_agreement: 'user_agreement', disclaimer_info: 'privacy_policy' } as const;
export type AgreementType = keyof typeof titles;

interface Props {
  type: AgreementType;
  visible: boolean;
  toogle: () => void;
}

/** An agreement over the current screen. */
export const AgreementModal = ({ type, visible, toogle }: Props) => (
  <BottomSheet visible={visible} onClose={toogle} title={I18n.t[titles[type]]} style={styles.sheet}>
    <ScrollView contentContainerStyle={styles.content}>
      <AgreementText type={type} />
    </ScrollView>
  </BottomSheet>
);

const styles = StyleSheet.create({
  sheet: { height: '90%' },
  content: { paddingHorizontal: 20, paddingBottom: 20 },
});
