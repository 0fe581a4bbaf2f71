import { type Answer, Phone, pastLaunch } from './phone';
import type { Change } from './service';

/** What the browser keeps, also when the page is closed: the phone's own memory, and what was changed on the service. */
interface Kept {
  phone: {
    storage?: Record<string, string>;
    secrets?: Record<string, string>;
    language?: Phone['language'];
    user?: string | null;
  };
  changes: Change[];
}
const read = <K extends keyof Kept>(name: K, otherwise: Kept[K]): Kept[K] =>
  JSON.parse(localStorage.getItem(name) ?? 'null') ?? otherwise;
function keep<K extends keyof Kept>(name: K, value: Kept[K]) {
  try {
    localStorage.setItem(name, JSON.stringify(value));
  } catch {
    // A full store forgets what comes now.
  }
}

/**
 * The phone that the page's address describes:
 * os, language, width, route, params, account (JSON, or "none"), storage (JSON), payload (JSON), link, delay (ms),
 * fail and errors (names of requests, or "*").
 */
export function createPhone(address: URLSearchParams): Phone {
  const json = (name: string) => JSON.parse(address.get(name) ?? 'null') ?? undefined;
  const names = (name: string) => address.get(name)?.split(',') ?? [];
  const answers: Record<string, Answer> = Object.fromEntries([
    ...names('fail').map(name => [name, new Error('No connection')]),
    ...names('errors').map(name => [name, { errors: [{ message: 'Internal error' }] }]),
  ]);
  const isReturning = address.has('route');
  const { storage, secrets = {}, language, user } = read('phone', {});
  const account = address.get('account') === 'none' ? null : json('account');

  const phone = new Phone({
    os: address.get('os') === 'ios' ? 'ios' : 'android',
    language: (address.get('language') ?? (language === 'English' ? 'en' : 'cn')) === 'en' ? 'en' : 'cn',
    width: innerWidth,
    account: account === undefined && !isReturning ? null : account,
    storage: { ...(isReturning && pastLaunch), ...storage, ...json('storage') },
    payload: json('payload'),
    link: address.get('link') ?? undefined,
    answers,
    delay: Number(address.get('delay') ?? 150),
  });
  for (const [name, secret] of Object.entries(secrets)) phone.secrets.set(name, secret);
  const { service } = phone;
  // Whoever is named in the address is there; a single screen opens for a user who has logged in.
  const isOther = account !== undefined || (isReturning && user === 'guest');
  service.restore(read('changes', []), isOther ? undefined : user);
  service.onChange = change => keep('changes', [...read('changes', []), change]);
  phone.onChange = () => {
    const storage = Object.fromEntries(phone.storage);
    const secrets = Object.fromEntries(phone.secrets);
    keep('phone', { storage, secrets, language: phone.language, user: service.hasToken() ? service.me.uuid : null });
    drawOverlays(phone);
  };
  return phone;
}

const overlays = document.createElement('div');

/** Alerts, prompts, sheets and toasts belong to the system, not to the client. */
function drawOverlays(phone: Phone) {
  document.body.append(overlays);
  overlays.replaceChildren();
  const dialog = phone.dialogs.at(-1);
  if (dialog) {
    const over = add(overlays, 'div', dialog.isSheet ? 'over sheet' : 'over');
    if (dialog.cancel) over.onclick = event => event.target === over && phone.closeDialog();
    const box = add(over, 'div', 'dialog');
    if (dialog.title) add(box, 'h1').textContent = dialog.title;
    if (dialog.message) add(box, 'p').textContent = dialog.message;
    const input = dialog.input === undefined ? undefined : add(box, 'input');
    if (input) input.value = dialog.input ?? '';
    for (const button of dialog.buttons) {
      const element = add(box, 'button');
      element.textContent = button.text;
      element.onclick = () => phone.closeDialog(button, input?.value);
    }
  }
  if (phone.visibleToast) add(overlays, 'div', 'toast').textContent = phone.visibleToast;
}

function add<T extends keyof HTMLElementTagNameMap>(parent: HTMLElement, tag: T, className = '') {
  const element = document.createElement(tag);
  element.className = className;
  parent.append(element);
  return element;
}
