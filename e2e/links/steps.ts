import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { UserType } from '@/session/types';
import { linkWith } from '../support/links';
import type { PhoneOptions } from '../support/phone';

export const HOME = { TUTOR: 'CaseList', STUDENT: 'StudentSubjectHome' };
export const USER = { TUTOR: 2001, STUDENT: 1001 };

/** The `name=value` pairs of a link, or the data of a notification. */
export type Message = string | Record<string, string>;

/** The data of a notification. The ids in it are texts. */
export const notification = (page: string, param: object = {}, code = '') => ({
  page,
  param: JSON.stringify(param, (_name, value) => (typeof value === 'number' ? String(value) : value)),
  code,
});

export const nameOf = (message: Message): string =>
  typeof message === 'string' ? message : `the notification ${message.page}`;

export const startedAt = (address: string): PhoneOptions => ({
  path: `?link=${encodeURIComponent(address)}`,
});

/**
 * Options for a phone whose app is started by this link or notification. A notification is for the usual user of the
 * role.
 */
export const startedBy = (message: Message, role: UserType = 'STUDENT'): PhoneOptions =>
  typeof message === 'string'
    ? startedAt(linkWith(message))
    : { launchNotification: { userType: role, ID: String(USER[role]), ...message } };

/** The user taps the link or notification while the app is running. */
export const follow = (phone: Page, message: Message): Promise<void> =>
  typeof message === 'string'
    ? phone.evaluate((link) => tevrin.openLink(link), linkWith(message))
    : phone.evaluate((data) => tevrin.notifications.tap(data), message);

/** What a screen reader reads. Pages behind the one in front aren't included. */
export const screenOf = (phone: Page): Promise<string> => phone.locator('body').ariaSnapshot();

export const sees = async (phone: Page, ...texts: string[]): Promise<void> => {
  for (const text of texts) await expect.poll(() => screenOf(phone)).toContain(text);
};

export const pressBack = (phone: Page): Promise<void> => phone.keyboard.press('Escape');
