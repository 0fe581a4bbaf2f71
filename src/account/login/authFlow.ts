import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { createContext, useContext } from 'react';
import type { LogIn } from '#/core/withAccount';
import type { AuthFlowStore } from '../form/AuthFlowStore';

/** The screens inside the log-in flow. They take no parameters but share the flow. */
export type AuthFlowRoute =
  | 'login'
  | 'registration_info_input'
  | 'final_register'
  | 'phone_bind'
  | 'password_reset'
  | 'password_reset_account_input'
  | 'password_reset_verification_input'
  | 'email_password_reset';

interface AuthFlow extends Pick<LogIn, 'loginTip' | 'unReloaNewdContentDotStatus'> {
  store: AuthFlowStore;
  /** Closes the flow, whatever screens are open in it. */
  dismiss: () => void;
  /** After a log-in or a registration: back to where the user was. An account without an aim starts the app anew. */
  finish: () => void;
}

const Context = createContext<AuthFlow | null>(null);

export const AuthFlowProvider = Context.Provider;

/** The flow to which a screen belongs, and the stack of its screens. */
export function useAuthFlow() {
  const flow = useContext(Context);
  if (!flow) throw new Error('This screen belongs into the log-in flow');
  const navigation = useNavigation<NativeStackNavigationProp<Record<AuthFlowRoute, undefined>>>();
  return { ...flow, navigation };
}
