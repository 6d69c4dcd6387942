import { sameId } from '@/data/lookup';
import { isMatched, isShortTermCourse } from '@/marketplace/case/caseRules';
import { askUntil } from '@/net/askUntil';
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
import { isFrom, newItemId, noteItem, systemItem } from '../model/items';
import { isSameOffer, type MatchEvent } from '../model/matchTransitions';
import { roomText } from '../roomText';
import type { Room } from './Room';
import {
  askRecord,
  readRoom,
  readUntilCurrent,
  refreshAfterMatch,
  refreshRecord,
  removeUnseenMsg,
} from './reading';

/** Adds what follows a match: the other side's phone number, if it may show already, and a note for the tutor. */
export const addMatchNotes = (room: Room, phone?: string): void => {
  if (phone)
    room.add(
      room.isTutor
        ? noteItem('StudentPhone', `${roomText('stdphone')}${phone}${roomText('contactstud')}`)
        : noteItem('TutorPhone', `${roomText('tutorphone')}${phone}${roomText('contacttutor')}`),
    );
  if (room.isTutor) room.add(noteItem('AfterConfirm', roomText('prove')));
};

export const checkRealTimeChatMessage = (room: Room, message: ChatMessageRecord): void => {
  const { CID, SID, TID } = room.ids;
  if (!sameId(message.CID, CID) || !sameId(message.SID, SID) || !sameId(message.TID, TID)) return;
  const { caseDetail, messages, isLoaded } = room.get();
  if (!isLoaded || room.reading.isRunning) readRoom(room);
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

const afterPushedMatch = async (room: Room): Promise<void> => {
  await refreshAfterMatch(room);
  const { caseDetail, otherPhone } = room.get();
  const firstLesson = caseDetail?.FirstLessonTime;
  addMatchNotes(room, firstLesson && firstLesson <= serverTime() ? otherPhone : undefined);
};

const takeStep = (room: Room, event: MatchEvent): void => {
  const before = room.get().caseDetail;
  room.apply(event);
  if (event.kind === 'proposed') {
    room.set({ draftTerms: undefined });
    refreshRecord(room);
  }
  if (event.kind === 'matched' && before && !isMatched(before)) afterPushedMatch(room);
};

export const checkRealTimeSystemMessage = async (room: Room, news: CaseStatusPush): Promise<void> => {
  if (!sameId(news.CID, room.ids.CID)) return;
  const namesTutor = news.TID !== undefined && news.TID !== null;
  if (namesTutor && !sameId(news.TID, room.ids.TID)) {
    // A match with another tutor has closed this room.
    if (news.Status === CaseStatus.matched) readRoom(room);
    return;
  }
  room.reading.steps += 1;
  if (news.Status === NOTICE_PUSH && news.Message) room.add(noteItem('SystemMessage', news.Message));
  const event = eventOf(news, room.isTutor);
  // Other statuses can mean any change, so read the room again.
  if (!event || !room.get().isLoaded) return readUntilCurrent(room);

  if (namesTutor) return takeStep(room, event);
  // Without a tutor's id, the push may be about another tutor of this case: compare it with the record.
  const { steps } = room.reading;
  const record = await askUntil(
    () => askRecord(room),
    (read) => showsStep(read, news) || room.reading.steps !== steps,
  );
  if (record.kind !== 'done' || !showsStep(record.value, news)) return readRoom(room);
  takeStep(room, event);
  room.set({ caseDetail: record.value });
};
