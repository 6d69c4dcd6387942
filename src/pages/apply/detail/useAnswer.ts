/*
 * Lets a tutor accept or refuse the case of a detail page. Both answers end in `send`, which logs
 * an event, submits the reply and keeps its type in `answer` once it has gone through. Before an
 * acceptance comes an agreement dialog, and for a short-term course also the course rules page and
 * then `isAbleToNext`. A refusal passes `beginRefusal` and a dialog that asks for the reason.
 * After a successful answer the tutor is taken elsewhere, but only while this page is still in
 * front.
 */
import { useRef, useState } from 'react';
import { showToast } from '@/components/dialogs/showToast';
import type { PageHandle } from '@/components/page/usePage';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { goBackTo, navigate, showTabStart } from '@/managers/navigation';
import { usePageKey, useParams } from '@/managers/useParams';
import { isShortTermCourse } from '@/marketplace/case/caseRules';
import { showTutorUnlockChatroomAgreement } from '@/marketplace/case/chatroomAgreement';
import { isShowOldPriceModeTag } from '@/marketplace/case/detail/caseHeading';
import { openTutorChatroom } from '@/marketplace/case/openers';
import type { RefusingTutor } from '@/marketplace/case/refusalQuota';
import { beginRefusal } from '@/marketplace/case/TutorRejectCaseQuotaView';
import { ask } from '@/net/ask';
import { ApplicationType } from '@/net/records';
import { requests } from '@/net/requests';
import { AppStatusManager } from '@/session/AppStatusManager';
import { hasPassedCourseQuiz } from '../courseRules/quizFlag';
import { NO_REASON, OTHER_REASON, reasonLabel, reasonQuestion } from '../list/RejectReasons';
import { sendReply, type TutorReplyRequest } from '../sendReply';
import type { OwnCase } from './applicationRules';
import { tellFailure, text } from './refusedAnswer';

interface Answering {
  page: PageHandle;
  record: OwnCase;
  tutor?: RefusingTutor;
  /** Loads the case again. */
  reload: () => void;
  /** Checks what a course needs of its tutor. On false, the tutor has already been told why. */
  isAbleToNext: () => Promise<boolean>;
}

/** The tutor's two answers to an invitation. */
export const useAnswer = ({ page, record, tutor, reload, isAbleToNext }: Answering) => {
  const { Detail, go_back_key } = useParams<'TutorApplicationDetailPage'>();
  const ownKey = usePageKey();
  const [isTicked, onTick] = useState(false);
  // A ref, since a new choice needs no render here. `rejectCase` reads it when the tutor confirms,
  // and a dialog opened again starts with the last choice.
  const reason = useRef(NO_REASON);
  /** The `ApplicationType` of the answer that the server has accepted. */
  const [answer, setAnswer] = useState<number>();

  // Resolves to true only when the reply went through, so callers can move on without looking at
  // failures, which have been told here.
  const send = async (event: string, reply: Omit<TutorReplyRequest, 'ID'>): Promise<boolean> => {
    AnalyticsManager.logEvent(`C_Tutor_Application_Detail_${event}`);
    const sent = await page.submit(() => sendReply({ ID: record.ID, ...reply }), {
      onFailure: (failure) => {
        tellFailure(page, failure, isShowOldPriceModeTag(Detail ?? {}));
        // Only a refused reply loads the case again; after a failure of another kind the record
        // stays as it is.
        if (failure.kind === 'refused') reload();
        return true;
      },
    });
    if (!sent) return false;
    setAnswer(reply.Type);
    showToast(text('replysuc'));
    return true;
  };

  const sendAcceptance = async () => {
    const tutorId = AppStatusManager.getId();
    // The order matters: the chatroom needs the tutor's id, so without one nothing is sent.
    // Checked later, a case could be accepted and no chatroom opened.
    if (tutorId === null || !(await send('Confirm', { Type: ApplicationType.accepted }))) return;
    // The tutor may have left during the sending, and the chatroom must not open over another
    // page.
    if (!page.isInFront()) return;
    openTutorChatroom(record, {
      caseId: record.ID,
      studentId: record.SID,
      tutorId,
      isSkipTnC: true,
      go_back_key,
      from: 'FromTutorApplicationDetail',
    });
  };
  const acceptCase = () =>
    showTutorUnlockChatroomAgreement(page.dialog.current, { isTicked, onTick }, sendAcceptance);

  /** The next dialogs belong to this page, so it must come to the front first. */
  const afterCourseRules = async () => {
    goBackTo(ownKey);
    // Not awaited: the checks below start at once, and the outcome of this update doesn't hold up
    // the acceptance.
    ask(requests.updateTutorInfo({ isCourseTutor: true, isReadCourseFeeDetail: true }));
    if (await isAbleToNext()) acceptCase();
  };
  // A tutor who has passed the quiz gets the chatroom reminder, any other the quiz. The checkbox
  // key holds the case's ID, so it differs from case to case.
  const showCourseRules = async () =>
    navigate('TutorCourseTermsConditionPage', {
      ...((await hasPassedCourseQuiz()) ? { isShowChatroomRemind: true } : { isShowQuiz: true }),
      isGoNextAfterConfirm: true,
      checkbox_key: `TUTOR_CHATROOM_REMIND_${record.ID}`,
      callback: afterCourseRules,
    });

  const rejectCase = async (isTutorRejectCount: boolean) => {
    const { code, text: typed } = reason.current;
    const isSent = await send('Reject', {
      Type: ApplicationType.refusedByTutor,
      isTutorRejectCount,
      RejectReason: reasonLabel(code),
      // The tutor may have typed a text and then chosen another reason: send the text only for `OTHER_REASON`.
      RejectReasonText: code === OTHER_REASON ? typed : null,
    });
    if (isSent && page.isInFront()) showTabStart('AfterLoginTutorMain', 'AppHistory');
  };
  const askReason = (isTutorRejectCount: boolean) =>
    page.openDialog({
      title: text('reject'),
      content: reasonQuestion(page.dialog.current, {
        heading: text('reason'),
        reason: reason.current,
        onChange: (chosen) => {
          reason.current = chosen;
        },
      }),
      leftWord: t('General.cancel'),
      rightWord: t('General.confirm'),
      rightOnPress: () => rejectCase(isTutorRejectCount),
    });

  return {
    answer,
    accept: isShortTermCourse(record) ? showCourseRules : acceptCase,
    // `beginRefusal` gets `askReason` as its next step; the flag that step receives travels
    // through the dialog into the reply.
    refuse: () => beginRefusal(page.dialog.current, record, tutor, askReason),
  };
};
