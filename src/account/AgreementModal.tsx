/*
 * Shows one of two legal texts in a sheet that slides up over the current screen. The caller owns
 * the open state and passes it as `visible`; the modal only asks to be closed, through `toogle`.
 * The body comes from the app state under the same `type` that picks the title, and stays empty
 * while the app state holds no agreement.
 */
import { observer } from 'mobx-react-lite';
import { Modal, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { BOTTOM_INSET } from '#/core/platform';
import { useAppState } from '#/core/useAppState';
import { I18n } from '#/i18n/I18n';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { AwesomeIcon } from '#/widgets/icons/Icon';

/**
 * The keys name the text in the app state and the values name its title in I18n, so
 * `disclaimer_info` appears under the title `privacy_policy`.
 */
const titles = { user_agreement: 'user_agreement', disclaimer_info: 'privacy_policy' } as const;
export type AgreementType = keyof typeof titles;

interface Props {
  type: AgreementType;
  visible: boolean;
  /**
   * Called by the close icon and by the system's request to close, such as Android's back button.
   * It must make `visible` false, or the sheet stays.
   */
  toogle: () => void;
}

/** An agreement over the current screen. */
export const AgreementModal = observer(({ type, visible, toogle }: Props) => (
  <Modal transparent statusBarTranslucent animationType="slide" visible={visible} onRequestClose={toogle}>
    <View style={styles.backdrop}>
      <View style={styles.sheet}>
        <QvTouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={I18n.t.close}
          onPress={toogle}
          style={styles.close}
        >
          <AwesomeIcon type="AntDesign" IconProps={{ name: 'close', size: 20, color: Colors.text_lv3 }} />
        </QvTouchableOpacity>
        <Text style={styles.title} accessibilityRole="header">
          {I18n.t[titles[type]]}
        </Text>
        <ScrollView contentContainerStyle={styles.content}>
          <Text style={styles.text}>{useAppState().agreement?.[type]}</Text>
        </ScrollView>
      </View>
    </View>
  </Modal>
));

const styles = StyleSheet.create({
  backdrop: { flex: 1, paddingTop: 60, backgroundColor: 'rgba(0, 0, 0, 0.4)' },
  sheet: { flex: 1, borderTopLeftRadius: 12, borderTopRightRadius: 12, backgroundColor: '#fff' },
  close: { alignSelf: 'flex-end', padding: 15 },
  title: { textAlign: 'center', fontSize: 18, fontWeight: 'bold', color: Colors.text_lv1 },
  content: { padding: 20, paddingBottom: 20 + BOTTOM_INSET },
  text: { fontSize: 15, lineHeight: 24, color: Colors.text_lv2 },
});
