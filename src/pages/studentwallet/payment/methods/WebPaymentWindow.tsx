/*
 * Shows the web page of a payment and finds out how the payment ended. The page's end, its arrival
 * at the return address and a confirmed wish to leave all run the same check. The outcome opens
 * one of three dialogs, whose callbacks hide the window and, where needed, report success or close
 * the payment page.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlertsModal, type AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import { Modals } from '@/components/layers/Modals';
import { BusyLayer } from '@/components/page/BusyLayer';
import { TopHeaderView } from '@/components/page/TopHeaderView';
import { WebPage } from '@/components/page/WebPage';
import { Colors } from '@/config/Colors';
import { ServerConfig } from '@/config/ServerConfig';
import { t } from '@/i18n/Translations';
import { leftWebPayments } from './leftWebPayments';
import { type WebPayment, webPaymentAddress } from './order';
import { failedDialog, paidDialog, question, unknownDialog } from './paymentDialogs';
import { checkWebPayment } from './payOnce';

interface WebPaymentWindowProps {
  payment: WebPayment;
  hide: () => void;
  onPaid: () => void;
  /** Closes the payment page. */
  leave: () => void;
}

/** Shows the payment service's page. It closes only after the server was asked whether the money has arrived. */
export const WebPaymentWindow = ({ payment, hide, onPaid, leave }: WebPaymentWindowProps) => {
  const dialog = useRef<AlertsModalHandle>(null);
  const [isChecking, setIsChecking] = useState(false);
  // A ref rather than state, because the return address and the page's end may be reported before
  // the next render. The second caller must already see true. It is not set back, so a window that
  // has begun to end can't start another check.
  const isEnding = useRef(false);
  const hideThen = (next: () => void) => () => {
    hide();
    next();
  };

  /** Runs only once for each window. */
  const checkInstantPaymentStatus = async () => {
    if (isEnding.current) return;
    isEnding.current = true;
    setIsChecking(true);
    const outcome = await checkWebPayment(payment);
    setIsChecking(false);
    // Only a confirmed payment is forgotten. After the other outcomes its stored record is left
    // alone, so that leftWebPayments.checkAgain can ask once more at a later start.
    if (outcome.kind === 'done') {
      leftWebPayments.forget(payment);
      // A refusal only hides the window, and the student is back at the methods. An unknown
      // outcome also leaves the payment page.
      dialog.current?.openModal(paidDialog(payment.amount, hideThen(onPaid)));
    } else if (outcome.kind === 'refused') dialog.current?.openModal(failedDialog(outcome.code, hide));
    else dialog.current?.openModal(unknownDialog(hideThen(leave)));
  };
  // Agreeing doesn't close the window at once but starts the check, as the money may already have
  // been sent.
  const askToLeave = () =>
    dialog.current?.openModal(question(t('Payment.leaveWindow'), checkInstantPaymentStatus));

  const title = t('Tab3_Student.StudentAccountDepositPage.pay');
  return (
    <Modals
      opensSystemScreens
      label={title}
      cancel={askToLeave}
      cancelable={false}
      backgroundColorEdge={Colors.white}
    >
      <View style={styles.window}>
        <TopHeaderView border isShowBackButton backButtonOnPress={askToLeave} headerText={title} />
        <WebPage
          url={webPaymentAddress(payment)}
          style={styles.page}
          onEnded={checkInstantPaymentStatus}
          onAddress={(address) =>
            address.startsWith(ServerConfig.ALIPAY_RETURN_URL) && checkInstantPaymentStatus()
          }
        />
      </View>
      <BusyLayer waiting={isChecking ? 'payment' : undefined} />
      <AlertsModal ref={dialog} />
    </Modals>
  );
};

const styles = StyleSheet.create({
  window: { flex: 1, width: '100%', backgroundColor: Colors.white },
  page: { flex: 1 },
});
