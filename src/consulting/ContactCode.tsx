/*
 * Shows a dialog with a picture to scan and, below it, the contact as text. The caller owns the
 * visibility and has to react to onClose.
 */
import { Image, StyleSheet, Text } from 'react-native';
import { Colors } from '#/core/colors';
import { settings } from '#/core/settings';
import { I18n } from '#/i18n/I18n';
import { DialogCard } from '#/widgets/frame/DialogCard';
import { texts } from '#/widgets/frame/sharedStyles';

/**
 * No slash is put between the parts, so settings.cdn has to end in one.
 */
const code = `${settings.cdn}qv/storage/appother/zhenduanguihua.png`;

/** How to reach an adviser. */
export function ContactCode({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  // Title and caption are chosen as a pair, so they can't differ in language.
  const [title, caption] = I18n.isChinese
    ? ['预约专家', '截图识别二维码，或微信添加']
    : ['Book an Expert', 'Scan WeChat QR code or add：'];
  return (
    <DialogCard visible={visible} onClose={onClose} title={title}>
      <Image source={{ uri: code }} style={styles.code} />
      <Text style={styles.caption}>{caption}</Text>
      <Text style={texts.text} selectable>
        {settings.wechatContact}
      </Text>
    </DialogCard>
  );
}

const styles = StyleSheet.create({
  code: { width: 176, height: 176 },
  caption: { ...texts.text, textAlign: 'center', color: Colors.text_lv3 },
});
