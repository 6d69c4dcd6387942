import { t } from '@/i18n/Translations';
import { isLeftUnpaid } from '@/marketplace/account/ownTransactions';
import { PaidAlready } from '@/marketplace/money/PaidAlready';
import type { Id } from '@/net/envelope';
import { type StudentTransactionHistoryEntry, TransactionStatus } from '@/net/records';

const TEXTS = {
  lessons: { checked: 'beingChecked', due: 'receiptStillDue' },
  // Uploaded from the history, the receipt would be for the lesson times that were chosen first.
  booking: { checked: 'bookingChecked', due: 'bookingReceiptDue' },
} as const;

interface PaidByReceiptProps {
  history?: StudentTransactionHistoryEntry[];
  /** Whether a payment was for what the page asks to pay for. */
  isForThis: (paidFor: { CID?: Id | null; TID?: Id; Code?: string }) => boolean;
  /** "booking" is one with a premium tutor. */
  kind?: keyof typeof TEXTS;
}

/**
 * Tells a student who has paid by receipt already, and may not know that it arrived, or that it is still missing. Place
 * it above the payment methods: whoever comes back from one of them has them in sight, not the page's top.
 */
export const PaidByReceipt = ({ history = [], isForThis, kind = 'lessons' }: PaidByReceiptProps) => {
  const texts = TEXTS[kind];
  const rows = history.flatMap(({ TransactionStudent }) => TransactionStudent ?? []);
  const checked = rows.find((row) => row.isReceiptWaiting && isForThis(row));
  if (checked) return <PaidAlready text={t(`Payment.${texts.checked}`, { sum: `$${checked.Amount}` })} />;
  const due = rows.flatMap(({ ReceiptDue = [] }) => ReceiptDue).find(({ Detail }) => isForThis(Detail));
  if (due) return <PaidAlready text={t(`Payment.${texts.due}`, { sum: `$${due.Detail.Amount}` })} />;
  // The server doesn't say whether this one has its receipt, nor whether it still pays for the same.
  const waiting = rows.find(
    (row) =>
      row.Action === 'DP' && row.Status === TransactionStatus.waiting && !isLeftUnpaid(row) && isForThis(row),
  );
  return waiting && <PaidAlready text={t('Payment.maybePaid', { sum: `$${waiting.Amount}` })} />;
};
