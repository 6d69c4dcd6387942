import { ServerConfig } from '@/config/ServerConfig';
import { AppStatusManager } from '@/session/AppStatusManager';
import type { URLParam } from '@/session/types';
import { decryptAES, decryptDES } from '@/tools/ciphers';
import { interruptions } from './interruptions';
import { closePagesBelow, currentRoute } from './navigation';
import { readLinkParams } from './outsideParams';
import { signUp } from './registrationProgress';
import { linkTargetOf } from './targets';

/** Pairs joined by "&"; a value ends at its second "=", and a name alone has none. */
const readPairs = (text: string): URLParam =>
  Object.fromEntries(
    text
      .split('&')
      .filter((pair) => pair !== '')
      .map((pair) => pair.split('=') as [string, string | undefined])
      .map(([name, value]) => [name, value]),
  );

const decrypt = (content: string): string =>
  decryptAES(content, ServerConfig.WS_ENCRYPTION_KEY) || decryptDES(content, ServerConfig.WS_ENCRYPTION_KEY);

/**
 * The parameters of a shared link: encrypted in its `content`, or written in clear. Nothing when the address has no
 * query or its content can't be read.
 */
export const decodeLink = (address: string): URLParam | undefined => {
  const query = address.split('?')[1];
  if (query === undefined) return undefined;
  const items = query.split('&');
  const content =
    items.find((item) => item.startsWith('content=')) ?? (items.length === 1 ? items[0] : undefined);
  if (content === undefined) return readPairs(query);
  const text = decrypt(content.split('=')[1] || content);
  return text ? readPairs(text) : undefined;
};

/** Keeps the parameters of a link for whoever opens its page, and reports back in any case. */
export const handleDeeplinkDecrypt = (
  address?: string | null,
  onDone: (isRead: boolean) => void = () => {},
): void => {
  const param = address ? decodeLink(address) : undefined;
  if (param) AppStatusManager.saveURLParam(param);
  onDone(Boolean(param));
};

/**
 * Opens the page that the waiting link names, once. One that is not for the guest in front waits for a login, and
 * any waits for the end of a sign-up.
 */
export const openWaitingLink = (): void => {
  if (signUp.isUnfinished()) return;
  const param = AppStatusManager.getURLParam();
  const link = linkTargetOf(param?.type);
  const isLoggedIn = AppStatusManager.isUserLogin();
  const isForUser = link?.role === AppStatusManager.getUserType() && (isLoggedIn || link.login !== 'needed');
  if (link && !isForUser && !isLoggedIn) return;
  AppStatusManager.removeURLParam();
  if (!param || !isForUser || !link.open) return;
  interruptions.letThrough(() => link.open?.(readLinkParams(param)));
};

/** Every login and sign-up ends at the main tabs. Nobody goes back to its pages, and the link that waited opens. */
export const mainTabsReached = (): void => {
  if (AppStatusManager.isUserLogin()) closePagesBelow('StartPage');
  if (!signUp.isUnfinished()) return;
  signUp.setUnfinished(false);
  openWaitingLink();
};

/** Follows a link that reaches the running app. The start follows one that comes before its end by itself. */
export const followLink = (address: string): void =>
  handleDeeplinkDecrypt(address, async (isRead) => {
    await interruptions.allowed();
    const page = currentRoute();
    if (isRead && page && page !== 'LoadingPage') openWaitingLink();
  });
