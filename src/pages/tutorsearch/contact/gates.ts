import { requireLogin } from '@/marketplace/account/guestGate';

/** True for a logged-in user. A guest is asked to log in. */
export const mayContact = (): boolean =>
  requireLogin({
    title: 'Tab4_Tutor.TutorAccountSummaryPage.userNotloggin',
    content: 'Tab4_Tutor.TutorAccountSummaryPage.pleaseLogin',
    registerWord: 'Tab4_Tutor.TutorAccountSummaryPage.apply',
    loginWord: 'Tab4_Tutor.TutorAccountSummaryPage.login',
  });
