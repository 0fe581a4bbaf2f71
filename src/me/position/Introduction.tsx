/*
 * Shows three pages to swipe through, each with a picture, a title and a text. The pager reports
 * the current page to `page`, which hides the dots on the last one, where the button stands
 * instead. That button opens the position route again with another kind, and so the first
 * question.
 */
import { useState } from 'react';
import { Image, StatusBar, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { BOTTOM_INSET, STATUSBAR_HEIGHT } from '#/core/platform';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { Button } from '#/widgets/buttons/buttons';
import { texts } from '#/widgets/frame/sharedStyles';
import { PagedTabView } from '#/widgets/tabs/PagedTabView';

/**
 * With `as const` each number keeps its literal type, so the picture names and message keys built
 * from it are checked by the compiler.
 */
const numbers = [1, 2, 3] as const;
/**
 * The index of the last page, 2 here. It is also the number of neighbours to prerender, enough to
 * reach from the first page to the last.
 */
const last = numbers.length - 1;

/** What the app offers, in three pages; the last one leads to the questions. */
export function Introduction({ step }: { step?: 'stage' | 'grade' }) {
  const [page, setPage] = useState(0);

  // The kind "basic" makes `Position` show the question and not this introduction again. Without a
  // `step` the question falls back to "stage".
  const begin = () => NavigationService.navigate({ routeName: 'position', params: { kind: 'basic', step } });
  const pages = numbers.map((number, index) => ({
    key: String(number),
    title: '',
    // The footer has a fixed height and stands on each page, also when empty, so the button on the
    // last page adds no height.
    render: () => (
      <View style={styles.page}>
        <Image source={picture(`first_img_${number}`)} style={styles.picture} resizeMode="contain" />
        <Text style={styles.title}>{I18n.t[`first_basic_title_${number}`]}</Text>
        <Text style={styles.text}>{I18n.t[`first_basic_text_${number}`]}</Text>
        <View style={styles.footer}>{index === last && <Button text={I18n.t.begin_now} onClick={begin} />}</View>
      </View>
    ),
  }));

  return (
    <View style={styles.frame}>
      <StatusBar barStyle="dark-content" />
      <PagedTabView
        tabs={pages}
        prerenderingSiblingsNumber={last}
        onChangeTab={setPage}
        showTabBar={false}
        showDot={page !== last}
        activeDotStyle={styles.activeDot}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, backgroundColor: '#fff', paddingTop: STATUSBAR_HEIGHT, paddingBottom: BOTTOM_INSET },
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 20 },
  picture: { width: 320, height: 400, flexShrink: 1 },
  title: { ...texts.figure, marginTop: 20, fontWeight: 'bold', textAlign: 'center' },
  text: { ...texts.rowTitle, marginTop: 12, color: Colors.text_lv2, textAlign: 'center' },
  footer: { height: 44, marginTop: 36, marginBottom: 36 },
  activeDot: { backgroundColor: Colors.themeRed },
});
