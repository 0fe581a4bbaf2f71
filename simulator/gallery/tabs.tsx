/*
 * Lines up the tab widgets in one scrolling screen, each under a caption. Two lists of tabs, a
 * short and a long one, are shared by the examples, so the widgets can be compared on the same
 * content. Only the PagedTabView with the long list has its page held here; the others are given
 * fixed props.
 */
import { type ReactNode, useState } from 'react';
import { ScrollView, Text, TextInput, View } from 'react-native';
import { STATUSBAR_HEIGHT } from '#/core/platform';
import { I18n } from '#/i18n/I18n';
import { CustomScrollableTabView } from '#/widgets/tabs/CustomScrollableTabView';
import { PagedTabView } from '#/widgets/tabs/PagedTabView';
import { SegmentedControl } from '#/widgets/tabs/SegmentedControl';
import { TextTabBar } from '#/widgets/tabs/TextTabBar';

/**
 * Without a height the inner view grows to fit its content, which suits the plain bars. The paged
 * examples pass one because their pages use flex: 1 and a scroll view offers them no height to
 * fill.
 */
function Example({ title, height, children }: { title: string; height?: number; children: ReactNode }) {
  return (
    <View style={{ marginBottom: 16 }}>
      <Text style={{ padding: 8, fontSize: 12, color: '#999' }}>{title}</Text>
      <View style={{ height }}>{children}</View>
    </View>
  );
}

/** A page that keeps what is typed into it. */
function Page({ title }: { title: string }) {
  return (
    <View style={{ flex: 1, padding: 16, backgroundColor: '#f9f9f9' }}>
      <Text>{title}</Text>
      <TextInput placeholder="…" style={{ borderBottomWidth: 1, borderColor: '#ccc' }} />
    </View>
  );
}

/**
 * Titles serve as keys too, so no two tabs in one list may have the same translated title. The
 * page element is made only when render is called.
 */
const tabsOf = (titles: string[]) => titles.map(title => ({ key: title, title, render: () => <Page title={title} /> }));

export function Tabs() {
  const { t } = I18n;
  // Controlled from here: PagedTabView reports a change through setPage, and the new number comes
  // back both as its page prop and in the caption.
  const [page, setPage] = useState(1);
  const few = tabsOf([t.institute, t.fos_programs, t.courses]);
  // Both lists are built again on each render, with equal keys as long as the language stays the
  // same. The badge goes onto a copy of the third tab, so the PagedTabView that shares this list
  // shows none.
  const many = tabsOf([t.all, t.institute, t.fos_programs, t.courses, t.cases, t.rankings, t.question, t.checklist]);
  return (
    <ScrollView style={{ flex: 1, paddingTop: STATUSBAR_HEIGHT, backgroundColor: '#eee' }}>
      <Example title="CustomScrollableTabView" height={120}>
        <CustomScrollableTabView tabs={few} />
      </Example>
      <Example title="larger active label, short underline, no shadow, a badge" height={120}>
        <CustomScrollableTabView
          tabs={many.map((tab, index) => (index === 2 ? { ...tab, badge: 3 } : tab))}
          initialPage={4}
          noTabBarShadow
          tabsStyle={{ height: 42 }}
          tabBarTextStyle={{ fontSize: 14, fontWeight: 'bold', color: '#666' }}
          tabBarActiveTextStyle={{ fontSize: 16, color: '#333' }}
          underlineStyle={{ width: 10 }}
        />
      </Example>
      <Example title={`PagedTabView, page ${page}`} height={120}>
        <PagedTabView tabs={many} page={page} onChangeTab={setPage} tabStyle={{ paddingHorizontal: 10 }} />
      </Example>
      <Example title="dots in place of the bar" height={90}>
        <PagedTabView
          tabs={few}
          showTabBar={false}
          showDot
          dotControlPageEnable
          activeDotStyle={{ backgroundColor: 'red' }}
        />
      </Example>
      <Example title="TextTabBar">
        <TextTabBar tabLabels={few.map(tab => tab.title)} defaultSelectedIndex={1} onSelectedChanged={() => {}} />
      </Example>
      <Example title="SegmentedControl">
        <SegmentedControl
          values={few.map(tab => tab.title)}
          selectedIndex={0}
          tintColor="#4299f7"
          style={{ padding: 10 }}
          itemStyle={{ width: 110, height: 30 }}
        />
      </Example>
    </ScrollView>
  );
}
