/*
 * Lets the user invite people to answer a question, by typing a name or from a list of
 * suggestions. Both ways go through one `invite` function, which checks the loaded list of invited
 * people, sends the name and then reloads that list. The same list feeds the line of names already
 * invited, the filter of the suggestions and the state of their buttons. Failures are thrown to
 * the button that was pressed, which runs the call through `useAction`.
 */
import { observer } from 'mobx-react-lite';
import { Fragment, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { openProfile, PersonRow } from '#/cards/PersonRow';
import { Colors } from '#/core/colors';
import { Refusal } from '#/core/failures';
import { refuseErrors } from '#/core/requests';
import { NativeGateway } from '#/core/shell';
import { useAction } from '#/core/useAction';
import { useAppState } from '#/core/useAppState';
import { SHOWS_AFTER } from '#/core/useLater';
import { useLoad } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import type { Profile } from '#/data/community/Profile';
import type { TagExpert } from '#/data/community/Tag';
import { getInvitedUsers, inviteToAnswer } from '#/data/community/threads';
import { I18n } from '#/i18n/I18n';
import { FollowButton } from '#/widgets/buttons/buttons';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { Skeleton } from '#/widgets/frame/Skeleton';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity, useThrottled } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { QvTextInput } from '#/widgets/inputs/QvTextInput';
import { BaseFlatList, type BaseFlatListRef } from '#/widgets/lists/BaseFlatList';
import { getAllInvitees } from './queries';

/** So many people may one user ask to answer a question. */
const MOST = 6;

interface Props {
  questionId: string;
  /** The keys of the question's tags, with commas between. */
  tags: string;
}

/** `done` runs once the service has taken the invitation. */
type Invite = (name: string, done: () => void) => Promise<void>;

/** Asks other users to answer a question. */
export const InviteToAnswer = observer(({ questionId, tags }: Props) => {
  const { t } = I18n;
  usePageView(`qa_question_${questionId}_invite`);
  const { uuid } = useAppState();
  const invited = useLoad(getInvitedUsers, { questionId, uuid });
  // Lets `invite` renew the suggestions from outside the list.
  const list = useRef<BaseFlatListRef<TagExpert>>(null);

  // The order counts: get a valid list, check the limit and the duplicates against it, and send
  // only then. `done` is not called when a check or the request fails, so a typed name stays in
  // its field.
  const invite: Invite = async (name, done) => {
    // Without the newest list nobody knows who has been invited.
    if (invited.failure) await invited.refresh();
    // The refresh has failed as well, so nothing is sent.
    if (invited.failure) throw invited.failure;
    const users = invited.value ?? [];
    // With six invited people a seventh gets this toast and no request.
    if (users.length >= MOST) return NativeGateway.toast(t.at_most_6_people);
    // Names are compared without the blanks around them, so "Ann " counts as Ann.
    if (users.some(({ userName }) => userName.trim() === name.trim())) return NativeGateway.toast(t.invited_by_you);
    // A failed request doesn't prove that the invitation was lost. The list is reloaded after a
    // pause, so that one which did arrive shows up, and the error is still passed on.
    const answer = await inviteToAnswer(questionId, name).catch(async error => {
      // It may have arrived all the same.
      await new Promise<void>(resolve => setTimeout(() => resolve(), SHOWS_AFTER));
      await invited.refresh();
      throw error;
    });
    // Comes before the general check, so that an answer with `error` gets this page's own message.
    if (answer.error) throw new Refusal(t.no_relevant_user);
    refuseErrors(answer);
    NativeGateway.toast(t.invited_successfully);
    // Runs before the reload, so the field is emptied or the person marked as invited at once.
    done();
    // Not awaited, so the button needn't stay busy for it. The suggestions are renewed after the
    // reload because their filter reads the list of invited people.
    invited.refreshChanged().then(() => list.current?.renew());
  };
  // Its `uuid` is that of the person asked about and hides the user's own from above. Without a
  // loaded list the result is undefined, which counts as not invited.
  const isInvited = ({ uuid }: Profile) => invited.value?.some(user => user.uuid === uuid);

  return (
    <NavigationView title={t.invite_to_answer}>
      <Loaded from={invited} waiting={<Skeleton rows />}>
        {users => (
          <>
            <NameField invite={invite} />
            {users.length > 0 && <Invited users={users} />}
            <Text style={styles.heading}>{t.suggested_invitees}</Text>
            <BaseFlatList
              ref={list}
              request={getAllInvitees}
              variables={{ tags }}
              // An invitation goes by the name.
              rows={people => people.filter(({ profile }) => profile.userName && !isInvited(profile))}
              keyExtractor={({ profile }) => profile.uuid}
              renderItem={({ item }) => (
                <Suggestion
                  person={item}
                  isInvited={isInvited(item.profile)}
                  invite={() =>
                    invite(item.profile.userName, () => invited.set([...(invited.value ?? []), item.profile]))
                  }
                />
              )}
            />
          </>
        )}
      </Loaded>
    </NavigationView>
  );
});

/**
 * The name is sent without the blanks around it, but the field is emptied only if it still holds
 * exactly what it held at the press. If Ann was invited and the field says Anna by then, Anna
 * stays.
 */
function NameField({ invite }: { invite: Invite }) {
  const [name, setName] = useState('');
  return (
    <View style={styles.field}>
      <View style={styles.name}>
        <Icon name="search" size={18} color={Colors.text_lv1} />
        <QvTextInput
          autoCapitalize="none"
          autoCorrect={false}
          value={name}
          onChangeText={setName}
          placeholder={I18n.t.invite_to_answer_placeholder}
          style={styles.input}
        />
      </View>
      <InviteButton
        isOff={!name.trim()}
        invite={() => invite(name.trim(), () => setName(now => (now === name ? '' : now)))}
      />
    </View>
  );
}

/**
 * Builds one sentence: the words before, the names with "、" between them, and the words after.
 * Other languages than Chinese need a blank before the last part.
 */
const Invited = ({ users }: { users: Profile[] }) => (
  <Text style={styles.invited}>
    {I18n.t.have_invited_users_pre}
    {users.map((user, index) => (
      <Fragment key={user.uuid}>
        {index > 0 && '、'}
        <InvitedName user={user} />
      </Fragment>
    ))}
    {!I18n.isChinese && ' '}
    {I18n.t.have_invited_users_lat}
  </Text>
);

/**
 * A component of its own because `useThrottled` is a hook: called within the loop over the users,
 * the number of hooks would change with the length of the list.
 */
const InvitedName = ({ user }: { user: Profile }) => (
  <Text accessibilityRole="link" style={{ color: Colors.tag }} onPress={useThrottled(() => openProfile(user))}>
    {user.userName.trim()}
  </Text>
);

/**
 * What isn't `person` goes to the button unchanged. The line about answers is empty for somebody
 * who has none.
 */
const Suggestion = ({ person, ...button }: { person: TagExpert } & ButtonProps) => (
  <View style={styles.suggestion}>
    <QvTouchableOpacity accessibilityRole="link" style={styles.person} onPress={() => openProfile(person.profile)}>
      <PersonRow
        person={person}
        lines={[
          person.profile.bio.trim(),
          person.repliedCount > 0 ? I18n.formatString(I18n.t.answered_number_format, person.repliedCount) : '',
        ]}
      />
    </QvTouchableOpacity>
    <InviteButton {...button} />
  </View>
);

interface ButtonProps {
  /**
   * The button shows as loading while this promise is pending.
   */
  invite: () => Promise<void>;
  isInvited?: boolean;
  /**
   * Dims the button and takes its press away. Left out, it follows `isInvited`, so somebody
   * already invited can't be invited twice from here.
   */
  isOff?: boolean;
}

function InviteButton({ invite, isInvited, isOff = isInvited }: ButtonProps) {
  // `run` calls `invite`, and its rejections end up in `useAction`, so the callers don't catch
  // them.
  const { run, busy } = useAction(invite);
  return (
    <FollowButton
      followed={isInvited}
      loading={busy}
      onPress={isOff ? undefined : run}
      text={{ followed: I18n.t.invited, unfollowed: I18n.t.invite }}
      style={isOff && { opacity: 0.4 }}
    />
  );
}

/**
 * `flex: 1` on the person and on the name field leaves the button its own width, however long the
 * text beside it is.
 */
const styles = StyleSheet.create({
  field: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingTop: 15, paddingHorizontal: pageEdge },
  name: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    paddingBottom: 8,
    borderBottomWidth: 1,
    borderColor: Colors.separatorGray,
  },
  input: { flex: 1, minWidth: 0, fontSize: 16 },
  invited: { ...texts.text, marginTop: 15, marginHorizontal: pageEdge, color: Colors.text_lv2 },
  heading: { ...texts.pageTitle, marginTop: 30, marginBottom: 5, marginHorizontal: pageEdge },
  suggestion: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: pageEdge },
  person: { flex: 1, paddingVertical: 12 },
});
