/*
 * Draws a bar that looks like a text field but takes no typing: a press on the field runs
 * `onPressSearch`, which navigates to `home_search` unless the caller passes something else. The
 * hint inside it is loaded for the `scene` in the user's state, and `observer` lets the bar follow
 * changes of that observable state. `rightElement` stands beside the touchable, not in it, so a
 * press there doesn't open the search.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { isIOS } from '#/core/platform';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { getSearchPlaceholder } from '#/data/configuration/queries';
import { I18n } from '#/i18n/I18n';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';

const openSearch = () => NavigationService.navigate({ routeName: 'home_search' });

/** Looks like a search field and opens the search. */
export const HomeSearchBar = observer(
  ({
    rightElement,
    onPressSearch = openSearch,
    style,
  }: {
    rightElement?: ReactNode;
    onPressSearch?: () => void;
    style?: StyleProp<ViewStyle>;
  }) => {
    const { scene } = useAppState().userState;
    // The scene is an argument of the query, so the hint belongs to that scene. If `value` is
    // undefined, the text is merely empty and the field keeps its size, since `styles.field` fixes
    // the height.
    const placeholder = useLoad(getSearchPlaceholder, { scenario: scene }).value;

    return (
      <View style={[styles.bar, style]}>
        <QvTouchableWithoutFeedback
          accessibilityRole="search"
          accessibilityLabel={I18n.t.overall_search_tip}
          onPress={onPressSearch}
        >
          <View style={styles.field}>
            <Icon name="search" size={18} color={Colors.text_lv3} />
            <Text style={styles.placeholder} numberOfLines={1}>
              {placeholder}
            </Text>
          </View>
        </QvTouchableWithoutFeedback>
        {rightElement}
      </View>
    );
  },
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: isIOS ? 44 : 48,
    paddingHorizontal: 16,
    backgroundColor: '#fff',
  },
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 36,
    paddingHorizontal: 12,
    borderRadius: 18,
    backgroundColor: 'rgba(217, 221, 225, 0.4)',
  },
  placeholder: { ...texts.text, flex: 1, color: Colors.text_lv2 },
});
