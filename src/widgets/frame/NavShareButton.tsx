/*
 * Adds a share item to a page's bar and turns the page's `content` into what the share board
 * takes.
 */
import type { ReactNode } from 'react';
import { UMShare } from '#/core/UMShare';
import { I18n } from '#/i18n/I18n';
import { RightItem } from './barItems';

interface Props {
  content?: { title: string; caption?: string | null; url: string; thumbImageName?: string | null } | null;
  tintColor?: string;
  enable?: boolean;
  titleELement?: ReactNode;
}

/** Opens the share board for a page. */
export function NavShareButton({ content, ...item }: Props) {
  // Until there is `content`, the item shows but a press does nothing. Null fields are passed on
  // as undefined.
  const share = () => {
    if (!content) return;
    const { title, caption, url, thumbImageName } = content;
    UMShare.shareboard({ title, text: caption ?? undefined, link: url, thumbImageUrl: thumbImageName ?? undefined });
  };
  // `item` is spread first, so it cannot replace the icon or the handler.
  return <RightItem {...item} titleContent={{ iconName: 'share-square-o', label: I18n.t.share }} handler={share} />;
}
