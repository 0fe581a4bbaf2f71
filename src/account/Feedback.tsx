/*
 * Lets the user choose a kind of feedback, describe it and send the text. The choice and the text
 * are local state, and both are needed before the submit item in the bar is enabled. While the
 * request runs an overlay covers the page; after success an alert thanks the user, and its button
 * closes the screen.
 */
import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { Alert, Image, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { useAction } from '#/core/useAction';
import { usePageView } from '#/core/usePageView';
import { generalFeedback } from '#/data/community/feedback';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { RightItem } from '#/widgets/frame/barItems';
import { LoadingOverlay } from '#/widgets/frame/LoadingOverlay';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { QvTextInput } from '#/widgets/inputs/QvTextInput';

/**
 * Each entry is the stem of several I18n keys: itself for the title, with `_sub` for the line
 * below and with `_tip` for the input's placeholder. A new kind needs all three messages.
 */
const kinds = ['feedback_abnorbal_function', 'feedback_contents_error', 'feedback_others'] as const;

export function MyFeedback({
  defaultValue = '',
  defaultTypeIndex,
}: {
  defaultValue?: string;
  /**
   * An index into `kinds`, so reordering that list changes what callers preselect.
   */
  defaultTypeIndex?: number;
}) {
  // Identifies this very route, so that the alert's button can name the screen to close.
  const { key } = useRoute();
  // Kept here and not in the input, because the input is keyed by `kind`: choosing another kind
  // mounts a new input, which takes the focus again, and the text must outlive that.
  const [feedback, setFeedback] = useState(defaultValue);
  // Without an index this reads `kinds[-1]`, which is undefined, so no kind is chosen; an index of
  // 1 preselects `feedback_contents_error`.
  const [kind, setKind] = useState(kinds[defaultTypeIndex ?? -1]);
  usePageView('my_feedback');

  const submit = useAction(async () => {
    // Text of blanks alone enables the button, since `isReady` compares only with the empty
    // string, but it ends here without a request.
    if (!feedback.trim()) return;
    await generalFeedback(feedback);
    // Reached only when the request succeeded. If it throws, there is no thanks, and the screen
    // stays with its text for another attempt.
    Alert.alert('', '感谢你的建议，我们将持续为你改进', [
      { text: '确定', onPress: () => NavigationService.close(key) },
    ]);
  });
  const isReady = feedback !== '' && kind !== undefined;

  return (
    <NavigationView
      title={I18n.t.profile_feedbacks}
      right={<RightItem titleContent={{ title: I18n.t.profile_submit }} handler={submit.run} enable={isReady} />}
      scrollEnabled
    >
      <Text style={styles.heading}>{I18n.t.feedback_choose_questio}</Text>
      {kinds.map(one => (
        <QvTouchableOpacity
          key={one}
          style={styles.row}
          accessibilityRole="radio"
          accessibilityState={{ checked: one === kind }}
          onPress={() => setKind(one)}
        >
          <Image source={picture(one === kind ? 'ic_feedback_selected' : 'ic_feedback_select')} />
          <View style={styles.kind}>
            <Text style={[styles.kindTitle, one === kind && styles.chosen]}>{I18n.t[one]}</Text>
            {I18n.t[`${one}_sub`] !== '' && <Text style={styles.kindText}>{I18n.t[`${one}_sub`]}</Text>}
          </View>
        </QvTouchableOpacity>
      ))}
      <View style={styles.separator} />
      <Text style={styles.heading}>{I18n.t.feedback_describe_question}</Text>
      <QvTextInput
        key={kind}
        style={styles.input}
        multiline
        autoFocus
        value={feedback}
        onChangeText={setFeedback}
        placeholder={I18n.t[`${kind ?? 'feedback_others'}_tip`]}
      />
      <View style={styles.separator} />
      <LoadingOverlay visible={submit.busy} />
    </NavigationView>
  );
}

const styles = StyleSheet.create({
  heading: { ...texts.sectionTitle, margin: pageEdge },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: pageEdge, paddingVertical: 10 },
  kind: { flex: 1, gap: 4 },
  kindTitle: texts.rowTitle,
  chosen: { color: Colors.tag },
  kindText: { ...texts.note, color: Colors.text_lv2 },
  separator: { height: 1, marginTop: 10, marginHorizontal: pageEdge, backgroundColor: Colors.separatorGray },
  input: { minHeight: 70, marginHorizontal: pageEdge, fontSize: 16, textAlignVertical: 'top' },
});
