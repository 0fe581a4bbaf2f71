/*
 * Takes a question from its title to the posted thread. The typed title is cleaned on each render,
 * and once typing pauses it becomes the search for similar questions, whose list then takes the
 * place of the text and the tags. The editor stays mounted but collapsed meanwhile, so its text
 * survives and can still be read for sending. Going on, by the link or by submitting without a
 * tag, brings the text and the tag row back. Submitting needs a title and at least one tag, and
 * ends by replacing this screen with the new question.
 */
import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Colors, translucent } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { NativeGateway } from '#/core/shell';
import { useAction } from '#/core/useAction';
import { useAppState } from '#/core/useAppState';
import { usePageView } from '#/core/usePageView';
import type { Thread } from '#/data/community/Thread';
import { askQuestion, searchThreadTitle } from '#/data/community/threads';
import { I18n } from '#/i18n/I18n';
import { TextButton } from '#/widgets/buttons/TextButton';
import { RightItem } from '#/widgets/frame/barItems';
import { LoadingOverlay } from '#/widgets/frame/LoadingOverlay';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { useLeaveGuard } from '#/widgets/frame/useLeaveGuard';
import { WritingFrame } from '#/widgets/inputs/WritingBar';
import { BaseFlatList } from '#/widgets/lists/BaseFlatList';
import { ClearableInput } from '#/widgets/search/ClearableInput';
import { saysSomething } from './editorHtml';
import { RichEditor, type RichEditorRef } from './RichEditor';
import { type QuestionTag, TagItemView } from './TagItemView';

/**
 * Both are called without the service in front, so they must not depend on `this`.
 */
const { navigate, replace } = NavigationService;

interface Props {
  /** The service's word for a tag that the question has from the start. */
  defaultTag?: string;
  /** What the user knows it by, where that differs. */
  defaultTagName?: string;
  /** A field of study that the question belongs to, besides its tags. */
  fosKey?: string;
}

/** Writes a question. Until the user goes on, questions that others have asked under such a title stand in the text's place. */
export const AskQuestions = observer(({ defaultTag, defaultTagName, fosKey }: Props) => {
  const { t } = I18n;
  const appState = useAppState();
  // Identifies this very screen to `replace` when the question has been posted.
  const { key } = useRoute();
  // The field shows this raw text; search, guard and submission use the cleaned `title` derived
  // from it.
  const [typed, setTyped] = useState('');
  const [isTyping, setTyping] = useState(false);
  // Serves the leave guard; what is sent is read from the editor itself.
  const [html, setHtml] = useState('');
  const editor = useRef<RichEditorRef>(null);
  // Read on the first render only: later changes of the props don't touch the tags. An empty name
  // falls back to the service's word, just as a missing one does.
  const [tags, setTags] = useState<QuestionTag[]>(
    defaultTag ? [{ word: defaultTag, title: defaultTagName || defaultTag, selected: true }] : [],
  );
  usePageView('qa_question_new');

  // Line breaks and `|` each become a space and backslashes vanish: `a|b\c` turns into `a bc`. A
  // text of nothing but backslashes leaves an empty title, which keeps the submit button off.
  const title = typed.replace(/[\n\r|]/g, ' ').replace(/\\/g, '');
  const { q, isSearching, goOn } = useSimilar(title);
  // A title or a text that says something is worth a warning; chosen tags alone are not.
  const leave = useLeaveGuard(
    title !== '' || saysSomething(html),
    t.are_you_sure_to_exit,
    t.your_question_wont_be_saved,
  );

  const submit = useAction(async () => {
    // `fosKey` doesn't count here: a question that has just that is still sent back to choose a
    // topic.
    if (!tags.length) {
      // The row of tags may still wait behind the others' questions.
      goOn();
      return NativeGateway.toast(t.choose_topic);
    }
    // Asked from the editor, because `html` may lag behind by a word that the keyboard is still
    // composing. The ref is there even while others' questions are shown, since the editor is then
    // collapsed, not removed.
    const body = await editor.current!.getHtml();
    // An editor without content can still return markup, which is sent as an empty body. The field
    // of study goes last among the tags: words `a` and `b` with key `c` give `a`, `b`, `c`.
    const question = {
      title,
      body: saysSomething(body) ? body : '',
      tags: [...tags.map(tag => tag.word), ...(fosKey ? [fosKey] : [])],
    };
    // If this throws, nothing below runs, so the screen stays open with all that was written.
    const threadID = await askQuestion(question, appState.uuid);
    appState.renewAccount();
    // The title is still filled in at this point, so the departure has to go through the guard's
    // own `leave`.
    leave(() => replace({ routeName: 'question', params: { threadID } }, 'main', key));
  });

  return (
    <WritingFrame
      title={t.tag_ask}
      right={
        <RightItem
          titleContent={{ title: t.dianping_submit }}
          tintColor={Colors.themeRed}
          handler={submit.run}
          enable={title !== ''}
        />
      }
    >
      <View style={styles.question}>
        <ClearableInput
          autoFocus
          multiline
          placeholder={t.your_question_please_be_specific}
          value={typed}
          onChangeText={setTyped}
          onFocus={() => setTyping(true)}
          onBlur={() => setTyping(false)}
          style={styles.title}
        />
        {!isTyping && !q && (
          <TextButton
            role="link"
            title={t.how_to_ask_high_quality_questions}
            size={12}
            color={Colors.themeRed}
            onPress={() => navigate({ routeName: 'answer', params: guide })}
            style={styles.guide}
          />
        )}
      </View>
      <RichEditor
        ref={editor}
        placeholder={t.further_description_of_your_question}
        onChange={setHtml}
        collapsed={isSearching}
        isSending={submit.busy}
      >
        {isSearching ? (
          <Similar q={q} goOn={goOn} />
        ) : (
          <TagRow
            tags={tags}
            onAdd={() =>
              navigate({ routeName: 'select_tags', params: { tags, questionTitle: title, onSubmit: setTags } })
            }
            onDelete={index => setTags(tags.filter((_, at) => at !== index))}
          />
        )}
      </RichEditor>
      <LoadingOverlay visible={submit.busy} />
    </WritingFrame>
  );
});

/** The answer that tells how to write a good question. */
const guide = { threadID: 'nVco6Xa3h', replyID: '1' };

/** The title by which questions are searched: the user's, once the typing has paused, until the user goes on. */
function useSimilar(title: string) {
  const [q, setQ] = useState('');
  const [isPassed, setPassed] = useState(false);
  // An effect event sees the latest `title` and `q` when the timer fires, without `q` having to
  // restart the wait.
  const search = useEffectEvent(() => {
    // Nothing changes if the title is back where it was, for example after a letter typed and
    // deleted. It also keeps a timer that is still running from undoing `goOn`.
    if (title === q) return;
    setQ(title);
    setPassed(false);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each change of the title begins the wait anew
  useEffect(() => {
    // Each change cancels the timer before it: `a` typed at 0 ms and `ab` at 300 ms lead to one
    // search, for `ab`, at 800 ms.
    const timer = setTimeout(search, 500);
    return () => clearTimeout(timer);
  }, [title]);
  // Sets `q` to the current title as well, so that a pending search finds nothing new and doesn't
  // bring the list back. A later change of the title does, once typing pauses.
  function goOn() {
    setQ(title);
    setPassed(true);
  }
  // An emptied title ends the search too, after the same pause, because `q` is then empty.
  return { q, isSearching: q !== '' && !isPassed, goOn };
}

/**
 * Without matches the list stays blank, while the header above it still offers the way on.
 */
const Similar = ({ q, goOn }: { q: string; goOn: () => void }) => (
  <>
    <View style={styles.header}>
      <Text style={styles.hint}>{I18n.t.cannot_find_your_question}</Text>
      <TextButton role="link" title={I18n.t.continue_ask} color={Colors.themeBlue} onPress={goOn} />
    </View>
    <View style={styles.list}>
      <BaseFlatList
        request={searchThreadTitle}
        variables={{ q }}
        renderItem={({ item }) => <SimilarQuestion question={item} />}
        keyExtractor={({ id }) => id}
        ListEmptyComponent={null}
      />
    </View>
  </>
);

/**
 * Opens with `navigate` rather than `replace`, so the question being written is not given up for a
 * look at another.
 */
const SimilarQuestion = ({ question }: { question: Thread }) => (
  <QvTouchableOpacity
    accessibilityRole="link"
    onPress={() => navigate({ routeName: 'question', params: { threadID: question.id } })}
    style={styles.row}
  >
    <Text style={styles.rowTitle}>{question.title}</Text>
    <Text style={styles.count}>{I18n.formatString(I18n.t.answer_num_with_format, question.num_replies)}</Text>
  </QvTouchableOpacity>
);

interface TagRowProps {
  tags: QuestionTag[];
  onAdd: () => void;
  /**
   * Gets the position in `tags`, by which the parent filters the tag out.
   */
  onDelete: (index: number) => void;
}

/**
 * Words serve as keys, so no two tags may share one. With two tags the button reads `(2/5)` after
 * the topic label; with none it invites to add some. Taps are handled while the keyboard is up,
 * instead of merely closing it.
 */
const TagRow = ({ tags, onAdd, onDelete }: TagRowProps) => (
  <ScrollView
    horizontal
    keyboardShouldPersistTaps="handled"
    showsHorizontalScrollIndicator={false}
    style={styles.strip}
    contentContainerStyle={styles.tags}
  >
    <QvTouchableOpacity accessibilityRole="button" hitSlop={12} onPress={onAdd}>
      <Text style={styles.add}>
        <Text style={styles.plus}>+ </Text>
        {tags.length ? `${I18n.t.topic}(${tags.length}/5)` : I18n.t.add_tags}
      </Text>
    </QvTouchableOpacity>
    {tags.map(({ word, title }, index) => (
      <TagItemView key={word} title={title} isDelete onDelete={() => onDelete(index)} style={styles.tag} />
    ))}
  </ScrollView>
);

/**
 * The title's 44 is one line of 24 plus twice 10 of padding, and its 120 leaves room for about
 * four lines. `strip` must not grow, or the row of tags would take height from the editor. In a
 * row of the list, title and count share the width four to one.
 */
const styles = StyleSheet.create({
  question: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: pageEdge,
    borderBottomWidth: 1,
    borderColor: Colors.separatorGray,
  },
  title: { minHeight: 44, maxHeight: 120, paddingVertical: 10, paddingRight: 8, fontSize: 18, lineHeight: 24 },
  guide: { maxWidth: '40%' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 10,
    paddingHorizontal: pageEdge,
    backgroundColor: Colors.ground,
  },
  hint: { ...texts.text, flexShrink: 1, color: Colors.text_lv2 },
  /** Above the keyboard there is no room for the picture of a failure: its words stay. */
  list: { flex: 1, justifyContent: 'flex-end', overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: pageEdge },
  rowTitle: { ...texts.rowTitle, flex: 4 },
  count: { ...texts.note, flex: 1, textAlign: 'right' },
  strip: { flexGrow: 0 },
  tags: { alignItems: 'center', gap: 10, paddingVertical: 20, paddingHorizontal: pageEdge },
  add: texts.text,
  plus: { color: Colors.themeRed },
  tag: {
    height: 24,
    paddingHorizontal: 10,
    borderWidth: 0,
    borderRadius: 12,
    backgroundColor: translucent(Colors.themeRed, 0.2),
  },
});
