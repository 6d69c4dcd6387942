import type { Page } from 'playwright-core';
import { button } from '../support/phone';

/** Chooses the card on the payment page and fills it in; gives the button that pays. */
export const typeCard = async (phone: Page) => {
  await button(phone, '信用卡').click();
  await button(phone, '確定').click();
  const fields = phone.getByRole('dialog').getByRole('textbox');
  for (const [place, text] of ['4242424242424242', '1235', '123'].entries())
    await fields.nth(place).fill(text);
  return phone.getByRole('dialog').getByRole('button').last();
};

export const pickReceipt = async (phone: Page) => {
  await button(phone, '上傳收據').click();
  const chooser = phone.waitForEvent('filechooser');
  await button(phone, '從相片圖庫中選取').click();
  await (await chooser).setFiles({
    name: 'receipt.png',
    mimeType: 'image/png',
    buffer: Buffer.from('receipt'),
  });
};
