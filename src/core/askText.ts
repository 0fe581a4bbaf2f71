import { Alert } from 'react-native';
import { I18n } from '#/i18n/I18n';
import { isIOS } from './platform';
import { NativeGateway } from './shell';

/**
 * Asks for a line of text in a dialog of the system. The answer may be empty; who cancels gives none. Without a hint,
 * Android's dialog brings its own words, which ask for a checklist.
 */
export const askText = (title: string, hint?: string): Promise<string | undefined> =>
  isIOS
    ? new Promise(resolve =>
        Alert.prompt(title, undefined, [
          { text: I18n.t.cancel, style: 'cancel', onPress: () => resolve(undefined) },
          { text: I18n.t.ok, onPress: resolve },
        ]),
      )
    : NativeGateway.showCustomChecklist(hint ? title : null, hint ?? null);
