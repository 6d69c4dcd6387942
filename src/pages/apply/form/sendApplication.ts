import { sameId } from '@/data/lookup';
import { ask } from '@/net/ask';
import { askChecked } from '@/net/askChecked';
import { type Failure, failureCode } from '@/net/failureText';
import { type ApplicationReply, ApplicationType, ApplyResultCode, type CaseRecord } from '@/net/records';
import { requests } from '@/net/requests';
import { mapResult, type Result } from '@/net/results';
import { AppStatusManager } from '@/session/AppStatusManager';

/** The tutor's own application or invitation to a case, unless it was withdrawn or refused. */
export const ownEntry = (record: CaseRecord | undefined) =>
  record?.TutorIDList?.find(
    ({ TID, Type }) => sameId(TID, AppStatusManager.getId()) && Type !== ApplicationType.refusedByTutor,
  );

export const ownApplication = (record: CaseRecord | undefined) => {
  const entry = ownEntry(record);
  return entry?.isTutorApply ? entry : undefined;
};

/** The student's invitation, while it stands. */
export const ownInvitation = (record: CaseRecord | undefined) => {
  const entry = ownEntry(record);
  return entry && !entry.isTutorApply && entry.Type <= ApplicationType.chatting ? entry : undefined;
};

/** A student may invite the tutor while the form is open. The server then calls the application a repeated one. */
export const wasInvited = async (CID: number, refusal: Failure): Promise<boolean> => {
  if (failureCode(refusal) !== ApplyResultCode.repeated) return false;
  const cases = await ask(requests.getCase({ CID }));
  return cases.kind === 'done' && Boolean(ownInvitation(cases.value.find(({ ID }) => ID === CID)));
};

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
    hasOpenedChat: cases ? own(cases)?.Type === ApplicationType.chatting : openChat,
  }));
};
