import { afterSaves } from '@/marketplace/account/ownSaves';
import { ask } from '@/net/ask';
import { askRepeatable } from '@/net/askRepeatable';
import type { StudentChanges, StudentRecord } from '@/net/records';
import { requests } from '@/net/requests';
import { done, type Result } from '@/net/results';
import { AppStatusManager } from '@/session/AppStatusManager';

/** The student's record. `Year`, `Location` and `Subjects` are always lists. */
export interface StudentInfoRecord extends StudentRecord {
  Year: string[];
  Location: string[];
  Subjects: string[];
}

/** Saves changes to the record. A new level also goes into the session, where the searches read it. */
export const saveOwnRecord = async (changes: StudentChanges) => {
  const saved = await askRepeatable(requests.updateStudentInfo(changes));
  if (saved.kind === 'done' && changes.Year) AppStatusManager.setStudentLevel(changes.Year);
  return saved;
};

const NO_SUCH_RECORD = -1132;

/** Loads the record. A reply without one is a failure: an empty form, once saved, would wipe the server's data. */
export const loadOwnRecord = async (): Promise<Result<StudentInfoRecord>> => {
  const outcome = await afterSaves(() => ask(requests.getStudentInfo()));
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
