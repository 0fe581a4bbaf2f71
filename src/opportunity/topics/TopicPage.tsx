/*
 * Loads a topic by its slug and lists its entries in the order in which the query returns them,
 * with a button to add them to the checklist in one go. The title and the share button depend on
 * the loaded value, while Loaded decides between the list and the view for deleted content.
 * Entries without content are dropped here, at drawing time, and not in the query.
 */
import { observer } from 'mobx-react-lite';
import { NavigationService } from '#/core/navigation';
import { settings } from '#/core/settings';
import { useAfterLogIn } from '#/core/useAfterLogIn';
import { useAppState } from '#/core/useAppState';
import { useLoad, useRefreshOnFocus } from '#/core/useLoad';
import { withAccount } from '#/core/withAccount';
import { ShadowButton } from '#/widgets/buttons/buttons';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { ShareItem } from '#/widgets/frame/ShareItem';
import { DeletedContentView } from '#/widgets/lists/emptyViews';
import { EntryList } from './EntryList';
import { searchTopic } from './queries';
import { hasContent, TopicCard } from './TopicCard';

/** All that the service's editors have put together around one theme. */
export const TopicPage = observer(({ slug }: { slug: string }) => {
  const appState = useAppState();
  const topic = useLoad(searchTopic, { slug });
  useRefreshOnFocus(topic);
  // Logging in can change what the service says about the user's checklist, so the topic is asked
  // for anew.
  useAfterLogIn(topic.refresh);
  // Blank until the topic has loaded; the share button waits for the same value and so never
  // shares a blank title for that reason.
  const title = topic.value?.title ?? '';
  const openBatchAdd = () => NavigationService.navigate({ routeName: 'custom_topic_manager', params: { slug } });
  return (
    <NavigationView
      title={title}
      right={
        topic.value && (
          <ShareItem
            icon="share-square-o"
            content={{ title, link: `${settings.siteHost}opportunity/topic/${slug}`, thumbImageUrl: 'QvLogo' }}
          />
        )
      }
      options={{ forceInset: { bottom: 'always' } }}
    >
      <Loaded from={topic} missing={<DeletedContentView />}>
        {({ topics }) => (
          <EntryList data={topics.filter(hasContent)} renderItem={({ item }) => <TopicCard entry={item} />}>
            <ShadowButton title="批量加清单" onPress={() => withAccount(appState, openBatchAdd)} />
          </EntryList>
        )}
      </Loaded>
    </NavigationView>
  );
});
