import { AppConstants } from '@/data/AppConstants';

/**
 * Keys of stored values that several files use. Never change their texts: the values on people's phones are stored
 * under them.
 */
export const StorageKeys = {
  userType: 'userType',
  language: 'Language',
  lastSeenPage: 'USER_LAST_SEEN_PAGE',
  favouriteTutors: 'favouriteTutor',
  deviceId: AppConstants.ASYNC_STROAGE_UUID,
  supportChatGuest: AppConstants.ASYNC_STROAGE_FRESHCHAT_GUEST,
  previousUserId: AppConstants.ASYNC_STROAGE_PREVIOUS_USER_ID,
  previousSupportChat: AppConstants.ASYNC_STROAGE_PREVIOUS_FRESHCHAT,
  coupon: AppConstants.ASYNC_STROAGE_COUPON,
  studentFinishedLastStep: 'STUDENT_REGISTRATION_FINISH_LAST_STEP',
  opinionQuestion: 'PMF_QUESTION',
  studentLevel: 'STUDENT_LEVEL_CASE',
  userLocation: 'userLocation',
  profileProgress: 'tutorProfileProgress',
  webPayments: 'WEB_PAYMENTS',
} as const;
