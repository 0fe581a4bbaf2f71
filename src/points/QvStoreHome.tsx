/*
 * Builds the entrance of the points store: a card with the user's points, four ways into the store
 * and a banner, all as the header of a list of popular gifts. Guests can see the whole page. Most
 * presses go through withAccount, which deals with logging in before the target opens; the gift
 * list and the questions open for anybody. The card and the header watch the app's state, so they
 * change when the user does.
 */
import { observer } from 'mobx-react-lite';
import { ActivityIndicator, Image, StyleSheet, Text, View } from 'react-native';
import type { Destination } from '#/app/routes';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { screen } from '#/core/screen';
import { useAppState } from '#/core/useAppState';
import { usePageView } from '#/core/usePageView';
import { withAccount } from '#/core/withAccount';
import { usePoints } from '#/data/community/points';
import { type PictureName, picture } from '#/images/picture';
import { RightItem } from '#/widgets/frame/barItems';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { RetryLine } from '#/widgets/lists/emptyViews';
import { Avatar } from '#/widgets/pictures/Avatar';
import { OnPicture } from '#/widgets/pictures/OnPicture';
import { SomeGifts } from './GiftList';
import { isTVJ } from './membership';

/**
 * The cast lets a bare route name pass, so the compiler won't notice a route that needs params.
 * Use it only for screens that open without them.
 */
const open = (routeName: Destination['routeName']) => NavigationService.navigate({ routeName } as Destination);

interface Entry {
  title: string;
  icon: PictureName;
  routeName: Destination['routeName'];
  /**
   * Left out, the entry needs an account, so a new one is closed to guests unless it says
   * otherwise.
   */
  isOpenToAll?: boolean;
}

/**
 * Drawn in this order in a single row. The titles also serve as React keys and must differ from
 * each other.
 */
const entries: Entry[] = [
  { title: '邀请好友', icon: 'qvstore_home_icon_share', routeName: 'qvstore_invite_friends' },
  { title: '热门服务', icon: 'qvstore_home_icon_recommend', routeName: 'qvstore_share_service' },
  { title: '酱油兑礼', icon: 'qvstore_home_icon_point', routeName: 'qvstore', isOpenToAll: true },
  { title: '我的订单', icon: 'qvstore_home_icon_order', routeName: 'qvstore_my_order' },
];

/** The entrance of the points store. */
export function QvStoreHome() {
  usePageView('inspire_home');
  return (
    <NavigationView
      title="成长路上，给你酱油！"
      right={
        <RightItem
          titleContent={{ title: '常见问题' }}
          titleELement={<Image source={picture('qv_plus_question')} style={styles.question} />}
          handler={() => open('qvstore_qa')}
        />
      }
    >
      <SomeGifts only={{ show_hot_commodities: true }} title="热门礼品" more="更多">
        <Header />
      </SomeGifts>
    </NavigationView>
  );
}

const Header = observer(() => {
  const appState = useAppState();
  return (
    <>
      <PointsCard />
      <View style={styles.entries}>
        {entries.map(({ title, icon, routeName, isOpenToAll }) => (
          <QvTouchableOpacity
            key={title}
            accessibilityRole="button"
            style={styles.entry}
            onPress={() => (isOpenToAll ? open(routeName) : withAccount(appState, () => open(routeName)))}
          >
            <Image source={picture(icon)} />
            <Text style={texts.text}>{title}</Text>
          </QvTouchableOpacity>
        ))}
      </View>
      <QvTouchableOpacity
        accessibilityRole="button"
        accessibilityLabel="Tavi"
        onPress={() =>
          withAccount(appState, () => {
            // Read inside the callback and not while drawing, so that it belongs to the account
            // present when the callback runs. A guest who has just logged in is thus judged by the
            // new account's tags; an account without tags passes on a blank text.
            const tags = appState.accountInfo?.account.account_user.permission_tags ?? '';
            // Members go straight to their community, others to the page that introduces it.
            open(isTVJ(tags) ? 'qvstore_tvj_community' : 'qvstore_tvj_introduction');
          })
        }
      >
        <Image source={picture('jili_entrance')} style={styles.banner} />
      </QvTouchableOpacity>
    </>
  );
});

/**
 * Has four faces: a guest sees an invitation to log in, a user the balance, and while there is
 * none either a spinner or, after an error, a line to try again. Being a guest is asked first, so
 * a guest never meets the spinner or the error, whatever the request for points does.
 */
const PointsCard = observer(() => {
  const appState = useAppState();
  // The card tests points.value, the whole record, and not the number in it, so a balance of 0 is
  // shown as 0 and isn't taken for one still loading. As long as there is a value, it is shown
  // whatever the status says.
  const points = usePoints();
  const { accountInfo, isTrial } = appState;
  return (
    <QvTouchableOpacity
      accessibilityRole="button"
      onPress={() => withAccount(appState, () => open('qvstore_point_details'))}
      style={styles.card}
    >
      <OnPicture name="qvstore_home_card_bg" resizeMode="stretch" style={styles.cardGround}>
        <View style={styles.user}>
          <Avatar completeUrl={accountInfo?.account.avatarUrl} style={styles.avatar} />
          <Text style={styles.name} numberOfLines={1}>
            {isTrial ? '立即登录' : accountInfo?.account.userName}
          </Text>
        </View>
        {isTrial || points.value ? (
          <Text style={styles.unit}>
            {isTrial ? '查看我的酱油 ' : <Text style={styles.points}>{points.value?.points}</Text>}
            {!isTrial && '酱油 '}
            <Icon name="angle-right" size={14} color={Colors.text_lv1} />
          </Text>
        ) : (
          <View style={styles.unknown}>
            {points.result.status === 'error' ? (
              <RetryLine onPress={points.refresh} />
            ) : (
              <ActivityIndicator color={Colors.spinner} />
            )}
          </View>
        )}
      </OnPicture>
    </QvTouchableOpacity>
  );
});

/**
 * Leaves 10 on either side of the centred card. The height below follows from it by the ratio 185
 * to 355: a screen 375 wide gives a card of 355 by 185, and a wider screen a card that is higher
 * in proportion.
 */
const cardWidth = screen.width - 20;

/**
 * The banner keeps its shape in the same way, by 96 to 343 of the width between the page's edges:
 * 686 would give a height of 192. Both sizes are worked out once, when the module loads.
 */
const styles = StyleSheet.create({
  question: { width: 18, height: 18, alignSelf: 'center' },
  card: { alignSelf: 'center', marginTop: 8 },
  cardGround: { width: cardWidth, height: (cardWidth * 185) / 355, padding: 28, justifyContent: 'space-between' },
  user: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  avatar: { width: 20, height: 20, borderRadius: 10 },
  name: { ...texts.text, flexShrink: 1 },
  unit: texts.text,
  /** Beside the drop in the picture. */
  unknown: { alignSelf: 'flex-start' },
  points: { fontSize: 36, lineHeight: 44, fontWeight: 'bold' },
  entries: { flexDirection: 'row', justifyContent: 'space-around', marginVertical: 16 },
  entry: { alignItems: 'center', gap: 6 },
  banner: {
    alignSelf: 'center',
    width: screen.width - 2 * pageEdge,
    height: ((screen.width - 2 * pageEdge) * 96) / 343,
  },
});
