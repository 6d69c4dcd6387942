import { useRef, useState } from 'react';
import { WideButton } from '@/components/buttons/WideButton';
import { type Load, useLoad } from '@/components/loading/useLoad';
import { textsOf } from '@/i18n/Translations';
import { navigate } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';
import { requireLogin } from '@/marketplace/account/guestGate';
import { FeeLine } from '@/marketplace/case/fee/FeeLine';
import type { Wallet } from '@/marketplace/money/balance';
import { ApplicationType, type CaseRecord, PostedCaseStatus } from '@/net/records';
import { done } from '@/net/results';
import { isRoomUnlocked } from '@/pages/apply/detail/isRoomUnlocked';
import { ModalApplyCase, type ModalApplyCaseHandle } from '@/pages/apply/form/ModalApplyCase';
import { ownApplication, ownEntry, ownInvitation } from '@/pages/apply/form/sendApplication';

const text = textsOf('Tab3_Tutor.TutorCaseInfo');

interface SubmitSectionProps {
  record: CaseRecord;
  /** Reads the case again. */
  reload: () => void;
  wallet: Load<Wallet>;
}

/**
 * The button that opens the application form, while the case takes applications, or the student's invitation, while it
 * awaits an answer; and what the platform charges.
 */
export const SubmitSection = ({ record, reload, wallet }: SubmitSectionProps) => {
  const { Type, caseId, Status = 0 } = useParams<'CaseInfo'>();
  const form = useRef<ModalApplyCaseHandle>(null);
  const [hasSent, setHasSent] = useState(false);
  const isSent = hasSent || Boolean(ownApplication(record));
  const hasApplied = Number(Type) === ApplicationType.applied;
  const hasEnded = Math.max(record.Status, caseId ? Status : 0) >= PostedCaseStatus.matched;
  const isAccepted = useLoad(async () => done(await isRoomUnlocked(record.ID)), {
    on: 'focus',
    enabled: Boolean(ownInvitation(record)),
  });
  const closedWord =
    (hasApplied && 'submit') ||
    (hasEnded && 'end') ||
    (isSent && 'submitted') ||
    (ownEntry(record) && 'invited');
  const openInvitation = () =>
    navigate('TutorApplicationDetailPage', { ID: record.ID, Type: ApplicationType.invited });
  const awaitsAnswer = closedWord === 'invited' && isAccepted.value === false;
  return (
    <>
      {awaitsAnswer ? (
        <WideButton
          buttonType="btn_rectangle_orange"
          buttonText={text('answerInvitation')}
          marginBottom={1}
          onClick={openInvitation}
        />
      ) : closedWord ? (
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
      <ModalApplyCase
        ref={form}
        record={record}
        wallet={wallet}
        onApplied={() => setHasSent(true)}
        onInvited={reload}
      />
    </>
  );
};
