import { setting } from '@/config/settings';
import { deviceOS } from '@/platform/device';
import { DEFAULT_SF_ADDRESS } from './pickupPoints';

const GREETING = '你好Tevrin客服,我有嘢需要尋求協助!';

const whatsAppNumber = setting('CS_WHATSAPP_NUMBER');

/** Links to the app's store pages and to customer service, and keys of stored values. */
export const AppConstants = {
  ANDROID_APP_STORE_URL: `https://play.google.com/store/apps/details?id=${setting('ANDROID_PACKAGE')}`,
  IOS_APP_STORE_URL: `itms-apps://itunes.apple.com/app/viewContentsUserReviews/id${setting('APP_STORE_ID')}`,
  CS_SUPPORT_EMAIL: `mailto:${setting('CS_EMAIL')}`,
  CS_SUPPORT_WHATSAPP:
    deviceOS() === 'android'
      ? `whatsapp://send?text=${GREETING}&phone=${whatsAppNumber}`
      : `https://api.whatsapp.com/send?phone=${whatsAppNumber}&text=${GREETING}`,

  // Never change these texts, spelling included: the values on people's phones are stored under them.
  ASYNC_STROAGE_UUID: 'ASYNC_STROAGE_UUID',
  ASYNC_STROAGE_FRESHCHAT_GUEST: 'ASYNC_STROAGE_FRESHCHAT_GUEST',
  ASYNC_STROAGE_PREVIOUS_USER_ID: 'ASYNC_STROAGE_PREVIOUS_USER_ID',
  ASYNC_STROAGE_PREVIOUS_FRESHCHAT: 'ASYNC_STROAGE_PREVIOUS_FRESHCHAT',
  ASYNC_STROAGE_COUPON: 'ASYNC_STROAGE_COUPON',

  DEFAULT_SF_ADDRESS,
} as const;
