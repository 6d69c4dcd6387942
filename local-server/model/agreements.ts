import { PaymentBoxStatus } from '@/net/records';
import { DAY } from '@/tools/durations';
import type { Room } from './records';

const TIME_TO_PAY = DAY;

/** Gives the student a day to pay. Returns the fields for the payment box. */
export const startTimeToPay = (room: Room) => {
  room.PaymentDeadline = Date.now() + TIME_TO_PAY;
  return { PaymentDeadline: room.PaymentDeadline, Status: PaymentBoxStatus.due };
};
