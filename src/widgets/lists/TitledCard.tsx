import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { SectionCard } from './SectionCard';

/** A white block under a bold title, as the pages about schools have them. */
export const TitledCard = ({ style, ...rest }: ComponentProps<typeof SectionCard>) => (
  <SectionCard
    {...rest}
    style={[styles.card, style]}
    titleStyle={texts.sectionTitle}
    titleContainerStyle={styles.title}
  />
);

const styles = StyleSheet.create({
  card: { marginBottom: 8, padding: pageEdge },
  title: { marginBottom: 10 },
});
