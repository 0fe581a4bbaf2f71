import { type ReactNode, useState } from 'react';
import { Image } from 'react-native';
import type { PageDimensions } from '#/core/Analytics';
import { usePageView } from '#/core/usePageView';
import { I18n, type MessageKey } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { QvTabNavigator, QvTabNavigatorItem } from '#/widgets/frame/QvTabNavigator';

interface Tab {
  key: string;
  title: MessageKey;
  icon: 'icon_database' | 'icon_institute_db' | 'icon_opportunity' | 'icon_program' | 'home_qa';
  /** Its page view; without one the page itself reports. */
  view?: string;
  page: ReactNode;
}

export interface TabbedPageProps {
  defaultTab?: string;
  /** The page view of all tabs. */
  gaKey?: string;
}

interface Props extends TabbedPageProps {
  dimensions?: PageDimensions;
  tabs: (select: (key: string) => void) => Tab[];
}

/** Pages about one thing over a bar of tabs. Each brings its own header. */
export function TabbedPage({ defaultTab, gaKey, dimensions, tabs }: Props) {
  const [selected, select] = useState(defaultTab || 'database');
  const all = tabs(select);
  return (
    <>
      <PageView key={selected} label={gaKey || all.find(({ key }) => key === selected)?.view} dimensions={dimensions} />
      <QvTabNavigator>
        {all.map(({ key, title, icon, page }) => (
          <QvTabNavigatorItem
            key={key}
            title={I18n.t[title]}
            renderIcon={() => <Image source={picture(icon)} style={iconSize} />}
            renderSelectedIcon={() => <Image source={picture(`${icon}_selected`)} style={iconSize} />}
            selected={key === selected}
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
function PageView({ label, dimensions }: { label?: string; dimensions?: PageDimensions }) {
  usePageView(label, dimensions);
  return null;
}

const iconSize = { width: 24, height: 24 };
