const holds = new Set<Promise<void>>();

/** Links and notifications, which may close the page in front, wait while it must not be left. */
export const interruptions = {
  /** Gives what lets them through again. */
  hold(): () => void {
    let end = () => {};
    const hold = new Promise<void>((resolve) => {
      end = resolve;
    });
    holds.add(hold);
    return () => {
      holds.delete(hold);
      end();
    };
  },
  async allowed(): Promise<void> {
    while (holds.size > 0) await Promise.all(holds);
  },
};
