/*
 * Leads the user through three steps: choose a high school, review it, and see that something is
 * unlocked. One component holds the school, the draft and the step, while each step's content is
 * mounted anew inside a sliding frame. The review is sent between the second and the third step,
 * and the last page closes itself after a countdown. The button, the countdown and the back key
 * all finish through one function, which closes the page and then runs `call` a single time.
 */
import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, Image, StyleSheet, Text, View } from 'react-native';
import { type Found, SearchListModal, schools } from '#/cards/SearchListModal';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { screen } from '#/core/screen';
import { NativeGateway } from '#/core/shell';
import { tellFailure, useAction } from '#/core/useAction';
import { useAppState } from '#/core/useAppState';
import { useBackKey } from '#/core/useBackKey';
import { useFirstView } from '#/core/usePageView';
import { withAccount } from '#/core/withAccount';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { BottomButton } from '#/widgets/buttons/BottomButton';
import { FormButton } from '#/widgets/buttons/FormButton';
import { BackItem } from '#/widgets/frame/barItems';
import { LoadingOverlay } from '#/widgets/frame/LoadingOverlay';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { ReviewDraft } from './draft';
import { addDianping } from './queries';
import { RatingForm } from './RatingForm';

/**
 * The indexes of `steps` and `views` are the step numbers 0 to 2, so both lists must keep the same
 * order and length.
 */
const steps = ['选择高中', '评价高中', '完成任务'];
const views = ['select', 'dianping', 'finish'];
/**
 * Made once outside the component, so the search modal gets the same request on each render.
 */
const request = schools({ institute_kind: 'high_school' });

interface Props {
  /** What the user has earned; runs once the flow has closed at its end. */
  call?: () => void;
  buttonText?: string;
  /** Ends the name of the last page view. */
  kind?: string;
}

/** Unlocks something for those who review their own high school. */
export const ReviewTask = observer(({ call, buttonText = '', kind = '' }: Props) => {
  const { key } = useRoute();
  const appState = useAppState();
  const own = appState.c2cGaokaoState.profile;
  const [chosen, choose] = useState<Found>();
  // A choice made here wins over the school in the profile. The key may be empty while the name is
  // set, as with a profile that has a name but no slug; such a school can still be reviewed.
  const school = chosen ?? { key: own?.high_school_slug ?? '', name: own?.high_school ?? '' };
  // The draft lives here and not in the rating step, because that step is unmounted when the user
  // goes back to the school. The entered ratings are still there on return.
  const [draft] = useState(() => new ReviewDraft());
  /** With the side from which it comes: -1 is the left one. */
  const [{ step, from }, setStep] = useState({ step: 0, from: 0 });
  const isLast = step === 2;
  // Each step is reported as a view of its own, such as `encourage_myschool_select` for step 0.
  // With the kind `x`, the last is `encourage_myschool_finish_x`.
  useFirstView(`encourage_myschool_${views[step]}${isLast ? `_${kind}` : ''}`);

  // A ref changes at once, where state would wait for a render. A tap on the button just before
  // the countdown ends therefore can't run `call` twice.
  const hasEnded = useRef(false);
  const end = () => {
    if (hasEnded.current) return;
    hasEnded.current = true;
    NavigationService.close(key);
    call?.();
  };
  // On the last page going back counts as finishing, since the review has been sent by then and
  // the user has earned the reward. From the rating step it leads to the school, and from the
  // first step it closes the flow without `call`.
  const back = () => {
    if (isLast) end();
    else if (step === 1) setStep({ step: 0, from: -1 });
    else NavigationService.close(key);
  };
  useBackKey(() => back());

  const { run, busy } = useAction(
    async () => {
      // A school with a key is sent by its slug, one without by its bare name: `{ key: '', name:
      // 'A' }` gives `{ other_highschool_name: 'A' }`.
      const where = school.key ? { institute_slug: school.key } : { other_highschool_name: school.name };
      await addDianping({ ...draft.finish(), key: 'dianping:highschool', ...where }, appState.uuid);
      // Reached only when the request succeeds. After a failure the user stays at the rating step
      // with the draft intact and can submit again.
      setStep({ step: 2, from: 1 });
    },
    error => tellFailure(error, '发布失败,请稍后重试'),
  );
  const goOn = () => {
    // The name is tested and not the key, because a name alone is enough to send a review.
    if (school.name) setStep({ step: 1, from: 1 });
    else NativeGateway.toast('请输入并选择你的高中母校');
  };

  // The bottom button changes its work with the step: first it checks the school, then it submits
  // by way of `withAccount`. The last page has neither this button nor a back item, as `Finish`
  // brings its own way on.
  return (
    <NavigationView
      title="点评信息填写"
      left={isLast ? null : <BackItem handler={back} />}
      options={{ shadow: false, forceInset: { bottom: 'never' } }}
    >
      <View style={styles.steps}>
        {steps.map((name, index) => {
          // Steps already passed stay red along with the current one: at step 1 the numbers 1 and
          // 2 are red and 3 is gray.
          const color = index <= step ? Colors.themeRed : Colors.text_low;
          return (
            <View key={name} style={styles.step}>
              <Text allowFontScaling={false} style={[styles.number, { backgroundColor: color }]}>
                {index + 1}
              </Text>
              <Text style={[texts.note, { color }]}>{name}</Text>
            </View>
          );
        })}
      </View>
      <SlideIn key={step} from={from}>
        {step === 0 && (
          <View style={styles.page}>
            <Text style={texts.sectionTitle}>你的高中母校名称</Text>
            <SearchListModal
              canAdd
              request={request}
              modalTitle="选择高中学校"
              modalInputPlaceholder="输入你目前所在的院校，或毕业院校"
              onChange={choose}
              renderContent={open => (
                <QvTouchableOpacity accessibilityRole="button" onPress={open} style={styles.school}>
                  <Icon name="search" size={16} color={Colors.text_lv3} />
                  <Text numberOfLines={1} style={[styles.schoolName, !school.key && { color: Colors.text_lv3 }]}>
                    {school.name || '输入并选择您的母校全称，如：济南市第一中学'}
                  </Text>
                </QvTouchableOpacity>
              )}
            />
          </View>
        )}
        {step === 1 && (
          <RatingForm draft={draft} onPressAddImg={() => Analytics.sendGAIEvent('button', 'add_img', 'dianping_new')} />
        )}
        {isLast && <Finish buttonText={buttonText} onEnd={end} />}
      </SlideIn>
      {!isLast && (
        <BottomButton
          title={I18n.t[step === 0 ? 'dianping_continue' : 'dianping_submit']}
          onPress={step === 0 ? goOn : () => withAccount(appState, run, { onSuccessful: run })}
        />
      )}
      <LoadingOverlay visible={busy} />
    </NavigationView>
  );
});

/**
 * Moves its content in from one side while fading it in. The caller's `key={step}` mounts a new
 * one for each step, which is what starts the animation again.
 */
function SlideIn({ from, children }: { from: number; children: ReactNode }) {
  // The same animated value is kept across renders, and `from` counts at mounting alone. The very
  // first page starts at 0, its resting place, and so doesn't move.
  const [place] = useState(() => new Animated.Value(from));
  useEffect(() => {
    // The native driver can't animate layout properties. Opacity and transform, used below, are
    // among those it supports.
    Animated.timing(place, { toValue: 0, duration: 500, useNativeDriver: true }).start();
  }, [place]);
  const opacity = place.interpolate({ inputRange: [-1, 0, 1], outputRange: [0, 1, 0] });
  // With `from` at 1 the page starts one screen width to the right and invisible. At 0.5 it is
  // half a width away and half opaque, and at 0 it rests. A start at -1 mirrors this from the
  // left.
  const translateX = place.interpolate({ inputRange: [-1, 1], outputRange: [-screen.width, screen.width] });
  return <Animated.View style={[styles.content, { opacity, transform: [{ translateX }] }]}>{children}</Animated.View>;
}

function Finish({ buttonText, onEnd }: { buttonText: string; onEnd: () => void }) {
  const [seconds, setSeconds] = useState(3);
  // The parent makes a new `onEnd` on each render. As an effect event it is called in its latest
  // form without being a dependency, so a render of the parent doesn't restart the running second.
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    // One timeout per second shown: 3, 2, 1, and then the end after about three seconds. A 0 is
    // never shown.
    const timer = setTimeout(() => (seconds > 1 ? setSeconds(seconds - 1) : end()), 1000);
    // Stops the pending timeout when the page goes away, for example after a tap on the button.
    return () => clearTimeout(timer);
  }, [seconds]);
  return (
    <View style={styles.finish}>
      <Image source={picture('dianping_success')} style={styles.picture} />
      <Text style={styles.unlocked}>解锁成功</Text>
      <FormButton title={buttonText} onPress={onEnd} />
      <Text style={styles.countdown}>{`${seconds}s后自动跳转`}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  steps: { flexDirection: 'row', paddingVertical: 16 },
  step: { flex: 1, alignItems: 'center', gap: 6 },
  number: {
    ...texts.note,
    width: 22,
    height: 22,
    borderRadius: 11,
    overflow: 'hidden',
    lineHeight: 22,
    textAlign: 'center',
    color: '#fff',
  },
  content: { flex: 1 },
  page: { flex: 1, gap: 16, padding: 20 },
  school: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 5,
    borderColor: Colors.separatorGray,
  },
  schoolName: { ...texts.text, flex: 1 },
  finish: { alignItems: 'center', padding: 30 },
  picture: { width: 80, height: 80 },
  unlocked: { ...texts.pageTitle, marginTop: 20 },
  countdown: { ...texts.note, marginTop: 16 },
});
