/*
 * Shows a volunteer's profile and lets an examinee apply for a talk. The profile is loaded again
 * after a log-in and when the page regains focus, and the page part receives the querier along
 * with the value. A press on the button thus asks for an account, waits for a load in progress,
 * and judges by the newest profile and the examinee's own one. It ends in a message, the form for
 * the own profile, or the application page.
 */
import { when } from 'mobx';
import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { ServiceReservationButton } from '#/cards/ServiceReservationButton';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { BOTTOM_INSET } from '#/core/platform';
import type { Querier } from '#/core/Querier';
import { NativeGateway } from '#/core/shell';
import { formatTime } from '#/core/times';
import { isHighSchoolScene } from '#/core/UserState';
import { useAction } from '#/core/useAction';
import { useAfterLogIn } from '#/core/useAfterLogIn';
import { useAppState } from '#/core/useAppState';
import { useLoad, useRefreshOnFocus } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import { withAccount } from '#/core/withAccount';
import { I18n } from '#/i18n/I18n';
import { BottomButton } from '#/widgets/buttons/BottomButton';
import { Button } from '#/widgets/buttons/buttons';
import { Loaded } from '#/widgets/frame/Loaded';
import { LoadingOverlay } from '#/widgets/frame/LoadingOverlay';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { ShareItem } from '#/widgets/frame/ShareItem';
import { sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { StarRating } from '#/widgets/inputs/StarRating';
import { Section, Separator } from '#/widgets/lists/Section';
import { Avatar } from '#/widgets/pictures/Avatar';
import { CommentTags, PersonHeader } from '../cards';
import { contactText, helpNames, helpText } from '../labels';
import type { VolunteerProfile } from '../models';
import { getVolunteer } from '../queries';
import { profileShare } from '../shares';

/**
 * Tags that are missing here appear as the service sends them.
 */
const words: Record<string, string> = {
  seasoned: '经验丰富',
  humor: '风趣幽默',
  patient: '耐心细致',
  erudite: '有问必答',
  proficient_in_english: '英文水平高',
};

/** A volunteer, to whom an examinee can apply. */
export function VolunteerDetail({ id }: { id: string }) {
  const volunteer = useLoad(getVolunteer, { profile_id: id });
  useAfterLogIn(volunteer.refresh);
  // An application changes what one may do here.
  useRefreshOnFocus(volunteer);
  usePageView(() => (volunteer.value ? 'gknavigator_detail' : undefined));
  // thumbImageUrl comes after the spread and so replaces one that the shared content may bring.
  return (
    <NavigationView right={<ShareItem content={{ ...profileShare(id), thumbImageUrl: 'QvLogo' }} />}>
      <Loaded from={volunteer}>{person => <Page person={person} from={volunteer} />}</Loaded>
      <ServiceReservationButton
        isGuoNei
        label="需要高考报考相关经验？"
        from={`pilot_${id}`}
        event={`pilot_${id}`}
        style={styles.advice}
      />
    </NavigationView>
  );
}

/**
 * The value can be null even after loading, which is why a press checks it before applying.
 */
type Source = Querier<{ profile_id: string }, VolunteerProfile | null>;

const Page = observer(({ person, from }: { person: VolunteerProfile; from: Source }) => {
  const { id, institute, major, high_school, setting, experience, see_num, collection_num, answered } = person;
  const { t } = I18n;
  const appState = useAppState();
  // Works on what newest returns and not on person, which may be older than the load in progress.
  // With null nothing happens. The overlay covers the page while this runs, waiting included.
  const apply = useAction(async () => {
    const now = await newest(from);
    if (now) await applyTo(now, appState);
  });
  // Empty when no institute is named. The section then shows the placeholder and drops the button,
  // so an account without institutes can't be opened from here.
  const institutes = experience.apply_institutes.map(({ cnName }) => cnName).join('、');
  // Follows the order of the names, not that of the data: ['other', 'major'] with the words '选课'
  // gives '帮考生了解我的专业，其它，选课'.
  const help = helpText(setting.field, helpNames.offered);
  // Keeps the order of the data, unlike the line above: ['phone', 'online'] gives '电话，在线答疑'.
  const contact = contactText(setting.contact);
  return (
    <>
      <ScrollView style={sharedStyles.ground}>
        <Section>
          <PersonHeader person={person} facts={[institute, major, high_school]} isOpen={setting.is_open} />
        </Section>
        <Section
          look="tile"
          rows={[
            { label: t.c2c_gk_see_number, value: see_num, unit: t.c2c_gk_number },
            { label: t.c2c_gk_collection_num, value: collection_num, unit: t.c2c_gk_number },
            { label: t.c2c_gk_answer_num, value: answered, unit: t.c2c_gk_number },
          ]}
        />
        <Section title={t.c2c_gk_his_experience}>
          <View style={[styles.line, { marginBottom: 12 }]}>
            <Text style={[texts.rowTitle, { flex: 1 }]}>
              {institutes ? `${t.c2c_gk_expDesc}${institutes}...` : t.c2c_gk_experience_info_empty}
            </Text>
            {institutes !== '' && (
              <Button
                text={t.c2c_gk_read}
                onClick={() => NavigationService.navigate({ routeName: 'c2c_gk_experience_detail', params: { id } })}
                style={{ width: 80 }}
              />
            )}
          </View>
        </Section>
        <Section title={t.c2c_gk_answer_info}>
          {help !== '' && (
            <>
              <Text style={styles.title}>{t.c2c_gk_answer_field}</Text>
              <Text style={styles.text}>{help}</Text>
            </>
          )}
          {contact !== '' && (
            <>
              <Text style={styles.title}>{t.c2c_gk_contact_info}</Text>
              <Text style={styles.text}>{contact}</Text>
            </>
          )}
          {!help && !contact && <Text style={styles.text}>{t.c2c_gk_answer_info_empty}</Text>}
        </Section>
        {person.evaluates.length > 0 && <Evaluations of={person} />}
      </ScrollView>
      {setting.is_open ? (
        <BottomButton title={t.c2c_gk_qa_apply_btn} onPress={() => withAccount(appState, apply.run)} />
      ) : (
        <BottomButton title="休息中，暂不接受答疑" disabled onPress={() => {}} />
      )}
      <LoadingOverlay visible={apply.busy} />
    </>
  );
});

/** Who has just applied comes back to a page that doesn't know of it yet. */
async function newest(from: Source) {
  // An earlier failure gets one more try, unless a load is already under way. The wait that
  // follows relies on refresh() marking the querier as refreshing at once; otherwise it would end
  // before the new answer.
  if (from.failure && !from.refreshing) from.refresh();
  await when(() => !from.refreshing);
  // Only a failure that outlasts the wait gets here. Throwing hands it to the action that was
  // started by the press.
  if (from.failure) throw from.failure;
  return from.value;
}

/** Begins an application, or says why there can't be one. */
async function applyTo(
  { uuid, id, prohibition, applying_status }: VolunteerProfile,
  { userState, c2cGaokaoState }: ReturnType<typeof useAppState>,
) {
  // Comes first because it needs no request: the user's scene is already known.
  if (!isHighSchoolScene(userState.scene)) return NativeGateway.toast('志愿者不能申请答疑');
  const { is_completed, apply_num } = await c2cGaokaoState.load();
  // The volunteer's uuid and id go along to the form, so it knows whom the examinee wanted to
  // apply to.
  if (!is_completed) return NavigationService.navigate({ routeName: 'c2c_gk_student_back', params: { uuid, id } });
  // The first reason that holds is the one told, so a prohibition wins over the daily limit, and
  // the limit over an application that is still open. The limit stops at more than 20: with an
  // apply_num of 20 one may still apply, with 21 no longer. If none holds, the chain ends in false
  // and the application page opens.
  const obstacle =
    (prohibition && I18n.t.c2c_gk_communication_error_volunteer) ||
    (apply_num > 20 && '您今日申请次数已达上限，请明天再试！') ||
    (applying_status === 'applying' && '您和Ta的答疑尚未完成，无需重复申请') ||
    (applying_status === 'to_be_progress' && '你们有正在进行中的答疑，无需重复申请');
  if (obstacle) NativeGateway.toast(obstacle);
  else NavigationService.navigate({ routeName: 'c2c_gk_apply_info', params: { uuid, id } });
}

/**
 * The separator stands above each evaluation but the first, so one alone has none. The section
 * itself is left out by the page when there are no evaluations.
 */
const Evaluations = ({ of: { evaluates } }: { of: VolunteerProfile }) => (
  <Section title={I18n.t.c2c_gk_answer_evaluate}>
    {evaluates.map(({ by, score, tags, content, created }, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: they stay where they are
      <View key={index} style={styles.evaluation}>
        {index > 0 && <Separator />}
        <View style={styles.line}>
          <Avatar completeUrl={by.avatarUrl} />
          <Text numberOfLines={1} style={styles.name}>
            {by.name}
          </Text>
          <StarRating star={score} starSize={16} color={Colors.themeRed} />
        </View>
        <CommentTags tags={tags.map(tag => words[tag] ?? tag)} />
        <Text style={styles.text}>{content}</Text>
        <Text style={texts.note}>{formatTime(created, 'YYYY-MM-DD')}</Text>
      </View>
    ))}
  </Section>
);

/**
 * advice lifts the reservation button by 80 and the bottom inset, since this page has a button of
 * its own at the foot, which the other library pages don't.
 */
const styles = StyleSheet.create({
  advice: { bottom: 80 + BOTTOM_INSET },
  title: { ...texts.sectionTitle, marginBottom: 16 },
  text: { ...texts.rowTitle, marginBottom: 12 },
  evaluation: { gap: 8 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { ...texts.text, flex: 1 },
});
