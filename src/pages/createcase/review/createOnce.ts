import { ask } from '@/net/ask';
import { lookForChange, UNPROVEN } from '@/net/askChecked';
import { askAfterLoss } from '@/net/askRepeatable';
import type { CaseDraft } from '@/net/records';
import { requests } from '@/net/requests';
import { done, isReplyLost, mapResult, orEmpty, type Result } from '@/net/results';
import { startWatch } from '@/platform/clock';

/** Nothing was posted now, because an earlier try with other answers has posted a case after all. */
export const EARLIER_TRY_POSTED = 'earlierTryPosted';

interface Try {
  record: CaseDraft;
  /** How long ago it began, in milliseconds. */
  age: () => number;
}

/** By how much the clocks of the platform's servers may differ, in milliseconds. */
const CLOCK_SLACK = 5000;
const NO_CASES = 2;

const TELLING_FIELDS = [
  'Subject',
  'Level',
  'Price',
  'TutorialMode1',
  'NumberLeson',
  'Time',
  'LessonSchedule',
] as const;

const isSame = (one: unknown, other: unknown): boolean =>
  JSON.stringify(one ?? null) === JSON.stringify(other ?? null);

/** The id of the case that a try has posted, if any. It compares ages, as the phone's clock may be wrong. */
const findPosted = async (
  { record, age }: Try,
  asking: typeof askAfterLoss = ask,
): Promise<Result<number | undefined>> => {
  const latest = orEmpty(
    await asking(requests.getCaseListStudent({ isFullList: false, recordSize: 4 })),
    NO_CASES,
  );
  if (latest.kind !== 'done') return latest;
  const alike = latest.value.filter((posted) =>
    TELLING_FIELDS.every((field) => isSame(posted[field], record[field])),
  );
  if (alike.length === 0) return done(undefined);
  return mapResult(
    await asking(requests.getServerTime()),
    (answer) => alike.find(({ CreateTime }) => answer.serverTime - CreateTime <= age() + CLOCK_SLACK)?.ID,
  );
};

/** The last try that got no reply. Kept outside the review page, which the student may close and open again. */
let unanswered: Try | undefined;

/** Posts a case and returns its id. After a lost reply, the student's latest cases tell whether it has arrived. */
export const createOnce = async (record: CaseDraft): Promise<Result<number | typeof EARLIER_TRY_POSTED>> => {
  const earlier = unanswered;
  if (earlier) {
    const found = await findPosted(earlier);
    if (found.kind !== 'done') return found;
    unanswered = undefined;
    if (found.value) return done(isSame(earlier.record, record) ? found.value : EARLIER_TRY_POSTED);
  }
  const tried = { record, age: startWatch() };
  const outcome = await ask(requests.createCase(record));
  if (!isReplyLost(outcome)) return mapResult(outcome, (id) => (typeof id === 'object' ? id.ID : id));
  const found = await lookForChange(() => findPosted(tried, askAfterLoss), Boolean);
  if (found.kind === 'done' && found.value) return done(found.value);
  unanswered = tried;
  return UNPROVEN;
};
