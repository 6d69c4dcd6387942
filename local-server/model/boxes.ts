/*
 * Writes system message boxes into a chatroom, changes their status later, and tells the student
 * and tutor by push. A box takes its text and readers from one table keyed by kind, unless the
 * caller passes its own. Boxes live in `room.boxes` and are changed in place, found again by kind
 * and status. Writing a box pushes nothing, so code that wants both, such as `tellStudent`, calls
 * `addBox` and then `notify`.
 */
import {
  BoxStatus,
  type CaseStatusPush,
  NOTICE_PUSH,
  PaymentBoxStatus,
  type SystemMessageRecord,
  type SystemMessageType,
} from '@/net/records';
import type { Account } from '../seeds/accounts';
import { push, stamp, userOf, type World } from '../world';
import type { Room } from './records';

type Readers = 'both' | 'student' | 'tutor';

/** The system messages that the server writes: who sees each, and its usual text. */
const KINDS = {
  TutorFirstConfirm: ['both', '導師已提出課堂安排'],
  StudentFirstConfirm: ['both', '學生已提出課堂安排'],
  SecondConfirm: ['both', '配對成功，請準時出席課堂。'],
  SecondConfirmLessonStudent: ['student', '課堂已確認，請於限期前繳交學費。'],
  SecondConfirmLessonTutor: ['tutor', '課堂已確認，正等待學生付款。'],
  SecondConfirmLessonTutorBank: ['tutor', '正等待學生付款，請先填寫收取薪金的銀行戶口。'],
  PaymentInsufficient: ['student', '款項已存入你的錢包，但不足以支付學費，請補交差額。'],
  PaymentFailed: [
    'student',
    '未能核實你的付款。如已付款，請勿再付，並聯絡客服；如未付款，請於限期前繳交學費。',
  ],
  PaymentSuccessStudent: ['student', '已收到學費，配對成功！'],
  PaymentSuccessTutor: ['tutor', '學生已付款，配對成功！請準時上課。'],
  PaymentSuccessTutorBank: ['tutor', '學生已付款，請填寫收取薪金的銀行戶口。'],
  PaymentExpiredStudent: ['student', '付款限期已過，課堂已取消。如已付款，請聯絡客服。'],
  PaymentExpiredTutor: ['tutor', '學生未有在限期前付款，課堂已取消。'],
  ScholarshipInfo: ['student', '完成課堂後可領取獎學金。'],
  ScholarshipDistribute: ['student', '課堂已完成，你有一筆獎學金可以領取。'],
  AfterConfirm: ['tutor', '首堂請帶備學歷證明，供學生或家長查閱。'],
  LessonConfirmation: ['tutor', '課堂已開始，請簽到。'],
  LessonFinishStudent: ['student', '導師已為課堂簽到。'],
  LessonAbort: ['both', '學生已終止補習。'],
  ReissuanceCourse: ['student', '本期課堂即將完結，要與導師續課嗎？'],
  TuitionSuc: [
    'student',
    '可以安排新一期課堂了。如想續課，請與導師確認上課時間，再繳交學費；如不續課，毋須理會，亦毋須付款。',
  ],
  TuitionSucTutor: ['tutor', '可以安排新一期課堂了。請與學生確認上課時間，學生付款後才作實。'],
  TutorRejectConfirmation: ['both', '導師已取消個案。'],
  SystemMessageTick: ['both', '已選定上課時間'],
  SystemMessage: ['both', ''],
} satisfies Partial<Record<SystemMessageType, [Readers, string]>>;

export const PROPOSAL_BOXES = ['TutorFirstConfirm', 'StudentFirstConfirm'] as const;
/**
 * `askAgain` closes these kinds together before it adds a new one, so a failed or insufficient
 * payment replaces whichever request was open.
 */
export const PAYMENT_BOXES = ['SecondConfirmLessonStudent', 'PaymentInsufficient', 'PaymentFailed'] as const;

const HIGHLIGHTED = 1;

/**
 * Only kinds with a row in the table can be written, so a new kind needs its readers and text
 * there first.
 */
type Kind = keyof typeof KINDS;

/** What a box of this kind says, unless it is written with a text of its own. */
export const usualText = (kind: Kind): string => KINDS[kind][1];

export const addBox = (
  world: World,
  room: Room,
  Type: Kind,
  content: Partial<SystemMessageRecord> = {},
): void => {
  const [readers, Message] = KINDS[Type];
  const time = stamp(world);
  // The running number stays unique only while boxes are appended and none is removed: the third
  // box for case 7 and tutor 12 gets `7-12-3`. `content` is spread last so that it wins over the
  // defaults, status and show flags included. It is cloned so that the box shares no nested
  // objects with the caller.
  room.boxes.push({
    _id: `${room.ID}-${room.TID}-${room.boxes.length + 1}`,
    Type,
    Message,
    Status: BoxStatus.open,
    CaseType: room.CaseType,
    CreateTime: time,
    LastUpdate: time,
    LayoutStyle: HIGHLIGHTED,
    isStudentShow: readers !== 'tutor',
    isTutorShow: readers !== 'student',
    ...structuredClone(content),
  });
};

/** Boxes of these kinds that still wait for something. */
export const openBoxes = (room: Room, kinds: readonly SystemMessageType[]): SystemMessageRecord[] =>
  room.boxes.filter(
    ({ Type, Status }) =>
      kinds.includes(Type) && (Status === BoxStatus.open || Status === PaymentBoxStatus.receiptWaits),
  );

/**
 * `openBoxes` returns a new array of the same box objects, so setting the status changes the room
 * without disturbing the loop. Boxes that are already closed keep their status.
 */
export const closeBoxes = (room: Room, kinds: readonly SystemMessageType[], Status: number): void => {
  for (const box of openBoxes(room, kinds)) box.Status = Status;
};

/** Tells the other party what a user did. Without `by` it was done by staff or by time, and both are told. */
export const announce = (world: World, room: Room, news: Omit<CaseStatusPush, 'CID'>, by?: Account): void => {
  // `by` is in effect the party to skip: `askAgain` passes the tutor to reach only the student,
  // then the student to reach only the tutor.
  for (const ID of [room.SID, room.TID])
    if (ID !== by?.ID) push(world, userOf(world, ID), 'systemMessage', { CID: room.ID, ...news });
};

export const notify = (world: World, room: Room, Message: string, by?: Account): void =>
  announce(world, room, { Status: NOTICE_PUSH, Message }, by);
