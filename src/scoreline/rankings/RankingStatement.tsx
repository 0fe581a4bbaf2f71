/*
 * Shows explanatory sections, either fixed ones from `statements` or those that the configuration
 * holds for a single ranking. `type` decides between them. Both kinds wait for the ranking store,
 * since the sections are drawn inside `Loaded`.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { useAppState } from '#/core/useAppState';
import { usePageView } from '#/core/usePageView';
import { I18n } from '#/i18n/I18n';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { EmptyContentView } from '#/widgets/lists/emptyViews';
import type { ConfiguredRanking, Section } from './configuration';
import { entryKey } from './rankingTable';
import { statements } from './statements';

interface Props {
  type: keyof typeof statements | 'ranking_list';
  /** Of type `ranking_list`: the ranking that is explained. */
  rankingKey?: string;
  rankingKind?: string;
  /** What analytics calls the page. */
  gaKey?: string;
}

/** Explains where the data of a list come from, and how it is put in order. */
export const RankingStatement = observer(({ type, rankingKey = '', rankingKind, gaKey }: Props) => {
  const { rankingStore } = useAppState();
  // Has no name to give before the store has a value, so `gaKey` is reported for a page with
  // content.
  usePageView(() => (rankingStore.value ? gaKey : undefined));

  // `entryKey` turns the given key and kind into the key that the configuration uses. A ranking
  // that isn't found gives no sections, not an error.
  const ofRanking = (rankings: ConfiguredRanking[]): Section[] =>
    rankings.filter(({ key }) => key === entryKey(rankingKey, rankingKind)).flatMap(({ statement }) => statement);
  const fixed = type === 'ranking_list' ? undefined : statements[type];
  // Title, content and tips are each optional. The index can serve as key because the sections are
  // neither reordered nor edited here.
  const draw = ({ title, content, tips }: Section, index: number) => (
    <View key={index} style={styles.section}>
      {title && <Text style={styles.title}>{title}</Text>}
      {content && <Text style={styles.content}>{content}</Text>}
      {tips && <Text style={styles.tips}>{tips}</Text>}
    </View>
  );
  return (
    <NavigationView title={type === 'ranking_list' ? statements.rankings.title : fixed?.title} scrollEnabled>
      <Loaded from={rankingStore}>
        {rankings => {
          // Fixed sections win. With type `ranking_list` there are none, so the ranking's own are
          // looked up; if that list is empty, the page says that there is no data.
          const sections: Section[] = fixed?.sections ?? ofRanking(rankings);
          return sections.length ? (
            <View style={styles.page}>{sections.map(draw)}</View>
          ) : (
            <EmptyContentView text={I18n.t.dianping_no_data} />
          );
        }}
      </Loaded>
    </NavigationView>
  );
});

const styles = StyleSheet.create({
  page: { padding: pageEdge, gap: 24 },
  section: { gap: 10 },
  title: texts.pageTitle,
  content: texts.reading,
  tips: texts.note,
});
