import { t } from '@/i18n/Translations';
import { ask } from '@/net/ask';
import { FileUploadManager } from '@/net/FileUploadManager';
import type { HttpOutcome } from '@/net/Net';
import type { TransactionRequest } from '@/net/records';
import { requests } from '@/net/requests';
import { isReplyLost } from '@/net/results';
import { isTutor } from '@/session/role';

/** The page is locked during an upload, which on a dead line would never end by itself. */
const UPLOAD_LIMIT = 120_000;

const inTime = (upload: Promise<HttpOutcome<undefined>>) =>
  new Promise<HttpOutcome<undefined>>((resolve) => {
    const timer = setTimeout(() => resolve({ kind: 'noConnection' }), UPLOAD_LIMIT);
    upload.then(resolve).finally(() => clearTimeout(timer));
  });

/** Registers a deposit and uploads its receipt under that very record. Says what went wrong, if anything did. */
export const sendReceipt = async (
  deposit: TransactionRequest,
  picture: string,
): Promise<{ problem?: string }> => {
  const type = isTutor() ? undefined : 'TransactionStudent';
  const record = await ask(requests.addTransactionRecord(deposit));
  if (isReplyLost(record)) return { problem: t('Payment.receiptUnknown') };
  const id = record.kind === 'done' ? record.reply.message.TransactionID : undefined;
  if (!id) return { problem: t('Tab4_Tutor.AccountDepositPayment.tryAgain') };

  const upload = await inTime(FileUploadManager.uploadBankReceipt(picture, id, type));
  if (upload.kind === 'done') return {};
  const told = upload.kind === 'refused' && typeof upload.resMsg === 'string' && upload.resMsg;
  return { problem: told || t('Tab4_Tutor.AccountDepositPayment.contactCS') };
};
