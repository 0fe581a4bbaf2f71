/*
 * Asks for the picture's size once and keeps it as height divided by width, from which each draw
 * fills in the side that the style leaves out. Until the answer comes, or if there is none, the
 * ratio is 0 and so is the missing side.
 */
import { useEffect, useState } from 'react';
import { Image, type ImageProps, type ImageStyle } from 'react-native';
import { logFailure } from '#/core/failures';

interface Props extends Omit<ImageProps, 'source' | 'style'> {
  source: { uri?: string };
  style?: ImageStyle;
}

/** Derives the missing side from the picture's own proportion. It is that of the first picture, whatever follows. */
export function ProportionalImage({ source, style = {}, ...rest }: Props) {
  const [uri] = useState(source.uri);
  const [ratio, setRatio] = useState(0);
  useEffect(() => {
    if (!uri) return;
    Image.getSize(
      uri,
      (width, height) => setRatio(height / width),
      error => logFailure('A picture has no size', error),
    );
  }, [uri]);
  return <Image {...rest} source={source} style={[missingSide(style, ratio), style]} />;
}

function missingSide({ width, height }: ImageStyle, ratio: number): ImageStyle {
  if (typeof width === 'number' && !height) return { height: width * ratio };
  // A ratio of 0 gives 0 here, not the Infinity of a division.
  if (typeof height === 'number' && !width) return { width: ratio && height / ratio };
  return {};
}
