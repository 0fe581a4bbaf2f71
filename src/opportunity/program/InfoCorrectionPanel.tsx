/*
 * Lets the user report what is wrong in a section, by choosing tags and writing a text, and shows
 * the explanations that come with the section's items. The panel holds the chosen tags and the
 * form holds the text; they are joined into one correction on submitting. Sending and cancelling
 * both report to the caller, and both fold the form by giving its header a new key, which builds
 * the header and form afresh.
 */
import { type ComponentRef, type ReactNode, useRef, useState } from 'react';
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { Colors } from '#/core/colors';
import { logFailure } from '#/core/failures';
import { useAction } from '#/core/useAction';
import { I18n } from '#/i18n/I18n';
import { ShadowButton } from '#/widgets/buttons/buttons';
import { sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { QvTextInput } from '#/widgets/inputs/QvTextInput';
import { FoldableSectionHeader } from '#/widgets/lists/FoldableSectionHeader';
import { GradientView } from '#/widgets/pictures/GradientView';
import { ExpandableText } from '#/widgets/texts/ExpandableText';

/**
 * One thing that a section tells. The value decides whether it becomes a tag and the description
 * whether it is explained; either may be missing.
 */
export interface Item {
  name: string;
  value?: string | number;
  description?: string;
}

/**
 * What the user sends: the names of the chosen items and a text of their own.
 */
interface Correction {
  tags: string[];
  description: string;
}

interface Props {
  /** What the section tells. */
  items?: Item[];
  /** Without a correction: the user has seen that something is wrong, but doesn't say what. */
  onReport: (correction?: Correction) => Promise<unknown>;
}

/** Lets users say what is out of date in a section, and shows what the section's items have to explain. */
export function InfoCorrectionPanel({ items = [], onReport }: Props) {
  // Kept here and not in the form, because the chips are built here and the tags are added to the
  // text on submitting.
  const [tags, setTags] = useState<string[]>([]);
  // Only its change matters: going from 0 to 1 gives a new key, so the header starts again folded
  // and the form with an empty text.
  const [reports, setReports] = useState(0);
  // A set, as the names are keys of the chips and must not repeat. Two items named A with values
  // and a B without one give a single chip, A.
  const names = new Set(items.filter(({ value }) => value).map(({ name }) => name));
  // Chosen apart from the values, so an item without a chip can still be explained.
  const descriptions = items.filter(({ description }) => description);

  // Counts from the latest number, as a form may call this long after the render that gave it the
  // function.
  const fold = () => setReports(count => count + 1);
  // Cancelling is a report, too, but without a correction. It folds at once and doesn't wait for
  // the answer, so a failure can only be logged.
  function cancel() {
    onReport().catch(error => logFailure('Report not sent', error));
    fold();
  }
  // Takes the tag out or adds it at the end: with A and B chosen, pressing A leaves B, and
  // pressing C then gives B, C.
  const flip = (name: string) => setTags(tags.includes(name) ? tags.filter(tag => tag !== name) : [...tags, name]);
  return (
    <View style={styles.panel}>
      <FoldableSectionHeader
        // Each report folds it again.
        key={reports}
        title={I18n.t.program_update_data}
        titleStyle={styles.title}
        withSeparator={false}
        rightContent={<Text style={styles.chip}>{I18n.t.feedback}</Text>}
        rightSelectedContent={<Text style={[styles.chip, styles.open]}>{I18n.t.feedback}</Text>}
      >
        <Form onSubmit={description => onReport({ tags, description })} onSent={fold} onCancel={cancel}>
          {[...names].map(name => (
            <CorrectionTagChip key={name} title={name} selected={tags.includes(name)} onPress={() => flip(name)} />
          ))}
        </Form>
      </FoldableSectionHeader>
      {descriptions.length > 0 && (
        <>
          <View style={sharedStyles.separator} />
          <ExpandableText
            content={descriptions.map(({ name, description }) => `${name}\n${description}`).join('\n\n')}
            unfoldedLineNumber={5}
          />
        </>
      )}
    </View>
  );
}

interface FormProps {
  /**
   * Must reject when the report isn't taken, since the form closes on anything else.
   */
  onSubmit: (text: string) => Promise<unknown>;
  onSent: () => void;
  onCancel: () => void;
  /** The tags to choose from. */
  children: ReactNode;
}

/**
 * Holds the text and the sending. Submitting needs a text; chosen tags alone don't enable the
 * button, and it is disabled again while a report is on its way.
 */
function Form({ onSubmit, onSent, onCancel, children }: FormProps) {
  const [text, setText] = useState('');
  // Serves only to tell whether the form is still there: React sets it to null when the view is
  // taken away.
  const box = useRef<ComponentRef<typeof View>>(null);
  const { run, busy } = useAction(async () => {
    // If this fails, onSent isn't reached, and the form stays open with its text for another try.
    await onSubmit(text);
    // By now the user may have folded it and begun the next.
    if (box.current) onSent();
  });
  return (
    <>
      <View ref={box} style={styles.box}>
        <QvTextInput
          multiline
          value={text}
          onChangeText={setText}
          placeholder={I18n.t.program_tell_us_and_please_choose_a_tag}
          style={styles.input}
        />
        <View style={styles.tags}>{children}</View>
      </View>
      <View style={styles.buttons}>
        <ShadowButton title={I18n.t.submit} disable={!text || busy} onPress={run} style={styles.submit} />
        <ShadowButton title={I18n.t.cancel} onPress={onCancel} />
      </View>
    </>
  );
}

/**
 * The title is both what the chip shows and the tag that is sent.
 */
interface ChipProps {
  title: string;
  selected: boolean;
  onPress: () => void;
}

// Chips are often pressed one right after the other.
const CorrectionTagChip = ({ title, selected, onPress }: ChipProps) => (
  <TouchableOpacity
    accessibilityRole="checkbox"
    accessibilityState={{ checked: selected }}
    hitSlop={6}
    onPress={onPress}
  >
    <GradientView colors={orange} borderRadii={[3, 3, 3, 3]} style={styles.frame}>
      <Text style={[styles.tag, selected && styles.selected]}>{title}</Text>
    </GradientView>
  </TouchableOpacity>
);

/**
 * Also colours the chips of the facts in the sections above the panel, so a change here shows in
 * both places.
 */
export const orange = ['#ffb05d', '#f76b1c'];
const pink = '#ff847b';

/**
 * The gradient lies under the whole chip. With a padding of 1 in the frame, a white tag leaves
 * only a thin coloured border to be seen; a selected one is transparent and lets the gradient
 * through as its background, with white letters on it.
 */
const styles = StyleSheet.create({
  panel: { gap: 10 },
  title: { ...texts.text, paddingVertical: 12, color: Colors.text_lv2 },
  chip: {
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 3,
    borderColor: Colors.themeRed,
    fontSize: 12,
    lineHeight: 20,
    color: Colors.themeRed,
  },
  open: { borderColor: pink, backgroundColor: pink, color: '#fff' },
  box: { padding: 10, gap: 10, borderWidth: 1, borderRadius: 5, borderColor: Colors.themeBlue },
  input: { height: 100, fontSize: 14, lineHeight: 20, textAlignVertical: 'top' },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 12, marginTop: 10 },
  submit: { backgroundColor: Colors.themeBlue, shadowColor: Colors.themeBlue },
  frame: { padding: 1, borderRadius: 3 },
  tag: {
    paddingHorizontal: 6,
    borderRadius: 2,
    overflow: 'hidden',
    fontSize: 12,
    lineHeight: 20,
    fontWeight: 'bold',
    color: '#f76b1c',
    backgroundColor: '#fff',
  },
  selected: { color: '#fff', backgroundColor: 'transparent' },
});
