/*
 * Shows the community's home page: a list of gifts reserved for members, headed by the user's
 * profile, the number of colleagues at the same institute and two entries to further pages. The
 * header joins two sources, the account from the app state and the institute from usePoints. Once
 * the institute is known, its slug starts a second request for the colleagues. The two requests
 * fail apart, each with its own retry line, so the rest of the page stays in place.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { screen } from '#/core/screen';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import { usePoints } from '#/data/community/points';
import { type PictureName, picture } from '#/images/picture';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { RetryLine } from '#/widgets/lists/emptyViews';
import { Avatar } from '#/widgets/pictures/Avatar';
import { OnPicture } from '#/widgets/pictures/OnPicture';
import { SomeGifts } from '../GiftList';
import { getTVJPermission } from '../membership';
import { countMembers } from '../queries';
import { RolePill } from './RolePill';

/** The home of those who speak for the service on their campus. */
export function QvStoreTVJCommunity() {
  usePageView('tavijiang_home');
  return (
    <NavigationView title="Tavi专区">
      <SomeGifts only={{ target_user: 'tvj' }} title="专属礼品" more="全部礼品">
        <Header />
      </SomeGifts>
    </NavigationView>
  );
}

/**
 * An observer of its own, so a change in the account or the points redraws the header without
 * redrawing the page around it.
 */
const Header = observer(() => {
  const account = useAppState().accountInfo?.account;
  const points = usePoints();
  // Undefined as long as there is no value, hence the optional reads below. Colleagues is mounted
  // only with an institute whose slug is not empty, because the slug is what its query searches
  // by.
  const institute = points.value;
  // A falsy role leaves out the pill beside the name.
  const role = getTVJPermission(account?.account_user.permission_tags ?? '');
  return (
    <>
      <Image source={{ uri: institute?.instituteCoverUrl }} style={styles.cover} />
      <View style={styles.member}>
        <View style={{ flex: 1 }}>
          <Avatar completeUrl={account?.avatarUrl} style={styles.avatar} />
          <View style={styles.name}>
            <Text style={[texts.sectionTitle, { flexShrink: 1 }]} numberOfLines={1}>
              {account?.userName}
            </Text>
            {role && <RolePill role={role} />}
          </View>
          <View style={styles.school}>
            <Image source={picture('institute_v2_home_xuexiao')} style={styles.schoolIcon} />
            <Text style={[texts.note, { flexShrink: 1 }]}>{institute?.instituteName}</Text>
          </View>
        </View>
        {institute && institute.instituteSlug !== '' && (
          <Colleagues slug={institute.instituteSlug} instituteName={institute.instituteName} />
        )}
      </View>
      {points.result.status === 'error' && <RetryLine onPress={points.refresh} />}
      <View style={styles.entries}>
        <Entry title="任务中心" text="领取任务，管理任务进程" ground="jili_task_bg" routeName="qvstore_tvj_mission" />
        <Entry
          title="通知公告"
          text="工作章程、联盟动态等信息"
          ground="jili_notice_bg"
          routeName="qvstore_tvj_notice"
        />
      </View>
    </>
  );
});

/** How many belong to the community at the same institute. */
const Colleagues = observer(({ slug, instituteName }: { slug: string; instituteName: string }) => {
  // Five is the number of faces to fetch, not a limit on the count, which comes from page_info.
  // With 37 members the line says 37 and up to five avatars follow.
  const members = useLoad(countMembers, { institute_slug: slug, size: 5, offset: 0 });
  // Handled ahead of Loaded so that a failure takes up one line in the header. It has to stay
  // below useLoad, since hooks must run on every render.
  if (members.result.status === 'error') return <RetryLine onPress={members.refresh} />;
  return (
    <Loaded from={members}>
      {({ count, avatars }) => (
        <QvTouchableOpacity
          accessibilityRole="button"
          style={styles.colleagues}
          onPress={() => NavigationService.navigate({ routeName: 'qvstore_tvj_team', params: { slug, instituteName } })}
        >
          <Text style={texts.text}>
            {`${count}个同校成员 `}
            <Icon name="angle-right" size={14} color={Colors.text_lv3} />
          </Text>
          <View style={styles.faces}>
            {avatars.map((avatar, place) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: several may have no picture
              <Avatar key={place} avatarKey={avatar} style={[styles.face, place > 0 && { marginLeft: -5 }]} />
            ))}
          </View>
        </QvTouchableOpacity>
      )}
    </Loaded>
  );
});

/**
 * The route names are limited to two because Entry navigates without params; a route that needs
 * some would not fit here.
 */
interface EntryProps {
  title: string;
  text: string;
  ground: PictureName;
  routeName: 'qvstore_tvj_mission' | 'qvstore_tvj_notice';
}

/**
 * Both entries take flex 1 and so share the row equally. The drawing is stretched to the box,
 * whose height may grow with the text.
 */
const Entry = ({ title, text, ground, routeName }: EntryProps) => (
  <QvTouchableOpacity
    accessibilityRole="button"
    style={styles.entry}
    onPress={() => NavigationService.navigate({ routeName })}
  >
    <OnPicture name={ground} resizeMode="stretch" style={styles.entryGround}>
      <Text style={texts.sectionTitle}>{title}</Text>
      <Text style={[texts.note, styles.entryText]}>{text}</Text>
    </OnPicture>
  </QvTouchableOpacity>
);

/**
 * The avatar's top margin of -25 is half its height of 50, so its upper half lies on the cover;
 * change the two together. Faces are 24 wide and each after the first moves 5 to the left, so five
 * of them take 5 × 24 - 4 × 5 = 100.
 */
const styles = StyleSheet.create({
  cover: { width: screen.width, height: 108, backgroundColor: Colors.ground },
  member: { flexDirection: 'row', gap: 12, paddingHorizontal: pageEdge, marginBottom: 16 },
  avatar: { width: 50, height: 50, borderRadius: 25, marginTop: -25, marginBottom: 8 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  school: { flexDirection: 'row', alignItems: 'center', gap: 4, marginTop: 4 },
  schoolIcon: { width: 12, height: 12 },
  colleagues: { alignItems: 'flex-end', gap: 8, marginTop: 12 },
  faces: { flexDirection: 'row' },
  face: { width: 24, height: 24, borderRadius: 12 },
  entries: { flexDirection: 'row', gap: 8, paddingHorizontal: pageEdge },
  entry: { flex: 1 },
  /** Leaves the drawing free. */
  entryText: { width: '62%' },
  entryGround: { minHeight: 72, gap: 4, padding: 12, borderRadius: 8, overflow: 'hidden' },
});
