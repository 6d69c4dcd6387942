/*
 * Plays the life of a live course from the student's side: ordering, paying, attending, rating and
 * cancelling. The phone works through the pages, while `journey.scene` prepares the server's
 * state, acts for staff and makes single replies fail; the server's own list of registrations then
 * shows what really counted. A failure is queued for the next request to a service, so it has to
 * be set after earlier requests to that service and before the step it is meant for. Tests that
 * need an existing order or money in the wallet arrange it before the phone opens.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { inHongKong } from '@/tools/dates';
import { HOUR } from '@/tools/durations';
import { typeCard } from '../studentwallet/steps';
import { startJourneys } from '../support/journey';
import { linkWith } from '../support/links';
import { button, doubleTap } from '../support/phone';
import { answer, bringApp, drag, openRoute, pickReceipt, row } from '../support/steps';

const journey = startJourneys();
/**
 * Works on the text of the number and wants exactly one decimal: 3.5 passes, while 3, 4 and 3.45
 * don't. A rank in whole stars therefore fails too.
 */
const isBetweenThreeAndFour = (stars: number) => /^3\.\d$/.test(String(stars));
const { openAs, timesAsked } = journey;
/**
 * The student behind `openPhone` and `register`. Both must use the same account, or the phone
 * wouldn't show the orders made on the server.
 */
const PARENT = 1002;
const DETAIL = 'StudentLiveTutorialDetailPageV2';

/**
 * With this entry in storage the order form comes without the survey. The first test stores
 * nothing and has to answer the survey with 朋友介紹.
 */
const openPhone = (path = '') =>
  openAs('STUDENT', PARENT, { path, storage: { LIVE_COURSE_QUESTION: 'course-source' } });
const open = (phone: Page, route: string, CourseCode: string) => openRoute(phone, route, { CourseCode });
/**
 * A function rather than a constant, so that each check reads the list as it stands at that
 * moment.
 */
const registrations = () => journey.server.world.courseRegistrations;
/**
 * Places the order directly on the server, without touching the phone.
 */
const register = (Code: string) => journey.scene.as(PARENT).does('case/applyTutorCourse', { Code });
/**
 * Needed because pages and dialogs share button names such as 確認; the search is limited to the
 * dialog.
 */
const inDialog = (phone: Page, name: string) => button(phone.getByRole('dialog'), name);

test('a guest follows a link, logs in, picks an option, answers the survey, orders printed notes and pays by card', async () => {
  const link = linkWith('type=courseDetail&code=MATH01');
  const phone = await journey.open({ path: `?link=${encodeURIComponent(link)}` });
  await button(phone, '立即報讀').click();
  await inDialog(phone, '立即登入').click();
  await phone.getByLabel('電話號碼或電郵地址').fill(journey.scene.as(PARENT).account.Phone);
  await phone.getByLabel('密碼', { exact: true }).fill('tevrin123');
  await phone.keyboard.press('Enter');
  // The login ends at the chats, not at the course. That is why the link is opened a second time
  // once this text is there.
  await phone.getByText('已結束的對話').waitFor();
  await phone.evaluate((address) => tevrin.openLink(address), link);
  await button(phone, '立即報讀').click();
  await phone.getByRole('radio').first().click();
  await inDialog(phone, '確認').click();
  // The survey's answer leads on to the order form, so the failure of the notes has to be queued
  // before it. Just one reply fails, which lets 重試 succeed.
  journey.scene.next('case/getTutorCourseMaterialDetail').answer(-1132);
  // `times: 1` aborts the first request for the addresses and lets later ones through, so the
  // retry on the address page works.
  await phone.route('**/api/data/sfaddress', (request) => request.abort(), { times: 1 });
  await button(phone, '朋友介紹').click();
  await button(phone.getByRole('alert').filter({ hasText: '未能載入加配筆記' }), '重試').click();
  await phone.getByRole('checkbox', { name: '$12 加配順豐直送筆記' }).click();
  // Ordered on purpose without an address, which the notes need: the form has to ask for it and
  // keep the order back.
  await button(phone, '提交訂單').click();
  await phone.getByText('請輸入順豐直送地址').waitFor();
  await inDialog(phone, '確認').click();
  await row(phone, '筆記直送地址').click();
  await button(phone.getByRole('alert').filter({ hasText: '未能載入全部順豐地址' }), '重試').click();
  await row(phone, '852S').click();
  await phone.getByText('英文', { exact: false }).last().click();
  // Two quick taps must give one order. The check of the registrations below would fail with two
  // entries, because `toMatchObject` compares the length of an array as well.
  await doubleTap(button(phone, '提交訂單'));
  await (await typeCard(phone)).click();
  // The notes are part of the sum: $480 for the course and $12 for the notes make $492.
  await phone.getByText('已支付$492').waitFor();
  await button(phone, '確定').click();

  await button(phone, '已報名').waitFor();
  // The link named MATH01, but the order carries the code of the chosen option, MATH01A.
  // `NotesLang` and `Address` come from the choices made on the form.
  expect(registrations()).toMatchObject([
    {
      Code: 'MATH01A',
      Status: 99,
      NotesLang: 'en',
      Address: expect.stringContaining('852'),
      AdditionItem: [{ Status: 99 }],
    },
  ]);
  // A second course goes straight to the order form, as the survey has been answered.
  await open(phone, DETAIL, 'PHY01');
  await button(phone, '立即報讀').last().click();
  await button(phone, '提交訂單').waitFor();
});

test('an order and a payment whose replies were lost count once, and the early-bird price holds on the detail page', async () => {
  const phone = await openPhone();
  await open(phone, 'StudentLiveTutorialDetailPage', 'ENG01');
  await button(phone, '預先報名').click();
  // The server carries out the order, but its reply gets lost. The phone has to find out by itself
  // that the order stands and go on to the payment.
  journey.scene.next('case/applyTutorCourse').actThenCut();
  await button(phone, '提交訂單').click();
  await journey.waitForRoute(phone, 'StudentAccountDepositPage');
  await button(phone, '返回').last().click();
  await journey.waitForRoute(phone, 'StudentSubjectHome');

  await open(phone, 'StudentLiveTutorialDetailPage', 'ENG01');
  // The button now offers the payment instead of 預先報名, so the order is known here although its
  // reply never came.
  await button(phone, '待繳費').click();
  journey.scene.next('wallet/addStudentTransaction').actThenCut();
  await (await typeCard(phone)).click();
  await phone.getByText('已支付$480').waitFor();
  await button(phone, '確定').click();
  await journey.waitForRoute(phone, 'StudentSubjectHome');
  // One entry at 480 shows that neither lost reply led to a second order, and that the early-bird
  // price was kept.
  expect(registrations()).toMatchObject([{ Code: 'ENG01', Price: 480, Status: 99 }]);
});

test('an order that is only found when it is sent again says that it stands as it was', async () => {
  const phone = await openPhone();
  await open(phone, 'StudentLiveTutorialDetailPage', 'ENG01');
  await button(phone, '預先報名').click();
  // The form has to be there before the failures are queued; otherwise a request made while it
  // loads could use up the reply that is meant for the time after the order.
  await button(phone, '提交訂單').waitFor();
  journey.scene.next('case/applyTutorCourse').actThenCut();
  // Takes away the phone's means of looking up whether the order went through. The student
  // therefore has to send it again, and the second attempt finds the first.
  journey.scene.next('case/getTutorCourseDetail').answer(-1132);
  await button(phone, '提交訂單').click();
  await inDialog(phone, '確認').click();
  await button(phone, '提交訂單').click();
  await phone.getByText('你較早前提交的訂單已經登記').waitFor();
  await inDialog(phone, '確認').click();
  await journey.waitForRoute(phone, 'StudentAccountDepositPage');
  expect(registrations()).toHaveLength(1);
});

test('a free course is ordered once over a broken line, attended, and rated for a coupon', async () => {
  const phone = await openPhone();
  await open(phone, DETAIL, 'FREE01');
  await button(phone, '立即報讀').last().click();
  await button(phone, '提交訂單').waitFor();
  // Both taps fall while there is no line. Once it is back, the order has to go out a single time
  // and still reach the success page.
  await journey.withoutLine(phone, () => doubleTap(button(phone, '提交訂單')));
  await journey.waitForRoute(phone, 'StudentTutorialSuccessPage');
  expect(timesAsked('applyTutorCourse')).toBe(1);
  await button(phone, '確認').click();
  await button(phone, '課堂資料').click();
  await journey.waitForRoute(phone, DETAIL);
  await button(phone, '返回').last().click();
  await row(phone, '怎麼上堂?').click();
  await button(phone, '進教室').click();
  await phone.getByText('未到上堂時間!').waitFor();
  await inDialog(phone, '確認').click();

  // Moves the app's clock two hours ahead, after which the course can be rated. Before that, the
  // classroom refused to open because it was too early.
  await phone.evaluate((time) => tevrin.setClock(time), Date.now() + 2 * HOUR);
  await button(phone, '馬上拎取').click();
  // Nine characters, one short of the ten that the form demands. The next text adds 白 and just
  // reaches the limit.
  await phone.getByRole('textbox').fill('講解得好清楚好易明');
  await inDialog(phone, '確認').click();
  await phone.getByText('請輸入最少10字留言').waitFor();
  await phone.getByRole('textbox').fill('講解得好清楚好易明白');
  // The drag starts at 0.9 of the width and ends at 0.55. The rank sent must be three stars and a
  // fraction, so the rating follows the finger to where it stops.
  await drag(phone.getByRole('dialog').getByRole('radiogroup'), (width) => [0.9 * width, 0.55 * width]);
  await doubleTap(inDialog(phone, '確認'));
  await phone.getByText('已成功拿取現金券').waitFor();
  await inDialog(phone, '確認').click();
  await button(phone, '馬上拎取').waitFor({ state: 'detached' });
  // A single entry, although the button was tapped twice.
  expect(journey.sent('addLiveCourseTutorComment')).toMatchObject([
    { rank: expect.toSatisfy(isBetweenThreeAndFour) },
  ]);
  expect(registrations()).toMatchObject([{ isAddComment: true, ObtainedCoupon: expect.anything() }]);
  await button(phone, '返回').last().click();
  // The arrow leads to the home, which at once opens the feedback form of the ended course.
  await journey.waitForRoute(phone, 'CustomWebPage');
  // The rating also has to be public: the tutor's page shows the text that was accepted, not the
  // one that was too short.
  await openRoute(phone, 'StudentLiveTutorDetailPage', { TID: 2001 });
  await phone.getByRole('tab', { name: '評價' }).click();
  await phone.getByText('講解得好清楚好易明白').waitFor();
});

test('the cart refuses a late payment, and is empty once all is cancelled', async () => {
  // Both orders are made before the phone opens, so the cart starts with two unpaid courses.
  register('MATH01A');
  register('ENG01');
  const phone = await openPhone('?liveCourses');
  await phone.getByText('直播班', { exact: true }).click();
  await phone.getByLabel('有課程待付款').waitFor();
  await button(phone, '待付款課程').click();
  await row(phone, '取消DSE').waitFor();
  // Just the next question for the server's time is answered with a moment five days ahead. The
  // deadline is judged by that time, as the phone's own clock isn't changed here.
  journey.scene.next('wallet/getServerTime').answer(1, { serverTime: Date.now() + 5 * 24 * HOUR });
  await phone
    .getByRole('button', { name: /^DSE 數學/ })
    .last()
    .click();
  await phone.getByText('付款時間已過！').waitFor();
  await inDialog(phone, '確認').click();
  // Hits the first of the two cancellations: the server removes the order but its reply is lost.
  // The cart must still let the student go on to cancel the second.
  journey.scene.next('case/cancelTutorCourse').actThenCut();
  for (const cross of ['取消DSE', '取消英文']) {
    await row(phone, cross).click();
    await inDialog(phone, '確認').click();
  }
  await phone.getByText('未有待繳款的直播課程').waitFor();
  await button(phone, '返回').last().click();
  // The mark on the home has to go as well, not just the rows in the cart.
  await phone.getByLabel('有課程待付款').waitFor({ state: 'detached' });
  expect(registrations()).toEqual([]);
});

test('a receipt keeps the seat under review until staff approve it', async () => {
  register('PHY01');
  const phone = await openPhone();
  await open(phone, 'StudentLiveAppliedDetailPage', 'PHY01');
  await button(phone, '去付款').click();
  await button(phone, '轉數快').click();
  await button(phone, '確定').click();
  await pickReceipt(phone);
  await phone.getByText('上傳成功').waitFor();
  await inDialog(phone, '確認').click();
  await phone.getByText('待批核').waitFor();

  // Uploading the receipt has added a transaction at the end of the server's list. Staff approve
  // that one by its ID.
  const receipt = journey.server.world.transactions.at(-1);
  journey.scene.staff.transaction({ ID: receipt?.ID ?? 0, Status: 1 });
  // The approval happens on the server, behind the phone's back. Leaving the page and returning
  // makes it show the new state.
  await button(phone, '課堂資料').click();
  await button(phone, '返回').last().click();
  await phone.getByText('已付款').waitFor();
  await button(phone, '上課').click();
  await phone.getByRole('radio', { name: '第2堂' }).click();
  await inDialog(phone, '確認').click();
  // The frame is picked by the video in its address, so the test fails if another lesson than the
  // chosen second one is played.
  await phone.frameLocator('iframe[src*="vid=202"]').getByText('播放').click();
  await button(phone, '關閉').click();
  await journey.waitForRoute(phone, 'StudentLiveAppliedDetailPage');
});

test('a course that the wallet covers leads back past the order form', async () => {
  // With 400 in the wallet the order is paid from there, and no card has to be typed in.
  journey.scene.staff.grant({ ID: PARENT, money: 400 });
  const phone = await openPhone();
  await open(phone, DETAIL, 'PHY01');
  await button(phone, '立即報讀').last().click();
  await button(phone, '提交訂單').click();
  await button(phone, '確認課堂').click();
  await button(phone, '確定').click();
  await phone.getByText('付款成功').waitFor();
  await phone.getByRole('dialog').getByRole('button').last().click();
  // Pressed right after the dialog closes: the student must be back on the course page, where the
  // button now reads 已報名, and not on the order form.
  await button(phone, '已報名').last().click();
  await phone.getByText('報名成功！').waitFor();
  expect(registrations()).toMatchObject([{ Code: 'PHY01', Status: 99 }]);
});

test("a student gets from the page of a course that is paid to the lessons, at the times of the student's own option", async () => {
  // The order of the three steps on the server matters: the money comes first, then the
  // registration, then the payment that refers to its code.
  journey.scene.staff.grant({ ID: PARENT, money: 480 });
  register('MATH01B');
  const Detail = { Action: 'DP', Platform: 'Scholarship', Amount: 0, Code: 'MATH01B' };
  journey.scene.as(PARENT).does('wallet/addStudentTransaction', { Detail });
  const phone = await openPhone();
  // Opened by the code of the course, MATH01, while the registration is for its option MATH01B.
  // The page has to find that option by itself.
  await open(phone, DETAIL, 'MATH01');
  await button(phone, '已報名').last().click();
  await button(phone, '確認').click();
  const { CourseStartTime } = journey.server.world.courses.find(({ Code }) => Code === 'MATH01B') ?? {};
  // The expected text is built from the start of MATH01B in Hong Kong time, so the result doesn't
  // depend on the time zone of the machine that runs the test.
  await phone.getByText(inHongKong(CourseStartTime).format('MM月DD日 HH:mm')).waitFor();
  await row(phone, '課堂筆記').waitFor();
});

test('lost replies keep nobody from the class on air, nor from the coupon for its rating', async () => {
  const phone = await openPhone('?liveCourses');
  await phone.getByText('直播班', { exact: true }).click();
  // A tap on the class on air places the order too. Its reply is lost, yet the student must get as
  // far as the classroom, which answers that it is too early.
  journey.scene.next('case/applyTutorCourse').actThenCut();
  await row(phone, '課堂正在直播中').click();
  await phone.getByText('未到上堂時間!').waitFor();
  await inDialog(phone, '確認').click();
  await button(phone, '返回').last().click();

  await phone.evaluate((time) => tevrin.setClock(time), Date.now() + 2 * HOUR);
  await open(phone, 'StudentLiveAppliedDetailPage', 'FREE01');
  await button(phone, '馬上拎取').click();
  await phone.getByRole('textbox').fill('講解得好清楚好易明白');
  // The comment is saved but the phone doesn't learn of it and shows an alert in the dialog.
  // Confirming again has to get past the comment that already exists.
  journey.scene.next('case/addLiveCourseTutorComment').actThenCut();
  await inDialog(phone, '確認').click();
  await phone.getByRole('dialog').getByRole('alert').waitFor();
  // The second attempt loses the reply for the coupon as well. The student must still be told of
  // the coupon, and the server must have noted it on the registration.
  journey.scene.next('account/redeemSpecialCoupon').actThenCut();
  await inDialog(phone, '確認').click();
  await phone.getByText('已成功拿取現金券').waitFor();
  expect(registrations()).toMatchObject([{ Code: 'FREE01', ObtainedCoupon: expect.anything() }]);
});

test('a seat that lapsed while the app was in the back is told on the return', async () => {
  register('PHY01');
  const phone = await openPhone();
  await bringApp(phone, 'back');
  // Puts the deadline of all courses one millisecond into the past while the app is in the back,
  // so the phone can't have seen the seat lapse.
  for (const course of journey.server.world.courses) course.PaymentDeadline = Date.now() - 1;
  // A quarter of an hour passes for the app as well, before it comes to the front.
  await phone.evaluate((time) => tevrin.setClock(time), Date.now() + HOUR / 4);
  await bringApp(phone, 'front');
  await answer(phone, '未有在限期前付款，報名已取消');
  // The seat is gone on the server too; the message isn't just a guess by the phone.
  expect(registrations()).toEqual([]);
});
