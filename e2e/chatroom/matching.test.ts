/*
 * Takes cases from proposal to payment, lessons, renewal, cancellation and unlocking, on the pages
 * of a student and a tutor who share one room of the scene. A page acts through its buttons, while
 * the other side, the staff and the passing of time are often played directly on the scene, whose
 * changes then have to show up on the pages. Final checks read the scene's record, and the request
 * counts show that double taps send a step once. Each test stages its own room, so the order of
 * the tests doesn't matter to the steps.
 */
import { describe, expect, it } from 'vitest';
import { t } from '@/i18n/Translations';
import { inHongKong } from '@/tools/dates';
import { HOUR } from '@/tools/durations';
import { startJourneys } from '../support/journey';
import { button, doubleTap } from '../support/phone';
import { dialog } from '../support/steps';
import { bothPhones, cancelPaidLessons, composer, openRoom, payByTransfer, phoneIn, said } from './rooms';

const journey = startJourneys();
const { timesAsked } = journey;

describe('the steps of a match', () => {
  it('matches an ordinary case on both phones, and shows the number a day before the lesson', async () => {
    const room = journey.scene.roomAt('talking', { CaseType: 0 });
    const [student, tutor] = await bothPhones(journey, room);

    await button(tutor, '選定時間').click();
    // The day is named as the calendar names it, in Hong Kong time, so the test finds it whatever
    // zone it runs in. Three days ahead also keeps the lesson outside the 24 hours within which
    // numbers are shown.
    await tutor
      .getByRole('checkbox', { name: inHongKong().add(3, 'day').format(t('ModalCalendarInput.dayPattern')) })
      .click();
    await button(dialog(tutor), '確認').click();
    for (const phone of [student, tutor]) await said(phone, /導師選定上課時間/).waitFor();
    // A trial click checks that the button could be pressed without pressing it: the student may
    // propose now too, but here the tutor does.
    await button(student, '確認補習').click({ trial: true });
    await button(tutor, '確認補習').click();
    await button(dialog(tutor), '確認').click();
    // The double tap must lead to a single proposal, which the request counts at the end of the
    // match confirm.
    await doubleTap(button(dialog(tutor, '確認補習'), '確定'));
    await said(tutor, '等待學生回覆').waitFor();

    await said(student, '$250').waitFor();
    await button(student, '✓ 接受').click();
    await doubleTap(button(dialog(student), '確定'));
    for (const phone of [student, tutor]) {
      await said(phone, '配對成功，請準時出席課堂。').waitFor();
      expect(await phone.getByText('下一步').count()).toBe(0);
    }
    expect(room.record().Status).toBe(99);
    expect([timesAsked('tutorConfirmMCase'), timesAsked('studentConfirmMCase')]).toEqual([1, 1]);

    // Moves only the clock of the student's page, to the given number of hours before the first
    // lesson. The time is worked out here and passed in, since the function itself runs inside the
    // page and can't see the record.
    const hoursBefore = (hours: number) =>
      student.evaluate((time) => tevrin.setClock(time), (room.record().FirstLessonTime ?? 0) - hours * HOUR);
    // 25 and 23 hours lie one hour on either side of the limit of 24: first a dialog explains the
    // wait and the number appears nowhere in the page, then it is shown.
    await hoursBefore(25);
    await button(student, '電話').click();
    await button(dialog(student, /首堂前24小時/), '確定').click();
    expect(await student.locator('body').innerText()).not.toContain(room.tutor.account.Phone);
    await hoursBefore(23);
    await button(student, '電話').click();
    await student.getByText(room.tutor.account.Phone).waitFor();
  });

  it('accepts only the proposal that was read, and matches when the receipt is approved', async () => {
    const room = journey.scene.roomAt('tutorProposed');
    const [student, tutor] = await bothPhones(journey, room);

    await button(student, '✓ 接受').click();
    // Replaces the terms while the student's dialog for the earlier ones is still open. Her
    // confirmation must then fail, since she hasn't agreed to $300, and the status stays at 1.
    room.tutor.proposes({ Price: 300 });
    await said(student, '$300').waitFor();
    await button(dialog(student), '確定').click();
    await button(dialog(student, '未能確認'), '確定').click();
    expect(room.record().Status).toBe(1);

    await button(student, '✓ 接受').click();
    await button(dialog(student), '確定').click();
    await student.getByText('繳交學費限期尚餘').waitFor();
    await tutor.getByText('學生繳交學費').waitFor();
    await button(student, '繳交學費').click();
    await journey.waitForRoute(student, 'StudentAccountDepositPage');
    // Said while the student is on the deposit page, so that her return to the room has to bring
    // in what she missed there.
    room.tutor.says('交咗話我知');
    await payByTransfer(student);
    await button(student, '重新付款').waitFor();
    await said(student, '交咗話我知').waitFor();
    await student.getByText('等待學生款項批核').waitFor();
    // Once a receipt is in, the countdown has to stop although the staff haven't approved the
    // payment yet.
    expect(await student.getByText('繳交學費限期尚餘').count()).toBe(0);
    expect(room.record()).toMatchObject({ Status: 3, Price: 300 });

    // The newest row of the wallet is the transfer just made. Setting its status to 1 approves it,
    // and that completes the match.
    journey.scene.staff.transaction({ ID: Number(room.student.wallet().rows.at(-1)?.ID), Status: 1 });
    await said(student, '已收到學費，配對成功！').waitFor();
    await said(tutor, /學生已付款/).waitFor();
    expect(await button(student, '重新付款').count()).toBe(0);
  });

  it('takes lessons of which the first has begun, and leaves a day to pay', async () => {
    const room = journey.scene.roomAt('talking');
    const first = Date.now() + 9 * HOUR;
    // The first lesson is 9 hours ahead and the case is then aged by 20, so it began 11 hours ago,
    // while the second is still days away. The proposal has to remain acceptable and payable.
    room.tutor.proposes({ LessonDateTime: [{ Time: first }, { Time: first + 7 * 24 * HOUR }] });
    journey.scene.staff.age({ CID: room.ids.CID, hours: 20 });
    const student = await phoneIn(journey, 'STUDENT', room);
    await button(student, '✓ 接受').click();
    await button(dialog(student), '確定').click();
    await button(student, '繳交學費').click();
    await journey.waitForRoute(student, 'StudentAccountDepositPage');
    await payByTransfer(student);
    // 23 hours instead of 24 leave room for the time the test itself takes.
    expect(room.record().PaymentDeadline).toBeGreaterThan(Date.now() + 23 * HOUR);
  });

  it('keeps a form that was refused, and sends no new terms once the old ones are accepted', async () => {
    const room = journey.scene.roomAt('talking', { CaseType: 2 });
    room.student.proposes();
    const student = await phoneIn(journey, 'STUDENT', room);
    await button(student, '確認補習').click();
    await student.getByRole('button', { name: '$250' }).click();
    // Drags the fee from $250 up to $600: press near the left end, pass through x 40 and stop at x
    // 300. The stop in between makes it a movement and not a single jump.
    await student.getByRole('slider').hover({ position: { x: 10, y: 22 } });
    await student.mouse.down();
    for (const x of [40, 300]) await student.getByRole('slider').hover({ position: { x, y: 22 } });
    await student.mouse.up();
    // The fee picker lies over the form, so two dialogs are open and the last one is meant.
    await button(dialog(student).last(), '確認').click();
    await student.getByRole('button', { name: '$600' }).waitFor();
    await button(dialog(student, '確認補習'), '確認').click();
    // The server refuses this one call. The form must come back with the $600 that was chosen, not
    // with the $250 of the record.
    journey.scene.next('case/updateMatchCase').answer(-1132);
    await button(dialog(student), '確定').click();
    await button(dialog(student, '未能確認'), '確定').click();

    await button(student, '確認補習').click();
    await student.getByRole('button', { name: '$600' }).waitFor();
    await button(dialog(student), '確認').click();
    // Accepts the student's first proposal while her form with $600 awaits its last confirmation.
    // Sending the new terms now would change an arrangement both sides have agreed on.
    room.tutor.accepts();
    await student.getByText('繳交學費限期尚餘').waitFor();
    await button(dialog(student), '確定').click();
    await dialog(student, '未能更改').getByText('雙方已確認較早前的補習安排').waitFor();
    // The one request is the refused one, so the second confirmation sent none.
    expect(timesAsked('updateMatchCase')).toBe(1);
  });

  it('lets the tutor propose in the sheet after ticking the terms, and withdraw', async () => {
    const room = journey.scene.roomAt('tutorProposed');
    // Clears the tutor's own proposal out of the way, so that he can make a new one.
    room.student.declines();
    const [student, tutor] = await bothPhones(journey, room);
    await button(tutor, '確認補習').click();
    await button(dialog(tutor), '確認補習').click();
    await button(dialog(tutor), '確定').click();
    await button(dialog(tutor, '請同意所有條款'), '確定').click();
    // After the reminder the sheet should have scrolled to the terms: the last checkbox has to lie
    // above the row of buttons, whose position marks the lower edge of what can be seen.
    const lastTerm = await dialog(tutor).getByRole('checkbox').last().boundingBox();
    const buttons = await button(dialog(tutor), '取消').boundingBox();
    expect(lastTerm?.y, 'the terms have come into sight').toBeLessThan(buttons?.y ?? 0);
    for (const term of await dialog(tutor).getByRole('checkbox').all()) await term.click();
    await button(dialog(tutor), '確定').click();
    await button(tutor, '知道了').click();
    await button(student, '✓ 接受').waitFor();

    await button(tutor, '取消').click();
    await button(dialog(tutor), '確定').click();
    await said(student, '導師已取消').waitFor();
    await said(tutor, '你已取消').waitFor();
    expect(room.record().Status).toBe(0);
  });

  it('signs the lessons of a course, renews once before the last, and hands out the scholarship', async () => {
    const room = journey.scene.roomAt('matched', { CaseType: 1 });
    const { CID } = room.ids;
    journey.scene.staff.age({ CID, hours: 72 });
    const tutor = await phoneIn(journey, 'TUTOR', room);
    // Goes through the two dialogs of a signature. The button 簽到 is tapped by the caller, because
    // before the last lesson the question about renewing comes in between.
    const sign = async () => {
      await button(dialog(tutor, '確認簽到'), '確定').click();
      await button(dialog(tutor, '簽到成功'), '確定').click();
    };
    await button(tutor, '簽到').click();
    await sign();
    await button(tutor, '簽到記錄').click();
    await tutor.getByRole('listitem').getByText('已簽到').waitFor();
    expect(room.record().LessonDateTime[0]?.isTutorConfirm).toBe(true);

    journey.scene.staff.age({ CID, hours: 14 * 24 });
    // Signed on the scene and not through the page, which leaves the last lesson for the page to
    // sign.
    room.tutor.signs();
    journey.scene.staff.age({ CID, hours: 7 * 24 });
    // The room is left before the lesson total is changed and opened afterwards, so that it is
    // built with the new figure.
    await tutor.evaluate(() => tevrin.back());
    room.tutor.account.profile.TotalLessonNum = 79;
    await openRoom(tutor, 'TUTOR', room);
    await button(tutor, '簽到').click();
    await doubleTap(button(dialog(tutor), '確認'));
    await sign();
    expect(timesAsked('continueTuition')).toBe(1);
    // The renewal has turned the record into a new round: status 0 again, four lessons to come and
    // one continuation counted.
    expect(room.record()).toMatchObject({ Status: 0, NumOfClass: 4, ContinuedCaseCount: 1 });
    room.student.proposes();
    await button(tutor, '✓ 接受').click();
    // The lesson just signed was the 80th. From the next one on the platform takes half a point less.
    await expect.poll(() => dialog(tutor).getByText('309').count()).toBe(4);

    const student = await phoneIn(journey, 'STUDENT', room);
    // Read before the claim, so the check rests on the difference and not on what the student
    // owned already. A double tap that paid twice would give 60 instead of 30.
    const before = room.student.account.ScholarShip;
    await button(student, '領取獎學金').click();
    await doubleTap(button(dialog(student), '領取'));
    await button(dialog(student, '領取成功'), '確定').click();
    await button(student, '已領取').waitFor();
    expect(room.student.account.ScholarShip - before).toBe(30);
  });

  it('lets the tutor sign the lessons that were given before a course was cancelled', async () => {
    const room = journey.scene.roomAt('matched', { CaseType: 1 });
    journey.scene.staff.age({ CID: room.ids.CID, hours: 17 * 24 });
    room.student.cancels({ LessonCompleted: 3 });
    const tutor = await phoneIn(journey, 'TUTOR', room);
    await button(tutor, '簽到').last().click();
    await button(dialog(tutor, '確認簽到'), '確定').click();
    await button(dialog(tutor, '簽到成功'), '確定').click();
    // One signature marks one lesson, although three were given before the course was cancelled.
    expect(room.record().LessonDateTime.filter(({ isTutorConfirm }) => isTutorConfirm)).toHaveLength(1);
  });

  it('cancels paid lessons only once the proof is uploaded', async () => {
    const room = journey.scene.roomAt('matched');
    const [student, tutor] = await bothPhones(journey, room);
    // Breaks the upload once; the second attempt passes. Until then the case must stay matched, at
    // 99.
    await student.route('**/UserRejectCaseRefUpload*', (route) => route.abort(), { times: 1 });
    await cancelPaidLessons(student, 1, '搬屋');
    await student.getByText('上傳証明失敗').waitFor();
    await button(dialog(student), '確定').click();
    expect(room.record().Status).toBe(99);

    // No reason is given this time. The record still ends up with 搬屋, so the form has to keep it
    // from the failed attempt.
    await cancelPaidLessons(student, 1);
    await button(dialog(student, '提示'), '確定').click();
    await journey.waitForRoute(student, 'ChatRoomHistory');
    expect(room.record()).toMatchObject({ Status: 102, RejectReason: ['搬屋'] });
    await tutor.getByRole('status').getByText('學生已取消補習').waitFor();
    await said(tutor, /已上課堂：1堂/).waitFor();
    expect(await composer(tutor).count()).toBe(0);
  });

  it('unlocks for a tutor who agrees and can pay', async () => {
    const room = journey.scene.roomAt('locked', { TID: 2006 });
    const tutor = await phoneIn(journey, 'TUTOR', room);
    await button(tutor, '解鎖對話').click();
    await button(dialog(tutor), '確定').click();
    await tutor.getByRole('checkbox').click();
    // Ticking the terms must not unlock anything yet; the request may go only after the
    // confirmation.
    expect(timesAsked('tutorUnlockMatchCase')).toBe(0);
    await button(dialog(tutor), '確定').click();
    await button(dialog(tutor, '最後一步'), '增值').waitFor();
    await button(tutor, '為何要綁定信用卡？').click();
    await button(dialog(tutor), '確定').click();

    // Binds a card from outside the page. The next attempt therefore gets past the step that asked
    // for a top-up, and without a second tick of the terms.
    room.tutor.does('wallet/bindCreditCard', { Token: 'tok_visa_4242_12_2030' });
    await button(tutor, '解鎖對話').click();
    await button(dialog(tutor), '確定').click();
    await composer(tutor).waitFor();
    expect(room.record().isTutorSideLocked).toBe(false);
  });
});
