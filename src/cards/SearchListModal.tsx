import { type ReactElement, type ReactNode, useState } from 'react';
import { Alert, Keyboard, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { isAndroid, STATUSBAR_HEIGHT } from '#/core/platform';
import { screen } from '#/core/screen';
import { searchSchools } from '#/data/content/institute/institutes';
import { QvTouchableHighlight } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { BaseFlatList } from '#/widgets/lists/BaseFlatList';
import { BottomSheet } from '#/widgets/pickers/BottomSheet';
import { SearchTextInput } from '#/widgets/search/SearchTextInput';

export interface School {
  name: string;
  slug: string;
}

interface Props {
  kind: 'institute' | 'high_school';
  modalTitle?: string;
  modalInputPlaceholder?: string;
  /** What the user opens the sheet with. */
  renderContent: (open: () => void) => ReactNode;
  /** Stands there when no school has the typed name. */
  renderEmpty: (q: string, close: () => void) => ReactElement;
  /** Asks the user once more before the choice counts. */
  selectConfirm?: (school: School) => string;
  onChange: (school: School) => void;
  onlyShowChineseName?: boolean;
}

/** Something to press, and the sheet that it opens: there the user finds a school by its name. */
export function SearchListModal({
  kind,
  modalTitle = '搜索学校',
  modalInputPlaceholder = '搜索学校',
  renderContent,
  renderEmpty,
  selectConfirm,
  onChange,
  onlyShowChineseName,
}: Props) {
  const [isOpen, setOpen] = useState(false);
  const [q, setQ] = useState('');

  const close = () => {
    setOpen(false);
    setQ('');
  };
  const choose = (school: School) => {
    onChange(school);
    close();
  };
  const press = (school: School) => {
    Keyboard.dismiss();
    if (!selectConfirm) return choose(school);
    Alert.alert(selectConfirm(school), undefined, [
      { text: '取消', style: 'cancel' },
      { text: '确定', onPress: () => choose(school) },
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
            placeholderTextColor="#ccc"
            onInputChange={text => setQ(text.trim())}
            style={styles.input}
          />
        </View>
        {q !== '' && (
          <BaseFlatList
            request={searchSchools}
            variables={{ q, institute_kind: kind }}
            keyExtractor={({ slug }) => slug}
            ListEmptyComponent={renderEmpty(q, close)}
            renderItem={({ item: { slug, cnName, name: localName } }) => {
              const name = onlyShowChineseName ? cnName : localName;
              return (
                <QvTouchableHighlight underlayColor={Colors.tapEffectColor} onPress={() => press({ slug, name })}>
                  <Text style={styles.school}>{name}</Text>
                </QvTouchableHighlight>
              );
            }}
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
  school: { padding: 15, fontSize: 14, color: Colors.text_lv1 },
});
