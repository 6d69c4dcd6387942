import { AppStatusManager } from '@/session/AppStatusManager';
import type { UserType } from '@/session/types';
import { openRoutes } from './navigation';
import type { RootRoute } from './rootRoutes';

const TUTOR_STEPS: Record<number, RootRoute> = {
  0: 'TutorWellcomePage',
  1: 'TutorSexPage',
  2: 'TutorEducationalPage',
  3: 'TutorExamPage',
  4: 'TutorTeachingPage',
};

const STUDENT_STEPS: Record<number, RootRoute> = {
  0: 'StudentSexPage',
  1: 'StudentSexPage',
  2: 'StudentLastPage',
  3: 'StudentLastPage',
  4: 'StudentLastPage',
  5: 'StudentFinishPage',
};

/** The account's `Status` once its sign-up is finished. */
export const SIGN_UP_FINISHED = 6;

/**
 * The next sign-up step for an account's `Status`; undefined if the sign-up is finished. A student who has been
 * through the last step goes to the main tabs, even if the server hasn't been told yet.
 */
export const nextSignUpStep = (
  role: UserType | null,
  status: number | null | undefined,
  hasFinishedLastStep: boolean,
): RootRoute | undefined => {
  if (status === null || status === undefined) return undefined;
  const step = (role === 'TUTOR' ? TUTOR_STEPS : STUDENT_STEPS)[status];
  return step === 'StudentLastPage' && hasFinishedLastStep ? 'AfterLoginStudentMain' : step;
};

/** Sign-up forms whose entries would be lost if another page opened; the user would also need another SMS. */
const FORMS: readonly (RootRoute | undefined)[] = ['SMSOTPPage', 'RegistrationDetailPage'];

let hasStepsLeft = false;

/** Whether a sign-up is under way. From the SMS code to the last step, links and notifications open nothing. */
export const signUp = {
  isUnfinished: (): boolean =>
    AppStatusManager.isUserLogin() ? hasStepsLeft : FORMS.includes(openRoutes().at(-1)),
  setUnfinished(isUnfinished: boolean): void {
    hasStepsLeft = isUnfinished;
  },
};
