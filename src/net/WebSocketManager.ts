import { ServerConfig } from '@/config/ServerConfig';
import { now } from '@/platform/clock';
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
/** In a tunnel an attempt to connect would never end by itself. After one that was too slow, the next ones get longer. */
const ATTEMPT_LIMIT = 10_000;
const LONGEST_ATTEMPT = 20_000;
const RETRY_DELAY = 5000;
const MAX_RETRIES = 3;
/** How long a line may say nothing while it owes a reply, and then how long it has to show that it still answers. */
const LONGEST_SILENCE = 8000;
const PROBE_LIMIT = 5000;
const LONGEST_PROBE = 15_000;
/** On a weak line an upload is in front of whatever else is sent. */
const PROBE_BESIDE_UPLOAD = 20_000;
/** How late a timer of a phone that is awake may be. */
const LONGEST_DELAY = 3000;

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
/** Runs while the line has to say something: that it has opened, a reply, or the answer to a probe. */
let patience: ReturnType<typeof setTimeout> | undefined;
/** A line that is being probed takes nothing else until a frame comes. */
let isInDoubt = false;
/** A slow line gets more time to open, and to answer a probe: another slow one would replace it, again and again. */
let attemptLimit = ATTEMPT_LIMIT;
let probeLimit = PROBE_LIMIT;
let uploadsUnderWay = 0;
/** The store lists what waits for a line; whoever resets the store drops these requests. */
let isQueueInStore = false;
let loginGate: LoginGate = { isDuringLoginProcess: () => false, logInAgain: async () => 'refused' };

const lineChanges = createListeners<[change: 'opened' | 'lost']>();

const encode = (text: string): string =>
  ServerConfig.ENABLE_WS_ENCRYPTION ? encryptAES(text, ServerConfig.WS_ENCRYPTION_KEY) : text;

const decode = (frame: string): string =>
  ServerConfig.ENABLE_WS_ENCRYPTION ? decryptAES(frame, ServerConfig.WS_ENCRYPTION_KEY) : frame;

/** A phone that slept over the end of its wait has not listened, and waits once more. */
const expectWithin = (limit: number, orElse: () => void): void => {
  const end = now() + limit;
  clearTimeout(patience);
  patience = setTimeout(() => (now() - end > LONGEST_DELAY ? expectWithin(limit, orElse) : orElse()), limit);
};

const stopExpecting = (): void => {
  clearTimeout(patience);
  patience = undefined;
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
  /** Events of a socket that another has replaced must not drive the link. */
  const whileCurrent =
    <Event>(handler: (event: Event) => void) =>
    (event: Event) => {
      if (socket === attempt) handler(event);
    };
  // A phone can't close a socket before it has opened.
  attempt.onopen = () => {
    if (socket !== attempt) return attempt.close();
    const twiceAsLong = 2 * (now() - startedAt);
    attemptLimit = between(ATTEMPT_LIMIT, twiceAsLong, LONGEST_ATTEMPT);
    probeLimit = between(PROBE_LIMIT, twiceAsLong, LONGEST_PROBE);
    opened();
  };
  attempt.onmessage = whileCurrent((event: MessageEvent) => receive(String(event.data)));
  // A failed attempt also closes, and is dealt with there.
  attempt.onerror = () => {};
  attempt.onclose = whileCurrent(closed);
  expectWithin(attemptLimit, () => {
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
  stopExpecting();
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

const canSend = (text: string): boolean => {
  if (isInDoubt) return isOpen() && PROBE_REQUEST.test(text);
  return isOpen() && (!isHeldForLogin || LOGIN_REQUEST.test(text));
};

const mustConnect = (): boolean =>
  hasGivenUp ||
  currentState === 'STATE_INIT' ||
  currentState === 'STATE_WAIT_RECONNECT' ||
  currentState === 'STATE_REQUEST_DISCONNECT';

/** A line that still answers is replaced only where that costs nobody a reply or an upload, and breaks into no login. */
const needsNewLine = (): boolean => {
  if (!isOpen() || uploadsUnderWay > 0 || pendingReplies.isReplyAwaited()) return false;
  const isLoggingIn = isHeldForLogin || loginGate.isDuringLoginProcess();
  return pendingReplies.stuck().some((text) => !isLoggingIn || LOGIN_REQUEST.test(text));
};

/** Sends the waiting texts that may go out now, in their order; the others go on waiting. */
const clearMessageQueue = (): void => {
  if (needsNewLine()) dropLine();
  for (const text of pendingReplies.takeTurns(canSend)) socket?.send(encode(text));
  if (!patience && pendingReplies.isReplyAwaited()) expectWithin(LONGEST_SILENCE, probeLine);
  if (!isQueueInStore || !isOpen() || isHeldForLogin || isInDoubt) return;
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

const awaitProbe = (): void => expectWithin(uploadsUnderWay > 0 ? PROBE_BESIDE_UPLOAD : probeLimit, dropLine);

/** Asks for the server's time, only to hear whether anything still comes over this line. */
const probeLine = (): void => {
  if (!isOpen() || isInDoubt) return;
  isInDoubt = true;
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
 * On a new socket a login comes first; everything else waits until it has ended. Only then is the line told of, so that
 * nothing which is asked for at that news can wait for a line that breaks before.
 */
const logInFirst = async (): Promise<void> => {
  const isLoggingIn = loginGate.isDuringLoginProcess();
  isHeldForLogin = isLoggingIn || AppStatusManager.isUserLogin();
  clearMessageQueue();
  if (isLoggingIn || !isHeldForLogin) return lineChanges.notify('opened');
  const line = socket;
  const result = await loginGate.logInAgain().catch(() => 'noConnection' as const);
  if (line !== socket) {
    // This login began on a line that broke, and the next one has waited for its end.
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
    const isAwaited = pendingReplies.isUnsentAwaited();
    dropQueue();
    // The app tells its user of a lost line only where somebody waits for one.
    store.dispatch(
      isAwaited ? StoreActions.webSocketDisconnected() : StoreActions.webSocketMessageQueueClear(),
    );
    lineChanges.notify('lost');
  }
};

/** Leaves a line, or an attempt at one, without waiting for its end; what waits, or else the next request, opens another. */
const dropLine = (): void => {
  const left = socket;
  closed();
  left?.close();
};

const receive = (frame: string): void => {
  stopExpecting();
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
  /** For a phone that has come back, or is on another network: what began before may never end. */
  checkLine() {
    if (isOpen()) probeLine();
    else if (!hasGivenUp && (currentState === 'STATE_CONNECTTING' || currentState === 'STATE_RECONNECTING')) {
      const left = socket;
      forgetSocket();
      left?.close();
      connectWebSocket();
    }
  },
  /** An upload that has begun slows the line down until the function that it gets back is called. */
  besideUpload() {
    uploadsUnderWay += 1;
    return () => {
      uploadsUnderWay -= 1;
      if (isInDoubt) awaitProbe();
      clearMessageQueue();
    };
  },
  /** Stops waiting for a request whose time is up. */
  giveUp,
  setLoginGate(gate: LoginGate) {
    loginGate = gate;
  },
  /** Lets everything out that was held back while a login was under way. */
  loginEnded,
};
