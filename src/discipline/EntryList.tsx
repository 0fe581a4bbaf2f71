/*
 * Shows one level of a catalogue as a list of tappable rows. Entries without a key or a name are
 * left out first, and if none remain the empty view takes their place. A tap hands the whole entry
 * to the caller, who decides where it leads.
 */
import { FlatList, Image, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { picture } from '#/images/picture';
import { pageEdge, sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableHighlight } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { EndeavorEmptyView } from '#/widgets/lists/emptyViews';
import { imageSource } from '#/widgets/pictures/imageSource';

interface Entry {
  /**
   * Must be unique within the list, which tells its rows apart by it.
   */
  key: string;
  name: string;
}

interface Props<T> {
  /**
   * Shown in the order given.
   */
  entries: T[];
  /** A name among the app's pictures or an address; without it the rows are bare. */
  iconOf?: (entry: T) => string | null;
  /**
   * Gets the entry with all the fields of the caller's own type, not just key and name.
   */
  onPress: (entry: T) => void;
  emptyText?: string;
}

/** A level of a catalogue: each row leads further down. */
export const EntryList = <T extends Entry>({ entries, iconOf, onPress, emptyText }: Props<T>) => (
  <FlatList
    contentInsetAdjustmentBehavior="automatic"
    data={entries.filter(({ key, name }) => key && name)}
    keyExtractor={({ key }) => key}
    ItemSeparatorComponent={Separator}
    ListEmptyComponent={EndeavorEmptyView(emptyText)}
    renderItem={({ item }) => (
      <QvTouchableHighlight
        accessibilityRole="link"
        accessibilityLabel={item.name}
        underlayColor={Colors.tapEffectColor}
        onPress={() => onPress(item)}
      >
        <View style={styles.row}>
          {iconOf && (
            <Image
              source={imageSource(iconOf(item) || 'default_logo')}
              defaultSource={picture('default_logo')}
              style={styles.icon}
            />
          )}
          <Text style={styles.name} numberOfLines={1}>
            {item.name}
          </Text>
          <Icon name="angle-right" size={20} color={Colors.text_lv3} />
        </View>
      </QvTouchableHighlight>
    )}
  />
);

/**
 * May stand below the list that uses it, since that reads it only when it renders.
 */
const Separator = () => <View style={[sharedStyles.separator, styles.separator]} />;

/**
 * The separator is indented by the same edge as the row's content, so its line starts beneath the
 * icon or, in bare rows, the name.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    height: 60,
    paddingHorizontal: pageEdge,
    backgroundColor: '#fff',
  },
  icon: { width: 40, height: 40 },
  name: { ...texts.rowTitle, flex: 1 },
  separator: { marginLeft: pageEdge },
});
