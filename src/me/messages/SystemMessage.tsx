import { SpeechRow } from '#/cards/Conversation';
import type { Message } from '#/data/community/Message';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { speechOf } from './speech';

/** One message of the service in full. */
export const SystemMessage = ({ sysMessage }: { sysMessage: Message }) => (
  <NavigationView title={sysMessage.withUserInfo.userName} scrollEnabled>
    <SpeechRow speech={speechOf(sysMessage, false)} />
  </NavigationView>
);
