import type { Id } from '../envelope';
import type { CouponDetail, Proposal, RejectReason } from './cases';

/** The three ids that name a chatroom: its case, its student and its tutor. */
export interface ChatroomIds {
  CID: Id;
  SID: Id;
  TID: Id;
}

/** A message of a chatroom's history; it carries a text or one uploaded file. */
export interface ChatMessage {
  SenderID: Id;
  Message?: string;
  /** Address of the uploaded picture. */
  Image?: string;
  Audio?: { url: string; duration: number };
  PDF?: { url: string; fileName: string };
  AfterFirstLesson?: boolean;
  isHideMsg?: boolean;
  LastUpdate?: number;
  /** 1 highlights it. */
  LayoutStyle?: number;
}

/** A message as it is sent, and as the push "chatMessage" brings it. */
export interface ChatMessageRecord extends ChatMessage, ChatroomIds {}

export type SystemMessageType =
  | 'TutorFirstConfirm'
  | 'StudentFirstConfirm'
  | 'SecondConfirm'
  | 'SecondConfirmLessonTutor'
  | 'SecondConfirmLessonTutorBank'
  | 'SecondConfirmLessonStudent'
  | 'PaymentInsufficient'
  | 'PaymentFailed'
  | 'PaymentSuccessTutor'
  | 'PaymentSuccessTutorBank'
  | 'PaymentSuccessStudent'
  | 'PaymentExpiredTutor'
  | 'PaymentExpiredStudent'
  | 'LessonConfirmation'
  | 'LessonFinishStudent'
  | 'LessonAbort'
  | 'TutorRejectConfirmation'
  | 'ScholarshipInfo'
  | 'ScholarshipDistribute'
  | 'ReissuanceCourse'
  | 'TuitionSuc'
  | 'TuitionSucTutor'
  | 'SystemMessageTick'
  | 'StudentRenewalReminder'
  | 'StudentRejectReminder'
  | 'StudentConfirmedRenewalReminder'
  | 'AfterConfirm'
  | 'StudentPhone'
  | 'TutorPhone'
  | 'TutorPhoneWarning'
  | 'StudentPhoneWarning'
  | 'TutorEmailWarning'
  | 'StudentEmailWarning'
  | 'TutorChineseCharPhoneNumberWarning'
  | 'StudentChineseCharPhoneNumberWarning'
  | 'TutorSystemMessage'
  | 'SystemMessage';

/** `Status` of the box that shows proposed lessons in a chatroom. */
export const ConfirmBoxStatus = {
  pending: 0,
  accepted: 1,
  withdrawn: -1,
  refused: -2,
  refusedBySystem: -3,
} as const;

/** `Status` of a box that asks the student to pay. */
export const PaymentBoxStatus = { due: 0, paid: 1, receiptWaits: 2, expired: -1, roomClosed: -4 } as const;

/** `Status` of any other system message's box. */
export const BoxStatus = { open: 0, done: 1 } as const;

/** A message of the platform in a chatroom. If the app doesn't know its `Type`, it shows the text. */
export interface SystemMessageRecord extends Proposal {
  _id: Id;
  Type: SystemMessageType;
  Message?: string;
  Status: number;
  /** The lesson that the message is about. */
  LessonTime?: number;
  /** Lessons taken before a course was cancelled. */
  LessonCompleted?: number;
  FinalConfirm?: number;
  PaymentDeadline?: number;
  /** Receipts uploaded so far. */
  PaymentCount?: number;
  scholarship?: number;
  TransactionID?: Id;
  /** Null removes the coupon chosen before; without this field it stays. */
  CouponDetail?: CouponDetail | null;
  RejectReason?: RejectReason;
  CreateTime?: number;
  LastUpdate?: number;
  LayoutStyle?: number;
  /** If false, the message is hidden from the tutor; the next field does the same for the student. */
  isTutorShow?: boolean;
  isStudentShow?: boolean;
}

export interface ChatHistoryRecord {
  MessageDetail: ChatMessage[];
  SystemMessage?: SystemMessageRecord[];
  StudentLastSeen?: number;
  TutorLastSeen?: number;
  /** When the other party was last online. A newer message has not reached them yet. */
  LastLogin?: number;
}

/** Where to put a file, and where it can be read afterwards. */
export interface UploadAddress {
  presignedUrl: string;
  url: string;
}

/** The newest message of a chatroom, as the unread list shows it. */
export interface LastMessage {
  SenderID?: number;
  Message?: string | null;
  Audio?: ChatMessage['Audio'] | string | null;
  Image?: string | null;
  PDF?: ChatMessage['PDF'] | null;
  isHideMsg?: boolean;
  LastUpdate?: number;
}

/** One chatroom of the unread list; `ID` is its case, and the first entry carries the user's total. */
export interface UnreadMsgEntry {
  ID: Id;
  SID: Id;
  TID: Id;
  numOfUnreadMsg: number;
  TutorLastSeenTime?: number;
  lastMsg?: LastMessage[];
  totalUnreadMsg?: number;
}
