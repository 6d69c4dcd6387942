/**
 * Draws one random number per element and sorts a new array by it, leaving the list unchanged.
 */
export const shuffled = <Element>(list: readonly Element[]): Element[] =>
  list
    .map((element) => ({ element, lot: Math.random() }))
    .sort((one, other) => one.lot - other.lot)
    .map(({ element }) => element);
