import type { ComponentProps, ReactElement } from 'react';
import { type ShareContent, UMShare } from '#/core/UMShare';
import { I18n } from '#/i18n/I18n';
import { SVG_ICONS, SvgIcon } from '#/widgets/icons/SvgIcon';
import { RightItem } from './barItems';

interface Props extends Pick<ComponentProps<typeof RightItem>, 'tintColor'> {
  /** A press does nothing before it is there. */
  content?: ShareContent | null;
  /** The one of the icon font takes the tint. */
  icon?: 'share-square-o' | ReactElement;
}

/** The share button of a navigation bar. */
export const ShareItem = ({ content, icon = <SvgIcon icon={SVG_ICONS.share} />, tintColor }: Props) => (
  <RightItem
    titleContent={{ iconName: 'share-square-o', label: I18n.t.share }}
    titleELement={icon === 'share-square-o' ? undefined : icon}
    tintColor={tintColor}
    handler={() => content && UMShare.shareboard(content)}
  />
);
