import { NavigationService } from '#/core/navigation';
import { tellFailure } from '#/core/useAction';

interface Editor {
  /** Of the question. */
  title: string;
  /** The HTML of the answer that is to be changed. */
  defaultValue?: string;
  /** HTML that has not been posted yet. */
  draft?: string;
}

/** Opens the editor for an answer. It closes before the text is posted: one that the service refuses comes back. */
export function writeAnswer(editor: Editor, post: (html: string) => Promise<unknown>) {
  async function onOk(html: string) {
    try {
      await post(html);
    } catch (refusal) {
      tellFailure(refusal);
      writeAnswer({ ...editor, draft: html }, post);
    }
  }
  NavigationService.navigate({ routeName: 'qa_add_answer', params: { ...editor, onOk } }, 'modal');
}
