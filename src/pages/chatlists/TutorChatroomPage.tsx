import type { TutorChatroomParams } from '@/managers/routeParams/chatroom';
import { useParams } from '@/managers/useParams';
import { Chatroom } from '@/pages/chatroom/Chatroom';
import { useTutorHost } from './host/useTutorHost';

const HostedRoom = ({ params }: { params: TutorChatroomParams }) => {
  const { room, layers } = useTutorHost(params);
  return (
    <>
      <Chatroom {...room} />
      {layers}
    </>
  );
};

/** The tutor's chatroom with its notices. A notification can turn the page to another room, which starts afresh. */
export const TutorChatroomPage = () => {
  const params = useParams<'HistoryChatroom'>();
  return <HostedRoom key={`${params.caseId}-${params.tutorId}`} params={params} />;
};
