import { ask } from '@/net/ask';
import { isUncertain, unwitnessed } from '@/net/askChecked';
import { askAfterLoss } from '@/net/askRepeatable';
import type { ServerRequest } from '@/net/envelope';
import type { MatchCaseRecord } from '@/net/records';
import { requests } from '@/net/requests';
import { done, type Result } from '@/net/results';
import { readHistory } from '../model/history';
import type { ChatroomMessage } from '../model/items';
import type { Room } from './Room';
import { isRecordOf, readRoom } from './reading';

export type Shows = (record: MatchCaseRecord, messages: ChatroomMessage[]) => boolean;

/** The conversation as the server has it, also for a room that was left; undefined when it can't be asked. */
export const storedMessages = async (
  { ids, userID, isTutor, get }: Room,
  asking: typeof askAfterLoss,
): Promise<ChatroomMessage[] | undefined> => {
  const answer = await asking(requests.getChatMsg(ids));
  const history = answer.kind === 'done' ? answer.value?.[0] : undefined;
  return (
    history && readHistory(history, { userID, isTutor, afterFirstLesson: get().afterFirstLesson }).messages
  );
};

const storedRecord = async ({ ids }: Room): Promise<MatchCaseRecord | undefined> => {
  const answer = await askAfterLoss(requests.getMatchCase({ CID: ids.CID, TID: ids.TID }));
  return answer.kind === 'done' ? answer.value?.find((record) => isRecordOf(ids, record)) : undefined;
};

/**
 * Takes a step of the match. Where its reply was lost and the room shows the step, as it didn't before, its record
 * stands in for the reply; what else the step has brought is then read.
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
  const [record, messages] = await Promise.all([storedRecord(room), storedMessages(room, askAfterLoss)]);
  if (!record || !messages) return unproven;
  if (!shows(record, messages)) return outcome;
  // The room doesn't take what was just read: the caller is about to apply the step, and would apply it a second time.
  readRoom(room);
  return done(record);
};
