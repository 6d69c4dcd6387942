import { ask } from '@/net/ask';
import { UNPROVEN } from '@/net/askChecked';
import { askAfterLoss } from '@/net/askRepeatable';
import type { CaseDraft } from '@/net/records';
import { requests } from '@/net/requests';
import { done, isReplyLost, mapResult, orEmpty, type Result } from '@/net/results';
import { now } from '@/platform/clock';

/** Nothing was sent: a try with other answers, which seemed to have failed, has posted a case after all. */
export const EARLIER_TRY_POSTED = 'earlierTryPosted';

interface Try {
  record: CaseDraft;
  startedAt: number;
}

/** How far the clocks of the platform's servers may differ. */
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

const isSame = (one: unknown, other: unknown): boolean => JSON.stringify(one) === JSON.stringify(other);

/** The id of the case that a try has posted, if it has. The phone's clock may be wrong, so only ages are compared. */
const findPosted = async (
  { record, startedAt }: Try,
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
    ({ serverTime }) =>
      alike.find(({ CreateTime }) => serverTime - CreateTime <= now() - startedAt + CLOCK_SLACK)?.ID,
  );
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
  if (!isReplyLost(outcome)) return mapResult(outcome, (id) => (typeof id === 'object' ? id.ID : id));
  const found = await findPosted(tried, askAfterLoss);
  if (found.kind === 'done' && found.value) return done(found.value);
  unanswered = tried;
  return found.kind === 'done' ? { kind: 'noConnection' } : UNPROVEN;
};
