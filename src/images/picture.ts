import type { ImageRequireSource } from 'react-native';
import { sizes } from './sizes';
import { source } from './sources';

export type PictureName = keyof typeof sizes;

/** For `<Image source>`. The image then has the picture's own size, unless its style gives another. */
export const picture: (name: PictureName) => ImageRequireSource = source;

/** In points. Pictures 375 wide are made to fill the width of the screen. */
export function pictureSize(name: PictureName) {
  const [width, height] = sizes[name];
  return { width, height };
}
