/*
 * Puts together the institute's home tab from two stages of loading. The overview and the thread
 * tags need only the slug and load first; the activity waits for what they yield. Header and
 * overview are drawn as soon as the institute is there, with a skeleton in place of the activity
 * until it follows. One follow object and one button ref are made here and handed to the header
 * and the guide, so that both speak of the same button.
 */
import { observer } from 'mobx-react-lite';
import { type ComponentRef, useEffect, useRef } from 'react';
import type { View } from 'react-native';
import { useLoad } from '#/core/useLoad';
import { useFirstView } from '#/core/usePageView';
import { useShared } from '#/core/useShared';
import { FollowText } from '#/institute/FollowText';
import { InstituteShareButton } from '#/institute/InstituteShareButton';
import { useInstitutePage } from '#/institute/page';
import { useInstituteFollow } from '#/institute/useInstituteFollow';
import { CollapsingPage } from '#/widgets/frame/CollapsingPage';
import { Loaded } from '#/widgets/frame/Loaded';
import { Skeleton } from '#/widgets/frame/Skeleton';
import { DeletedContentView } from '#/widgets/lists/emptyViews';
import { ActivitySections } from './ActivitySections';
import { FollowGuide } from './FollowGuide';
import { coverHeight, Header } from './Header';
import { Overview } from './Overview';
import { getActivity, getOverview, getThreadTags } from './queries';

/** The first tab of an institute's page. */
export const HomePage = observer(() => {
  const { slug, kind } = useInstitutePage();
  const follow = useInstituteFollow(slug);
  const followButton = useRef<ComponentRef<typeof View>>(null);
  useFirstView(kind.view + slug);

  const institute = useLoad(getOverview[kind.location], { slug });
  const threadTags = useLoad(getThreadTags, { slug });
  // The threads of the institute itself are enough.
  const tags = threadTags.result.status === 'error' ? slug : threadTags.value;
  // Cases and offers of foreign institutes are found by the name.
  const name = kind.location === 'foreign' ? institute.value?.cnName : '';
  // Undefined means not known yet, whereas an empty string counts as known. A Chinese institute
  // has the name '' from the start and waits for the tags alone; a foreign one waits for its
  // overview as well. Failed tags don't hold it back, since the slug takes their place.
  const isReady = tags !== undefined && name !== undefined;
  const activity = useLoad(getActivity[kind.location], isReady ? { slug, tags, name } : null);
  // Starts at 0, which the effect below takes as no change, so a plain first visit causes no
  // second load.
  const { value: reviewedAt } = useShared(`reviewed/${slug}`, 0);
  useEffect(() => {
    // The user has changed the figures of the reviews.
    if (reviewedAt) activity.refreshChanged();
  }, [activity, reviewedAt]);

  // The guide is mounted beside the header, inside the loaded part, so the button's ref is set by
  // the time the guide's effect measures it.
  return (
    <CollapsingPage
      title={institute.value?.name ?? ''}
      coverHeight={institute.value ? coverHeight : undefined}
      right={isCollapsed => (
        <>
          {isCollapsed && institute.value && <FollowText follow={follow} />}
          <InstituteShareButton isLight={!isCollapsed} style={{ marginRight: 5 }} />
        </>
      )}
    >
      <Loaded from={institute} besides={[activity]} waiting={<Skeleton />} missing={<DeletedContentView />}>
        {one => (
          <>
            <Header institute={one} follow={follow} followButton={followButton} />
            <Overview institute={one} />
            <Loaded from={activity} waiting={<Skeleton />}>
              {all => <ActivitySections activity={all} institute={one} />}
            </Loaded>
            <FollowGuide slug={slug} follow={follow} followButton={followButton} />
          </>
        )}
      </Loaded>
    </CollapsingPage>
  );
});
