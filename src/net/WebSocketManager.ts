import { ServerConfig } from '@/config/ServerConfig';
import { startWatch } from '@/platform/clock';
import { createListeners } from '@/platform/listeners';
import { AppStatusManager } from '@/session/AppStatusManager';
import { decryptAES, encryptAES } from '@/tools/ciphers';
import { frameText, type ReplyEnvelope, type ServerRequest } from './envelope';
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
/** How long one attempt to connect may take. Without a network, as in a tunnel, it would never end by itself. */
const ATTEMPT_LIMIT = 20_000;
const RETRY_DELAY = 5000;
const MAX_RETRIES = 3;
const FIRST_PAUSE = 1000;
const LONGEST_PAUSE = 16_000;
/** What is asked so soon after a loss is asked again by the app: no user is that fast. */
const ASKED_AGAIN_WITHIN = 100;

/** In these states the next request opens a line. */
const AT_REST: readonly ConnectionState[] = [
  'STATE_INIT',
  'STATE_WAIT_RECONNECT',
  'STATE_REQUEST_DISCONNECT',
];

/** The requests of a login. They may go out while all others wait for its result. */
const LOGIN_REQUEST = /^\{"MID":\{"app":"account","service":"(login|requestSimpleLogin|simpleLogin)"\}/;

const store = createAppStore();
const lineChanges = createListeners<[change: 'opened' | 'lost']>();

let currentState: ConnectionState = 'STATE_INIT';
let socket: WebSocket | undefined;
/** How many retries have followed an attempt that failed. */
let reconnectCount = 0;
/** Runs while a retry or a new line waits for its time. */
let retryTimer: ReturnType<typeof setTimeout> | undefined;
/** The pause before the next new line. It doubles with each line, until one has served for `LONGEST_PAUSE`. */
let nextPause = 0;
/** Measures how long the line has served, or how long it has been lost. */
let sinceChange = startWatch();
/** True from the opening of a socket until the login, which comes first on it, has ended. Other requests wait. */
let isHeldForLogin = false;
let loginGate: LoginGate = { isDuringLoginProcess: () => false, logInAgain: async () => 'refused' };

const encode = (text: string): string =>
  ServerConfig.ENABLE_WS_ENCRYPTION ? encryptAES(text, ServerConfig.WS_ENCRYPTION_KEY) : text;

const decode = (frame: string): string =>
  ServerConfig.ENABLE_WS_ENCRYPTION ? decryptAES(frame, ServerConfig.WS_ENCRYPTION_KEY) : frame;

const connectWebSocket = (): void => {
  clearTimeout(retryTimer);
  if (currentState !== 'STATE_RECONNECTING') {
    reconnectCount = 0;
    currentState = 'STATE_CONNECTTING';
  }
  const attempt = new WebSocket(ServerConfig.WS_SERVER, SUB_PROTOCOL);
  socket = attempt;
  /** The events of a socket that has been replaced don't count. */
  const isCurrent = () => socket === attempt;
  const limit = setTimeout(() => isCurrent() && endLine(), ATTEMPT_LIMIT);
  attempt.onopen = () => {
    clearTimeout(limit);
    if (isCurrent()) opened();
    // A phone can't close a socket that is still opening, so one that was replaced meanwhile is closed here.
    else attempt.close();
  };
  attempt.onmessage = ({ data }) => isCurrent() && receive(String(data));
  // `onclose` follows every error, and deals with it.
  attempt.onerror = () => {};
  attempt.onclose = () => isCurrent() && endLine();
};

const reconnectWebSocket = (): void => {
  currentState = 'STATE_RECONNECTING';
  reconnectCount += 1;
  retryTimer = setTimeout(connectWebSocket, RETRY_DELAY);
};

/** True from the end of the login until the line ends. */
const isServing = (): boolean => currentState === 'STATE_CONNECTED' && !isHeldForLogin;

/** Leaves the socket without waiting for it to close. What was awaited on it ends as lost. */
const leaveSocket = (): void => {
  const left = socket;
  if (isServing()) pendingReplies.waitForLine();
  socket = undefined;
  isHeldForLogin = false;
  clearTimeout(retryTimer);
  retryTimer = undefined;
  pendingReplies.lineEnded();
  left?.close();
};

/** Closes the line when the user leaves. Requests that still wait are dropped. */
const disconnectWebSocket = (): void => {
  currentState = 'STATE_REQUEST_DISCONNECT';
  leaveSocket();
  pendingReplies.queueDropped();
  store.dispatch(StoreActions.webSocketDisconnectedRequest());
};

/** What had not gone out follows on a new line. Without such requests, whoever lives on pushes asks for one. */
const openIfNeeded = (): void => {
  if (pendingReplies.hasUnsent()) connectWebSocket();
  else lineChanges.notify('lost');
};

/**
 * The first new line comes at once. While none holds, each waits longer than the last, and every phone for another time:
 * all of them together would keep a platform down that is coming back.
 */
const continueOnNewLine = (): void => {
  currentState = 'STATE_WAIT_RECONNECT';
  const pause = Math.min((nextPause * (1 + Math.random())) / 2, LONGEST_PAUSE);
  nextPause = nextPause * 2 || FIRST_PAUSE;
  sinceChange = startWatch();
  if (pause > 0) retryTimer = setTimeout(openIfNeeded, pause);
  else openIfNeeded();
};

/**
 * Deals with a lost line or a failed attempt. A line that breaks before its login has ended counts as a failed attempt,
 * or the retries would never end.
 */
const endLine = (): void => {
  const hadServed = isServing();
  if (hadServed && sinceChange() >= LONGEST_PAUSE) nextPause = 0;
  leaveSocket();
  const mayRetry = !hadServed && pendingReplies.hasUnsent();
  if (mayRetry && reconnectCount < MAX_RETRIES) {
    reconnectWebSocket();
    return;
  }
  if (mayRetry) {
    pendingReplies.queueDropped();
    store.dispatch(StoreActions.webSocketDisconnected());
  }
  continueOnNewLine();
};

/** The socket may be closing before the state says so. What is sent then would be lost. */
const canSend = (text: string): boolean =>
  currentState === 'STATE_CONNECTED' &&
  socket?.readyState === WebSocket.OPEN &&
  (!isHeldForLogin || LOGIN_REQUEST.test(text));

/** Sends those waiting requests that may go out now. */
const clearMessageQueue = (): void => {
  for (const text of pendingReplies.takeTurns(canSend)) socket?.send(encode(text));
};

/** Sends a request as soon as it may go out. A new one doesn't wait for the pause before the next line. */
const sendMessage = (text: string, waiter?: Waiter): void => {
  pendingReplies.expect(text, waiter);
  const isAskedAgain = retryTimer !== undefined && sinceChange() < ASKED_AGAIN_WITHIN;
  if (AT_REST.includes(currentState) && !isAskedAgain) connectWebSocket();
  clearMessageQueue();
};

/**
 * Sends what has waited for the login. The server's time is asked for first: pages compare what they load with it. An
 * `ask()` for the time may get this reply, which does as well.
 */
const serve = (): void => {
  isHeldForLogin = false;
  sinceChange = startWatch();
  socket?.send(encode(frameText(requests.getServerTime())));
  clearMessageQueue();
};

/**
 * On a new socket the login comes first, and everything else waits until it has ended. Listeners hear "opened" only
 * then: if the line broke during the login, what they had asked for would be lost.
 */
const logInFirst = async (): Promise<void> => {
  isHeldForLogin = true;
  clearMessageQueue();
  // The login that the user has begun calls `loginEnded`.
  if (loginGate.isDuringLoginProcess()) return lineChanges.notify('opened');
  const line = socket;
  const result = AppStatusManager.isUserLogin()
    ? await loginGate.logInAgain().catch(() => 'noConnection' as const)
    : 'accepted';
  if (line !== socket) {
    // The line broke during this login. The new line has waited for this login to end, and can now start its own.
    if (isHeldForLogin) logInFirst();
    return;
  }
  if (result === 'noConnection') return endLine();
  if (result === 'accepted') {
    serve();
    return lineChanges.notify('opened');
  }
  isHeldForLogin = false;
  AppStatusManager.setIsLogin(false);
  pendingReplies.queueDropped();
  store.dispatch(StoreActions.webSocketDisconnected());
};

const opened = (): void => {
  const wasRetry = currentState === 'STATE_RECONNECTING';
  currentState = 'STATE_CONNECTED';
  store.dispatch(wasRetry ? StoreActions.webSocketReconnected() : StoreActions.webSocketConnected());
  logInFirst();
};

/**
 * For "no value" the server sends null. The app's preset values hold only for what is missing, so it is left out; only
 * a coupon that is null says something: there is none.
 */
const withoutNull = (name: string, value: unknown) =>
  value === null && name !== 'CouponDetail' ? undefined : value;

const receive = (frame: string): void => {
  try {
    const reply: ReplyEnvelope = JSON.parse(decode(frame), withoutNull);
    store.dispatch(StoreActions.OnRecvWebSocketMessage(reply));
    RecvMessageManager.dispatchMessage(store, reply);
  } catch (error) {
    console.warn('A frame could not be read', error);
  }
  clearMessageQueue();
};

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
 * The app's only connection to the server, here called its line. It opens with the first request, or by `openLine`.
 * Requests that can't go out yet are queued, until three retries to connect have failed. Pages use `ask()`, which
 * returns the reply.
 */
export const WebSocketManager = {
  ...builders,
  getReduxStore: () => store,
  getState: () => currentState,
  sendMessage,
  disconnectWebSocket,
  /** At "lost" no request waits for a new line. Until a request or `openLine` opens one, no pushes come. */
  onLineChange: lineChanges.subscribe,
  /** Tries once to open the first line or to replace a lost one, even if no request waits. */
  openLine() {
    if (currentState === 'STATE_INIT' || currentState === 'STATE_WAIT_RECONNECT') connectWebSocket();
  },
  /** Replaces a line, or an attempt at one, that has probably died: what had not gone out follows on the next one. */
  replaceLine() {
    if (currentState === 'STATE_INIT' || currentState === 'STATE_REQUEST_DISCONNECT') return;
    leaveSocket();
    nextPause = 0;
    continueOnNewLine();
  },
  /** For a request whose time is up. If it had gone out, the line counts as dead. */
  timeIsUp(waiter: Waiter) {
    if (!pendingReplies.isUnsent(waiter)) endLine();
    // It waits for others, whose time is limited too.
    else if (currentState === 'STATE_CONNECTED') waiter.waitAnew();
    else pendingReplies.takeBack(waiter);
  },
  setLoginGate(gate: LoginGate) {
    loginGate = gate;
  },
  /** Sends the requests that waited for a login to end. */
  loginEnded() {
    if (isHeldForLogin) serve();
  },
};
