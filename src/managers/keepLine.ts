import { WebSocketManager } from '@/net/WebSocketManager';
import { isInForeground, onForeground } from '@/platform/appState';
import { AppStatusManager } from '@/session/AppStatusManager';

const FIRST_PAUSE = 1000;
const LONGEST_PAUSE = 16_000;

const awaitsPushes = (): boolean =>
  AppStatusManager.isUserLogin() && !AppStatusManager.isUserDuplicateLogin() && isInForeground();

/**
 * Replaces a lost line for as long as a logged-in user has the app in front, however idle. One that died while the app
 * was away is found at the return, before anything is asked over it.
 */
export const keepLine = (): void => {
  onForeground(WebSocketManager.probeLine);
  let pause = FIRST_PAUSE;
  let timer: ReturnType<typeof setTimeout> | undefined;
  WebSocketManager.onLineChange((change) => {
    clearTimeout(timer);
    if (change === 'lost') timer = setTimeout(() => awaitsPushes() && WebSocketManager.reopen(), pause);
    pause = change === 'lost' ? Math.min(pause * 2, LONGEST_PAUSE) : FIRST_PAUSE;
  });
};

/** Calls the listener when a logged-in user gets a new line: replies and pushes may have been lost before it. */
export const onReconnect = (catchUp: () => void): (() => void) =>
  WebSocketManager.onLineChange((change) => {
    if (change === 'opened' && AppStatusManager.isUserLogin()) catchUp();
  });
