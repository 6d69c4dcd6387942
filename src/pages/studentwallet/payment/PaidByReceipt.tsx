import { t } from '@/i18n/Translations';
import type { Id } from '@/net/envelope';
import type { StudentTransactionHistoryEntry } from '@/net/records';
import { PaidAlready } from './Notes';

interface PaidByReceiptProps {
  history?: StudentTransactionHistoryEntry[];
  /** Whether a payment was for what the page asks to pay for. */
  isForThis: (paidFor: { CID?: Id | null; TID?: Id; Code?: string }) => boolean;
  /** Shown while staff check the receipt. */
  checkedText?: 'beingChecked' | 'bookingChecked';
}

/** Tells a student who has paid by receipt already, and may not know that it arrived, or that it is still missing. */
export const PaidByReceipt = ({
  history = [],
  isForThis,
  checkedText = 'beingChecked',
}: PaidByReceiptProps) => {
  const rows = history.flatMap(({ TransactionStudent }) => TransactionStudent ?? []);
  const checked = rows.find((row) => row.isReceiptWaiting && isForThis(row));
  if (checked) return <PaidAlready text={t(`Payment.${checkedText}`, { sum: `$${checked.Amount}` })} />;
  const due = rows.flatMap(({ ReceiptDue = [] }) => ReceiptDue).find(({ Detail }) => isForThis(Detail));
  return due && <PaidAlready text={t('Payment.receiptStillDue', { sum: `$${due.Detail.Amount}` })} />;
};
