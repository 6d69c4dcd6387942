import { CaseType } from '@/data/caseKinds';
import {
  CaseStatus,
  type CouponDefinition,
  PaymentBoxStatus,
  type TransactionDetail,
  type TransactionPlatform,
} from '@/net/records';
import { BAD_COUPON, BAD_PAYMENT, OVER_LIMIT, REPEATED, SHORT_OF_MONEY } from '../codes';
import { attempt, demand } from '../handlers';
import type { Account } from '../seeds/accounts';
import { stamp, userOf, type World } from '../world';
import { startTimeToPay } from './agreements';
import { addBox, closeBoxes, notify, openBoxes, PAYMENT_BOXES, usualText } from './boxes';
import { usableCoupon } from './coupons';
import { balanceOf, book, feeOwedIn, freeBalanceOf, inCents, isWaiting, sumOf } from './ledger';
import { findRoom, isTutor, roomsOfUser } from './lookup';
import { depositFor } from './prices';
import type { Purchase } from './purchase';
import { purchaseOf } from './purchases';
import { CouponStatus, type Room, type Transaction, TransactionStatus } from './records';
import { retryFailedFees, roomsWithFailedFee } from './settlement';

const BY_RECEIPT: readonly TransactionPlatform[] = [
  'BankTransfer',
  'FPS',
  'Octopus',
  'WechatPay',
  'PayMe',
  'AliPay',
];

/**
 * How much a coupon takes off the price. A percentage counts for the whole price of a live course, but for half the
 * price of lessons.
 */
const worthOf = (
  { Price = 0, Discount = 0 }: CouponDefinition,
  { price, CaseType: type }: Purchase,
): number => {
  if (Discount <= 0 || Discount >= 1) return Price;
  return Math.trunc(
    type === CaseType.coursePayment ? price * (1 - Discount) : (price * inCents(1 - Discount)) / 2,
  );
};

/** What the wallet holds for a case. Of its chatrooms, only one can be paid. */
const heldFor = (world: World, room?: Room): number =>
  room ? sumOf(world.transactions.filter(({ CID }) => CID === room.ID).map(({ held = 0 }) => held)) : 0;

/** Checks the discounts of a payment and calculates what is left to pay. Nothing is changed until `pay` is called. */
const billFor = (world: World, student: Account, purchase: Purchase, detail: TransactionDetail) => {
  const scholarship = detail.Scholarship ?? 0;
  demand(scholarship >= 0 && scholarship <= student.ScholarShip, OVER_LIMIT);
  const coupon = usableCoupon(world, student, detail.CouponCode, purchase);
  demand(coupon || !detail.CouponCode, BAD_COUPON);
  const CouponPrice = Math.min(coupon ? worthOf(coupon.definition, purchase) : 0, purchase.price);
  const ScholarshipApplied = Math.min(scholarship, inCents(purchase.price - CouponPrice));
  const due = inCents(purchase.price - CouponPrice - ScholarshipApplied + (purchase.extras ?? 0));
  return {
    due,
    discounts: { CouponPrice, ScholarshipApplied },
    /** How much of it the wallet can pay. */
    means: inCents(freeBalanceOf(world, student) + heldFor(world, purchase.room)),
    pay(by?: Account): Transaction {
      if (coupon) coupon.held.Status = CouponStatus.used;
      student.ScholarShip = inCents(student.ScholarShip - ScholarshipApplied);
      student.ScholarShipUsed = inCents(student.ScholarShipUsed + ScholarshipApplied);
      return purchase.complete({ Amount: due, CouponPrice, ScholarshipApplied }, by);
    },
  };
};

/** Checks the way of paying. "Scholarship" means that no new money is needed. */
const checkMethod = (user: Account, { Platform, Amount, Token }: TransactionDetail): void => {
  if (Platform === 'Scholarship') demand(Amount === 0, BAD_PAYMENT);
  else if (Platform === 'CreditCard') demand(Amount > 0 && (Token || user.card), BAD_PAYMENT);
  else demand(Amount > 0 && (Platform === 'AliPayBusiness' || BY_RECEIPT.includes(Platform)), BAD_PAYMENT);
};

const topUp = (world: World, user: Account, { Platform, Amount }: TransactionDetail): Transaction => {
  demand(Amount > 0, BAD_PAYMENT);
  const Status = Platform === 'CreditCard' ? TransactionStatus.done : TransactionStatus.waiting;
  const row = book(world, user, { Action: 'DP', Platform, Amount, Status });
  retryFailedFees(world, user);
  return row;
};

const payFor = (world: World, user: Account, detail: TransactionDetail, purchase: Purchase): Transaction => {
  const { Platform, Amount } = detail;
  const { room } = purchase;
  const bill = billFor(world, user, purchase, detail);
  const fromWallet = inCents(bill.due - Amount);
  demand(fromWallet <= bill.means, SHORT_OF_MONEY);
  const row = { Action: 'DP', Platform, Amount, CID: room?.ID, TID: room?.TID } as const;
  if (Platform === 'Scholarship') return bill.pay(user);
  if (Platform === 'CreditCard') {
    const paidIn = book(world, user, row);
    bill.pay(user);
    return paidIn;
  }
  return book(world, user, {
    ...row,
    ...bill.discounts,
    Status: TransactionStatus.waiting,
    request: detail,
    fromWallet: BY_RECEIPT.includes(Platform) ? fromWallet : undefined,
  });
};

/**
 * Books a deposit and pays for what the request names: at once by card or wallet, else when staff approve it. A
 * receipt is for money that has been sent already. So if it can't pay for anything any more, the money goes into the
 * wallet.
 */
export const deposit = (world: World, user: Account, detail: TransactionDetail): Transaction => {
  checkMethod(user, detail);
  const pay = () => {
    const purchase = isTutor(user) ? undefined : purchaseOf(world, user, detail);
    return purchase ? payFor(world, user, detail, purchase) : topUp(world, user, detail);
  };
  return BY_RECEIPT.includes(detail.Platform) ? (attempt(pay).value ?? topUp(world, user, detail)) : pay();
};

/**
 * The picture of a receipt has arrived. Only now staff can check it: the wallet's share is held, and the chatroom
 * shows that the receipt waits.
 */
export const receiptArrived = (world: World, TransactionID: number): void => {
  const row = world.transactions.find(({ ID }) => ID === TransactionID);
  if (!row?.request || row.fromWallet === undefined || row.held !== undefined) return;
  const room = findRoom(world, row.CID, row.TID);
  const free = freeBalanceOf(world, userOf(world, row.userId));
  row.held = Math.max(0, Math.min(free, inCents(row.fromWallet - heldFor(world, room))));
  for (const box of room ? openBoxes(room, PAYMENT_BOXES) : [])
    Object.assign(box, { Status: PaymentBoxStatus.receiptWaits, PaymentCount: (box.PaymentCount ?? 0) + 1 });
};

/** Replaces the payment box by a new one, with new time to pay. */
const askAgain = (world: World, room: Room, kind: 'PaymentFailed' | 'PaymentInsufficient'): void => {
  const PaymentCount = openBoxes(room, PAYMENT_BOXES).at(-1)?.PaymentCount;
  closeBoxes(room, PAYMENT_BOXES, PaymentBoxStatus.expired);
  addBox(world, room, kind, { ...startTimeToPay(room), PaymentCount });
  notify(world, room, usualText(kind), userOf(world, room.TID));
  notify(world, room, '學生的付款尚待處理，請等候通知。', userOf(world, room.SID));
};

export const tellStudent = (world: World, room: Room, Message: string): void => {
  addBox(world, room, 'SystemMessage', { Message, isTutorShow: false });
  notify(world, room, Message, userOf(world, room.TID));
};

/**
 * Pays with an approved deposit. Undefined if money or discount are no longer there, or if there is nothing to pay for
 * any more.
 */
const buyWithApproved = (world: World, student: Account, detail: TransactionDetail) =>
  attempt(() => {
    const purchase = purchaseOf(world, student, detail);
    const bill = purchase && billFor(world, student, purchase, detail);
    demand(bill && bill.due <= bill.means, SHORT_OF_MONEY);
    return bill.pay();
  }).value;

const notVerified = ({ Amount }: Transaction): string =>
  `你提交的付款（$${Amount}）未能核實。如已付款，請聯絡客服。`;

const notUsable = ({ Amount }: Transaction): string =>
  `你的付款（$${Amount}）已核實，但已不能用作原定的付款（例如所選時間已被預約），款項已存入你的錢包。`;

/**
 * Approves or rejects a waiting transaction, by staff or on a payment page. Approved money that can't pay for anything
 * stays in the wallet.
 */
export const decide = (world: World, row: Transaction, isApproved: boolean): void => {
  demand(isWaiting(row), REPEATED);
  const user = userOf(world, row.userId);
  const { request } = row;
  row.Status = isApproved ? TransactionStatus.done : TransactionStatus.failed;
  Object.assign(row, {
    LastUpdate: stamp(world),
    held: undefined,
    request: undefined,
  });
  retryFailedFees(world, user);
  if (row.Action === 'RF') return;
  const room = findRoom(world, row.CID, row.TID);
  if (!request) {
    if (room && isApproved) tellStudent(world, room, '你的付款已核實，款項已存入你的錢包。');
    else if (room && row.Platform && BY_RECEIPT.includes(row.Platform))
      tellStudent(world, room, notVerified(row));
    return;
  }
  row.hasBought = isApproved && buyWithApproved(world, user, request) !== undefined;
  if (row.hasBought) return;
  if (room?.Status === CaseStatus.awaitingPayment)
    askAgain(world, room, isApproved ? 'PaymentInsufficient' : 'PaymentFailed');
  // Courses and bookings have no chatroom yet in which to tell the student.
  if (!room) user.LoginMessage.push(isApproved ? notUsable(row) : notVerified(row));
};

/** The user has cancelled a web payment. It counts as failed, but the chatroom isn't told. */
export const abandon = (world: World, row: Transaction): void => {
  row.request = undefined;
  decide(world, row, false);
};

/**
 * The highest amount that can be withdrawn. Tutors must leave fees that couldn't be charged and, without a card, a
 * deposit for cases with open fees.
 */
const mostToWithdraw = (world: World, user: Account): number => {
  if (!isTutor(user)) return freeBalanceOf(world, user);
  const owing = roomsOfUser(world, user).filter((room) => feeOwedIn(room) > 0);
  const surety = user.card ? 0 : Math.max(0, ...owing.map(depositFor));
  return inCents(balanceOf(world, user) - surety - sumOf(roomsWithFailedFee(world, user).map(feeOwedIn)));
};

export const withdraw = (world: World, user: Account, { Amount, bankID }: TransactionDetail): Transaction => {
  demand(Amount > 0 && bankID, BAD_PAYMENT);
  demand(Amount <= mostToWithdraw(world, user), OVER_LIMIT);
  return book(world, user, {
    Action: 'WD',
    Platform: 'BankTransfer',
    Amount,
    Status: TransactionStatus.waiting,
  });
};
