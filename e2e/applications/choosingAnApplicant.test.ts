/*
 * Follows a student from the list of requests through the applicants to a chatroom, a cancelled
 * request or a rating. The scene acts for the tutors, the staff and the student's other doings
 * directly on the server, while the phone shows what the app makes of it. Most of the tests change
 * the server while a page is open or a reply is under way, then check both the page and the
 * requests sent. Prepared answers refuse a request, hold its reply, or carry it out and cut the
 * line so that the reply is lost.
 */
import type { Page } from 'playwright-core';
import { describe, expect, it } from 'vitest';
import { ApplicationType, CaseStatus } from '@/net/records';
import { startJourneys } from '../support/journey';
import { button, doubleTap } from '../support/phone';
import { bringApp, openRoute, paramsOf, tab } from '../support/steps';
import { readToast, takeToasts } from '../support/toasts';
import { buttonWith, openOnOwnTab } from './steps';

const journey = startJourneys();
const { sent } = journey;

const openCases = (ID = 1001, stored?: object) => openOnOwnTab(journey, 'STUDENT', ID, stored);

/**
 * A request is found by its number in square brackets, as its button shows it.
 */
const request = (phone: Page, CID: number) => buttonWith(phone, `[${CID}]`);

describe('a student', () => {
  it('filters the applicants, picks one, and finds the request as a group', async () => {
    const { scene } = journey;
    const CID = scene.post({}, 1002);
    scene.room(3002).student.reads();
    const phone = await openCases(1002);
    // This text must be there before anybody applies, so that its disappearance below can be put
    // down to the two applications.
    const matching = request(phone, CID).getByText('配對中');
    await matching.waitFor();
    for (const TID of [2001, 2005]) scene.apply(CID, TID);
    await matching.waitFor({ state: 'detached' });
    const badge = phone.getByRole('tab', { name: /我的個案/ }).getByText('新申請');
    await badge.waitFor();
    await request(phone, CID).click();
    await buttonWith(phone, 'Mr Cheung').waitFor();

    await button(phone, '篩選及排序').click();
    await phone.getByRole('radio', { name: '女' }).click();
    await button(phone, '確認').click();
    // A trial click waits until the button could be pressed but doesn't press it. That gives the
    // filter time to take effect before the buttons are counted.
    await buttonWith(phone, '查看檔案').filter({ hasText: 'Miss Wong' }).click({ trial: true });
    expect(await buttonWith(phone, '查看檔案').count()).toBe(1);
    await buttonWith(phone, '查看檔案').click();
    await button(phone, '聯絡導師').click();
    await journey.waitForRoute(phone, 'Chatroom');
    await button(phone, 'Miss Wong的導師資料').click();
    await journey.waitForRoute(phone, 'TutorInfo');
    await button(phone, '返回').click();
    await journey.waitForRoute(phone, 'Chatroom');
    await button(phone, '返回').click();

    await request(phone, CID).getByText('按這選擇其他導師').waitFor();
    // The entries keep the order in which the tutors applied. Only the chosen one has changed its
    // Type; the other still has 1 and can be chosen later.
    expect(scene.case(CID).TutorIDList).toMatchObject([
      { TID: 2001, Type: 99 },
      { TID: 2005, Type: 1 },
    ]);
    await badge.waitFor({ state: 'detached' });
    // The badge goes away because the app reports to the server that the applicants were seen, not
    // merely because the page was opened.
    expect(sent('updateApplyLastSeen')).toContainEqual(expect.objectContaining({ CaseID: CID }));
  });

  it.each(['StudentCaseApplications', 'StudentCaseApplicationsV2'])(
    'can choose no applicant of a request that is matched or has ended: %s',
    async (route) => {
      const { scene } = journey;
      const { ids } = scene.roomAt('accepted', { SID: 1103, TID: 2005 });
      const ended = scene.post({}, 1103);
      for (const CID of [ids.CID, ended]) scene.apply(CID, 2001);
      // The ended request is marked as seen, so the badge awaited below can only come from the
      // other one.
      scene.as(1103).does('case/updateApplyLastSeen', { CaseID: ended });
      const phone = await openCases(1103);
      await request(phone, ids.CID).getByText('按這選擇其他導師').waitFor();
      const badge = tab(phone, '我的個案').getByText('新申請');
      await badge.waitFor();
      scene.room(ids.CID, 2005).student.pays();
      // Leaving the tab and returning gives the list a reason to load again after the payment.
      for (const name of ['帳戶', '我的個案']) await tab(phone, name).click();
      await badge.waitFor({ state: 'detached' });
      await expect.poll(() => request(phone, ids.CID).innerText()).not.toContain('按這選擇其他導師');

      scene.as(1103).does('case/studentDeleteCase', { CID: ended });
      await openRoute(phone, route, { caseId: ended });
      await phone.getByText('這個補習請求已結束').waitFor();
      // The page of an ended request can still be read, but it offers neither to cancel nor, on
      // the tutor's page below, to contact anybody.
      expect(await button(phone, '取消請求').count()).toBe(0);
      await buttonWith(phone, 'Miss Wong').first().click();
      await phone.getByText('導師簡介').waitFor();
      expect(await button(phone, '聯絡導師').count()).toBe(0);
    },
  );

  it('finds whatever the badge tells of, and hears no more of it then', async () => {
    const { scene } = journey;
    const { tutor, ids } = scene.roomAt('talking', { SID: 1103, TID: 2005 });
    // A second tutor in the same request: the CID is taken over from the first room, so both
    // conversations belong to one case.
    scene.roomAt('talking', { CID: ids.CID, SID: 1103, TID: 2001 });
    const phone = await openCases(1103);
    tutor.says('今日可以上堂嗎？');
    await request(phone, ids.CID).getByRole('img', { name: '有未讀訊息' }).waitFor();
    await buttonWith(phone, 'Mr Cheung').click();
    await button(phone, '返回').click();

    const badge = tab(phone, '我的個案').getByText('新申請');
    scene.apply(ids.CID, 2102);
    await badge.waitFor();
    // The student's choice is made on the server, not on this phone, so the app learns of it only
    // when it loads its list again.
    scene.pick(ids.CID, 2102);
    await tab(phone, '主頁').click();
    await tab(phone, '我的個案').click();
    await buttonWith(phone, scene.as(2102).account.Nickname).click();
    await button(phone, '返回').click();
    await badge.waitFor({ state: 'detached' });

    scene.apply(ids.CID, 2103);
    await badge.waitFor();
    // The applicant behind the badge withdraws. With nobody left to find, the badge must go
    // although the student never opened the request.
    scene.as(2103).does('case/tutorReply', { CID: ids.CID, Type: ApplicationType.refusedByTutor });
    // Sending the app to the background and back makes it ask again without a change of page.
    for (const place of ['back', 'front'] as const) await bringApp(phone, place);
    await badge.waitFor({ state: 'detached' });
  });

  it('sees on the open page that a request is matched, and hears why a tutor can no longer be chosen', async () => {
    const { scene } = journey;
    const { ids, student } = scene.roomAt('accepted', { SID: 1103, TID: 2005 });
    const ended = scene.post({}, 1103);
    for (const CID of [ids.CID, ended]) scene.apply(CID, 2001);
    const phone = await openCases(1103);
    await openRoute(phone, 'StudentCaseApplications', { caseId: ids.CID });
    const applicant = buttonWith(phone, 'Miss Wong').first();
    await applicant.waitFor();
    // A payment by FPS first becomes a transaction whose number pays returns. The staff then sets
    // its status, and only that matches the request. The applicant must vanish from the page that
    // is already open.
    scene.staff.transaction({ ID: student.pays({ Platform: 'FPS' }), Status: 1 });
    await applicant.waitFor({ state: 'detached' });

    await openRoute(phone, 'StudentCaseApplications', { caseId: ended });
    await applicant.click();
    await button(phone, '聯絡導師').waitFor();
    // Deleted behind the back of the open page, which still offers its button. The refusal
    // therefore comes from the server at the moment of choosing.
    student.does('case/studentDeleteCase', { CID: ended });
    await button(phone, '聯絡導師').click();
    await phone.getByText('個案的情況可能已經改變').waitFor();
  });

  it('picks an applicant only once, even if the reply came while another page was in front', async () => {
    const { scene } = journey;
    const CID = scene.post({}, 1103);
    scene.apply(CID, 2001);
    const phone = await openCases(1103);
    await openRoute(phone, 'TutorInfo', { ID: 2001, CID, caseSelection: true });
    // The reply is held back, so the choice has reached the server while the phone doesn't know
    // its outcome yet.
    const reply = scene.next('case/caseMatch').hold();
    await button(phone, '聯絡導師').click();
    await reply.arrived;
    // Moves another page to the front during the wait. When the reply is released, the tutor's
    // page is no longer the one in front.
    await openRoute(phone, 'StudentFavouriteTutor');
    await journey.waitForRoute(phone, 'StudentFavouriteTutor');
    reply.release();
    await journey.untilAnswered(phone);
    await button(phone, '返回').click();
    // The choice is already made, so this second tap must only lead to the chatroom. The counts
    // below prove it: one request of each kind for two taps.
    await button(phone, '聯絡導師').click();
    await journey.waitForRoute(phone, 'Chatroom');
    expect(['getCanCreateChatroom', 'addTutorMultipleNumbers'].map(journey.timesAsked)).toEqual([1, 1]);
  });

  it('finds a request and may choose its applicants until it is matched, whatever its status says until then', async () => {
    const { scene } = journey;
    const CID = scene.post({ Subject: ['math', 'other'], Subject_Other: '奧數' }, 1103);
    scene.apply(CID, 2001, { Subject_chosen: ['other'] });
    // The staff sets a status that speaks of a payment although no tutor has been chosen. The
    // applicants must stay open to choice all the same.
    scene.staff.case({ CID, fields: { Status: CaseStatus.awaitingPayment } });
    const phone = await openCases(1103);
    await request(phone, CID).click();
    // The student's own words stand in the list in place of the subject 'other'.
    await buttonWith(phone, '可教授：奧數').click();
    await button(phone, '聯絡導師').waitFor();
  });

  it('returns from a chatroom to the request as it stands by then, still filtered and in order', async () => {
    const { tutor, ids } = journey.scene.roomAt('talking', { SID: 1103, TID: 2005 });
    const apply = (TID: number, RequestSalary: number) =>
      journey.scene.apply(ids.CID, TID, { RequestSalary });
    apply(2001, 300);
    const phone = await openCases(1103);
    await openRoute(phone, 'StudentCaseApplicationsV2', { caseId: ids.CID });
    const applicant = buttonWith(phone, '查看檔案');
    await applicant.waitFor();
    await button(phone, '篩選及排序').click();
    await phone.getByRole('radio', { name: '男' }).click();
    await phone.getByRole('radio', { name: '學費由低至高' }).click();
    await button(phone, '確認').click();
    // The only applicant so far is a woman, so the filter for men empties the list. Its
    // disappearance shows that the filter works before others apply.
    await applicant.waitFor({ state: 'detached' });
    apply(2103, 320);
    await applicant.waitFor();

    await phone.getByRole('tab', { name: /1/ }).last().click();
    await buttonWith(phone, 'Mr Cheung').click();
    await journey.waitForRoute(phone, 'Chatroom');
    // All of this happens while the chatroom covers the list. On the way back the page must show
    // the new state and still remember the filter and the order.
    tutor.cancels();
    apply(2102, 260);
    apply(2101, 280);
    await button(phone, '返回').click();
    await journey.waitForRoute(phone, 'StudentCaseApplicationsV2');
    await buttonWith(phone, 'Mr Cheung').waitFor({ state: 'detached' });
    await phone.getByRole('tab', { name: /自薦導師/ }).click();
    // The list must match in length as well as in order. Fees of 260, 280 and 320 were asked, and
    // the two names expected show that the filter still holds somebody back.
    await expect
      .poll(() => applicant.allInnerTexts())
      .toMatchObject([/李老師/, /Mr Ng/].map((name) => expect.stringMatching(name)));
    await button(phone, '取消請求').click();
    // The tutor who was talking has cancelled, so the request may be deleted again. The trial
    // click proves that the choice is offered without using it.
    await button(phone, '是').click({ trial: true });
  });

  it('invites a favourite at another fee, then a recommended tutor, but nobody beyond the daily limit', async () => {
    const { scene } = journey;
    const CID = scene.post({ Price: 250 }, 1002);
    const phone = await openCases(1002, { favouriteTutor: [2001] });
    await button(phone, '我的收藏導師').click();
    await buttonWith(phone, 'Miss Wong').click();
    await button(phone, '聯絡導師').click();
    await phone.getByRole('dialog').getByRole('button', { name: '聯絡導師' }).click();
    await journey.waitForRoute(phone, 'CurrentRequestInvitation');

    // Only the next request is refused. The second try below reaches the server's ordinary answer.
    scene.next('case/getCanCreateChatroom').answer(-1323);
    await buttonWith(phone, '$250').first().click();
    await phone.getByText('已超過今日聊天室限制').waitFor();
    await phone.getByRole('dialog').getByRole('button', { name: '返回' }).click();
    // The refusal must come before the invitation: no tutor may have been added to the case.
    expect(scene.case(CID).TutorIDList).toEqual([]);

    await buttonWith(phone, '$250').first().click();
    const slider = phone.getByRole('slider');
    await slider.hover();
    await phone.mouse.down();
    await phone.mouse.move(250, 240, { steps: 5 });
    await phone.mouse.up();
    // The fee is read from the slider, since the drag is given in pixels and doesn't say which
    // amount it ends on.
    const offer = Number(await slider.getAttribute('aria-valuenow'));
    expect(offer).toBeGreaterThan(250);
    // Two quick taps may send only one invitation, which the comparison of the sent requests
    // confirms below.
    await doubleTap(button(phone, '確定'));
    await button(phone, '查看全部').click();
    await button(phone, '下一個').click();
    await button(phone, '聯絡導師').click();
    // The server books the invitation, but its reply is lost. The app has to find out that it
    // succeeded and must not invite the tutor again.
    scene.next('case/addTutorIDList').actThenCut();
    await button(phone, '確定').click();
    await journey.waitForRoute(phone, 'RecomendTutor');

    // The favourite gets the fee from the slider and the recommended tutor the 250 of the request.
    // A repeated invitation would make the list longer than two.
    expect(sent('addTutorIDList')).toMatchObject([
      { CID, TID: 2001, Price: offer, isRecommend: false },
      { CID, Price: 250, isRecommend: true },
    ]);
    expect(scene.case(CID).TutorIDList).toHaveLength(2);
    await button(phone, '開始對話').click();
    await journey.waitForRoute(phone, 'Chatroom');
    // The second entry is the recommended tutor, so the conversation must open with that one and
    // not with the favourite.
    expect(await paramsOf(phone)).toMatchObject({ TID: scene.case(CID).TutorIDList[1]?.TID });
  });

  it('sees a new message at once with its number masked, until it is read', async () => {
    const { tutor, student, ids } = journey.scene.roomAt('talking', { SID: 1103, TID: 2005 });
    const University_Other = '倫敦大學學院';
    Object.assign(journey.scene.as(2005).account.profile, { University: 'Other', University_Other });
    student.reads();
    const other = journey.scene.roomAt('talking', { SID: 1103 });
    other.student.reads();
    const phone = await openCases(1103);
    await request(phone, ids.CID).waitFor();
    // Matches the numbers of both requests and takes the upper one, so it tells which of the two
    // stands first in the list.
    const first = phone
      .getByText(/\[\d+\]/)
      .filter({ hasText: new RegExp(`${ids.CID}|${other.ids.CID}`) })
      .first();
    // First the other request is brought to the top. Only then does the next message prove that
    // the order changes with each message.
    other.tutor.says('你好');
    await first.filter({ hasText: `[${other.ids.CID}]` }).waitFor();
    // Read on the server, so that the only unread message left later is the one with the number.
    other.student.reads();

    tutor.says('打給我 61234567');
    await first.filter({ hasText: `[${ids.CID}]` }).waitFor();
    const row = buttonWith(phone, 'Mr Cheung');
    await row.getByLabel('1則未讀訊息').waitFor();
    // The preview in the list must already hide the telephone number, not only the chatroom.
    expect(await row.innerText()).toMatch(/\*{5}/);

    await row.click();
    await phone.getByText('打給我').last().waitFor();
    await phone.getByText(University_Other).waitFor();
    await button(phone, '返回').click();
    await journey.waitForRoute(phone, 'ChatRoomHistory');
    // Polled, because word of the reading may reach the server a little after the page has
    // changed.
    await expect
      .poll(() => journey.scene.as(1103).ask('chat/unreadMsg', { userType: 'STUDENT' }).resMsg)
      .toContainEqual(expect.objectContaining({ ID: ids.CID, numOfUnreadMsg: 0 }));
    expect(await phone.getByLabel('1則未讀訊息').count()).toBe(0);
    // No digit may be left on the tab, which means that its count has gone together with the one
    // in the row.
    expect(await phone.getByRole('tab', { name: /我的個案/ }).innerText()).not.toMatch(/\d/);
  });

  it('deletes a request only while no tutor is chosen, and hears of a refusal but of no lost reply', async () => {
    const phone = await openCases();
    const bin = async (CID: number) => {
      await request(phone, CID).click();
      await phone.getByText(`補習請求(${CID})`).waitFor();
      await button(phone, '取消請求').click();
    };
    // This request has a chosen tutor. The dialog offers only to confirm the notice, and no
    // deletion may be sent.
    await bin(3001);
    await button(phone, '確定').click();
    await button(phone, '返回').click();
    expect(sent('studentDeleteCase')).toEqual([]);

    // The server refuses once, and the user must read the code. The request stays in the list, so
    // the next try can use it.
    journey.scene.next('case/studentDeleteCase').answer(-9998);
    await bin(3005);
    await button(phone, '是').click();
    await readToast(phone, '-9998');

    // This time the deletion is carried out and only the reply is lost. The user hears nothing of
    // it, because the aim was reached.
    journey.scene.next('case/studentDeleteCase').actThenCut();
    await bin(3005);
    await button(phone, '是').click();
    // Waiting for another request first proves that the list is filled. Otherwise an empty page
    // would also pass as one without the deleted request.
    await request(phone, 3003).waitFor();
    await request(phone, 3005).waitFor({ state: 'detached' });
    expect(await takeToasts(phone)).toEqual([]);
    expect(journey.scene.case(3005).Status).toBe(202);
  });

  it('gets the list once the line that broke under its load is back', async () => {
    journey.scene.next('case/getStudentChatroomList').actThenCut();
    const phone = await openCases();
    await buttonWith(phone, 'Miss Wong').waitFor();
    // Held before the drag begins, so that its arrival shows that pulling the list down really
    // asked the server again.
    const pulled = journey.scene.next('case/getStudentChatroomList').hold();
    await request(phone, 3003).hover();
    await phone.mouse.down();
    await phone.mouse.move(180, 600, { steps: 5 });
    await phone.mouse.up();
    await pulled.arrived;
    pulled.release();
    await buttonWith(phone, '已結束的對話').click();
    await buttonWith(phone, '[TID-02005]').waitFor();
  });

  it('rates a tutor on all four counts, loses no word to a refusal or a lost reply, and is not asked again', async () => {
    const phone = await openCases();
    await request(phone, 3007).locator('../..').getByRole('button', { name: '展開對話' }).click();
    // The same tutor may stand in other requests too, so the row is looked up within the part of
    // the page that belongs to 3007.
    const row = request(phone, 3007).locator('../../..').getByRole('button').filter({ hasText: 'Miss Wong' });
    await row.click();
    // Counting starts at zero, so the fourth choice is taken; this is the Rank of 4 expected in
    // the requests below.
    const rate = (count: string) =>
      phone.getByRole('radiogroup', { name: count }).getByRole('radio').nth(3).click();
    for (const count of ['教學表現', '責任感', '耐性']) await rate(count);
    await phone.getByRole('textbox').fill('講解清楚');
    // A click in the corner closes the form with its words unsent. They are not typed again, so
    // their arrival at the server shows that the form kept them.
    await phone.mouse.click(5, 5);
    await phone.getByRole('textbox').waitFor({ state: 'detached' });
    await row.click();
    // Three of the four counts are rated, so nothing may be sent. The second round shows that the
    // hint comes again and not just the first time.
    for (let tries = 0; tries < 2; tries++) {
      await button(phone, '提交').click();
      await readToast(phone, '請為導師的每一項評分');
    }

    await rate('準時');
    journey.scene.next('tutor/addStudentComment').answer(-9998);
    await button(phone, '提交').click();
    await readToast(phone, '評價失敗');
    // The rating is stored but its reply is lost, and the question whether it was stored is
    // refused as well. The app can't know the outcome, so the user has to submit again.
    journey.scene.next('tutor/addStudentComment').actThenCut();
    journey.scene.next('tutor/getStudentComment').answer(-1);
    await button(phone, '提交').click();
    // The next tap may come only after the server has stored the rating, or it would meet a
    // request still under way.
    await expect.poll(() => journey.scene.room(3007).record().isAddComment).toBe(true);
    await doubleTap(button(phone, '提交'));
    await journey.waitForRoute(phone, 'Chatroom');
    const rating = { CID: 3007, Rank: 4, Message: '講解清楚' };
    // One request was refused, one lost its reply, and the double tap sent a single one. All three
    // carry the same words and rank.
    expect(sent('addStudentComment')).toMatchObject([rating, rating, rating]);

    await button(phone, '返回').click();
    await row.getByText('評價導師').waitFor({ state: 'detached' });
    // Before the rating this row led to the form; now the same tap must lead straight to the
    // conversation.
    await row.click();
    await journey.waitForRoute(phone, 'Chatroom');
  });
});
