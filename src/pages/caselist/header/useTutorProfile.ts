import { useLoad } from '@/components/loading/useLoad';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { ask, createUniqueID } from '@/net/ask';
import type { TutorField } from '@/net/records';
import { requests } from '@/net/requests';
import { mapResult } from '@/net/results';
import { AppStatusManager } from '@/session/AppStatusManager';
import { ownValues } from '@/session/ownValues';
import { StorageKeys } from '@/session/storageKeys';

const FIELDS: TutorField[] = [
  'Sex',
  'CertDetail',
  'isBindOrDeposit',
  'openApplyDate',
  'TimetableUpdateDate',
  'AvailableTimeSlot',
  'PriceSetting',
  'SignInInfo',
  'Expected_teach_area',
  'Expected_Teach_Subject',
  'Teach_student_level',
  'CompletedProfile',
];

const checkTutorInfo = async () =>
  mapResult(
    await ask(requests.getTutorInfo(FIELDS, `TutorProfile_${createUniqueID()}`)),
    ([tutor]) => tutor ?? null,
  );

/** The fields of the tutor's record that the reminders and the automatic filter use. Loaded at each focus. */
export const useTutorProfile = () =>
  useLoad(checkTutorInfo, { on: 'focus', enabled: AppStatusManager.isUserLogin() });

/** Opens the profile's editor at the tab that the tutor reached last. */
export const continueProfile = async (event: string): Promise<void> => {
  AnalyticsManager.logEvent(event);
  const type = (await ownValues.get<number>(StorageKeys.profileProgress)) ?? 0;
  navigate('TutorEditProfilePage', { type, completedProfile: false });
};
