import type { Page } from 'playwright-core';
import { button } from '../support/phone';
import { typeCardInSheet } from '../support/steps';

/** Chooses the card on the payment page and fills it in; gives the button that pays. */
export const typeCard = async (phone: Page) => {
  await button(phone, '信用卡').click();
  await button(phone, '確定').click();
  return typeCardInSheet(phone);
};
