import { WebSocketManager } from '@/net/WebSocketManager';
import { isInForeground, onForeground, onLeaving } from '@/platform/appState';
import { startWatch } from '@/platform/clock';
import { onNetworkChange } from '@/platform/networkChanges';
import { AppStatusManager } from '@/session/AppStatusManager';
import { MINUTE } from '@/tools/durations';

const FIRST_PAUSE = 1000;
const LONGEST_PAUSE = 16_000;

/** After this long away, the user is logged in again: some news comes only with the reply to a login. */
const LONG_ABSENCE = 10 * MINUTE;

const awaitsPushes = (): boolean =>
  AppStatusManager.isUserLogin() && !AppStatusManager.isUserDuplicateLogin() && isInForeground();

/** Neither a dead line nor a network that is back reports itself, so both are looked for. */
const lookAfterLine = (): void => {
  if (!isInForeground()) return;
  WebSocketManager.checkLine();
  if (awaitsPushes()) WebSocketManager.reopen();
};

/** Replaces a lost line while a logged-in user has the app in front, even if no request waits: pushes need a line. */
export const keepLine = (): void => {
  let absence = startWatch();
  onLeaving(() => {
    absence = startWatch();
  });
  onForeground(() => {
    lookAfterLine();
    if (absence() > LONG_ABSENCE && awaitsPushes()) WebSocketManager.renewLogin();
  });
  onNetworkChange(lookAfterLine);
  let pause = FIRST_PAUSE;
  let timer: ReturnType<typeof setTimeout> | undefined;
  WebSocketManager.onLineChange((change) => {
    clearTimeout(timer);
    if (change === 'lost') timer = setTimeout(() => awaitsPushes() && WebSocketManager.reopen(), pause);
    pause = change === 'lost' ? Math.min(pause * 2, LONGEST_PAUSE) : FIRST_PAUSE;
  });
};

/**
 * Probes the line once a minute until the function returned is called. For pages that live on pushes: on a dead line
 * none would come, and nobody would notice.
 */
export const watchLine = (): (() => void) => {
  const timer = setInterval(() => isInForeground() && WebSocketManager.probeLine(), MINUTE);
  return () => clearInterval(timer);
};

/** Calls `catchUp` when a logged-in user gets a new line. Replies and pushes may have been lost before it opened. */
export const onReconnect = (catchUp: () => void): (() => void) =>
  WebSocketManager.onLineChange((change) => {
    if (change === 'opened' && AppStatusManager.isUserLogin()) catchUp();
  });
