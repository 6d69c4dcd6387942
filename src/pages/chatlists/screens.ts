import { TutorChatRoomCancelHistoryPage } from './closed/TutorChatRoomCancelHistoryPage';
import { TutorChatRoomHistoryPage } from './list/TutorChatRoomHistoryPage';
import { StudentChatRoomManualPage } from './StudentChatRoomManualPage';
import { StudentChatRoomPage } from './StudentChatRoomPage';
import { TutorChatroomManualPage } from './TutorChatroomManualPage';
import { TutorChatroomPage } from './TutorChatroomPage';

/** The lists of chats and the pages that hold a chatroom, by the name of their screen. */
export const chatListsScreens = {
  TutorChatRoomCancelHistoryPage: () => TutorChatRoomCancelHistoryPage,
  TutorChatRoomHistoryPage: () => TutorChatRoomHistoryPage,
  TutorChatroomPage: () => TutorChatroomPage,
  TutorChatroomManualPage: () => TutorChatroomManualPage,
  StudentChatRoomManualPage: () => StudentChatRoomManualPage,
  StudentChatRoomPage: () => StudentChatRoomPage,
};
