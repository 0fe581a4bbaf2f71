/*
 * Edits the caption and notes of one task, or of a new one when no task is given. It keeps the
 * words in its own state and saves nothing itself: `whenDone` receives them after the page has
 * closed, and `onDelete` does the deleting while the page is still open. An existing task also
 * shows its help text, if it has one, and a delete button.
 */
import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { useAction } from '#/core/useAction';
import { I18n } from '#/i18n/I18n';
import { ShadowButton } from '#/widgets/buttons/buttons';
import { RightItem } from '#/widgets/frame/barItems';
import { LoadingOverlay } from '#/widgets/frame/LoadingOverlay';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { QvTextInput } from '#/widgets/inputs/QvTextInput';
import { HtmlView } from '#/widgets/web/HtmlView';
import type { Task } from './Checklist';
import type { Words } from './ChecklistTasks';

interface Props {
  /** None: a new one. */
  task?: Task;
  /** Words that the service has refused. */
  draft?: Words;
  /**
   * Gets the words exactly as typed. The caption is never empty, since the save button is disabled
   * until then; the memo may be.
   */
  whenDone: (caption: string, memo: string) => void;
  /** Resolves when the task has gone. */
  onDelete: () => Promise<unknown>;
}

/**
 * Styles for the help text alone, which is shown as HTML.
 */
const css = `
  body { margin: 0; color: #666; font-size: 16px; word-wrap: break-word }
  p { line-height: 1.7 }
  img { display: block; margin: 0 auto; max-width: 100% }
  blockquote { margin: 0; padding-left: 10px; border-left: 4px solid #add8e6 }
`;

/** What is to be done, and the user's notes on it. */
export function TaskEditor({ task, draft, whenDone, onDelete }: Props) {
  const { key } = useRoute();
  // A draft goes before the task, so words typed earlier are not lost. Only a missing value falls
  // through: if the task has a memo and the draft's memo was cleared to '', it stays cleared.
  const [caption, setCaption] = useState(draft?.caption ?? task?.caption ?? '');
  const [memo, setMemo] = useState(draft?.memo ?? task?.memo ?? '');
  // Closes only once the deletion has succeeded; after a failure the editor remains with its
  // words.
  const remove = useAction(async () => {
    await onDelete();
    NavigationService.close(key);
  });
  const { t } = I18n;
  // Closes by its own key before passing the words on. The caller then shows the progress on its
  // page, and may open a new editor if they are refused.
  function save() {
    NavigationService.close(key);
    whenDone(caption, memo);
  }
  return (
    <NavigationView
      title={t.checklist_details}
      scrollEnabled
      style={sharedStyles.ground}
      right={<RightItem titleContent={{ title: t.profile_save }} enable={caption !== ''} handler={save} />}
    >
      <View style={[sharedStyles.card, styles.card]}>
        <QvTextInput value={caption} onChangeText={setCaption} placeholder={t.you_want_to} style={styles.caption} />
        <View style={sharedStyles.separator} />
        <QvTextInput
          multiline
          value={memo}
          onChangeText={setMemo}
          placeholder={t.put_your_notes_here}
          style={styles.memo}
        />
      </View>
      {task?.helpText ? (
        <View style={sharedStyles.card}>
          <Text style={texts.pageTitle}>{t.relevant_application_requirement}</Text>
          <HtmlView html={task.helpText} css={css} />
        </View>
      ) : null}
      {task && <ShadowButton title={t.delete} onPress={remove.run} style={styles.remove} />}
      <LoadingOverlay visible={remove.busy} />
    </NavigationView>
  );
}

const styles = StyleSheet.create({
  card: { marginTop: 16 },
  caption: { fontSize: 18, fontWeight: 'bold', minHeight: 44 },
  memo: { minHeight: 120, paddingTop: 12, fontSize: 16, color: Colors.text_lv2, textAlignVertical: 'top' },
  remove: { marginVertical: 22 },
});
