import { beforeEach, expect, it } from 'vitest';
import { ApplicationType } from '@/net/records';
import { HOUR } from '@/tools/durations';
import { dispatch } from './dispatch';
import { entryOf } from './model/lookup';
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

it('rewards a friend and the user whose code brought that friend, once', () => {
  const signUp = (Type: string, Phone: string, CouponCode: string) => {
    world.smsCodes.set(Phone, { code: '1', verified: true, tries: 0 });
    const connection = { send: () => {}, close: () => {} };
    const fields = { Type, Phone, Email: `${Phone}@x.example`, Pwd: 'x', UUID: Phone, CouponCode };
    return dispatch(world, connection, 'account/createAccount', fields).resMsg as Record<string, number>;
  };
  const codesOf = (ID = 0) => scene.as(ID).account.Coupon.map(({ Code }) => Code);
  const student = signUp('STUDENT', '65550001', 'tev1002');
  expect([codesOf(student.ID), codesOf(1002)]).toEqual([['FRIEND20'], ['FRIEND20']]);
  expect(scene.as(1002).does('account/getUserReferralDetail').resMsg).toMatchObject({ ReferralCount: 1 });

  const tutor = signUp('TUTOR', '65550002', 'TEV1002');
  const enter = (Code: string) => scene.as(Number(tutor.ID)).ask('account/addCoupon', { Code }).resCode;
  expect(['FRIEND100', `TEV${tutor.ID}`, 'TEV2001', 'TEV2001', 'TEV2005', 'WELCOME50'].map(enter)).toEqual([
    -2104, -2104, 1, -2104, -2104, 1,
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
