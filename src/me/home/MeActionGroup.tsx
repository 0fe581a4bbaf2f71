/*
 * Draws the menu of the personal tab from a table of entries, block by block, and adds a block of
 * tools for developer accounts. An entry says which counts to add up behind its title, where it
 * leads and whether an account is needed first. On a press, open works out the destination and
 * either navigates at once or hands the navigation to withAccount. The numbers come from the
 * action summary in the bookmarks store, and as the component is an observer it is drawn again
 * when they change.
 */
import { observer } from 'mobx-react-lite';
import { Clipboard, StyleSheet, View } from 'react-native';
import type { Destination } from '#/app/routes';
import { Analytics } from '#/core/Analytics';
import { gql } from '#/core/documents';
import { NavigationService } from '#/core/navigation';
import { change } from '#/core/requests';
import { NativeGateway } from '#/core/shell';
import type { Scene } from '#/core/UserState';
import { useAction } from '#/core/useAction';
import { useAppState } from '#/core/useAppState';
import { withAccount } from '#/core/withAccount';
import type { ActionSummary } from '#/data/community/ActionSummary';
import { I18n, type MessageKey } from '#/i18n/I18n';
import type { PictureName } from '#/images/picture';
import { Row } from '#/widgets/lists/Row';

interface Entry {
  icon: PictureName;
  /**
   * Serves as the React key of the row too, and the first one in a group as the key of the group,
   * so titles must not repeat.
   */
  title: MessageKey;
  /** What the number behind the title adds up. */
  counts?: ('create_thread' | (keyof ActionSummary & `num_${string}`))[];
  /** A guest logs in first. */
  withAccount?: true;
  /**
   * A function where the destination depends on the user's plan; it is called on the press and not
   * while drawing.
   */
  to: Destination | ((scene: Scene | undefined) => Destination);
}

/** The assessments that suit the user's plan. */
const assessments: Partial<Record<Scene, { cepingListType: string[]; excludeCeping?: string[] }>> = {
  college_entrance_examination: { cepingListType: ['gaokao'] },
  undergraduate_abroad: { cepingListType: ['liuxue'], excludeCeping: ['liuxue_phd', 'liuxue_master'] },
  graduate_abroad: { cepingListType: ['liuxue'], excludeCeping: ['liuxue_ug'] },
  career: { cepingListType: ['zhiye'] },
};

/**
 * Each inner array becomes one block and must not be empty, as the block takes its key from the
 * first entry. Among the counts create_thread alone lacks the num_ prefix, which is why the type
 * names it separately.
 */
const groups: Entry[][] = [
  [
    {
      icon: 'ic_profile_assessment',
      title: 'profile_my_assessments',
      withAccount: true,
      // Without a scene, or with one that assessments doesn't know, the spread adds nothing and
      // only defaultTab is passed. For career the params are defaultTab 1 and cepingListType
      // ['zhiye'].
      to: scene => ({
        routeName: 'assessment_home_list',
        params: { defaultTab: 1, ...(scene && assessments[scene]) },
      }),
    },
    {
      icon: 'ic_profile_my_select_program',
      title: 'profile_my_select_program',
      withAccount: true,
      to: { routeName: 'my_select_program_list' },
    },
    { icon: 'ic_profile_browse', title: 'profile_history', to: { routeName: 'my_histories' } },
    {
      icon: 'ic_profile_plus',
      title: 'My Creations',
      counts: ['create_thread', 'num_create_answer', 'num_create_dianping', 'num_create_opportunities'],
      withAccount: true,
      to: { routeName: 'my_creations' },
    },
    {
      icon: 'ic_profile_star',
      title: 'profile_my_bookmarks',
      counts: [
        'num_bookmark_answer',
        'num_bookmark_topic',
        'num_bookmark_opportunity',
        'num_bookmark_program',
        'num_bookmark_news',
      ],
      withAccount: true,
      to: { routeName: 'bookmarks' },
    },
    { icon: 'ic_profile_checklist', title: 'my_checklist', to: { routeName: 'checklist' } },
    {
      icon: 'ic_profile_collection',
      title: 'My Follow',
      counts: ['num_bookmark_tag', 'num_bookmark_question', 'num_followed_users'],
      withAccount: true,
      to: { routeName: 'my_follows' },
    },
    {
      icon: 'ic_profile_group',
      title: 'My Followers',
      counts: ['num_followers'],
      withAccount: true,
      to: { routeName: 'my_followers' },
    },
  ],
  [
    { icon: 'ic_profile_setup', title: 'profile_settings', to: { routeName: 'settings' } },
    { icon: 'ic_profile_feedback', title: 'profile_feedbacks', to: { routeName: 'feedback' } },
    { icon: 'ic_profile_quorvane', title: 'profile_about', to: { routeName: 'about' } },
  ],
];

/** The lists of what the user has done and keeps, and the app's own pages. */
export const MeActionGroup = observer(() => {
  const appState = useAppState();
  const { userState, bookmarksStore, accountInfo, uuid } = appState;
  const summary = bookmarksStore.actionSummary;

  // The flag is renamed because under its own name it would hide the imported withAccount, which
  // is called here.
  function open({ to, withAccount: isGated }: Entry) {
    // Kept in a function so that the scene is read when the navigation takes place. For a guest
    // that can be later than the press, and the scene may have changed by then.
    const go = () => NavigationService.navigate(typeof to === 'function' ? to(userState.scene) : to);
    if (isGated) withAccount(appState, go);
    else go();
  }
  // Counts are added up from 0, so 2, 0 and 1 show as 3. An entry without counts gives undefined.
  // Until the summary holds 'profile' each row gets null, because a sum made too early would look
  // like a real number. The last row of a block has no line beneath it.
  return (
    <>
      {groups.map(group => (
        <View key={group[0]!.title} style={styles.group}>
          {group.map(entry => (
            <Row
              key={entry.title}
              icon={entry.icon}
              title={I18n.t[entry.title]}
              // Not 0 while the numbers are still to come.
              value={'profile' in summary.dict ? entry.counts?.reduce((sum, count) => sum + summary[count], 0) : null}
              separator={entry !== group.at(-1)}
              onPress={() => open(entry)}
            />
          ))}
        </View>
      ))}
      {accountInfo?.account.isDev && <DeveloperTools uuid={uuid} />}
    </>
  );
});

const clearRecentHistory = change('stream', gql`mutation { stream { clear_recent_history } }`);

function DeveloperTools({ uuid }: { uuid: string }) {
  const clear = useAction(async () => {
    const { clear_recent_history } = await clearRecentHistory();
    // Only an answer of exactly true brings the toast; with another value nothing is shown here.
    if (clear_recent_history === true) NativeGateway.toast('清除成功!');
  });
  // An absent or empty text leaves the clipboard as it was and is reported as a failed copy.
  function copy(text: string | undefined) {
    if (text) Clipboard.setString(text);
    NativeGateway.toast(text ? '复制成功!' : '复制失败!');
  }
  // The cid is read at the press, whereas the uuid is the one the parent passed in when it was
  // drawn.
  return (
    <View style={styles.group}>
      <Row icon="ic_profile_setup" title="清除历史" onPress={clear.run} />
      <Row icon="ic_profile_setup" title="复制cid" onPress={() => copy(Analytics.cid())} />
      <Row icon="ic_profile_setup" title="复制uuid" separator={false} onPress={() => copy(uuid)} />
    </View>
  );
}

const styles = StyleSheet.create({
  group: { marginBottom: 8, backgroundColor: '#fff' },
});
