/*
 * Draws one ranking as a list, either of fields of study or of institutes and companies, which
 * come from different requests. The `Ranking` supplies the search, the sort key, the column label
 * and each row's figure and target. For a yearly ranking the years are loaded first, and the
 * chosen one becomes part of the sort key. Both lists share a header and hand their items to
 * `Row`, which does the drawing.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { testLabel } from '#/core/platform';
import { useLoad } from '#/core/useLoad';
import type { FieldOfStudy } from '#/data/content/fos/FieldOfStudy';
import type { Institute } from '#/data/content/institute/Institute';
import { message } from '#/i18n/I18n';
import { byTitle } from '#/widgets/form/ChipsField';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableHighlight } from '#/widgets/frame/touchables';
import { BaseFlatList } from '#/widgets/lists/BaseFlatList';
import { EndeavorEmptyView } from '#/widgets/lists/emptyViews';
import { DropdownMenu } from '#/widgets/pickers/DropdownMenu';
import { imageSource } from '#/widgets/pictures/imageSource';
import { getRankingYears, searchFosRankingsWithKey, searchRankedInstitutes } from './queries';
import type { Ranking } from './rankingTable';

interface Props {
  /** Another ranking needs another `key`. */
  ranking: Ranking;
  /** Only those whose names have it. */
  q?: string;
}

/** Who is ranked, the first ahead, each with the figure that decides. */
export const RankedList = observer(({ ranking, q }: Props) => {
  const { key, kind, search, isYearly } = ranking;
  // Other rankings pass null in place of variables. Until years arrive the list is empty, and the
  // year menu stays away.
  const years = useLoad(getRankingYears, isYearly ? { key } : null).value ?? [];
  // The first year the service names applies until the user picks one. The pick lives in this
  // component's state, so without a new `key` it would carry over to the next ranking.
  const [year = years[0], chooseYear] = useState<string>();
  // Has to come after the hooks, which React needs in the same order on each render.
  if (!search) return EndeavorEmptyView();

  const header = ranking.label && (
    <>
      {isYearly && (
        <View style={styles.source}>
          <Text numberOfLines={2} style={styles.note}>
            数据来源于Quorvane数据库，排行依据为国内各大学举办科研讲座的数量。
          </Text>
          {year && <DropdownMenu options={byTitle(...years)} value={year} onChange={chooseYear} style={styles.year} />}
        </View>
      )}
      <View style={styles.header}>
        <Text style={styles.small}>{message('ranking_', kind)}</Text>
        <Text style={styles.small}>{ranking.label}</Text>
      </View>
    </>
  );
  // The fragment makes an element of the header even where `header` is just a missing label.
  const list = { ListHeaderComponent: <>{header}</>, style: styles.list };
  // Fields of study are numbered by their place in the list, from 1; under a query that place
  // would say nothing about the ranking, so 0 hides it. Institutes and companies bring their own
  // `stat_ranking`, which holds in a search too. A yearly sort key joins its parts: key `k` and
  // year `2020` give `institute:k:2020`, and `institute:k` while no year is known. An empty query
  // is sent as null.
  return kind === 'field_of_study' ? (
    <BaseFlatList
      {...list}
      request={searchFosRankingsWithKey}
      variables={{ sort_by: key }}
      keyExtractor={({ fosKey }) => fosKey}
      renderItem={({ item, index }) => (
        <Row ranking={ranking} of={item} id={item.fosKey} rank={q ? 0 : index + 1} logo={item.iconUrl}>
          {item.localizedName}
        </Row>
      )}
    />
  ) : (
    <BaseFlatList
      {...list}
      request={searchRankedInstitutes}
      variables={{
        sort_by: isYearly ? ['institute', key, year].filter(Boolean).join(':') : key,
        ...search,
        q: q || null,
      }}
      keyExtractor={({ slug }) => slug}
      renderItem={({ item }) => (
        <Row
          ranking={ranking}
          of={item}
          id={item.slug}
          rank={item.stat_ranking}
          logo={kind === 'company' ? item.companyLogoUrl : item.logoUrl}
          details={[item.translatedName, item.placeName]}
        >
          {item.name}
        </Row>
      )}
    />
  );
});

interface RowProps {
  ranking: Ranking;
  of: Institute | FieldOfStudy;
  /** By which its page is found. */
  id: string;
  /** 0 where it isn't known. */
  rank: number;
  /**
   * Null or empty shows the default institute picture.
   */
  logo: string | null;
  /**
   * Lines under the name. Empty ones and those that repeat the name are dropped, and the rest
   * serve as React keys, so they must differ from each other.
   */
  details?: string[];
  /** Its name. */
  children: string;
}

/**
 * Leaves out the rank unless it is positive, and the figure with its unit where the ranking has no
 * label, just as the list then has no header.
 */
function Row({ ranking, of, id, rank, logo, details = [], children: name }: RowProps) {
  // Without a target the row still shows, but can't be pressed.
  const target = ranking.target(id);
  return (
    <QvTouchableHighlight
      {...testLabel(name)}
      disabled={!target}
      onPress={() => target && NavigationService.navigate(target)}
      underlayColor={Colors.tapEffectColor}
      style={styles.touch}
    >
      <View style={styles.row}>
        {rank > 0 && <Text style={styles.rank}>{rank}</Text>}
        <Image source={imageSource(logo || 'institute_default')} resizeMode="contain" style={styles.logo} />
        <View style={styles.words}>
          <Text style={styles.name}>{name}</Text>
          {details
            .filter(detail => detail && detail !== name)
            .map(detail => (
              <Text key={detail} numberOfLines={1} style={styles.small}>
                {detail}
              </Text>
            ))}
        </View>
        {ranking.label && (
          <Text style={styles.value}>
            {ranking.valueOf(of)}
            <Text style={styles.unit}>{ranking.unit}</Text>
          </Text>
        )}
      </View>
    </QvTouchableHighlight>
  );
}

const styles = StyleSheet.create({
  list: { backgroundColor: '#fff' },
  source: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 8,
    paddingHorizontal: pageEdge,
    backgroundColor: Colors.ground,
  },
  note: { ...texts.note, flex: 1 },
  year: { width: 72, height: 32, borderRadius: 4, backgroundColor: '#fff' },
  header: { flexDirection: 'row', justifyContent: 'space-between', paddingTop: 12, paddingHorizontal: pageEdge },
  touch: { backgroundColor: '#fff' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12, paddingHorizontal: pageEdge },
  rank: { minWidth: 24, fontSize: 18, textAlign: 'center', color: Colors.text_low },
  logo: { width: 50, height: 50 },
  words: { flex: 1, gap: 2 },
  name: texts.sectionTitle,
  small: texts.note,
  value: { fontSize: 20, color: Colors.themeRed },
  unit: { fontSize: 12 },
});
