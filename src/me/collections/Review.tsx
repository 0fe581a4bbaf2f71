/*
 * Draws a school review in two parts, which the `dianping` kind places separately. The content
 * stands inside the pressable row and also where rows are ticked, while the controls stand below
 * the row in a plain list. Editing and deleting don't touch the list themselves: they hand its
 * `renew` and `remove` on to be called.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { ReviewImages } from '#/cards/ReviewImages';
import { useLikes } from '#/cards/useLikes';
import { Colors } from '#/core/colors';
import { useAppState } from '#/core/useAppState';
import { deleteDianping, editReview } from '#/data/community/reviews';
import type { Thread } from '#/data/community/Thread';
import { I18n } from '#/i18n/I18n';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { SVG_ICONS, SvgIcon } from '#/widgets/icons/SvgIcon';
import { StarRating } from '#/widgets/inputs/StarRating';
import type { ListAround } from './kinds';

/** The review of a school among its author's. */
export function ReviewContent({ review }: { review: Thread }) {
  // The school is either one with an institute record or one known just by the name in
  // `other_highschool_name`. The institute wins, and if both names are empty no heading is drawn.
  const { content, dianping } = review;
  const school = dianping.institute.name || dianping.other_highschool_name;
  return (
    <View style={styles.content}>
      {school !== '' && <Text style={texts.sectionTitle}>{school}</Text>}
      <StarRating star={dianping.rating_v2.overall_rating} />
      <Text numberOfLines={2} style={texts.text}>
        {content.full_excerpt}
      </Text>
      <ReviewImages images={content.image_list} canSave />
    </View>
  );
}

/** Likes, and what an author may do with the review. */
export const ReviewControls = observer(({ review, list }: { review: Thread; list: ListAround }) => {
  // The buttons depend on the review's author, not on whose list it is. Editing further needs an
  // institute name, so a review that has just `other_highschool_name` offers its author deletion
  // alone.
  const { id, author, dianping } = review;
  // The wording turns plural above one: 0 and 1 take `dianping_like`, 2 takes `dianping_likes`.
  const { count } = useLikes(review);
  return (
    <View style={styles.controls}>
      <Text style={styles.likes}>{`${count} ${I18n.t[count > 1 ? 'dianping_likes' : 'dianping_like']}`}</Text>
      {useAppState().isMe(author.profile) && (
        <>
          {dianping.institute.name !== '' && (
            <Control icon="edit" title={I18n.t.editor} onPress={() => editReview(review, list.renew)} />
          )}
          <Control icon="delete" title={I18n.t.delete} onPress={() => deleteDianping(id, list.remove)} />
        </>
      )}
    </View>
  );
});

/**
 * The icon names are limited to two, which also have to be keys of `SVG_ICONS`.
 */
const Control = ({ icon, title, onPress }: { icon: 'edit' | 'delete'; title: string; onPress: () => void }) => (
  <QvTouchableOpacity accessibilityRole="button" onPress={onPress} style={styles.control}>
    <SvgIcon icon={SVG_ICONS[icon]} color={Colors.text_lv3} />
    <Text style={texts.note}>{title}</Text>
  </QvTouchableOpacity>
);

/**
 * Controls keep a height of 44 even without buttons, so rows by other authors are spaced like the
 * user's own. The likes grow to push the buttons to the right edge.
 */
const styles = StyleSheet.create({
  content: { gap: 8, paddingTop: 12, paddingHorizontal: pageEdge },
  controls: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 44, paddingHorizontal: pageEdge },
  control: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44 },
  likes: { ...texts.note, flexGrow: 1 },
});
