/*
 * Lays out a strip of cards, each with a topic above a button to follow it, under a title with a
 * link for more. The tags and what the link does both come from the caller, so the component holds
 * no state. The follow button lies beside the touchable part of the card and not inside it, which
 * keeps a press on it from opening the topic as well.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { FollowTagButton } from '#/cards/TagRowWithFollow';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import type { Tag } from '#/data/community/Tag';
import { I18n } from '#/i18n/I18n';
import { Strip } from '#/widgets/frame/Strip';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';
import { imageSource } from '#/widgets/pictures/imageSource';
import { MoreLink } from './MoreLink';

/**
 * Takes the whole tag but passes on just its key, under the name tagKey that the route's params
 * use.
 */
const open = ({ key }: Tag) => NavigationService.navigate({ routeName: 'tag', params: { tagKey: key } });

/** Topics that the user may want to follow too. */
export const QARecommendedTopic = ({ tags, openSquare }: { tags: readonly Tag[]; openSquare: () => void }) => (
  <View style={styles.block}>
    <View style={styles.header}>
      <Text style={styles.title}>{I18n.t.topics_for_You}</Text>
      <MoreLink text={I18n.t.more_topic} onPress={openSquare} />
    </View>
    <Strip contentContainerStyle={styles.strip}>
      {tags.map(tag => (
        <View key={tag.key} style={styles.card}>
          <QvTouchableWithoutFeedback onPress={() => open(tag)}>
            <View style={styles.topic}>
              <Image source={imageSource(tag.logoUrl)} style={styles.logo} />
              <Text numberOfLines={1} style={styles.name}>
                {tag.name}
              </Text>
              <Text numberOfLines={1} style={styles.small}>
                {tag.numParticipantsDisplay}
              </Text>
            </View>
          </QvTouchableWithoutFeedback>
          <FollowTagButton tag={tag} outlined />
        </View>
      ))}
    </Strip>
  </View>
);

/**
 * A card is 136 wide with 12 of padding on both sides, so 112 remain for its content. The card
 * centres its children, which would shrink the topic to its texts; alignSelf stretch gives it the
 * full 112, both to press and to cut long names at.
 */
const styles = StyleSheet.create({
  block: { marginBottom: 8, backgroundColor: '#fff' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: 16,
    paddingHorizontal: 12,
    paddingBottom: 8,
  },
  title: texts.rowTitle,
  strip: { gap: 8, paddingTop: 8, paddingHorizontal: 8, paddingBottom: 16 },
  card: {
    width: 136,
    paddingHorizontal: 12,
    paddingTop: 12,
    paddingBottom: 14,
    gap: 6,
    alignItems: 'center',
    backgroundColor: Colors.ground,
  },
  topic: { alignSelf: 'stretch', alignItems: 'center', gap: 5 },
  logo: { width: 40, height: 40, borderRadius: 20 },
  name: { ...texts.text, fontWeight: '500' },
  small: texts.note,
});
