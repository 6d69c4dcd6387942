import { Translations } from '@/i18n/Translations';
import { AppStatusManager } from '@/session/AppStatusManager';
import { AsyncStorageManager } from '@/session/AsyncStorageManager';
import { StorageKeys } from '@/session/storageKeys';

/** Changes the language until the next start, which is in Chinese again. */
export const switchLanguage = (language: string): void => {
  AsyncStorageManager.save(StorageKeys.language, language);
  AppStatusManager.setLanguage(language);
  Translations.locale = language;
};
