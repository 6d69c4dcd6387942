import { ServerConfig } from '@/config/ServerConfig';
import { now } from '@/platform/clock';
import { createListeners } from '@/platform/listeners';
import { AppStatusManager } from '@/session/AppStatusManager';
import { decryptAES, encryptAES } from '@/tools/ciphers';
import { frameText, type ReplyEnvelope, type ServerRequest } from './envelope';
import { expectWithin } from './expectWithin';
import { pendingReplies, type Waiter } from './pendingReplies';
import { RecvMessageManager } from './RecvMessageManager';
import { requests } from './requests';
import { createAppStore, StoreActions } from './store';

export type ConnectionState =
  | 'STATE_INIT'
  | 'STATE_CONNECTTING'
  | 'STATE_CONNECTED'
  | 'STATE_RECONNECTING'
  | 'STATE_WAIT_RECONNECT'
  | 'STATE_REQUEST_DISCONNECT';

/** How a user is logged in again on a new line. `LoginManager` does it, and is passed in at start-up. */
export interface LoginGate {
  isDuringLoginProcess(): boolean;
  /** Ends with "refused" only when the server did not accept the saved login. */
  logInAgain(): Promise<'accepted' | 'refused' | 'noConnection'>;
}

const SUB_PROTOCOL = 'echo-protocol';
/**
 * How long one attempt to connect may take. Without a network, as in a tunnel, it would never end by itself. After an
 * attempt that was too slow, the next ones get more time.
 */
const ATTEMPT_LIMIT = 10_000;
const LONGEST_ATTEMPT = 20_000;
const RETRY_DELAY = 5000;
const MAX_RETRIES = 3;
/** While a reply is awaited, a line that has brought nothing for this long is probed: asked whether it still answers. */
const LONGEST_SILENCE = 8000;
/** A line that doesn't answer the probe within this time is replaced. One that was slow to open gets more time. */
const PROBE_LIMIT = 5000;
const LONGEST_PROBE = 15_000;
/**
 * An upload over a weak line holds up everything else, and so may a payment on the server, so that the answer to a probe
 * may take this long.
 */
const PROBE_BESIDE_WORK = 20_000;
const PAYMENT = /"(add\w*Transaction\w*|checkInstantPayment|bindCreditCard)"/;

/** The requests of a login. They may go out while all others wait for its result. */
const LOGIN_REQUEST = /^\{"MID":\{"app":"account","service":"(login|requestSimpleLogin|simpleLogin)"\}/;
/** Serves as the probe too. */
const TIME_REQUEST = /^\{"MID":\{"app":"wallet","service":"getServerTime"\}/;

const store = createAppStore();

let currentState: ConnectionState = 'STATE_INIT';
let reconnectCount = 0;
/** True if this line is to be replaced as soon as it is idle, since a new one logs the user in again. */
let isLoginDue = false;
let hasGivenUp = false;
let retryTimer: ReturnType<typeof setTimeout> | undefined;
let socket: WebSocket | undefined;
/** True from the opening of a socket until the login, which comes first on it, has ended. Other requests wait. */
let isHeldForLogin = false;
/** Ends the wait for what must come over the line: its opening, a reply, or the answer to a probe. */
let stopWaiting: (() => void) | undefined;
/** True while the line is being probed. Nothing but the probe goes out until it is answered. */
let isInDoubt = false;
/** How long the next attempt to connect may take. */
let attemptLimit = ATTEMPT_LIMIT;
/**
 * How long this line has to answer a probe. A slow one gets more time, as the line that replaced it would be slow too.
 */
let probeLimit = PROBE_LIMIT;
/** What the next line gets at least. It is more after a probe that failed, as the platform may be slow, not the line. */
let leastProbe = PROBE_LIMIT;
let probedAt = 0;
/** A function for each upload under way, which ends it. */
const uploads = new Set<() => void>();
/** True while the store lists the waiting requests. If the store is reset meanwhile, these requests are dropped. */
let isQueueInStore = false;
let loginGate: LoginGate = { isDuringLoginProcess: () => false, logInAgain: async () => 'refused' };

const lineChanges = createListeners<[change: 'opened' | 'lost']>();

const encode = (text: string): string =>
  ServerConfig.ENABLE_WS_ENCRYPTION ? encryptAES(text, ServerConfig.WS_ENCRYPTION_KEY) : text;

const decode = (frame: string): string =>
  ServerConfig.ENABLE_WS_ENCRYPTION ? decryptAES(frame, ServerConfig.WS_ENCRYPTION_KEY) : frame;

/** Calls `orElse` when nothing has come within `limit`. */
const expectNews = (limit: number, orElse: () => void): void => {
  stopWaiting?.();
  stopWaiting = expectWithin(limit, orElse);
};

const stopExpecting = (): void => {
  stopWaiting?.();
  stopWaiting = undefined;
  isInDoubt = false;
};

const between = (least: number, value: number, most: number): number =>
  Math.min(Math.max(least, value), most);

const connectWebSocket = (): void => {
  clearTimeout(retryTimer);
  if (hasGivenUp || currentState !== 'STATE_RECONNECTING') {
    reconnectCount = 0;
    currentState = 'STATE_CONNECTTING';
  }
  hasGivenUp = false;
  const startedAt = now();
  const attempt = new WebSocket(ServerConfig.WS_SERVER, SUB_PROTOCOL);
  socket = attempt;
  /** Ignores the events of a socket that has been replaced. */
  const whileCurrent =
    <Event>(handler: (event: Event) => void) =>
    (event: Event) => {
      if (socket === attempt) handler(event);
    };
  // A phone can't close a socket that is still opening, so one that was replaced meanwhile is closed here.
  attempt.onopen = () => {
    if (socket !== attempt) return attempt.close();
    const twiceAsLong = 2 * (now() - startedAt);
    attemptLimit = between(ATTEMPT_LIMIT, twiceAsLong, LONGEST_ATTEMPT);
    probeLimit = between(leastProbe, twiceAsLong, LONGEST_PROBE);
    opened();
  };
  attempt.onmessage = whileCurrent((event: MessageEvent) => receive(String(event.data)));
  // `onclose` follows every error, and deals with it.
  attempt.onerror = () => {};
  attempt.onclose = whileCurrent(closed);
  expectNews(attemptLimit, () => {
    attemptLimit = LONGEST_ATTEMPT;
    dropLine();
  });
};

const reconnectWebSocket = (): void => {
  currentState = 'STATE_RECONNECTING';
  reconnectCount += 1;
  retryTimer = setTimeout(connectWebSocket, RETRY_DELAY);
};

const forgetSocket = (): void => {
  socket = undefined;
  isHeldForLogin = false;
  isLoginDue = false;
  stopExpecting();
  pendingReplies.lineDropped();
};

const dropQueue = (): void => {
  isQueueInStore = false;
  pendingReplies.queueDropped();
};

/** Closes the line when the user leaves. Their uploads end, and requests that still wait are dropped. */
const disconnectWebSocket = (): void => {
  clearTimeout(retryTimer);
  hasGivenUp = false;
  currentState = 'STATE_REQUEST_DISCONNECT';
  const leaving = socket;
  forgetSocket();
  dropQueue();
  leaving?.close();
  for (const end of uploads) end();
  store.dispatch(StoreActions.webSocketDisconnectedRequest());
};

/** The socket may be closing before the state says so. What is sent then would be lost. */
const isOpen = (): boolean => currentState === 'STATE_CONNECTED' && socket?.readyState === WebSocket.OPEN;

const canSend = (text: string): boolean => {
  if (isInDoubt) return isOpen() && TIME_REQUEST.test(text);
  return isOpen() && (!isHeldForLogin || LOGIN_REQUEST.test(text));
};

const mustConnect = (): boolean =>
  hasGivenUp ||
  currentState === 'STATE_INIT' ||
  currentState === 'STATE_WAIT_RECONNECT' ||
  currentState === 'STATE_REQUEST_DISCONNECT';

/**
 * True when the user is to be logged in again, or when a request can only go out on a new line, since the reply to the
 * one before it was lost. While an upload is under way or another reply is awaited the line stays; during a login it
 * stays unless the login itself is stuck.
 */
const needsNewLine = (): boolean => {
  if (!isOpen() || uploads.size > 0 || pendingReplies.isReplyAwaited()) return false;
  const isLoggingIn = isHeldForLogin || loginGate.isDuringLoginProcess();
  if (isLoginDue && !isLoggingIn) return true;
  return pendingReplies.stuck().some((text) => !isLoggingIn || LOGIN_REQUEST.test(text));
};

/** Pages compare what they load with the server's time, so the request for it leaves before the others. */
const timeFirst = (texts: string[]): string[] => [
  ...texts.filter((text) => TIME_REQUEST.test(text)),
  ...texts.filter((text) => !TIME_REQUEST.test(text)),
];

/** Sends those waiting requests that may go out now. */
const clearMessageQueue = (): void => {
  if (needsNewLine()) dropLine();
  for (const text of timeFirst(pendingReplies.takeTurns(canSend))) socket?.send(encode(text));
  if (!stopWaiting && pendingReplies.isReplyAwaited()) expectNews(LONGEST_SILENCE, probeLine);
  if (!isQueueInStore || !isOpen() || isHeldForLogin || isInDoubt) return;
  isQueueInStore = false;
  store.dispatch(StoreActions.webSocketMessageQueueClear());
};

/** Sends a request as soon as it may go out. */
const sendMessage = (text: string, waiter?: Waiter): void => {
  pendingReplies.expect(text, waiter);
  if (mustConnect()) connectWebSocket();
  if (!canSend(text)) {
    store.dispatch(StoreActions.webSocketMessageQueue(text));
    isQueueInStore = true;
  }
  clearMessageQueue();
};

const awaitProbe = (): void => {
  const mayTakeLonger = uploads.size > 0 || pendingReplies.isReplyAwaited(PAYMENT);
  expectNews(mayTakeLonger ? PROBE_BESIDE_WORK : probeLimit, () => {
    leastProbe = Math.min(2 * probeLimit, LONGEST_PROBE);
    dropLine();
  });
};

/** Asks for the server's time, only to find out whether the line still works. */
const probeLine = (): void => {
  if (!isOpen() || isInDoubt) return;
  isInDoubt = true;
  probedAt = now();
  awaitProbe();
  sendMessage(frameText(requests.getServerTime()));
};

const giveUp = (waiter: Waiter): void => {
  pendingReplies.giveUp(waiter);
  clearMessageQueue();
};

const loginEnded = (): void => {
  isHeldForLogin = false;
  clearMessageQueue();
};

/**
 * On a new socket the login comes first, and everything else waits until it has ended. Listeners hear "opened" only
 * then: if the line broke during the login, what they had asked for would be lost.
 */
const logInFirst = async (): Promise<void> => {
  const isLoggingIn = loginGate.isDuringLoginProcess();
  isHeldForLogin = isLoggingIn || AppStatusManager.isUserLogin();
  if (isLoggingIn || !isHeldForLogin) lineChanges.notify('opened');
  clearMessageQueue();
  if (isLoggingIn || !isHeldForLogin) return;
  const line = socket;
  const result = await loginGate.logInAgain().catch(() => 'noConnection' as const);
  if (line !== socket) {
    // The line broke during this login. The new line has waited for this login to end, and can now start its own.
    if (isHeldForLogin) logInFirst();
    return;
  }
  if (result === 'accepted') {
    loginEnded();
    return lineChanges.notify('opened');
  }
  if (result === 'noConnection') return dropLine();
  isHeldForLogin = false;
  AppStatusManager.setIsLogin(false);
  dropQueue();
  store.dispatch(StoreActions.webSocketMessageQueueClear());
  store.dispatch(StoreActions.webSocketDisconnected());
};

const opened = (): void => {
  const wasRetry = currentState === 'STATE_RECONNECTING';
  currentState = 'STATE_CONNECTED';
  stopExpecting();
  isHeldForLogin = true;
  store.dispatch(wasRetry ? StoreActions.webSocketReconnected() : StoreActions.webSocketConnected());
  logInFirst();
};

/**
 * Deals with a lost line or a failed attempt. A line that breaks before its login has ended counts as a failed
 * attempt, or the retries would never end. Retries begin only if a request waits.
 */
const closed = (): void => {
  const hadServed = currentState === 'STATE_CONNECTED' && !isHeldForLogin;
  const hasQueue = pendingReplies.hasUnsent();
  forgetSocket();
  if (hadServed || (!hasQueue && currentState !== 'STATE_RECONNECTING')) {
    currentState = 'STATE_WAIT_RECONNECT';
    if (hasQueue) connectWebSocket();
    else lineChanges.notify('lost');
  } else if (reconnectCount < MAX_RETRIES) reconnectWebSocket();
  else {
    currentState = 'STATE_RECONNECTING';
    hasGivenUp = true;
    const isAwaited = pendingReplies.isUnsentAwaited();
    dropQueue();
    // `webSocketDisconnected` shows the user the lost-connection dialog, so it is sent only if somebody waits for a
    // reply.
    store.dispatch(
      isAwaited ? StoreActions.webSocketDisconnected() : StoreActions.webSocketMessageQueueClear(),
    );
    lineChanges.notify('lost');
  }
};

/**
 * Closes a line, or an attempt at one, without waiting for the socket to close. A request that waits opens a new line
 * at once.
 */
const dropLine = (): void => {
  const left = socket;
  closed();
  left?.close();
};

/**
 * Only its answer ends a probe: another frame may have lain in the phone while the app slept, and the line be dead since.
 * But such a frame may also have held the answer up, so that this gets its time anew.
 */
const receive = (frame: string): void => {
  try {
    const reply = JSON.parse(decode(frame)) as ReplyEnvelope;
    const isAnswer = isInDoubt && reply.MID?.service === 'getServerTime';
    if (isAnswer) probeLimit = leastProbe = between(PROBE_LIMIT, 2 * (now() - probedAt), LONGEST_PROBE);
    if (isAnswer || !isInDoubt) stopExpecting();
    store.dispatch(StoreActions.OnRecvWebSocketMessage(reply));
    RecvMessageManager.dispatchMessage(store, reply);
  } catch (error) {
    console.warn('A frame could not be read', error);
  }
  if (isInDoubt) awaitProbe();
  clearMessageQueue();
};

pendingReplies.onOverdue(clearMessageQueue);
store.subscribe(() => {
  if (isQueueInStore && !store.getState().network.message) dropQueue();
});

type Builders = {
  [Name in keyof typeof requests]: (...args: Parameters<(typeof requests)[Name]>) => void;
};

/** A method for each request. It sends the request and doesn't wait for the reply. */
const builders = Object.fromEntries(
  Object.entries(requests).map(([name, build]) => [
    name,
    (...args: unknown[]) => {
      try {
        sendMessage(frameText((build as (...args: unknown[]) => ServerRequest)(...args)));
      } catch (error) {
        console.warn('A request could not be built', name, error);
      }
    },
  ]),
) as Builders;

/**
 * The app's only connection to the server, here called its line. It opens with the first request. Requests that can't
 * go out yet are queued, until three retries to connect have failed. Pages use `ask()`, which returns the reply.
 */
export const WebSocketManager = {
  ...builders,
  getReduxStore: () => store,
  getState: () => currentState,
  sendMessage,
  disconnectWebSocket,
  /** After "lost" no pushes come, until a request or `reopen` opens a new line. */
  onLineChange: lineChanges.subscribe,
  /** Tries once to replace a lost line. The user isn't told if that fails, since no request waits. */
  reopen() {
    if (hasGivenUp || currentState === 'STATE_WAIT_RECONNECT') connectWebSocket();
  },
  /**
   * Logs the user in again on a new line once this one is idle. Some changes by staff are told only in the reply to a
   * login.
   */
  renewLogin() {
    isLoginDue = isOpen();
    clearMessageQueue();
  },
  /** Finds out whether the line still works. Other requests wait for the answer. */
  probeLine,
  /**
   * For an app that has come back to the front, or a phone that has changed its network. An open line is probed; an
   * attempt to connect begins anew, since the old one may never end.
   */
  checkLine() {
    if (isOpen()) probeLine();
    else if (!hasGivenUp && (currentState === 'STATE_CONNECTTING' || currentState === 'STATE_RECONNECTING')) {
      const left = socket;
      forgetSocket();
      left?.close();
      connectWebSocket();
    }
  },
  /**
   * Gives the line more time to answer during an upload, which `end` ends when the user leaves. Afterwards the returned
   * function must be called.
   */
  besideUpload(end: () => void) {
    uploads.add(end);
    return () => {
      uploads.delete(end);
      if (isInDoubt) awaitProbe();
      clearMessageQueue();
    };
  },
  /** Stops waiting for a request whose time is up. */
  giveUp,
  setLoginGate(gate: LoginGate) {
    loginGate = gate;
  },
  /** Sends the requests that waited for a login to end. */
  loginEnded,
};
