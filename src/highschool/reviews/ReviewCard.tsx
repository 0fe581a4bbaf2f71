/*
 * Draws a school review in short form and lends its pieces to the page of a single review. The
 * author's id decides where the writer's name comes from: an ordinary review shows the account's
 * profile on a line above the stars, while one by the ghost account skips that line and shows the
 * name stored in the review beside the stars.
 */
import { StyleSheet, Text, View } from 'react-native';
import { ReviewImages } from '#/cards/ReviewImages';
import { useLikes } from '#/cards/useLikes';
import { Colors } from '#/core/colors';
import { formatTime } from '#/core/times';
import type { Thread } from '#/data/community/Thread';
import { I18n } from '#/i18n/I18n';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { StarRating } from '#/widgets/inputs/StarRating';
import { Avatar } from '#/widgets/pictures/Avatar';

/** Wrote the reviews that came without an account: who really did stands in the review. */
const GHOST = 'ghost_user';

/**
 * Tells the two kinds apart for the card, the stars and the details page, so that the ghost
 * account's own profile is not shown as the writer.
 */
export const isByGhost = ({ author }: Thread) => author.id === GHOST;

/** Who has written a review. */
export function Reviewer({ review }: { review: Thread }) {
  // The school follows the name in full-width brackets. An empty school name drops the brackets
  // too.
  const { avatarUrl, userName, institute } = review.author.profile;
  return (
    <View style={styles.line}>
      <Avatar completeUrl={avatarUrl} />
      <Text numberOfLines={1} style={styles.name}>
        {userName}
      </Text>
      {institute.name !== '' && (
        <Text numberOfLines={1} style={styles.school}>
          {`（${institute.name}）`}
        </Text>
      )}
    </View>
  );
}

/** The stars for the whole school and, for a review without an account, its writer. */
export function OverallRating({ review, title }: { review: Thread; title?: string }) {
  // The stored name appears only if the ghost account wrote the review and the name is not empty.
  // A review with an account keeps to its profile even if `reviewer` is filled.
  const { rating_v2, reviewer } = review.dianping;
  return (
    <View style={styles.line}>
      {title && <Text style={texts.text}>{title}</Text>}
      <StarRating star={rating_v2.overall_rating} />
      {isByGhost(review) && reviewer !== '' && (
        <Text numberOfLines={1} style={styles.ghost}>{`${I18n.t.reviewer}：${reviewer}`}</Text>
      )}
    </View>
  );
}

export function ReviewFoot({ review }: { review: Thread }) {
  // The count comes from the hook that the like button on the details page uses as well, not
  // straight from the review. The plural starts at 2; both 0 and 1 take `dianping_like`.
  const { count } = useLikes(review);
  return (
    <View style={styles.foot}>
      <Text style={texts.note}>{`${count} ${I18n.t[count > 1 ? 'dianping_likes' : 'dianping_like']}`}</Text>
      <Text style={texts.note}>{formatTime(review.created, 'YYYY-MM-DD')}</Text>
    </View>
  );
}

/** A review among others about the same school. */
export const ReviewCard = ({ review, onPress }: { review: Thread; onPress: () => void }) => (
  <QvTouchableOpacity onPress={onPress} style={styles.card}>
    {!isByGhost(review) && <Reviewer review={review} />}
    <OverallRating review={review} />
    <Text numberOfLines={2} style={texts.text}>
      {review.content.full_excerpt}
    </Text>
    <ReviewImages images={review.content.image_list} />
    <ReviewFoot review={review} />
  </QvTouchableOpacity>
);

/**
 * The margin of -8 on `school` cancels the gap of `line`, so the bracket follows the name
 * directly. Change both together.
 */
const styles = StyleSheet.create({
  card: { gap: 10, padding: pageEdge },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { ...texts.text, maxWidth: 120, fontWeight: 'bold' },
  school: { ...texts.text, flexShrink: 1, marginLeft: -8, fontWeight: 'bold' },
  ghost: { ...texts.note, flex: 1, textAlign: 'right', color: Colors.text_lv2 },
  foot: { flexDirection: 'row', justifyContent: 'space-between' },
});
