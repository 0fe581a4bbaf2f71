import { type Answer, Phone, pastLaunch } from './phone';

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
  const kept = JSON.parse(sessionStorage.getItem('phone') ?? '{}');
  const account = address.get('account') === 'none' ? null : (json('account') ?? (isReturning ? {} : null));

  const phone = new Phone({
    os: address.get('os') === 'ios' ? 'ios' : 'android',
    language: address.get('language') === 'en' ? 'en' : 'cn',
    width: innerWidth,
    account,
    storage: { ...(isReturning && pastLaunch), ...kept, ...json('storage') },
    payload: json('payload'),
    link: address.get('link') ?? undefined,
    answers,
    delay: Number(address.get('delay') ?? 150),
  });
  phone.onChange = () => {
    sessionStorage.setItem('phone', JSON.stringify(Object.fromEntries(phone.storage)));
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
