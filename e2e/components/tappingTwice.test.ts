/*
 * Taps twice in quick succession on a phone page and checks that the second tap does not act on
 * whatever the first one uncovered or raised. A control that stays in sight must still count both
 * taps, and a layer on its way out must neither run its handler nor swallow the back button. Most
 * scenes are gallery pages picked by the query of the path. Each test opens its own phone from the
 * one shared journey.
 */
import type { Locator, Page } from 'playwright-core';
import { describe, expect, it } from 'vitest';
import { startJourneys } from '../support/journey';
import { button, doubleTap } from '../support/phone';
import { dialog, routeOf } from '../support/steps';

const journey = startJourneys();

/**
 * Playwright refuses to click a locator with several matches, so a name that more than one open
 * layer may carry is narrowed to the last match in document order.
 */
const last = (place: Page | Locator, name: string) => button(place, name).last();

/**
 * Leaves two layers open, the districts and above them the areas of one district. The returned
 * locators are looked up anew at each use, so they stay usable while layers come and go.
 */
const openDistrict = async () => {
  const phone = await journey.open({ path: '?gallery=pickers' });
  await phone.getByRole('button', { name: /^補習地區/ }).click();
  await button(phone, '油尖旺').click();
  return {
    phone,
    area: phone.getByRole('checkbox', { name: '旺角' }),
    districts: dialog(phone, '請選擇地區'),
  };
};

const openForgottenPassword = async () => {
  const phone = await journey.open();
  await button(phone, '我是學生或家長').click();
  await phone.getByRole('link', { name: /忘記密碼/ }).click();
  await journey.waitForRoute(phone, 'ForgetPasswordPage');
  return phone;
};

describe.each([30, 200])('the second half of a double tap, %i ms after the first,', (gap) => {
  it('presses nothing in the layer that the first half uncovered', async () => {
    const { phone, districts } = await openDistrict();
    await doubleTap(last(phone, '完成'), gap);
    // This click can succeed only if the list of districts is still open and uncovered.
    await button(districts, '沙田').click();
    await phone.getByRole('checkbox', { name: '沙田' }).waitFor();
  });

  it('presses nothing in the layer that the first half brought up', async () => {
    const phone = await journey.open({ path: '?gallery=pickers' });
    await phone.getByRole('button', { name: /^補習地區/ }).click();
    await doubleTap(button(phone, '中西區'), gap);
    // count() does not wait, so without this line it could read 0 before the areas are there.
    await phone.getByRole('checkbox').first().waitFor();
    expect(await phone.getByRole('checkbox', { checked: true }).count()).toBe(0);
  });

  it('leaves open the dialog that the first half brought up', async () => {
    const phone = await journey.open({ path: '?gallery=dialogs' });
    await doubleTap(button(phone, '錯誤'), gap);
    // A trial click waits until the button could be pressed, but does not press it.
    await button(dialog(phone, '錯誤'), '確認').click({ trial: true });
  });

  it('closes no second page', async () => {
    const phone = await openForgottenPassword();
    await doubleTap(last(phone, '返回'), gap);
    expect(await routeOf(phone)).toBe('StudentLoginPage');
  });

  it('takes back no second chip', async () => {
    const phone = await journey.open({ path: '?gallery=pieces' });
    await doubleTap(button(phone, '移除旺角'), gap);
    expect(await phone.getByRole('button', { name: /^移除/ }).count()).toBe(2);
  });

  it('counts on a control that stays in sight', async () => {
    const { area } = await openDistrict();
    await doubleTap(area, gap);
    // Two counted taps turn the box on and off again; a swallowed second tap would leave it
    // checked.
    expect(await area.isChecked()).toBe(false);
  });
});

describe('a closing layer', () => {
  it('leaves the next press of the back button to the layer below', async () => {
    const { phone, area } = await openDistrict();
    await area.waitFor();
    await phone.keyboard.press('Escape');
    await phone.keyboard.press('Escape');
    await phone.getByRole('button', { name: /^補習地區/ }).click({ trial: true });
  });

  it('runs no handler', async () => {
    const phone = await journey.open({ path: '?gallery=pickers' });
    await phone.getByRole('button', { name: /^補習科目/ }).click();
    await phone.getByRole('checkbox', { name: '數學', exact: true }).first().click();
    await last(phone, '完成').evaluate(async (done: HTMLElement) => {
      done.click();
      // Lets the first click take effect before the second reaches the same element, which a real
      // tap might no longer hit.
      await new Promise((resolve) => setTimeout(resolve));
      done.click();
    });
    await phone.getByRole('button', { name: /^補習科目：\S*math/ }).click({ trial: true });
  });
});

it('closes a dialog by a deliberate tap beside it', async () => {
  const phone = await journey.open({ path: '?gallery=dialogs' });
  await button(phone, '錯誤').click();
  // A click aims at the middle of an element by default; the corner keeps it beside the dialog.
  await phone.getByTestId('backdrop').click({ position: { x: 5, y: 5 } });
  await dialog(phone, '錯誤').waitFor({ state: 'hidden' });
});
