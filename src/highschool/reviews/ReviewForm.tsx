/*
 * Collects a user's ratings, text and pictures for one school and sends them as a new review or as
 * a change to an old one. The props seed a single draft, the rating form edits that draft, and the
 * submit item in the bar runs the action that finishes and sends it. A successful edit tells the
 * caller and closes the form, while a new review swaps the form for the thank-you page and hands
 * `onOk` on to it. A failure is told to the user, and neither way out is taken.
 */
import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { tellFailure, useAction } from '#/core/useAction';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { useFirstView } from '#/core/usePageView';
import { I18n } from '#/i18n/I18n';
import { RightItem } from '#/widgets/frame/barItems';
import { LoadingOverlay } from '#/widgets/frame/LoadingOverlay';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { useLeaveGuard } from '#/widgets/frame/useLeaveGuard';
import { ReviewDraft } from './draft';
import { addDianping, editDianping, getReviewedSchool } from './queries';
import { RatingForm } from './RatingForm';
import { reviewView } from './ways';

interface Props {
  /** "edit" changes the review with the `id`; any other value makes a new one. */
  type?: string;
  /**
   * Names the review to change, so an edit needs it. For a new review it goes unused.
   */
  id?: string;
  /** The user reviews a school of this kind; needed for new reviews. */
  scene?: string;
  institute_slug: string;
  /**
   * Shown as the title. Without it the school is looked up by its slug.
   */
  institute_name?: string;
  /**
   * The four ratings and the comment seed the draft under other names: teaching becomes
   * `first_class_rating`, activity `second_class_rating` and life `campus_life_rating`. A missing
   * rating starts at 0.
   */
  all_rating?: number;
  teaching_rating?: number;
  activity_rating?: number;
  life_rating?: number;
  comment?: string;
  images?: string[];
  /** The review is there, and the user comes back. */
  onOk?: () => void;
}

/** Reviews a school, or changes such a review. */
export const ReviewForm = observer(
  ({ type, id = '', scene = 'dianping:highschool', institute_slug, institute_name, onOk, ...start }: Props) => {
    const { uuid } = useAppState();
    const { key } = useRoute();
    const isEdit = type === 'edit';
    // The initializer runs on the first render alone, so later changes of the props can't
    // overwrite what the user has entered.
    const [draft] = useState(
      () =>
        new ReviewDraft({
          overall_rating: start.all_rating ?? 0,
          first_class_rating: start.teaching_rating ?? 0,
          second_class_rating: start.activity_rating ?? 0,
          campus_life_rating: start.life_rating ?? 0,
          text: start.comment,
          images: start.images,
        }),
    );
    useFirstView(`${reviewView(scene, institute_slug)}_new`);
    const school = useLoad(getReviewedSchool, institute_name === undefined ? { slug: institute_slug } : null);
    const { t } = I18n;
    // Both ways out after sending go through `leave`, so that the guard against losing changes
    // takes part in them.
    const leave = useLeaveGuard(draft.isChanged);

    const { run, busy } = useAction(
      async () => {
        // The draft is finished before anything is sent: if this throws, no request goes out.
        const review = draft.finish();
        Keyboard.dismiss();
        if (isEdit) {
          await editDianping({ id, ...review });
          // An edit has no further page, so the caller is told here, before the form goes. A new
          // review passes `onOk` along instead, and calling it here too would tell the caller
          // twice.
          onOk?.();
          leave(() => NavigationService.close(key));
        } else {
          const dp_id = await addDianping({ ...review, key: scene, institute_slug }, uuid);
          // A form left open below would write a second review.
          const params = { dp_id, slug: institute_slug, scene, onOk };
          leave(() => NavigationService.replace({ routeName: 'dianping_success', params }, 'main', key));
        }
      },
      error => tellFailure(error, isEdit ? '编辑失败,请稍后重试' : '发布失败,请稍后重试'),
    );
    return (
      <NavigationView
        title={institute_name ?? school.value?.name}
        right={<RightItem titleContent={{ title: t.dianping_submit }} tintColor={Colors.themeBlue} handler={run} />}
      >
        <RatingForm
          draft={draft}
          onPressAddImg={() => Analytics.sendGAIEvent('button', 'add_img', `dianping_${isEdit ? id : 'new'}`)}
        />
        <LoadingOverlay visible={busy} />
      </NavigationView>
    );
  },
);
