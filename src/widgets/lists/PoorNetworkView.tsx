/*
 * Stacks a picture, two lines of text and a button from the top of a page. The view keeps no
 * state: a press on the button just calls `onSelect`, so loading again and taking this view away
 * are up to its owner.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { screen } from '#/core/screen';
import { picture } from '#/images/picture';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';

/** Fills the screen when the data takes too long. It is Chinese in both languages. */
export const PoorNetworkView = ({ onSelect }: { onSelect: () => void }) => (
  <View style={styles.page}>
    <Image source={picture('tip_search')} style={styles.picture} />
    <Text style={styles.text}>网络状态不佳，请检查您的网络设置</Text>
    <Text style={styles.text}>或尝试</Text>
    <QvTouchableOpacity style={styles.button} onPress={onSelect}>
      <Text style={styles.buttonText}>刷新</Text>
    </QvTouchableOpacity>
  </View>
);

/**
 * The page is as large as `screen` says, not as its parent, so `width: '90%'` of the texts is
 * measured against that width.
 */
const styles = StyleSheet.create({
  page: { width: screen.width, height: screen.height, alignItems: 'center', paddingTop: 20, gap: 10 },
  picture: { width: 228, height: 222 },
  text: { width: '90%', fontSize: 16, lineHeight: 24, textAlign: 'center' },
  button: { width: 92, paddingVertical: 10, borderRadius: 3, backgroundColor: Colors.themeRed },
  buttonText: { color: '#fff', textAlign: 'center' },
});
