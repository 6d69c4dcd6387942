/*
 * Shows a user the confirmation letter for a set of lesson terms and lets them agree to it or
 * leave it. The terms and the case record are first merged into letter data, from which a view is
 * chosen by role, price mode and kind of course. The opened dialog then holds a ref to that view
 * and the coupon it reports, and reads both when the right button is pressed. Nothing is saved
 * here: agreement is handed to the caller's `onConfirm`, which decides what to send.
 */
import { createRef, type ReactNode, type Ref } from 'react';
import type { ScrollViewInstance } from 'react-native';
import type { AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import { notice } from '@/components/dialogs/notice';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { isShortTermCourse } from '@/marketplace/case/caseRules';
import type { CouponDetail, MatchCaseRecord, Proposal } from '@/net/records';
import type { ConfirmationLetterData } from '@/pages/confirmcase/letters/letterData';
import {
  TutorConfirmationLetterView,
  type TutorLetterHandle,
} from '@/pages/confirmcase/letters/TutorConfirmationLetterView';
import { TutorConfirmationShortTermLetterView } from '@/pages/confirmcase/letters/TutorConfirmationShortTermLetterView';
import { AppStatusManager } from '@/session/AppStatusManager';
import { withLessonCount } from '../model/caseTypeRules';
import { question } from '../room/dialogs';
import type { Room } from '../room/Room';
import { roomText } from '../roomText';
import { StudentLetter, TutorTextLetter } from './ConfirmationLetter';

/**
 * The record passes through `withLessonCount` with the same terms, so a letter must take its case
 * detail from here and not from the room's raw record.
 */
export const letterDataOf = (terms: Proposal, caseDetail: MatchCaseRecord): ConfirmationLetterData => ({
  price: terms.Price,
  hourPerLesson: terms.HourPerLesson,
  numberLeson: terms.NumberLeson,
  firstLessonTime: terms.FirstLessonTime,
  lessonGroup: terms.LessonDateTime,
  caseDetail: withLessonCount(caseDetail, terms),
});

interface TutorsChoices {
  ref?: Ref<TutorLetterHandle>;
  passCouponDetail?: (coupon: CouponDetail) => void;
}

/**
 * Just the last of the four letters receives `choices`. With the other three, the ref stays null
 * and no coupon is reported.
 */
export const getConfirmationLetterContent = (
  room: Room,
  data: ConfirmationLetterData,
  choices?: TutorsChoices,
): ReactNode => {
  // The order of the checks matters: a student gets the same letter in either price mode, and the
  // length of the course counts just for a tutor in the new price mode.
  if (!room.isTutor) return <StudentLetter data={data} />;
  if (!AppStatusManager.isNewPriceMode()) return <TutorTextLetter data={data} />;
  return isShortTermCourse(data.caseDetail) ? (
    <TutorConfirmationShortTermLetterView
      data={data}
      tutorTotalLessonNum={room.inputs().tutorTotalLessonNum}
    />
  ) : (
    <TutorConfirmationLetterView data={data} {...choices} />
  );
};

interface LetterToSign {
  title: string;
  data: ConfirmationLetterData;
  /**
   * With null no letter appears and `onConfirm` is never called, though the analytics event is
   * still logged.
   */
  dialog: AlertsModalHandle | null;
  /** Called with the coupon that this letter shows. */
  onConfirm: (coupon: CouponDetail | null) => void;
}

/** Shows the letter that the user reads before proposing or accepting. */
export const openLetter = (room: Room, { title, data, dialog, onConfirm }: LetterToSign): void => {
  const letter = createRef<TutorLetterHandle>();
  const contentRef = createRef<ScrollViewInstance>();
  // Read when the right button is pressed, so the last coupon reported wins. It stays null if the
  // letter reports none.
  let coupon: CouponDetail | null = null;
  const passCouponDetail = (picked: CouponDetail) => {
    coupon = picked;
  };
  AnalyticsManager.logEvent('C_Chatroom_Accept');
  dialog?.openModal(
    question({
      title,
      content: getConfirmationLetterContent(room, data, { ref: letter, passCouponDetail }),
      contentRef,
      padding: false,
      cancelable: false,
      disabledCloseModal: true,
      leftOnPress: dialog.closeModal,
      rightOnPress() {
        // The comparison with `false` is deliberate: a letter without a handle gives undefined
        // here and may be confirmed, whereas a plain negation would block it for good.
        if (letter.current?.isCheckedAllItem() === false) {
          // The terms stand at the letter's end, which most screens don't show at first.
          contentRef.current?.scrollToEnd({ animated: false });
          return dialog.Alerts?.openModal(notice(roomText('agreeToAll')));
        }
        // The letter closes before `onConfirm` runs, because that callback can open a dialog of
        // its own, as `maySave` does when the terms have changed. Closing afterwards could take
        // that one away.
        dialog.closeModal();
        onConfirm(coupon);
      },
    }),
  );
};
