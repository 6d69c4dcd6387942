import { useParams } from '@/managers/useParams';
import { Chatroom } from '@/pages/chatroom/Chatroom';
import { useStudentHost } from './host/useStudentHost';

/** The student's room of a case that customer service matches, with its notices. */
export const StudentChatRoomManualPage = () => {
  const { room, layers } = useStudentHost(useParams<'ChatroomManual'>());
  return (
    <>
      <Chatroom {...room} isManual />
      {layers}
    </>
  );
};
