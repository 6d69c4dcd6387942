import { RecvMessageManager } from '@/net/RecvMessageManager';
import { WebSocketManager } from '@/net/WebSocketManager';
import { onForeground, onLeaving } from '@/platform/appState';
import { fallAsleep, setServerTime, wakeUp } from '@/platform/clock';

const listen = (): void =>
  RecvMessageManager.registerGetServerTimeListener(({ message }) => {
    listen();
    const { serverTime } = (message.resMsg ?? {}) as { serverTime?: number };
    if (serverTime) setServerTime(serverTime);
  });

/** Each new line tells the server's time, and so does whatever else asks for it, such as the probe of a line. */
export const keepTime = (): void => {
  listen();
  onLeaving(fallAsleep);
  onForeground(wakeUp);
  WebSocketManager.onLineChange((change) => {
    if (change === 'opened') WebSocketManager.getServerTime();
  });
};
