/*
 * Takes an e-mail address and asks the server to send the mail for a new password. The address is
 * typed in `ModalTextInputs`, whose button on the page shows the current value or, in grey, a
 * prompt. Confirming runs `sendForgetPassword` inside `whileBusy`, which covers the form and
 * disables the button meanwhile. Success leaves the page; a failure keeps it open with the address
 * in place.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Alerts, type AlertsHandle } from '@/components/dialogs/Alerts';
import { showToast } from '@/components/dialogs/showToast';
import { TopHeaderView } from '@/components/page/TopHeaderView';
import { useAsk } from '@/components/page/useAsk';
import { useBusy } from '@/components/page/useBusy';
import { useHardwareBack } from '@/components/page/useHardwareBack';
import { Waiting } from '@/components/page/Waiting';
import { ModalTextInputs } from '@/components/sheets/ModalTextInputs';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { failureText } from '@/net/failureText';
import { requests } from '@/net/requests';
import { MainButton } from './MainButton';
import { goBackOr } from './wayBack';

/**
 * The code of a refusal that gets its own message below, one that points to another way to log in.
 */
const SOCIAL_LOGIN_ONLY = -1105;

/** Has the server send an e-mail to replace a forgotten password. */
export const ForgetPasswordPage = () => {
  const toast = useRef<AlertsHandle>(null);
  const [email, setEmail] = useState('');
  const ask = useAsk();
  const [isBusy, whileBusy] = useBusy();

  useEffect(() => AnalyticsManager.setCurrentScreen('S_Forget_Password'), []);
  // Shared by the header's arrow, the device's back button and a successful request, so that they
  // all leave the same way.
  const goBack = () => goBackOr('StartPage');
  useHardwareBack(goBack);

  const sendForgetPassword = async () => {
    // Only a rough check that also catches an empty field; the server judges the rest. "a@"
    // passes, "abc" doesn't.
    if (!email.includes('@')) return toast.current?.startAlert(t('Modal.emailerr'));
    AnalyticsManager.logEvent('C_Forget_Password');
    // Spaces around the address pass the check above, so they are cut off here: " a@b " is sent as
    // "a@b".
    const outcome = await ask(requests.forgetPassword(email.trim()));
    if (outcome.kind === 'done') {
      // The page closes right after this, and its own `Alerts` with it, so the good news goes
      // through `showToast` instead.
      showToast(t('Modal.sent'));
      return goBack();
    }
    // `code` is read only after `kind` has proved to be "refused". Other outcomes, and refusals
    // with other codes, get the general text from `failureText`.
    const needsSocialLogin = outcome.kind === 'refused' && outcome.code === SOCIAL_LOGIN_ONLY;
    toast.current?.startAlert(needsSocialLogin ? t('LoginSystem.pleaseTryGFLogin') : failureText(outcome));
  };

  return (
    <SafeAreaView style={styles.page}>
      <TopHeaderView
        isShowBackButton
        backButtonOnPress={goBack}
        headerText={t('Modal.forgot')}
        headerTextColor={Colors.Trousers}
        headerBackground={Colors.Background1}
      />
      <Waiting isBusy={isBusy}>
        <View style={styles.form}>
          <ModalTextInputs
            title={t('Modal.uremail')}
            placeholder={t('Modal.writeeamil')}
            preValue={email}
            setValue={setEmail}
            autoCapitalize="none"
            keyboardType="email-address"
            autoComplete="email"
            button={
              <ButtonsRow
                color={email ? Colors.DarkGray : Colors.RegularGray}
                numberLines={1}
                viewStyles={styles.email}
              >
                {email || t('Modal.uremail')}
              </ButtonsRow>
            }
          />
          <MainButton
            style={styles.confirm}
            tx="General.confirm"
            disabled={isBusy}
            onPress={() => whileBusy(sendForgetPassword)}
          />
        </View>
      </Waiting>
      <Alerts ref={toast} />
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.Background1 },
  form: { flex: 1, padding: 30, backgroundColor: Colors.white },
  email: { height: 48, justifyContent: 'center', borderBottomWidth: 1, borderBottomColor: Colors.TabGray },
  confirm: { marginTop: 'auto' },
});
