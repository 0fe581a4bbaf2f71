/*
 * Draws news cards in two forms, one of text alone and one with thumbnails. Both put a title, an
 * optional excerpt and a line with source and date into the same pressable `Block`, and pass their
 * whole props on to these small parts. The number of thumbnails picks the layout of the second
 * form. Pictures are requested from the server at twice the width they are laid out in.
 */
import { type ReactNode, useState } from 'react';
import { Image, type ImageStyle, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Colors } from '#/core/colors';
import { screen } from '#/core/screen';
import { formatTime } from '#/core/times';
import type { News } from '#/data/community/News';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';
import { TextHighlight } from '#/widgets/texts/TextHighlight';

interface Props {
  data: News;
  onPress?: () => void;
  hideDate?: boolean;
  hideDesc?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The image server scales pictures. */
const scaled = (uri: string, width: number) => `${uri}?x-oss-process=image/resize,w_${width}`;

/**
 * Without `onPress` the touchable is disabled and the card is only shown.
 */
const Block = ({ onPress, style, children }: Pick<Props, 'onPress' | 'style'> & { children: ReactNode }) => (
  <QvTouchableWithoutFeedback disabled={!onPress} onPress={onPress}>
    <View style={[styles.card, style]}>{children}</View>
  </QvTouchableWithoutFeedback>
);

/**
 * Returns null instead of an empty text, which would still take up a line and the `gap` of its
 * parent.
 */
const Excerpt = ({ data: { excerpt } }: Props) =>
  excerpt === '' ? null : (
    <Text numberOfLines={2} style={styles.excerpt}>
      {excerpt}
    </Text>
  );

const Source = ({ data, hideDate }: Props) => (
  <View style={styles.source}>
    {data.source_name !== '' && (
      <Text numberOfLines={1} style={styles.small}>
        {data.source_name}
      </Text>
    )}
    {!hideDate && <Text style={styles.small}>{formatTime(data.published_time, 'YYYY-MM-DD', 'utc')}</Text>}
  </View>
);

/** A piece of news without pictures. */
export const NewsItem = (props: Props) => (
  <Block {...props}>
    <Text numberOfLines={2} style={styles.title}>
      {props.data.title}
    </Text>
    {!props.hideDesc && <Excerpt {...props} />}
    <Source {...props} />
  </Block>
);

/**
 * Takes off the card's padding of 12 on both sides and 12 for the two gaps between three pictures.
 * A screen 375 wide gives (375 - 36) / 3 = 113, and `space-between` spreads the remaining 12 as
 * two gaps of 6. It is worked out once, when the module loads.
 */
const third = Math.floor((screen.width - 24 - 12) / 3);

/** A piece of news with one picture at its side or, when it has many, three in a row. */
export function NewsItemWithThumbnails({ highlightWord, ...props }: Props & { highlightWord?: string }) {
  const { data, hideDesc } = props;
  const { thumbnails } = data;
  const [first] = thumbnails;
  // Built once because both layouts below use it. `highlightWord` has already been taken out of
  // `props`, so it reaches only the title.
  const title = (
    <TextHighlight highlightWord={highlightWord} numberOfLines={2} style={styles.title}>
      {data.title}
    </TextHighlight>
  );
  // It takes six thumbnails to get the row of three, and this layout has no excerpt, whatever
  // `hideDesc` says.
  if (thumbnails.length > 5) {
    return (
      <Block {...props}>
        {title}
        <View style={styles.pictures}>
          {thumbnails.slice(0, 3).map(uri => (
            <CustomImage key={uri} uri={scaled(uri, 2 * third)} style={{ width: third }} />
          ))}
        </View>
        <Source {...props} />
      </Block>
    );
  }
  // With up to two thumbnails the excerpt shows unless `hideDesc` is set; with three to five it is
  // left out. An empty list makes `first` undefined, so no picture is drawn and the words take the
  // full width.
  return (
    <Block {...props}>
      <View style={styles.row}>
        <View style={[styles.words, hideDesc && { justifyContent: 'space-between' }]}>
          {title}
          {!hideDesc && thumbnails.length < 3 && <Excerpt {...props} />}
          <Source {...props} />
        </View>
        {first && <CustomImage uri={scaled(first, 230)} style={{ width: 115 }} />}
      </View>
    </Block>
  );
}

/** A picture that fills its frame, unless it is as small as an icon. */
function CustomImage({ uri, style }: { uri: string; style?: StyleProp<ImageStyle> }) {
  // The size is known only after loading, so a picture starts as `cover` and changes to `contain`
  // if it turns out narrower than 50. A load event without `source` compares undefined with 50,
  // which is false, and leaves it at `cover`.
  const [isSmall, setSmall] = useState(false);
  return (
    <Image
      source={{ uri }}
      resizeMode={isSmall ? 'contain' : 'cover'}
      onLoad={({ nativeEvent }) => nativeEvent.source?.width < 50 && setSmall(true)}
      style={[styles.picture, style]}
    />
  );
}

const styles = StyleSheet.create({
  card: { padding: 12, gap: 8, backgroundColor: '#fff' },
  title: texts.sectionTitle,
  excerpt: { ...texts.text, color: Colors.text_lv2 },
  source: { flexDirection: 'row', gap: 8 },
  small: { ...texts.note, flexShrink: 1 },
  row: { flexDirection: 'row', gap: 12 },
  words: { flex: 1, gap: 8 },
  pictures: { flexDirection: 'row', justifyContent: 'space-between' },
  picture: { height: 72, borderWidth: 2, borderColor: Colors.ground },
});
