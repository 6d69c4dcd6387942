import { t } from '@/i18n/Translations';
import { ask } from '@/net/ask';
import type { Id } from '@/net/envelope';
import { FileUploadManager } from '@/net/FileUploadManager';
import type { TransactionRequest } from '@/net/records';
import { requests } from '@/net/requests';
import { isTutor } from '@/session/role';

const register = async (deposit: TransactionRequest): Promise<Id | undefined> => {
  const outcome = await ask(requests.addTransactionRecord(deposit));
  return outcome.kind === 'done' ? outcome.reply.message.TransactionID : undefined;
};

/**
 * Registers a deposit and uploads its receipt to that record. Returns the problem, if there is one, and the `record` for
 * the next try: an upload that seemed to fail may have arrived, and must not count twice.
 */
export const sendReceipt = async (
  deposit: TransactionRequest,
  picture: string,
  earlier?: Id,
): Promise<{ problem?: string; record?: Id }> => {
  const record = earlier ?? (await register(deposit));
  if (!record) return { problem: t('Tab4_Tutor.AccountDepositPayment.tryAgain') };
  const type = isTutor() ? undefined : 'TransactionStudent';
  const upload = await FileUploadManager.uploadBankReceipt(picture, record, type);
  if (upload.kind === 'done') return {};
  const told = upload.kind === 'refused' && typeof upload.resMsg === 'string' && upload.resMsg;
  return { problem: told || t('Tab4_Tutor.AccountDepositPayment.contactCS'), record };
};
