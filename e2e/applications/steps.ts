import type { Locator, Page } from 'playwright-core';
import type { UserType } from '@/session/types';
import type { Journey } from '../support/journey';

/** Opens a phone with a logged-in user, on the student's cases or the tutor's applications. */
export const openOnOwnTab = (journey: Journey, role: UserType, ID: number, stored?: object) =>
  journey.openAs(role, ID, {
    tab: role === 'STUDENT' ? 'ChatRoomHistory' : 'AppHistory',
    storage: { NEVER_SHOW_STUDENT_APPLY: true, ...stored },
  });

export const buttonWith = (phone: Page, text: string): Locator =>
  phone.getByRole('button').filter({ hasText: text });
