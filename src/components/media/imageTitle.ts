import { t } from '@/i18n/Translations';

const FILE_NAME = /^.*\.(?:png|jpg|gif|jpeg)\w*/;

/** The file name in a picture's address. In a browser addresses have none, so it is "picture". */
export const imageTitle = (uri: string): string => {
  if (/^(blob|data):/.test(uri)) return t('Modal.media.picture');
  const parts = uri.split(/[/('"\\]/);
  const named = parts.map((part) => FILE_NAME.exec(part)?.[0]).find(Boolean);
  return named ?? uri.replace(/\?.*/, '').split('/').at(-1) ?? '';
};
