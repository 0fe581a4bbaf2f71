import { runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { type ComponentRef, type RefObject, useEffect, useState } from 'react';
import { Image, Modal, StyleSheet, Text, TouchableWithoutFeedback, View } from 'react-native';
import { Analytics } from '#/core/Analytics';
import { storedText } from '#/core/stored';
import { useAppState } from '#/core/useAppState';
import { picture } from '#/images/picture';
import { endFirstEntry, reportFirstFollow } from '#/institute/firstFollow';
import { useInstitutePage } from '#/institute/page';
import type { InstituteFollow } from '#/institute/useInstituteFollow';
import { measureInWindow } from '#/widgets/frame/measure';

const guideSeen = storedText('FollowInstitute');

interface Props {
  follow: InstituteFollow;
  followButton: RefObject<ComponentRef<typeof View> | null>;
}

/** Points examinees to the follow button, once. It is Chinese in both languages. */
export const FollowGuide = observer(({ follow, followButton }: Props) => {
  const { slug } = useInstitutePage();
  const appState = useAppState();
  const [isDue, setDue] = useState(
    appState.userState.scene === 'college_entrance_examination' && !appState.alreadyFollowInstitute,
  );
  const [top, setTop] = useState<number>();
  const isVisible = isDue && follow.isOffered && !follow.on;

  useEffect(() => {
    if (!isVisible) return;
    Analytics.sendGAIView(`institute_in_${slug}_follow_guide`);
    measureInWindow(followButton.current).then(({ y }) => setTop(y));
  }, [isVisible, slug, followButton]);
  useEffect(
    () => () => {
      endFirstEntry();
    },
    [],
  );

  function close() {
    setDue(false);
    runInAction(() => {
      appState.alreadyFollowInstitute = true;
    });
    guideSeen.write('show');
  }
  function followNow() {
    close();
    reportFirstFollow();
    follow.press();
  }

  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      visible={isVisible}
      onRequestClose={() => setDue(false)}
    >
      <TouchableWithoutFeedback onPress={close}>
        <View style={styles.veil}>
          {top !== undefined && (
            <View style={[styles.guide, { top }]}>
              <Image source={picture('institute_follow')} />
              <TouchableWithoutFeedback onPress={followNow} accessibilityLabel="follow_guide">
                <View style={styles.button} />
              </TouchableWithoutFeedback>
            </View>
          )}
          <Text style={styles.seen}>我知道了</Text>
        </View>
      </TouchableWithoutFeedback>
    </Modal>
  );
});

const styles = StyleSheet.create({
  veil: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  guide: { position: 'absolute', right: 21 },
  button: { position: 'absolute', top: 0, right: 0, width: 100, height: 30 },
  seen: {
    position: 'absolute',
    top: 450,
    alignSelf: 'center',
    width: 120,
    height: 34,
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
