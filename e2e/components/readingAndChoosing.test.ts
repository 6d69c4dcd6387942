/*
 * Tries the dialogs of the app's gallery by touch, keyboard and back button: rules with a
 * countdown, lists of options and a typed request. The countdown is held from the start and let go
 * by the test, so the steps before its end do not race against the clock. Escape serves as the
 * phone's back button.
 */
import type { Locator } from 'playwright-core';
import { describe, expect, it } from 'vitest';
import { COUNTDOWNS_HELD, letCountdownsRun } from '../support/countdowns';
import { startJourneys } from '../support/journey';
import { button } from '../support/phone';
import { dialog } from '../support/steps';

const journey = startJourneys();

const openGallery = () => journey.open({ path: '?gallery' });

describe('rules to be read for five seconds, with a box and an explanation over them', () => {
  // The locators are made before any dialog is open. They look for their element at each use, so
  // they also work for dialogs that appear later.
  const open = async () => {
    const phone = await journey.open({ path: '?gallery', ...COUNTDOWNS_HELD });
    const rules = dialog(phone, '導師守則');
    return {
      phone,
      rules,
      explanation: dialog(phone, '收費說明'),
      opener: button(phone, '守則倒數'),
      box: rules.getByRole('checkbox', { name: '不再顯示' }),
    };
  };

  it('are read by touch', async () => {
    const { phone, rules, explanation, opener, box } = await open();
    await opener.tap();
    // Playwright would wait for the button to become enabled, so the tap is forced. Neither this
    // tap nor the next one, beside the dialog, may close the rules.
    await rules.getByText('餘下 5 秒').tap({ force: true });
    await phone.touchscreen.tap(5, 5);
    await box.tap();
    await button(rules, '說明').tap();
    await button(explanation, '確定').tap();
    await explanation.waitFor({ state: 'hidden' });
    // Closing the explanation must leave the layer below as it was, with its box still ticked.
    expect(await box.isChecked()).toBe(true);
    await letCountdownsRun(phone);
    await button(rules, '我知道了').tap();
    await rules.waitFor({ state: 'hidden' });
  });

  it('are read with the keyboard alone', async () => {
    const { phone, rules, explanation, opener, box } = await open();
    // Presses Tab until the place has the focus. A place that the keyboard can not reach keeps
    // this going until the test runs out of time.
    const walkTo = async (place: Locator) => {
      while (!(await place.evaluate((element) => element === document.activeElement)))
        await phone.keyboard.press('Tab');
    };
    await opener.focus();
    await phone.keyboard.press('Enter');
    await rules.waitFor();
    await walkTo(button(rules, '說明'));
    await phone.keyboard.press('Enter');
    await explanation.waitFor();
    await walkTo(button(explanation, '確定'));
    await phone.keyboard.press('Enter');
    await explanation.waitFor({ state: 'hidden' });
    await walkTo(box);
    // A browser's own checkbox answers to the space bar, so Enter works here only if the app sees
    // to it.
    await phone.keyboard.press('Enter');
    expect(await box.isChecked()).toBe(true);
    await letCountdownsRun(phone);
    await button(rules, '我知道了').waitFor();
    await walkTo(button(rules, '我知道了'));
    await phone.keyboard.press('Enter');
    await rules.waitFor({ state: 'hidden' });
    // After the rules have closed, the focus must be back on the button that opened them, or a
    // keyboard user would lose their place.
    expect(await phone.evaluate(() => document.activeElement?.textContent)).toBe('守則倒數');
  });

  it('stay until the end when the phone’s back button is pressed, which closes one layer at a time', async () => {
    const { phone, rules, explanation, opener } = await open();
    await opener.click();
    await rules.waitFor();
    await phone.keyboard.press('Escape');
    // This click works only if the Escape before it has left the rules open.
    await button(rules, '說明').click();
    await explanation.waitFor();
    await phone.keyboard.press('Escape');
    await explanation.waitFor({ state: 'hidden' });
    await letCountdownsRun(phone);
    await button(rules, '我知道了').waitFor();
    await phone.keyboard.press('Escape');
    await rules.waitFor({ state: 'hidden' });
  });
});

describe('the option list', () => {
  it('hands back what was chosen and written, and nothing after a cancel', async () => {
    const phone = await openGallery();
    await button(phone, '取消原因').click();
    const reasons = dialog(phone, '取消原因');
    // An exact name keeps a short reason from also matching a longer one that contains it.
    const reason = (name: string) => reasons.getByRole('checkbox', { name, exact: true });
    await reason('其他').click();
    // Typed without a click into a field, so choosing 其他 must have moved the focus there.
    await phone.keyboard.type('搬屋');
    await phone.keyboard.press('Enter');
    await reason('學費太高').click();
    await button(reasons, '確認').click();
    await phone.getByText('原因：其他、學費太高（搬屋）').waitFor();

    await button(phone, '取消原因').click();
    // The reason that was typed before is now an option of its own. Both changes are dropped by
    // Escape, so the page shows the same text as before.
    await reason('搬屋').click();
    await reason('其他').click();
    await phone.keyboard.press('Escape');
    await reasons.waitFor({ state: 'hidden' });
    await phone.getByText('原因：其他、學費太高（搬屋）').waitFor();
  });

  it('confirms only a choice where one is needed', async () => {
    const phone = await openGallery();
    await phone.getByText('中學：第12中學').click();
    const schools = dialog(phone, '中學');
    // Pressing the school already chosen takes the choice away. Confirming then must not close the
    // list, as the next choice is made in the same dialog.
    await schools.getByRole('radio', { name: '第12中學' }).click();
    await button(schools, '確認').click();
    await schools.getByRole('radio', { name: '第14中學' }).click();
    await button(schools, '確認').click();
    await phone.getByText('中學：第14中學').waitFor();
  });
});

it('a typed request can be confirmed where the keyboard leaves little room', async () => {
  const phone = await openGallery();
  await button(phone, '特別要求（選填）').click();
  const request = dialog(phone, '特別要求');
  // So little height is left when a keyboard is open. Both buttons must still be within reach.
  await phone.setViewportSize({ width: 375, height: 180 });
  await button(request, '全英語上堂').click();
  await button(request, '確認').click();
  await phone.getByText('全英語上堂, ').waitFor();
});
