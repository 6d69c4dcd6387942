import { accountOf } from '@local-server/world';
import type { Page } from 'playwright-core';
import type { UserType } from '@/session/types';
import type { startJourneys } from '../support/journey';
import { button } from '../support/phone';

const FIRST_PAGE = { STUDENT: 'StudentSubjectHome', TUTOR: 'CaseList' };
const DUTIES_READ = { NEVER_SHOW_TUTOR_RULES: true, NEVER_SHOW_TUTOR_BEST_PRACTICE: true };

export const open = (phone: Page, route: string, params?: object) =>
  phone.evaluate((target) => tevrin.open(target.route, target.params), { route, params });

/** Marks a row of the selector in front and confirms it. */
export const select = async (phone: Page, name: string) => {
  await phone.getByRole('radio', { name, exact: true }).click();
  await button(phone, '確認').click();
};

export const stepsOf = (journey: ReturnType<typeof startJourneys>) => ({
  async openAs(role: UserType, id: number, route: string, params?: object, storage?: object) {
    const phone = await journey.open({
      storage: { ...journey.rememberedLogin(role, id), ...DUTIES_READ, ...storage },
    });
    await journey.waitForRoute(phone, FIRST_PAGE[role]);
    await open(phone, route, params);
    return phone;
  },
  tutor(id: number) {
    const account = accountOf(journey.server.world, id, 'TUTOR');
    if (!account) throw new Error(`There is no tutor ${id}`);
    return account;
  },
  sent: (service: string) =>
    journey.server.world.received.filter(({ MID }) => MID.service === service).map(({ fields }) => fields),
  cutLines() {
    for (const connection of journey.server.world.connections) connection.close();
  },
});
