import { observer } from 'mobx-react-lite';
import type { ViewStyle } from 'react-native';
import { Analytics } from '#/core/Analytics';
import { NavigationService } from '#/core/navigation';
import { settings } from '#/core/settings';
import { useAppState } from '#/core/useAppState';
import { useToggle } from '#/core/useToggle';
import { withAccount } from '#/core/withAccount';
import { removeBookmark, setBookmark } from '#/data/community/bookmarks';
import type { Program } from '#/data/content/program/Program';
import { I18n } from '#/i18n/I18n';
import { shareActions } from '#/opportunity/shareActions';
import { ShareItem } from '#/widgets/buttons/ShareItem';
import { RightItem } from '#/widgets/frame/barItems';
import { SVG_ICONS, SvgIcon } from '#/widgets/icons/SvgIcon';

/** Bookmark, feedback and share. */
export const DegreeBarItems = observer(({ program: { docId, bookmarked_2 } }: { program: Program }) => {
  const appState = useAppState();
  const label = `program_${docId}`;
  const { on, toggle } = useToggle('program', docId, bookmarked_2, wanted => {
    Analytics.sendGAIEvent('social', wanted ? 'bookmark' : 'cancel_bookmark', label);
    return (wanted ? setBookmark : removeBookmark)({ source_id: docId, kind: 'program' });
  });
  async function press() {
    if (await toggle()) appState.renewAccount();
  }
  return (
    <>
      <SvgIcon
        icon={on ? SVG_ICONS.likeCollect : SVG_ICONS.notLikeCollect}
        label={on ? I18n.t.already_archive : I18n.t.archive}
        onPress={() => withAccount(appState, press)}
        style={barItem}
      />
      <RightItem
        titleContent={{ iconName: 'info-circle', iconSize: 18, label: I18n.t.feedback }}
        tintColor="#000"
        handler={() => NavigationService.navigate({ routeName: 'feedback' })}
      />
      <ShareItem
        content={{
          title: 'Quorvane',
          text: 'Quorvane成长资源',
          link: `${settings.siteHost}opportunity-cn/${docId}`,
          callback: target => Analytics.sendGAIEvent('social', shareActions[target] ?? '', label),
        }}
        style={barItem}
      />
    </>
  );
});

export const barItem: ViewStyle = { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' };
