/** A copy of the list without its first element equal to the item. */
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
