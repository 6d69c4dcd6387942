/*
 * Sends links and notifications to the app at awkward moments: for things that are gone or belong
 * to others, and while a draft, sheet, form, share or payment is in progress. The tests bring a
 * room or page into a certain state, let follow deliver the message, and then check the dialog,
 * the route, the fields or what the server received. Where timing matters, a service's answer is
 * held, the message is delivered in between, and the answer is released afterwards. Waits for a
 * dialog to detach also keep one step's dialog from being mistaken for the next one's.
 */
import { describe, expect, it } from 'vitest';
import { CaseType } from '@/data/caseKinds';
import { DAY } from '@/tools/durations';
import { typeCard } from '../studentwallet/steps';
import { startJourneys } from '../support/journey';
import { button } from '../support/phone';
import {
  answer,
  dialog,
  holdStorage,
  openRoute,
  paramsOf,
  pickPhoto,
  routeOf,
  row,
  tab,
  tap,
} from '../support/steps';
import { readToast } from '../support/toasts';
import {
  follow,
  HOME,
  type Message,
  notification,
  pressBack,
  screenOf,
  sees,
  startedBy,
  USER,
} from './steps';

const journey = startJourneys();

const NOT_YOURS = '-9998';
const NO_CASE = '找不到此個案';
const SECRET = '只給對方看的話';

/** The texts on the page after such a link or notification, and whether they are in a dialog that leads back. */
const DEAD_ENDS: Record<keyof typeof USER, [Message, says: string, inDialog?: true][]> = {
  TUTOR: [
    ['type=chatroomtutor&cid=3011&sid=1001&tid=2005', NOT_YOURS, true],
    ['type=chatroomtutor&cid=3001&sid=1002&tid=2001', NOT_YOURS, true],
    ['type=applicationDetail&cid=3011', NOT_YOURS, true],
    ['type=applicationDetail&cid=99', NOT_YOURS, true],
    [notification('HistoryChatroomManual', { caseId: 99, studentId: 1001 }), NO_CASE],
    ['type=caseProfile&id=99', NO_CASE],
  ],
  STUDENT: [
    ['type=chatroom&cid=3002&tid=2001', NOT_YOURS, true],
    [notification('ChatroomManual', { caseId: 3002, TID: 2001 }), NOT_YOURS, true],
    [notification('Chatroom', { caseId: 99, TID: 2001 }), NO_CASE],
    ['type=caseApplication&cid=3002', '找不到這個個案'],
    [notification('StudentCaseApplications', { caseId: 99 }), '找不到這個個案'],
    ['type=tutorProfile&id=99', '導師不存在', true],
    ['type=courseDetail&code=GONE', '課程不存在', true],
    [notification('StudentLiveTutorialDetailPage', {}, 'GONE'), '課程不存在', true],
    ['type=courseTutor&tid=99', '導師不存在', true],
    ['type=appliedcourse&code=MATH01', '尚未報名', true],
    ['type=postsDetail&id=1', '這篇筆記已不存在', true],
  ],
};

it.each(['TUTOR', 'STUDENT'] as const)(
  'a %s sees nothing of what is another’s or gone, and finds back',
  async (role) => {
    // Both rooms belong to other people than the user under test: 3002 is tried by the student and
    // 3011 by the tutor. The planted text makes a leak visible on whichever page the message leads
    // to.
    journey.scene.room(3002).student.says(SECRET);
    journey.scene.room(3011, 2005).student.says(SECRET);
    // Set beforehand in the phone's storage, so it applies from the start of the app.
    const storage = { NEVER_SHOW_STUDENT_APPLY: true };
    const phone = await journey.openAs(role, USER[role], { tab: HOME[role], storage });
    for (const [message, says, inDialog] of DEAD_ENDS[role]) {
      await follow(phone, message);
      // Waiting for the expected text first gives the page time to load. The check below is made
      // once, and on a page still empty it would pass without proving anything.
      await sees(phone, says);
      expect(await screenOf(phone)).not.toMatch(new RegExp(`${SECRET}|NaN|undefined|錯誤代碼：1`));
      // The way out depends on the table: entries marked true are left through the dialog's
      // button, the others through the page's back button.
      await (inDialog ? button(dialog(phone), '確認') : button(phone, '返回')).click();
      // The tab bar must be back before the next message is followed, which shows that the dead
      // end was really left.
      await phone.getByRole('tab', { name: '帳戶' }).waitFor();
    }
  },
);

it('an old link to an invitation offers no answer once the tutor is in its room', async () => {
  const phone = await journey.openAs('TUTOR', USER.TUTOR, startedBy('type=applicationDetail&cid=3001'));
  // This text shows that the page has loaded, so the missing accept button below is not just a
  // page that is still empty.
  await sees(phone, '配對成功後的平台費用');
  expect(await screenOf(phone)).not.toContain('接受並聯絡學生');
});

describe('in the middle of something', () => {
  // Builds the tutor's chat notification; the two numbers pick the room, for example 3001 with
  // student 1001.
  const room = (caseId: number, studentId: number) => notification('HistoryChatroom', { caseId, studentId });

  it('a draft stays with its room while a notification leads to another', async () => {
    const phone = await journey.openAs('TUTOR', USER.TUTOR, { tab: HOME.TUTOR });
    const field = phone.getByRole('textbox', { name: '輸入訊息' });
    await follow(phone, room(3001, 1001));
    await field.fill('星期六見');
    // Leaves a dialog open over the first room, so that the switch has to clear it as well as the
    // draft.
    await button(phone, '其他功能').click();
    await dialog(phone).waitFor();

    await follow(phone, room(3002, 1002));
    await sees(phone, '李太 [CID-3002]', '想為小朋友準備呈分試。');
    // The second room may show neither the first one's student, nor its draft, nor the dialog that
    // was open there.
    expect(await screenOf(phone)).not.toMatch(/陳小明|星期六見|dialog/);
    // Sending from the second room must clear only that room's draft. The first one's text is
    // checked after going back.
    await field.fill('李太你好');
    await button(phone, '傳送').click();

    await follow(phone, room(3001, 1001));
    await sees(phone, '陳小明 [CID-3001]');
    expect(await field.inputValue()).toBe('星期六見');
    // Exactly one message was sent, and to room 3002, though a draft for 3001 existed at the same
    // time.
    await expect
      .poll(() => journey.sent('addChatMessage'))
      .toMatchObject([{ CID: 3002, Message: '李太你好' }]);
  });

  it('a notification about the chat in front shows its newest message, whatever covers that', async () => {
    const talk = journey.scene.roomAt('tutorProposed', { CaseType: CaseType.ordinary });
    const { CID, SID, TID } = talk.ids;
    const phone = await journey.openAs('STUDENT', SID);
    // Delivers the notification for the very chat that is already open. It is repeated below with
    // a different thing covering the messages each time.
    const followToChat = () => follow(phone, notification('Chatroom', { caseId: CID, TID }));
    await followToChat();
    await phone.getByRole('button', { name: '接受' }).click();
    await dialog(phone, '接受補習安排').waitFor();
    // The message arrives while the sheet for accepting covers the chat, so the student could
    // accept without having read it unless the notification clears the sheet.
    talk.tutor.says('學費打錯咗，請先不要接受');
    await followToChat();
    await dialog(phone).waitFor({ state: 'detached' });
    await sees(phone, '學費打錯咗，請先不要接受');

    await tap(phone, '其他功能', '延長確認限期');
    await dialog(phone, '延長確認限期').waitFor();
    await followToChat();
    await dialog(phone).waitFor({ state: 'detached' });

    // Here the user has gone a step further into the sheet, so the notification asks first and the
    // sheet closes only after the answer 前往查看.
    await tap(phone, '確認補習', /每小時學費/);
    await followToChat();
    await tap(phone, '前往查看');
    await dialog(phone).waitFor({ state: 'detached' });

    // Holds the case record that the menu asks for, so the notification comes in between the tap
    // and the answer.
    const record = journey.scene.next('case/getMatchCase').hold();
    await tap(phone, '其他功能');
    await record.arrived;
    await followToChat();
    record.release();
    // The late answer must have been handled before the check. Otherwise no dialog would be there
    // simply because the answer had not arrived yet.
    await journey.untilAnswered(phone);
    await dialog(phone).waitFor({ state: 'detached' });
  });

  it('a notification about the chat in front asks before it throws away why the user gives up the lessons', async () => {
    // Takes the room as an argument because the test goes through two of them: one still talking
    // and one already matched.
    const followToChat = async ({ ids }: { ids: { CID: number; TID: number } }) =>
      follow(phone, notification('Chatroom', { caseId: ids.CID, TID: ids.TID }));
    const talk = journey.scene.roomAt('talking');
    const phone = await journey.openAs('STUDENT', USER.STUDENT);
    await followToChat(talk);
    await tap(phone, '其他功能', '取消補習', '其他');
    await dialog(phone).getByRole('textbox').fill('搬屋');
    await followToChat(talk);
    await tap(phone, '繼續填寫');
    // The typed reason comes back as a ticked checkbox of that name, so this finds it only if the
    // text outlived the question.
    await phone.getByRole('checkbox', { name: '搬屋', checked: true }).waitFor();
    await followToChat(talk);
    await tap(phone, '前往查看');
    await dialog(phone).waitFor({ state: 'detached' });

    const lessons = journey.scene.roomAt('matched');
    await followToChat(lessons);
    // A matched room asks for more: the number of lessons held, a photo and a reason. The
    // notification interrupts this path twice, at the reason and at the final summary.
    await tap(phone, '其他功能', '取消補習', '1堂', '確認');
    await pickPhoto(phone);
    const reason = phone.getByRole('textbox', { name: '請輸入取消原因' });
    await reason.fill('搬屋');
    await followToChat(lessons);
    await tap(phone, '繼續填寫');
    expect(await reason.inputValue()).toBe('搬屋');
    await tap(phone, '確認');
    await dialog(phone)
      .getByText(/已上堂數：1堂/)
      .waitFor();
    await followToChat(lessons);
    await tap(phone, '繼續填寫', '確定');
    // The reason reaches the server unchanged after both interruptions, and as a list with that
    // single entry.
    await expect.poll(() => lessons.record().RejectReason).toEqual(['搬屋']);
  });

  it('a room that is open in two tabs has one draft', async () => {
    const phone = await journey.openAs('TUTOR', USER.TUTOR, { tab: 'AppHistory' });
    const field = phone.getByRole('textbox', { name: '輸入訊息' });
    // Opens the room in the tab AppHistory first; the notification below then opens the same room
    // a second time.
    await openRoute(phone, 'HistoryChatroom', { caseId: 3001, studentId: 1001, tutorId: USER.TUTOR });
    await field.fill('星期六見');
    await follow(phone, room(3001, 1001));
    // The route name is the same for both openings, so the parameter from is what tells that the
    // one from the notification is in front.
    await expect.poll(() => paramsOf(phone)).toMatchObject({ from: 'CloudMessagingManager' });
    await tap(phone, '傳送', '返回');
    await tab(phone, '課堂').click();
    await journey.waitForRoute(phone, 'HistoryChatroom');
    // The text was sent from the second opening. The first must not keep it, or the tutor could
    // send it again.
    await expect.poll(() => field.inputValue()).toBe('');
  });

  it('a room that is open in two tabs has the same messages, also those that failed', async () => {
    const phone = await journey.openAs('TUTOR', USER.TUTOR, { tab: 'AppHistory' });
    await openRoute(phone, 'HistoryChatroom', { caseId: 3001, studentId: 1001, tutorId: USER.TUTOR });
    const send = async (text: string) => {
      await phone.getByRole('textbox', { name: '輸入訊息' }).fill(text);
      await button(phone, '傳送').click();
    };
    // Makes only the next message fail, so that a retry button appears in the first opening.
    journey.scene.next('chat/addChatMessage').answer(-1132);
    await send('星期六見');
    await button(phone, '重新傳送').waitFor();
    await follow(phone, room(3001, 1001));
    await expect.poll(() => paramsOf(phone)).toMatchObject({ from: 'CloudMessagingManager' });
    // The retry is pressed in the second opening, which therefore has to know about a failure that
    // happened in the first.
    await button(phone, '重新傳送').click();
    await button(phone, '重新傳送').waitFor({ state: 'detached' });
    await send('唔該');
    await tap(phone, '返回');
    await tab(phone, '課堂').click();
    await journey.waitForRoute(phone, 'HistoryChatroom');
    await sees(phone, '星期六見', '唔該');
    // Back in the first opening, the message must count as sent there too, with no retry button
    // left.
    await button(phone, '重新傳送').waitFor({ state: 'detached' });
  });

  it('a form asks before a notification or a link leads away, and forgets the one that was declined', async () => {
    const phone = await journey.openAs('STUDENT', USER.STUDENT, { tab: 'StudentAccountSummary' });
    const field = phone.getByRole('textbox', { name: '意見反映' });
    await openRoute(phone, 'FeedBackPage');
    await field.fill('希望加入夜間模式');
    // Three forms of message are tried: a notification, a link as text and a bare object. After
    // each refusal the form's text must be intact.
    for (const message of [notification('StudentResourceNotes'), 'type=schatlist', { type: 'news' }]) {
      await follow(phone, message);
      await tap(phone, '繼續填寫');
      await dialog(phone).waitFor({ state: 'detached' });
      expect(await field.inputValue()).toBe('希望加入夜間模式');
    }
    // This time the user agrees, and must land on the page of this notification, not on one of
    // those declined before.
    await follow(phone, notification('StudentResourceNotes'));
    await tap(phone, '前往查看');
    await journey.waitForRoute(phone, 'StudentResourceHome');
    // The form is gone by now, so this link leads on without a question.
    await follow(phone, 'type=postsDetail&id=9001');
    await journey.waitForRoute(phone, 'StudentSharePostsDetail');
  });

  it('a guest who is being asked to log in sees the page of a link without that question', async () => {
    const phone = await journey.open(startedBy('type=notes'));
    await journey.waitForRoute(phone, HOME.STUDENT);
    await row(phone, '簽到').click();
    await dialog(phone, '用戶未登入').waitFor();
    await follow(phone, 'type=tutorProfile&id=2001');
    await journey.waitForRoute(phone, 'TutorInfo');
    await dialog(phone).waitFor({ state: 'detached' });
  });

  it('a page that is handed another coupon or case shows that one alone', async () => {
    const phone = await journey.openAs('TUTOR', USER.TUTOR, { tab: HOME.TUTOR });
    // The same page gets two codes in a row, so the second has to replace what the first one
    // filled in.
    for (const code of ['FIRST85', 'TUTOR100']) {
      await follow(phone, notification('TutorCouponInput', {}, code));
      await sees(phone, code);
    }
    // Opens a dialog on case 3101 before the link to 3102 arrives. After agreeing, the user must
    // see 3102 without the dialog that belonged to 3101.
    await follow(phone, 'type=caseProfile&id=3101');
    await button(phone, '提交申請').click();
    await dialog(phone).waitFor();
    await follow(phone, 'type=caseProfile&id=3102');
    await tap(phone, '前往查看');
    await sees(phone, '個案資料-3102');
    expect(await dialog(phone).count()).toBe(0);
  });

  it('an open sheet gives way to the page of a link and comes back; back steps through its pages', async () => {
    const { ids, student } = journey.scene.roomAt('talking');
    // Puts the lesson two days from now, counted from the moment of the run, so the date stays in
    // the future whenever the test is run.
    student.does('case/updateMatchCase', { LessonDateTime: [{ Time: Date.now() + 2 * DAY }] });
    const phone = await journey.openAs('STUDENT', USER.STUDENT, { tab: HOME.STUDENT });
    const sheet = dialog(phone);
    await follow(phone, notification('Chatroom', { caseId: ids.CID, TID: ids.TID }));
    await button(phone, '確認補習').click();
    await sheet.waitFor();
    await follow(phone, 'type=postsDetail&id=9001');
    await tap(phone, '前往查看');
    await journey.waitForRoute(phone, 'StudentSharePostsDetail');
    await sheet.waitFor({ state: 'detached' });
    await button(phone, '返回').click();

    // No button is pressed to open the sheet again: this row is in the sheet that came back with
    // the chat.
    await row(phone, /學費/).click();
    await sheet.getByRole('slider').waitFor();
    // The first press goes from the slider back to the sheet's main page, and the second closes
    // the sheet. The chat stays in front after both.
    await pressBack(phone);
    await button(sheet, '確認補習').waitFor();
    await pressBack(phone);
    await sheet.waitFor({ state: 'detached' });
    expect(await routeOf(phone)).toBe('Chatroom');
  });

  it.each([
    ['TutorInfo', 'account/getAccountInfo'],
    ['StudentDiscountPage', 'account/getUserReferralDetail'],
  ] as const)('what is shared on %s does not open above a later page', async (route, service) => {
    const phone = await journey.openAs('STUDENT', USER.STUDENT, { tab: 'StudentSubjectHome' });
    // Sharing needs this answer first. Holding it leaves the share pending while the user moves on
    // to another page.
    const code = journey.scene.next(service).hold();
    await openRoute(phone, route, { ID: 2001 });
    await code.arrived;
    await phone.getByRole('button', { name: '分享' }).click();
    await phone.getByRole('progressbar').waitFor();
    await openRoute(phone, 'StudentQA');
    code.release();
    await follow(phone, 'type=postsDetail&id=9001');
    // A later page has loaded after the release, so a share sheet that opened late would be among
    // the recorded calls by now.
    await sees(phone, '二次方程溫習重點');
    expect(await phone.evaluate(() => tevrin.calls.map((call) => call.service))).not.toContain('shareSheet');
  });

  const openPayment = async () => {
    const agreed = journey.scene.roomAt('accepted');
    // Takes the messages and boxes out of the room's record; what remains is passed to the payment
    // page as its case.
    const { messages: _messages, boxes: _boxes, ...caseDetail } = agreed.record();
    const phone = await journey.openAs('STUDENT', USER.STUDENT, { tab: 'StudentAccountSummary' });
    await openRoute(phone, 'StudentAccountDepositPage', { caseDetail });
    return { phone, agreed };
  };

  it('a notification waits until a payment has ended and its outcome has been read', async () => {
    const { phone } = await openPayment();
    // Keeps the payment unfinished while three messages arrive: a notification, a link for tutors
    // and a link to a post.
    const reply = journey.scene.next('wallet/addStudentTransaction').hold();
    await (await typeCard(phone)).click();
    await reply.arrived;
    await follow(phone, notification('StudentResourceNotes'));
    await follow(phone, 'type=caseProfile&id=3101');
    await follow(phone, 'type=postsDetail&id=9001');
    reply.release();

    await sees(phone, '已支付');
    // Even with the payment done, the page must stay until the user has closed the dialog with the
    // outcome.
    expect(await routeOf(phone)).toBe('StudentAccountDepositPage');
    await dialog(phone).getByRole('button').last().click();
    // Either page will do, as two of the three messages lead to one. The tutor link shows a toast
    // instead.
    await phone.waitForFunction(() => /Resource|SharePosts/.test(tevrin.currentRoute() ?? ''));
    await readToast(phone, '請以導師身份登入以查看此連結');
    // The waiting messages must not cause the payment to be sent twice.
    expect(journey.timesAsked('addStudentTransaction')).toBe(1);
  });

  it('a notification waits for a payment on the web too, also on a phone that stores slowly', async () => {
    const { phone, agreed } = await openPayment();
    // From here on, writing to storage waits until letStore is called, which happens after the
    // server has answered.
    const letStore = await holdStorage(phone);
    const reply = journey.scene.next('wallet/addStudentTransaction').hold();
    await tap(phone, '支付寶', '確定');
    await reply.arrived;
    reply.release();
    await dialog(phone, '處理中').waitFor({ state: 'detached' });
    await letStore();
    // hover waits until the frame can receive the pointer, so nothing covers the payment any more
    // when the notification arrives.
    await phone.locator('iframe').hover();
    await follow(phone, notification('StudentResourceNotes'));
    await phone.frameLocator('iframe').getByRole('button', { name: '付款' }).click();
    await answer(phone, '已支付');
    // The notification was delivered before the payment in the frame, yet its page opens only
    // after the outcome is confirmed.
    await journey.waitForRoute(phone, 'StudentResourceHome');
    expect(agreed.record().Status).toBe(99);
  });
});
