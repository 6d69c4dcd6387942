/*
 * Passes the route's params to `useStudentHost` and draws the returned layers as siblings after
 * the room, not inside it.
 */
import { useParams } from '@/managers/useParams';
import { Chatroom } from '@/pages/chatroom/Chatroom';
import { useStudentHost } from './host/useStudentHost';

/** The student's chatroom with its notices. */
export const StudentChatRoomPage = () => {
  const params = useParams<'Chatroom'>();
  const { room, layers } = useStudentHost(params);
  return (
    <>
      <Chatroom {...room} />
      {layers}
    </>
  );
};
