/*
 * Lists the user's assessment records that have a report, and opens the report of the one pressed.
 * All records are requested at once and then narrowed here by the filter's kinds and their
 * isFinished. Guests get the empty view with its button instead, without a request.
 */
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { formatTime } from '#/core/times';
import { useAppState } from '#/core/useAppState';
import { useRefreshOnFocus } from '#/core/useLoad';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { TextButton } from '#/widgets/buttons/TextButton';
import { sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { BaseFlatList, type BaseFlatListRef, ofCards } from '#/widgets/lists/BaseFlatList';
import { type Filter, type KindName, kinds, kindsOf } from './kinds';
import { type AssessmentRecord, listAssessments } from './reports';

/** The reports of the user's finished assessments. A guest has none. */
export const ReportList = observer(({ onGoTesting, ...filter }: Filter & { onGoTesting: () => void }) => {
  const { isTrial, uuid } = useAppState();
  const list = useRef<BaseFlatListRef<AssessmentRecord>>(null);
  // Brings in an assessment finished since the list was last in view. For a guest no list is
  // mounted, so the ref is null and nothing happens.
  useRefreshOnFocus(() => list.current?.renew());
  const empty = (
    <View style={styles.empty}>
      <Image source={picture('tip_empty')} style={styles.picture} />
      <Text style={styles.question}>还没有测评报告?</Text>
      <TextButton title="马上去测" color={Colors.tag} size={18} onPress={onGoTesting} />
    </View>
  );
  // Has to stay below the hooks, which must run in the same order when a guest logs in.
  if (isTrial) return empty;
  // The kinds serve twice: records of other kinds are dropped, and a kind without isFinished keeps
  // all of its own. The uuid as key builds a fresh list for another account.
  const shown = kindsOf(filter);
  return (
    <BaseFlatList
      {...ofCards}
      key={uuid}
      ref={list}
      pullToRefresh
      request={() => listAssessments()}
      rows={all =>
        all.filter(one => shown.some(({ name, isFinished }) => name === one.kind && (isFinished?.(one) ?? true)))
      }
      more={() => false}
      keyExtractor={({ id }) => id}
      ListEmptyComponent={empty}
      renderItem={drawReport}
    />
  );
});

function drawReport({ item: { id, kind, modified } }: { item: AssessmentRecord }) {
  // The cast holds because rows lets through only records whose kind is a name in kinds.
  const { title, report } = kinds[kind as KindName];
  return (
    <QvTouchableOpacity
      accessibilityRole="button"
      onPress={() => NavigationService.navigate(report(id))}
      style={[sharedStyles.card, styles.card]}
    >
      <Text style={texts.sectionTitle}>{title}</Text>
      <Text style={styles.date}>
        {I18n.formatString(I18n.t.ceping_completed_ceping_at_date, formatTime(modified, 'YYYY/MM/DD', 'utc'))}
      </Text>
    </QvTouchableOpacity>
  );
}

const styles = StyleSheet.create({
  card: { padding: 15, gap: 6 },
  date: { ...texts.text, color: Colors.text_lv2 },
  empty: { flex: 1, alignItems: 'center', paddingTop: 80, backgroundColor: Colors.ground },
  picture: { width: 200, height: 200 },
  question: { marginTop: 20, fontSize: 18, color: Colors.text_lv1 },
});
