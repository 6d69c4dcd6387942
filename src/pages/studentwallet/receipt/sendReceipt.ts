import { t } from '@/i18n/Translations';
import { ask } from '@/net/ask';
import type { Id } from '@/net/envelope';
import { FileUploadManager } from '@/net/FileUploadManager';
import type { TransactionRequest } from '@/net/records';
import { requests } from '@/net/requests';
import { isReplyLost } from '@/net/results';
import { isTutor } from '@/session/role';

/**
 * Registers a deposit and uploads its receipt under that very record. Says what went wrong, if anything did. The next
 * try is given the record that has been made: an upload that seemed to fail may have arrived, and must not count twice.
 */
export const sendReceipt = async (
  deposit: TransactionRequest,
  picture: string,
  known?: Id,
): Promise<{ problem?: string; record?: Id }> => {
  const type = isTutor() ? undefined : 'TransactionStudent';
  const register = async () => {
    const outcome = await ask(requests.addTransactionRecord(deposit));
    if (isReplyLost(outcome)) return { problem: t('Payment.receiptUnknown') };
    const record = outcome.kind === 'done' ? outcome.reply.message.TransactionID : undefined;
    return record ? { record } : { problem: t('Tab4_Tutor.AccountDepositPayment.tryAgain') };
  };
  const { record, problem } = known ? { record: known } : await register();
  if (!record) return { problem };

  const upload = await FileUploadManager.uploadBankReceipt(picture, record, type);
  if (upload.kind === 'done') return {};
  const told = upload.kind === 'refused' && typeof upload.resMsg === 'string' && upload.resMsg;
  return { problem: told || t('Tab4_Tutor.AccountDepositPayment.contactCS'), record };
};
