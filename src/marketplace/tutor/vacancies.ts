import { askRepeatable } from '@/net/askRepeatable';
import type { TutorProfile } from '@/net/records';
import { requests } from '@/net/requests';
import { mapResult, type Result } from '@/net/results';
import { serverTime } from '@/platform/clock';

/** The numbers of free places that a tutor can choose. */
export const VACANCIES = [1, 2, 3, 4, 5, 6, 7];

/** Saves how many more students the tutor takes. Returns the changed fields of the tutor's record. */
export const saveVacancies = async (TeachingVacancy: number): Promise<Result<TutorProfile>> => {
  const isOpenApply = TeachingVacancy > 0;
  const account = await askRepeatable(requests.updateAccountInfo({ tutorOpenApply: isOpenApply }));
  if (account.kind !== 'done') return account;
  const changes = { TeachingVacancy, openApplyDate: serverTime(), isOpenApply };
  return mapResult(await askRepeatable(requests.updateTutorInfo(changes)), () => changes);
};
