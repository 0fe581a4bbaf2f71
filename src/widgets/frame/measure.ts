import type { View } from 'react-native';
import { afterInteractions } from '#/core/interactions';

export interface Frame {
  x: number;
  y: number;
  width: number;
  height: number;
}

type Drawn = React.ComponentRef<typeof View>;

const nowhere: Frame = { x: 0, y: 0, width: 0, height: 0 };

/** Where a drawn view stands in the window; all zero for one that isn't drawn. */
export async function measureInWindow(view: Drawn | null, wait = true): Promise<Frame> {
  if (wait) await afterInteractions();
  if (!view) return nowhere;
  return new Promise(resolve => view.measureInWindow((x, y, width, height) => resolve({ x, y, width, height })));
}

/** Where a drawn view stands in another one; all zero when that can't be told. */
export async function measureLayout(view: Drawn | null, within: Drawn | null, wait = true): Promise<Frame> {
  if (wait) await afterInteractions();
  if (!view || !within) return nowhere;
  return new Promise(resolve =>
    view.measureLayout(
      within,
      (x, y, width, height) => resolve({ x, y, width, height }),
      () => resolve(nowhere),
    ),
  );
}
