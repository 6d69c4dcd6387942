/*
 * Unlocks a room for the tutor once they have agreed to the terms. `beginUnlocking` chooses
 * between an agreement dialog and a separate page for courses; both end in `tutorUnlockMatchCase`,
 * which sends the request and clears the lock in the room's state. Failures become dialogs in
 * `unlockFailed`.
 */
import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import { notice } from '@/components/dialogs/notice';
import { t } from '@/i18n/Translations';
import { navigate } from '@/managers/navigation';
import { banDialog } from '@/marketplace/account/banDialog';
import { isShortTermCourse } from '@/marketplace/case/caseRules';
import { showTutorUnlockChatroomAgreement } from '@/marketplace/case/chatroomAgreement';
import { cardOrBalanceDialog } from '@/marketplace/money/whyBindCardDialog';
import { ask } from '@/net/ask';
import { type Failure, failureCode, failureText } from '@/net/failureText';
import { ApplyResultCode } from '@/net/records';
import { requests } from '@/net/requests';
import { askStep } from '../room/askStep';
import { failsWith } from '../room/dialogs';
import { logTap, type Room } from '../room/Room';

const unlockFailed = (room: Room, failure: Failure): AlertsModalOptions => {
  const code = failureCode(failure);
  // Both codes lead to the same dialog about a card or balance. This case and the ban return
  // before the log below, so `Unlock_Error` counts only the remaining failures.
  if (code === ApplyResultCode.cardOrBalanceNeeded || code === ApplyResultCode.tooLate)
    return cardOrBalanceDialog(room.openDialog);
  if (code === ApplyResultCode.banned) return { ...banDialog(failure), middleWord: t('General.confirm') };
  logTap(room, 'Unlock_Error');
  return notice(t('General.error'), failureText(failure));
};

const tutorUnlockMatchCase = async (room: Room): Promise<void> => {
  const unlocked = await room.submit(
    () => askStep(room, requests.tutorUnlockMatchCase(room.ids.CID), (record) => !record.isTutorSideLocked),
    failsWith(room, (failure) => unlockFailed(room, failure)),
  );
  // The lock is cleared, and `Unlock` logged, only after success; a tutor whose request failed
  // keeps the bar and can try again.
  if (!unlocked) return;
  logTap(room, 'Unlock');
  room.apply({ kind: 'changed', fields: { isTutorSideLocked: false } });
};

/** The tutor first agrees to the chatroom's rules, or to a course's terms on their own page. */
export const beginUnlocking = (room: Room): void => {
  if (!isShortTermCourse(room.get().caseDetail ?? {})) {
    showTutorUnlockChatroomAgreement(
      room.dialog.current,
      {
        isTicked: room.get().isTutorCheckAgreement === true,
        // The tick is kept in the room's state, so it survives closing the agreement and opening
        // it again.
        onTick: (isTutorCheckAgreement) => room.set({ isTutorCheckAgreement }),
      },
      () => tutorUnlockMatchCase(room),
    );
    return;
  }
  // The checkbox key contains the case's `CID`, so each case has its own.
  navigate('TutorCourseTermsConditionPage', {
    isShowChatroomRemind: true,
    checkbox_key: `TUTOR_CHATROOM_REMIND_${room.ids.CID}`,
    // The two requests don't wait for each other: the tutor's info is updated even if the
    // unlocking fails.
    callback() {
      tutorUnlockMatchCase(room);
      ask(requests.updateTutorInfo({ isCourseTutor: true, isReadCourseFeeDetail: true }));
    },
  });
};
