import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { PaymentBoxStatus } from '@/net/records';
import { DAY } from '@/tools/durations';
import { startJourneys } from '../support/journey';
import { button, doubleTap } from '../support/phone';
import { answer, openRoute, pickReceipt, tap } from '../support/steps';
import { readToast } from '../support/toasts';
import { typeCard } from './steps';

const journey = startJourneys();
const { openAs, sent } = journey;
const DEPOSIT = 'wallet/addStudentTransaction';
const PARENT = 1002;

const OPENER = 'StudentAccountSummary';

/**
 * Opens the parent's phone on the account tab, and waits for its loads. So the next replies are for the payment page.
 */
const openPhone = async () => {
  const phone = await openAs('STUDENT', PARENT, { tab: OPENER });
  await phone.getByText('可用餘額').waitFor();
  return phone;
};

/** Opens the payment page, and collects the calls to its callbacks. */
const openPayment = async (params: object, openedPhone?: Page) => {
  const phone = openedPhone ?? (await openPhone());
  const told: unknown[] = [];
  await phone.exposeFunction('tellOpener', (...outcome: unknown[]) => told.push(outcome));
  await phone.evaluate(
    (given) =>
      tevrin.open('StudentAccountDepositPage', {
        ...given,
        paymentSuccess: Reflect.get(globalThis, 'tellOpener'),
      }),
    params,
  );
  return { phone, told };
};

/** A case with two lessons of three hours at $300, and $200 in the student's wallet. */
const agreedCase = () => {
  const { scene } = journey;
  const room = scene.room(3002);
  room.tutor.proposes({ Price: 300, HourPerLesson: 3 });
  room.student.accepts();
  scene.staff.grant({ ID: PARENT, money: 200 });
  const { messages: _messages, boxes: _boxes, ...caseDetail } = room.record();
  return { room, caseDetail };
};

const deposits = () => sent('addStudentTransaction').map(({ Detail }) => Detail);

test.each([
  ['a card', async (phone: Page) => (await typeCard(phone)).click()],
  ['the web', (phone: Page) => tap(phone, '支付寶', '確定')],
])('no money goes by %s to a tutor who was banned while the page was open', async (_way, pay) => {
  const { room, caseDetail } = agreedCase();
  const { phone } = await openPayment({ caseDetail });
  await phone.getByText('$1600', { exact: true }).waitFor();
  room.tutor.account.BanInfo = { Banned: true, BannedCount: 2, releaseTime: Date.now() + DAY };
  await pay(phone);
  await answer(phone, '此導師因違反平台守則已被封鎖，請勿付款');
  await journey.waitForRoute(phone, OPENER);
  expect(deposits()).toEqual([]);
});

test('no lessons are booked with a premium tutor who was banned meanwhile', async () => {
  const { phone } = await openPayment({ CaseType: 3, CaseDetail: premiumBooking() });
  const payButton = await typeCard(phone);
  const BanInfo = { Banned: true, BannedCount: 2, releaseTime: Date.now() + DAY };
  Object.assign(journey.account('TUTOR', premiumBooking().TID), { BanInfo });
  await payButton.click();
  await answer(phone, '請返回選擇其他導師');
  expect(deposits()).toEqual([]);
});

test('a parent pays by card once, whatever is tapped meanwhile, and the opener hears of it', async () => {
  const { room, caseDetail } = agreedCase();
  const { phone, told } = await openPayment({ caseDetail });
  await phone.getByText('$1600', { exact: true }).waitFor();
  const reply = journey.scene.next(DEPOSIT).hold();
  await doubleTap(await typeCard(phone));
  await reply.arrived;
  await phone.keyboard.press('Escape');
  reply.release();

  await phone.getByText('已支付$1600').waitFor();
  await phone
    .getByTestId('backdrop')
    .last()
    .click({ position: { x: 5, y: 5 } });
  expect(told).toEqual([]);
  await phone.keyboard.press('Escape');
  await journey.waitForRoute(phone, OPENER);
  expect(told).toEqual([['CreditCard', 36]]);
  expect(deposits()).toMatchObject([{ Platform: 'CreditCard', Amount: 1600, Token: expect.any(String) }]);
  expect(JSON.stringify(journey.server.world.received)).not.toContain('4242424242424242');
  expect(room.record().Status).toBe(99);
});

test('a card confirmed while the line is down is charged once when it returns, and the chatroom is matched', async () => {
  const { room } = agreedCase();
  const phone = await openPhone();
  await openRoute(phone, 'StudentChatRoomPage', { caseId: 3002, TID: 2001 });
  await button(phone, '繳交學費').click();
  const payButton = await typeCard(phone);
  await journey.withoutLine(phone, () => payButton.click());
  await phone.getByText('已支付$1600').waitFor();
  await button(phone, '確定').click();
  await journey.waitForRoute(phone, 'StudentChatRoomPage');
  await button(phone, '繳交學費').waitFor({ state: 'detached' });
  expect([deposits().length, room.record().Status]).toEqual([1, 99]);
});

test('when nothing tells what became of a card payment, the parent is sent to the history, which shows it paid', async () => {
  const { phone, told } = await openPayment({ caseDetail: agreedCase().caseDetail });
  const payButton = await typeCard(phone);
  journey.scene.next(DEPOSIT).actThenCut();
  journey.scene.next('case/getMatchCase').answer(-1);
  await payButton.click();
  await button(phone, '查看交易記錄').click();
  await phone.getByText('-1800.00').waitFor();
  await phone.getByText('每小時$300 x 每堂3小時 x 2堂').waitFor();
  await button(phone, '返回').last().click();
  await journey.waitForRoute(phone, OPENER);
  expect([deposits().length, told]).toEqual([1, []]);
});

test('a receipt counts only once its picture is there, and no lost reply or second visit registers it again', async () => {
  const { room, caseDetail } = agreedCase();
  const { phone, told } = await openPayment({ caseDetail });
  const chooseTransfer = () => tap(phone, '轉數快', '確定');
  await chooseTransfer();
  journey.scene.next(DEPOSIT).actThenCut();
  await pickReceipt(phone);
  await answer(phone, '未能確認申請是否已經登記', '確認');
  await phone.route('**/UserBankReceiptUpload*', (upload) => upload.abort(), { times: 1 });
  await pickReceipt(phone);
  await answer(phone, '收據未能上傳', '確認');
  const state = () => [
    room.record().boxes.some(({ Status }) => Status === PaymentBoxStatus.receiptWaits),
    room.student.wallet().held,
  ];
  expect([told, state()]).toEqual([[], [false, 0]]);

  await button(phone, '返回').last().click();
  await journey.waitForRoute(phone, 'StudentAccountDepositPage');
  await chooseTransfer();
  await phone.getByText('只欠收據').waitFor();
  await pickReceipt(phone);
  await phone.getByText('上傳成功').waitFor();
  await button(phone, '確認').click();
  await expect.poll(() => told).toEqual([['FPS']]);
  expect(state()).toEqual([true, 200]);
  expect(deposits()).toHaveLength(1);
  const row = room.student.wallet().rows.at(-1);
  expect(row).toMatchObject({ Platform: 'FPS', Amount: 1600, Status: 0 });
  expect([...journey.server.world.files.keys()].filter((name) => name.startsWith('receipts/'))).toContain(
    `receipts/${row?.ID}/photo.png`,
  );
});

/** Registers a transfer by FPS whose receipt doesn't arrive. */
const transferWithoutReceipt = async (phone: Page) => {
  await tap(phone, '轉數快', '確定');
  await phone.route('**/UserBankReceiptUpload*', (upload) => upload.abort(), { times: 1 });
  await pickReceipt(phone);
  await answer(phone, '收據未能上傳', '確認');
};

test('a missing receipt is asked for at the next visit, and stays with its payment when a card has paid meanwhile', async () => {
  const { room, caseDetail } = agreedCase();
  const { phone } = await openPayment({ caseDetail });
  await transferWithoutReceipt(phone);
  await button(phone, '返回').last().click();
  const notice = phone.getByText('登記了一筆付款（$1600），尚欠收據');
  await notice.waitFor();
  // The page is still scrolled down to the payment methods.
  const belowTheHeader = 56;
  expect((await notice.boundingBox())?.y).toBeGreaterThan(belowTheHeader);
  await button(phone, '返回').last().click();
  await journey.waitForRoute(phone, OPENER);

  await openRoute(phone, 'StudentAccountDepositPage', { caseDetail });
  await notice.waitFor();
  await tap(phone, '轉數快', '確定');
  await phone.getByText('只欠收據').waitFor();
  room.student.pays();
  await pickReceipt(phone);
  await phone.getByText('核對後會存入你的錢包').waitFor();
  expect(room.student.wallet().rows.filter(({ Platform }) => Platform === 'FPS')).toHaveLength(1);
});

test('a transfer whose lessons have lapsed before its receipt was there still gets into the wallet', async () => {
  const { room, caseDetail } = agreedCase();
  const { phone } = await openPayment({ caseDetail });
  await transferWithoutReceipt(phone);
  journey.scene.staff.age({ CID: 3002, hours: 26 });

  await openRoute(phone, 'AccountTransactionList');
  await tap(phone, '上傳收據');
  await phone.getByText('只欠收據').waitFor();
  await pickReceipt(phone);
  await answer(phone, '核對後會存入你的錢包', '確認');
  await phone.getByText('核對中').waitFor();
  const ID = Number(room.student.wallet().rows.at(-1)?.ID);
  journey.scene.staff.transaction({ ID, Status: 1 });
  expect(room.student.wallet()).toMatchObject({ balance: 1800, held: 0 });
});

test('a receipt uploaded from the history leads back to it, also by PayMe, which elsewhere closes two pages', async () => {
  journey.scene
    .as(PARENT)
    .does('wallet/addStudentTransaction', { Detail: { Action: 'DP', Platform: 'PayMe', Amount: 200 } });
  const phone = await openPhone();
  await tap(phone, '交易記錄', '上傳收據');
  await pickReceipt(phone);
  await answer(phone, '上傳成功', '確認');
  await phone.getByText('核對中').waitFor();
  await journey.waitForRoute(phone, 'AccountTransactionList');
});

/** Lets the phone close the app while a picture is chosen, and start it again after what happens `meanwhile`. */
const closeWhileChoosing = async (phone: Page, source: string, meanwhile = () => {}) => {
  const chooser = phone.waitForEvent('filechooser');
  await button(phone, source).last().click();
  await chooser;
  meanwhile();
  await phone.reload();
};

test('a parent whose phone closes the app before the receipt is sent finds its page again, and sends it once', async () => {
  agreedCase();
  const phone = await openPhone();
  await openRoute(phone, 'StudentChatRoomPage', { caseId: 3002, TID: 2001 });
  await tap(phone, '繳交學費', '轉數快', '確定');
  // The parent now pays in the bank's app.
  await button(phone, '上傳收據').waitFor();
  const startAgain = async () => {
    await phone.reload();
    await answer(phone, '收據尚未上傳完成', '確認');
  };
  await startAgain();
  await startAgain();
  await button(phone, '上傳收據').click();
  await closeWhileChoosing(phone, '從相片圖庫中選取');
  await answer(phone, '收據尚未上傳完成', '確認');
  const reply = journey.scene.next(DEPOSIT).hold();
  await pickReceipt(phone);
  await reply.arrived;
  await startAgain();
  await pickReceipt(phone);
  await answer(phone, '上傳成功', '確認');
  await journey.waitForRoute(phone, OPENER);
  expect(deposits()).toMatchObject([{ Platform: 'FPS', Amount: 1600, CID: 3002 }]);

  await openRoute(phone, 'StudentChatRoomPage', { caseId: 3002, TID: 2001 });
  await button(phone, '更多訊息功能').click();
  await closeWhileChoosing(phone, '相片');
  await answer(phone, '請重新選擇', '確認');
  await journey.waitForRoute(phone, OPENER);
});

test('a parent who comes back to the receipt of lessons that were paid by card meanwhile reads that none is due', async () => {
  const { room } = agreedCase();
  const phone = await openPhone();
  await openRoute(phone, 'StudentChatRoomPage', { caseId: 3002, TID: 2001 });
  await tap(phone, '繳交學費', '轉數快', '確定', '上傳收據');
  await closeWhileChoosing(phone, '從相片圖庫中選取', () => void room.student.pays());
  await answer(phone, '此補習現時毋須付款', '確認');
});

test('a transfer that comes too late for its lessons goes into the wallet, and no other is asked for', async () => {
  const { room, caseDetail } = agreedCase();
  const { phone, told } = await openPayment({ caseDetail });
  const chooseTransfer = async () => {
    await button(phone, '轉數快').click();
    await button(phone, '確定').click();
  };
  await chooseTransfer();
  await button(phone, '上傳收據').waitFor();
  journey.scene.staff.age({ CID: 3002, hours: 26 });
  await pickReceipt(phone);
  await phone.getByText('核對後會存入你的錢包').waitFor();
  expect(room.student.wallet().rows.at(-1)).toMatchObject({ Platform: 'FPS', Amount: 1600, Status: 0 });
  await button(phone, '確認').click();
  await journey.waitForRoute(phone, 'StudentAccountDepositPage');
  await chooseTransfer();
  await phone.getByText('此補習現時毋須付款').waitFor();
  await button(phone, '確定').click();
  await journey.waitForRoute(phone, OPENER);
  expect(told).toEqual([]);
});

test('a card payment that comes after the first lesson says that a new time must be agreed on', async () => {
  const room = journey.scene.roomAt('talking', { SID: PARENT });
  room.tutor.proposes({
    LessonDateTime: [3, 200].map((hours) => ({ Time: Date.now() + hours * 3_600_000 })),
  });
  room.student.accepts();
  const { phone } = await openPayment({ caseDetail: room.record() });
  const payButton = await typeCard(phone);
  journey.scene.staff.age({ CID: room.ids.CID, hours: 4 });
  await payButton.click();
  await answer(phone, '與導師約定新的上課時間');
  await journey.waitForRoute(phone, OPENER);
  expect(room.student.wallet().rows).toEqual([]);
});

test('whoever has sent a receipt reads so before paying again, and is asked for the same sum', async () => {
  const { room, caseDetail } = agreedCase();
  room.student.pays({ Platform: 'FPS' });
  const { phone } = await openPayment({ caseDetail });
  await phone.getByText('正在核對你較早前提交的付款（$1600）').waitFor();
  await phone.getByText('$1600', { exact: true }).waitFor();
});

test('a coupon that is spent elsewhere while it is chosen is dropped before the payee is shown', async () => {
  const { scene } = journey;
  scene.staff.grant({ ID: PARENT, coupon: 'FIRST85' });
  const { room, caseDetail } = agreedCase();
  const { phone } = await openPayment({ caseDetail });
  await phone.getByRole('button', { name: '首堂85折' }).click();
  await button(phone, '確定').click();
  await phone.getByText('$1465', { exact: true }).waitFor();
  for (const coupon of room.student.account.Coupon) coupon.Status = 1;
  await button(phone, '轉數快').click();
  await button(phone, '確定').click();
  await readToast(phone, '所選優惠券已不能使用');
  await phone.getByText('$1600', { exact: true }).waitFor();
  expect(await phone.getByRole('button', { name: '首堂85折' }).count()).toBe(0);
});

test('a parent enters a coupon and pays the rest on the web; a refused or cancelled attempt pays nothing', async () => {
  const { room, caseDetail } = agreedCase();
  const { phone, told } = await openPayment({ caseDetail });
  await button(phone, '輸入優惠碼').click();
  await phone.getByPlaceholder('輸入優惠碼').fill('WRONG');
  await button(phone, '領取').click();
  await button(phone, '確認').click();
  await phone.getByPlaceholder('輸入優惠碼').fill('FIRST85');
  await button(phone, '領取').click();
  await button(phone, '前往查看').click();
  await button(phone, '確定').click();
  await phone.getByRole('button', { name: '首堂85折' }).click();
  await button(phone, '確定').click();
  await phone.getByText('(首堂85折)-$135').waitFor();

  const begin = async () => {
    await button(phone, '支付寶').click();
    await button(phone, '確定').click();
  };
  const dismissFailure = async () => {
    await phone.getByText('付款未能完成').waitFor();
    await button(phone, '確定').click();
  };
  const web = phone.frameLocator('iframe');
  const tapOnWeb = async (name: string) => {
    // Playwright waits for a button that moves within its frame, but not for a frame that moves: the layer still rises.
    await phone.locator('iframe').hover();
    await web.getByRole('button', { name }).click();
  };
  journey.scene.next(DEPOSIT).answer(-1806);
  await begin();
  await dismissFailure();
  expect(await phone.locator('iframe').count()).toBe(0);
  await begin();
  await tapOnWeb('取消');
  await dismissFailure();
  await begin();
  await web.getByText('HK$1465').waitFor();
  journey.scene.next('wallet/checkInstantPayment').actThenCut();
  await tapOnWeb('付款');
  await phone.getByText('已支付$1465').waitFor();
  await button(phone, '確定').click();

  await journey.waitForRoute(phone, OPENER);
  expect(told).toEqual([['AliPayBusiness', 0]]);
  expect(room.student.account.Coupon).toMatchObject([{ Code: 'FIRST85', Status: 1 }]);
  expect([room.record().Status, room.student.wallet().balance]).toEqual([99, 0]);
  const attempts = room.student.wallet().rows.filter(({ Platform }) => Platform === 'AliPayBusiness');
  expect(attempts.map(({ Status }) => Status)).toEqual([101, 1]);
});

test('a parent whose phone closes the app during a payment on the web reads what became of it, once', async () => {
  const { room } = agreedCase();
  const phone = await openPhone();
  const begin = async () => {
    await openRoute(phone, 'StudentChatRoomPage', { caseId: 3002, TID: 2001 });
    await tap(phone, '繳交學費', '支付寶', '確定');
    await phone.frameLocator('iframe').getByText('HK$1600').waitFor();
  };
  await begin();
  const checked = journey.scene.next('wallet/checkInstantPayment').hold();
  await phone.reload();
  await checked.arrived;
  await begin();
  checked.release();
  await answer(phone, '你較早前的支付寶付款（$1600）未能完成', '確認');
  journey.scene.staff.transaction({ ID: Number(room.student.wallet().rows.at(-1)?.ID), Status: 1 });
  await phone.reload();
  await answer(phone, '已支付$1600', '確認');
  await phone.reload();
  await journey.waitForRoute(phone, OPENER);
  expect(sent('checkInstantPayment')).toHaveLength(2);
});

test('a payment page that is handed another bill keeps no discount of the first', async () => {
  journey.scene.staff.grant({ ID: PARENT, coupon: 'FIRST85' });
  const { caseDetail } = agreedCase();
  const { phone } = await openPayment({ caseDetail });
  await phone.getByRole('button', { name: '首堂85折' }).click();
  await button(phone, '確定').click();
  await phone.getByText('$1465', { exact: true }).waitFor();
  const other = { ...caseDetail, ID: 4001, Price: 100 };
  await phone.evaluate((given) => tevrin.open('StudentAccountDepositPage', { caseDetail: given }), other);
  await phone.getByText('$400', { exact: true }).waitFor();
});

/** Four weekly lessons with a premium tutor, the first in a week or later. */
const premiumBooking = (hoursLater = 0) => {
  Object.assign(journey.scene.as(2001).account.profile, {
    isPremiumTutor: true,
    PremiumTutor: { PriceSetting: { F4: { individual: 250 } } },
  });
  const first = Date.now() + hoursLater * 3_600_000;
  const LessonDateTime = [1, 2, 3, 4].map((week) => ({ Time: first + week * 604_800_000 }));
  return {
    ...{ CaseType: 3, TID: 2001, Subject: ['math'], Level: 'F4', Price: 300, HourPerLesson: 1.5 },
    LessonDateTime,
  };
};

test('a booking whose time another student has taken meanwhile costs nothing', async () => {
  const { phone } = await openPayment({ CaseType: 3, CaseDetail: premiumBooking() });
  const CaseDetail = premiumBooking();
  const Detail = { Action: 'DP', Platform: 'CreditCard', Token: 'tok', Amount: 1800, CaseDetail };
  journey.scene.as(1001).does('wallet/addStudentTransaction', { Detail });
  await button(phone, '轉數快').click();
  await phone.getByText('導師在所選時間已有其他課堂').waitFor();
  expect(journey.scene.as(PARENT).wallet().rows).toEqual([]);
});

test('a booking paid by receipt is asked for once, although its lesson times were chosen anew before the picture was there', async () => {
  const { scene } = journey;
  const { phone } = await openPayment({ CaseType: 3, CaseDetail: premiumBooking() });
  await button(phone, '轉數快').click();
  await phone.route('**/UserBankReceiptUpload*', (upload) => upload.abort(), { times: 1 });
  await pickReceipt(phone);
  await answer(phone, '收據未能上傳', '確認');

  const CaseDetail = premiumBooking(5);
  await openRoute(phone, 'StudentAccountDepositPage', { CaseType: 3, CaseDetail });
  await phone.getByText(/登記了一筆付款（\$1800），尚欠收據.*課堂會按本頁的時間開設/).waitFor();
  await button(phone, '轉數快').click();
  await phone.getByText('只欠收據').waitFor();
  await pickReceipt(phone);
  await answer(phone, '上傳成功', '確認');
  await openRoute(phone, 'StudentAccountDepositPage', { CaseType: 3, CaseDetail });
  await phone.getByText('預約這位導師的付款（$1800）').waitFor();

  const { rows } = scene.as(PARENT).wallet();
  expect(rows).toMatchObject([{ Amount: 1800, Status: 0 }]);
  scene.staff.transaction({ ID: Number(rows[0]?.ID), Status: 1 });
  const [{ Time } = { Time: 0 }] = CaseDetail.LessonDateTime;
  expect(journey.server.world.rooms.at(-1)).toMatchObject({ SID: PARENT, Status: 99, FirstLessonTime: Time });
});

test('a premium renewal offers no method before the balance is known, and is paid by the scholarship though the reply is lost', async () => {
  const { scene } = journey;
  scene.staff.grant({ ID: PARENT, scholarship: 2000 });
  const CaseDetail = premiumBooking();
  const phone = await openPhone();
  scene.next('wallet/getAccountBalance').answer(-1132);
  const { told } = await openPayment({ CaseType: 3, CaseDetail }, phone);
  await button(phone, '重試').waitFor();
  expect(await button(phone, '信用卡').count()).toBe(0);
  await button(phone, '重試').click();

  await phone.getByRole('button', { name: '$2000' }).click();
  await button(phone, '確定').click();
  await button(phone, '確認課堂').click();
  scene.next(DEPOSIT).actThenCut();
  await button(phone, '確定').click();
  await answer(phone, '已以獎學金$1800付款');
  await journey.waitForRoute(phone, OPENER);
  expect(deposits()).toMatchObject([{ Platform: 'Scholarship', Amount: 0, Scholarship: 1800, CaseDetail }]);
  expect(told).toEqual([['Scholarship', undefined]]);
});

test("a course is $100 cheaper by a classmate's number, but not by a late answer about another", async () => {
  const { scene } = journey;
  const Code = 'MATH01A';
  const [classmate, parent] = [scene.as(1101), scene.as(PARENT)];
  for (const student of [classmate, parent]) student.does('case/applyTutorCourse', { Code });
  classmate.does(DEPOSIT, {
    Detail: { Action: 'DP', Platform: 'CreditCard', Token: 't', Code, Amount: 480 },
  });
  const caseDetail = { Code, Price: 480, CaseType: 6, NumOfClass: 2, isEnableReferral: true };
  const { phone, told } = await openPayment({ caseDetail });
  const field = phone.getByPlaceholder('如有，請輸入舊生電話');
  const enter = async (number: string) => {
    await field.fill(number);
    await field.blur();
  };

  const late = scene.next('case/checkLiveCourseReferral').hold();
  await enter(classmate.account.Phone);
  await late.arrived;
  await field.fill('90000000');
  late.release();
  await field.blur();
  await phone.getByRole('img', { name: '未能確認舊生' }).waitFor();
  expect(await phone.getByText('-$100').count()).toBe(0);

  await enter(classmate.account.Phone);
  await phone.getByText('$380', { exact: true }).waitFor();
  await (await typeCard(phone)).click();
  await phone.getByText('已支付$380').waitFor();
  await button(phone, '確定').click();
  await journey.waitForRoute(phone, OPENER);
  expect(told).toEqual([['CreditCard', undefined]]);
  expect(parent.wallet()).toMatchObject({
    balance: 0,
    rows: [{ Amount: 380 }, { Action: 'CM', Amount: 380 }],
  });
});
