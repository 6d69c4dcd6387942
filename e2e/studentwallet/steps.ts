import type { Page } from 'playwright-core';
import { DAY } from '@/tools/durations';
import type { Journey } from '../support/journey';
import { button } from '../support/phone';
import { typeCardInSheet } from '../support/steps';

/** Chooses to pay by card and fills in the form. Returns the button that pays. */
export const typeCard = async (phone: Page) => {
  await button(phone, '信用卡').click();
  await button(phone, '確定').click();
  return typeCardInSheet(phone);
};

/** Four weekly lessons with a premium tutor for $1800, the first in a week. */
export const premiumBooking = (journey: Journey) => {
  Object.assign(journey.scene.as(2001).account.profile, {
    isPremiumTutor: true,
    PremiumTutor: { PriceSetting: { F4: { individual: 250 } } },
  });
  return {
    ...{ CaseType: 3, TID: 2001, Subject: ['math'], Level: 'F4', Price: 300, HourPerLesson: 1.5 },
    LessonDateTime: [1, 2, 3, 4].map((week) => ({ Time: Date.now() + week * 7 * DAY })),
  };
};
