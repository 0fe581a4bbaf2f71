/*
 * Renders a dialog with a note, a list of dates where there are two or more, and buttons to
 * confirm and cancel. The dates and the choice among them live in local state, while `visible`
 * comes from the caller. Confirming hands the chosen date to `onPress`, and cancelling or closing
 * the backdrop calls `onCancel`; neither changes `visible` here. The state belongs to the mounted
 * component, so a choice is still there when a caller hides the dialog and shows it again.
 */
import { useState } from 'react';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { Backdrop } from '#/widgets/frame/Backdrop';
import { sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';

interface Props {
  visible: boolean;
  /** What is added, in the user's words. */
  opportunityKind: string;
  /** The checklist that it comes to. */
  chekclistKind: string;
  /** With several of them the user chooses one. */
  deadlines?: string[];
  /**
   * Gets undefined when there were no deadlines, so the caller must be able to add without one.
   */
  onPress: (deadline?: string) => void;
  onCancel: () => void;
}

/** Asks before something becomes a checklist. It is up to the caller to add it and to close the question. */
export function ChecklistAddModal({
  visible,
  opportunityKind,
  chekclistKind,
  deadlines = [],
  onPress,
  onCancel,
}: Props) {
  const { t } = I18n;
  // State keeps the list of the first render, so deadlines that arrive in a later render are
  // ignored until the component mounts anew. The dates serve as React keys and as the mark of
  // selection, so they must differ from each other.
  const [dates] = useState(deadlines);
  // A single date is chosen in advance because no list is drawn for it: one entry gives that
  // entry, while none or three give undefined.
  const [chosen, choose] = useState(dates.length === 1 ? dates[0] : undefined);
  // With three dates and no choice, `3 < 2` is false and `chosen` is undefined, so the button
  // stays grey and disabled. With none or one it is ready at once.
  const isReady = dates.length < 2 || chosen !== undefined;
  return (
    <Backdrop visible={visible} onClose={onCancel} outside={false}>
      <View style={styles.card}>
        <Text style={styles.title}>{t.checklist_add_title}</Text>
        <View style={sharedStyles.separator} />
        <Text style={styles.text}>
          {I18n.formatString(t.checklist_add_note, opportunityKind)}
          <Text style={{ color: Colors.themeRed }}>{chekclistKind}</Text>
          {t.checklist_add_note_other}
        </Text>
        {dates.length > 1 && (
          <ScrollView accessibilityRole="radiogroup" style={styles.dates}>
            <Text style={styles.text}>{t.checklist_choose_deadline}</Text>
            {dates.map(date => (
              <QvTouchableOpacity
                key={date}
                accessibilityRole="radio"
                accessibilityState={{ selected: date === chosen }}
                onPress={() => choose(date)}
                style={styles.date}
              >
                <Image
                  source={picture(date === chosen ? 'checklist_deadline_checked' : 'checklist_deadline_unchecked')}
                />
                <Text style={styles.text}>{date}</Text>
              </QvTouchableOpacity>
            ))}
          </ScrollView>
        )}
        <View style={styles.buttons}>
          <QvTouchableOpacity
            accessibilityRole="button"
            disabled={!isReady}
            onPress={() => onPress(chosen)}
            style={[styles.button, { backgroundColor: isReady ? Colors.themeRed : Colors.text_low }]}
          >
            <Text style={styles.confirm}>{t.confirm}</Text>
          </QvTouchableOpacity>
          <QvTouchableOpacity accessibilityRole="button" onPress={onCancel} style={[styles.button, styles.cancel]}>
            <Text style={styles.cancelText}>{t.cancel}</Text>
          </QvTouchableOpacity>
        </View>
      </View>
    </Backdrop>
  );
}

/**
 * `flexGrow: 0` keeps a short list of dates from stretching the card. A long one scrolls inside
 * the card, which stops at 80% of the height.
 */
const styles = StyleSheet.create({
  card: {
    alignSelf: 'stretch',
    maxHeight: '80%',
    marginHorizontal: 30,
    padding: 20,
    gap: 15,
    borderRadius: 8,
    backgroundColor: '#fff',
  },
  title: { ...texts.pageTitle, textAlign: 'center' },
  text: texts.rowTitle,
  dates: { flexGrow: 0 },
  date: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 10 },
  buttons: { flexDirection: 'row', gap: 15 },
  button: { flex: 1, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 5 },
  confirm: { ...texts.rowTitle, color: '#fff' },
  cancel: { borderWidth: 1, borderColor: Colors.text_low, backgroundColor: '#fff' },
  cancelText: { ...texts.rowTitle, color: Colors.text_lv2 },
});
