import { beforeEach, expect, it } from 'vitest';
import { CaseType } from '@/data/caseKinds';
import { ApplicationType, type TutorRecord } from '@/net/records';
import { DAY, HOUR } from '@/tools/durations';
import { dispatch } from './dispatch';
import { entryOf } from './model/lookup';
import { isLive } from './model/records';
import type { Scene } from './scene';
import { seededWorld } from './testing';
import type { World } from './world';

let world: World;
let scene: Scene;
beforeEach(() => {
  ({ world, scene } = seededWorld());
});

const entryType = (CID: number, TID: number) => entryOf(scene.case(CID), TID)?.Type;

it('settles the undecided applicants at a match, and takes them back when the case opens again', () => {
  const { applied, accepted, invited, otherTutorChosen } = ApplicationType;
  const CID = scene.post({}, 1002);
  for (const TID of [2001, 2101]) scene.apply(CID, TID);
  scene.pick(CID, 2101);
  scene.roomAt('talking', { CID, TID: 2102 });
  scene.roomAt('locked', { CID, TID: 2104 });
  const room = scene.roomAt('matched', { CID, TID: 2005 });
  const types = () => [2001, 2101, 2102, 2104].map((TID) => entryType(CID, TID));
  expect(types()).toEqual(Array(4).fill(otherTutorChosen));
  room.student.cancels({ LessonCompleted: 1 });
  expect(types()).toEqual([applied, applied, accepted, otherTutorChosen]);
  expect(invited).toBe(0);
  scene.pick(CID, 2001);
});

it('looks for another tutor for 30 days more when lessons break off, but not long after them', () => {
  const statusAfter = (days: number) => {
    const room = scene.roomAt('matched');
    scene.staff.age({ CID: room.ids.CID, hours: days * 24 });
    room.student.cancels({ LessonCompleted: 1 });
    room.student.reads();
    return scene.case(room.ids.CID).Status;
  };
  expect([31, 45].map(statusAfter)).toEqual([0, 103]);
});

it("shows an application without cover after 8 hours, or once the tutor's card is bound", () => {
  const isNews = (CID: number) =>
    JSON.stringify(scene.as(1002).does('case/getApplyList').resMsg).includes(String(CID));
  const [first, second] = [scene.post({}, 1002), scene.post({}, 1002)] as const;
  for (const CID of [first, second]) scene.apply(CID, 2006);
  expect([isNews(first), isNews(second)]).toEqual([false, false]);
  scene.staff.age({ CID: first, hours: 8.1 });
  expect([isNews(first), isNews(second)]).toEqual([true, false]);
  scene.as(2006).does('case/tutorReply', { CID: first, Type: 201 });
  scene.apply(first, 2006);
  expect(isNews(first), 'before the new application is shown').toBe(false);
  scene.as(2006).does('wallet/bindCreditCard', { Token: 'tok' });
  expect(isNews(second)).toBe(true);
  expect(entryOf(scene.case(second), 2006)?.DelayTime).toBe(-1);
  scene.as(2006).does('case/tutorReply', { CID: second, Type: 201 });
  expect(isNews(second), 'after the tutor has withdrawn').toBe(false);
});

it('takes no invitation for a tutor who is closed, and ends the window, the pause and the month', () => {
  const invite = () =>
    scene.as(1002).ask('case/createCase', { Subject: ['math'], TutorIDList: [2005, 2001] });
  const { account, does } = scene.as(2001);
  const before = world.cases.length;
  does('account/updateAccount', { tutorOpenApply: false });
  expect(invite()).toEqual({ resCode: -1328, resMsg: { TID: [2001] } });
  expect(world.cases.length).toBe(before);

  // One who has never opened is new, and takes invitations for as long after the sign-up.
  for (const window of [{ openApplyDate: Date.now() - 14 * DAY }, { openApplyDate: undefined }]) {
    does('account/updateAccount', { tutorOpenApply: true });
    Object.assign(account.profile, window);
    expect(invite().resCode).toBe(-1328);
  }
  expect(account).toMatchObject({
    flag: { tutorOpenApply: false },
    profile: { isOpenApply: false, TeachingVacancy: 0 },
  });

  does('account/updateAccount', { tutorOpenApply: true });
  for (let refusal = 0; refusal < 3; refusal++)
    scene
      .roomAt('locked', { SID: 1002 })
      .tutor.does('case/tutorReply', { Type: 201, isTutorRejectCount: true });
  const vacanciesAsRead = () =>
    (scene.as(1002).does('tutor/getTutorInfo', { ID: 2001 }).resMsg as TutorRecord[])[0]?.TeachingVacancy;
  account.profile.TeachingVacancy = 2;
  expect([invite().resCode, vacanciesAsRead()]).toEqual([-1328, 0]);
  account.noInvitationsUntil = Date.now();
  expect([invite().resCode, vacanciesAsRead()]).toEqual([1, 2]);
  world.month = '2026-01';
  does('tutor/getTutorInfo');
  expect(account.profile.CaseRejectQuote).toBe(3);
});

it.each([
  ['banned', { BanInfo: { Banned: true, BannedCount: 1, releaseTime: Date.now() + DAY } }],
  ['blocked', { Block: -3 }],
])('neither finds, invites nor picks a tutor who is %s, and students read so', (_state, standing) => {
  const { account } = scene.as(2001);
  const CID = scene.post({}, 1002);
  scene.apply(CID);
  account.profile.TeachingVacancy = 2;
  const found = () => scene.as(1002).does('tutor/getTutorList', { recordSize: 99 }).resMsg as TutorRecord[];
  const asked = () => [
    found().some(({ ID }) => ID === 2001),
    scene.as(1002).ask('case/createCase', { Subject: ['math'], TutorIDList: [2001] }).resCode,
    scene.as(1002).ask('case/caseMatch', { CID, TID: 2001 }).resCode,
    (scene.as(1002).does('tutor/getTutorInfo', { ID: 2001 }).resMsg as TutorRecord[])[0]?.TeachingVacancy,
  ];
  Object.assign(account, standing);
  expect(asked()).toEqual([false, -1328, -1328, 0]);
  Object.assign(account, { BanInfo: undefined, Block: 0 });
  expect(asked()).toEqual([true, 1, 1, 2]);
});

it('tells students who wait for an answer that the tutor was blocked, once', () => {
  const [talk, taught] = [scene.roomAt('talking', { SID: 1002 }), scene.roomAt('matched', { SID: 1002 })];
  const news = ({ record }: typeof talk) =>
    record().boxes.filter(({ Message }) => Message?.includes('暫時被封鎖')).length;
  for (const Block of [-3, -2]) talk.tutor.does('account/updateAccount', { Block });
  expect([news(talk), news(taught)]).toEqual([1, 0]);
});

it('keeps a banned tutor out of rooms until the release', () => {
  const room = scene.roomAt('locked', { SID: 1002 });
  const releaseTime = Date.now() + HOUR;
  const ban = (BannedCount: number, until: number) =>
    Object.assign(room.tutor.account, { BanInfo: { Banned: true, releaseTime: until, BannedCount } });
  const accept = () => room.tutor.ask('case/tutorReply', { Type: 2 });
  ban(1, releaseTime);
  expect(accept()).toEqual({ resCode: -9997, resMsg: releaseTime });
  expect(room.tutor.ask('case/tutorApply', { CID: 3101 }).resCode).toBe(-9997);
  ban(2, Date.now());
  expect(accept().resCode).toBe(-9997);
  ban(1, Date.now());
  expect(accept().resCode).toBe(1);
});

it.each([
  ['student', 1002, ApplicationType.applied, -1303, 1],
  ['tutor', 2005, ApplicationType.refusedByTutor, 1, -1328],
])(
  'lets nobody wait for a %s who has deleted the account, but keeps matched lessons',
  (_role, ID, type, applying, inviting) => {
    const pair = { SID: 1002, TID: 2005 };
    const [matched, talking] = [scene.roomAt('matched', pair), scene.roomAt('talking', pair)];
    const CID = scene.post({}, 1002);
    scene.apply(CID, 2005);
    scene.as(ID).does('account/deleteAccount', { Phone: scene.as(ID).account.Phone });
    expect([matched.record().Status, isLive(talking.record())]).toEqual([99, false]);
    expect(entryType(CID, 2005)).toBe(type);
    expect(scene.as(2001).ask('case/tutorApply', { CID }).resCode).toBe(applying);
    const invitation = { Subject: ['math'], TutorIDList: [2005] };
    expect(scene.as(1001).ask('case/createCase', invitation).resCode).toBe(inviting);
  },
);

it.each<[string, number, CaseType, number, string | undefined]>([
  ['tutor', 2005, CaseType.fixedCharge, 0, '取消補習'],
  ['tutor', 2005, CaseType.ordinary, 0, '致電'],
  ['tutor', 2005, CaseType.fixedCharge, 20, undefined],
  ['student', 1002, CaseType.fixedCharge, 0, '致電'],
])(
  'tells the other side when a %s (%i) deletes the account, in a case of type %i matched %i days ago: %s',
  (_role, ID, type, days, word) => {
    const room = scene.roomAt('matched', { SID: 1002, TID: 2005, CaseType: type });
    scene.staff.age({ CID: room.ids.CID, hours: days * 24 });
    scene.as(ID).does('account/deleteAccount', { Phone: scene.as(ID).account.Phone });
    const told = room.record().boxes.find(({ Message }) => Message?.includes('刪除帳戶'));
    expect(told?.Message?.match(/取消補習|致電/)?.[0]).toBe(word);
    if (told) expect([told.isStudentShow, told.isTutorShow]).toEqual([ID === 2005, ID === 1002]);
  },
);

it('offers no tutor who has deleted the account when other lessons end, and no renewal', () => {
  const CID = scene.post({}, 1002);
  scene.apply(CID, 2005);
  const chosen = scene.roomAt('matched', { CID, TID: 2001 });
  const courses = [0, 1].map(() =>
    scene.roomAt('matched', { CaseType: 1, NumOfClass: 4, SID: 1002, TID: 2005 }),
  );
  courses[0]?.tutor.renews();
  scene.as(2005).does('account/deleteAccount', { Phone: scene.as(2005).account.Phone });
  chosen.student.cancels({ LessonCompleted: 0 });
  expect(scene.as(1002).ask('case/caseMatch', { CID, TID: 2005 }).resCode).toBe(-1308);
  expect(courses.map(({ record }) => record().Status)).toEqual([99, 99]);
  expect(courses[1]?.student.ask('wallet/continueTuition', { NumOfClass: 4 }).resCode).toBe(-1303);
});

it('pays a tutor for all lessons of a student who has deleted the account meanwhile', () => {
  const room = scene.roomAt('matched', { CaseType: 1, SID: 1002, TID: 2005 });
  room.student.does('account/deleteAccount', { Phone: room.student.account.Phone });
  scene.staff.age({ CID: room.ids.CID, hours: 25 * 24 });
  room.tutor.renews();
  room.tutor.signs();
  expect(world.salaries.at(-1)).toMatchObject({ TID: 2005, LessonFinished: 4 });
  scene.staff.age({ CID: room.ids.CID, hours: 30 * 24 });
  expect(room.record()).toMatchObject({ Status: 99, isContinuedCase: undefined });
});

it('names the tutor whose lessons await payment when the student accepts a second', () => {
  const first = scene.roomAt('tutorProposed', { SID: 1002, TID: 2005 });
  const second = scene.roomAt('tutorProposed', { CID: first.ids.CID, TID: 2001 });
  first.student.accepts();
  expect(second.student.ask('case/studentConfirmMCaseShortTerm', { Status: 3 })).toEqual({
    resCode: -1327,
    resMsg: { TID: 2005 },
  });
});

it('rewards a friend and the user whose code brought that friend, once', () => {
  const signUp = (Type: string, Phone: string, CouponCode: string) => {
    world.smsCodes.set(Phone, { code: '1', verified: true, tries: 0 });
    const connection = { send: () => {}, close: () => {} };
    const fields = { Type, Phone, Email: `${Phone}@x.example`, Pwd: 'x', UUID: Phone, CouponCode };
    return dispatch(world, connection, 'account/createAccount', fields).resMsg as Record<string, number>;
  };
  const codesOf = (ID = 0) => scene.as(ID).account.Coupon.map(({ Code }) => Code);
  const student = signUp('STUDENT', '65550001', 'tev1002');
  expect(student.CouponResCode).toBe(1);
  expect([codesOf(student.ID), codesOf(1002)]).toEqual([['FRIEND20'], ['FRIEND20']]);
  expect(scene.as(1002).does('account/getUserReferralDetail').resMsg).toMatchObject({ ReferralCount: 1 });

  const tutor = signUp('TUTOR', '65550002', 'TEV1002');
  expect(tutor.CouponResCode).toBe(-2104);
  const enter = (Code: string) => scene.as(Number(tutor.ID)).ask('account/addCoupon', { Code }).resCode;
  expect(['FRIEND100', `TEV${tutor.ID}`, 'TEV2001', 'TEV2001', 'TEV2005', 'WELCOME50'].map(enter)).toEqual([
    -2104, -2104, 1, -2105, -2104, 1,
  ]);
  expect(codesOf(2001)).toContain('FRIEND100');
});

it("keeps a tutor's price at the lowest that the tutor asks", () => {
  scene.as(2001).does('tutor/updateTutor', {
    PriceSetting: { F4: { individual: 400, group: 200 }, F5: { individual: 420, group: 210 } },
  });
  expect(scene.as(2001).account.profile.expected_salary).toBe(400);
});

it('takes into a chat only files that were uploaded for it', () => {
  const { student, ids } = scene.roomAt('talking');
  const { url } = student.does('chat/getAWSPushRequest').resMsg as { url: string };
  const send = (Image: unknown) => student.ask('chat/addChatMessage', { Image }).resCode;
  world.files.set(`chats/${ids.CID}/elsewhere`, { type: 'image/png', bytes: Buffer.from('') });
  const codes = [url, `${url}/../../3001/x`, 'http://elsewhere.example/track.svg', 'file:///etc/passwd'].map(
    send,
  );
  expect(codes).toEqual([-1303, -1303, -1303, -1303]);
  world.files.set(new URL(url, 'http://x').pathname.slice('/objects/'.length), {
    type: 'image/png',
    bytes: Buffer.from(''),
  });
  expect(send(url)).toBe(1);
});

it('keeps the street of a matched case from tutors who have nothing to do with it', () => {
  const CID = scene.post({ DetailAddress: '彌敦道700號' }, 1002);
  const streetFor = (TID: number) =>
    JSON.stringify(scene.as(TID).does('case/getCase', { CID }).resMsg).includes('彌敦道');
  scene.apply(CID, 2001);
  expect(streetFor(2006)).toBe(true);
  scene.roomAt('matched', { CID, TID: 2005 });
  expect([2001, 2005, 2006].map(streetFor)).toEqual([true, true, false]);
});

it.each<[string, object]>([
  ['account/updateAccount', { Status: { a: 1 } }],
  ['account/updateAccount', { Block: 'x' }],
  ['account/login', { Type: 'STUDENT', LoginID: { toString: 1 }, UUID: { toString: 1 } }],
])('refuses %s with %j, and stores nothing of it', (service, fields) => {
  const connection = { caller: { ID: 1001, Type: 'STUDENT' as const }, send: () => {}, close: () => {} };
  const before = JSON.stringify(world.accounts);
  expect(dispatch(world, connection, service, { ...fields }).resCode).toBeLessThan(0);
  expect(JSON.stringify(world.accounts)).toBe(before);
  expect(world.faults).toEqual([]);
});
