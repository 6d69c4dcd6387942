import type { PageHandle } from '@/components/page/usePage';
import type { SubmitOptions } from '@/components/page/useSubmit';
import { t } from '@/i18n/Translations';
import { requireLogin } from '@/marketplace/account/guestGate';
import { failureCode } from '@/net/failureText';
import { DailyLimitCode } from '@/net/records';

const LIMITS: readonly number[] = [DailyLimitCode.chatrooms, DailyLimitCode.chatroomsOfCase];

/** True for a user; a guest is asked to log in. */
export const mayContact = (): boolean =>
  requireLogin({
    title: 'Tab4_Tutor.TutorAccountSummaryPage.userNotloggin',
    content: 'Tab4_Tutor.TutorAccountSummaryPage.pleaseLogin',
    registerWord: 'Tab4_Tutor.TutorAccountSummaryPage.apply',
    loginWord: 'Tab4_Tutor.TutorAccountSummaryPage.login',
  });

/** For `page.submit`: the day's limit of new chatrooms has a dialog of its own. */
export const tellingDailyLimit = (page: PageHandle): SubmitOptions => ({
  onFailure: (failure) => {
    if (!LIMITS.includes(failureCode(failure))) return undefined;
    page.openDialog({
      title: t('General.reminder'),
      content: t('Case.overLimit'),
      middleWord: t('General.back'),
    });
    return true;
  },
});
