import { t } from '@/i18n/Translations';
import { push } from '@/managers/navigation';
import type { ReceiptDue } from '@/net/records';
import { RowButton } from './RowButton';

/** Leads to the upload of a missing receipt. What it was to pay for may have ended, and with it the way over its page. */
export const ReceiptButton = ({ receiptDue }: { receiptDue: ReceiptDue }) => {
  const { Platform, Amount, CID, TID, Code } = receiptDue.Detail;
  const open = () =>
    push(`AccountDeposit${Platform}`, { price: Amount, caseDetail: { ID: CID, TID, Code }, receiptDue });
  return <RowButton isFilled word={t('Tab4_Tutor.TutorAccountDeposit.uploadRecepit')} onPress={open} />;
};
