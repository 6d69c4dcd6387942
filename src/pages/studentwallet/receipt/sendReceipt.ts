import { t } from '@/i18n/Translations';
import { ask } from '@/net/ask';
import { FileUploadManager } from '@/net/FileUploadManager';
import type { TransactionRequest } from '@/net/records';
import { requests } from '@/net/requests';
import { isReplyLost } from '@/net/results';
import { isTutor } from '@/session/role';

/** Registers a deposit and uploads its receipt under that very record. Says what went wrong, if anything did, or that it came too late for more than the wallet. */
export const sendReceipt = async (
  deposit: TransactionRequest,
  picture: string,
): Promise<{ problem?: string; isOnlyDeposit?: boolean }> => {
  const type = isTutor() ? undefined : 'TransactionStudent';
  const record = await ask(requests.addTransactionRecord(deposit));
  if (isReplyLost(record)) return { problem: t('Payment.receiptUnknown') };
  const id = record.kind === 'done' && record.reply.message.TransactionID;
  if (!id) return { problem: t('Tab4_Tutor.AccountDepositPayment.tryAgain') };

  const upload = await FileUploadManager.uploadBankReceipt(picture, id, type);
  if (upload.kind === 'done') return { isOnlyDeposit: record.value?.isOnlyDeposit };
  const told = upload.kind === 'refused' && typeof upload.resMsg === 'string' && upload.resMsg;
  return { problem: told || t('Tab4_Tutor.AccountDepositPayment.contactCS') };
};
