import type { Page } from 'playwright-core';
import type { UserType } from '@/session/types';
import type { startJourneys } from '../support/journey';
import { button } from '../support/phone';

type Journey = ReturnType<typeof startJourneys>;

export const FIRST_PAGE = { STUDENT: 'StudentSubjectHome', TUTOR: 'CaseList' } as const;

/** The phone of student 1001 or tutor 2001, on its first page. */
export const phoneOf = async (journey: Journey, role: UserType): Promise<Page> => {
  const phone = await journey.open({
    storage: journey.rememberedLogin(role, role === 'TUTOR' ? 2001 : 1001),
  });
  await journey.waitForRoute(phone, FIRST_PAGE[role]);
  return phone;
};

/** Waits for the dialog that says this, and presses its button. */
export const answer = (phone: Page, says: string, word = '確定'): Promise<void> =>
  button(phone.getByRole('dialog').filter({ hasText: says }), word).click();

export const openRoute = (phone: Page, route: string, params?: object): Promise<void> =>
  phone.evaluate(([name, given]) => tevrin.open(name, given), [route, params] as const);
