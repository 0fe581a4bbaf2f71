/*
 * Gives the scrollable tab view one common look and passes the caller's props through. The props
 * are spread first, so the styles named after them win over any that a caller sets.
 */
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { Colors } from '#/core/colors';
import { I18n } from '#/i18n/I18n';
import { texts } from '#/widgets/frame/sharedStyles';
import { CustomScrollableTabView } from '#/widgets/tabs/CustomScrollableTabView';

/** The tabs of pages about an institute. */
export const SectionTabs = (props: ComponentProps<typeof CustomScrollableTabView>) => (
  <CustomScrollableTabView
    {...props}
    tabsStyle={styles.bar}
    tabStyle={I18n.isChinese ? styles.narrowTab : styles.tab}
    tabBarTextStyle={styles.title}
    tabBarActiveTextStyle={styles.activeTitle}
    underlineStyle={styles.underline}
  />
);

/**
 * With 6 instead of 12 on either side, a narrow tab saves 12, which makes 48 over four tabs.
 */
const styles = StyleSheet.create({
  bar: { height: 42 },
  tab: { paddingHorizontal: 12 },
  // Four Chinese titles stand side by side on small phones, too.
  narrowTab: { paddingHorizontal: 6 },
  title: texts.sectionTitle,
  activeTitle: { fontSize: 18, color: Colors.themeRed },
  underline: { width: 10 },
});
