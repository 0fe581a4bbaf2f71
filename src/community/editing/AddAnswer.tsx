import { useRef, useState } from 'react';
import { NavigationService } from '#/core/navigation';
import { useAction } from '#/core/useAction';
import { I18n } from '#/i18n/I18n';
import { RightItem } from '#/widgets/frame/barItems';
import { useLeaveGuard } from '#/widgets/frame/useLeaveGuard';
import { WritingFrame } from '#/widgets/inputs/WritingBar';
import { saysSomething } from './editorHtml';
import { RichEditor, type RichEditorRef } from './RichEditor';

interface Props {
  /** Of the question. */
  title: string;
  /** The HTML of the answer that is to be changed. */
  defaultValue?: string;
  /** HTML that has not been posted yet. */
  draft?: string;
  /** Gets the answer's HTML when the editor has closed. */
  onOk: (html: string) => void;
}

/** Writes an answer, or changes one; to post it is up to who opens this. */
export function AddAnswer({ title, defaultValue, draft, onOk }: Props) {
  const { t } = I18n;
  const [html, setHtml] = useState(draft ?? '');
  const canSubmit = saysSomething(html);
  const leave = useLeaveGuard(canSubmit);
  const editor = useRef<RichEditorRef>(null);
  const submit = useAction(async () => {
    const answer = await editor.current!.getHtml();
    leave(NavigationService.goBack);
    onOk(answer);
  });
  return (
    <WritingFrame
      title={title}
      right={<RightItem titleContent={{ title: t.submit }} handler={submit.run} enable={canSubmit} />}
    >
      <RichEditor
        ref={editor}
        autoFocus
        placeholder={t.add_answer_placeholder}
        defaultValue={draft ?? defaultValue}
        onChange={setHtml}
      />
    </WritingFrame>
  );
}
