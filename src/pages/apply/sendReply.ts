import { sameId } from '@/data/lookup';
import { isClosed } from '@/marketplace/case/caseRules';
import { askChecked } from '@/net/askChecked';
import { ApplicationType } from '@/net/records';
import { requests } from '@/net/requests';
import type { Result } from '@/net/results';
import { WebSocketManager } from '@/net/WebSocketManager';
import { AppStatusManager } from '@/session/AppStatusManager';

export type TutorReplyRequest = Parameters<typeof requests.tutorReply>[0];

/** After a lost reply, looks up whether the server has the answer. */
const sendChecked = (reply: TutorReplyRequest): Promise<Result<unknown>> => {
  const CID = reply.ID;
  const TID = AppStatusManager.getId() ?? undefined;
  if (reply.Type === ApplicationType.accepted)
    return askChecked(requests.tutorReply(reply), requests.getMatchCase({ CID, TID }), (rooms) =>
      rooms.some((room) => room.isTutorSideLocked === false && !isClosed(room)),
    );
  return askChecked(requests.tutorReply(reply), requests.getCase({ CID }), (cases) =>
    cases.some(({ TutorIDList }) =>
      TutorIDList?.some((entry) => sameId(entry.TID, TID) && entry.Type === reply.Type),
    ),
  );
};

/** Accepts or refuses an invitation, or withdraws an application. */
export const sendReply = async (reply: TutorReplyRequest): Promise<Result<unknown>> => {
  const outcome = await sendChecked(reply);
  // Updates the tab's dot, which shows that invitations wait for an answer.
  if (outcome.kind === 'done') WebSocketManager.getApplyList();
  return outcome;
};
