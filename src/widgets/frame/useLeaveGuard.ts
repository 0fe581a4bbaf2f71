import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useRef } from 'react';
import { Alert } from 'react-native';
import { I18n } from '#/i18n/I18n';

/** The last step back that was asked about. Several guards may stand on one screen: one asks for all. */
let asked: object | undefined;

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
    else if (data.action !== asked) {
      asked = data.action;
      Alert.alert(title, text, [
        { text: I18n.t.cancel, style: 'cancel' },
        { text: I18n.t.ok, onPress: leave },
      ]);
    }
  });
  return async (leave: () => unknown) => {
    isFree.current = true;
    try {
      await leave();
    } finally {
      isFree.current = false;
    }
  };
}
