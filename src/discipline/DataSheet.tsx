import { type ComponentRef, createContext, type ReactNode, useCallback, useContext, useRef, useState } from 'react';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { useTabView } from '#/core/usePageView';
import { I18n, type MessageKey } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { measureLayout } from '#/widgets/frame/measure';
import { pageEdge, sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { imageSource } from '#/widgets/pictures/imageSource';
import { TextTabBar } from '#/widgets/tabs/TextTabBar';

type Drawn = ComponentRef<typeof View>;

const FoldBack = createContext<(list: Drawn | null) => void>(() => {});

/** For a long list or text of a sheet: when the user folds it, the page jumps back to it. */
export const useFoldBack = () => useContext(FoldBack);

interface Part {
  key: string;
  title: MessageKey;
  /** Its page view. */
  view: string;
  content: ReactNode;
}

interface Props {
  header: ReactNode;
  parts: Part[];
  /** The part that shows at first; without a known key the first one. */
  defaultPart?: string;
  /** `false`: the first showing counts for no page view. */
  reportsFirst?: boolean;
}

/** What is known of a record, in parts under tabs that stay at the top. */
export function DataSheet({ header, parts, defaultPart, reportsFirst }: Props) {
  const [chosen, choose] = useState(defaultPart);
  const shown = parts.find(({ key }) => key === chosen) ?? parts[0]!;
  useTabView(shown.view, { first: reportsFirst });

  const scroll = useRef<ComponentRef<typeof ScrollView>>(null);
  const page = useRef<Drawn>(null);
  const offset = useRef(0);
  const [top, setTop] = useState(0);
  const [height, setHeight] = useState(0);

  function press(index: number) {
    choose(parts[index]!.key);
    if (top > 0 && offset.current >= top) scroll.current?.scrollTo({ y: top, animated: false });
  }
  const foldBack = useCallback(async (list: Drawn | null) => {
    const place = await measureLayout(list, page.current, false);
    if (place.height > 0) scroll.current?.scrollTo({ y: place.y, animated: false });
  }, []);

  return (
    <ScrollView
      ref={scroll}
      style={sharedStyles.ground}
      // So that the tabs can stay at the top over a short part.
      contentContainerStyle={[styles.content, { minHeight: top + height }]}
      stickyHeaderIndices={[1]}
      overScrollMode="never"
      scrollIndicatorInsets={{ right: 0.1 }}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => {
        offset.current = nativeEvent.contentOffset.y;
      }}
      onLayout={({ nativeEvent: { layout } }) => setHeight(layout.height || height)}
    >
      <View onLayout={({ nativeEvent: { layout } }) => setTop(layout.height || top)}>
        {header}
        <View style={sharedStyles.separator} />
      </View>
      <View>
        <TextTabBar
          // The bar keeps its own choice, which another row of tabs would shift.
          key={parts.length}
          tabLabels={parts.map(({ title }) => I18n.t[title])}
          defaultSelectedIndex={parts.indexOf(shown)}
          onSelectedChanged={press}
        />
        <View style={sharedStyles.separator} />
      </View>
      <FoldBack value={foldBack}>
        <View key={shown.key} ref={page}>
          {shown.content}
        </View>
      </FoldBack>
    </ScrollView>
  );
}

interface HeaderProps {
  icon: string;
  name: string;
  note?: string;
  /** A control at the right. */
  children?: ReactNode;
}

/** What a sheet is about. */
export const SheetHeader = ({ icon, name, note, children }: HeaderProps) => (
  <View style={styles.header}>
    <Image source={imageSource(icon || 'default_logo')} defaultSource={picture('default_logo')} style={styles.icon} />
    <View style={styles.words}>
      <Text style={styles.name} numberOfLines={1}>
        {name}
      </Text>
      {!!note && (
        <Text style={styles.note} numberOfLines={1}>
          {note}
        </Text>
      )}
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  content: { paddingBottom: 80 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 80,
    paddingHorizontal: pageEdge,
    backgroundColor: '#fff',
  },
  icon: { width: 50, height: 50 },
  words: { flex: 1, gap: 4 },
  name: texts.sectionTitle,
  note: { ...texts.text, color: Colors.text_lv3 },
});
