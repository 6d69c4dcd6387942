/** Keys of the persistent store that several rooms share. Values on people's phones are found only under these texts. */
export const StorageKeys = {
  userType: 'userType',
  lastSeenPage: 'USER_LAST_SEEN_PAGE',
  deviceId: 'ASYNC_STROAGE_UUID',
  supportChatGuest: 'ASYNC_STROAGE_FRESHCHAT_GUEST',
  previousUserId: 'ASYNC_STROAGE_PREVIOUS_USER_ID',
  previousSupportChat: 'ASYNC_STROAGE_PREVIOUS_FRESHCHAT',
  coupon: 'ASYNC_STROAGE_COUPON',
  studentFinishedLastStep: 'STUDENT_REGISTRATION_FINISH_LAST_STEP',
} as const;
