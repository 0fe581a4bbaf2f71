/*
 * Shows an institute as five tabs and keeps which tab, and which part of the entrance channel, is
 * open. The slug picks the kind, whose tables turn the requested start tab and the user's study
 * aim into keys. The slug also starts the load of the names, and once these tell of a high school
 * the screen gives way to the high school database. Slug, kind, names and changeTab go down
 * through a provider, so that the pages inside can read them and switch tabs without props.
 */
import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { type ReactNode, useCallback, useEffect, useMemo, useState } from 'react';
import { Image } from 'react-native';
import { NavigationService } from '#/core/navigation';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { SchoolReviews } from '#/highschool/reviews/SchoolReviews';
import { I18n, type MessageKey } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { OpportunityNavList } from '#/opportunity/list/OpportunityNavList';
import { QvTabNavigator, QvTabNavigatorItem } from '#/widgets/frame/QvTabNavigator';
import { Community } from './Community';
import { Consultation } from './Consultation';
import { EntranceChannel } from './entrance/EntranceChannel';
import { HomePage } from './home/HomePage';
import { type EntranceTabKey, kindOf, type TabKey } from './kinds';
import { InstitutePageProvider } from './page';
import { getInstituteNames } from './queries';

const titles: Record<TabKey, MessageKey> = {
  home: 'institute_v2_homepage',
  entrance_channel: 'institute_v2_Progression_Channel',
  community: 'institute_v2_Community_Interaction',
  growth_resourcese: 'institute_v2_Growth_Resources',
  comment: 'institute_v2_Comments_top',
};
/**
 * Object.keys keeps the order of the entries in titles, so that order is also the order of the
 * tabs. A key is part of its icons' names, too: home needs institute_nav_icon_home_0 and
 * institute_nav_icon_home_1.
 */
const keys = Object.keys(titles) as TabKey[];
/** English titles take up to two lines; the icons stay in a row. */
const twoLines = { minHeight: 28 };

interface Props {
  slug: string;
  /** A tab's key, or what callers and links call it. */
  defaultTab?: string;
  entranceChannelTabKey?: EntranceTabKey;
  /** The list with which the community tab begins. */
  tagHomeTabKey?: string;
  /** What led here. */
  referer?: string;
}

export const InstitutePage = observer(({ slug, defaultTab = '', entranceChannelTabKey, tagHomeTabKey }: Props) => {
  const { accountInfo } = useAppState();
  const kind = kindOf(slug);
  // The name is looked up in the kind's tabNames first and otherwise taken as it stands, so
  // 'comment' without an entry there opens the comment tab, and a name that matches no key opens
  // home. The function runs on the first render alone; a later change of defaultTab does not move
  // the user.
  const [selected, select] = useState(
    () => keys.find(key => key === (kind.tabNames[defaultTab] ?? defaultTab)) ?? 'home',
  );
  const [entranceTab, setEntranceTab] = useState(kind.hasEntranceLinks ? entranceChannelTabKey : undefined);
  // Without a part the entrance channel stays where it was. That happens when press finds no entry
  // for the user's aim in entranceTabByAim, and for the other four tabs. The empty dependency list
  // is sound because React's state setters never change.
  const changeTab = useCallback((tab: TabKey, part?: EntranceTabKey) => {
    if (part) setEntranceTab(part);
    select(tab);
  }, []);
  const names = useLoad(getInstituteNames, { slug });
  const { key: screen } = useRoute();
  // False until the names have loaded, so the tabs may show for a moment before a high school's
  // page takes over.
  const isHighSchool = names.value?.kind === 'high_school';
  // Links to either look the same.
  useEffect(() => {
    if (isHighSchool) {
      // Replacing rather than navigating keeps this screen out of the history; otherwise going
      // back would land here and lead forward again.
      NavigationService.replace({ routeName: 'high_school_database', params: { slug } }, 'main', screen);
    }
  }, [isHighSchool, slug, screen]);
  // A new object on each render would make every reader of the context render again, even when
  // nothing in it had changed.
  const page = useMemo(() => ({ slug, kind, names, changeTab }), [slug, kind, names, changeTab]);

  const pages: Record<TabKey, ReactNode> = {
    home: <HomePage />,
    entrance_channel: <EntranceChannel tabKey={entranceTab} onChangeTab={setEntranceTab} />,
    community: <Community selectedTabKey={tagHomeTabKey} />,
    growth_resourcese: (
      <OpportunityNavList
        opportunityKindKey="institute"
        instituteSlug={slug}
        title={I18n.t[titles.growth_resourcese]}
        noForceInset
      />
    ),
    comment: <SchoolReviews slug={slug} scene="dianping:institute" />,
  };
  /** The entrance channel opens on the part that suits the user's plans. */
  const press = (tab: TabKey) =>
    changeTab(
      tab,
      tab === 'entrance_channel' ? kind.entranceTabByAim[accountInfo?.account.orientation_aim ?? ''] : undefined,
    );

  return (
    <InstitutePageProvider value={page}>
      <Consultation location={kind.location}>
        <QvTabNavigator>
          {keys.map(key => (
            <QvTabNavigatorItem
              key={key}
              title={I18n.t[titles[key]]}
              titleStyle={!I18n.isChinese && twoLines}
              renderIcon={() => <Image source={picture(`institute_nav_icon_${key}_0`)} />}
              renderSelectedIcon={() => <Image source={picture(`institute_nav_icon_${key}_1`)} />}
              selected={key === selected}
              onPress={() => press(key)}
            >
              {pages[key]}
            </QvTabNavigatorItem>
          ))}
        </QvTabNavigator>
      </Consultation>
    </InstitutePageProvider>
  );
});
