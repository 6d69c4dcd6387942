import type { Route, RouteParams } from '@/managers/routeParams';
import type { UserType } from '@/session/types';

/**
 * What a page is opened with on the phones' stand-in, as student 1001 or tutor 2001 of the local server's seeds.
 * A page without a row gets no parameters.
 */
export const sampleParams = (role: UserType): { [Name in Route]?: RouteParams[Name] } => ({
  CaseInfo: { ID: 3001 },
  EditIntro: { selfIntro: {} },
  TutorApplicationDetailPage: { ID: 3004, Type: 0 },
  StudentCaseApplicationsV2: { caseId: 3003 },
  StudentCaseApplications: { caseId: 3003 },
  AdjustTutorSalary: { TID: 2005, caseDetail: { ID: 3005 } },
  CurrentRequestInvitation: {
    TID: 2005,
    data: { MID: { app: 'case', service: 'getStudentCaseList' }, message: { resCode: 1, resMsg: [] } },
  },
  SMSOTPPage: { phoneNo: role === 'STUDENT' ? '61000001' : '62000001' },
});
