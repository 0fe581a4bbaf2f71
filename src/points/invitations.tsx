/*
 * Holds two pages on which the user shares a link that carries their own account details. The
 * first also shows how many friends have registered and lists them below; the second shows a table
 * of the points that each service brings. Both build their link with linkTo and hand it to
 * ShareCard, which offers the share targets. The invitation count is loaded once on the first page
 * and serves both the summary and the choice of what the list requests.
 */
import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import type { AppState } from '#/app/AppState';
import { Colors } from '#/core/colors';
import type { Querier } from '#/core/Querier';
import { settings } from '#/core/settings';
import { formatTime } from '#/core/times';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { texts } from '#/widgets/frame/sharedStyles';
import { BaseFlatList } from '#/widgets/lists/BaseFlatList';
import type { Invitee } from './models';
import { countInvitees, getInvitees, getServicePoints } from './queries';
import { Card, ShareCard } from './ShareCard';

/** A page of the site that credits the user who shares it. */
function linkTo(page: string, { accountInfo }: AppState, project?: string) {
  // Both pages call this while they render, so an account has to be there by then.
  const { userName, original_email } = accountInfo!.account;
  // Undefined values drop out, so a link without a project has no such key at all. Encoding keeps
  // special characters inside their value: the name A&B becomes username=A%26B, where a bare &
  // would start another parameter.
  const values = Object.entries({ project, username: userName, email: original_email }).flatMap(([key, value]) =>
    value === undefined ? [] : `${key}=${encodeURIComponent(value)}`,
  );
  // The path follows the host directly, so siteHost has to end with its own slash.
  return `${settings.siteHost}excitation/${page}?${values.join('&')}`;
}

/** Friends who register bring points. */
export const QvStoreInviteFriends = observer(() => {
  const appState = useAppState();
  const count = useLoad(countInvitees);
  // False both before the count arrives and when it is 0; the list then gets a request that yields
  // no rows. Once the count is positive, the changed key makes React mount a new list, which
  // starts out with getInvitees.
  const hasInvitees = Boolean(count.value);
  usePageView('inspire_invite_user');
  return (
    <NavigationView title="邀请好友" style={styles.page}>
      <BaseFlatList
        key={String(hasInvitees)}
        request={hasInvitees ? getInvitees : async () => []}
        variables={{}}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <InviteeRow invitee={item} />}
        ItemSeparatorComponent={null}
        ListEmptyComponent={null}
        footer={<View style={styles.end} />}
        ListHeaderComponent={
          <>
            <ShareCard
              background="qvstore_invite_friends_bg"
              view="inspire_invite_user"
              share={{
                title: '送你15滴酱油启动金，可以直接兑换学习礼品哦',
                text: '更多学业资源、学习礼品，直接免费兑换哦',
                link: linkTo('get-point', appState),
                thumbImageUrl: 'QvLogo',
              }}
            >
              <Text style={texts.text}>
                好友领取酱油后，可在QuorvaneAPP个人中心可查看。每一位好友注册，你也将获得15酱油奖励。
              </Text>
            </ShareCard>
            <InviteRecords count={count} />
          </>
        }
      />
    </NavigationView>
  );
});

/**
 * Takes the querier instead of a number, so that only this card depends on the count while the
 * share card above can show already. Each friend counts 15 points: 3 friends make 45.
 */
const InviteRecords = ({ count }: { count: Querier<void, number> }) => (
  <Card style={styles.records}>
    <Text style={texts.sectionTitle}>推荐记录</Text>
    <Loaded from={count}>
      {n => (
        <Text style={texts.text}>
          {n > 0 ? `已成功邀请${n}名小伙伴，共获得${15 * n}滴酱油` : '你还未获得奖励，快邀请好友并送他酱油启动金吧！'}
        </Text>
      )}
    </Loaded>
    <Text style={texts.note}>我们将不定期进行用户回访，若发现作弊行为，所得酱油将被清空</Text>
  </Card>
);

/**
 * A long name shrinks to one cut line, which leaves the time its room.
 */
const InviteeRow = ({ invitee: { name, invite_time } }: { invitee: Invitee }) => (
  <View style={styles.invitee}>
    <Text style={[texts.text, { flexShrink: 1 }]} numberOfLines={1}>
      {name}
    </Text>
    <Text style={texts.note}>{formatTime(invite_time, 'YYYY-MM-DD HH:mm:ss')}</Text>
  </View>
);

/** Friends who book advice bring points, too. */
export const QvStoreShareService = observer(() => {
  const appState = useAppState();
  const services = useLoad(getServicePoints);
  usePageView('inspire_recommend_qvplus');
  return (
    <NavigationView title="邀请好友" style={styles.page}>
      <ScrollView>
        <ShareCard
          background="qvstore_share_service_bg"
          view="inspire_recommend_qvplus"
          share={{
            title: '送你一次免费咨询机会，助力你的成长',
            text: 'QuorvaneQvPlus，你专属的学业专家',
            link: linkTo('qvplus', appState, 'excitation'),
            thumbImageUrl: 'QvLogo',
          }}
        >
          <Text style={texts.text}>把ZiridadoRiza服务推荐给好友，获得免费沟通，还可以拿酱油，换礼品</Text>
          <Loaded from={services}>{all => <ServicePointsTable services={all} />}</Loaded>
        </ShareCard>
      </ScrollView>
    </NavigationView>
  );
});

/** A column for each service. What its successive values stand for is up to the configuration. */
function ServicePointsTable({ services }: { services: Awaited<ReturnType<typeof getServicePoints>> }) {
  // A service lacking its label or its points gets no column. An empty list of points still
  // counts, and gives a title with blanks below.
  const columns = services.flatMap(({ label, points }) => (label && points ? [{ title: label.cn, points }] : []));
  // The longest column sets the height. The 0 stands in when there are no columns, where Math.max
  // alone would return -Infinity.
  const rows = Math.max(0, ...columns.map(({ points }) => points.length));
  // Turns columns into rows, titles first. Columns A with 10 and 20 and B with 5 become A B, then
  // 10 5, then 20 and a blank.
  const cells = [
    columns.map(({ title }) => title),
    ...Array.from({ length: rows }, (_, row) => columns.map(({ points }) => points[row] ?? '')),
  ];
  if (!columns.length) return null;
  return (
    <View style={styles.table}>
      {cells.map((row, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a cell is its place
        <View key={place} style={[styles.row, place === 0 && { backgroundColor: Colors.ground }]}>
          {row.map((text, column) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a cell is its place
            <Text key={column} style={styles.cell}>
              {text}
            </Text>
          ))}
        </View>
      ))}
    </View>
  );
}

/**
 * The table draws the top and left edges and each cell its right and bottom ones, so that no line
 * is drawn twice.
 */
const line = { borderColor: Colors.separatorGray };

/**
 * Rows and end repeat the side margin, white ground and bottom radius of Card, so that all of it
 * looks like one card. A change to those values there has to be made here too.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: Colors.ground },
  // The rows go on where it ends.
  records: { marginBottom: 0, borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  invitee: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: 12,
    marginHorizontal: 20,
    paddingHorizontal: 20,
    paddingVertical: 8,
    backgroundColor: '#fff',
  },
  end: {
    height: 12,
    marginHorizontal: 20,
    marginBottom: 16,
    borderBottomLeftRadius: 8,
    borderBottomRightRadius: 8,
    backgroundColor: '#fff',
  },
  table: { ...line, borderTopWidth: 1, borderLeftWidth: 1 },
  row: { flexDirection: 'row' },
  cell: {
    ...line,
    flex: 1,
    paddingVertical: 10,
    paddingHorizontal: 4,
    borderRightWidth: 1,
    borderBottomWidth: 1,
    fontSize: 12,
    lineHeight: 16,
    textAlign: 'center',
    color: Colors.text_lv1,
  },
});
