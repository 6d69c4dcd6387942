import type { Route, RouteParams } from '@/managers/routeParams';
import { startingCase } from '@/session/CaseDataManager';
import type { UserType } from '@/session/types';

/**
 * What a page is opened with on the phones' stand-in, as student 1001 or tutor 2001 of the local server's seeds.
 * A page without a row gets no parameters.
 */
export const sampleParams = (role: UserType): { [Name in Route]?: RouteParams[Name] } => ({
  ConfirmCaseEdit: { type: 'level', data: startingCase(), from: 'ConfirmCase' },
  PreviousRequestList: {
    data: { MID: { app: 'case', service: 'getStudentCaseList' }, message: { resCode: 1, resMsg: [] } },
  },
  Chatroom: { caseId: 3008, TID: 2001 },
  StudentChatRoomPage: { caseId: 3006, TID: 2001 },
  ChatroomManual: { caseId: 3009, TID: 2001 },
  HistoryChatroomManual: { caseId: 3009, tutorId: 2001, studentId: 1001 },
  HistoryChatroom: { caseId: 3008, tutorId: 2001, studentId: 1001 },
  CaseInfo: { ID: 3001 },
  StudentSharePostsDetail: { PID: 9002, isEditable: true },
  StudentPremiumTutorDateSelectionV2: { TID: 2001, tutorInfo: { AvailableTimeSlot: { 6: [[900, 1700]] } } },
  EditIntro: { selfIntro: {} },
  TutorApplicationDetailPage: { ID: 3004, Type: 0 },
  StudentCaseApplicationsV2: { caseId: 3003 },
  StudentCaseApplications: { caseId: 3003 },
  AdjustTutorSalary: { TID: 2005, caseDetail: { ID: 3005 } },
  CurrentRequestInvitation: {
    TID: 2005,
    data: { MID: { app: 'case', service: 'getStudentCaseList' }, message: { resCode: 1, resMsg: [] } },
  },
  TutorInfo: { ID: 2001, shopping: true, showRecommend: true },
  TutorInfoExample: { exampleMode: true, tutorPreview: true },
  SearchCase: { passSubjectId: 'math' },
  StudentAccountDepositPage: { caseDetail: { Code: 'A', Price: 398, CaseType: 6, isEnableReferral: true } },
  StudentSettingDetail: { type: 'personal' },
  SMSOTPPage: { phoneNo: role === 'STUDENT' ? '61000001' : '62000001' },
});
