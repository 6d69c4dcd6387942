/*
 * Picks one strip to show above the cases and carries out what its buttons promise. A highlight
 * message comes first; after it is dismissed, a logged-in tutor sees what the profile lacks, then
 * a push reminder, then the contact hint. Answers about vacancies are saved and merged into the
 * shared profile, from which the next reminder is worked out.
 */
import { useRef, useState } from 'react';
import { tellLateFailure, tellNow } from '@/components/dialogs/tellLateFailure';
import type { Load } from '@/components/loading/useLoad';
import type { PageHandle } from '@/components/page/usePage';
import { ModalBottomSelector, type ModalBottomSelectorHandle } from '@/components/sheets/ModalBottomSelector';
import { ReminderView, type ReminderViewProps } from '@/components/text/ReminderView';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { requireLogin } from '@/marketplace/account/guestGate';
import { HighlightMessage } from '@/marketplace/notices/HighlightMessage';
import { usePushReminder } from '@/marketplace/notices/usePushReminder';
import { saveVacancies, VACANCIES } from '@/marketplace/tutor/vacancies';
import { failureText } from '@/net/failureText';
import type { TutorRecord } from '@/net/records';
import { serverTime } from '@/platform/clock';
import { AppStatusManager } from '@/session/AppStatusManager';
import { type ProfileReminder, profileReminder } from './reminders';
import { continueProfile } from './useTutorProfile';

const SALARY_TAB = 3;

interface ReminderRowProps {
  page: PageHandle;
  profile: Load<TutorRecord | null>;
}

/** Saves how many new students the tutor takes. If there are any, the timetable opens at once. */
const updateTeachingVacancy = ({ page, profile }: ReminderRowProps, TeachingVacancy: number) => {
  const open = TeachingVacancy > 0;
  // Navigation does not wait for the save, so the timetable is already open when the answer
  // arrives. That is why a failure has to check which page is in front.
  const save = async () => {
    AnalyticsManager.logEvent('C_Tutor_Home_Application_Open', { open });
    if (open) navigate('TutorProfileTimeTableEditPage', { type: 'personal', showReminder: true });
    const saved = await saveVacancies(TeachingVacancy);
    // Merging the saved fields lets the reminder change without a reload. A profile that is null
    // or not loaded stays as it is.
    if (saved.kind === 'done') profile.update((tutor) => tutor && { ...tutor, ...saved.value });
    return saved;
  };
  page.submit(save, {
    onFailure: (failure) => {
      // The tutor may have moved to the timetable by now, so the way of telling depends on whether
      // this page is still in front.
      (page.isInFront() ? tellNow : tellLateFailure)(failureText(failure));
      return true;
    },
  });
};

/**
 * The Record type demands a strip for each ProfileReminder, so adding a reminder without its strip
 * fails to compile.
 */
const profileStrips = (
  askVacancy: () => void,
  refuseStudents: () => void,
): Record<ProfileReminder, ReminderViewProps> => ({
  profile: {
    message: t('Tab1_Tutor.CaseListPage.reminder_tutorprofile'),
    buttonText: t('Tab1_Tutor.CaseListPage.gosetting'),
    onPress: () => continueProfile('C_Tutor_CaseList_Reminder_Step'),
  },
  prices: {
    message: t('Tab1_Tutor.CaseListPage.reminder_pricesetting_title'),
    remark: `*${t('Tab1_Tutor.CaseListPage.reminder_pricesetting_content')}`,
    buttonText: t('Tab1_Tutor.CaseListPage.gosetting'),
    onPress: () => navigate('TutorEditProfilePage', { type: SALARY_TAB, completedProfile: true }),
  },
  vacancy: {
    message: t('Tab1_Tutor.CaseListPage.14days'),
    isTwoButton: true,
    leftButtonText: t('Tab1_Tutor.CaseListPage.accept'),
    leftOnPress: askVacancy,
    rightButtonText: t('Tab1_Tutor.CaseListPage.notaccept'),
    rightOnPress: refuseStudents,
  },
  timetable: {
    message: t('Tab1_Tutor.CaseListPage.14daysupdate'),
    remark: t('Tab1_Tutor.CaseListPage.phrase16'),
    buttonText: t('Tab1_Tutor.CaseListPage.accept'),
    onPress: askVacancy,
  },
});

const TutorReminder = (host: ReminderRowProps) => {
  const selector = useRef<ModalBottomSelectorHandle>(null);
  const pushStrip = usePushReminder();
  // Kept in memory alone: the hint returns when this component is mounted anew.
  const [showExchangeContactReminder, setShowExchangeContactReminder] = useState(true);

  const askVacancy = () =>
    selector.current?.openModal<number>({
      title: t('Tab1_Tutor.CaseListPage.studentnum'),
      data: VACANCIES,
      // Both ways of answering end in the same function; refusing students just passes 0, which
      // saves without opening the timetable.
      setValue: (count) => updateTeachingVacancy(host, count),
    });
  const contactStrip = showExchangeContactReminder && {
    message: t('Tab1_Tutor.CaseListPage.exchange_contact'),
    onPress: () => setShowExchangeContactReminder(false),
  };
  // Undefined means still loading and gives no profile reminder. Null must go through, because a
  // tutor without a record is asked for prices.
  const due = host.profile.value !== undefined && profileReminder(host.profile.value, serverTime());
  const strip = due
    ? profileStrips(askVacancy, () => updateTeachingVacancy(host, 0))[due]
    : (pushStrip ?? contactStrip);
  return (
    <>
      {strip && <ReminderView {...strip} />}
      <ModalBottomSelector ref={selector} />
    </>
  );
};

/** Shows at most one reminder: the operators' message, or else the next thing that the tutor should do. */
export const ReminderRow = (host: ReminderRowProps) => {
  // The message is read once, on mounting. After that only its dismissal changes the flag.
  const [hasHighlight, setHasHighlight] = useState(() =>
    Boolean(AppStatusManager.getHighlightMessage('home')?.message),
  );
  if (hasHighlight)
    return (
      <HighlightMessage
        id="home"
        showLoginRegisterPopup={requireLogin}
        onMessageDismiss={() => setHasHighlight(false)}
      />
    );
  // The check sits outside TutorReminder so that its hooks, such as the push reminder, do not run
  // for guests.
  return AppStatusManager.isUserLogin() && <TutorReminder {...host} />;
};
