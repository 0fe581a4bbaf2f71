/*
 * Lays out groups of tags as titled sections of cards, two in a row. Groups without tags are
 * filtered out first, and the section key depends on that, because it reads the first tag of the
 * group. A card opens its tag, while the link in each header opens the full square.
 */
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import type { Tag } from '#/data/community/Tag';
import type { DynamicConfigAppCommunityHomeTags } from '#/data/configuration/HomeConfigs';
import { I18n } from '#/i18n/I18n';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';
import { imageSource } from '#/widgets/pictures/imageSource';
import { MoreLink } from './MoreLink';

/**
 * Every group's link opens the square at the same kind, whichever group it stands in.
 */
const openAll = () =>
  NavigationService.navigate({ routeName: 'all_tags_with_navbar', params: { defaultKindKey: 'misc' } });

/** The tags that the service has chosen for the user's plan, in groups. */
export const HotTags = ({ groups }: { groups: readonly DynamicConfigAppCommunityHomeTags[] }) => (
  <ScrollView style={styles.page} contentContainerStyle={styles.groups}>
    {groups
      .filter(({ tags }) => tags.length)
      .map(({ title, tags }) => (
        <View key={`${title} ${tags[0]!.key}`} style={styles.group}>
          <View style={styles.header}>
            <Text style={styles.title}>{title}</Text>
            <MoreLink text={I18n.t.qa_more_topic} onPress={openAll} />
          </View>
          <View style={styles.tags}>
            {tags.map(tag => (
              <HotTagCard key={tag.key || tag.name} tag={tag} />
            ))}
          </View>
        </View>
      ))}
  </ScrollView>
);

/**
 * A tag may come without a key: the list above then falls back on its name to identify the card,
 * so keyless tags in one group need different names.
 */
function HotTagCard({ tag: { key, name, logoUrl, numParticipantsDisplay } }: { tag: Tag }) {
  // The tap is reported first and for any card, but without a key there is no page to go to, so
  // the card stays put.
  function open() {
    Analytics.sendGAIEvent('operation', 'click', `hottag_${key}`);
    if (key) NavigationService.navigate({ routeName: 'tag', params: { tagKey: key } });
  }
  // Chinese names get two lines beside the 48 pixel logo. In other languages the name has three
  // smaller lines and the logo shrinks to 32, which leaves more width for long words.
  return (
    <QvTouchableWithoutFeedback onPress={open}>
      <View style={styles.card}>
        <Image source={imageSource(logoUrl)} style={[styles.logo, !I18n.isChinese && styles.smallLogo]} />
        <View style={styles.words}>
          <Text numberOfLines={I18n.isChinese ? 2 : 3} style={[styles.name, !I18n.isChinese && styles.longName]}>
            {name}
          </Text>
          <Text numberOfLines={2} style={styles.small}>
            {numParticipantsDisplay}
          </Text>
        </View>
      </View>
    </QvTouchableWithoutFeedback>
  );
}

/**
 * Two cards of 48.5% take 97% of the row, and `space-between` puts the remaining 3% between them.
 * A fixed gap or a wider card could push the second card onto the next line. A lone last card
 * stays at the left. The small logo overrides just width and height: the radius of 24 is more than
 * half of 32, so it is still round.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: Colors.ground },
  // The last tags can be scrolled out from under the button.
  groups: { gap: 8, paddingBottom: 80 },
  group: { paddingHorizontal: 10, paddingVertical: 16, backgroundColor: '#fff' },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: 12 },
  title: { fontSize: 18, fontWeight: '500', color: Colors.text_lv1 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  card: {
    width: '48.5%',
    marginBottom: 12,
    paddingHorizontal: 8,
    paddingVertical: 16,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    borderRadius: 4,
    backgroundColor: Colors.ground,
  },
  logo: { width: 48, height: 48, borderRadius: 24 },
  smallLogo: { width: 32, height: 32 },
  words: { flex: 1, gap: 4 },
  name: { fontSize: 15, fontWeight: '500', color: Colors.text_lv1 },
  // Two cards stand side by side: long words need the room.
  longName: { fontSize: 13 },
  small: texts.note,
});
