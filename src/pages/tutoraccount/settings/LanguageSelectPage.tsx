/*
 * Draws one radio button per entry of LANGUAGES and applies a tap at once, with no separate save
 * step. A tap passes the code to switchLanguage, then to the page's own state, which moves the
 * tick and the black text, and last to the callback that came with the route's parameters.
 */
import { useState } from 'react';
import { Buttons } from '@/components/buttons/Buttons';
import { Page } from '@/components/page/Page';
import { usePage } from '@/components/page/usePage';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { textsOf } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { loggedBack } from '@/managers/loggedBack';
import { useParams } from '@/managers/useParams';
import { settingStyles } from '@/marketplace/account/settingStyles';
import { switchLanguage } from '@/marketplace/account/switchLanguage';

const text = textsOf('Tab4_Tutor.AccountSettingPage');

const LANGUAGES = [
  { code: 'zh_hk', name: 'language_chinese' },
  { code: 'en', name: 'language_english' },
] as const;

const back = loggedBack('C_Tutor_Account_Setting_Language_Page_Back');

/** The choice of language, for students and tutors. */
export const LanguageSelectPage = () => {
  const page = usePage('S_Tutor_Account_Setting_Language_Page');
  const { language, updateLanguage } = useParams<'LanguageSelectPage'>();
  // Copies the route's language once, on mount, so a later change of the parameter doesn't move
  // the tick. The || lets an empty string fall back to zh_hk too.
  const [chosen, setChosen] = useState(language || 'zh_hk');
  const selectLanguage = (code: string) => {
    switchLanguage(code);
    setChosen(code);
    // Optional, so a page opened without the callback still switches.
    updateLanguage?.(code);
  };
  return (
    <Page page={page} title={text('setting')} onBack={back}>
      {LANGUAGES.map(({ code, name }) => (
        <Buttons
          key={code}
          role="radio"
          aria-checked={code === chosen}
          style={settingStyles.row}
          onPress={() => selectLanguage(code)}
        >
          <ButtonsRow color={code === chosen ? Colors.black : Colors.RegularGray}>{text(name)}</ButtonsRow>
          {code === chosen && <Icon name="icon_tick" size={18} color={Colors.Logo} />}
        </Buttons>
      ))}
    </Page>
  );
};
