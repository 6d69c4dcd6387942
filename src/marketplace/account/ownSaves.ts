import type { Result } from '@/net/results';
import { AppStatusManager } from '@/session/AppStatusManager';

const NO_LINE = { kind: 'noConnection', neverLeft: true } as const;

/** The newest save under way. */
let latest: Promise<Result<unknown>> | undefined;

/**
 * Sends something once all saves have ended, such as the load of a form: an older record could later be saved over them.
 * If they found no line, it doesn't wait for one again.
 */
export const afterSaves = async <Ended>(send: () => Promise<Ended>): Promise<Ended | typeof NO_LINE> => {
  const userId = AppStatusManager.getId();
  const earlier = await latest;
  const foundNoLine = earlier?.kind === 'noConnection' && earlier.neverLeft;
  return foundNoLine || AppStatusManager.getId() !== userId ? NO_LINE : send();
};

/**
 * Saves after all earlier saves have ended: one whose reply was lost is sent again, and would undo this one. It goes on
 * when its page is left.
 */
export const saveInTurn = async <Saved>(send: () => Promise<Result<Saved>>): Promise<Result<Saved>> => {
  // A form that closes because of a logout must not be saved under the next login.
  if (AppStatusManager.getId() === null) return NO_LINE;
  const save = afterSaves(send);
  latest = save;
  const result = await save;
  if (latest === save) latest = undefined;
  return result;
};
