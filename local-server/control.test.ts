/*
 * Runs the app's own network code against a local server in the same process, and steers that
 * server through its `/control/` routes. The tests share one server, one world and the same
 * `WebSocketManager`, so what one of them changes, such as the status of tutor 2001, stays for
 * those after it. A typical test gives an order over HTTP, then logs in or reads something, and
 * checks what the app gets to see.
 */
import { afterAll, expect, it, vi } from 'vitest';
import { WebSocket } from 'ws';
import { startLocalServer } from './server';
import { userOf } from './world';

/**
 * Port 0 lets the operating system choose a free port, so the addresses below are built from
 * `server.port`.
 */
const server = await startLocalServer({ port: 0 });
const host = `http://localhost:${server.port}`;
vi.stubGlobal('WebSocket', WebSocket);
vi.stubGlobal('tevrinSettings', { WS_SERVER: `ws://localhost:${server.port}/` });
/**
 * These imports must come after the stubs. Static imports are evaluated before the statements of
 * this file, so a module that reads `WebSocket` or `tevrinSettings` while it loads would miss
 * them.
 */
const { ask } = await import('@/net/ask');
const { requests } = await import('@/net/requests');
const { RecvMessageManager } = await import('@/net/RecvMessageManager');
const { WebSocketManager } = await import('@/net/WebSocketManager');
const { AppStatusManager } = await import('@/session/AppStatusManager');

afterAll(async () => {
  WebSocketManager.disconnectWebSocket();
  await server.stop();
});

const read = async (path: string) => (await fetch(`${host}${path}`)).json();
/**
 * Without a body, `JSON.stringify` returns undefined and the request is sent with none, as for
 * `cut?seconds=10`.
 */
const order = (path: string, body?: object) =>
  fetch(`${host}/control/${path}`, { method: 'POST', body: JSON.stringify(body) });

const logIn = () => {
  AppStatusManager.setUserType('TUTOR');
  return ask(requests.userLogin(null, 'tutor@tevrin.example', 'tevrin123', 'phone'));
};

it('shows the code that a phone number was sent', async () => {
  server.world.smsCodes.set('61000009', { code: '4711', verified: false, tries: 0 });
  expect(await read('/control/sms?phone=61000009')).toEqual({ code: '4711' });
  expect((await fetch(`${host}/control/sms?phone=61000008`)).status).toBe(404);
});

it('orders the answers to the next requests of a service', async () => {
  // Orders for the same service queue up and are used once each: the first login is refused with
  // -9, the second gets no answer, and the third is handled as usual.
  await order('next', { service: 'account/login', resCode: -9 });
  await order('next', { service: 'account/login', silence: true });
  expect(await logIn()).toMatchObject({ kind: 'refused', code: -9 });
  const unanswered = logIn();
  const logins = () => server.world.received.filter(({ MID }) => MID.service === 'login');
  // The refused login counts too, hence 2. Without this wait the line could be cut before the
  // second request reached the server.
  await expect.poll(() => logins().length).toBe(2);
  WebSocketManager.disconnectWebSocket();
  expect(await unanswered).toEqual({ kind: 'noConnection' });
  expect(await logIn()).toMatchObject({ kind: 'done' });
  expect(await read('/control/received')).toContainEqual(
    expect.objectContaining({
      MID: { app: 'account', service: 'login' },
      fields: expect.objectContaining({ LoginID: 'tutor@tevrin.example' }),
    }),
  );
});

it('changes an account, and keeps the rest of its profile', async () => {
  // Only `University` is sent, yet `Sex` is still in the answer: the profile is merged, not
  // replaced.
  const change = { ID: 2001, Type: 'TUTOR', Status: 2, profile: { University: 'hku' } };
  expect(await (await order('account', change)).json()).toMatchObject({
    Nickname: 'Miss Wong',
    profile: { Sex: 'F', University: 'hku' },
  });
  expect(await logIn()).toMatchObject({ value: { Status: 2 } });
  expect((await order('account', { ID: 1, Type: 'TUTOR' })).status).toBe(404);
});

it('confirms an address whose link is opened before it is saved, for the user who asked', async () => {
  const Email = 'new@tevrin.example';
  await logIn();
  await ask(requests.verifyEmail('TUTOR', Email, true));
  const { link } = await read(`/control/mail?email=${Email}`);
  // One character too many makes the link unknown. The right link still works afterwards, so a
  // failed try doesn't use it up.
  expect((await fetch(`${link}0`)).status).toBe(404);
  expect((await fetch(link)).status).toBe(200);
  const isActive = async (address: string) => {
    await ask(requests.updateAccountInfo({ Email: address }));
    return userOf(server.world, 2001).flag.isEmailActivate;
  };
  // The two calls run in this order. The second also puts the old address back, with which `logIn`
  // finds the account in the later tests.
  expect([await isActive(Email), await isActive('tutor@tevrin.example')]).toEqual([true, false]);
});

it('pushes to one user', async () => {
  await logIn();
  const pushed = new Promise((resolve) => {
    RecvMessageManager.registerGetPushSystemMessageListener('test', resolve);
  });
  // The push for the other user goes first. If it reached this connection, the promise would keep
  // its text and the check would fail.
  await order('push', { ID: 1001, Type: 'STUDENT', service: 'systemMessage', resMsg: 'for another' });
  await order('push', { ID: 2001, Type: 'TUTOR', service: 'systemMessage', resMsg: 'for you' });
  expect(await pushed).toMatchObject({ message: { resMsg: 'for you' } });
});

it('sets what the app reads at its start', async () => {
  await order('version', { newest_version: 99 });
  expect(await read('/version?platform=ios')).toMatchObject({ newest_version: 99, maintenance_mode: false });
});

it('breaks the lines and lets nobody in for a while', async () => {
  const opening = () =>
    new Promise((resolve) => {
      const socket = new WebSocket(`ws://localhost:${server.port}/`, 'echo-protocol');
      socket.on('open', () => resolve('open'));
      socket.on('error', () => resolve('refused'));
    });
  await logIn();
  // The listener is registered before the cut, so the change can't be missed.
  const lost = new Promise((resolve) => WebSocketManager.onLineChange(resolve));
  // The clock is stopped, so that on a busy machine the 10 seconds don't pass during the test.
  vi.setSystemTime(Date.now());
  await order('cut?seconds=10');
  expect(await lost).toBe('lost');
  // These steps test the limit exactly: 9999 ms after the cut the server still refuses, and at
  // 10000 ms it lets a socket in.
  vi.setSystemTime(Date.now() + 9999);
  expect(await opening()).toBe('refused');
  vi.setSystemTime(Date.now() + 1);
  expect(await opening()).toBe('open');
  vi.useRealTimers();
});
