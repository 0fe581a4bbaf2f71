/*
 * Edits a review draft in place: stars per dimension, a text and up to nine photos. The parts hold
 * no copy of the input; each reads `draft` as an observer and writes back through its methods, so
 * the owner of the draft has everything at any moment. A photo goes from the phone's picker to an
 * upload, and only the path that the server returns enters the draft.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { PhotoViewer } from '#/cards/ReviewImages';
import { Colors } from '#/core/colors';
import { Refusal } from '#/core/failures';
import { ImagePicker, type PickedImage } from '#/core/ImagePicker';
import { screen } from '#/core/screen';
import { NativeApi } from '#/core/shell';
import { useAction } from '#/core/useAction';
import { qaImage } from '#/data/community/reviews';
import { I18n, type MessageKey } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { LoadingOverlay } from '#/widgets/frame/LoadingOverlay';
import { pageEdge, sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { KeyboardAwareScrollView } from '#/widgets/inputs/KeyboardAwareScrollView';
import { QvTextInput } from '#/widgets/inputs/QvTextInput';
import { StarRating } from '#/widgets/inputs/StarRating';
import { ActionSheet } from '#/widgets/pickers/ActionSheet';
import { dimensions, type ReviewDraft } from './draft';

/** What one, two and more stars say. */
const verdicts: MessageKey[] = [
  'dianping_score_terrible',
  'dianping_score_poor',
  'dianping_score_average',
  'dianping_score_good',
  'dianping_score_excellent',
];

interface Props {
  /**
   * Shared by all three parts and changed by them, so the form has no submit callback of its own.
   */
  draft: ReviewDraft;
  /** The user wants to add a photo. */
  onPressAddImg?: () => void;
}

/** Stars, a text and photos. The dimensions follow once the whole school has its stars. */
export const RatingForm = ({ draft, onPressAddImg }: Props) => (
  <KeyboardAwareScrollView distance={180} keyboardDismissMode="on-drag" contentContainerStyle={styles.form}>
    <Stars draft={draft} />
    <Words draft={draft} />
    <PhotoWall draft={draft} onPressAdd={onPressAddImg} />
  </KeyboardAwareScrollView>
);

/**
 * The first of `dimensions` has to be the rating of the whole school. While that is 0 the slice
 * ends at 1 and only this row shows; afterwards the end is undefined, which takes every row.
 */
const Stars = observer(({ draft }: { draft: ReviewDraft }) => (
  <>
    {dimensions.slice(0, draft.ratings.overall_rating ? undefined : 1).map(({ key, title }, index) => {
      // Stars count from 1 and the array from 0. Four stars give index 3, `dianping_score_good`;
      // 3.5 is floored to 3 and gives index 2. Without stars the index is -1, which finds nothing,
      // and the label stays empty.
      const verdict = verdicts[Math.floor(draft.ratings[key]) - 1];
      return (
        <View key={key} style={[styles.dimension, index === 0 && styles.whole]}>
          <Text style={[styles.title, !I18n.isChinese && styles.above]}>{I18n.t[title]}</Text>
          <StarRating
            star={draft.ratings[key]}
            starSize={26}
            style={styles.star}
            label={I18n.t[title]}
            isFinal
            onClick={stars => draft.rate(key, stars)}
          />
          <Text style={styles.verdict}>{verdict && I18n.t[verdict]}</Text>
        </View>
      );
    })}
    {!!draft.ratings.overall_rating && <View style={[sharedStyles.separator, styles.end]} />}
  </>
));

/**
 * `draft.write` is handed over as a bare function, so it has to work when it is called without
 * `draft` in front of it.
 */
const Words = observer(({ draft }: { draft: ReviewDraft }) => (
  <QvTextInput
    multiline
    textAlignVertical="top"
    value={draft.text}
    onChangeText={draft.write}
    placeholder="分享一下你在这所学校的就读体验，说说它的优点和不足吧~你的评价能帮助许多想要报考的同学哦！"
    style={styles.text}
  />
));

/**
 * At this number of photos the tile for adding disappears, which is what holds the limit here.
 */
const MOST = 9;
const GAP = 10;
/**
 * Four tiles and the three gaps between them fill a row between the page edges. On a screen 380
 * wide, with a page edge of 15, that is (380 - 30 - 30) / 4 = 80. The `wall` style has to use the
 * same `GAP`, or the fourth tile may wrap.
 */
const SIDE = (screen.width - 2 * pageEdge - 3 * GAP) / 4;

/**
 * Photos are addressed by position throughout, for viewing as well as for removing, since a path
 * that occurs twice could not tell which one was pressed.
 */
const PhotoWall = observer(({ draft, onPressAdd }: { draft: ReviewDraft; onPressAdd?: () => void }) => {
  // The position of the photo shown large, undefined while the viewer is closed. Position 0 is
  // valid, so the check compares with undefined and does not test for truth.
  const [viewed, setViewed] = useState<number>();
  // As an action it exposes `busy`, which shows the overlay for the length of the upload.
  const upload = useAction(async ({ path }: PickedImage) => {
    const { success, file_path } = await NativeApi.uploadQAImage(path);
    // The bridge can answer without having stored the photo. Throwing turns that into a failed
    // action, so no missing path gets into the draft.
    if (!success || !file_path) throw new Refusal('');
    // The draft keeps the path from the upload, not the local one; `qaImage` makes the thumbnail's
    // address from it.
    draft.addImage(file_path);
  });
  // Nothing covers the screen while the phone's own picker is open.
  async function add(source: 'openCamera' | 'openPicker') {
    const { cancel, done } = I18n.t;
    const photo = await ImagePicker[source]({
      mediaType: 'photo',
      cropperCancelText: cancel,
      cropperChooseText: done,
    });
    // Without a picked photo there is nothing to upload, and the draft stays as it was.
    if (photo) upload.run(photo);
  }
  function choose() {
    // Called before the sheet opens, so it reports the wish to add a photo even if the user then
    // picks no source.
    onPressAdd?.();
    ActionSheet.choose([
      { text: I18n.t.function_take_photo, run: () => add('openCamera') },
      { text: I18n.t.function_choose_from_album, run: () => add('openPicker') },
    ]);
  }
  return (
    <View style={styles.wall}>
      {draft.images.map((image, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a photo may have been added twice
        <View key={index}>
          <QvTouchableOpacity accessibilityRole="imagebutton" onPress={() => setViewed(index)}>
            <Image source={{ uri: qaImage(image).small }} style={styles.photo} />
          </QvTouchableOpacity>
          <QvTouchableOpacity
            accessibilityRole="button"
            accessibilityLabel={I18n.t.delete}
            hitSlop={10}
            onPress={() => draft.removeImage(index)}
            style={styles.remove}
          >
            <Image source={picture('ic_delete_black')} style={styles.badge} />
          </QvTouchableOpacity>
        </View>
      ))}
      {draft.images.length < MOST && (
        <QvTouchableOpacity accessibilityRole="button" accessibilityLabel={I18n.t.function_take_photo} onPress={choose}>
          <Image source={picture('dianping_camera')} style={styles.photo} />
        </QvTouchableOpacity>
      )}
      {!draft.images.length && <Text style={styles.tip}>{'带有图片的评价更真实可信\n也有机会获得更多赞哦~'}</Text>}
      {viewed !== undefined && (
        <PhotoViewer images={draft.images.slice()} index={viewed} onClose={() => setViewed(undefined)} />
      )}
      <LoadingOverlay visible={upload.busy} />
    </View>
  );
});

const styles = StyleSheet.create({
  form: { padding: pageEdge },
  dimension: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12 },
  whole: { marginBottom: 8, paddingBottom: 8, borderBottomWidth: 1, borderColor: Colors.separatorGray },
  end: { marginTop: 8 },
  title: { ...texts.text, fontWeight: 'bold' },
  above: { width: '100%', marginTop: 8 },
  /** Easier to hit. */
  star: { paddingVertical: 9, paddingHorizontal: 2 },
  verdict: { ...texts.text, color: Colors.text_lv3 },
  text: { ...texts.text, height: 135, marginVertical: 16 },
  wall: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', gap: GAP },
  photo: { width: SIDE, height: SIDE },
  remove: { position: 'absolute', top: -5, right: -5 },
  badge: { width: 20, height: 20 },
  tip: { ...texts.note, flex: 1 },
});
