/*
 * Shows one review with its comments and a bar for writing, and offers its author editing and
 * deleting, and others reporting and liking. Review and comments are two loads with the same id;
 * the page appears with the review, and the comments have their own place inside it. Each change
 * goes to the server first and then refreshes what it touched through `later`. The bar at the
 * bottom switches between sending and the other tools, depending on focus and on the text of the
 * draft.
 */
import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { type ComponentProps, type ReactNode, useState } from 'react';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { CommentItem } from '#/cards/CommentItem';
import { ComplaintsModal } from '#/cards/ComplaintsModal';
import { likeOf, useLikes } from '#/cards/useLikes';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { screen } from '#/core/screen';
import { NativeGateway } from '#/core/shell';
import { useAction } from '#/core/useAction';
import { useAfterLogIn } from '#/core/useAfterLogIn';
import { useAppState } from '#/core/useAppState';
import { useLater } from '#/core/useLater';
import { useLoad } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import { useToggle } from '#/core/useToggle';
import { withAccount } from '#/core/withAccount';
import { deleteDianping, editReview, qaImage } from '#/data/community/reviews';
import type { PostIds, Thread } from '#/data/community/Thread';
import { addComment, deletePost, getComments, togglePostLike } from '#/data/community/threads';
import { I18n } from '#/i18n/I18n';
import { type PictureName, picture } from '#/images/picture';
import { Loaded } from '#/widgets/frame/Loaded';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { useWriting, WritingBar, WritingFrame } from '#/widgets/inputs/WritingBar';
import { DeletedContentView } from '#/widgets/lists/emptyViews';
import { ImageViewer } from '#/widgets/web/ImageViewer';
import { dimensions } from './draft';
import { getDianping } from './queries';
import { isByGhost, OverallRating, Reviewer, ReviewFoot } from './ReviewCard';
import { reviewView, useWayOut } from './ways';

interface Props {
  dianpingID: string;
  /** The user comes to write a comment. */
  isFocus?: boolean;
  /** The screen goes. */
  onGoBack?: () => void;
  /**
   * Gets the id before the screen closes, so that whoever shows the review can drop it.
   */
  onDeleted?: (id: string) => void;
  /**
   * Called after the edit and before the review is refreshed here.
   */
  onEdit?: () => void;
}

/** One review of a school, and what others say to it. */
export const ReviewDetails = observer(({ dianpingID = '', isFocus, onGoBack, onDeleted, onEdit }: Props) => {
  const appState = useAppState();
  // The key of this very screen. Closing by key after a deletion removes this screen even if
  // another one lies on top by then.
  const { key } = useRoute();
  const review = useLoad(getDianping, { id: dianpingID });
  const comments = useLoad(getComments, { id: dianpingID });
  // Follows the focus of the input: set on focus and cleared on blur, and read by `Bar` to hide
  // the tools.
  const [isWriting, setWriting] = useState(false);
  // The ids of what is being reported, a comment or the review itself. Their presence opens the
  // modal, and clearing them closes it.
  const [reported, setReported] = useState<PostIds>();
  const later = useLater();
  useWayOut(onGoBack);
  // Reloads both parts, since a login or a like can concern the review as well as what is shown of
  // its comments.
  const refresh = () => {
    review.refresh();
    comments.refresh();
  };
  useAfterLogIn(refresh);

  const one = review.value;
  const school = one?.dianping.institute;
  const slug = one?.dianping.institute_slug ?? '';
  // The name needs the school and the id from the loaded review, so it stays undefined until then.
  usePageView(one ? `${reviewView(school?.kind, slug)}_${one.id}` : undefined);

  const { input, draft, reply, bar } = useWriting(async text => {
    Analytics.sendGAIEvent('content', 'comment', `dianping_t-${dianpingID}`);
    // The user's comments that are already on the page. During a refresh the list may be about to
    // be replaced, so nothing is claimed to be known then.
    const known = comments.refreshing ? undefined : comments.value?.userComments;
    // Awaited, so a failure ends the function here: the list is not refreshed and the input keeps
    // its focus.
    await addComment(text, { thread_id: dianpingID }, { uuid: appState.uuid, known });
    // Comes after the answer, so that the refreshed list can include the new comment. If the draft
    // is empty by then, the blur below ends the writing, which brings the tools back.
    later(comments.refreshChanged);
    // Unless the user writes on.
    if (!draft.to && !draft.text) input.current?.blur();
  });
  // Toast and refresh wait for the deletion; if it fails, neither of them happens and the comment
  // stays in the list.
  const removeComment = useAction(async (ids: PostIds) => {
    await deletePost('comment', ids);
    NativeGateway.toast('已删除');
    later(comments.refreshChanged);
  });
  // Everything that follows a deletion sits in the callback, so the screen stays open until
  // `deleteDianping` calls it.
  const remove = () =>
    deleteDianping(dianpingID, id => {
      onDeleted?.(id);
      later(() => NavigationService.close(key));
    });
  // Gets the loaded review as an argument, since `one` outside may still be undefined; the inner
  // name covers the outer one on purpose of the types and values alike.
  const edit = (one: Thread) =>
    editReview(one, () => {
      onEdit?.();
      later(review.refreshChanged);
    });

  // The title starts with the school's name, and until the review has loaded it consists of the
  // second half alone. The modal stays mounted while it is closed, which is why it is given an
  // empty object when nothing is reported.
  return (
    <WritingFrame title={(school?.name ?? '') + I18n.t.diangping}>
      <Loaded from={review} besides={[comments]} missing={<DeletedContentView />}>
        {found => (
          <>
            <ScrollView
              showsVerticalScrollIndicator={false}
              keyboardDismissMode="on-drag"
              keyboardShouldPersistTaps="handled"
            >
              <Content review={found} />
              <Loaded from={comments} missing={<Comments />}>
                {({ comments: all }) => (
                  <Comments count={all.length}>
                    {all.map(comment => (
                      <CommentItem
                        key={comment.id}
                        type="review"
                        comment={comment}
                        onReplyWithDefaultText={reply}
                        onComplaints={setReported}
                        onDelete={() => removeComment.run(comment.idDict)}
                      />
                    ))}
                  </Comments>
                )}
              </Loaded>
            </ScrollView>
            <Bar
              {...bar}
              autoFocus={isFocus}
              isWriting={isWriting}
              onFocus={() => setWriting(true)}
              onBlur={() => setWriting(false)}
            >
              {appState.isMe(found.author.profile) ? (
                <>
                  <LikeItem review={found} />
                  <Tool icon="dianping_edit" title={I18n.t.editor} onPress={() => edit(found)} />
                  <Tool icon="dianping_delete" title={I18n.t.delete} onPress={remove} />
                </>
              ) : (
                <>
                  <Tool
                    icon="dianping_jubao"
                    title={I18n.t.complaints}
                    onPress={() => withAccount(appState, () => setReported({ comment_id: dianpingID }))}
                  />
                  <LikeItem review={found} onLiked={() => later(refresh)} />
                </>
              )}
            </Bar>
          </>
        )}
      </Loaded>
      <ComplaintsModal
        isShowModal={!!reported}
        onChangeComplaints={() => setReported(undefined)}
        complaintsId={reported ?? {}}
        threadKind="dianping"
      />
    </WritingFrame>
  );
});

const GAP = 10;
/**
 * Three pictures and two gaps fill a row between the page edges. On a screen 380 wide, with a page
 * edge of 15, that is (380 - 30 - 20) / 3 = 110. The `images` style has to use the same `GAP`.
 */
const SIDE = (screen.width - 2 * pageEdge - 2 * GAP) / 3;

/**
 * The first dimension is the whole school and already has its stars, so the list of scores starts
 * at the second. Scores are floored, so 4.5 reads 4; a result of 0 is falsy and shows the text for
 * no rating.
 */
function Content({ review }: { review: Thread }) {
  const { author, content, dianping } = review;
  // The position of the picture in the viewer, undefined while it is closed. The first picture has
  // position 0, so the check must not test for truth.
  const [viewed, setViewed] = useState<number>();
  return (
    <View style={styles.content}>
      {!isByGhost(review) && (
        <View>
          <Reviewer review={review} />
          {author.profile.bio !== '' && (
            <Text numberOfLines={1} style={styles.bio}>
              {author.profile.bio}
            </Text>
          )}
        </View>
      )}
      <OverallRating review={review} title={I18n.t.dianping_total_score} />
      <View style={styles.scores}>
        {dimensions.slice(1).map(({ key, title }) => (
          <Text key={key} style={styles.score}>
            {`${I18n.t[title]}：${Math.floor(dianping.rating_v2[key]) || I18n.t.dianping_no}`}
          </Text>
        ))}
      </View>
      <Text style={texts.reading}>{content.full_excerpt}</Text>
      {content.image_list.length > 0 && (
        <View style={styles.images}>
          {content.image_list.map((image, index) => (
            <QvTouchableOpacity
              // biome-ignore lint/suspicious/noArrayIndexKey: a review may hold the same picture twice
              key={index}
              accessibilityRole="imagebutton"
              onPress={() => setViewed(index)}
            >
              <Image source={{ uri: qaImage(image).small }} style={styles.image} />
            </QvTouchableOpacity>
          ))}
        </View>
      )}
      <ReviewFoot review={review} />
      {viewed !== undefined && (
        <ImageViewer images={content.image_list} index={viewed} onClose={() => setViewed(undefined)} />
      )}
    </View>
  );
}

/**
 * Also stands in when the comments have nothing to show, and then gets no `count`. With 0 the
 * heading has no number and an invitation to write takes the place of the list; with 3 the heading
 * ends in （3）.
 */
const Comments = ({ count = 0, children }: { count?: number; children?: ReactNode }) => (
  <View style={styles.comments}>
    <Text style={styles.heading}>{count ? `${I18n.t.dianping_comment_sum}（${count}）` : I18n.t.comment}</Text>
    {count ? children : <Text style={styles.nothing}>暂无评论，快来写一个评论吧～</Text>}
  </View>
);

interface BarProps extends ComponentProps<typeof WritingBar> {
  /**
   * Focus alone does not decide. Text left in the draft keeps the tools hidden after the input has
   * lost focus, so that it can still be sent.
   */
  isWriting: boolean;
}

/** Offers to send what is being written, and else the other things that one can do with a review. */
const Bar = observer(({ isWriting, children, ...writing }: BarProps) => (
  <WritingBar {...writing}>{!isWriting && !writing.draft.text && children}</WritingBar>
));

/** The author sees how many like the review. */
const LikeItem = observer(({ review, onLiked }: { review: Thread; onLiked?: () => void }) => {
  const { id, liked } = review;
  const appState = useAppState();
  // The toggle starts from what `likeOf` and `liked` tell, and `on` picks the icon.
  // `togglePostLike` takes the opposite of the wanted state: to set a like, `wanted` is true and
  // false is passed.
  const { on, toggle } = useToggle(...likeOf(review), liked, wanted =>
    togglePostLike('thread', { thread_id: id }, !wanted),
  );
  const { count } = useLikes(review);
  const like = async () => {
    // Without a truthy result the like has not changed, so neither the account nor the page is
    // renewed.
    if (!(await toggle())) return;
    appState.renewAccount();
    // Comes last, once the toggle has gone through; the page uses it to reload the review and the
    // comments.
    onLiked?.();
  };
  // Without `onLiked`, as for the author, `onPress` is undefined and `Tool` is disabled, so the
  // item only shows the number. A count of 0 shows no number, 99 shows as it is, and 100 becomes
  // `99+`.
  return (
    <Tool
      icon={on ? 'dianping_zan2' : 'dianping_zan'}
      title={[I18n.t.liked, count > 99 ? '99+' : count || ''].join(I18n.isChinese ? '' : ' ')}
      onPress={onLiked && (() => withAccount(appState, like))}
    />
  );
});

/**
 * A missing `onPress` is what disables a tool; there is no separate flag for it.
 */
const Tool = ({ icon, title, onPress }: { icon: PictureName; title: string; onPress?: () => void }) => (
  <QvTouchableOpacity accessibilityRole="button" disabled={!onPress} onPress={onPress} style={styles.tool}>
    <Image source={picture(icon)} />
    <Text style={styles.toolTitle}>{title}</Text>
  </QvTouchableOpacity>
);

const styles = StyleSheet.create({
  content: { gap: 12, padding: pageEdge },
  bio: { ...texts.note, marginTop: 4, marginLeft: 38 },
  scores: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, rowGap: 4 },
  score: { ...texts.text, color: Colors.text_lv2 },
  images: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
  image: { width: SIDE, height: SIDE },
  comments: { borderTopWidth: 8, borderColor: Colors.ground },
  heading: { ...texts.sectionTitle, padding: pageEdge, paddingBottom: 0 },
  nothing: { ...texts.text, padding: 30, textAlign: 'center', color: Colors.text_lv3 },
  tool: { minWidth: 40, minHeight: 44, alignItems: 'center', justifyContent: 'center', gap: 3 },
  toolTitle: { ...texts.note, color: Colors.text_lv2 },
});
