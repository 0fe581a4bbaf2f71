/*
 * Two pages: one shows a mission and lets the user take it, the other shows how far a taken
 * mission has come. Taking goes through a dialog: the bottom button merely opens it, and its
 * confirm button sends the request, then leaves for the list of received missions. The progress
 * page loads a record, looks its status up in a table and turns the result into a short timeline.
 * Its mission row leads back to the details page.
 */
import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { NativeGateway } from '#/core/shell';
import { formatTime } from '#/core/times';
import { useAction } from '#/core/useAction';
import { useLoad, useRefreshOnFocus } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import { BottomButton } from '#/widgets/buttons/BottomButton';
import { DialogCard } from '#/widgets/frame/DialogCard';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { EmptyContentView } from '#/widgets/lists/emptyViews';
import { ItemPage } from '../ItemPage';
import type { Mission, MissionRecord, RecordStatus } from '../models';
import { getMission, getRecord, receiveMission } from '../queries';
import { MissionRow } from '../rows';

const minute = (time: string) => formatTime(time, 'YYYY-MM-DD HH:mm');

/**
 * Shared by both pages as what `Loaded` shows when there is nothing to show.
 */
const missing = <EmptyContentView text="该任务已不存在" />;

/** What the button of a mission says. Only one that can be taken has more to do. */
function actionFor({ status, has_received }: Mission) {
  // The status is tested before `has_received`, so a closed mission reads "领取截止" even for somebody
  // who has taken it.
  if (status === 'closed') return '领取截止';
  if (status === 'overdue') return '任务结束';
  return has_received ? '已领取' : '我要领取';
}

/** One mission, and the way to take it. */
export function QvStoreTVJMissionDetails({ id }: { id: string }) {
  // Identifies this very page in the navigation, so that `replace` below can name it as the one to
  // go.
  const { key } = useRoute();
  const mission = useLoad(getMission, { id });
  // A mission's status and deadline may change while another page is in front, so it is loaded
  // again on return.
  useRefreshOnFocus(mission);
  usePageView(`tavijiang_task_center_${id}`);
  const [isAsked, setAsked] = useState(false);
  const close = () => setAsked(false);
  // The order matters: if `receiveMission` rejects, nothing after it runs, so the dialog stays
  // open, no success is announced and the page is not left.
  const take = useAction(async () => {
    await receiveMission({ id });
    close();
    NativeGateway.toast('领取成功');
    // Replacing instead of pushing means that going back doesn't lead to the page of a mission
    // just taken.
    NavigationService.replace(
      { routeName: 'qvstore_tvj_mission', params: { defaultTab: { mainTab: 'my', subTab: 'received' } } },
      'main',
      key,
    );
  });
  return (
    <NavigationView>
      <Loaded from={mission} missing={missing}>
        {one => {
          // The wording doubles as the state: the button is enabled for "我要领取" alone, so a change
          // of that text in `actionFor` has to be made in the comparison below too.
          const action = actionFor(one);
          return (
            <>
              <ItemPage
                image={one.pictures[0]}
                title={one.title}
                facts={{
                  任务奖励: `${one.points}酱油`,
                  领取截止时间: minute(one.receive_deadline),
                  完成终止时间: minute(one.complete_deadline),
                  任务描述: one.introduction,
                }}
              />
              <BottomButton title={action} disabled={action !== '我要领取'} onPress={() => setAsked(true)} />
            </>
          );
        }}
      </Loaded>
      <DialogCard
        visible={isAsked}
        busy={take.busy}
        onClose={close}
        text="领取后，请按要求执行任务，任务完成后联系小助手审查，审查合格后可获得相应奖励。"
        buttons={[
          { text: '取消', press: close },
          { text: '确认领取', press: take.run },
        ]}
      />
    </NavigationView>
  );
}

/**
 * The text also serves as the React key in the timeline, so two steps of one record must not share
 * it.
 */
type Step = [text: string, time: string, color: string];

/** How far a mission has come; a state that the app doesn't know has no steps. */
const progress: Record<RecordStatus, { title: string; last?: (record: MissionRecord) => Step }> = {
  received: { title: '已领取' },
  awarded: { title: '奖励到账', last: ({ reward_time }) => ['获得奖励', reward_time, Colors.green] },
  overdue: {
    title: '过期未完成',
    // The time shown is the mission's deadline, not a time from the record itself.
    last: ({ mission }) => ['任务已到期', mission.complete_deadline, Colors.themeRed],
  },
};

export function QvStoreTVJMissionProgress({ id }: { id: string }) {
  const record = useLoad(getRecord, { id });
  usePageView(`tavijiang_task_progress_${id}`);
  return (
    <NavigationView title="任务进度">
      <Loaded from={record} missing={missing}>
        {one => <Progress record={one} />}
      </Loaded>
    </NavigationView>
  );
}

function Progress({ record }: { record: MissionRecord }) {
  const { mission, status, created } = record;
  // The type adds undefined because the status comes from outside and may be a value the table
  // lacks at run time.
  const state: (typeof progress)[RecordStatus] | undefined = progress[status];
  const steps: Step[] = state ? [['领取任务', created, Colors.tag]] : [];
  // An awarded record gets two steps, "领取任务" and "获得奖励", and a line joins them after the first
  // dot. A received one has no `last`, so it has a single dot and no line.
  if (state?.last) steps.push(state.last(record));
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <MissionRow
        mission={mission}
        style={styles.mission}
        onPress={() =>
          NavigationService.navigate({ routeName: 'qvstore_tvj_mission_details', params: { id: mission.id } })
        }
      />
      <View style={styles.line} />
      <Text style={texts.note}>{state?.title}</Text>
      {steps.map(([text, time, color], place) => (
        <View key={text} style={styles.step}>
          <View style={styles.track}>
            <View style={[styles.dot, { backgroundColor: color }]} />
            {place < steps.length - 1 && <View style={styles.way} />}
          </View>
          <View style={{ flex: 1 }}>
            <Text style={texts.text}>{text}</Text>
            <Text style={texts.note}>{minute(time)}</Text>
          </View>
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * `way` fills what the dot leaves of a step's height, at least 60, and so reaches down towards the
 * next dot.
 */
const styles = StyleSheet.create({
  page: { gap: 12, padding: pageEdge },
  mission: { marginTop: 0, marginHorizontal: 0 },
  line: { borderBottomWidth: StyleSheet.hairlineWidth, borderColor: Colors.separatorGray },
  step: { flexDirection: 'row', gap: 12, minHeight: 60 },
  track: { width: 8, alignItems: 'center', paddingTop: 6 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  way: { flex: 1, width: 1, backgroundColor: Colors.separatorGray },
});
