/*
 * Shows the user's balance above a list of the entries that made it up. The two come from
 * different requests: the history is loaded by the list with the user's id, the balance by
 * usePoints within the list's header. So the balance has its own loading and failure, and the
 * history can show without it. Each entry's source is turned into a label through a table.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { formatTime } from '#/core/times';
import { useAppState } from '#/core/useAppState';
import { usePageView } from '#/core/usePageView';
import { usePoints } from '#/data/community/points';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { BaseFlatList } from '#/widgets/lists/BaseFlatList';
import type { LedgerEntry } from './models';
import { getLedger } from './queries';

/**
 * Begins the longer source keys below. With it, join stands apart from the plain join, which has
 * another label.
 */
const volunteer = 'volunteer:qvSplit:gaokao_volunteer:qvSplit:';

/**
 * Keys are the sources exactly as the service sends them. One that isn't listed here is shown as
 * it came, so a new source still gives a readable row, only without a Chinese label.
 */
const pointSourceLabels: Record<string, string> = {
  exchange: '兑换商品',
  invite: '邀请好友',
  join: '受邀加入',
  offline_exchange: '线下兑换商品',
  offline_operation: '线下运营奖励',
  other: '其他',
  recommended_service: '推荐服务',
  violation: '违规处理',
  mission_reward: '任务奖励',
  [`${volunteer}join`]: '加入2020领航员',
  [`${volunteer}return_join`]: '往届领航员回归',
  [`${volunteer}inviter`]: '邀请其他领航员',
  [`${volunteer}invitee`]: '受邀加入领航员',
  [`${volunteer}task_daily_record_story`]: '领航日志-报考故事',
  [`${volunteer}task_daily_record_strategy`]: '领航日志-报考策略',
  [`${volunteer}task_daily_record_replanning`]: '领航日志-重新规划',
  [`${volunteer}task_daily_record_message`]: '领航日志-后辈寄语',
};

/** The user's points, and where they came from and went. */
export const QvStorePointDetails = observer(() => {
  // Goes into the list's variables, so the history asked for is that of the user now logged in.
  const { uuid } = useAppState();
  usePageView('inspire_my_center');
  return (
    <NavigationView title="我的酱油">
      <BaseFlatList
        request={getLedger}
        variables={{ user_id: uuid }}
        renderItem={({ item }) => <Entry entry={item} />}
        ListHeaderComponent={<Balance />}
        ListEmptyText="暂无相关记录"
      />
    </NavigationView>
  );
});

/**
 * Stands in the list's header and scrolls away with it. The label and the heading of the history
 * are outside Loaded and show even while the numbers are on their way; the two totals arrive
 * together with the balance.
 */
const Balance = () => (
  <View style={styles.balance}>
    <Text style={[texts.text, styles.centred]}>剩余酱油</Text>
    <Loaded from={usePoints()}>
      {({ points, earned, spent }) => (
        <>
          <Text style={styles.points}>{points}</Text>
          <View style={styles.pill}>
            <Text style={styles.half}>{`累计酱油:${earned}`}</Text>
            <Text style={styles.half}>{`消费酱油:${spent}`}</Text>
          </View>
        </>
      )}
    </Loaded>
    <Text style={texts.sectionTitle}>历史记录</Text>
  </View>
);

/**
 * The amount is printed as the service sends it, without a sign or colour added for gains and
 * losses. The texts take the width that is left, so a long label wraps and doesn't push the amount
 * off the row.
 */
const Entry = ({ entry: { source, created, amount } }: { entry: LedgerEntry }) => (
  <View style={styles.entry}>
    <View style={{ flex: 1 }}>
      <Text style={texts.text}>{pointSourceLabels[source] ?? source}</Text>
      <Text style={texts.note}>{formatTime(created, 'YYYY-MM-DD HH:mm:ss')}</Text>
    </View>
    <Text style={styles.amount}>{amount}</Text>
  </View>
);

const styles = StyleSheet.create({
  balance: { gap: 12, padding: pageEdge },
  centred: { textAlign: 'center' },
  points: { fontSize: 24, lineHeight: 32, fontWeight: 'bold', textAlign: 'center', color: Colors.text_lv1 },
  pill: {
    flexDirection: 'row',
    marginBottom: 12,
    paddingVertical: 8,
    borderRadius: 18,
    backgroundColor: Colors.ground,
  },
  half: { ...texts.text, flex: 1, textAlign: 'center' },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: pageEdge, paddingVertical: 12 },
  amount: { fontSize: 16, color: Colors.themeRed },
});
