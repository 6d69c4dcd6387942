import { WebSocketManager } from '@/net/WebSocketManager';
import { isInForeground, onForeground } from '@/platform/appState';
import { onNetworkChange } from '@/platform/networkChanges';
import { AppStatusManager } from '@/session/AppStatusManager';
import { MINUTE } from '@/tools/durations';

const FIRST_PAUSE = 1000;
const LONGEST_PAUSE = 16_000;

const awaitsPushes = (): boolean =>
  AppStatusManager.isUserLogin() && !AppStatusManager.isUserDuplicateLogin() && isInForeground();

/** A line can die, and a network come back, without a word. */
const lookAfterLine = (): void => {
  if (!isInForeground()) return;
  WebSocketManager.checkLine();
  if (awaitsPushes()) WebSocketManager.reopen();
};

/** Replaces a lost line for as long as a logged-in user has the app in front, however idle. */
export const keepLine = (): void => {
  onForeground(lookAfterLine);
  onNetworkChange(lookAfterLine);
  let pause = FIRST_PAUSE;
  let timer: ReturnType<typeof setTimeout> | undefined;
  WebSocketManager.onLineChange((change) => {
    clearTimeout(timer);
    if (change === 'lost') timer = setTimeout(() => awaitsPushes() && WebSocketManager.reopen(), pause);
    pause = change === 'lost' ? Math.min(pause * 2, LONGEST_PAUSE) : FIRST_PAUSE;
  });
};

/** While a page that waits for pushes is in front: a line that died in silence would keep them back unnoticed. */
export const watchLine = (): (() => void) => {
  const timer = setInterval(() => isInForeground() && WebSocketManager.probeLine(), MINUTE);
  return () => clearInterval(timer);
};

/** Calls the listener when a logged-in user gets a new line: replies and pushes may have been lost before it. */
export const onReconnect = (catchUp: () => void): (() => void) =>
  WebSocketManager.onLineChange((change) => {
    if (change === 'opened' && AppStatusManager.isUserLogin()) catchUp();
  });
