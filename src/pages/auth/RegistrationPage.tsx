/*
 * Asks for the phone number and hands it to useCodeRequest, which holds the number, the error text
 * and the busy state. The button and the keyboard's submit key both run the same step, which stops
 * with a dialog if the outside account came with an empty e-mail address and otherwise goes on to
 * the code page.
 */
import { useEffect, useRef } from 'react';
import { AlertsModal, type AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import { useHardwareBack } from '@/components/page/useHardwareBack';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { useParams } from '@/managers/useParams';
import { roleLetter, roleName, signUpTitle } from '@/session/role';
import { AuthPage } from './AuthPage';
import { ErrorLine } from './ErrorLine';
import { MainButton } from './MainButton';
import { PhoneField } from './phone/PhoneField';
import { useCodeRequest } from './phone/useCodeRequest';
import { Question } from './Question';
import { goBackOr } from './wayBack';

/** Adds a phone number to a sign-up with an outside account. */
export const RegistrationPage = () => {
  const params = useParams<'FGRegisterPage'>();
  const { FGCreateAccount: isFromFG = false, info, source = '' } = params;
  const dialog = useRef<AlertsModalHandle>(null);
  // The hook gets the same dialog handle that next uses, so a single AlertsModal on the page
  // serves both.
  const phone = useCodeRequest({ dialog, signUp: { isFromFG, info, source } });

  useEffect(() => AnalyticsManager.setCurrentScreen(`S_${roleName()}_Register_Phone`), []);
  // Shared by the header and the hardware key, so both ways back log the event and lead to the
  // same place.
  const goBack = () => {
    AnalyticsManager.logEvent(`C_${roleName()}_Register_Phone_Back`);
    goBackOr('LoginOrRegisterPage');
  };
  useHardwareBack(goBack);

  const next = () => {
    AnalyticsManager.logEvent(`${roleLetter()}_FG_newregister_SMS`);
    // Only an empty string stops the sign-up. Without info, or with an address that is undefined,
    // the user goes on to the code page.
    if (info?.email === '')
      dialog.current?.openModal({
        content: t('RegistrationDetailPage.socialWithoutEmail'),
        middleWord: t('General.confirm'),
      });
    else phone.switchToOTPPage();
  };

  return (
    <AuthPage
      title={signUpTitle()}
      goBack={goBack}
      supportEvent={`${roleLetter()}_FG_newregister_SMS_findHelp`}
      isBusy={phone.isBusy}
    >
      <ButtonsRow color={Colors.gray} textAlign="center" tx="LoginSystem.oneStepOnly" />
      <Question tx="RegistrationPage.inputnum" />
      <PhoneField
        phoneNo={phone.phoneNo}
        typePhone={phone.typePhone}
        autoFocus
        onFocus={() => AnalyticsManager.logEvent(`F_${roleName()}_Register_Phone_Input`)}
        onSubmit={next}
      />
      <ErrorLine text={phone.errorMessage} />
      <MainButton tx="LoginSystem.nextStep" disabled={phone.isBusy} onPress={next} />
      <AlertsModal ref={dialog} />
    </AuthPage>
  );
};
