/*
 * Shows how volunteers stand by points, and the text that says what points are given for. In the
 * ranking, the user's row sits above the list and is drawn from the route's values, while the rows
 * beneath come from a search request. Both use the same row component, so ranks and scores read
 * alike. The rules page, opened from the ranking's title bar, loads a single text and splits it
 * into paragraphs.
 */
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { useLoad } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import { I18n } from '#/i18n/I18n';
import { type PictureName, picture } from '#/images/picture';
import { RightItem } from '#/widgets/frame/barItems';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge, sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { BaseFlatList } from '#/widgets/lists/BaseFlatList';
import { Avatar } from '#/widgets/pictures/Avatar';
import { NoInfoCard } from '../cards';
import { getPointsRule, searchByPoints } from './queries';

/**
 * Keeps one decimal even for whole numbers, so scores line up in form: 12 becomes '12.0分' and
 * 12.34 becomes '12.3分'. Exported because the volunteer's home page shows the same total.
 */
export const pointsText = (score: number) => `${score.toFixed(1)}分`;

/**
 * Only ranks 1 to 3 have a picture. Another rank finds undefined, on which the row falls back to
 * text: 4 shows '4', and 0, being falsy, shows '无'.
 */
const medals: Record<number, PictureName> = { 1: 'c2c_gaokao_rank_1', 2: 'c2c_gaokao_rank_2', 3: 'c2c_gaokao_rank_3' };

const Row = ({ rank, image, name, score }: { rank: number; image: string; name: string; score: number }) => (
  <View style={styles.row}>
    <View style={styles.rank}>
      {medals[rank] ? (
        <Image accessibilityLabel={String(rank)} source={picture(medals[rank])} />
      ) : (
        <Text style={styles.number}>{rank || '无'}</Text>
      )}
    </View>
    <Avatar completeUrl={image} style={styles.avatar} />
    <Text numberOfLines={1} style={styles.name}>
      {name}
    </Text>
    <Text style={texts.text}>{pointsText(score)}</Text>
  </View>
);

/**
 * Filled from the params of the route that opens the page. Refreshing the list below does not
 * touch these values.
 */
interface Props {
  userScore: number;
  /** 0: none yet. */
  userRank: number;
  /**
   * May be '' when neither the profile nor the account had a name; the row then keeps its place
   * with an empty name.
   */
  name: string;
  userImage: string;
}

/** The volunteers of the campaign by their points, under the user's own. */
export function VolunteerPointsRankPage({ userScore, userRank, name, userImage }: Props) {
  // Counted at once, without waiting for the list, as the user's own row can already be seen.
  usePageView('gkactivity_volunteer_score_rank');
  const { t } = I18n;
  return (
    <NavigationView
      title={t.c2c_gk_points_rank_title}
      right={
        <RightItem
          titleContent={{ title: '积分规则' }}
          handler={() => NavigationService.navigate({ routeName: 'c2c_gk_volunteer_accumulate_points_rule' })}
        />
      }
      style={sharedStyles.ground}
    >
      <View style={styles.own}>
        <Row rank={userRank} image={userImage} name={name} score={userScore} />
      </View>
      <BaseFlatList
        request={searchByPoints}
        variables={{ sort_by: 'gaokaobaokao_2019_total_score', participation_label: '2019:gaokaobaokao' }}
        pullToRefresh
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <Row rank={item.ranking} image={item.avatarUrl} name={item.name} score={item.total_score} />
        )}
        ListEmptyComponent={<NoInfoCard text={t.c2c_gk_library_empty} />}
        style={styles.list}
      />
    </NavigationView>
  );
}

/** For what volunteers get points. */
export function VolunteerPointsRulePage() {
  // Yields '' when the answer holds no string, so the page then shows one empty paragraph, since
  // splitting '' gives a single empty line.
  const rule = useLoad(getPointsRule);
  // Compares with undefined instead of testing for truth, because an empty text is still a loaded
  // one and counts as a view.
  usePageView(() => (rule.value === undefined ? undefined : 'gkactivity_volunteer_score_rule'));
  return (
    <NavigationView title={I18n.t.c2c_gk_points_rule_title}>
      <Loaded from={rule}>
        {text => (
          <ScrollView contentContainerStyle={styles.page}>
            <Text style={texts.sectionTitle}>{I18n.t.c2c_gk_points_rule_subtitle}</Text>
            {text.split(/\r?\n/).map((line, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: lines may be alike
              <Text key={index} style={styles.paragraph}>
                {line}
              </Text>
            ))}
          </ScrollView>
        )}
      </Loaded>
    </NavigationView>
  );
}

/**
 * The rank column has a fixed width, so names start at the same place whether a row shows a medal,
 * a number or '无'.
 */
const styles = StyleSheet.create({
  own: { marginBottom: 8, backgroundColor: '#fff' },
  list: { backgroundColor: '#fff' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 12, paddingHorizontal: pageEdge },
  rank: { width: 40, marginLeft: -5, marginRight: 14, alignItems: 'center' },
  number: { ...texts.sectionTitle, color: Colors.text_lv3 },
  avatar: { width: 36, height: 36, borderRadius: 18 },
  name: { ...texts.rowTitle, flex: 1 },
  page: { padding: 20, gap: 10 },
  paragraph: { ...texts.text, lineHeight: 24, color: Colors.text_lv2 },
});
