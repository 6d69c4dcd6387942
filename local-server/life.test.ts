/*
 * Plays one case over real connections to a local server, from its creation to the tutor's rating.
 * Each step is a request by one of four users, together with the pushes that it must cause. `take`
 * sends the steps in order and compares the news of all four after each, so a push to the wrong
 * person fails as surely as a missing one. Two openings lead to the same chatroom and share the
 * remaining steps.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { DAY } from '@/tools/durations';
import type { Fields } from './fields';
import { type LocalServer, startLocalServer } from './server';
import { connect } from './testing';

let server: LocalServer;
beforeEach(async () => {
  // Port 0 lets the system choose a free port. A new server for each test also makes the case IDs
  // start afresh.
  server = await startLocalServer({ port: 0 });
});
afterEach(() => server.stop());

const CAST = { student: 1002, tutor: 2005, rival: 2001, stranger: 1001 };
type Name = keyof typeof CAST;
/**
 * Without `pushes`, nobody may be told anything.
 */
type Step = [who: Name, service: string, fields: Fields, pushes?: Partial<Record<Name, string[]>>];

/**
 * 4001 is the ID that a fresh server gives to the first new case, so `createCase` must come first
 * in each opening.
 */
const ids = { CID: 4001, SID: CAST.student, TID: CAST.tutor };
const DRAFT = { CaseType: 5, Subject: ['math'], Level: 'F4', Price: 250, HourPerLesson: 1.5, NumOfClass: 2 };

const BY_APPLICATION: Step[] = [
  ['student', 'case/createCase', DRAFT],
  ['tutor', 'case/tutorApply', ids, { student: ['tutorApplyCase'] }],
  ['student', 'case/caseMatch', ids, { tutor: ['studentAppyCase'] }],
  ['tutor', 'case/tutorUnlockMatchCase', ids],
];

const BY_INVITATION: Step[] = [
  ['student', 'case/createCase', { ...DRAFT, TutorIDList: [CAST.tutor] }, { tutor: ['studentAppyCase'] }],
  ['tutor', 'case/tutorReply', { ...ids, ID: ids.CID, Type: 2 }],
];

const LessonDateTime = [{ Time: Date.now() + DAY }, { Time: Date.now() + 3 * DAY }];
/**
 * The amount is the full price: 250 an hour * 1.5 hours * 2 lessons = 750.
 */
const Detail = { ...ids, Action: 'DP', Platform: 'CreditCard', Token: 'tok', Amount: 750 };

const TO_THE_MATCH: Step[] = [
  ['student', 'case/addTutorIDList', { ...ids, TID: CAST.rival }, { rival: ['studentAppyCase'] }],
  ['student', 'chat/addChatMessage', { ...ids, Message: '你好' }, { tutor: ['chatMessage'] }],
  ['tutor', 'chat/addChatMessage', { ...ids, Message: '你好！' }, { student: ['chatMessage'] }],
  ['tutor', 'case/updateMatchCase', { ...ids, LessonDateTime }],
  ['tutor', 'case/tutorConfirmMCaseShortTerm', { ...ids, Status: 1 }, { student: ['status 1'] }],
  ['student', 'case/studentConfirmMCaseShortTerm', { ...ids, Status: 0 }, { tutor: ['status 0'] }],
  ['student', 'case/studentConfirmMCaseShortTerm', { ...ids, Status: 2 }, { tutor: ['status 2'] }],
  ['tutor', 'case/tutorConfirmMCaseShortTerm', { ...ids, Status: 3 }, { student: ['status 3'] }],
  ['student', 'wallet/addStudentTransaction', { Detail }, { tutor: ['status 99'], rival: ['status 5'] }],
];

it.each([
  ['an application', BY_APPLICATION, 570],
  ['an invitation', BY_INVITATION, 600],
])('runs a case from %s to its rating, and tells only those concerned', async (_way, opening, fee) => {
  const student = await connect(server, CAST.student);
  const tutor = await connect(server, CAST.tutor);
  const users = {
    student,
    tutor,
    rival: await connect(server, CAST.rival),
    stranger: await connect(server, CAST.stranger),
  };
  const take = async (...steps: Step[]) => {
    // One step at a time, as the news must be fetched before the next request adds to it.
    for (const [who, service, fields, pushes = {}] of steps) {
      expect(await users[who].ask(service, fields), service).toMatchObject({ resCode: 1 });
      const news = await Promise.all(
        Object.entries(users).map(async ([name, user]) => [name, await user.news()]),
      );
      expect(Object.fromEntries(news), service).toEqual({
        student: [],
        tutor: [],
        rival: [],
        stranger: [],
        ...pushes,
      });
    }
  };

  await take(...opening, ...TO_THE_MATCH);
  expect((await student.ask('account/getTutorContact', ids)).resMsg).toEqual([
    { ID: 2005, Phone: '62000005' },
  ]);
  // The hold is larger than the balance of 300: a tutor's fee can be held before the lessons have
  // earned it.
  expect((await tutor.ask('wallet/getAccountBalance')).resMsg).toMatchObject([
    { Balance: 300, OnHoldBalance: fee },
  ]);

  // Nine days take the clock past both lessons, which are one and three days away.
  server.scene.staff.age({ CID: ids.CID, hours: 9 * 24 });
  const MsgID = server.scene.room(ids.CID, ids.TID).record().boxes.at(-1)?._id;
  // The request claims a scholarship of 9999, yet the balance below shows 15: the amount comes
  // from the message, not from the request.
  await take(
    ['student', 'wallet/redeemScholarship', { ...ids, MsgID, Scholarship: 9999 }],
    ['student', 'tutor/addStudentComment', { ...ids, Rank: 4, Message: '很好', Nickname: null }],
    ['student', 'case/updateMatchCase', { ...ids, isAddComment: true }],
  );
  expect((await student.ask('wallet/getAccountBalance')).resMsg).toMatchObject([
    { Balance: 0, ScholarShip: 15 },
  ]);
  // 300 + 750 for the lessons, less the fee: 480 after an application, 450 after an invitation.
  expect((await tutor.ask('wallet/getAccountBalance')).resMsg).toMatchObject([
    { Balance: 1050 - fee, OnHoldBalance: 0 },
  ]);
  // Strangers see the rating, but with 0 in place of the student's ID.
  expect((await users.stranger.ask('tutor/getStudentComment', ids)).resMsg).toMatchObject([
    { Rank: 4, SID: 0 },
  ]);
  expect((await tutor.ask('tutor/getTutorInfo', { FieldID: ['Rank', 'RankCount'] })).resMsg).toEqual([
    { ID: 2005, Rank: 4, RankCount: 1 },
  ]);
});
