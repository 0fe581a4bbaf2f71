/*
 * Pins the addresses built from keys and the fallbacks for missing ones: a picture name, an empty
 * text or null.
 */
import {
  alumnusPictureUrl,
  avatarUrl,
  captchaUrl,
  profileUrl,
  staticPngUrl,
  storageUrl,
  storedPngUrl,
} from './siteAddresses';

// A bare `logo.png` stays as it is, since the replaced text includes the slash before it; `.png`
// is added even to a key that ends in it.
test.each([
  [avatarUrl('a1'), 'https://cdn.test/storage/a1.png'],
  [avatarUrl(''), 'ic_left_account'],
  [alumnusPictureUrl(null), 'default_institute'],
  [storageUrl('institute/x/cover.jpg'), 'https://cdn.test/qv/institute/x/cover_app.jpg'],
  [storageUrl('logo.png'), 'https://cdn.test/qv/logo.png'],
  [storageUrl(undefined), ''],
  [storedPngUrl('company/logo/acme.png'), 'https://cdn.test/qv/company/logo/acme.png.png'],
  [staticPngUrl('/home', ''), null],
  [captchaUrl('c7'), 'https://site.test/captcha/c7/get'],
  [profileUrl('u1'), 'https://site.test/topic/profile/u1/'],
  [profileUrl('u1', 'like_thread'), 'https://site.test/topic/profile/u1/?kind=like_thread'],
])('%s', (address, expected) => {
  expect(address).toBe(expected);
});
