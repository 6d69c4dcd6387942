import { BoxStatus, CaseStatus, ConfirmBoxStatus, PaymentBoxStatus, type Proposal } from '@/net/records';
import { DAY } from '@/tools/durations';
import { stamp, userOf, type World } from '../world';
import { addBox, closeBoxes, notify, PAYMENT_BOXES, PROPOSAL_BOXES } from './boxes';
import { receiptsFor, releaseReceipts } from './ledger';
import { isTeaching, type Room } from './records';
import { setRoomStatus } from './rooms';

const TIME_TO_PAY = DAY;

export const hasLessonAhead = ({ FirstLessonTime = 0 }: Proposal): boolean => FirstLessonTime > Date.now();

/** Gives the student a day to pay, at most until the first lesson. Returns the fields for the payment box. */
export const startTimeToPay = (world: World, room: Room) => {
  const PaymentDeadline = Math.min(
    Date.now() + TIME_TO_PAY,
    room.FirstLessonTime ?? Number.POSITIVE_INFINITY,
  );
  room.PaymentDeadline = PaymentDeadline;
  return {
    PaymentDeadline,
    Status: isPaymentChecked(world, room) ? PaymentBoxStatus.receiptWaits : PaymentBoxStatus.due,
  };
};

/** A student whose receipt staff still check reads in `money` what becomes of it. */
const tellBoth = (world: World, room: Room, Message: string, money = ''): void => {
  addBox(world, room, 'SystemMessage', { Message: Message + money, isTutorShow: false });
  notify(world, room, Message + money, userOf(world, room.TID));
  addBox(world, room, 'SystemMessage', { Message, isStudentShow: false });
  notify(world, room, Message, userOf(world, room.SID));
};

const isPaymentChecked = (world: World, room: Room): boolean => receiptsFor(world, room).length > 0;

const dayOf = (time: number): number => Math.floor(time / DAY);

/** Leaves student and tutor at least one more day after `from` to agree on the lessons, however long they have waited. */
export const giveTimeToAgree = (world: World, room: Room, from = Date.now()): void => {
  const ExtendDay = dayOf(from) - dayOf(room.CreateTime) - 2;
  if (!isTeaching(room) && ExtendDay > (room.ExtendDay ?? 0)) room.ExtendDay = ExtendDay;
  // A renewal ends some days after its last step, so this is one.
  room.LastUpdate = stamp(world);
};

/**
 * The first lesson has begun and isn't paid: both must agree on a new time, and their time for that begins at `from`.
 * Receipts that staff still check then pay for the new agreement.
 */
export const askForNewTime = (world: World, room: Room, from?: number): void => {
  closeBoxes(room, PAYMENT_BOXES, PaymentBoxStatus.expired);
  Object.assign(room, { PaymentDeadline: undefined, ConfirmDiscount: undefined, CouponDetail: undefined });
  giveTimeToAgree(world, room, from);
  setRoomStatus(world, room, CaseStatus.talking);
  const money = isPaymentChecked(world, room) ? '你的付款仍在核實，請勿再付。' : '';
  tellBoth(world, room, '首堂時間已過而學費仍未確認，請重新約定上課時間。', money);
};

/** Cancels a renewal that wasn't paid in time. The term that is paid goes on with its own terms. */
export const lapseRenewal = (world: World, room: Room, Message: string): void => {
  const earlier = room.LessonDateTimeRecord ?? [];
  const money = isPaymentChecked(world, room) ? '你已提交的付款，核實後會存入你的錢包。' : '';
  releaseReceipts(world, room);
  closeBoxes(room, PROPOSAL_BOXES, ConfirmBoxStatus.refusedBySystem);
  closeBoxes(room, PAYMENT_BOXES, PaymentBoxStatus.expired);
  Object.assign(room, room.beforeRenewal, {
    LessonDateTime: earlier.at(-1)?.LessonDateTime ?? [],
    LessonDateTimeRecord: earlier.length > 1 ? earlier.slice(0, -1) : undefined,
    PaymentDeadline: undefined,
    beforeRenewal: undefined,
  });
  setRoomStatus(world, room, CaseStatus.matched);
  addBox(world, room, 'ReissuanceCourse', { Status: BoxStatus.open });
  tellBoth(world, room, Message, money);
};
