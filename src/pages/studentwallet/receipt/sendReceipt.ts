import { t } from '@/i18n/Translations';
import { ask } from '@/net/ask';
import type { Id } from '@/net/envelope';
import { FileUploadManager } from '@/net/FileUploadManager';
import type { TransactionRequest } from '@/net/records';
import { requests } from '@/net/requests';
import { isReplyLost, rowsOf } from '@/net/results';
import { isTutor } from '@/session/role';

/** A deposit that the server has registered, and that still needs its receipt. */
export interface RegisteredDeposit {
  id: Id;
  /** True when it came too late for what it should pay: it goes into the wallet. */
  isOnlyDeposit?: boolean;
}

/** True when the time to pay has ended between two tries: the deposit still waits, but no lessons wait for it. */
const cameTooLate = async ({ CID, TID, platform }: TransactionRequest): Promise<boolean> => {
  if (!CID) return false;
  const history = rowsOf(await ask(requests.getStudentTransactionHistory({ CID, TID })));
  if (history.kind !== 'done') return false;
  const rows = history.value.flatMap(({ TransactionStudent }) => TransactionStudent ?? []);
  return (
    rows.some(({ Platform, Status }) => Platform === platform && Status === 0) &&
    !rows.some(({ isReceiptWaiting }) => isReceiptWaiting)
  );
};

/**
 * Registers a deposit and uploads its receipt to that record. Returns the problem, if there is one, and the record for
 * the next try: an upload that seemed to fail may have arrived, and must not count twice.
 */
export const sendReceipt = async (
  deposit: TransactionRequest,
  picture: string,
  known?: RegisteredDeposit,
): Promise<{ problem?: string; record?: RegisteredDeposit; isOnlyDeposit?: boolean }> => {
  const type = isTutor() ? undefined : 'TransactionStudent';
  const register = async (): Promise<{ problem?: string; record?: RegisteredDeposit }> => {
    const outcome = await ask(requests.addTransactionRecord(deposit));
    if (isReplyLost(outcome)) return { problem: t('Payment.receiptUnknown') };
    const id = outcome.kind === 'done' && outcome.reply.message.TransactionID;
    return id
      ? { record: { id, isOnlyDeposit: outcome.value?.isOnlyDeposit } }
      : { problem: t('Tab4_Tutor.AccountDepositPayment.tryAgain') };
  };
  const { record, problem } = known ? { record: known } : await register();
  if (!record) return { problem };

  const upload = await FileUploadManager.uploadBankReceipt(picture, record.id, type);
  if (upload.kind === 'done')
    return { isOnlyDeposit: record.isOnlyDeposit || (known && (await cameTooLate(deposit))) };
  const told = upload.kind === 'refused' && typeof upload.resMsg === 'string' && upload.resMsg;
  return { problem: told || t('Tab4_Tutor.AccountDepositPayment.contactCS'), record };
};
