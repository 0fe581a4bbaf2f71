/*
 * Draws a row of share buttons and hands the chosen platform, with the page's content, to UMShare.
 * The share is counted from UMShare's callback, not at the press.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { countShare, type ShareContent, UMShare } from '#/core/UMShare';
import { type PictureName, picture } from '#/images/picture';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';

/**
 * The keys are the platform names that go to UMShare and countShare. `satisfies` checks the icon
 * names yet keeps the exact keys, from which the type of `targets` is made.
 */
const all = {
  wechat: ['微信好友', 'share_icon_wechat'],
  wechat_timeline: ['朋友圈', 'share_icon_wechat_timeline'],
  qq: ['QQ', 'share_icon_qq'],
  qzone: ['QQ空间', 'share_icon_qzone'],
} satisfies Record<string, [title: string, icon: PictureName]>;

interface Props {
  /** In this order. */
  targets: (keyof typeof all)[];
  /**
   * A function is called at each press, so content that is costly to get can wait until then.
   */
  share: ShareContent | (() => Promise<ShareContent>);
  /** Names the share event. */
  view: string;
}

/** Places to share a page, side by side. */
export const ShareTargets = ({ targets, share, view }: Props) => (
  <View style={styles.row}>
    {targets.map(platform => {
      const [title, icon] = all[platform];
      return (
        <QvTouchableOpacity
          key={platform}
          accessibilityRole="button"
          style={styles.target}
          onPress={async () => {
            const content = typeof share === 'function' ? await share() : share;
            // Platform and callback follow the spread, so fields of the same name in the content
            // can't replace them.
            UMShare.share({ ...content, platform, callback: () => countShare(platform, view) });
          }}
        >
          <Image source={picture(icon)} style={styles.icon} />
          <Text style={texts.note}>{title}</Text>
        </QvTouchableOpacity>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  target: { alignItems: 'center', gap: 6 },
  icon: { width: 36, height: 36 },
});
