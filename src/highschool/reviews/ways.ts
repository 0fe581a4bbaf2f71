import { useEffect, useEffectEvent } from 'react';
import type { Destination } from '#/app/routes';

/** Of universities; every other scene is about high schools. */
const isOfUniversities = (scene = '') => scene.includes('institute');

/** The page of a school, open at its reviews. */
export const reviewsOf = (scene: string | undefined, slug: string): Destination =>
  isOfUniversities(scene)
    ? { routeName: 'institute', params: { slug, defaultTab: 'comment' } }
    : { routeName: 'high_school_database', params: { slug, defaultTab: 'dianping' } };

/** With what the page views of a school's reviews begin. */
export const reviewView = (scene: string | undefined, slug: string) =>
  `${isOfUniversities(scene) ? 'institute_in' : 'highschool'}_${slug}_dianping`;

/** Runs once when the screen goes, by whatever way. */
export function useWayOut(leave: (() => void) | undefined) {
  const run = useEffectEvent(() => leave?.());
  useEffect(() => () => run(), []);
}
