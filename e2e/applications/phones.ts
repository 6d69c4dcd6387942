/*
 * Helpers that open a logged-in phone on its role's own tab, find buttons by text, and list the
 * requests a service received.
 */
import type { Locator, Page } from 'playwright-core';
import type { UserType } from '@/session/types';
import type { startJourneys } from '../support/journey';

type Journey = ReturnType<typeof startJourneys>;

/** A logged-in phone that shows the student's cases or the tutor's applications. */
export const openOnOwnTab = async (journey: Journey, role: UserType, ID: number, stored?: object) => {
  const tab = role === 'STUDENT' ? 'ChatRoomHistory' : 'AppHistory';
  // `stored` is spread last and wins, so overriding the last seen page would leave the wait below
  // expecting another tab.
  const phone = await journey.open({
    storage: {
      ...journey.rememberedLogin(role, ID),
      USER_LAST_SEEN_PAGE: tab,
      NEVER_SHOW_STUDENT_APPLY: true,
      ...stored,
    },
  });
  await journey.waitForRoute(phone, tab);
  return phone;
};

export const buttonWith = (phone: Page, text: string): Locator =>
  phone.getByRole('button').filter({ hasText: text });

/**
 * Keeps the order of arrival and drops everything but the fields.
 */
export const sentTo = (journey: Journey, service: string) =>
  journey.server.world.received.filter(({ MID }) => MID.service === service).map(({ fields }) => fields);
