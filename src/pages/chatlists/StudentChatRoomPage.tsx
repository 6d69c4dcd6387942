import type { StudentChatroomParams } from '@/managers/routeParams/chatroom';
import { useParams } from '@/managers/useParams';
import { Chatroom } from '@/pages/chatroom/Chatroom';
import { useStudentHost } from './host/useStudentHost';

const HostedRoom = ({ params }: { params: StudentChatroomParams }) => {
  const { room, layers } = useStudentHost(params);
  return (
    <>
      <Chatroom {...room} />
      {layers}
    </>
  );
};

/** The student's chatroom with its notices. A notification can turn the page to another room, which starts afresh. */
export const StudentChatRoomPage = () => {
  const params = useParams<'Chatroom'>();
  return <HostedRoom key={`${params.caseId}-${params.TID}`} params={params} />;
};
