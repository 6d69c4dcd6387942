/*
 * Checks the address on the phone first, then sends it to the server. Both the small button inside
 * the field and the main button end in the same request; they differ in the isEmailActivate flag,
 * true for the small one. The reply decides what follows: a dialog about the sent e-mail, a toast
 * with the reason for a refusal, or the details page with the address added to its parameters.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { AlertsModal, type AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import { showToast } from '@/components/dialogs/showToast';
import { BoxField } from '@/components/fields/BoxField';
import { useAsk } from '@/components/page/useAsk';
import { useBusy } from '@/components/page/useBusy';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';
import { emailSentDialog } from '@/marketplace/account/emailSentDialog';
import { SUCCESS } from '@/net/envelope';
import { failureText } from '@/net/failureText';
import { requests } from '@/net/requests';
import { isTutor, roleName } from '@/session/role';
import { validateEmail } from '@/tools/emailPattern';
import { AuthPage } from './AuthPage';
import { ErrorLine } from './ErrorLine';
import { MainButton } from './MainButton';
import { EMAIL_TAKEN } from './refusals';
import { backToSignUpEntry } from './wayBack';

/** Has the server check a new user's e-mail address, and passes it on to the next page. */
export const RegistrationEmailPage = () => {
  const params = useParams<'RegistrationEmailPage'>();
  const dialog = useRef<AlertsModalHandle>(null);
  const [email, setEmail] = useState('');
  // Set by a press with an invalid address and not reset, but it matters only while the field is
  // empty.
  const [isErrorMessage, setIsErrorMessage] = useState(false);
  const ask = useAsk();
  const [isBusy, whileBusy] = useBusy();
  const isValid = validateEmail(email);

  useEffect(() => AnalyticsManager.setCurrentScreen(`S_${roleName()}_Register_Email`), []);

  const verifyEmail = async (isEmailActivate: boolean) => {
    const type = isTutor() ? 'TUTOR' : 'STUDENT';
    const outcome = await ask(requests.verifyEmail(type, email, isEmailActivate));
    // Must come first: the lines below read outcome.reply, which is there only when the server has
    // answered.
    if (outcome.kind === 'noConnection') return showToast(failureText(outcome));
    const { message } = outcome.reply.message;
    // Looks at the code inside the reply before the kind of outcome, so this code opens the dialog
    // whichever button was pressed. The inner message may be absent, and then the checks below
    // decide.
    if (message?.resCode === SUCCESS) return dialog.current?.openModal(emailSentDialog(email));
    if (outcome.kind === 'refused')
      return showToast(
        outcome.code === EMAIL_TAKEN ? t('RegistrationEmailPage.emailreged') : failureText(outcome),
      );
    AnalyticsManager.logEvent(`C_${roleName()}_Register_Email_Next`);
    // The address typed here comes last and so replaces one that params may already hold.
    navigate('RegistrationDetailPage', { ...params, email });
  };

  const registerEmailNextMove = (isEmailActivate: boolean) => {
    // An invalid address never reaches the server; the press just turns on the error for an empty
    // field.
    if (isValid) whileBusy(async () => verifyEmail(isEmailActivate));
    else setIsErrorMessage(true);
  };

  // An empty field shows nothing at first and inputEmail after a press. A text that fails the
  // check, say "abc", shows emailincorrect at once, without a press. A valid address gives false,
  // and so no error text.
  const error = email
    ? !isValid && 'RegistrationEmailPage.emailincorrect'
    : isErrorMessage && 'RegistrationEmailPage.inputEmail';
  return (
    <AuthPage
      title={t('RegistrationEmailPage.createAcc')}
      goBack={() => {
        AnalyticsManager.logEvent(`C_${roleName()}_Register`);
        backToSignUpEntry();
      }}
      isBusy={isBusy}
    >
      <ButtonsRow
        size={Sizes.T1}
        color="#00A49E"
        viewStyles={styles.title}
        tx="RegistrationEmailPage.verifyemail"
      />
      <View>
        <BoxField
          style={styles.field}
          aria-label={t('General.email')}
          placeholder="Email"
          value={email}
          onChangeText={(text) => setEmail(text.trim())}
          keyboardType="email-address"
          autoComplete="email"
          onFocus={() => AnalyticsManager.logEvent(`F_${roleName()}_Register_Detail_Email`)}
          onSubmitEditing={() => registerEmailNextMove(false)}
        />
        <Buttons
          viewStyles={styles.verifyPlace}
          style={styles.verify}
          hitSlop={7}
          onPress={() => registerEmailNextMove(true)}
        >
          <ButtonsRow size={Sizes.T6} color={Colors.white} tx="RegistrationEmailPage.verify" />
        </Buttons>
      </View>
      <ErrorLine text={error ? t(error) : undefined} />
      <MainButton
        kind="brand"
        tx="RegistrationEmailPage.nextstep"
        disabled={isBusy}
        onPress={() => registerEmailNextMove(false)}
      />
      <AlertsModal ref={dialog} />
    </AuthPage>
  );
};

/**
 * The button covers 60 + 9 = 69 points at the right end of the field, so a padding of 84 keeps the
 * text 15 points away from it. Its height of 30 grows to 30 + 7 + 7 = 44 for touches through
 * hitSlop.
 */
const styles = StyleSheet.create({
  title: { marginTop: 24, marginBottom: 16 },
  field: { paddingRight: 84 },
  verifyPlace: { position: 'absolute', right: 9, top: 9 },
  verify: {
    width: 60,
    height: 30,
    borderRadius: Sizes.buttonRadius,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.SecondaryOrange,
  },
});
