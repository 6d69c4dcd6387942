import { RecvMessageManager } from '@/net/RecvMessageManager';
import { onForeground, onLeaving } from '@/platform/appState';
import { fallAsleep, setServerTime, wakeUp } from '@/platform/clock';

const listen = (): void =>
  RecvMessageManager.registerGetServerTimeListener(({ message }) => {
    listen();
    const time = Number((message.resMsg as { serverTime?: unknown } | null)?.serverTime);
    if (time > 0) setServerTime(time);
  });

/** Keeps `serverTime()` right by every answer that holds the server's time. Each new line begins with one. */
export const keepTime = (): void => {
  listen();
  onLeaving(fallAsleep);
  onForeground(wakeUp);
};
