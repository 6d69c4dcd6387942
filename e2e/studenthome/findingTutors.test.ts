/*
 * Follows a student from the home to a tutor: the tour for guests, the draw of top tutors, hearts,
 * the online list with its filter, and the booking of premium lessons up to payment. Replies are
 * held, refused or left out through `journey.scene`, which places a tap or a second request at a
 * chosen moment. `sent` then shows what the phones asked for, so a test can tell one request from
 * two even where the screen looks the same.
 */
import type { Page } from 'playwright-core';
import { describe, expect, it } from 'vitest';
import { typeCard } from '../studentwallet/steps';
import { startJourneys } from '../support/journey';
import { button, doubleTap, HOME_NOTICES_UNSEEN, pullDown } from '../support/phone';
import { answer, openRoute, paramsOf } from '../support/steps';
import { tutorsOn } from './steps';

const journey = startJourneys();
const { openAs, sent } = journey;

describe('the home', () => {
  it('shows a new guest the tour once, then tutors and subjects, and asks for a login to post', async () => {
    const phone = await journey.open({ storage: HOME_NOTICES_UNSEEN });
    await journey.waitForRoute(phone, 'StartPage');
    await phone.getByRole('button', { name: /我是學生/ }).click();
    await phone.getByRole('link', { name: '我是訪客' }).click();
    for (const page of [1, 2, 3]) await phone.getByRole('button', { name: `第${page}頁` }).click();
    await expect.poll(() => tutorsOn(phone, '在線導師').count()).toBe(10);
    await expect.poll(() => tutorsOn(phone, '星級導師').count()).toBe(10);
    // Local storage holds strings, hence `'false'` in quotes. This flag records that the tour has
    // been seen.
    expect(await phone.evaluate(() => localStorage.getItem('STUDENT_FIRST_USE_APP'))).toBe('false');

    await button(phone, '數學').click();
    await journey.waitForRoute(phone, 'SearchCase');
    expect(await paramsOf(phone)).toMatchObject({ passSubjectId: 'math' });
    await phone.evaluate(() => tevrin.back());

    await phone.getByRole('tab', { name: '國際試' }).click();
    await button(phone, 'IB').click();
    await phone.getByRole('dialog').getByText('Phy', { exact: true }).click();
    await journey.waitForRoute(phone, 'SearchCase');
    expect(await paramsOf(phone)).toMatchObject({ examType: 'IB' });
    await phone.evaluate(() => tevrin.back());

    await button(phone, '發出補習請求').click();
    await button(phone, '立即登入').click();
    await journey.waitForRoute(phone, 'StudentLoginPage');
    // The login must be asked for before the app tries to fetch earlier cases, which a guest does
    // not have.
    expect(sent('getStudentCaseList')).toEqual([]);

    await phone.getByLabel('電話號碼或電郵地址').fill('61000001');
    await phone.getByLabel('密碼', { exact: true }).fill('tevrin123');
    await phone.keyboard.press('Enter');
    await phone.getByRole('tooltip').getByText('依度輸入推薦碼').waitFor();
    await button(phone, '有可用的優惠券').waitFor();
    await phone.keyboard.press('Escape');
    await button(phone.getByRole('dialog'), '確認').click();
    await journey.waitForRoute(phone, 'StartPage');
  });

  it("draws top tutors from the ranking of the student's last case, also after a failure", async () => {
    // Both refusals are armed before the phone opens, because these calls go out while the home
    // loads.
    journey.scene.next('student/getStudentInfo').answer(-1);
    journey.scene.next('tutor/getTutorListRank').answer(-1);
    const phone = await openAs('STUDENT', 1001, {
      storage: { STUDENT_LEVEL_CASE: 'F2', STUDENT_ADDRESS_INFO: { SID: 1001, Address: ['ho_man_tin'] } },
    });
    await button(phone.getByRole('alert'), '重試').click();
    await tutorsOn(phone, '星級導師').nth(9).waitFor();
    await button(phone, '換一批星級導師').click();
    // One call for tutors follows the retry and one the change of batch, which makes 2.
    await expect.poll(() => sent('getTutorList').length).toBe(2);
    // The stored case decides the ranking: level F2 falls into `f1-f3`, and the address
    // `ho_man_tin` belongs to the district 九龍城. The ranking is asked for twice, once refused and
    // once on retry; a new batch draws from the list already there.
    const wanted = { recordSize: 50, district: '九龍城', Teach_student_level: 'f1-f3' };
    expect(sent('getTutorListRank')).toEqual([wanted, wanted]);
    const drawn = sent('getTutorList').flatMap(({ TID }) => TID);
    // Two batches of ten with 20 different numbers: the second batch repeats no tutor of the
    // first.
    expect(new Set(drawn).size).toBe(20);

    await tutorsOn(phone, '星級導師').first().click();
    await journey.waitForRoute(phone, 'TutorInfo');
    // Index 10 is the first tutor of the second batch, the one on screen after the change.
    expect(await paramsOf(phone)).toMatchObject({ ID: drawn[10], from: 'TopRank' });
  });

  it('keeps a heart through scrolling and a restart, and counts it once', async () => {
    const phone = await openAs('STUDENT', 1001);
    const hearts = phone.getByRole('checkbox', { name: '收藏導師' });
    const favourite = phone.getByRole('checkbox', { name: '收藏導師', checked: true });
    await button(phone, '數學').click();
    await hearts.first().click();
    await favourite.waitFor();
    // Scrolling to the end and back may rebuild the card, so the heart has to come from kept state
    // and not from the card.
    await hearts.last().scrollIntoViewIfNeeded();
    await favourite.scrollIntoViewIfNeeded();

    await phone.reload();
    await button(phone, '數學').click();
    await favourite.waitFor();
    // A list of one entry matches only a list of the same length, so the restart must not have
    // counted the heart again.
    expect(sent('addTutorMultipleNumbers')).toMatchObject([{ Type: 'TotalFavourite', SID: 1001 }]);
  });

  it('offers earlier cases once for two taps, and a new one when they can not be had', async () => {
    const phone = await openAs('STUDENT', 1001);
    await tutorsOn(phone, '星級導師').first().waitFor();
    // A `recordSize` of 4 singles out the requests of this button among those to the same call.
    const earlierCases = () => sent('getStudentCaseList').filter(({ recordSize }) => recordSize === 4);
    // While the reply is held, both taps fall before the phone knows of any earlier cases. Waiting
    // for the tutors first lets the home settle, so that the hold catches the right request.
    const reply = journey.scene.next('case/getStudentCaseList').hold();
    await doubleTap(button(phone, '發出補習請求'));
    await reply.arrived;
    reply.release();
    await journey.waitForRoute(phone, 'PreviousRequestList');
    expect(earlierCases()).toHaveLength(1);

    await phone.evaluate(() => tevrin.back());
    // Without the earlier cases the student must still be able to post, so the app goes straight
    // to a new one.
    journey.scene.next('case/getStudentCaseList').answer(-1);
    await button(phone, '發出補習請求').click();
    await journey.waitForRoute(phone, 'CreateCaseV2');
  });
});

describe('the online list', () => {
  it('pages, and shows only the districts chosen while a page was still on its way', async () => {
    const phone = await openAs('STUDENT', 1001);
    await tutorsOn(phone, '在線導師').first().waitFor();
    await button(phone, '更多在線導師').click();
    await journey.waitForRoute(phone, 'StudentSpeedDatingHomePage');
    // The wheel acts where the pointer is, so the pointer is put over the list first.
    await tutorsOn(phone).nth(5).hover();

    const secondPage = journey.scene.next('tutor/getOnlinerTutorList').hold();
    // `attached` is enough, as the twentieth tutor may lie below the visible part.
    await tutorsOn(phone).nth(19).waitFor({ state: 'attached' });
    await phone.mouse.wheel(0, 3000);
    await secondPage.arrived;
    expect(sent('getOnlinerTutorList').at(-1)).toMatchObject({ skip: 20, recordSize: 10 });

    await button(phone, '篩選條件').click();
    for (const name of ['灣仔', '觀塘']) await phone.getByRole('checkbox', { name }).click();
    await button(phone, '確定').click();
    // The new filter must start from the beginning while the old page is still held. Only then is
    // that page released, so its reply arrives last and must not be mixed into the filtered list.
    await expect.poll(() => sent('getOnlinerTutorList').at(-1)?.skip).toBe(0);
    const filtered = sent('getOnlinerTutorList').at(-1);
    expect(filtered?.Expected_teach_area).toEqual(expect.arrayContaining(['wan_chai', 'kwun_tong']));
    secondPage.release();

    // Asks the server the same question directly, as the same student. The cards must equal this
    // answer in number; tutors from the outdated page would make them more.
    const { resMsg } = journey.scene.as(1001).ask('tutor/getOnlinerTutorList', { ...filtered });
    await tutorsOn(phone).first().click({ trial: true });
    expect(resMsg).toHaveLength(await tutorsOn(phone).count());

    // This request gets no answer, and pulling the list down must fetch it anew instead of waiting
    // on the silent one.
    journey.scene.next('tutor/getOnlinerTutorList').silence();
    await button(phone, '篩選條件').click();
    await button(phone, '確定').click();
    await pullDown(phone, phone.getByRole('progressbar').last());
    await tutorsOn(phone).nth(9).waitFor();
  });
});

it('a tap on a tutor counts although the picture turns out to be missing during it', async () => {
  const phone = await openAs('STUDENT', 1001);
  let answerPictures = () => {};
  // The function given to a promise runs at once, so `answerPictures` is already the real resolver
  // before any picture is requested. Until it is called, the picture requests stay open.
  const answered = new Promise<void>((resolve) => {
    answerPictures = resolve;
  });
  await phone.route(/UserIconGet/, (picture) => answered.then(() => picture.abort()));
  await openRoute(phone, 'StudentSpeedDatingHomePage');
  const tutor = tutorsOn(phone).first();
  await tutor.locator('img').waitFor();
  await tutor.hover({ position: { x: 44, y: 50 } });
  // Press and release are separated so that the picture disappears in between. The browser sends a
  // click to the nearest common ancestor of the two elements touched, so the card has to stay in
  // place when its image goes.
  await phone.mouse.down();
  answerPictures();
  await tutor.locator('img').waitFor({ state: 'detached' });
  await phone.mouse.up();
  await journey.waitForRoute(phone, 'TutorInfo');
});

describe('a premium booking', () => {
  it('offers nothing until the taken lessons are known, and hands four lessons to the payment', async () => {
    // Without the taken lessons the phone cannot tell which times are free, so it must show 重試 and
    // no times at all.
    journey.scene.next('case/getTutorMatchedLessonStartEndTime').answer(-1);
    const phone = await openAs('STUDENT', 1001);
    await journey.waitForRoute(phone, 'StudentSubjectHome');
    await phone.evaluate(() =>
      tevrin.open('StudentPremiumTutorDateSelectionV2', {
        TID: 2101,
        Price: 300,
        HourPerLesson: 1,
        NumOfClass: 4,
        tutorInfo: { AvailableTimeSlot: { 6: [[900, 1300]] } },
      }),
    );
    await button(phone, '重試').waitFor();
    expect(await phone.getByRole('checkbox').count()).toBe(0);
    await button(phone, '重試').click();
    await button(phone, '下一週').click();
    // Asking for an enabled box makes the tap wait until the time can really be chosen.
    const choose = (name: string) => phone.getByRole('checkbox', { name, disabled: false }).click();
    // Three times for four lessons: 下一步 must refuse until the fourth is chosen in a later week.
    for (const time of ['09:00', '10:00', '11:00']) await choose(time);
    await button(phone, '下一步').click();
    await phone.getByText('請設定首4堂時間!').waitFor();
    await button(phone, '確認').click();
    await button(phone, '下一週').click();
    await choose('09:30');
    await button(phone, '下一步').click();
    await journey.waitForRoute(phone, 'StudentAccountDepositPage');
    // An empty object matches whatever a lesson contains, but the list must have the same length:
    // 3 + 1 = 4 lessons.
    expect(await paramsOf(phone)).toMatchObject({
      isMatchedBefore: true,
      CaseDetail: { TID: 2101, isFirstMatched: true, LessonDateTime: [{}, {}, {}, {}] },
    });

    await openRoute(phone, 'StudentPremiumTutorSuccess');
    await button(phone, '看看我的課堂').click();
    await journey.waitForRoute(phone, 'ChatRoomHistory');
    await phone.getByRole('tab', { name: '主頁' }).click();
    await journey.waitForRoute(phone, 'StudentSubjectHome');
  });

  // Leads the phone from the choice of 09:00 to the payment, with the card typed in but not yet
  // submitted. It hands back the pay button, so the caller decides what happens before the tap.
  // The tutor's profile is changed first, because the booking page depends on it.
  const chooseTrialLesson = async (phone: Page) => {
    const PremiumTutor = { PriceSetting: { F4: { individual: 250 } } };
    Object.assign(journey.scene.as(2101).account.profile, { isPremiumTutor: true, PremiumTutor });
    await openRoute(phone, 'StudentPremiumTutorDateSelectionV2', {
      ...{ TID: 2101, Level: 'F4', Price: 300, HourPerLesson: 1, NumOfClass: 1, lessonType: 'trial' },
      tutorInfo: { AvailableTimeSlot: { 6: [[900, 1300]] } },
    });
    await button(phone, '下一週').click();
    await phone.getByRole('checkbox', { name: '09:00', disabled: false }).click();
    await button(phone, '下一步').click();
    return typeCard(phone);
  };

  it('that is paid for is no longer offered', async () => {
    const phone = await openAs('STUDENT', 1002);
    const payButton = await chooseTrialLesson(phone);
    await payButton.click();
    await answer(phone, '已支付$120');
    await journey.waitForRoute(phone, 'StudentPremiumTutorDateSelectionV2');
    // Polled because the page has to learn of the new lesson before it can withdraw the time.
    await expect.poll(() => phone.getByRole('checkbox', { name: '09:00', disabled: false }).count()).toBe(0);
  });

  it('that another family was quicker to pay for must be chosen anew', async () => {
    const { scene } = journey;
    const phone = await openAs('STUDENT', 1002);
    const payButton = await chooseTrialLesson(phone);
    // The rival payment reuses the details this phone is about to send, so that both families want
    // the same tutor at the same time.
    const { CaseDetail } = Object(await paramsOf(phone));
    const Detail = { Action: 'DP', Platform: 'CreditCard', Token: 'tok', Amount: 120, CaseDetail };
    // Paid directly on the server, after the choice on the phone and before its tap on the pay
    // button, which is the gap this test is about.
    scene.as(1101).does('wallet/addStudentTransaction', { Detail });
    await payButton.click();
    await answer(phone, '付款未能完成');
    await journey.waitForRoute(phone, 'StudentPremiumTutorDateSelectionV2');
    await expect.poll(() => phone.getByRole('checkbox', { checked: true }).count()).toBe(0);
    // No rows in the wallet means that the slower family was not charged for the lost lesson.
    expect(scene.as(1002).wallet().rows).toEqual([]);
  });
});
