import { createListeners } from '@/platform/listeners';

/** A tap within this time after another one may be the second half of a double tap. */
const DOUBLE_TAP = 350;

const changes = createListeners();
let taps = 0;
let timer: ReturnType<typeof setTimeout> | undefined;
let hasSceneChanged = false;

/**
 * The second half of a double tap presses nothing that the first half brought up or uncovered. So for a moment after
 * a tap, the controls that have appeared since are held back, and all of them once a layer or a page has come or gone,
 * or the tapped control itself. What stays in sight, such as a stepper, takes taps as fast as they come.
 */
export const doubleTap = {
  subscribe: changes.subscribe,
  /** The number of the last tap, which a control notes when it appears. */
  lastTap: (): number => taps,

  noteTap(): void {
    taps += 1;
    hasSceneChanged = false;
    clearTimeout(timer);
    timer = setTimeout(() => {
      timer = undefined;
      changes.notify();
    }, DOUBLE_TAP);
    changes.notify();
  },
  /** Other controls than before lie under the finger. */
  noteSceneChange(): void {
    hasSceneChanged = true;
    changes.notify();
  },
  holdsBack: (appearedAfterTap: number): boolean =>
    timer !== undefined && (hasSceneChanged || appearedAfterTap === taps),
};
