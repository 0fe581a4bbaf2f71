import { StyleSheet, Text } from 'react-native';
import { openLink, webAddress } from '#/core/links';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';

/** An address from a record, written out; nothing where there is none. */
export function WebLink({ url }: { url: string }) {
  const address = webAddress(url);
  return address ? (
    <QvTouchableOpacity onPress={() => openLink(address)} accessibilityRole="link">
      <Text style={styles.link} numberOfLines={1}>
        {address}
      </Text>
    </QvTouchableOpacity>
  ) : null;
}

const styles = StyleSheet.create({ link: { fontSize: 14, lineHeight: 20, color: '#2B8AEC' } });
