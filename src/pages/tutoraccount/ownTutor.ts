import { ask } from '@/net/ask';
import type { TutorField, TutorRecord } from '@/net/records';
import { requests } from '@/net/requests';
import { done, type Result } from '@/net/results';

const NO_SUCH_RECORD = -1132;

/** An answer without a record is a failure: an empty form, once saved, would wipe what the server holds. */
export const loadOwnTutor = async (fields: readonly TutorField[]): Promise<Result<TutorRecord>> => {
  const outcome = await ask(requests.getTutorInfo(fields));
  if (outcome.kind !== 'done') return outcome;
  const [record] = outcome.value;
  return record ? done(record) : { kind: 'refused', code: NO_SUCH_RECORD, reply: outcome.reply };
};
