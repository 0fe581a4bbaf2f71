/*
 * Turns page views and clicks into requests that carry their fields in the query string. The
 * account, the user state and the client id are shared by the whole module and read as a hit is
 * built, so `setConfig` and `setUserState` must come before the hits they are meant for. For
 * accounts that may debug, a hit's text also goes through a queue of toasts.
 */
import { consent } from './consent';
import { logFailure } from './failures';
import { systemName } from './platform';
import { settings } from './settings';
import { DeviceInfo, NativeGateway } from './shell';
import { storedText } from './stored';
import type { UserState } from './UserState';

export interface PageDimensions {
  institute_level?: string;
  opportunity_type?: string;
  opportunity_type_v2?: string;
}

interface Account {
  uuid: string;
  isTrial: boolean;
  can_debug: boolean;
  orientation_aim?: string;
  orientation_grade?: string;
  orientation_degree?: string;
}

type Hit = Record<string, string | number | undefined>;

const userAgent = `com.quorvane.${systemName}.quorvane/version:${DeviceInfo.version}/build:${DeviceInfo.build}`;
const categoryCodes: Record<string, string> = {
  operation: 'c1',
  social: 'c2',
  content: 'c3',
  button: 'c4',
  download: 'c5',
};

/**
 * Empty until `setConfig`: hits sent before it have no `qvuid`, and page views count as
 * unregistered.
 */
let account: Partial<Account> = {};
let userState: UserState | undefined;
let clientId: string | undefined;
// Hits don't wait for this. Until the id has been read they go out without `cid`.
consent.given.then(storedText('ana_cid').read).then(id => {
  clientId = id;
});

/** One hit, at once and only once. Fields without a value are left out. */
async function send(hit: Hit) {
  // A failure ends here in the log, so callers may leave the promise alone.
  try {
    // Only undefined drops a field; an empty string stays, as in `cd5=`.
    const fields = Object.entries(hit).filter(([, value]) => value !== undefined);
    const query = fields.map(([name, value]) => `${name}=${encodeURIComponent(String(value))}`).join('&');
    await fetch(`${settings.analytics}/a.gif?${query}`, { headers: { 'user-agent': userAgent } });
  } catch (error) {
    logFailure('Send Ana Error: ', error);
  }
}

/** Accounts that may debug see each hit as a toast, one after the other. */
const toasts: string[] = [];
let toastTimer: ReturnType<typeof setInterval> | undefined;

function showHit(text: string) {
  if (!account.can_debug) return;
  toasts.push(text);
  // The running timer will pick up the new text. A second one would shorten the pause between
  // toasts.
  if (toastTimer) return;
  const next = () => {
    const toast = toasts.shift();
    if (toast !== undefined) return NativeGateway.toast(toast);
    clearInterval(toastTimer);
    toastTimer = undefined;
  };
  // The first toast shows at once, the others 1.5 seconds apart. The timer runs one tick past the
  // last toast, so a text that comes shortly after it still keeps the distance.
  next();
  toastTimer = setInterval(next, 1500);
}

export const Analytics = {
  /** Most screens use `usePageView`. */
  async sendGAIView(page: string | undefined, dimensions: PageDimensions = {}, ncid = 0) {
    if (!page) return;
    showHit(page);
    // The account is read after this wait, so a page view can leave later than a click that
    // followed it.
    const status = await userState?.getUserState();
    send({
      t: 'pageview',
      el: page,
      qvuid: account.uuid,
      qvncid: ncid,
      cid: clientId,
      cd3: account.isTrial === false ? 'user_registered' : 'user_unregistered',
      cd4: account.orientation_aim || status?.scene,
      cd5: dimensions.institute_level ?? '',
      cd6: dimensions.opportunity_type ?? '',
      cd7: account.orientation_grade || status?.grade,
      cd8: account.orientation_degree || status?.stage,
      cd9: dimensions.opportunity_type_v2 ?? '',
    });
  },

  sendGAIEvent(category: string, action: string, label: string | undefined, ncid = 0) {
    if (!category || !action || !label) return;
    send({ t: 'click', ec: category, ea: action, el: label, qvuid: account.uuid, qvncid: ncid, cid: clientId });
    // Only the toast uses the short code; the hit carries the category itself. The cut to 32
    // characters comes before the other characters are removed, so the name shown can be shorter
    // than that.
    const name = `${categoryCodes[category] ?? category}_${action}`.trim().slice(0, 32);
    showHit(`category+action:${name.replace(/\W/g, '')}\nlabel:${label}`);
  },

  /** Whose hits the next ones are. */
  setConfig(current: Account) {
    account = current;
  },

  /** What the user plans goes with the page views of an account that hasn't told it. */
  setUserState(current: UserState) {
    userState = current;
  },

  cid: () => clientId,
};
