/*
 * Checks what the local server leaves out of answers and pushes once its extras are switched off,
 * and that the README lists those extras. The first test drives a running server over HTTP, while
 * the other two use the exports of `./extras` directly. A new server is started before each test
 * and stopped after it. Port 0 asks the system for a free port, hence the use of `server.port`.
 */
import { readFileSync } from 'node:fs';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { EXTRA_CODES, EXTRA_FIELDS, withoutExtras } from './extras';
import { type LocalServer, startLocalServer } from './server';
import { connect } from './testing';

let server: LocalServer;
beforeEach(async () => {
  server = await startLocalServer({ port: 0 });
});
afterEach(() => server.stop());

// The history is fetched again after the switch, on the same connection. Finding FPS in it proves
// that rows still arrive, because an empty history would pass the last check too.
it('leaves out what the running platform does not send, once it shall resemble it', async () => {
  const student = await connect(server, 1001);
  const history = async () => JSON.stringify(await student.ask('wallet/getStudentTransactionHistory'));
  expect(await history()).toContain('"isReceiptWaiting":true');
  const order = { method: 'POST', body: JSON.stringify({ sendsExtras: false }) };
  await fetch(`http://localhost:${server.port}/control/platform`, order);
  expect(await history()).toContain('"Platform":"FPS"');
  expect(await history()).not.toContain('isReceiptWaiting');
});

const pushOf = (resMsg: object) => ({
  MID: { app: 'push' as const, service: 'systemMessage' },
  message: { resCode: 1, resMsg },
});

// Status 3 only loses its `TID`, while Status 5 drops the whole push.
it('names no tutor in pushes, sends none without a text, and refuses with known codes only', () => {
  expect(withoutExtras(pushOf({ CID: 1, TID: 2, Status: 3 }))).toEqual(pushOf({ CID: 1, Status: 3 }));
  expect(withoutExtras(pushOf({ CID: 1, TID: 2, Status: 5 }))).toBeUndefined();
});

// Names are read from the backticked first cells of table rows, from the heading to the end of the
// README. Both lists are sorted, so the order of rows is free, but a duplicate row fails.
it('names everything that it adds in the table of the README', () => {
  const readme = readFileSync(new URL('README.md', import.meta.url), 'utf8');
  const table = readme.slice(readme.indexOf('## What the running platform'));
  const named = [...table.matchAll(/^\| `([^`]+)`/gm)].map(([, name]) => name);
  expect(named.sort()).toEqual([...EXTRA_FIELDS, ...[...EXTRA_CODES.keys()].map(String)].sort());
});
