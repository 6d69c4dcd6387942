import type { UserType } from '@/session/types';
import type { Journey } from '../support/journey';
import { openRoute } from '../support/steps';

const DUTIES_READ = { NEVER_SHOW_TUTOR_RULES: true, NEVER_SHOW_TUTOR_BEST_PRACTICE: true };

/** Opens the phone of a user on the page of this route. */
export const openOn = async (
  journey: Journey,
  role: UserType,
  id: number,
  route: string,
  params?: object,
  storage?: object,
) => {
  const phone = await journey.openAs(role, id, { storage: { ...DUTIES_READ, ...storage } });
  await openRoute(phone, route, params);
  return phone;
};
