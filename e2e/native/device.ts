import { randomUUID, webcrypto } from 'node:crypto';
import { WebSocket } from 'ws';

/**
 * The native side of a phone, as far as the app's program needs one to run: a place to draw, stores, permissions
 * and clocks. What the app asks beyond that gets an empty answer.
 */

type Answers = Record<string, unknown>;

const SCREEN = { width: 375, height: 812, scale: 2, fontScale: 1, densityDpi: 320 };

const CONSTANTS = {
  Dimensions: { window: SCREEN, screen: SCREEN, windowPhysicalPixels: SCREEN, screenPhysicalPixels: SCREEN },
  initialWindowMetrics: {
    insets: { top: 24, bottom: 0, left: 0, right: 0 },
    frame: { x: 0, y: 0, ...SCREEN },
  },
  reactNativeVersion: { major: 0, minor: 86, patch: 0 },
  Version: 34,
  osVersion: '18.0',
  initialAppState: 'active',
  isTesting: true,
};

const GRANTED = { granted: true, status: 'granted' };

/** A native module that knows some answers and has none for everything else. */
const moduleWith = (answers: Answers = {}): object =>
  new Proxy(answers, {
    get: (known, name) => {
      if (name in known || name === 'then') return known[String(name)];
      if (name === 'getConstants') return () => CONSTANTS;
      return String(name).endsWith('Async') ? async () => null : () => undefined;
    },
  });

const createStore = () => {
  const texts = new Map<string, string>();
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
    getValueWithKeyAsync: async (key: string) => texts.get(`secure.${key}`) ?? null,
    setValueWithKeyAsync: async (text: string, key: string) => void texts.set(`secure.${key}`, text),
  };
};

class Emitter {
  addListener() {
    return { remove() {} };
  }
  removeListener() {}
  removeAllListeners() {}
  emit() {}
  listenerCount() {
    return 0;
  }
}

/** Keeps the texts that are drawn; places and sizes are the whole screen's. */
const createScreen = () => {
  const texts: string[] = [];
  const draw = (node: object, props?: { text?: string } | null) => {
    if (props?.text) texts.push(props.text);
    return { ...node };
  };
  const whole = [0, 0, SCREEN.width, SCREEN.height] as const;
  const ui = {
    createNode: (_tag: number, _view: string, _root: number, props: object) => draw({}, props),
    cloneNode: draw,
    cloneNodeWithNewProps: draw,
    cloneNodeWithNewChildren: (node: object) => draw(node),
    cloneNodeWithNewChildrenAndProps: (node: object) => draw(node),
    appendChild: (parent: object) => parent,
    createChildSet: () => [],
    measure: (_node: object, done: (...place: number[]) => void) => done(...whole, 0, 0),
    measureInWindow: (_node: object, done: (...place: number[]) => void) => done(...whole),
    getBoundingClientRect: () => whole,
    unstable_getCurrentEventPriority: () => 32,
    unstable_DefaultEventPriority: 32,
    unstable_DiscreteEventPriority: 2,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 268_435_456,
  };
  return { texts, ui: moduleWith(ui) };
};

const scheduler = {
  unstable_scheduleCallback: (_priority: number, work: (isLate: boolean) => unknown) => {
    const task: { work: typeof work | null } = { work };
    const run = () => {
      const next = task.work?.(false);
      task.work = typeof next === 'function' ? (next as typeof work) : null;
      if (task.work) setImmediate(run);
    };
    setImmediate(run);
    return task;
  },
  unstable_cancelCallback: (task: { work: unknown }) => {
    task.work = null;
  },
  unstable_shouldYield: () => false,
  unstable_requestPaint: () => {},
  unstable_now: () => performance.now(),
  unstable_getCurrentPriorityLevel: () => 3,
  unstable_ImmediatePriority: 1,
  unstable_UserBlockingPriority: 2,
  unstable_NormalPriority: 3,
  unstable_LowPriority: 4,
  unstable_IdlePriority: 5,
};

/** Modules that only a development client has; the app must find that they are missing. */
const MISSING = /Updates|DevLauncher|DevMenu|ExpoGo|FeatureFlags/;

const createModules = () => {
  const store = createStore();
  const core: Record<string, object> = {
    NativeMicrotasksCxx: moduleWith({ queueMicrotask }),
    PlatformLocalStorage: moduleWith(store),
    IntentAndroid: moduleWith({ getInitialURL: async () => null }),
    LinkingManager: moduleWith({ getInitialURL: async () => null }),
  };
  const expo: Record<string, Answers> = {
    ExpoSecureStore: store,
    ExpoCrypto: { getRandomValues: webcrypto.getRandomValues.bind(webcrypto), randomUUID },
    ExpoApplication: { androidId: 'phone', getIosIdForVendorAsync: async () => 'phone' },
    ExponentConstants: { manifest: '{}', executionEnvironment: 'standalone' },
    ExpoNotificationPermissionsModule: {
      getPermissionsAsync: async () => GRANTED,
      requestPermissionsAsync: async () => GRANTED,
    },
    ExpoPushTokenManager: { getDevicePushTokenAsync: async () => 'push-token' },
  };
  const made: Record<string, object> = {};
  /** Classes that a module brings along begin with a capital. */
  const expoModule = (name: string): object =>
    new Proxy(Object.assign(new Emitter(), expo[name]), {
      get: (known, key) => {
        if (key in known || key === 'then' || key === 'ViewPrototypes') return known[key as keyof Emitter];
        if (/^[A-Z]/.test(String(key))) return class extends Emitter {};
        return String(key).endsWith('Async') ? async () => null : () => undefined;
      },
    });
  return {
    core: (name: string) =>
      MISSING.test(name) || /^Expo[A-Z]/.test(name) ? null : (core[name] ?? moduleWith()),
    expo: new Proxy(made, {
      has: (_known, name) => !MISSING.test(String(name)),
      get: (known, name) => {
        if (typeof name !== 'string' || MISSING.test(name)) return undefined;
        known[name] ??= expoModule(name);
        return known[name];
      },
    }),
  };
};

export interface Device {
  globals: Record<string, unknown>;
  /** Texts drawn so far. */
  texts: string[];
  /** What the app reported as an error. */
  errors: string[];
  /** Starts the app as the phone's home screen does. */
  start(): void;
}

/** A phone without an app yet; `settings` are those of the app's build. */
export const createDevice = (settings: Record<string, string>): Device => {
  const { texts, ui } = createScreen();
  const modules = createModules();
  const errors: string[] = [];
  const callables: Record<string, () => { runApplication(name: string, params: object): void }> = {};
  const globals: Record<string, unknown> = {
    console,
    performance,
    setTimeout,
    clearTimeout,
    setInterval,
    clearInterval,
    TextEncoder,
    requestAnimationFrame: (draw: (time: number) => void) => setTimeout(() => draw(performance.now()), 16),
    cancelAnimationFrame: clearTimeout,
    tevrinSettings: settings,
    nativeFabricUIManager: ui,
    nativeRuntimeScheduler: scheduler,
    nativeLoggingHook: (message: string, level: number) => {
      if (level > 2 && !message.includes('feature flag')) errors.push(message);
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
      getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
      uuidv4: randomUUID,
    },
  };
  for (const name of ['global', 'globalThis', 'self', 'window']) globals[name] = globals;
  return {
    globals,
    texts,
    errors,
    start() {
      // The app has put its own over these by now; here the machine's connections serve.
      for (const [name, value] of Object.entries({ fetch, WebSocket }))
        Object.defineProperty(globals, name, { value, configurable: true, writable: true });
      callables.AppRegistry?.().runApplication('main', { rootTag: 1, initialProps: {} });
    },
  };
};
