import { type TextParams, type TranslationKey, t } from '@/i18n/Translations';

/** A row of a reference table: the id that records store, and the name in the current language. */
export interface ReferenceItem<Id extends string | number = string> {
  readonly id: Id;
  readonly name: string;
}

/** A row whose name is looked up in `i18n` each time it is shown. */
export const item = <Id extends string | number>(
  id: Id,
  key: TranslationKey,
  params?: TextParams,
): ReferenceItem<Id> => ({
  id,
  get name() {
    return t(key, params);
  },
});

/** Ids compare as texts: 3 equals "3", and a list of one element equals that element. */
export const sameId = (left: unknown, right: unknown): boolean => String(left) === String(right);

/**
 * Returns a field of the row with this id, of the last one if there are several. Without such a row it returns the id
 * itself, or `missing` if given.
 */
export function lookup<Row extends { id: unknown }, Field extends keyof Row, Id>(
  table: readonly Row[],
  id: Id,
  field: Field,
): Row[Field] | Id;
export function lookup<Row extends { id: unknown }, Field extends keyof Row, Missing>(
  table: readonly Row[],
  id: unknown,
  field: Field,
  whenMissing: Missing,
): Row[Field] | Missing;
export function lookup<Row extends { id: unknown }>(
  table: readonly Row[],
  id: unknown,
  field: keyof Row,
  whenMissing = id,
) {
  const row = table.findLast((candidate) => sameId(candidate.id, id));
  return row ? row[field] : whenMissing;
}

/** Returns the whole table, or with an id the text of its row. */
export interface TableGetter<Row> {
  (): readonly Row[];
  <Id extends string | number>(id: Id): string | Id;
}

export const tableGetter = <Row extends { id: unknown }>(
  table: readonly Row[],
  field: keyof Row,
  isNoId: (id: unknown) => boolean = (id) => !id,
): TableGetter<Row> =>
  ((id?: unknown) => (isNoId(id) ? table : lookup(table, id, field))) as TableGetter<Row>;

/** For tables in which null and the empty text are looked up like any other id. */
export const isMissing = (id: unknown): boolean => id === undefined;

/** Makes rows for a selector from rows or ids. A row without a name gets its id as name. */
export const getArrayObject = <Id extends string | number>(
  list: readonly (Id | ReferenceItem<Id>)[],
): ReferenceItem<Id>[] =>
  list.map((entry) => {
    if (typeof entry !== 'object') return { id: entry, name: String(entry) };
    return entry.name ? entry : { id: entry.id, name: String(entry.id) };
  });
