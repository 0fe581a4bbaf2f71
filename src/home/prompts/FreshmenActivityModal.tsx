/*
 * Decides whether the freshmen's invitation is due and shows it. `isFreshmenActivityDue` reads the
 * stored mark that the modal writes as soon as it appears, so closing it unused counts as well.
 */
import { Image, View } from 'react-native';
import { Analytics } from '#/core/Analytics';
import { NavigationService } from '#/core/navigation';
import { storedText } from '#/core/stored';
import { formatTime } from '#/core/times';
import type { UserState } from '#/core/UserState';
import { picture } from '#/images/picture';
import { QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';
import { ModalWithMask } from './ModalWithMask';

/** How often it has been shown: once is enough. */
const times = storedText('SHOW_FRESHMEN_MODAL_TIMES');

/** In late summer, for pupils who have just finished school and stay in China. */
export async function isFreshmenActivityDue({ stage, grade, isGuoNeiShengXue }: UserState) {
  // Without the year, the season comes round again every year.
  const now = formatTime(Date.now(), 'MM-DD HH:mm');
  const isMeant = stage === 'high_school' && grade === 'junior' && isGuoNeiShengXue;
  // Text comparison works as the parts are zero-padded, month first. '08-01 00:00' is longer than
  // '08-01' and so greater: the season runs from that midnight to 09-09 23:59. Storage is read
  // only if all else holds.
  return isMeant && now > '08-01' && now < '09-10' && (await times.read()) === undefined;
}

/** Invites to the campaign for freshmen. */
export function FreshmenActivityModal({ hide }: { hide: () => void }) {
  function open() {
    hide();
    Analytics.sendGAIEvent('operation', 'popup_proceed', 'highschool_activity_intro');
    NavigationService.navigate({ routeName: 'gaokao_activity_page' });
  }

  return (
    <ModalWithMask onBack={hide} onPressClose={hide} onShow={() => times.write('1')}>
      <QvTouchableWithoutFeedback accessibilityRole="button" accessibilityLabel="大学入学指南" onPress={open}>
        <View>
          <Image source={picture('modal_student_activity')} />
        </View>
      </QvTouchableWithoutFeedback>
    </ModalWithMask>
  );
}
