/*
 * Lists the followed tags of one kind, each opening its own page, and ends with a button to the
 * square where more of that kind can be found. The list is renewed through its ref when the screen
 * regains focus, so a tag followed or dropped elsewhere is reflected on return.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { TagRowWithFollow } from '#/cards/TagRowWithFollow';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { useRefreshOnFocus } from '#/core/useLoad';
import { type FollowedKind, getUserFollowsByKind } from '#/data/community/follows';
import type { Tag } from '#/data/community/Tag';
import { I18n } from '#/i18n/I18n';
import { ShadowButton } from '#/widgets/buttons/buttons';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { sharedStyles } from '#/widgets/frame/sharedStyles';
import { QvTouchableHighlight } from '#/widgets/frame/touchables';
import { BaseFlatList, type BaseFlatListRef, ofCards } from '#/widgets/lists/BaseFlatList';

/** Where the topic square has more of the same kind. */
const squares: Record<FollowedKind, string> = {
  tags: 'featured',
  institute_tags: 'institute_zh',
  fos_tags: 'field_of_study',
  other_tags: 'feature_tag',
};

/** The tags of one kind that the user follows. */
export function UserFollowedFeeds({ kind, title }: { kind: FollowedKind; title: string }) {
  // The ref is null until the list has mounted, hence the optional call in the refresh.
  const list = useRef<BaseFlatListRef<Tag>>(null);
  useRefreshOnFocus(() => list.current?.renew());
  // The kind of followed tags is translated into the square's own key: `institute_tags` opens it
  // at `institute_zh`.
  const openSquare = () =>
    NavigationService.navigate({ routeName: 'all_tags_with_navbar', params: { defaultKindKey: squares[kind] } });
  // Tags without a description are dropped after loading, so the list can be shorter than the
  // answer, or empty. `more` returns false because the request takes just the kind and no second
  // page is wanted. An empty answer shows nothing but the footer button, since the empty component
  // is null.
  return (
    <NavigationView title={title}>
      <BaseFlatList
        {...ofCards}
        ref={list}
        request={getUserFollowsByKind}
        variables={{ kind }}
        rows={all => all.filter(tag => tag.description)}
        more={() => false}
        keyExtractor={tag => tag.key}
        renderItem={({ item }) => (
          <QvTouchableHighlight
            accessibilityRole="link"
            underlayColor={Colors.tapEffectColor}
            onPress={() => NavigationService.navigate({ routeName: 'tag', params: { tagKey: item.key } })}
            style={sharedStyles.cardAround}
          >
            <View>
              <TagRowWithFollow tag={item} withDescription iconStyle={styles.logo} />
            </View>
          </QvTouchableHighlight>
        )}
        ListEmptyComponent={null}
        footer={
          <ShadowButton
            title={I18n.t.follow_more}
            style={styles.more}
            textStyle={styles.moreText}
            onPress={openSquare}
          />
        }
      />
    </NavigationView>
  );
}

/**
 * The radius is half of the 60 by 60 logo, which makes it a circle; change the three together.
 */
const styles = StyleSheet.create({
  logo: { width: 60, height: 60, borderRadius: 30 },
  more: { marginVertical: 60 },
  moreText: { paddingHorizontal: 20, fontSize: 18, fontWeight: 'bold' },
});
