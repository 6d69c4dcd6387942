export const without = <T>(list: readonly T[] | undefined, item: T): T[] =>
  (list ?? []).filter((other) => other !== item);

/** The chosen items after a tap on one of them: removes the item if it was chosen, else adds it at the end. */
export const toggled = <T>(list: readonly T[], item: T): T[] =>
  list.includes(item) ? without(list, item) : [...list, item];

/** Undefined instead of an empty list, so that a request leaves the field out. */
export const unlessEmpty = <T>(list?: T[]): T[] | undefined => (list?.length ? list : undefined);

/** Removes null entries from a list that comes from outside, as they could break whatever reads the list. */
export const withoutEmpty = <T>(value: T): T =>
  Array.isArray(value) ? (value.filter((item) => item !== null) as T) : value;

/** A list from outside, which may be missing, or an empty text. */
export const listIn = <Item>(value?: Item[] | null): Item[] => (Array.isArray(value) ? value : []);

export const idsOf = <Id>(rows: readonly { id: Id }[]): Id[] => rows.map(({ id }) => id);

/** The whole numbers from the first to the last, both included. */
export const range = (first: number, last: number): number[] =>
  Array.from({ length: last - first + 1 }, (_, index) => first + index);

/** For example "P1" to "P6". */
export const numbered = (prefix: string, first: number, last: number): string[] =>
  range(first, last).map((number) => `${prefix}${number}`);

/** A copy of the list without the first element that equals `item`. */
export const deleteItemFromArray = <T>(list: readonly T[], item: T): T[] => {
  const copy = structuredCopy(list);
  const index = list.indexOf(item);
  if (index >= 0) copy.splice(index, 1);
  return copy;
};

export const breakdownArray = <T>(list: readonly T[], size: number): T[][] =>
  Array.from({ length: Math.ceil(list.length / size) }, (_, chunk) =>
    list.slice(chunk * size, (chunk + 1) * size),
  );

const structuredCopy = <T>(list: readonly T[]): T[] => JSON.parse(JSON.stringify(list)) as T[];
