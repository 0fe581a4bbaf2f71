import type { ReactNode } from 'react';
import { UMShare } from '#/core/UMShare';
import { RightItem } from './barItems';

interface Props {
  content?: { title: string; caption?: string | null; url: string; thumbImageName?: string | null } | null;
  tintColor?: string;
  enable?: boolean;
  titleELement?: ReactNode;
}

/** Opens the share board for a page. */
export function NavShareButton({ content, tintColor = 'black', enable = true, titleELement }: Props) {
  const share = () => {
    if (!content) return;
    const { title, caption, url, thumbImageName } = content;
    UMShare.shareboard({ title, text: caption ?? undefined, link: url, thumbImageUrl: thumbImageName ?? undefined });
  };
  return (
    <RightItem
      titleContent={{ iconName: 'share-square-o' }}
      titleELement={titleELement}
      tintColor={tintColor}
      enable={enable}
      handler={share}
    />
  );
}
