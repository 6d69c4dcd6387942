import type { RoomVariant } from '../room/Room';
import { ConfirmBox } from './ConfirmBox';
import { LessonAbortBox, LessonFinishBox, LessonSignBox, ReminderBox, RenewalOfferBox } from './LessonBoxes';
import { CancelledBox, DoneBox, PaymentExpiredBox, PaymentNoticeBox, TimeChosenBox } from './NoticeBoxes';
import { BankBox, PaymentBox } from './PaymentBoxes';
import { ScholarshipDistributeBox, ScholarshipInfoBox } from './ScholarshipBoxes';

/** How each step of a match is drawn, from the proposal to the scholarship. */
export const MATCH_BOXES: RoomVariant['boxes'] = {
  TutorFirstConfirm: ConfirmBox,
  StudentFirstConfirm: ConfirmBox,
  SystemMessageTick: TimeChosenBox,
  TutorRejectConfirmation: CancelledBox,

  SecondConfirmLessonStudent: PaymentBox,
  PaymentInsufficient: PaymentBox,
  PaymentFailed: PaymentBox,
  SecondConfirmLessonTutorBank: BankBox,
  PaymentSuccessTutorBank: BankBox,
  SecondConfirmLessonTutor: PaymentNoticeBox,
  PaymentSuccessTutor: PaymentNoticeBox,
  PaymentSuccessStudent: PaymentNoticeBox,
  PaymentExpiredTutor: PaymentNoticeBox,
  PaymentExpiredStudent: PaymentExpiredBox,
  ScholarshipInfo: ScholarshipInfoBox,
  ScholarshipDistribute: ScholarshipDistributeBox,
  TuitionSuc: DoneBox,
  TuitionSucTutor: DoneBox,
};

/** All of those, with the boxes for lessons and renewals. */
export const BOXES: RoomVariant['boxes'] = {
  ...MATCH_BOXES,
  LessonConfirmation: LessonSignBox,
  LessonFinishStudent: LessonFinishBox,
  LessonAbort: LessonAbortBox,
  ReissuanceCourse: RenewalOfferBox,
  StudentRenewalReminder: ReminderBox,
  StudentRejectReminder: ReminderBox,
  StudentConfirmedRenewalReminder: ReminderBox,
};
