/*
 * Leads through cancelling an account in two steps, a notice and a final question, which share one
 * page frame with a button back and a button onward. Only the second step acts: it asks the
 * service to cancel and, once that has succeeded, logs the user out. A failure is logged and told,
 * and the user stays on the page.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { logFailure } from '#/core/failures';
import { NavigationService } from '#/core/navigation';
import { NativeGateway } from '#/core/shell';
import { useAction } from '#/core/useAction';
import { useAppState } from '#/core/useAppState';
import { usePageView } from '#/core/usePageView';
import { LoadingOverlay } from '#/widgets/frame/LoadingOverlay';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { cancelAccount } from '../requests';

/** What cancelling means. These pages are Chinese in both languages. */
export const CancelAccountNotice = () => (
  <Page
    onBack={() => NavigationService.goBack()}
    onContinue={() => NavigationService.navigate({ routeName: 'cancel_account2' })}
  >
    <Text style={styles.text}>尊敬的Quorvane用户：</Text>
    <Text style={styles.text}>
      您好！我们在此善意的提醒您，在您注销Quorvane账号后，您将无法再以此账号登录和使用Quorvane旗下的相关产品与服务；该账号在Quorvane旗下的产品与服务使用期间已产生的但未消耗完毕的权益全部权益将被清除；该账号下的内容、信息、数据、记录等将会被删除或匿名化处理（但法律法规另有规定或监管部门另有要求的除外）；
    </Text>
    <Text style={styles.text}>
      若您经过慎重考虑后仍执意决定注销Quorvane账号的，请您务必先行仔细阅读和充分理解以下《Quorvane账号注销协议》，在同意全部内容后，按照我们的注销操作指引点击进行下一步操作。
    </Text>
  </Page>
);

/**
 * Back leaves both steps at once with popToTop, while the notice goes back by one screen.
 */
export const CancelAccountConfirm = observer(() => {
  const appState = useAppState();
  const cancel = useAction(
    async () => {
      // A guest has no account to cancel, so the press ends here without request or message.
      if (appState.isTrial) return;
      // The order matters: a failed request throws before logout, so the user keeps the session of
      // an account that still exists.
      await cancelAccount();
      await appState.logout({ isGone: true });
    },
    error => {
      // Taking the error here replaces the usual message with a Chinese one that fits the page;
      // the log keeps the cause.
      logFailure('Account not cancelled', error);
      NativeGateway.toast('注销失败');
    },
  );
  return (
    <Page onBack={() => NavigationService.popToTop()} onContinue={cancel.run}>
      <Text style={styles.heading}>是否继续注销账号？</Text>
      <Text style={styles.text}>系统监测到你已开通 Quorvane相关产品</Text>
      <Text style={styles.text}>
        注销账号<Text style={styles.warning}>将一并注销Quorvane相关产品无法登录和使用</Text>
      </Text>
      <Text style={styles.text}>请确认是否继续注销？</Text>
      <LoadingOverlay visible={cancel.busy} />
    </Page>
  );
});

/**
 * Both steps get the same title and button texts from here and differ only in their content and in
 * what the two buttons do.
 */
function Page({ onBack, onContinue, children }: { onBack: () => void; onContinue: () => void; children: ReactNode }) {
  usePageView('my_setting_password');
  // The forced bottom inset keeps the content clear of the screen's lower edge on devices that
  // reserve space there.
  return (
    <NavigationView title="注销账号" options={{ forceInset: { bottom: 'always' } }} scrollEnabled>
      <View style={styles.content}>{children}</View>
      <View style={styles.buttons}>
        <OutlinedButton title="返回主页" onPress={onBack} />
        <OutlinedButton title="继续注销" onPress={onContinue} />
      </View>
    </NavigationView>
  );
}

/**
 * Its style has flex 1, so the two buttons share the row in equal widths whatever their text.
 */
const OutlinedButton = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <QvTouchableOpacity accessibilityRole="button" onPress={onPress} style={styles.button}>
    <Text style={styles.buttonText}>{title}</Text>
  </QvTouchableOpacity>
);

/**
 * The nested warning Text sets only a colour, as it inherits the font from the Text around it.
 */
const styles = StyleSheet.create({
  content: { gap: 12, padding: pageEdge },
  text: { ...texts.reading, color: Colors.text_lv1 },
  heading: { ...texts.pageTitle, marginVertical: 12, textAlign: 'center' },
  warning: { color: Colors.themeRed },
  buttons: { flexDirection: 'row', gap: 12, margin: pageEdge },
  button: {
    flex: 1,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.text_lv3,
  },
  buttonText: { ...texts.rowTitle, color: Colors.text_lv2 },
});
