/*
 * Turns a failed application into what the tutor gets to see. `explanation` picks a dialog for the
 * refusals that have one, and `tellFailure` opens it, or falls back to a line of text when there
 * is no such dialog or the form's modal is gone.
 */
import type { AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import { t } from '@/i18n/Translations';
import { navigate } from '@/managers/navigation';
import { banDialog } from '@/marketplace/account/banDialog';
import { type Failure, failureCode, failureText } from '@/net/failureText';
import { ApplyResultCode } from '@/net/records';
import { AppStatusManager } from '@/session/AppStatusManager';
import { depositNeededDialog } from '../deposit/depositDialogs';
import { tooLateDialog } from './passDialogs';

interface OpenForm {
  dialog: AlertsModalHandle | null;
  tell: (text: string) => void;
  /** Closes the form on the way to another page. */
  leaveFor: (event: string, open: () => void) => () => void;
  loadOpenChatStatus: () => void;
}

const explanation = (
  failure: Failure,
  { dialog, leaveFor, loadOpenChatStatus }: OpenForm,
): AlertsModalOptions | undefined => {
  if (failure.kind !== 'refused') return undefined;
  if (failure.code === ApplyResultCode.depositNeeded) {
    // The price comes out of the refusal's message, and both the dialog and the top-up page
    // receive it.
    const price = Number(failure.reply.message?.resMsg);
    return depositNeededDialog(dialog, price, {
      topUp: leaveFor('C_Tutor_Case_Apply_Deposit', () => navigate('TutorAccountDeposit', { price })),
      bindCard: leaveFor('C_Tutor_Case_Apply_Bind_Card', () => navigate('TutorWalletBindCreditCard')),
    });
  }
  // The ban is tested before `tooLate`, so a banned tutor who is also late sees the ban dialog. A
  // needed deposit has already been answered above.
  if (AppStatusManager.getBanned() || failure.code === ApplyResultCode.banned) return banDialog(failure);
  return failure.code === ApplyResultCode.tooLate ? tooLateDialog(loadOpenChatStatus) : undefined;
};

/** Tells the tutor why an application did not go through. */
export const tellFailure = (failure: Failure, form: OpenForm): void => {
  const options = explanation(failure, form);
  // Without a modal, a late application still gets its own wording.
  if (options && form.dialog) form.dialog.openModal(options);
  else if (failureCode(failure) === ApplyResultCode.tooLate)
    form.tell(t('Tab2_Tutor.TevrinPassRelated.sorryTooSlow'));
  else form.tell(failureText(failure));
};
