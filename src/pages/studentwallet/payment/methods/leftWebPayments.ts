import { StoreActions } from '@/net/store';
import { WebSocketManager } from '@/net/WebSocketManager';
import { serverTime } from '@/platform/clock';
import { AppStatusManager } from '@/session/AppStatusManager';
import { ownValues } from '@/session/ownValues';
import { StorageKeys } from '@/session/storageKeys';
import { DAY } from '@/tools/durations';
import { words } from '../words';
import type { WebPayment } from './order';
import { checkWebPayment } from './payOnce';

const KEY = StorageKeys.webPayments;

const change = (update: (payments: WebPayment[]) => WebPayment[]): Promise<void> =>
  ownValues.change<WebPayment[]>(KEY, (payments) => update(payments ?? []));

/**
 * The payments that the student makes on the page of a payment service. That often opens another app, and a phone may
 * close this one meanwhile. So each is kept on the phone until its money has come, or for a day.
 */
export const leftWebPayments = {
  /** Call it before the payment's window opens. */
  keep: (payment: WebPayment): Promise<void> => change((others) => [...others, payment]),
  forget: ({ transactionID }: WebPayment): Promise<void> =>
    change((payments) => payments.filter((other) => other.transactionID !== transactionID)),
  /** Asks again, at a start of the app, for the money of earlier payments, and tells the student what has come. */
  async checkAgain(): Promise<void> {
    const userId = AppStatusManager.getId();
    const paid: string[] = [];
    for (const payment of (await ownValues.get<WebPayment[]>(KEY)) ?? []) {
      const outcome = await checkWebPayment(payment);
      if (AppStatusManager.getId() !== userId) return;
      if (outcome.kind === 'done') paid.push(words('Added') + payment.amount);
      const isOver = outcome.kind === 'refused' && serverTime() - payment.registeredAt > DAY;
      if (outcome.kind === 'done' || isOver) await leftWebPayments.forget(payment);
    }
    if (paid.length > 0)
      WebSocketManager.getReduxStore().dispatch(
        StoreActions.showSystemMessage(words('topupSuc'), paid.join('\n'), -1),
      );
  },
};
