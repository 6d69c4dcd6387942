/**
 * Tells whether a finger scrolls a phone's list, or has made it roll. A screen reader also scrolls it, to what it reads.
 */
export const createFingerScroll = () => {
  let isHeld = false;
  let isRolling = false;
  return {
    isByFinger: () => isHeld || isRolling,
    /** When a finger stops a list that rolls, Android reports the end of the rolling after the new touch. */
    events: {
      onScrollBeginDrag() {
        isHeld = true;
      },
      onScrollEndDrag() {
        isHeld = false;
      },
      onMomentumScrollBegin() {
        isRolling = true;
      },
      onMomentumScrollEnd() {
        isRolling = false;
      },
    },
  };
};
