import type { PageParams } from './common';

export type ChatListsRoutes = {
  TutorChatRoomHistoryPage: PageParams | undefined;
  ChatHistory: undefined;
  LearningPageNew: PageParams | undefined;
};
