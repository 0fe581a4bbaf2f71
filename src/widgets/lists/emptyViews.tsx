/*
 * Shows a message with a picture, and sometimes a way to go on, where content is empty, deleted,
 * not found, not loaded or in need of the location setting. Most of the views hand a picture and a
 * text to `Placeholder`; `NetworkErrorView` and `EnableGPSTipView` lay out their own, and
 * `RetryLine` has no picture. No view keeps state here: a press goes to the callback of the owner,
 * who then has to replace the view.
 */
import { Image, StyleSheet, Text, View, type ViewProps } from 'react-native';
import { Colors } from '#/core/colors';
import { openAppSettings } from '#/core/permissions';
import { useRetryShown } from '#/core/retry';
import { I18n } from '#/i18n/I18n';
import { type PictureName, picture } from '#/images/picture';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity, QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';

interface Props extends Pick<ViewProps, 'style'> {
  /**
   * An empty string counts as none, because the views choose with `||`: the default message shows
   * then.
   */
  text?: string;
}

/** Takes the place of what can't be shown: a picture with a message under it. */
function Placeholder({ image, style, children, ...rest }: ViewProps & { image: PictureName }) {
  // The other props must reach the outer View. React Native's TouchableWithoutFeedback gives its
  // handlers to its child as props, so a child that dropped them would take no presses.
  return (
    <View {...rest} style={[styles.block, style]}>
      <Image source={picture(image)} style={styles.picture} />
      <Text style={styles.message}>{children}</Text>
    </View>
  );
}

export const EmptyContentView = ({ text, style }: Props) => (
  <Placeholder image="tip_empty" style={style}>
    {text || I18n.t.emptyTip}
  </Placeholder>
);

export const DeletedContentView = ({ style }: Pick<Props, 'style'>) => (
  <EmptyContentView text={I18n.t['The content has been deleted']} style={style} />
);

/**
 * The text is a plain argument, so this is to be called as a function. Used as an element it would
 * get the props object as `text`, which is truthy and which React can't render.
 */
export const EndeavorEmptyView = (text?: string) => (
  <Placeholder image="tip_empty">{text || I18n.t.we_did_not_find_much_try_other_ways}</Placeholder>
);

export const NoSearchResultEmptyView = () => (
  <Placeholder image="tip_empty">{I18n.t.no_search_results_tip}</Placeholder>
);

/**
 * To be called like `EndeavorEmptyView`, with the text itself and not with props.
 */
export const SearchTipEmptyView = (text?: string) => (
  <Placeholder image="tip_search">{text || I18n.t.let_us_search}</Placeholder>
);

/** A press anywhere tries again. */
export function NetworkErrorRetryView({ whenTappedRetry, text, style }: Props & { whenTappedRetry?: () => void }) {
  // Runs without a callback too, since a hook can't be called under a condition.
  useRetryShown(whenTappedRetry);
  return (
    <QvTouchableWithoutFeedback onPress={whenTappedRetry}>
      <Placeholder image="tip_error" style={style}>
        {text || I18n.t.connection_failed}
        {I18n.isChinese ? '' : ' '}
        <Text style={styles.link}>{I18n.t.click_to_refresh}</Text>
      </Placeholder>
    </QvTouchableWithoutFeedback>
  );
}

/** Stands under the rows when the page after them has failed. */
export const RetryLine = ({ onPress }: { onPress: () => void }) => (
  <QvTouchableWithoutFeedback onPress={onPress}>
    <View style={styles.retry}>
      <Text style={styles.small}>
        {I18n.t.connection_failed} <Text style={styles.link}>{I18n.t.click_to_refresh}</Text>
      </Text>
    </View>
  </QvTouchableWithoutFeedback>
);

/** Only the link tries again. */
export const NetworkErrorView = ({ retry, text, style }: Props & { retry?: () => void }) => (
  <View style={[styles.top, style]}>
    <Image source={picture('tip_error')} style={styles.picture} />
    <View style={styles.row}>
      <Text style={styles.line}>{text || I18n.t.connection_failed}</Text>
      <QvTouchableOpacity onPress={retry}>
        <Text style={[styles.line, styles.link]}>{I18n.t.click_to_refresh}</Text>
      </QvTouchableOpacity>
    </View>
  </View>
);

export function EnableGPSTipView({ onPress }: { onPress?: () => void }) {
  // The settings are opened first and nothing waits for the user there: when `onPress` runs, the
  // location may still be off.
  const turnOn = () => {
    openAppSettings();
    onPress?.();
  };
  return (
    <View style={styles.page}>
      <Image source={picture('tip_empty')} style={styles.picture} />
      <Text style={styles.message}>{I18n.t.turn_on_gps_for_opportunities}</Text>
      <QvTouchableOpacity style={styles.button} onPress={turnOn}>
        <Text style={styles.buttonText}>{I18n.t.turn_on_gps}</Text>
      </QvTouchableOpacity>
    </View>
  );
}

/**
 * Used as it is beside the link and spread into `message`, so a change here alters both.
 */
const line = { fontSize: 18, color: Colors.text_lv1 };

/**
 * `block` is as high as its content and padding, `page` fills its parent, and `top` begins 150
 * below the upper edge.
 */
const styles = StyleSheet.create({
  block: { paddingVertical: 80, alignItems: 'center', justifyContent: 'center', backgroundColor: '#fff' },
  top: { paddingTop: 150, alignItems: 'center', backgroundColor: '#fff' },
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#fff' },
  picture: { width: 200, height: 200 },
  message: { ...line, lineHeight: 24, marginTop: 30, marginHorizontal: 15, textAlign: 'center' },
  row: { flexDirection: 'row', marginTop: 30 },
  line,
  retry: { height: 44, alignItems: 'center', justifyContent: 'center' },
  small: { ...texts.text, color: Colors.paragraphGray },
  link: { color: Colors.linkBlue },
  button: {
    marginTop: 40,
    paddingVertical: 9,
    paddingHorizontal: 16,
    borderRadius: 4,
    backgroundColor: Colors.themeRed,
  },
  buttonText: { ...texts.rowTitle, color: '#FFFFFF', textAlign: 'center' },
});
