import { type ReactNode, useState } from 'react';
import { Image } from 'react-native';
import type { PageDimensions } from '#/core/Analytics';
import { usePageView } from '#/core/usePageView';
import { I18n, type MessageKey } from '#/i18n/I18n';
import { type PictureName, picture } from '#/images/picture';
import { QvTabNavigator, QvTabNavigatorItem } from './QvTabNavigator';

/** Pictures that have a second face for the tab on show. */
type TabIcon = { [Name in PictureName]: `${Name}_selected` extends PictureName ? Name : never }[PictureName];

interface Tab {
  key: string;
  title: MessageKey;
  icon: TabIcon;
  /** Its page view; without one the page itself reports, by `usePageView`. */
  view?: string;
  page: ReactNode;
}

export interface TabbedPageProps {
  /** The first tab, unless this names another one. */
  defaultTab?: string;
  /** The page view of all tabs, in place of their own. */
  gaKey?: string;
}

interface Props extends TabbedPageProps {
  dimensions?: PageDimensions;
  tabs: (select: (key: string) => void) => Tab[];
}

/** Pages about one thing over a bar of tabs. Each brings its own header. */
export function TabbedPage({ defaultTab, gaKey, dimensions, tabs }: Props) {
  const [selected, select] = useState(defaultTab);
  const all = tabs(select);
  const shown = all.find(({ key }) => key === selected) ?? all[0];
  return (
    <>
      <PageView key={shown?.key} label={gaKey || shown?.view} dimensions={dimensions} />
      <QvTabNavigator>
        {all.map(({ key, title, icon, page }) => (
          <QvTabNavigatorItem
            key={key}
            title={I18n.t[title]}
            renderIcon={() => <Image source={picture(icon)} style={iconSize} />}
            renderSelectedIcon={() => <Image source={picture(`${icon}_selected`)} style={iconSize} />}
            selected={key === shown?.key}
            onPress={() => select(key)}
          >
            {page}
          </QvTabNavigatorItem>
        ))}
      </QvTabNavigator>
    </>
  );
}

/** Reports anew for each tab, even where all have one label. */
export function PageView({ label, dimensions }: { label?: string; dimensions?: PageDimensions }) {
  usePageView(label, dimensions);
  return null;
}

const iconSize = { width: 24, height: 24 };
