import { expect, it } from 'vitest';
import { dispatch } from './dispatch';
import type { Fields } from './fields';
import type { Service } from './scene';
import { seededWorld, stateOf } from './testing';

const { world, scene } = seededWorld();

const room = (CID: number, more: Fields = {}) => ({ CID, TID: 2001, ...more });
const payment = (CID: number, more: Fields = {}) => ({
  Detail: room(CID, { Action: 'DP', Platform: 'CreditCard', Token: 'tok', Amount: 750, ...more }),
});
const withdrawal = (Amount: number) => ({ Action: 'WD', Amount, bankID: '123' });

it.each<[what: string, by: number, Service, Fields, code: number]>([
  ["a stranger's chat", 1002, 'chat/getChatMessage', room(3001), -1203],
  ["a rival's chat", 2005, 'chat/getChatMessage', room(3007), -1203],
  ["a message into a stranger's chat", 2006, 'chat/addChatMessage', room(3001, { Message: 'x' }), -1203],
  [
    "a message in the other's name",
    1001,
    'chat/addChatMessage',
    room(3001, { Message: 'x', SenderID: 2001 }),
    -1203,
  ],
  ["an upload into a stranger's chat", 1002, 'chat/getAWSPushRequest', { CID: 3001 }, -1203],
  ["a stranger's room", 1002, 'case/getMatchCase', room(3001), -1203],
  ['a phone number before the match', 1001, 'account/getTutorContact', room(3006), -1203],
  ['a phone number after a cancellation', 2001, 'account/getStudentContact', room(3010), -1203],
  ['a phone number for the rival', 2005, 'account/getStudentContact', { CID: 3007 }, -1203],
  ["a stranger's wallet", 1002, 'wallet/getAccountBalance', { ID: 1001 }, -1203],
  ["deleting a stranger's case", 1002, 'case/studentDeleteCase', { CID: 3005 }, -1203],
  ["a student writing a tutor's profile", 1001, 'tutor/updateTutor', { TID: 2001, Major: 'x' }, -1203],
  ['verifying oneself', 2006, 'tutor/updateTutor', { 'CertDetail.HKDSE.status': 1 }, -1203],
  ['a case that is not there', 2001, 'case/tutorApply', { CID: 9 }, -1304],
  ['a tutor who is not there', 1001, 'case/createCase', { Subject: ['math'], TutorIDList: [2001, 9] }, -1306],
  ['applying to a matched case', 2006, 'case/tutorApply', { CID: 3009 }, -1303],
  ['opening a chat without a pass', 2005, 'case/tutorApply', { CID: 3005, IsTutorOpenChat: true }, -1308],
  ['picking a tutor who did not apply', 1001, 'case/caseMatch', room(3005), -1308],
  ['writing into a locked room', 2001, 'chat/addChatMessage', room(3004, { Message: 'x' }), -1303],
  ['writing into a closed room', 1001, 'chat/addChatMessage', room(3010, { Message: 'x' }), -1303],
  ['accepting what nobody proposed', 1001, 'case/studentConfirmMCase', room(3001, { Status: 3 }), -1303],
  ['a match without paying', 1001, 'case/studentConfirmMCase', room(3006, { Status: 99 }), -1303],
  ['a new price after the agreement', 1001, 'case/updateMatchCase', room(3006, { Price: 1 }), -1303],
  [
    'a coupon that the tutor lacks',
    2001,
    'case/updateMatchCase',
    room(3001, { Price: 1, CouponDetail: { Code: 'X' } }),
    -2101,
  ],
  ['a tutor leaving a match', 2001, 'case/tutorRejectCase', room(3009), -1303],
  ['deleting a case with a live room', 1001, 'case/studentDeleteCase', { CID: 3001 }, -1303],
  ['a late complaint', 1001, 'case/studentRejectCase', room(3010, { HasComplain: true }), -1303],
  [
    'signing a lesson that is not due',
    2001,
    'case/tutorTakeAttendance',
    room(3008, { LessonTime: 1 }),
    -1324,
  ],
  ['renewing what is no course', 1001, 'wallet/continueTuition', room(3009, { NumOfClass: 4 }), -1303],
  ['paying before the agreement', 1001, 'wallet/addStudentTransaction', payment(3001), -1303],
  ['paying with held money', 1001, 'wallet/addStudentTransaction', payment(3006, { Amount: 375 }), -1804],
  [
    'money from nowhere',
    1001,
    'wallet/addStudentTransaction',
    payment(3006, { Platform: 'Scholarship' }),
    -1806,
  ],
  ['too much scholarship', 1001, 'wallet/addStudentTransaction', payment(3006, { Scholarship: 31 }), -1811],
  [
    'a coupon that the student lacks',
    1001,
    'wallet/addStudentTransaction',
    payment(3006, { CouponCode: 'FIRST85' }),
    -2101,
  ],
  [
    'withdrawing held money',
    1001,
    'wallet/addTransactionStudent',
    { TransactionStudent: withdrawal(1) },
    -1811,
  ],
  ['withdrawing less than nothing', 2001, 'wallet/addTransaction', { Detail: withdrawal(-5) }, -1806],
  ['applying twice', 2006, 'case/tutorApply', { CID: 3003 }, -1310],
  ['inviting twice', 1001, 'case/addTutorIDList', room(3004), -1310],
  ['accepting twice', 1001, 'case/studentConfirmMCaseShortTerm', room(3006, { Status: 3 }), -1310],
  ['paying twice', 1001, 'wallet/addStudentTransaction', payment(3009), -1310],
  ['cancelling twice', 1001, 'case/studentRejectCase', room(3010), -1310],
  ['rating twice', 1001, 'tutor/addStudentComment', room(3008, { Rank: 1 }), -1310],
])('refuses %s, and changes nothing', (_what, by, service, fields, code) => {
  const before = stateOf(world);
  expect(scene.as(by).ask(service, fields)).toEqual({ resCode: code, resMsg: '' });
  expect(stateOf(world)).toBe(before);
});

const GUEST = { send: () => {}, close: () => {} };

it.each<[by: number | 'a guest', Service, Fields, seen: string, hidden: RegExp]>([
  ['a guest', 'case/getCase', { CID: 3003 }, 'mong_kok', /彌敦道|latitude|TID/],
  [2005, 'case/getTutorCaseList', {}, '3003', /彌敦道|latitude|TID/],
  [2006, 'case/getCase', { CID: 3003 }, '彌敦道', /"TID":2001/],
  [1002, 'case/getCase', { CID: [3002, 3003] }, '3002', /"ID":3003/],
  [1002, 'case/getMatchCase', { CID: [3001, 3002] }, '3002', /"ID":3001/],
  [2001, 'student/getStudentInfo', { ID: 1001 }, '[]', /F4/],
  [2001, 'account/getAccountInfo', { ID: 1001 }, '陳小明', /61000001|@|WELCOME/],
  [1001, 'account/getAccountInfo', { ID: 1001 }, '61000001', /tevrin123/],
  [1001, 'tutor/getTutorList', { TID: [2001] }, 'HKU', /Ka Yan|tevrinPass/],
  ['a guest', 'tutor/getTutorInfo', { ID: 2001 }, 'HKU', /Ka Yan|tevrinPass/],
])('shows %s of %s %j only what may be seen', (by, service, fields, seen, hidden) => {
  const answer =
    by === 'a guest' ? dispatch(world, GUEST, service, fields) : scene.as(by).ask(service, fields);
  expect(JSON.stringify(answer)).toContain(seen);
  expect(JSON.stringify(answer)).not.toMatch(hidden);
});
