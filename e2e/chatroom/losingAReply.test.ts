/*
 * Drives chatroom steps in browser pages while the scripted server loses requests or replies, and
 * checks what the user is told. Two kinds of loss are kept apart: loseReplyTo lets the server act
 * and then cuts the line, so the step has to read as done, while a plain cut loses the request, so
 * it has to read as failed. A loss applies to the next call of the named service and is therefore
 * armed before the tap that causes the call. The screen is then compared with the scene's own
 * record, and in places with the number of requests.
 */
import type { Service } from '@local-server/scene';
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { CaseType } from '@/data/caseKinds';
import { CaseStatus } from '@/net/records';
import { startJourneys } from '../support/journey';
import { button, doubleTap } from '../support/phone';
import { answer, dialog, tap } from '../support/steps';
import { readToast } from '../support/toasts';
import { bothPhones, conversation, mark, openRoom, phoneIn, said, write } from './rooms';

const journey = startJourneys();
/**
 * Handed to map as a bare function further down, so it has to work without its journey object.
 */
const { timesAsked } = journey;

const loseReplyTo = (service: Service) => journey.scene.next(service).actThenCut();

const giveReason = async (phone: Page) => {
  await dialog(phone).getByRole('checkbox').first().click();
  await tap(phone, '確認');
};

it('a renewal, the last signature and its scholarship are told as done', async () => {
  const room = journey.scene.roomAt('matched', { CaseType: CaseType.shortTermCourse });
  const { CID } = room.ids;
  journey.scene.staff.age({ CID, hours: 17 * 24 });
  room.tutor.signs();
  journey.scene.staff.age({ CID, hours: 7 * 24 });
  const tutor = await phoneIn(journey, 'TUTOR', room);
  // Both losses are armed ahead because one tap on 確認 renews the course and leads straight to the
  // signature.
  loseReplyTo('wallet/continueTuition');
  loseReplyTo('case/tutorTakeAttendance');
  await tap(tutor, '簽到', '確認');
  await answer(tutor, '確認簽到');
  await answer(tutor, '簽到成功');

  const student = await phoneIn(journey, 'STUDENT', room);
  loseReplyTo('wallet/redeemScholarship');
  await tap(student, '領取獎學金', '領取');
  await answer(student, '領取成功');
  await button(student, '已領取').waitFor();
  // One request each: the app found out by reading that the steps were done, and did not repeat
  // them.
  expect(['continueTuition', 'tutorTakeAttendance', 'redeemScholarship'].map(timesAsked)).toEqual([1, 1, 1]);
});

it('so are a withdrawn proposal, an extension and a cancellation by either side', async () => {
  const room = journey.scene.roomAt('tutorProposed');
  const tutor = await phoneIn(journey, 'TUTOR', room);
  loseReplyTo('case/tutorConfirmMCaseShortTerm');
  await tap(tutor, '取消', '確定');
  await said(tutor, '你已取消').waitFor();

  loseReplyTo('case/updateMatchCase');
  await tap(tutor, '其他功能', '延長確認限期');
  await tutor.getByRole('radio').first().click();
  await tap(tutor, '確認');
  // Nothing on the screen is awaited for the extension, so the record is polled until the server
  // has acted.
  await expect.poll(() => room.record().ExtendDay).toBeGreaterThan(0);

  // These taps also show that no failure is told: a dialog would be in the way.
  loseReplyTo('case/tutorRejectCase');
  await tutor.getByRole('progressbar', { name: '處理中' }).waitFor({ state: 'detached' });
  await tap(tutor, '其他功能', /取消|拒絕/);
  await giveReason(tutor);
  await answer(tutor, '已取消個案');

  // A second room is needed here, since the tutor has just cancelled the case in the first one.
  const student = await phoneIn(journey, 'STUDENT', journey.scene.roomAt('talking'));
  loseReplyTo('case/studentRejectCase');
  await tap(student, '其他功能', '取消補習');
  await giveReason(student);
  await answer(student, '已取消補習');
});

it('a proposal that never arrived is not taken for the earlier one, and a changed one is known by its terms', async () => {
  const room = journey.scene.roomAt('talking', { CaseType: CaseType.quickMatch });
  room.student.proposes();
  room.student.does('case/updateMatchCase', { Price: 300 });
  const student = await phoneIn(journey, 'STUDENT', room);
  const propose = () => tap(student, '確認補習', '確認', '確定');
  // This request never reaches the server, yet the record already holds an earlier
  // StudentFirstConfirm. Taking that one for the lost proposal would wrongly show success instead
  // of 未能確認.
  journey.scene.next('case/studentConfirmMCaseShortTerm').cut();
  await propose();
  await answer(student, '未能確認');
  loseReplyTo('case/studentConfirmMCaseShortTerm');
  await propose();
  await said(student, '$300').waitFor();
  await write(student, '改咗價錢');
  // Two boxes: the proposal made during the setup and the one whose reply was lost. The one that
  // was cut left nothing behind.
  expect(room.record().boxes.filter(({ Type }) => Type === 'StudentFirstConfirm')).toHaveLength(2);
});

it('a payment from the wallet reads as made, once', async () => {
  const room = journey.scene.roomAt('accepted', { SID: 1103 });
  journey.scene.staff.grant({ ID: 1103, money: 750 });
  const student = await phoneIn(journey, 'STUDENT', room);
  loseReplyTo('wallet/addStudentTransaction');
  await tap(student, '繳交學費', /確認|餘額/, '確定');
  await answer(student, '付款成功');
  // The balance of 0 shows that the granted 750 went into the fee, and the status that the payment
  // also completed the match.
  expect([room.record().Status, room.student.wallet().balance]).toEqual([CaseStatus.matched, 0]);
});

it('a message is sent again once, under the contact guard, and followed by the next visit', async () => {
  const room = journey.scene.roomAt('talking');
  room.student.says('好的');
  const student = await phoneIn(journey, 'STUDENT', room);
  // Leaves out the three messages the room begins with, so the first entry is the 好的 said in the
  // setup.
  const texts = () =>
    room
      .record()
      .messages.map(({ Message }) => Message)
      .slice(3);
  const failToWrite = async (text: string) => {
    journey.scene.next('chat/addChatMessage').cut();
    await write(student, text);
    await mark(student, '傳送失敗').waitFor();
  };

  // The same text already stands in the room, so finding 好的 in the record is no proof that the
  // failed message arrived.
  await failToWrite('好的');
  await button(student, '重新傳送').click({ trial: true });
  // Resending first reads the messages to see whether the lost one got through. Holding that
  // reading leaves time to leave the room and come back while the attempt is still running.
  const check = journey.scene.next('chat/getChatMessage').hold();
  await doubleTap(button(student, '重新傳送'));
  await check.arrived;
  await tap(student, '返回');
  await conversation(student).waitFor({ state: 'detached' });
  await openRoom(student, 'STUDENT', room);
  // Has to be armed before the release, because the attempt from the earlier visit goes on to send
  // as soon as its reading is answered. It is refused, so the new visit must offer the button
  // again.
  journey.scene.next('chat/addChatMessage').answer(-1132);
  await button(student, '其他功能').waitFor();
  check.release();
  await tap(student, '重新傳送');
  await expect.poll(texts).toEqual(['好的', '好的']);

  // 9123 is lost, so 4567 passes on its own. Sent again now, 9123 would complete the eight digits
  // 91234567 in the room, and the contact guard refuses it.
  await failToWrite('9123');
  await write(student, '等等');
  await write(student, '4567');
  await tap(student, '重新傳送');
  await answer(student, '未能傳送訊息', '確認');
  expect(texts().slice(2)).toEqual(['等等', '4567']);

  // A cancelled room takes no more messages, so the offer to send again has to go as well.
  room.tutor.cancels();
  await button(student, '重新傳送').waitFor({ state: 'detached' });
});

it('the first word in a chatroom can be sent again after it was lost', async () => {
  const room = journey.scene.roomAt('locked');
  room.tutor.unlocks();
  const [student, tutor] = await bothPhones(journey, room);
  journey.scene.next('chat/addChatMessage').cut();
  await write(student, '你好');
  await tap(student, '重新傳送');
  await said(tutor, '你好').waitFor();
  await mark(student, '傳送失敗').waitFor({ state: 'detached' });
  // Neither the unlocking nor the lost attempt counts as a message: the one entry is the resent
  // 你好.
  expect(room.record().messages).toHaveLength(1);
});

it('a tutor who sends a number is blocked though the line breaks under it, and leaves the notice with the room', async () => {
  const room = journey.scene.roomAt('talking');
  const tutor = await phoneIn(journey, 'TUTOR', room);
  loseReplyTo('chat/addChatMessage');
  await write(tutor, 'call 91234567');
  await button(tutor, '申請解封').waitFor();
  expect(room.tutor.account).toMatchObject({ Block: -3, BlacklistCount: 1 });
  // Escape must not dismiss the notice of the block: the tap on 離開 that follows still needs it.
  await tutor.keyboard.press('Escape');
  await tap(tutor, '離開');
  await journey.waitForRoute(tutor, 'CaseList');
  await dialog(tutor).waitFor({ state: 'detached' });
});

it('whoever has left the room hears of a step that may have failed', async () => {
  const student = await phoneIn(journey, 'STUDENT', journey.scene.roomAt('tutorProposed'));
  journey.scene.next('case/studentConfirmMCaseShortTerm').silence();
  await tap(student, '✓ 接受', '確定');
  // The request has to be on its way before the student leaves, or there would be no unfinished
  // step to report.
  await expect.poll(() => timesAsked('studentConfirmMCaseShortTerm')).toBe(1);
  await tap(student, '返回');
  await conversation(student).waitFor({ state: 'detached' });
  // The silenced request gets no answer at all. Cutting the line ends the wait, and with the room
  // gone the doubt is told in a toast.
  journey.cutLine();
  await readToast(student, '未能確認較早前的操作是否完成');
});
