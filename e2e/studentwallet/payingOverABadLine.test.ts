/*
 * Loses one reply during a payment and checks that the parent still pays once and reads a fitting
 * message. Each row of the table joins a ware, a way to pay, a kind of loss and the expected
 * message. The ware is set up on the server, the loss is scripted for the request that the way
 * names in `asks`, and then the phone pays. The server's records decide what was really bought.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { startJourneys } from '../support/journey';
import { answer, openRoute, tap } from '../support/steps';
import { premiumBooking, typeCard } from './steps';

const journey = startJourneys();
const PARENT = 1002;

/** What can be paid for: its payment page, its price, and whether the parent has got it. */
const WARES = {
  // The wares are functions because the scene exists only while a test runs. isBought is one too,
  // so that it reads the status after the payment.
  lessons() {
    const room = journey.scene.roomAt('accepted', { SID: PARENT });
    const { messages: _messages, boxes: _boxes, ...caseDetail } = room.record();
    return { page: { caseDetail }, price: 750, isBought: () => room.record().Status === 99 };
  },
  course() {
    journey.scene.as(PARENT).does('case/applyTutorCourse', { Code: 'ENG01' });
    const { courseRegistrations } = journey.server.world;
    return {
      page: { caseDetail: { Code: 'ENG01', Price: 480, CaseType: 6, NumOfClass: 2 } },
      price: 480,
      isBought: () => courseRegistrations[0]?.Status === 99,
    };
  },
  booking: () => ({
    page: { CaseType: 3, CaseDetail: premiumBooking(journey) },
    price: 1800,
    isBought: () => journey.server.world.rooms.some(({ SID, Status }) => SID === PARENT && Status === 99),
  }),
};

const WAYS = {
  card: {
    asks: 'wallet/addStudentTransaction',
    pay: async (phone: Page) => (await typeCard(phone)).click(),
  },
  wallet: {
    asks: 'wallet/addStudentTransaction',
    pay: (phone: Page) => tap(phone, '確認課堂', '確定'),
  },
  web: {
    asks: 'wallet/checkInstantPayment',
    // The deposit is answered before the frame opens, so the reply lost here is that of the check
    // afterwards.
    async pay(phone: Page) {
      await tap(phone, '支付寶', '確定');
      await phone.locator('iframe').hover();
      await phone.frameLocator('iframe').getByRole('button', { name: '付款' }).click();
    },
  },
} as const;

const PAID = '付款成功';
const UNKNOWN = '未能確認交易結果';

test.each<[keyof typeof WARES, keyof typeof WAYS, 'cut' | 'actThenCut', string]>([
  ['lessons', 'card', 'actThenCut', PAID],
  ['lessons', 'card', 'cut', UNKNOWN],
  ['lessons', 'web', 'cut', PAID],
  ['course', 'card', 'cut', UNKNOWN],
  ['course', 'wallet', 'actThenCut', PAID],
  ['booking', 'card', 'actThenCut', UNKNOWN],
  ['booking', 'web', 'actThenCut', PAID],
])(
  'whoever pays for %s by %s, with the reply lost by "%s", pays once and reads "%s"',
  async (ware, way, loss, told) => {
    const { scene } = journey;
    const { page, price, isBought } = WARES[ware]();
    // The wallet gets exactly the price, so paying has to empty it. For the other ways it stays
    // empty, and the full price is due.
    const money = way === 'wallet' ? price : 0;
    scene.staff.grant({ ID: PARENT, money });
    const phone = await journey.openAs('STUDENT', PARENT, { tab: 'StudentAccountSummary' });
    await openRoute(phone, 'StudentAccountDepositPage', page);
    scene.next(WAYS[way].asks)[loss]();
    await WAYS[way].pay(phone);
    await answer(phone, told);
    await journey.waitForRoute(phone, 'StudentAccountSummary');
    // A web payment is made in the frame before the check, so it counts even if the check is cut.
    // By card or wallet, `cut` means that nothing was booked. The message is a separate matter: a
    // booking by card with `actThenCut` is bought, yet reads as unknown.
    const hasActed = way === 'web' || loss === 'actThenCut';
    const paidIn = scene
      .as(PARENT)
      .wallet()
      .rows.filter(
        ({ Action, Platform, Status }) => Action === 'DP' && Platform !== 'BankTransfer' && Status === 1,
      );
    expect(journey.timesAsked('addStudentTransaction')).toBe(1);
    expect(isBought()).toBe(hasActed);
    // Paying from the wallet brings no new money in, so no deposit is expected for it.
    expect(paidIn.map(({ Amount }) => Amount)).toEqual(hasActed && way !== 'wallet' ? [price] : []);
    expect(scene.as(PARENT).wallet().balance).toBe(hasActed ? 0 : money);
  },
);
