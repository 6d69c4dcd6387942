import { t } from '@/i18n/Translations';
import type { Id } from '@/net/envelope';
import { StoreActions } from '@/net/store';
import { WebSocketManager } from '@/net/WebSocketManager';
import { AppStatusManager } from '@/session/AppStatusManager';
import { ownValues } from '@/session/ownValues';
import { StorageKeys } from '@/session/storageKeys';
import { paidText } from './paymentDialogs';
import { checkLeftPayment, type UseOfMoney, type WebPayment } from './payOnce';

const KEY = StorageKeys.webPayments;

/** The payment whose window is open, and tells the outcome itself. */
let inWindow: Id | undefined;

const change = (update: (payments: WebPayment[]) => WebPayment[]): Promise<void> =>
  ownValues.change<WebPayment[]>(KEY, (payments) => update(payments ?? []));

const textOf = (order: WebPayment['order'], use: UseOfMoney | undefined): string => {
  const sum = `$${order.amount}`;
  if (use === undefined) return t('Payment.webPaymentFailed', { sum });
  return use === 'inWallet' ? t('Payment.intoWallet', { sum }) : paidText(order, use === 'unclear');
};

/**
 * The payments that the student makes on the page of a payment service. That often opens another app, and a phone may
 * close this one meanwhile. So each is kept on the phone until the server has said whether its money has come.
 */
export const leftWebPayments = {
  /** Call it before the payment's window opens, and `closeWindow` once that has closed. */
  keep(payment: WebPayment): Promise<void> {
    inWindow = payment.transactionID;
    return change((others) => [...others, payment]);
  },
  closeWindow(): void {
    inWindow = undefined;
  },
  forget: ({ transactionID }: WebPayment): Promise<void> =>
    change((payments) => payments.filter((other) => other.transactionID !== transactionID)),
  /** Asks what became of the payments whose windows have closed without an outcome, and tells the student. */
  async tellOutcomes(): Promise<void> {
    const userId = AppStatusManager.getId();
    const payments = (await ownValues.get<WebPayment[]>(KEY)) ?? [];
    const texts: string[] = [];
    for (const payment of payments.filter(({ transactionID }) => transactionID !== inWindow)) {
      const outcome = await checkLeftPayment(payment);
      if (AppStatusManager.getId() !== userId) return;
      if (outcome.kind === 'noConnection') break;
      await leftWebPayments.forget(payment);
      texts.push(textOf(payment.order, outcome.kind === 'done' ? outcome.value : undefined));
    }
    if (texts.length > 0)
      WebSocketManager.getReduxStore().dispatch(
        StoreActions.showSystemMessage(t('General.reminder'), texts.join('\n\n'), -1),
      );
  },
};
