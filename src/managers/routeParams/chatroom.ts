import type { PageParams } from './common';

export type ChatroomRoutes = {
  HistoryChatroom: PageParams | undefined;
  HistoryChatroomManual: PageParams | undefined;
  Chatroom: PageParams | undefined;
  ChatroomManual: PageParams | undefined;
  StudentChatRoomPage: PageParams | undefined;
};
