/*
 * Browser tests of what one user leaves on a phone for the next: push registrations, shown
 * notifications, unfinished uploads, chats, sorting, ticked promises and favourites. A shared
 * journey supplies the phones, the server's accounts and its world. A test opens a phone as one
 * user, ends that login or lets another phone end it, and often logs a second user in on the same
 * page. It then reads the server's lists, the requests in sent, or the calls that the page records
 * in tevrin. Order matters, because held or cut-off work is let through only after the user has
 * changed.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import type { UserType } from '@/session/types';
import { enter, mark, openRoom, write } from '../chatroom/rooms';
import { follow, notification, startedBy } from '../links/steps';
import { startJourneys } from '../support/journey';
import { button } from '../support/phone';
import { dialog, holdDrawing, holdGoogle, openRoute, pickFile, pickPhoto, tab, tap } from '../support/steps';

const journey = startJourneys();
const { openAs, sent } = journey;

const HOME = { TUTOR: 'CaseList', STUDENT: 'StudentSubjectHome' };
const ENTRANCE = { TUTOR: '我是導師', STUDENT: '我是學生或家長' };

/**
 * Returns only once StartPage is reached, so logIn can follow directly. The pattern accepts either
 * wording of the confirming button.
 */
const logOut = async (phone: Page) => {
  await tab(phone, '帳戶').click();
  await tap(phone, '登出', /^確[認定]$/);
  await journey.waitForRoute(phone, 'StartPage');
};

/**
 * Must start on StartPage, where the ENTRANCE buttons are. It waits for the home page of the role,
 * so it does not suit an account whose login lands elsewhere, such as on unread chats.
 */
const logIn = async (phone: Page, role: UserType, ID: number) => {
  await tap(phone, ENTRANCE[role]);
  await phone.getByLabel('電話號碼或電郵地址').fill(journey.account(role, ID).Email);
  await phone.getByLabel('密碼', { exact: true }).fill('tevrin123');
  await phone.keyboard.press('Enter');
  await journey.waitForRoute(phone, HOME[role]);
};

test('a phone gets no notifications of a user who has logged out, also where that had no connection', async () => {
  const { world } = journey.server;
  const phone = await openAs('STUDENT', 1001, { tab: 'StudentSubjectHome' });
  // The registration has to reach the server before the line goes. Otherwise there would be no
  // token to take back.
  await expect.poll(() => world.pushTokens.at(-1)).toMatchObject({ SID: 1001 });
  await phone.context().setOffline(true);
  await logOut(phone);
  // The logout is complete on the phone, but the server still holds the student's entry. This
  // proves that the entry without SID below comes only after the reconnection.
  expect(world.pushTokens.at(-1)).toMatchObject({ SID: 1001 });
  await phone.context().setOffline(false);
  await expect.poll(() => world.pushTokens.at(-1)?.SID, { timeout: 10_000 }).toBeUndefined();

  // Counts the recorded show calls before and after one message and returns the difference: 2
  // before and 3 after gives 1. The second count is taken as soon as message returns, so a
  // notification shown later would be missed.
  const shownOf = (ID: string) =>
    phone.evaluate((id) => {
      const shown = () => tevrin.calls.filter(({ operation }) => operation === 'show').length;
      const before = shown();
      tevrin.notifications.message({ ID: id, page: 'ChatRoomHistory' });
      return shown() - before;
    }, ID);
  expect(await shownOf('1001')).toBe(0);
  await logIn(phone, 'STUDENT', 1101);
  await expect.poll(() => world.pushTokens.at(-1)?.SID).toBe(1101);
  // The 1 for the present user also gives the zeros their meaning: such a message can be shown on
  // this phone.
  expect([await shownOf('1001'), await shownOf('1101')]).toEqual([0, 1]);
});

test("a user's notifications leave the phone at a logout and at a login on another phone, not at a start", async () => {
  // Stays true after the first dismissAll of a page, so it has to be read as false before the
  // event under test.
  const isCleared = (phone: Page) =>
    phone.evaluate(() => tevrin.calls.some(({ operation }) => operation === 'dismissAll'));
  const first = await openAs('STUDENT', 1001, { tab: 'StudentSubjectHome' });
  expect(await isCleared(first)).toBe(false);
  const second = await openAs('STUDENT', 1001, { tab: 'StudentSubjectHome' });
  await dialog(first)
    .getByText(/你的帳戶已在另一部裝置登入/)
    .waitFor();
  expect([await isCleared(first), await isCleared(second)]).toEqual([true, false]);
  const { pushTokens } = journey.server.world;
  // One registration for each phone, then an entry without a user once the first phone has lost
  // its login.
  await expect.poll(() => pushTokens.map(({ SID }) => SID)).toEqual([1001, 1001, undefined]);
  await logOut(second);
  expect(await isCleared(second)).toBe(true);
  // Taken before the account's token changes, so the reopened phone comes with a token that is out
  // of date.
  const storage = journey.rememberedLogin('STUDENT', 1001);
  journey.account('STUDENT', 1001).LoginToken = 'renewed on another phone';
  const closedMeanwhile = await journey.open({ storage });
  await expect.poll(() => isCleared(closedMeanwhile)).toBe(true);
});

test('a user who only looks at a link keeps the notifications of a saved login, until the server refuses it', async () => {
  const { pushTokens } = journey.server.world;
  const student = journey.rememberedLogin('STUDENT', 1001);
  const outdated = { loginId: journey.account('TUTOR', 2001).Email, loginToken: 'outdated' };
  // Opens a fresh phone with two saved logins, the student's good one and a tutor's with an
  // outdated token. Without a message nothing is spread in, which makes it a plain start.
  const start = async (message: Parameters<typeof startedBy>[0] | undefined, route: string) => {
    const storage = { ...student, 'secure.login': { ...Object(student['secure.login']), TUTOR: outdated } };
    await journey.waitForRoute(await journey.open({ ...(message && startedBy(message)), storage }), route);
  };
  await start('type=registertutor', 'LoginOrRegisterPage');
  await start('coupon=20OFF', 'StartPage');
  await start('type=caseProfile', 'CaseList');
  await start({ ...notification('CaseInfo', { ID: 3101 }), userType: 'TUTOR' }, 'StartPage');
  journey.account('STUDENT', 1001).LoginToken = 'renewed';
  await start(undefined, 'StartPage');
  // The list must hold exactly one entry, from the plain start with the refused token. The four
  // starts before it have therefore added none.
  await expect.poll(() => pushTokens).toMatchObject([{ SID: undefined, TID: undefined }]);
});

test('what a tutor has begun outside the app is not done for the next one, and a photo for a chat waits there', async () => {
  const room = journey.scene.roomAt('talking');
  const { TID } = room.ids;
  const phone = await openAs('TUTOR', TID, { tab: 'CaseList' });
  // Both holds must be in place before the photo is picked and the sign-in begins. The functions
  // they return let the held work finish later.
  const draw = await holdDrawing(phone);
  const answerSignIn = await holdGoogle(phone);
  await openRoom(phone, 'TUTOR', room);
  await button(phone, '更多訊息功能').click();
  await pickFile(phone, '相片', 'a.png', 'image/png');
  await button(phone, '返回').click();
  await tab(phone, '帳戶').click();
  await button(phone, '上傳頭像').click();
  await pickPhoto(phone);
  await tap(phone, '設定', 'Google 帳戶連結 未連結', '返回');
  await logOut(phone);
  await logIn(phone, 'TUTOR', 2005);
  const next = journey.account('TUTOR', 2005);
  const { Icon, Social } = next;
  // The picture and the Google answer arrive only now, when another tutor is logged in.
  await draw();
  await answerSignIn();
  // Waits until the chat photo is stored as unsent, because the logout that follows must not
  // overtake it.
  await expect.poll(() => phone.evaluate(() => localStorage.getItem('DRAFTS'))).toContain('unsent');

  await logOut(phone);
  await logIn(phone, 'TUTOR', TID);
  await openRoom(phone, 'TUTOR', room);
  await mark(phone, '傳送失敗').waitFor();
  // The second tutor's picture and linked account are unchanged, and the room still has three
  // messages: the photo waits for 重新傳送.
  expect([next.Icon, next.Social, room.record().messages.length]).toEqual([Icon, Social, 3]);
  await button(phone, '重新傳送').click();
  await expect.poll(() => room.record().messages.at(-1)?.Image).toBeDefined();
});

test.each(['', '?os=ios'])(
  'the next tutor finds no chat of the last one, who has changed phones: %s',
  async (path) => {
    const room = journey.scene.roomAt('talking');
    const { TID } = room.ids;
    const phone = await openAs('TUTOR', TID, { path, tab: 'ChatHistory' });
    await openRoom(phone, 'TUTOR', room);
    await follow(phone, notification('NoSuchPage'));
    await journey.waitForRoute(phone, HOME.TUTOR);
    // Goes to StartPage without logging out. The login is ended by the same tutor's opening on
    // another phone, which brings up the dialog confirmed below.
    await openRoute(phone, 'StartPage');
    await openAs('TUTOR', TID);
    await tap(dialog(phone), '確認');
    await logIn(phone, 'TUTOR', 2005);
    await tab(phone, '對話').click();
    await journey.waitForRoute(phone, 'ChatHistory');
  },
);

test('a blocked tutor who leaves the app on an iPhone still gets notifications', async () => {
  const { pushTokens } = journey.server.world;
  const phone = await enter(journey, 'TUTOR', journey.scene.roomAt('talking'), { path: '?os=ios' });
  await write(phone, 'call 91234567');
  await button(phone, '申請解封').waitFor();
  // Counted after the block, so slice leaves out earlier registrations. Leaving must add exactly
  // one entry, and it still names the tutor.
  const before = pushTokens.length;
  await tap(phone, '離開');
  await journey.waitForRoute(phone, 'StartPage');
  await expect.poll(() => pushTokens.slice(before)).toMatchObject([{ TID: 2001 }]);
});

test("the next tutor promises nothing of the last one's, and sees the newest cases first", async () => {
  const CID = journey.scene.post();
  const phone = await openAs('TUTOR', 2001, { tab: 'CaseList' });
  await button(phone, '排序').click();
  await tap(dialog(phone, '排序'), '學費由低至高', '排序');
  // Shows that the chosen order does reach the request. Without this the later check for a missing
  // ASC would prove nothing.
  await expect.poll(() => JSON.stringify(sent('getTutorCaseList').at(-1))).toContain('ASC');
  const openForm = async () => {
    await phone.getByTestId(`case-${CID}`).click();
    await button(phone, '提交申請').click();
    return dialog(phone, '申請個案').getByRole('checkbox', { name: '歷屆試題' });
  };
  await (await openForm()).click();
  // Leaves the form with its box ticked and nothing submitted, and returns to the main page, where
  // logOut finds its tab.
  await phone.evaluate(() => tevrin.startOver('AfterLoginTutorMain'));
  await logOut(phone);
  await logIn(phone, 'TUTOR', 2005);
  expect(JSON.stringify(sent('getTutorCaseList').at(-1))).not.toContain('ASC');
  expect(await (await openForm()).isChecked()).toBe(false);
});

test('each student finds the own favourites and the star tutors for the own child', async () => {
  const phone = await openAs('STUDENT', 1001, {
    tab: 'StudentSubjectHome',
    storage: { STUDENT_LEVEL_CASE: 'F4', favouriteTutor: [2001] },
  });
  const levelAsked = () => sent('getTutorListRank').at(-1)?.Teach_student_level;
  // Opens the favourites directly and goes back afterwards, so that the next step starts from the
  // home page. Only visible matches count, as the text may also stand on a page underneath.
  const findsFavourite = async (text: string) => {
    await phone.evaluate(() => tevrin.open('StudentFavouriteTutor'));
    await phone.getByText(text).filter({ visible: true }).first().waitFor();
    await phone.evaluate(() => tevrin.back());
    await journey.waitForRoute(phone, 'StudentSubjectHome');
  };
  await expect.poll(levelAsked).toBe('f4-f6');
  await findsFavourite('Miss Wong');
  await logOut(phone);
  await logIn(phone, 'STUDENT', 1101);
  // The last request is still the first student's until the new one is sent, hence the poll.
  await expect.poll(levelAsked).not.toBe('f4-f6');
  await findsFavourite('你還未收藏任何導師');
  await logOut(phone);
  await logIn(phone, 'STUDENT', 1001);
  // The favourites were hidden from the other student, not deleted by the logout.
  await findsFavourite('Miss Wong');
});
