import { observer } from 'mobx-react-lite';
import { type ReactNode, useRef, useState } from 'react';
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
  onSubmit: (text: string, source: 'enter' | 'recommend') => void;
  children: ReactNode;
}

/** A search field that suggests words while the user types. */
export const SearchLayout = observer(({ value, onSubmit, children }: Props) => {
  const { scene } = useAppState().userState;
  const words = useLoad(getAssociationalWords, { scenario: scene }).value;
  const [known, setKnown] = useState(value);
  const [text, setText] = useState(value);
  const [editing, setEditing] = useState(false);
  const hasTouchedWords = useRef(false);

  const show = (shown: string) => {
    setText(shown);
    setEditing(false);
  };
  if (known !== value) {
    setKnown(value);
    show(value);
  }

  function submit(typed: string, source: 'enter' | 'recommend') {
    const q = typed || words?.defaultWord || '';
    show(q.trim());
    Keyboard.dismiss();
    onSubmit(q, source);
  }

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
        hasTouchedWords.current = false;
        setEditing(true);
      }}
      // A drag or a press on the words closes the keyboard, but the user is still at it.
      onBlur={() => setEditing(hasTouchedWords.current)}
    >
      {children}
      {suggestions.length > 0 && (
        <ScrollView style={styles.panel} keyboardDismissMode="on-drag" keyboardShouldPersistTaps="handled">
          <View
            onStartShouldSetResponderCapture={() => {
              hasTouchedWords.current = true;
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

const styles = StyleSheet.create({
  panel: { ...StyleSheet.absoluteFill, backgroundColor: '#fff' },
  row: { paddingVertical: 12, marginHorizontal: pageEdge, borderBottomWidth: 1, borderColor: Colors.ground },
  word: texts.rowTitle,
});
