/*
 * Shows the list widgets against a simulated server: search answers with numbered rows after a
 * delay, and the word it is given decides whether it succeeds, fails or finds nothing. Paged
 * drives one list through its ref, Filters turns chosen filter keys into that word, and the
 * remaining pages show foldable sections and empty or error views. The counters requests and loads
 * live at module level, so they outlast a page and keep counting when it is opened again.
 */
import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { BaseFlatList, type BaseFlatListRef } from '#/widgets/lists/BaseFlatList';
import {
  EmptyContentView,
  EnableGPSTipView,
  EndeavorEmptyView,
  NetworkErrorRetryView,
  NetworkErrorView,
  NoSearchResultEmptyView,
  SearchTipEmptyView,
} from '#/widgets/lists/emptyViews';
import { FilteredList } from '#/widgets/lists/FilteredList';
import { FoldableList } from '#/widgets/lists/FoldableList';
import { FoldableSectionHeader } from '#/widgets/lists/FoldableSectionHeader';
import { PoorNetworkView } from '#/widgets/lists/PoorNetworkView';
import { SectionCard } from '#/widgets/lists/SectionCard';
import { Pages } from '../Pages';

const line = (text: string) => <Text style={{ padding: 16, fontSize: 16 }}>{text}</Text>;

/**
 * Counts the requests of all lists together, so which "Poor" request fails depends on what ran
 * before. From a fresh start the first succeeds and the second fails; after one request by another
 * page, the first "Poor" request is number 2 and fails.
 */
let requests = 0;

/** 1,000 rows, a page of 20 after another. Of "Poor" every second request fails. */
const search = async ({ word, offset, size }: { word: string; offset: number; size: number }) => {
  await new Promise(resolve => setTimeout(resolve, 400));
  // Counted after the wait and tested with no await in between, so two overlapping requests can't
  // see each other's number.
  requests += 1;
  if (word === 'fail' || (word === 'Poor' && requests % 2 === 0)) throw new Error('No connection');
  // Rows are numbered from offset + 1: offset 20 with size 20 gives "Row 21" to "Row 40". Near the
  // end the page shrinks, so offset 990 gives 10 rows and offset 1000 an empty array.
  return Array.from(
    { length: word === 'none' ? 0 : Math.min(size, 1000 - offset) },
    (_, at) => `${word} ${offset + at + 1}`,
  );
};

/** Rows under headings: each label comes on every page. */
const byDay = {
  keyExtractor: (row: string) => row,
  // The number after the space picks the label, in runs of four: rows 1 to 3 are 今天, 4 to 7 昨天, 8
  // to 11 3天前, and 12 starts over with 今天. The search word must contain no space itself, or the
  // second piece would not be the number.
  section: (row: string) => ['今天', '昨天', '3天前'][Math.floor(Number.parseInt(row.split(' ')[1]!, 10) / 4) % 3]!,
  footer: line('Not among them?'),
};

function Paged({ word, size, ...rest }: { word: string; size?: number } & Partial<typeof byDay>) {
  const list = useRef<BaseFlatListRef<string>>(null);
  // Before the list is mounted the ref is null, and ?. turns a press into nothing. Remove drops
  // rows such as "Row 2" and "Row 12". Mark changes "Row 3" into "Row 3 ✓", which no longer ends
  // in 3, so a second press doesn't mark it twice.
  const actions = {
    Top: () => list.current?.scrollToTop(),
    Again: () => list.current?.refresh(),
    Renew: () => list.current?.renew(),
    Next: () => list.current?.refresh(false),
    Remove: () => list.current?.remove(row => row.endsWith('2')),
    Mark: () => list.current?.update(row => (row.endsWith('3') ? `${row} ✓` : row)),
  };
  return (
    <View style={{ flex: 1 }}>
      <View style={{ flexDirection: 'row', justifyContent: 'space-around', padding: 6 }}>
        {Object.entries(actions).map(([name, act]) => (
          <QvTouchableOpacity key={name} onPress={act}>
            <Text style={{ color: '#07f' }}>{name}</Text>
          </QvTouchableOpacity>
        ))}
      </View>
      <BaseFlatList
        ref={list}
        request={search}
        variables={{ word }}
        size={size}
        pullToRefresh
        renderItem={({ item }) => line(item)}
        ListHeaderComponent={line('Header')}
        {...rest}
      />
    </View>
  );
}

/**
 * The title doubles as the key, so titles must be unique within one list, and a chosen key can be
 * read directly as a search word.
 */
const leaves = (...titles: string[]) => titles.map(title => ({ title, key: title }));
const places = leaves('Anywhere', 'China', 'Abroad');

/**
 * Only the first call since the module was loaded fails; reopening the page later doesn't bring
 * the failure back.
 */
let loads = 0;

/** The first load of the options fails. */
async function getFilters() {
  await new Promise(resolve => setTimeout(resolve, 400));
  loads += 1;
  if (loads === 1) throw new Error('No connection');
  return {
    major: [...leaves('All majors'), { title: 'Sciences', key: '', next: leaves('Physics', 'Chemistry') }],
    places,
  };
}

/**
 * With atHand the filters are passed in directly and the place alone is the word. Otherwise they
 * come from getFilters and two keys are joined, so Chemistry and China give rows like "Chemistry,
 * China 1". useState stands before the early return because hooks must run in the same order on
 * every render.
 */
function Filters({ atHand }: { atHand?: boolean }) {
  const [answer, setAnswer] = useState('');
  const bar = { request: search, onChoose: (filter: string, title: string) => setAnswer(`${filter}: ${title}`) };
  const renderItem = ({ item }: { item: string }) => line(item);
  if (atHand) {
    return (
      <FilteredList {...bar} filters={{ places }} variables={keys => ({ word: keys.places })} renderItem={renderItem} />
    );
  }
  // The preset covers two cases: Physics sits one level down, under Sciences, and "unknown"
  // matches none of the keys in places. The last choice is passed as a child only once there is
  // one.
  return (
    <FilteredList
      {...bar}
      load={getFilters}
      preset={{ major: 'Physics', places: 'unknown' }}
      variables={({ major, places }) => ({ word: `${major}, ${places}` })}
      renderItem={renderItem}
    >
      {answer !== '' && line(answer)}
    </FilteredList>
  );
}

/**
 * Five headers made once, for a FoldableList that gets startIndex={2}. They are array elements, so
 * each needs its key.
 */
const rows = ['Oxford', 'Cambridge', '清华大学', '北京大学', 'MIT'].map(name => (
  <FoldableSectionHeader key={name} title={name} titleStyle={{ paddingVertical: 12 }} onPress={() => {}} />
));

const Sections = () => (
  <ScrollView style={{ backgroundColor: '#eee' }} contentContainerStyle={{ gap: 10 }}>
    <SectionCard title="Institutes" titleContainerStyle={{ padding: 15 }} style={{ paddingHorizontal: 15 }}>
      <FoldableList contents={rows} startIndex={2} />
    </SectionCard>
    <SectionCard style={{ paddingHorizontal: 15 }}>
      <FoldableSectionHeader title="Folded" titleStyle={{ paddingVertical: 12 }}>
        {line('Now it is open')}
      </FoldableSectionHeader>
      <FoldableSectionHeader
        leftContent={<Text>Own left side</Text>}
        rightContent={<Text>more</Text>}
        rightSelectedContent={<Text>less</Text>}
        isFolded={false}
      >
        {line('Open from the start')}
      </FoldableSectionHeader>
    </SectionCard>
  </ScrollView>
);

/**
 * The words "none", "fail" and "Poor" are the ones search treats specially; a different word
 * simply gives rows.
 */
const pages: Record<string, () => ReactNode> = {
  Paged: () => <Paged word="Row" />,
  Short: () => <Paged word="Row" size={4} />,
  // A size of 1000 fits all rows in the first answer, where "Short" needs 250 requests of 4.
  All: () => <Paged word="Row" size={1000} />,
  Days: () => <Paged word="Row" {...byDay} />,
  None: () => <Paged word="none" />,
  Failing: () => <Paged word="fail" />,
  Poor: () => <Paged word="Poor" />,
  Filters: () => <Filters />,
  'At hand': () => <Filters atHand />,
  Sections: () => <Sections />,
  // Two of these views are called as plain functions, so they run as part of this page's render
  // instead of as components of their own.
  Empty: () => (
    <ScrollView>
      <EmptyContentView />
      {EndeavorEmptyView()}
      <NoSearchResultEmptyView />
      {SearchTipEmptyView()}
    </ScrollView>
  ),
  Errors: () => (
    <ScrollView>
      <NetworkErrorRetryView />
      <NetworkErrorView />
    </ScrollView>
  ),
  GPS: () => <EnableGPSTipView />,
  Slow: () => <PoorNetworkView onSelect={() => {}} />,
};

export const Lists = () => <Pages pages={pages} />;
