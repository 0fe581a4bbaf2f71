/*
 * Wraps search results in a frame with a text field and lays a panel of suggested words over them
 * during editing. The parent holds the submitted query and passes it in as value; the text being
 * typed stays here until submit hands it up. Focus and typing open the panel, a submit or a new
 * value closes it, and a blur closes it unless the user is busy with the words.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { SearchFrame } from '#/widgets/search/SearchFrame';
import { getAssociationalWords } from './queries';

interface Props {
  /** What is searched. The field takes it over whenever it changes. */
  value: string;
  /**
   * The source tells a press on the keyboard's search key from a press on a suggested word.
   */
  onSubmit: (text: string, source: 'enter' | 'recommend') => void;
  children: ReactNode;
}

/** A search field that suggests words while the user types. */
export const SearchLayout = observer(({ value, onSubmit, children }: Props) => {
  const { scene } = useAppState().userState;
  const words = useLoad(getAssociationalWords, { scenario: scene }).value;
  // The last value taken over, kept to notice when the parent sends another.
  const [known, setKnown] = useState(value);
  const [text, setText] = useState(value);
  const [editing, setEditing] = useState(false);
  /** The user looks at the words, and only the keyboard goes: by a drag or a press on them, or by Android's back key. */
  const isAtWords = useRef(false);
  useEffect(() => {
    const hiding = Keyboard.addListener('keyboardDidHide', () => {
      isAtWords.current = true;
    });
    // Without this the listener would outlive the component.
    return () => hiding.remove();
  }, []);

  // Puts a settled text in the field and closes the panel, unlike typing, which opens it.
  const show = (shown: string) => {
    setText(shown);
    setEditing(false);
  };
  // Setting state while drawing makes React draw again at once, before the old text reaches the
  // screen. setKnown ends the cycle, as the two are equal next time.
  if (known !== value) {
    setKnown(value);
    show(value);
  }

  function submit(typed: string, source: 'enter' | 'recommend') {
    // An empty field searches for the default word, the one shown as the placeholder; without one
    // the query is empty.
    const q = typed || words?.defaultWord || '';
    // Needed even though value comes back from the parent: if the user edits 'abc' and then
    // submits 'abc' again, value does not change and the check above does nothing. The field gets
    // the trimmed text, the parent the untrimmed one.
    show(q.trim());
    onSubmit(q, source);
  }

  // Empty when not editing or before the words have loaded, and then no panel is drawn.
  const suggestions = (editing && words?.suggestionsFor(text)) || [];
  return (
    <SearchFrame
      value={text}
      placeholder={words ? words.defaultWord || '输入要搜索的内容' : ''}
      onChangeText={typed => {
        setText(typed);
        setEditing(true);
      }}
      onSubmitEditing={typed => submit(typed, 'enter')}
      onFocus={() => {
        // A new focus starts afresh, or an earlier hiding of the keyboard would keep the panel
        // open on the next blur.
        isAtWords.current = false;
        setEditing(true);
      }}
      onBlur={() => {
        // A blur caused by handling the words must leave the panel there, or it would vanish
        // before a word could be pressed.
        if (!isAtWords.current) setEditing(false);
      }}
    >
      {children}
      {suggestions.length > 0 && (
        <ScrollView style={styles.panel} keyboardDismissMode="on-drag" keyboardShouldPersistTaps="handled">
          <View
            onStartShouldSetResponderCapture={() => {
              // Noted in the capture phase, before a row gets the touch. Returning false lets the
              // touch go on to that row.
              isAtWords.current = true;
              return false;
            }}
          >
            {suggestions.map(word => (
              <QvTouchableOpacity
                key={word}
                accessibilityRole="button"
                style={styles.row}
                onPress={() => submit(word, 'recommend')}
              >
                <Text style={styles.word}>{word}</Text>
              </QvTouchableOpacity>
            ))}
          </View>
        </ScrollView>
      )}
    </SearchFrame>
  );
});

/**
 * absoluteFill lays the panel over the results, which stay mounted beneath it.
 */
const styles = StyleSheet.create({
  panel: { ...StyleSheet.absoluteFill, backgroundColor: '#fff' },
  row: { paddingVertical: 12, marginHorizontal: pageEdge, borderBottomWidth: 1, borderColor: Colors.ground },
  word: texts.rowTitle,
});
