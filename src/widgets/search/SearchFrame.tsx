import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { I18n } from '#/i18n/I18n';
import { TextButton } from '#/widgets/buttons/TextButton';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge } from '#/widgets/frame/sharedStyles';
import { SearchBar } from './SearchBar';

/** The frame of a search that runs when the user submits it: the field with a way out beside it, over the rest. */
export const SearchFrame = ({ children, ...field }: ComponentProps<typeof SearchBar> & { children: ReactNode }) => (
  <NavigationView
    left={null}
    options={{ shadow: false }}
    center={
      <View style={styles.bar}>
        <SearchBar autoFocus {...field} />
        <TextButton
          title={I18n.t.cancel}
          size={16}
          color={Colors.text_lv1}
          onPress={() => NavigationService.goBack()}
        />
      </View>
    }
  >
    {children}
  </NavigationView>
);

const styles = StyleSheet.create({
  bar: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', paddingRight: pageEdge },
});
