import { startWatch } from './clock';
import { createListeners } from './listeners';

/** Until then a touch may still be meant for the app that is about to be covered. In milliseconds. */
const COVERS_AFTER = 5000;

const changes = createListeners();

/** For each open screen of the system, how long it has been open. */
const open = new Set<() => number>();

/** Whether a screen of the system, such as the photo library, is in front of the app. */
export const systemScreen = {
  isOpen: (): boolean => open.size > 0,
  subscribe: changes.subscribe,
  /** A touch proves that no such screen is in front any more. An iPhone doesn't always tell that one has closed. */
  appTouched(): void {
    const closed = [...open].filter((age) => age() > COVERS_AFTER);
    for (const age of closed) open.delete(age);
    if (closed.length > 0) changes.notify();
  },
};

/**
 * Runs `show`, which opens a screen of the system. The app's open layers hide meanwhile, since an iPhone would show
 * that screen behind them.
 */
export const whileSystemScreen = async <Result>(show: () => Promise<Result>): Promise<Result> => {
  const age = startWatch();
  open.add(age);
  changes.notify();
  try {
    return await show();
  } finally {
    open.delete(age);
    changes.notify();
  }
};
