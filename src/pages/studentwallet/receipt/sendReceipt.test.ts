import { afterEach, expect, it, vi } from 'vitest';
import type { ServerRequest } from '@/net/envelope';
import { FileUploadManager } from '@/net/FileUploadManager';
import { done } from '@/net/results';
import { now, setClock } from '@/platform/clock';
import { AppStatusManager } from '@/session/AppStatusManager';
import { HOUR } from '@/tools/durations';
import { sendReceipt } from './sendReceipt';

const { ask } = vi.hoisted(() => ({ ask: vi.fn() }));
vi.mock('@/net/ask', () => ({ ask }));
const stored = new Map<string, string | null>();
vi.mock('@/platform/keyValueStore', () => ({
  keyValueStore: {
    get: async (key: string) => stored.get(key) ?? null,
    set: async (key: string, value: string) => void stored.set(key, value),
  },
}));
vi.spyOn(AppStatusManager, 'getId').mockReturnValue(1001);
vi.spyOn(FileUploadManager, 'uploadBankReceipt').mockResolvedValue({ kind: 'done', value: undefined });

afterEach(() => setClock(Date.now()));

const transfer = { Action: 'DP', Platform: 'FPS', Status: 0 };

it.each([
  ['in time', 3, [transfer], false],
  ['after the time to pay', 103, [transfer], true],
  ['after the first lesson', 2, [transfer], true],
  ['after a card has paid', 99, [transfer], true],
  [
    'after its approval',
    99,
    [
      { ...transfer, Status: 1 },
      { ...transfer, Platform: 'AliPayBusiness' },
    ],
    false,
  ],
])('a receipt uploaded at the second try, %s', async (_when, Status, rows, isOnlyDeposit) => {
  const history = rows.map((TransactionStudent) => ({ TransactionStudent }));
  ask.mockImplementation(async ({ MID }: ServerRequest) =>
    done(MID.service === 'getMatchCase' ? [{ Status }] : history),
  );
  const deposit = { action: 'DP', platform: 'FPS', Amount: 750, CID: 3001, TID: 2001 } as const;
  expect(await sendReceipt(deposit, 'photo.png', { id: 7001 })).toEqual({ isOnlyDeposit });
});

it('a receipt whose upload failed belongs to the same deposit at the next visit, until it has arrived', async () => {
  const deposit = { action: 'DP', platform: 'FPS', Amount: 750, CID: 3001, scholarship: 0 } as const;
  const registered = { ...done(undefined), reply: { message: { TransactionID: 7001 } } };
  const history = done([{ TransactionStudent: { ...transfer, Amount: 750, ApplyDate: now() } }]);
  ask.mockImplementation(async ({ MID }: ServerRequest) =>
    MID.service === 'addStudentTransaction' ? registered : history,
  );
  ask.mockClear();
  const timesRegistered = () =>
    ask.mock.calls.filter(([{ MID }]) => MID.service === 'addStudentTransaction').length;
  vi.mocked(FileUploadManager.uploadBankReceipt).mockResolvedValueOnce({ kind: 'noConnection' });
  expect(await sendReceipt(deposit, 'photo.png')).toMatchObject({ record: { id: 7001 } });
  expect(await sendReceipt(deposit, 'photo.png')).not.toHaveProperty('problem');
  expect(timesRegistered()).toBe(1);
  await sendReceipt(deposit, 'photo.png');
  expect(timesRegistered()).toBe(2);
});

it('a receipt never goes to an earlier deposit of the same sum that has been approved meanwhile', async () => {
  const deposit = { action: 'DP', platform: 'FPS', Amount: 500, scholarship: 0 } as const;
  const rows: { ID: number; TransactionStudent: object }[] = [];
  ask.mockImplementation(async ({ MID }: ServerRequest) => {
    if (MID.service !== 'addStudentTransaction') return done(rows);
    const ID = 7002 + rows.length;
    rows.push({ ID, TransactionStudent: { ...transfer, Amount: 500, ApplyDate: now() } });
    return { ...done(undefined), reply: { message: { TransactionID: ID } } };
  });
  const upload = vi.mocked(FileUploadManager.uploadBankReceipt);
  upload.mockResolvedValueOnce({ kind: 'noConnection' });
  await sendReceipt(deposit, 'photo.png');
  Object.assign(rows[0]?.TransactionStudent ?? {}, { Status: 1 });
  setClock(now() + HOUR);
  upload.mockResolvedValueOnce({ kind: 'noConnection' });
  await sendReceipt(deposit, 'photo.png');
  await sendReceipt(deposit, 'photo.png');
  expect(upload.mock.lastCall?.[1]).toBe(7003);
});
