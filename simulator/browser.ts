import { dragWithMouse } from './drag';
import { drawMissing } from './drawMissing';
import './fonts';
import { createPhone } from './page';

// The client's modules read the phone when they are loaded, so it must be there first.
const address = new URLSearchParams(location.search);
globalThis.phone = createPhone(address);
dragWithMouse();
// On a phone, a button leaves the cursor where it is.
addEventListener('mousedown', event => {
  if ((event.target as HTMLElement).closest('[role=button]')) event.preventDefault();
});

// The keyboard is the user's own, but the client hears of it as on a phone: a moment later.
const isField = (target: EventTarget | null) =>
  target instanceof HTMLElement && (target.isContentEditable || /^(INPUT|TEXTAREA)$/.test(target.tagName));
function tellOfKeyboard(change: 'Show' | 'Hide') {
  const event = { endCoordinates: { screenY: innerHeight } };
  setTimeout(() => {
    for (const when of ['Will', 'Did']) phone.emit(`keyboard${when}${change}`, event);
  }, 100);
}
addEventListener('focusin', ({ target }) => isField(target) && tellOfKeyboard('Show'));
addEventListener(
  'focusout',
  ({ target, relatedTarget }) => isField(target) && !isField(relatedTarget) && tellOfKeyboard('Hide'),
);

// The rich-text editor leaves the cursor before a picture that it got while something covered it.
addEventListener('focusin', ({ target }) => (target as { editor?: { view: HTMLElement } }).editor?.view.focus());

drawMissing(window);

const ownFetch = fetch;
globalThis.fetch = (url, init) =>
  String(url).includes('.test/') ? phone.fetch(String(url), init as { body?: unknown }) : ownFetch(url, init);

(require('./run') as typeof import('./run')).run(address);
