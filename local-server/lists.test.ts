/*
 * Checks what the list services return for the seeded world: paging, filters, counts of new items,
 * and courses. The table tests only read, so they share one world and can expect fixed IDs. Tests
 * that change something make a world of their own, as their changes would otherwise alter the
 * lists that the others expect.
 */
import { expect, it } from 'vitest';
import type { ListedCase } from '@/net/records';
import { REPEATED } from './codes';
import type { Fields } from './fields';
import type { Service } from './scene';
import { seededWorld } from './testing';

const { scene } = seededWorld();

const rows = (by: number, service: Service, fields?: Fields) =>
  scene.as(by).does(service, fields).resMsg as ListedCase[];
/**
 * Sorted, so that only the choice of rows is compared. This sorts as text, which suits IDs with
 * the same number of digits.
 */
const ids = (by: number, service: Service, fields?: Fields) =>
  rows(by, service, fields)
    .map(({ ID }) => ID)
    .sort();

// Descending orders use a negated key, so that one ascending comparison serves all three. Without
// a price order, the latest update comes first.
it.each([
  [null, (row: ListedCase) => -row.LastUpdate],
  ['ASC', (row: ListedCase) => row.Price],
  ['DESC', (row: ListedCase) => -row.Price],
])('pages through every open case once, with the price order %s', (order, keyOf) => {
  const page = (startTime?: number) =>
    rows(2005, 'case/getTutorCaseList', { startTime, recordSize: 7, sorter: [{ id: 'Price', order }] });
  const seen = page(Date.now());
  // The `LastUpdate` of the last row marks where the next page starts, even when sorted by price.
  // A page with fewer than seven rows is the last: 14 rows take pages of 7, 7 and 0. `next` is
  // replaced before the push, so `seen` is never appended to itself.
  for (let next = seen; next.length === 7; seen.push(...next)) next = page(seen.at(-1)?.LastUpdate);
  // Without a `recordSize` the service returns the whole list, which the pages must add up to,
  // with no row missing or repeated.
  expect(seen.map(({ ID }) => ID).sort()).toEqual(ids(2005, 'case/getTutorCaseList'));
  expect(seen).toHaveLength(seen[0]?.TotalCount ?? 0);
  expect(seen.map(keyOf)).toEqual(seen.map(keyOf).sort((one, other) => one - other));
});

// An empty `Subject` doesn't filter, so 3005 is still found, but an empty `CID` or `TID` list
// selects nothing. Asking for 3010 by its ID finds it, though the short list of the same student
// leaves it out.
it.each<[number, Service, Fields, number[]]>([
  [2005, 'case/getTutorCaseList', { Subject: ['math'], Level: ['P5'], Address: ['sha_tin'] }, [3002]],
  [2005, 'case/getTutorCaseList', { expected_salary_start: 460, expected_salary_end: 1000 }, [3121]],
  [2005, 'case/getTutorCaseList', { ExamType: 'IB', expected_salary_end: 450 }, [3108]],
  [2005, 'case/getTutorCaseList', { tutorialMode: 3, Subject_Other: 'japanese' }, [3111, 3124]],
  [2001, 'case/getTutorCaseList', { CaseType: [0, 8], Subject: [] }, [3005]],
  [2001, 'case/getTutorApplicationList', { isFullList: false }, [3003, 3004]],
  [2005, 'case/getTutorApplicationList', { isFullList: true }, [3007, 3011]],
  [2005, 'case/getTutorChatroomList', { isValidCaseOnly: true, FieldID: ['Status'] }, [3007, 3011]],
  [1001, 'case/getStudentCaseList', { isFullList: false }, [3001, 3003, 3004, 3005, 3006, 3011]],
  [1001, 'case/getStudentCaseList', { TIDFilter: 2001 }, [3005, 3011]],
  [1001, 'case/getStudentCaseList', { isFullList: false, CID: [3010] }, [3010]],
  [1001, 'case/getMatchCase', { CID: [], TID: null }, []],
  [1001, 'tutor/getTutorList', { TID: [] }, []],
])('gives %i for %s %j', (by, service, fields, expected) => {
  expect(ids(by, service, fields)).toEqual(expected);
});

it('counts applications and messages as new until they are looked at', () => {
  const { scene: own } = seededWorld();
  const student = own.as(1001);
  own.apply(3005, 2005);
  own.room(3001).tutor.says('可以', '三時好嗎？');
  expect(student.does('case/getApplyList').resMsg).toEqual([{ ID: 3005 }]);
  expect(student.does('chat/unreadMsg').resMsg).toHaveProperty('0.totalUnreadMsg', 2);
  // Applications and messages are marked as seen separately, so each needs its own request.
  student.does('case/updateApplyLastSeen', { CaseID: 3005 });
  own.room(3001).student.reads();
  expect(student.does('case/getApplyList').resMsg).toEqual([]);
  expect(student.does('chat/unreadMsg').resMsg).toHaveProperty('0.totalUnreadMsg', 0);
});

it('takes a new application in place of a withdrawn one, and only then', () => {
  const { scene: own } = seededWorld();
  const CID = own.post();
  const apply = () => own.as(2006).ask('case/tutorApply', { CID, Reply: { RequestSalary: 260 } }).resCode;
  // The calls run in order: the first is taken, the second is refused as the first still stands.
  expect([apply(), apply()]).toEqual([1, REPEATED]);
  own.as(2006).does('case/tutorReply', { CID, Type: 201 });
  expect(apply()).toBe(1);
  // Arrays must match in length here, so the new entry has replaced the withdrawn one rather than
  // joined it.
  expect(own.case(CID).TutorIDList).toMatchObject([{ TID: 2006, Type: 1 }]);
  expect(own.pick(CID, 2006).record()).toMatchObject({ Status: 0, Price: 260 });
});

it('recommends a live course until its registration closes', () => {
  const later = seededWorld();
  // A deadline of right now already counts as closed, which leaves ENG01 as the only course to
  // recommend.
  for (const course of later.world.courses) if (course.Code !== 'ENG01') course.RegisterDeadline = Date.now();
  const { resMsg } = later.scene.as(1002).does('case/getLiveCoursePreviewDetail');
  expect(resMsg).toMatchObject([{ Value: { New: [], Hot: ['ENG01'] } }]);
});

it('shows an ordered course at the price that was ordered, whatever the student buys later', () => {
  const { ask, does } = seededWorld().scene.as(1002);
  // Both courses are ordered before either is paid for, so MATH01 is fixed at the price for a new
  // student.
  for (const Code of ['MATH01A', 'TALK01']) does('case/applyTutorCourse', { Code });
  const Detail = { Action: 'DP', Platform: 'CreditCard', Token: 'tok', Amount: 20, Code: 'TALK01' };
  does('wallet/addStudentTransaction', { Detail });
  const loyalty = (Code: string) =>
    ask('case/getTutorCourseDetail', { Code, dataField: ['isOldStudent'] }).resMsg;
  expect(loyalty('MATH01')).toMatchObject([{ isOldStudent: 0 }]);
  // PHY01 wasn't ordered before, so the purchase of TALK01 counts for it.
  expect(loyalty('PHY01')).toMatchObject([{ isOldStudent: 1 }]);
});
