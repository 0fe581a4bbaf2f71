import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { TABBAR_HEIGHT } from '#/core/platform';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { Backdrop } from '#/widgets/frame/Backdrop';
import { QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';

interface Props {
  /** For the back key, which otherwise does nothing. */
  onBack?: () => void;
  /** Shows a cross over the content. */
  onPressClose?: () => void;
  /** Puts the content at the lower right and leaves the tab bar undimmed. */
  atTabBar?: boolean;
  onShow?: () => void;
  children: ReactNode;
}

/** Shows something over the dimmed hub, whose `HomeModalManage` knows when. */
export const ModalWithMask = ({ onBack, onPressClose, atTabBar, onShow, children }: Props) => (
  <Backdrop onShow={onShow} onClose={onBack} outside={false} style={atTabBar && styles.atTabBar}>
    <View>
      {onPressClose && (
        <QvTouchableWithoutFeedback accessibilityLabel={I18n.t.close} onPress={onPressClose}>
          <View style={styles.close}>
            <Image source={picture('c2c_guide_close')} />
          </View>
        </QvTouchableWithoutFeedback>
      )}
      {children}
    </View>
  </Backdrop>
);

const styles = StyleSheet.create({
  atTabBar: { alignItems: 'flex-end', justifyContent: 'flex-end', padding: 15, marginBottom: TABBAR_HEIGHT },
  close: { alignSelf: 'flex-end', marginBottom: 22 },
});
