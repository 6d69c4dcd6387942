/*
 * Shows either a gray button that says why no application can be made, or an orange one that opens
 * the form. The route parameters, the record and a local flag together decide which. A successful
 * application sets the flag, which closes the button without waiting for a new record.
 */
import { useRef, useState } from 'react';
import { WideButton } from '@/components/buttons/WideButton';
import type { Load } from '@/components/loading/useLoad';
import { textsOf } from '@/i18n/Translations';
import { useParams } from '@/managers/useParams';
import { requireLogin } from '@/marketplace/account/guestGate';
import { FeeLine } from '@/marketplace/case/fee/FeeLine';
import type { Wallet } from '@/marketplace/money/balance';
import { ApplicationType, type CaseRecord, PostedCaseStatus } from '@/net/records';
import { ModalApplyCase, type ModalApplyCaseHandle } from '@/pages/apply/form/ModalApplyCase';
import { ownApplication } from '@/pages/apply/form/sendApplication';

const text = textsOf('Tab3_Tutor.TutorCaseInfo');

interface SubmitSectionProps {
  record: CaseRecord;
  wallet: Load<Wallet>;
}

/** The button that opens the application form, while the case takes applications, and what the platform charges. */
export const SubmitSection = ({ record, wallet }: SubmitSectionProps) => {
  const { Type, caseId, Status = 0 } = useParams<'CaseInfo'>();
  const form = useRef<ModalApplyCaseHandle>(null);
  const [hasSent, setHasSent] = useState(false);
  const isSent = hasSent || Boolean(ownApplication(record));
  const hasApplied = Number(Type) === ApplicationType.applied;
  // The higher of the two statuses counts, so one of them at matched is enough to end the case.
  // The status from the route is used only along with a caseId.
  const hasEnded = Math.max(record.Status, caseId ? Status : 0) >= PostedCaseStatus.matched;
  // The first condition that holds picks the word: a case that has ended and was also applied for
  // reads 'end', not 'submitted'.
  const closedWord = (hasApplied && 'submit') || (hasEnded && 'end') || (isSent && 'submitted');
  return (
    <>
      {closedWord ? (
        <WideButton buttonType="btn_rectangle_gray" buttonText={text(closedWord)} marginBottom={1} />
      ) : (
        <WideButton
          buttonType="btn_rectangle_orange"
          buttonText={text('submit')}
          marginBottom={1}
          onClick={() => requireLogin() && form.current?.openModal()}
        />
      )}
      <FeeLine record={record} />
      <ModalApplyCase ref={form} record={record} wallet={wallet} onApplied={() => setHasSent(true)} />
    </>
  );
};
