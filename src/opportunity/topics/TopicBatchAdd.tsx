/*
 * Lets the user tick entries of a topic and put them on checklists in one request. Loading keeps
 * only entries that can still be added, and the ticks refer to them by keyOf. After the request,
 * the entries that were added leave the list; the page closes when none remain, and otherwise the
 * rest stays for another try.
 */
import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { setChecklist } from '#/cards/useChecklist';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { useAction } from '#/core/useAction';
import { useLoad } from '#/core/useLoad';
import { addChecklists } from '#/data/content/checklists';
import { I18n } from '#/i18n/I18n';
import { ShadowButton } from '#/widgets/buttons/buttons';
import { SelectableCard } from '#/widgets/buttons/SelectableCard';
import { Loaded } from '#/widgets/frame/Loaded';
import { LoadingOverlay } from '#/widgets/frame/LoadingOverlay';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge } from '#/widgets/frame/sharedStyles';
import { DeletedContentView } from '#/widgets/lists/emptyViews';
import { TickAll, useTicks } from '#/widgets/lists/useTicks';
import { EntryList, keyOf } from './EntryList';
import type { TopicEntry } from './OpportunityTopic';
import { searchTopic } from './queries';
import { hasContent, TopicCard } from './TopicCard';

/** What can still be put on a checklist. Of a tutorial the service doesn't say whether it is on one. */
function isOffered(entry: TopicEntry) {
  // A case is offered until it has a checklist id, a programme only if it has not expired either,
  // and a tutorial without a condition. Other kinds, such as advertisements, are left out.
  if (entry.kind === 'kase') return !entry.kase.my_checklist.id;
  if (entry.kind !== 'program') return entry.kind === 'tutorial';
  const { isExpired, basic } = entry.opportunity;
  return !isExpired && !basic.my_checklist.id;
}

async function load(variables: { slug: string }) {
  const topic = await searchTopic(variables);
  // A missing topic is passed on as it is, so that the page can show its view for deleted content.
  // The check for content comes first, because isOffered reads the details of an entry.
  return topic && { title: topic.title, entries: topic.topics.filter(hasContent).filter(isOffered) };
}

/** Puts several entries of a topic on the user's checklists at once. */
export const TopicBatchAdd = observer(({ slug }: { slug: string }) => {
  // Identifies this very page, so that closing it after the request does not depend on which page
  // is on top by then.
  const { key } = useRoute();
  const topic = useLoad(load, { slug });
  const { title = '', entries = [] } = topic.value ?? {};
  const ticks = useTicks(entries, keyOf);
  const { ticked } = ticks;
  const add = useAction(async () => {
    const ids = await addChecklists(
      ticked.map(entry => ({
        title: entry.source_title,
        source_key: entry.id,
        source_kind: entry.source_kind,
        source_referer: 'theme',
        deadline: entry.kind === 'program' ? entry.opportunity.deadline : undefined,
      })),
    );
    // The ids answer the ticked entries by position, and an empty one means that the entry was not
    // added: with ids for the first and third of three, the second is left out.
    const added = ticked.filter((_, index) => ids[index]);
    ticked.forEach(({ source_kind, id }, index) => {
      if (ids[index]) setChecklist(source_kind, id, String(ids[index]));
    });
    // Compares with all entries shown, not with the ticked ones: the page closes only when nothing
    // is left to add.
    if (added.length === entries.length) return NavigationService.close(key);
    // Has to come before the throw. With five entries, three ticked and two added, the list
    // shrinks to three and the action then fails for the one left over.
    topic.set({ title, entries: entries.filter(entry => !added.includes(entry)) });
    if (added.length < ticked.length) throw new Error('The service has not added all entries');
  });

  // The ticks are no part of the data, so FlatList needs them as extraData to draw its rows again
  // when one changes.
  return (
    <NavigationView title={title} options={{ forceInset: { bottom: 'always' } }}>
      <Loaded from={topic} missing={<DeletedContentView />}>
        {() => (
          <EntryList
            data={entries}
            extraData={ticked}
            renderItem={({ item }) => (
              <SelectableCard {...ticks.of(item)} style={styles.card}>
                <TopicCard entry={item} isStill />
              </SelectableCard>
            )}
          >
            <TickAll ticks={ticks} />
            <ShadowButton
              title={I18n.t.cancel}
              onPress={() => NavigationService.goBack()}
              style={styles.cancel}
              textStyle={{ color: Colors.themeRed }}
            />
            <ShadowButton title={I18n.t.add_to_list} disable={!ticked.length} onPress={add.run} />
          </EntryList>
        )}
      </Loaded>
      <LoadingOverlay visible={add.busy} />
    </NavigationView>
  );
});

const styles = StyleSheet.create({
  card: { padding: 0, paddingLeft: pageEdge },
  cancel: { borderWidth: 1, borderColor: Colors.themeRed, backgroundColor: '#fff' },
});
