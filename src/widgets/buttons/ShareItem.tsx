/*
 * Opens the share board with the page's content when its icon is pressed.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { UMShare } from '#/core/UMShare';
import { I18n } from '#/i18n/I18n';
import { SVG_ICONS, SvgIcon } from '#/widgets/icons/SvgIcon';

interface Props {
  /**
   * May be missing while a page has nothing to share yet: the icon shows, but a press does
   * nothing.
   */
  content?: Omit<Parameters<typeof UMShare.shareboard>[0], 'imageUrl'> | null;
  style?: StyleProp<ViewStyle>;
}

/** The share button of a navigation bar. */
export function ShareItem({ content, style }: Props) {
  const share = () => {
    if (!content) return;
    // Picked one by one, so further fields an object may carry, such as `imageUrl`, do not reach
    // the share board.
    const { title, text, link, thumbImageUrl, callback } = content;
    UMShare.shareboard({ title, text, link, thumbImageUrl, callback });
  };
  return <SvgIcon icon={SVG_ICONS.share} label={I18n.t.share} style={style} onPress={share} />;
}
