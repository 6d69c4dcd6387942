import { randomUUID, webcrypto } from 'node:crypto';
import { setTimeout } from 'node:timers/promises';
import { createClock } from './clock';
import { createLine } from './line';
import type { Platform } from './programs';
import { OF_PROVIDERS, providerAnswers } from './providers';
import { createScreen, SCREEN } from './screen';

/**
 * The native side of a phone, as far as the app needs it to run: a screen, storage, permissions and timers. Anything
 * else that the app calls returns nothing.
 */

type Answers = Record<string, unknown>;

const CONSTANTS = {
  Dimensions: { window: SCREEN, screen: SCREEN, windowPhysicalPixels: SCREEN, screenPhysicalPixels: SCREEN },
  initialWindowMetrics: {
    insets: { top: 24, bottom: 0, left: 0, right: 0 },
    frame: { x: 0, y: 0, ...SCREEN },
  },
  reactNativeVersion: { major: 0, minor: 88, patch: 0 },
  Version: 34,
  osVersion: '18.0',
  initialAppState: 'active',
  isTesting: true,
};

const GRANTED = { granted: true, status: 'granted' };
const PERMITTED = { getPermissionsAsync: async () => GRANTED, requestPermissionsAsync: async () => GRANTED };

/** A native module with some answers. All its other functions return nothing. */
const moduleWith = (answers: Answers = {}): object =>
  new Proxy(answers, {
    get: (known, name) => {
      if (name in known || name === 'then') return known[String(name)];
      if (name === 'getConstants') return () => CONSTANTS;
      return String(name).endsWith('Async') ? async () => null : () => undefined;
    },
  });

const createStore = (texts: Map<string, string>) => {
  return {
    multiGet: (keys: string[], done: (error: null, pairs: unknown[]) => void) =>
      done(
        null,
        keys.map((key) => [key, texts.get(key) ?? null]),
      ),
    multiSet: (pairs: [string, string][], done: (error: null) => void) => {
      for (const [key, text] of pairs) texts.set(key, text);
      done(null);
    },
    multiRemove: (keys: string[], done: (error: null) => void) => {
      for (const key of keys) texts.delete(key);
      done(null);
    },
  };
};

/** The credential store, whose entry is a pair of texts. */
const createKeychain = (texts: Map<string, string>) => ({
  getGenericPasswordForOptions: async () => JSON.parse(texts.get('keychain') ?? 'false'),
  setGenericPasswordForOptions: async (_options: unknown, username: string, password: string) =>
    void texts.set('keychain', JSON.stringify({ username, password })),
});

type Listener = (...details: unknown[]) => void;

/** What native modules and shared objects have in common: they send events to the app. */
class Emitter {
  readonly listeners = new Map<string, Set<Listener>>();
  addListener(event: string, listener: Listener) {
    this.listeners.set(event, (this.listeners.get(event) ?? new Set()).add(listener));
    return { remove: () => this.removeListener(event, listener) };
  }
  removeListener(event: string, listener: Listener) {
    this.listeners.get(event)?.delete(listener);
  }
  removeAllListeners(event: string) {
    this.listeners.delete(event);
  }
  emit(event: string, ...details: unknown[]) {
    for (const listener of this.listeners.get(event) ?? []) listener(...details);
  }
  listenerCount(event: string) {
    return this.listeners.get(event)?.size ?? 0;
  }
}

/** An object made by a native module, such as a player. Its functions do nothing. */
class SharedThing extends Emitter {
  play() {}
  pause() {}
  replace() {}
  async replaceAsync() {}
  release() {}
}

/** An empty file, or a folder. */
export class Place {
  size = 0;
  constructor(readonly uri: string) {}
  validatePath() {}
  bytes = async () => new Uint8Array();
  copy = async (_to: Place): Promise<void> => {};
}

/** A search in an empty photo library. */
export class EmptyQuery {
  eq = () => this;
  orderBy = () => this;
  offset = () => this;
  limit = () => this;
  exeForMetadata = async (): Promise<object[]> => [];
}

/** Native modules that the app's build doesn't contain. The app must see that they are missing. */
const MISSING = /ExpoContacts|Updates|DevLauncher|DevMenu|ExpoGo|ExpoObserve|ExpoAppMetrics|FeatureFlags/;

/**
 * The phone's native modules. Without `providers` those of outside services are missing, as in a build without them.
 */
const createModules = (
  os: Platform,
  clock: ReturnType<typeof createClock>,
  texts: Map<string, string>,
  own: Record<string, Answers>,
  providers?: Record<string, Answers>,
) => {
  const store = createStore(texts);
  const isMissing = (name: string) => MISSING.test(name) || (!providers && OF_PROVIDERS.test(name));
  // Animations end at once, so that closed pages are gone. Without this function they are started one by one.
  const animations = moduleWith({
    queueAndExecuteBatchedOperations: undefined,
    startAnimatingNode: (_id: number, _node: number, _config: object, end: (result: object) => void) =>
      clock.after(() => end({ finished: true })),
  });
  const core: Record<string, object> = {
    NativeAnimatedModule: animations,
    NativeAnimatedTurboModule: animations,
    NativeMicrotasksCxx: moduleWith({ queueMicrotask: clock.microtask }),
    NativePerformanceCxx: moduleWith({ now: () => performance.now() }),
    PlatformLocalStorage: moduleWith(store),
    RNKeychainManager: moduleWith(createKeychain(texts)),
    IntentAndroid: moduleWith({ getInitialURL: async () => null, ...own.IntentAndroid }),
    LinkingManager: moduleWith({ getInitialURL: async () => null }),
  };
  const expo: Record<string, Answers> = {
    ExpoCrypto: { getRandomValues: webcrypto.getRandomValues.bind(webcrypto), randomUUID },
    ExpoApplication: { androidId: 'phone', getIosIdForVendorAsync: async () => 'phone' },
    ExponentConstants: { manifest: '{}', executionEnvironment: 'standalone' },
    ExpoNotificationPermissionsModule: PERMITTED,
    ExpoPushTokenManager: {
      getDevicePushTokenAsync: async () => `token-of-${os === 'ios' ? 'apple' : 'firebase'}`,
    },
    ExpoMediaLibraryNext: { ...PERMITTED, Query: EmptyQuery },
    FileSystem: {
      cacheDirectory: 'file:///cache/',
      FileSystemFile: Place,
      FileSystemDirectory: Place,
      downloadFileAsync: async (_address: string, { uri }: Place) => uri,
    },
    ExpoNavigationBar: { setStyle: async () => {}, setHidden: async () => {} },
    ExpoClipboard: { getStringAsync: async () => '', setStringAsync: async () => true },
    ...providers,
  };
  const made: Record<string, object> = {};
  /** An Expo module. Names with a capital are classes that it contains. */
  const expoModule = (name: string): object =>
    new Proxy(Object.assign(new Emitter(), expo[name], own[name]), {
      get: (known, key) => {
        if (key in known || key === 'then' || key === 'ViewPrototypes') return known[key as keyof Emitter];
        if (/^[A-Z]/.test(String(key))) return SharedThing;
        return String(key).endsWith('Async') ? async () => null : () => undefined;
      },
    });
  return {
    core: (name: string) =>
      isMissing(name) || /^Expo[A-Z]/.test(name)
        ? null
        : (core[name] ?? moduleWith({ ...providers?.[name], ...own[name] })),
    expo: new Proxy(made, {
      has: (_known, name) => !isMissing(String(name)),
      get: (known, name) => {
        if (typeof name !== 'string' || isMissing(name)) return undefined;
        known[name] ??= expoModule(name);
        return known[name];
      },
    }),
  };
};

interface AppRegistry {
  runApplication(name: string, params: object): void;
}

export type Device = ReturnType<typeof createDevice>;

/** After so many rounds a page counts as never settling. */
const MOST_ROUNDS = 200;

/** An error's message, and where it was thrown. */
const summaryOf = (error: unknown): string =>
  String(error instanceof Object && 'stack' in error ? error.stack : error)
    .split('\n')
    .slice(0, 5)
    .join('\n');

/**
 * A phone on which no app runs yet. `settings` are those of the app's build, `answers` what some of its native modules
 * return, and `stored` the texts that an earlier start has left.
 */
export const createDevice = (
  os: Platform,
  settings: Record<string, string>,
  {
    hasProviders = false,
    refusesTracking = false,
    answers = {} as Record<string, Answers>,
    stored = new Map<string, string>(),
  } = {},
) => {
  const errors: string[] = [];
  const events: string[] = [];
  const onError = (error: unknown) => {
    // Ignored: React Native reports missing feature flags here, and uses its defaults.
    if (!String(error).includes('feature flag')) errors.push(summaryOf(error));
  };
  const { ui, ...screen } = createScreen();
  const clock = createClock(onError);
  const line = createLine();
  const modules = createModules(
    os,
    clock,
    stored,
    answers,
    hasProviders ? providerAnswers(events, { refusesTracking }) : undefined,
  );
  let restarts = 0;
  const tracker = { onUnhandled: (_id: number, _reason: unknown): void => {} };
  const callables: Record<string, () => AppRegistry> = {};
  const globals: Record<string, unknown> = {
    ...clock.globals,
    console,
    performance,
    TextEncoder,
    atob,
    btoa,
    // Tells React Native to use the engine's promises, as on a phone. So a rejection that nobody handles is noticed.
    HermesInternal: {
      hasPromise: () => true,
      enablePromiseRejectionTracker: (options: object) => Object.assign(tracker, options),
    },
    tevrinSettings: settings,
    nativeFabricUIManager: moduleWith(ui),
    nativeLoggingHook: (message: string, level: number) => {
      if (level > 2) onError(message);
    },
    RN$handleException: (error: unknown) => {
      onError(error);
      return true;
    },
    __turboModuleProxy: modules.core,
    nativeModuleProxy: new Proxy({}, { get: (_none, name) => modules.core(String(name)) ?? undefined }),
    RN$Bridgeless: true,
    RN$registerCallableModule: (name: string, get: (typeof callables)[string]) => {
      callables[name] = get;
    },
    RN$LegacyInterop_UIManager_getConstants: () => ({}),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({}),
    expo: {
      modules: modules.expo,
      EventEmitter: Emitter,
      NativeModule: Emitter,
      SharedObject: Emitter,
      SharedRef: Emitter,
      getViewConfig: () => ({ validAttributes: { source: true }, directEventTypes: {} }),
      uuidv4: randomUUID,
      reloadAppAsync: async () => {
        restarts += 1;
      },
    },
  };
  for (const name of ['global', 'globalThis', 'self', 'window']) globals[name] = globals;
  return {
    globals,
    ...screen,
    /** Errors that the app has thrown or reported. */
    errors,
    /** Events sent to the analytics services. */
    events,
    /** Starts the app, as a tap on its icon does. */
    start() {
      // React Native has replaced these globals by its own, which need a real phone. Put back those that work here.
      for (const [name, value] of Object.entries(line.globals))
        Object.defineProperty(globals, name, { value, configurable: true, writable: true });
      process.on('unhandledRejection', onError);
      this.openScreen();
    },
    /** Closes the app's screen. The program lives on. */
    closeScreen: () => (globals.RN$stopSurface as (rootTag: number) => void)(1),
    /** Opens a screen for the program, the first one or another. */
    openScreen: () => callables.AppRegistry?.().runApplication('main', { rootTag: 1, initialProps: {} }),
    /** Sends an event of a native module to the app. */
    emit: (module: string, event: string, details: object) =>
      (modules.expo[module] as Emitter).emit(event, details),
    /** Tells the app of a promise that has failed and that nobody handles, as the phones' engine does. */
    tellUnhandled: (reason: unknown) => tracker.onUnhandled(1, reason),
    /** The texts that the app has stored, by key. */
    stored,
    /** How often the app has asked to be restarted. */
    restarts: () => restarts,
    /** Waits until the app has got all replies and drawn them. */
    async settle() {
      for (let round = 0; round < MOST_ROUNDS; round += 1) {
        const sent = line.sent();
        await setTimeout();
        await line.answered();
        await setTimeout();
        if (!clock.isDrawing() && line.sent() === sent) return;
      }
      onError('asks or draws without end');
    },
    stop() {
      clock.stop();
      line.cut();
      process.off('unhandledRejection', onError);
    },
  };
};
