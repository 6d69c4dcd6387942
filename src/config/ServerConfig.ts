import { setting } from './settings';

/** Addresses, switches and keys of the servers and outside services. `DATA_SERVER` and `UPLOAD_URL` end with "/". */
export const ServerConfig = {
  ENVIRONMENT: setting('ENVIRONMENT'),
  WS_SERVER: setting('WS_SERVER'),
  ENABLE_WS_ENCRYPTION: setting('ENABLE_WS_ENCRYPTION') !== 'false',
  WS_ENCRYPTION_KEY: setting('WS_ENCRYPTION_KEY'),
  VERSION_CHECKING: setting('VERSION_CHECKING'),
  STATIC_DATA_SERVER: setting('STATIC_DATA_SERVER'),
  DATA_SERVER: setting('DATA_SERVER'),
  UPLOAD_URL: setting('UPLOAD_URL'),
  NOTIFICATION_URL: setting('NOTIFICATION_URL'),
  ALIPAY_REDIRECT_URL: setting('ALIPAY_REDIRECT_URL'),
  ALIPAY_RETURN_URL: setting('ALIPAY_RETURN_URL'),
  STRIPE_PUBLIC_KEY: setting('STRIPE_PUBLIC_KEY'),
  GOOGLE_API_KEY: setting('GOOGLE_API_KEY'),
  GOOGLE_ClIENT_ID: setting('GOOGLE_ClIENT_ID'),
} as const;
