/*
 * Shows a floating button that opens a small dialog about the consulting service, from which the
 * user goes on to a booking form. A press is counted first, then passes the account check, and
 * then starts the status query and opens the dialog. The query's result chooses between two texts
 * but doesn't hold back the booking. Each mounted button keeps one Querier for its whole life and
 * reloads it on later presses.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ActivityIndicator, Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { gql } from '#/core/documents';
import { NavigationService } from '#/core/navigation';
import { Querier } from '#/core/Querier';
import { query } from '#/core/requests';
import { useAppState } from '#/core/useAppState';
import { withAccount } from '#/core/withAccount';
import { picture } from '#/images/picture';
import { FloatingButton } from '#/widgets/buttons/FloatingButton';
import { Backdrop } from '#/widgets/frame/Backdrop';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { ConsultCard } from './ConsultCard';

/**
 * Just a real `true` counts as open; null or a value of another type reads as closed.
 */
const getPlusStatus = query(
  'plus.config.open_booking_consultation',
  value => value === true,
  gql`query getPlusStatus { plus { config { open_booking_consultation } } }`,
);

interface Props {
  /** A short question; without one there is no button. */
  label?: string;
  /** Books for students in China. */
  isGuoNei?: boolean;
  /** Tells the booking form from where the user comes. */
  from?: string;
  /** As what each press is counted. */
  event: string;
  style?: StyleProp<ViewStyle>;
}

/** Leads from a page to the consulting service. It is Chinese in both languages. */
export const ServiceReservationButton = observer(({ label, isGuoNei, from, event, style }: Props) => {
  // Handed to withAccount, which decides whether `ask` may run.
  const appState = useAppState();
  const [isOpen, setOpen] = useState(false);
  // Nobody is known to be there when the service doesn't say so.
  const [staffed] = useState(() => new Querier(() => getPlusStatus().catch(() => false)));
  // Comes after the hooks, so that a label which appears later doesn't change their order.
  if (!label) return null;

  // The dialog opens without waiting for the answer. As long as the value is undefined a spinner
  // stands in place of the text, and the booking button below it can already be pressed.
  function ask() {
    staffed.reload(undefined);
    setOpen(true);
  }
  // Closes the dialog before it navigates, so the user doesn't find it open on coming back. Its
  // event has a fixed label, unlike the press on the floating button, which is counted under
  // `event`.
  function book() {
    setOpen(false);
    Analytics.sendGAIEvent('operation', 'redirect_userform', 'qvplus_booking_popup');
    const routeName = isGuoNei ? 'domestic_service_reservation_form' : 'service_reservation_form';
    NavigationService.navigate({ routeName, params: { from } });
  }
  // Shared by the backdrop and the card, so both ways out leave the same state.
  const close = () => setOpen(false);

  return (
    <>
      <FloatingButton
        label={label}
        delay={5000}
        color={Colors.themeRed}
        style={style}
        onPress={() => {
          // Counted ahead of the account check, so the press of a guest who is sent to log in is
          // included.
          Analytics.sendGAIEvent('operation', 'redirect_intercom', event);
          withAccount(appState, ask);
        }}
      >
        <View style={styles.circle}>
          <Image source={picture('service_headset')} />
        </View>
      </FloatingButton>
      <Backdrop visible={isOpen} onClose={close}>
        <ConsultCard width={290} onClose={close}>
          {staffed.value === undefined ? (
            <ActivityIndicator color={Colors.spinner} />
          ) : (
            <Text style={styles.text}>
              {staffed.value ? '你可以在线咨询客服，或直接预约' : '在线咨询老师休息中\n你可以给ta留言或直接预约'}
            </Text>
          )}
          <QvTouchableOpacity style={styles.button} onPress={book} accessibilityRole="button">
            <Text style={{ color: '#fff' }}>直接预约</Text>
          </QvTouchableOpacity>
        </ConsultCard>
      </Backdrop>
    </>
  );
});

/**
 * The circle's radius is half its side, 25 of 50.
 */
const styles = StyleSheet.create({
  circle: {
    width: 50,
    height: 50,
    borderRadius: 25,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.themeRed,
  },
  text: { ...texts.rowTitle, textAlign: 'center' },
  button: {
    width: 112,
    height: 36,
    borderRadius: 4,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.themeRed,
  },
});
