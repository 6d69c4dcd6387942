import { ServerConfig } from '@/config/ServerConfig';
import { t } from '@/i18n/Translations';
import { StoreActions } from '@/net/store';
import { WebSocketManager } from '@/net/WebSocketManager';
import { AppStatusManager } from '@/session/AppStatusManager';
import type { URLParam, UserType } from '@/session/types';
import { decryptAES, decryptDES } from '@/tools/ciphers';
import { interruptions } from './interruptions';
import { linkCoupon } from './linkCoupon';
import { closePagesBelow, currentRoute, startOver } from './navigation';
import { readLinkParams } from './outsideParams';
import { signUp } from './registrationProgress';
import { invitedRole, type LinkRow, linkTargetOf } from './targets';

/** Reads `name=value` pairs joined by "&". What follows a second "=" is dropped. */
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
 * The parameters of a shared link: encrypted in its `content`, or in plain text. Undefined if the address has no query
 * or its content can't be read.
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

/** Keeps the parameters of a link for `openWaitingLink`, and its coupon for the sign-up. `onDone` is always called. */
export const handleDeeplinkDecrypt = (
  address?: string | null,
  onDone: (isRead: boolean) => void = () => {},
): void => {
  const param = address ? decodeLink(address) : undefined;
  if (param) AppStatusManager.saveURLParam(param);
  if (param?.coupon) linkCoupon.keep(param.coupon);
  onDone(Boolean(param));
};

const isForUser = ({ role, login }: LinkRow): boolean =>
  role === AppStatusManager.getUserType() && (AppStatusManager.isUserLogin() || login !== 'needed');

/**
 * Opens the page of the link that waits, once. It goes on waiting during a sign-up, and a link for another role or for
 * logged-in users also while nobody is logged in.
 */
export const openWaitingLink = (): void => {
  if (signUp.isUnfinished()) return;
  const param = AppStatusManager.getURLParam();
  const link = linkTargetOf(param?.type);
  if (link && !isForUser(link) && !AppStatusManager.isUserLogin()) return;
  AppStatusManager.removeURLParam();
  if (param && link?.open && isForUser(link))
    interruptions.letThrough(() => link.open?.(readLinkParams(param)));
};

/** Tells the user why the page of a link doesn't open now. */
const obstacleText = (link: LinkRow): string | undefined => {
  if (link.role === AppStatusManager.getUserType() && signUp.isUnfinished()) return t('Links.afterSignUp');
  return isForUser(link) ? undefined : t(link.role === 'TUTOR' ? 'Links.forTutors' : 'Links.forStudents');
};

/**
 * Called when the main tabs open, which ends a login or sign-up. Its pages close, so that back doesn't lead there, and
 * a link that waited opens.
 */
export const mainTabsReached = (): void => {
  if (AppStatusManager.isUserLogin()) closePagesBelow('StartPage');
  signUp.setUnfinished(false);
  openWaitingLink();
};

const inviteGuest = (role: UserType): void => {
  if (AppStatusManager.isUserLogin() || signUp.isUnfinished()) return;
  interruptions.letThrough(() => {
    AppStatusManager.setUserType(role);
    startOver('LoginOrRegisterPage');
  });
};

/** Follows a link that reaches the running app. While the app is starting, the start itself follows the link. */
export const followLink = (address: string): void =>
  handleDeeplinkDecrypt(address, async (isRead) => {
    // At the end of a payment the main tabs may take the link before this goes on.
    const type = AppStatusManager.getURLParam()?.type;
    await interruptions.allowed();
    const page = currentRoute();
    if (!isRead || !page || page === 'LoadingPage') return;
    const link = linkTargetOf(type);
    const obstacle = link && obstacleText(link);
    if (obstacle) WebSocketManager.getReduxStore().dispatch(StoreActions.showToastMessage(obstacle));
    openWaitingLink();
    const newRole = invitedRole(type);
    if (newRole) inviteGuest(newRole);
  });
