/*
 * Journeys of a tutor around the account tab: topping up, cards, withdrawals, salaries, payout
 * accounts, settings and signing out. A typical test prepares accounts or replies on the local
 * server through `journey.scene`, works the app by its visible texts, then compares what the phone
 * shows with the requests in `sent` or the records of `server.world`. A prepared reply applies to
 * the next request of that name, so it has to be set before the tap that causes it. Tests count
 * requests and transactions exactly, so each needs a server without traces of the one before.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { startJourneys } from '../support/journey';
import { button, doubleTap } from '../support/phone';
import {
  drag,
  fillCard,
  openRoute,
  pickReceipt,
  row,
  select,
  selectInRow,
  typeInRow,
} from '../support/steps';
import { readToast } from '../support/toasts';

const journey = startJourneys();
const { openAs, sent } = journey;
const WITH_CARD = 2001;
/**
 * Must start with a balance of 0, no transactions and no card: the tests expect exactly $300 after
 * a first deposit of 300, and exactly the transactions they make.
 */
const WITHOUT_MONEY = 2006;

/**
 * A text may also be on a page that is mounted but hidden, so only visible matches count. A part
 * of the text is enough for a match.
 */
const shows = (phone: Page, text: string) =>
  phone.getByText(text).filter({ visible: true }).first().waitFor();

const openAccountTab = async (TID: number) => {
  const phone = await openAs('TUTOR', TID, { tab: 'AccountSummary' });
  await shows(phone, '餘額: ');
  return phone;
};

/**
 * `last` takes the button of the frontmost page, as pages below may keep theirs. The wait for the
 * route makes this fail where the app refuses to leave the page.
 */
const back = async (phone: Page, to: string) => {
  await button(phone, '返回').last().click();
  await journey.waitForRoute(phone, to);
};

/**
 * Tops up behind the app's back: the server gets the request directly, and staff then approve the
 * newest transaction. Nothing is awaited in between, so `at(-1)` is the deposit just asked for. A
 * phone that is already open has to load its balance again.
 */
const topUp = (Amount: number) => {
  const { scene, server } = journey;
  scene.as(WITHOUT_MONEY).ask('wallet/addTransaction', { Detail: { Action: 'DP', Platform: 'FPS', Amount } });
  scene.staff.transaction({ ID: Number(server.world.transactions.at(-1)?.ID), Status: 1 });
};

/**
 * The handle is gripped 12 points from the right edge, so this works only while the slider stands
 * at its maximum. A share of 0.5 ends at half the width, which the first test expects to be $300.
 */
const slideTo = (phone: Page, share: number) =>
  drag(phone.getByRole('slider'), (width) => [width - 12, width * share]);

test('a tutor tops up by bank transfer, and is a VIP only above $300', async () => {
  const phone = await openAccountTab(WITHOUT_MONEY);
  await row(phone, '導師VIP').click();
  await phone.getByRole('tab', { name: '增值' }).click();
  await slideTo(phone, 0.5);
  await button(phone, '銀行轉賬').click();
  await pickReceipt(phone);
  await shows(phone, '已收到你的收據');
  await phone.getByRole('dialog').getByRole('button').last().click();
  await journey.waitForRoute(phone, 'TutorWalletBindCardDepositPage');
  expect(sent('addTransaction')).toMatchObject([
    { Detail: { Action: 'DP', Platform: 'BankTransfer', Amount: 300 } },
  ]);

  // The deposit is on record but not yet approved, so it is listed as 處理中. The balance counts it
  // only after staff set the status to 1.
  await back(phone, 'AccountSummary');
  await row(phone, '交易記錄').click();
  await shows(phone, '+300.00');
  await shows(phone, '處理中');
  journey.scene.staff.transaction({ ID: Number(journey.server.world.transactions.at(-1)?.ID), Status: 1 });
  await back(phone, 'AccountSummary');
  await shows(phone, '餘額: $300');
  await shows(phone, '立即開通');

  // With 300 + 100 = 400 the tutor is above the limit; exactly 300 still offered 立即開通. The visit
  // to the transactions and back lets the account tab catch up with the deposit.
  topUp(100);
  await row(phone, '交易記錄').click();
  await back(phone, 'AccountSummary');
  await shows(phone, '已開通');
});

test('a tutor binds a credit card but no debit card, and unbinds it', async () => {
  const phone = await openAccountTab(WITHOUT_MONEY);
  // Fills the first three text fields in order: number, expiry, security code. The expiry 0327
  // later shows as 03/27. The double tap tests that an impatient user doesn't bind twice.
  const enter = async (number: string) => {
    await button(phone, '立即綁定').click();
    for (const [place, text] of [number, '0327', '123'].entries())
      await phone.getByRole('textbox').nth(place).fill(text);
    await doubleTap(button(phone, '儲存'));
  };
  await row(phone, '導師VIP').click();
  await enter('4000056655665556');
  await shows(phone, '暫不接受扣賬卡');
  await button(phone, '確定').click();
  await enter('4242424242424242');
  await shows(phone, '03/27');
  // One request for two card numbers and four taps: the debit card is refused without one, and the
  // second tap on 儲存 adds none.
  expect(sent('bindCreditCard')).toHaveLength(1);
  await back(phone, 'AccountSummary');
  await shows(phone, '已開通');

  await row(phone, '導師VIP').click();
  await button(phone, '解除綁定').click();
  await button(phone, '確認').click();
  await button(phone, '立即綁定').waitFor();
});

test('a card whose reply was lost is bound once', async () => {
  const phone = await openAccountTab(WITHOUT_MONEY);
  await row(phone, '導師VIP').click();
  // The server binds the card, but the phone never hears of it. The app must find the card by
  // itself, without sending the binding again.
  journey.scene.next('wallet/bindCreditCard').actThenCut();
  await button(phone, '立即綁定').click();
  await fillCard(phone);
  await button(phone, '儲存').click();
  await shows(phone, '12/35');
  expect(sent('bindCreditCard')).toHaveLength(1);
});

test('a withdrawal leaves the deposit of a held case, and goes out once over a broken line', async () => {
  const { scene } = journey;
  topUp(1000);
  scene.roomAt('matched', { TID: WITHOUT_MONEY });
  const phone = await openAccountTab(WITHOUT_MONEY);
  // Without the held cases the app can't tell how much is free. It must offer 重試 rather than a
  // form with a wrong limit.
  scene.next('case/getMatchCase').answer(-1);
  await row(phone, '提取餘額').click();
  await button(phone, '重試').waitFor();
  // `count` doesn't wait, so it is asked only after 重試 has appeared.
  expect(await row(phone, '提款方式').count()).toBe(0);
  await button(phone, '重試').click();
  await shows(phone, '700.00');

  // Of the 1000, 300 stay back for the matched case, so 700 can go. The entry 12.5 loses its
  // fraction and becomes $12; 2000 is above 700 and leaves that $12 in place.
  await selectInRow(phone, '提款方式', '銀行轉賬');
  await typeInRow(phone, '提款金額', '12.5');
  await typeInRow(phone, '提款金額', '2000');
  expect(await row(phone, '提款金額').innerText()).toMatch(/\$12$/);
  await typeInRow(phone, '提款金額', '200');
  for (const field of ['收款銀行', '戶口號碼', '戶口持有人']) await typeInRow(phone, field, '123');
  await button(phone, '確認').last().click();
  await shows(phone, '確認提取$200?');
  await journey.withoutLine(phone, () => doubleTap(button(phone, '確認').last()));
  await shows(phone, '已收到你的提款申請');
  await button(phone, '確認').last().click();
  await shows(phone, '餘額: $800');
  // Searches the whole `Detail` for the withdrawal's action, so that deposits don't count.
  expect(sent('addTransaction').filter(({ Detail }) => JSON.stringify(Detail).includes('"WD"'))).toHaveLength(
    1,
  );
});

test('a withdrawal whose reply is lost says so, shows what is left, and has to be filled in anew', async () => {
  topUp(1000);
  const phone = await openAccountTab(WITHOUT_MONEY);
  await row(phone, '提取餘額').click();
  await selectInRow(phone, '提款方式', '銀行轉賬');
  await typeInRow(phone, '提款金額', '200');
  // 收款銀行 is left out on purpose: the first confirmation must end in the dialog 提示. The lost reply
  // is prepared only after that, for the complete form.
  for (const field of ['戶口號碼', '戶口持有人']) await typeInRow(phone, field, '123');
  await button(phone, '確認').last().click();
  await button(phone.getByRole('dialog', { name: '提示' }), '確認').click();
  await typeInRow(phone, '收款銀行', '恒生');
  journey.scene.next('wallet/addTransaction').actThenCut();
  await button(phone, '確認').last().click();
  await shows(phone, '確認提取$200?');
  await button(phone, '確認').last().click();
  await shows(phone, '未能確認交易結果');
  await shows(phone, '800.00');
  await button(phone, '確認').last().click();
  // The amount is back at $0 while the bank is kept, so a further withdrawal needs a new amount.
  expect(await row(phone, '提款金額').innerText()).toMatch(/\$0$/);
  expect(await row(phone, '收款銀行').innerText()).toContain('恒生');
  // `toMatchObject` also compares the length of arrays, so a second withdrawal would fail here.
  expect(journey.server.world.transactions.filter(({ userId }) => userId === WITHOUT_MONEY)).toMatchObject([
    { Action: 'DP' },
    { Action: 'WD', Amount: 200 },
  ]);
});

test('salaries go on loading when the first page does not fill the screen, also past twelve of one date', async () => {
  // One existing salary serves as the pattern for twelve more. They share a `CreateDate` just
  // before the pattern's, and differ in `LessonStartTime` and `Amount`, so a list that continues
  // by date alone could stop among them.
  const { salaries } = journey.server.world;
  for (const paid of salaries.filter(({ TID }) => TID === WITH_CARD).slice(0, 1))
    for (let Amount = 1; Amount <= 12; Amount += 1)
      salaries.push({ ...paid, CreateDate: paid.CreateDate - 1, LessonStartTime: Amount, Amount });
  const phone = await openAccountTab(WITH_CARD);
  await row(phone, '薪金記錄').click();
  await shows(phone, '+12.00');
});

test('the tabs that are not in front leave no room to scroll sideways', async () => {
  const phone = await openAccountTab(WITH_CARD);
  await phone.getByRole('tab').first().click();
  await journey.waitForRoute(phone, 'CaseList');
  // The element before the tab bar holds the pages. Its `scrollWidth` exceeds the phone's 375
  // points as soon as a page beside the front one sticks out.
  const widest = () =>
    phone
      .getByRole('tablist')
      .last()
      .evaluate((bar) => bar.previousElementSibling?.scrollWidth);
  await expect.poll(widest).toBe(375);
});

test('a payout account that did not load is not overwritten, and one whose reply was lost is saved', async () => {
  const { account } = journey.scene.as(WITH_CARD);
  // A copy, because `account` is read again after the save and its `BankAccount` may have changed
  // by then.
  const before = { ...account.BankAccount };
  const phone = await openAccountTab(WITH_CARD);
  const open = () => openRoute(phone, 'TutorBankAccountStatus');
  journey.scene.next('wallet/getBankAccount').answer(-1);
  await open();
  await typeInRow(phone, '銀行名稱', '恒生');
  await back(phone, 'AccountSummary');
  await readToast(phone, '這次的修改沒有儲存');
  expect(sent('updateBankAccount')).toEqual([]);

  await open();
  await typeInRow(phone, '戶口號碼', '12-34');
  // Not `back`, as the app must stay on this page: 12-34 isn't all digits. The next line corrects
  // it there.
  await button(phone, '返回').last().click();
  await readToast(phone, '戶口號碼只可包含數字');
  await typeInRow(phone, '戶口號碼', '1234');
  journey.scene.next('wallet/updateBankAccount').actThenCut();
  await back(phone, 'AccountSummary');
  expect(account.BankAccount).toEqual({ ...before, accountNo: '1234' });
});

test('the chatroom stops asking for a payout account once it is saved', async () => {
  const {
    ID: caseId,
    TID: tutorId,
    SID: studentId,
  } = journey.scene.roomAt('accepted', { CaseType: 1, TID: 2005 }).record();
  const phone = await openAccountTab(tutorId);
  await phone.evaluate((room) => tevrin.open('HistoryChatroom', room), {
    caseId,
    tutorId,
    studentId,
    isSkipTnC: true,
  });
  await button(phone, '立即填寫').click();
  await typeInRow(phone, '銀行名稱', '恒生');
  // A bank name alone isn't enough: the chatroom must still offer 立即填寫, which the next tap relies
  // on.
  await back(phone, 'HistoryChatroom');
  await button(phone, '立即填寫').click();
  for (const field of ['戶口號碼', '英文姓名']) await typeInRow(phone, field, '123');
  await back(phone, 'HistoryChatroom');
  expect(journey.account('TUTOR', tutorId).BankAccount?.accountNo).toBe('123');
  await shows(phone, '已填寫');
});

test('nothing moves under a finger while the settings or a case load', async () => {
  const phone = await openAccountTab(WITH_CARD);
  const CID = journey.scene.post();
  for (const [route, load, shown, comes] of [
    ['AccountSettingPage', 'account/getAccountInfo', '刪除我的帳戶', '接收補習個案訊息'],
    ['CaseInfo', 'account/getNickname', '$250', '陳小*'],
  ] as const) {
    // Held before the page opens, so that `shown` has to appear without this reply. The trial
    // click waits until the text stands still, and its place must be the same once `comes` has
    // arrived.
    const reply = journey.scene.next(load).hold();
    await openRoute(phone, route, { ID: CID });
    const text = phone.getByText(shown, { exact: true }).last();
    await text.click({ trial: true });
    const place = await text.boundingBox();
    reply.release();
    await shows(phone, comes);
    expect(await text.boundingBox()).toEqual(place);
  }
});

test('a tutor opens for invitations over a broken line, and keeps the preferred hours', async () => {
  const { account } = journey.scene.as(WITH_CARD);
  Object.assign(account.profile, { HourPerLessonPrefer: 1.5, TeachingVacancy: 5 });
  Object.assign(account.flag, { tutorOpenApply: false });
  const phone = await openAccountTab(WITH_CARD);
  await row(phone, '設定').click();
  journey.scene.next('account/updateAccount').actThenCut();
  await phone.getByRole('switch', { name: '近14日是否接補習' }).click();
  await button(phone, '修改 可補數目').click();
  await select(phone, '3');
  await shows(phone, '可補數目: 3');
  // The 3 comes from the selector, `isOpenApply` from the switch whose reply was lost. The 1.5 was
  // never touched, and must survive both updates.
  expect(journey.account('TUTOR', WITH_CARD).profile).toMatchObject({
    TeachingVacancy: 3,
    isOpenApply: true,
    HourPerLessonPrefer: 1.5,
  });
});

test('the next tutor on a phone goes on with the own first profile, and finds no address there', async () => {
  const next = journey.account('TUTOR', WITHOUT_MONEY);
  next.profile = { Sex: 'M' };
  const phone = await openAs('TUTOR', WITH_CARD, {
    tab: 'AccountSummary',
    storage: {
      [`tutorProfileProgress ${WITH_CARD}`]: 3,
      [`tutorProfileProgress ${WITHOUT_MONEY}`]: 1,
      // Left by an earlier version, which didn't store whose they are.
      tutorProfileProgress: 3,
      STUDENT_ADDRESS_INFO: { DetailAddress: '旺角彌敦道' },
      userLocation: '旺角彌敦道',
    },
  });
  await button(phone, '登出').click();
  await button(phone, '確認').click();
  await journey.waitForRoute(phone, 'StartPage');
  // Two stored entries held the address, under different keys. Searching the whole storage as text
  // finds it under any key.
  expect(await phone.evaluate(() => JSON.stringify(localStorage))).not.toContain('彌敦道');
  await button(phone, '我是導師').click();
  await phone.getByLabel('電話號碼或電郵地址').fill(next.Email);
  await phone.getByLabel('密碼', { exact: true }).fill('tevrin123');
  await phone.keyboard.press('Enter');
  await journey.waitForRoute(phone, 'CaseList');
  await phone.getByRole('tab', { name: '帳戶' }).click();
  await button(phone, '編輯導師檔案').click();
  // The profile must go on from the 1 stored under this tutor's own number, not from the 3 of the
  // previous tutor or the 3 without an owner.
  await phone.getByRole('textbox', { name: '主修科目' }).waitFor();
});
