/*
 * Gives `useTutorHost` what is particular to this room: its notices, the way out and the
 * introduction. The host hands back the props of the room and the layers drawn after it.
 */
import { usePage } from '@/components/page/usePage';
import { goBackTo } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';
import { isMatched } from '@/marketplace/case/caseRules';
import type { MatchCaseRecord } from '@/net/records';
import { Chatroom } from '@/pages/chatroom/Chatroom';
import { showManualMatchReminder } from './host/manualMatchReminder';
import { MANUAL_TUTOR_NOTICES } from './host/notices';
import { type TutorHost, useTutorHost } from './host/useTutorHost';

const introduce = async (record: MatchCaseRecord, host: TutorHost) => {
  // A matched case gets no introduction at all, neither the rules nor the reminder.
  if (isMatched(record)) return;
  host.renewOpinionPrompt();
  await host.showTutorRulesOnce();
  await showManualMatchReminder(host);
};

/** The tutor's room of a case that customer service matches, with its notices. */
export const TutorChatroomManualPage = () => {
  const params = useParams<'HistoryChatroomManual'>();
  usePage('S_Tutor_ChatroomManual');
  // Returns to the page whose key came with the params, which may lie more than one step back.
  const leave = () => goBackTo(params.go_back_key);
  const { room, layers } = useTutorHost(params, { notices: MANUAL_TUTOR_NOTICES, leave, introduce });
  return (
    <>
      <Chatroom {...room} isManual />
      {layers}
    </>
  );
};
