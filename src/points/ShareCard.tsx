import type { ReactNode } from 'react';
import { Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { ShareTargets } from '#/cards/ShareTargets';
import { Colors } from '#/core/colors';
import type { ShareContent } from '#/core/UMShare';
import { type PictureName, picture } from '#/images/picture';
import { texts } from '#/widgets/frame/sharedStyles';
import { fullWidth } from '#/widgets/pictures/fullWidth';

interface Props {
  background: PictureName;
  /** What the card says above the row of targets. */
  children: ReactNode;
  share: ShareContent;
  /** Names the share event. */
  view: string;
}

/** The beginning of a page that asks the user to share: a picture, and over it a card with four targets. */
export const ShareCard = ({ background, children, share, view }: Props) => (
  <>
    <Image source={picture(background)} style={[styles.background, fullWidth(background)]} />
    <Card style={styles.first}>
      {children}
      <View style={styles.divider}>
        <View style={styles.line} />
        <Text style={texts.note}>分享到</Text>
        <View style={styles.line} />
      </View>
      <ShareTargets targets={['wechat', 'wechat_timeline', 'qq', 'qzone']} share={share} view={view} />
    </Card>
  </>
);

export const Card = ({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) => (
  <View style={[styles.card, style]}>{children}</View>
);

const styles = StyleSheet.create({
  background: { position: 'absolute', top: 0 },
  first: { marginTop: 146 },
  card: { gap: 16, marginHorizontal: 20, marginBottom: 16, padding: 20, borderRadius: 8, backgroundColor: '#fff' },
  divider: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  line: { width: 40, height: StyleSheet.hairlineWidth, backgroundColor: Colors.text_lv3 },
});
