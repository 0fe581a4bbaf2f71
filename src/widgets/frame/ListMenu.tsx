import type { Destination } from '#/app/routes';
import { NavigationService } from '#/core/navigation';
import { type ShareContent, UMShare } from '#/core/UMShare';
import { I18n } from '#/i18n/I18n';
import { ActionSheet } from '#/widgets/pickers/ActionSheet';
import { RightItem } from './barItems';

interface Props {
  share: ShareContent;
  /** Which page explains the list. */
  statement: Extract<Destination, { routeName: 'ranking_statement' }>['params'];
}

/** The item of a ranked list's bar that shares the list or explains its order. */
export const ListMenu = ({ share, statement }: Props) => (
  <RightItem
    titleContent={{ iconName: 'bars', label: I18n.t.more }}
    handler={() =>
      ActionSheet.choose([
        { text: I18n.t.share, run: () => UMShare.shareboard(share) },
        {
          text: I18n.t.intro,
          run: () => NavigationService.navigate({ routeName: 'ranking_statement', params: statement }),
        },
      ])
    }
  />
);
