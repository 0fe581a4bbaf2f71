import { Alert, Linking, NativeModules } from 'react-native';
import { Analytics } from './Analytics';
import { withPermission } from './permissions';
import { isIOS } from './platform';

const shell = NativeModules.UMShareModule;

const weixin = ['weixin://'];
const qq = ['mqqapi://'];
const weibo = [isIOS ? 'weibo://' : 'sinaweibo://splash', 'sinaweibo://'];

/** In the share board's order: the shell's number, and the addresses of which the target's app opens one. */
const targets = {
  wechat: { code: isIOS ? 1 : 8, opens: weixin },
  wechat_timeline: { code: isIOS ? 2 : 9, opens: weixin },
  qq: { code: isIOS ? 4 : 6, opens: qq },
  qzone: { code: 5, opens: qq },
  weibo: { code: isIOS ? 0 : 4, opens: weibo },
  sms: { code: isIOS ? 13 : 2, opens: null },
  email: { code: isIOS ? 14 : 3, opens: null },
};

type ShareTarget = keyof typeof targets;
const names = Object.keys(targets) as ShareTarget[];

const shareActions: Partial<Record<ShareTarget, string>> = {
  wechat: 'share_to_weixin',
  wechat_timeline: 'share_to_friendcircle',
  qq: 'share_to_qq',
  qzone: 'share_to_qqzone',
  weibo: 'share_to_weibo',
};

/** Reports where a user shares something; text messages and mails are not counted. */
export const countShare = (target: ShareTarget, label: string) =>
  Analytics.sendGAIEvent('social', shareActions[target] ?? '', label);

export interface ShareContent {
  title?: string;
  text?: string;
  link?: string;
  imageUrl?: string;
  /** An address, or the name of one of the app's pictures. */
  thumbImageUrl?: string;
  /** Gets the target that the user has chosen, and what the shell reports, whether or not the user sent it. */
  callback?: (target: ShareTarget, ...report: unknown[]) => void;
}

async function isInstalled(target: ShareTarget): Promise<boolean> {
  const { opens } = targets[target];
  if (!opens) return true;
  const answers = await Promise.all(opens.map(url => Linking.canOpenURL(url).catch(() => false)));
  return answers.includes(true);
}

/** Encodes what is not yet encoded. */
const encoded = (link?: string) => link && encodeURI(link).replace(/%25([0-9a-f]{2})/gi, '%$1');

export const UMShare = {
  /** Logs in with the target's account: "ok" when the shell has signed the user in. */
  authLogin: (target: 'wechat' | 'qq' | 'weibo') =>
    new Promise<string>(resolve => shell.authLogin(target, targets[target].code, resolve)),

  /** The callback gets what the shell reports, whether or not the user sent it. */
  async share(
    content: Omit<ShareContent, 'callback'> & { platform: ShareTarget; callback?: (...report: unknown[]) => void },
  ) {
    const { title, text = ' ', link, imageUrl, thumbImageUrl, platform, callback } = content;
    if (!(await isInstalled(platform))) return Alert.alert('提示', '请安装该应用后再分享');
    shell.share(title, text, encoded(link), imageUrl, thumbImageUrl, targets[platform].code, (...report: unknown[]) =>
      callback?.(...report),
    );
  },

  /** Lets the user choose among the installed targets. */
  async shareboard(content: ShareContent) {
    const { title, text, link, imageUrl, thumbImageUrl, callback } = content;
    if (!(await withPermission('storage'))) return;
    const installed = await Promise.all(names.map(isInstalled));
    const codes = names.filter((_, index) => installed[index]).map(name => targets[name].code);
    shell.shareboard(title, text, encoded(link), imageUrl, thumbImageUrl, codes, (code: number, ...report: unknown[]) =>
      callback?.(names.find(name => targets[name].code === code) ?? 'wechat', ...report),
    );
  },
};

export async function getSNSInstallationStatus() {
  const [wechat, qq, weibo] = await Promise.all([isInstalled('wechat'), isInstalled('qq'), isInstalled('weibo')]);
  return { wechat, qq, weibo };
}
