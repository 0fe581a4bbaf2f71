/*
 * Lays a dark veil over the page with a picture that points at the follow button, and lets the
 * user follow from there. Whether it shows is worked out on each render from local state, the app
 * state and the follow state. Once visible, it measures the real button through the shared ref and
 * puts the picture at that place.
 */
import { observer } from 'mobx-react-lite';
import { type ComponentRef, type RefObject, useEffect, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Analytics } from '#/core/Analytics';
import { screen } from '#/core/screen';
import { useAppState } from '#/core/useAppState';
import { useIsInFront } from '#/core/useIsInFront';
import { picture, pictureSize } from '#/images/picture';
import { endFirstEntry, reportFirstFollow } from '#/institute/firstFollow';
import type { InstituteFollow } from '#/institute/useInstituteFollow';
import { Layer } from '#/widgets/frame/Layer';
import { measureInWindow } from '#/widgets/frame/measure';
import { QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';

/** Small phones have no room for the whole picture. */
function fitting(room: number) {
  const { width, height } = pictureSize('institute_follow');
  // Capped at 1, so the picture shrinks but is not enlarged. With a room of 360, a picture of 400
  // by 300 gets the scale 0.9 and becomes 360 by 270, while one 300 wide keeps its size.
  const scale = Math.min(1, room / width);
  return { width: scale * width, height: scale * height };
}

interface Props {
  slug: string;
  follow: InstituteFollow;
  followButton: RefObject<ComponentRef<typeof View> | null>;
}

/** Points examinees to the follow button, once. It is Chinese in both languages. */
export const FollowGuide = observer(({ slug, follow, followButton }: Props) => {
  const appState = useAppState();
  // The scene is read only when the component mounts. After that the flag can only go to false, so
  // a dismissed guide stays away until the next mount.
  const [isDue, setDue] = useState(appState.userState.scene === 'college_entrance_examination');
  const [place, setPlace] = useState<{ top: number; right: number }>();
  // The hook has to stay first in this chain: behind another condition it would be skipped on some
  // renders, which React forbids.
  const isVisible = useIsInFront() && isDue && !appState.alreadyFollowInstitute && follow.isOffered && !follow.on;

  useEffect(() => {
    if (!isVisible) return;
    Analytics.sendGAIView(`institute_in_${slug}_follow_guide`);
    // The distance is taken from the right edge because the picture hangs from there. On a screen
    // 375 wide, a button at x 270 with width 90 gives right 15, which leaves the picture 360.
    // Until the measurement arrives, only the veil and its caption are drawn.
    measureInWindow(followButton.current).then(({ x, y, width }) =>
      setPlace({ top: y, right: screen.width - x - width }),
    );
  }, [isVisible, slug, followButton]);
  // The inner function is the cleanup, so with the empty dependency list this runs at unmount, not
  // at mount.
  useEffect(
    () => () => {
      endFirstEntry();
    },
    [],
  );

  function close() {
    setDue(false);
    appState.endFollowGuide();
  }
  // The guide is put away first, then the follow is reported and started through the same press
  // that the header's button uses.
  function followNow() {
    close();
    reportFirstFollow();
    follow.press();
  }

  return (
    <Layer visible={isVisible} onRequestClose={() => setDue(false)}>
      <QvTouchableWithoutFeedback onPress={close}>
        <View style={styles.veil}>
          {place && (
            <View style={[styles.guide, place]}>
              <Image source={picture('institute_follow')} style={fitting(screen.width - place.right)} />
              <QvTouchableWithoutFeedback onPress={followNow} accessibilityLabel="follow_guide">
                <View style={styles.button} />
              </QvTouchableWithoutFeedback>
            </View>
          )}
          <Text style={styles.seen}>我知道了</Text>
        </View>
      </QvTouchableWithoutFeedback>
    </Layer>
  );
});

const styles = StyleSheet.create({
  veil: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  guide: { position: 'absolute' },
  button: { position: 'absolute', top: 0, right: 0, width: 100, height: 30 },
  seen: {
    position: 'absolute',
    top: 450,
    alignSelf: 'center',
    width: 120,
    minHeight: 34,
    borderWidth: 1,
    borderRadius: 22,
    borderColor: '#fff',
    lineHeight: 32,
    textAlign: 'center',
    fontWeight: 'bold',
    color: '#fff',
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
});
