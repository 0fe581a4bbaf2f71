import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import { BottomButton } from '#/widgets/buttons/BottomButton';
import { useForm } from '#/widgets/form/useForm';
import { Loaded } from '#/widgets/frame/Loaded';
import { LoadingOverlay } from '#/widgets/frame/LoadingOverlay';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { KeyboardAwareScrollView } from '#/widgets/inputs/KeyboardAwareScrollView';
import type { VolunteerProfile } from './models';
import type { ProfileChanges } from './queries';

type FormArguments<V extends object> = Parameters<typeof useForm<V>>;
type Form<V extends object> = ReturnType<typeof useForm<V>>;

interface Questions<V extends object> {
  heading: string;
  note?: string;
  /** What the button says. */
  button: string;
  /** What the own profile says so far. */
  start: (own: VolunteerProfile) => V;
  checks: FormArguments<V>[1];
  options?: FormArguments<V>[3];
  /** What is saved of the own profile: only what the step has asked for. */
  changes: (values: V) => ProfileChanges;
  /** Goes with the save. */
  also?: () => Promise<unknown>;
  /** Follows once the changes are saved. */
  next: (values: V) => unknown;
  children: (form: Form<V>) => ReactNode;
}

interface Props<V extends object> extends Questions<V> {
  /** The name of its page view. */
  page: string;
  title?: string;
  /** At the right of the bar. */
  counter?: string;
}

/** One step of the programme's forms: it asks for a part of the own profile and saves it. */
export function FormStep<V extends object>({ page, title, counter, ...questions }: Props<V>) {
  const { c2cGaokaoState } = useAppState();
  // What the form begins with: its own save, which asks for the profile again, must not take it away.
  const own = useLoad(c2cGaokaoState.load);
  usePageView(page);
  return (
    <NavigationView title={title} right={counter && <Text style={styles.counter}>{counter}</Text>}>
      <Loaded from={own}>{start => <Fields own={start} {...questions} />}</Loaded>
    </NavigationView>
  );
}

const Fields = observer(
  <V extends object>({
    own,
    heading,
    note,
    button,
    start,
    checks,
    options,
    changes,
    also,
    next,
    children,
  }: Questions<V> & { own: VolunteerProfile }) => {
    const { c2cGaokaoState } = useAppState();
    const form = useForm(
      start(own),
      checks,
      async values => {
        await c2cGaokaoState.save(changes(values), also);
        await next(values);
      },
      options,
    );
    return (
      <>
        <KeyboardAwareScrollView keyboardDismissMode="on-drag" contentContainerStyle={styles.page}>
          <Text style={styles.heading}>{heading}</Text>
          {note && <Text style={styles.note}>{note}</Text>}
          {children(form)}
        </KeyboardAwareScrollView>
        <BottomButton title={button} onPress={form.submit} />
        <LoadingOverlay visible={form.busy} />
      </>
    );
  },
);

const styles = StyleSheet.create({
  counter: { ...texts.note, marginRight: pageEdge },
  page: { padding: pageEdge, paddingBottom: 40 },
  heading: { ...texts.figure, fontWeight: 'bold' },
  note: { ...texts.text, marginTop: 8 },
});
