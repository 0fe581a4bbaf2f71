/*
 * Draws a community tag as a list row: logo, name, number of participants and, on request, two
 * lines of introduction and a button to follow it. The row keeps no state; the props it doesn't
 * take for its own look go on to the button in one piece. The button reads and changes the follow
 * state through `useFollowTag`, and hands the change to `withAccount` instead of running it
 * directly, because that hook leaves guests to its caller.
 */
import { observer } from 'mobx-react-lite';
import { Image, type ImageStyle, type StyleProp, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { useAppState } from '#/core/useAppState';
import { type LogIn, withAccount } from '#/core/withAccount';
import type { Tag } from '#/data/community/Tag';
import { I18n } from '#/i18n/I18n';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { imageSource } from '#/widgets/pictures/imageSource';
import { TextHighlight } from '#/widgets/texts/TextHighlight';
import { useFollowTag } from './useFollowTag';

interface ButtonProps {
  tag: Tag;
  /** The service has taken it. */
  onFollowed?: (on: boolean) => void;
  logIn?: LogIn;
  /** For a grey ground, on which the button alone is hard to see. */
  outlined?: boolean;
}

/** Follows a tag, or ends that. */
export const FollowTagButton = observer(({ tag, onFollowed, logIn, outlined }: ButtonProps) => {
  const appState = useAppState();
  // Without a label here, the hook sends no event of its own. `onFollowed` runs only after the
  // call to the service has succeeded.
  const { on, toggle } = useFollowTag(tag, { onFollowed });
  // Words and outline share this colour, so they change together when the tag is followed.
  const color = on ? Colors.text_lv3 : Colors.themeRed;
  return (
    <QvTouchableOpacity
      accessibilityRole="button"
      style={[styles.button, outlined && { borderWidth: 1, borderColor: color }]}
      onPress={() => withAccount(appState, toggle, logIn)}
    >
      <Text style={[styles.follow, { color }]}>{on ? I18n.t.unfollow : `+ ${I18n.t.follow}`}</Text>
    </QvTouchableOpacity>
  );
});

/**
 * `tag`, `onFollowed` and `logIn` reach the button by way of `rest`. The outline is left out, so a
 * row can't ask for it.
 */
interface Props extends Omit<ButtonProps, 'outlined'> {
  /**
   * Marked in the name only, not in the introduction.
   */
  highlightWord?: string;
  /**
   * Applied last, so it wins over both logo sizes.
   */
  iconStyle?: StyleProp<ImageStyle>;
  /** Shows the button. */
  useFollowFeature?: boolean;
  /** Shows the beginning of the tag's introduction. */
  withDescription?: boolean;
  /** Beside something else on the page: long words need the room. */
  isNarrow?: boolean;
}

/** A tag of the community in a list. */
export const TagRowWithFollow = ({
  highlightWord,
  iconStyle,
  useFollowFeature,
  withDescription,
  isNarrow,
  ...rest
}: Props) => (
  <View style={[styles.row, isNarrow && styles.narrow]}>
    <Image
      source={imageSource(rest.tag.logoUrl)}
      style={[styles.logo, isNarrow && !I18n.isChinese && styles.smallLogo, iconStyle]}
    />
    <View style={styles.words}>
      <TextHighlight
        highlightWord={highlightWord}
        style={[styles.name, isNarrow && !I18n.isChinese && styles.longName]}
      >
        {rest.tag.name}
      </TextHighlight>
      <Text numberOfLines={1} style={styles.small}>
        {rest.tag.numParticipantsDisplay}
      </Text>
      {withDescription && (
        <Text numberOfLines={2} style={styles.description}>
          {rest.tag.description}
        </Text>
      )}
    </View>
    {useFollowFeature && <FollowTagButton {...rest} />}
  </View>
);

/**
 * The row wraps by the basis of 60 for the words, not by their full length: logo, words and a
 * button at its least width need 50 + 8 + 60 + 8 + 64 = 190 to stay on one line. The small logo
 * keeps the radius of 25, which is more than half of 32, so it is still round.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    // Where long words leave no room for the button, it goes below.
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 12,
    paddingHorizontal: pageEdge,
    backgroundColor: '#fff',
  },
  narrow: { paddingHorizontal: 12 },
  logo: { width: 50, height: 50, borderRadius: 25 },
  smallLogo: { width: 32, height: 32 },
  words: { flexGrow: 1, flexShrink: 1, flexBasis: 60, gap: 4 },
  name: texts.sectionTitle,
  longName: { fontSize: 13, lineHeight: 18 },
  small: texts.note,
  description: { ...texts.text, color: Colors.text_lv2 },
  button: {
    minWidth: 64,
    height: 32,
    paddingHorizontal: 10,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#f6f6f6',
  },
  follow: { fontSize: 12, fontWeight: 'bold' },
});
