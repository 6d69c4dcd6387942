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
import { push, stamp, type World } from '../world';
import { caseForTutor } from './lookup';
import { openRoom } from './rooms';

/** Stores an open case. Of what is sent only the members of a draft count, and those left out take their defaults. */
export const postCase = (world: World, student: Account, sent: object): CaseRecord => {
  const defaults = startingCase();
  const draft: CaseDraft = Object.assign(defaults, membersOf(sent, Object.keys(defaults)));
  const time = stamp(world);
  const record: CaseRecord = {
    ...draft,
    ID: world.nextCaseId,
    SID: student.ID,
    Status: PostedCaseStatus.open,
    isFixedPrice: draft.ChargeMode === 'fixed',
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

/** The student opens a locked room with a tutor, who is told of it. */
export const callTutor = (world: World, record: CaseRecord, entry: TutorApplicationEntry): void => {
  openRoom(world, record, entry);
  if (!entry.isTutorApply) world.unseen.push({ userId: entry.TID, CID: record.ID });
  push(world, { ID: entry.TID, Type: 'TUTOR' }, 'studentAppyCase', caseForTutor(record, entry.TID));
};
