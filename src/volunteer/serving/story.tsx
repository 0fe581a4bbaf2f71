/*
 * Asks about the own gaokao one question at a time and lists the answers for editing.
 * `GkVolunteerStoryProgress` picks the input for a question, and `Step` supplies the form around
 * it, from the stored answer to the save and the way on. The step number travels in the route
 * params, together with `from` and `onlyStory`, which every step must pass on because the end page
 * needs them. With `edit`, the same screen changes a single answer and closes again.
 */
import { useRoute } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import type { Found } from '#/cards/SearchListModal';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { useAppState } from '#/core/useAppState';
import { usePageView } from '#/core/usePageView';
import { I18n } from '#/i18n/I18n';
import { TextButton } from '#/widgets/buttons/TextButton';
import { including, LinksField } from '#/widgets/form/LinksField';
import { TextField } from '#/widgets/form/TextField';
import { TickList } from '#/widgets/form/TicksField';
import { type FieldProps, required } from '#/widgets/form/useForm';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { Section } from '#/widgets/lists/Section';
import { FormStep } from '../FormStep';
import { Search } from '../fields';
import { answersOf, recruitment } from '../library/answers';
import type { Experience } from '../models';
import { ResultPage } from '../ResultPage';
import { questions } from './questions';

/** Invites a volunteer to tell of the own gaokao. `onlyStory`: nothing else follows. */
export function GkVolunteerStoryStart({ onlyStory }: { onlyStory?: boolean }) {
  // The end page goes back to this key, which closes the start page together with all questions.
  const { key: from } = useRoute();
  return (
    <ResultPage
      page="gknavigator_experience_start"
      image="c2c_img_4"
      title="说说你的学业故事"
      text={'把你的报考经验留给考生\n在你没有时间答疑时，它依然能帮助他们\n像一盏灯，照亮他们前行的路'}
      button={{
        title: I18n.t._continue,
        // `onlyStory` has no effect on the questions themselves; it is carried along for the end
        // page.
        onPress: () =>
          NavigationService.navigate({
            routeName: 'c2c_gk_volunteer_story_progress',
            params: { step: 0, from, onlyStory },
          }),
      }}
    />
  );
}

interface Props {
  /**
   * Counts from 0 and must be a valid position in `questions`, as it is used there without a
   * check.
   */
  step: number;
  /** The screen with which the questions began. */
  from?: string;
  onlyStory?: boolean;
  /** Only this answer is changed. */
  edit?: 'edit';
}

/** One question about the own gaokao. */
export function GkVolunteerStoryProgress(props: Props) {
  // The hooks are in `Step` and not here, so the branches below may differ freely from question to
  // question.
  const { key, placeholder = '' } = questions[props.step]!;
  switch (key) {
    // Schools are kept as slug and name but sent as slugs alone, hence both `stored` and `sent`.
    case 'apply_institute_slugs':
      return (
        <Step
          {...props}
          stored={({ apply_institutes }) => apply_institutes.map(({ slug, name }) => ({ key: slug, name }))}
          sent={found => found.map(one => one.key)}
        >
          {field => <SearchesField what="institute" title="搜索学校" placeholder="选择学校" {...field} />}
        </Step>
      );
    // Majors are sent as they are held in the form, key and name together, so `sent` keeps its
    // default.
    case 'apply_majors':
      return (
        <Step {...props} stored={({ apply_majors }) => apply_majors.map(({ key, name }) => ({ key, name }))}>
          {field => <SearchesField what="major" title="搜索专业" placeholder="选择专业" {...field} />}
        </Step>
      );
    case 'involved_zizhao_zongping':
      return (
        <Step {...props} stored={experience => experience.involved_zizhao_zongping}>
          {field => <TickList options={ways} {...field} />}
        </Step>
      );
    // The score stays text: the keyboard is numeric, but '612' is saved as a string.
    case 'score':
      return (
        <Step {...props} stored={({ score }) => score}>
          {field => <TextField keyboardType="numeric" placeholder={placeholder} {...field} />}
        </Step>
      );
    // What remains are the free texts, so `key` is narrowed to the names that `experience.answer`
    // takes.
    default:
      return (
        <Step {...props} stored={experience => experience.answer(key)}>
          {field => <TextField multiline autoCorrect={false} placeholder={placeholder} {...field} />}
        </Step>
      );
  }
}

/**
 * `isAlone` makes “none” exclude the other ways: ticking it clears them, and ticking one of them
 * clears it.
 */
const ways = Object.entries(recruitment).map(([key, title]) => ({ key, title, isAlone: key === 'none' }));

/**
 * Runs one question as a form with two values: the answer, and `isNew`, which turns true with any
 * change, even to an empty text. Only a new answer is sent. An untouched question saves just `{
 * is_completed: false }`, while typing 612 for the score saves `{ score: '612', is_completed:
 * false }`. A question with `missing` checks the stored answer too, so an old answer is enough to
 * go on.
 */
function Step<A>({
  step,
  from,
  onlyStory,
  edit,
  stored,
  sent = answer => answer,
  children,
}: Props & {
  /**
   * Turns the stored experience into the value the input works with; it is read when the form
   * starts.
   */
  stored: (experience: Experience) => A;
  /** How the service takes the answer. */
  sent?: (answer: A) => unknown;
  /**
   * Gets a field whose `onChange` also sets `isNew`. An input that bypassed it would show a change
   * that is never sent.
   */
  children: (field: FieldProps<A>) => ReactNode;
}) {
  const { key, page, title, note, missing } = questions[step]!;
  // Needed to close exactly this screen after an edit.
  const { key: screen } = useRoute();
  // With twelve questions this is step 11. Its save sets `is_completed` to true, even if optional
  // questions were skipped.
  const isLast = step === questions.length - 1;
  return (
    <FormStep
      page={`gknavigator_experience_${page}`}
      counter={`(${step + 1}/${questions.length})`}
      heading={title}
      note={note}
      button={edit ? I18n.t.c2c_gk_complete : I18n.t.c2c_gk_next}
      start={({ experience }) => ({ answer: stored(experience), isNew: false })}
      checks={{ answer: missing ? [required(missing)] : [] }}
      options={{ atOnce: true }}
      changes={({ answer, isNew }) => ({
        volunteer_info: {
          experience: { ...(isNew && { [key]: sent(answer) }), is_completed: edit ? null : isLast },
        },
      })}
      next={() => {
        // `edit` is tested first, so that editing the last question returns to the list and does
        // not open the end page.
        if (edit) NavigationService.close(screen);
        else if (isLast)
          NavigationService.navigate({ routeName: 'c2c_gk_volunteer_story_end', params: { from, onlyStory } });
        else
          NavigationService.navigate({
            routeName: 'c2c_gk_volunteer_story_progress',
            params: { step: step + 1, from, onlyStory },
          });
      }}
    >
      {({ field, set }) => children({ ...field('answer'), onChange: answer => set({ answer, isNew: true }) })}
    </FormStep>
  );
}

/** Takes several results of a search. */
const SearchesField = ({
  what,
  title,
  placeholder,
  ...field
}: FieldProps<Found[]> & { what: 'institute' | 'major'; title: string; placeholder: string }) => (
  <Search
    what={what}
    title={title}
    placeholder={title}
    onChange={one => field.onChange(including(field.value, one))}
    renderContent={open => <LinksField {...field} placeholder={placeholder} onPress={open} />}
  />
);

/** What the volunteer has told, to be changed. */
export function ExperienceList() {
  // The answers come in the order of `questions`, so the index gives the title and is also the
  // step that 编辑 opens. An empty answer is shown as not filled in, and the question can still be
  // edited.
  const { own } = useAppState().c2cGaokaoState;
  usePageView('gknavigator_experience_list');
  return (
    <NavigationView title={I18n.t.c2c_gk_my_experience}>
      <Loaded from={own}>
        {({ experience }) => (
          <ScrollView contentInsetAdjustmentBehavior="automatic" style={sharedStyles.ground}>
            {answersOf(experience, 'name').map(({ answer }, step) => (
              <Section
                key={questions[step]!.key}
                title={questions[step]!.title}
                aside={
                  <TextButton
                    role="link"
                    title="编辑"
                    color={Colors.themeRed}
                    style={styles.edit}
                    onPress={() =>
                      NavigationService.navigate({
                        routeName: 'c2c_gk_volunteer_story_progress',
                        params: { step, edit: 'edit' },
                      })
                    }
                  />
                }
              >
                <Text style={texts.rowTitle}>{answer || I18n.t.c2c_gk_empty}</Text>
              </Section>
            ))}
          </ScrollView>
        )}
      </Loaded>
    </NavigationView>
  );
}

const styles = StyleSheet.create({
  // Beside the first line of the question.
  edit: { marginTop: -10 },
});
