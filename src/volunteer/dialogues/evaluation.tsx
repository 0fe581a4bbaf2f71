/*
 * Lets the examinee rate a volunteer, and shows the finished evaluation to either side. Page loads
 * the dialogue with getEvaluation and passes it to a child function, which draws either the form
 * or the read-only view. Submitting stores the evaluation first, then sets the dialogue to done,
 * and then replaces the form with the read-only page, which loads what the service holds.
 */
import { useRoute } from '@react-navigation/native';
import type { ComponentProps, ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { Refusal } from '#/core/failures';
import { NavigationService } from '#/core/navigation';
import { none } from '#/core/requests';
import { useLoad } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import { useShared } from '#/core/useShared';
import { I18n } from '#/i18n/I18n';
import { BottomButton } from '#/widgets/buttons/BottomButton';
import { FieldFrame } from '#/widgets/form/FieldFrame';
import { TextField } from '#/widgets/form/TextField';
import { atMost, required, useForm } from '#/widgets/form/useForm';
import { Loaded } from '#/widgets/frame/Loaded';
import { LoadingOverlay } from '#/widgets/frame/LoadingOverlay';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { KeyboardAwareScrollView } from '#/widgets/inputs/KeyboardAwareScrollView';
import { StarRating } from '#/widgets/inputs/StarRating';
import { CommentTags, PersonHeader } from '../cards';
import type { Side } from '../Side';
import type { Dialogue, DialogueState } from './Dialogue';
import { pagesOf, stateKey } from './pages';
import { getEvaluation, setDialogueState, setEvaluate } from './queries';

/**
 * These texts are themselves the data: the chosen ones are sent as evaluate_tag, and Evaluation
 * shows what comes back without looking here. Rewording one therefore leaves evaluations already
 * stored with the old words.
 */
const tags = ['专业知识强', '回复速度快', '有耐心', '认真负责', '解答易懂', '态度恶劣', '答非所问', '回复不及时'];

interface Props {
  id: string;
}

/**
 * The view name comes from the caller because the form and the two read-only pages are counted
 * apart, though they share title and query.
 */
function Page({ id, view, children }: Props & { view: string; children: (dialogue: Dialogue) => ReactNode }) {
  const dialogue = useLoad(getEvaluation, { id });
  usePageView(view);
  return (
    <NavigationView title={I18n.t.c2c_gk_volunteer_comment}>
      <Loaded from={dialogue}>{children}</Loaded>
    </NavigationView>
  );
}

/**
 * The labelStyle stands after the spread, so it wins over one passed in. Other props, such as
 * label and fault, go through to FieldFrame untouched.
 */
const Part = ({ children, ...frame }: ComponentProps<typeof FieldFrame>) => (
  <FieldFrame {...frame} labelStyle={texts.pageTitle}>
    <View style={styles.part}>{children}</View>
  </FieldFrame>
);

/** The examinee says how the volunteer was. */
export const C2cGKStudentCommitComment = ({ id }: Props) => (
  <Page id={id} view={`examinee_gkc2c_rating_${id}_edit`}>
    {dialogue => <Form id={id} dialogue={dialogue} />}
  </Page>
);

/**
 * The id comes in beside the dialogue because getEvaluation selects neither id nor state.
 */
function Form({ id, dialogue: { volunteer, volunteerFacts } }: Props & { dialogue: Dialogue }) {
  const { key } = useRoute();
  const { t } = I18n;
  // The starting value is fixed since the query brings no state. It is the state in which an
  // evaluation is due, and the same key as on the other screens lets them see the change to done.
  const { change } = useShared<DialogueState>(stateKey(id), 'to_be_evaluated');
  // A score of 0 means that no star is chosen yet, and its check turns that into a fault. The
  // limit of 200 stands in three places that must agree: the check, its message and the counter of
  // the text field.
  const { field, submit, busy } = useForm(
    { score: 0, tags: [] as string[], comment: '' },
    {
      score: [score => (score ? undefined : t.c2c_gk_please_score)],
      tags: [required(t.c2c_gk_choose_comment)],
      comment: [required(t.c2c_gk_please_comment_volunteer_service), atMost(200, '最多200个字')],
    },
    async ({ score, tags: evaluate_tag, comment }) => {
      // Built so that a second try can finish a half-done first one. Say the evaluation was stored
      // but setting the state failed: on the next submit the service refuses the evaluation, the
      // stored score is found, and the work goes on to the state.
      const isDone = await change(async () => {
        const evaluation = { dialogue_id: id, evaluate_content: comment, evaluate_score: score, evaluate_tag };
        await setEvaluate(evaluation).catch(async error => {
          // The service may have one already, and refuse another.
          if (!(error instanceof Refusal)) none(error);
          // What the service holds decides. A stored score of, say, 4 lets the failure pass; a
          // score of 0 or no dialogue at all throws the first error again, and the state is not
          // touched.
          if (!(await getEvaluation({ id }))?.evaluate_score) throw error;
        });
        // Must come after the evaluation: the other way round, a failure in between would leave a
        // dialogue marked done with nothing said.
        await setDialogueState({ dialogue_id: id, state: 'done' });
        return 'done';
      });
      if (isDone) NavigationService.replace(pagesOf.recipient.evaluation(id), 'main', key);
    },
  );
  // Score and tags are taken apart because the fault belongs to the frame, and the value and
  // handler to the input inside it. The comment needs no such split and is spread into TextField
  // whole.
  const score = field('score');
  const chosen = field('tags');
  return (
    <>
      <KeyboardAwareScrollView distance={200} keyboardDismissMode="on-drag" contentContainerStyle={styles.page}>
        <PersonHeader person={volunteer} facts={volunteerFacts} />
        <Part label={t.c2c_gk_satisfaction} fault={score.fault}>
          <StarRating
            star={score.value}
            starSize={32}
            color={Colors.themeRed}
            style={styles.star}
            onClick={score.onChange}
          />
        </Part>
        <Part label={t.c2c_gk_go_comment} fault={chosen.fault}>
          <CommentTags tags={tags} chosen={chosen.value} onChange={chosen.onChange} />
        </Part>
        <TextField
          multiline
          label={t.c2c_gk_comment_volunteer_service}
          labelStyle={texts.pageTitle}
          counter={200}
          {...field('comment')}
        />
      </KeyboardAwareScrollView>
      <BottomButton title={t.c2c_gk_commit_comment} onPress={submit} />
      <LoadingOverlay visible={busy} />
    </>
  );
}

/**
 * Evaluation is a const declared further down. That works because it is read when the page
 * renders, after the whole module has run.
 */
export const C2cGKStudentShowComment = ({ id }: Props) => <Evaluation id={id} side="recipient" />;
/**
 * The side changes whose header is shown, here the examinee's, and the name of the page view; the
 * evaluation itself is the same for both.
 */
export const C2cGKVolunteerShowComment = ({ id }: Props) => <Evaluation id={id} side="volunteer" />;

/** What the examinee has said, over the other side's name. */
const Evaluation = ({ id, side }: Props & { side: Side }) => (
  <Page id={id} view={`${side === 'volunteer' ? 'gknavigator' : 'examinee'}_gkc2c_rating_${id}`}>
    {({ volunteer, volunteerFacts, recipient, examineeFacts, evaluate_score, evaluate_tag, evaluate_content }) => (
      <ScrollView contentContainerStyle={styles.page}>
        {side === 'volunteer' ? (
          <PersonHeader person={recipient} facts={examineeFacts} />
        ) : (
          <PersonHeader person={volunteer} facts={volunteerFacts} />
        )}
        <Part label={I18n.t.c2c_gk_satisfaction}>
          <StarRating star={evaluate_score} starSize={32} color={Colors.themeRed} style={styles.star} />
        </Part>
        {evaluate_tag.length > 0 && (
          <Part label={I18n.t.c2c_gk_go_comment}>
            <CommentTags tags={evaluate_tag} />
          </Part>
        )}
        <Part label={I18n.t.c2c_gk_comment_volunteer_service}>
          <Text style={texts.rowTitle}>{evaluate_content}</Text>
        </Part>
      </ScrollView>
    )}
  </Page>
);

const styles = StyleSheet.create({
  page: { padding: pageEdge },
  part: { marginTop: 8 },
  star: { marginRight: 8 },
});
