/** Makes a set of listeners. `subscribe` returns a function that removes the listener. */
export const createListeners = <Args extends unknown[] = []>() => {
  const listeners = new Set<(...args: Args) => void>();
  return {
    subscribe: (listener: (...args: Args) => void): (() => void) => {
      const entry = (...args: Args) => listener(...args);
      listeners.add(entry);
      return () => listeners.delete(entry);
    },
    notify: (...args: Args): void => {
      for (const listener of [...listeners]) listener(...args);
    },
  };
};
