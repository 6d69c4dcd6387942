import type { Page } from 'playwright-core';
import { startJourneys } from '../support/journey';
import type { PhoneOptions } from '../support/phone';

export const startHomeJourneys = () => {
  const journey = startJourneys();
  return {
    journey,
    openAsStudent: (ID: number, { storage, ...options }: PhoneOptions = {}) =>
      journey.open({ ...options, storage: { ...journey.rememberedLogin('STUDENT', ID), ...storage } }),
    /** The fields of each request of a service so far. */
    sent: (service: string) =>
      journey.server.world.received.filter(({ MID }) => MID.service === service).map(({ fields }) => fields),
  };
};

export const paramsOf = (phone: Page) => phone.evaluate(() => tevrin.currentParams());

/** The buttons that show a tutor with a price, on the page or in one of the home's sections. */
export const tutorsOn = (phone: Page, section?: string) =>
  (section ? phone.getByRole('region', { name: section }) : phone).getByRole('button', { name: /起\/小時/ });
