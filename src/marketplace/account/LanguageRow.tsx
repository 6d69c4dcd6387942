/*
 * Names the current language in a settings row and opens the page for choosing another. The stored
 * language is read once after mounting; later choices arrive through the callback handed to that
 * page.
 */
import { useEffect, useState } from 'react';
import { Buttons } from '@/components/buttons/Buttons';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { navigate } from '@/managers/navigation';
import { AppStatusManager } from '@/session/AppStatusManager';
import { AsyncStorageManager } from '@/session/AsyncStorageManager';
import { StorageKeys } from '@/session/storageKeys';
import { settingStyles } from './settingStyles';

/** The settings' row for the app's language. It is hidden while that setting is switched off. */
export const LanguageRow = () => {
  // Shown until the storage has answered. If nothing is stored, this becomes an empty string,
  // which matches neither label, so the row then names no language.
  const [language, setLanguage] = useState('zh_hk');
  useEffect(() => {
    AsyncStorageManager.get<string>(StorageKeys.language).then((stored) => setLanguage(stored ?? ''));
  }, []);
  // Must stay below the hooks: React needs the same hooks in each render, even when the row is
  // hidden.
  if (!AppStatusManager.isEnableLanguageSetting()) return null;

  const updateLanguage = (chosen: string) => {
    PreLoadDataManager.init();
    setLanguage(chosen);
  };
  return (
    <Buttons
      style={settingStyles.row}
      onPress={() => navigate('LanguageSelectPage', { language, updateLanguage })}
    >
      <ButtonsRow color={Colors.Matterhorn} tx="Tab4_Tutor.AccountSettingPage.languageSetting" />
      {language === 'en' && (
        <ButtonsRow color={Colors.Logo} tx="Tab4_Tutor.AccountSettingPage.language_english" />
      )}
      {language === 'zh_hk' && (
        <ButtonsRow color={Colors.Logo} tx="Tab4_Tutor.AccountSettingPage.language_chinese" />
      )}
    </Buttons>
  );
};
