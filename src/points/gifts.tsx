/*
 * Lists the gifts that points buy, and shows one of them with the button that starts an exchange.
 * A press on the button checks the gift as shown, loads it again, checks the fresh copy and only
 * then opens the exchange form. Whatever refuses the user leads to the membership introduction, or
 * into the alert state that Alerts reads. The form receives id, name and price as route
 * parameters; this code itself spends no points.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { AgreementModal } from '#/cards/AgreementModal';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { useAction } from '#/core/useAction';
import { useAppState } from '#/core/useAppState';
import { useLoad, useRefreshOnFocus } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import { withAccount } from '#/core/withAccount';
import { getPoints, usePoints } from '#/data/community/points';
import { BottomButton } from '#/widgets/buttons/BottomButton';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { EmptyContentView } from '#/widgets/lists/emptyViews';
import { type AlertName, Alerts } from './Alerts';
import { GiftList } from './GiftList';
import { ItemPage } from './ItemPage';
import { isTVJ } from './membership';
import type { Gift } from './models';
import { getGift } from './queries';
import { MemberBadge, Price, Stock } from './rows';

/** Every gift on sale. */
export const QvStore = observer(() => {
  const { qvStore, isTrial } = useAppState();
  // Until the user is loaded there is no value, and the header then leaves the balance out, as it
  // does for a trial account.
  const { value } = qvStore.user;
  usePageView('inspire_gift_list');
  return (
    <NavigationView
      title="酱油兑礼"
      right={!isTrial && value && <Text style={styles.balance}>{`${value.points}酱油`}</Text>}
    >
      <GiftList />
    </NavigationView>
  );
});

/** One gift, and whether the user may have it. */
export const QvStoreGoodsDetails = observer(({ id }: { id: string }) => {
  const appState = useAppState();
  const balance = usePoints();
  const gift = useLoad(getGift, { id });
  useRefreshOnFocus(gift);
  usePageView(`inspire_gift_${id}`);
  const [alert, setAlert] = useState<AlertName>();

  /** Tells what stands between the user and the gift, and whether anything does. */
  function isRefused({ isForMembers, points: price, closed, stock }: Gift, points: number) {
    // The assertion needs an account, which is why the button runs the exchange through
    // withAccount. The first obstacle wins: with 59 points, a sold-out gift priced at 60 reports
    // the points, not the stock. A gift closed for another reason is refused without an alert, as
    // its button already names the reason.
    const { account_user } = appState.accountInfo!.account;
    if (isForMembers && !isTVJ(account_user.permission_tags)) {
      NavigationService.navigate({ routeName: 'qvstore_tvj_introduction' });
    } else if (points < price) setAlert('pointsNull');
    else if (stock === 0) setAlert('countNull');
    else return closed !== undefined;
    return true;
  }
  const exchange = useAction(async (shown: Gift) => {
    // A balance already loaded is used as it is, and getPoints runs only where there is none. Both
    // checks below share these points.
    const { points } = balance.value ?? (await getPoints({ user_id: appState.uuid }));
    if (isRefused(shown, points)) return;
    // Price and stock may have changed since the page loaded. With 60 points, a gift shown at 60
    // passes the first check, but fails the second if it now costs 70.
    const fresh = await getGift({ id });
    // Set before the second check, so that the page shows the fresh state even when the exchange
    // ends there.
    gift.set(fresh);
    if (!fresh || isRefused(fresh, points)) return;
    const params = { goodsId: id, goodsName: fresh.name, points: fresh.points };
    NavigationService.navigate({ routeName: 'qvstore_exchange', params });
  });

  return (
    <NavigationView>
      <Loaded from={gift} missing={<EmptyContentView text="该商品已不存在" />}>
        {one => (
          <>
            <Details gift={one} />
            <BottomButton
              title={one.closed?.button ?? '立即兑换'}
              disabled={one.closed !== undefined}
              onPress={() => withAccount(appState, () => exchange.run(one))}
            />
          </>
        )}
      </Loaded>
      <Alerts open={alert} onClose={() => setAlert(undefined)} busy={exchange.busy} services="热门服务" />
    </NavigationView>
  );
});

function Details({ gift }: { gift: Gift }) {
  const [isAgreementOpen, setAgreementOpen] = useState(false);
  const toggle = () => setAgreementOpen(!isAgreementOpen);
  return (
    <ItemPage
      image={gift.pictures[0]}
      title={gift.name}
      facts={{ 礼品详情: gift.introduction, 兑换流程: gift.redemption_process, 联系方式: gift.contact }}
      footer={
        <>
          <Text style={texts.sectionTitle}>重要说明：</Text>
          <Text style={texts.note}>
            请仔细阅读礼品说明、使用限制及有效日期，礼品一经兑换，概不退换。用户的酱油获取及礼品兑换等行为，均应在保证遵守
            <Text style={{ color: Colors.linkBlue }} onPress={toggle}>
              《用户协议》
            </Text>
            的前提下进行。本活动解释权归Quorvane所有。
          </Text>
          <AgreementModal type="user_agreement" visible={isAgreementOpen} toogle={toggle} />
        </>
      }
    >
      <View style={styles.price}>
        <Price points={gift.points} />
        {gift.isForMembers && <MemberBadge />}
        <View style={{ flex: 1 }} />
        <Stock gift={gift} />
      </View>
    </ItemPage>
  );
}

const styles = StyleSheet.create({
  balance: { ...texts.text, paddingRight: pageEdge, color: Colors.themeRed },
  price: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
