import { createListeners } from '@/platform/listeners';

/** A second tap within this time may belong to a double tap. */
const DOUBLE_TAP = 350;

const changes = createListeners();
let taps = 0;
let timer: ReturnType<typeof setTimeout> | undefined;
let hasSceneChanged = false;

/**
 * The second tap of a double tap must not press what the first one brought to the screen. So for a moment after each
 * tap, controls that have appeared since then ignore taps. If a layer or page has opened or closed, or the tapped
 * control is gone, all controls ignore them. A button that simply stays, such as plus and minus, can be tapped as fast
 * as the user likes.
 */
export const doubleTap = {
  subscribe: changes.subscribe,
  /** The number of the last tap. Each control remembers it when it appears. */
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
  /** Call this when other controls may be under the finger than before. */
  noteSceneChange(): void {
    hasSceneChanged = true;
    changes.notify();
  },
  holdsBack: (appearedAfterTap: number): boolean =>
    timer !== undefined && (hasSceneChanged || appearedAfterTap === taps),
};
