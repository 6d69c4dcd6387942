import { without } from '@/tools/lists';

/** Asks the user, and calls back only at a yes. */
type Guard = (goOn: () => void) => void;

const holds = new Set<Promise<void>>();
/** The one in front last. */
let guards: Guard[] = [];

/** Links and notifications, which may close the page in front, wait while it must not be left, and ask in a form. */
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
  /** Gives what takes the guard away again. */
  guard(ask: Guard): () => void {
    guards.push(ask);
    return () => {
      guards = without(guards, ask);
    };
  },
  /** Opens at once, unless a form is in front: that asks first, and a yes calls `atYes`. */
  letThrough(open: () => unknown, atYes = open): unknown {
    const askFirst = guards.at(-1);
    return askFirst ? askFirst(atYes) : open();
  },
};
