import { without } from '@/tools/lists';

export type OptionId = string | number;

/** The chosen options, and the text for the option that has one. */
export interface OptionChoice {
  ids: readonly OptionId[];
  text: string;
}

export const toggleOption = (
  ids: readonly OptionId[],
  id: OptionId,
  takesSeveral: boolean,
): readonly OptionId[] => {
  if (ids.includes(id)) return without(ids, id);
  return takesSeveral ? [...ids, id] : [id];
};

/** The chosen ids. The option with a text counts only if the text isn't empty. */
export const chosenIds = ({ ids, text }: OptionChoice, textId?: OptionId): OptionId[] =>
  ids.filter((id) => id !== textId || text !== '');

/** True if two choices differ. The order doesn't matter, nor the text if its option isn't chosen. */
export const differ = (left: OptionChoice, right: OptionChoice, textId?: OptionId): boolean => {
  const [leftIds, rightIds] = [chosenIds(left, textId), chosenIds(right, textId)];
  if (leftIds.length !== rightIds.length || leftIds.some((id) => !rightIds.includes(id))) return true;
  return textId !== undefined && leftIds.includes(textId) && left.text !== right.text;
};

const ROWS_ABOVE_CHOICE = 2;

/**
 * The first row to show when a list opens: two rows above the chosen one, but not so far down that the list would end
 * before its space does. The list draws rows above this one only later, and if it can't scroll, never.
 */
export const firstShownRow = (chosenRow: number, rowCount: number, rowsShown: number): number =>
  Math.max(0, Math.min(chosenRow - ROWS_ABOVE_CHOICE, rowCount - rowsShown));
