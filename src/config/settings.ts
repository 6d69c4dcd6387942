/**
 * Settings of the build, by name. `.env.example` lists them all with their local values.
 * The bundler writes each value in place of its `process.env` expression, so every one is spelled out here.
 */
const built = {
  ENVIRONMENT: process.env.EXPO_PUBLIC_ENVIRONMENT,
  DEV_HANDLES: process.env.EXPO_PUBLIC_DEV_HANDLES,
  WS_SERVER: process.env.EXPO_PUBLIC_WS_SERVER,
  ENABLE_WS_ENCRYPTION: process.env.EXPO_PUBLIC_ENABLE_WS_ENCRYPTION,
  WS_ENCRYPTION_KEY: process.env.EXPO_PUBLIC_WS_ENCRYPTION_KEY,
  VERSION_CHECKING: process.env.EXPO_PUBLIC_VERSION_CHECKING,
  STATIC_DATA_SERVER: process.env.EXPO_PUBLIC_STATIC_DATA_SERVER,
  DATA_SERVER: process.env.EXPO_PUBLIC_DATA_SERVER,
  DATA_SERVER_HEADER: process.env.EXPO_PUBLIC_DATA_SERVER_HEADER,
  UPLOAD_URL: process.env.EXPO_PUBLIC_UPLOAD_URL,
  NOTIFICATION_URL: process.env.EXPO_PUBLIC_NOTIFICATION_URL,
  ALIPAY_REDIRECT_URL: process.env.EXPO_PUBLIC_ALIPAY_REDIRECT_URL,
  WEB_HOST: process.env.EXPO_PUBLIC_WEB_HOST,
  GEOCODING_URL: process.env.EXPO_PUBLIC_GEOCODING_URL,
  REMOTE_CONFIG_URL: process.env.EXPO_PUBLIC_REMOTE_CONFIG_URL,
  CRASH_REPORT_URL: process.env.EXPO_PUBLIC_CRASH_REPORT_URL,
  STRIPE_PUBLIC_KEY: process.env.EXPO_PUBLIC_STRIPE_PUBLIC_KEY,
  GOOGLE_API_KEY: process.env.EXPO_PUBLIC_GOOGLE_API_KEY,
  GOOGLE_ClIENT_ID: process.env.EXPO_PUBLIC_GOOGLE_CLIENT_ID,
  ANDROID_PACKAGE: process.env.EXPO_PUBLIC_ANDROID_PACKAGE,
  APP_STORE_ID: process.env.EXPO_PUBLIC_APP_STORE_ID,
  CS_EMAIL: process.env.EXPO_PUBLIC_CS_EMAIL,
  CS_WHATSAPP_NUMBER: process.env.EXPO_PUBLIC_CS_WHATSAPP_NUMBER,
  MATCHING_OFFICER_NAME: process.env.EXPO_PUBLIC_MATCHING_OFFICER_NAME,
  STUDENT_SHARE_LINK: process.env.EXPO_PUBLIC_STUDENT_SHARE_LINK,
  TUTOR_SHARE_LINK: process.env.EXPO_PUBLIC_TUTOR_SHARE_LINK,
  COURSE_FEEDBACK_FORM: process.env.EXPO_PUBLIC_COURSE_FEEDBACK_FORM,
  AD_UNITS: process.env.EXPO_PUBLIC_AD_UNITS,
  SUPPORT_CHAT_APP_ID: process.env.EXPO_PUBLIC_SUPPORT_CHAT_APP_ID,
  SUPPORT_CHAT_APP_KEY: process.env.EXPO_PUBLIC_SUPPORT_CHAT_APP_KEY,
  SUPPORT_CHAT_DOMAIN: process.env.EXPO_PUBLIC_SUPPORT_CHAT_DOMAIN,
  USAGE_ANALYTICS_ANDROID_KEY: process.env.EXPO_PUBLIC_USAGE_ANALYTICS_ANDROID_KEY,
  USAGE_ANALYTICS_IOS_KEY: process.env.EXPO_PUBLIC_USAGE_ANALYTICS_IOS_KEY,
};

export type SettingName = keyof typeof built;

/** True in the build for development and tests, which carries handles that a released app must not have. */
export const hasDevHandles = built.DEV_HANDLES === 'true';

const overridden = hasDevHandles
  ? ((globalThis as { tevrinSettings?: Partial<Record<SettingName, string>> }).tevrinSettings ?? {})
  : {};

export const setting = (name: SettingName): string => overridden[name] ?? built[name] ?? '';
