/*
 * Shows the pages between the parts of volunteering: the greeting, the end of the sign-up, the end
 * of the questions and the end of the settings. They share the frame of `ResultPage` and differ in
 * texts, page view and the places their buttons lead to. The last two take `from`, the key of the
 * screen where the flow began, and hand it on when they go back, so that the flow closes as a
 * whole. Where no such return is wanted, `useHome` picks the goal from the entrance kept in the
 * app state.
 */
import { observer } from 'mobx-react-lite';
import type { Destination } from '#/app/routes';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { useAction } from '#/core/useAction';
import { useAppState } from '#/core/useAppState';
import { I18n } from '#/i18n/I18n';
import { ShadowButton } from '#/widgets/buttons/buttons';
import { TextButton } from '#/widgets/buttons/TextButton';
import { LoadingOverlay } from '#/widgets/frame/LoadingOverlay';
import { ResultPage } from '../ResultPage';
import { leaveSignUp } from '../wayOut';

/** Where a volunteer goes on who has told and set everything: to the campaign that led here, else to the own centre. */
function useHome(): { title: string; to: Destination } {
  // This reads the app state while rendering, so components that call the hook are wrapped in
  // `observer` to follow a change of `entrance`.
  const { entrance } = useAppState().c2cGaokaoState;
  return entrance === 'banner'
    ? { title: I18n.t.c2c_gk_go_activity_center, to: { routeName: 'c2c_gk_volunteer_activity_page' } }
    : { title: I18n.t.c2c_gk_go_manage_center, to: { routeName: 'c2c_gaokao' } };
}

const RedLink = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <TextButton role="link" title={title} color={Colors.themeRed} onPress={onPress} />
);

/** Greets a volunteer of the year before. */
export const C2cGKThankJoin = observer(() => {
  // The profile may not be there yet. `filter(Boolean)` then drops the missing name, so the
  // greeting does not begin with a stray “，”.
  const name = useAppState().c2cGaokaoState.profile?.name;
  const { t } = I18n;
  return (
    <ResultPage
      page="gkactivity_volunteer_continue"
      bar={t.c2c_gk_activity_title}
      title={t.c2c_gk_volunteer_thank_join}
      text={[name, t.c2c_gk_volunteer_thank_join_desc].filter(Boolean).join('，')}
    >
      <ShadowButton
        title={t.c2c_gk_volunteer_join_activity}
        onPress={() => NavigationService.navigate({ routeName: 'c2c_gk_volunteer_basic_info' })}
      />
    </ResultPage>
  );
});

/** Ends the sign-up. */
export function C2cGKSignUpSuccess() {
  // The state is used only inside the action and not for drawing, which is why this page does
  // without `observer`.
  const { c2cGaokaoState } = useAppState();
  const { t } = I18n;
  // The order matters: the state is renewed before the first question opens, and a failed renewal
  // leaves the volunteer on this page because the navigation is not reached. The event goes out
  // first, so it also counts such tries.
  const goOn = useAction(async () => {
    Analytics.sendGAIEvent('operation', 'redirect', 'gkexperience');
    await c2cGaokaoState.renew();
    NavigationService.navigate({ routeName: 'c2c_gk_volunteer_story_progress', params: { step: 0 } });
  });
  return (
    <ResultPage
      page="gknavigator_bevolunteer"
      bar={t.c2c_gk_be_volunteer}
      onBack={() => leaveSignUp()}
      title={t.c2c_gk_signup_success}
      text={t.c2c_gk_signup_success_desc}
      button={{ title: t.c2c_gk_go_setting, onPress: goOn.run }}
    >
      <RedLink
        title={t.c2c_gk_go_activity_center}
        onPress={() => {
          Analytics.sendGAIEvent('operation', 'redirect', 'gkactivity');
          NavigationService.navigate({ routeName: 'c2c_gk_volunteer_activity_page' });
        }}
      />
      <LoadingOverlay visible={goOn.busy} />
    </ResultPage>
  );
}

/** Ends the questions about the own gaokao. */
export const GkVolunteerStoryEnd = observer(({ from, onlyStory }: { from?: string; onlyStory?: boolean }) => {
  // Hooks must run on every render, so the goal is worked out even with `onlyStory`, where the
  // link to it is left out.
  const home = useHome();
  return (
    <ResultPage
      page="gknavigator_experience_success"
      onBack={() => leaveSignUp(from)}
      title="感谢分享你的报考故事"
      text="现在你可以设置在线答疑，让考生和家长预约你。经你同意后，他们会在约定的时间，通过电话等方式得到你的帮助。"
      button={
        onlyStory
          ? { title: I18n.t.c2c_gk_success_btn, onPress: () => NavigationService.goBack(from) }
          : {
              title: I18n.t.c2c_gk_volunteer_set_QA,
              onPress: () => NavigationService.navigate({ routeName: 'c2c_gk_answer_introduce' }),
            }
      }
    >
      {!onlyStory && <RedLink title={home.title} onPress={() => NavigationService.navigate(home.to)} />}
    </ResultPage>
  );
});

/** Ends the settings. `setAnswer`: they were opened from the own centre. */
export const AnswerSuccess = observer(({ from, setAnswer }: { from?: string; setAnswer?: boolean }) => {
  // Used only without `setAnswer`. With the entrance 'banner', for example, the button then leads
  // to the activity page.
  const home = useHome();
  const { t } = I18n;
  return (
    <ResultPage
      page="gknavigator_gkc2c_finish"
      onBack={() => leaveSignUp(from)}
      title={t.c2c_gk_answer_success_title}
      text={t.c2c_gk_answer_success_content}
      button={{
        title: t.c2c_gk_success_btn,
        // Opened from the own centre, the flow goes back past its first screen; otherwise there is
        // nothing to return to and it moves forward to `home`.
        onPress: () => (setAnswer ? NavigationService.goBack(from) : NavigationService.navigate(home.to)),
      }}
    />
  );
});
