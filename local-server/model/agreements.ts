import { PaymentBoxStatus } from '@/net/records';
import { DAY } from '@/tools/durations';
import type { World } from '../world';
import { receiptsFor } from './ledger';
import type { Room } from './records';

const TIME_TO_PAY = DAY;

/** Gives the student a day to pay. Returns the fields for the payment box. */
export const startTimeToPay = (world: World, room: Room) => {
  room.PaymentDeadline = Date.now() + TIME_TO_PAY;
  const isChecked = receiptsFor(world, room).length > 0;
  return {
    PaymentDeadline: room.PaymentDeadline,
    Status: isChecked ? PaymentBoxStatus.receiptWaits : PaymentBoxStatus.due,
  };
};
