import type { ComponentProps, ReactNode, Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '#/core/colors';
import { testLabel } from '#/core/platform';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { type SearchInput, SearchTextInput } from './SearchTextInput';

interface Props extends Omit<ComponentProps<typeof SearchTextInput>, 'ref' | 'style'> {
  /** Without it there is no way back in the bar. */
  onBack?: () => void;
  inputRef?: Ref<SearchInput>;
  /** Stands at the end of the bar. */
  right?: ReactNode;
}

/** The bar of a search page: the way back, and a search field over a line. */
export const SearchNavBar = ({ onBack, inputRef, right, ...field }: Props) => (
  <View style={styles.bar}>
    {onBack && (
      <QvTouchableOpacity {...testLabel('test_left_nav_button')} onPress={onBack}>
        <Icon name="angle-left" size={25} color="black" style={styles.back} />
      </QvTouchableOpacity>
    )}
    <View style={[styles.search, !onBack && { marginLeft: 15 }]}>
      <Icon name="search" size={18} color="black" />
      <SearchTextInput
        autoFocus
        placeholderTextColor={Colors.text_low}
        {...field}
        ref={inputRef}
        style={styles.field}
      />
    </View>
    {right}
  </View>
);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', height: 44, backgroundColor: '#fff' },
  back: { marginHorizontal: 15 },
  search: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: 32,
    marginRight: 15,
    borderBottomWidth: 1,
    borderBottomColor: Colors.text_lv3,
  },
  field: { marginLeft: 5, fontSize: 14 },
});
