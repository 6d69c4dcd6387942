/*
 * Carries out what students do with their own requests, from fetching and starting them to
 * deleting them. A deletion is checked by reading the case back, and subscribers are told only
 * once it is confirmed. They receive no case id, so they must find out for themselves what is
 * gone.
 */
import { showToast } from '@/components/dialogs/showToast';
import { tellLateFailure } from '@/components/dialogs/tellLateFailure';
import { CaseType } from '@/data/caseKinds';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { requireLogin } from '@/marketplace/account/guestGate';
import { openCreateCase } from '@/marketplace/case/openers';
import { ask } from '@/net/ask';
import { askChecked } from '@/net/askChecked';
import { askRepeatable } from '@/net/askRepeatable';
import { failureText } from '@/net/failureText';
import { PostedCaseStatus } from '@/net/records';
import { requests } from '@/net/requests';
import { rowsOf } from '@/net/results';
import { createListeners } from '@/platform/listeners';
import { whileSameUser } from '@/session/whileSameUser';

const deletions = createListeners();

export const onRequestDeleted = deletions.subscribe;

/** The page closes without waiting for the outcome. */
export const deleteRequest = async (CID: number): Promise<void> => {
  // The second request reads this one case back for the check. An empty answer passes as well,
  // because `every` is true for an empty list, so a case that is no longer listed counts as
  // deleted.
  const outcome = await whileSameUser(
    askChecked(
      requests.studentDeleteCase({ CID }),
      requests.getCaseListStudent({ isFullList: true, CID: [CID] }),
      (cases) => cases.every(({ Status }) => Status === PostedCaseStatus.deleted),
    ),
  );
  // Returning here keeps subscribers from dropping a request whose deletion was not confirmed.
  if (outcome.kind !== 'done') return tellLateFailure(failureText(outcome));
  deletions.notify();
};

export const askOwnRequests = async (query: Parameters<typeof requests.getCaseListStudent>[0]) => {
  // Only a refusal shows a toast here. The outcome is returned in each case, so the caller still
  // has to handle failures.
  const outcome = rowsOf(await ask(requests.getCaseListStudent(query)));
  if (outcome.kind === 'refused') showToast(t('General.sysError'));
  return outcome;
};

/** Marks a case's new applicants as seen. */
export const noteApplicantsSeen = (caseId: number) => askRepeatable(requests.updateApplyLastSeen(caseId));

export const logRequestOpened = (): void => AnalyticsManager.logEvent('C_Student_CaseMatching_Item');

export const startRequest = (event: string): void => {
  if (!requireLogin()) return;
  AnalyticsManager.logEvent(event);
  openCreateCase({ caseType: CaseType.ordinary });
};
