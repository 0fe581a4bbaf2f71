import type { ImageRequireSource } from 'react-native';
import { pictures } from './pictures';

export type PictureName = keyof typeof pictures;

/** For `<Image source>`. The image then has the picture's own size, unless its style gives another. */
export const picture = (name: PictureName): ImageRequireSource => pictures[name].source();

/** In points. Pictures 375 wide are made to fill the width of the screen. */
export function pictureSize(name: PictureName) {
  const { width, height } = pictures[name];
  return { width, height };
}
