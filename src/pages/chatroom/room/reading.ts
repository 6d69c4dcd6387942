import { doubleTap } from '@/components/buttons/doubleTap';
import { watchForLayers } from '@/components/layers/openLayers';
import { sameId } from '@/data/lookup';
import { banDialog } from '@/marketplace/account/banDialog';
import { isBeingArranged, isManualCase, isTeaching } from '@/marketplace/case/caseRules';
import { loadWallet } from '@/marketplace/money/loading';
import { ask } from '@/net/ask';
import type { Failure } from '@/net/failureText';
import type { ChatHistoryRecord, MatchCaseRecord } from '@/net/records';
import { requests } from '@/net/requests';
import { allDone, done, mapResult, type Result } from '@/net/results';
import { StoreActions } from '@/net/store';
import { WebSocketManager } from '@/net/WebSocketManager';
import { isInForeground } from '@/platform/appState';
import { AppStatusManager } from '@/session/AppStatusManager';
import { SECOND } from '@/tools/durations';
import { mergeHistory, readHistory, withInstruction } from '../model/history';
import { showsNewStep } from '../model/terms';
import { closeRoom } from './exits';
import { isManualRoom, type Room } from './Room';

const NOT_YOURS = -1203;
const NO_SUCH_ROOM = -1304;

export const isRecordOf = ({ CID, TID }: Room['ids'], record?: MatchCaseRecord): record is MatchCaseRecord =>
  sameId(record?.ID, CID) && sameId(record?.TID, TID);

/**
 * Marks all messages as read while the room is on the screen. On leaving, the unread list is loaded again. Before the
 * room has loaded, while it reads again, or without a line, it may lack some of them: then the next reading marks them.
 */
export const removeUnseenMsg = (room: Room): void => {
  const hasRead = room.get().isLoaded && !room.reading.running;
  const mayLackSome = !hasRead || WebSocketManager.getState() !== 'STATE_CONNECTED';
  if (mayLackSome || !room.isInFront() || !isInForeground()) return;
  WebSocketManager.updateLastSeenMsg(room.ids);
  WebSocketManager.getReduxStore().dispatch(StoreActions.setUnreadMessage([]));
};

export const askRecord = async ({ ask, ids }: Room): Promise<Result<MatchCaseRecord>> => {
  const answer = await ask(requests.getMatchCase({ CID: ids.CID, TID: ids.TID }));
  if (answer.kind !== 'done') return answer;
  const record = answer.value?.[0];
  return isRecordOf(ids, record)
    ? done(record)
    : { kind: 'refused', code: NO_SUCH_ROOM, reply: answer.reply };
};

/** The conversation; in a room where nobody has written yet, the platform may answer with an empty list. */
export const askHistory = async ({
  ask,
  ids,
}: Pick<Room, 'ask' | 'ids'>): Promise<Result<ChatHistoryRecord>> =>
  mapResult(await ask(requests.getChatMsg(ids)), (histories) => histories?.[0] ?? { MessageDetail: [] });

export const refreshWallet = async (room: Room): Promise<void> => {
  const wallet = await room.whileOpen(loadWallet());
  if (wallet.kind === 'done') room.set({ wallet: wallet.value });
};

/** The other party's number, if the server gives it. */
export const getUserPhoneNumber = async (room: Room): Promise<void> => {
  const { CID, SID, TID } = room.ids;
  const contact = await room.ask(
    room.isTutor ? requests.getStudentContact({ CID, SID }) : requests.getTutorContact({ CID, TID }),
  );
  const row = contact.kind === 'done' ? contact.value?.[0] : undefined;
  if (row?.Phone && sameId(row.ID, room.isTutor ? SID : TID)) room.set({ otherPhone: String(row.Phone) });
};

const afterFirstReading = (room: Room, record: MatchCaseRecord): void => {
  const isNewMatch = isBeingArranged(record) && !record.isContinuedCase;
  // A banned user has to leave, so the page shows neither rules nor guide.
  if (isNewMatch && AppStatusManager.getBanned()) {
    room.openDialog({ ...banDialog(), cancel: () => closeRoom(room) });
    return;
  }
  if (!isNewMatch) getUserPhoneNumber(room);
  room.inputs().updateCaseDetail?.(record);
};

const hold = (room: Room, history: ChatHistoryRecord, caseDetail: MatchCaseRecord): void => {
  const held = room.get();
  const afterFirstLesson = held.afterFirstLesson || isTeaching(caseDetail);
  const read = readHistory(history, { userID: room.userID, isTutor: room.isTutor, afterFirstLesson });
  const merged = mergeHistory(read.messages, held.messages, room.userID);
  const messages = isManualCase(caseDetail)
    ? withInstruction(merged, room.isTutor, caseDetail.CreateTime)
    : merged;
  room.set({ ...read, messages, caseDetail, afterFirstLesson, isLoaded: true, failure: undefined });
  if (!held.isLoaded) afterFirstReading(room, caseDetail);
};

const fail = (room: Room, failure: Failure): void => {
  room.set({ failure });
  if (failure.kind === 'refused' && failure.code === NOT_YOURS) room.inputs().onNotOwner?.();
};

const readUntilCurrent = async (room: Room): Promise<void> => {
  const { reading } = room;
  room.set({ failure: undefined });
  while (reading.isOvertaken) {
    reading.isOvertaken = false;
    const both = await allDone(askHistory(room), askRecord(room));
    if (both.kind !== 'done') fail(room, both);
    else if (!room.get().isLoaded || !reading.isOvertaken) hold(room, ...both.value);
  }
  reading.running = undefined;
  if (!room.get().failure) removeUnseenMsg(room);
};

/** Reads history and record, and reads them again if news came meanwhile that the replies may lack. */
export const readRoom = (room: Room): Promise<void> => {
  const { reading } = room;
  reading.isOvertaken = true;
  reading.running ??= readUntilCurrent(room);
  return reading.running;
};

/** Loads the record again, for what a push or a reply doesn't carry. If that fails, the old record stays. */
export const refreshRecord = async (room: Room): Promise<void> => {
  const { steps } = room.reading;
  const record = await askRecord(room);
  if (record.kind !== 'done') return;
  // A step came meanwhile. This record may be older and would undo it.
  if (room.reading.steps !== steps) return refreshRecord(room);
  const { caseDetail } = room.get();
  // The push of this step would find it in the record and add no box.
  if (caseDetail && showsNewStep(caseDetail, record.value)) return readRoom(room);
  // A reading under way may have asked for the record earlier.
  room.reading.isOvertaken = true;
  room.set({ caseDetail: record.value });
};

/** Remembers what a form starts from: see `wouldUndo()`. */
export const noteOpened = (room: Room): void => {
  const { caseDetail, messages } = room.get();
  room.set({ openedWith: { caseDetail, messages }, sentTerms: [] });
};

/** On a slow line the user goes on after this time with what the room knows. */
const LONGEST_WAIT = 2 * SECOND;

/** Loads the record again for a user who waits. It ends in any case, also when the room has closed. */
export const refreshInTime = (room: Room): Promise<unknown> =>
  Promise.race([refreshRecord(room), new Promise((resolve) => setTimeout(resolve, LONGEST_WAIT))]);

/**
 * Opens a form or menu with the record as the server has it now, since no push tells of changed terms or of a longer
 * deadline. What is open then stays as it is. A second tap meanwhile does nothing, and nothing opens over a letter or
 * dialog that the user has opened instead, or over the message to which a notification has led.
 */
export const openUpToDate = async (room: Room, open: (record: MatchCaseRecord) => void): Promise<void> => {
  if (room.reading.isAwaited) return;
  room.reading.isAwaited = true;
  const hasOpenedOther = watchForLayers();
  const { closings } = room.get();
  await refreshInTime(room);
  room.reading.isAwaited = false;
  const { caseDetail } = room.get();
  if (!caseDetail || !room.isInFront() || hasOpenedOther() || room.get().closings > closings) return;
  noteOpened(room);
  // Who has waited may tap once more just as the form comes up, which takes a slow phone a while.
  doubleTap.noteTap();
  open(caseDetail);
  setTimeout(() => {
    doubleTap.noteTap();
    doubleTap.noteSceneChange();
  });
};

export const openRoom = (room: Room): void => {
  readRoom(room);
  if (!room.isTutor) refreshWallet(room);
  if (!isManualRoom(room)) ask(requests.getTutorInfoList({ TID: [room.ids.TID], FieldID: ['PriceSetting'] }));
};
