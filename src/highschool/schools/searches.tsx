/*
 * Offers two searches for a high school by name: one opens the page of the school pressed, the
 * other hands the school to its caller. Both give SearchPage a function that receives the words
 * searched for and draws a list for them. They ask different directories and differ in what
 * happens when a school is missing: the first can send its name as feedback, the second reports a
 * fixed word in place of a school.
 */
import { useRef } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { askText } from '#/core/askText';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { NativeGateway } from '#/core/shell';
import { useAction } from '#/core/useAction';
import { missingHighSchoolFeedback } from '#/data/community/feedback';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { TextButton } from '#/widgets/buttons/TextButton';
import { pageEdge, sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableHighlight } from '#/widgets/frame/touchables';
import { BaseFlatList } from '#/widgets/lists/BaseFlatList';
import { NoSearchResultEmptyView } from '#/widgets/lists/emptyViews';
import { HistoryKind } from '#/widgets/search/history';
import { SearchPage, type SearchPageRef } from '#/widgets/search/SearchPage';
import { searchHighSchool, searchHighSchools } from './queries';
import { SchoolRow } from './SchoolRow';

interface Props {
  /** A hit opens at its reviews. */
  isFromDianping?: boolean;
  /** Who finds nothing can name the school that is missing. */
  needFeedback?: boolean;
}

/** Finds China's general high schools by their names. */
export function HighSchoolSearch({ isFromDianping, needFeedback }: Props) {
  // Lets the list's empty view, drawn deep inside the page, reset the search once feedback has
  // been sent.
  const page = useRef<SearchPageRef>(null);
  // Names the tab at which the school's page opens: dianping for those who come from the reviews,
  // database for the others.
  const defaultTab = isFromDianping ? 'dianping' : 'database';
  return (
    <SearchPage
      ref={page}
      kind={HistoryKind.Institute}
      placeholder={I18n.t.high_school_search}
      emptyTip={I18n.t.high_school_search}
    >
      {q => (
        <BaseFlatList
          request={searchHighSchools}
          variables={{ q }}
          keyExtractor={({ slug }) => slug}
          renderItem={({ item: { slug }, item }) => (
            <SchoolRow
              school={item}
              onPress={() =>
                NavigationService.navigate({ routeName: 'high_school_database', params: { slug, defaultTab } })
              }
            />
          )}
          ListEmptyComponent={
            needFeedback ? <MissingSchool onSent={() => page.current?.search('')} /> : <NoSearchResultEmptyView />
          }
        />
      )}
    </SearchPage>
  );
}

/**
 * Stands where the hits would be when there are none. It asks for the school's name, sends it and
 * then tells its parent through onSent, which empties the search and so removes this view.
 */
function MissingSchool({ onSent }: { onSent: () => void }) {
  // The order matters: if sending fails, the await throws, so neither the thanks nor onSent
  // follows and the words searched for stay in place.
  const report = useAction(async (name: string) => {
    await missingHighSchoolFeedback(name);
    NativeGateway.toast(I18n.t.c2c_highschool_feedback_commit);
    onSent();
  });
  async function ask() {
    const name = await askText(I18n.t.c2c_highschool_feedback_alert, I18n.t.c2c_highschool_feedback_placeholder);
    // undefined means that no name was given, so there is nothing to report.
    if (name !== undefined) report.run(name);
  }
  return (
    <View style={styles.missing}>
      <Image source={picture('tip_empty')} style={styles.picture} />
      <TextButton title={I18n.t.c2c_highschool_feedback_tip} color={Colors.linkBlue} size={16} onPress={ask} />
    </View>
  );
}

/**
 * Goes to onSelect as both slug and name. It is a value that callers receive and not just a label,
 * so changing it changes what they get, and they can't look up a school by it.
 */
const NOT_FOUND = '未找到';

interface OwnProps {
  /**
   * Words to start with: given 岷棠, the page lists its hits without any typing.
   */
  q?: string;
  /**
   * Called for a hit and also for the footer's row, then with NOT_FOUND in both fields. The search
   * doesn't close itself, so it may be called more than once.
   */
  onSelect: (school: { slug: string; name: string }) => void;
}

/** Lets pupils find the school that they go to, or say that it isn't there. */
export const OwnHighSchool = ({ q, onSelect }: OwnProps) => (
  <SearchPage q={q} placeholder="请搜索你就读高中的全称">
    {school => (
      <BaseFlatList
        request={searchHighSchool}
        variables={{ school }}
        keyExtractor={({ slug }) => slug}
        renderItem={({ item }) => (
          <QvTouchableHighlight
            underlayColor={Colors.tapEffectColor}
            onPress={() => onSelect({ slug: item.slug, name: item.school })}
          >
            <Text style={styles.row}>
              {item.school}
              <Text style={texts.note}>{`  ${item.city},${item.province}`}</Text>
            </Text>
          </QvTouchableHighlight>
        )}
        footer={
          <>
            <QvTouchableHighlight
              underlayColor={Colors.tapEffectColor}
              onPress={() => onSelect({ slug: NOT_FOUND, name: NOT_FOUND })}
            >
              <Text style={[styles.row, styles.none]}>没有找到我的学校</Text>
            </QvTouchableHighlight>
            <View style={sharedStyles.separator} />
          </>
        }
      />
    )}
  </SearchPage>
);

/**
 * The spread comes first in row so that the paddings here win over any in the shared text style.
 * none is laid over row and changes only weight and colour.
 */
const styles = StyleSheet.create({
  missing: { alignItems: 'center', gap: 20, paddingVertical: 80 },
  picture: { width: 200, height: 200 },
  row: { ...texts.rowTitle, paddingVertical: 12, paddingHorizontal: pageEdge },
  none: { fontWeight: 'bold', color: Colors.themeRed },
});
