import { sameId } from '@/data/lookup';
import { t } from '@/i18n/Translations';
import { hideContactDetails, hideMessageWithStar } from '@/marketplace/case/chat/lastMessage';
import type { Id } from '@/net/envelope';
import {
  type ChatHistoryRecord,
  type ChatMessage,
  ConfirmBoxStatus,
  PaymentBoxStatus,
  type SystemMessageRecord,
  type SystemMessageType,
} from '@/net/records';
import { uploadedFile } from '@/net/uploadedFile';
import { roomText } from '../roomText';
import {
  type ChatItem,
  type ChatroomMessage,
  contentOf,
  Delivery,
  isFrom,
  isKind,
  isLocal,
  isUnsent,
  PAYMENT_KINDS,
  PROPOSAL_KINDS,
  type SystemItem,
} from './items';
import type { Match } from './roomState';

export interface Reader {
  userID: Id;
  isTutor: boolean;
  afterFirstLesson: boolean;
}

const shownText = (message: ChatMessage, { userID, afterFirstLesson }: Reader): string | undefined => {
  const { Message, isHideMsg } = message;
  if (typeof Message !== 'string') return undefined;
  if (sameId(message.SenderID, userID)) return Message;
  if (isHideMsg) return hideMessageWithStar(Message);
  return afterFirstLesson ? Message : hideContactDetails(Message);
};

/** A message's picture, recording or document, unless its address must not be opened. */
const mediaOf = ({ Image, Audio, PDF }: ChatMessage): Pick<ChatItem, 'image' | 'audio' | 'pdf'> => {
  const [image, clip, document] = [Image, Audio?.url, PDF?.url].map(uploadedFile);
  return {
    image,
    audio: Audio && clip ? { ...Audio, url: clip } : undefined,
    pdf: PDF && document ? { ...PDF, url: document } : undefined,
  };
};

/** A message from the history or a push, with the text that the user may see of it. */
export const chatItem = (_id: string, message: ChatMessage, text?: string, status?: number): ChatItem => {
  const media = message.isHideMsg ? {} : mediaOf(message);
  const isWithheld =
    Boolean(message.Image || message.Audio || message.PDF) && !Object.values(media).some(Boolean);
  const isMasked = !isWithheld && !message.isHideMsg && text !== undefined && text !== message.Message;
  return {
    _id,
    createdAt: message.LastUpdate ?? 0,
    user: { _id: message.SenderID },
    layoutStyle: message.LayoutStyle,
    content: contentOf(message),
    text: isWithheld ? roomText(message.PDF ? 'hideFile' : 'hideImageOrAudio') : text,
    status,
    ...(isMasked && { isMasked }),
    ...media,
  };
};

const deliveryOf = (
  { LastUpdate = 0 }: ChatMessage,
  history: ChatHistoryRecord,
  isTutor: boolean,
): number => {
  const lastSeen = (isTutor ? history.StudentLastSeen : history.TutorLastSeen) ?? 0;
  // Check this first: somebody who stays logged in also reads messages newer than `LastLogin`.
  if (lastSeen >= LastUpdate) return Delivery.read;
  return history.LastLogin !== undefined && history.LastLogin < LastUpdate
    ? Delivery.sent
    : Delivery.delivered;
};

const isShown = ({ Type, isTutorShow, isStudentShow }: SystemMessageRecord, isTutor: boolean): boolean =>
  isTutor
    ? isTutorShow !== false && Type !== 'TutorPhone' && Type !== 'StudentPhoneWarning'
    : isStudentShow !== false && !['StudentPhone', 'TutorPhoneWarning', 'AfterConfirm'].includes(Type);

const boxItem = (box: SystemMessageRecord, place: number): SystemItem => ({
  _id: `box-${place}`,
  system: true,
  createdAt: box.CreateTime || box.LastUpdate || 0,
  type: box.Type,
  text: box.Message,
  status: box.Status,
  layoutStyle: box.LayoutStyle,
  msgID: box._id,
  terms: box,
  finalConfirm: box.FinalConfirm,
  paymentDeadline: box.PaymentDeadline,
  paymentCount: box.PaymentCount,
  lessonTime: box.LessonTime,
  lessonCompleted: box.LessonCompleted,
  scholarship: box.scholarship,
  transaction: box.TransactionID,
});

const isOneOf = (kinds: readonly SystemMessageType[], box: SystemMessageRecord) => kinds.includes(box.Type);

const couponsIn = (boxes: SystemMessageRecord[]): Pick<Match, 'couponDetail' | 'couponDetailConfirmed'> => {
  const box = boxes.findLast((other) => isOneOf(PROPOSAL_KINDS, other) && other.CouponDetail !== undefined);
  const coupon = box?.CouponDetail ?? null;
  const inForce = box?.Type === 'TutorFirstConfirm' ? ConfirmBoxStatus.pending : ConfirmBoxStatus.accepted;
  return { couponDetail: box?.Status === inForce ? coupon : null, couponDetailConfirmed: coupon };
};

/** Leaves out damaged records, so that the others still show. */
const recordsIn = <Row>(list: Row[] | undefined): Row[] =>
  Array.isArray(list) ? list.filter((row) => row && typeof row === 'object') : [];

export const newestFirst = (one: ChatroomMessage, other: ChatroomMessage) => other.createdAt - one.createdAt;

/** True while staff check a receipt of the student. */
const awaitsApproval = ({ SystemMessage }: ChatHistoryRecord): boolean =>
  recordsIn(SystemMessage).some(
    (box) => isOneOf(PAYMENT_KINDS, box) && box.Status === PaymentBoxStatus.receiptWaits,
  );

/** Reads a history as the tutor or the student may see it. */
export const readHistory = (
  history: ChatHistoryRecord,
  reader: Reader,
): Omit<Match, 'caseDetail' | 'afterFirstLesson'> => {
  const { isTutor } = reader;
  const chat = recordsIn(history.MessageDetail).map((message, place) =>
    chatItem(`message-${place}`, message, shownText(message, reader), deliveryOf(message, history, isTutor)),
  );
  const boxes = recordsIn(history.SystemMessage);
  const shown = boxes.filter((box) => isShown(box, isTutor));
  return {
    messages: [...chat, ...shown.map(boxItem)].sort(newestFirst),
    ...couponsIn(isTutor ? shown : []),
    scholarshipAmount: shown.findLast((box) => box.Type === 'ScholarshipDistribute')?.scholarship ?? 0,
    isPaymentApprovalState: awaitsApproval(history),
  };
};

const isStored = ({ status = Delivery.sent }: ChatItem): boolean => status >= Delivery.sent;

const keyOf = ({ user, content }: ChatItem): string | undefined => content && `${user._id} ${content}`;

/** Messages of this visit that the history lacks: the user's on their way or failed, and what a push has brought. */
export const missingFrom = (read: ChatroomMessage[], held: ChatroomMessage[]): ChatItem[] => {
  const copies = new Map<string | undefined, number>();
  for (const item of read) if (!item.system) copies.set(keyOf(item), (copies.get(keyOf(item)) ?? 0) + 1);
  const said = held.filter((item) => !item.system).reverse();
  // The same words may have been sent twice. First match the messages that are known to be stored.
  return [...said.filter(isStored), ...said.filter((item) => !isStored(item))].filter((item) => {
    const key = keyOf(item);
    const left = key === undefined ? 0 : (copies.get(key) ?? 0);
    copies.set(key, left - 1);
    return left <= 0 && isLocal(item);
  });
};

/**
 * Moves the user's unsent messages to the end, each with the warning that follows it. The server will store them after
 * whatever arrives before them, whatever the phone's clock says.
 */
export const withUnsentLast = (messages: ChatroomMessage[]): ChatroomMessage[] => {
  if (!messages.some(isUnsent)) return messages;
  const unsent = new Set<ChatroomMessage>();
  let before: ChatroomMessage | undefined;
  for (const item of [...messages].reverse()) {
    const isWarning = item.system && isLocal(item) && item.type.endsWith('Warning');
    if (isUnsent(item) || (isWarning && before && unsent.has(before))) unsent.add(item);
    before = item;
  }
  return [...unsent].reverse().concat(messages.filter((item) => !unsent.has(item)));
};

/** Replaces the list by a newly read history, and keeps the messages and notices that only this phone has. */
export const mergeHistory = (
  read: ChatroomMessage[],
  held: ChatroomMessage[],
  userID: Id,
): ChatroomMessage[] => {
  const notices = held.filter(
    (item) =>
      isLocal(item) &&
      isKind(item, 'SystemMessage', 'StudentPhone', 'TutorPhone') &&
      !read.some((other) => other.system && other.text === item.text),
  );
  const isHeard = (item: ChatroomMessage): boolean => !item.system && !isFrom(item, userID);
  const latest = read.find(isHeard)?.createdAt ?? 0;
  const missing = missingFrom(read, held).filter((item) => !isHeard(item) || item.createdAt > latest);
  const kept = [...missing, ...notices];
  return kept.length > 0 ? [...kept, ...read].sort(newestFirst) : read;
};

/**
 * Puts before the oldest message what the staff who match the case do. In an empty room, it gets the time when the room
 * was opened.
 */
export const withInstruction = (
  messages: ChatroomMessage[],
  isTutor: boolean,
  roomOpened: number,
): ChatroomMessage[] => [
  ...messages,
  {
    _id: 'instruction',
    system: true,
    type: 'SystemMessage',
    text: isTutor ? roomText('instruction') : t('Tab3_Student.StudentChatRoomPage.instruction'),
    createdAt: (messages.at(-1)?.createdAt ?? roomOpened) - 1,
  },
];
