/*
 * Runs the built program of each platform inside a Node `vm` context whose globals belong to a
 * made-up device, and checks what it draws, stores, announces and asks of native modules. The
 * compiled program is shared by the tests of a platform, while a test gets its own local server
 * and, through `start`, a new device and context. Tests then act in two ways: through the handles
 * that the program leaves in its globals, or as the phone would, by presses and native events. As
 * effects arrive later, they let the device settle or poll before they compare. The builds must be
 * on disk beforehand, since they are only read here.
 */
import { createContext } from 'node:vm';
import { type LocalServer, startLocalServer } from '@local-server/server';
import { accountOf } from '@local-server/world';
import { afterEach, beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { CaseType } from '@/data/caseKinds';
import { StorageKeys } from '@/session/storageKeys';
import type { UserType } from '@/session/types';
import { midnightOf } from '@/tools/dates';
import { DAY } from '@/tools/durations';
import { SAMPLE_HOST, sampleProviders } from '../../scripts/native/sampleRelease';
import { openingsFor, visitors } from '../everyPage/openings';
import { VISITORS } from '../everyPage/pages';
import { prepareSamples } from '../everyPage/samples';
import { settingsFor } from '../support/phone';
import { createDevice, type Device, EmptyQuery, Place } from './device';
import type { Handles } from './entry';
import { developmentProgram, PLATFORMS, releasedProgram } from './programs';
import type { View } from './screen';

/**
 * `enter` and `openPage` log in with these. The tests of remembered logins use only the email
 * address, together with a token that they first write into the server's account.
 */
const ACCOUNTS = {
  STUDENT: { email: 'student@tevrin.example', password: 'tevrin123' },
  TUTOR: { email: 'tutor@tevrin.example', password: 'tevrin123' },
};

/**
 * Texts that no release may contain: the development handles, a made-up identity, a test card, the local server's
 * address and its passphrase.
 */
const OF_DEVELOPMENT = ['tevrinSettings', '-demo-user', '4242424242424242', 'localhost:3004', 'localphras'];

/** A picture that is drawn anew. Its new address tells how. */
const drawn = (uri: string) => ({
  // The address tells whether and how a picture was redrawn: `original` saved as JPEG becomes
  // `original as jpeg`, while a file that was passed on untouched keeps its plain address.
  renderAsync: async () => ({
    saveAsync: async ({ format }: { format: string }) => ({ uri: `${uri} as ${format}` }),
    release() {},
  }),
  release() {},
});

/** A picture that an iPhone may not read, since it isn't a `NamedPicture`. Texts are read anyway. */
const isMute = ({ kind, props }: View) =>
  props.role === 'img' &&
  kind !== 'RCTText' &&
  (props.collapsable !== false || props.accessible === undefined);

describe.each(PLATFORMS)('the program of an %s phone', (platform) => {
  let program: ReturnType<typeof developmentProgram>;
  let server: LocalServer;
  let device: Device;
  // Looked up at each call, because `start` replaces the device and its globals. The program's
  // globals show up on this object since it is the one that was made into the context.
  const app = () => device.globals.tevrin as Handles;

  // Needs the running server, whose port goes into the settings. `options` is spread last, so it
  // can add native answers or stored values and even override `hasProviders`. On return the
  // program has left its loading page without an error and has settled.
  const start = async (
    providers?: Record<string, string>,
    options: Parameters<typeof createDevice>[2] = {},
  ) => {
    // A test may start several programs in a row against the same server, so the former one is
    // stopped first. Before the very first start there is no device.
    device?.stop();
    const settings = { ...settingsFor(server.port), ...providers };
    device = createDevice(platform, settings, { hasProviders: Boolean(providers), ...options });
    // The compiled script is reused, but a new context gives its modules fresh state. What should
    // outlast a restart must therefore be handed over through `stored`.
    program.script.runInContext(createContext(device.globals));
    device.start();
    const isStarting = () => [undefined, 'LoadingPage'].includes(app().currentRoute());
    // An error ends the wait too. The next line then shows that error, where waiting for the route
    // alone would end in a timeout that explains nothing.
    await expect.poll(() => device.errors.length > 0 || !isStarting()).toBe(true);
    expect(device.errors).toEqual([]);
    await device.settle();
  };

  // Starts anew before logging in, so no page or error of an earlier program remains. A guest
  // passes no account, and the handle must then answer `false`.
  const enter = async (role: UserType, isLoggedIn: boolean) => {
    await start();
    expect(await app().enter(role, isLoggedIn ? ACCOUNTS[role] : undefined)).toBe(isLoggedIn);
  };

  /** Logs in and opens a page, named as in the table of all pages. */
  const openPage = async (visitor: 'student' | 'tutor', name: string) => {
    // Unlike `enter`, this doesn't start the program: the caller does so first, with the native
    // answers it needs.
    const { role } = visitors[visitor];
    await app().enter(role, ACCOUNTS[role]);
    const opening = openingsFor(visitor, prepareSamples(server)).find((page) => page.name === name);
    // An unknown name stops the test here, with a message that names it, instead of passing
    // `undefined` to the program.
    if (!opening) throw new Error(`A ${visitor} has no page ${name}`);
    app().open(opening);
    await device.settle();
  };

  beforeAll(() => {
    program = developmentProgram(platform);
  });
  // Port 0 lets the system choose a free port, so servers don't collide. `start` reads the chosen
  // port from `server.port`.
  beforeEach(async () => {
    server = await startLocalServer({ port: 0 });
  });
  // The device stops before the server, so that the program isn't left running against a server
  // that has gone. The device may be undefined if a test failed before its first start.
  afterEach(async () => {
    device?.stop();
    await server.stop();
  });

  it.each(VISITORS)(
    'opens every page for a %s, without any provider',
    { timeout: 180_000 },
    async (visitor) => {
      // Faults are collected rather than thrown at once, so that one run names all the pages that
      // fail.
      const faults: string[] = [];
      const { role, isGuest } = visitors[visitor];
      const openings = openingsFor(visitor, prepareSamples(server));
      await enter(role, !isGuest);
      for (const opening of openings) {
        // Compared with the count after opening: if it hasn't grown, the page drew nothing, even
        // when views of the page before are still there.
        const drawnBefore = device.drawnViews();
        app().open(opening);
        await device.settle();
        // The first reason that applies wins, and errors come first because a page that threw has
        // often drawn nothing either.
        const fault =
          device.errors[0] ||
          (device.drawnViews() === drawnBefore && 'drew nothing') ||
          (device.views().some(isMute) && 'shows a picture that isn’t a NamedPicture');
        if (!fault) continue;
        faults.push(`${opening.name}: ${fault}`);
        // After a fault the program starts again and logs in anew. Otherwise the same error would
        // still be in `device.errors` and be blamed on the pages that follow.
        await enter(role, !isGuest);
      }
      expect(faults.length, `\n${faults.join('\n\n')}\n`).toBe(0);
    },
  );

  it('takes its push, sign-in and card tokens from the providers that are set up, and tells them of events', async () => {
    await start(sampleProviders());
    expect(device.texts).toContain('我是導師');
    // The provider answers with the text `'false'` for the first setting, which must be stored as
    // a boolean. It doesn't mention the second, whose `true` must come from the program itself. If
    // nothing was stored, parsing the empty text throws and fails the test.
    expect(JSON.parse(device.stored.get('defaultFirebaseConfig') ?? '')).toMatchObject({
      show_chatroom_illustration: false,
      show_chatroom_illustration_tutor: true,
    });
    expect(server.world.pushTokens).toMatchObject([{ token: 'token-of-firebase', Platform: platform }]);
    for (const service of ['Google', 'Facebook', ...(platform === 'ios' ? ['Apple' as const] : [])] as const)
      expect(await app().signInWith(service)).toMatchObject({ token: `token-of-${service}` });
    // The provider nests `funding` inside `card`. The program lifts it beside the id and passes on
    // nothing else.
    expect(await app().createCardToken()).toEqual({ token: { id: 'token-of-Stripe', funding: 'Debit' } });
    // The name of 41 letters must reach Firebase cut to 40, as the list below expects.
    for (const name of ['C_Sample', 'C'.repeat(41)]) app().logEvent(name);
    app().logEvent('in_app_purchase', { price: 750 });
    // The name arrives as `C_Sample__a__b__`: the space and bracket together give two underscores,
    // and so does the hyphen alone. `Lang` must arrive as JSON text, since the made-up provider
    // joins the values and a plain object would read `[object Object]`.
    app().logEvent('C_Sample (a-b)', { Lang: { math: 'en' }, Time: [17, 18], Price: 250, isOn: true });
    await device.settle();
    expect(device.events).toContain('Facebook C_Sample');
    // Compares the whole list in order, so an additional or repeated Firebase event fails as well.
    expect(device.events.filter((event) => event.startsWith('Firebase'))).toEqual(
      ['C_Sample', 'C'.repeat(40), 'purchase HKD 750', 'C_Sample__a__b__ {"math":"en"} 17,18 250 true'].map(
        (event) => `Firebase ${event}`,
      ),
    );
    expect(device.errors).toEqual([]);
  });

  it('reports a promise that nobody handles', async () => {
    await start(sampleProviders());
    device.tellUnhandled('The list is missing');
    await expect.poll(() => device.events).toContain('Crashlytics The list is missing');
  });

  it('tells Facebook nothing of an iPhone’s user who refuses to be tracked, and still signs in with it', async () => {
    await start(sampleProviders(), { refusesTracking: true });
    // The tracking module answers with a refusal on both platforms, but only the iPhone's program
    // may heed it. The run for Android checks that nothing changes there.
    const isRefused = platform === 'ios';
    // After a refusal the token is taken from `FBAuthenticationToken`, otherwise from
    // `FBAccessToken`. The two made-up modules return different texts, which shows the one that
    // was asked.
    expect(await app().signInWith('Facebook')).toMatchObject({
      token: isRefused ? 'proof-of-Facebook' : 'token-of-Facebook',
    });
    app().logEvent('C_Sample');
    await device.settle();
    expect(device.events).toContain('Firebase C_Sample');
    expect(device.events.includes('Facebook C_Sample')).toBe(!isRefused);
    expect(device.errors).toEqual([]);
  });

  /** A tap on the notification of a case, as the phone reports it. */
  const tapOn = (ID: number, date = 1) => {
    // `param` is JSON text inside the data. The identifier depends on the ID alone, so
    // `tapOn(3102)` and `tapOn(3102, 2)` share `N3102` and differ only in their date.
    const data = { page: 'CaseInfo', param: `{"ID":${ID}}`, userType: 'TUTOR' };
    return { notification: { date, request: { identifier: `N${ID}`, content: { data } } } };
  };

  it('restarts when the system opens another screen for it, and follows a tap on a notification once', async () => {
    let last: object | null = tapOn(3101);
    // Reads `last` at each call, so assigning the variable changes what the phone answers from
    // then on.
    const answers = { ExpoNotificationsEmitter: { getLastNotificationResponse: () => last } };
    const startAgain = async (named: object | null) => {
      last = named;
      // The new program gets the stored values of the device before it, as after a normal end of
      // the app. `device.stored` is read before `start` replaces the device.
      await start(undefined, { answers, stored: device.stored });
      await device.settle();
      return app().currentRoute();
    };
    // Without an argument the phone goes on naming the same tap. With one, the tap happened while
    // the screen was closed.
    const reopen = async (whileClosed = last) => {
      device.closeScreen();
      await device.settle();
      last = whileClosed;
      device.openScreen();
      // The count belongs to one device, and `startAgain` makes a new one, so it is 1 after the
      // second reopening too.
      await expect.poll(device.restarts).toBe(1);
    };
    await start(undefined, { answers });
    await app().enter('TUTOR', ACCOUNTS.TUTOR);
    await reopen();
    // The tap on 3101 was already followed by the first program, so the restart must not leave it
    // behind for the next one.
    expect(await startAgain(null)).toBe('CaseList');
    await reopen(tapOn(3102));
    // The phone names no tap now, yet the page of the case opens: the tap that came while the
    // screen was closed has outlived the restart in the stored values.
    expect(await startAgain(null)).toBe('CaseInfo');
    // Android names the tap again when the user comes back after the system has ended the program.
    expect(await startAgain(tapOn(3102))).toBe('CaseList');
    // A newer notification can take the place of an earlier one, and has its identifier then.
    expect(await startAgain(tapOn(3102, 2))).toBe('CaseInfo');
  });

  it('follows a tap on a notification although notifications were allowed only later', async () => {
    const refuse = async () => ({ granted: false, status: 'denied' });
    const refused = { getPermissionsAsync: refuse, requestPermissionsAsync: refuse };
    await start(undefined, { answers: { ExpoNotificationPermissionsModule: refused } });
    await openPage('tutor', 'CaseList');
    // The tap arrives as an event in a running program whose questions about permission were
    // refused. Listening must therefore not depend on those answers.
    device.emit('ExpoNotificationsEmitter', 'onDidReceiveNotificationResponse', tapOn(3101));
    await expect.poll(app().currentRoute).toBe('CaseInfo');
  });

  it('keeps the user logged in who updates from a version that kept the same pair of logins', async () => {
    const account = accountOf(server.world, 2001, 'TUTOR');
    // The server must know the same device and token as the phone stores below, or the remembered
    // login would be turned down. If the account didn't exist, this would change nothing and the
    // last check would fail.
    Object.assign(account ?? {}, { UUID: 'phone', LoginToken: 'remembered' });
    // The keychain entry holds two logins as JSON: the tutor's in `username` and the student's in
    // `password`. `{}` stands for no login.
    const username = JSON.stringify({ loginId: ACCOUNTS.TUTOR.email, loginToken: 'remembered' });
    const stored = new Map([
      ['keychain', JSON.stringify({ username, password: '{}' })],
      [StorageKeys.deviceId, '"phone"'],
      [StorageKeys.userType, '"TUTOR"'],
    ]);
    await start(undefined, { stored });
    await expect.poll(app().currentRoute).toBe('CaseList');
  });

  it('finds logins alone: on an iPhone they are of an earlier installation, on Android all else was lost', async () => {
    const account = accountOf(server.world, 1001, 'STUDENT');
    Object.assign(account ?? {}, { UUID: 'phone', LoginToken: 'remembered' });
    const password = JSON.stringify({ loginId: ACCOUNTS.STUDENT.email, loginToken: 'remembered' });
    // Only the keychain is filled; the device id and the user type are absent. That is how the
    // program can tell this case from an ordinary start.
    await start(undefined, {
      stored: new Map([['keychain', JSON.stringify({ username: '{}', password })]]),
    });
    device.press('我是學生或家長');
    await expect
      .poll(app().currentRoute)
      .toBe(platform === 'ios' ? 'StudentLoginPage' : 'StudentSubjectHome');
    // The iPhone's program must also erase the old login, not just ignore it, while Android's
    // keeps it and logs in with it.
    const kept = platform === 'ios' ? '{}' : password;
    expect(JSON.parse(device.stored.get('keychain') ?? '')).toEqual({ username: '{}', password: kept });
  });

  it('offers an Android phone without Google’s services their repair at the tap', async () => {
    const repairs: boolean[] = [];
    const refuse = async () => Promise.reject(new Error('java.io.IOException: MISSING_INSTANCEID_SERVICE'));
    await start(sampleProviders(), {
      answers: {
        RNGoogleSignin: {
          playServicesAvailable: (offersRepair: boolean) => {
            repairs.push(offersRepair);
            return refuse();
          },
        },
        ExpoPushTokenManager: platform === 'android' ? { getDevicePushTokenAsync: refuse } : {},
      },
    });
    const token = app().getPushToken();
    // The module rejects, but the handle must resolve to an empty text, so that a phone without
    // these services can still go on.
    if (platform === 'android') await expect(token).resolves.toBe('');
    await app().enter('STUDENT');
    app().open({ onRoot: { name: 'StudentLoginPage' } });
    await device.settle();
    // Opening the login page must not bring up the repair yet; only the press below may, and just
    // once.
    expect(repairs).toEqual([]);
    device.press('以 Google 登入');
    await device.settle();
    expect(repairs).toEqual(platform === 'android' ? [true] : []);
  });

  it('draws pictures anew, and lets an iPhone cut videos', async () => {
    const asked: object[] = [];
    await start(undefined, {
      answers: {
        ExponentImagePicker: {
          launchImageLibraryAsync: async (options: object) => {
            asked.push(options);
            return { canceled: false, assets: [{ uri: 'original', mimeType: 'image/heic' }] };
          },
        },
        ExpoImageManipulator: { manipulate: drawn },
      },
    });
    const pick = (isVideo: boolean) =>
      app().mediaPicker.pickFromLibrary({ isVideo, allowsEditing: true, aspect: [1, 1] });
    expect(await pick(false)).toBe('original as jpeg');
    // The made-up picker names an image type here too, so it is `isVideo` that keeps the program
    // from redrawing the file.
    expect(await pick(true)).toBe('original');
    expect(asked[1]).toMatchObject({ videoExportPreset: 7 });
  });

  it('knows the photos and videos among files by their names too', async () => {
    const opened: string[] = [];
    /** The originals of the app's own copies. */
    const originals = new Map<string, string>();
    // On Android the result carries the address of the app's own copy, which differs from run to
    // run. Putting the original's address back lets both platforms share the same expectations,
    // also where ` as jpeg` follows.
    const original = (uri = '') => [...originals].reduce((text, [own, its]) => text.replace(own, its), uri);
    class SampleFile extends Place {
      /**
       * Called on the source with the target as argument, so the map leads from the copy to its
       * original.
       */
      copy = async ({ uri }: Place) => void originals.set(uri, this.uri);
      close() {}
      open() {
        opened.push(original(this.uri));
        return this;
      }
    }
    let chosen = {};
    await start(undefined, {
      answers: {
        FileSystem: { FileSystemFile: SampleFile },
        ExpoDocumentPicker: { getDocumentAsync: async () => ({ assets: [chosen] }) },
        ExpoImageManipulator: { manipulate: drawn },
      },
    });
    const pick = async (name: string, mimeType?: string) => {
      chosen = { uri: name, name, mimeType };
      // The callback may return a reason to refuse the file; `undefined` accepts it.
      const file = await app().mediaPicker.pickFile(() => undefined);
      return original(typeof file === 'object' ? file.uri : file);
    };
    expect(await pick('A.JPG')).toBe('A.JPG as jpeg');
    expect(await pick('photo', 'image/png')).toBe('photo as png');
    // None of these is a picture, so the addresses come back unchanged. The last is merely named
    // `mov`, without a dot, and must not count as a video.
    for (const [name, type] of [['B.MOV'], ['film', 'video/mp4'], ['notes.pdf'], ['mov']] as const)
      expect(await pick(name, type)).toBe(name);
    // Only the two videos are opened, one known by its ending and the other by its type.
    expect(opened).toEqual(['B.MOV', 'film']);
    // Six files were picked above. Android's program copies each of them, the iPhone's none.
    expect(originals.size).toBe(platform === 'android' ? 6 : 0);
  });

  it.runIf(platform === 'android')(
    'copies a chosen file by itself, instead of the picker, but none that is refused',
    async () => {
      const log: string[] = [];
      class Original extends Place {
        copy = async () => void log.push(`copied ${this.uri}`);
      }
      const getDocumentAsync = async ({ copyToCacheDirectory }: { copyToCacheDirectory: boolean }) => {
        // The entry tells who would copy: `picked` means that the program asked the picker not to.
        log.push(copyToCacheDirectory ? 'copied by the picker' : 'picked');
        return { assets: [{ uri: 'content://cloud/1', name: 'notes.v2.pdf' }] };
      };
      await start(undefined, {
        answers: { FileSystem: { FileSystemFile: Original }, ExpoDocumentPicker: { getDocumentAsync } },
      });
      expect(await app().mediaPicker.pickFile(({ name }) => `no ${name}`)).toBe('no notes.v2.pdf');
      // The copy gets a new name but keeps the last ending, so `notes.v2.pdf` is stored as `.pdf`.
      // The name shown to the user stays the original one.
      expect(await app().mediaPicker.pickFile(() => undefined)).toMatchObject({
        name: 'notes.v2.pdf',
        uri: expect.stringMatching(/^file:\/\/\/cache\/[-\w]+\.pdf$/),
      });
      // Two picks but one copy: the refused file was judged by its name before anything was read.
      expect(log).toEqual(['picked', 'picked', 'copied content://cloud/1']);
    },
  );

  it('asks for the keyboard once a sheet has opened: before, an Android phone brings none', async () => {
    await start();
    await openPage('tutor', 'TutorSexPage');
    device.press('你的暱稱請輸入');
    // Pairs the two ways to ask for the keyboard. Comparing the complete list of commands also
    // shows that an iPhone gets no second request, and Android no more than one.
    const asked = () => [device.views().some(({ props }) => props.autoFocus), device.commands];
    await expect
      .poll(asked)
      .toEqual(platform === 'android' ? [false, [['AndroidTextInput', 'focus']]] : [true, []]);
  });

  it('asks for the keyboard of the code page, on an iPhone as soon as it opens', async () => {
    await start();
    app().open({ onRoot: { name: 'SMSOTPPage' } });
    // Waits for a button of the page, so that the check of `autoFocus` doesn't pass merely because
    // nothing has been drawn yet.
    await expect.poll(device.controls).toContain('下一步');
    expect(device.views().some(({ props }) => props.autoFocus)).toBe(platform === 'ios');
    await expect.poll(() => device.commands).toContainEqual([expect.stringContaining('Text'), 'focus']);
  });

  it('keeps the phone awake while it records, plays or uploads, but not while that is paused', async () => {
    // Holds the tags that keep the screen on at the moment. A tag that is never released shows up
    // as a count that is too high.
    const uses = new Set<string>();
    class Microphone {
      uri = 'file:///clip.mp4';
      isRecording = false;
      record = () => this.turn(true);
      pause = () => this.turn(false);
      stop = async () => this.turn(false);
      getStatus = () => ({ durationMillis: 0, isRecording: this.isRecording });
      turn(isRecording: boolean) {
        this.isRecording = isRecording;
      }
      async prepareToRecordAsync() {}
      release() {}
    }
    class Speaker {
      paused = true;
      get currentStatus() {
        return { playing: !this.paused, isBuffering: false };
      }
      play = () => this.turn(false);
      pause = () => this.turn(true);
      turn(paused: boolean) {
        this.paused = paused;
      }
      addListener(_event: string, listen: (status: object) => void) {
        // Reports the sound as loaded only after `addListener` has returned, so the caller already
        // holds its subscription when it hears of it.
        queueMicrotask(() => listen({ isLoaded: true }));
        return { remove() {} };
      }
      async seekTo() {}
      replace() {}
      setPlaybackRate() {}
      remove() {}
      release() {}
    }
    // Does nothing until an upload starts and puts its own `resolve` here. The test thus decides
    // how long the upload lasts.
    let endUpload = () => {};
    class Upload {
      start = () =>
        new Promise((resolve) => {
          endUpload = () => resolve({ status: 200 });
        });
    }
    await start(undefined, {
      answers: {
        ExpoAudio: {
          AudioRecorder: Microphone,
          AudioPlayer: Speaker,
          requestRecordingPermissionsAsync: async () => ({ granted: true }),
        },
        FileSystem: { FileSystemUploadTask: Upload },
        ExpoKeepAwake: {
          activate: async (tag: string) => void uses.add(tag),
          deactivate: async (tag: string) => void uses.delete(tag),
        },
      },
    });
    await openPage('tutor', 'TutorEditProfilePage (tab 2)');
    const press = async (name: string) => {
      await expect.poll(device.controls).toContain(name);
      device.press(name);
      await device.settle();
    };
    // The label of this control may go on after these words, so it is found by its beginning.
    device.press(device.controls().find((name) => name.startsWith('上傳簡介錄音')) ?? '');
    await press('錄音');
    // The count after each press: recording holds one tag, a pause gives it back, going on takes
    // one again, stopping gives it back and playing takes one.
    for (const [name, count] of [
      ['錄音', 1],
      ['暫停', 0],
      ['繼續錄音', 1],
      ['停止', 0],
      ['播放', 1],
    ] as const) {
      await press(name);
      await expect.poll(() => uses.size, { message: name }).toBe(count);
    }
    const [playing] = uses;
    await press('上傳');
    // The size alone wouldn't show a change, as it is 1 before and after. The tag of playing must
    // be gone, so the one that remains belongs to the upload.
    await expect.poll(() => [uses.size, uses.has(playing ?? '')]).toEqual([1, false]);
    endUpload();
    await expect.poll(() => uses.size).toBe(0);
  });

  it('has a screen reader say errors, toasts, and what the other side writes in the open room', async () => {
    const said: string[] = [];
    const say = (text: string) => void said.push(text);
    await start(undefined, {
      answers: {
        AccessibilityInfo: { announceForAccessibility: say },
        AccessibilityManager: { announceForAccessibilityWithOptions: say },
      },
    });
    const pressOn = async (page: string, name: string) => {
      app().open({ onRoot: { name: page } });
      await expect.poll(device.controls).toContain(name);
      device.press(name);
      await device.settle();
      // Empties the list while returning it, so the next call gets only its own announcements.
      return said.splice(0);
    };
    expect(await pressOn('StudentLoginPage', '登入')).toEqual(['請輸入電話號碼或電郵地址', '請輸入密碼']);
    expect(await pressOn('ForgetPasswordPage', '確認')).toEqual(['電郵地址不正確']);
    await openPage('student', 'StudentChatRoomPage');
    const { tutor } = server.scene.room(3006, 2001);
    const heard = ['Miss Wong: 星期一見'];
    tutor.says('星期一見');
    await expect.poll(() => said).toEqual(heard);
    // The messages that follow are sent while the connection is down. After reconnecting they must
    // be said together, with the name once, and the earlier message must not be repeated.
    for (const connection of server.world.connections) connection.close();
    tutor.says('請帶課本', '和筆記');
    await expect.poll(() => said).toEqual([...heard, 'Miss Wong: 請帶課本\n和筆記']);
  });

  it('lets a screen reader set a slider, and has it read the value', async () => {
    await start();
    await openPage('tutor', 'TutorAccountDeposit');
    expect(device.sliderValue()).toMatchObject({ text: '500' });
    device.adjust('decrement');
    await device.settle();
    expect(device.sliderValue()).toMatchObject({ text: '400' });
  });

  it('turns a time wheel only by a finger, and marks the number that it takes', async () => {
    await start();
    const room = server.scene.roomAt('talking', { CaseType: CaseType.shortTermCourse });
    // The lesson is at midnight two days ahead, which is why the button below first reads `12:00
    // am`.
    const LessonDateTime = [{ Time: midnightOf(Date.now() + 2 * DAY) }];
    room.student.does('case/updateMatchCaseLessonTime', { LessonDateTime });
    await app().enter('TUTOR', ACCOUNTS.TUTOR);
    const { CID: caseId, SID: studentId, TID: tutorId } = room.ids;
    const params = { caseId, studentId, tutorId, isSkipTnC: true };
    app().open({ onRoot: { name: 'HistoryChatroom', params } });
    for (const name of ['確認補習', '首堂時間12:00 am']) {
      await expect.poll(device.controls).toContain(name);
      device.press(name);
    }
    await expect.poll(device.marked).toBe('00');
    // Rows hold the events told first, the offset then scrolled to, and the minute marked
    // afterwards. A minute takes 40 units, so 800 gives 20 and 1600 gives 40. In the first row 400
    // would be 10, but no finger has touched the wheel. In the last, 2000 would be 50, but the
    // finger has let go without a roll, so 40 stays.
    for (const [events, offset, minute] of [
      [[], 400, '00'],
      [['ScrollBeginDrag'], 800, '20'],
      [['ScrollEndDrag', 'MomentumScrollBegin'], 1200, '30'],
      // When a finger stops a wheel that rolls, Android reports the end of the rolling after the new touch.
      [['ScrollBeginDrag', 'MomentumScrollEnd'], 1600, '40'],
      [['ScrollEndDrag'], 2000, '40'],
    ] as const) {
      for (const event of events) device.tell('RCTScrollView', `top${event}`);
      device.tell('RCTScrollView', 'topScroll', { contentOffset: { x: 0, y: offset } });
      await device.settle();
      await expect.poll(device.marked, { message: `${offset}` }).toBe(minute);
    }
    await expect.poll(device.controls).toContain('首堂時間08:40 am');
  });

  it.runIf(platform === 'ios')(
    'lists the photos of a library without reading those in the cloud',
    async () => {
      const photos = ['ph://1', 'ph://2'].map((id) => ({ id, width: 4000, height: 3000 }));
      class Library extends EmptyQuery {
        /**
         * Returns the array itself, so the `splice` further down changes what the next query
         * finds.
         */
        exeForMetadata = async () => photos;
      }
      const read: string[] = [];
      const manipulate = (uri: string) => {
        read.push(uri);
        return drawn(uri);
      };
      await start(undefined, {
        answers: { ExpoMediaLibraryNext: { Query: Library }, ExpoImageManipulator: { manipulate } },
      });
      await openPage('student', 'StudentSharePostsImageSelectPage');
      const addresses = () => device.views().flatMap(({ props }) => props.source ?? []);
      expect(addresses()).toEqual(expect.arrayContaining(photos.map(({ id }) => ({ uri: id }))));
      // The photos are drawn straight from their own addresses. Redrawing even one for the list
      // would make the phone fetch it.
      expect(read).toEqual([]);
      device.press('相片1');
      await device.settle();
      // The user lets the app see another choice of photos.
      photos.splice(0, 1, { id: 'ph://3', width: 4000, height: 3000 });
      device.emit('ExpoMediaLibraryNext', 'mediaLibraryDidChange', {});
      await expect.poll(addresses).toEqual(expect.arrayContaining([{ uri: 'ph://3' }]));
      await expect.poll(device.controls).toContain('相片2');
      device.press('相片2');
      await device.settle();
      device.press('選擇好了');
      await expect.poll(app().currentRoute).toBe('StudentSharePostsAddPage');
      // Photo 1 was chosen first but has left the library since. The choice must drop it, so the
      // first photo read is the second one.
      expect(read[0]).toBe('ph://2');
    },
  );

  it.each([
    ['opens a document in the app', '/Root 1 0 R', true],
    [
      'leaves a document with a password to the browser: drawing it would end the app',
      '/Encrypt 7 0 R',
      false,
    ],
  ])('%s', async (_name, content, isDrawn) => {
    class Document extends Place {
      bytes = async () => new TextEncoder().encode(content);
    }
    await start(undefined, { answers: { FileSystem: { FileSystemFile: Document } } });
    await openPage('student', 'StudentLiveTrialDetailPage');
    device.press('查看章程');
    // One of the two must be true and the other false: either the document is drawn or the button
    // for the browser is there.
    const shown = () => [
      Boolean(device.view('RNPdfRendererView')),
      device.controls().includes('用瀏覽器開啟'),
    ];
    await expect.poll(shown).toEqual([isDrawn, !isDrawn]);
  });

  it('gives the page with a tutor’s video the address that video services ask for', async () => {
    await start();
    await openPage('student', 'StudentLiveTutorDetailPage');
    expect(device.view('RNCWebView')?.props.newSource).toMatchObject({
      baseUrl: settingsFor(server.port).WEB_HOST,
    });
  });

  // Needs a started program, and returns once the payment page's web view is on the screen.
  const openWebPayment = async () => {
    await openPage('student', 'StudentAccountDepositPage (lessons)');
    device.press('支付寶');
    await expect.poll(device.controls).toContain('確定');
    device.press('確定');
    await expect.poll(() => device.view('RNCWebView')).toBeDefined();
  };

  it.each(['CustomWebPage', 'StudentLiveTutorDetailPage'])(
    'lets no web page learn where the phone is: %s',
    async (name) => {
      await start();
      await openPage('student', name);
      // An absent web view gives `undefined`, which fails here as well, so the page has to be
      // drawn with the setting switched off explicitly.
      expect(device.view('RNCWebView')?.props.geolocationEnabled).toBe(false);
    },
  );

  it.runIf(platform === 'android')(
    'opens the wallet app that a payment page names, or else the web page named for that',
    async () => {
      const opened: string[] = [];
      const openURL = async (address: string) => {
        opened.push(address);
        // Rejects as a phone does when no installed app takes the address. This sends the program
        // to the fallback page.
        if (address.startsWith('missing:')) throw new Error('No app takes this');
      };
      await start(undefined, { answers: { IntentAndroid: { openURL } } });
      await openWebPayment();
      for (const scheme of ['wallet', 'missing']) {
        const url = `intent://pay#Intent;scheme=${scheme};S.browser_fallback_url=https%3A%2F%2Fget.example;end`;
        device.tell('RNCWebView', 'topShouldStartLoadWithRequest', { url, lockIdentifier: 1 });
        await device.settle();
      }
      expect(opened).toEqual(['wallet://pay', 'missing://pay']);
      // Only the failed attempt leads to the fallback. It is opened by a script in the web view
      // that is already there.
      expect(device.commands.filter(([kind]) => kind === 'RNCWebView')).toEqual([
        ['RNCWebView', 'injectJavaScript', expect.stringContaining('"https://get.example"')],
      ]);
    },
  );

  it('asks what became of a payment when the phone has ended its web page', async () => {
    await start();
    await openWebPayment();
    // The platforms report the end of a web view's process under different event names, and both
    // must lead to the same question to the server.
    device.tell('RNCWebView', platform === 'ios' ? 'topContentProcessDidTerminate' : 'topRenderProcessGone');
    const checks = () => server.world.received.filter(({ MID }) => MID.service === 'checkInstantPayment');
    await expect.poll(checks).toHaveLength(1);
  });

  it.runIf(platform === 'ios')(
    'hides no dialog behind a share sheet, which may never tell that it has closed',
    async () => {
      await start();
      app().openShareSheet('Tevrin', 'https://tevrin.example');
      expect(app().isCovered()).toBe(false);
    },
  );

  it('is released without anything of development', () => {
    const release = releasedProgram(platform);
    // First makes sure that the development build contains all these texts. Otherwise a text that
    // has since been renamed would make the next check pass without proving anything.
    expect(OF_DEVELOPMENT.filter((text) => program.text.includes(text))).toEqual(OF_DEVELOPMENT);
    expect(OF_DEVELOPMENT.filter((text) => release.includes(text))).toEqual([]);
    // Shows that the release was really read and that its texts can be found in the bytecode. An
    // empty result would pass the check above too.
    expect(release.includes(SAMPLE_HOST)).toBe(true);
  });
});
