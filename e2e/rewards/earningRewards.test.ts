/*
 * Checks in, claims a mission, converts coins and shares a code as a tutor, a student or a guest,
 * often while replies are refused or lost. scene.next scripts the coming reply to a named service:
 * answer gives a result code, cut breaks the line, actThenCut lets the server do the work but
 * loses its reply, and hold keeps the reply until release. Scripts for the same service are used
 * up in the order in which they are set. The tests compare what the page says with what the server
 * holds and how often it was asked.
 */
import type { Page } from 'playwright-core';
import { beforeAll, expect, it, vi } from 'vitest';
import type { UserType } from '@/session/types';
import { startJourneys } from '../support/journey';
import { button, doubleTap } from '../support/phone';
import { answer, openRoute, paramsOf } from '../support/steps';

const journey = startJourneys();
const { sent, timesAsked } = journey;

/** Check-ins are counted by day. So the clocks of server and phones start at noon, far from midnight. */
const NOON = '2027-03-03T04:00Z';
beforeAll(() => void vi.setSystemTime(NOON));
/**
 * The fake time of the test process does not reach the browser, so the phone gets the same moment
 * through its path. 04:00 UTC is noon at UTC+8.
 */
const openAs = (role: UserType, ID: number) => journey.openAs(role, ID, { path: `?now=${NOON}` });

const UNKNOWN = '未能確認剛才的操作是否完成';

const rewardsOf = (ID: number) => journey.server.world.rewards.get(ID);
const daysDone = (phone: Page) => phone.getByRole('img', { name: '已簽到' }).count();
/**
 * Exact, so that ": 2" is not found in ": 25".
 */
const showsCount = (phone: Page, count: number) => phone.getByText(`: ${count}`, { exact: true }).waitFor();
const card = (phone: Page, name: string) => phone.getByRole('group', { name });
const checkinIcon = (phone: Page) => phone.getByRole('button', { name: '簽到' }).first();
const sharedTexts = (phone: Page) =>
  phone.evaluate(() =>
    tevrin.calls.filter(({ service }) => service === 'shareSheet').map(({ args }) => args[1]),
  );

const openTutorCheckin = async () => {
  const phone = await openAs('TUTOR', 2001);
  await checkinIcon(phone).click();
  await showsCount(phone, 1);
  return phone;
};

it('a tutor earns one pass on the third day, and one for a mission', async () => {
  const phone = await openTutorCheckin();
  expect(await daysDone(phone)).toBe(2);
  journey.scene.next('wallet/getTevrinCoinInfo').answer(-1132);
  await doubleTap(button(phone, '立即簽到'));
  await answer(phone, '簽到成功');
  await showsCount(phone, 2);
  expect(await daysDone(phone)).toBe(3);
  // The day is already known to be done, so the next press ends in a plain refusal. The unchanged
  // number shows that the app does not look the coins up again for it.
  const asked = timesAsked('getTevrinCoinInfo');
  await button(phone, '立即簽到').click();
  await answer(phone, '未能簽到');
  expect(timesAsked('getTevrinCoinInfo')).toBe(asked);
  // The list must match in length, so this also proves that the double tap and the refused press
  // brought no second pass.
  expect(rewardsOf(2001)).toMatchObject({ NumOfCheckinDay: 3, conversions: ['TevrinPass'] });

  const claim = button(card(phone, '申請5個個案'), '領取獎勵');
  journey.scene.next('tutor/getMissionReward').answer(-1310);
  await claim.click();
  await answer(phone, '無須重複提交');
  await claim.click();
  await answer(phone, '已完成「申請5個個案」，獲得1張Tevrin Pass');
  await showsCount(phone, 3);
  await card(phone, '申請5個個案').getByText('✓').waitFor();
  await button(card(phone, '成功配對5次'), '去配對').click();
  await journey.waitForRoute(phone, 'CaseList');
});

it('a pass that was refused can be fetched again, and opening the page asks for none', async () => {
  const phone = await openTutorCheckin();
  journey.scene.next('wallet/dailyCheckin').actThenCut();
  // Two refusals and two presses of 重試 make three requests, the last of which brings the pass.
  for (let tries = 0; tries < 2; tries++) journey.scene.next('wallet/rewardConversion').answer(-1132);
  await button(phone, '立即簽到').click();
  await answer(phone, '簽到成功');
  await answer(phone, '未能領取Tevrin Pass', '重試');
  await answer(phone, '未能領取Tevrin Pass', '重試');
  await showsCount(phone, 2);
  expect(await daysDone(phone)).toBe(3);

  await button(phone, '返回').click();
  await checkinIcon(phone).click();
  await showsCount(phone, 2);
  // The requests of the reopened page have to be answered before counting, so that a fourth
  // conversion could not go unnoticed.
  await journey.untilAnswered(phone);
  expect(sent('rewardConversion')).toHaveLength(3);
});

it('the server’s days count, whatever the phone’s clock says', async () => {
  // The phone is a day behind the server, which stands at 3 March. The check-in must still count
  // as the third day and bring the pass.
  const phone = await journey.openAs('TUTOR', 2001, { path: '?now=2027-03-02T04:00Z' });
  await openRoute(phone, 'TutorDailyCheckinPage');
  await button(phone, '立即簽到').click();
  await answer(phone, '簽到成功');
  await showsCount(phone, 2);
});

it('no lost reply costs a tutor a pass, or reads as a failure', async () => {
  const phone = await openTutorCheckin();
  journey.scene.next('wallet/dailyCheckin').actThenCut();
  // With the reply lost and the lookup refused as well, the app cannot tell whether the day
  // counts, so it has to say that it does not know.
  journey.scene.next('wallet/getTevrinCoinInfo').answer(-1132);
  await button(phone, '立即簽到').click();
  await answer(phone, UNKNOWN);

  const count = journey.scene.next('tutor/getTutorInfo').hold();
  journey.scene.next('wallet/rewardConversion').actThenCut();
  // Second in line for this service: the held reading is the count before the conversion, this one
  // the count after it. Without the latter the app cannot tell whether the pass has come.
  journey.scene.next('tutor/getTutorInfo').answer(-1132);
  await button(phone, '立即簽到').click();
  await count.arrived;
  count.release();
  await answer(phone, '簽到成功');
  await answer(phone, '不會重複領取', '重試');
  await showsCount(phone, 2);

  journey.scene.next('tutor/getMissionReward').actThenCut();
  await button(card(phone, '申請5個個案'), '領取獎勵').click();
  await answer(phone, '已完成「申請5個個案」');
  await showsCount(phone, 3);
  // The retry finds the pass by its count, 2 instead of 1, and sends no second conversion.
  expect(sent('rewardConversion')).toHaveLength(1);
});

it('a student is checked in once a day, and converts the coins that suffice', async () => {
  const phone = await openAs('STUDENT', 1001);
  journey.scene.next('wallet/dailyCheckin').answer(-1132);
  await checkinIcon(phone).click();
  await phone.getByText('未能簽到').waitFor();
  await button(phone, '重試').click();
  await answer(phone, '簽到成功');
  await showsCount(phone, 25);
  expect(await daysDone(phone)).toBe(3);
  // Meant for the first reward, so the order of the list matters. 奶茶一杯 takes 10 of the 25 coins
  // although its reply is lost; 自修室兩小時 costs more than the 15 left and changes nothing.
  journey.scene.next('wallet/rewardConversion').actThenCut();
  for (const [reward, outcome] of [
    ['奶茶一杯', '已成功兌換「奶茶一杯」'],
    ['自修室兩小時', '餘額不足'],
  ] as const) {
    await button(card(phone, reward), '立即兌換').click();
    await answer(phone, `確定兌換「${reward}」`);
    await answer(phone, outcome);
    await showsCount(phone, 15);
  }
  await button(phone, '返回').click();
  journey.scene.next('wallet/getValidTevrinCoinReward').answer(-1310);
  await checkinIcon(phone).click();
  await phone.getByText('無須重複提交').waitFor();
  // Refusal, retry and reopening make three check-ins. The last finds the day already done and
  // must neither show a failure nor add coins.
  await expect.poll(() => sent('dailyCheckin')).toHaveLength(3);
  await journey.untilAnswered(phone);
  expect(await phone.getByText('未能簽到').count()).toBe(0);
  expect(rewardsOf(1001)).toMatchObject({ Balance: 15, NumOfCheckinDay: 3 });
});

it('a conversion whose reply is lost reads as made, even where the balance had failed to load', async () => {
  const phone = await openAs('STUDENT', 1001);
  journey.scene.next('wallet/getTevrinCoinInfo').answer(-1132);
  journey.scene.next('wallet/rewardConversion').actThenCut();
  await checkinIcon(phone).click();
  await phone.getByText('未能載入').waitFor();
  await button(card(phone, '奶茶一杯'), '立即兌換').click();
  await answer(phone, '確定兌換');
  await answer(phone, '已成功兌換');
  expect(rewardsOf(1001)?.conversions).toEqual(['MILKTEA']);
});

it('a conversion that can be neither confirmed nor looked up does not read as failed', async () => {
  const phone = await openAs('STUDENT', 1001);
  await checkinIcon(phone).click();
  await answer(phone, '簽到成功');
  const balanceBefore = journey.scene.next('wallet/getTevrinCoinInfo').hold();
  await button(card(phone, '奶茶一杯'), '立即兌換').click();
  await answer(phone, '確定兌換');
  await balanceBefore.arrived;
  journey.scene.next('wallet/rewardConversion').actThenCut();
  for (let reading = 0; reading < 2; reading++) journey.scene.next('wallet/getTevrinCoinInfo').cut();
  // Released only when the losses are in place, as the conversion waits for this reading. After
  // it, both further readings break, so the app cannot see that 25 became 15.
  balanceBefore.release();
  await answer(phone, UNKNOWN);
  await showsCount(phone, 15);
});

it('a guest is asked to log in, and nothing is sent', async () => {
  const phone = await journey.open({ path: '?route=AfterLoginStudentMain' });
  await journey.waitForRoute(phone, 'StudentSubjectHome');
  await checkinIcon(phone).click();
  await phone.getByRole('dialog', { name: '用戶未登入' }).waitFor();
  await phone.keyboard.press('Escape');
  await phone.getByRole('heading', { name: '兌換獎賞' }).waitFor();
  expect(journey.asked().filter((service) => /Checkin|Coin/.test(service))).toEqual([]);
});

it('a student shares the own code, and finds the offers of their time', async () => {
  const phone = await openAs('STUDENT', 1001);
  await openRoute(phone, 'StudentDiscountPage', { tabIndex: 1, showVoucher: true });
  await answer(phone, '推薦好友成就達成', '提交');
  journey.scene.next('account/applyReferralReward').actThenCut();
  await doubleTap(button(phone, '確認'));
  await answer(phone, '禮券會在一個月內', '確認');
  expect(rewardsOf(1001)?.voucherEmail).toBe('student@tevrin.example');
  await button(phone, '返回').click();
  await button(phone, '推廣3').click();
  for (let tries = 0; tries < 2; tries++) journey.scene.next('account/getUserReferralDetail').answer(-1132);
  await button(phone, '立即推薦').click();
  await button(phone, '立即分享').click();
  const ownCode = journey.scene.next('account/getUserReferralDetail').hold();
  await answer(phone, '未能載入', '重試');
  await ownCode.arrived;
  // The student's code is still on its way, and nothing may be shared without it.
  expect(await sharedTexts(phone)).toEqual([]);
  ownCode.release();
  await expect
    .poll(() => sharedTexts(phone))
    .toEqual([expect.stringMatching(/優惠碼 TEV1001，.*立即下載： https:/)]);
  await button(phone, '返回').click();
  await journey.waitForRoute(phone, 'StudentSubjectHome');

  await phone.evaluate(() => tevrin.setClock(Date.parse('2022-10-15')));
  await openRoute(phone, 'StudentDiscountPage', { tabIndex: 3 });
  // tabIndex counts from 0, so 3 is the fourth page. The wait after this one lasts until the card
  // has reached the left edge, as the pages may still be sliding.
  await phone.getByRole('img', { name: '第4頁，共5頁' }).waitFor();
  await phone.waitForFunction(
    (offer) => offer?.getBoundingClientRect().x === 0,
    await card(phone, '晴天影樓').elementHandle(),
  );
  await card(phone, '青禾網店').scrollIntoViewIfNeeded();
  await answer(phone, '自由配搭', '立即創造你嘅專屬配方');
  await button(card(phone, '小巷茶室'), '立即兌換').click();
  await journey.waitForRoute(phone, 'StudentCouponPage');
  expect(await paramsOf(phone)).toEqual({ CouponCode: 'MILKTEA' });
});
