/*
 * Compares the inventory of drawn pictures with the sizes the app declares and with the PNG files
 * themselves, and lists the entries that differ.
 */
import inventory from '../../art/inventory.json';
import { type PictureName, picture, pictureSize } from './picture';

const { readFileSync } = jest.requireActual('node:fs');
const { resolve } = jest.requireActual('node:path');

test('every drawn picture is in the app, at three times its size', () => {
  const wrong = inventory
    .filter(entry => !entry.table)
    .filter(({ name, size }) => {
      const { width, height } = pictureSize(name as PictureName);
      const { testUri } = picture(name as PictureName) as unknown as { testUri: string };
      const png = readFileSync(resolve('node_modules/react-native/jest', testUri));
      // A PNG header holds the width at byte 16 and the height at byte 20, in pixels: 300 there
      // means 100 points.
      const drawn = [png.readUInt32BE(16) / 3, png.readUInt32BE(20) / 3];
      return `${[width, height]}` !== `${size}` || `${drawn}` !== `${size}`;
    });
  expect(wrong).toEqual([]);
});
