/*
 * Builds the sort orders for the tutor search, each pairing a translated label with a sorter entry
 * and, except for the default, a tooltip and its analytics event. A chosen order goes through
 * sorterOf, which wraps its entry in the one-element list that a search holds.
 */
import type { TranslationKey } from '@/i18n/Translations';
import type { SorterEntry } from '@/session/SearchCaseManager';

export interface SortOrder {
  label: TranslationKey;
  entry: SorterEntry;
  hint?: { text: TranslationKey; event: string };
}

/**
 * The event falls back to the id. The two salary orders share an id, so each passes its own event,
 * as in C_Student_SearchTutor_expected_salary_ASC_toolTip.
 */
const order = (
  label: TranslationKey,
  id: string,
  name: string,
  way: 'ASC' | 'DESC',
  text?: TranslationKey,
  event = id,
): SortOrder => ({
  label,
  entry: { id, name, order: way },
  hint: text && { text, event: `C_Student_SearchTutor_${event}_toolTip` },
});

export const DEFAULT_ORDER = order('Sorter.default', 'Priority', '預設', 'DESC');
export const BY_DISTANCE = order('Sorter.closest', 'areaDistance', '地區', 'ASC', 'Sorter.phrase3');

export const SORT_ORDERS = [
  DEFAULT_ORDER,
  order('Sorter.reputation', 'Rank', '口碑', 'DESC', 'Sorter.phrase0'),
  order('Sorter.result', 'Priority', '成績', 'DESC', 'Sorter.phrase1'),
  order('Sorter.moststd', 'TotalMatched', '學生', 'DESC', 'Sorter.phrase2'),
  BY_DISTANCE,
  order('Sorter.exp', 'expected_salary', '學費', 'DESC', 'Sorter.phrase4', 'expected_salary_DESC'),
  order('Sorter.cheap', 'expected_salary', '學費', 'ASC', 'Sorter.phrase5', 'expected_salary_ASC'),
];

/**
 * Areas go into a copy of the entry, so the shared constants stay unchanged.
 */
export const sorterOf = ({ entry }: SortOrder, areas?: readonly string[]): SorterEntry[] => [
  areas ? { ...entry, areaSource: [...areas] } : entry,
];
