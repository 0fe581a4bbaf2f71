import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useRef } from 'react';
import { Alert } from 'react-native';
import { I18n } from '#/i18n/I18n';

/**
 * Asks before the user leaves the screen, be it by the bar's button, the back key or a swipe. What the returned function
 * does may leave unasked.
 */
export function useLeaveGuard(
  isOn: boolean,
  title = I18n.t.are_you_sure_to_quit,
  text = I18n.t.your_operation_wont_be_saved,
) {
  const navigation = useNavigation();
  const isFree = useRef(false);
  usePreventRemove(isOn, ({ data }) => {
    const leave = () => navigation.dispatch(data.action);
    if (isFree.current) leave();
    else
      Alert.alert(title, text, [
        { text: I18n.t.cancel, style: 'cancel' },
        { text: I18n.t.ok, onPress: leave },
      ]);
  });
  return (leave: () => void) => {
    isFree.current = true;
    leave();
  };
}
