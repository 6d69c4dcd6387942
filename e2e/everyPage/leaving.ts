import type { Locator, Page } from 'playwright-core';
import { button } from '../support/phone';
import type { Opening } from './openings';
import { settle } from './visit';

/** Enough taps to close a greeting, press the arrow, and answer a question. */
const MOST_TAPS = 4;
const PATIENCE = 15_000;
const BESIDE_THE_DIALOG = { x: 5, y: 5 };

const WAYS_BACK = ['返回', '關閉'];
const AGREEING = ['離開', '放棄', '確定', '確認', '知道了', '明白', '會接受'];
const DISMISSING = [...WAYS_BACK, '取消'];

const firstAmong = async (place: Page | Locator, names: string[]): Promise<Locator | undefined> => {
  for (const name of names) {
    const control = button(place, name).first();
    if (await control.isVisible()) return control;
  }
  return undefined;
};

const wayOutOf = async (
  phone: Page,
  { leftBy, leftByTab, isTabStart }: Opening,
): Promise<Locator | undefined> => {
  if (leftBy) return button(phone, leftBy.button);
  if (!isTabStart && !leftByTab) return firstAmong(phone, WAYS_BACK);
  return phone
    .getByRole('tablist')
    .filter({ has: phone.getByRole('tab', { name: '帳戶', exact: true }) })
    .getByRole('tab', { selected: false })
    .first();
};

/** Leaves a page only by taps on what can be seen, as on an iPhone. False if the page is still in front. */
export const leave = async (phone: Page, opening: Opening): Promise<boolean> => {
  if (opening.onlyForward) return button(phone, opening.onlyForward.button).isVisible();
  const hasLeft = () => phone.evaluate((route) => tevrin.currentRoute() !== route, opening.route);
  const dialog = phone.getByRole('dialog');
  // Dialogs that are there at first are dismissed. One that comes after the arrow asks whether to leave, so that is
  // confirmed.
  let answers = [...DISMISSING, ...AGREEING];
  for (let taps = 0; taps < MOST_TAPS && !(await hasLeft()); taps++) {
    const isAsked = await dialog.isVisible();
    const control = await (isAsked ? firstAmong(dialog, answers) : wayOutOf(phone, opening));
    if (!control && !isAsked) break;
    if (!isAsked) answers = [...AGREEING, ...DISMISSING];
    const tap = control
      ? control.click({ timeout: PATIENCE })
      : dialog.getByTestId('backdrop').click({ timeout: PATIENCE, position: BESIDE_THE_DIALOG });
    // If the tap failed, a dialog may have opened above the control. The next round deals with it.
    await tap.catch(() => {});
    await settle(phone);
  }
  return hasLeft();
};
