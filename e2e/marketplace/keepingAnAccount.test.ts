/*
 * Plays account journeys of tutors and students in a browser page against a server whose state the
 * test can read and steer. The journeys start either in the gallery, logged in through a function
 * of the page, or in the app itself with a role, a tab and stored drafts. Checks go both ways: the
 * page must show the right text, and the account object or the count of requests must agree.
 * Faults are set up before the tap that meets them, since they apply to the next request of that
 * kind.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import type { UserType } from '@/session/types';
import { startJourneys } from '../support/journey';
import { passUntil } from '../support/passUntil';
import { button, doubleTap } from '../support/phone';
import { dialog, pickFile, tap } from '../support/steps';
import { readToast } from '../support/toasts';

const journey = startJourneys();
/**
 * Counts requests by name. The tests compare it with exact numbers, so one extra request fails
 * them as surely as a missing one.
 */
const { timesAsked } = journey;

/**
 * Logs in by calling the page's own function instead of filling in a form. It waits for the first
 * region before that call, so that the gallery has been drawn. The login goes in as an argument
 * because the callback runs inside the page and can't see variables of the test.
 */
const openGalleryAs = async (role: UserType, id: number, section: string) => {
  const account = journey.account(role, id);
  if (!account.Pwd) throw new Error(`${role} ${id} has no password`);
  const phone = await journey.open({ path: `?gallery=${section}` });
  await phone.getByRole('region').first().waitFor();
  await phone.evaluate((login) => tevrin.logIn(...login), [role, account.Email, account.Pwd] as const);
  // The password is a copy of the text used at login. It stays the old one while `account.Pwd`
  // changes, which the password test needs for its second try.
  return { phone, account, password: account.Pwd };
};

const draftOf = (ID: number) => ({ DRAFTS: [[`${ID} message 3001 2001`, 'hello']] });
const storedDrafts = (phone: Page) => phone.evaluate(() => localStorage.getItem('DRAFTS'));

it('a tutor changes the password at the second try, links Google and deletes the account', async () => {
  const { phone, account, password } = await openGalleryAs('TUTOR', 2001, 'account');
  const field = (name: string) => phone.getByLabel(name, { exact: true });
  await field('現時密碼').fill('not mine');
  await field('新密碼').fill('Abcdefg1');
  await field('確認新密碼').fill('Abcdefg1');
  await button(phone, '更改密碼').click();
  await readToast(phone, '現時密碼不正確');
  // Only the current password is filled in again. The second try therefore also relies on the form
  // keeping both entries of the new password after the refusal.
  await field('現時密碼').fill(password);
  await button(phone, '更改密碼').click();
  await readToast(phone, '已成功更改密碼');
  // The server's own record is read here, so a toast without a real change would fail.
  expect(account.Pwd).toBe('Abcdefg1');

  await button(phone, 'Google 帳戶連結 未連結').click();
  await phone.getByText('已成功連結 Google').waitFor();
  await button(phone, '確認').click();
  expect(account.Social?.type).toBe('Google');

  const confirmDeletion = async (number: string) => {
    await tap(phone, '刪除我的帳戶');
    await button(phone, '我在Tevrin找不到個案').click();
    await field('電話號碼').fill(number);
    // Two quick taps must still send a single request. The final count of this test depends on
    // that.
    await doubleTap(button(phone, '確認'));
  };
  // A number that isn't the account's is refused, and the password checked below shows that the
  // account still exists.
  await confirmDeletion('20000000');
  await phone.getByText(/^刪除申請失敗/).waitFor();
  await button(phone, '確認').click();
  expect(account.Pwd).toBe('Abcdefg1');
  await confirmDeletion(`+852 ${account.Phone}`);
  await phone.getByText(/^刪除申請成功/).waitFor();
  // The notice of success is left with Escape instead of its button, and the logout must follow
  // all the same.
  await phone.keyboard.press('Escape');
  await expect.poll(() => timesAsked('logout')).toBe(1);
  // Two deletions were asked for, one refused and one granted, although each was confirmed by a
  // double tap. With a request per tap the count would be 4.
  expect([account.Pwd, timesAsked('deleteAccount')]).toEqual([null, 2]);
});

it.each([
  ['TUTOR', 2005, 'AccountSummary', '設定', '我在Tevrin找不到個案'],
  ['STUDENT', 1001, 'StudentAccountSummary', '帳戶設定', '我在Tevrin找不到導師'],
] as const)(
  'a %s reads of the 30 days, also where the reply to the deletion was lost',
  async (role, ID, tab, settings, reason) => {
    const phone = await journey.openAs(role, ID, { tab, storage: draftOf(ID) });
    await tap(phone, settings, '刪除我的帳戶', reason);
    await dialog(phone)
      .getByText(/提取錢包餘額/)
      .waitFor();
    await phone.getByLabel('電話號碼', { exact: true }).fill(journey.account(role, ID).Phone);
    // Set before the confirming tap, since it concerns the next deletion request. The account is
    // deleted but the reply never comes, so the page has to find out about the success in another
    // way.
    journey.scene.next('account/deleteAccount').actThenCut();
    await button(phone, '確認').click();
    await phone.getByText(/^刪除申請成功/).waitFor();
    await button(phone, '確認').click();
    await journey.waitForRoute(phone, 'StartPage');
    // The count of 1 shows that the lost reply didn't lead to a second deletion request.
    expect([timesAsked('deleteAccount'), await phone.getByRole('dialog').count()]).toEqual([1, 0]);
    // The draft put into storage at the start must be gone, leaving an empty list and not a
    // missing entry.
    expect(await storedDrafts(phone)).toBe('[]');
  },
);

it('a tutor whose settings do not load, and whose line stays away after the deletion, reads of the 30 days once it is back', async () => {
  const phone = await journey.openAs('TUTOR', 2005, { tab: 'AccountSummary', storage: draftOf(2005) });
  // The first request for the tutor's data has to be over before the failure is set up. Otherwise
  // that one would take the failure, and the settings would load normally.
  await expect.poll(() => timesAsked('getTutorInfo')).toBe(1);
  journey.scene.next('tutor/getTutorInfo').answer(-9992);
  await tap(phone, '設定', '刪除我的帳戶', '我在Tevrin找不到個案');
  await phone.getByLabel('電話號碼', { exact: true }).fill(journey.account('TUTOR', 2005).Phone);
  const reply = journey.scene.next('account/deleteAccount').hold();
  // Installed before the confirmation, so that waits which the page begins from then on run on the
  // clock that the test can move forward.
  await phone.clock.install();
  await button(phone, '確認').click();
  // The line may be cut only after the request has reached the server. Cut earlier, the deletion
  // might never have been asked for.
  await reply.arrived;
  // With the reply still out, the line breaks and none opens.
  journey.server.world.refuseUntil = Number.POSITIVE_INFINITY;
  journey.cutLine();
  const unknown = phone.getByText(/^連線中斷，未能確定刪除申請/);
  await passUntil(phone, async () => (await unknown.count()) > 0);
  await button(phone, '確認').click();
  // New connections are allowed only after the notice of the unknown result was confirmed, so the
  // page must go on asking after that tap.
  journey.allowLines();
  await passUntil(phone, async () => (await phone.getByText(/^刪除申請成功/).count()) > 0);
  await button(phone, '確認').click();
  await journey.waitForRoute(phone, 'StartPage');
  expect(await storedDrafts(phone)).toBe('[]');
});

const pickVideo = async (phone: Page) => {
  await button(phone, '上傳簡介影片').click();
  await pickFile(phone, '從相片圖庫中選取', 'me.mp4', 'video/mp4');
};

it('a video is under review only once it has really been stored', async () => {
  const { phone, account } = await openGalleryAs('TUTOR', 2001, 'tutor');
  // Each upload to the object store fails from here on, until `unrouteAll` lifts this for the
  // second try.
  await phone.route('**/objects/**', (route) => route.abort());
  await pickVideo(phone);
  await button(phone.getByRole('dialog', { name: '錯誤' }), '確認').click();
  // After the failed upload the profile must still be marked as not verified. The same text has to
  // vanish after the upload that works.
  expect(await phone.getByText('未認證').count()).toBe(1);
  await phone.unrouteAll();
  await pickVideo(phone);
  await phone.getByRole('dialog', { name: '上傳成功' }).waitFor();
  expect(await phone.getByText('未認證').count()).toBe(0);
  expect(account.profile.VideoDetail).toEqual({ url: expect.stringMatching(/\.mp4$/), status: 2 });
});

it('a heart asks a guest to log in; set by a student, it shows in every row of that tutor', async () => {
  const guest = await journey.open({ path: '?gallery=tutorRows' });
  await guest.getByRole('checkbox').first().click();
  await guest.getByRole('dialog', { name: '用戶未登入' }).waitFor();
  expect(timesAsked('addTutorMultipleNumbers')).toBe(0);

  const { phone } = await openGalleryAs('STUDENT', 1001, 'tutorRows');
  // Counts the checked hearts of all rows. One tap on the first row makes it 2, and a tap on the
  // last row brings it back to 0, so both rows must follow the same tutor.
  const setHearts = () => phone.getByRole('checkbox', { checked: true }).count();
  await phone.getByRole('checkbox').first().click();
  await expect.poll(setHearts).toBe(2);
  await phone.getByRole('checkbox').last().click();
  await expect.poll(setHearts).toBe(0);
  // The guest's tap has left this count at 0, so the 1 can come only from the student's taps.
  await expect.poll(() => timesAsked('addTutorMultipleNumbers')).toBe(1);
});
