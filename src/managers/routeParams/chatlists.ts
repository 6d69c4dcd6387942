import type { PageParams } from './common';

export type ChatListsRoutes = {
  TutorChatRoomHistoryPage: PageParams | undefined;
  ChatHistory: PageParams | undefined;
  LearningPageNew: PageParams | undefined;
};
