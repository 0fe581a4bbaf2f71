/*
 * Shows one checklist's tasks and lets the user tick, edit, add and delete them, or delete the
 * whole checklist. A tick shows at once, laid over the loaded tasks, while its request waits its
 * turn behind earlier ones for the same task. Saving words waits for those requests too, then
 * reloads, and the reload drops the ticks that the fresh tasks now contain. The editor is a
 * separate page that gets callbacks from here, so saving and its failures are handled on this
 * page.
 */
import { useRoute } from '@react-navigation/native';
import { observable, runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect, useEffectEvent, useState } from 'react';
import { Alert, Image, StyleSheet, Text, View } from 'react-native';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { tellFailure, useAction } from '#/core/useAction';
import { useLoad } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import { updateOffer } from '#/data/content/cases/offers';
import { I18n, type MessageKey } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { ShadowButton } from '#/widgets/buttons/buttons';
import { RightItem } from '#/widgets/frame/barItems';
import { Loaded } from '#/widgets/frame/Loaded';
import { LoadingOverlay } from '#/widgets/frame/LoadingOverlay';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { EmptyContentView } from '#/widgets/lists/emptyViews';
import { ActionSheet } from '#/widgets/pickers/ActionSheet';
import type { Checklist, ChecklistKind, Task } from './Checklist';
import { detailsOf } from './cards';
import { addChecklistTask, deleteChecklist, deleteChecklistTask, getChecklist, updateChecklistTask } from './queries';

/**
 * The label is put behind a common prefix: `count('click', 'finish')` sends
 * `checklist_task_finish`.
 */
const count = (action: string, label: string) => Analytics.sendGAIEvent('button', action, `checklist_task_${label}`);

/** What deleting a checklist is called. */
const deletions: Record<ChecklistKind, MessageKey> = {
  program: 'checklist_delete_this_application',
  opportunity: 'checklist_delete_this_checklist',
  position: 'checklist_delete_this_checklist',
  tutorial: 'checklist_delete_this_task',
  kase: 'checklist_delete_this_task',
  custom: 'checklist_delete_this_task',
};

interface Props {
  checklistID: string;
  /** The whole checklist has gone. */
  onDelete?: () => void;
}

/** The tasks of one checklist, to tick off, change and add to. */
export const ChecklistTasks = observer(({ checklistID, onDelete }: Props) => {
  // Identifies this very page, so that it can be closed once its checklist is deleted.
  const { key } = useRoute();
  const checklist = useLoad(getChecklist, { id: checklistID });
  const { result, value } = checklist;
  const { t } = I18n;
  // Removed by another way, such as on the web site.
  const isGone = result.status === 'ok' && !value;
  // Reads the latest `onDelete` without being a dependency, so the effect runs for a change of
  // `isGone` and not for each new callback.
  const tellGone = useEffectEvent(() => onDelete?.());
  useEffect(() => {
    if (isGone) tellGone();
  }, [isGone]);
  /** What has been ticked since the tasks were loaded. */
  const [ticks] = useState(() => observable.map<string, boolean>());
  // A tick laid over the task wins, even when it is false. Without one the loaded state counts.
  const isFinished = (task: Task) => ticks.get(task.key) ?? task.finished;
  /** For each task, ends with its ticks that are under way, which arrive in their order. */
  const [ticking] = useState(() => new Map<string, Promise<void>>());
  /** The last of them that the service has taken. */
  const [taken] = useState(() => new Map<string, boolean>());
  // `finish` is the state wanted, not the present one. The `finished` taken from the task is what
  // the service last told, and is the last resort when the request fails.
  function tick({ key: task_key, kind: task_kind, finished }: Task, finish: boolean) {
    const show = (on: boolean) => runInAction(() => ticks.set(task_key, on));
    show(finish);
    if (finish) count('click', 'finish');
    const before = ticking.get(task_key);
    async function send() {
      // Waiting for the earlier request keeps the order, and lets a tick that was overtaken drop
      // out. Tapping on, off and on again while the first request runs sends "on", skips "off",
      // because the task is on again by then, and sends "on" once more.
      await before;
      // It has been changed again meanwhile.
      if ((ticks.get(task_key) ?? finish) !== finish) return;
      try {
        await updateChecklistTask({ id: checklistID, task_key, task_kind, finish });
        taken.set(task_key, finish);
      } catch (error) {
        // Goes back only if the failed state is still the one shown, so a later tap is left alone.
        // If a task loaded as unfinished was ticked successfully and unticking it then fails, it
        // returns to ticked, which the service has taken, and not to the loaded state.
        if (ticks.get(task_key) === finish) show(taken.get(task_key) ?? finished);
        tellFailure(error);
      }
    }
    // Set without waiting, so the next tap finds this request to wait for. A failed request is
    // caught within `send`, so it does not stop those queued behind it.
    ticking.set(task_key, send());
  }
  async function reload() {
    // Ticks still under way must arrive first, or the loaded tasks could lack them.
    await Promise.all(ticking.values());
    // Remembers which ticks the reload will cover. One that is changed to another state during the
    // reload no longer matches its entry and stays on top of the fresh tasks.
    const told = [...ticks];
    await checklist.refreshChanged();
    runInAction(() => {
      for (const [task, on] of told) {
        taken.delete(task);
        if (ticks.get(task) === on) ticks.delete(task);
      }
    });
  }
  usePageView(value?.id ? 'my_checklist_progress' : undefined);

  // Adds a task when none is given, otherwise changes the given one.
  const save = useAction(async ({ caption, memo }: Words, task?: Task) => {
    const id = checklistID;
    count(task ? 'click' : 'add', task ? 'edit' : 'add');
    if (!task) await addChecklistTask({ id, caption, memo });
    else {
      // The update carries the finished state along with the words. Pending ticks are therefore
      // settled first, since one that fails puts the shown state back.
      await Promise.all(ticking.values());
      // Looked up again because `task` dates from the opening of the editor, and the checklist may
      // have been reloaded since.
      const finish = isFinished(checklist.value?.tasks.find(({ key }) => key === task.key) ?? task);
      await updateChecklistTask({ id, task_key: task.key, task_kind: task.kind, caption, memo, finish });
    }
    await reload();
  });
  /** The editor closes first: words that the service refuses come back to it. */
  function edit(task?: Task, draft?: Words) {
    // A falsy result from `save.run` means that saving failed; the editor then opens again with
    // the words as typed, for the same task.
    const whenDone = async (caption: string, memo: string) => {
      const words = { caption, memo };
      if (!(await save.run(words, task))) edit(task, words);
    };
    // The editor offers deletion only for an existing task, hence `task!`. The reload is not
    // awaited, so the editor can close as soon as the task is deleted.
    const remove = async () => {
      count('delete', 'delete');
      await deleteChecklistTask({ id: checklistID, task_key: task!.key });
      reload();
    };
    NavigationService.navigate({ routeName: 'task_editor', params: { task, draft, whenDone, onDelete: remove } });
  }

  // A refusal is thrown before `onDelete` and the closing, so the page stays open with its
  // checklist.
  const remove = useAction(async (one: Checklist) => {
    const { reason } = await deleteChecklist([one]);
    if (reason) throw reason;
    onDelete?.();
    NavigationService.close(key);
  });
  function askToRemove(one: Checklist) {
    Alert.alert(t.checklist_confirm_to_delete, t.checklist_all_your_checklist_memos_would_be_deleted, [
      { text: t.checklist_no },
      { text: t.checklist_yes, onPress: () => remove.run(one) },
    ]);
  }
  const recordResult = (one: Checklist) =>
    NavigationService.navigate({
      routeName: 'offer_editing',
      params: {
        program: one.source.program,
        // The offer is saved first: if that fails, the form is not replaced by the list of offers.
        async onSubmit(form, formKey) {
          await updateOffer(form);
          NavigationService.replace({ routeName: 'my_offers' }, 'main', formKey);
        },
      },
    });

  // The choices depend on the kind: a program offers its page, its admission result and deletion,
  // a position lacks the result, and a custom checklist can only be deleted. Without a kind no
  // menu opens.
  function offer(one: Checklist) {
    const { kindKey } = one;
    const details = detailsOf(one);
    if (!kindKey) return;
    ActionSheet.choose([
      ...(details ? [{ text: t.view_program, run: () => NavigationService.navigate(details) }] : []),
      ...(kindKey === 'program' ? [{ text: t.checklist_update_admission_result, run: () => recordResult(one) }] : []),
      { text: t[deletions[kindKey]], run: () => askToRemove(one), destructive: true },
    ]);
  }

  return (
    <NavigationView
      title={value?.title}
      scrollEnabled
      right={value && <RightItem titleContent={{ iconName: 'bars', label: t.manage }} handler={() => offer(value)} />}
    >
      <Loaded from={checklist} missing={<EmptyContentView text={t.checklist_has_deleted} />}>
        {({ tasks }) => (
          <View style={styles.page}>
            {tasks.map(task => (
              <TaskRow
                key={task.key}
                title={task.caption}
                finished={isFinished(task)}
                onPress={() => edit(task)}
                onToggle={finish => tick(task, finish)}
              />
            ))}
            <ShadowButton title={t.checklist_customize} onPress={() => edit()} style={styles.add} />
          </View>
        )}
      </Loaded>
      <LoadingOverlay visible={save.busy || remove.busy} />
    </NavigationView>
  );
});

/**
 * What the editor edits and hands back, also used as the draft when it has to open again.
 */
export interface Words {
  caption: string;
  memo: string;
}

interface RowProps {
  title: string;
  finished: boolean;
  onPress: () => void;
  onToggle: (finished: boolean) => void;
}

/**
 * Two separate targets: the caption opens the editor, the box toggles. `onToggle` gets the new
 * state, so an unfinished row passes true.
 */
const TaskRow = ({ title, finished, onPress, onToggle }: RowProps) => (
  <View style={styles.row}>
    <QvTouchableOpacity accessibilityRole="button" onPress={onPress} style={styles.caption}>
      <Text style={texts.rowTitle} numberOfLines={1}>
        {title}
      </Text>
    </QvTouchableOpacity>
    <QvTouchableOpacity
      accessibilityRole="checkbox"
      accessibilityLabel={title}
      accessibilityState={{ checked: finished }}
      onPress={() => onToggle(!finished)}
      style={styles.tick}
    >
      <Image source={picture(finished ? 'checklist_add_success' : 'opportunity_add_success')} />
    </QvTouchableOpacity>
  </View>
);

const styles = StyleSheet.create({
  page: { paddingHorizontal: pageEdge, paddingBottom: 24 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.separatorGray,
  },
  caption: { flex: 1, minHeight: 52, justifyContent: 'center' },
  tick: { width: 44, height: 52, alignItems: 'flex-end', justifyContent: 'center' },
  add: { marginTop: 24 },
});
