/*
 * Lists rankings as cards, filtered by category and by kind. The page waits for the configured
 * rankings, from which `Rankings` derives the categories that fit the user's scene; the cards
 * themselves come page by page from `getRankings`. Each choice in the filters is reported to
 * analytics and goes into the request's variables. A card opens the full list under the key that
 * `entryKey` gives.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { isIOS } from '#/core/platform';
import { settings } from '#/core/settings';
import { useAppState } from '#/core/useAppState';
import { usePageView } from '#/core/usePageView';
import { I18n, message } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { ListMenu } from '#/widgets/frame/ListMenu';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { FilteredList } from '#/widgets/lists/FilteredList';
import { OptionGroupClass } from '#/widgets/pickers/options';
import { GradientView } from '#/widgets/pictures/GradientView';
import { type ConfiguredRanking, categoriesOf, excludedCategories } from './configuration';
import { getRankings, type StatRanking } from './queries';
import { entryKey } from './rankingTable';

interface Props {
  /** The category and the kind that are chosen at first. */
  filterKey?: string;
  kindKey?: string;
  /** Hides the choice of kinds. */
  isFromTopic?: boolean;
}

/** The rankings that suit the user's plans, each with its first three. */
export const RankingsHome = observer((preset: Props) => {
  const { t } = I18n;
  const { rankingStore } = useAppState();
  usePageView(rankingStore.value && 'rank_list');
  return (
    <NavigationView
      title={t.rankings}
      right={
        <ListMenu
          share={{ title: t.rankings_share_title, link: `${settings.siteHost}school-cn` }}
          statement={{ type: 'rankings', gaKey: 'rank_info' }}
        />
      }
      options={{ shadow: false }}
    >
      <Loaded from={rankingStore}>{rankings => <Rankings {...preset} rankings={rankings} />}</Loaded>
    </NavigationView>
  );
});

/**
 * `all` has to stay first, as `selectFirst` makes it the default. The others are the kinds that
 * `looks` knows.
 */
const kinds = ['all', 'institute', 'field_of_study', 'company'];
/**
 * Falls back to the bare key where there is no translation.
 */
const option = (key: string) => ({ key, title: message('ranking_', key) ?? key });

/** What analytics calls each filter, and its choice of everything. */
const events = { filter: ['scene', '全部'], kind: ['entity', '全部类型'] } as const;

/**
 * Names the event after the filter and the choice: `kind` with `all` gives
 * `rank_filter_entity_全部类型`. Another key is reported by its translation, or by the title shown if
 * it has none.
 */
function report(filter: keyof typeof events, key: string, title: string) {
  const [name, all] = events[filter];
  const choice = key === 'all' ? all : (message('', key) ?? title);
  Analytics.sendGAIEvent('button', 'select', `rank_filter_${name}_${choice}`);
}

const Rankings = observer(
  ({ rankings, filterKey = '', kindKey = '', isFromTopic = false }: Props & { rankings: ConfiguredRanking[] }) => {
    const { t } = I18n;
    // The scene decides both which categories are offered and which are excluded from the request,
    // so the two stay in step.
    const { scene } = useAppState().userState;
    // Kept in state so that a new render doesn't lose the choice. The preset comes after
    // `selectFirst`; in the opposite order `all` would replace it. Hiding the group leaves its
    // selection in place, so a page opened from a topic can still be bound to one kind.
    const [kind] = useState(() => {
      const group = new OptionGroupClass(kinds.map(option));
      group.selectFirst();
      group.setSelectedByLastKey(kindKey);
      group.hidden = isFromTopic;
      return group;
    });
    // `data_size` asks for three entries of each ranking, while `size` counts the rankings
    // themselves. The item key includes the kind, which keeps apart rankings of different kinds
    // with the same key. The category options are rebuilt on each render and so follow the scene.
    return (
      <FilteredList
        filters={{ filter: [option('all'), ...categoriesOf(rankings, scene).map(({ key }) => option(key))], kind }}
        preset={{ filter: filterKey }}
        menu={{
          defaultOptionsTitle: [
            message('ranking_', filterKey) ?? t.ranking_category,
            message('ranking_', kindKey) ?? t.ranking_target,
          ],
        }}
        onChoose={(filter, title, { key }) => report(filter, key, title)}
        request={getRankings}
        size={9}
        variables={choice => ({ ...choice, data_size: 3, exclude_filter: excludedCategories(scene) })}
        keyExtractor={one => `${one.kind} ${one.key}`}
        renderItem={({ item }) => <RankingCard ranking={item} />}
      />
    );
  },
);

/** Chinese names break anywhere. The second line of a long one gets more than one character. */
const withWholeEnd = (name: string) => name.replace(/^(.{4,})(.)(.)(.)$/, '$1$2\u2060$3\u2060$4');

/**
 * The colors are for the gradient on iOS, the image for other platforms; a new kind needs both.
 */
const looks = {
  field_of_study: { colors: ['#41d9f0', '#6078ea'], image: 'ranking_blue' },
  institute: { colors: ['#43e695', '#3bb2b8'], image: 'ranking_green' },
  company: { colors: ['#fce38a', '#f38181'], image: 'ranking_orange' },
} as const;

/**
 * A Chinese name passes through `withWholeEnd`, which puts word joiners (U+2060) between its last
 * three characters, so that they wrap together. This takes at least seven characters: ABCDEFG
 * keeps EFG whole, while ABCDEF stays as it is.
 */
function RankingCard({ ranking: { key, kind, name, rankingsTitle } }: { ranking: StatRanking }) {
  // A kind without a look of its own borrows that of the fields of study.
  const { colors, image } = looks[kind] ?? looks.field_of_study;
  // The kind goes along because the list page needs it, together with the key, to find the
  // ranking.
  const open = () =>
    NavigationService.navigate({ routeName: 'ranking_list', params: { kind, rankingKey: entryKey(key, kind) } });
  return (
    <QvTouchableOpacity accessibilityRole="button" accessibilityLabel={name} onPress={open} style={styles.card}>
      <View style={styles.square}>
        {isIOS ? (
          <GradientView
            colors={[...colors]}
            startPoint={[0, 0]}
            endPoint={[1, 1]}
            borderRadii={[5, 5, 5, 5]}
            style={StyleSheet.absoluteFill}
          />
        ) : (
          <Image source={picture(image)} style={styles.ground} />
        )}
        {I18n.isChinese ? (
          <Text style={[styles.title, styles.chineseTitle]}>{withWholeEnd(name)}</Text>
        ) : (
          <Text style={styles.title}>{name}</Text>
        )}
      </View>
      <View style={styles.first}>
        {rankingsTitle.map((title, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a line is its place in the ranking
          <Text key={index} numberOfLines={1} style={styles.line}>
            <Text style={{ color: Colors.themeRed }}>{index + 1}</Text>
            {`  ${title}`}
          </Text>
        ))}
      </View>
      <Icon name="angle-right" size={20} color={Colors.text_lv3} />
    </QvTouchableOpacity>
  );
}

/**
 * `ground` repeats the 120 by 120 of `square`, so the two have to change together.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12, paddingHorizontal: pageEdge },
  square: { width: 120, height: 120, padding: 6, justifyContent: 'center' },
  ground: { ...StyleSheet.absoluteFill, width: 120, height: 120 },
  title: { ...texts.text, fontWeight: 'bold', textAlign: 'center', color: '#fff' },
  chineseTitle: { fontSize: 16, lineHeight: 20 },
  first: { flex: 1, gap: 12 },
  line: texts.text,
});
