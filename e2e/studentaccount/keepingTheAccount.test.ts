/*
 * Uses the account pages of one student, from profile and password to withdrawals, coupons and
 * liked posts, and checks that nothing is lost, done twice or left untold when replies fail. Tests
 * script the replies of coming requests on journey.scene or stop them at a relay, act, and then
 * read the server's record or the toasts. Where timing matters, the page's clock is installed and
 * moved by hand, so that long waits take no real time. Replies have to be scripted, and the relay
 * opened, before the step that depends on them.
 */
import { book } from '@local-server/model/ledger';
import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { SECOND } from '@/tools/durations';
import { startJourneys } from '../support/journey';
import { linkWith } from '../support/links';
import { button, doubleTap } from '../support/phone';
import { answer, bringApp, drag, openRoute, row, tap, typeInRow } from '../support/steps';
import { readToast, takeToasts } from '../support/toasts';

const journey = startJourneys();
const { openAs, sent } = journey;
const STUDENT = 1001;

const openAccountTab = async () => {
  const phone = await openAs('STUDENT', STUDENT, { tab: 'StudentAccountSummary' });
  await phone.getByText('可用餘額').waitFor();
  return phone;
};

/** Types another nickname into the profile, which stays open. */
const typeNickname = async () => {
  const phone = await openAccountTab();
  await button(phone, '編輯個人資料').click();
  await typeInRow(phone, '暱稱', '阿晴');
  return phone;
};

/**
 * Starts at 10 and ends at 10 plus the distance, so 340 runs from 10 to 350.
 */
const dragRight = (control: Locator, distance: number) => drag(control, () => [10, 10 + distance]);

test('a student edits the profile, loses no area that the page does not show, and searches for the new grade', async () => {
  const { scene } = journey;
  const { account } = scene.as(STUDENT);
  const Location = ['admiralty', 'central', 'wanchai'];
  // Year is a plain string here and must come back as a list, ['F5']. The three areas are ones
  // that the page does not show, and saving must leave them untouched.
  Object.assign(account.profile, { Location, Year: 'F4' });
  const phone = await openAccountTab();

  scene.next('student/getStudentInfo').answer(-1132);
  await button(phone, '編輯個人資料').click();
  await button(phone, '重試').waitFor();
  // As long as the profile has not loaded there is nothing to save, and a save could put blanks
  // over the stored one.
  expect(await button(phone, '儲存').count()).toBe(0);
  await button(phone, '重試').click();

  await typeInRow(phone, '暱稱', '小明12345');
  await button(phone, '確認').click();
  expect(await row(phone, '暱稱').innerText()).not.toContain('12345');
  await typeInRow(phone, '暱稱', '阿晴');
  await row(phone, '年級').click();
  await phone.getByRole('radio', { name: '中五' }).click();
  await button(phone, '確認').click();

  await phone.getByText('已驗證').waitFor();
  await typeInRow(phone, 'student@', 'new@tevrin.example');
  await button(phone, '確定').click();
  await phone.getByText('已驗證').waitFor({ state: 'detached' });

  scene.next('student/updateStudent').answer(-1132);
  await button(phone, '儲存').click();
  await readToast(phone, '更新資料失敗！');
  // The form keeps its values after the refused save, so the second press sends them without
  // typing again.
  await button(phone, '儲存').click();
  await journey.waitForRoute(phone, 'StudentAccountSummary');
  await phone.getByText('阿晴').first().waitFor();
  expect(account).toMatchObject({ Nickname: '阿晴', profile: { Location, Year: ['F5'] } });

  await openRoute(phone, 'SearchCase', { passSubjectId: 'math' });
  await button(phone, '中五').waitFor();

  // A server that fails says nothing about the saved login.
  scene.next('account/requestSimpleLogin').answer(-9992);
  await phone.reload();
  await button(phone, '重試').click();
  await journey.waitForRoute(phone, 'StudentSubjectHome');
  // The server still knows the account by its former address.
  account.Email = 'student@tevrin.example';
  await phone.reload();
  await journey.waitForRoute(phone, 'StudentSubjectHome');
});

test('a student withdraws from what is not on hold, and finds it in the history with two equal refunds', async () => {
  journey.scene.staff.grant({ ID: STUDENT, money: 100 });
  const phone = await openAccountTab();
  await row(phone, '提款').click();
  await row(phone, '提款方式').click();
  await phone.getByRole('radio').click();
  await button(phone, '確認').click();
  await button(phone, '確定').click();
  await phone.getByText('請填妥所有資料').waitFor();
  await row(phone, '確定').click();
  await typeInRow(phone, '收款銀行', '示例銀行');
  await typeInRow(phone, '戶口號碼', '0123456');
  await typeInRow(phone, '戶口持有人', 'Chan Tai Man');
  await dragRight(phone.getByRole('slider'), 340);
  await button(phone, '確定').click();
  await phone.getByText('確認提取$100?').waitFor();
  await doubleTap(row(phone, '確定'));
  await phone.getByText('已收到你的提款申請').waitFor();
  await row(phone, '確定').click();

  // One date for both refunds. They differ in CID only, so a list that told rows apart by date and
  // amount would merge them, and +50.00 would appear once.
  const ApplyDate = Date.now();
  for (const CID of [3001, 3002])
    book(journey.server.world, journey.account('STUDENT', STUDENT), {
      Action: 'RF',
      Amount: 50,
      ApplyDate,
      CID,
    });
  await row(phone, '交易記錄').click();
  await phone.getByText('-100.00').waitFor();
  expect(await phone.getByText('+50.00').count()).toBe(2);
  const withdrawals = journey.scene
    .as(STUDENT)
    .wallet()
    .rows.filter(({ Action }) => Action === 'WD');
  // The list must hold exactly one row, so the double tap on 確定 has made one withdrawal only.
  expect(withdrawals).toMatchObject([{ Amount: 100, Status: 0 }]);
});

test('what a student changed is saved on leaving, though the line breaks, and is there at the next visit', async () => {
  const phone = await typeNickname();
  const account = journey.account('STUDENT', STUDENT);
  // Meanwhile, on the family's other phone.
  account.profile.Sex = 'F';
  // The first try to save fails. The profile is reopened at once and must show the new name,
  // whether or not the next try has ended.
  journey.scene.next('account/updateAccount').cut();
  await button(phone, '返回').click();
  await button(phone, '編輯個人資料').click();
  await phone.getByRole('button', { name: /^暱稱.*阿晴/ }).waitFor();
  await readToast(phone, '已自動儲存');
  expect(account).toMatchObject({ Nickname: '阿晴', profile: { Sex: 'F' } });
  // Only the changed field is sent. A request with the whole profile would have put the older sex
  // over the F set on the other phone.
  expect(sent('updateAccount').at(-1)).toEqual({ ID: STUDENT, Nickname: '阿晴' });
});

test('a new address is saved by the button only, if nothing else has changed', async () => {
  const phone = await openAccountTab();
  const typeAddress = async () => {
    await button(phone, '編輯個人資料').click();
    await typeInRow(phone, 'student@', 'new@tevrin.example');
    await button(phone, '確定').click();
  };
  await typeAddress();
  // Neither sending the app to the background nor leaving the page may save the address. It can be
  // typed a second time only because the row shows the former address again.
  await bringApp(phone, 'back');
  await bringApp(phone, 'front');
  await button(phone, '返回').click();
  await typeAddress();
  expect(sent('updateAccount')).toEqual([]);
  await button(phone, '儲存').click();
  await readToast(phone, '更新資料成功');
  expect(journey.account('STUDENT', STUDENT).Email).toBe('new@tevrin.example');
});

test('what a student changed without a line is told as unsaved', async () => {
  const phone = await typeNickname();
  await phone.clock.install();
  await journey.takeLineDown(phone);
  await button(phone, '返回').click();
  await journey.waitForRoute(phone, 'StudentAccountSummary');
  await phone.clock.runFor(40_000);
  await readToast(phone, '較早前的操作未能完成：更新資料失敗');
});

test('no dialog hides that a save has failed for which the student waits', async () => {
  const relay = await journey.openRelay();
  const phone = await typeNickname();
  journey.scene.next('account/updateAccount').answer(-1);
  // Replies stay at the relay while the link opens its dialog above the form. The failure then
  // arrives behind the dialog, and its toast must wait until 繼續填寫 is pressed.
  relay.fallSilent();
  await button(phone, '儲存').click();
  await phone.evaluate((link) => tevrin.openLink(link), linkWith('type=courseDetail&code=MATH01'));
  await button(phone, '繼續填寫').waitFor();
  relay.speakAgain();
  await journey.untilAnswered(phone);
  expect(await takeToasts(phone)).toEqual([]);
  await button(phone, '繼續填寫').click();
  await expect.poll(() => takeToasts(phone)).toEqual(['更新資料失敗！']);
});

const fillInPasswords = async (phone: Page) => {
  await button(phone, '更改密碼').click();
  await phone.getByLabel('現時密碼').fill('tevrin123');
  // Exact, because 新密碼 is also part of the label 確認新密碼.
  for (const name of ['新密碼', '確認新密碼']) await phone.getByLabel(name, { exact: true }).fill('Abcdefg1');
};

test('the result of a second try to change the password replaces that of the first', async () => {
  const phone = await openAccountTab();
  await fillInPasswords(phone);
  await phone.clock.install();
  // The server changes the password but its reply is lost. The second try therefore fails on the
  // current password, which is no longer tevrin123.
  journey.scene.next('account/changePwd').actThenCut();
  await button(phone, '更改').click();
  await readToast(phone, '未能確定密碼是否已更改');
  await journey.untilAnswered(phone);
  // From here on, no toast ends by itself.
  await phone.clock.pauseAt(Date.now() + 3 * SECOND);
  await button(phone, '更改').click();
  // Time stands still, so this text can appear only by taking the place of the first result.
  await readToast(phone, '現時密碼不正確');
});

test('the result of a password leaves time to read that an earlier change has failed', async () => {
  const relay = await journey.openRelay();
  const phone = await typeNickname();
  await phone.clock.install();
  journey.scene.next('account/updateAccount').answer(-1);
  relay.fallSilent();
  await button(phone, '返回').click();
  await fillInPasswords(phone);
  await phone.clock.pauseAt(Date.now() + 3 * SECOND);
  await button(phone, '更改').click();
  relay.speakAgain();
  await readToast(phone, '較早前的操作未能完成：更新資料失敗');
  await journey.untilAnswered(phone);
  // Unlike a second result for the password, this one has to wait its turn: the message on show
  // concerns another change, and the student needs time to read it. Five more seconds end that
  // message.
  expect(await takeToasts(phone)).toEqual([]);
  await phone.clock.runFor(5 * SECOND);
  await readToast(phone, '已成功更改密碼');
});

test('no dialog hides that a password may have changed', async () => {
  const phone = await openAccountTab();
  await fillInPasswords(phone);
  await phone.clock.install();
  // No reply comes, so the app gives up only by its own time limit, which lies within the 40
  // seconds below. By then the question before logging out is open, and the toast has to wait for
  // it.
  journey.scene.next('account/changePwd').silence();
  await button(phone, '更改').click();
  await button(phone, '返回').click();
  await button(phone, '登出').click();
  await phone.clock.runFor(40_000);
  expect(await takeToasts(phone)).toEqual([]);
  await button(phone, '取消').click();
  await readToast(phone, '未能確定密碼是否已更改');
});

test('codes bring their coupons, and a gift is redeemed by a whole swipe only, though each reply is lost', async () => {
  const { scene } = journey;
  const phone = await openAccountTab();
  await phone.getByRole('button', { name: /優惠券\s*1/ }).click();
  const enter = async (code: string) => {
    await phone.getByRole('tab', { name: '兌換' }).click();
    await phone.getByPlaceholder('輸入優惠碼').fill(code);
    // Set anew for each code: the coupon is added but the reply lost, and the app must still lead
    // on to the list.
    scene.next('account/addCoupon').actThenCut();
    await button(phone, '領取').click();
  };
  await enter('tev1002');
  await phone.getByText('繳交學費時選擇優惠券').waitFor();
  await button(phone, '前往查看').click();
  await enter('milktea');
  await phone.getByText('請在商店兌換禮品時選擇優惠券').waitFor();
  await button(phone, '前往查看').click();
  await row(phone, '奶茶一杯').click();
  const swipe = (distance: number) => dragRight(button(phone, '向右滑動換領'), distance);
  // A swipe of 140 is too short and must send nothing; 200 goes through.
  await swipe(140);
  expect(journey.asked()).not.toContain('redeemCouponGift');
  scene.next('account/redeemCouponGift').actThenCut();
  await swipe(200);
  await phone.getByText('換領成功').waitFor();
  await button(phone, '確認').click();
  // One coupon at first, two added and one redeemed leave 2.
  await phone.getByRole('button', { name: /優惠券\s*2/ }).waitFor();
});

test('a gift that is redeemed while another page covers the list shows as used, so that no tap spends the next', async () => {
  const { scene, server } = journey;
  for (const gift of server.world.coupons) if (gift.Code === 'STUDYROOM') gift.URL = undefined;
  for (let count = 0; count < 2; count++) scene.staff.grant({ ID: STUDENT, coupon: 'STUDYROOM' });
  const phone = await openAccountTab();
  await phone.getByRole('button', { name: /優惠券\s*\d/ }).click();
  // Looked up afresh at each use, so it means the first such gift that the list shows at that
  // moment.
  const gift = phone.getByRole('button', { name: /自修室兩小時/ }).first();
  await gift.click();
  await button(phone, '立即預約').click();
  const reply = scene.next('account/redeemCouponGift').hold();
  await button(phone, '確認').click();
  await reply.arrived;
  await openRoute(phone, 'StudentFavouriteTutor');
  await journey.waitForRoute(phone, 'StudentFavouriteTutor');
  // The list cannot be refreshed after the redemption, so it must offer 重試 instead of the gifts it
  // had, one of which is spent.
  scene.next('account/getAccountInfo').answer(-1);
  reply.release();
  await journey.untilAnswered(phone);
  await button(phone, '返回').click();
  await button(phone, '重試').waitFor();
  expect(await gift.count()).toBe(0);
  await button(phone, '重試').click();
  await gift.click();
  await button(phone, '確認').waitFor();
  // The first gift is the used one. With 立即預約 still on it, a tap here could spend the second.
  expect(await button(phone, '立即預約').count()).toBe(0);
});

test('a gift leads to its booking page once it is redeemed, also at the second try, and is hidden then', async () => {
  journey.scene.staff.grant({ ID: STUDENT, coupon: 'STUDYROOM' });
  const phone = await openAccountTab();
  await phone.route('https://gifts.tevrin.example/**', (route) => route.fulfill({ body: 'Book here' }));
  await phone.getByRole('button', { name: /優惠券\s*\d/ }).click();
  const redeem = async () => {
    await row(phone, '自修室兩小時').click();
    await tap(phone, '立即預約', '確認');
  };
  journey.scene.next('account/redeemCouponGift').actThenCut();
  // The lookup after the lost reply fails as well, so the first try ends as unknown. The second
  // leads to the booking page, although the one gift granted is already redeemed.
  journey.scene.next('account/getAccountInfo').answer(-1132);
  await redeem();
  await answer(phone, '未能確認剛才的操作');
  await redeem();
  await phone.frameLocator('iframe').getByText('Book here').waitFor();
  await button(phone, '關閉').click();
  await journey.waitForRoute(phone, 'StudentAccountSummary');
  await phone.getByRole('button', { name: /優惠券\s*\d/ }).click();
  await row(phone, '$50').waitFor();
  expect(await phone.getByText('自修室兩小時').count()).toBe(0);
});

test('a double tap on a heart likes a shared post once, also when the reply comes between the taps', async () => {
  const phone = await openAccountTab();
  await phone.evaluate(() => tevrin.show('StudentSharePostsHomePage'));
  // Held until both taps are done, so the second tap comes while the first like is still
  // unanswered.
  const reply = journey.scene.next('posts/userLikePost').hold();
  await doubleTap(phone.getByRole('checkbox').first());
  await reply.arrived;
  reply.release();
  const liked = phone.getByRole('checkbox', { checked: true });
  await liked.waitFor();
  expect(sent('userLikePost')).toHaveLength(1);
  // Nothing holds the reply here, and the gap of 250 leaves it room to arrive between the taps.
  // The second tap must neither take the like back nor send another: one more request makes 2.
  await doubleTap(phone.getByRole('checkbox', { checked: false }).first(), 250);
  await expect.poll(() => liked.count()).toBe(2);
  expect(sent('userLikePost')).toHaveLength(2);
});
