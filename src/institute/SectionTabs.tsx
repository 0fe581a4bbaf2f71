import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { Colors } from '#/core/colors';
import { CustomScrollableTabView } from '#/widgets/tabs/CustomScrollableTabView';

/** The tabs of pages about an institute. */
export const SectionTabs = (props: ComponentProps<typeof CustomScrollableTabView>) => (
  <CustomScrollableTabView
    {...props}
    tabsStyle={styles.bar}
    tabStyle={styles.tab}
    tabBarTextStyle={styles.title}
    tabBarActiveTextStyle={styles.activeTitle}
    underlineStyle={styles.underline}
  />
);

const styles = StyleSheet.create({
  bar: { height: 42 },
  // Four Chinese titles stand side by side on small phones, too.
  tab: { paddingHorizontal: 6 },
  title: { fontSize: 16, fontWeight: 'bold', color: '#333' },
  activeTitle: { fontSize: 18, color: Colors.themeRed },
  underline: { width: 10 },
});
