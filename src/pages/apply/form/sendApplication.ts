import { sameId } from '@/data/lookup';
import { ask } from '@/net/ask';
import { failureCode, NO_CONNECTION } from '@/net/failureText';
import { type ApplicationReply, ApplicationType, ApplyResultCode, type CaseRecord } from '@/net/records';
import { requests } from '@/net/requests';
import { done, mapResult, type Result } from '@/net/results';
import { AppStatusManager } from '@/session/AppStatusManager';

const CHECK_TIME_LIMIT = 5000;
/** After these the application may stand all the same. */
const UNCERTAIN: number[] = [NO_CONNECTION, ApplyResultCode.repeated];

/** The tutor's own application to a case, unless it was withdrawn. */
export const ownApplication = (record: CaseRecord | undefined) =>
  record?.TutorIDList?.find(
    ({ TID, Type, isTutorApply }) =>
      sameId(TID, AppStatusManager.getId()) && isTutorApply && Type !== ApplicationType.refusedByTutor,
  );

/** Applies once. Where a reply was lost, the case itself tells whether the application has arrived. */
export const sendApplication = async (
  CID: number,
  reply: ApplicationReply,
  openChat: boolean,
  openChatMethod: number,
): Promise<Result<{ hasOpenedChat: boolean }>> => {
  const outcome = await ask(requests.tutorApply(CID, reply, openChat, openChatMethod));
  if (outcome.kind === 'done' || !UNCERTAIN.includes(failureCode(outcome)))
    return mapResult(outcome, () => ({ hasOpenedChat: openChat }));
  const cases = await ask(requests.getCase({ CID }), CHECK_TIME_LIMIT);
  const own = cases.kind === 'done' && ownApplication(cases.value.find(({ ID }) => ID === CID));
  return own ? done({ hasOpenedChat: own.Type === ApplicationType.chatting }) : outcome;
};
