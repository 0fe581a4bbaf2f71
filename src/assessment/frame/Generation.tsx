import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useEffectEvent, useState } from 'react';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import type { Destination } from '#/app/routes';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { tellFailure, useAction } from '#/core/useAction';
import { useAppState } from '#/core/useAppState';
import { withAccount } from '#/core/withAccount';
import { picture } from '#/images/picture';
import { BottomBar } from '#/widgets/frame/BottomBar';
import { Icon } from '#/widgets/icons/Icon';
import { NetworkErrorRetryView } from '#/widgets/lists/emptyViews';
import { blue, NextBar, Step, type StepProps } from './Step';

interface Props extends Pick<StepProps, 'flow' | 'right' | 'pageView'> {
  /** What the report consists of, ticked one after the other. */
  parts: string[];
  /**
   * Sends what the service still lacks, and tells where the report is. It runs again after a failure, and after a log-in
   * that has built the app anew: it knows nothing but the run's record, which remembers what has been sent.
   */
  finish: () => Promise<Destination>;
}

/** Ends each assessment: the report is made, and takes this screen's place. Guests log in first. */
export const Generation = observer(({ parts, finish, ...step }: Props) => {
  const appState = useAppState();
  const route = useRoute();
  /** One more than there are parts when the report is due. */
  const [ticked, tick] = useState(1);
  const [hasFailed, fail] = useState(false);

  const { run } = useAction(
    async () => {
      fail(false);
      NavigationService.replace(await finish(), 'main', route.key);
    },
    error => {
      tellFailure(error);
      fail(true);
    },
  );
  const logIn = () =>
    withAccount(appState, run, {
      onSuccessful: run,
      resume: { routeName: route.name, params: route.params } as Destination,
    });

  const end = useEffectEvent(() => {
    if (!appState.isTrial) run();
  });
  useEffect(() => {
    if (ticked > parts.length) return end();
    const timer = setTimeout(() => tick(ticked + 1), 500 + 500 * Math.random());
    return () => clearTimeout(timer);
  }, [ticked, parts.length]);

  const waits = appState.isTrial && ticked >= parts.length;
  return (
    <Step
      {...step}
      progress={1}
      header="测评完成"
      left={null}
      bar={
        waits ? (
          <NextBar onPress={logIn} />
        ) : (
          <BottomBar>
            <Text style={styles.busy}>{!hasFailed && '正在生成测评报告...'}</Text>
          </BottomBar>
        )
      }
    >
      {hasFailed ? (
        <NetworkErrorRetryView whenTappedRetry={run} />
      ) : (
        <ScrollView contentContainerStyle={styles.page}>
          <Image source={picture('assessment_overseas_complete')} style={styles.picture} />
          <View style={styles.parts}>
            {parts.map((part, index) => {
              const color = index < ticked ? blue : Colors.text_lv3;
              return (
                <View key={part} style={styles.part}>
                  <Icon name="check-circle" size={22} color={color} />
                  <Text style={[styles.title, { color }]}>{part}</Text>
                </View>
              );
            })}
          </View>
          {waits && <Text style={styles.note}>报告已生成，仅差一步即可查看完整的结果报告</Text>}
        </ScrollView>
      )}
    </Step>
  );
});

const styles = StyleSheet.create({
  page: { alignItems: 'center', paddingBottom: 30 },
  picture: { marginVertical: 30 },
  parts: { gap: 15 },
  part: { flexDirection: 'row', alignItems: 'center', gap: 15 },
  title: { fontSize: 18 },
  note: { margin: 20, textAlign: 'center', color: Colors.text_lv1 },
  busy: { flex: 1, fontSize: 16, textAlign: 'center' },
});
