/*
 * Decides whether to remind the user of a possibly outdated status, and shows the reminder in two
 * steps. The first offers to change the status; closing it leads to a bubble at the tab bar that
 * tells where to do so later. Two stored values limit how often this happens: the last change of
 * position and the mark for having closed the bubble.
 */
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { storedText } from '#/core/stored';
import { formatTime } from '#/core/times';
import { lastPositionChange } from '#/core/UserState';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { Button } from '#/widgets/buttons/buttons';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';
import { ModalWithMask } from './ModalWithMask';
import { PromptCard } from './PromptCard';

const closed = storedText('CLOSED_POSITION_MODAL');

/** Whether the new school year calls for a new status, which the user has had since before it. */
export async function isPositionTipDue() {
  const now = formatTime(Date.now(), 'YYYY-MM-DD HH:mm');
  // Comparing text works because the parts go from year to minute and are zero-padded. The bounds
  // take the current year for both times, so a change made last August counts as outside the
  // season.
  const isInSeason = (time: string) => time > `${now.slice(0, 4)}-07-16` && time < `${now.slice(0, 4)}-09-15`;
  const last = await lastPositionChange.read();
  // Without a recorded change there is no reminder. Once the bubble has been closed with its
  // cross, there is none in later years either.
  return isInSeason(now) && last !== undefined && !isInSeason(last) && (await closed.read()) !== 'true';
}

/** Reminds the user of the status; who closes it learns where the status can be changed later. */
export function PositionTipModal({ hide }: { hide: () => void }) {
  const { t } = I18n;
  const [isFirstStep, setFirstStep] = useState(true);

  // Leaves `closed` alone, so the reminder can return in another year.
  function changePosition() {
    hide();
    Analytics.sendGAIEvent('operation', 'popup_proceed', 'change_scene_popup');
    NavigationService.navigate({ routeName: 'position_list' });
  }
  // Turns to the bubble instead of hiding. The back key takes the same step but sends no event.
  function close() {
    setFirstStep(false);
    Analytics.sendGAIEvent('operation', 'popup_close', 'change_scene_popup');
  }
  // Stored before hiding, so the mark is in place when the bubble goes. The back key on the bubble
  // only hides it and stores nothing.
  async function closeForGood() {
    await closed.write('true');
    hide();
  }

  // Showing the first step records today as the last change, although nothing has changed yet. A
  // date within the season then keeps the reminder from coming back at the next start.
  return isFirstStep ? (
    <ModalWithMask
      onBack={() => setFirstStep(false)}
      onPressClose={close}
      onShow={() => lastPositionChange.write(formatTime(Date.now(), 'YYYY-MM-DD'))}
    >
      <PromptCard>
        <Image source={picture('modal_position')} />
        <Text style={styles.title}>{`${t.modal_position_title_1}\n${t.modal_position_title_2}`}</Text>
        <Text style={styles.text}>{t.modal_position_desc}</Text>
        <Button text={t.modal_position_button} onClick={changePosition} />
      </PromptCard>
    </ModalWithMask>
  ) : (
    <ModalWithMask onBack={hide} atTabBar>
      <View style={styles.bubble}>
        <Text style={styles.later}>{t.modal_position_later}</Text>
        <QvTouchableWithoutFeedback accessibilityLabel={t.close} onPress={closeForGood}>
          <View>
            <Image source={picture('modal_close')} />
          </View>
        </QvTouchableWithoutFeedback>
      </View>
      <View style={styles.pointer} />
    </ModalWithMask>
  );
}

/**
 * `pointer` has no size of its own: only its top border is coloured, which leaves a white triangle
 * 20 wide and 10 high. The offset of -10 hangs it just below the bubble, pointing down.
 */
const styles = StyleSheet.create({
  title: { ...texts.pageTitle, marginTop: 16, textAlign: 'center' },
  text: { ...texts.text, marginTop: 8, marginBottom: 20, textAlign: 'center', color: Colors.text_lv3 },
  bubble: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 15,
    borderRadius: 4,
    backgroundColor: '#fff',
  },
  later: { ...texts.text, flexShrink: 1, fontWeight: 'bold' },
  pointer: {
    position: 'absolute',
    right: 12,
    bottom: -10,
    borderTopWidth: 10,
    borderLeftWidth: 10,
    borderRightWidth: 10,
    borderColor: 'transparent',
    borderTopColor: '#fff',
  },
});
