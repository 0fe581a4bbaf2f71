/*
 * Gathers navigation bars, tabs, pictures, an overlay and the states of a loaded value into one
 * table of named pages, which Frame hands to Pages. Each entry is a function, so its elements are
 * made only when the page is asked for. The queriers behind the last four pages are different:
 * they are created and loaded once, when the module is evaluated, and every rendering of those
 * pages reads the same ones.
 */
import { type ReactNode, useState } from 'react';
import { Image, ScrollView, Text, View } from 'react-native';
import { Querier } from '#/core/Querier';
import { picture } from '#/images/picture';
import { Item, LeftItem, RightItem } from '#/widgets/frame/barItems';
import { Loaded } from '#/widgets/frame/Loaded';
import { LoadingOverlay } from '#/widgets/frame/LoadingOverlay';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { ProportionalImage } from '#/widgets/frame/ProportionalImage';
import { QvTabNavigator, QvTabNavigatorItem } from '#/widgets/frame/QvTabNavigator';
import { ShareItem } from '#/widgets/frame/ShareItem';
import { sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { Pages } from '../Pages';

/**
 * Filler rows, numbered from 1. The index can serve as the key because rows are never reordered,
 * inserted or removed.
 */
const lorem = (lines: number) =>
  Array.from({ length: lines }, (_, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the lines never move
    <Text key={index} style={[texts.rowTitle, { padding: 12 }]}>
      {index + 1}. 海外大学申请 · Applying to universities abroad
    </Text>
  ));

/**
 * One element used both in twoItems and in the "Busy" bar. React elements are immutable
 * descriptions, so each place still mounts its own instance.
 */
const share = (
  <ShareItem icon="share-square-o" content={{ title: 'Offer', text: 'Offer', link: 'https://site.test/' }} />
);
const twoItems = (
  <View style={{ flexDirection: 'row' }}>
    <RightItem titleContent={{ iconName: 'search', label: 'Search' }} handler={() => {}} />
    {share}
  </View>
);

/**
 * A ScrollView gives its children no bounded height to fill, so each bar gets a fixed 130. The
 * border counts towards it, which leaves 118 for the content.
 */
const Box = ({ children }: { children: ReactNode }) => (
  <View style={{ height: 130, borderBottomWidth: 12, borderColor: '#cdd' }}>{children}</View>
);

/**
 * Runs through the bar's variants: plain, overlong title, own centre, loading and hidden header.
 * left={null} differs from leaving left out, since a default value replaces undefined but not
 * null.
 */
const Bars = () => (
  <ScrollView>
    <Box>
      <NavigationView title="设置 Settings" right={<RightItem titleContent={{ title: '保存' }} handler={() => {}} />} />
    </Box>
    <Box>
      <NavigationView
        title="A title that is far too long for the bar of a phone"
        right={twoItems}
        options={{ shadow: false }}
      />
    </Box>
    <Box>
      <NavigationView
        left={null}
        center={<Text style={{ backgroundColor: '#eef', padding: 8, alignSelf: 'stretch' }}>Search field</Text>}
      />
    </Box>
    <Box>
      <NavigationView title="Busy" loading right={share}>
        {lorem(1)}
      </NavigationView>
    </Box>
    <Box>
      <NavigationView options={{ headerVisible: false }}>{lorem(2)}</NavigationView>
    </Box>
    <View style={{ flexDirection: 'row', flexWrap: 'wrap' }}>
      <LeftItem titleContent={{ title: 'Left' }} handler={() => {}} />
      <Item titleContent={{ title: 'Off' }} enable={false} handler={() => {}} />
      <Item titleContent={{ iconName: 'search', label: 'Search' }} handler={() => {}} />
      <Item titleContent={{ iconName: 'search', label: 'Search' }} enable={false} handler={() => {}} />
      <RightItem titleContent={{ title: 'Own' }} titleELement={<Text>Own</Text>} handler={() => {}} />
    </View>
  </ScrollView>
);

/**
 * Starts the load straight away and returns the querier itself, so a page can show it at whatever
 * stage it has reached. The comma in <T,> keeps the parser from reading the type parameter as a
 * JSX tag.
 */
const querier = <T,>(answer: () => Promise<T>) => {
  const made = new Querier(answer);
  made.load(undefined);
  return made;
};
/**
 * One querier for each outcome: a promise that never settles, a rejection, a null answer and a
 * string. The keys become page names and titles further down, so a new entry here adds a page by
 * itself.
 */
const states = {
  Waiting: querier(() => new Promise<string>(() => {})),
  Failed: querier<string>(() => Promise.reject(new Error('No connection'))),
  Missing: querier(async () => null),
  There: querier(async () => 'The value'),
};

/**
 * The markup has quotes, spaces and angle brackets, so it goes through encodeURIComponent before
 * it joins the data URI. Its size is 600 by 400, and the page sets only a width of 300; in
 * proportion that makes a height of 200.
 */
const drawing = `<svg xmlns="http://www.w3.org/2000/svg" width="600" height="400" style="background:teal"/>`;

const Pictures = () => (
  <ScrollView contentContainerStyle={{ gap: 10, padding: 10 }}>
    <ProportionalImage
      source={{
        uri: `data:image/svg+xml,${encodeURIComponent(drawing)}`,
      }}
      style={{ width: 300 }}
    />
    {Object.entries(sharedStyles).map(([name, style]) => (
      <View key={name} style={{ padding: 6 }}>
        <Text style={style}>{name}</Text>
      </View>
    ))}
  </ScrollView>
);

/**
 * The selected key is the only state, and a press on an item replaces it. Each key also builds two
 * picture names, such as bt_home and bt_home_highlighted, so renaming a key means renaming its
 * pictures. Object.entries widens keys to string, hence the casts. For tabs other than profile
 * renderBadge returns false, which React draws as nothing.
 */
function Tabs() {
  const [tab, setTab] = useState('home');
  const tabs = { home: 'Home', toolbox: 'Tools', community: 'Community', profile: 'Me' } as const;
  return (
    <QvTabNavigator>
      {Object.entries(tabs).map(([key, title]) => (
        <QvTabNavigatorItem
          key={key}
          title={title}
          selected={tab === key}
          onPress={() => setTab(key)}
          renderIcon={() => (
            <Image source={picture(`bt_${key as keyof typeof tabs}`)} style={{ width: 24, height: 24 }} />
          )}
          renderSelectedIcon={() => (
            <Image source={picture(`bt_${key as keyof typeof tabs}_highlighted`)} style={{ width: 24, height: 24 }} />
          )}
          renderBadge={() =>
            key === 'profile' && <View style={{ width: 8, height: 8, borderRadius: 4, backgroundColor: '#333' }} />
          }
        >
          <NavigationView left={null} title={title} scrollEnabled>
            {lorem(30)}
          </NavigationView>
        </QvTabNavigatorItem>
      ))}
    </QvTabNavigator>
  );
}

/**
 * The state pages are spread in last, so a state named like an earlier page, say "Tabs", would
 * silently replace it.
 */
const pages: Record<string, () => ReactNode> = {
  Bars: () => <Bars />,
  Scrolling: () => (
    <NavigationView left={null} title="Scrolling" scrollEnabled>
      {lorem(30)}
    </NavigationView>
  ),
  Tabs: () => <Tabs />,
  Pictures: () => <Pictures />,
  Overlay: () => <LoadingOverlay visible textContent="Sending" />,
  ...Object.fromEntries(
    Object.entries(states).map(([name, state]) => [
      name,
      () => (
        <NavigationView title={name}>
          <Loaded<string | null> from={state}>{value => <Text>{value}</Text>}</Loaded>
        </NavigationView>
      ),
    ]),
  ),
};

export const Frame = () => <Pages pages={pages} />;
