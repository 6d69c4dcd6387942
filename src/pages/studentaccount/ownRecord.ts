import { ask } from '@/net/ask';
import type { StudentRecord } from '@/net/records';
import { requests } from '@/net/requests';
import { done, type Result } from '@/net/results';

/** The student's record with every list as a list. */
export interface StudentInfoRecord extends StudentRecord {
  Year: string[];
  Location: string[];
  Subjects: string[];
}

const NO_SUCH_RECORD = -1132;

let saving: Promise<unknown> = Promise.resolve();

/** A save goes on when its page is left. What was read before its end would later be saved over it, so loads wait. */
export const beforeLoads = <Saved>(save: Promise<Saved>): Promise<Saved> => {
  saving = save;
  return save;
};

/** An answer without a record is a failure: an empty form, once saved, would wipe what the server holds. */
export const loadOwnRecord = async (): Promise<Result<StudentInfoRecord>> => {
  await saving;
  const outcome = await ask(requests.getStudentInfo());
  if (outcome.kind !== 'done') return outcome;
  const [record] = outcome.value;
  if (!record) return { kind: 'refused', code: NO_SUCH_RECORD, reply: outcome.reply };
  const { Year, Location, Subjects } = record;
  return done({
    ...record,
    Year: Year ? [Year].flat() : [],
    Location: Location ?? [],
    Subjects: Subjects ?? [],
  });
};
