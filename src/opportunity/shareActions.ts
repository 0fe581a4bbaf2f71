import type { ShareTarget } from '#/core/UMShare';

/** What is reported when a user shares; text messages and mails are not. */
export const shareActions: Partial<Record<ShareTarget, string>> = {
  wechat: 'share_to_weixin',
  wechat_timeline: 'share_to_friendcircle',
  qq: 'share_to_qq',
  qzone: 'share_to_qqzone',
  weibo: 'share_to_weibo',
};
