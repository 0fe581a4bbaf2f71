/*
 * Checks, with Android's branch forced by mocks, that the media scan runs only when the store
 * gives back a file address.
 */
import { savePicture } from './savePicture';

const mockSaved = jest.fn();
const mockScan = jest.fn();
jest.mock('./platform', () => ({ isIOS: false }));
jest.mock('react-native-blob-util', () => ({
  __esModule: true,
  default: {
    fs: { dirs: {}, scanFile: (files: object[]) => mockScan(files) },
    MediaCollection: { copyToMediaStore: () => mockSaved() },
  },
}));

// The scan needs a decoded path: "%20" becomes a space.
test.each([
  ['Android 9', 'file:///storage/a%20b.png', [[[{ path: '/storage/a b.png', mime: 'image/png' }]]]],
  ['Android 10', 'content://media/1', []],
])('the album learns of a picture on %s', async (_, saved, scanned) => {
  // Both cases share this mock, so earlier calls must go.
  mockScan.mockClear();
  mockSaved.mockResolvedValue(saved);
  await savePicture('file:///cache/a%20b.png');
  expect(mockScan.mock.calls).toEqual(scanned);
});
