import { now } from '@/platform/clock';
import { credentialStore } from '@/platform/credentialStore';
import { keyValueStore } from '@/platform/keyValueStore';
import { remoteConfig } from '@/platform/remoteConfig';
import { SECOND } from '@/tools/durations';
import { createQueue } from '@/tools/oneAtATime';
import { AppStatusManager } from './AppStatusManager';
import { StorageKeys } from './storageKeys';
import type { UserType } from './types';

/** What a returning user is logged in with: the name used to log in, and the token that the server gave for it. */
export interface SavedLogin {
  loginId?: string;
  loginToken?: string;
  /** The addresses before it, the latest first. The server may still know the account by one of them. */
  formerIds?: string[];
}

/** What the phone's secure store holds: the saved login of each role. */
type LoginKeyEntry = Partial<Record<UserType, SavedLogin>>;

/** Keys whose values are also kept in memory, so that pages can read them without waiting. */
const cacheKey = [
  'STUDENT_ADDRESS_INFO',
  StorageKeys.studentLevel,
  StorageKeys.profileProgress,
  'autoFilter',
  'StudentFilter',
] as const;

const REMOTE_CONFIG_KEY = 'defaultFirebaseConfig';

const builtInConfig = {
  student_home_poster_label: '立即尋找導師',
  student_home_subject_all_revamp: false,
  show_bind_card_advice_popup: false,
  simpified_select_tutor_path: false,
  show_chatroom_illustration: true,
  show_chatroom_illustration_tutor: true,
  show_new_student_case_application: false,
  show_new_apply_case_success_reminder: false,
  new_login_version_1: false,
};

type RemoteConfig = typeof builtInConfig;

let cache: Record<string, unknown> = {};
/** Resolves when the cached keys have been read. */
let cacheLoad: Promise<void> = Promise.resolve();
let config: RemoteConfig = builtInConfig;
const inTurn = createQueue();

const isCached = (key: string): boolean => (cacheKey as readonly string[]).includes(key);

/** Values are stored as JSON. A text that isn't JSON is returned as it is. */
const parse = (text: string | null): unknown => {
  if (text === null) return null;
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
};

/** The saved logins, once they have been read or written. */
let loginKeyEntry: LoginKeyEntry | undefined;

/** Repeats what fails: a phone's secure store can be out of order for a moment. */
const insist = async <Result>(work: () => Promise<Result>, repeats = 2): Promise<Result> => {
  try {
    return await work();
  } catch (error) {
    if (repeats === 0) throw error;
    await new Promise((resolve) => setTimeout(resolve, SECOND / 2));
    return insist(work, repeats - 1);
  }
};

const readLoginKeyEntry = async (): Promise<LoginKeyEntry> => {
  try {
    loginKeyEntry ??= await insist(credentialStore.read);
    return loginKeyEntry;
  } catch {
    // Android can lose the store's key for good. The user must still be able to log in again.
    return {};
  }
};

const writeLoginKeyEntry = (entry: LoginKeyEntry): Promise<void> => {
  loginKeyEntry = entry;
  return insist(() => credentialStore.write(entry));
};

/** Takes only those remote values whose keys this build knows, and gives each the type of its default. */
const knownValues = (values: Record<string, unknown>): Partial<RemoteConfig> =>
  Object.fromEntries(
    Object.entries(builtInConfig).flatMap(([key, preset]) => {
      const value = values[key];
      if (value === undefined || value === null) return [];
      return [[key, typeof preset === 'boolean' ? value === true || value === 'true' : String(value)]];
    }),
  );

const loadAnonymousId = async () => {
  let id = await AsyncStorageManager.get<string>('anonymous_id');
  if (!id) {
    id = `${now()}${1 + Math.floor(Math.random() * 9)}`;
    await AsyncStorageManager.save('anonymous_id', id);
  }
  AppStatusManager.setAnonymousID(String(id));
  // Setting the id also tells analytics, which use the anonymous id while nobody is logged in.
  AppStatusManager.setId(AppStatusManager.getId());
};

const loadRemoteConfig = async () => {
  const saved = await AsyncStorageManager.get<Partial<RemoteConfig>>(REMOTE_CONFIG_KEY);
  config = { ...builtInConfig, ...knownValues(saved ?? {}) };
  const fetched = knownValues(await remoteConfig.fetch());
  if (Object.keys(fetched).length === 0) return;
  config = { ...config, ...fetched };
  await AsyncStorageManager.save(REMOTE_CONFIG_KEY, config);
};

const loadCache = async () => {
  cache = { ...(await AsyncStorageManager.multiGet(cacheKey, true)), ...cache };
};

/** What the app stores on the phone: values by key, the saved login of each role, and the remote configuration. */
export const AsyncStorageManager = {
  async get<Value>(key: string, preset?: Value): Promise<Value | null | undefined> {
    if (isCached(key)) {
      await cacheLoad;
      return cache[key] as Value | undefined;
    }
    const text = await keyValueStore.get(key);
    const value = parse(text) as Value | null;
    return value === null && text !== null && preset !== undefined ? preset : value;
  },
  getCache: <Value>(key: (typeof cacheKey)[number]): Value | undefined => cache[key] as Value | undefined,

  async multiGet(keys: readonly string[], force = false): Promise<Record<string, unknown>> {
    if (!force) return AsyncStorageManager.multiGetCache(keys);
    try {
      const texts = await keyValueStore.getMany(keys);
      return Object.fromEntries(Object.entries(texts).map(([key, text]) => [key, parse(text)]));
    } catch (error) {
      console.warn('Stored values could not be read', error);
      return {};
    }
  },
  multiGetCache: (keys: readonly string[]): Record<string, unknown> =>
    Object.fromEntries(keys.map((key) => [key, cache[key]])),

  async save(key: string, value: unknown): Promise<void> {
    if (value === null || value === undefined) return AsyncStorageManager.delete(key);
    if (isCached(key)) cache[key] = value;
    await keyValueStore.set(key, JSON.stringify(value));
  },
  async delete(key: string): Promise<void> {
    if (isCached(key)) cache[key] = undefined;
    await keyValueStore.remove(key);
  },

  /** Saves the login of the current role. The other role's stays. */
  async saveLoginKey(login: SavedLogin): Promise<void> {
    const role = AppStatusManager.getUserType();
    if (!role) return;
    await inTurn(async () => writeLoginKeyEntry({ ...(await readLoginKeyEntry()), [role]: login })).catch(
      (error: unknown) => console.warn('The login could not be saved', error),
    );
  },
  /** An iPhone keeps the logins when the app is deleted. They are no longer good after a new installation. */
  forgetLoginKeys: (): Promise<void> =>
    inTurn(() => writeLoginKeyEntry({})).catch((error: unknown) =>
      console.warn('Old logins could not be deleted', error),
    ),
  getUserLoginKey: async (role: UserType | null): Promise<SavedLogin> =>
    (role && (await inTurn(readLoginKeyEntry))[role]) || {},
  async isLoginTokenExist(role: UserType): Promise<boolean> {
    const { loginId, loginToken } = await AsyncStorageManager.getUserLoginKey(role);
    return Boolean(loginId && loginToken);
  },

  getFirebaseConfig: <Key extends keyof RemoteConfig>(key: Key): RemoteConfig[Key] => config[key],

  /** Loads the stored data when the app starts. */
  loadAppData(): void {
    cacheLoad = loadCache();
    for (const load of [loadAnonymousId, loadRemoteConfig])
      load().catch((error: unknown) => console.warn('A part of the stored data could not be loaded', error));
  },
};
