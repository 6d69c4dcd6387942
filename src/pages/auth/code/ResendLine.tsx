import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { showToast } from '@/components/dialogs/showToast';
import { useAsk } from '@/components/page/useAsk';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { useSecondsLeft } from '@/components/time/useSecondsLeft';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { requests } from '@/net/requests';
import { serverTime } from '@/platform/clock';
import { roleName } from '@/session/role';

const WAIT = 60_000;

interface ResendLineProps {
  phoneNo: string;
  /** Called when a new code was sent: the earlier one is no longer valid. */
  onResent: () => void;
  /** Keeps the page busy while the code is asked for. */
  whileBusy: (work: () => Promise<void>) => void;
}

/** Offers a new code once the last one has had its time to arrive. */
export const ResendLine = ({ phoneNo, onResent, whileBusy }: ResendLineProps) => {
  const ask = useAsk();
  const [sentAt, setSentAt] = useState(serverTime);
  // If the phone's clock was set back meanwhile, the wait would take longer: start it again.
  if (sentAt > serverTime()) setSentAt(serverTime());
  const remainingTime = useSecondsLeft(sentAt + WAIT);
  const isWaiting = remainingTime > 0;

  const resend = () =>
    whileBusy(async () => {
      AnalyticsManager.logEvent(`C_${roleName()}_Register_OTP_Resend`);
      const outcome = await ask(requests.resendSMS(phoneNo));
      if (outcome.kind !== 'noConnection') setSentAt(serverTime());
      if (outcome.kind === 'done') onResent();
      showToast(t(outcome.kind === 'done' ? 'SMSOTPPage.resendsuc' : 'SMSOTPPage.resendFail'));
    });

  return (
    <Buttons style={styles.line} disabled={isWaiting} onPress={resend}>
      <ButtonsRow
        key={remainingTime} // See `Text`.
        size={Sizes.T6}
        color={isWaiting ? Colors.RegularGray : Colors.Logo}
        textAlign="center"
        tx={isWaiting ? 'SMSOTPPage.resendAfter' : 'SMSOTPPage.resend'}
        txParams={{ sec: remainingTime }}
      />
    </Buttons>
  );
};

const styles = StyleSheet.create({
  line: { height: 44, alignItems: 'center', justifyContent: 'center' },
});
