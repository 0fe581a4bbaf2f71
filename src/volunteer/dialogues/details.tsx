/*
 * Shows one dialogue in full, on one page for the examinee who applied and on another for the
 * volunteer who received the application. Both load it with getDialogue and lay out what was told
 * through Description. The examinee's page reads and links onward, while the volunteer's hands the
 * loaded dialogue to Received, which can change its state. That state is shared under stateKey(id)
 * and moves from applying to to_be_progress and then to_be_evaluated; the button at the bottom
 * follows it.
 */
import { useRoute } from '@react-navigation/native';
import { Alert, ScrollView, StyleSheet, Text } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { useLoad } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import { useShared } from '#/core/useShared';
import { I18n } from '#/i18n/I18n';
import { BottomButton } from '#/widgets/buttons/BottomButton';
import { BottomBar } from '#/widgets/frame/BottomBar';
import { Loaded } from '#/widgets/frame/Loaded';
import { LoadingOverlay } from '#/widgets/frame/LoadingOverlay';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { Section, SubSection } from '#/widgets/lists/Section';
import { PersonHeader } from '../cards';
import { contactNames, contactText, helpNames, helpText } from '../labels';
import { agreeTo } from './agree';
import type { Dialogue, DialogueState } from './Dialogue';
import { pagesOf, stateKey } from './pages';
import { getDialogue, markRead, setDialogueState } from './queries';

interface Props {
  id: string;
}

/** What the examinee has told the volunteer. */
function Description({ title, of }: { title: string; of: Dialogue }) {
  // A score of 0 shows as a blank value, not as 0. The field goes to helpText with its other_field
  // blanked, while the volunteer's own field, on the examinee's page, is passed on whole.
  const { score, interest_institute, interest_major, field, detail } = of.application;
  const { t } = I18n;
  return (
    <Section
      title={title}
      labelWidth={112}
      rows={[
        { label: `${t.c2c_gk_estimated_score}：`, value: score || '' },
        { label: `${t.c2c_gk_interest_institute}：`, value: interest_institute },
        { label: `${t.c2c_gk_interest_major}：`, value: interest_major },
        {
          label: `${t.c2c_gk_hope_answer_area}：`,
          value: helpText({ ...field, other_field: '' }, helpNames.asked, field.field_key),
        },
        { label: `${t.c2c_gk_answer_desc}：`, value: detail },
      ]}
    />
  );
}

/** The examinee's view of an application: to whom it went, and what it says. */
export function C2cGKStudentQADetail({ id }: Props) {
  const dialogue = useLoad(getDialogue, { id });
  usePageView(`examinee_gkc2c_apply_${id}`);
  const { t } = I18n;
  return (
    <NavigationView title={t.c2c_gk_my_QA}>
      <Loaded from={dialogue}>
        {loaded => {
          const { volunteer, volunteerFacts } = loaded;
          // Of the dialogue queries, getDialogue alone selects the volunteer's setting, so a row
          // from getDialogues could not feed this page.
          const { field, contact } = volunteer.setting;
          return (
            <>
              <ScrollView style={sharedStyles.ground}>
                <Section>
                  <PersonHeader
                    person={volunteer}
                    facts={volunteerFacts}
                    onPress={() =>
                      NavigationService.navigate({ routeName: 'c2c_gk_volunteer_detail', params: { id: volunteer.id } })
                    }
                  />
                </Section>
                <Section>
                  <SubSection isLarge title={t.c2c_gk_answers_field}>
                    <Text style={styles.text}>{helpText(field, helpNames.asked, field.field_key)}</Text>
                  </SubSection>
                  <SubSection isLarge title={t.c2c_gk_contact_information}>
                    <Text style={styles.text}>{contactText(contact)}</Text>
                  </SubSection>
                </Section>
                <Description title={t.c2c_gk_my_description} of={loaded} />
              </ScrollView>
              <BottomBar>
                <Text
                  accessibilityRole="link"
                  style={styles.tip}
                  onPress={() => NavigationService.navigate({ routeName: 'tag', params: { tagKey: '高考' } })}
                >
                  {t.c2c_gk_answer_tip_one}
                  <Text style={{ color: Colors.themeRed }}>{t.c2c_gk_answer_tip_two}</Text>
                  {t.c2c_gk_answer_tip_three}
                </Text>
              </BottomBar>
            </>
          );
        }}
      </Loaded>
    </NavigationView>
  );
}

/** The volunteer's view of it. Here an application is taken on, and a dialogue ended. */
export function C2cGKVolunteerQADetail({ id }: Props) {
  // Loading and marking as read are joined in one function, in this order, so that a load that
  // throws leaves the dialogue unread.
  const dialogue = useLoad(async () => {
    const answer = await getDialogue({ id });
    // Not awaited: the page need not wait for it, and markRead catches and logs its own failure,
    // so no rejection is left unhandled.
    markRead(id);
    return answer;
  });
  usePageView(`gknavigator_gkc2c_pending_${id}`);
  return (
    <NavigationView title={I18n.t.c2c_gk_application_info}>
      <Loaded from={dialogue}>{loaded => <Received dialogue={loaded} />}</Loaded>
    </NavigationView>
  );
}

/**
 * A component of its own because its hooks need a loaded dialogue: useShared starts from
 * dialogue.state, which is not there before Loaded calls its child.
 */
function Received({ dialogue }: { dialogue: Dialogue }) {
  const { id, recipient, examineeFacts } = dialogue;
  // The key stands for this very screen, so that replace and close act on it and not on whichever
  // screen is in front when the request ends.
  const { key } = useRoute();
  const { t } = I18n;
  // The buttons go by this shared value, not by dialogue.state, which stays as it was loaded. With
  // to_be_evaluated or done neither button is shown.
  const { value: state, busy, change } = useShared<DialogueState>(stateKey(id), dialogue.state);

  async function begin() {
    // Held for the case that agreeTo does not go through: the change then hands back this same
    // state, and applying stays applying.
    const before = state;
    const hasBegun = await change(async () => ((await agreeTo(dialogue)) ? 'to_be_progress' : before));
    // With a prohibition on the examinee the chat is not opened. The volunteer stays here, where
    // to_be_progress swaps the agreeing button for the ending one.
    if (hasBegun && !recipient.prohibition) NavigationService.replace(pagesOf.volunteer.chat(id), 'main', key);
  }
  async function end() {
    const hasEnded = await change(async () => {
      // The service is told first. If this call throws, the return below is not reached and no new
      // state is handed over.
      await setDialogueState({ dialogue_id: id, state: 'to_be_evaluated' });
      return 'to_be_evaluated';
    });
    if (hasEnded) NavigationService.close(key);
  }
  // This page has no way back from to_be_evaluated, so ending takes a second tap. The cancel
  // button has no handler: it closes the alert and leaves the state alone.
  const askToEnd = () =>
    Alert.alert('', t.c2c_gk_cancel_QA_text, [
      { text: t.c2c_gk_cancel, style: 'cancel' },
      { text: t.c2c_gk_confirm, onPress: end },
    ]);

  return (
    <>
      <ScrollView style={sharedStyles.ground}>
        <Section>
          <PersonHeader person={recipient} facts={examineeFacts} />
        </Section>
        <Section title={t.c2c_gk_contact_information}>
          <Text style={styles.text}>{contactNames.online}</Text>
        </Section>
        <Description title={t.c2c_gk_qa_description} of={dialogue} />
      </ScrollView>
      {state === 'applying' && <BottomButton title={t.c2c_gk_agree_application} onPress={begin} />}
      {state === 'to_be_progress' && <BottomButton title={t.c2c_gk_end_QA} onPress={askToEnd} />}
      <LoadingOverlay visible={busy} />
    </>
  );
}

const styles = StyleSheet.create({
  text: { ...texts.rowTitle, marginBottom: 12 },
  tip: { ...texts.note, flex: 1, paddingVertical: 12 },
});
