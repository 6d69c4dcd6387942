/*
 * Runs the dialogs by which a tutor gives up a case, and sends the answer. Control passes from the
 * returned function through the quota warning to the question about the reason, and from there to
 * the request. Expired cases skip the warning. After each attempt the caller is told and the quota
 * is loaded again.
 */
import { useLoad } from '@/components/loading/useLoad';
import type { PageHandle } from '@/components/page/usePage';
import { t, textsOf } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { beginRefusal } from '@/marketplace/case/TutorRejectCaseQuotaView';
import { ask } from '@/net/ask';
import { ApplicationType } from '@/net/records';
import { requests } from '@/net/requests';
import { done } from '@/net/results';
import { AppStatusManager } from '@/session/AppStatusManager';
import { sendReply } from '../sendReply';
import { type ApplicationRow, hasExpired } from './applicationRows';
import { NO_REASON, OTHER_REASON, type Reason, reasonLabel, reasonQuestion } from './RejectReasons';

const text = textsOf('Tab2_Tutor.MyApplication');

const loadQuota = () =>
  ask(requests.getTutorInfo(['CaseRejectQuote', 'HourPerLessonPrefer', 'Expected_teach_area']));

/**
 * Typed text is sent for the last choice alone, even if some is left over from before. Code 2 with
 * the text 'far' sends the label of code 2, and code 0 sends null.
 */
const sentReason = ({ code, text: typed }: Reason): string | null => {
  if (code === OTHER_REASON) return typed;
  return code === NO_REASON.code ? null : reasonLabel(code);
};

/** Withdraws an application or refuses an invitation: warns if it counts towards the quota, then asks why. */
export const useWithdrawal = (page: PageHandle, onAnswered: (withdrawnId?: number) => void) => {
  const selfInfo = useLoad(loadQuota, { on: 'focus', enabled: AppStatusManager.isUserLogin() });

  const withdraw = async (row: ApplicationRow, isTutorRejectCount: boolean, reason: Reason) => {
    AnalyticsManager.logEvent('C_Tutor_MyApplication_Cancel');
    const isDone = await page.submit(
      () =>
        sendReply({
          ID: row.ID,
          Type: ApplicationType.refusedByTutor,
          isTutorRejectCount,
          RejectReason: sentReason(reason),
        }),
      {
        onFailure: (failure) => {
          // Opens the question again with the same reason if something was typed, so the tutor
          // needn't write it twice.
          page.showError(failure, () => reason.text && askReason(row, isTutorRejectCount, reason));
          return true;
        },
      },
    );
    // Called after a failure too, then without an ID.
    onAnswered(isDone && row.ID);
    // The answer may have used up some of the quota, so the next warning needs fresh numbers.
    selfInfo.reload();
  };

  const askReason = (row: ApplicationRow, isTutorRejectCount: boolean, start = NO_REASON): void => {
    const isInvitation = row.Type === ApplicationType.invited;
    // A plain variable, not state: the dialog's content writes it and the confirm button reads it
    // when pressed. The content draws itself from its own copy.
    let reason = start;
    page.openDialog({
      title: `${text(isInvitation ? 'isreject' : 'isdelete')}${text('applic')}`,
      content: reasonQuestion(page.dialog.current, {
        heading: `${text('choose')}${text(isInvitation ? 'rej' : 'del')}${text('reason')}`,
        reason,
        onChange: (changed) => {
          reason = changed;
        },
      }),
      leftWord: t('General.cancel'),
      rightWord: t('General.confirm2'),
      rightOnPress: () => withdraw(row, isTutorRejectCount, reason),
    });
  };

  return async (row: ApplicationRow): Promise<void> => {
    // Giving up an expired case is sent as not counting, so there is no quota to wait for.
    if (hasExpired(row)) return askReason(row, false);
    // Wait for the quota if it is still loading: without it, this refusal wouldn't count.
    const known = selfInfo.pending
      ? (await page.submit(() => selfInfo.settled().then(done)))?.value
      : selfInfo;
    // Nothing opens if the wait ended without a result. Otherwise `counts` travels through the
    // question into the request.
    if (known) beginRefusal(page.dialog.current, row, known.value?.[0], (counts) => askReason(row, counts));
  };
};
