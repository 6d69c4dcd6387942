/*
 * Runs the connection against a local server and checks which requests arrive there, in what
 * order, and how they end when a line breaks, is replaced or has its login refused. Tests script
 * the replies through `nextAnswers` and read what came in from `received`. The line, its queue and
 * the login are module state, so each test starts a new server and imports the modules afresh.
 * Waiting is done by polling in real time; only the delay before a retry is faked.
 */
import { type LocalServer, startLocalServer } from '@local-server/server';
import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { WebSocket } from 'ws';

type Link = typeof import('./WebSocketManager')['WebSocketManager'];

let server: LocalServer;
let link: Link;
let modules: typeof import('./ask') &
  typeof import('./requests') &
  typeof import('@/session/AppStatusManager');

/** The services asked for, without the server's time, which each line asks for first. */
const received = () => server.world.received.filter(({ MID }) => MID.service !== 'getServerTime');
const services = () => received().map(({ MID }) => MID.service);
/**
 * Taken before a test fakes the timers, so `until` and `settle` go on in real time meanwhile.
 */
const { setTimeout: realTimeout } = globalThis;
/** Waits long enough to be sure that no message comes. */
const settle = () => new Promise((resolve) => realTimeout(resolve, 60));
/**
 * Has no limit of its own: a condition that never comes true ends with the time limit of the test.
 */
const until = async (isTrue: () => boolean) => {
  while (!isTrue()) await new Promise((resolve) => realTimeout(resolve, 1));
};
/**
 * Closes from the server's side, so the app sees a lost line and not its own disconnect.
 */
const cutLines = () => {
  for (const connection of server.world.connections) connection.close();
};

beforeAll(() => {
  vi.stubGlobal('WebSocket', WebSocket);
});

beforeEach(async () => {
  // Port 0 lets the system pick a free one, which the address below then uses.
  server = await startLocalServer({ port: 0 });
  vi.stubGlobal('tevrinSettings', { WS_SERVER: `ws://localhost:${server.port}/` });
  vi.resetModules();
  link = (await import('./WebSocketManager')).WebSocketManager;
  // Imported after the same reset as `link`, so they share its line and its login status.
  modules = {
    ...(await import('./ask')),
    ...(await import('./requests')),
    ...(await import('@/session/AppStatusManager')),
  };
});

afterEach(async () => {
  // Comes before the server stops, or the app would take the stop for a lost line and might open
  // another.
  link.disconnectWebSocket();
  await server.stop();
});

afterAll(() => vi.unstubAllGlobals());

const logInAs = (userType: 'TUTOR' | 'STUDENT', id: number) => {
  modules.AppStatusManager.setUserType(userType);
  modules.AppStatusManager.setId(id);
  modules.AppStatusManager.setIsLogin(true);
};

/** Logs a user in. Later logins, on new lines, end when the test says so. */
const logInByHand = () => {
  logInAs('TUTOR', 2001);
  const underWay: (() => void)[] = [];
  link.setLoginGate({
    // True while a login waits for the test. A new line that opens meanwhile then doesn't start a
    // second one.
    isDuringLoginProcess: () => underWay.length > 0,
    logInAgain: () =>
      new Promise((resolve) => {
        // Login requests may go out while the others are held, so the server sees this one first.
        link.requestSimpleLogin('tutor@tevrin.example');
        underWay.push(() => resolve('accepted'));
      }),
  });
  return async () => {
    await until(() => underWay.length > 0);
    underWay.shift()?.();
  };
};

describe('the line to the server', () => {
  it('brings each caller its own reply, in the order asked', async () => {
    const { ask, requests } = modules;
    // Used up in turn: A gets 'first' and B the refusal.
    server.world.nextAnswers.set('account/getCoupon', [{ resCode: 1, resMsg: 'first' }, { resCode: -2104 }]);
    const replies = await Promise.all([ask(requests.getCoupon('A')), ask(requests.getCoupon('B'))]);
    expect(replies).toMatchObject([
      { kind: 'done', value: 'first' },
      { kind: 'refused', code: -2104 },
    ]);
  });

  it('ends a request with the line it was on, and opens another line for the next', async () => {
    const { ask, requests } = modules;
    server.world.nextAnswers.set('account/getCoupon', ['silence']);
    const lost = ask(requests.getCoupon('A'));
    // The request must have arrived before the cut. One that had not gone out would wait for the
    // next line instead of ending.
    await until(() => services().length === 1);
    cutLines();
    expect(await lost).toEqual({ kind: 'noConnection' });
    server.world.nextAnswers.set('account/getCoupon', [{ resCode: 1 }]);
    expect(await ask(requests.getCoupon('B'))).toMatchObject({ kind: 'done' });
    // One for A and one for B: the lost request was not repeated.
    expect(services()).toEqual(['getCoupon', 'getCoupon']);
  });

  it('logs a known user in again before anything else goes out', async () => {
    const accept = logInByHand();
    link.getCoupon('A');
    link.getCoupon('B');
    await until(() => services().length === 1);
    // Gives a coupon request that slipped past the login time to arrive; without it the next check
    // could pass too early.
    await settle();
    expect(services()).toEqual(['requestSimpleLogin']);
    await accept();
    await until(() => services().length === 3);
    expect(received().map(({ fields }) => fields.Code)).toEqual([undefined, 'A', 'B']);
  });

  it('replaces the line when told to, and logs the user in again', async () => {
    const accept = logInByHand();
    const asked = modules.ask(modules.requests.getCoupon('A'));
    await accept();
    await until(() => services().includes('getCoupon'));
    // The reply must be in before the line is replaced, or this request would end as lost.
    await asked;
    link.replaceLine();
    // No request waits, so `replaceLine` opens nothing by itself.
    link.openLine();
    await accept();
    await until(() => services().length === 3);
    expect(services()).toEqual(['requestSimpleLogin', 'getCoupon', 'requestSimpleLogin']);
  });

  it('rests when a line breaks before its login, and logs in on the next one', async () => {
    const accept = logInByHand();
    link.getCoupon('A');
    await until(() => services().length === 1);
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
    // The login has not ended and the coupon request still waits, so this counts as a failed
    // attempt and is retried after 5000 ms.
    cutLines();
    await until(() => link.getState() === 'STATE_RECONNECTING');
    await vi.advanceTimersByTimeAsync(5000);
    vi.useRealTimers();
    await until(() => link.getState() === 'STATE_CONNECTED');
    // Ends the login of the broken line. Only then does the new line start its own, which the
    // second call accepts.
    await accept();
    await accept();
    await until(() => services().length === 3);
    expect(services()).toEqual(['requestSimpleLogin', 'requestSimpleLogin', 'getCoupon']);
  });

  it('drops the queue and reports the lost session when the saved login is refused', async () => {
    logInAs('TUTOR', 2001);
    link.setLoginGate({ isDuringLoginProcess: () => false, logInAgain: async () => 'refused' });
    // The request was still in the queue, hence `neverLeft`, which a request lost with its line
    // doesn't have.
    expect(await modules.ask(modules.requests.getCoupon('A'))).toEqual({
      kind: 'noConnection',
      neverLeft: true,
    });
    expect(modules.AppStatusManager.isUserLogin()).toBe(false);
    expect(link.getReduxStore().getState().network.type).toBe('WEB_SOCKET_DISCONNECTED');
    expect(services()).toEqual([]);
  });
});
