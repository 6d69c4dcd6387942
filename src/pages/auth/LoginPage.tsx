/*
 * Logs a user in by phone number, e-mail or another service. Opening the page already ends the
 * session before it, so it must not be shown just to look at. `useLoginId` fills in the stored
 * name, `logInWithPassword` checks and tidies the input, and `useLogin` runs the attempt and holds
 * its error. The password field also steers the messages: a login error shows only while that
 * field is empty.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { AlertsModal, type AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import { BoxField } from '@/components/fields/BoxField';
import type { TextFieldHandle } from '@/components/fields/TextField';
import { useHardwareBack } from '@/components/page/useHardwareBack';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { LoginManager } from '@/managers/LoginManager';
import { closePagesBelow, navigate } from '@/managers/navigation';
import { AppStatusManager } from '@/session/AppStatusManager';
import { isTutor, roleLetter, roleName } from '@/session/role';
import { storedLoginId } from '@/session/storedLoginId';
import { localNumber } from '@/tools/localNumber';
import { AuthPage } from './AuthPage';
import { ErrorLine } from './ErrorLine';
import { GuestLink } from './GuestLink';
import { leaveSession } from './guest';
import { SocialButtons } from './login/SocialButtons';
import { useLogin } from './login/useLogin';
import { MainButton } from './MainButton';
import { SideScene } from './SideScene';

/** The login name in the field. When another page stores one, the stored one replaces it. */
const useLoginId = () => {
  const [loginId, setLoginId] = useState('');
  useEffect(() => {
    // Reading takes a moment, and the user may already be typing. The update looks at the newest
    // value and keeps it unless it is empty: with "a" typed and "abc" stored, the field stays "a".
    storedLoginId.read().then((stored) => setLoginId((typed) => typed || (stored ?? '')));
    // Unlike the first read, a later save replaces even what has been typed. The returned value is
    // the effect's clean-up, which React calls when the page goes away.
    return storedLoginId.onSave(setLoginId);
  }, []);
  return [loginId, setLoginId] as const;
};

/** Where a returning user logs in. Students and tutors share the page. */
export const LoginPage = () => {
  const dialog = useRef<AlertsModalHandle>(null);
  const passwordField = useRef<TextFieldHandle>(null);
  const [loginId, setLoginId] = useLoginId();
  const [password, setPassword] = useState('');
  // True only after an attempt with a field left empty. Each message also checks its own field, so
  // it goes as soon as something is typed there.
  const [hasTried, setHasTried] = useState(false);
  // Saves the name as it stands in the field, not the shortened number that is sent to the server.
  const login = useLogin({ dialog, onSuccess: () => storedLoginId.save(loginId) });

  useEffect(() => {
    AnalyticsManager.setCurrentScreen(`S_${roleName()}_Login`);
    // The next user must not find the last one's pages. A guest's can stay.
    if (AppStatusManager.getId() !== null) closePagesBelow('StartPage');
    // Comes after the check above, which needs the session as it was when the page opened.
    leaveSession();
  }, []);
  useHardwareBack(() => navigate('StartPage'));

  const logInWithPassword = () => {
    login.clearError();
    const isComplete = loginId !== '' && password !== '';
    // Set on a complete attempt too, where it becomes false. Otherwise clearing the password below
    // would bring up the message that it is missing.
    setHasTried(!isComplete);
    if (!isComplete) return;
    AnalyticsManager.logEvent(`${roleLetter()}_newlogin`);
    // Empties the field but not the `password` of this render, which the login below still uses.
    // The empty field is also what lets a login error appear; typing a new password hides it
    // again.
    setPassword('');
    // Numbers are often written in groups: "1234 5678" becomes "12345678", passes the pattern
    // below and goes through `localNumber`. A name with a letter or "@" fails the pattern and is
    // sent without its spaces only.
    const name = loginId.replace(/\s/g, '');
    // A number copied from an iPhone's contacts has invisible marks around it, which Unicode calls `Cf`.
    const phoneNo = /^[0-9+\-\p{Cf}]+$/u.test(name) ? localNumber(name) : undefined;
    // If `localNumber` gives nothing usable, `||` falls back to the name itself.
    login.logIn(() => LoginManager.normalLogin(phoneNo || name, password));
  };
  // Called while the page is drawn, it returns the handler for a later tap; nothing is logged or
  // opened before that.
  const follow = (event: string, route: 'StartPage' | 'LoginOrRegisterPage' | 'ForgetPasswordPage') => () => {
    AnalyticsManager.logEvent(event);
    navigate(route);
  };

  return (
    <AuthPage
      goBack={follow(`C_${roleName()}_Login_Back`, 'StartPage')}
      supportEvent={`${roleLetter()}_newregister_findHelp`}
      isBusy={login.isBusy}
    >
      <SideScene title={t(isTutor() ? 'Login.tutorLogin' : 'Login.studentLogin')} />
      <BoxField
        icon="icon_phone_grey"
        placeholder={t('Login.telemail')}
        value={loginId}
        onChangeText={setLoginId}
        keyboardType="email-address"
        autoComplete="username"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => passwordField.current?.focus()}
      />
      <BoxField
        ref={passwordField}
        icon="icon_lock"
        style={styles.password}
        placeholder={t('Login.pw')}
        value={password}
        onChangeText={setPassword}
        secureTextEntry
        autoComplete="current-password"
        onSubmitEditing={logInWithPassword}
      />
      <View style={styles.messages}>
        {hasTried && loginId === '' && <ErrorLine text={t('Login.inputtelemail')} />}
        {hasTried && password === '' && <ErrorLine text={t('Login.inputpw')} />}
        {login.errorMessage && password === '' && <ErrorLine text={login.errorMessage} />}
      </View>
      <View style={styles.links}>
        <Buttons
          role="link"
          style={styles.link}
          onPress={follow(`${roleLetter()}_newlogin_changeToRegister`, 'LoginOrRegisterPage')}
        >
          <ButtonsRow size={Sizes.T6} color={Colors.gray} tx="LoginSystem.noAccountYet" />
          <ButtonsRow bold size={Sizes.T6} color={Colors.Trousers} tx="LoginSystem.registerNow" />
        </Buttons>
        <Buttons
          role="link"
          style={styles.link}
          onPress={follow(`C_${roleName()}_Login_Forget_Pwd`, 'ForgetPasswordPage')}
        >
          <ButtonsRow size={Sizes.T6} color={Colors.gray} tx="Login.forgetpw" />
        </Buttons>
      </View>
      <MainButton kind="brand" tx="Login.login2" onPress={logInWithPassword} />
      <GuestLink event={`${roleLetter()}_newlogin_visitor`} />
      <SocialButtons
        event={(service) => `${roleLetter()}_${service === 'Apple' ? 'Login' : 'login'}_${service}`}
        logIn={(signIn) => {
          // A half-typed password would keep an error of this login from showing, since the
          // message waits for an empty field.
          setPassword('');
          login.logIn(signIn);
        }}
      />
      <AlertsModal ref={dialog} />
    </AuthPage>
  );
};

const styles = StyleSheet.create({
  password: { marginTop: 12 },
  messages: { minHeight: 12 },
  links: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: 8 },
  link: { height: 44, flexDirection: 'row', alignItems: 'center', gap: 4 },
});
