/*
 * Frames an institute's data with a collapsing cover and the items for asking and sharing. Those
 * are white while the picture is behind them; once collapsed they get no colour and fall back to
 * the black of `AskAndShare`.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { STATUSBAR_HEIGHT } from '#/core/platform';
import type { Institute } from '#/data/content/institute/Institute';
import { I18n } from '#/i18n/I18n';
import { CollapsingPage } from '#/widgets/frame/CollapsingPage';
import { imageSource } from '#/widgets/pictures/imageSource';
import { AskAndShare } from './AskAndShare';

interface Props {
  institute: Institute;
  /** Stands on the cover picture. */
  onCover: ReactNode;
  children: ReactNode;
}

/** What is known of an institute, under its cover picture. */
export const DatabasePage = ({ institute, onCover, children }: Props) => (
  <CollapsingPage
    title={I18n.t.institute_database}
    coverHeight={106}
    right={isCollapsed => <AskAndShare institute={institute} tintColor={isCollapsed ? undefined : '#fff'} />}
  >
    <View style={styles.cover}>
      <Image source={imageSource(institute.coverUrl || 'institute_cover')} style={StyleSheet.absoluteFill} />
      {onCover}
    </View>
    {children}
  </CollapsingPage>
);

/**
 * `onCover` sits at the lower edge of the cover, and `zIndex` keeps anything that hangs over that
 * edge, such as a logo with a negative margin, above the content that follows.
 */
const styles = StyleSheet.create({
  cover: { height: 140 + STATUSBAR_HEIGHT, zIndex: 1, justifyContent: 'flex-end', backgroundColor: '#6d8299' },
});
