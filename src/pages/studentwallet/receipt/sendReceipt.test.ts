/*
 * Drives sendReceipt through a failed upload, a retry and a new receipt, with registration and
 * upload both mocked, and checks which record each upload gets.
 */
import { expect, it, vi } from 'vitest';
import { FileUploadManager } from '@/net/FileUploadManager';
import { done } from '@/net/results';
import { sendReceipt } from './sendReceipt';

/**
 * Vitest moves vi.mock above the imports, so the mock it hands out has to be created by
 * vi.hoisted.
 */
const { ask } = vi.hoisted(() => ({ ask: vi.fn() }));
vi.mock('@/net/ask', () => ({ ask }));
const upload = vi.spyOn(FileUploadManager, 'uploadBankReceipt');

it('a receipt whose upload failed goes to the same record at the next try, and the next receipt to another', async () => {
  // Just two registrations are queued: a retry that registered again would use up 7002 and leave
  // the third call without a reply.
  for (const TransactionID of [7001, 7002])
    ask.mockResolvedValueOnce({ ...done(undefined), reply: { message: { TransactionID } } });
  upload
    .mockResolvedValueOnce({ kind: 'noConnection' })
    .mockResolvedValue({ kind: 'done', value: undefined });
  const deposit = { action: 'DP', platform: 'FPS', Amount: 500 } as const;
  const first = await sendReceipt(deposit, 'photo.png');
  expect(first).toEqual({ problem: expect.any(String), record: 7001 });
  const second = await sendReceipt(deposit, 'photo.png', first.record);
  expect(second).toEqual({});
  await sendReceipt(deposit, 'photo.png', second.record);
  expect(upload.mock.calls.map(([, record]) => record)).toEqual([7001, 7001, 7002]);
});
