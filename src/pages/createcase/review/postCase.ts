import { askSimilarTutors } from '@/marketplace/case/similarTutors';
import { ask } from '@/net/ask';
import type { CaseDraft, CaseRecord, RecommendedTutor } from '@/net/records';
import { requests } from '@/net/requests';
import { done, mapResult, type Result } from '@/net/results';
import { WebSocketManager } from '@/net/WebSocketManager';
import { now } from '@/platform/clock';
import { AsyncStorageManager } from '@/session/AsyncStorageManager';
import { CaseDataManager } from '@/session/CaseDataManager';
import { type CaseAddress, lastAddress } from '@/session/lastAddress';
import { type Funnel, logPosting } from './postingEvents';

export interface Posting {
  /** Exactly what goes out; every later step reads this too. */
  record: CaseDraft;
  /** What the next form starts with. */
  address: CaseAddress;
  funnel: Funnel;
}

export interface Posted {
  data: CaseDraft & { ID: number };
  /** Absent when the server has none to offer. */
  similarTutor?: RecommendedTutor[];
}

/** How far the phone's clock may run ahead of the server's. */
const CLOCK_SLACK = 60_000;

const TELLING_FIELDS = [
  'Subject',
  'Level',
  'Price',
  'TutorialMode1',
  'NumberLeson',
  'Time',
  'LessonSchedule',
] as const;

const isSameCase = (posted: CaseRecord, record: CaseDraft): boolean =>
  TELLING_FIELDS.every((field) => JSON.stringify(posted[field]) === JSON.stringify(record[field]));

/** When the first try began that has had no reply. It outlives the review page, which may be opened anew. */
let unansweredSince: number | undefined;

/** The id of the case. An earlier try whose reply was lost may have posted it, so that is looked into first. */
const createOnce = async (record: CaseDraft): Promise<Result<number>> => {
  const since = unansweredSince;
  const startedAt = now();
  if (since) {
    const latest = await ask(requests.getCaseListStudent({ isFullList: false, recordSize: 4 }));
    if (latest.kind === 'noConnection') return latest;
    const posted = (latest.kind === 'done' ? latest.value : []).find(
      (each) => each.CreateTime >= since - CLOCK_SLACK && isSameCase(each, record),
    );
    if (posted) return done(posted.ID);
  }
  const outcome = await ask(requests.createCase(record));
  if (outcome.kind === 'noConnection') unansweredSince ??= startedAt;
  return mapResult(outcome, (id) => (typeof id === 'object' ? id.ID : id));
};

/** Posts a case, takes every step that follows from it, and asks for tutors who fit. */
export const postCase = async ({ record, address, funnel }: Posting): Promise<Result<Posted>> => {
  const created = await createOnce(record);
  if (created.kind !== 'done') return created;
  unansweredSince = undefined;
  logPosting(record, created.value, funnel);
  WebSocketManager.addTutorMultipleNumbers({ TID: record.TutorIDList, type: 'TotalSelected' });
  lastAddress.save(address);
  AsyncStorageManager.save('STUDENT_LEVEL_CASE', record.Level);
  CaseDataManager.reset();
  return done({
    data: { ...record, ID: created.value },
    similarTutor: await askSimilarTutors(record),
  });
};
