import { without } from '@/tools/lists';

/** Asks the user whether the page may be left, and calls `goOn` only after a yes. */
type Guard = (goOn: () => void) => void;

const holds = new Set<Promise<void>>();
/** Guards of the open forms; the last one belongs to the form in front. */
let guards: Guard[] = [];

/**
 * Links and notifications may close the page in front. They wait during a payment, and in a form the user is asked
 * first.
 */
export const interruptions = {
  /** Makes links and notifications wait. Call the function returned to let them through again. */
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
  /** Adds a form's guard. Call the function returned to remove it. */
  guard(ask: Guard): () => void {
    guards.push(ask);
    return () => {
      guards = without(guards, ask);
    };
  },
  /** Calls `open` at once. If a form is in front, the user is asked first, and a yes calls `atYes` instead. */
  letThrough(open: () => unknown, atYes = open): unknown {
    const askFirst = guards.at(-1);
    return askFirst ? askFirst(atYes) : open();
  },
};
