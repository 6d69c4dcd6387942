import { useParams } from '@/managers/useParams';
import { Chatroom } from '@/pages/chatroom/Chatroom';
import { AppStatusManager } from '@/session/AppStatusManager';

export const StudentChatRoomPage = () => {
  const { caseId, TID, nickName, tutorInfo } = useParams<'Chatroom'>();
  return (
    <Chatroom
      caseId={caseId}
      tutorId={TID}
      studentId={Number(AppStatusManager.getId())}
      otherName={nickName ?? ''}
      otherInfo={tutorInfo}
    />
  );
};
