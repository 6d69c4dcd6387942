/*
 * Answers the requests about money: balance, payments, history, salaries, bank account and credit
 * card. The handlers check and reshape what is sent, while the ledger and payment models keep the
 * books. A payment goes through `detailIn` to `deposit` or `withdraw`, and `checkInstantPayment`
 * and the history later read it from the ledger rows. Saving a card or a bank account also sets
 * off further work: fees are retried, or message boxes are closed.
 */
import { type AccountBalance, BoxStatus, type CreditCardDetail, type TransactionDetail } from '@/net/records';
import { BAD_PAYMENT, CARD_STILL_NEEDED, NO_CARD, NOT_YOU } from '../codes';
import { type Fields, isGiven, numberOf, pageOf, recordOf } from '../fields';
import { demand, done, forCaller, forStudent, forTutor, type Handler, refused } from '../handlers';
import { closeBoxes } from '../model/boxes';
import { balanceOf, heldOf, holdsOf, inCents, rowsOf } from '../model/ledger';
import { roomsOfUser } from '../model/lookup';
import { deposit, withdraw } from '../model/payments';
import type { Room } from '../model/records';
import { messageStatusOf } from '../model/rooms';
import { retryFailedFees } from '../model/settlement';
import type { Account } from '../seeds/accounts';
import type { World } from '../world';

const SALARIES_A_PAGE = 10;

const getAccountBalance = forCaller((user, { CMStartTime }, { world }) => {
  // Counts by the first term of a room, so later terms don't add matches. A room without terms
  // isn't a match, and without `CMStartTime` the count starts at time 0.
  const isMatchSince = ({ terms: [first] }: Room) =>
    first !== undefined && first.matchTime >= (numberOf(CMStartTime) ?? 0);
  const balance: AccountBalance = {
    Balance: balanceOf(world, user),
    OnHoldBalance: heldOf(world, user),
    OnHoldBalanceDetail: holdsOf(world, user),
    isBindCreditCard: Boolean(user.card),
    ScholarShip: user.ScholarShip,
    ScholarShipUsed: user.ScholarShipUsed,
    StudentCaseMatchCount:
      user.Type === 'STUDENT' ? roomsOfUser(world, user).filter(isMatchSince).length : undefined,
  };
  return done([balance]);
});

/** Reads a payment and checks its amounts. The way of paying, and what is paid for, are checked by `deposit`. */
const detailIn = (sent: unknown): TransactionDetail => {
  // `Action` and the amounts are taken out of `rest` so that only the checked values go back in.
  // `Platform` stands before the spread, so "System" is just the default and a platform in the
  // request replaces it.
  const { Action, Amount, Scholarship, ...rest } = recordOf(sent);
  const amount = numberOf(Amount);
  demand((Action === 'DP' || Action === 'WD') && amount !== undefined, BAD_PAYMENT);
  return { Platform: 'System', ...rest, Action, Amount: inCents(amount), Scholarship: numberOf(Scholarship) };
};

/**
 * Builds the handler for one side. `member` is the field that holds the payment, since the routes
 * below use either `Detail` or `TransactionStudent`.
 */
const addTransaction = (forSide: typeof forTutor, member: string) =>
  forSide((user, fields, { world }) => {
    const detail = detailIn(fields[member]);
    // `detailIn` lets only DP and WD pass, so whatever isn't a withdrawal here is a deposit.
    if (detail.Action === 'WD') return { ...done(), TransactionID: withdraw(world, user, detail).ID };
    return { ...done(), TransactionID: deposit(world, user, detail).ID };
  });

const historyOf = (world: World, user: Account, { ApplyDate, Size, CID, TID, TransactionType }: Fields) => {
  // A filter that isn't given accepts every row. Both sides are compared as text, so 7 and "7" are
  // equal.
  const fits = (wanted: unknown, value: unknown) => !isGiven(wanted) || String(wanted) === String(value);
  const rows = rowsOf(world, user).filter(
    (row) => fits(CID, row.CID) && fits(TID, row.TID) && fits(TransactionType, row.Action),
  );
  // `ApplyDate` is the cursor: passing the date of the last row received gives the rows before it,
  // without that row. The members named below are for the server's use and are dropped; a new one
  // of that kind must be added here, or it will be sent to the app.
  return pageOf(rows, (row) => row.ApplyDate, ApplyDate, Size).map(
    ({
      userId: _user,
      TID: _tutor,
      fromWallet: _share,
      hasBought: _use,
      request: _request,
      held: _held,
      ...row
    }) => row,
  );
};

/** A yes means that the money has bought what it was for. */
const checkInstantPayment = forCaller((user, { TransactionID }, { world }) => {
  // Only the caller's own rows are searched, so the ID of someone else's payment gets the same
  // answer as an unknown one.
  const row = rowsOf(world, user).find(({ ID }) => ID === Number(TransactionID));
  demand(row, NOT_YOU);
  return row.hasBought ? done() : refused(BAD_PAYMENT);
});

/**
 * The default applies only if `Size` is left out. With null or 0, `pageOf` sets no limit and
 * returns all salaries before the date.
 */
const getBankAccountSalaryRecord = forTutor((tutor, { CreateDate, Size = SALARIES_A_PAGE }, { world }) => {
  const own = world.salaries.filter(({ TID }) => TID === tutor.ID);
  return done(
    pageOf(own, (salary) => salary.CreateDate, CreateDate, Size).map((SalaryDetail) => ({ SalaryDetail })),
  );
});

const updateBankAccount = forTutor((tutor, { BankAccount }, { world }) => {
  const { bankName, accountNo, fullName } = recordOf(BankAccount);
  // The three members must be texts but may be empty, so a partly filled form is accepted and
  // stored.
  demand(
    [bankName, accountNo, fullName].every((text) => typeof text === 'string'),
    BAD_PAYMENT,
  );
  tutor.BankAccount = {
    bankName: String(bankName),
    accountNo: String(accountNo),
    fullName: String(fullName),
  };
  // Spaces alone count as empty. With a name of " " the account is saved, but the boxes that ask
  // for the bank details stay open.
  const isWhole = Object.values(tutor.BankAccount).every((text) => text.trim());
  for (const room of roomsOfUser(world, tutor))
    if (isWhole && messageStatusOf(world, room))
      closeBoxes(room, ['SecondConfirmLessonTutorBank', 'PaymentSuccessTutorBank'], BoxStatus.done);
  return done();
});

const BRANDS: Record<string, string> = { visa: 'Visa', mastercard: 'MasterCard', amex: 'American Express' };

/** The card behind a token. Tokens made in a browser contain its data: `tok_visa_4242_12_2030`. */
const cardBehind = (token: string): CreditCardDetail => {
  // A token of another form gives no match, so every default applies: Visa, 4242, 12/2030.
  // `tok_amex_0005_3_2031` gives American Express, 0005, 3/2031; the last four digits stay text to
  // keep their zeros.
  const [, brand = 'visa', cardNumLastFour = '4242', month = 12, year = 2030] =
    /^tok_([a-z]+)_(\d{4})_(\d+)_(\d+)$/.exec(token) ?? [];
  return { brand: BRANDS[brand] ?? brand, cardNumLastFour, exp_month: Number(month), exp_year: Number(year) };
};

const bindCreditCard = forCaller((user, { Token }, { world }) => {
  demand(Token, BAD_PAYMENT);
  // The card must be on the account before the fees are retried, because the retry gets nothing
  // but the world and the user.
  user.card = cardBehind(String(Token));
  retryFailedFees(world, user);
  return done();
});

/** A card can't be removed while the wallet alone doesn't cover the tutor's fees. */
const unbindCreditCard = forCaller((user, _fields, { world }) => {
  demand(user.card, NO_CARD);
  // Equal amounts are enough: with 300 held and a balance of 300 the card can go, with a balance
  // of 299 it can't.
  demand(heldOf(world, user) <= balanceOf(world, user), CARD_STILL_NEEDED);
  user.card = undefined;
  return done();
});

export const walletHandlers: Record<string, Handler> = {
  'wallet/getServerTime': () => done({ serverTime: Date.now() }),
  'wallet/getAccountBalance': getAccountBalance,
  'wallet/addTransaction': addTransaction(forTutor, 'Detail'),
  'wallet/addStudentTransaction': addTransaction(forStudent, 'Detail'),
  'wallet/addTransactionStudent': addTransaction(forStudent, 'TransactionStudent'),
  'wallet/checkInstantPayment': checkInstantPayment,
  'wallet/getTransactionHistory': forCaller((user, fields, { world }) =>
    done(historyOf(world, user, fields).map((Detail) => ({ Detail }))),
  ),
  'wallet/getStudentTransactionHistory': forStudent((student, fields, { world }) =>
    done(historyOf(world, student, fields).map((TransactionStudent) => ({ TransactionStudent }))),
  ),
  'wallet/getBankAccountSalaryRecord': getBankAccountSalaryRecord,
  'wallet/getBankAccount': forCaller(({ BankAccount }) => done([{ BankAccount }])),
  'wallet/updateBankAccount': updateBankAccount,
  'wallet/getCreditCardDetail': forCaller(({ card }) => (card ? done([card]) : refused(NO_CARD))),
  'wallet/bindCreditCard': bindCreditCard,
  'wallet/unbindCreditCard': unbindCreditCard,
};
