import type { PageParams } from './common';

export type ApplicationsRoutes = {
  StudentCaseApplicationsV2: PageParams | undefined;
  RecomendTutor: PageParams | undefined;
  CurrentRequestInvitation: PageParams | undefined;
  AdjustTutorSalary: PageParams | undefined;
  StudentFavouriteTutor: PageParams | undefined;
  StudentChatRoomCancelHistoryPage: PageParams | undefined;
  ChatRoomHistory: PageParams | undefined;
  StudentCaseApplications: PageParams | undefined;
};
