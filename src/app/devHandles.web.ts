import type { ComponentType } from 'react';
import { Gallery } from '@/components/gallery/Gallery';
import { hasDevHandles } from '@/config/settings';
import { LoginManager } from '@/managers/LoginManager';
import { currentRoute, goBack, navigate, navigationRef, startOver } from '@/managers/navigation';
import type { RootRoute } from '@/managers/rootRoutes';
import { WebSocketManager } from '@/net/WebSocketManager';
import { setClock } from '@/platform/clock';
import { notificationEvents } from '@/platform/notifications.web';
import { openLink } from '@/platform/openedLinks.web';
import { outsideCalls } from '@/platform/outsideCalls';
import { nextIdentities } from '@/platform/socialSignIn';
import { supportChatEvents } from '@/platform/supportChat';

const open = (route: string, params?: object): void => navigate(route as RootRoute, params as never);

/** What journeys and developers can do to the app from outside. */
const handles = {
  /** What outside services were asked. */
  calls: outsideCalls,
  setClock,
  /** Opens any page by its route, for those that no other page opens yet. */
  open,
  currentRoute,
  currentParams: () => navigationRef.getCurrentRoute()?.params,
  back: goBack,
  /** Sends any request, as a page would. */
  send: WebSocketManager,
  /** Logs out, as the account pages do. */
  logOut: (): Promise<void> => {
    LoginManager.registerLogoutListener(() => startOver('StartPage'));
    return LoginManager.logout();
  },
  /** Plays a link opened while the app runs. */
  openLink,
  notifications: notificationEvents,
  supportChat: supportChatEvents,
  /** Who signs in next through an outside service. */
  socialIdentities: nextIdentities,
};

export type DevHandles = typeof handles;

/** Once the first page after the splash is there, opens the one that the address names. */
const openRouteOfAddress = (route: string, params: string | null): void => {
  const stop = setInterval(() => {
    if (!navigationRef.isReady() || currentRoute() === 'LoadingPage') return;
    clearInterval(stop);
    open(route, params ? JSON.parse(params) : undefined);
  }, 100);
};

const address = new URLSearchParams(location.search);

/**
 * Puts the handles where a page's script finds them, as `tevrin`, and reads the address: `?now=` sets the clock,
 * `?route=` opens a page, with `&params=` in JSON.
 */
export const installDevHandles = (): void => {
  if (!hasDevHandles) return;
  Object.assign(globalThis, { tevrin: handles });
  const now = address.get('now');
  const route = address.get('route');
  if (now) setClock(Date.parse(now));
  if (route) openRouteOfAddress(route, address.get('params'));
};

/** `?gallery` shows every component of the UI kit in place of the app. */
export const pageOfAddress = (): ComponentType | undefined =>
  hasDevHandles && address.has('gallery') ? Gallery : undefined;
