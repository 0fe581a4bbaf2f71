/*
 * Shows the user's orders as a list, and a single order with the details of its receiver. A row
 * passes only the order's id on, and the details page loads the order anew by that id. Both views
 * share Head for time and status, and each puts its own child at the end of the status line: the
 * points spent in the list, a link to the gift in the details.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { formatTime } from '#/core/times';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { BaseFlatList } from '#/widgets/lists/BaseFlatList';
import type { Order } from './models';
import { getOrder, searchOrders } from './queries';

/**
 * Head looks the status up here and falls back to the raw text, so a status without a label still
 * shows as something.
 */
const orderStatusLabel: Record<string, string> = { processed: '已处理', waiting_for_processing: '已提交处理中' };

/** Every gift that the user has exchanged points for. */
export const QvStoreMyOrder = observer(() => {
  // The list asks for the orders of this user id.
  const { uuid } = useAppState();
  usePageView('inspire_exchange_order_list');
  return (
    <NavigationView title="我的订单">
      <BaseFlatList
        request={searchOrders}
        variables={{ user_id: uuid }}
        keyExtractor={({ id }) => id}
        ListEmptyText="暂无相关记录"
        renderItem={({ item }) => <OrderRow order={item} />}
      />
    </NavigationView>
  );
});

/**
 * The whole row is one button, and the arrow in it is only a sign. The non-breaking space keeps
 * the word and its amount on the same line.
 */
const OrderRow = ({ order }: { order: Order }) => (
  <QvTouchableOpacity
    accessibilityRole="button"
    style={styles.row}
    onPress={() => NavigationService.navigate({ routeName: 'qvstore_order_details', params: { orderId: order.id } })}
  >
    <View style={styles.line}>
      <Text style={[texts.rowTitle, styles.name]} numberOfLines={1}>
        {order.name}
      </Text>
      <Icon name="angle-right" size={18} color={Colors.text_lv3} />
    </View>
    <Head order={order}>
      <Text style={{ color: Colors.themeRed }}>{`消费\u00a0${order.points}`}</Text>
    </Head>
  </QvTouchableOpacity>
);

/** When an order was made, and how far it is. */
const Head = ({ order: { created, status }, children }: { order: Order; children: ReactNode }) => (
  <>
    <Text style={texts.note}>{formatTime(created, 'YYYY-MM-DD HH:mm:ss')}</Text>
    <View style={styles.line}>
      <Text style={styles.status}>{`状态：${orderStatusLabel[status] ?? status}`}</Text>
      {children}
    </View>
  </>
);

export function QvStoreOrderDetails({ orderId }: { orderId: string }) {
  // Needs nothing from the list, so the page also opens from elsewhere with just an id, as it does
  // after an exchange.
  const order = useLoad(getOrder, { id: orderId });
  usePageView(`inspire_exchange_order_${orderId}`);
  return (
    <NavigationView title="订单内容">
      <Loaded from={order}>{one => <Details order={one} />}</Loaded>
    </NavigationView>
  );
}

function Details({ order }: { order: Order }) {
  const { name, phone, weixin, address, description } = order.receiving_information;
  // The keys are the labels on the page, and their order here is the order of the lines. Blank
  // values are skipped below: a receiver with only name, phone and weixin gets three lines,
  // without empty ones for address and remark.
  const receiver = { 姓名: name, 手机: phone, 微信: weixin, 地址: address, 备注: description };
  // The gift is found by commodity_id; the order's own id would name a different thing.
  const openGift = () =>
    NavigationService.navigate({ routeName: 'qvstore_goods_details', params: { id: order.commodity_id } });
  return (
    <ScrollView>
      <View style={styles.row}>
        <Text style={texts.rowTitle}>{order.name}</Text>
        <Head order={order}>
          <QvTouchableOpacity accessibilityRole="link" onPress={openGift} hitSlop={12}>
            <Text style={texts.text}>
              {'礼品详情\u00a0'}
              <Icon name="angle-right" size={14} color={Colors.text_lv1} />
            </Text>
          </QvTouchableOpacity>
        </Head>
      </View>
      <View style={styles.band} />
      <View style={styles.row}>
        <Text style={texts.sectionTitle}>兑换详情</Text>
        {Object.entries(receiver).map(
          ([label, value]) =>
            value !== '' && (
              <View key={label} style={styles.fact}>
                <Text style={styles.status}>{`${label}:\u00a0`}</Text>
                <Text style={[texts.text, styles.name]}>{value}</Text>
              </View>
            ),
        )}
      </View>
    </ScrollView>
  );
}

/**
 * The name style takes up the free width, in the list to push the arrow to the edge, and in the
 * details to let a long value wrap beside its label.
 */
const styles = StyleSheet.create({
  row: { gap: 6, paddingHorizontal: pageEdge, paddingVertical: 12 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  name: { flex: 1 },
  status: { ...texts.text, color: Colors.text_lv2 },
  band: { height: 8, backgroundColor: Colors.ground },
  fact: { flexDirection: 'row' },
});
