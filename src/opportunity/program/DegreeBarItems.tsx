/*
 * Puts three items into the bar of a programme's screen: a star that bookmarks it, a button that
 * opens the feedback route, and a share button with a link to its web page. The star and the share
 * button count their use under one label made from the programme's id. Setting or removing a
 * bookmark also renews the account.
 */
import { observer } from 'mobx-react-lite';
import { Analytics } from '#/core/Analytics';
import { NavigationService } from '#/core/navigation';
import { settings } from '#/core/settings';
import { countShare } from '#/core/UMShare';
import { useAppState } from '#/core/useAppState';
import { bookmark } from '#/data/community/bookmarks';
import type { Program } from '#/data/content/program/Program';
import { I18n } from '#/i18n/I18n';
import { RightItem } from '#/widgets/frame/barItems';
import { ShareItem } from '#/widgets/frame/ShareItem';
import { BookmarkStar } from '../BookmarkStar';

/** Bookmark, feedback and share. */
export const DegreeBarItems = observer(({ program: { docId, bookmarked_2 } }: { program: Program }) => {
  const appState = useAppState();
  // Shared by the bookmark event and the share count; a programme with docId 12 is counted as
  // "program_12" in both.
  const label = `program_${docId}`;
  return (
    <>
      <BookmarkStar
        kind="program"
        id={docId}
        marked={bookmarked_2}
        send={on => {
          // Sent before the request, so it counts the press, whether or not the service then takes
          // the bookmark.
          Analytics.sendGAIEvent('social', on ? 'bookmark' : 'cancel_bookmark', label);
          return bookmark('program', docId, on);
        }}
        onMarked={() => appState.renewAccount()}
      />
      <RightItem
        titleContent={{ iconName: 'info-circle', iconSize: 18, label: I18n.t.feedback }}
        handler={() => NavigationService.navigate({ routeName: 'feedback' })}
      />
      <ShareItem
        content={{
          title: 'Quorvane',
          text: 'Quorvane成长资源',
          link: `${settings.siteHost}opportunity-cn/${docId}`,
          callback: target => countShare(target, label),
        }}
      />
    </>
  );
});
