import { sameId } from '@/data/lookup';
import type { Id } from '@/net/envelope';
import {
  type ChatMessage,
  PaymentBoxStatus,
  type Proposal,
  type RejectReason,
  type SystemMessageType,
} from '@/net/records';
import { serverTime } from '@/platform/clock';

/** How far a message that the user sent has come. */
export const Delivery = { failed: -1, sending: 0, sent: 1, delivered: 2, read: 3 } as const;

/** The `layoutStyle` of a message that the platform highlights. */
export const HIGHLIGHTED = 1;

interface Item {
  /** Unique in its room. */
  _id: string;
  createdAt: number;
  text?: string;
  status?: number;
  layoutStyle?: number;
}

export interface ChatItem extends Item {
  system?: false;
  user: { _id: Id };
  image?: string;
  audio?: ChatMessage['Audio'];
  pdf?: ChatMessage['PDF'];
  /**
   * The text or address as the server stores it, by which the message is found in a history. Undefined for one that has
   * surely not arrived.
   */
  content?: string;
  /** True while numbers in the text are masked. A match reveals them. */
  isMasked?: boolean;
}

export interface SystemItem extends Item {
  system: true;
  type: SystemMessageType;
  /** The server's id; undefined for boxes that this phone has added. */
  msgID?: Id;
  terms?: Proposal;
  finalConfirm?: number;
  paymentDeadline?: number;
  paymentCount?: number;
  lessonTime?: number;
  lessonCompleted?: number;
  scholarship?: number;
  transaction?: Id;
  RejectReason?: RejectReason;
}

/** A row of the conversation. Lists of them are ordered newest first. */
export type ChatroomMessage = ChatItem | SystemItem;

const LOCAL = 'local-';
let lastLocalId = 0;

export const newItemId = (): string => `${LOCAL}${++lastLocalId}`;

/** Added during this visit, not read from the history. */
export const isLocal = ({ _id }: ChatroomMessage): boolean => _id.startsWith(LOCAL);

export const systemItem = (type: SystemMessageType, fields?: Partial<SystemItem>): SystemItem => ({
  _id: newItemId(),
  createdAt: serverTime(),
  system: true,
  type,
  status: 0,
  ...fields,
});

export const contentOf = ({ Message, Image, Audio, PDF }: Partial<ChatMessage>): string | undefined =>
  Message || Image || Audio?.url || PDF?.url;

export const isFrom = (item: ChatroomMessage, sender: Id): item is ChatItem =>
  !item.system && sameId(item.user._id, sender);

/** True for a message of the user that the server doesn't have: on its way, or failed. */
export const isUnsent = (item: ChatroomMessage): item is ChatItem =>
  !item.system && (item.status === Delivery.sending || item.status === Delivery.failed);

export const isKind = (item: ChatroomMessage, ...kinds: SystemMessageType[]): item is SystemItem =>
  item.system === true && kinds.includes(item.type);

export const PROPOSAL_KINDS = ['TutorFirstConfirm', 'StudentFirstConfirm'] as const;
export const PAYMENT_KINDS = ['SecondConfirmLessonStudent', 'PaymentInsufficient', 'PaymentFailed'] as const;
export const BANK_KINDS = ['SecondConfirmLessonTutorBank', 'PaymentSuccessTutorBank'] as const;

export const isUnpaid = (item: ChatroomMessage): item is SystemItem =>
  isKind(item, ...PAYMENT_KINDS) &&
  (item.status === PaymentBoxStatus.due || item.status === PaymentBoxStatus.receiptWaits);
