import { t } from '@/i18n/Translations';
import { ask } from '@/net/ask';
import { askRepeatable } from '@/net/askRepeatable';
import { FileUploadManager } from '@/net/FileUploadManager';
import { CaseStatus, type TransactionRequest, TransactionStatus } from '@/net/records';
import { requests } from '@/net/requests';
import { done, isReplyLost, rowsOf } from '@/net/results';
import { isTutor } from '@/session/role';
import { findEarlier, type RegisteredDeposit, termsOf } from './earlierDeposit';
import { unsentReceipts } from './unsentReceipts';

/**
 * True when the time to pay has ended between two tries, or another payment came first: the lessons no longer wait for
 * this deposit, but it still waits for its approval.
 */
const cameTooLate = async ({ CID, TID, platform }: TransactionRequest): Promise<boolean> => {
  if (!CID) return false;
  const rooms = rowsOf(await askRepeatable(requests.getMatchCase({ CID, TID })));
  if (rooms.kind !== 'done' || !rooms.value.some(({ Status }) => Status !== CaseStatus.awaitingPayment))
    return false;
  const history = rowsOf(await askRepeatable(requests.getStudentTransactionHistory({ CID, TID })));
  return (
    history.kind === 'done' &&
    history.value.some(
      ({ TransactionStudent: row }) => row?.Platform === platform && row.Status === TransactionStatus.waiting,
    )
  );
};

const register = async (
  deposit: TransactionRequest,
): Promise<{ problem?: string; record?: RegisteredDeposit }> => {
  const outcome = await ask(requests.addTransactionRecord(deposit));
  if (isReplyLost(outcome)) return { problem: t('Payment.receiptUnknown') };
  const id = outcome.kind === 'done' && outcome.reply.message.TransactionID;
  if (!id) return { problem: t('Tab4_Tutor.AccountDepositPayment.tryAgain') };
  const record = { id, isOnlyDeposit: outcome.value?.isOnlyDeposit };
  await unsentReceipts.keep({ ...record, terms: termsOf(deposit) });
  return { record };
};

/**
 * Registers a deposit and uploads its receipt to that record. Returns the problem, if there is one, and the record for
 * the next try: an upload that seemed to fail may have arrived, and must not count twice. After the page was closed, the
 * record is found in the user's history.
 */
export const sendReceipt = async (
  deposit: TransactionRequest,
  picture: string,
  last?: RegisteredDeposit,
): Promise<{ problem?: string; record?: RegisteredDeposit; isOnlyDeposit?: boolean }> => {
  const found = last ? done({ due: last }) : await findEarlier(deposit);
  if (found.kind === 'noConnection') return { problem: t('Tab4_Tutor.AccountDepositPayment.tryAgain') };
  const known = found.kind === 'done' ? found.value.due : undefined;
  const { record, problem } = known ? { record: known } : await register(deposit);
  if (!record) return { problem };

  const type = isTutor() ? undefined : 'TransactionStudent';
  const upload = await FileUploadManager.uploadBankReceipt(picture, record.id, type);
  if (upload.kind === 'done') {
    await unsentReceipts.forget(record.id);
    return { isOnlyDeposit: record.isOnlyDeposit || (known && (await cameTooLate(deposit))) };
  }
  const told = upload.kind === 'refused' && typeof upload.resMsg === 'string' && upload.resMsg;
  return { problem: told || t('Tab4_Tutor.AccountDepositPayment.contactCS'), record };
};
