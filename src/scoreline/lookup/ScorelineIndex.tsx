/*
 * Creates the store for one visit, loads what is remembered, and then hands the store to either
 * the form or the tabs.
 */
import { useState } from 'react';
import { useLoad } from '#/core/useLoad';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { Spinner } from '#/widgets/frame/Spinner';
import { CandidateInfo } from './CandidateInfo';
import { ScorelineStore, type Subject, type TabKey } from './ScorelineStore';
import { ScorelineTabs } from './ScorelineTabs';

const Waiting = () => (
  <NavigationView title="高考分数线查询" options={{ shadow: false }}>
    <Spinner />
  </NavigationView>
);

/** A visit to the look-up of score lines begins here: with the form, unless the candidate is known. */
export function ScorelineIndex({ tab, slug, major }: Subject & { tab?: TabKey }) {
  // The initializer runs once, so both screens work on the same store.
  const [store] = useState(() => new ScorelineStore({ slug, major }));
  const start = useLoad(async () => {
    // The two loads run side by side. A failure to get the places is swallowed and doesn't block
    // the visit, while a failing `recall` fails the whole start.
    const [isKnown] = await Promise.all([store.recall(), store.getPlaces().catch(() => [])]);
    return { Screen: isKnown ? ScorelineTabs : CandidateInfo };
  });
  return (
    <Loaded from={start} waiting={<Waiting />}>
      {({ Screen }) => <Screen store={store} tab={tab} />}
    </Loaded>
  );
}
