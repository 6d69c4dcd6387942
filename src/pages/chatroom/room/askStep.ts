import { ask } from '@/net/ask';
import { checkFailure } from '@/net/askChecked';
import type { ServerRequest } from '@/net/envelope';
import type { MatchCaseRecord } from '@/net/records';
import { requests } from '@/net/requests';
import { mapResult, type Result } from '@/net/results';
import type { Room } from './Room';
import { isRecordOf, readRoom } from './reading';

/**
 * Takes a step of the match. Where its reply was lost, a record that shows the step, and didn't before, stands in for
 * the reply; what else the step has brought is then read.
 */
export const askStep = async <Answer>(
  room: Room,
  step: ServerRequest<Answer>,
  shows: (record: MatchCaseRecord) => boolean,
): Promise<Result<Answer | MatchCaseRecord | undefined>> => {
  const { CID, TID } = room.ids;
  const before = room.get().caseDetail;
  const outcome = await ask(step);
  if (outcome.kind === 'done' || !before || shows(before)) return outcome;
  const checked = await checkFailure(
    outcome,
    requests.getMatchCase({ CID, TID }),
    ([record]) => isRecordOf(room.ids, record) && shows(record),
  );
  if (checked.kind === 'done') readRoom(room);
  return mapResult(checked, ([record]) => record);
};
