/*
 * A picture button pinned to the lower right corner of its container, which leaves the action to
 * the caller.
 */
import { Image, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';

interface Props {
  onPress: () => void;
  /**
   * Applied after the button's own place, so a caller can change `bottom` alone and keep the rest.
   */
  style?: StyleProp<ViewStyle>;
}

/** Floats over a page of the community, for those who have a question themselves. */
export const AskButton = ({ onPress, style }: Props) => (
  <QvTouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={I18n.t.tag_ask}
    onPress={onPress}
    style={[styles.place, style]}
  >
    <Image source={picture('qa_ask_question_btn_v2')} />
  </QvTouchableOpacity>
);

const styles = StyleSheet.create({
  place: { position: 'absolute', right: 16, bottom: 30, width: 50, height: 50 },
});
