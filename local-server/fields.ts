export type Fields = Record<string, unknown>;

export const isGiven = (value: unknown): boolean => value !== undefined && value !== null;

export const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const recordOf = (value: unknown): Fields => (isRecord(value) ? value : {});

/** Makes a list of a field that has one value, several or none. */
export const listOf = (value: unknown): unknown[] => [value].flat().filter(isGiven);
export const idsOf = (value: unknown): number[] => [...new Set(listOf(value).map(Number))];
export const textsOf = (value: unknown): string[] => listOf(value).map(String);

/** Reads a text. Numbers become texts, anything else "". */
export const textOf = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';

/** Reads a number or a numeric text. Undefined for anything else. */
export const numberOf = (value: unknown): number | undefined =>
  (typeof value === 'number' || (typeof value === 'string' && value !== '')) && Number.isFinite(Number(value))
    ? Number(value)
    : undefined;

export const positiveOf = (value: unknown): number | undefined =>
  (numberOf(value) ?? 0) > 0 ? Number(value) : undefined;

/** Picks the named fields of a record, if they exist. */
export const membersOf = (record: object, names: readonly string[]): Fields =>
  Object.fromEntries(
    Object.entries(record).filter(([name, value]) => names.includes(name) && value !== undefined),
  );

/** A record with its `ID` and the fields in `FieldID`; with all fields if that is empty. */
export const asAsked = (record: object, FieldID: unknown): Fields =>
  textsOf(FieldID).length > 0 ? membersOf(record, ['ID', ...textsOf(FieldID)]) : { ...record };

/** Writes fields into a record. A dotted name writes into a record inside it. */
export const writeMembers = (record: Fields, members: Fields): void => {
  for (const [name, value] of Object.entries(members)) {
    const [first = '', ...rest] = name.split('.');
    if (first === '__proto__') continue;
    const nested = { ...recordOf(record[first]) };
    if (rest.length > 0) writeMembers(nested, { [rest.join('.')]: value });
    record[first] = rest.length > 0 ? nested : value;
  }
};

/** A page of a list, newest first: rows older than `before`, and at most `size` of them. */
export const pageOf = <Row>(rows: Row[], timeOf: (row: Row) => number, before?: unknown, size?: unknown) =>
  rows
    .filter((row) => timeOf(row) < (positiveOf(before) ?? Number.POSITIVE_INFINITY))
    .sort((one, other) => timeOf(other) - timeOf(one))
    .slice(0, positiveOf(size));

/** A copy of a value without the members of these names, at any depth. */
export const withoutMembers = (value: unknown, isLeftOut: (name: string) => boolean): unknown => {
  if (Array.isArray(value)) return value.map((item) => withoutMembers(item, isLeftOut));
  if (!isRecord(value)) return value;
  return Object.fromEntries(
    Object.entries(value).flatMap(([name, member]) =>
      isLeftOut(name) ? [] : [[name, withoutMembers(member, isLeftOut)]],
    ),
  );
};
