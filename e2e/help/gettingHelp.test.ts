/*
 * Drives the help pages in a browser: feedback as a student and as a guest, the fee tables, the
 * chatroom bot and the students' questions. The steps work through visible texts and roles, then
 * check the page, the route or what the server's world has stored. One journey serves all the
 * tests, so a failing answer is set with scene.next right before the step that should use it up.
 */
import { expect, it } from 'vitest';
import { phoneIn } from '../chatroom/rooms';
import { startJourneys } from '../support/journey';
import { button } from '../support/phone';
import { answer, openRoute, pickPhoto } from '../support/steps';

const journey = startJourneys();
const { openAs } = journey;

it('feedback outlasts bad input, a refused upload and a refused send, and arrives once', async () => {
  const phone = await openAs('STUDENT', 1001);
  const { world } = journey.server;
  await phone.getByRole('tab', { name: '帳戶' }).click();
  await phone.getByRole('button', { name: /意見/ }).click();
  // Refills both fields on each call, so a try does not depend on the texts left by the one
  // before. It ends by closing the dialog with the outcome, so that the form is free for the next
  // step.
  const submit = async (feedBack: string, contact: string, outcome: string) => {
    await phone.getByRole('textbox', { name: '意見反映' }).fill(feedBack);
    await phone.getByRole('textbox', { name: '聯絡方法' }).fill(contact);
    await button(phone, '提交').click();
    await answer(phone, outcome, '確認');
  };
  const valid = ['希望可以按地鐵站搜尋導師', '9123 4567'] as const;
  // Nine characters, one below the minimum of ten. The contact is valid here, so only the text can
  // be the reason for the refusal.
  await submit('一二三四五六七八九', valid[1], '最少需要10個字');
  // The text now has twelve characters and passes, which leaves the mail address as the thing
  // refused.
  await submit(valid[0], 'mei@tevrin.example', '有效的電話號碼');
  // The first photo is added through one button and the second through another. The loop covers
  // both and leaves the two photos that are counted at the end.
  for (const opener of ['上傳圖片', '新增']) {
    await button(phone, opener).click();
    await pickPhoto(phone);
  }
  await button(phone, '確定').click();
  // Leaving with unsent feedback must ask first. Declining keeps the page and its photos for the
  // tries that follow.
  await button(phone, '返回').click();
  await answer(phone, '尚未儲存', '取消');

  // With times: 1 a single upload request is aborted, and later ones go through again.
  await phone.route(/UserFeedbackUpload/, (upload) => upload.abort(), { times: 1 });
  await submit(...valid, '未能上傳圖片');
  // Photos go up before the feedback itself, so a failed upload must stop the sending.
  expect(journey.asked()).not.toContain('sendFeeBack');
  journey.scene.next('account/sendFeeBack').answer(-1132);
  await submit(...valid, '未能提交意見');
  journey.scene.next('account/sendFeeBack').cut();
  await submit(...valid, '未能提交意見');
  // Nothing is refilled here: the form must still hold its texts and photos after the failures.
  // The outcome is awaited only after withoutLine has ended.
  await journey.withoutLine(phone, () => button(phone, '提交').click());
  await answer(phone, '已收到你的意見', '確認');
  await journey.waitForRoute(phone, 'StudentAccountSummary');
  const Photo = [...world.files.keys()].filter((name) => name.startsWith('feedback/'));
  expect(Photo).toHaveLength(2);
  // An array given to toMatchObject must also match in length, so a second copy left by one of the
  // retries would fail here.
  expect(world.feedback).toMatchObject([{ ID: 1001, Comment: valid[0], ContactMethod: valid[1], Photo }]);
});

it("a guest's feedback arrives, and leaves no photo behind for the next one", async () => {
  const phone = await journey.open({ path: '?os=ios&route=BeforeLoginTutorMain' });
  await phone.getByRole('tab', { name: '帳戶' }).click();
  await phone.getByRole('button', { name: /意見/ }).click();
  const attachPhoto = async () => {
    await button(phone, '上傳圖片').click();
    await pickPhoto(phone);
    await button(phone, '確定').click();
  };
  await attachPhoto();
  await phone.getByRole('textbox', { name: '意見反映' }).fill('希望可以按地鐵站搜尋導師');
  await phone.getByRole('textbox', { name: '聯絡方法' }).fill('91234567');
  await button(phone, '提交').click();
  await phone.getByText('已收到你的意見').waitFor();
  await phone.keyboard.press('Escape');
  await attachPhoto();
  // The photo sheet has to be gone before the count, which does not wait by itself. One remove
  // button means that the photo sent earlier is no longer attached.
  await button(phone, '確定').waitFor({ state: 'hidden' });
  expect(await phone.getByRole('button', { name: /移除/ }).count()).toBe(1);
  expect(journey.server.world.feedback).toMatchObject([{ ID: null, Platform: 'ios' }]);
});

it("the fee table's arrow leads to its guide, and the back button to the cases, also for a guest", async () => {
  const phone = await journey.open({ path: '?route=BeforeLoginTutorMain' });
  await button(phone, '收費模式').click();
  await button(phone, '樂器收費表').click();
  const rows = phone.getByRole('row');
  await expect.poll(() => rows.count()).toBe(10);
  expect(await rows.nth(1).getByRole('cell').allTextContents()).toEqual(['無經驗-1級', '250', '150']);
  await button(phone, '返回').click();
  await button(phone, '語言收費表').click();
  await journey.waitForRoute(phone, 'TutorCasePriceTable');
  await phone.keyboard.press('Escape');
  await journey.waitForRoute(phone, 'CaseList');
});

it('a student reads answers, and asks the bot of a chatroom, which leads to no other site', async () => {
  const phone = await phoneIn(journey, 'STUDENT', journey.scene.room(3008));
  await button(phone, '常見問題').click();
  const bot = phone.frameLocator('iframe');
  await bot.getByRole('link', { name: 'Tevrin 網站' }).click();
  await bot.getByRole('heading', { name: '學生常見問題' }).click();
  await button(phone, '關閉').click();
  await journey.waitForRoute(phone, 'Chatroom');

  await openRoute(phone, 'StudentSettingPage');
  await phone.getByRole('button', { name: /常見問題/ }).click();
  await journey.waitForRoute(phone, 'StudentQA');
  const questions = phone.getByRole('tabpanel').getByRole('button');
  await expect.poll(() => questions.count()).toBe(12);
  await questions.first().click();
  await questions.last().click();
  // Opening the last question must not close the first, hence two expanded buttons.
  expect(await phone.getByRole('button', { expanded: true }).count()).toBe(2);
  // Polled because the position may still change after the click: the opened last row has to end
  // up with its bottom edge above 813 pixels.
  await expect
    .poll(() => questions.last().evaluate((row) => row.getBoundingClientRect().bottom))
    .toBeLessThan(813);
  await phone.getByRole('tab', { name: '帳戶問題' }).click();
  await expect.poll(() => questions.count()).toBe(4);
});
