import type { Page } from 'playwright-core';

/** The buttons of tutors, which all show a price, on the page or in one of the home's sections. */
export const tutorsOn = (phone: Page, section?: string) =>
  (section ? phone.getByRole('region', { name: section }) : phone).getByRole('button', { name: /起\/小時/ });
