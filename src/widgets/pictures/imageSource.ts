import type { ImageSourcePropType } from 'react-native';
import { type PictureName, picture } from '#/images/picture';
import { sizes } from '#/images/sizes';

/** For records and models that give either an address or the name of one of the app's pictures. */
export function imageSource(image: string | null | undefined): ImageSourcePropType | undefined {
  if (!image) return undefined;
  return Object.hasOwn(sizes, image) ? picture(image as PictureName) : { uri: image };
}
