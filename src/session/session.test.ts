/*
 * Runs the session modules against a phone storage and a remote configuration held in memory, and
 * checks what survives a restart, a change of user or role, and a failing store. A restart is
 * played by loading the modules anew: their own state is lost, while the stored texts stay, as on
 * a phone. Tests therefore fill the storage first, start the app, act through the managers, and
 * then look either at what these return or at the raw stored text. Several tests deliberately
 * leave a promise pending while the user or role changes, so adding an await there would take away
 * what they check.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';

/** What is stored on the phone, by key. Tests fill it before the app starts. */
const stored = new Map<string, string>();
/**
 * The mocked fetch hands out this same object each time, so tests change its fields in place.
 */
const remote: Record<string, unknown> = {};
/** How often the store of the logins still fails. */
const failures = { get: 0, set: 0 };

/**
 * Counts down with each failing call: 2 means that two calls throw and the third works. Infinity
 * minus 1 is still Infinity, so that value fails for good. Other keys are untouched.
 */
const useStore = (use: keyof typeof failures, key: string) => {
  if (key !== 'secure.login' || failures[use] === 0) return;
  failures[use] -= 1;
  throw new Error('The store is out of order');
};

// Vitest moves these mocks above the imports, so the factories may use `stored` and `remote` only
// inside functions that run later.
vi.mock('@/platform/keyValueStore', () => ({
  keyValueStore: {
    get: async (key: string) => {
      useStore('get', key);
      return stored.get(key) ?? null;
    },
    // Reads several keys without passing `useStore`, so the counters in `failures` have no effect
    // here.
    getMany: async (keys: string[]) => Object.fromEntries(keys.map((key) => [key, stored.get(key) ?? null])),
    set: async (key: string, text: string) => {
      useStore('set', key);
      stored.set(key, text);
    },
    remove: async (key: string) => void stored.delete(key),
  },
}));
vi.mock('@/platform/remoteConfig', () => ({ remoteConfig: { fetch: async () => remote } }));

// Imported here so that compiling it takes no test's time.
await import('./SearchCaseManager');

/**
 * Begins a start without waiting for the stored values to be read. Since all imports follow the
 * reset, the three managers share one new set of modules, and a test that later imports drafts or
 * ownValues gets the same AppStatusManager.
 */
const open = async () => {
  vi.resetModules();
  const { AsyncStorageManager } = await import('./AsyncStorageManager');
  const { AppStatusManager } = await import('./AppStatusManager');
  const { SearchCaseManager } = await import('./SearchCaseManager');
  AsyncStorageManager.loadAppData();
  return { AsyncStorageManager, AppStatusManager, SearchCaseManager };
};

/**
 * Begins a start and lets it settle: setImmediate runs after the pending promise callbacks, and
 * the mocked storage needs nothing slower than those.
 */
const start = async () => {
  const app = await open();
  await new Promise((resolve) => setImmediate(resolve));
  return app;
};

// Modules of every start reach these same objects through the mocks, so they are emptied in place
// rather than replaced.
beforeEach(() => {
  stored.clear();
  Object.assign(failures, { get: 0, set: 0 });
  for (const key of Object.keys(remote)) delete remote[key];
});

describe('what outlives the process', () => {
  it('reads back what was saved, and forgets null', async () => {
    const { AsyncStorageManager: store } = await start();
    // Written past the manager, to show that a text that can't be parsed comes back as it is.
    stored.set('plain', 'no json');
    await store.save('list', [1, 2]);
    await store.save('autoFilter', { price: 1 });
    expect([await store.get('plain'), await store.get('list'), await store.get('never', 'preset')]).toEqual([
      'no json',
      [1, 2],
      null,
    ]);
    expect(store.getCache('autoFilter')).toEqual({ price: 1 });
    // Saving null removes the key itself; no text "null" stays behind.
    await store.save('autoFilter', null);
    expect(store.getCache('autoFilter')).toBeUndefined();
    expect(stored.has('autoFilter')).toBe(false);
  });

  it('is whole from the first moment, and stays forgotten when it is forgotten then', async () => {
    for (const key of ['autoFilter', 'StudentFilter']) stored.set(key, '{"price":1}');
    const { AsyncStorageManager: store } = await open();
    // Loading is still under way here. The old text that it may already have read must not bring
    // the filter back after this call.
    store.save('StudentFilter', null);
    expect(await store.get('autoFilter')).toEqual({ price: 1 });
    expect(await store.get('StudentFilter')).toBeUndefined();
  });

  it("is none of what was written under a deleted account, also when the next user's draft is stored", async () => {
    stored.set('DRAFTS', '[["1001 rating","good"],["1002 rating","fine"]]');
    stored.set('STUDENT_ADDRESS_INFO', '{"DetailAddress":"Flat 3A","SID":1001}');
    await start();
    const { deleteDraftsOf, draftKey, drafts } = await import('./drafts');
    drafts.keep(draftKey(1001, 'message'), 'hello');
    await deleteDraftsOf(1001);
    // Storing one draft writes the whole list again. Had the deletion changed only the stored
    // text, the drafts of 1001 would return with this call.
    drafts.keep(draftKey(10011, 'message'), 'hi');
    expect(stored.has('STUDENT_ADDRESS_INFO')).toBe(false);
    expect(stored.get('DRAFTS')).toBe('[["1002 rating","fine"],["10011 message","hi"]]');
  });

  it("keeps each role's login apart, also when both are saved at once", async () => {
    const { AsyncStorageManager: store, AppStatusManager: status } = await start();
    status.setUserType('TUTOR');
    // Not awaited, so the role changes while this save is pending. It must still land under TUTOR,
    // the role at the call, and neither save may overwrite the other's half of the common record.
    const tutor = store.saveLoginKey({ loginId: 't', loginToken: '1' });
    status.setUserType('STUDENT');
    const student = store.saveLoginKey({ loginId: 's', loginToken: '2' });
    expect(await store.getUserLoginKey('STUDENT')).toEqual({ loginId: 's', loginToken: '2' });
    await Promise.all([tutor, student]);
    expect(await store.getUserLoginKey('TUTOR')).toEqual({ loginId: 't', loginToken: '1' });
    // An empty login clears the current role's half, here the student's, and leaves the tutor's.
    await store.saveLoginKey({});
    expect(await store.getUserLoginKey('STUDENT')).toEqual({});
    expect(await store.getUserLoginKey('TUTOR')).toEqual({ loginId: 't', loginToken: '1' });
  });

  describe('in the store of the logins, which can fail', () => {
    const tutor = { loginId: 't', loginToken: '1' };
    const student = { loginId: 's', loginToken: '2' };
    const startAs = async (role: 'TUTOR' | 'STUDENT') => {
      const { AsyncStorageManager: store, AppStatusManager: status } = await start();
      status.setUserType(role);
      return store;
    };
    beforeEach(() => {
      stored.set('secure.login', JSON.stringify({ TUTOR: tutor }));
      // Only setTimeout is faked, so that retries can be hurried along; `start` needs the real
      // setImmediate.
      vi.useFakeTimers({ toFake: ['setTimeout'] });
      vi.spyOn(console, 'warn').mockImplementation(() => {});
    });
    afterEach(() => vi.useRealTimers());
    // Moves the fake clock on and then looks once: a settled promise wins the race as it stands
    // first, a pending one loses to the text. With 0 seconds it shows that an answer comes without
    // waiting for a retry.
    const within = async <Result>(seconds: number, work: Promise<Result>) => {
      await vi.advanceTimersByTimeAsync(1000 * seconds);
      return Promise.race([work, 'still waiting']);
    };

    it('outlives a moment of failure, and is needed no more once it is known', async () => {
      const store = await startAs('STUDENT');
      failures.get = 2;
      expect(await within(1, store.getUserLoginKey('TUTOR'))).toEqual(tutor);
      // From here on the logins can't be read. The tutor's half can survive the student's save
      // only because the earlier read is remembered.
      Object.assign(failures, { get: Number.POSITIVE_INFINITY, set: 2 });
      await within(1, store.saveLoginKey(student));
      expect(JSON.parse(stored.get('secure.login') ?? '')).toEqual({ TUTOR: tutor, STUDENT: student });
      // Reading still fails for good, so both answers below come from memory, whatever became of
      // this write.
      failures.set = 3;
      await within(1, store.saveLoginKey({}));
      expect(await within(0, store.getUserLoginKey('STUDENT'))).toEqual({});
      expect(await within(0, store.getUserLoginKey('TUTOR'))).toEqual(tutor);
    });

    it('is found when it works again, and can be written anew if it can never be read again', async () => {
      const store = await startAs('TUTOR');
      // Three failures use up one read, which then gives an empty login. That answer must not be
      // remembered: the next read finds the tutor's login at once.
      failures.get = 3;
      expect(await within(1, store.getUserLoginKey('TUTOR'))).toEqual({});
      expect(await within(0, store.getUserLoginKey('TUTOR'))).toEqual(tutor);
      // A new start, which has forgotten the login read above. As the record stays unreadable, the
      // student's login replaces it whole, and the tutor's is lost.
      const later = await startAs('STUDENT');
      failures.get = Number.POSITIVE_INFINITY;
      await within(1, later.saveLoginKey(student));
      expect(JSON.parse(stored.get('secure.login') ?? '')).toEqual({ STUDENT: student });
    });
  });

  it('keeps all addresses by which the server may know the account, since a mistyped one is soon changed again', async () => {
    const { AsyncStorageManager: store, AppStatusManager: status } = await start();
    const { noteNewEmail } = await import('./newEmail');
    status.setUserType('STUDENT');
    await store.saveLoginKey({ loginId: 'old@a.hk', loginToken: '1' });
    // One after the other, since each call builds on the login that the last one saved. The former
    // ids become [old], [typo, old], [new, old] and [typo, old]: the address in use is taken out,
    // and the one just left goes to the front.
    for (const email of ['typo@a.hk', 'new@a.hk', 'typo@a.hk', 'new@a.hk']) await noteNewEmail(email);
    expect(await store.getUserLoginKey('STUDENT')).toEqual({
      loginId: 'new@a.hk',
      loginToken: '1',
      formerIds: ['typo@a.hk', 'old@a.hk'],
    });
  });

  it('follows the remote configuration, a value turned off included, through any number of starts', async () => {
    Object.assign(remote, { show_chatroom_illustration: 'false', show_new_student_case_application: true });
    const read = ({ AsyncStorageManager: store }: Awaited<ReturnType<typeof start>>) => [
      store.getFirebaseConfig('show_chatroom_illustration'),
      store.getFirebaseConfig('show_new_student_case_application'),
      store.getFirebaseConfig('show_chatroom_illustration_tutor'),
    ];
    expect(read(await start())).toEqual([false, true, true]);
    // With nothing fetched any more, the second start must rely on what the first stored. The
    // third shows that the empty answer didn't overwrite it.
    for (const key of Object.keys(remote)) delete remote[key];
    expect(read(await start())).toEqual([false, true, true]);
    expect(read(await start())).toEqual([false, true, true]);
  });

  it('loses no favourite to quick taps, nor to a logout right after them', async () => {
    const { AppStatusManager: status, SearchCaseManager: search } = await start();
    status.setId(1001);
    // None is awaited, so each tap must build on the list in memory: [1], [1, 2], [2], [2, 3]. The
    // logout comes before the writes are done, yet they belong under the id that was set at the
    // taps.
    const taps = [search.addTutor(1), search.addTutor(2), search.deleteTutor(1), search.addTutor(3)];
    expect(status.getFavouriteTutor()).toEqual([2, 3]);
    status.setId(null);
    await Promise.all(taps);
    expect(JSON.parse(stored.get('favouriteTutor 1001') ?? '')).toEqual([2, 3]);
    expect(stored.has('favouriteTutor')).toBe(false);
    expect(search.getTutorList()).toEqual([2, 3]);
  });

  it('takes the tutors whom a guest marked over into the first request, but not those of another user', async () => {
    const { AppStatusManager: status, SearchCaseManager: search } = await start();
    status.followId(search.loadFavourites);
    await search.addTutor(1);
    status.setId(1001);
    await search.addTutor(2);
    // Setting the same id again must not cost the user the list.
    status.setId(1001);
    expect(search.getTutorList()).toEqual([1, 2]);
    // Nothing is awaited before the next check, so the list has to be empty as soon as the id
    // changes.
    status.setId(null);
    expect(search.getTutorList()).toEqual([]);
  });

  it('keeps the tutors whom a guest marked for the next student, also if a tutor logs in before', async () => {
    stored.set('favouriteTutor', '[2001]');
    const { AppStatusManager: status, SearchCaseManager: search } = await start();
    const favouritesOf = async (role: 'TUTOR' | 'STUDENT', id: number | null) => {
      status.setUserType(role);
      status.setId(id);
      await search.loadFavourites();
      return status.getFavouriteTutor();
    };
    // The tutor neither sees the guest's list nor uses it up, as the guest's read after it proves.
    // The first student takes it over, so the second finds nothing.
    expect(await favouritesOf('TUTOR', 2005)).toEqual([]);
    expect(await favouritesOf('TUTOR', null)).toEqual([2001]);
    expect(await favouritesOf('STUDENT', 1001)).toEqual([2001]);
    expect(await favouritesOf('STUDENT', 1002)).toEqual([]);
  });
});

it('keeps what each user chose apart; what a guest chose goes to whoever logs in next, unless chosen anew', async () => {
  const { AppStatusManager } = await start();
  const { ownValues } = await import('./ownValues');
  const readAs = (id: number | null, key: string) => {
    AppStatusManager.setId(id);
    return ownValues.get(key);
  };
  await ownValues.save('order', 'guest');
  // The order matters: the read as user 1 moves the guest's value to that user, which leaves none
  // for user 2.
  expect([await readAs(1, 'order'), await readAs(2, 'order')]).toEqual(['guest', null]);
  // Called only to become a guest again; the value read is of no interest.
  await readAs(null, 'level');
  await ownValues.save('level', 'F4');
  AppStatusManager.setId(2);
  // Saving under an id also deletes the guest's "F4". Otherwise user 1 would inherit it at the
  // read below.
  await ownValues.save('level', 'P5');
  expect([await readAs(2, 'level'), await readAs(1, 'level'), await readAs(null, 'level')]).toEqual([
    'P5',
    null,
    null,
  ]);
});

describe('settings for each role', () => {
  it('knows a filter without a choice from one that lacks fields', async () => {
    const { AppStatusManager: status, SearchCaseManager: search } = await start();
    for (const role of ['TUTOR', 'STUDENT'] as const) {
      status.setUserType(role);
      expect(search.filterIsNull()).toBe(true);
      search.setFilter({ ...search.nullFilter(), subject: ['math'] });
      expect(search.filterIsNull()).toBe(false);
    }
    status.setUserType('TUTOR');
    // Nothing is chosen in this filter or in the empty one below, yet neither counts as null. A
    // false from `filterIsNull` therefore doesn't prove that the user chose something.
    search.setFilter({ subject: [], location: [], year: [], examType: '' });
    expect(search.filterIsNull()).toBe(false);
    search.setFilter({});
    expect(search.filterIsNull()).toBe(false);
  });

  it('gives the half of the user in front', async () => {
    const { AppStatusManager: status } = await start();
    status.setInitPopupConfig({ student: { before: { mode: 1 }, after: { mode: 2 } } });
    status.setHighlightMessage({ student: [{ id: 'home' }, { id: 'createCase' }] });
    // Without a role there is no half to give, hence undefined; a tutor, for whom nothing was set,
    // gets an empty object instead.
    expect(status.getInitPopupConfig()).toBeUndefined();
    status.setUserType('TUTOR');
    expect(status.getInitPopupConfig()).toEqual({});
    expect(status.getHighlightMessage('home')).toBeUndefined();
    status.setUserType('STUDENT');
    expect(status.getInitPopupConfig()).toEqual({ mode: 1 });
    status.setIsLogin(true);
    expect(status.getInitPopupConfig()).toEqual({ mode: 2 });
    status.removeHighlightMessage('home');
    expect([status.getHighlightMessage('home'), status.getHighlightMessage('createCase')]).toEqual([
      undefined,
      { id: 'createCase' },
    ]);
  });
});
