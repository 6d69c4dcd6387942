/*
 * Plays a parent's journeys through StudentAccountDepositPage, paying by card, receipt, web or
 * scholarship, with lost replies, failed uploads, coupons and a referral on the way. agreedCase
 * sets up a bill on the local server, and openPayment opens the page and gathers in `told` what it
 * reports to its opener. The assertions then compare this with the requests that the server
 * received and with its wallet and case records. A reply is scripted with scene.next before the
 * step that sends the request. The server is new for each journey, so records and counts start
 * afresh.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { startJourneys } from '../support/journey';
import { passUntil } from '../support/passUntil';
import { button, doubleTap } from '../support/phone';
import { answer, openRoute, pickReceipt, tap } from '../support/steps';
import { premiumBooking, typeCard } from './steps';

const journey = startJourneys();
/**
 * These two refer to `journey` by name and not through `this`, so they can be taken out here.
 * `scene` and `server` can't: they are getters over a server that starts before each test, so they
 * have to be read inside a test or a function that it calls.
 */
const { openAs, sent } = journey;
const DEPOSIT = 'wallet/addStudentTransaction';
const PARENT = 1002;

/**
 * The route under the payment page. Being back on it shows that the payment page has closed.
 */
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
  // A phone can be handed in when a reply must be scripted after the loads of the account tab, but
  // before the payment page asks for anything.
  const phone = openedPhone ?? (await openPhone());
  const told: unknown[] = [];
  // Playwright refuses to expose one name twice on the same page, so openPayment can run once per
  // phone.
  await phone.exposeFunction('tellOpener', (...outcome: unknown[]) => told.push(outcome));
  // Arguments of evaluate are serialised and can't carry a function. So the callback is looked up
  // by its name inside the phone's page.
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
  // The bill is 2 x 3 x $300 = $1800. The wallet covers $200 of it, which leaves the $1600 that
  // the tests expect.
  scene.staff.grant({ ID: PARENT, money: 200 });
  // The rest pattern makes a new object, so caseDetail.Status stays as it was at the agreement.
  // Tests call room.record() again to see the current one.
  const { messages: _messages, boxes: _boxes, ...caseDetail } = room.record();
  return { room, caseDetail };
};

/**
 * Lists what was asked and not what succeeded: a deposit whose reply was cut is in it as well.
 */
const deposits = () => sent('addStudentTransaction').map(({ Detail }) => Detail);

test('a parent pays by card once, whatever is tapped meanwhile, and the opener hears of it', async () => {
  const { room, caseDetail } = agreedCase();
  const { phone, told } = await openPayment({ caseDetail });
  await phone.getByText('$1600', { exact: true }).waitFor();
  // Holding the reply keeps the payment under way while the second tap and Escape come in. Waiting
  // for `arrived` makes sure that the request is at the server before Escape is pressed.
  const reply = journey.scene.next(DEPOSIT).hold();
  await doubleTap(await typeCard(phone));
  await reply.arrived;
  await phone.keyboard.press('Escape');
  reply.release();

  await phone.getByText('已支付$1600').waitFor();
  // A click goes to the middle of an element by default; the corner keeps it clear of the dialog.
  // The tap must neither close the result nor tell the opener, which hears of the payment after
  // the Escape below.
  await phone
    .getByTestId('backdrop')
    .last()
    .click({ position: { x: 5, y: 5 } });
  expect(told).toEqual([]);
  await phone.keyboard.press('Escape');
  await journey.waitForRoute(phone, OPENER);
  expect(told).toEqual([['CreditCard', 36]]);
  expect(deposits()).toMatchObject([{ Platform: 'CreditCard', Amount: 1600, Token: expect.any(String) }]);
  // Searches all requests and not just the deposit: the card's number must not reach this server,
  // which gets a token instead.
  expect(JSON.stringify(journey.server.world.received)).not.toContain('4242424242424242');
  expect(room.record().Status).toBe(99);
});

test('a card confirmed while the line is down is charged once when it returns, and the chatroom is matched', async () => {
  const { room } = agreedCase();
  const phone = await openPhone();
  await openRoute(phone, 'StudentChatRoomPage', { caseId: 3002, TID: 2001 });
  await button(phone, '繳交學費').click();
  const payButton = await typeCard(phone);
  // The button is tapped without a line, and the line comes back after one vain attempt to
  // reconnect. The payment has to wait for it and go out once.
  await journey.withoutLine(phone, () => payButton.click());
  await phone.getByText('已支付$1600').waitFor();
  await button(phone, '確定').click();
  await journey.waitForRoute(phone, 'StudentChatRoomPage');
  await button(phone, '繳交學費').waitFor({ state: 'detached' });
  expect([deposits().length, room.record().Status]).toEqual([1, 99]);
});

test('when nothing tells what became of a card payment, the parent is sent to its records, without those of another case', async () => {
  // A second case of the same parent, whose payment of $750 must not appear among the records
  // shown for this one.
  journey.scene.roomAt('matched', { SID: PARENT });
  const { phone, told } = await openPayment({ caseDetail: agreedCase().caseDetail });
  const payButton = await typeCard(phone);
  // The server books the payment but its reply is lost, and the look at the case fails too. So the
  // page can't learn the outcome, and must neither pay again nor report success.
  journey.scene.next(DEPOSIT).actThenCut();
  journey.scene.next('case/getMatchCase').answer(-1);
  await payButton.click();
  await button(phone, '查看交易記錄').click();
  await phone.getByText('-1800.00').waitFor();
  await phone.getByText('每小時$300 x 每堂3小時 x 2堂').waitFor();
  expect(await phone.getByText('-750.00').count()).toBe(0);
  await button(phone, '返回').last().click();
  await journey.waitForRoute(phone, OPENER);
  expect([deposits().length, told]).toEqual([1, []]);
});

test('a receipt whose upload fails goes to the same record at the next try, and to a new one at the next visit', async () => {
  const { room, caseDetail } = agreedCase();
  const { phone, told } = await openPayment({ caseDetail });
  const failToUpload = async () => {
    // `times: 1` lets this handler abort a single upload, so it is registered anew for each
    // failure.
    await phone.route('**/UserBankReceiptUpload*', (upload) => upload.abort(), { times: 1 });
    await pickReceipt(phone);
    await answer(phone, '收據未能上傳', '確認');
  };
  await tap(phone, '轉數快', '確定');
  await failToUpload();
  await failToUpload();
  // Two failed uploads share one deposit record. The wallet's $200 is not held as long as no
  // receipt has arrived.
  expect([deposits().length, told, room.student.wallet().held]).toEqual([1, [], 0]);

  // The way back leads through a tunnel that is longer than the page can wait.
  await phone.clock.install();
  // The clock is installed before the line goes down, so that the test can move time on until the
  // page gives up its request. Lines are allowed again only after that, or the page would get its
  // answer in time.
  await journey.takeLineDown(phone);
  await button(phone, '返回').last().click();
  await journey.waitForRoute(phone, 'StudentAccountDepositPage');
  await passUntil(phone, async () => !(await phone.evaluate(() => tevrin.isAsking())));
  journey.allowLines();
  await journey.passUntilNewLine(phone);
  await phone.getByText('你較早前有一筆付款（$1600）仍待核對').waitFor();
  await tap(phone, '轉數快', '確定');
  // This deposit is lost before it is booked. The next receipt asks again, so the visit ends with
  // one new record, and both visits together with two.
  journey.scene.next(DEPOSIT).cut();
  await pickReceipt(phone);
  await answer(phone, '未能登記這筆款項', '確認');
  await pickReceipt(phone);
  await answer(phone, '上傳成功', '確認');
  await expect.poll(() => told).toEqual([['FPS']]);
  const [first, second, ...others] = room.student.wallet().rows.filter(({ Platform }) => Platform === 'FPS');
  expect([first?.Amount, second?.Amount, others]).toEqual([1600, 1600, []]);
  const receipts = [...journey.server.world.files.keys()].filter((name) => name.startsWith('receipts/'));
  // The receipt belongs to the record of the second visit; the first record stays without one.
  expect(receipts).toEqual([`receipts/${second?.ID}/photo.png`]);
  expect(room.student.wallet().held).toBe(200);
});

test.each(['paid by card', 'over'])(
  'no payee is shown for lessons that are %s meanwhile, and a failed look lets the parent go on',
  async (what) => {
    const { room, caseDetail } = agreedCase();
    const { phone, told } = await openPayment({ caseDetail });
    // The page looks up the case before it shows the payee. This first look fails, and the parent
    // still gets to the upload.
    journey.scene.next('case/getMatchCase').answer(-1132);
    await tap(phone, '轉數快', '確定');
    await button(phone, '上傳收據').waitFor();
    await button(phone, '返回').last().click();
    await journey.waitForRoute(phone, 'StudentAccountDepositPage');
    if (what === 'over') journey.scene.staff.age({ CID: 3002, hours: 26 });
    else room.student.pays();
    await tap(phone, '轉數快', '確定');
    await answer(phone, '此補習現時毋須付款');
    await journey.waitForRoute(phone, OPENER);
    // The payment by room.student.pays() is not counted here: the list holds what the phone asked
    // for.
    expect([told, deposits().length]).toEqual([[], 0]);
  },
);

test('whoever has sent a receipt reads so before paying again', async () => {
  const { room, caseDetail } = agreedCase();
  room.student.pays({ Platform: 'FPS' });
  const { phone } = await openPayment({ caseDetail });
  await phone.getByText('你較早前有一筆付款（$1600）仍待核對').waitFor();
});

test('a parent enters a coupon and pays the rest on the web; a refused or cancelled attempt pays nothing', async () => {
  const { room, caseDetail } = agreedCase();
  const { phone, told } = await openPayment({ caseDetail });
  const isInSight = async (card: string) => {
    // A card that isn't there has no box. The defaults then give a middle of 0, which counts as
    // out of sight. A card counts as in sight if its middle lies between 0 and 375.
    const { x = 0, width = 0 } = (await phone.getByRole('button', { name: card }).boundingBox()) ?? {};
    const middle = x + width / 2;
    return middle > 0 && middle < 375;
  };
  const enter = async (code: string) => {
    await phone.getByPlaceholder('輸入優惠碼').fill(code);
    await button(phone, '領取').click();
  };
  await button(phone, '輸入優惠碼').click();
  await enter('WRONG');
  await button(phone, '確認').click();
  await enter('WELCOME50');
  await button(phone, '前往查看').waitFor();
  await button(phone, '返回').last().click();
  // A newly added coupon has to be scrolled into view, not merely be in the list.
  await expect.poll(() => isInSight('$50')).toBe(true);
  await button(phone, '輸入優惠碼').click();
  await enter('FIRST85');
  await button(phone, '前往查看').click();
  await button(phone, '確定').click();
  await expect.poll(() => isInSight('首堂85折')).toBe(true);
  await phone.getByRole('button', { name: '首堂85折' }).click();
  await button(phone, '確定').click();
  // The coupon takes 15% off the first lesson: 0.15 x $900 = $135. With the $200 of the wallet,
  // $1800 - $135 - $200 = $1465 is left.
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
  // This refusal comes before there is anything to pay on the web, so no frame may open.
  journey.scene.next(DEPOSIT).answer(-1806);
  await begin();
  await dismissFailure();
  expect(await phone.locator('iframe').count()).toBe(0);
  await begin();
  await tapOnWeb('取消');
  await dismissFailure();
  await begin();
  await web.getByText('HK$1465').waitFor();
  // Scripted once the frame is open, so that the lost reply is the one to the check after paying.
  // The page has to find out the success all the same.
  journey.scene.next('wallet/checkInstantPayment').actThenCut();
  await tapOnWeb('付款');
  await phone.getByText('已支付$1465').waitFor();
  await button(phone, '確定').click();

  await journey.waitForRoute(phone, OPENER);
  expect(told).toEqual([['AliPayBusiness', 0]]);
  expect(room.student.account.Coupon).toMatchObject([
    { Code: 'WELCOME50', Status: 0 },
    { Code: 'FIRST85', Status: 1 },
  ]);
  expect([room.record().Status, room.student.wallet().balance]).toEqual([99, 0]);
  const attempts = room.student.wallet().rows.filter(({ Platform }) => Platform === 'AliPayBusiness');
  // Three attempts leave two rows: the refused one has none, the cancelled one has 101, and the
  // paid one has 1.
  expect(attempts.map(({ Status }) => Status)).toEqual([101, 1]);
});

test('a payment on the web whose app the phone has closed is checked at each start, and told once its money has come', async () => {
  const { room, caseDetail } = agreedCase();
  const { phone } = await openPayment({ caseDetail });
  await tap(phone, '支付寶', '確定');
  await phone.frameLocator('iframe').getByText('HK$1600').waitFor();
  const checks = () => sent('checkInstantPayment').length;
  await phone.reload();
  await expect.poll(checks).toBe(1);
  await journey.waitForRoute(phone, OPENER);
  // Without this wait, the absence of a dialog could just mean that the check isn't answered yet.
  await journey.untilAnswered(phone);
  expect(await phone.getByRole('dialog').count()).toBe(0);

  // The newest row is the payment begun above. With Status 1 its money has come, so the next start
  // tells the parent.
  journey.scene.staff.transaction({ ID: Number(room.student.wallet().rows.at(-1)?.ID), Status: 1 });
  await phone.reload();
  await answer(phone, '已支付$1600', '確認');
  await phone.reload();
  await journey.waitForRoute(phone, OPENER);
  await journey.untilAnswered(phone);
  // Two checks for three starts: a payment that has been told is not checked again.
  expect(checks()).toBe(2);
});

test('a payment page that is handed another bill keeps no discount of the first', async () => {
  journey.scene.staff.grant({ ID: PARENT, coupon: 'FIRST85' });
  const { caseDetail } = agreedCase();
  const { phone } = await openPayment({ caseDetail });
  await phone.getByRole('button', { name: '首堂85折' }).click();
  await button(phone, '確定').click();
  await phone.getByText('$1465', { exact: true }).waitFor();
  const other = { ...caseDetail, ID: 4001, Price: 100 };
  // Opened directly, since openPayment would expose its callback a second time on this phone.
  await phone.evaluate((given) => tevrin.open('StudentAccountDepositPage', { caseDetail: given }), other);
  // The second bill is 2 x 3 x $100 = $600, less $200 from the wallet. A discount left over from
  // the first would take off 15% of $300 as well and show $355.
  await phone.getByText('$400', { exact: true }).waitFor();
});

test('a premium renewal offers no method before the balance is known, and is paid by the whole scholarship', async () => {
  const { scene } = journey;
  scene.staff.grant({ ID: PARENT, scholarship: 2000 });
  const CaseDetail = premiumBooking(journey);
  const phone = await openPhone();
  // Scripted after openPhone has waited for its loads. Otherwise the account tab could use up this
  // failure, and the payment page would get a balance.
  scene.next('wallet/getAccountBalance').answer(-1132);
  const { told } = await openPayment({ CaseType: 3, CaseDetail }, phone);
  await button(phone, '重試').waitFor();
  expect(await button(phone, '信用卡').count()).toBe(0);
  await button(phone, '重試').click();

  await phone.getByRole('button', { name: '$2000' }).click();
  await button(phone, '確定').click();
  await button(phone, '確認課堂').click();
  await button(phone, '確定').click();
  await answer(phone, '已以$1800付款');
  await journey.waitForRoute(phone, OPENER);
  // The bill is 4 x 1.5 x $300 = $1800. The scholarship is sent whole, as 2000, and the amount to
  // pay stops at 0 instead of falling to -200.
  expect(deposits()).toMatchObject([{ Platform: 'Scholarship', Amount: 0, Scholarship: 2000, CaseDetail }]);
  expect(told).toEqual([['Scholarship', undefined]]);
});

test("a course is $100 cheaper by a classmate's number, also if it is paid later, but not by a late answer about another", async () => {
  const { scene } = journey;
  const Code = 'MATH01A';
  const [classmate, parent] = [scene.as(1101), scene.as(PARENT)];
  for (const student of [classmate, parent]) student.does('case/applyTutorCourse', { Code });
  // The classmate pays the full $480 for the same course, without a phone.
  classmate.does(DEPOSIT, {
    Detail: { Action: 'DP', Platform: 'CreditCard', Token: 't', Code, Amount: 480 },
  });
  const phone = await openPhone();
  await openRoute(phone, 'StudentLiveTutorialDetailPageV2', { CourseCode: Code });
  await button(phone, '待繳費').last().click();
  const field = phone.getByPlaceholder('如有，請輸入舊生電話');
  const enter = async (number: string) => {
    await field.fill(number);
    await field.blur();
  };

  // The answer about the classmate's number is held until the field has another number. When it
  // arrives late, it must not give that other number the discount.
  const late = scene.next('case/checkLiveCourseReferral').hold();
  await enter(classmate.account.Phone);
  await late.arrived;
  await field.fill('90000000');
  late.release();
  await field.blur();
  // Waits for the verdict on the second number, so that the count below isn't taken too early.
  await phone.getByRole('img', { name: '未能確認舊生' }).waitFor();
  expect(await phone.getByText('-$100').count()).toBe(0);

  // The number is also accepted with a country code and a space. The price falls from $480 to
  // $380.
  await enter(`+852 ${classmate.account.Phone}`);
  await phone.getByText('$380', { exact: true }).waitFor();
  await (await typeCard(phone)).click();
  await phone.getByText('已支付$380').waitFor();
  await button(phone, '確定').click();
  await journey.waitForRoute(phone, 'StudentSubjectHome');
  expect(parent.wallet()).toMatchObject({
    balance: 0,
    rows: [{ Amount: 380 }, { Action: 'CR', Amount: 380 }],
  });
});
