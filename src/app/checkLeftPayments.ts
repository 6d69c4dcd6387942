import { ownValues } from '@/session/ownValues';
import { StorageKeys } from '@/session/storageKeys';

/** Asks for payments on the web whose outcome an earlier start of the app didn't learn. */
export const checkLeftPayments = async (): Promise<void> => {
  if (!(await ownValues.get<unknown[]>(StorageKeys.webPayments))?.length) return;
  const { leftWebPayments } = await import('@/pages/studentwallet/payment/methods/leftWebPayments');
  return leftWebPayments.checkAgain();
};
