/*
 * Collects a receiver's details and exchanges points for a gift. The form is drawn once the
 * details of the last exchange have been read. Submitting first looks up earlier orders, then
 * checks balance and stock, and only then redeems. The outcome is either an alert that explains
 * why nothing was ordered, or an order id that the success alert leads to.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Refusal } from '#/core/failures';
import { NavigationService } from '#/core/navigation';
import { unsent } from '#/core/sendOnce';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import { addOnce } from '#/data/community/addOnce';
import { getPoints, lastReceiver, type Receiver } from '#/data/community/points';
import { BottomButton } from '#/widgets/buttons/BottomButton';
import { TextField } from '#/widgets/form/TextField';
import { matches, required, useForm } from '#/widgets/form/useForm';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { KeyboardAwareScrollView } from '#/widgets/inputs/KeyboardAwareScrollView';
import { type AlertName, Alerts } from './Alerts';
import { getGift, pointsRedemption, searchOrders } from './queries';
import { Price } from './rows';

/**
 * Fills the gaps in what was saved: a saved name and phone without a weixin give a form whose
 * weixin is blank and not undefined.
 */
const nobody: Receiver = { name: '', phone: '', weixin: '', address: '', description: '' };

/**
 * Only goodsId takes part in the exchange; the name and the points are there to be shown.
 */
interface Props {
  goodsId: string;
  goodsName: string;
  points: number;
}

/** Takes the receiver's details and spends the points. */
export function QvStoreExchange(gift: Props) {
  const receiver = useLoad(async () => ({ ...nobody, ...(await lastReceiver.read()) }));
  usePageView('inspire_exchange_basic');
  return (
    <NavigationView title="兑换">
      <Loaded from={receiver}>{start => <ExchangeForm {...gift} start={start} />}</Loaded>
    </NavigationView>
  );
}

/**
 * The gift's points are renamed to price, as points means the user's balance once the form is
 * submitted.
 */
const ExchangeForm = observer(({ goodsId, goodsName, points: price, start }: Props & { start: Receiver }) => {
  const { qvStore, uuid } = useAppState();
  // Undefined means no dialog. As onOrder is given below, dismissing the sold-out or the success
  // alert also leaves the form, whereas the one about too few points just closes and keeps what
  // was typed.
  const [alert, setAlert] = useState<AlertName>();
  const [orderId, setOrderId] = useState('');
  // Address and description have no rules and may stay blank. A phone number has eleven digits: a
  // 1, then 3 to 9, then nine more, so one beginning with 12 is refused.
  const { field, submit, busy } = useForm(
    start,
    {
      name: [required('请填写真实姓名')],
      phone: [required('请填写手机号'), matches(/^1[3456789]\d{9}$/, '手机号码有误，请重填')],
      weixin: [required('请填写微信')],
    },
    async receiver => {
      async function search() {
        const orders = await searchOrders({ user_id: uuid, offset: 0, size: 20 });
        // Orders for other gifts don't matter here, only those for this one.
        return orders.filter(one => one.commodity_id === goodsId);
      }
      // Nothing is spent while it isn't known what was ordered before.
      const known = await search();
      const order = await addOnce(
        { uuid, goodsId },
        async () => {
          // Balance and stock are read at the moment of submitting, as both may have changed since
          // the page was opened. Their failures pass through unsent; that of the redemption
          // doesn't, because it alone can have placed an order.
          const { points } = await getPoints({ user_id: uuid }).catch(unsent);
          if (points === 0) return { alert: 'pointsNull' } as const;
          const gift = await getGift({ id: goodsId }).catch(unsent);
          // None of the alerts covers a gift that is gone, so this is thrown as a refusal and not
          // returned like the other two outcomes.
          if (!gift) throw new Refusal('该商品已不存在');
          if (gift.stock === 0) return { alert: 'countNull' } as const;
          return { id: await pointsRedemption({ id: goodsId, receiving_information: receiver }) };
        },
        search,
        '我的订单',
        { known },
      );
      // Ends here when nothing was ordered: the details aren't saved and the balance isn't loaded
      // again.
      if ('alert' in order) return setAlert(order.alert);
      // Set before the alert opens, because the alert's button uses this id to open the order.
      setOrderId(order.id);
      lastReceiver.write(receiver);
      qvStore.user.refresh();
      setAlert('success');
    },
  );
  return (
    <>
      <KeyboardAwareScrollView keyboardDismissMode="on-drag" contentContainerStyle={styles.page}>
        <Text style={texts.pageTitle}>{goodsName}</Text>
        <Text style={styles.note}>
          {'提交表单将扣除相应酱油，请确认信息正确。\n提交兑换申请后，我们会在1个工作日内联系你。'}
        </Text>
        <TextField label="真实姓名" isRequired placeholder="请输入你的真实姓名" {...field('name')} />
        <TextField
          label="手机号"
          isRequired
          keyboardType="phone-pad"
          placeholder="请输入你的手机号，便于我们联系你"
          {...field('phone')}
        />
        <TextField label="微信" isRequired placeholder="请输入你的微信号，便于我们联系你" {...field('weixin')} />
        <TextField
          label="收货地址(线下礼品必填)"
          placeholder="若礼品需要线下邮寄，请输入你的收货地址"
          {...field('address')}
        />
        <TextField label="附注" placeholder="如有特殊情况，请备注" {...field('description')} />
        <Text style={styles.price}>
          支付酱油：
          <Price points={price} />
        </Text>
      </KeyboardAwareScrollView>
      <BottomButton title="确认兑换" onPress={submit} />
      <Alerts
        open={alert}
        busy={busy}
        services="推荐服务"
        onClose={() => setAlert(undefined)}
        onOrder={() => {
          setAlert(undefined);
          // Replaces the form, so that going back from the order doesn't return to a form already
          // sent.
          NavigationService.replace({ routeName: 'qvstore_order_details', params: { orderId } });
        }}
      />
    </>
  );
});

const styles = StyleSheet.create({
  page: { padding: pageEdge },
  note: { ...texts.note, marginTop: 8, marginBottom: 20 },
  price: { ...texts.text, marginTop: 16, textAlign: 'right' },
});
