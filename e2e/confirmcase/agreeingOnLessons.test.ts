/*
 * Plays both sides of agreeing on lessons, from the proposal through the letter with its terms to
 * the payment, and compares what the screens say with the record on the server. A side is either a
 * phone driven through the page or a participant of the scene who acts on the server directly.
 * Failures are queued on the scene just before the tap that should meet them. Later tests cover
 * courses, renewals and forms that must merge the user's edits with news from the other side.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { CaseType } from '@/data/caseKinds';
import { t } from '@/i18n/Translations';
import { inHongKong } from '@/tools/dates';
import { DAY, HOUR } from '@/tools/durations';
import { enter } from '../chatroom/rooms';
import { startJourneys } from '../support/journey';
import { button, doubleTap } from '../support/phone';
import { answer, dialog, row, select, tap } from '../support/steps';

const journey = startJourneys();
const { sent } = journey;

/**
 * The title goes into a regular expression anchored at the start, so callers escape a dollar sign
 * and may join title and value with ".*".
 */
const rowTitled = (phone: Page, title: string) => row(phone, new RegExp(`^${title}`));

/**
 * Finds the day by the app's own label pattern in Hong Kong time, so the result does not depend on
 * the time zone of the machine.
 */
const tapDay = (phone: Page, time: number) =>
  tap(phone, inHongKong(time).format(t('ModalCalendarInput.dayPattern')));

/**
 * Drags the slider from x 40 by way of 70 to 160, as hovering with the mouse button down moves the
 * thumb. The resulting fee is not fixed here, so tests compare it with the earlier fee or read it
 * from the record.
 */
const raiseFee = async (phone: Page) => {
  const slider = phone.getByRole('slider', { name: '每小時學費' });
  await slider.hover({ position: { x: 40, y: 10 } });
  await phone.mouse.down();
  for (const x of [70, 160]) await slider.hover({ position: { x, y: 10 } });
  await phone.mouse.up();
};

/**
 * The hours place the lesson on either side of the eight hours of notice: 7 is refused, 9 is
 * accepted.
 */
const roomWithLessonIn = (hours: number) => {
  const room = journey.scene.roomAt('talking');
  room.student.does('case/updateMatchCaseLessonTime', {
    LessonDateTime: [{ Time: Date.now() + hours * HOUR }],
  });
  return room;
};

it('a student proposes, and the tutor agrees to all terms with a coupon', async () => {
  const room = journey.scene.roomAt('talking');
  const student = await enter(journey, 'STUDENT', room);
  // Counting from the start of the day leaves no seconds or milliseconds, so the time picked on
  // the phone can equal this value exactly in the record.
  const lesson = inHongKong(Date.now() + 2 * DAY)
    .startOf('day')
    .add(18, 'hour')
    .add(30, 'minute');
  await tap(student, '選定時間', '確認');
  await answer(student, '首堂須在最少8小時後');
  await tapDay(student, lesson.valueOf());
  await rowTitled(student, '時間').click();
  // Hour and minute are both buttons of two digits; the first is the hour and the last the minute.
  await student
    .getByRole('button')
    .filter({ hasText: /^\d\d$/ })
    .first()
    .click();
  await select(student, '18');
  await student
    .getByRole('button')
    .filter({ hasText: /^\d\d$/ })
    .last()
    .click();
  await select(student, '30');
  await button(student, '確認').click();
  await button(student, '確認').click();
  await student.getByText(`學生選定上課時間: ${lesson.format('YYYY-MM-DD HH:mm')}`).waitFor();

  await button(student, '確認補習').click();
  await button(dialog(student, '確認補習'), '確認補習').click();
  // The double tap must still send a single proposal, which the length of 1 below proves.
  await doubleTap(button(student, '確定'));
  await student.getByText('請等候導師回覆').waitFor();
  expect(room.record()).toMatchObject({ Status: 2, FirstLessonTime: lesson.valueOf() });
  expect(sent('studentConfirmMCaseShortTerm')).toHaveLength(1);

  const tutor = await enter(journey, 'TUTOR', room);
  // Reads the letter anew at each call, since the coupon changes the sum.
  const total = async () => Number(/\$(\d+)/.exec(await tutor.getByText('總計').innerText())?.[1]);
  const takeCoupon = async () => {
    await button(tutor, '(按此使用優惠券)').click();
    await rowTitled(tutor, '\\$100').click();
    await button(tutor, '使用').click();
  };
  await tutor.getByRole('button', { name: '接受' }).click();
  const fullFee = await total();
  await takeCoupon();
  // Cancelling the letter must also drop the coupon, so the reopened letter shows the full fee
  // again.
  await button(tutor, '取消').click();
  await tutor.getByRole('button', { name: '接受' }).click();
  expect(await total()).toBe(fullFee);
  await takeCoupon();
  await expect.poll(total).toBe(fullFee - 100);

  for (const term of [0, 1, 2]) await tutor.getByRole('checkbox').nth(term).click();
  // Three of the four terms are ticked. A tap beside the letter must not close it, as the next
  // steps still use it.
  await tutor
    .getByTestId('backdrop')
    .last()
    .click({ position: { x: 5, y: 5 } });
  await button(tutor, '確定').click();
  await button(dialog(tutor, '請同意所有條款'), '確定').click();
  await tutor.getByRole('checkbox').nth(3).click();
  await button(tutor, '確定').click();
  await expect.poll(() => room.record().Status).toBe(3);
  expect(room.record().CouponDetail).toMatchObject({ Code: 'TUTOR100', Price: 100 });

  room.student.pays();
  // Taken after the payment but before the case ages, so the difference holds just what ageing
  // brings: two lessons of 375 less the reduced fee. With a full fee of 600 that is 750 - 500 =
  // 250.
  const { balance } = room.tutor.wallet();
  journey.scene.staff.age({ CID: room.ids.CID, hours: 30 * 24 });
  expect(room.tutor.wallet().balance - balance).toBe(2 * 375 - (fullFee - 100));
});

it('a first lesson needs eight hours of notice', async () => {
  const student = await enter(journey, 'STUDENT', roomWithLessonIn(7));
  await button(student, '確認補習').click();
  await button(dialog(student, '確認補習'), '確認補習').click();
  await student.getByText('首堂須在最少8小時後').waitFor();
  // The notice is checked before any terms are saved, so not even the first request may go out.
  expect(sent('updateMatchCase')).toEqual([]);
});

it('a proposal whose reply is lost ends in success alone once the room is read again', async () => {
  const student = await enter(journey, 'STUDENT', roomWithLessonIn(9));
  await button(student, '確認補習').click();
  await button(dialog(student, '確認補習'), '確認補習').click();
  // The server carries out the proposal but its reply never arrives, so the phone can learn of the
  // success only by reading the room again.
  journey.scene.next('case/studentConfirmMCaseShortTerm').actThenCut();
  await button(student, '確定').click();
  await button(student, '知道了').click();
  await student.getByText('你已確認補習').waitFor();
});

it('a proposal that failed after its terms were saved goes out with another fee', async () => {
  const room = roomWithLessonIn(9);
  const student = await enter(journey, 'STUDENT', room);
  const proposeMore = async () => {
    await rowTitled(student, '每小時學費').click();
    await raiseFee(student);
    await tap(student, '確認', '確認補習', '確定');
  };
  await button(student, '確認補習').click();
  // Two outcomes for two calls in turn: the first saves the terms but loses its reply, the second
  // is refused. The phone thus reports a failure although the record already holds the new fee.
  journey.scene.next('case/updateMatchCase').actThenCut();
  journey.scene.next('case/updateMatchCase').answer(-1304);
  await proposeMore();
  await answer(student, '未能確認');
  const { Price } = room.record();
  // The panel at the edge shows the record, which has been read again.
  await student.getByText(`$${Price} / 每小時`).waitFor({ state: 'attached' });
  await proposeMore();
  await button(student, '知道了').click();
  expect(room.record().Price).toBeGreaterThan(Price);
});

it("the other side's proposal closes an open sheet and is not taken for the own success", async () => {
  const room = roomWithLessonIn(9);
  const student = await enter(journey, 'STUDENT', room);
  await button(student, '確認補習').click();
  await button(dialog(student, '確認補習'), '確認補習').click();
  // The sheet has to be open before the tutor proposes, or its closing would not be tested.
  await button(student, '確定').waitFor();
  room.tutor.proposes();
  await student.getByRole('button', { name: '接受' }).waitFor();
  // Counted only after the accept button has shown that the tutor's proposal arrived, since
  // count() does not wait.
  expect(await student.getByText('恭喜').count()).toBe(0);
});

it('a tutor plans a course on two weekdays, saves it, and reads what each lesson earns', async () => {
  const room = journey.scene.roomAt('talking', { CaseType: CaseType.shortTermCourse });
  room.tutor.does('case/updateMatchCaseLessonTime', { LessonDateTime: [{ Time: Date.now() + 2 * DAY }] });
  const tutor = await enter(journey, 'TUTOR', room);
  // The week starts on a Sunday here, so eight days later is the Monday of the next week. If the
  // day after tomorrow is Wednesday the 10th, the week starts on the 7th and the result is the
  // 15th, at 18:00.
  const monday = inHongKong(Date.now() + 2 * DAY)
    .startOf('week')
    .add(8, 'day')
    .add(18, 'hour')
    .valueOf();
  await button(tutor, '確認補習').click();
  await rowTitled(tutor, '固定上課日').click();
  // Thursday is ticked before Monday on purpose for the check below, where the lessons must come
  // in order of date: days 0, 3, 7 and 10 from that Monday.
  for (const name of ['星期四', '星期一']) await tutor.getByRole('checkbox', { name }).click();
  await button(tutor, '確定').click();
  await rowTitled(tutor, '首堂日期').click();
  await tapDay(tutor, monday);
  await button(tutor, '確認').click();
  await rowTitled(tutor, '首堂時間').click();
  await tutor.getByRole('radiogroup').first().getByRole('radio', { name: '18' }).click();
  await button(tutor, '確認').click();
  await button(tutor, '暫存').click();
  await expect
    .poll(() => room.record().LessonDateTime?.map(({ Time }) => Time))
    .toEqual([0, 3, 7, 10].map((days) => monday + days * DAY));
  // Saving for later stores the lessons without proposing them, so the status stays as it was.
  expect(room.record().Status).toBe(0);

  await button(tutor, '確認補習').click();
  await button(tutor, '確認').click();
  // Each of the four lessons earns 375 less the 20% named on the other tab, which is 300.
  await expect.poll(() => tutor.getByRole('tabpanel').getByText('300', { exact: true }).count()).toBe(4);
  await tutor.getByRole('tab', { name: '平台費用' }).click();
  await tutor.getByText('首堂至第4堂：學費的20%').waitFor();
});

it('a course that is renewed with more lessons shows both sides the sums of that package', async () => {
  const room = journey.scene.roomAt('talking', { CaseType: CaseType.shortTermCourse });
  journey.scene.staff.case({ CID: room.ids.CID, fields: { isContinuedCase: true, ContinuedCaseCount: 1 } });
  // Ten weekly lessons, from day 2 to day 65. The longer package brings the rate down to 15%, and
  // both letters must follow it.
  room.student.proposes({
    LessonDateTime: Array.from({ length: 10 }, (_, week) => ({ Time: Date.now() + (2 + 7 * week) * DAY })),
  });
  const [student, tutor] = await Promise.all([
    enter(journey, 'STUDENT', room),
    enter(journey, 'TUTOR', room),
  ]);
  await student.getByText('你已確認補習').waitFor();
  await button(tutor, '確認補習').click();
  await rowTitled(tutor, '課程堂數.*10 堂').waitFor();
  await tutor.keyboard.press('Escape');
  await tutor.getByRole('button', { name: '接受' }).click();
  await tutor.getByRole('tab', { name: '平台費用' }).click();
  await tutor.getByText('首堂至第10堂：學費的15%').waitFor();
  await button(tutor, '確定').click();
  await rowTitled(student, '繳交').last().click();
  await student.getByText('應付金額(10堂)').waitFor();
});

it('after a cancelled letter the form keeps the fee, but has the time or proposal that came from the tutor since', async () => {
  const room = journey.scene.roomAt('talking', { CaseType: CaseType.ordinary });
  const student = await enter(journey, 'STUDENT', room);
  // Two different days, so that the form reveals whose choice it shows.
  const [planned, chosen] = [3, 5].map((days) => Date.now() + days * DAY) as [number, number];
  await tap(student, '其他功能', '個案詳情', '確認補習');
  await rowTitled(student, '每小時學費').click();
  await raiseFee(student);
  await tap(student, '確認');
  await rowTitled(student, '首堂日期').click();
  await tapDay(student, planned);
  await tap(student, '確認');
  await rowTitled(student, '首堂時間').click();
  // Confirms the time, then the form, and cancels the letter that follows.
  await tap(student, '確認', '確認', '取消');

  room.tutor.does('case/updateMatchCaseLessonTime', { LessonDateTime: [{ Time: chosen }] });
  await tap(student, '確認補習');
  await rowTitled(student, `首堂日期.*${inHongKong(chosen).format('YYYY-MM-DD')}`).waitFor();
  // The new time from the tutor replaces the student's day, yet the raised fee survives because
  // the tutor has not touched it.
  expect(await rowTitled(student, '每小時學費').innerText()).not.toContain('$250');
  await tap(student, '取消');

  // The proposal is made while the phone has no line, so the phone must catch up once lines are
  // allowed again. A full proposal replaces the student's fee as well.
  await journey.takeLineDown(student);
  room.tutor.proposes({ Price: 300, LessonDateTime: [{ Time: chosen }] });
  journey.allowLines();
  await student.getByRole('button', { name: /接受/ }).waitFor();
  await tap(student, '確認補習');
  await rowTitled(student, '每小時學費.*\\$300').waitFor();
});

it('a change of the fee counts only once the server has taken it, also if its reply is lost', async () => {
  const room = journey.scene.roomAt('talking');
  const student = await enter(journey, 'STUDENT', room);
  await button(student, '其他功能').click();
  await button(student, '個案詳情').click();
  await button(student, '更改').click();
  await raiseFee(student);
  // After the refusal the old $250 must still be on screen, while the sheet stays open for another
  // try.
  journey.scene.next('case/updateMatchCase').answer(-1304);
  await button(student, '確認').click();
  await button(dialog(student, '錯誤'), '確認').click();
  expect(await student.getByText('$250').count()).toBeGreaterThan(0);

  journey.scene.next('case/updateMatchCase').actThenCut();
  await button(student, '確認').click();
  // Waits until the server has taken the fee; only then is the record a fair measure for the text
  // in the dialog.
  await expect.poll(() => room.record().Price).toBeGreaterThan(250);
  await dialog(student, '個案詳情').getByText(`$${room.record().Price}`).waitFor();
});
