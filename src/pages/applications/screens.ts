import { StudentCaseApplicationsPage } from './applicants/StudentCaseApplicationsPage';
import { StudentCaseApplicationsPageV2 } from './applicants/StudentCaseApplicationsPageV2';
import { StudentChatRoomCancelHistoryPage } from './chatlist/StudentChatRoomCancelHistoryPage';
import { StudentChatRoomHistoryPage } from './chatlist/StudentChatRoomHistoryPage';
import { StudentFavouriteTutor } from './favourites/StudentFavouriteTutor';
import { AdjustTutorSalary } from './invitation/AdjustTutorSalary';
import { CurrentRequestInvitation } from './invitation/CurrentRequestInvitation';
import { RecomendTutor } from './invitation/RecomendTutor';
import { StudentLessonHistoryPage } from './waiting/StudentLessonHistoryPage';

/** The student's requests, their tutors and the invitations, by the name of their screen. */
export const applicationsScreens = {
  StudentChatRoomHistoryPage: () => StudentChatRoomHistoryPage,
  StudentChatRoomCancelHistoryPage: () => StudentChatRoomCancelHistoryPage,
  StudentLessonHistoryPage: () => StudentLessonHistoryPage,
  StudentCaseApplicationsPageV2: () => StudentCaseApplicationsPageV2,
  StudentCaseApplicationsPage: () => StudentCaseApplicationsPage,
  StudentFavouriteTutor: () => StudentFavouriteTutor,
  CurrentRequestInvitation: () => CurrentRequestInvitation,
  AdjustTutorSalary: () => AdjustTutorSalary,
  RecomendTutor: () => RecomendTutor,
};
