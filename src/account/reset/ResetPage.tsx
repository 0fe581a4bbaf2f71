/*
 * Gives the reset steps a common title and picture, and hands their busy flag to AuthPage, so a
 * step supplies only its own fields and buttons.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet } from 'react-native';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { AuthPage } from '../form/AuthPage';

/** A step of the way to a new password. */
export const ResetPage = ({ busy, children }: { busy: boolean; children: ReactNode }) => (
  <AuthPage title={I18n.t.login_reset_password} busy={busy}>
    <Image source={picture('reset_password')} style={styles.picture} />
    {children}
  </AuthPage>
);

const styles = StyleSheet.create({
  picture: { alignSelf: 'center', marginVertical: 10 },
});
