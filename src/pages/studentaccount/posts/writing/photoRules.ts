const LONGEST_SIDE = 1000;
const STEP = 0.75;

/** The factor that makes both sides 1000 pixels at most. It shrinks in steps of three quarters. */
export const scaleFactor = ({ width, height }: { width: number; height: number }): number => {
  let factor = 1;
  while (Math.max(width, height) * factor > LONGEST_SIDE) factor *= STEP;
  return factor;
};

/** The selection after a tap: removes a selected photo, or adds the photo at the end while there is room. */
export const toggled = <Photo extends { id: string }>(
  selection: readonly Photo[],
  photo: Photo,
  max: number,
): readonly Photo[] => {
  const others = selection.filter(({ id }) => id !== photo.id);
  if (others.length < selection.length) return others;
  return selection.length < max ? [...selection, photo] : selection;
};
