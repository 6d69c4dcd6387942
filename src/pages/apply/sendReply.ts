/*
 * Pairs a tutor's reply with a second request and a test of its rows, which show from the server's
 * own records whether the reply arrived. The type of the reply decides which pair `askChecked`
 * gets.
 */
import { sameId } from '@/data/lookup';
import { isClosed } from '@/marketplace/case/caseRules';
import { askChecked } from '@/net/askChecked';
import { ApplicationType } from '@/net/records';
import { requests } from '@/net/requests';
import type { Result } from '@/net/results';
import { AppStatusManager } from '@/session/AppStatusManager';

export type TutorReplyRequest = Parameters<typeof requests.tutorReply>[0];

/**
 * Accepts or refuses an invitation, or withdraws an application. After a lost reply, looks up whether the server has
 * the answer.
 */
export const sendReply = (reply: TutorReplyRequest): Promise<Result<unknown>> => {
  const CID = reply.ID;
  const TID = AppStatusManager.getId() ?? undefined;
  if (reply.Type === ApplicationType.accepted)
    return askChecked(requests.tutorReply(reply), requests.getMatchCase({ CID, TID }), (rooms) =>
      rooms.some((room) => room.isTutorSideLocked === false && !isClosed(room)),
    );
  // For other replies the tutor's own entry in the case must already carry the type that was sent.
  // A case without `TutorIDList` counts as no.
  return askChecked(requests.tutorReply(reply), requests.getCase({ CID }), (cases) =>
    cases.some(({ TutorIDList }) =>
      TutorIDList?.some((entry) => sameId(entry.TID, TID) && entry.Type === reply.Type),
    ),
  );
};
