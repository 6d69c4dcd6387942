import { without } from '@/tools/lists';

export type OptionId = string | number;

/** What is chosen in an option list, and the text of the option that takes one. */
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

/** The option that takes a text counts only with one. */
export const chosenIds = ({ ids, text }: OptionChoice, textId?: OptionId): OptionId[] =>
  ids.filter((id) => id !== textId || text !== '');

/** Whether two choices differ; their order and a text that nobody chose don't count. */
export const differ = (left: OptionChoice, right: OptionChoice, textId?: OptionId): boolean => {
  const [leftIds, rightIds] = [chosenIds(left, textId), chosenIds(right, textId)];
  if (leftIds.length !== rightIds.length || leftIds.some((id) => !rightIds.includes(id))) return true;
  return textId !== undefined && leftIds.includes(textId) && left.text !== right.text;
};

const ROWS_ABOVE_CHOICE = 2;

/**
 * The row at the top of a list when it opens: two above the chosen one, unless the list then ended before its room
 * does. Rows above the first one are drawn late, or never where there is nothing to scroll.
 */
export const firstShownRow = (chosenRow: number, rowCount: number, rowsShown: number): number =>
  Math.max(0, Math.min(chosenRow - ROWS_ABOVE_CHOICE, rowCount - rowsShown));
