import type { OnHoldAmount, TransactionAction } from '@/net/records';
import type { Account } from '../seeds/accounts';
import { stamp, type World } from '../world';
import { roomsOfUser } from './lookup';
import { type Room, type Transaction, TransactionStatus } from './records';

export const inCents = (dollars: number): number => Math.round(dollars * 100) / 100;
export const sumOf = (amounts: number[]): number => inCents(amounts.reduce((sum, amount) => sum + amount, 0));

const CREDITS: TransactionAction[] = ['DP', 'RF', 'CRF', 'CE'];

export const isWaiting = (row: Transaction): boolean => row.Status === TransactionStatus.waiting;

export const rowsOf = (world: World, { ID }: Account): Transaction[] =>
  world.transactions.filter(({ userId }) => userId === ID);

/** The money in a wallet. A withdrawal counts at once, everything else when it is done. */
export const balanceOf = (world: World, user: Account): number =>
  sumOf(
    rowsOf(world, user)
      .filter((row) => row.Status === TransactionStatus.done || (row.Action === 'WD' && isWaiting(row)))
      .map(({ Action, Amount }) => (CREDITS.includes(Action) ? Amount : -Amount)),
  );

export const feeOwedIn = (room: Room): number => sumOf(room.terms.map(({ feeOwed }) => feeOwed));

/**
 * The money held in a wallet, one entry for each case: for a tutor fees that aren't charged yet, for a student the
 * wallet's share in payments whose receipts are still checked.
 */
export const holdsOf = (world: World, user: Account): OnHoldAmount[] => {
  const holds =
    user.Type === 'TUTOR'
      ? roomsOfUser(world, user).map((room) => ({ CID: room.ID, Amount: feeOwedIn(room) }))
      : rowsOf(world, user).map(({ CID, held = 0 }) => ({ CID: CID ?? 0, Amount: held }));
  const byCase = new Map<number, number>();
  for (const { CID, Amount } of holds) if (Amount > 0) byCase.set(CID, sumOf([byCase.get(CID) ?? 0, Amount]));
  return [...byCase].map(([CID, Amount]) => ({ CID, Amount }));
};

export const heldOf = (world: World, user: Account): number =>
  sumOf(holdsOf(world, user).map(({ Amount }) => Amount));

export const freeBalanceOf = (world: World, user: Account): number =>
  inCents(balanceOf(world, user) - heldOf(world, user));

export const nextPaymentId = (world: World): number => {
  world.nextPaymentId += 1;
  return world.nextPaymentId - 1;
};

/** Writes a transaction. By default it is done, and has the platform "System". */
export const book = (
  world: World,
  user: Account,
  row: Pick<Transaction, 'Action' | 'Amount'> & Partial<Transaction>,
): Transaction => {
  const time = stamp(world);
  const booked: Transaction = {
    ID: nextPaymentId(world),
    userId: user.ID,
    Platform: 'TevrinWallet',
    Status: TransactionStatus.done,
    ApplyDate: time,
    LastUpdate: time,
    ...row,
    Amount: inCents(row.Amount),
  };
  world.transactions.push(booked);
  return booked;
};

export const isForRoom = (row: Transaction, room: Room): boolean =>
  row.CID === room.ID && row.TID === room.TID;

/** True if staff still have to check the receipt. Only then `held` is set, even if it is 0. */
export const isReceiptWaiting = ({ held }: Transaction): boolean => held !== undefined;

export const receiptsFor = (world: World, room: Room): Transaction[] =>
  world.transactions.filter((row) => isReceiptWaiting(row) && isForRoom(row, room));

/** What these deposits should pay for needs no payment any more, so they only go into the wallet. */
export const releaseDeposits = (rows: Transaction[]): void => {
  for (const row of rows) Object.assign(row, { held: undefined, request: undefined });
};

export const releaseReceipts = (world: World, room: Room): void =>
  releaseDeposits(world.transactions.filter((row) => isWaiting(row) && isForRoom(row, room)));
