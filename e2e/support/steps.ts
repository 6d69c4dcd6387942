import { readFileSync } from 'node:fs';
import type { Locator, Page } from 'playwright-core';
import { button } from './phone';

// Steps that journeys need on many pages.

/** A sheet or dialog, by its whole title; without a name the one that is open. */
export const dialog = (phone: Page, name?: string | RegExp): Locator =>
  phone.getByRole('dialog', { name, exact: true });

/** The frontmost button whose name contains this text, such as a row with title and value. */
export const row = (phone: Page, name: string | RegExp): Locator =>
  phone.getByRole('button', { name }).last();

export const tab = (phone: Page, name: string): Locator => phone.getByRole('tab', { name });

/** Taps the controls with these names, one after another. */
export const tap = async (place: Page | Locator, ...names: (string | RegExp)[]): Promise<void> => {
  for (const name of names) {
    const as = (role: 'button' | 'radio' | 'checkbox' | 'tab' | 'link') =>
      place.getByRole(role, { name, exact: true });
    await as('button').or(as('radio')).or(as('checkbox')).or(as('tab')).or(as('link')).last().click();
  }
};

/** Waits for the dialog with this text, and presses its button. */
export const answer = (phone: Page, says: string, word = '確定'): Promise<void> =>
  button(dialog(phone).filter({ hasText: says }), word).click();

/** Chooses an option in the selector in front, and confirms. */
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

/** Fills in the form for a card. Returns the button that sends it. */
export const typeCardInSheet = async (phone: Page): Promise<Locator> => {
  await fillCard(dialog(phone));
  return dialog(phone).getByRole('button').last();
};

/** Chooses this file, after pressing the button `source`. */
export const pickFile = async (
  phone: Page,
  source: string,
  name: string,
  mimeType: string,
  buffer: Buffer = mimeType.startsWith('image/')
    ? readFileSync('local-server/seeds/media/invitation.png')
    : Buffer.from('content'),
): Promise<void> => {
  const chooser = phone.waitForEvent('filechooser');
  await button(phone, source).last().click();
  await (await chooser).setFiles({ name, mimeType, buffer });
};

export const pickPhoto = (phone: Page, picture?: Buffer): Promise<void> =>
  pickFile(phone, '從相片圖庫中選取', 'photo.png', 'image/png', picture);

/** Like a large photo on a slow phone: a chosen one isn't drawn anew until the function returned is called. */
export const holdDrawing = async (phone: Page): Promise<() => Promise<void>> => {
  const drawing = await phone.evaluateHandle(() => {
    const { prototype } = HTMLCanvasElement;
    const { toBlob } = prototype;
    let goOn = () => {};
    const held = new Promise<void>((resolve) => {
      goOn = resolve;
    });
    prototype.toBlob = function hold(...how) {
      held.then(() => toBlob.apply(this, how));
    };
    return { goOn };
  });
  return () => drawing.evaluate(({ goOn }) => goOn());
};

/** Like a slow phone: what the app stores is written, but it isn't told so until the function returned is called. */
export const holdStorage = async (phone: Page): Promise<() => Promise<void>> => {
  const told = await phone.evaluateHandle(() => {
    const { setItem } = Storage.prototype;
    const answer = Promise.withResolvers<void>();
    Storage.prototype.setItem = function store(...what) {
      setItem.apply(this, what);
      return answer.promise;
    };
    return answer;
  });
  return () => told.evaluate(({ resolve }) => resolve());
};

/** The next sign-in with Google waits until the function returned is called. */
export const holdGoogle = async (phone: Page): Promise<() => Promise<void>> => {
  const service = await phone.evaluateHandle(() => {
    const answer = { come: (_identity: { token: string }) => {} };
    const Google = new Promise((resolve) => Object.assign(answer, { come: resolve }));
    Object.assign(tevrin.socialIdentities, { Google });
    return answer;
  });
  return () => service.evaluate(({ come }) => come({ token: 'google-demo-user' }));
};

export const pickReceipt = async (phone: Page): Promise<void> => {
  await button(phone, '上傳收據').click();
  await pickPhoto(phone);
};

/** Matches the time of a recording or clip from this second on. An exact time could be missed, as it is soon over. */
export const clipTimeFrom = (seconds: 1 | 2): RegExp => new RegExp(`^0:(?!0[0-${seconds - 1}])\\d\\d$`);

/** Drags horizontally across a control. `way` returns start and end for its width, in points from the left edge. */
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

/** Opens a page by its route. For journeys that don't test the way to it. */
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
