/*
 * Checks the tab bar: the badges on it and the pages kept behind each tab. Badges are moved by
 * messages and pushes from the server's side, pages by taps or by tevrin inside the app. The tests
 * then read the bar or wait for the route in front. Several of them open pages in more than one
 * tab first, because the point is what happens to the tab that is not in front.
 */
import { push } from '@local-server/world';
import { describe, expect, it } from 'vitest';
import { settle } from '../everyPage/visit';
import { startJourneys } from '../support/journey';
import { openRoute } from '../support/steps';

const journey = startJourneys();

const TUTOR = { Type: 'TUTOR', ID: 2001 } as const;
const STUDENT = { Type: 'STUDENT', ID: 1001 } as const;

describe('badges', () => {
  it('count unread messages, and go on with each push', async () => {
    const phone = await journey.openAs('TUTOR', 2001, { tab: 'ChatHistory' });
    const chats = phone.getByRole('tab', { name: '對話' });
    await chats.getByText('3').waitFor();
    // Three were unread and two are added, hence the five. The count must also hold after the
    // tutor moves to another tab.
    for (const message of ['星期日呢？', '謝謝']) journey.scene.room(3001).student.says(message);
    await chats.getByText('5').waitFor();
    await phone.getByRole('tab', { name: '搜尋' }).click();
    await chats.getByText('5').waitFor();
  });

  it('count on when the server told the unread messages as an empty text', async () => {
    const { world } = journey.server;
    world.nextAnswers.set('chat/unreadMsg', [{ resCode: 1, resMsg: '' }]);
    const phone = await journey.openAs('TUTOR', 2001);
    await journey.waitForRoute(phone, 'CaseList');
    push(world, TUTOR, 'chatMessage', { CID: 3001, SID: 1001, TID: 2001, Message: '你好' });
    // Any whole number will do, since only the form is checked: a badge that had turned into
    // something like NaN would not match.
    await phone.getByRole('tab', { name: '對話' }).getByText(/^\d+$/).waitFor();
  });

  it('tell a student of new applications', async () => {
    const phone = await journey.openAs('STUDENT', 1001);
    await journey.waitForRoute(phone, 'StudentSubjectHome');
    push(journey.server.world, STUDENT, 'tutorApplyCase', { CID: 3001, TutorIDList: [{ TID: 2001 }] });
    await phone.getByRole('tab', { name: '我的個案' }).getByText('新申請').waitFor();
  });
});

describe('tabs', () => {
  it('keep their pages, and hide the bar above their first one', async () => {
    const phone = await journey.openAs('TUTOR', 2001);
    await journey.waitForRoute(phone, 'CaseList');
    const bar = phone.getByRole('tablist');
    await phone.getByRole('tab', { name: '課堂' }).click();
    await phone.evaluate(() => tevrin.open('FAQMain'));
    await journey.waitForRoute(phone, 'FAQMain');
    // Polled, because the bar may take a moment to leave after the route has changed.
    await expect.poll(() => bar.count()).toBe(0);
    await phone.evaluate(() => tevrin.back());
    await journey.waitForRoute(phone, 'AppHistory');
    await bar.waitFor();
  });

  it('bring a tutor to the first page of the search, and leave the pages of other tabs alone', async () => {
    const phone = await journey.openAs('TUTOR', 2001);
    await journey.waitForRoute(phone, 'CaseList');
    await phone.evaluate(() => tevrin.open('SimilarCasePage'));
    await journey.waitForRoute(phone, 'SimilarCasePage');
    // With initial set to false, the navigator keeps the tab's first page beneath the chatroom, so
    // the tab holds more than one page.
    await phone.evaluate(() => tevrin.open('ChatHistory', { screen: 'HistoryChatroom', initial: false }));
    await journey.waitForRoute(phone, 'HistoryChatroom');
    // A third tab is brought to the front, so that both taps below come from outside the tab they
    // lead to.
    await phone.evaluate(() => tevrin.open('AppHistory'));
    await phone.getByRole('tab', { name: '搜尋' }).click();
    await journey.waitForRoute(phone, 'CaseList');
    await phone.getByRole('tab', { name: '對話' }).click();
    // The search went back to its first page although a deeper one was open, but the chat tab must
    // still show its chatroom.
    await journey.waitForRoute(phone, 'HistoryChatroom');
  });

  it('give back to the page in front, not to one that is open in another tab', async () => {
    const phone = await journey.openAs('TUTOR', 2001, { tab: 'AccountSummary' });
    const show = async (screen: string, page: string, params?: object) => {
      await openRoute(phone, 'AfterLoginTutorMain', { screen, params });
      await journey.waitForRoute(phone, page);
      // The next step may start only when the page has come to rest, otherwise two changes of page
      // would overlap.
      await settle(phone);
    };
    const [account, checkin] = ['TutorBankAccountStatus', 'TutorDailyCheckinPage'];
    await show('AccountSummary', account, { screen: account, initial: false });
    await show('CaseList', checkin, { screen: checkin, initial: false });
    // The order is what matters: the account page was opened first, the check-in page later in
    // another tab, and now the account page is in front again. Going back must lead to the summary
    // beneath it, not to the check-in page.
    await show('AccountSummary', account);
    await phone.keyboard.press('Escape');
    await journey.waitForRoute(phone, 'AccountSummary');
  });

  it('bring a student home to the first page', async () => {
    const phone = await journey.openAs('STUDENT', 1001);
    await journey.waitForRoute(phone, 'StudentSubjectHome');
    await phone.evaluate(() => tevrin.open('StudentSpeedDatingHomePage'));
    // Opens the first page again from within the app before the student leaves the tab, so the tap
    // on the home tab meets a tab with some history.
    await phone.evaluate(() => tevrin.open('StudentSubjectHome'));
    await phone.getByRole('tab', { name: '我的個案' }).click();
    await journey.waitForRoute(phone, 'ChatRoomHistory');
    await phone.getByRole('tab', { name: '主頁' }).click();
    await journey.waitForRoute(phone, 'StudentSubjectHome');
  });
});
