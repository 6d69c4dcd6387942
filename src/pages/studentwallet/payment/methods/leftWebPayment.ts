import { t } from '@/i18n/Translations';
import type { Id } from '@/net/envelope';
import { StoreActions } from '@/net/store';
import { WebSocketManager } from '@/net/WebSocketManager';
import { AppStatusManager } from '@/session/AppStatusManager';
import { ownValues } from '@/session/ownValues';
import { StorageKeys } from '@/session/storageKeys';
import { words } from '../words';
import { paidText } from './paymentDialogs';
import { checkLeftPayment, type UseOfMoney, type WebPayment } from './payOnce';

const KEY = StorageKeys.webPayment;

/** The latest payment of this start of the app, whose window tells the outcome. */
let latest: Id | undefined;

const textOf = (order: WebPayment['order'], use: UseOfMoney | undefined): string => {
  const sum = `$${order.amount}`;
  if (use === undefined) return t('Payment.webPaymentFailed', { sum });
  return use === 'inWallet' ? t('Payment.intoWallet', { sum }) : paidText(order, use === 'unclear');
};

/**
 * The payment that the student makes on the page of a payment service. That often opens another app, and a phone may
 * close this one meanwhile. So the payment is kept on the phone until the server has said whether the money has come.
 */
export const leftWebPayment = {
  keep(payment: WebPayment): Promise<void> {
    latest = payment.transactionID;
    return ownValues.save(KEY, payment);
  },
  forget: (): Promise<void> => ownValues.save(KEY, null),
  /** Asks what became of the payment of an earlier start, and tells the student. */
  async tellOutcome(): Promise<void> {
    const userId = AppStatusManager.getId();
    const payment = await ownValues.get<WebPayment>(KEY);
    if (!payment || payment.transactionID === latest) return;
    const outcome = await checkLeftPayment(payment);
    if (outcome.kind === 'noConnection' || AppStatusManager.getId() !== userId) return;
    await leftWebPayment.forget();
    const use = outcome.kind === 'done' ? outcome.value : undefined;
    const title = use && use !== 'inWallet' ? words('topupSuc') : t('General.reminder');
    WebSocketManager.getReduxStore().dispatch(
      StoreActions.showSystemMessage(title, textOf(payment.order, use), -1),
    );
  },
};
