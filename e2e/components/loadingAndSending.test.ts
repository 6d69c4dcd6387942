/*
 * Tries long lists and sent changes in the app's gallery, where checkboxes on the page itself
 * delay replies or cut the line. With the delay on, a reply waits until 回覆 is pressed, so a test
 * can act between request and reply. The page also prints how many requests were made, which shows
 * doubles. The last test uses the app itself with a remembered login.
 */
import type { Locator, Page } from 'playwright-core';
import { describe, expect, it } from 'vitest';
import { startJourneys } from '../support/journey';
import { button, doubleTap, pullDown } from '../support/phone';
import { openRoute } from '../support/steps';

const journey = startJourneys();

const openSection = (name: string) => journey.open({ path: `?gallery=${name}` });
const rowsOf = (phone: Page): Locator => phone.getByText(/^個案 \d+\//);
/**
 * Each call flips the box, so a second call with the same name restores the line.
 */
const setLine = (phone: Page, name: '延遲' | '斷線') => phone.getByRole('checkbox', { name }).click();

describe('a reader of a long list', () => {
  it('scrolls through a thousand rows, of which a few screens are mounted', async () => {
    const phone = await openSection('list');
    await rowsOf(phone).first().hover();
    let most = 0;
    // Scroll until both the footer and the last row are there, whichever comes first.
    while ((await phone.getByText(/^沒有更多記錄|^個案 1000/).count()) < 2) {
      await phone.mouse.wheel(0, 1200);
      // Measured after every turn of the wheel, because rows that pile up in the middle of the
      // list could be gone again at its end.
      most = Math.max(most, await rowsOf(phone).count());
    }
    expect(most).toBeLessThan(120);
    // The exact number of requests would show a page of rows that was loaded twice.
    expect(await phone.getByText(/^請求|^個案 1000/).allTextContents()).toEqual([
      '請求 21',
      '個案 1000/1000',
    ]);
  });

  it('never sees the rows of a filter that was left', async () => {
    const phone = await openSection('list');
    await setLine(phone, '延遲');
    await phone.getByRole('tab', { name: '三行' }).click();
    await phone.getByRole('progressbar').waitFor();
    expect(await rowsOf(phone).count()).toBe(0);
    await phone.getByRole('tab', { name: '沒有記錄' }).click();
    // Lets the replies go after the tab has changed. The three rows of the tab that was left must
    // not appear under this one.
    await button(phone, '回覆').click();
    await phone.getByText('暫時沒有記錄').waitFor();
    expect(await rowsOf(phone).count()).toBe(0);
  });

  it('is told of a lost reply, and the next pull loads', async () => {
    const phone = await openSection('list');
    await setLine(phone, '斷線');
    await phone.getByRole('tab', { name: '三行' }).click();
    await button(phone, '重試').waitFor();
    await setLine(phone, '斷線');
    // There are no rows to pull on after a failed first load, so the pull starts on the message.
    await pullDown(phone, phone.getByText('未能載入', { exact: true }));
    await expect.poll(() => rowsOf(phone).count()).toBe(3);

    await setLine(phone, '斷線');
    await pullDown(phone, rowsOf(phone).first());
    await phone.getByText('未能更新').waitFor();
    // A failed refresh keeps the rows that were already there.
    expect(await rowsOf(phone).count()).toBe(3);
  });
});

describe('somebody who sends a change', () => {
  it('can leave while it is on its way, but not while paying, and pays once', async () => {
    const phone = await openSection('page');
    // Sends the click event straight to the element, so it works even when something lies over it.
    const release = () => phone.getByText('回覆').dispatchEvent('click');
    await setLine(phone, '延遲');
    await phone.getByText('$500').click();
    await phone.getByRole('progressbar').waitFor();
    await phone.keyboard.press('Escape');
    await release();
    // The change was completed although the page had been left: $500 became $400.
    await phone.getByText('$400').waitFor();

    await doubleTap(button(phone, '付款'));
    await phone.getByRole('progressbar').waitFor();
    await phone.keyboard.press('Escape');
    await release();
    await phone.getByText('$300').waitFor();
    // The price fell once, from $400 to $300, despite the double tap. Escape was pressed twice but
    // the page was left once, as it does nothing during a payment.
    expect(await phone.getByText(/^請求|^已返回/).allTextContents()).toEqual(['請求 3', '已返回 1 次']);

    await setLine(phone, '斷線');
    await button(phone, '付款').click();
    // With the reply lost, the page can not know whether the payment went through, so it warns
    // against paying again.
    await phone.getByText('以免重複交易').waitFor();
  });
});

describe('a student', () => {
  it('finds the live courses once they are switched on, and returns from the FAQ to the page that opened it', async () => {
    const phone = await journey.open({
      path: '?liveCourses',
      storage: journey.rememberedLogin('STUDENT', 1001),
    });
    await phone.getByRole('tab', { name: '直播班' }).click();
    await journey.waitForRoute(phone, 'StudentLiveTutorialListPage');

    await openRoute(phone, 'StudentQA');
    await journey.waitForRoute(phone, 'StudentQA');
    await openRoute(phone, 'FAQMain', { name: 'FAQMain' });
    await journey.waitForRoute(phone, 'FAQMain');
    // Back has to lead to StudentQA, which opened the FAQ, and not to the live courses visited
    // before it.
    await phone.keyboard.press('Escape');
    await journey.waitForRoute(phone, 'StudentQA');
  });
});
