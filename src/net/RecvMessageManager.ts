/*
 * Passes each server message on by its `MID`. A push first updates the store, if it has an update,
 * and then reaches the listeners registered for it, which stay until they are removed. Any other
 * message goes to `pendingReplies`, and then either to the one listener under its key or to the
 * lists of its service; these listeners serve once. The methods that register listeners are built
 * from `routes` and `pushes` and fill the three maps that the dispatch reads.
 */
import type { Id, ReplyEnvelope, RoutedService, UniqueID } from './envelope';
import { pendingReplies } from './pendingReplies';
import { routes } from './routes';
import { type AppStore, StoreActions } from './store';
import { type PushedMessage, withPushedMessage } from './unreadList';

export type ReplyListener = (reply: ReplyEnvelope) => void;

type Route = (typeof routes)[RoutedService];
/**
 * A route may have lists, a keyed name or both. `Extract` picks those that have the property, so
 * that its names can be read.
 */
type ListName = Extract<Route, { lists: unknown }>['lists'][number];
type KeyedName = Extract<Route, { keyed: unknown }>['keyed'];

/**
 * The pushes. Each has its methods to add and remove listeners, and an update of the store that is made before the
 * listeners are called.
 */
const pushes = {
  chatMessage: {
    register: 'registerGetPushChatMessageListener',
    unregister: 'unreigsterGetPushChatMessageListener',
    update: (store: AppStore, content: unknown) => {
      // While the store has no list, the pushed message starts one.
      const list = store.getState().message.unreadList ?? [];
      store.dispatch(StoreActions.setUnreadMessage(withPushedMessage(list, content as PushedMessage)));
    },
  },
  systemMessage: {
    register: 'registerGetPushSystemMessageListener',
    unregister: 'unreigsterGetPushSystemMessageListener',
  },
  tutorApplyCase: {
    register: 'registerGetPushTutorApplyCaseListener',
    unregister: 'unreigsterGetPushTutorApplyCaseListener',
    update: (store: AppStore, content: unknown) => {
      store.dispatch(StoreActions.unseenCase((content as { CID: Id }).CID));
    },
  },
  studentAppyCase: {
    register: 'registerGetPushStudentApplyCaseListener',
    unregister: 'unreigsterGetPushStudentApplyCaseListener',
  },
} as const;

type PushName = keyof typeof pushes;

/**
 * `Object.fromEntries` loses the names of the methods. This type takes them from the same tables,
 * so a new row there gets its typed methods too.
 */
type RegisterMethods = { [Name in ListName]: (listener: ReplyListener) => void } & {
  [Name in KeyedName]: (key: UniqueID, listener: ReplyListener) => void;
} & { [Name in (typeof pushes)[PushName]['register']]: (name: string, listener: ReplyListener) => void } & {
  [Name in (typeof pushes)[PushName]['unregister']]: (name: string) => void;
};

/**
 * By the name of the registering method. One listener may stand in a list several times.
 */
const oneShots = new Map<string, ReplyListener[]>();
/**
 * By method name, then by key. A `Map` tells the number 7 from the text '7', so a reply must carry
 * its key in the type it was registered with.
 */
const keyed = new Map<string, Map<UniqueID, ReplyListener>>();
/**
 * By push, then by the name its listener was registered under. A second listener under that name
 * replaces the first.
 */
const pushListeners = new Map<PushName, Map<string, ReplyListener>>();

/**
 * Returns what is stored under the key, or stores `empty` there first. Callers must pass a new
 * container each time, or two keys would share one.
 */
const containerOf = <Key, Value extends object>(
  containers: Map<Key, Value>,
  key: Key,
  empty: Value,
): Value => {
  const container = containers.get(key) ?? empty;
  containers.set(key, container);
  return container;
};

/** Calls a listener. An error in it must not keep the reply from the others. */
const call = (listener: ReplyListener, reply: ReplyEnvelope): void => {
  try {
    listener(reply);
  } catch (error) {
    console.warn('A listener failed on a reply', reply.MID, error);
  }
};

const serveList = (name: string, reply: ReplyEnvelope): void => {
  const listeners = oneShots.get(name) ?? [];
  // Removed before the calls: what a listener registers meanwhile goes into a new list for the
  // next reply. Removed afterwards, it would be lost.
  oneShots.delete(name);
  for (const listener of listeners) call(listener, reply);
};

const serveKey = (name: string, key: UniqueID, reply: ReplyEnvelope): void => {
  const listener = keyed.get(name)?.get(key);
  // Also before the call, so that the listener can register again under the same key.
  keyed.get(name)?.delete(key);
  if (listener) call(listener, reply);
};

const servePush = (store: AppStore, reply: ReplyEnvelope): void => {
  const name = reply.MID.service as PushName;
  const push = pushes[name];
  // The name comes from the server, so the cast doesn't prove that such a push exists.
  if (!push) return;
  if ('update' in push) {
    // Without content neither the update nor the listeners run. Pushes that have no update skip
    // this check.
    if (!reply.message?.resMsg) return;
    push.update(store, reply.message.resMsg);
  }
  const listeners = pushListeners.get(name);
  // Goes through a copy of the names, as a listener may add or remove some. Each is looked up
  // again: one removed meanwhile is not called, and one added waits for the next push.
  for (const owner of [...(listeners?.keys() ?? [])]) {
    const listener = listeners?.get(owner);
    if (listener) call(listener, reply);
  }
};

const serveReply = (reply: ReplyEnvelope): void => {
  const route: { lists?: readonly string[]; keyed?: string } | undefined =
    routes[`${reply.MID.app}/${reply.MID.service}` as RoutedService];
  if (!route) return;
  // The keys 0 and '' count as none. A key that nobody registered ends here, without a look at the
  // lists.
  if (route.keyed && reply.UniqueID) serveKey(route.keyed, reply.UniqueID, reply);
  else for (const name of route.lists ?? []) serveList(name, reply);
};

const registerMethods = Object.fromEntries([
  ...Object.values(routes).flatMap((route: { lists?: readonly string[]; keyed?: string }) => [
    ...(route.lists ?? []).map((name) => [
      name,
      (listener: ReplyListener) => containerOf<string, ReplyListener[]>(oneShots, name, []).push(listener),
    ]),
    ...(route.keyed ? [route.keyed] : []).map((name) => [
      name,
      (key: UniqueID, listener: ReplyListener) =>
        containerOf(keyed, name, new Map<UniqueID, ReplyListener>()).set(key, listener),
    ]),
  ]),
  ...Object.entries(pushes).flatMap(([push, { register, unregister }]) => [
    [
      register,
      (name: string, listener: ReplyListener) =>
        containerOf(pushListeners, push as PushName, new Map<string, ReplyListener>()).set(name, listener),
    ],
    [unregister, (name: string) => pushListeners.get(push as PushName)?.delete(name)],
  ]),
]) as RegisterMethods;

/**
 * Passes each message from the server on: to the `ask()` that waits for it, to the listeners registered for its
 * service, or to those of a push. The listeners must check the result code themselves.
 */
export const RecvMessageManager = {
  ...registerMethods,
  dispatchMessage(store: AppStore, reply: ReplyEnvelope): void {
    // The reply is parsed from the server's text, so it may be null or lack its `MID`.
    if (!reply?.MID) return;
    if (reply.MID.app === 'push') servePush(store, reply);
    else {
      // A reply that an `ask()` waits for still goes on to the listeners. Pushes don't come here,
      // so none can be taken for an answer.
      pendingReplies.received(reply);
      serveReply(reply);
    }
  },
};
