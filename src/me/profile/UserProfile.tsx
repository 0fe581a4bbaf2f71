/*
 * Shows the public page of one user: a header with the avatar, name and follow button, then rows
 * that lead to lists of what the user wrote, collected and follows. The person and the counts are
 * loaded apart, both by the same uuid. Header and rows appear once the person is there, while the
 * counts pass through entriesOf into the rows. A successful press on the follow button loads the
 * counts again, because one row shows the number of followers.
 */
import { observer } from 'mobx-react-lite';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import type { Destination } from '#/app/routes';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { useAfterLogIn } from '#/core/useAfterLogIn';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import { useToggle } from '#/core/useToggle';
import { openWithAccount, withAccount } from '#/core/withAccount';
import type { ActionSummary } from '#/data/community/ActionSummary';
import { follow } from '#/data/community/follows';
import type { Profile } from '#/data/community/Profile';
import { getActionSummary, getOtherProfile } from '#/data/community/profiles';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { FollowButton } from '#/widgets/buttons/buttons';
import { RightItem } from '#/widgets/frame/barItems';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { DeletedContentView } from '#/widgets/lists/emptyViews';
import { Row } from '#/widgets/lists/Row';
import { Avatar } from '#/widgets/pictures/Avatar';

/**
 * The count may be missing, so a row has to work without a number. The function gets the title of
 * its row as well, and the entries hand it on as a route parameter.
 */
interface Entry {
  title: string;
  /** Absent until the counts are there. */
  count?: number;
  to: (params: { uuid: string; title: string }) => Destination;
}

/**
 * Called again on each draw, first without counts and later with them, so the rows keep their
 * order while numbers arrive. Three entries share my_thread_list and differ only in kind:
 * 'thread', 'reply' or 'dianping'. UserProfile uses the titles as React keys, so no two entries
 * may have the same one.
 */
const entriesOf = (counts?: ActionSummary): Entry[] => [
  {
    title: 'Ta的问题',
    count: counts?.create_thread,
    to: params => ({ routeName: 'my_thread_list', params: { ...params, kind: 'thread' } }),
  },
  {
    title: 'Ta的回答',
    count: counts?.num_create_answer,
    to: params => ({ routeName: 'my_thread_list', params: { ...params, kind: 'reply' } }),
  },
  {
    title: 'Ta的点评',
    count: counts?.num_create_dianping,
    to: params => ({ routeName: 'my_thread_list', params: { ...params, kind: 'dianping' } }),
  },
  {
    title: 'Ta的机会',
    count: counts?.opportunitiesForOthers,
    to: params => ({ routeName: 'my_opportunity_list', params }),
  },
  { title: 'Ta的收藏', count: counts?.numMarks ?? 0, to: params => ({ routeName: 'bookmarks', params }) },
  { title: 'Ta的关注', count: counts?.numFollows ?? 0, to: params => ({ routeName: 'my_follows', params }) },
  { title: 'Ta的粉丝', count: counts?.num_followers, to: params => ({ routeName: 'my_follower_list', params }) },
];

/** What everybody may see of a user; the own page, too. */
export const UserProfile = observer(({ uuid }: { uuid: string }) => {
  const appState = useAppState();
  const profile = useLoad(getOtherProfile, { uuid });
  const counts = useLoad(getActionSummary, { uuid });
  useAfterLogIn(profile.refresh);
  // The page has no name to report until a profile is there, so a user who can't be loaded is not
  // given as 'user_detail'.
  usePageView(profile.value ? 'user_detail' : undefined);
  // The empty object covers null as well as undefined. That leaves name undefined until there is a
  // profile, which is what the title and the message button test for.
  const { userName: name } = profile.value ?? {};

  return (
    <NavigationView
      title={name === undefined ? '' : I18n.formatString(I18n.t.users_profile_format, name)}
      right={
        name !== undefined && (
          <RightItem
            titleContent={{ title: I18n.t.message_title }}
            titleELement={<Image source={picture('ic_message')} />}
            handler={() => openWithAccount(appState, { routeName: 'send_message', params: { to: { uuid, name } } })}
          />
        )
      }
    >
      <Loaded from={profile} besides={[counts]} missing={<DeletedContentView />}>
        {value => (
          <ScrollView>
            <Header profile={value} onFollowed={counts.refresh} />
            {entriesOf(counts.value ?? undefined).map(({ title, count, to }, at, all) => (
              <Row
                key={title}
                title={title}
                value={count}
                separator={at < all.length - 1}
                onPress={() => NavigationService.navigate(to({ uuid, title }))}
              />
            ))}
          </ScrollView>
        )}
      </Loaded>
    </NavigationView>
  );
});

/**
 * Drawn only from a loaded profile, so the toggle starts with the real is_followed. The button is
 * left out on one's own page, as nobody follows themselves.
 */
const Header = observer(({ profile, onFollowed }: { profile: Profile; onFollowed: () => void }) => {
  const { uuid, avatar_key, userName, institute, major_info, bio, is_followed } = profile;
  const appState = useAppState();
  const { on, busy, toggle } = useToggle('user', uuid, is_followed, wanted => follow('user', uuid, wanted));
  // Toggles first and reports afterwards: if the toggle does not succeed, neither the event is
  // sent nor are the counts loaded again.
  async function press() {
    if (!(await toggle())) return;
    // The value of on belongs to the render that made this function, so it still tells the state
    // before the toggle. If it is true, the user was followed until now and the event is
    // 'cancel_follow'.
    Analytics.sendGAIEvent('social', on ? 'cancel_follow' : 'follow', 'user');
    onFollowed();
  }
  return (
    <View style={styles.header}>
      <View style={styles.person}>
        <Avatar avatarKey={avatar_key} style={styles.avatar} />
        <View style={styles.words}>
          <Text style={styles.name}>{userName}</Text>
          {[institute.name, major_info.localizedName].filter(Boolean).map(line => (
            <Text key={line} numberOfLines={1} style={texts.text}>
              {line}
            </Text>
          ))}
        </View>
        {!appState.isMe(profile) && (
          <FollowButton followed={on} loading={busy} onPress={() => withAccount(appState, press)} />
        )}
      </View>
      {bio !== '' && (
        <Text numberOfLines={1} style={styles.bio}>
          {bio}
        </Text>
      )}
    </View>
  );
});

/**
 * The words take the width that avatar and button leave over. A radius of 25 is half of 50, which
 * makes the avatar round.
 */
const styles = StyleSheet.create({
  header: { gap: 12, padding: pageEdge },
  person: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  avatar: { width: 50, height: 50, borderRadius: 25 },
  words: { flex: 1, gap: 4 },
  name: { ...texts.figure, fontWeight: 'bold' },
  bio: { ...texts.text, color: Colors.text_lv2 },
});
