/*
 * Asks one step of the wizard and hands the answers on to the next. A tap sets `choice`; after a
 * short delay its effect adds the answer and either navigates to the next step or, after the last
 * one, runs `submit`. That saves the answers, reloads the account and sets `isDone`, which starts
 * the farewell and then the restart. Until the last step the answers travel in the route params
 * alone, so leaving the wizard early changes nothing.
 */
import { useIsFocused, usePreventRemove, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { ScrollView, StatusBar, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import type { AppState } from '#/app/AppState';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { BOTTOM_INSET, STATUSBAR_HEIGHT } from '#/core/platform';
import { formatTime } from '#/core/times';
import { lastPositionChange, mutateUserState, type Position, positionTime } from '#/core/UserState';
import { useAction } from '#/core/useAction';
import { useAppState } from '#/core/useAppState';
import { usePageView } from '#/core/usePageView';
import { I18n } from '#/i18n/I18n';
import { BackItem } from '#/widgets/frame/barItems';
import { LoadingOverlay } from '#/widgets/frame/LoadingOverlay';
import { Spinner } from '#/widgets/frame/Spinner';
import { sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { OnPicture } from '#/widgets/pictures/OnPicture';
import { type OptionId, OptionList, type Step } from './positions';
import { aimOf, answer, ask } from './questions';
import { restart } from './restart';

/** Within this time another option can still take the place of the chosen one. */
const CHANGE_OF_MIND = 250;
/**
 * How long the closing spinner stays, in milliseconds, before the app restarts.
 */
const FAREWELL = 2500;

interface Props {
  /** "basic" and "basic-reset" ask for stage and grade, any other kind for what has changed. */
  kind: string;
  /** Where the flow started. */
  step?: 'stage' | 'grade';
  /** What this screen asks. */
  status?: Step;
  /** The answers so far. */
  value?: Position;
}

/**
 * `status` falls back to `step`, so the first screen needs only `step`, and with neither it asks
 * for the stage.
 */
export const Question = observer(({ kind, step = 'stage', status = step, value = {} }: Props) => {
  const appState = useAppState();
  const { userState } = appState;
  const { key } = useRoute();
  // Worked out once, at the first render. Saving changes `userState`, from which `ask` picks the
  // options: for a high school sophomore who has just become a junior, "reset_high_three" would
  // vanish from a screen that is still mounted.
  const [question] = useState(() => ask(kind, status, value, userState));
  // An object and not a bare id, so that a second tap on the same option is a new value and runs
  // the effect again. That is how a failed attempt is repeated.
  const [choice, setChoice] = useState<{ id: OptionId }>();
  // The option whose answers have been saved. Another option differs from it and is saved anew.
  const [accepted, setAccepted] = useState<OptionId>();
  const [isDone, setDone] = useState(false);
  const isFocused = useIsFocused();
  usePageView(kind === 'basic' ? undefined : question.page);

  // A second try after a failed reload doesn't save again.
  const submit = useAction(async (id: OptionId, answers: Position) => {
    // When saving throws, `accepted` keeps its old value, so the next tap on this option saves
    // again.
    if (id !== accepted) await save(appState, answers);
    setAccepted(id);
    await appState.reloadAccountInfo();
    setDone(true);
  });
  // `isDone` takes over when the action ends, so the screen stays busy through the farewell until
  // the restart.
  const isBusy = submit.busy || isDone;
  // Once the choice is saved the overlay goes and leaves the spinner in view, even while the
  // account is still reloading.
  const isSaved = choice !== undefined && choice.id === accepted;
  // Swallows going back while busy. Leaving would unmount the screen, and the cleanup of the
  // farewell effect would cancel the restart.
  usePreventRemove(isBusy, () => {});

  // biome-ignore lint/correctness/useExhaustiveDependencies: each choice counts once
  useEffect(() => {
    if (!choice) return undefined;
    // Each new choice first clears the timer of the one before. A tap at 0 ms and another at 249
    // ms leave only the second, which counts at 499 ms.
    const timer = setTimeout(() => {
      const { answers, next } = answer(kind, value, OptionList(choice.id));
      // The choice stays set here, as `isSaved` compares it with `accepted` and the option should
      // remain marked after a failure.
      if (!next) return submit.run(choice.id, answers);
      // Clears the mark before moving on, so that a user who comes back finds no option selected
      // and can tap any of them.
      setChoice(undefined);
      // `answer` returns a new object, so the answers of this screen stay as they were if the user
      // comes back and chooses differently.
      NavigationService.navigate({ routeName: 'position', params: { kind, step, status: next, value: answers } });
    }, CHANGE_OF_MIND);
    return () => clearTimeout(timer);
  }, [choice]);

  useEffect(() => {
    if (!isDone) return undefined;
    // The key tells `restart` whether this screen is still on top or a link has opened another one
    // over it.
    const timer = setTimeout(() => restart(appState, key), FAREWELL);
    return () => clearTimeout(timer);
  }, [isDone, appState, key]);

  return (
    <OnPicture name="position_background" style={styles.frame}>
      <StatusBar barStyle="dark-content" />
      <View style={styles.bar}>
        <BackItem tintColor="#fff" />
      </View>
      <ScrollView contentContainerStyle={styles.content} overScrollMode="never">
        <View style={[sharedStyles.cardShadow, styles.card]}>
          <Text style={styles.heading}>{I18n.t.open_quorVane}</Text>
          <Text style={styles.title}>{I18n.t.getting_to_know_you_better}</Text>
          <Text style={styles.prompt}>
            {question.step === 'stage' ? I18n.t.open_quorVane_i_am : I18n.t.open_quorVane_in_my}
          </Text>
          {isBusy ? (
            <Spinner
              size="large"
              color={Colors.themeRed}
              text={I18n.t.start_your_quorvane}
              style={{ height: question.options.length * OPTION }}
            />
          ) : (
            question.options.map(id => (
              <Option
                key={id}
                id={id}
                selected={choice?.id === id}
                disabled={!isFocused}
                onPress={() => setChoice({ id })}
              />
            ))
          )}
          {question.step === 'scene' && !userState.scene && <Text style={styles.note}>可以在个人中心随时调整</Text>}
        </View>
      </ScrollView>
      <LoadingOverlay visible={isBusy && !isSaved} />
    </OnPicture>
  );
});

/** Not throttled: who wavers between two options may come back to the first. */
const Option = ({
  id,
  selected,
  ...touch
}: {
  id: OptionId;
  selected: boolean;
  disabled: boolean;
  onPress: () => void;
}) => (
  <TouchableOpacity
    {...touch}
    accessibilityRole="button"
    accessibilityState={{ selected }}
    style={[styles.option, selected && styles.selected]}
  >
    <Text style={[styles.label, selected && styles.selectedLabel]}>{OptionList(id).value}</Text>
  </TouchableOpacity>
);

/** Tells the service and, once it has agreed, the phone. */
async function save({ accountInfo, userState }: AppState, answers: Position) {
  // The account must be loaded by now, as its present values fill the gaps in the event below.
  const { account } = accountInfo!;
  const { orientation_degree: degree, orientation_grade: grade, orientation_aim: aim } = account;
  const before = `@${degree}@${grade}@${aim}`;
  const after = `@${answers.stage ?? degree}@${answers.grade ?? grade}@${answers.scene ?? aim}`;
  Analytics.sendGAIEvent('operation', 'change_scene', `${before}@TO${after}`);

  // The stage decides the saved aim, not the answered scene: an undergraduate who picks "career"
  // is saved with "graduate_abroad". A wizard that didn't ask for the stage uses the stored one.
  const scene = aimOf(answers.stage ?? userState.stage);
  // Comes before the writes below: if the service refuses, this throws and the phone keeps its old
  // status.
  await mutateUserState({ degree: answers.stage, grade: answers.grade, aim: scene });
  lastPositionChange.write(formatTime(Date.now(), 'YYYY-MM-DD'));
  positionTime.write(userState.isTrial ? 'first' : 'not-first');
  // `scene` stands after the spread so that it replaces the answered one, and the phone holds the
  // same aim as the service.
  userState.setPosition({ ...answers, scene });
}

/** The height of an option with the space above it. */
const OPTION = 60;

const styles = StyleSheet.create({
  frame: { flex: 1, backgroundColor: '#fff', paddingTop: STATUSBAR_HEIGHT },
  bar: { alignItems: 'flex-start' },
  content: { flexGrow: 1, justifyContent: 'center', padding: 20, paddingBottom: 44 + BOTTOM_INSET },
  card: { borderRadius: 8, paddingVertical: 30, paddingHorizontal: 20, alignItems: 'center' },
  heading: { ...texts.text, color: Colors.themeRed },
  title: { ...texts.figure, marginTop: 8, fontWeight: 'bold', textAlign: 'center' },
  prompt: { ...texts.rowTitle, marginTop: 20, marginBottom: 8, color: Colors.text_lv2 },
  option: {
    width: 240,
    minHeight: 44,
    marginTop: OPTION - 44,
    paddingHorizontal: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: Colors.ground,
  },
  selected: { backgroundColor: Colors.themeRed },
  label: { ...texts.rowTitle, textAlign: 'center' },
  selectedLabel: { color: '#fff' },
  note: { ...texts.text, marginTop: 16, color: Colors.text_lv2 },
});
