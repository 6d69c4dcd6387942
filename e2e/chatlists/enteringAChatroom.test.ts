/*
 * Takes tutors and students from the chat lists into rooms and back, checking unread counts,
 * failed loads and sends, bans and blocks, and the questions asked after a match. A test puts a
 * room at some stage on the server, lets the other side act there without a phone, and watches the
 * one phone it opened. Failures and delays are arranged through the scene before the step that
 * triggers them, and held answers are released once their requests have arrived. Checks that
 * something is absent follow a wait, since they would otherwise pass too early.
 */
import { expect, it } from 'vitest';
import { t } from '@/i18n/Translations';
import { DAY, MINUTE, SECOND } from '@/tools/durations';
import { composer, enter, mark, openRoom, said, write } from '../chatroom/rooms';
import { COUNTDOWNS_HELD, letCountdownsRun } from '../support/countdowns';
import { startJourneys } from '../support/journey';
import { button, CHAT_NOTICES_UNSEEN } from '../support/phone';
import { dialog, select, tap } from '../support/steps';
import { takeToasts } from '../support/toasts';

const journey = startJourneys();
const { openAs, sent } = journey;

it('a tutor finds the unread room first, and reads rules and guide on the way into it', async () => {
  // The messages go to the room made first, so its place at the top comes from them and not from
  // the order of creation.
  const older = journey.scene.roomAt('talking', { TID: 2005, SID: 1002 });
  const newer = journey.scene.roomAt('talking', { TID: 2005 });
  older.student.says('你好', '想問時間', '打給我 91234567');
  const phone = await openAs('TUTOR', 2005, { storage: CHAT_NOTICES_UNSEEN, ...COUNTDOWNS_HELD });
  await phone.getByRole('tab', { name: '對話' }).click();
  const rows = phone.getByRole('button', { name: /確認補習/ });
  await rows.first().getByLabel('3則未讀訊息').waitFor();
  // Of 91234567 the list covers five digits and leaves the last three: *****567.
  expect(await rows.first().innerText()).toContain('打給我 *****567');

  newer.student.says('在嗎？');
  // The new message moves its room to the top, so the older one is second; without this wait the
  // next tap could hit the wrong row.
  await rows.first().getByText('在嗎？').waitFor();
  await rows.nth(1).click();
  await phone.getByRole('button', { name: '餘下 10 秒', disabled: true }).waitFor();
  await letCountdownsRun(phone);
  await button(phone, '確定').click();
  for (const word of ['好', ...Array(5).fill('下一頁'), '完成']) await button(phone, word).click();
  await button(phone, '返回').click();
  await rows.first().getByText('在嗎？').waitFor();
  expect(await phone.getByLabel('3則未讀訊息').count()).toBe(0);
  expect(older.tutor.ask('chat/unreadMsg').resMsg).toContainEqual(
    expect.objectContaining({ ID: older.ids.CID, numOfUnreadMsg: 0 }),
  );

  await rows.first().click();
  await button(phone, '選定時間').click();
});

it.each([
  ['TUTOR', 'ChatHistory'],
  ['STUDENT', 'ChatRoomHistory'],
] as const)('an unread room whose messages could not be loaded stays unread for a %s', async (role, tab) => {
  const room = journey.scene.roomAt('talking', { TID: 2005, SID: 1103 });
  (role === 'TUTOR' ? room.student : room.tutor).says('改為五時可以嗎？');
  const phone = await openAs(role, role === 'TUTOR' ? 2005 : 1103, { tab });
  const unread = phone.getByRole('button', { name: /改為五時可以嗎？/ }).getByLabel(/則未讀訊息/);
  await unread.waitFor();
  // The room opens without a line and gets no messages, so going back must leave the count as it
  // was.
  await journey.takeLineDown(phone);
  await unread.click();
  await journey.waitForRoute(phone, role === 'TUTOR' ? 'HistoryChatroom' : 'Chatroom');
  await tap(phone, '返回');
  await unread.waitFor();
  journey.allowLines();
  await unread.click();
  await said(phone, '改為五時可以嗎？').waitFor();
  await tap(phone, '返回');
  await unread.waitFor({ state: 'detached' });
});

it('a chat list shows where a message has not arrived, also after the phone has closed the app', async () => {
  const { scene } = journey;
  const room = scene.roomAt('talking', { TID: 2005 });
  const phone = await openAs('TUTOR', 2005, { tab: 'ChatHistory' });
  const row = phone.getByRole('button', { name: /雙方未確認補習/ }).first();
  await row.click();
  scene.next('chat/addChatMessage').answer(-1132);
  await write(phone, '改為五時可以嗎？');
  await mark(phone, '傳送失敗').waitFor();
  await tap(phone, '返回');
  await row.getByText('訊息未確認送出').waitFor();

  await phone.reload();
  await row.getByText('訊息未確認送出').waitFor();
  // A later message replaces the warning in the row, yet the failed one is still in the room to be
  // sent again.
  room.student.says('在嗎？');
  await row.getByText('在嗎？').waitFor();
  await row.click();
  await tap(phone, '重新傳送');
  await mark(phone, '已傳送').waitFor();
  await tap(phone, '返回');
  await row.getByText('改為五時可以嗎？').waitFor();
  // The student's line and the resent one are two of the five, so a copy left from the failed
  // attempt would make six.
  expect(room.record().messages).toHaveLength(5);
});

it('a chat list that could not be loaded says so, and can be tried again', async () => {
  const phone = await openAs('TUTOR', 2001);
  journey.scene.next('case/getTutorChatroomList').answer(-1304);
  await phone.getByRole('tab', { name: '對話' }).click();
  await button(phone, '重試').click();
  await phone.getByText('[CID-3009]').waitFor();
});

it("a student who follows a link into another's room is sent back", async () => {
  const phone = await openAs('STUDENT', 1002);
  await openRoom(phone, 'STUDENT', journey.scene.room(3001));
  await dialog(phone, '錯誤').getByText('-9998').waitFor();
  await button(phone, '確認').click();
  await phone.waitForFunction(() => tevrin.currentRoute() !== 'Chatroom');
});

it('a banned tutor is told so, without the rules before it, and sent back', async () => {
  const room = journey.scene.roomAt('talking');
  Object.assign(room.tutor.account, { BanInfo: { Banned: true, BannedCount: 1 } });
  // The rules are still unseen here and would be due on entry, but the ban has to come first.
  const phone = await enter(journey, 'TUTOR', room, { storage: CHAT_NOTICES_UNSEEN });
  await dialog(phone).getByText(t('Tab2_Tutor.TutorApplyCase.bannedApplyTitle')).waitFor();
  await phone.keyboard.press('Escape');
  await phone.waitForFunction(() => tevrin.currentRoute() !== 'HistoryChatroom');
});

it('a ban keeps a tutor out of new rooms until its end, also in an app that stays open', async () => {
  const room = journey.scene.roomAt('locked');
  const phone = await openAs('TUTOR', room.ids.TID);
  const releaseTime = Date.now() + 2 * DAY;
  // Set after the phone has opened, so the app has to learn of it while running.
  room.tutor.account.BanInfo = { Banned: true, BannedCount: 1, releaseTime };
  await openRoom(phone, 'TUTOR', room);
  await tap(phone, '解鎖對話');
  await dialog(phone).getByRole('checkbox').click();
  await tap(phone, '確定');
  // The ban was set to last two days and a little of it is gone, so the rest reads as 1 day and 23
  // hours.
  await dialog(phone)
    .getByText(/距離解除封鎖尚餘：1天23/)
    .waitFor();
  expect(room.record().isTutorSideLocked).toBe(true);

  // After a fresh start the ban meets the tutor on entering the room, before the unlocking is
  // reached.
  await phone.reload();
  await phone.getByRole('tab', { name: '對話' }).waitFor();
  await openRoom(phone, 'TUTOR', room);
  await dialog(phone).getByText(t('Tab2_Tutor.TutorApplyCase.bannedApplyTitle')).waitFor();
  await phone.keyboard.press('Escape');
  await phone.waitForFunction(() => tevrin.currentRoute() !== 'HistoryChatroom');
  // Only the phone's clock is moved, to a minute past the end. The time is handed over as an
  // argument because the function runs in the page and cannot see the test's variables.
  await phone.evaluate((time) => tevrin.setClock(time), releaseTime + MINUTE);
  await openRoom(phone, 'TUTOR', room);
  await button(phone, '解鎖對話').click({ trial: true });
});

it('a student can complain in a closed room whose tutor has been banned', async () => {
  const room = journey.scene.roomAt('matched');
  room.student.cancels({ LessonCompleted: 0 });
  room.tutor.account.BanInfo = { Banned: true, BannedCount: 2, releaseTime: Date.now() + DAY };
  const phone = await enter(journey, 'STUDENT', room);
  await tap(phone, '投訴導師', '導師缺席或遲到', '確認');
  await phone.getByText(/已收到你的投訴/).waitFor();
  expect(room.record().HasComplain).toBe(true);
});

it('a tutor blocked for a phone number reads so once, and only new talks stay covered', async () => {
  const taught = journey.scene.roomAt('matched', { TID: 2005 });
  const talk = journey.scene.roomAt('talking', { TID: 2005, SID: 1002 });
  taught.tutor.account.Block = -3;
  const phone = await openAs('TUTOR', 2005, { tab: 'ChatHistory' });
  await tap(phone, '關閉');
  await phone.getByText('配對成功', { exact: true }).click();
  await composer(phone).waitFor();
  // Holding the record back keeps the room waiting for it, and the buttons must be covered already
  // then, not only after the answer.
  const record = journey.scene.next('case/getMatchCase').hold();
  await openRoom(phone, 'TUTOR', talk);
  await record.arrived;
  for (const name of ['更多訊息功能', '錄音']) expect(await button(phone, name).isDisabled()).toBe(true);
  record.release();
  await tap(phone, '申請解封');
  await dialog(phone, '解封申請處理中').waitFor();
  expect(taught.tutor.account.Block).toBe(-2);
});

it('a matched tutor tells how many more students there is room for', async () => {
  const phone = await enter(journey, 'TUTOR', journey.scene.roomAt('matched'));
  await button(phone, '會接受').click();
  // The server carries out the change and then the reply is lost; the phone must still move on to
  // the timetable.
  journey.scene.next('account/updateAccount').actThenCut();
  await select(phone, '3');
  await journey.waitForRoute(phone, 'TutorProfileTimeTableEditPage');
  // Array lengths are compared too, so a second update sent because of the lost reply would fail
  // here.
  await expect.poll(() => sent('updateTutor')).toMatchObject([{ TeachingVacancy: 3, isOpenApply: true }]);
});

it('a tutor reads that the answer about new students was not saved once no dialog hides it', async () => {
  const relay = await journey.openRelay();
  const phone = await enter(journey, 'TUTOR', journey.scene.roomAt('matched'));
  await button(phone, '暫不接受').waitFor();
  await journey.untilAnswered(phone);
  journey.scene.next('account/updateAccount').answer(-1);
  // The refusal cannot reach the phone until the relay speaks again, which gives time to open the
  // dialog that will be in its way.
  relay.fallSilent();
  await tap(phone, '暫不接受', '電話');
  await dialog(phone).waitFor();
  relay.speakAgain();
  await journey.untilAnswered(phone);
  expect(await takeToasts(phone)).toEqual([]);
  await phone.keyboard.press('Escape');
  await expect.poll(() => takeToasts(phone)).toEqual([expect.stringContaining('較早前的操作未能完成')]);
});

it("a tutor's tabs that are opened anew load the chats once", async () => {
  journey.scene.roomAt('talking', { TID: 2005 });
  const phone = await openAs('TUTOR', 2005, { tab: 'ChatHistory' });
  const room = phone.getByText('雙方未確認補習');
  await room.waitFor();
  await journey.untilAnswered(phone);
  const asked = journey.timesAsked('unreadMsg');
  // The old tabs stay until the new ones have slid in, which takes for ever here.
  await phone.clock.install();
  // The clock can only be paused at a time ahead of it, hence the few seconds added.
  await phone.clock.pauseAt(Date.now() + 3 * SECOND);
  await phone.evaluate(() => tevrin.startOver('AfterLoginTutorMain', { screen: 'ChatHistory' }));
  // Two matches mean that old and new tabs exist side by side, which is when a double load could
  // occur.
  await expect.poll(() => room.count()).toBe(2);
  await journey.untilAnswered(phone);
  expect(journey.timesAsked('unreadMsg') - asked).toBe(1);
});

it('a student who puts the rating off is not asked again that day', async () => {
  const room = journey.scene.roomAt('matched');
  const phone = await enter(journey, 'STUDENT', room, { storage: CHAT_NOTICES_UNSEEN });
  await button(phone, '是').click();
  await button(phone, '稍後再說').click();
  await button(phone, '返回').click();
  await openRoom(phone, 'STUDENT', room);
  await button(phone, '其他功能').click();
  // The menu is waited for first, so the room has had time to ask before the question is counted
  // as absent.
  await button(phone, '個案詳情').waitFor();
  expect(await phone.getByText('你的意見').count()).toBe(0);
});

it("the dot of a tutor's lessons stands for invitations alone, until each is answered or has ended", async () => {
  const { scene } = journey;
  const phone = await openAs('TUTOR', 2005);
  const lessons = phone.getByRole('tab', { name: '課堂' });
  await lessons.waitFor();
  // A dot is known only by its inner width of 8 pixels, so a change of its size makes this count
  // 0.
  const dots = () =>
    lessons.evaluate(
      (tab) => [...tab.querySelectorAll('*')].filter(({ clientWidth }) => clientWidth === 8).length,
    );
  const asked = journey.timesAsked('getApplyList');
  const CID = scene.post();
  scene.apply(CID, 2005);
  scene.pick(CID, 2005);
  // The phone must have fetched the list again and got it; a 0 read earlier would say nothing
  // about the picked application.
  await expect.poll(() => journey.timesAsked('getApplyList')).toBeGreaterThan(asked);
  await journey.untilAnswered(phone);
  expect(await dots()).toBe(0);
  await tap(phone, '對話');
  await phone.getByRole('img', { name: '等待解鎖' }).waitFor();

  const invitation = scene.invite(scene.post(), 2005);
  await expect.poll(dots).toBe(1);
  await openRoom(phone, 'TUTOR', invitation);
  await tap(phone, '解鎖對話');
  await dialog(phone).getByRole('checkbox').click();
  await tap(phone, '確定');
  await composer(phone).waitFor();
  await tap(phone, '返回');
  await expect.poll(dots).toBe(0);

  const withdrawn = scene.invite(scene.post(), 2005);
  await expect.poll(dots).toBe(1);
  withdrawn.student.cancels();
  await expect.poll(dots).toBe(0);
});

it('many messages at once cost a tutor a few loads, and the list is right after them', async () => {
  const rooms = Array.from({ length: 12 }, () => journey.scene.roomAt('talking', { TID: 2005 }));
  const phone = await openAs('TUTOR', 2005, { tab: 'ChatHistory' });
  await journey.untilAnswered(phone);
  const before = journey.asked().length;
  // Both loads are held so that the 24 events of the loop, two per room, pile up while one of each
  // is running.
  const load = journey.scene.next('case/getTutorChatroomList').hold();
  const count = journey.scene.next('case/getApplyList').hold();
  for (const { student } of rooms) {
    student.says('星期日呢？');
    student.proposes();
  }
  await Promise.all([load.arrived, count.arrived]);
  load.release();
  count.release();
  await expect.poll(() => phone.getByText('星期日呢？').count()).toBe(rooms.length);
  await journey.untilAnswered(phone);
  // Fewer than 12 requests of any kind may follow those 24 events, so loading once per event or
  // per room fails.
  expect(journey.asked().length - before).toBeLessThan(rooms.length);
});
