import type { ComponentProps } from 'react';
import { NavigationService } from '#/core/navigation';
import { DialogCard } from '#/widgets/frame/DialogCard';

export type AlertName = 'pointsNull' | 'countNull' | 'success';

interface Props {
  open: AlertName | undefined;
  onClose: () => void;
  busy: boolean;
  /** What the way to the services is called. */
  services: string;
  /** Where the form stands, which is of no more use without the gift or after the exchange. */
  onOrder?: () => void;
}

/** What has come of the wish for a gift. */
export function Alerts({ open, onClose, busy, services, onOrder }: Props) {
  const go = (routeName: 'qvstore_share_service' | 'qvstore_invite_friends') => () => {
    onClose();
    NavigationService.navigate({ routeName });
  };
  function leave() {
    onClose();
    NavigationService.goBack();
  }
  const close = onOrder ? leave : onClose;
  const alerts: Record<AlertName, Partial<ComponentProps<typeof DialogCard>>> = {
    pointsNull: {
      title: '你的酱油不足，兑换失败',
      text: '快去邀请好友或推荐服务赚取酱油吧',
      buttons: [
        { text: services, press: go('qvstore_share_service') },
        { text: '邀请好友', press: go('qvstore_invite_friends') },
      ],
    },
    countNull: {
      title: '礼品已抢光',
      text: '去看看兑换其他礼品吧',
      buttons: [{ text: '继续查看', press: leave }],
      onClose: close,
    },
    success: {
      icon: 'qvstore_success_icon',
      title: '兑换申请提交成功',
      text: '我们会尽快处理，请保持手机畅通',
      buttons: [{ text: '查看订单', press: () => onOrder?.() }],
      onClose: close,
    },
  };
  return (
    <DialogCard
      visible={open !== undefined}
      busy={busy}
      icon="qvstore_alert_icon"
      onClose={onClose}
      {...(open && alerts[open])}
    />
  );
}
