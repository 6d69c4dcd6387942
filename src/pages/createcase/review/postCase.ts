import { askSimilarTutors } from '@/marketplace/case/similarTutors';
import type { CaseDraft, RecommendedTutor } from '@/net/records';
import { done, type Result } from '@/net/results';
import { WebSocketManager } from '@/net/WebSocketManager';
import { CaseDataManager } from '@/session/CaseDataManager';
import { type CaseAddress, lastAddress } from '@/session/lastAddress';
import { ownValues } from '@/session/ownValues';
import { SearchCaseManager } from '@/session/SearchCaseManager';
import { StorageKeys } from '@/session/storageKeys';
import { createOnce, EARLIER_TRY_POSTED } from './createOnce';
import { type Funnel, logPosting } from './postingEvents';

export interface Posting {
  /** Exactly what is sent. Every later step uses this record. */
  record: CaseDraft;
  /** Saved as the start of the next form. */
  address: CaseAddress;
  funnel: Funnel;
}

export interface Posted {
  data: CaseDraft & { ID: number };
  /** Undefined when the server suggests none. */
  similarTutor?: RecommendedTutor[];
}

/** Posts a case, does all that follows from it, and asks for suitable tutors. */
export const postCase = async ({
  record,
  address,
  funnel,
}: Posting): Promise<Result<Posted | typeof EARLIER_TRY_POSTED>> => {
  const created = await createOnce(record);
  if (created.kind !== 'done') return created;
  if (created.value === EARLIER_TRY_POSTED) return done(EARLIER_TRY_POSTED);
  logPosting(record, created.value, funnel);
  WebSocketManager.addTutorMultipleNumbers({ TID: record.TutorIDList, type: 'TotalSelected' });
  lastAddress.save(address);
  ownValues.save(StorageKeys.studentLevel, record.Level);
  CaseDataManager.reset();
  SearchCaseManager.reset();
  return done({
    data: { ...record, ID: created.value },
    similarTutor: await askSimilarTutors(record),
  });
};
