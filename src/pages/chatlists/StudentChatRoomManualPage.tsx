import { useParams } from '@/managers/useParams';
import { Chatroom } from '@/pages/chatroom/Chatroom';
import { useStudentHost } from './host/useStudentHost';

/** The same for a case that customer service matches. */
export const StudentChatRoomManualPage = () => {
  const { room, layers } = useStudentHost(useParams<'ChatroomManual'>());
  return (
    <>
      <Chatroom {...room} isManual />
      {layers}
    </>
  );
};
