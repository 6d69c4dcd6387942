/*
 * Checks the lists of ended chatrooms, one for tutors and one for students. Rooms are brought to
 * their end on the server by a cancelling student, some before the list is open and some while it
 * shows, and the list has to follow, also after a broken line. Opening a row must lead to the
 * right room.
 */
import { expect, it } from 'vitest';
import { startJourneys } from '../support/journey';
import { openRoute, paramsOf, tap } from '../support/steps';

const journey = startJourneys();

it('a tutor finds the rooms that have ended, without their phone numbers, and opens one', async () => {
  // The list has to show even though the nickname is refused.
  journey.scene.next('account/getNickname').answer(-1);
  const phone = await journey.open({
    path: '?route=TutorChatRoomHistoryPage',
    storage: journey.rememberedLogin('TUTOR', 2001),
  });
  const rooms = phone.getByRole('button', { name: '學生已取消個案' });
  await rooms.waitFor();

  await journey.takeLineDown(phone);
  // The room ends while the phone is cut off, so the second row proves that the list catches up
  // afterwards.
  journey.scene.roomAt('talking').student.cancels();
  journey.allowLines();
  await rooms.nth(1).waitFor();

  const { student, ids } = journey.scene.roomAt('matched', { SID: 1002 });
  student.says('我的電話是91234567');
  student.cancels();
  await rooms.first().getByText('李太').waitFor();
  expect(await rooms.first().innerText()).not.toContain('91234567');
  await rooms.first().click();
  await journey.waitForRoute(phone, 'HistoryChatroom');
  expect(await paramsOf(phone)).toMatchObject({
    caseId: ids.CID,
    studentId: 1002,
  });
});

it('a student sees in which of the rooms that have ended there are unread messages', async () => {
  const { student, tutor, ids } = journey.scene.roomAt('talking', { SID: 1002 });
  tutor.says('仲有問題可以再問我');
  student.cancels();
  const phone = await journey.openAs('STUDENT', ids.SID);
  await openRoute(phone, 'StudentChatRoomCancelHistoryPage');
  await phone.getByRole('button', { name: '1則未讀訊息' }).click();
  await journey.waitForRoute(phone, 'Chatroom');
  await phone.getByText('仲有問題可以再問我').waitFor();
  await tap(phone, '返回');
  await phone.getByRole('button', { name: 'Miss Wong' }).waitFor();
  await phone.getByText('1則未讀訊息').waitFor({ state: 'detached' });
});
