import { screen } from '#/core/screen';
import { type PictureName, pictureSize } from '#/images/picture';

/** The size of a picture that fills the width of the screen, whole. */
export function fullWidth(name: PictureName) {
  const { width, height } = pictureSize(name);
  return { width: screen.width, height: (screen.width * height) / width };
}
