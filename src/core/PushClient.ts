import { Alert } from 'react-native';
import { gql } from './documents';
import { checkPushNotificationPermissions } from './permissions';
import { systemName } from './platform';
import { change } from './requests';

interface Registration {
  user_id: string;
  client_id: string;
  client_type: string;
  app_version: string;
  allow_push?: boolean;
}

const register = change(
  'getui.addClientID',
  gql<Registration>`mutation addClientID(
    $user_id: String!
    $client_id: String!
    $client_type: String!
    $app_version: String!
    $allow_push: Boolean
  ) {
    getui {
      addClientID(
        user_id: $user_id
        client_id: $client_id
        client_type: $client_type
        app_version: $app_version
        allow_push: $allow_push
      )
    }
  }`,
);

export const addClientID = (registration: Registration) => register({ allow_push: true, ...registration });

/** Pushes one message to one user. */
export const sendSingle = change(
  'getui.sendSingle',
  gql<{ content: string; transmission_content: string; user_id: string; title: string }>`mutation sendSingle(
    $content: String!
    $transmission_content: String!
    $user_id: String!
    $title: String!
  ) {
    getui {
      sendSingle(content: $content, transmission_content: $transmission_content, user_id: $user_id, title: $title)
    }
  }`,
);

/**
 * Tells the service which installation belongs to the account, and whether it may show notifications. A failure is left
 * to the next start. Accounts that may debug can see the answer in an alert. Nothing calls it: the shell registers the
 * phone.
 */
export async function addGetuiClientID(
  account: { uuid: string; userName: string; can_debug: boolean },
  version: string | undefined,
  clientId: string,
  showAnswer = false,
) {
  try {
    const answer = await addClientID({
      user_id: account.uuid,
      client_id: clientId,
      client_type: systemName,
      app_version: version ?? '',
      allow_push: await checkPushNotificationPermissions(),
    });
    if (!showAnswer || !account.can_debug) return;
    const lines = [account.userName, account.uuid, clientId, systemName, JSON.stringify(answer)];
    Alert.alert('Add CID', lines.join('\n'));
  } catch {}
}

const nothing = (..._values: unknown[]) => {};

/** Stands where a push provider's client would be: the shell reports the client id by itself. */
export const PushClient = {
  destroy: nothing,
  resume: nothing,
  clientId: nothing,
  status: nothing,
  version: nothing,
  runBackgroundEnable: nothing,
  lbsLocationEnable: nothing,
  setChannelId: nothing,
  registerDeviceToken: nothing,
  bindAlias: nothing,
  unbindAlias: nothing,
  setTag: nothing,
  setPushModeForOff: nothing,
  setBadge: nothing,
  resetBadge: nothing,
  sendMessage: nothing,
  sendFeedbackMessage: nothing,
  voipRegistration: nothing,
};
