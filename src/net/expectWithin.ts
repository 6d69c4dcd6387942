import { now } from '@/platform/clock';

/** A timer that fires later than this means that the phone has slept. */
const LONGEST_DELAY = 3000;

/**
 * Calls `orElse` after `limit`, unless the function returned is called before. A phone that slept past the end could
 * receive nothing, so it waits once more.
 */
export const expectWithin = (limit: number, orElse: () => void): (() => void) => {
  let timer: ReturnType<typeof setTimeout>;
  const wait = () => {
    const end = now() + limit;
    timer = setTimeout(() => (now() - end > LONGEST_DELAY ? wait() : orElse()), limit);
  };
  wait();
  return () => clearTimeout(timer);
};
