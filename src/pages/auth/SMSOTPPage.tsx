/*
 * Has the server check the code from the text message and then splits by the kind of sign-up.
 * Without info, the phone number goes on to the details page; with it, the user agrees to the
 * terms here and the account is made at once. The boxes and the error text change together: an
 * edit clears the error, and a refused code empties the boxes.
 */
import { useNavigation } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAsk } from '@/components/page/useAsk';
import { useBusy } from '@/components/page/useBusy';
import { useHardwareBack } from '@/components/page/useHardwareBack';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import type { RouteParams } from '@/managers/routeParams';
import type { SocialSignUpInfo } from '@/managers/routeParams/auth';
import { useParams } from '@/managers/useParams';
import { failureText } from '@/net/failureText';
import { requests } from '@/net/requests';
import { isTutor, roleLetter, roleName, signUpTitle } from '@/session/role';
import { AuthPage } from './AuthPage';
import { openStudentStep } from './account/firstStep';
import { useAccountCreation } from './account/useAccountCreation';
import { CodeField, type CodeFieldHandle } from './code/CodeField';
import { CODE_LENGTH, type CodeBoxes, emptyBoxes } from './code/codeBoxes';
import { ResendLine } from './code/ResendLine';
import { ErrorLine } from './ErrorLine';
import { MainButton } from './MainButton';
import { Question } from './Question';
import { RelatedTerms, type RelatedTermsHandle } from './terms/RelatedTerms';
import { backToSignUpEntry, goBackOr } from './wayBack';

/**
 * The refusal code that gets this page's own text; other failures are worded by failureText.
 */
const WRONG_CODE = -1004;

/** Where a new user proves the phone number. A social sign-up ends here: it needs no further details. */
export const SMSOTPPage = () => {
  const params = useParams<'SMSOTPPage'>();
  // Here info decides the route and isFromFG the look of the page. They must come together: the
  // terms are mounted only with isFromFG, and without their handle a sign-up with info stops
  // before the account is made.
  const { phoneNo = '', source = '', isFromFG = false, info } = params;
  const navigation = useNavigation<StackNavigationProp<RouteParams>>();
  const codeField = useRef<CodeFieldHandle>(null);
  const terms = useRef<RelatedTermsHandle>(null);
  const [boxes, setBoxes] = useState(emptyBoxes);
  const [errorMessage, setErrorMessage] = useState<string>();
  const ask = useAsk();
  const [isBusy, whileBusy] = useBusy();
  const { createAccount } = useAccountCreation();
  const way = isFromFG ? 'FG' : 'tel';

  useEffect(() => AnalyticsManager.setCurrentScreen(`S_${roleName()}_Register_OTP`), []);
  // Until then the dialog before this page is closing and has the focus. Only an iPhone brings the keyboard earlier.
  useEffect(
    () =>
      navigation.addListener('transitionEnd', ({ data }) => {
        // The event also fires when the page goes away, and then data.closing is true. A field
        // that already has the focus is left alone.
        if (!data.closing && !codeField.current?.isFocused()) codeField.current?.focus();
      }),
    [navigation],
  );
  useHardwareBack(backToSignUpEntry);

  // Used for typing as well as for emptying the boxes, so an old error does not stay beside a new
  // code.
  const change = (next: CodeBoxes) => {
    setBoxes(next);
    setErrorMessage(undefined);
  };

  // Runs after a refused code and after a new one was sent, since in both cases the typed digits
  // are of no more use.
  const beginAgain = () => {
    change(emptyBoxes);
    codeField.current?.focus();
  };

  const verifyCode = async (): Promise<boolean> => {
    const outcome = await ask(requests.verifySMSOTP(phoneNo, boxes.join('')));
    if (outcome.kind === 'done') return true;
    // Must stay above setErrorMessage, because beginAgain clears the error. Without a connection
    // the digits stay, so the user can simply press again.
    if (outcome.kind === 'refused') beginAgain();
    const isWrong = outcome.kind === 'refused' && outcome.code === WRONG_CODE;
    setErrorMessage(isWrong ? t('SMSOTPPage.err') : failureText(outcome));
    return false;
  };

  const createSocialAccount = async ({ email, uuid, platform }: SocialSignUpInfo) => {
    // An outside account has no password, hence null, and its device id comes from the uuid in
    // info. If createAccount yields false, the page stays as it is.
    if (!(await createAccount({ phoneNo, email, password: null, platform, deviceId: uuid }))) return;
    AnalyticsManager.logEvent(`C_${roleName()}_Register_Detail_Next`);
    if (isTutor()) navigate('TutorWellcomePage', { source });
    else openStudentStep(source);
  };

  const next = async () => {
    AnalyticsManager.logEvent(
      isFromFG
        ? `${roleLetter()}_FG_newregister_SMScode_done`
        : `${roleLetter()}_tel_newegister_SMScode_next`,
    );
    // An empty box adds nothing to the joined string, so a code with a gap is too short and is not
    // sent.
    if (boxes.join('').length !== CODE_LENGTH) return setErrorMessage(t('SMSOTPPage.codelengtherr'));
    // The busy state ends with the check, so it does not cover the question about the terms;
    // making the account starts a second one.
    if (!(await whileBusy(verifyCode))) return;
    AnalyticsManager.logEvent(`C_${roleName()}_Register_OTP_Next`);
    if (!info) return navigate('RegistrationDetailPage', { phoneNo, source });
    // If the user does not agree, nothing happens and the page stays open; another press has the
    // code checked again.
    if (await terms.current?.showRelatedTerms()) whileBusy(() => createSocialAccount(info));
  };

  return (
    <AuthPage
      title={signUpTitle()}
      goBack={() => {
        AnalyticsManager.logEvent(`C_${roleName()}_Register_OTP_Back`);
        goBackOr('LoginOrRegisterPage');
      }}
      supportEvent={`${roleLetter()}_${way}_newregister_SMScode_findHelp`}
      isBusy={isBusy}
    >
      {isFromFG && <ButtonsRow color={Colors.gray} textAlign="center" tx="LoginSystem.oneStepOnly" />}
      <Question tx="SMSOTPPage.inputCode" />
      <CodeField ref={codeField} boxes={boxes} setBoxes={change} />
      <ErrorLine centred text={errorMessage} />
      <View style={styles.explanation}>
        <ButtonsRow size={Sizes.T6} color={Colors.gray} tx="SMSOTPPage.sms" />
        <ButtonsRow size={Sizes.T6} color={Colors.gray} tx="SMSOTPPage.sms2" />
      </View>
      {isFromFG && <RelatedTerms ref={terms} />}
      <MainButton
        tx={isFromFG ? 'LoginSystem.complete' : 'SMSOTPPage.nextstep'}
        disabled={isBusy}
        onPress={next}
      />
      <ResendLine phoneNo={phoneNo} onResent={beginAgain} whileBusy={whileBusy} />
    </AuthPage>
  );
};

const styles = StyleSheet.create({
  explanation: { marginBottom: 24, gap: 12 },
});
