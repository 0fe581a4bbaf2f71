/*
 * Shows one tall picture that scrolls under a fixed button, and a dialog with a QR code and a
 * contact to copy. The dialog's visibility is the only state, and nothing is sent from here: the
 * user goes on in WeChat.
 */
import { useState } from 'react';
import { Image, Modal, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { screen } from '#/core/screen';
import { settings } from '#/core/settings';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';

/**
 * Put together once, when the module loads. The path follows the host directly, so `settings.cdn`
 * has to end with a slash.
 */
const code = `${settings.cdn}qv/storage/appother/zhenduanguihua.png`;

/** What an adviser does for students, and how to reach one. */
export function AdviserPage() {
  const [isAsked, setAsked] = useState(false);
  // Chosen on each drawing, so the texts follow the language the next time the page is drawn. Any
  // language but Chinese gets the English pair.
  const [title, caption] = I18n.isChinese
    ? ['预约专家', '截图识别二维码，或微信添加']
    : ['Book an Expert', 'Scan WeChat QR code or add：'];
  // Serves the cross in the corner and `onRequestClose`, which Android calls for the back button.
  // Without the latter, back would leave the dialog open.
  const close = () => setAsked(false);
  return (
    <NavigationView title={I18n.t.guanjia_info}>
      <ScrollView>
        <Image source={picture('home_guanjia_info')} style={styles.picture} />
      </ScrollView>
      <QvTouchableOpacity style={styles.button} onPress={() => setAsked(true)} accessibilityRole="button">
        <Text style={styles.buttonText}>{I18n.t.guanjia_ask}</Text>
      </QvTouchableOpacity>
      <Modal
        transparent
        statusBarTranslucent
        navigationBarTranslucent
        animationType="fade"
        visible={isAsked}
        onRequestClose={close}
      >
        <View style={styles.veil}>
          <View style={styles.card}>
            <QvTouchableOpacity style={styles.close} onPress={close} accessibilityLabel={I18n.t.close}>
              <Icon name="close" size={16} color={Colors.text_lv3} />
            </QvTouchableOpacity>
            <Text style={styles.title}>{title}</Text>
            <Image source={{ uri: code }} style={styles.code} />
            <Text style={styles.caption}>{caption}</Text>
            <Text style={[styles.caption, { color: Colors.text_lv1 }]} selectable>
              {settings.wechatContact}
            </Text>
          </View>
        </View>
      </Modal>
    </NavigationView>
  );
}

/**
 * The picture's height keeps its proportions of 750 to 2108: a screen 375 wide gives 1054. The
 * button covers the lowest 60 points, 20 of distance and 40 of height, so the margin of 80 lets
 * the end of the picture scroll clear of it with 20 to spare. The code comes from the network and
 * has no size of its own until then, hence the fixed 176.
 */
const styles = StyleSheet.create({
  picture: { width: screen.width, height: (screen.width * 2108) / 750, marginBottom: 80 },
  button: {
    position: 'absolute',
    bottom: 20,
    alignSelf: 'center',
    width: '91%',
    height: 40,
    borderRadius: 4,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#E0574B',
  },
  buttonText: { fontSize: 16, color: '#fff' },
  veil: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.2)' },
  card: { width: 288, padding: 24, alignItems: 'center', borderRadius: 8, backgroundColor: '#fff' },
  close: { position: 'absolute', top: 0, right: 0, padding: 12 },
  title: { fontSize: 18, fontWeight: 'bold', color: Colors.text_lv1 },
  code: { width: 176, height: 176, marginVertical: 16 },
  caption: { fontSize: 14, lineHeight: 22, textAlign: 'center', color: Colors.text_lv3 },
});
