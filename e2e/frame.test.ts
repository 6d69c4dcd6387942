/*
 * Drives the app against the local server and checks what surrounds its pages: badges, tabs,
 * links, notifications and the way through an unfinished sign-up. A test usually opens a phone
 * with a saved login, acts through visible controls or the `tevrin` handle inside the page, and
 * waits for a route. The tests share one `journey` and steer its server through `world`: they
 * queue answers, push messages, hold replies back or close lines. What shapes the start, such as a
 * queued answer or a held reply, must be in place before the phone opens.
 */
import { push, type World } from '@local-server/world';
import { describe, expect, it } from 'vitest';
import { startJourneys } from './support/journey';
import { linkWith } from './support/links';
import { button } from './support/phone';

const journey = startJourneys();

const TUTOR = { Type: 'TUTOR', ID: 2001 } as const;
const STUDENT = { Type: 'STUDENT', ID: 1001 } as const;

/**
 * Opens the app with the user's login already in storage, so no form has to be filled in.
 * `lastSeen` chooses where the app starts: a tutor with 'ChatHistory' begins there, and one
 * without it on 'CaseList'.
 */
const openAs = async (
  user: typeof TUTOR | typeof STUDENT,
  options: { path?: string; lastSeen?: string } = {},
) =>
  journey.open({
    path: options.path,
    storage: { ...journey.rememberedLogin(user.Type, user.ID), USER_LAST_SEEN_PAGE: options.lastSeen },
  });

/** Keeps the replies of a service back, on lines that open from now on, until what it gives is called. */
const holdReplies = (world: World, service: string): (() => void) => {
  // A list while replies are kept back, and undefined once they are released. The wrapped `send`
  // below looks at it for each frame.
  let held: (() => void)[] | undefined = [];
  // Bound, because it is called below as a plain function and would otherwise lose the collection
  // it adds to.
  const add = world.connections.add.bind(world.connections);
  // Only lines added after this point get the wrapped `send`, so call `holdReplies` before opening
  // the phone whose replies are to wait.
  world.connections.add = (connection) => {
    const { send } = connection;
    connection.send = (frame) => {
      // The name is matched with its quotes, so holding 'requestSimpleLogin' leaves a frame that
      // names 'simpleLogin' alone. Frames that don't match go out at once and can overtake the
      // held ones.
      if (held && JSON.stringify(frame).includes(`"${service}"`)) held.push(() => send(frame));
      else send(frame);
    };
    return add(connection);
  };
  // Sends the held frames in the order in which they came, then lets later ones pass straight
  // through. A second call has nothing left to send.
  return () => {
    for (const send of held ?? []) send();
    held = undefined;
  };
};

describe('badges', () => {
  it('count unread messages, and go on with each push', async () => {
    const phone = await openAs(TUTOR, { lastSeen: 'ChatHistory' });
    const chats = phone.getByRole('tab', { name: '對話' });
    await chats.getByText('3').waitFor();
    // Two messages on top of the 3 unread ones make the 5 that is awaited next.
    for (const message of ['星期日呢？', '謝謝']) journey.scene.room(3001).student.says(message);
    await chats.getByText('5').waitFor();
    // The count is read again from another tab, as changing tabs must not reset it.
    await phone.getByRole('tab', { name: '搜尋' }).click();
    await chats.getByText('5').waitFor();
  });

  it('count on when the server told the unread messages as an empty text', async () => {
    const { world } = journey.server;
    // Queued before the phone opens, so that the question it asks at the start gets this answer.
    world.nextAnswers.set('chat/unreadMsg', [{ resCode: 1, resMsg: '' }]);
    const phone = await openAs(TUTOR);
    await journey.waitForRoute(phone, 'CaseList');
    push(world, TUTOR, 'chatMessage', { CID: 3001, SID: 1001, TID: 2001, Message: '你好' });
    // Only digits match, so a count that had turned into NaN would leave this waiting until it
    // fails.
    await phone.getByRole('tab', { name: '對話' }).getByText(/^\d+$/).waitFor();
  });

  it('tell a student of new applications', async () => {
    const phone = await openAs(STUDENT);
    await journey.waitForRoute(phone, 'StudentSubjectHome');
    push(journey.server.world, STUDENT, 'tutorApplyCase', { CID: 3001, TutorIDList: [{ TID: 2001 }] });
    await phone.getByRole('tab', { name: '我的個案' }).getByText('新申請').waitFor();
  });
});

describe('tabs', () => {
  it('keep their pages, and hide the bar above their first one', async () => {
    const phone = await openAs(TUTOR);
    await journey.waitForRoute(phone, 'CaseList');
    const bar = phone.getByRole('tablist');
    await phone.getByRole('tab', { name: '課堂' }).click();
    // Opened from the lessons tab, so the way back has to end on AppHistory and not on CaseList,
    // where the phone started.
    await phone.evaluate(() => tevrin.open('FAQMain'));
    await journey.waitForRoute(phone, 'FAQMain');
    // Polled, since the bar may still be there for a moment after the route has changed.
    await expect.poll(() => bar.count()).toBe(0);
    await phone.evaluate(() => tevrin.back());
    await journey.waitForRoute(phone, 'AppHistory');
    await bar.waitFor();
  });

  it('bring a tutor to the first page of the search, and leave the pages of other tabs alone', async () => {
    const phone = await openAs(TUTOR);
    await journey.waitForRoute(phone, 'CaseList');
    // Two tabs get a page above their first one: SimilarCasePage in the search and HistoryChatroom
    // in the chats. The tap on the search must drop the former, and the tap on the chats must
    // still find the latter.
    await phone.evaluate(() => tevrin.open('SimilarCasePage'));
    await journey.waitForRoute(phone, 'SimilarCasePage');
    await phone.evaluate(() => tevrin.open('ChatHistory', { screen: 'HistoryChatroom', initial: false }));
    await journey.waitForRoute(phone, 'HistoryChatroom');
    // Goes to a third tab, so that the tap on the search is a change of tab and not a tap on the
    // one already in front.
    await phone.evaluate(() => tevrin.open('AppHistory'));
    await phone.getByRole('tab', { name: '搜尋' }).click();
    await journey.waitForRoute(phone, 'CaseList');
    await phone.getByRole('tab', { name: '對話' }).click();
    await journey.waitForRoute(phone, 'HistoryChatroom');
  });

  it('bring a student home to the first page', async () => {
    const phone = await openAs(STUDENT);
    await journey.waitForRoute(phone, 'StudentSubjectHome');
    await phone.evaluate(() => tevrin.open('StudentSpeedDatingHomePage'));
    // Home is asked for by name while another page is in front. The detour through the cases then
    // shows that the home tab comes back with its first page and not with the one opened before.
    await phone.evaluate(() => tevrin.open('StudentSubjectHome'));
    await phone.getByRole('tab', { name: '我的個案' }).click();
    await journey.waitForRoute(phone, 'ChatRoomHistory');
    await phone.getByRole('tab', { name: '主頁' }).click();
    await journey.waitForRoute(phone, 'StudentSubjectHome');
  });
});

describe('links', () => {
  it('open their page in the running app once, and a broken one opens nothing', async () => {
    const phone = await openAs(TUTOR);
    await journey.waitForRoute(phone, 'CaseList');
    await phone.evaluate((link) => tevrin.openLink(link), linkWith('type=caseProfile&id=3001'));
    await journey.waitForRoute(phone, 'CaseInfo');
    await phone.evaluate(() => tevrin.back());
    // Brings the tutor back to CaseList. If the first link were handled again later, CaseInfo
    // would be in front at the end.
    await phone.getByRole('tab', { name: '搜尋' }).click();
    await phone.evaluate(() => tevrin.openLink('https://tevrin.example/share?content=broken'));
    // A link that does nothing gives no event to wait for, so this pause leaves time for a wrong
    // page to open before the route is checked.
    await phone.waitForTimeout(300);
    await journey.waitForRoute(phone, 'CaseList');
  });

  // The same link can lead to different pages: 'chatroomtutor' opens the chatroom for a tutor, but
  // the login page for nobody. 'constructor' is a name that plain JavaScript objects inherit, so
  // looking it up without checking for own keys would find something. It must end on StartPage,
  // like a link without a type.
  it.each([
    ['a tutor', TUTOR, 'type=applicationDetail&cid=3001', 'TutorApplicationDetailPage'],
    ['a tutor', TUTOR, 'type=chatroomtutor&cid=3001&sid=1001&tid=2001', 'HistoryChatroom'],
    ['a student', STUDENT, 'type=tutorProfile&id=2001', 'TutorInfo'],
    ['a student', STUDENT, 'type=caseApplication&cid=3001', 'StudentCaseApplicationsV2'],
    ['a student', STUDENT, 'type=schatlist', 'ChatRoomHistory'],
    ['a student', STUDENT, 'type=resources&tabIndex=1', 'StudentResourceHome'],
    ['nobody', undefined, 'type=caseProfile&id=3001', 'CaseInfo'],
    ['nobody', undefined, 'type=chatroomtutor&cid=3001&sid=1001&tid=2001', 'TutorLoginPage'],
    ['nobody', undefined, 'type=postsDetail&id=9', 'StudentSharePostsDetail'],
    ['nobody', undefined, 'type=premiumTutor', 'StudentPremiumTutorialPoster'],
    ['nobody', undefined, 'type=registertutor', 'LoginOrRegisterPage'],
    ['nobody', undefined, 'type=schatlist', 'StartPage'],
    ['a tutor', TUTOR, 'type=constructor&a=1', 'StartPage'],
    ['nobody', undefined, 'coupon=20OFF', 'StartPage'],
  ])('open the app for %s (%o): %s leads to %s', async (_name, user, pairs, route) => {
    // The link travels as one parameter of the app's address. Unencoded, an `&` in it would end
    // that parameter early.
    const path = `?link=${encodeURIComponent(linkWith(pairs))}`;
    const phone = await (user ? openAs(user, { path }) : journey.open({ path }));
    await journey.waitForRoute(phone, route);
  });

  it.each(['opened the app', 'reached the running app'])('that %s wait for their login', async (moment) => {
    const link = linkWith('type=chatroomtutor&cid=3001&sid=1001&tid=2001');
    const opensApp = moment === 'opened the app';
    // One run gives the link with the address, the other hands it over only when the login page is
    // already open.
    const phone = await journey.open({ path: opensApp ? `?link=${encodeURIComponent(link)}` : '' });
    if (!opensApp) {
      await phone.getByRole('button', { name: '我是導師' }).click();
      await journey.waitForRoute(phone, 'TutorLoginPage');
      await phone.evaluate((address) => tevrin.openLink(address), link);
      // The broken link arrives while the good one is waiting, and must not take its place.
      await phone.evaluate(() => tevrin.openLink('https://tevrin.example/share?content=broken'));
    }
    // Both runs meet on the tutor's login page here. The first got there through its link, the
    // second through the role button.
    await phone.getByLabel('電話號碼或電郵地址').fill('62000001');
    await phone.getByLabel('密碼', { exact: true }).fill('tevrin123');
    await phone.keyboard.press('Enter');
    await journey.waitForRoute(phone, 'HistoryChatroom');
  });

  it('open their page for a student whose finished sign-up the server does not know yet', async () => {
    // The flag in storage is what tells the app that the last step is done. It has to go by that
    // and open TutorInfo instead of resuming the sign-up.
    const phone = await journey.open({
      path: `?link=${encodeURIComponent(linkWith('type=tutorProfile&id=2001'))}`,
      storage: { ...journey.rememberedLogin('STUDENT', 1003), STUDENT_REGISTRATION_FINISH_LAST_STEP: true },
    });
    await journey.waitForRoute(phone, 'TutorInfo');
  });

  it('let a tutor look at premium tutors without losing the saved login', async () => {
    const phone = await openAs(TUTOR, { path: `?link=${encodeURIComponent(linkWith('type=premiumTutor'))}` });
    await journey.waitForRoute(phone, 'StudentPremiumTutorialPoster');
    // Loads the app anew without the link, so the start depends on what is stored. CaseList
    // appears only if the tutor's login outlived the visit to a page for students.
    await phone.goto(new URL('/', phone.url()).href);
    await journey.waitForRoute(phone, 'CaseList');
  });
});

describe('notifications', () => {
  // The ID and the case number are texts here, as `param` is JSON with "3001" in quotes. The page
  // must still get the number 3001.
  const newApplicant = {
    page: 'StudentCaseApplications',
    userType: 'STUDENT',
    ID: '1001',
    param: '{"caseId":"3001"}',
  };

  it('open the app at their page, with the way back to its tab', async () => {
    const phone = await journey.open({
      storage: journey.rememberedLogin('STUDENT', 1001),
      launchNotification: newApplicant,
    });
    await journey.waitForRoute(phone, 'StudentCaseApplications');
    expect(await phone.evaluate(() => tevrin.currentParams())).toMatchObject({ caseId: 3001 });
    // Nothing was open before this page, yet the way back must lead to the first page of its tab
    // and not to home.
    await phone.evaluate(() => tevrin.back());
    await journey.waitForRoute(phone, 'ChatRoomHistory');
  });

  // The first row goes from Chatroom back to home. The second has a `param` that isn't JSON, so it
  // starts at home, and going back must leave it there.
  it.each([
    [
      'a page above the tabs, with home below it',
      { page: 'Chatroom', param: '{"caseId":3001,"TID":2001}' },
      'Chatroom',
    ],
    ['home when they can not be read', { page: 'Chatroom', param: 'broken' }, 'StudentSubjectHome'],
  ])('open the app at %s', async (_name, data, route) => {
    const phone = await journey.open({
      storage: journey.rememberedLogin('STUDENT', 1001),
      launchNotification: { ...data, userType: 'STUDENT' },
    });
    await journey.waitForRoute(phone, route);
    await phone.evaluate(() => tevrin.back());
    await journey.waitForRoute(phone, 'StudentSubjectHome');
  });

  it('lead from any page, for their own user only, with codes as they are', async () => {
    const phone = await openAs(STUDENT);
    await journey.waitForRoute(phone, 'StudentSubjectHome');
    // Addressed to user 77 while 1001 is logged in, so this tap must not open the applications.
    await phone.evaluate((data) => tevrin.notifications.tap(data), { ...newApplicant, ID: '77' });
    // The code begins with digits and must arrive unchanged. Reading it with parseInt, for
    // example, would turn '20OFF' into 20.
    await phone.evaluate((data) => tevrin.notifications.tap(data, true), {
      page: 'StudentCouponInput',
      code: '20OFF',
    });
    await journey.waitForRoute(phone, 'StudentCouponPage');
    expect(await phone.evaluate(() => tevrin.currentParams())).toMatchObject({ CouponCode: '20OFF' });
  });

  it('wait for the login of the start, and leave it saved', async () => {
    const { world } = journey.server;
    const release = holdReplies(world, 'requestSimpleLogin');
    const phone = await openAs(STUDENT);
    // Makes sure that the login has been asked for and is still unanswered, so the tap below falls
    // into the time of waiting.
    await expect.poll(journey.asked, { timeout: 30_000 }).toEqual(['requestSimpleLogin']);
    await phone.evaluate(() =>
      tevrin.notifications.tap({
        page: 'Chatroom',
        param: '{"caseId":3001,"TID":2001}',
        userType: 'STUDENT',
        ID: '1001',
      }),
    );
    release();
    await journey.waitForRoute(phone, 'Chatroom');
    // These two requests are one login. If the tap had started a login of its own, the list would
    // be longer.
    expect(journey.asked().filter((service) => /login/i.test(service))).toEqual([
      'requestSimpleLogin',
      'simpleLogin',
    ]);
    // After a reload only the storage is left to start from. Home means that the login was kept
    // and that the tapped chatroom isn't opened a second time.
    await phone.reload();
    await journey.waitForRoute(phone, 'StudentSubjectHome');
  });

  it('leave a page behind whose late reply then moves nobody', async () => {
    const release = holdReplies(journey.server.world, 'forgetPwd');
    // This reply is both prepared and held: the server answers with resCode 1, but the phone gets
    // it only after `release`.
    journey.server.world.nextAnswers.set('account/forgetPwd', [{ resCode: 1 }]);
    const phone = await journey.open({
      path: '?route=ForgetPasswordPage',
      storage: { ...journey.rememberedLogin('STUDENT', 1001), userType: '' },
    });
    await journey.waitForRoute(phone, 'ForgetPasswordPage');
    await phone.getByRole('button', { name: /電郵/ }).click();
    await phone.getByRole('textbox').fill('student@tevrin.example');
    await button(phone.getByRole('dialog'), '確認').click();
    // The dialog and the page both have a button with this name. The dialog's field must be gone
    // first, or the next click could meet the wrong one.
    await phone.getByRole('textbox').waitFor({ state: 'detached' });
    await button(phone, '確認').click();
    await expect.poll(journey.asked).toEqual(['forgetPwd']);
    await phone.evaluate(() =>
      tevrin.notifications.tap({
        page: 'Chatroom',
        param: '{"caseId":3001,"TID":2001}',
        userType: 'STUDENT',
      }),
    );
    await journey.waitForRoute(phone, 'Chatroom');
    // Subscribes before the release, as the listener would miss a reply that is already in the
    // store. The promise is wrapped in an object because `evaluateHandle` waits for a promise that
    // is returned bare, and the test would then never reach `release`.
    const reply = await phone.evaluateHandle(() => {
      const store = tevrin.send.getReduxStore();
      const isThere = () => store.getState().message.message?.MID.service === 'forgetPwd';
      return { arrival: new Promise<void>((arrived) => store.subscribe(() => isThere() && arrived())) };
    });
    release();
    await reply.evaluate(({ arrival }) => arrival);
    // Read only after the reply has reached the store. Any earlier, Chatroom would be in front
    // anyway and the check would prove nothing.
    expect(await phone.evaluate(() => tevrin.currentRoute())).toBe('Chatroom');
  });

  it('that name no page lead back to the tab last seen, also without a line', async () => {
    const phone = await openAs(TUTOR, { lastSeen: 'ChatHistory' });
    await journey.waitForRoute(phone, 'ChatHistory');
    await phone.evaluate(() => tevrin.open('CaseInfo'));
    // Set before the lines are closed, so that the phone can't connect again in between. No time
    // reaches infinity, so it stays without a line.
    journey.server.world.refuseUntil = Number.POSITIVE_INFINITY;
    for (const connection of journey.server.world.connections) connection.close();
    await phone.evaluate(() => tevrin.notifications.tap({}));
    await journey.waitForRoute(phone, 'ChatHistory');
  });

  it('of the support chat open its conversations, for a guest too', async () => {
    const phone = await journey.open();
    await journey.waitForRoute(phone, 'StartPage');
    await phone.evaluate(() => tevrin.notifications.tap({ source: 'supportChat' }));
    await phone.evaluate(() => tevrin.supportChat.notificationTap());
    // The support chat is judged by the recorded calls, not by a route.
    const operations = await phone.evaluate(() => tevrin.calls.map(({ operation }) => operation));
    expect(operations).toContain('showConversations');
  });
});

describe('an unfinished sign-up', () => {
  it('is skipped by no link and no notification, and the link opens at its end', async () => {
    const phone = await journey.open({ storage: journey.rememberedLogin('TUTOR', 2004) });
    await journey.waitForRoute(phone, 'TutorTeachingPage');
    // All three arrive while the sign-up page is in front, and none may replace it. Of them, the
    // link is the one that has to be remembered until the end.
    await phone.evaluate((link) => {
      tevrin.notifications.tap({});
      tevrin.notifications.tap({ page: 'HistoryChatroom', userType: 'TUTOR' });
      tevrin.openLink(link);
    }, linkWith('type=applicationDetail&cid=3001'));
    const skip = button(phone, '略過');
    // A trial click waits until the button could be pressed but doesn't press it. The route is
    // therefore read on a page that is ready, with the sign-up still open.
    await skip.click({ trial: true });
    expect(await phone.evaluate(() => tevrin.currentRoute())).toBe('TutorTeachingPage');
    // Skipping ends the sign-up, and now the link opens its application, not the chatroom named by
    // the notification.
    await skip.click();
    await journey.waitForRoute(phone, 'TutorApplicationDetailPage');
  });

  it.each([
    [3, 'TutorExamPage'],
    [6, 'CaseList'],
  ])('goes on where it stands: status %i opens %s', async (Status, route) => {
    const storage = journey.rememberedLogin('TUTOR', 2001);
    const account = journey.server.world.accounts.find(({ ID }) => ID === 2001);
    // Changes the account itself before the phone opens, so the login finds the new status: 3
    // resumes at the exam page, while 6 goes to the tutor's home. Without an account 2001 the
    // status would land on a throwaway object and change nothing.
    Object.assign(account ?? {}, { Status });
    await journey.waitForRoute(await journey.open({ storage }), route);
  });
});
