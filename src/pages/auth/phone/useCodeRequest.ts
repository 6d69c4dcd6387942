/*
 * Takes a typed phone number through a local check, a request for an SMS code and a dialog to the
 * page where the code is entered. `typePhone` fills the state, and `switchToOTPPage` checks it and
 * starts `askForCode`. The outcome decides what follows: a dialog to confirm the number, a dialog
 * for a number that has an account, or an error message.
 */
import { type RefObject, useState } from 'react';
import type { AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import { useAsk } from '@/components/page/useAsk';
import { useBusy } from '@/components/page/useBusy';
import { t } from '@/i18n/Translations';
import { navigate } from '@/managers/navigation';
import type { SignUpRouteParams } from '@/managers/routeParams/auth';
import { failureText } from '@/net/failureText';
import { requests } from '@/net/requests';
import { roleLetter } from '@/session/role';
import { storedDeviceId } from '@/session/storedDeviceId';
import { localNumber } from '@/tools/localNumber';
import { PHONE_TAKEN } from '../refusals';
import { phoneError, refusalText } from './codeRequestRules';
import { confirmPhoneDialog } from './confirmPhoneDialog';
import { phoneRegisteredDialog } from './phoneRegisteredDialog';

interface CodeRequest {
  dialog: RefObject<AlertsModalHandle | null>;
  /** Passed on to the next page together with the phone number. */
  signUp: SignUpRouteParams;
}

/** Holds a phone number and asks for a code that proves it. Once the number is confirmed, the code's page opens. */
export const useCodeRequest = ({ dialog, signUp }: CodeRequest) => {
  const [phoneNo, setPhoneNo] = useState('');
  const [errorMessage, setErrorMessage] = useState<string>();
  const ask = useAsk();
  const [isBusy, whileBusy] = useBusy();

  const askForCode = async (): Promise<void> => {
    const deviceId = await storedDeviceId();
    // This call keeps the `phoneNo` of the render it was started from, so the request, the dialog
    // and the next page get the same number even if the field changes meanwhile.
    const outcome = await ask(requests.generateSMS(phoneNo, deviceId));
    if (outcome.kind === 'done') {
      const event = `${roleLetter()}_${signUp.isFromFG ? 'FG' : 'tel'}_newregister_SMSVerify`;
      const verify = () => navigate('SMSOTPPage', { ...signUp, phoneNo });
      dialog.current?.openModal(confirmPhoneDialog(phoneNo, event, verify));
    } else if (outcome.kind === 'noConnection') setErrorMessage(failureText(outcome));
    else if (outcome.code === PHONE_TAKEN) dialog.current?.openModal(phoneRegisteredDialog(phoneNo));
    else setErrorMessage(t(refusalText(outcome.code)));
  };

  return {
    phoneNo,
    errorMessage,
    isBusy,
    typePhone(text: string) {
      // A text for which `localNumber` gives no number leaves the field as it was, but the error
      // message goes either way.
      setPhoneNo((current) => localNumber(text) ?? current);
      setErrorMessage(undefined);
    },
    switchToOTPPage() {
      const error = phoneError(phoneNo);
      if (error) setErrorMessage(t(error));
      else whileBusy(askForCode);
    },
  };
};
