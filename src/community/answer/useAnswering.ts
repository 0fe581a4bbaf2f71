import { Analytics } from '#/core/Analytics';
import { NavigationService } from '#/core/navigation';
import { useAction } from '#/core/useAction';
import { useAppState } from '#/core/useAppState';
import type { Answer } from '#/data/community/Thread';
import { addAnswer, editAnswer } from '#/data/community/threads';

/** Posts what the user writes in the editor, which closes first: a text that the service refuses comes back to it. */
export function useAnswering(threadID: string, onAnswered: (isNew: boolean) => unknown) {
  const appState = useAppState();
  const { run, busy } = useAction(async (body: string, own?: Answer) => {
    if (own) await editAnswer({ thread_id: threadID, reply_id: own.id, body });
    else {
      await addAnswer({ thread_id: threadID, body }, appState.uuid);
      appState.renewAccount();
    }
    await onAnswered(!own);
  });
  function open(title: string, own?: Answer, draft?: string) {
    async function onOk(html: string) {
      if (!(await run(html, own))) open(title, own, html);
    }
    const params = { title, defaultValue: own?.content.body, draft, onOk };
    NavigationService.navigate({ routeName: 'qa_add_answer', params }, 'modal');
  }
  return {
    busy,
    /** Opens the editor under the question's title, for a new answer or the user's own. */
    write(title: string, own?: Answer) {
      Analytics.sendGAIView(`qa_answer_${threadID}_raisehand`);
      open(title, own);
    },
  };
}
