/** The chatroom, on both sides. */
export const Chatroom = {
  refusetutorial: '拒絕補習',
} as const;
