/*
 * Draws a picture block with a heading, a link to the page of all tags and a strip of tiles, one
 * for each tag in the order given. The component keeps no state and loads nothing; a press on a
 * tile goes through open, which records the press and then navigates. It doesn't check for an
 * empty list: the header would stand over a strip without tiles, so the caller has to leave it out
 * then.
 */
import { Image, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import type { Tag } from '#/data/community/Tag';
import { I18n } from '#/i18n/I18n';
import { Strip } from '#/widgets/frame/Strip';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';
import { SVG_ICONS, SvgIcon } from '#/widgets/icons/SvgIcon';
import { imageSource } from '#/widgets/pictures/imageSource';
import { OnPicture } from '#/widgets/pictures/OnPicture';

/**
 * The index comes from map and counts from 0, so the first tile is recorded as hottag_0 and the
 * third as hottag_2. It serves the event alone; the tag page is told just the key.
 */
function open(tagKey: string, index: number) {
  Analytics.sendGAIEvent('operation', 'click', `hottag_${index}`);
  NavigationService.navigate({ routeName: 'tag', params: { tagKey } });
}

/** The topics that the service features in the community. */
export const QARecommendedTags = ({ tags }: { tags: readonly Tag[] }) => (
  <OnPicture name="qa_topic_selection_bg" style={styles.block}>
    <View style={styles.header}>
      <Text style={styles.heading}>{I18n.t.qa_featured_2}</Text>
      <TouchableOpacity
        accessibilityRole="link"
        hitSlop={12}
        style={styles.more}
        onPress={() => NavigationService.navigate({ routeName: 'all_tags_with_navbar' })}
      >
        <Text style={styles.small}>{I18n.t.qa_more_topic}</Text>
        <SvgIcon icon={SVG_ICONS.angle_right} size={{ width: 8, height: 8 }} color={Colors.text_lv3} />
      </TouchableOpacity>
    </View>
    <Strip contentContainerStyle={styles.strip}>
      {tags.map(({ key, name, logoUrl, numParticipantsDisplay }, index) => (
        <QvTouchableWithoutFeedback key={key} onPress={() => open(key, index)}>
          <View style={styles.tile}>
            <Image source={imageSource(logoUrl)} style={styles.logo} />
            <Text numberOfLines={1} style={styles.small}>
              {numParticipantsDisplay}
            </Text>
            <Text numberOfLines={1} style={styles.name}>
              {name}
            </Text>
          </View>
        </QvTouchableWithoutFeedback>
      ))}
    </Strip>
  </OnPicture>
);

/**
 * The tile's width of 110 less 8 of padding on both sides leaves 94 for the texts, which are cut
 * to one line beyond that. The logo's radius has to stay half its side, 18 of 36, for a round
 * picture.
 */
const styles = StyleSheet.create({
  block: { height: 182 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: 12 },
  heading: texts.sectionTitle,
  more: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  small: texts.note,
  strip: { gap: 8, paddingHorizontal: 12 },
  tile: {
    width: 110,
    height: 113,
    paddingHorizontal: 8,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    borderRadius: 4,
    backgroundColor: '#F7F8FA',
  },
  logo: { width: 36, height: 36, borderRadius: 18 },
  name: { ...texts.text, fontWeight: 'bold' },
});
