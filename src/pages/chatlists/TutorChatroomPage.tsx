/*
 * Joins the tutor's chatroom to `useTutorHost` and decides which introduction a case gets. A
 * short-term course may lead on to the terms page, fixed-charge and ordinary cases get the rules
 * and then the match flow, and other kinds get neither.
 */
import { remembered } from '@/components/dialogs/remembered';
import { useWhileOpen } from '@/components/page/useAsk';
import { CaseType } from '@/data/caseKinds';
import { goBack, navigate } from '@/managers/navigation';
import { usePageKey, useParams } from '@/managers/useParams';
import { isFixedCharge, isShortTermCourse } from '@/marketplace/case/caseRules';
import type { MatchCaseRecord } from '@/net/records';
import { Chatroom } from '@/pages/chatroom/Chatroom';
import { TutorMatchFlow } from './host/MatchFlow';
import { TUTOR_NOTICES } from './host/notices';
import { type TutorHost, useTutorHost } from './host/useTutorHost';

/** The tutor's chatroom with its notices. */
export const TutorChatroomPage = () => {
  const params = useParams<'HistoryChatroom'>();
  const { caseId, caseDetail, isSkipTnC } = params;
  const pageKey = usePageKey();
  const whileOpen = useWhileOpen();

  const remindOfCourseTerms = async (record: MatchCaseRecord) => {
    // Only an explicit false goes on; a lock that is undefined stops here too.
    if (record.isContinuedCase || isSkipTnC || record.isTutorSideLocked !== false) return;
    // The case id keeps the cases apart: case 12 is remembered under TUTOR_CHATROOM_REMIND_12.
    // This page only reads the mark and passes its key on to the terms page.
    const checkbox_key = `TUTOR_CHATROOM_REMIND_${caseId}`;
    if (await whileOpen(remembered(checkbox_key).isDue()))
      navigate('TutorCourseTermsConditionPage', {
        isShowChatroomRemind: true,
        defaultTag: 2,
        checkbox_key,
        go_back_key: pageKey,
      });
  };
  const introduce = async (record: MatchCaseRecord, host: TutorHost) => {
    host.renewOpinionPrompt();
    // Tested first, so a course that also has a fixed charge gets the terms and not the match
    // flow.
    if (isShortTermCourse(record)) await remindOfCourseTerms(record);
    else if (isFixedCharge(record) || record.CaseType === CaseType.ordinary) {
      await host.showTutorRulesOnce();
      await host.showMatchFlowOnce(<TutorMatchFlow record={record} />);
    }
  };

  const { room, layers } = useTutorHost(params, { notices: TUTOR_NOTICES, leave: goBack, introduce });
  return (
    <>
      <Chatroom {...room} caseDetail={caseDetail} />
      {layers}
    </>
  );
};
