import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Colors } from '#/core/colors';
import { LoadingOverlay } from '#/widgets/frame/LoadingOverlay';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { KeyboardAwareScrollView } from '#/widgets/inputs/KeyboardAwareScrollView';

type Bar = Pick<ComponentProps<typeof NavigationView>, 'left' | 'right'>;

interface Props extends Bar {
  title?: string;
  /** A sentence below the title. */
  tip?: string;
  /** Something runs that must not be left half done. */
  busy?: boolean;
  children: ReactNode;
}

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

const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingHorizontal: 30, paddingTop: 20, paddingBottom: 40 },
  title: { marginBottom: 10, fontSize: 26, fontWeight: 'bold', color: Colors.text_lv1 },
  tip: { marginBottom: 10, fontSize: 15, lineHeight: 22, color: Colors.text_lv2 },
});
