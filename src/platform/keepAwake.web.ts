/** A browser may turn dark: what it does goes on. */
export const keepAwake = (): (() => void) => () => {};
