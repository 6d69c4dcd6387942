/*
 * Checks what becomes of a link or notification that can't simply open its page: it waits for a
 * login, a sign-up or a sign-in service, or it is dropped. Each test starts a phone through the
 * shared `journey`, sends the message by way of `tevrin`, and then compares the route or the texts
 * on the screen. Where timing matters, a reply is held back so that the message arrives between
 * request and reply. Such a hold has to be in place before the step that sends the request.
 */
import { describe, expect, it } from 'vitest';
import { startJourneys } from '../support/journey';
import { linkWith } from '../support/links';
import { button } from '../support/phone';
import { holdGoogle, routeOf, tap } from '../support/steps';
import { follow, notification, pressBack, sees, startedBy } from './steps';

const journey = startJourneys();

/**
 * Names neither a user nor a role, so a test adds `userType` or `ID` where it needs them. The
 * tests spread it into a new object and never change it, which lets them share it.
 */
const ROOM = notification('Chatroom', { caseId: 3001, TID: 2001 });

describe('links', () => {
  it('open their page in the running app once, and a broken one opens nothing', async () => {
    const phone = await journey.openAs('TUTOR', 2001);
    await journey.waitForRoute(phone, 'CaseList');
    await phone.evaluate((link) => tevrin.openLink(link), linkWith('type=caseProfile&id=3001'));
    await journey.waitForRoute(phone, 'CaseInfo');
    await phone.evaluate(() => tevrin.back());
    // Changing the tab after going back gives a link that was kept by mistake the chance to open
    // again. The route must still be CaseList at the end, not CaseInfo.
    await phone.getByRole('tab', { name: '搜尋' }).click();
    await phone.evaluate(() => tevrin.openLink('https://tevrin.example/share?content=broken'));
    expect(await routeOf(phone)).toBe('CaseList');
  });

  it.each(['opened the app', 'reached the running app'])('that %s wait for their login', async (moment) => {
    const link = linkWith('type=chatroomtutor&cid=3001&sid=1001&tid=2001');
    // The title text doubles as the switch between the two cases. Whoever rewords it in the table
    // has to reword it here too, or both cases run as the running app.
    const opensApp = moment === 'opened the app';
    // The link is itself a value inside a query, so it has to be encoded; a bare & in it would end
    // the `link` parameter early.
    const phone = await journey.open({ path: opensApp ? `?link=${encodeURIComponent(link)}` : '' });
    if (!opensApp) {
      await phone.getByRole('button', { name: '我是導師' }).click();
      await journey.waitForRoute(phone, 'TutorLoginPage');
      await phone.evaluate((address) => tevrin.openLink(address), link);
      // Arrives while the good link is waiting for the login. It must not take that link's place:
      // HistoryChatroom still has to open afterwards.
      await phone.evaluate(() => tevrin.openLink('https://tevrin.example/share?content=broken'));
    }
    await phone.getByLabel('電話號碼或電郵地址').fill('62000001');
    await phone.getByLabel('密碼', { exact: true }).fill('tevrin123');
    await phone.keyboard.press('Enter');
    await journey.waitForRoute(phone, 'HistoryChatroom');
    // The chatroom must not stand alone: the list of chats and then the home lie beneath it, as if
    // the tutor had walked there.
    for (const route of ['ChatHistory', 'CaseList']) {
      await pressBack(phone);
      await journey.waitForRoute(phone, route);
    }
    await phone.evaluate(() => tevrin.back());
    // What lies under the home depends on the start. A link that opened the app leaves nothing
    // beneath CaseList, while the tutor who came by way of the role choice gets back to StartPage.
    expect(await routeOf(phone)).toBe(opensApp ? 'CaseList' : 'StartPage');
  });

  it('open their page for a student whose finished sign-up the server does not know yet', async () => {
    // The flag is laid over the remembered login of student 1003. In the tests of the unfinished
    // sign-up, which don't set it, the same student's link has to wait; here it opens at once.
    const phone = await journey.open({
      path: `?link=${encodeURIComponent(linkWith('type=tutorProfile&id=2001'))}`,
      storage: { ...journey.rememberedLogin('STUDENT', 1003), STUDENT_REGISTRATION_FINISH_LAST_STEP: true },
    });
    await journey.waitForRoute(phone, 'TutorInfo');
  });
});

describe('notifications', () => {
  // `startedBy` addresses the data to user 1001 but spreads the message last, so the '1002' of the
  // third row wins and makes it a notification for somebody else. In the first row the param is no
  // JSON; in the second it is readable but an empty object.
  it.each([
    ['home when they can not be read', { ...ROOM, param: 'broken' }, 'StudentSubjectHome'],
    ['the list when they name no room', notification('Chatroom'), 'ChatRoomHistory'],
    ['the role choice when they are for another user', { ...ROOM, ID: '1002' }, 'StartPage'],
  ])('open the app at %s', async (_name, data, route) =>
    journey.waitForRoute(await journey.openAs('STUDENT', 1001, startedBy(data)), route),
  );

  it('lead from the foreground too, for their own user only', async () => {
    const phone = await journey.openAs('STUDENT', 1001, { tab: 'StudentAccountSummary' });
    // The ID differs from the 1001 who is logged in, so the tab has to stay as it is. ROOM further
    // down has no ID at all, and that doesn't keep it from opening.
    await follow(phone, { ...ROOM, ID: '77' });
    expect(await routeOf(phone)).toBe('StudentAccountSummary');
    await phone.evaluate((data) => tevrin.notifications.tap(data, true), ROOM);
    await sees(phone, '請問星期六可以嗎？');
  });

  it('log in a user whom a link let in as a guest, and leave nothing of the guest', async () => {
    const phone = await journey.openAs('STUDENT', 1001, startedBy('type=caseProfile&id=3101'));
    await sees(phone, '個案資料-3101');
    await follow(phone, { ...ROOM, userType: 'STUDENT' });
    await sees(phone, '請問星期六可以嗎？');
    // The list behind the chat must be the student's own, with case 3003 in it, rather than
    // anything left from the visit as a guest.
    await button(phone, '返回').click();
    await sees(phone, '[3003]');
  });

  it('wait for the login of the start, and leave it saved', async () => {
    // Held before the phone opens, because the start itself sends this request. Waiting for
    // `arrived` then makes sure that the tap falls while the login is under way.
    const login = journey.scene.next('account/requestSimpleLogin').hold();
    const phone = await journey.open({ storage: journey.rememberedLogin('STUDENT', 1001) });
    await login.arrived;
    await follow(phone, { ...ROOM, userType: 'STUDENT', ID: '1001' });
    login.release();
    await journey.waitForRoute(phone, 'Chatroom');
    // The exact list shows that the tap didn't start a second login beside the one already
    // running.
    expect(journey.asked().filter((service) => /login/i.test(service))).toEqual([
      'requestSimpleLogin',
      'simpleLogin',
    ]);
    // A reload starts the app anew from its storage. Reaching the home shows that the login was
    // saved, and that the notification isn't followed a second time.
    await phone.reload();
    await journey.waitForRoute(phone, 'StudentSubjectHome');
  });

  it('wait for a sign-in service no longer than its user stays on the login page', async () => {
    const phone = await journey.open({
      path: '?route=StudentLoginPage',
      storage: { ...journey.rememberedLogin('STUDENT', 1001), userType: '' },
    });
    await journey.waitForRoute(phone, 'StudentLoginPage');
    // Set up before the button is pressed, so that the sign-in stays open until `answerSignIn` is
    // called near the end.
    const answerSignIn = await holdGoogle(phone);
    await button(phone, '以 Google 登入').click();
    await follow(phone, { ...ROOM, userType: 'STUDENT', ID: '1001' });
    expect(await routeOf(phone)).toBe('StudentLoginPage');
    // Leaving the login page ends the wait: the notification opens although Google hasn't answered
    // yet. The answer that comes afterwards must not cause a `login` request.
    await pressBack(phone);
    await journey.waitForRoute(phone, 'Chatroom');
    await answerSignIn();
    await journey.untilAnswered(phone);
    expect(journey.timesAsked('login')).toBe(0);
  });

  it('leave a page behind whose late reply then moves nobody', async () => {
    const answer = journey.scene.next('account/forgetPwd').hold();
    const phone = await journey.open({
      path: '?route=ForgetPasswordPage',
      storage: { ...journey.rememberedLogin('STUDENT', 1001), userType: '' },
    });
    await journey.waitForRoute(phone, 'ForgetPasswordPage');
    await phone.getByRole('button', { name: /電郵/ }).click();
    await phone.getByRole('textbox').fill('student@tevrin.example');
    await button(phone.getByRole('dialog'), '確認').click();
    // The dialog and the page both have a button 確認. Waiting until the dialog's text field is gone
    // makes the next press hit the one on the page.
    await phone.getByRole('textbox').waitFor({ state: 'detached' });
    await button(phone, '確認').click();
    await answer.arrived;
    await follow(phone, { ...ROOM, userType: 'STUDENT', ID: '1001' });
    await journey.waitForRoute(phone, 'Chatroom');
    // Subscribes to the store before the reply is released, so its arrival can't be missed. The
    // promise is wrapped in an object because `evaluateHandle` waits for a promise that is
    // returned bare, and this one can't settle until `answer.release()` has run.
    const reply = await phone.evaluateHandle(() => {
      const store = tevrin.send.getReduxStore();
      const isThere = () => store.getState().message.message?.MID.service === 'forgetPwd';
      return { arrival: new Promise<void>((arrived) => store.subscribe(() => isThere() && arrived())) };
    });
    answer.release();
    await reply.evaluate(({ arrival }) => arrival);
    // Compared after the reply has reached the store; an earlier look would prove nothing about
    // what the reply does.
    expect(await phone.evaluate(() => tevrin.currentRoute())).toBe('Chatroom');
  });

  it('that name no page lead back to the tab last seen, also without a line', async () => {
    const phone = await journey.openAs('TUTOR', 2001, { tab: 'ChatHistory' });
    await journey.waitForRoute(phone, 'ChatHistory');
    await phone.evaluate(() => tevrin.open('CaseInfo'));
    // From here on the app has to find its way back to ChatHistory without the server.
    await journey.takeLineDown(phone);
    await phone.evaluate(() => tevrin.notifications.tap({}));
    await journey.waitForRoute(phone, 'ChatHistory');
  });

  it('of the support chat open its conversations, for a guest too', async () => {
    const phone = await journey.open();
    await journey.waitForRoute(phone, 'StartPage');
    await phone.evaluate(() => tevrin.notifications.tap({ source: 'supportChat' }));
    await phone.evaluate(() => tevrin.supportChat.notificationTap());
    const operations = await phone.evaluate(() => tevrin.calls.map(({ operation }) => operation));
    expect(operations).toContain('showConversations');
  });
});

describe('an unfinished sign-up', () => {
  it('is skipped by no link and no notification, and the link opens at its end', async () => {
    const phone = await journey.open({ storage: journey.rememberedLogin('TUTOR', 2004) });
    await journey.waitForRoute(phone, 'TutorTeachingPage');
    // All three arrive in one go, with no pause for the app between them. At the end of the
    // sign-up it is the link that opens, not the chat of the second notification.
    await phone.evaluate((link) => {
      tevrin.notifications.tap({});
      tevrin.notifications.tap({ page: 'HistoryChatroom', userType: 'TUTOR' });
      tevrin.openLink(link);
    }, linkWith('type=applicationDetail&cid=3001'));
    const skip = button(phone, '略過');
    // A trial click makes Playwright wait until the button could be clicked, without clicking it.
    // The page has thus settled when the route is compared.
    await skip.click({ trial: true });
    expect(await phone.evaluate(() => tevrin.currentRoute())).toBe('TutorTeachingPage');
    await skip.click();
    await journey.waitForRoute(phone, 'TutorApplicationDetailPage');
  });

  it('ends where a student begins the first case: the link opens at the tabs', async () => {
    const phone = await journey.openAs('STUDENT', 1003);
    await follow(phone, 'type=tutorProfile&id=2001');
    await tap(phone, '立即尋找導師');
    await journey.waitForRoute(phone, 'CreateCaseV2');
    // Going back from the first case asks for a confirmation, and the sign-up counts as ended once
    // the student leaves. The link has been waiting since before CreateCaseV2.
    await pressBack(phone);
    await tap(phone, '離開');
    await journey.waitForRoute(phone, 'TutorInfo');
  });

  it('ends there for notifications too, and the link from before opens above none of them', async () => {
    const phone = await journey.openAs('STUDENT', 1003);
    await follow(phone, 'type=tutorProfile&id=2001');
    await tap(phone, '立即尋找導師');
    await journey.waitForRoute(phone, 'CreateCaseV2');
    await follow(phone, notification('StudentCaseApplications'));
    await tap(phone, '前往查看', '資源');
    // TutorInfo in front at this point would mean that the older link had opened on top of what
    // the notification led to.
    await journey.waitForRoute(phone, 'StudentResourceHome');
  });

  it.each([
    [3, 'TutorExamPage'],
    [6, 'CaseList'],
  ])('goes on where it stands: status %i opens %s', async (Status, route) => {
    const storage = journey.rememberedLogin('TUTOR', 2001);
    const account = journey.server.world.accounts.find(({ ID }) => ID === 2001);
    // Changes the account on the server before the phone opens, so the remembered login meets the
    // new status: 3 leads back into the sign-up at TutorExamPage, 6 to the tutor's home.
    Object.assign(account ?? {}, { Status });
    await journey.waitForRoute(await journey.open({ storage }), route);
  });
});
