import { sameId } from '@/data/lookup';
import { isMatched, isShortTermCourse } from '@/marketplace/case/caseRules';
import {
  CaseStatus,
  type CaseStatusPush,
  type ChatMessageRecord,
  type MatchCaseRecord,
  NOTICE_PUSH,
} from '@/net/records';
import { serverTime } from '@/platform/clock';
import { liveText } from '../model/contactGuard';
import { chatItem } from '../model/history';
import { isFrom, newItemId, systemItem } from '../model/items';
import { isSameOffer, type MatchEvent } from '../model/matchTransitions';
import { roomText } from '../roomText';
import type { Room } from './Room';
import { askRecord, getUserPhoneNumber, readRoom, removeUnseenMsg } from './reading';

/** Adds what follows a match: the other side's phone number, if it may show already, and a note for the tutor. */
export const addMatchNotes = (room: Room, phone?: string): void => {
  if (phone)
    room.add(
      room.isTutor
        ? systemItem('StudentPhone', { text: `${roomText('stdphone')}${phone}${roomText('contactstud')}` })
        : systemItem('TutorPhone', { text: `${roomText('tutorphone')}${phone}${roomText('contacttutor')}` }),
    );
  if (room.isTutor) room.add(systemItem('AfterConfirm', { text: roomText('prove') }));
};

/**
 * Takes the step to a match. Both the reply to a payment and a push tell of it, in either order, so what follows it is
 * added only the first time.
 */
export const takeMatch = async (room: Room, event: MatchEvent): Promise<void> => {
  const { caseDetail } = room.get();
  room.apply(event);
  if (!caseDetail || isMatched(caseDetail)) return;
  const phone = getUserPhoneNumber(room);
  const hasBegun = (caseDetail.FirstLessonTime ?? Number.POSITIVE_INFINITY) <= serverTime();
  if (hasBegun) await phone;
  addMatchNotes(room, hasBegun ? room.get().otherPhone : undefined);
};

export const checkRealTimeChatMessage = (room: Room, message: ChatMessageRecord): void => {
  const { CID, SID, TID } = room.ids;
  if (!sameId(message.CID, CID) || !sameId(message.SID, SID) || !sameId(message.TID, TID)) return;
  const { caseDetail, messages, isLoaded } = room.get();
  if (!isLoaded || room.reading.running) readRoom(room);
  if (isLoaded && caseDetail) {
    const text = liveText(message, { caseDetail });
    const item = chatItem(newItemId(), { LastUpdate: serverTime(), ...message, isHideMsg: false }, text);
    const isKnown = messages.some(
      (held) =>
        held.createdAt === item.createdAt && isFrom(held, message.SenderID) && held.content === item.content,
    );
    if (isKnown) return;
    room.add(item);
    if (
      !room.isTutor &&
      isShortTermCourse(caseDetail) &&
      messages.filter((held) => isFrom(held, TID)).length === 1
    )
      room.add(systemItem('StudentRenewalReminder'));
  }
  removeUnseenMsg(room);
};

const eventOf = (news: CaseStatusPush, isTutor: boolean): MatchEvent | undefined => {
  switch (news.Status) {
    case CaseStatus.talking:
      return { kind: 'takenBack', byTutor: !isTutor };
    case CaseStatus.tutorProposed:
    case CaseStatus.studentProposed:
      return { kind: 'proposed', byTutor: news.Status === CaseStatus.tutorProposed, terms: news };
    case CaseStatus.awaitingPayment:
      return { ...news, kind: 'agreed' };
    case CaseStatus.matched:
      return { ...news, kind: 'matched' };
    case CaseStatus.cancelledByTutor:
      return { kind: 'cancelledByTutor', RejectReason: news.RejectReason };
    default:
      return undefined;
  }
};

const showsStep = (record: MatchCaseRecord, news: CaseStatusPush): boolean => {
  if (news.Status === CaseStatus.cancelledByTutor)
    return Boolean(record.RejectTimeTutor) && record.Status > CaseStatus.matched;
  const isProposal = news.Status === CaseStatus.tutorProposed || news.Status === CaseStatus.studentProposed;
  return record.Status === news.Status && (!isProposal || isSameOffer(record, { ...record, ...news }));
};

const hasTaken = ({ get }: Room, news: CaseStatusPush): boolean => {
  const { caseDetail } = get();
  return caseDetail !== undefined && showsStep(caseDetail, news);
};

/**
 * Takes the step that a push tells of. A push names no tutor: it may be about another one of this case, or about a step
 * that this room has taken already. So the room's record decides.
 */
export const checkRealTimeSystemMessage = async (room: Room, news: CaseStatusPush): Promise<void> => {
  if (!sameId(news.CID, room.ids.CID)) return;
  if (news.Status === NOTICE_PUSH && news.Message)
    room.add(systemItem('SystemMessage', { text: news.Message }));
  const event = eventOf(news, room.isTutor);
  // Count it first: it may answer a step of the user whose own reply is still on its way.
  room.reading.steps += 1;
  const { steps } = room.reading;
  if (event && hasTaken(room, news)) return;
  if (!event || !room.get().isLoaded) return readRoom(room);
  const record = await askRecord(room);
  // The reply to the user's own step may have been faster.
  if (hasTaken(room, news)) return;
  const isNext = room.reading.steps === steps && record.kind === 'done' && showsStep(record.value, news);
  if (!isNext) return readRoom(room);
  if (event.kind === 'matched') return takeMatch(room, event);
  room.apply(event);
  if (event.kind === 'proposed') room.set({ caseDetail: record.value });
};
