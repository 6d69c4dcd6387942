import { useParams } from '@/managers/useParams';
import { Chatroom } from '@/pages/chatroom/Chatroom';

export const TutorChatroomPage = () => {
  const { caseId, tutorId, studentId, studentName, studentInfo, caseDetail } = useParams<'HistoryChatroom'>();
  return (
    <Chatroom
      caseId={caseId}
      tutorId={tutorId}
      studentId={studentId}
      otherName={studentName ?? ''}
      otherInfo={studentInfo}
      caseDetail={caseDetail}
    />
  );
};
