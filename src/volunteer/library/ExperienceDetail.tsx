/*
 * Shows one volunteer's account of the gaokao as questions with answers, and counts the visit as a
 * view once it has lasted long enough. The loaded profile feeds the head, the sections and, for
 * high school users only, the star that bookmarks it. A log-in loads the profile again, as the
 * bookmark belongs to the user. View and bookmark go through the same service call and differ in
 * its kind.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { ServiceReservationButton } from '#/cards/ServiceReservationButton';
import { Colors } from '#/core/colors';
import { logFailure } from '#/core/failures';
import { NavigationService } from '#/core/navigation';
import { NativeGateway } from '#/core/shell';
import { isHighSchoolScene } from '#/core/UserState';
import { useAction } from '#/core/useAction';
import { useAfterLogIn } from '#/core/useAfterLogIn';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import { useToggle } from '#/core/useToggle';
import { withAccount } from '#/core/withAccount';
import { I18n } from '#/i18n/I18n';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { Section } from '#/widgets/lists/Section';
import { Avatar } from '#/widgets/pictures/Avatar';
import type { VolunteerProfile } from '../models';
import { getVolunteer, keepExperience } from '../queries';
import { answersOf } from './answers';

/** How long a visit takes to count as a view. */
const VIEW = 3000;

/** What a volunteer tells of the own gaokao. */
export function ExperienceDetail({ id }: { id: string }) {
  const volunteer = useLoad(getVolunteer, { profile_id: id });
  useAfterLogIn(volunteer.refresh);
  // There is no event name until the profile has arrived.
  usePageView(() => (volunteer.value ? `gkexperience_${id}` : undefined));
  useEffect(() => {
    // The clock starts when the page opens, not when the profile has loaded. Leaving after 2.9
    // seconds clears the timer and nothing is counted; another id starts a new 3 seconds.
    const timer = setTimeout(() => {
      // A lost count is no reason to disturb the reader, so it is only logged.
      keepExperience({ volunteer_profile_id: id, kind: 'see' }).catch(error => logFailure('View not counted', error));
    }, VIEW);
    return () => clearTimeout(timer);
  }, [id]);

  // The question serves as the key of its section, so questions must differ from each other. An
  // empty answer keeps its section and shows a placeholder text.
  return (
    <NavigationView>
      <Loaded from={volunteer}>
        {person => (
          <ScrollView contentInsetAdjustmentBehavior="automatic" style={sharedStyles.ground}>
            <Head person={person} />
            {answersOf(person.experience).map(({ question, answer }) => (
              <Section key={question} title={question}>
                <Text style={texts.rowTitle}>{answer || I18n.t.c2c_gk_empty}</Text>
              </Section>
            ))}
          </ScrollView>
        )}
      </Loaded>
      <ServiceReservationButton
        isGuoNei
        label="需要高考报考相关经验？"
        from={`pilotCase_${id}`}
        event={`gkexperience_${id}`}
      />
    </NavigationView>
  );
}

const Head = observer(({ person }: { person: VolunteerProfile }) => {
  const { userState } = useAppState();
  // Comparing high_school with '' yields a boolean. Using the string itself as the condition would
  // leave a bare empty string among the views, where React Native expects text to be inside Text.
  const { id, studies, high_school, avatarUrl, name } = person;
  return (
    <View style={styles.head}>
      <View style={styles.line}>
        <Text style={styles.title}>{studies}</Text>
        {isHighSchoolScene(userState.scene) && <Star person={person} />}
      </View>
      {high_school !== '' && <Text style={texts.text}>{I18n.t.c2c_gk_graduate_from + high_school}</Text>}
      <QvTouchableOpacity
        accessibilityRole="link"
        onPress={() => NavigationService.navigate({ routeName: 'c2c_gk_volunteer_detail', params: { id } })}
        style={styles.line}
      >
        <Avatar completeUrl={avatarUrl} />
        <Text style={texts.text}>{name}</Text>
        <Icon name="angle-right" size={20} color={Colors.text_lv3} />
      </QvTouchableOpacity>
    </View>
  );
});

/** Bookmarks the experience, once the service knows who the examinee is. */
const Star = observer(({ person: { id, is_collected } }: { person: VolunteerProfile }) => {
  const appState = useAppState();
  // Starts from what the loaded profile says. The callback receives the state to be stored and
  // passes it to the service.
  const { on, toggle } = useToggle('experience', id, is_collected, is_collect =>
    keepExperience({ volunteer_profile_id: id, kind: 'collection', is_collect }),
  );
  // The examinee's own profile is loaded before the toggle. If it isn't completed, the press leads
  // to the form and the bookmark stays as it was, so the user has to press again afterwards. The
  // toast reads the value of on from before the press: on a filled star it is true, which gives
  // '取消成功'.
  const press = useAction(async () => {
    const own = await appState.c2cGaokaoState.load();
    if (!own.is_completed) NavigationService.navigate({ routeName: 'c2c_gk_student_back' });
    else if (await toggle()) NativeGateway.toast(on ? '取消成功' : '收藏成功');
  });
  // The action is handed to withAccount rather than started here, because loading the own profile
  // comes first in it and concerns a known user.
  return (
    <QvTouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={I18n.t.c2c_gk_collect}
      accessibilityState={{ selected: on }}
      onPress={() => withAccount(appState, press.run)}
      style={styles.star}
    >
      <Icon name={on ? 'star' : 'star-o'} size={24} color={Colors.themeRed} />
    </QvTouchableOpacity>
  );
});

/**
 * The star's touch area is 44 wide around an icon of 24, which leaves about 10 on each side. The
 * margin of -10 takes that back, so the icon ends roughly at the head's padding. The title's flex
 * pushes it to the right edge.
 */
const styles = StyleSheet.create({
  head: { marginBottom: 8, padding: 20, gap: 10, backgroundColor: '#fff' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { ...texts.pageTitle, flex: 1 },
  star: { width: 44, height: 44, marginRight: -10, alignItems: 'center', justifyContent: 'center' },
});
