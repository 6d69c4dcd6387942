import { type TranslationKey, t } from '@/i18n/Translations';

/** A row of a reference table: the id that records hold, and its name in the current language. */
export interface ReferenceItem<Id extends string | number = string> {
  readonly id: Id;
  readonly name: string;
}

/** A row whose name is a text by key, read when it is shown. */
export const item = <Id extends string | number>(id: Id, key: TranslationKey): ReferenceItem<Id> => ({
  id,
  get name() {
    return t(key);
  },
});

/** Ids compare as texts: 3 equals "3", and a list of one element equals that element. */
export const sameId = (left: unknown, right: unknown): boolean => String(left) === String(right);

/**
 * A field of the row with this id, the last one when several match. An id that is in no row looks up to itself,
 * unless the caller names another result.
 */
export const lookup = <Row extends { id: unknown }, Field extends keyof Row, Missing = unknown>(
  table: readonly Row[],
  id: unknown,
  field: Field,
  whenMissing: Missing = id as Missing,
): Row[Field] | Missing => {
  const row = table.findLast((candidate) => sameId(candidate.id, id));
  return row ? row[field] : whenMissing;
};
