import { type ReactElement, type ReactNode, useState } from 'react';
import { Alert, Keyboard, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { isAndroid, STATUSBAR_HEIGHT } from '#/core/platform';
import { screen } from '#/core/screen';
import type { Institute } from '#/data/content/institute/Institute';
import { searchSchools } from '#/data/content/institute/institutes';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableHighlight } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { BaseFlatList } from '#/widgets/lists/BaseFlatList';
import { BottomSheet } from '#/widgets/pickers/BottomSheet';
import { SearchTextInput } from '#/widgets/search/SearchTextInput';

export interface Found {
  key: string;
  name: string;
}

type Search = { q: string; offset: number; size: number };

/** Finds schools. */
export const schools =
  (
    where: { institute_kind?: 'institute' | 'high_school' | ''; country?: string },
    nameOf = ({ name }: Institute) => name,
  ) =>
  async (search: Search): Promise<Found[]> =>
    (await searchSchools({ ...search, ...where })).map(school => ({ key: school.slug, name: nameOf(school) }));

interface Props {
  /** Finds what has a name like the typed one. */
  request: (search: Search) => Promise<Found[]>;
  modalTitle?: string;
  modalInputPlaceholder?: string;
  /** What the user opens the sheet with. */
  renderContent: (open: () => void) => ReactNode;
  /** Stands there when nothing has the typed name; without it the user learns just that. */
  renderEmpty?: (q: string, close: () => void) => ReactElement;
  /** Then the typed school counts, too, without a key. */
  canAdd?: boolean;
  /** Asks the user once more before the choice counts. */
  selectConfirm?: (found: Found) => string;
  onChange: (found: Found) => void;
}

/** Something to press, and the sheet that it opens: there the user finds a school, say, by its name. */
export function SearchListModal({
  request,
  modalTitle = '搜索学校',
  modalInputPlaceholder = '搜索学校',
  renderContent,
  renderEmpty,
  canAdd,
  selectConfirm,
  onChange,
}: Props) {
  const [isOpen, setOpen] = useState(false);
  const [q, setQ] = useState('');

  const close = () => {
    setOpen(false);
    setQ('');
  };
  const choose = (found: Found) => {
    onChange(found);
    close();
  };
  /** The usual answer to a search without results. */
  const nothing = (
    <Text style={styles.empty}>
      暂无搜索结果
      {canAdd && (
        <>
          ，
          <Text accessibilityRole="button" onPress={() => choose({ key: '', name: q })} style={styles.add}>
            添加此学校
          </Text>
        </>
      )}
    </Text>
  );
  const press = (found: Found) => {
    Keyboard.dismiss();
    if (!selectConfirm) return choose(found);
    Alert.alert(selectConfirm(found), undefined, [
      { text: '取消', style: 'cancel' },
      { text: '确定', onPress: () => choose(found) },
    ]);
  };

  return (
    <>
      {renderContent(() => setOpen(true))}
      <BottomSheet visible={isOpen} title={modalTitle} onClose={close} style={styles.sheet}>
        <View style={styles.search}>
          <Icon name="search" size={16} color={Colors.text_lv3} />
          <SearchTextInput
            autoFocus
            wait={250}
            withBlanks
            placeholder={modalInputPlaceholder}
            placeholderTextColor={Colors.text_low}
            onInputChange={text => setQ(text.trim())}
            style={styles.input}
          />
        </View>
        {q !== '' && (
          <BaseFlatList
            request={request}
            variables={{ q }}
            keyExtractor={({ key }) => key}
            ListEmptyComponent={renderEmpty?.(q, close) ?? nothing}
            renderItem={({ item }) => (
              <QvTouchableHighlight underlayColor={Colors.tapEffectColor} onPress={() => press(item)}>
                <Text style={styles.row}>{item.name}</Text>
              </QvTouchableHighlight>
            )}
          />
        )}
      </BottomSheet>
    </>
  );
}

const styles = StyleSheet.create({
  // Android's keyboard leaves too little of a lower sheet.
  sheet: isAndroid
    ? {
        height: screen.height,
        maxHeight: '100%',
        paddingTop: STATUSBAR_HEIGHT,
        borderTopLeftRadius: 0,
        borderTopRightRadius: 0,
      }
    : { height: 0.7 * screen.height },
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 44,
    marginHorizontal: 15,
    borderBottomWidth: 1,
    borderColor: Colors.separatorGray,
  },
  input: { marginLeft: 8, fontSize: 14 },
  row: { ...texts.text, padding: 15 },
  empty: { ...texts.text, padding: 30, textAlign: 'center' },
  add: { color: Colors.themeRed },
});
