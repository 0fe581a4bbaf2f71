/*
 * Shows two tabs: tiles that start an assessment, and the list of finished reports. The filter
 * from the route's params narrows both, except that a screen opened on the reports lists them
 * unfiltered. The tiles come from kindsOf, sorted under their groups, and pressing one navigates
 * to the start of its kind. An empty report list leads back to the tiles through turnTo.
 */
import { useState } from 'react';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { screen } from '#/core/screen';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { CustomScrollableTabView } from '#/widgets/tabs/CustomScrollableTabView';
import { type Filter, type Group, kindsOf } from './kinds';
import { ReportList } from './ReportList';

/** Where users pick an assessment, and find the reports of those that they have finished. */
export function AssessmentHome({ defaultTab = 0, ...filter }: Filter & { defaultTab?: number }) {
  const { t } = I18n;
  // defaultTab only sets the first page; later turns change page alone. The report list goes by
  // defaultTab, not by page, so its filter stays the same while the user switches tabs.
  const [page, turnTo] = useState(defaultTab);
  return (
    <NavigationView title={t.assessment_list} options={{ shadow: false }}>
      <CustomScrollableTabView
        scrollWithoutAnimation
        page={page}
        onChangeTab={turnTo}
        tabBarTextStyle={styles.tab}
        tabBarActiveTextStyle={styles.activeTab}
        tabs={[
          { key: 'tiles', title: t.assessment_list, render: () => <Tiles {...filter} /> },
          {
            key: 'reports',
            title: t.ceping_home_my_reports,
            // Who comes for the reports finds all of them, also from before the plan has changed.
            render: () => <ReportList {...(defaultTab ? {} : filter)} onGoTesting={() => turnTo(0)} />,
          },
        ]}
      />
    </NavigationView>
  );
}

/**
 * The order here is the order of the groups on the screen. The second item is a key of the
 * translations, kept as a literal type so that I18n.t accepts it.
 */
const groups = [
  ['gaokao', 'ceping_home_gaokao'],
  ['liuxue', 'ceping_home_study_abroad'],
  ['zhiye', 'ceping_home_career'],
] as const satisfies [Group, string][];

function Tiles(filter: Filter) {
  const kinds = kindsOf(filter);
  // Without cepingListType the optional call gives undefined and all groups show. An empty list
  // gives false for each and shows none. With one group left, as for liuxue alone, its heading is
  // omitted.
  const shown = groups.filter(([group]) => filter.cepingListType?.includes(group) ?? true);
  return (
    <ScrollView contentInsetAdjustmentBehavior="automatic" style={styles.page} contentContainerStyle={styles.tiles}>
      {shown.map(([group, title]) => (
        <View key={group}>
          {shown.length > 1 && (
            <View style={styles.group}>
              <View style={styles.mark} />
              <Text accessibilityRole="header" style={styles.title}>
                {I18n.t[title]}
              </Text>
            </View>
          )}
          {kinds
            .filter(kind => kind.group === group)
            .map(({ name, title: label, start }) => (
              <QvTouchableOpacity
                key={name}
                accessibilityRole="button"
                accessibilityLabel={label}
                onPress={() => NavigationService.navigate(start)}
                style={styles.tile}
              >
                <Image source={picture(`ceping_${name}`)} style={styles.picture} />
              </QvTouchableOpacity>
            ))}
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * The tile is slightly taller than its picture, which leaves a gap between neighbours. At a screen
 * width of 375 the tile is 180 high and the picture 360 by 172.5, so 7.5 remain, split above and
 * below by the centring.
 */
const styles = StyleSheet.create({
  tab: { fontSize: 14, color: Colors.text_lv1 },
  activeTab: { color: Colors.themeRed },
  page: { flex: 1, backgroundColor: '#fff' },
  tiles: { paddingVertical: 15 },
  group: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: pageEdge, paddingVertical: 8 },
  mark: { width: 3, height: 12, backgroundColor: Colors.themeRed },
  title: texts.pageTitle,
  tile: { height: (screen.width - 15) / 2, alignItems: 'center', justifyContent: 'center' },
  picture: {
    width: screen.width - 15,
    height: (screen.width - 30) / 2,
    borderTopLeftRadius: 5,
    borderTopRightRadius: 5,
  },
});
