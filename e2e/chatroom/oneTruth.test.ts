/*
 * Checks that a page agrees with the server's record when the other side, the staff, another phone
 * or a slow reply gets in between. The usual pattern is to open a form or hold back an answer,
 * change the record through the scene, and then let the page go on. Holding a call lets the server
 * deal with it on arrival and keeps only the reply waiting, so arrived has to be awaited before
 * the competing change and release called after it. The page must then show the newest state, or
 * say why the step no longer fits.
 */
import { expect, it } from 'vitest';
import { CaseType } from '@/data/caseKinds';
import { CaseStatus } from '@/net/records';
import { DAY, SECOND } from '@/tools/durations';
import { startJourneys } from '../support/journey';
import { button } from '../support/phone';
import { answer, dialog, tap } from '../support/steps';
import { readToast } from '../support/toasts';
import { bothPhones, composer, conversation, enter, openRoom, phoneIn, said, write } from './rooms';

const journey = startJourneys();

/**
 * Gives a talking room a lesson two days ahead, so that the student can confirm right away without
 * choosing a time first.
 */
const roomWithTime = () => {
  const room = journey.scene.roomAt('talking');
  room.student.does('case/updateMatchCaseLessonTime', { LessonDateTime: [{ Time: Date.now() + 2 * DAY }] });
  return room;
};

it('student and tutor of a renewed course go on as people who know each other', async () => {
  const room = journey.scene.roomAt('matched', { CaseType: CaseType.shortTermCourse });
  journey.scene.staff.age({ CID: room.ids.CID, hours: 17 * 24 });
  room.student.renews();
  // An address full of digits, which the guard on contact details must let through between people
  // who have already had lessons together.
  room.student.says('旺角道2023號8樓B室');
  const [student, tutor] = await bothPhones(journey, room);
  await said(tutor, '旺角道2023號8樓B室').waitFor();
  await write(tutor, '我遲到，打畀我 98765432');
  await said(student, '我遲到，打畀我 98765432').waitFor();
  expect(await said(tutor, /請勿交換聯絡方法/).count()).toBe(0);
  await tap(tutor, '電話');
  await tutor.getByText(room.student.account.Phone).waitFor();
  // The same kind of message gets a tutor blocked in a room that is still talking. After a renewal
  // it must leave no block.
  expect(room.tutor.account.Block).toBeFalsy();
});

it("another tutor's match closes the room that is open, as a refused message does", async () => {
  const room = journey.scene.roomAt('talking', { SID: 1002 });
  const { CID, TID } = room.ids;
  // The same case with a second tutor, already accepted. Approving that payment must close the
  // first room, which is open on the student's page.
  const rival = journey.scene.roomAt('accepted', { CID, TID: 2005 });
  const student = await phoneIn(journey, 'STUDENT', room);
  // Opens a dialog on purpose: it has to disappear with the room, since its step has become
  // pointless.
  await tap(student, '選定時間');
  await dialog(student).waitFor();
  journey.scene.staff.transaction({ ID: rival.student.pays({ Platform: 'FPS' }), Status: 1 });
  await student.getByRole('status').getByText('此對話已關閉').waitFor();
  await dialog(student).waitFor({ state: 'detached' });
  expect(await composer(student).count()).toBe(0);

  const other = journey.scene.roomAt('talking', { SID: 1002 });
  await openRoom(student, 'STUDENT', other);
  await composer(student).fill('仲喺度？');
  // Makes sure the message could be sent before the record expires, so the closing is learned from
  // the refusal and not beforehand.
  await button(student, '傳送').click({ trial: true });
  // Changes the record without a push to the page. TID comes from the first room, so this relies
  // on both rooms having the same tutor.
  journey.scene.staff.case({
    CID: other.ids.CID,
    TID,
    fields: { Status: CaseStatus.expired, RejectTimeSystem: Date.now() },
  });
  await tap(student, '傳送');
  await student.getByRole('status').getByText('限期已過').waitFor();
});

it('open rooms show a lesson that begins, and its signature', async () => {
  const room = journey.scene.roomAt('matched', { CaseType: CaseType.shortTermCourse });
  room.student.account.ScholarShip = 0.6;
  const [student, tutor] = await bothPhones(journey, room);
  // Less than a dollar of scholarship can't be spent.
  await student.getByText('完成課程即賺').waitFor();
  // Both rooms are open by now, so the lesson's beginning and the signature have to reach them
  // without reopening.
  journey.scene.staff.age({ CID: room.ids.CID, hours: 3 * 24 });
  await tap(tutor, '簽到');
  await answer(tutor, '確認簽到');
  await said(student, /簽到/).waitFor();
});

it('a reply that the other side has overtaken is not taken for the newest step', async () => {
  const room = roomWithTime();
  const student = await phoneIn(journey, 'STUDENT', room);
  const proposal = journey.scene.next('case/studentConfirmMCaseShortTerm').hold();
  await tap(student, '確認補習');
  await tap(dialog(student), '確認補習');
  await tap(student, '確定');
  await proposal.arrived;
  // The held reply describes the proposal as still standing, while the refusal is newer. If the
  // late reply won, the room would offer 取消 for a proposal that is gone.
  room.tutor.declines();
  proposal.release();
  await said(student, '導師已拒絕').waitFor();
  await dialog(student).waitFor({ state: 'detached' });
  expect(await button(student, '取消').count()).toBe(0);
});

it('a fee that the tutor has changed stands in the forms of the student, and no late answer lets her undo it', async () => {
  const room = roomWithTime();
  const student = await phoneIn(journey, 'STUDENT', room);
  room.tutor.does('case/updateMatchCase', { Price: 205 });
  await tap(student, '確認補習');
  await dialog(student, '確認補習').getByText('$205').waitFor();
  await tap(dialog(student), '返回');

  room.tutor.does('case/updateMatchCase', { Price: 310 });
  // With the reading held back, the form opens with the fee the room already knows. The record
  // arrives after the student has gone on to the letter, and must not swap the terms beneath her.
  const record = journey.scene.next('case/getMatchCase').hold();
  await tap(student, '確認補習');
  await tap(dialog(student), '確認補習');
  record.release();
  // The panel at the edge follows the record, while the sheet and its letter stay as they are.
  await student.getByText('$310').waitFor({ state: 'attached' });
  await tap(student, '確定');
  // Her letter no longer matches the fee of $310, so the confirmation is turned down. Price and
  // status stay as the tutor left them, and the reopened form shows the new fee.
  await answer(student, '此補習安排已更改或取消');
  expect(room.record()).toMatchObject({ Status: CaseStatus.talking, Price: 310 });
  await tap(student, '確認補習');
  await dialog(student, '確認補習').getByText('$310').waitFor();
});

/** Forms don't open after two seconds with what the room knows, but wait until the record is there. */
const waitForRecord = (longestWait: number): void => {
  // Keeps the browser's own function, which the replacement calls. Without this it would call
  // itself without end.
  const { setTimeout } = window;
  Object.assign(window, {
    // Only timers of exactly the given length are stretched: with 2000, a wait of 2000 becomes
    // 60000, while one of 300 stays 300.
    setTimeout: (run: () => void, wait?: number) => setTimeout(run, wait === longestWait ? 60_000 : wait),
  });
};

it('a form that waits for the record doesn’t open over the letter that the user has opened instead', async () => {
  const room = journey.scene.roomAt('tutorProposed', { CaseType: CaseType.ordinary });
  // The function is turned into text and run in the page, so it may use nothing from this module.
  // That is why the length is written into the text as a number.
  const student = await enter(journey, 'STUDENT', room, { script: `(${waitForRecord})(${2 * SECOND})` });
  await conversation(student).waitFor();
  // Armed only after the room is there, so that it catches the form's reading and not one made
  // while opening.
  const record = journey.scene.next('case/getMatchCase').hold();
  await tap(student, '確認補習');
  await record.arrived;
  await student.getByRole('button', { name: '接受' }).click();
  await dialog(student, '接受補習安排').waitFor();
  record.release();
  // The form would appear only after the answer has been dealt with. Closing the letter then has
  // to leave no dialog at all.
  await journey.untilAnswered(student);
  await tap(student, '取消');
  await dialog(student).waitFor({ state: 'detached' });
});

it('who proposes while the other side changes the fee is told that she has confirmed another one', async () => {
  const room = roomWithTime();
  const student = await phoneIn(journey, 'STUDENT', room);
  await tap(student, '確認補習');
  await tap(dialog(student), '確認補習');
  const saving = journey.scene.next('case/updateMatchCase').hold();
  await tap(student, '確定');
  // The server has saved her terms by now. The tutor's $320 comes after that but before she hears
  // of it, so her proposal would rest on a fee that no longer holds.
  await saving.arrived;
  room.tutor.does('case/updateMatchCase', { Price: 320 });
  saving.release();
  await answer(student, '此補習安排已更改或取消');
  await said(student, '$320').waitFor();
  await dialog(student).waitFor({ state: 'detached' });
});

it('a phone whose clock is ahead closes no room that is open, and says so once it has closed', async () => {
  const room = journey.scene.roomAt('accepted', { SID: 1002 });
  const student = await journey.openAs('STUDENT', 1002);
  await student.evaluate((ahead) => tevrin.setClock(Date.now() + ahead), 2 * DAY);
  // Counts from here, because readings made while signing in would otherwise pass for those of the
  // room.
  const readings = journey.timesAsked('getMatchCase');
  await openRoom(student, 'STUDENT', room);
  await conversation(student).waitFor();
  // More than one reading means that the countdown, which has run out by the phone's clock, has
  // asked the server too. The room stays open because the server says the time isn't up.
  await expect.poll(() => journey.timesAsked('getMatchCase') - readings).toBeGreaterThan(1);
  await tap(student, '繳交學費');
  await journey.waitForRoute(student, 'StudentAccountDepositPage');

  // Now the deadline has passed on the server as well, so the same question gets the other answer.
  journey.scene.staff.age({ CID: room.ids.CID, hours: 25 });
  const asked = journey.timesAsked('getMatchCase');
  // The room reads its record again, and so does its countdown, which tells only if it has asked before the answer.
  const first = journey.scene.next('case/getMatchCase').hold();
  await student.evaluate(() => tevrin.back());
  await expect.poll(() => journey.timesAsked('getMatchCase') - asked).toBeGreaterThan(1);
  first.release();
  await answer(student, '限期已過');
  await conversation(student).waitFor({ state: 'detached' });
});

it('a tutor who has left the room is told of being blocked all the same', async () => {
  const tutor = await phoneIn(journey, 'TUTOR', journey.scene.roomAt('talking'));
  // The block is learned from the account. Holding that answer lets the tutor leave first, and the
  // notice must come up outside the room.
  const account = journey.scene.next('account/getAccountInfo').hold();
  await write(tutor, 'call 91234567');
  await account.arrived;
  await tap(tutor, '返回');
  await conversation(tutor).waitFor({ state: 'detached' });
  account.release();
  await button(tutor, '申請解封').waitFor();
  // Neither the notice nor the pending request may depend on what the page remembers: both have to
  // return after a reload.
  await tutor.reload();
  await tap(tutor, '申請解封');
  await dialog(tutor, '解封申請處理中').waitFor();
  await tutor.reload();
  await dialog(tutor, '解封申請處理中').waitFor();
});

it('a second tap doesn’t close the menu that has just come up', async () => {
  const student = await phoneIn(journey, 'STUDENT', journey.scene.roomAt('talking'));
  await button(student, '其他功能').evaluate(async (more) => {
    // Measured before the press, as the second one has to land on the same spot, whatever lies
    // there once the menu is open.
    const { x, y } = more.getBoundingClientRect();
    // The observer has to be in place before the press, or it could miss the menu being added to
    // the body.
    const opened = new Promise((open) =>
      new MutationObserver(open).observe(document.body, { childList: true }),
    );
    // Unlike a tap, this press starts no time for a double tap: on a slow line that is over when the menu opens.
    more.dispatchEvent(new MouseEvent('click', { bubbles: true }));
    await opened;
    document.elementFromPoint(x, y)?.dispatchEvent(new MouseEvent('click', { bubbles: true, detail: 1 }));
  });
  // Works only if the menu is still open after the second press.
  await tap(dialog(student, '其他功能'), '個案詳情');
});

it('who has proposed is told of no change when the proposal was accepted', async () => {
  const room = journey.scene.roomAt('tutorProposed');
  const { CID, TID } = room.ids;
  const tutor = await phoneIn(journey, 'TUTOR', room);
  // As if the push of the acceptance were lost.
  journey.scene.staff.case({ CID, TID, fields: { Status: CaseStatus.awaitingPayment } });
  await tap(tutor, '確認補習');
  await tutor.getByText('學生繳交學費').waitFor();
  // Counting doesn't wait, so a dialog that comes with a late answer would be missed without this.
  await journey.untilAnswered(tutor);
  expect(await dialog(tutor).count()).toBe(0);
});

// The first column only completes the title. The same tap has to give a different explanation,
// depending on whether the terms were agreed on or given up.
it.each([
  ['agreed on', CaseStatus.awaitingPayment, '雙方已確認較早前的補習安排'],
  ['given up', CaseStatus.cancelledByTutor, '此補習安排已更改或取消'],
])('who wants to change terms that were just %s reads so', async (_end, Status, says) => {
  const room = journey.scene.roomAt('talking');
  const { CID, TID } = room.ids;
  const student = await phoneIn(journey, 'STUDENT', room);
  await tap(student, '其他功能', '個案詳情');
  // The button must be there before the record changes, since the point is a page that still
  // offers the step.
  await button(student, '更改').waitFor();
  // As if the push of this step were still on its way.
  journey.scene.staff.case({ CID, TID, fields: { Status } });
  await tap(student, '更改');
  await answer(student, says);
});

it.each([
  ['reads that those stand', false],
  ['hears of the refusal also after leaving the room', true],
])('who sends other terms just as the earlier ones are accepted %s', async (_what, leaves) => {
  const room = journey.scene.roomAt('talking', { CaseType: CaseType.olderFixedCharge });
  room.student.proposes();
  const student = await phoneIn(journey, 'STUDENT', room);
  await tap(student, '確認補習', '確認');
  const saving = journey.scene.next('case/updateMatchCase').hold();
  await tap(student, '確定');
  await saving.arrived;
  room.tutor.accepts();
  if (leaves) await tap(student, '返回');
  saving.release();
  // Outside the room there is no conversation to explain the refusal in, so a general toast
  // replaces the dialog with the reason.
  if (leaves) await readToast(student, '較早前的操作未能完成');
  else await answer(student, '雙方已確認較早前的補習安排');
});

it('who takes back a proposal that has just been accepted reads that it was', async () => {
  const room = journey.scene.roomAt('tutorProposed');
  const tutor = await phoneIn(journey, 'TUTOR', room);
  await tap(conversation(tutor), '取消');
  // The question has to be open before the student accepts, so that the confirmation comes too
  // late.
  await dialog(tutor, '確定取消此補習安排？').waitFor();
  room.student.accepts();
  await tutor.getByText('學生繳交學費').waitFor();
  await tap(tutor, '確定');
  await dialog(tutor, '雙方已確認').waitFor();
});

it('who confirms a letter after other terms were agreed on from another phone reads that they have changed', async () => {
  const room = journey.scene.roomAt('tutorProposed');
  const student = await phoneIn(journey, 'STUDENT', room);
  await student.getByRole('button', { name: '接受' }).click();
  await dialog(student, '接受補習安排').waitFor();
  // The open letter shows the first terms, while the agreement is about $420. Saying that both
  // sides have confirmed would let her believe it was the letter she read.
  room.tutor.declines();
  room.tutor.proposes({ Price: 420 });
  room.student.accepts();
  await student.getByText('繳交學費限期尚餘').waitFor();
  await tap(student, '確定');
  await answer(student, '此補習安排已更改或取消');
});
