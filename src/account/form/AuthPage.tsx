/*
 * Lays out a page with an optional title and tip above its children, in a scroll view that makes
 * way for the keyboard. The bar items go straight through to the navigation view, and the overlay
 * is laid beside the scroll view, so it doesn't scroll with the content.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Colors } from '#/core/colors';
import { LoadingOverlay } from '#/widgets/frame/LoadingOverlay';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { texts } from '#/widgets/frame/sharedStyles';
import { KeyboardAwareScrollView } from '#/widgets/inputs/KeyboardAwareScrollView';

/**
 * Taken from the navigation view's own props, so the two can't drift apart.
 */
type Bar = Pick<ComponentProps<typeof NavigationView>, 'left' | 'right'>;

interface Props extends Bar {
  title?: string;
  /** A sentence below the title. */
  tip?: string;
  /** Something runs that must not be left half done. */
  busy?: boolean;
  children: ReactNode;
}

/** These pages are wider at their sides than others. */
export const authEdge = 30;

/** A page of the log-in flow. */
export const AuthPage = ({ title, tip, busy, children, left, right }: Props) => (
  <NavigationView left={left} right={right} options={{ shadow: false }}>
    <KeyboardAwareScrollView keyboardDismissMode="on-drag" contentContainerStyle={styles.page}>
      {title && (
        <Text style={styles.title} accessibilityRole="header">
          {title}
        </Text>
      )}
      {tip && <Text style={styles.tip}>{tip}</Text>}
      {children}
    </KeyboardAwareScrollView>
    <LoadingOverlay visible={busy} />
  </NavigationView>
);

/**
 * `flexGrow` makes a short page fill the height, which lets a child with an automatic top margin,
 * like the notice on the log-in page, sink to the bottom.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingHorizontal: authEdge, paddingTop: 20, paddingBottom: 40 },
  title: { ...texts.figure, marginBottom: 10, fontWeight: 'bold' },
  tip: { ...texts.text, marginBottom: 10, color: Colors.text_lv2 },
});
