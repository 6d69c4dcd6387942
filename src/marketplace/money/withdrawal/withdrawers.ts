/*
 * Gives the withdrawal form all that depends on who withdraws: the request to send, the analytics
 * event, whether an amount may be typed, and the texts. Both variants are functions, so the texts
 * are looked up at each call and not once when the module loads. The tutor's object sets the shape
 * that the student's must follow.
 */
import { t } from '@/i18n/Translations';
import type { ServerRequest } from '@/net/envelope';
import type { TransactionRequest } from '@/net/records';
import { requests } from '@/net/requests';

const TUTOR = 'Tab4_Tutor.AccountWithdrawalPage';
const STUDENT = 'Tab4_Student.StudentWithdrawPage';

const tutor = () => ({
  // Typed with an unknown result, so that the shape derived from this object doesn't bind the
  // student's request to the result type of the tutor's.
  request: (withdrawal: TransactionRequest): ServerRequest<unknown> =>
    requests.addTransactionRecord(withdrawal),
  event: 'C_Tutor_WD_Confirm',
  canTypeAmount: true,
  confirmWord: t('General.confirm'),
  nothingToWithdraw: t(`${TUTOR}.noBalance`),
  method: t(`${TUTOR}.withdrawMethod`),
  payee: {
    bankName: { label: t(`${TUTOR}.transferbank`), placeholder: t(`${TUTOR}.inputTransferBank`) },
    bankAccountNum: { label: t(`${TUTOR}.accountNumber`), placeholder: t(`${TUTOR}.inputAccountNumber`) },
    bankAccountName: { label: t(`${TUTOR}.accountName`), placeholder: t(`${TUTOR}.inputAccountName`) },
  },
  amount: t(`${TUTOR}.withdrawAmount`),
  incomplete: t(`${TUTOR}.inputAllTheInfo`),
  question: t(`${TUTOR}.confimrTake`),
  accepted: t(`${TUTOR}.widthDrawSucess`),
  refused: t(`${TUTOR}.withDrawFail`),
});

/**
 * Derived from the tutor's object: a field added there must also be added for students before the
 * code compiles.
 */
export type Withdrawer = ReturnType<typeof tutor>;

const student = (): Withdrawer => ({
  request: requests.addTransactionRecordStudent,
  event: 'C_Student_WD_Confirm',
  canTypeAmount: false,
  confirmWord: t('General.confirm2'),
  nothingToWithdraw: t(`${STUDENT}.noremain`),
  method: t(`${STUDENT}.method`),
  payee: {
    bankName: { label: t(`${STUDENT}.banktransfer`), placeholder: t(`${STUDENT}.inputBankAcc`) },
    bankAccountNum: { label: t(`${STUDENT}.accNum`), placeholder: t(`${STUDENT}.inputaccNum`) },
    bankAccountName: {
      label: t(`${STUDENT}.accName`),
      placeholder: t('General.pleaseInput') + t(`${STUDENT}.accName`),
    },
  },
  amount: t(`${STUDENT}.withdrawAmount`),
  incomplete: t(`${STUDENT}.pleaseinputallinfo`),
  question: t(`${STUDENT}.confirmWithdraw`),
  accepted: t(`${STUDENT}.accpetedWithdraw`),
  refused: t(`${STUDENT}.withdrawfail`),
});

/** What differs between a tutor's and a student's withdrawal: the request and the texts. */
export const withdrawers = { tutor, student };
