/*
 * Shows two pages under tabs drawn in the title bar: the missions on offer, and the user's own
 * records split by status. One state value, the key of the shown page, ties the title tabs to the
 * paged view. A row on offer leads to the mission's details, a row of one's own to its progress.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { usePageView } from '#/core/usePageView';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { BaseFlatList } from '#/widgets/lists/BaseFlatList';
import { CustomScrollableTabView } from '#/widgets/tabs/CustomScrollableTabView';
import { PagedTabView } from '#/widgets/tabs/PagedTabView';
import type { RecordStatus } from '../models';
import { searchMissions, searchRecords } from '../queries';
import { MissionRow } from '../rows';

/**
 * The order matters: the tabs below take these entries by index and add what each page renders.
 */
const pages = [
  { key: 'center', title: '任务中心' },
  { key: 'my', title: '我的任务' },
];

interface Props {
  /**
   * The inner tab counts only together with mainTab 'my'. So { mainTab: 'my', subTab: 'awarded' }
   * opens 奖励到账, while { subTab: 'awarded' } alone opens the mission center and is ignored.
   */
  defaultTab?: { mainTab?: string; subTab?: string };
}

/** The missions on offer, and those that the user has taken. */
export function QvStoreTVJMission({ defaultTab: { mainTab, subTab } = {} }: Props) {
  // Anything but 'my' falls back to the center. The prop sets the first page only; a later change
  // to it does not move the tabs.
  const [shown, show] = useState(mainTab === 'my' ? 'my' : 'center');
  // A press on a title and a page change reported by the tab view both end in show, which keeps
  // the two in step. The view's own tab bar is off because the titles stand in for it.
  return (
    <NavigationView
      center={
        <View style={styles.titles} accessibilityRole="tablist">
          {pages.map(({ key, title }) => (
            <QvTouchableOpacity
              key={key}
              accessibilityRole="tab"
              accessibilityState={{ selected: key === shown }}
              onPress={() => show(key)}
            >
              <Text style={[styles.title, key === shown && styles.selected]}>{title}</Text>
            </QvTouchableOpacity>
          ))}
        </View>
      }
    >
      <PagedTabView
        showTabBar={false}
        initialPage={shown}
        page={shown}
        onChangeTab={(_, key) => show(key)}
        tabs={[
          { ...pages[0]!, render: () => <MissionCenter /> },
          { ...pages[1]!, render: () => <MyMissions status={mainTab === 'my' ? subTab : undefined} /> },
        ]}
      />
    </NavigationView>
  );
}

/**
 * A component of its own, so that its page view hook belongs to this page and not to the whole
 * screen.
 */
function MissionCenter() {
  usePageView('tavijiang_task_center_list');
  return (
    <BaseFlatList
      request={searchMissions}
      variables={{}}
      keyExtractor={({ id }) => id}
      ItemSeparatorComponent={null}
      ListEmptyText="暂无相关任务"
      renderItem={({ item }) => (
        <MissionRow
          mission={item}
          onPress={() =>
            NavigationService.navigate({ routeName: 'qvstore_tvj_mission_details', params: { id: item.id } })
          }
        />
      )}
    />
  );
}

/**
 * The status does double duty: it is the tab's key, which subTab is matched against, and the
 * filter sent to the server. The third item is the name given to usePageView.
 */
const states: [RecordStatus, title: string, view: string][] = [
  ['received', '执行中', 'tavijiang_my_task_todo'],
  ['awarded', '奖励到账', 'tavijiang_my_task_award'],
  ['overdue', '过期未完成', 'tavijiang_my_task_overdue'],
];

const MyMissions = ({ status }: { status?: string }) => (
  <CustomScrollableTabView
    noTabBarShadow
    tabBarTextStyle={{ color: Colors.text_lv3 }}
    tabBarActiveTextStyle={{ color: Colors.text_lv1 }}
    underlineStyle={{ width: 20 }}
    initialPage={status}
    tabs={states.map(([key, title, view]) => ({
      key,
      title,
      render: () => <MissionRecordList status={key} view={view} />,
    }))}
  />
);

/**
 * The id here is the record's, not the mission's; searchRecords does not even ask for the latter.
 * The progress page is therefore opened with a record id, unlike the details page, which
 * MissionCenter opens with a mission id.
 */
function MissionRecordList({ status, view }: { status: RecordStatus; view: string }) {
  usePageView(view);
  return (
    <BaseFlatList
      request={searchRecords}
      variables={{ status }}
      keyExtractor={({ id }) => id}
      ItemSeparatorComponent={null}
      ListEmptyText="暂无相关任务"
      renderItem={({ item: { id, mission } }) => (
        <MissionRow
          mission={mission}
          onPress={() => NavigationService.navigate({ routeName: 'qvstore_tvj_mission_progrss', params: { id } })}
        />
      )}
    />
  );
}

/**
 * Baseline alignment keeps the titles level although the selected one is larger, 16 against 14.
 * The line height of 44 gives them a comfortable height to press.
 */
const styles = StyleSheet.create({
  titles: { flexDirection: 'row', alignItems: 'baseline', gap: 20 },
  title: { fontSize: 14, lineHeight: 44, color: Colors.text_lv3 },
  selected: { fontSize: 16, color: Colors.text_lv1 },
});
