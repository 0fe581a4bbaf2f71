import { isIOS } from './platform';
import { settings } from './settings';

const { siteHost, cdn } = settings;
const storage = `${cdn}qv/`;

type Key = string | null | undefined;

/** Without a key, a person is shown by a picture of the app: image views take its name like an address. */
export const avatarUrl = (key: Key) => (key ? `${cdn}storage/${key}.png` : 'ic_left_account');
export const alumnusPictureUrl = (key: Key) => (key ? storage + key : 'default_institute');

/** Covers and logos are also stored in a size for the app. */
export const storageUrl = (path: Key) =>
  path ? storage + path.replace('/cover.jpg', '/cover_app.jpg').replace('/logo.png', '/logo_app.png') : '';
export const storedPngUrl = (key: Key) => (key ? `${storage}${key}.png` : null);

export const volunteerPictureUrl = (name: Key) => (name ? `${cdn}static/img/c2c/${name}` : null);
/** The directory begins with its own "/". */
export const staticPngUrl = (directory: Key, name: Key) =>
  directory && name ? `${cdn}static/img/qv${directory}/${name}.png` : null;

export const threadUrl = (id: Key) => (id ? `${siteHost}topic/${id}/` : null);
export const captchaUrl = (id: Key) => (id ? `${siteHost}captcha/${id}/get` : null);

/** The site's guide to studying abroad, for the campaign that leads there. */
export function guideUrl(campaign: 'advol2' | 'zhuanti') {
  const source = isIOS ? 'ios' : 'andriod';
  return `${siteHost}gps/?utm_source=${source}&utm_medium=referral&utm_campaign=${source}${campaign}`;
}

/** A user's page on the web site, or the list there of what the user has written or liked. */
export const profileUrl = (uuid: Key, list?: 'create_thread' | 'create_response' | 'like_thread' | 'like_response') =>
  uuid ? `${siteHost}topic/profile/${uuid}/${list ? `?kind=${list}` : ''}` : null;
