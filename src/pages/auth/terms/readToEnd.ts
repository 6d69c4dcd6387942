interface ScrollPosition {
  visibleHeight: number;
  offset: number;
  contentHeight: number;
}

/** A reader within this many pixels of the end has seen it. */
const END_ZONE = 20;

/** True once the end of a text is in sight; at once when all of it fits. False until the sizes are known. */
export const hasReachedEnd = ({ visibleHeight, offset, contentHeight }: ScrollPosition): boolean =>
  visibleHeight > 0 && contentHeight > 0 && visibleHeight + offset >= contentHeight - END_ZONE;
