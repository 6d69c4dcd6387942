import { type ComponentType, createElement } from 'react';
import { Animated } from 'react-native';
import { hasDevHandles } from '@/config/settings';
import { LoginManager } from '@/managers/LoginManager';
import { currentRoute, goBack, navigate, navigationRef, startOver } from '@/managers/navigation';
import { logOut } from '@/marketplace/account/logOut';
import { pendingReplies } from '@/net/pendingReplies';
import { WebSocketManager } from '@/net/WebSocketManager';
import { setClock } from '@/platform/clock';
import { notificationEvents } from '@/platform/notifications.web';
import { openLink } from '@/platform/openedLinks.web';
import { outsideCalls } from '@/platform/outsideCalls';
import { nextIdentities } from '@/platform/signIn/madeUpIdentities';
import { supportChatEvents } from '@/platform/supportChat';
import { AppStatusManager } from '@/session/AppStatusManager';
import { CaseDataManager } from '@/session/CaseDataManager';
import type { UserType } from '@/session/types';
import { Gallery } from './gallery/Gallery';

/** `navigate` without types: a route from outside can't be checked by the compiler. */
const open = navigate as (route: string, params?: object) => void;

const show = (screenName: string, params?: object): void =>
  navigate('ScreenByName', { ...params, screenName });

/** Functions by which journeys and developers control the app from outside. */
const handles = {
  /** All calls to outside services so far. */
  calls: outsideCalls,
  setClock,
  /** Opens any page by its route. */
  open,
  /** Opens a screen that has no route, by its name in its feature's `screens.ts`. */
  show,
  currentRoute,
  currentParams: () => navigationRef.getCurrentRoute()?.params,
  /** Routes of the root stack, the one in front last. */
  openRoutes: () => navigationRef.getRootState()?.routes.map(({ name }) => name) ?? [],
  back: goBack,
  startOver,
  /** True while a request waits to be sent, or for its reply. */
  isAsking: () => pendingReplies.hasUnsent() || pendingReplies.isReplyAwaited(),
  /** Sends any request, as a page would. */
  send: WebSocketManager,
  /** Switches off the animations between pages, for scripts that open hundreds of them. */
  skipSlides(): void {
    const jump: typeof Animated.timing = (value, { toValue }) =>
      Animated.timing(value, { toValue, duration: 0, useNativeDriver: false });
    Object.assign(Animated, { spring: jump });
  },
  setCaseDraft: CaseDataManager.setData,
  chooseRole: AppStatusManager.setUserType,
  /** Logs in without opening a page, so that the gallery's components can act for a user. */
  logIn(role: UserType, loginId: string, password: string): Promise<void> {
    AppStatusManager.setUserType(role);
    return LoginManager.normalLogin(loginId, password);
  },
  /** Logs out, as the account pages do. */
  logOut,
  /** Acts as if a link was opened while the app runs. */
  openLink,
  notifications: notificationEvents,
  supportChat: supportChatEvents,
  /** The identities that the next sign-ins with outside services return. */
  socialIdentities: nextIdentities,
};

export type DevHandles = typeof handles;

/** Waits for the first page after the splash, then opens the one that the address names. */
const afterSplash = (openPage: () => void): void => {
  const stop = setInterval(() => {
    if (!navigationRef.isReady() || currentRoute() === 'LoadingPage') return;
    clearInterval(stop);
    openPage();
  }, 100);
};

const address = new URLSearchParams(location.search);

/**
 * Makes the handles available as `tevrin` in the browser's console, and reads the address: `?now=` sets the clock,
 * `?route=` opens a page and `?screen=` a screen without a route, with `&params=` in JSON, and `?liveCourses` shows
 * the tab of the courses.
 */
export const installDevHandles = (): void => {
  if (!hasDevHandles) return;
  Object.assign(globalThis, { tevrin: handles });
  const now = address.get('now');
  const route = address.get('route');
  if (now) setClock(Date.parse(now));
  const screen = address.get('screen');
  const params: object | undefined = JSON.parse(address.get('params') ?? 'null') ?? undefined;
  if (route) afterSplash(() => open(route, params));
  if (screen) afterSplash(() => show(screen, params));
  if (address.has('liveCourses')) AppStatusManager.showLiveCourses();
};

/** `?gallery` shows every component instead of the app, `?gallery=dialogs` one section. */
export const pageOfAddress = (): ComponentType | undefined =>
  hasDevHandles && address.has('gallery')
    ? () => createElement(Gallery, { only: address.get('gallery') })
    : undefined;
