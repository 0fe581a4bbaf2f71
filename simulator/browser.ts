import { dragWithMouse } from './drag';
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
const ownFetch = fetch;
globalThis.fetch = (url, init) =>
  String(url).includes('.test/') ? phone.fetch(String(url), init as { body?: unknown }) : ownFetch(url, init);

(require('./run') as typeof import('./run')).run(address);
