import { expect, it, vi } from 'vitest';
import type { ServerRequest } from '@/net/envelope';
import { FileUploadManager } from '@/net/FileUploadManager';
import { done } from '@/net/results';
import { AppStatusManager } from '@/session/AppStatusManager';
import { sendReceipt } from './sendReceipt';

const { ask } = vi.hoisted(() => ({ ask: vi.fn() }));
vi.mock('@/net/ask', () => ({ ask }));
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
