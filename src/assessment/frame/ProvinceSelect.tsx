/*
 * Lists the provinces and reports the one that is tapped to its caller, either with a title bar
 * around the list or as the bare list. Both forms share one choice handler, so an excluded
 * province is treated alike in each.
 */
import { FlatList, StyleSheet, Text } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { provinces } from '#/data/content/regions';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableHighlight } from '#/widgets/frame/touchables';

interface Chosen {
  province: string;
  key: string;
}

interface Props {
  onProvinceSelected?: (province: Chosen) => void;
  /** These only call `whenSelectExcludedProvince`. */
  excludedProvinceKeys?: string[];
  whenSelectExcludedProvince?: (province: Chosen) => void;
}

/** All provinces; a choice closes the page. */
export const ProvinceSelect = ({ name, ...list }: Props & { name: string }) => (
  <NavigationView title={name}>
    <ProvinceSelectWithoutNavBar {...list} />
  </NavigationView>
);

/**
 * Needs a screen of its own even without the bar, because an accepted choice goes back one page.
 * With no `excludedProvinceKeys` the empty default lets every province through.
 */
export function ProvinceSelectWithoutNavBar({
  onProvinceSelected,
  excludedProvinceKeys = [],
  whenSelectExcludedProvince,
}: Props) {
  // An excluded key returns before `goBack`, so the list stays open for another try, even if no
  // `whenSelectExcludedProvince` was given. Otherwise the caller hears of the province before the
  // page closes.
  function choose(province: Chosen) {
    if (excludedProvinceKeys.includes(province.key)) return whenSelectExcludedProvince?.(province);
    onProvinceSelected?.(province);
    NavigationService.goBack();
  }
  return (
    <FlatList
      data={provinces}
      contentInsetAdjustmentBehavior="automatic"
      keyExtractor={({ key }) => key}
      renderItem={({ item: { key, name } }) => (
        <QvTouchableHighlight
          accessibilityRole="button"
          underlayColor={Colors.tapEffectColor}
          onPress={() => choose({ province: name, key })}
          style={styles.row}
        >
          <Text style={texts.rowTitle}>{name}</Text>
        </QvTouchableHighlight>
      )}
    />
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: 15, paddingHorizontal: 10, borderBottomWidth: 1, borderColor: Colors.separatorGray },
});
