import { RecvMessageManager } from '@/net/RecvMessageManager';
import { WebSocketManager } from '@/net/WebSocketManager';
import { onForeground, onLeaving } from '@/platform/appState';
import { fallAsleep, setServerTime, wakeUp } from '@/platform/clock';

const listen = (): void =>
  RecvMessageManager.registerGetServerTimeListener(({ message }) => {
    listen();
    const time = Number((message.resMsg as { serverTime?: unknown } | null)?.serverTime);
    if (time > 0) setServerTime(time);
  });

/**
 * Keeps `serverTime()` right: asks for the server's time on each new line, and reads every other answer that holds it,
 * such as that of a probe.
 */
export const keepTime = (): void => {
  listen();
  onLeaving(fallAsleep);
  onForeground(wakeUp);
  WebSocketManager.onLineChange((change) => {
    if (change === 'opened') WebSocketManager.getServerTime();
  });
};
