import type { Page } from 'playwright-core';
import { button } from '../support/phone';
import { typeCardInSheet } from '../support/steps';

/** Chooses to pay by card and fills in the form. Returns the button that pays. */
export const typeCard = async (phone: Page) => {
  await button(phone, '信用卡').click();
  await button(phone, '確定').click();
  return typeCardInSheet(phone);
};
