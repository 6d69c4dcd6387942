/*
 * Tests the local server from outside, over real sockets and HTTP requests, and compares what
 * comes back with what its `world` holds. Each test gets a newly started server on a free port, so
 * ids, faults and recorded requests begin afresh. Most tests log in through `connect` and send
 * requests with `ask`. Where an answer must be held or the line must break, the order is given
 * through `server.scene` before the request is sent.
 */
import { once } from 'node:events';
import { get } from 'node:http';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { WebSocket } from 'ws';
import { HOUR } from '@/tools/durations';
import { caseOf } from './model/lookup';
import { type LocalServer, startLocalServer } from './server';
import { connect } from './testing';

let server: LocalServer;
beforeEach(async () => {
  server = await startLocalServer({ port: 0 });
});
afterEach(() => server.stop());

const DRAFT = { Subject: ['math'] };

it('drops what is no request, and answers a fault with a code', async () => {
  const { socket, sendText, ask } = await connect(server, 1001);
  // These are encrypted like real requests, so they do get past the decryption. None of them
  // yields an `app` and a `service`, so no reply comes and nothing is awaited here.
  for (const text of ['no JSON', '{}', 'null', '{"MID":7}']) sendText(text);
  // Two bytes that are not valid UTF-8, sent as a text frame. The requests below would stay
  // unanswered if this closed the connection.
  socket.send(Buffer.from([0xff, 0xfe]), { binary: false });
  const logged = vi.spyOn(console, 'error').mockImplementation(() => {});
  // An object whose `toString` is a number can't be turned into a string: the attempt throws a
  // TypeError, here in the midst of a request.
  expect(
    await ask('account/applyReferralReward', { RewardType: 0, DetailInfo: { toString: 1 } }),
  ).toMatchObject({ resCode: -1132 });
  logged.mockRestore();
  expect(await ask('case/unheardOf')).toMatchObject({ resCode: -1132 });
  expect(await ask('case/getApplyList')).toMatchObject({ resCode: 1 });
  // Just two entries: the dropped texts above leave no fault, as they never reach a handler.
  expect(server.world.faults).toEqual([
    expect.stringContaining('applyReferralReward'),
    expect.stringContaining('unheardOf'),
  ]);
});

// Each row is tried over HTTP and over a socket, and both must decide alike. The second origin
// merely begins with "localhost", and the last row has a foreign name as its host.
it.each([
  [{ Origin: 'http://tutor.localhost:8081' }, true],
  [{ Origin: 'https://localhost.other.example' }, false],
  [{ Origin: 'null' }, false],
  [{ Host: 'bent.example' }, false],
])('with the headers %o lets in: %s', async (headers, isLetIn) => {
  const [response] = await once(
    get(`http://localhost:${server.port}/control/received`, { headers }),
    'response',
  );
  expect(response.statusCode).toBe(isLetIn ? 200 : 403);
  // `once` rejects if an error comes before the event, so a refused handshake ends as false
  // instead of failing the test.
  const opening = once(new WebSocket(`ws://localhost:${server.port}/`, 'echo-protocol', { headers }), 'open');
  expect(await opening.then(Boolean, () => false)).toBe(isLetIn);
});

it('makes a case older for who opens the address, but for no other site', async () => {
  const { ID, CreateTime } = structuredClone(caseOf(server.world, 3001));
  const open = async (site: string) => {
    const address = `http://localhost:${server.port}/control/age?CID=${ID}&hours=2`;
    const [response] = await once(get(address, { headers: { 'Sec-Fetch-Site': site } }), 'response');
    return response.statusCode;
  };
  // The refused call comes first, so that the unchanged `CreateTime` below proves that it had no
  // effect.
  expect(await open('cross-site')).toBe(403);
  expect(caseOf(server.world, ID)).toMatchObject({ CreateTime });
  expect(await open('none')).toBe(200);
  // A case gets older by moving its times back, while the clock stays as it is.
  expect(caseOf(server.world, ID)).toMatchObject({ CreateTime: CreateTime - 2 * HOUR });
});

it('hands out no password or token', async () => {
  const { ask } = await connect(server, 1001);
  // The card token and the new password below both begin with "secret-", so one pattern finds
  // either of them.
  await ask('wallet/bindCreditCard', { Token: 'secret-card' });
  const { account } = server.scene.as(1001);
  const door = `http://localhost:${server.port}`;
  const received = await (await fetch(`${door}/control/received`)).text();
  const body = JSON.stringify({ ID: 1001, Type: 'STUDENT', Pwd: 'secret-word' });
  const changed = await (await fetch(`${door}/control/account`, { method: 'POST', body })).text();
  const phones = await (await fetch(`${door}/phones`)).text();
  // Shows that the login was recorded at all. Otherwise the checks below would also pass on an
  // empty list.
  expect(received).toContain(account.Email);
  expect(received).not.toContain('tevrin123');
  expect(received + changed + phones).not.toMatch(new RegExp(`secret-|${account.LoginToken}`));
});

it('can act and then break the line', async () => {
  const { socket, ask } = await connect(server, 1001);
  const answered = vi.fn();
  server.scene.next('case/createCase').actThenCut();
  // Not awaited, because no reply comes and the promise never settles.
  ask('case/createCase', DRAFT).then(answered);
  await once(socket, 'close');
  expect(server.scene.case(4001).SID).toBe(1001);
  expect(answered).not.toHaveBeenCalled();
});

it('can hold a reply, with the later ones of its service behind it', async () => {
  const { ask } = await connect(server, 1001);
  const replies: unknown[] = [];
  const held = server.scene.next('case/createCase').hold();
  const asked = [1, 2].map(async () => replies.push((await ask('case/createCase', DRAFT)).resMsg));
  await held.arrived;
  // Requests of one socket are handled in order, so once this reply is here, both requests for a
  // case have been handled too. Their replies are still held, though this other service isn't.
  await ask('case/getApplyList');
  expect(replies).toEqual([]);
  held.release();
  await Promise.all(asked);
  expect(replies).toEqual([{ ID: 4001 }, { ID: 4002 }]);
});
