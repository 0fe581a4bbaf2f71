/*
 * Draws a share icon that opens the share board with the name, description and address of the
 * institute from the page's context. It has to stand inside the institute page's provider.
 */
import { Image, type StyleProp, type ViewStyle } from 'react-native';
import { UMShare } from '#/core/UMShare';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { useInstitutePage } from './page';

interface Props {
  /** It stands on a picture. */
  isLight?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function InstituteShareButton({ isLight, style }: Props) {
  const { names } = useInstitutePage();
  const share = () => {
    // The names may still be loading or have failed. There is nothing to share then, so the tap
    // asks for them again, and the user has to tap once more.
    if (!names.value) return names.refresh();
    const { name, instituteDescription, url } = names.value;
    UMShare.shareboard({ title: name, text: instituteDescription, link: url });
  };
  return (
    <QvTouchableOpacity onPress={share} style={[{ padding: 10 }, style]} accessibilityLabel={I18n.t.share}>
      <Image
        source={picture(isLight ? 'ic_header_share_white' : 'ic_header_share')}
        style={{ width: 20, height: 20 }}
      />
    </QvTouchableOpacity>
  );
}
