/*
 * Checks the nickname loader against a fake server that records the ids of each request and can be
 * cut off, with its state reset before each test.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import type { ServerRequest } from '@/net/envelope';
import { createNicknames } from './nicknames';

const server = vi.hoisted(() => ({ asked: [] as unknown[], isReachable: true }));

vi.mock('@/platform/device', () => ({ deviceOS: () => 'android' }));
vi.mock('@/platform/emulator', () => ({ isEmulator: () => false }));
vi.mock('@/net/ask', () => ({
  ask: async ({ fields: { UID } }: ServerRequest & { fields: { UID: number[] } }) => {
    server.asked.push(UID);
    // Replies in reverse order, so that matching names to ids by position would fail.
    const value = UID.map((ID) => ({ ID, Nickname: `name ${ID}` })).reverse();
    return server.isReachable ? { kind: 'done', value } : { kind: 'noConnection' };
  },
}));

beforeEach(() => Object.assign(server, { asked: [], isReachable: true }));

it('asks only for the users that a further page brings, and finds each by id', async () => {
  const names = createNicknames();
  // The first call marks 1 and 2 as asked before it waits, so the second sends only 3. '2' becomes
  // a number; undefined and null become NaN and 0, which `id > 0` drops.
  await Promise.all([names.load([1, '2', 1, undefined, null]), names.load([1, 2, 3]), names.load([])]);
  expect(server.asked).toEqual([[1, 2], [3]]);
  expect(['1', 3, 4].map((id) => names.getReader()(id)?.Nickname)).toEqual(['name 1', 'name 3', undefined]);
});

it('keeps the names through a failed refresh, and asks again after it', async () => {
  const names = createNicknames();
  await names.load([1]);
  names.expire();
  server.isReachable = false;
  // The failure takes 1 and 2 off the asked ids again, which lets the later load send them.
  await names.load([1, 2]);
  expect(names.getReader()(1)?.Nickname).toBe('name 1');
  server.isReachable = true;
  await names.load([1, 2]);
  expect(names.getReader()(2)?.Nickname).toBe('name 2');
});
