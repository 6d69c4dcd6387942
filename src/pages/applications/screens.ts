/*
 * Ties route names to page components through functions that return the component without
 * rendering it. The pages are imported at the top, so these functions don't delay their loading.
 * Navigation calls use the keys, as the waiting list does with StudentCaseApplicationsV2, so
 * renaming a key means changing those calls too.
 */
import { StudentCaseApplicationsPage } from './applicants/StudentCaseApplicationsPage';
import { StudentCaseApplicationsPageV2 } from './applicants/StudentCaseApplicationsPageV2';
import { StudentChatRoomCancelHistoryPage } from './chatlist/StudentChatRoomCancelHistoryPage';
import { StudentChatRoomHistoryPage } from './chatlist/StudentChatRoomHistoryPage';
import { StudentFavouriteTutor } from './favourites/StudentFavouriteTutor';
import { AdjustTutorSalary } from './invitation/AdjustTutorSalary';
import { CurrentRequestInvitation } from './invitation/CurrentRequestInvitation';
import { RecomendTutor } from './invitation/RecomendTutor';
import { StudentLessonHistoryPage } from './waiting/StudentLessonHistoryPage';

/** The student's requests, their tutors and the invitations. */
export const applicationsScreens = {
  // The key differs from the component's name here and at LearningPageNew, so look for the key
  // when searching for callers.
  ChatRoomHistory: () => StudentChatRoomHistoryPage,
  StudentChatRoomCancelHistoryPage: () => StudentChatRoomCancelHistoryPage,
  LearningPageNew: () => StudentLessonHistoryPage,
  StudentCaseApplicationsV2: () => StudentCaseApplicationsPageV2,
  StudentCaseApplications: () => StudentCaseApplicationsPage,
  StudentFavouriteTutor: () => StudentFavouriteTutor,
  CurrentRequestInvitation: () => CurrentRequestInvitation,
  AdjustTutorSalary: () => AdjustTutorSalary,
  RecomendTutor: () => RecomendTutor,
};
