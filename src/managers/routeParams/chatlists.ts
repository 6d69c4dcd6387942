/**
 * Declares pages that open without parameters; `PageRoutes` in `index.ts` intersects this type
 * with those of the other features, and `undefined` here makes `params` optional in `Opening`.
 */
export type ChatListsRoutes = {
  TutorChatRoomHistoryPage: undefined;
  ChatHistory: undefined;
  LearningPageNew: undefined;
};
