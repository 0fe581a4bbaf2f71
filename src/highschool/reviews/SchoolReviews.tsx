/*
 * Shows one school's average ratings, its number of reviews and the reviews themselves, and lets
 * the user add one. School, rating, count and list are loaded separately, so they can fail
 * separately and are brought up to date separately. Writing or opening a review passes callbacks
 * to the next page, and through these the changes made there come back to the figures and the
 * list. When the count is known to be zero, an invitation to give the first stars takes the place
 * of the averages and the list heading.
 */
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { useAppState } from '#/core/useAppState';
import { useLater } from '#/core/useLater';
import { useLoad } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import { setShared } from '#/core/useShared';
import { openWithAccount } from '#/core/withAccount';
import type { Rating, Thread } from '#/data/community/Thread';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { StarRating } from '#/widgets/inputs/StarRating';
import { BaseFlatList, type BaseFlatListRef, isFull } from '#/widgets/lists/BaseFlatList';
import { DeletedContentView, RetryLine } from '#/widgets/lists/emptyViews';
import { DropdownMenu } from '#/widgets/pickers/DropdownMenu';
import { imageSource } from '#/widgets/pictures/imageSource';
import { dimensions } from './draft';
import { getDianPingList, getReviewCount, getReviewedSchool, getSchoolRating, type ReviewScene } from './queries';
import { ReviewCard } from './ReviewCard';
import { reviewView } from './ways';

/**
 * A function, so that the titles are read from `I18n.t` at each call. A constant would keep the
 * language in use when the module was loaded.
 */
const orders = () => [
  { key: 'likes' as const, title: I18n.t.more_vote },
  { key: 'created' as const, title: I18n.t.up_to_data },
];
/**
 * Derived from the keys above, which `as const` keeps literal: `'likes' | 'created'`. A new order
 * added there is part of this type at once.
 */
type Order = ReturnType<typeof orders>[number]['key'];

interface Props {
  slug: string;
  scene?: ReviewScene;
  /** The page around it reports the page view. */
  isReported?: boolean;
}

/** What users think of a school. */
export const SchoolReviews = observer(({ slug = '', scene = 'dianping:highschool', isReported }: Props) => {
  const appState = useAppState();
  // Rating, count and list share these variables, so the figures and the rows speak of the same
  // school and scene. The order is added for the list alone, as it doesn't change the figures.
  const about = { institute_slug: slug, key: scene };
  const school = useLoad(getReviewedSchool, { slug });
  const rating = useLoad(getSchoolRating, about);
  const count = useLoad(getReviewCount, about);
  const list = useRef<BaseFlatListRef<Thread>>(null);
  const [order, setOrder] = useState<Order>('likes');
  // The stars tapped in the invitation. They stay 0 until then, and the floating button passes
  // them on as well.
  const [stars, setStars] = useState(0);
  const later = useLater();
  // Without a slug there is no school to name in the view, so nothing is reported then either.
  usePageView(isReported || !slug ? undefined : reviewView(scene, slug));

  // Brings the figures up to date without touching the rows. An edit needs no more than this here,
  // since the list is renewed when the user comes back from the details page.
  const recount = () => {
    rating.refreshChanged();
    count.refreshChanged();
    // The time serves as a changing value under the school's own key, so that whoever shares this
    // key can notice that its reviews have changed.
    setShared(`reviewed/${slug}`, Date.now());
  };
  // Passed to the form as `onOk`: a new review alters the figures and also has to appear among the
  // rows.
  const renew = () => {
    recount();
    list.current?.refreshChanged();
  };
  // Opens the form with the overall rating already filled in: 4 tapped stars arrive as
  // `all_rating: 4`, and 0 means none chosen. If the school hasn't loaded yet the name is
  // undefined, and the form then looks it up itself.
  const write = (all_rating: number) => {
    const institute_name = school.value?.name;
    const params = { type: 'write', scene, all_rating, institute_slug: slug, institute_name, onOk: renew };
    const form = { routeName: 'dianping_write', params } as const;
    openWithAccount(appState, form);
  };
  // The new number is passed on directly, because `stars` still holds the old one until the next
  // render. Storing it keeps the tapped stars lit when the user comes back.
  const rate = (given: number) => {
    setStars(given);
    write(given);
  };
  // The details page gets one callback for each thing that can happen there. A deletion takes the
  // row out at once by its id, without loading the list again, whereas the figures and the renewal
  // on return go through `later`.
  const read = ({ id: dianpingID }: Thread) =>
    NavigationService.navigate({
      routeName: 'dianping_details',
      params: {
        dianpingID,
        isFocus: false,
        onEdit: () => later(recount),
        onDeleted(gone: string) {
          list.current?.remove(({ id }) => id === gone);
          later(recount);
        },
        // The ref is read when the delayed work runs, not when it is planned, so a list that is
        // gone by then is skipped.
        onGoBack: () => later(() => list.current?.renew()),
      },
    });

  // True for a known zero alone. While the count is loading or has failed without a value it is
  // undefined, and the page isn't treated as empty.
  const hasNone = count.value === 0;
  // A failed rating doesn't matter for a school without reviews, as no averages would be shown.
  // With a count of 0 it brings up no retry line; with a count of 5 it does, and the averages stay
  // hidden until it succeeds.
  const failed = [school, count, rating].filter(one => one.result.status === 'error' && !(hasNone && one === rating));
  // Here `null` means that the school doesn't exist, and the whole page gives way to that notice.
  // While loading the value is undefined, so the page is already laid out with an empty name.
  return (
    <NavigationView title={(school.value?.name ?? '') + I18n.t.diangping}>
      {school.value === null ? (
        <DeletedContentView />
      ) : (
        <>
          <BaseFlatList
            ref={list}
            request={getDianPingList}
            variables={{ ...about, order_by: order }}
            more={isFull}
            // The line is back: one retry serves all.
            onRows={rows => {
              // Rows that arrive show that requests get through again, so the failed loads are
              // repeated without a tap. If nothing has failed the loop has no work.
              if (rows) for (const one of failed) one.refresh();
            }}
            keyExtractor={({ id }) => id}
            renderItem={({ item }) => <ReviewCard review={item} onPress={() => read(item)} />}
            contentContainerStyle={styles.list}
            ListHeaderComponent={
              <>
                <View style={styles.school}>
                  <Image source={imageSource(school.value?.logoUrl)} style={styles.logo} />
                  <View style={styles.names}>
                    <Text style={texts.sectionTitle}>{school.value?.name}</Text>
                    {count.value !== undefined && (
                      <Text style={texts.note}>
                        {`${count.value} ${I18n.t[count.value > 1 ? 'dianping_comments_number' : 'dianping_single_comment']}`}
                      </Text>
                    )}
                  </View>
                </View>
                {failed.length > 0 && <RetryLine onPress={() => failed.forEach(one => void one.refresh())} />}
                {hasNone ? (
                  <Text style={styles.none}>{I18n.t.dianping_no_data}</Text>
                ) : (
                  !failed.includes(rating) && (
                    <Loaded from={rating}>{averages => <Averages rating={averages} />}</Loaded>
                  )
                )}
                {!hasNone && <Heading order={order} onOrder={setOrder} />}
              </>
            }
            ListEmptyComponent={hasNone ? <FirstReview stars={stars} onRate={rate} /> : null}
          />
          <QvTouchableOpacity
            accessibilityRole="button"
            accessibilityLabel={I18n.t.write_dianping}
            onPress={() => write(stars)}
            style={styles.write}
          >
            <Image source={picture('dianping_write')} />
          </QvTouchableOpacity>
        </>
      )}
    </NavigationView>
  );
});

/**
 * A score of 0 means that there are no ratings, and it is shown as a word. Others get one decimal:
 * 4 becomes `4.0` and 3.26 becomes `3.3`.
 */
const figure = (score: number) => (score ? score.toFixed(1) : I18n.t.dianping_no);

function Averages({ rating }: { rating: Rating }) {
  // The order of `dimensions` matters: the first is shown large as the overall score and the rest
  // become lines with stars. The list must not be empty, since the first entry is used unchecked.
  const [whole, ...others] = dimensions;
  return (
    <View style={styles.averages}>
      <View style={styles.whole}>
        <Text style={styles.figure}>{figure(rating[whole!.key])}</Text>
        <Text style={styles.caption}>{I18n.t[whole!.title]}</Text>
      </View>
      <View style={styles.others}>
        {others.map(({ key, title }) => (
          <View key={key} style={styles.line}>
            <Text style={styles.dimension}>{I18n.t[title]}</Text>
            <StarRating star={rating[key]} />
            <Text style={styles.score}>{figure(rating[key])}</Text>
          </View>
        ))}
      </View>
    </View>
  );
}

/** Names the list, and lets the user choose its order. */
const Heading = ({ order, onOrder }: { order: Order; onOrder: (order: Order) => void }) => (
  <View style={styles.heading}>
    <View style={styles.line}>
      <Text style={styles.title}>{I18n.t.dianping_hot_comments}</Text>
      <DropdownMenu options={orders()} value={order} onChange={onOrder} />
    </View>
    <Text style={texts.note}>*仅挑选有内容的点评</Text>
  </View>
);

/** Asks for the first review of a school. */
const FirstReview = ({ stars, onRate }: { stars: number; onRate: (stars: number) => void }) => (
  <View style={styles.first}>
    <Text style={styles.invitation}>还没人评价，我来写首条优质评论吧！</Text>
    <StarRating star={stars} starSize={36} label={I18n.t.dianping_total_comments} isFinal opens onClick={onRate} />
    <Text style={texts.note}>请选择星星打分</Text>
  </View>
);

/**
 * `line` is shared by the rows of the averages and by the list heading, so a change to it moves
 * both. The text inside takes the free width with `flex: 1`, which pushes the stars, the score or
 * the menu to the right edge.
 */
const styles = StyleSheet.create({
  /** The last row can be scrolled out from under the button. */
  list: { paddingBottom: 90 },
  school: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: pageEdge },
  logo: { width: 50, height: 50, borderRadius: 25 },
  names: { flex: 1, gap: 4 },
  none: {
    ...texts.text,
    marginHorizontal: pageEdge,
    padding: 24,
    borderRadius: 8,
    textAlign: 'center',
    color: Colors.text_lv3,
    backgroundColor: Colors.ground,
  },
  averages: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    marginHorizontal: pageEdge,
    paddingVertical: 16,
    borderTopWidth: 1,
    borderColor: Colors.separatorGray,
  },
  whole: { maxWidth: '30%', alignItems: 'center' },
  figure: { ...texts.figure, fontWeight: 'bold' },
  caption: { ...texts.note, textAlign: 'center' },
  others: { flex: 1, gap: 8 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  dimension: { ...texts.note, flex: 1, color: Colors.text_lv2 },
  score: { ...texts.note, minWidth: 24, textAlign: 'right', color: Colors.text_lv2 },
  heading: { gap: 4, padding: pageEdge, borderTopWidth: 8, borderColor: Colors.ground },
  title: { ...texts.sectionTitle, flex: 1 },
  first: { alignItems: 'center', gap: 16, padding: 40 },
  invitation: { ...texts.text, textAlign: 'center' },
  write: { position: 'absolute', right: 20, bottom: 30 },
});
