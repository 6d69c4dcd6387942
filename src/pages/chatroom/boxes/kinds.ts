import type { ComponentType } from 'react';
import type { SystemMessageType } from '@/net/records';
import type { SystemItem } from '../model/items';
import { ConfirmBox } from './ConfirmBox';
import { LessonAbortBox, LessonFinishBox, LessonSignBox, ReminderBox, RenewalOfferBox } from './LessonBoxes';
import { CancelledBox, DoneBox, PaymentExpiredBox, PaymentNoticeBox, TimeChosenBox } from './NoticeBoxes';
import { BankBox, PaymentBox } from './PaymentBoxes';
import { ScholarshipDistributeBox, ScholarshipInfoBox } from './ScholarshipBoxes';

/** The box for each type of system message. A type without one is shown as text. */
type Boxes = Partial<Record<SystemMessageType, ComponentType<{ item: SystemItem }>>>;

/** How each step of a match is drawn, from the proposal to the scholarship. */
export const MATCH_BOXES: Boxes = {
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

/** All of those, with the boxes for lessons and renewals, which a room that staff match lacks. */
export const BOXES: Boxes = {
  ...MATCH_BOXES,
  LessonConfirmation: LessonSignBox,
  LessonFinishStudent: LessonFinishBox,
  LessonAbort: LessonAbortBox,
  ReissuanceCourse: RenewalOfferBox,
  StudentRenewalReminder: ReminderBox,
  StudentRejectReminder: ReminderBox,
  StudentConfirmedRenewalReminder: ReminderBox,
};
