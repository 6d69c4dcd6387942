import { expect, it, vi } from 'vitest';
import type { ServerRequest } from '@/net/envelope';
import { FileUploadManager } from '@/net/FileUploadManager';
import { done } from '@/net/results';
import { AppStatusManager } from '@/session/AppStatusManager';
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
  const history = done([{ TransactionStudent: { ...transfer, Amount: 750 } }]);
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
