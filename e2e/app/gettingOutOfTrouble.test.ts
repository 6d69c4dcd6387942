/*
 * Starts the app in a browser through the shared journey, drives it into a fault and checks that
 * the user still finds a way on. Some faults are raised in the page through tevrin, others come
 * from odd settings placed in the server's world before a phone opens. After each fault the tests
 * press what the app offers and wait for a page or text that shows it works again.
 */
import { describe, expect, it } from 'vitest';
import { startJourneys } from '../support/journey';
import { button } from '../support/phone';
import { tab } from '../support/steps';

const journey = startJourneys();

describe('a user in trouble', () => {
  it('opens the support chat and comes back to the same page', async () => {
    const phone = await journey.open({ path: '?route=StudentLoginPage' });
    await button(phone, '聯絡客服').click();
    await journey.waitForRoute(phone, 'BeforeLoginCSSupportPage');
    await phone.keyboard.press('Escape');
    await journey.waitForRoute(phone, 'StudentLoginPage');
  });

  it('starts again after a page failed to draw, and the fault is reported', async () => {
    const phone = await journey.open();
    await journey.waitForRoute(phone, 'StartPage');
    // The wait is registered before the fault is caused, because a report sent earlier than the
    // wait would go unnoticed.
    const report = phone.waitForRequest((request) => request.url().endsWith('/crash'));
    await phone.evaluate(() => {
      const get = () => {
        throw new TypeError('The number can not be read');
      };
      // The parameter throws only when it is read, so the fault arises inside the page that uses
      // it. A property defined this way is also not enumerable, so a plain spread of the
      // parameters would skip it.
      tevrin.open('SMSOTPPage', Object.defineProperty({}, 'phoneNo', { get }));
    });
    expect((await report).postDataJSON()).toMatchObject({ message: 'The number can not be read' });
    await button(phone, '重新開啟').click();
    await phone.getByText('我是導師').waitFor();
  });

  it('finds the home whatever the staff wrote into its settings, and the tabs beside a page that fails to draw', async () => {
    const { world } = journey.server;
    const withBanners = (itemList: unknown) => ({ student: { after: { itemList } } });
    const open = async () => {
      const phone = await journey.openAs('STUDENT', 1001, { tab: 'StudentSubjectHome' });
      await phone.getByText('熱門科目').waitFor();
      return phone;
    };
    // The settings must be in place before open, which starts another phone. The first round has
    // null entries inside otherwise well-formed lists, the second a text where a list belongs and
    // a message of another shape.
    world.version = { BannerConfig: withBanners([null]), HighlightMessage: { student: [null] } };
    await open();
    const HighlightMessage = { student: [{ id: 'home', message: { text: 'no text' } }] };
    world.version = { BannerConfig: withBanners('no list'), HighlightMessage };
    const phone = await open();

    await phone.evaluate(() => {
      const get = () => {
        throw new TypeError('The opener can not be read');
      };
      tevrin.open('StudentPremiumTutorialPoster', Object.defineProperty({}, 'from', { get }));
    });
    await button(phone, '重新開啟').waitFor();
    await button(phone, '返回').last().click();
    await tab(phone, '帳戶').click();
    await button(phone, '登出').waitFor();
  });
});
