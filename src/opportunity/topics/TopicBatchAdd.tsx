import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { forgetChecklist } from '#/cards/useChecklist';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { useAction } from '#/core/useAction';
import { useLoad } from '#/core/useLoad';
import { addChecklists } from '#/data/content/checklists';
import type { TopicEntry } from '#/data/content/program/OpportunityTopic';
import { searchTopic } from '#/data/content/program/topics';
import { I18n } from '#/i18n/I18n';
import { ShadowButton } from '#/widgets/buttons/buttons';
import { SelectableCard } from '#/widgets/buttons/SelectableCard';
import { Loaded } from '#/widgets/frame/Loaded';
import { LoadingOverlay } from '#/widgets/frame/LoadingOverlay';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { DeletedContentView } from '#/widgets/lists/emptyViews';
import { EntryList } from './EntryList';
import { hasContent, TopicCard } from './TopicCard';

/** What can still be put on a checklist. Of a tutorial the service doesn't say whether it is on one. */
function isOffered(entry: TopicEntry) {
  if (entry.kind === 'kase') return !entry.kase.my_checklist.id;
  if (entry.kind !== 'program') return entry.kind === 'tutorial';
  const { isExpired, basic } = entry.opportunity;
  return !isExpired && !basic.my_checklist.id;
}

async function load(variables: { slug: string }) {
  const topic = await searchTopic(variables);
  return topic && { title: topic.title, entries: topic.topics.filter(hasContent).filter(isOffered) };
}

function deadlineOf(entry: TopicEntry) {
  if (entry.kind !== 'program') return undefined;
  const { opportunity } = entry;
  return opportunity.isProgram ? opportunity.deadlinesInfo[0]?.date : opportunity.deadline;
}

/** Puts several entries of a topic on the user's checklists at once. */
export const TopicBatchAdd = observer(({ slug }: { slug: string }) => {
  const topic = useLoad(load, { slug });
  /** In the order in which they were ticked. */
  const [ticked, setTicked] = useState<TopicEntry[]>([]);
  const { title = '', entries = [] } = topic.value ?? {};
  const isAll = entries.length > 0 && ticked.length === entries.length;

  const others = (entry: TopicEntry) => ticked.filter(one => one !== entry);
  const add = useAction(async () => {
    if (!ticked.length) return;
    const ids = await addChecklists(
      ticked.map(entry => ({
        source_key: entry.id,
        source_kind: entry.source_kind,
        source_referer: 'theme',
        deadline: deadlineOf(entry),
      })),
    );
    const added = ticked.filter((_, index) => ids[index]);
    for (const { source_kind, id } of added) forgetChecklist(source_kind, id);
    if (added.length === entries.length) return NavigationService.goBack();
    topic.set({ title, entries: entries.filter(entry => !added.includes(entry)) });
    setTicked(ticked.filter(entry => !added.includes(entry)));
    if (added.length < ticked.length) throw new Error('The service has not added all entries');
  });

  return (
    <NavigationView title={title} options={{ forceInset: { bottom: 'always' } }}>
      <Loaded from={topic} missing={<DeletedContentView />}>
        {() => (
          <EntryList
            data={entries}
            extraData={ticked}
            renderItem={({ item }) => (
              <SelectableCard
                checked={ticked.includes(item)}
                onChange={isTicked => setTicked(isTicked ? [...others(item), item] : others(item))}
                style={styles.card}
              >
                <TopicCard entry={item} isStill />
              </SelectableCard>
            )}
          >
            <QvTouchableOpacity
              accessibilityRole="checkbox"
              accessibilityState={{ checked: isAll }}
              onPress={() => setTicked(isAll ? [] : [...new Set([...ticked, ...entries])])}
              style={styles.all}
            >
              <Icon name={isAll ? 'check-circle' : 'circle-thin'} size={18} color={isAll ? Colors.themeRed : '#999'} />
              <Text style={styles.text}>{I18n.t.checklist_select_all}</Text>
            </QvTouchableOpacity>
            <ShadowButton
              title={I18n.t.cancel}
              onPress={() => NavigationService.goBack()}
              style={styles.cancel}
              textStyle={{ color: Colors.themeRed }}
            />
            <ShadowButton title={I18n.t.add_to_list} onPress={add.run} />
          </EntryList>
        )}
      </Loaded>
      <LoadingOverlay visible={add.busy} />
    </NavigationView>
  );
});

const styles = StyleSheet.create({
  card: { padding: 0, paddingLeft: 15 },
  all: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', gap: 5, minHeight: 44 },
  text: { fontSize: 14, color: Colors.text_lv3 },
  cancel: { borderWidth: 1, borderColor: Colors.themeRed, backgroundColor: '#fff' },
});
