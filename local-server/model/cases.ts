import { CaseType } from '@/data/caseKinds';
import {
  ApplicationType,
  type CaseDraft,
  type CaseRecord,
  PostedCaseStatus,
  type TutorApplicationEntry,
} from '@/net/records';
import { startingCase } from '@/session/CaseDataManager';
import { membersOf } from '../fields';
import type { Account } from '../seeds/accounts';
import { push, stamp, userOf, type World } from '../world';
import { balanceOf } from './ledger';
import { caseForTutor } from './lookup';
import { depositFor } from './prices';
import { openRoom } from './rooms';

/** Stores a new case. Only the fields of a `CaseDraft` are taken from the request; missing ones get their defaults. */
export const postCase = (world: World, student: Account, sent: object): CaseRecord => {
  const defaults = startingCase();
  const draft: CaseDraft = Object.assign(defaults, membersOf(sent, Object.keys(defaults)));
  const time = stamp(world);
  const record: CaseRecord = {
    ...draft,
    ID: world.nextCaseId,
    SID: student.ID,
    Status: PostedCaseStatus.open,
    isFixedPrice: true,
    TutorIDList: [],
    CreateTime: time,
    LastUpdate: time,
  };
  world.nextCaseId += 1;
  world.cases.push(record);
  return record;
};

export const addEntry = (
  world: World,
  record: CaseRecord,
  content: Omit<TutorApplicationEntry, 'Type'>,
): TutorApplicationEntry => {
  const time = stamp(world);
  const entry = {
    Type: ApplicationType.applied,
    ApplyDate: time,
    LastUpdate: time,
    DelayTime: -1,
    ...content,
  };
  record.TutorIDList.push(entry);
  return entry;
};

/** Shows an application to the student. */
export const showApplication = (world: World, record: CaseRecord, entry: TutorApplicationEntry): void => {
  entry.DelayTime = -1;
  world.unseen.push({ CID: record.ID, TID: entry.TID });
  push(world, { ID: record.SID, Type: 'STUDENT' }, 'tutorApplyCase', { CID: record.ID });
};

/**
 * True if the tutor has a card or enough money in the wallet for the platform's fee. Cases matched by staff don't need
 * it.
 */
export const hasCover = (
  world: World,
  tutor: Account,
  record: Pick<CaseRecord, 'CaseType' | 'TutorialMode2'>,
): boolean =>
  record.CaseType === CaseType.manual || Boolean(tutor.card) || balanceOf(world, tutor) >= depositFor(record);

/** Shows delayed applications whose time has come, or whose tutors now have a card or a deposit. */
export const showDelayed = (world: World, time: number): void => {
  for (const record of world.cases.filter(({ Status }) => Status === PostedCaseStatus.open))
    for (const entry of record.TutorIDList)
      if (
        entry.Type === ApplicationType.applied &&
        (entry.DelayTime ?? -1) >= 0 &&
        ((entry.DelayTime ?? 0) <= time || hasCover(world, userOf(world, entry.TID), record))
      )
        showApplication(world, record, entry);
};

/** The student opens a chatroom with a tutor. It is locked until the tutor opens it too, and the tutor is told. */
export const callTutor = (world: World, record: CaseRecord, entry: TutorApplicationEntry): void => {
  openRoom(world, record, entry);
  push(world, { ID: entry.TID, Type: 'TUTOR' }, 'studentAppyCase', caseForTutor(record, entry.TID));
};
