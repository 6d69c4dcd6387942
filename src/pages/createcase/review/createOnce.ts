import { ask } from '@/net/ask';
import type { CaseDraft, CaseRecord } from '@/net/records';
import { requests } from '@/net/requests';
import { done, mapResult, orEmpty, type Result } from '@/net/results';
import { now } from '@/platform/clock';

/** Nothing was sent: a try with other answers, which seemed to have failed, has posted a case after all. */
export const EARLIER_TRY_POSTED = 'earlierTryPosted';

interface Try {
  record: CaseDraft;
  startedAt: number;
}

/** How far the phone's clock may run ahead of the server's. */
const CLOCK_SLACK = 60_000;
const CHECK_TIME_LIMIT = 5000;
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

const isSame = (one: unknown, other: unknown): boolean => JSON.stringify(one) === JSON.stringify(other);

const cameOf = (posted: CaseRecord, { record, startedAt }: Try): boolean =>
  posted.CreateTime >= startedAt - CLOCK_SLACK &&
  TELLING_FIELDS.every((field) => isSame(posted[field], record[field]));

/** The id of the case that a try has posted, if it has. */
const findPosted = async (tried: Try, timeLimit?: number): Promise<Result<number | undefined>> => {
  const latest = await ask(requests.getCaseListStudent({ isFullList: false, recordSize: 4 }), timeLimit);
  return mapResult(orEmpty(latest, NO_CASES), (cases) => cases.find((each) => cameOf(each, tried))?.ID);
};

/** The last try, when it has had no reply. It outlives the review page, which may be opened anew. */
let unanswered: Try | undefined;

/** Posts a case and gives its id. Where a reply was lost, the student's latest cases tell whether it has arrived. */
export const createOnce = async (record: CaseDraft): Promise<Result<number | typeof EARLIER_TRY_POSTED>> => {
  const earlier = unanswered;
  if (earlier) {
    const found = await findPosted(earlier);
    if (found.kind !== 'done') return found;
    unanswered = undefined;
    if (found.value) return done(isSame(earlier.record, record) ? found.value : EARLIER_TRY_POSTED);
  }
  const tried = { record, startedAt: now() };
  const outcome = await ask(requests.createCase(record));
  if (outcome.kind !== 'noConnection')
    return mapResult(outcome, (id) => (typeof id === 'object' ? id.ID : id));
  const found = await findPosted(tried, CHECK_TIME_LIMIT);
  if (found.kind === 'done' && found.value) return done(found.value);
  unanswered = tried;
  return outcome;
};
