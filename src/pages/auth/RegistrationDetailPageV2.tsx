/*
 * Keeps everything the user types in one details object, which the tutor's fields and the account
 * fields both read and change. Pressing the main button asks for consent to the terms, checks the
 * details, then makes the account, and after that the role decides: a tutor's basics are saved and
 * a welcome is shown, a student goes on to the next step. Once hasAccount is true, the terms are
 * no longer asked and leaving the page leads to the start page.
 */
import { useRef, useState } from 'react';
import { type ScrollViewInstance, View } from 'react-native';
import { showToast } from '@/components/dialogs/showToast';
import { useWhileOpen } from '@/components/page/useAsk';
import { useBusy } from '@/components/page/useBusy';
import { useHardwareBack } from '@/components/page/useHardwareBack';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';
import { failureText } from '@/net/failureText';
import { isTutor, roleLetter, roleName, signUpTitle } from '@/session/role';
import { storedDeviceId } from '@/session/storedDeviceId';
import { AuthPage } from './AuthPage';
import { AccountFields } from './account/AccountFields';
import { openStudentStep } from './account/firstStep';
import {
  emptyDetails,
  isComplete,
  type RegistrationDetails,
  registrationMessages,
} from './account/registrationRules';
import { saveTutorBasics } from './account/saveTutorBasics';
import { TutorFields } from './account/TutorFields';
import { TutorWelcome } from './account/TutorWelcome';
import { useAccountCreation } from './account/useAccountCreation';
import { useWaitingCoupon } from './account/useWaitingCoupon';
import { MainButton } from './MainButton';
import { RelatedTerms, type RelatedTermsHandle } from './terms/RelatedTerms';
import { backToSignUpEntry } from './wayBack';

/** The last page of a sign-up by phone: it makes the account, and a tutor's first profile with it. */
export const RegistrationDetailPageV2 = () => {
  const params = useParams<'RegistrationDetailPage'>();
  const form = useRef<ScrollViewInstance>(null);
  // Distance of the account fields from the top of the form, filled in by onLayout. It is a ref
  // because a new value needs no redraw.
  const accountTop = useRef(0);
  const terms = useRef<RelatedTermsHandle>(null);
  const [details, setDetails] = useState(emptyDetails);
  const [isErrorMessage, setIsErrorMessage] = useState(false);
  const [isFinished, setIsFinished] = useState(false);
  const [isBusy, whileBusy] = useBusy();
  const { hasAccount, createAccount } = useAccountCreation();
  const whileOpen = useWhileOpen();

  // Merges into the current state, not the one of this render, so a coupon that arrives late
  // cannot undo what was typed meanwhile.
  const change = (part: Partial<RegistrationDetails>) => setDetails((current) => ({ ...current, ...part }));
  useWaitingCoupon((couponCode) => change({ couponCode }));

  /** Once the account exists, the start page leads its user to the step that is still to do. */
  const leave = () => (hasAccount ? navigate('StartPage') : backToSignUpEntry());
  useHardwareBack(leave);

  const updateTutorInfo = async () => {
    // A value here means failure. The account exists by then, so the page stays open and another
    // press of the button runs submit again.
    const failure = await whileOpen(saveTutorBasics(details.sex, details.name));
    if (failure) showToast(failureText(failure));
    else setIsFinished(true);
  };

  const submit = async () => {
    const deviceId = await storedDeviceId();
    // The phone number and device id come after the spread, so they win over fields of the same
    // name.
    const user = { ...details, phoneNo: params.phoneNo ?? '', deviceId };
    if (!(await createAccount(user))) return;
    AnalyticsManager.logEvent(`C_${roleName()}_Register_Detail_Next`);
    if (isTutor()) await updateTutorInfo();
    else openStudentStep(params.source ?? '');
  };

  /** Shows the errors, and scrolls to the upper part of the form if one of them is there. */
  const showErrors = () => {
    setIsErrorMessage(true);
    // Passes true instead of isErrorMessage, whose new value is not visible until the next render.
    const { sex, name, whatsappPhoneno } = registrationMessages(details, isTutor(), true);
    const isInUpperPart = Boolean(sex || name || whatsappPhoneno);
    // With only the e-mail address wrong and accountTop at 340, the form scrolls to 340; with the
    // name wrong too, it scrolls to 0.
    form.current?.scrollTo({ y: isInUpperPart ? 0 : accountTop.current });
  };

  const complete = async () => {
    // Without a mounted terms handle the answer is undefined, which counts as a refusal.
    if (!hasAccount && !(await terms.current?.showRelatedTerms())) return;
    AnalyticsManager.logEvent(`${roleLetter()}_tel_newregister_regEmail_PW_Done`);
    if (isComplete(details, isTutor())) whileBusy(submit);
    else showErrors();
  };

  const messages = registrationMessages(details, isTutor(), isErrorMessage);
  const fields = { details, messages, change, hasAccount };
  return (
    <AuthPage
      form={form}
      title={signUpTitle()}
      goBack={() => {
        AnalyticsManager.logEvent(`C_${roleName()}_Register_Detail`);
        leave();
      }}
      isBusy={isBusy}
    >
      {isTutor() && <TutorFields {...fields} />}
      <View
        onLayout={({ nativeEvent }) => {
          accountTop.current = nativeEvent.layout.y;
        }}
      >
        <AccountFields {...fields} />
      </View>
      <RelatedTerms ref={terms} />
      <MainButton tx="LoginSystem.complete" onPress={complete} />
      <TutorWelcome visible={isFinished} onRequestClose={() => setIsFinished(false)} />
    </AuthPage>
  );
};
