import { TutorChatRoomCancelHistoryPage } from './closed/TutorChatRoomCancelHistoryPage';
import { TutorChatRoomHistoryPage } from './list/TutorChatRoomHistoryPage';
import { StudentChatRoomPage } from './StudentChatRoomPage';
import { TutorChatroomPage } from './TutorChatroomPage';

/** The lists of chats and the pages that hold a chatroom, by the name of their screen. */
export const chatListsScreens = {
  TutorChatRoomCancelHistoryPage: () => TutorChatRoomCancelHistoryPage,
  TutorChatRoomHistoryPage: () => TutorChatRoomHistoryPage,
  TutorChatroomPage: () => TutorChatroomPage,
  StudentChatRoomPage: () => StudentChatRoomPage,
};
