/*
 * Pays while the server's records reach the phone late, and checks that the app neither asks for a
 * second payment nor blocks a first one. scene.resembleRunningPlatform sets the delay in
 * milliseconds: longer than the journey in the first group, a few seconds in the others. The
 * journeys start in the chatroom, go through the payment page, and mostly end where the pay button
 * must be gone.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { openRoom } from '../chatroom/rooms';
import { startJourneys } from '../support/journey';
import { button } from '../support/phone';
import { answer, pickReceipt, tap } from '../support/steps';
import { typeCard } from './steps';

const journey = startJourneys();
const PARENT = 1002;
/** Longer than a journey. */
const NEVER = 3_600_000;

/**
 * `money` is put into the wallet beforehand. `isPaid` is false if the case isn't settled by the
 * end; left out, it counts as true.
 */
const WAYS: Record<string, { money?: number; pay: (phone: Page) => Promise<void>; isPaid?: boolean }> = {
  'a card': {
    async pay(phone) {
      await (await typeCard(phone)).click();
      await answer(phone, '已支付$750');
    },
  },
  'the web': {
    async pay(phone) {
      await tap(phone, '支付寶', '確定');
      await phone.locator('iframe').hover();
      await phone.frameLocator('iframe').getByRole('button', { name: '付款' }).click();
      await answer(phone, '已支付$750');
    },
  },
  'the wallet': {
    money: 750,
    async pay(phone) {
      await tap(phone, '確認課堂', '確定');
      await answer(phone, '付款');
    },
  },
  'a receipt at the second try': {
    isPaid: false,
    async pay(phone) {
      // The first upload is aborted and the second gets through. Both belong to one deposit, so
      // the count below stays 1.
      await phone.route('**/UserBankReceiptUpload*', (upload) => upload.abort(), { times: 1 });
      await tap(phone, '轉數快', '確定');
      await pickReceipt(phone);
      await answer(phone, '收據未能上傳', '確認');
      await pickReceipt(phone);
      await answer(phone, '上傳成功', '確認');
    },
  },
};

test.each(Object.entries(WAYS))(
  'whoever has paid by %s is asked for no second payment by records that do not show it yet',
  async (_way, { money, pay, isPaid = true }) => {
    const { scene } = journey;
    const room = scene.roomAt('accepted', { SID: PARENT });
    if (money) scene.staff.grant({ ID: PARENT, money });
    scene.resembleRunningPlatform(NEVER);
    const phone = await journey.openAs('STUDENT', PARENT);
    await openRoom(phone, 'STUDENT', room);
    await tap(phone, '繳交學費');
    await pay(phone);
    await journey.waitForRoute(phone, 'Chatroom');
    // The button could be missing just because replies are still under way, so they are awaited
    // before it is counted.
    await journey.untilAnswered(phone);
    expect(await button(phone, '繳交學費').count()).toBe(0);
    expect(journey.timesAsked('addStudentTransaction')).toBe(1);
    // The server's own record is up to date despite the delay: 99 after a payment, and still 3
    // after a receipt.
    expect(room.record().Status).toBe(isPaid ? 99 : 3);
  },
);

test('a payment right after the agreement is due, and one whose reply was lost counts once the records show it', async () => {
  const { scene } = journey;
  const room = scene.roomAt('tutorProposed', { SID: PARENT });
  scene.resembleRunningPlatform(8000);
  const phone = await journey.openAs('STUDENT', PARENT);
  await openRoom(phone, 'STUDENT', room);
  // The parent agrees and goes on to pay within the 8 seconds in which the records may still lack
  // the agreement. The upload button shows that the page didn't turn the payment away.
  await tap(phone, '✓ 接受', '確定', '繳交學費', '轉數快', '確定');
  await button(phone, '上傳收據').waitFor();
  await button(phone, '返回').last().click();
  await journey.waitForRoute(phone, 'StudentAccountDepositPage');

  const payButton = await typeCard(phone);
  // The payment is booked but its reply is lost, and the look into the history fails. So the page
  // can't confirm it, and the chatroom has to learn of it from the records.
  scene.next('wallet/addStudentTransaction').actThenCut();
  scene.next('wallet/getStudentTransactionHistory').answer(-1);
  await payButton.click();
  await answer(phone, '未能確認交易結果');
  await journey.waitForRoute(phone, 'Chatroom');
  await phone.getByText('首堂將於').waitFor();
  expect(await button(phone, '繳交學費').count()).toBe(0);
  expect(journey.timesAsked('addStudentTransaction')).toBe(1);
});

test('a coupon entered on the payment page is offered there once the records show it', async () => {
  const { scene } = journey;
  const room = scene.roomAt('accepted', { SID: PARENT });
  scene.resembleRunningPlatform(4000);
  const phone = await journey.openAs('STUDENT', PARENT);
  await openRoom(phone, 'STUDENT', room);
  await tap(phone, '繳交學費', '輸入優惠碼');
  await phone.getByPlaceholder('輸入優惠碼').fill('WELCOME50');
  await tap(phone, '領取', '前往查看');
  await answer(phone, '已加入優惠券：WELCOME50');
  await phone.getByRole('button', { name: /^\$50/ }).click();
  await answer(phone, '確認使用此優惠券');
  // $750 for the lessons less the coupon's $50. The wallet was given nothing in this journey.
  await phone.getByText('$700', { exact: true }).waitFor();
});
