import { Children, type ComponentProps, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { Facts, type FactsProps } from './Facts';
import { SectionCard } from './SectionCard';

type Props = Pick<
  ComponentProps<typeof SectionCard>,
  'title' | 'aside' | 'more' | 'style' | 'children' | keyof FactsProps
>;

/** A section of an institute's pages; one with `rows`, but none in them, is left out. */
export const Section = ({ style, ...rest }: Props) => (
  <SectionCard {...rest} style={[styles.section, style]} titleStyle={styles.title} />
);

interface SubSectionProps extends Partial<FactsProps> {
  title: string;
  /** For parts of a section without a title of its own. */
  isLarge?: boolean;
  children?: ReactNode;
}

/** A part of a section, left out in the same way. */
export function SubSection({ title, isLarge, children, rows, ...facts }: SubSectionProps) {
  if (rows?.length === 0 && Children.toArray(children).length === 0) return null;
  return (
    <View>
      <Text style={isLarge ? styles.title : styles.subtitle}>{title}</Text>
      {rows && <Facts rows={rows} {...facts} />}
      {children}
    </View>
  );
}

/** Between the parts of a section. */
export const Separator = () => <View style={[sharedStyles.separator, styles.separator]} />;

const styles = StyleSheet.create({
  section: { padding: 20, marginBottom: 8 },
  title: { ...texts.pageTitle, marginBottom: 16 },
  subtitle: { ...texts.text, marginBottom: 16 },
  separator: { marginTop: 8, marginBottom: 20 },
});
