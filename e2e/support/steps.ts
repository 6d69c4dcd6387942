import type { Locator, Page } from 'playwright-core';
import { button } from './phone';

// What users find and do on many pages.

/** A sheet or dialog: by its whole title, or whichever is open. */
export const dialog = (phone: Page, name?: string | RegExp): Locator =>
  phone.getByRole('dialog', { name, exact: true });

/** The foremost button whose name holds this text, as a row's holds its title beside its value. */
export const row = (phone: Page, name: string | RegExp): Locator =>
  phone.getByRole('button', { name }).last();

export const tab = (phone: Page, name: string): Locator => phone.getByRole('tab', { name });

/** Taps the controls of these names, one after the other. */
export const tap = async (place: Page | Locator, ...names: (string | RegExp)[]): Promise<void> => {
  for (const name of names) {
    const as = (role: 'button' | 'radio' | 'checkbox' | 'tab' | 'link') =>
      place.getByRole(role, { name, exact: true });
    await as('button').or(as('radio')).or(as('checkbox')).or(as('tab')).or(as('link')).last().click();
  }
};

/** Waits for the dialog that says this, and presses its button. */
export const answer = (phone: Page, says: string, word = '確定'): Promise<void> =>
  button(dialog(phone).filter({ hasText: says }), word).click();

/** Marks a choice of the selector in front and confirms it. */
export const select = async (phone: Page, choice: string): Promise<void> => {
  await phone.getByRole('radio', { name: choice, exact: true }).click();
  await button(phone, '確認').last().click();
};

export const selectInRow = async (phone: Page, name: string | RegExp, choice: string): Promise<void> => {
  await row(phone, name).click();
  await select(phone, choice);
};

export const typeInRow = async (phone: Page, name: string, text: string): Promise<void> => {
  await row(phone, name).click();
  await dialog(phone).getByRole('textbox').fill(text);
  await button(phone, '確認').last().click();
};

export const fillCard = async (form: Page | Locator, number = '4242424242424242'): Promise<void> => {
  for (const [place, text] of [number, '1235', '123'].entries())
    await form.getByRole('textbox').nth(place).fill(text);
};

/** Fills the card's sheet, and gives the button that sends it. */
export const typeCardInSheet = async (phone: Page): Promise<Locator> => {
  await fillCard(dialog(phone));
  return dialog(phone).getByRole('button').last();
};

/** Hands this file to the chooser that the button of this name opens. */
export const pickFile = async (
  phone: Page,
  source: string,
  name: string,
  mimeType: string,
  buffer: Buffer = Buffer.from('content'),
): Promise<void> => {
  const chooser = phone.waitForEvent('filechooser');
  await button(phone, source).last().click();
  await (await chooser).setFiles({ name, mimeType, buffer });
};

export const pickPhoto = (phone: Page, picture?: Buffer): Promise<void> =>
  pickFile(phone, '從相片圖庫中選取', 'photo.png', 'image/png', picture);

export const pickReceipt = async (phone: Page): Promise<void> => {
  await button(phone, '上傳收據').click();
  await pickPhoto(phone);
};

/** The clock of a recording or a clip, once it has reached one second or two: each figure is soon gone. */
export const clipTimeFrom = (seconds: 1 | 2): RegExp => new RegExp(`^0:(?!0[0-${seconds - 1}])\\d\\d$`);

/** Drags along the middle of a control. `way` gives start and end from its width, in points from its left edge. */
export const drag = async (control: Locator, way: (width: number) => [from: number, to: number]) => {
  const { mouse } = control.page();
  await control.click({ trial: true });
  const { x = 0, y = 0, width = 0, height = 0 } = (await control.boundingBox()) ?? {};
  const [from, to] = way(width);
  await mouse.move(x + from, y + height / 2);
  await mouse.down();
  await mouse.move(x + to, y + height / 2, { steps: 20 });
  await mouse.up();
};

/** Opens a page by its route, where the way there isn't what the journey is about. */
export const openRoute = (phone: Page, route: string, params?: object): Promise<void> =>
  phone.evaluate(([name, given]) => tevrin.open(name, given), [route, params] as const);

export const lineOf = (phone: Page) => phone.evaluate(() => tevrin.send.getState());

export const routeOf = (phone: Page) => phone.evaluate(() => tevrin.currentRoute());

export const paramsOf = (phone: Page) => phone.evaluate(() => tevrin.currentParams());

/** The user leaves for another app, or comes back. */
export const bringApp = (phone: Page, to: 'front' | 'back') =>
  phone.evaluate(
    (value) => {
      Object.defineProperty(document, 'visibilityState', { configurable: true, value });
      document.dispatchEvent(new Event('visibilitychange'));
    },
    to === 'front' ? 'visible' : 'hidden',
  );
