import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { BottomBar } from '#/widgets/frame/BottomBar';
import { FormButton } from './FormButton';

/** The one action of a page, always in sight below what scrolls. */
export const BottomButton = (props: Omit<ComponentProps<typeof FormButton>, 'style'>) => (
  <BottomBar style={styles.bar}>
    <FormButton {...props} style={styles.button} />
  </BottomBar>
);

const styles = StyleSheet.create({
  bar: { paddingTop: 8 },
  button: { flex: 1, minHeight: 40, marginTop: 0, marginBottom: 8 },
});
