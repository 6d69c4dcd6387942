import type { Locator, Page } from 'playwright-core';
import { button } from '../support/phone';
import type { Opening } from './openings';
import { settle } from './visit';

/** Enough for a greeting, the arrow, and a question whether to leave. */
const MOST_TAPS = 4;

const WAYS_BACK = ['返回', '關閉'];
const WAYS_OUT_OF_A_DIALOG = ['離開', '確定', '確認', '知道了', '明白', '會接受', ...WAYS_BACK];

const firstAmong = async (place: Page | Locator, names: string[]): Promise<Locator | undefined> => {
  for (const name of names) {
    const control = button(place, name).first();
    if (await control.isVisible()) return control;
  }
  return undefined;
};

const nextControl = async (phone: Page, { leftBy }: Opening): Promise<Locator | undefined> => {
  const dialog = phone.getByRole('dialog');
  const own = leftBy ? [leftBy.button] : [];
  if (await dialog.isVisible()) return firstAmong(dialog, [...own, ...WAYS_OUT_OF_A_DIALOG]);
  if (leftBy) return button(phone, leftBy.button);
  if (await phone.getByRole('tab', { name: '帳戶' }).isVisible())
    return phone.getByRole('tablist').last().getByRole('tab', { selected: false }).first();
  return firstAmong(phone, WAYS_BACK);
};

/** Leaves a page by what can be seen and tapped, as on an iPhone. False if the page is still in front. */
export const leave = async (phone: Page, opening: Opening): Promise<boolean> => {
  if (opening.onlyForward) return Boolean(await firstAmong(phone, [opening.onlyForward.button]));
  const hasLeft = () => phone.evaluate((route) => tevrin.currentRoute() !== route, opening.route);
  for (let taps = 0; taps < MOST_TAPS && !(await hasLeft()); taps++) {
    const control = await nextControl(phone, opening);
    if (!control) break;
    await control.click({ timeout: 15_000 }).catch(() => {});
    await settle(phone);
  }
  return hasLeft();
};
