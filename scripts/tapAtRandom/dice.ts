/** Random numbers. The same seed gives the same ones. */
export const diceOf = (seed: number) => {
  let state = seed >>> 0;
  const roll = (): number => {
    state = (Math.imul(state, 1664525) + 1013904223) >>> 0;
    return state / 2 ** 32;
  };
  return {
    roll,
    chance: (share: number): boolean => roll() < share,
    pick: <Item>(items: readonly Item[]): Item | undefined => items[Math.floor(roll() * items.length)],
  };
};

export type Dice = ReturnType<typeof diceOf>;
