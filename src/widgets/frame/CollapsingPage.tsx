import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Colors } from '#/core/colors';
import { STATUSBAR_HEIGHT } from '#/core/platform';
import { BackItem } from './barItems';
import { NavigationView } from './NavigationView';

interface Props {
  title: string;
  /** How far the page scrolls before the bar covers it; absent as long as there is nothing that may lie under the bar. */
  coverHeight?: number;
  right: (isCollapsed: boolean) => ReactNode;
  children: ReactNode;
}

/** A page that begins with a picture: the bar over it is clear until the picture has been scrolled away. */
export function CollapsingPage({ title, coverHeight, right, children }: Props) {
  const [isPast, setPast] = useState(false);
  const isCollapsed = coverHeight === undefined || isPast;
  return (
    <NavigationView
      title={isCollapsed ? title : undefined}
      left={<BackItem tintColor={isCollapsed ? undefined : '#fff'} />}
      right={right(isCollapsed)}
      barStyle={isCollapsed ? 'dark-content' : 'light-content'}
      headerStyle={[styles.bar, !isCollapsed && styles.clear]}
      options={{ shadow: isCollapsed }}
    >
      <ScrollView
        style={coverHeight !== undefined && styles.page}
        contentContainerStyle={coverHeight === undefined && styles.below}
        scrollEventThrottle={16}
        scrollIndicatorInsets={{ right: 0.1 }}
        onScroll={({ nativeEvent }) => setPast(nativeEvent.contentOffset.y > (coverHeight ?? 0))}
      >
        {children}
      </ScrollView>
    </NavigationView>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, right: 0 },
  clear: { backgroundColor: 'transparent' },
  below: { flexGrow: 1, paddingTop: 44 + STATUSBAR_HEIGHT },
  page: { backgroundColor: Colors.ground },
});
