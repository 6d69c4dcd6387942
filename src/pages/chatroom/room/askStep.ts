import { ask } from '@/net/ask';
import { isUncertain, lookForChange, UNPROVEN, unwitnessed } from '@/net/askChecked';
import { askAfterLoss } from '@/net/askRepeatable';
import type { ServerRequest } from '@/net/envelope';
import type { MatchCaseRecord } from '@/net/records';
import { requests } from '@/net/requests';
import { allDone, done, type Result } from '@/net/results';
import { readHistory } from '../model/history';
import type { ChatroomMessage } from '../model/items';
import type { Room } from './Room';
import { askHistory, isRecordOf, readRoom } from './reading';

export type Shows = (record: MatchCaseRecord, messages: ChatroomMessage[]) => boolean;

/** The conversation as the server has it, even after the user has left the room. */
export const storedMessages = async (
  { ids, userID, isTutor, get }: Room,
  asking: typeof askAfterLoss,
): Promise<Result<ChatroomMessage[]>> => {
  const history = await askHistory({ ask: asking, ids });
  return history.kind === 'done'
    ? done(readHistory(history.value, { userID, isTutor, afterFirstLesson: get().afterFirstLesson }).messages)
    : UNPROVEN;
};

export const storedRecord = async ({ ids }: Room): Promise<Result<MatchCaseRecord>> => {
  const answer = await askAfterLoss(requests.getMatchCase({ CID: ids.CID, TID: ids.TID }));
  const record = answer.kind === 'done' ? answer.value?.find((row) => isRecordOf(ids, row)) : undefined;
  return record ? done(record) : UNPROVEN;
};

/**
 * Sends a step of the match. If its reply is lost, but the server now shows the step and didn't before, the match's
 * record is returned instead, and the room is read again for everything else that has changed.
 */
export const askStep = async <Answer>(
  room: Room,
  step: ServerRequest<Answer>,
  shows: Shows,
): Promise<Result<Answer | MatchCaseRecord>> => {
  const before = room.get();
  const outcome = await ask(step);
  if (outcome.kind === 'done' || !isUncertain(outcome)) return outcome;
  const unproven = unwitnessed(outcome);
  if (!before.caseDetail || shows(before.caseDetail, before.messages)) return unproven;
  const stored = await lookForChange(
    () => allDone(storedRecord(room), storedMessages(room, askAfterLoss)),
    ([record, messages]) => shows(record, messages),
  );
  if (stored.kind !== 'done') return unproven;
  const [record, messages] = stored.value;
  if (!shows(record, messages)) return unproven;
  // Don't put the messages just read into the room: the caller will apply the step, which would then count twice.
  readRoom(room);
  return done(record);
};
