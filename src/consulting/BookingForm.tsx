/*
 * Draws a booking form from a description and sends the answers as one booking. A caller hands in
 * a Form whose sections are computed from the current answers, so questions can come and go while
 * the user fills it in. useForm holds the answers, draw turns each item into a fitting field, and
 * submitting checks the answers against the sections they lead to. Once book succeeds, the caller
 * is told, a toast is shown and the screen is closed; if book fails, none of this happens and the
 * screen stays.
 */
import { useRoute } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { NativeGateway } from '#/core/shell';
import { useFirstView } from '#/core/usePageView';
import { FormButton } from '#/widgets/buttons/FormButton';
import { ChipsField, type Option } from '#/widgets/form/ChipsField';
import { PickField } from '#/widgets/form/PickField';
import { TextField } from '#/widgets/form/TextField';
import { TicksField } from '#/widgets/form/TicksField';
import { type Check, type FieldProps, required, useForm } from '#/widgets/form/useForm';
import { LoadingOverlay } from '#/widgets/frame/LoadingOverlay';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { KeyboardAwareScrollView } from '#/widgets/inputs/KeyboardAwareScrollView';
import { QuestionsItem } from './barItems';
import { type Booking, book } from './queries';

type Answer = string | boolean | string[] | undefined;
/**
 * Partial, because a question not yet answered has no entry; one that was cleared holds undefined.
 */
export type Answers = Partial<Record<string, Answer>>;

interface Item {
  key: string;
  label?: string;
  /** Without one the user types a line. */
  type?: 'textarea' | 'picker' | 'ticks' | 'radio';
  placeholder?: string;
  /** Says what is missing; an item without it may stay empty. */
  required?: string;
  /**
   * Only a picker can be given a function here, since draw casts the options of radio and ticks to
   * an array.
   */
  options?: readonly Option<string | boolean>[] | (() => Promise<readonly Option<string | boolean>[]>);
  /** The answer that a choice makes obsolete. */
  clears?: string;
}

/** What one booking form asks and sends. */
export interface Form {
  view: string;
  /** `answers`: an item may depend on others. */
  sections: (answers: Answers) => { label?: string; items: Item[] }[];
  /** The answers that also go out on their own, besides those that all forms have. */
  sends: (keyof Booking & string)[];
  /** The summary's lines: what stands before the answer, and its key. */
  lines: [label: string, key: string][];
}

interface Props {
  form: Form;
  /** Stands above the questions. */
  children: ReactNode;
  /** Where the user came from. */
  from?: string;
  /**
   * Decides only which questions the bar item leads to; the form itself doesn't depend on it.
   */
  isHighSchool?: boolean;
  /** The questions stand on a card, under a header of its own. */
  isCard?: boolean;
  /**
   * Runs after the booking has gone through, but before the toast and before the screen closes.
   */
  onBooked?: () => void;
}

const wordsFor = (answer: Answer) => {
  // Booleans have to be handled first: false would otherwise end up as 未填写, although "no" is an
  // answer and must read 否.
  if (typeof answer === 'boolean') return answer ? '是' : '否';
  // Ticks are written as JSON, such as ["a","b"]. Both undefined and an empty line become 未填写.
  return (Array.isArray(answer) ? JSON.stringify(answer) : answer) || '未填写';
};

/** One text, set as the advisers' mails show it. */
const summaryOf = (lines: Form['lines'], answers: Answers) =>
  `${lines.map(([label, key]) => `\n${' '.repeat(12)}${label}：${wordsFor(answers[key])}`).join('')}\n${' '.repeat(8)}`;

/** Asks for what an adviser has to know, and books a call. */
export function BookingForm({ form, children, from, isHighSchool, isCard, onBooked }: Props) {
  const { key: screen } = useRoute();
  useFirstView(form.view);
  const itemsFor = (answers: Answers) => form.sections(answers).flatMap(({ items }) => items);
  // Looks the item up again at each check, because the sections depend on the answers. An item
  // that no section shows at the moment isn't found, and so can't hold back the form.
  const check =
    (key: string): Check<Answer, Answers> =>
    (answer, answers) => {
      const missing = itemsFor(answers).find(item => item.key === key)?.required;
      return missing ? required(missing)(answer, answers) : undefined;
    };
  // These keys decide what is checked as well as what is summed up, so a required item needs its
  // line in form.lines.
  const keys = form.lines.map(([, key]) => key);
  const { values, field, set, submit, busy } = useForm<Answers>(
    {},
    Object.fromEntries(keys.map(key => [key, [check(key)]])),
    async answers => {
      // One field asks for either, and its answer goes out as both phone and wechat. The cast
      // holds only if the form requires this item.
      const contact = answers.phone_or_wechat as string;
      // The picked answers are spread first, so the fields after them win should form.sends name
      // the same key.
      await book({
        ...Object.fromEntries(['name', 'school', 'grade', ...form.sends].map(key => [key, answers[key]])),
        phone: contact,
        wechat: contact,
        from,
        content: [summaryOf(form.lines, answers)],
      });
      onBooked?.();
      NativeGateway.toast('您的信息已提交\n请保持手机或微信畅通');
      NavigationService.close(screen);
    },
    { toast: '请填写必填信息' },
  );

  // useForm gives an answer the type of the whole union; the casts below narrow it to what the
  // item's type works with.
  const draw = (item: Item) => {
    const { key, label, placeholder, options = [], clears } = item;
    const answer = field(key);
    const common = { label, placeholder, isRequired: item.required !== undefined };
    const choose = {
      ...common,
      ...(answer as FieldProps<string | boolean | undefined>),
      // Both changes go into one set, so a new choice never stands beside the answer it made
      // obsolete. Without clears, the spread adds nothing.
      onChange: (value: string | boolean) => set({ [key]: value, ...(clears && { [clears]: undefined }) }),
    };
    // A text field gets a string even before anything is typed, when the answer is still
    // undefined.
    const text = { ...common, ...(answer as FieldProps<string>), value: (answer.value as string | undefined) ?? '' };
    switch (item.type) {
      case 'picker':
        return <PickField key={key} {...choose} options={options} />;
      case 'radio':
        return <ChipsField key={key} {...choose} options={options as Option<string | boolean>[]} rings />;
      case 'ticks':
        return (
          <TicksField
            key={key}
            {...common}
            {...(answer as FieldProps<string[]>)}
            value={(answer.value as string[] | undefined) ?? []}
            options={options as Option[]}
          />
        );
      // Takes items without a type as well as textareas, which differ only in multiline.
      default:
        return <TextField key={key} {...text} multiline={item.type === 'textarea'} />;
    }
  };

  // The sections are worked out from the live values at each render. Their label serves as the
  // React key, so only one section of a form may go without.
  return (
    <NavigationView right={<QuestionsItem isHighSchool={isHighSchool} />} style={isCard && sharedStyles.ground}>
      <KeyboardAwareScrollView keyboardDismissMode="on-drag" contentContainerStyle={!isCard && styles.page}>
        {children}
        <View style={isCard && styles.card}>
          {form.sections(values).map(({ label, items }) => (
            <View key={label ?? ''}>
              {label && <Text style={styles.heading}>{label}</Text>}
              {items.map(draw)}
            </View>
          ))}
          <FormButton title="提交预约" onPress={submit} />
        </View>
      </KeyboardAwareScrollView>
      <LoadingOverlay visible={busy} />
    </NavigationView>
  );
}

export const Introduction = ({ text }: { text: string }) => <Text style={styles.introduction}>{text}</Text>;

const styles = StyleSheet.create({
  page: { padding: 20 },
  card: { marginTop: 8, padding: 20, backgroundColor: '#fff' },
  heading: { ...texts.sectionTitle, marginTop: 24 },
  introduction: { ...texts.text, color: Colors.text_lv2 },
});
