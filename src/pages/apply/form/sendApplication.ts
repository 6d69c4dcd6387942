import { sameId } from '@/data/lookup';
import { askChecked } from '@/net/askChecked';
import { type ApplicationReply, ApplicationType, type CaseRecord } from '@/net/records';
import { requests } from '@/net/requests';
import { mapResult, type Result } from '@/net/results';
import { AppStatusManager } from '@/session/AppStatusManager';

/** The tutor's own application to a case, unless it was withdrawn. An invitation alone is none. */
export const ownApplication = (record: CaseRecord | undefined) =>
  record?.TutorIDList?.find(
    ({ TID, Type, isTutorApply }) =>
      isTutorApply && sameId(TID, AppStatusManager.getId()) && Type !== ApplicationType.refusedByTutor,
  );

/** Never applies twice: after a lost reply, the case itself tells whether the application has arrived. */
export const sendApplication = async (
  CID: number,
  reply: ApplicationReply,
  openChat: boolean,
  openChatMethod: number,
): Promise<Result<{ hasOpenedChat: boolean }>> => {
  const own = (cases: CaseRecord[]) => ownApplication(cases.find(({ ID }) => ID === CID));
  const outcome = await askChecked(
    requests.tutorApply(CID, reply, openChat, openChatMethod),
    requests.getCase({ CID }),
    (cases) => Boolean(own(cases)),
  );
  return mapResult(outcome, (cases) => ({
    hasOpenedChat: openChat && (!cases || own(cases)?.Type === ApplicationType.chatting),
  }));
};
