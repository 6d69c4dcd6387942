import { ServerConfig } from '@/config/ServerConfig';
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

/** How the link logs a user in again on a new socket; the login flows hand it over at start-up. */
export interface LoginGate {
  isDuringLoginProcess(): boolean;
  /** Ends with "refused" only when the server did not accept the saved login. */
  logInAgain(): Promise<'accepted' | 'refused' | 'noConnection'>;
}

const SUB_PROTOCOL = 'echo-protocol';
const RETRY_DELAY = 5000;
const MAX_RETRIES = 3;
/** How long a line that is in doubt has to show that it still answers. */
const PROBE_LIMIT = 5000;

/** Requests that make up a login: they pass while everything else waits for its result. */
const LOGIN_REQUEST = /^\{"MID":\{"app":"account","service":"(login|requestSimpleLogin|simpleLogin)"\}/;
const PROBE_REQUEST = /^\{"MID":\{"app":"wallet","service":"getServerTime"\}/;

const store = createAppStore();

let currentState: ConnectionState = 'STATE_INIT';
let reconnectCount = 0;
let hasGivenUp = false;
let retryTimer: ReturnType<typeof setTimeout> | undefined;
let socket: WebSocket | undefined;
/** True from the opening of a socket until the login that comes first on it has ended. */
let isHeldForLogin = false;
/** A line on which a request met nothing but silence is in doubt, and takes no more until a frame comes. */
let health: 'sound' | 'inDoubt' | 'dead' = 'sound';
let probeTimer: ReturnType<typeof setTimeout> | undefined;
/** The store lists what waits for a line; whoever resets the store drops these requests. */
let isQueueInStore = false;
let loginGate: LoginGate = { isDuringLoginProcess: () => false, logInAgain: async () => 'refused' };

const lineChanges = createListeners<[change: 'opened' | 'lost']>();

const encode = (text: string): string =>
  ServerConfig.ENABLE_WS_ENCRYPTION ? encryptAES(text, ServerConfig.WS_ENCRYPTION_KEY) : text;

const decode = (frame: string): string =>
  ServerConfig.ENABLE_WS_ENCRYPTION ? decryptAES(frame, ServerConfig.WS_ENCRYPTION_KEY) : frame;

const connectWebSocket = (): void => {
  clearTimeout(retryTimer);
  if (hasGivenUp || currentState !== 'STATE_RECONNECTING') {
    reconnectCount = 0;
    currentState = 'STATE_CONNECTTING';
  }
  hasGivenUp = false;
  const attempt = new WebSocket(ServerConfig.WS_SERVER, SUB_PROTOCOL);
  socket = attempt;
  /** Events of a socket that another has replaced must not drive the link. */
  const whileCurrent =
    <Event>(handler: (event: Event) => void) =>
    (event: Event) => {
      if (socket === attempt) handler(event);
    };
  attempt.onopen = whileCurrent(opened);
  attempt.onmessage = whileCurrent((event: MessageEvent) => receive(String(event.data)));
  // A failed attempt also closes, and is dealt with there.
  attempt.onerror = () => {};
  attempt.onclose = whileCurrent(closed);
};

const reconnectWebSocket = (): void => {
  currentState = 'STATE_RECONNECTING';
  reconnectCount += 1;
  retryTimer = setTimeout(connectWebSocket, RETRY_DELAY);
};

const endDoubt = (): void => {
  clearTimeout(probeTimer);
  health = 'sound';
};

const forgetSocket = (): void => {
  socket = undefined;
  isHeldForLogin = false;
  endDoubt();
  pendingReplies.lineDropped();
};

const dropQueue = (): void => {
  isQueueInStore = false;
  pendingReplies.queueDropped();
};

/** Closes the line for good. What still waits for it belongs to the user who leaves, and is dropped. */
const disconnectWebSocket = (): void => {
  clearTimeout(retryTimer);
  hasGivenUp = false;
  currentState = 'STATE_REQUEST_DISCONNECT';
  const leaving = socket;
  forgetSocket();
  dropQueue();
  leaving?.close();
  store.dispatch(StoreActions.webSocketDisconnectedRequest());
};

/** An open socket can already be on its way down: what is sent to it then would be lost. */
const isOpen = (): boolean => currentState === 'STATE_CONNECTED' && socket?.readyState === WebSocket.OPEN;

const canSend = (text: string): boolean =>
  isOpen() &&
  (!isHeldForLogin || LOGIN_REQUEST.test(text)) &&
  (health === 'sound' || PROBE_REQUEST.test(text));

const mustConnect = (): boolean =>
  hasGivenUp ||
  currentState === 'STATE_INIT' ||
  currentState === 'STATE_WAIT_RECONNECT' ||
  currentState === 'STATE_REQUEST_DISCONNECT';

/** A new line costs nobody a reply: it waits for those that are awaited, and breaks into no login. */
const needsNewLine = (): boolean => {
  if (!isOpen() || pendingReplies.isReplyAwaited()) return false;
  if (health === 'dead') return true;
  const isLoggingIn = isHeldForLogin || loginGate.isDuringLoginProcess();
  return pendingReplies.stuck().some((text) => !isLoggingIn || LOGIN_REQUEST.test(text));
};

/** Sends the waiting texts that may go out now, in their order; the others go on waiting. */
const clearMessageQueue = (): void => {
  if (needsNewLine()) dropLine();
  for (const text of pendingReplies.takeTurns(canSend)) socket?.send(encode(text));
  if (!isQueueInStore || !isOpen() || isHeldForLogin || health !== 'sound') return;
  isQueueInStore = false;
  store.dispatch(StoreActions.webSocketMessageQueueClear());
};

/** Sends a request, or queues it until it may go out. */
const sendMessage = (text: string, waiter?: Waiter): void => {
  pendingReplies.expect(text, waiter);
  if (mustConnect()) connectWebSocket();
  if (!canSend(text)) {
    store.dispatch(StoreActions.webSocketMessageQueue(text));
    isQueueInStore = true;
  }
  clearMessageQueue();
};

/** Asks for the server's time, only to hear whether anything still comes over this line. */
const probeLine = (): void => {
  if (!isOpen() || isHeldForLogin || health !== 'sound') return;
  health = 'inDoubt';
  probeTimer = setTimeout(() => {
    health = 'dead';
    clearMessageQueue();
  }, PROBE_LIMIT);
  if (!needsNewLine()) sendMessage(frameText(requests.getServerTime()));
};

const giveUp = (waiter: Waiter): void => {
  const metSilence = pendingReplies.giveUp(waiter);
  if (metSilence) probeLine();
  clearMessageQueue();
};

const loginEnded = (): void => {
  isHeldForLogin = false;
  clearMessageQueue();
};

/** On a new socket a login comes first; everything else waits until it has ended. */
const logInFirst = async (): Promise<void> => {
  const isLoggingIn = loginGate.isDuringLoginProcess();
  isHeldForLogin = isLoggingIn || AppStatusManager.isUserLogin();
  clearMessageQueue();
  if (isLoggingIn || !isHeldForLogin) return;
  const line = socket;
  const result = await loginGate.logInAgain().catch(() => 'noConnection' as const);
  if (line !== socket) {
    // This login began on a line that broke, and the next one has waited for its end.
    if (isHeldForLogin) logInFirst();
    return;
  }
  if (result === 'accepted') return loginEnded();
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
  isHeldForLogin = true;
  store.dispatch(wasRetry ? StoreActions.webSocketReconnected() : StoreActions.webSocketConnected());
  logInFirst();
  lineChanges.notify('opened');
};

/**
 * A line that breaks before its login counts as an attempt that failed, or the retries would never end. They begin
 * only when a request waits.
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
    dropQueue();
    store.dispatch(StoreActions.webSocketDisconnected());
    lineChanges.notify('lost');
  }
};

/** Leaves an open line; what waits, or else the next request, opens another. */
const dropLine = (): void => {
  if (currentState !== 'STATE_CONNECTED') return;
  const dead = socket;
  closed();
  dead?.close();
};

const receive = (frame: string): void => {
  endDoubt();
  pendingReplies.lineHeard();
  try {
    const reply = JSON.parse(decode(frame)) as ReplyEnvelope;
    store.dispatch(StoreActions.OnRecvWebSocketMessage(reply));
    RecvMessageManager.dispatchMessage(store, reply);
  } catch (error) {
    console.warn('A frame could not be read', error);
  }
  clearMessageQueue();
};

pendingReplies.onOverdue(clearMessageQueue);
store.subscribe(() => {
  if (isQueueInStore && !store.getState().network.message) dropQueue();
});

type Builders = {
  [Name in keyof typeof requests]: (...args: Parameters<(typeof requests)[Name]>) => void;
};

/** One method for each request, which sends it and waits for nothing. */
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
 * The app's one line to the server. It opens with the first request, queues what cannot go out yet and gives up
 * after three retries. Pages use `ask()`, which brings the reply back.
 */
export const WebSocketManager = {
  ...builders,
  getReduxStore: () => store,
  getState: () => currentState,
  sendMessage,
  disconnectWebSocket,
  /** A line that is lost brings no pushes until a request or `reopen` opens another. */
  onLineChange: lineChanges.subscribe,
  /** One attempt to replace a lost line. Its failure is only another loss: nobody waits, so nobody is told. */
  reopen() {
    if (hasGivenUp || currentState === 'STATE_WAIT_RECONNECT') connectWebSocket();
  },
  /** For a line that may have died without a word: requests wait until it has shown that it still answers. */
  probeLine,
  /** Stops waiting for a request whose time is up. */
  giveUp,
  setLoginGate(gate: LoginGate) {
    loginGate = gate;
  },
  /** Lets everything out that was held back while a login was under way. */
  loginEnded,
};
