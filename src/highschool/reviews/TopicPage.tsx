/*
 * Shows one topic: a banner with its name and number of participants, then schools ranked by it,
 * with the scene's other topics set in after the tenth. Name, excerpt and scene come with the
 * navigation, while the ranking, the participants and the tag are loaded separately by the topic's
 * key. The tag decides whether a follow button appears, and it is loaded again after a login or a
 * follow made on the way through one. Tapping a school leads to its reviews in the same scene, and
 * tapping another topic goes through `openTopic` again.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, Text, View } from 'react-native';
import { useFollowTag } from '#/cards/useFollowTag';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { paragraphs } from '#/core/paragraphs';
import { settings } from '#/core/settings';
import { useAction } from '#/core/useAction';
import { useAfterLogIn } from '#/core/useAfterLogIn';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { withAccount } from '#/core/withAccount';
import { follow } from '#/data/community/follows';
import type { Tag } from '#/data/community/Tag';
import { getQATag } from '#/data/community/tags';
import { I18n } from '#/i18n/I18n';
import { FollowButton } from '#/widgets/buttons/buttons';
import { RightItem } from '#/widgets/frame/barItems';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { ShareItem } from '#/widgets/frame/ShareItem';
import { Strip } from '#/widgets/frame/Strip';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableHighlight, QvTouchableOpacity } from '#/widgets/frame/touchables';
import { BaseFlatList, isFull } from '#/widgets/lists/BaseFlatList';
import { RetryLine } from '#/widgets/lists/emptyViews';
import { imageSource } from '#/widgets/pictures/imageSource';
import { ExpandableText } from '#/widgets/texts/ExpandableText';
import { fakeKey, type RankedSchool, type ReviewTopic } from './models';
import { getDianPingListRating, getPartiocipant, getTagSearch } from './queries';
import { reviewsOf } from './ways';

/**
 * Filled from navigation params, as `openTopic` passes them. The component gives the key and the
 * excerpt empty defaults.
 */
interface Props {
  /** The topic's key. */
  dimensionKey: string;
  name: string;
  /** The beginning of its introduction. */
  excerpt?: string;
  /**
   * Decides which other topics are offered and goes to `reviewsOf` when a school is tapped.
   */
  scene: string;
}

/**
 * The topic's key travels as `dimensionKey`, the prop that `TopicPage` reads. Name and excerpt
 * come along, so the header needs no request for them.
 */
export const openTopic = ({ key, name, excerpt, scene }: ReviewTopic) =>
  NavigationService.navigate({
    routeName: 'dianping_data_base',
    params: { dimensionKey: key, name, excerpt, scene },
  });

/**
 * For 'dianping:food' this asks for the picture 'dianping_food_banner'. The page's banner and the
 * tiles of the other topics share it.
 */
const bannerOf = (key: string) => imageSource(`${fakeKey(key)}_banner`);

/** Schools ranked by one side of the life there. */
export const TopicPage = observer(({ dimensionKey = '', name, excerpt = '', scene }: Props) => {
  // Stays undefined until the count arrives, and also when the answer holds no number. The header
  // then leaves the line out instead of claiming 0.
  const participants = useLoad(getPartiocipant, { key: dimensionKey });
  const tag = useLoad(getQATag, { tag: dimensionKey });
  // What a guest loaded says nothing about the account's own follows, so the tag is fetched again
  // once there is one.
  useAfterLogIn(tag.refresh);
  // The follow button waits for the tag, since both conditions are falsy while it is undefined.
  // The first '[pic]' is cut from the excerpt before it is shown. Index 9 is the tenth row, so a
  // ranking of nine schools or fewer never shows the other topics.
  return (
    <NavigationView
      title={name}
      right={
        <>
          <RightItem
            titleContent={{ iconName: 'info-circle', label: I18n.t.intro }}
            handler={() =>
              NavigationService.navigate({ routeName: 'ranking_statement', params: { type: 'dianping_list' } })
            }
          />
          <ShareItem content={{ title: '点评', link: `${settings.siteHost}dianping-cn/${dimensionKey}/` }} />
        </>
      }
    >
      <BaseFlatList
        request={getDianPingListRating}
        variables={{ key: dimensionKey }}
        more={isFull}
        keyExtractor={({ slug }) => slug}
        ListHeaderComponent={
          <>
            <View style={styles.banner}>
              <Image source={bannerOf(dimensionKey)} style={styles.picture} />
              <View style={styles.names}>
                <Text style={styles.name}>{name}</Text>
                {participants.value !== undefined && (
                  <Text style={styles.small}>{`${participants.value}${I18n.t.diangping_users}`}</Text>
                )}
              </View>
              {(tag.value?.hasLogo || tag.value?.canBeFollowed) && (
                <FollowTopic tag={tag.value} onFollowed={tag.refresh} />
              )}
            </View>
            {excerpt !== '' && (
              <View style={styles.intro}>
                <ExpandableText content={paragraphs(excerpt.replace('[pic]', ''))} unfoldedLineNumber={2} />
              </View>
            )}
          </>
        }
        renderItem={({ item, index }) => (
          <>
            <School school={item} scene={scene} />
            {index === 9 && <OtherTopics scene={scene} dimensionKey={dimensionKey} />}
          </>
        )}
      />
    </NavigationView>
  );
});

/**
 * A component of its own because `useFollowTag` wants a loaded tag and a hook can't be called
 * conditionally; the page mounts this only when the tag is there.
 */
const FollowTopic = observer(({ tag, onFollowed }: { tag: Tag; onFollowed: () => void }) => {
  const appState = useAppState();
  // This `onFollowed` renews the account, whereas the prop of the same name reloads the page's
  // tag.
  const { on, busy, toggle } = useFollowTag(tag, { onFollowed: () => appState.renewAccount() });
  /** The account may follow it already. */
  const goOn = useAction(async () => {
    // Asks for the followed state outright. `toggle` works from what was loaded for the guest and
    // could end a follow that the account already has.
    await follow('tag', tag.key, true);
    // Comes after the await so that the reloaded tag includes the follow. If the request fails,
    // the reload is skipped.
    onFollowed();
  });
  // `toggle` serves a user who has an account already, `goOn.run` one who has just logged in from
  // here.
  return (
    <FollowButton
      followed={on}
      loading={busy}
      onPress={() => withAccount(appState, toggle, { onSuccessful: goOn.run })}
    />
  );
});

/**
 * Outside Chinese, `name` returns `enName`, so the Set keeps the title from showing the same name
 * twice; the filter drops an empty one. The rating has one decimal, so 5 reads 5.0.
 */
const School = ({ school, scene }: { school: RankedSchool; scene: string }) => (
  <QvTouchableHighlight
    accessibilityRole="link"
    underlayColor={Colors.tapEffectColor}
    onPress={() => NavigationService.navigate(reviewsOf(scene, school.slug))}
  >
    <View style={styles.school}>
      <View style={styles.words}>
        <Text numberOfLines={1} style={texts.rowTitle}>
          {[...new Set([school.name, school.enName])].filter(Boolean).join(' ')}
        </Text>
        {school.region !== '' && <Text style={texts.note}>{school.region}</Text>}
      </View>
      <View style={styles.figures}>
        <Text style={styles.rating}>{`${school.rating.toFixed(1)}分`}</Text>
        <Text style={texts.note}>{`${school.rank}${I18n.t.diangping_users}`}</Text>
      </View>
    </View>
  </QvTouchableHighlight>
);

/** The scene's other topics. */
const OtherTopics = observer(({ scene, dimensionKey }: { scene: string; dimensionKey: string }) => {
  // The answer includes the topic being shown, which is filtered out by key below. On an error the
  // heading stays and a retry line appears under it.
  const topics = useLoad(getTagSearch, { scene });
  return (
    <View style={styles.others}>
      <Text style={texts.sectionTitle}>{I18n.t.diangping_topic_recommend}</Text>
      {topics.result.status === 'error' && <RetryLine onPress={topics.refresh} />}
      <Strip contentContainerStyle={styles.tiles}>
        {topics.value
          ?.filter(({ key }) => key !== dimensionKey)
          .map(topic => (
            <QvTouchableOpacity key={topic.key} accessibilityRole="link" onPress={() => openTopic(topic)}>
              <Image source={bannerOf(topic.key)} style={styles.tile} />
              <Text numberOfLines={1} style={styles.tileName}>
                {topic.name}
              </Text>
            </QvTouchableOpacity>
          ))}
      </Strip>
    </View>
  );
});

/**
 * `picture` is positioned absolutely and rendered first, so the names and the button lie on top of
 * it. `tileName` lies over its tile in the same way, which is why these texts are white.
 */
const styles = StyleSheet.create({
  banner: { height: 150, flexDirection: 'row', alignItems: 'flex-end', gap: 12, padding: pageEdge },
  picture: { ...StyleSheet.absoluteFill, width: 'auto', height: 'auto' },
  names: { flex: 1 },
  name: { ...texts.figure, fontWeight: 'bold', color: '#fff' },
  small: { ...texts.note, color: '#fff' },
  intro: { padding: pageEdge, borderBottomWidth: 8, borderColor: Colors.ground },
  school: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12, paddingHorizontal: pageEdge },
  words: { flex: 1, gap: 4 },
  figures: { alignItems: 'flex-end', gap: 4 },
  rating: { ...texts.rowTitle, color: Colors.themeRed },
  others: { gap: 12, padding: pageEdge, borderTopWidth: 8, borderBottomWidth: 8, borderColor: Colors.ground },
  tiles: { gap: 10 },
  tile: { width: 135, height: 90, borderRadius: 4 },
  tileName: { ...texts.text, position: 'absolute', left: 8, right: 8, bottom: 6, fontWeight: 'bold', color: '#fff' },
});
