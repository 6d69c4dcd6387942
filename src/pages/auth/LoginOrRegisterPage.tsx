/*
 * Offers the ways into the app for someone without an account. `useCodeRequest` holds the phone
 * number and leads on to the page for the code, while `useLogin` runs the sign-in through another
 * service. Both share one dialog, one line for errors and one waiting state. Because of the shared
 * error line, the phone's actions first clear what a failed login has left there.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { AlertsModal, type AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import { useHardwareBack } from '@/components/page/useHardwareBack';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';
import { roleLetter, roleName, signUpTitle } from '@/session/role';
import { AuthPage } from './AuthPage';
import { ErrorLine } from './ErrorLine';
import { GuestLink } from './GuestLink';
import { SocialButtons } from './login/SocialButtons';
import { useLogin } from './login/useLogin';
import { MainButton } from './MainButton';
import { PhoneField } from './phone/PhoneField';
import { useCodeRequest } from './phone/useCodeRequest';
import { SideScene } from './SideScene';
import { goBackOr } from './wayBack';

/** Where a new user begins: with a phone number, with an account of another service, or as a guest. */
export const LoginOrRegisterPage = () => {
  const params = useParams<'LoginOrRegisterPage'>();
  const dialog = useRef<AlertsModalHandle>(null);
  // `source` tells where the sign-up started. The parameter is optional, so a page opened without
  // it passes an empty text.
  const phone = useCodeRequest({ dialog, signUp: { source: params.source ?? '' } });
  const login = useLogin({ dialog, ignoresCancelled: true });
  // Either of the two covers the whole form, so that a second way in can't be started while the
  // first is still running.
  const isBusy = phone.isBusy || login.isBusy;

  useEffect(() => AnalyticsManager.setCurrentScreen(`S_${roleName()}_Register_Phone`), []);
  // The device's back button leads the same way as the header's arrow, and also logs an event of
  // its own.
  useHardwareBack(() => {
    AnalyticsManager.logEvent(`C_${roleName()}_Register_Phone_Back`);
    goBackOr('StartPage');
  });

  // Runs both from the button and from the keyboard's submit key.
  const register = () => {
    // The error line shows `login.errorMessage` before `phone.errorMessage`. Without this, an old
    // login error would hide whatever is wrong with the phone number.
    login.clearError();
    AnalyticsManager.logEvent(`${roleLetter()}_tel_newregister`);
    phone.switchToOTPPage();
  };

  return (
    <AuthPage
      goBack={() => goBackOr('StartPage')}
      supportEvent={`${roleLetter()}_newregister_findHelp`}
      isBusy={isBusy}
    >
      <SideScene title={signUpTitle()} />
      <PhoneField
        phoneNo={phone.phoneNo}
        typePhone={(text) => {
          // An error from an earlier login no longer fits once the user turns to the phone number,
          // so typing removes it.
          login.clearError();
          phone.typePhone(text);
        }}
        onFocus={() => AnalyticsManager.logEvent(`F_${roleName()}_Register_Phone_Input`)}
        onSubmit={register}
      />
      <ButtonsRow
        size={Sizes.T7}
        color={Colors.RegularGray}
        viewStyles={styles.hint}
        tx="LoginSystem.noti_use_whatsapp_phoneno"
      />
      <ErrorLine text={login.errorMessage ?? phone.errorMessage} />
      <MainButton kind="brand" tx="LoginSystem.register" onPress={register} />
      <GuestLink event={`${roleLetter()}_newregister_visitor`} />
      <SocialButtons event={(service) => `${roleLetter()}_register_${service}`} logIn={login.logIn} />
      <Buttons
        role="link"
        style={styles.login}
        onPress={() => {
          AnalyticsManager.logEvent(`${roleLetter()}_newregister_changeToLogin`);
          navigate('StudentLoginPage');
        }}
      >
        <ButtonsRow color={Colors.gray} tx="LoginSystem.haveAccountAlready" />
        <ButtonsRow bold color={Colors.Trousers} tx="LoginSystem.loginNow" />
      </Buttons>
      <AlertsModal ref={dialog} />
    </AuthPage>
  );
};

const styles = StyleSheet.create({
  hint: { marginTop: 8 },
  login: {
    height: 44,
    marginTop: 12,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
  },
});
