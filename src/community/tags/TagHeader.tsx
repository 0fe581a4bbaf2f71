/*
 * Draws the top of a tag's page: picture, name, figures, follow button, introduction and a row
 * that leads to the experts. `useFollowTag` supplies the follow state and the toggle; a change
 * renews the account and is passed to the parent at once, while `goBackCallback` waits until the
 * header unmounts. The introduction is either the short description in an expandable text or the
 * complete HTML, which `Introduction` measures in order to fold it.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useEffectEvent, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { useFollowTag } from '#/cards/useFollowTag';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { useAppState } from '#/core/useAppState';
import { withAccount } from '#/core/withAccount';
import type { Tag } from '#/data/community/Tag';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { FollowButton } from '#/widgets/buttons/buttons';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { Avatar } from '#/widgets/pictures/Avatar';
import { imageSource } from '#/widgets/pictures/imageSource';
import { ExpandableText } from '#/widgets/texts/ExpandableText';
import { FoldLink } from '#/widgets/texts/FoldLink';
import { HtmlView, SPACE_BELOW } from '#/widgets/web/HtmlView';

export interface TagHeaderProps {
  /** What the page in which the tag's own stands calls the tag. */
  tagName?: string;
  /** Shows the whole introduction, not just its first paragraph. */
  completeIntro?: boolean;
  /** The user leaves and follows the tag now, or no longer. */
  goBackCallback?: (isFollowed: boolean) => void;
  /** The service has taken a change. */
  reloadParentComponent?: (tagKeys: string[]) => void;
}

export const TagHeader = observer(
  ({ tag, tagName, completeIntro, goBackCallback, reloadParentComponent }: TagHeaderProps & { tag: Tag }) => {
    // `numParticipantsDisplay` is shown as it comes, while `activityRank` is only compared with 3:
    // a rank of 4 lights the flames, a rank of 3 doesn't.
    const { key, name, logoUrl, numParticipantsDisplay, activityRank, description, unauthenUsers, authenUsers } = tag;
    const appState = useAppState();
    const { on, busy, toggle } = useFollowTag(tag, {
      label: `tag_${key}`,
      // The parent gets the key as a list of one, such as `['高考']`.
      onFollowed: () => {
        appState.renewAccount();
        reloadParentComponent?.([key]);
      },
    });
    // The follow state at mount, kept without a setter because `leave` compares with it. Who
    // follows and then unfollows ends where they began, and nothing is reported.
    const [before] = useState(on);
    // An effect event sees the `on` of the latest render. A plain closure in the effect below
    // would keep the first one, which equals `before`, and the callback would never be called.
    const leave = useEffectEvent(() => {
      if (on !== before) goBackCallback?.(on);
    });
    // The empty dependencies make this cleanup run at unmount and not after each change of the
    // follow state.
    useEffect(() => () => leave(), []);

    // A `tagName` from the opener goes before the tag's own name, and an empty one counts as none.
    // The button is dimmed once the tag is followed but stays pressable, since the same toggle
    // takes the follow back. It goes through `withAccount`, so a guest's press doesn't reach the
    // service directly.
    return (
      <View style={styles.header}>
        <View style={styles.row}>
          <Image source={imageSource(logoUrl)} style={styles.logo} />
          <View style={styles.words}>
            <Text numberOfLines={1} style={styles.name}>
              {tagName || name}
            </Text>
            <View style={styles.figures}>
              <Text style={styles.small}>{numParticipantsDisplay}</Text>
              <Flames isLively={activityRank > 3} />
            </View>
          </View>
          {tag.canBeFollowed && (
            <FollowButton
              followed={on}
              loading={busy}
              onPress={() => withAccount(appState, toggle)}
              style={on && { opacity: 0.4 }}
            />
          )}
        </View>
        {completeIntro ? (
          <Introduction html={tag.intro_thread.content.body.trim()} />
        ) : (
          description !== '' && (
            <View style={styles.intro}>
              <ExpandableText content={description} unfoldedLineNumber={2} isNew />
            </View>
          )
        )}
        {unauthenUsers.length + authenUsers.length > 0 && (
          <QvTouchableOpacity
            accessibilityRole="link"
            style={styles.experts}
            onPress={() =>
              NavigationService.navigate({
                routeName: 'guru_list',
                params: { tagKey: key, unauthenUsers, authenUsers },
              })
            }
          >
            <Text style={styles.expert}>{I18n.t.tag_expert}</Text>
            <View style={styles.faces}>
              {unauthenUsers.map(({ profile }) => (
                <Avatar key={profile.uuid} avatarKey={profile.avatar_key} />
              ))}
            </View>
            <Icon name="angle-right" size={18} color={Colors.text_lv3} />
          </QvTouchableOpacity>
        )}
      </View>
    );
  },
);

/**
 * All three flames are lit or none is; there are no steps between.
 */
const Flames = ({ isLively }: { isLively: boolean }) => (
  <View style={styles.flames}>
    {[1, 2, 3].map(one => (
      <Image key={one} source={picture(isLively ? 'qa_tag_hot' : 'qa_tag_not_hot')} />
    ))}
  </View>
);

/**
 * Pictures are not displayed, so they add nothing to the height by which `Introduction` decides
 * whether to fold.
 */
const introductionStyle = `
  body { margin: 0; font-size: 14px; line-height: 1.7; color: #999; }
  b, strong { font-size: 16px; color: #666; }
  p { margin: 0; }
  img { display: none; }
`;

/**
 * Both the height to which the text is cut and the limit that decides on the link below it. With
 * two separate numbers the link could appear under a text that is fully visible, or be absent
 * under a cut one.
 */
const FOLDED = 60;

/**
 * The outer view does the cutting and the inner one is measured. The inner one keeps its full
 * height while folded, so `height` tells the length of the whole text in either state.
 */
function Introduction({ html }: { html: string }) {
  const [folded, setFolded] = useState(true);
  // Stays 0 until the first layout, so no link shows before the text is measured. It appears only
  // when the height exceeds `FOLDED` plus `SPACE_BELOW`; a height of exactly that sum still counts
  // as fitting.
  const [height, setHeight] = useState(0);
  // Stands after the hooks because React needs them called in the same order on every render, also
  // when `html` turns from empty to filled.
  if (!html) return null;
  return (
    <View style={styles.intro}>
      <View style={folded && styles.folded}>
        <View onLayout={({ nativeEvent: { layout } }) => setHeight(layout.height)}>
          <HtmlView html={html} css={introductionStyle} />
        </View>
      </View>
      {height > FOLDED + SPACE_BELOW && (
        <FoldLink
          folded={folded}
          onPress={() => setFolded(!folded)}
          texts={[I18n.t.read_more, I18n.t.collapse]}
          color={Colors.linkBlue}
        />
      )}
    </View>
  );
}

/**
 * `faces` takes the free width and cuts off avatars that don't fit, which keeps the arrow at the
 * right edge however many there are.
 */
const styles = StyleSheet.create({
  header: { backgroundColor: '#fff', borderBottomWidth: 8, borderColor: Colors.ground },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: pageEdge },
  logo: { width: 50, height: 50, borderRadius: 25 },
  words: { flex: 1, gap: 4 },
  name: texts.sectionTitle,
  figures: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  small: { ...texts.note, flexShrink: 1 },
  flames: { flexDirection: 'row', alignItems: 'flex-end', gap: 4 },
  intro: { paddingHorizontal: pageEdge, paddingBottom: 8 },
  folded: { maxHeight: FOLDED, overflow: 'hidden' },
  experts: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 46,
    marginHorizontal: pageEdge,
    borderTopWidth: 1,
    borderColor: Colors.ground,
  },
  expert: texts.text,
  faces: { flex: 1, flexDirection: 'row', gap: 8, overflow: 'hidden' },
});
