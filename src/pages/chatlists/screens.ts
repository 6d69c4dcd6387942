/*
 * Maps each route name to a function that returns its page component. A key needn't match the
 * component's name: TutorChatRoomHistoryPage opens TutorChatRoomCancelHistoryPage, while the
 * component TutorChatRoomHistoryPage is reached through ChatHistory. Chatroom and
 * StudentChatRoomPage lead to the same page.
 */
import { TutorChatRoomCancelHistoryPage } from './closed/TutorChatRoomCancelHistoryPage';
import { TutorChatRoomHistoryPage } from './list/TutorChatRoomHistoryPage';
import { StudentChatRoomManualPage } from './StudentChatRoomManualPage';
import { StudentChatRoomPage } from './StudentChatRoomPage';
import { TutorChatroomManualPage } from './TutorChatroomManualPage';
import { TutorChatroomPage } from './TutorChatroomPage';

/** The lists of chats and the pages that hold a chatroom. */
export const chatListsScreens = {
  TutorChatRoomHistoryPage: () => TutorChatRoomCancelHistoryPage,
  ChatHistory: () => TutorChatRoomHistoryPage,
  HistoryChatroom: () => TutorChatroomPage,
  HistoryChatroomManual: () => TutorChatroomManualPage,
  ChatroomManual: () => StudentChatRoomManualPage,
  Chatroom: () => StudentChatRoomPage,
  StudentChatRoomPage: () => StudentChatRoomPage,
};
