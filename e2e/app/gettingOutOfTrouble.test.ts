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
    const report = phone.waitForRequest((request) => request.url().endsWith('/crash'));
    await phone.evaluate(() => {
      const get = () => {
        throw new TypeError('The number can not be read');
      };
      tevrin.open('SMSOTPPage', Object.defineProperty({}, 'phoneNo', { get }));
    });
    expect((await report).postDataJSON()).toMatchObject({ message: 'The number can not be read' });
    await button(phone, '重新開啟').click();
    await phone.getByText('我是導師').waitFor();
  });

  it('keeps the home whatever the staff left empty, and the other tabs when the home fails to draw', async () => {
    const { world } = journey.server;
    const withBanners = (itemList: unknown) => ({ student: { after: { itemList } } });
    world.version = { BannerConfig: withBanners([null]), HighlightMessage: { student: [null] } };
    const home = await journey.openAs('STUDENT', 1001);
    await home.getByText('熱門科目').waitFor();

    world.version = { BannerConfig: withBanners('no list') };
    const phone = await journey.openAs('STUDENT', 1001);
    await button(phone, '重新開啟').waitFor();
    await tab(phone, '帳戶').click();
    await button(phone, '登出').waitFor();
  });
});
