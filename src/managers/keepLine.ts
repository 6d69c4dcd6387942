import { WebSocketManager } from '@/net/WebSocketManager';
import { isInForeground, onForeground, onLeaving } from '@/platform/appState';
import { startWatch } from '@/platform/clock';
import { onNetworkChange } from '@/platform/networkChanges';
import { AppStatusManager } from '@/session/AppStatusManager';
import { MINUTE } from '@/tools/durations';

/** After this long away, the user is logged in again: some news comes only with the reply to a login. */
const LONG_ABSENCE = 10 * MINUTE;

const awaitsPushes = (): boolean =>
  AppStatusManager.isUserLogin() && !AppStatusManager.isUserDuplicateLogin() && isInForeground();

const reopen = (): void => {
  if (awaitsPushes()) WebSocketManager.openLine();
};

/**
 * Decides when a new line is due: after a change of network and after a long absence, since neither tells that the old
 * line is dead; and whenever a logged-in user in front has lost the line, since pushes need one.
 */
export const keepLine = (): void => {
  let absence = startWatch();
  let hasNewNetwork = false;
  const lookAfterLine = (): void => {
    if (!isInForeground()) return;
    if (hasNewNetwork || absence() > LONG_ABSENCE) WebSocketManager.replaceLine();
    hasNewNetwork = false;
    reopen();
  };
  onLeaving(() => {
    absence = startWatch();
  });
  onForeground(lookAfterLine);
  onNetworkChange(() => {
    hasNewNetwork = true;
    lookAfterLine();
  });
  WebSocketManager.onLineChange((change) => change === 'lost' && reopen());
};

/** Calls `catchUp` when a logged-in user gets a new line. Replies and pushes may have been lost before it opened. */
export const onReconnect = (catchUp: () => void): (() => void) =>
  WebSocketManager.onLineChange((change) => {
    if (change === 'opened' && AppStatusManager.isUserLogin()) catchUp();
  });
