/*
 * Shows one group of a tag's guide articles as a row of pictures with captions, and opens an
 * article as a question thread on a press. The tag's kind decides which groups there are, and
 * empty ones are dropped. The first that remains is shown until the user picks another from the
 * action sheet in the heading. Without a group to show, nothing is rendered, not even the heading.
 */
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import type { TagKind } from '#/data/community/Tag';
import type { GuideLinkGroup, TagResource } from '#/data/community/TagResource';
import { I18n } from '#/i18n/I18n';
import { pageEdge, sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { ActionSheet } from '#/widgets/pickers/ActionSheet';
import { imageSource } from '#/widgets/pictures/imageSource';

/**
 * The order of each list is the order in the action sheet, and its first group with articles is
 * the one shown at the start. As a `Record` over `TagKind`, the table won't compile if a kind is
 * left out.
 */
const books: Record<TagKind, (tag: TagResource) => GuideLinkGroup[]> = {
  institute: tag => [tag.freshmanGuideIds, tag.xuebaGuideIds, tag.lifeGuideIds, tag.graduationGuideIds],
  field_of_study: tag => [tag.gaokaoIds, tag.newbieGuideIds, tag.expertDevIds, tag.careerChoiceIds],
  gaokao: tag => [tag.gaokaoPreparationIds, tag.gaokaoAfterwardIds, tag.gaokaoApplyIds, tag.gaokaoQueryIds],
  other: () => [],
};

interface Props {
  tagInfo: TagResource;
  /** Leaves out the heading, where the user chooses among the guides. */
  onlyShowItems?: boolean;
  /**
   * Takes each article's `cnTip` as the caption in place of `tip`; the title of the group stays as
   * it is.
   */
  onlyShowChineseName?: boolean;
  /** Runs before an article opens. */
  callBack?: () => void;
}

/** One of the guides that the service's editors have put together for a tag, as a row of articles. */
export function TagReferenceBook({ tagInfo, onlyShowItems, onlyShowChineseName, callBack }: Props) {
  // Filtering comes before indexing, so `chosen` counts groups with articles only: if the first of
  // four is empty, index 0 means the second.
  const groups = books[tagInfo.kind](tagInfo).filter(({ data }) => data.length);
  const [chosen, choose] = useState(0);
  const group = groups[chosen];
  // An index with no group behind it gives undefined, as when all are empty. The return stands
  // below `useState` because hooks must run on every render.
  if (!group) return null;
  return (
    <View>
      {!onlyShowItems && (
        <View style={styles.head}>
          <Text style={texts.sectionTitle}>{I18n.t.reference_book}</Text>
          {groups.length > 1 && (
            <QvTouchableOpacity
              accessibilityRole="button"
              onPress={() =>
                ActionSheet.choose(groups.map(({ title }, at) => ({ text: title, run: () => choose(at) })))
              }
              style={styles.choice}
            >
              <Text style={texts.text}>{group.title}</Text>
              <Icon name="angle-down" size={16} color={Colors.text_lv2} />
            </QvTouchableOpacity>
          )}
        </View>
      )}
      <View style={styles.items}>
        {group.data.map(({ key, lid, img, tip, cnTip }) => (
          <QvTouchableOpacity
            key={key}
            accessibilityRole="link"
            onPress={() => {
              callBack?.();
              // The article's `lid`, not its `key`, names the thread to open.
              NavigationService.navigate({ routeName: 'question', params: { threadID: lid } });
            }}
            style={styles.item}
          >
            <Image source={imageSource(img)} style={styles.picture} />
            <Text style={styles.tip}>{onlyShowChineseName ? cnTip : tip}</Text>
          </QvTouchableOpacity>
        ))}
      </View>
      {!onlyShowItems && <View style={sharedStyles.separator} />}
    </View>
  );
}

/**
 * The articles share the row's width equally through `flex: 1`, however many a group has.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: pageEdge },
  choice: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44 },
  items: { flexDirection: 'row', paddingVertical: 12 },
  item: { flex: 1, alignItems: 'center', gap: 6, paddingHorizontal: 4 },
  picture: { width: 50, height: 50 },
  tip: { ...texts.note, textAlign: 'center', color: Colors.text_lv1 },
});
