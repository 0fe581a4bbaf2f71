/*
 * Draws a bordered circle from `completeUrl` or, where that is missing or empty, from the address
 * made of `avatarKey`.
 */
import { Image, type ImageProps, StyleSheet } from 'react-native';
import { Colors } from '#/core/colors';
import { avatarUrl } from '#/core/siteAddresses';
import { imageSource } from './imageSource';

interface Props extends Omit<ImageProps, 'source'> {
  completeUrl?: string | null;
  avatarKey?: string | null;
}

/** A user's round picture. */
export const Avatar = ({ completeUrl, avatarKey, style, ...rest }: Props) => (
  <Image {...rest} source={imageSource(completeUrl || avatarUrl(avatarKey))} style={[styles.avatar, style]} />
);

/**
 * The radius is half the side. A caller who passes another size must pass the matching radius too.
 */
const styles = StyleSheet.create({
  avatar: {
    width: 30,
    height: 30,
    borderRadius: 15,
    borderWidth: 1,
    borderColor: Colors.separatorGray,
    overflow: 'hidden',
  },
});
