import type { StudentChatroomParams } from '@/managers/routeParams/chatroom';
import { useParams } from '@/managers/useParams';
import { ChatroomManual } from '@/pages/chatroom/ChatroomManual';
import { useStudentHost } from './host/useStudentHost';

const HostedRoom = ({ params }: { params: StudentChatroomParams }) => {
  const { room, layers } = useStudentHost(params, { asksForName: !params.tutorInfo });
  return (
    <>
      <ChatroomManual {...room} />
      {layers}
    </>
  );
};

/** The student's room of a case that customer service matches, with its notices. */
export const StudentChatRoomManualPage = () => {
  const params = useParams<'ChatroomManual'>();
  return <HostedRoom key={`${params.caseId}-${params.TID}`} params={params} />;
};
