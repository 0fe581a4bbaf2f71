/*
 * Offers a star that marks or unmarks a record. Icon and title follow the toggle's state rather
 * than the marked property, and a press goes through withAccount first.
 */
import { observer } from 'mobx-react-lite';
import { useAppState } from '#/core/useAppState';
import type { SharedKind } from '#/core/useShared';
import { useToggle } from '#/core/useToggle';
import { withAccount } from '#/core/withAccount';
import { I18n } from '#/i18n/I18n';
import { RightItem } from '#/widgets/frame/barItems';
import { SVG_ICONS, SvgIcon } from '#/widgets/icons/SvgIcon';

/**
 * The send function gets the wanted state. The onMarked callback runs after unmarking, too.
 */
interface Props {
  kind: SharedKind;
  id: string;
  /** What the record says; a press does nothing before it is there. */
  marked: boolean | undefined;
  send: (on: boolean) => unknown;
  onMarked?: () => void;
}

/** The star of a navigation bar. */
export const BookmarkStar = observer(({ kind, id, marked, send, onMarked }: Props) => {
  const appState = useAppState();
  // Until the record is there the star counts as unmarked, which is for display only, since press
  // checks marked itself.
  const { on, toggle } = useToggle(kind, id, marked ?? false, send);
  const press = async () => {
    if (marked !== undefined && (await toggle())) onMarked?.();
  };
  return (
    <RightItem
      titleContent={{ title: on ? I18n.t.already_archive : I18n.t.archive }}
      titleELement={
        <SvgIcon icon={on ? SVG_ICONS.likeCollect : SVG_ICONS.notLikeCollect} size={{ width: 20, height: 20 }} />
      }
      handler={() => withAccount(appState, press)}
    />
  );
});
