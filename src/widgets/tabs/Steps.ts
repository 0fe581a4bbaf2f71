import { action, makeObservable, observable } from 'mobx';
import { useEffect, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollViewInstance } from 'react-native';
import { Timers } from '#/core/Timers';

interface Setting {
  count: number;
  /** How far apart two steps are. */
  size: number;
  /** The user moved to another step. */
  onStep?: (index: number) => void;
  /** The user has let go, and the view stands on this step or moves to it. */
  onRest?: (index: number) => void;
  /** The view moves; the position is in steps. */
  onMove?: (position: number) => void;
}

/** Android reports offsets in 32 bits, a hair beside the step on which the view stands. */
export function stepAt(position: number) {
  const nearest = Math.round(position);
  return Math.abs(position - nearest) < 0.01 ? nearest : position;
}

/**
 * Follows a scroll view that rests on whole steps: the pages of a pager, the rows of a wheel. A step counts as soon as
 * more than half of it is in view; those that a jump passes over don't.
 */
class Steps {
  index: number;
  setting: Setting = { count: 0, size: 1 };

  private view: ScrollViewInstance | null = null;
  private offset = 0;
  private width = 0;
  /** A finger moves the view. */
  private dragged = false;
  /** Momentum or an animation moves it. */
  private gliding = false;
  /** On its way to a step that was asked for. */
  jumping = false;
  private readonly timers = new Timers();

  constructor(
    private readonly axis: 'x' | 'y',
    start: number,
  ) {
    this.index = start;
    makeObservable<Steps, 'select'>(this, { index: observable, select: action });
  }

  /** What the scroll view takes. */
  readonly scrolling = {
    ref: (view: ScrollViewInstance | null) => {
      this.view = view;
    },
    scrollEventThrottle: 16,
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      this.offset = nativeEvent.contentOffset[this.axis];
      // In a window of another width the phone moves the view by itself.
      const { width } = nativeEvent.layoutMeasurement;
      if (this.width && width !== this.width) this.jumping = !this.dragged;
      this.width = width;
      if (!this.jumping) this.follow();
      this.setting.onMove?.(stepAt(this.offset / this.setting.size));
      this.settleSoon();
    },
    onScrollBeginDrag: () => {
      this.dragged = true;
      this.gliding = false;
      this.jumping = false;
    },
    onScrollEndDrag: () => {
      this.dragged = false;
      this.settleSoon();
    },
    onMomentumScrollBegin: () => {
      this.gliding = true;
    },
    onMomentumScrollEnd: () => {
      this.gliding = false;
      // Android tells it also of an animation that a finger or the next one cuts off.
      if (this.isAstray) this.settleSoon();
      else this.settle();
    },
    onContentSizeChange: () => {
      if (!this.isMoving) this.scroll(false);
    },
  };

  goTo(index: number, animated = true) {
    this.select(index);
    // On Android only an animation ends another.
    const glides = animated || this.gliding;
    this.jumping = glides && this.isAstray;
    this.scroll(glides);
  }

  /** The user's press on a step that is in view. */
  readonly pick = (index: number) => {
    this.goTo(index);
    this.setting.onRest?.(index);
  };

  stop() {
    this.timers.clearAll();
  }

  private get isMoving() {
    return this.dragged || this.gliding;
  }
  private get isAstray() {
    return Math.abs(this.offset - this.index * this.setting.size) > 1;
  }

  private select(index: number) {
    this.index = Math.max(0, Math.min(index, this.setting.count - 1));
  }

  private scroll(animated: boolean) {
    this.view?.scrollTo({ [this.axis]: this.index * this.setting.size, animated });
  }

  private follow() {
    const before = this.index;
    this.select(Math.round(this.offset / this.setting.size));
    if (this.index !== before) this.setting.onStep?.(this.index);
  }

  /** A touch can stop the view between two steps, and browsers tell neither drags nor their momentum. */
  private settleSoon() {
    this.timers.setTimeout(() => this.settle(), 100, { key: 'rest' });
  }

  private settle() {
    if (this.isMoving) return;
    this.jumping = this.isAstray;
    if (this.jumping) this.scroll(true);
    this.setting.onRest?.(this.index);
  }
}

/** Steps that last as long as the component, which reads `index` as an observer. */
export function useSteps(axis: 'x' | 'y', start: number, setting: Setting) {
  const [steps] = useState(() => new Steps(axis, start));
  steps.setting = setting;
  useEffect(() => () => steps.stop(), [steps]);
  return steps;
}
