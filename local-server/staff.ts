/*
 * Carries out what staff do on the `world`: letting cases age, deciding on payments and
 * certificates, editing cases, granting money and filling lists. Each action changes the records
 * in place, through the functions of the model or directly. All of them are wrapped by `order`,
 * which then runs the rules that have become due, so a caller finds the consequences already there
 * when the call returns. If an action throws, these rules are not run.
 */
import type { CaseRecord, CertKey, MatchCaseRecord } from '@/net/records';
import type { UserType } from '@/session/types';
import { BAD_COUPON, BAD_PAYMENT, REPEATED } from './codes';
import { writeMembers } from './fields';
import { demand } from './handlers';
import { addBox, notify } from './model/boxes';
import { definitionOf, giveCoupon } from './model/coupons';
import { book, inCents } from './model/ledger';
import { caseOf, roomOf, roomsOfCase, tutorOf } from './model/lookup';
import { decide } from './model/payments';
import { TransactionStatus } from './model/records';
import { retryFailedFees } from './model/settlement';
import { ageCase, runDueRules } from './model/time';
import { addCase, addTutor } from './seeds/crowd';
import { stamp, userOf, type World } from './world';

interface Grant {
  ID: number;
  Type?: UserType;
  money?: number;
  scholarship?: number;
  /** A code of `world.coupons`. */
  coupon?: string;
  passes?: number;
}

interface Many {
  cases?: number;
  tutors?: number;
  /** Messages for the chatroom of `CID` and `TID`, by both in turn, all of them read. */
  messages?: number;
  CID?: number;
  TID?: number;
}

/**
 * Puts the messages in front of those already in the room, so the list stays sorted by time.
 */
const addMessages = (world: World, count: number, CID: number, TID: number): void => {
  const room = roomOf(world, CID, TID);
  // One second is left for each message. If the first present message is from time T and `count`
  // is 3, the new ones get T - 3000, T - 2000 and T - 1000. An empty room counts back from now.
  const start = (room.messages[0]?.LastUpdate ?? Date.now()) - count * 1000;
  const earlier = Array.from({ length: count }, (_message, turn) => ({
    SenderID: turn % 2 === 0 ? room.SID : room.TID,
    Message: `第 ${turn + 1} 個訊息`,
    LastUpdate: start + turn * 1000,
  }));
  room.messages = [...earlier, ...room.messages];
  // One millisecond before the first present message, which covers the added messages but not that
  // one. A time that is already set is kept.
  room.StudentLastSeen ??= start + count * 1000 - 1;
  room.TutorLastSeen ??= start + count * 1000 - 1;
};

/** What the platform's staff can do. Each can also be called through `/control`, under its name. */
export const staffOf = (world: World) => {
  const order =
    <Order>(carryOut: (details: Order) => void) =>
    (details: Order): void => {
      carryOut(details);
      runDueRules(world);
    };

  return {
    age: order(({ CID, hours }: { CID: number; hours: number }) => ageCase(world, CID, hours)),

    /** Approves (1) or rejects (101) a deposit, a withdrawal, a salary or a refund. */
    transaction: order(({ ID, Status }: { ID: number; Status: 1 | 101 }) => {
      const isApproved = Status === TransactionStatus.done;
      const row = world.transactions.find((other) => other.ID === ID);
      // Transactions and salaries draw their ids from the same counter, so an id found here can't
      // also mean a salary.
      if (row) return decide(world, row, isApproved);
      const salary = world.salaries.find((other) => other.ID === ID);
      demand(salary, BAD_PAYMENT);
      // A salary can be decided once. Afterwards it is no longer waiting, and a second attempt is
      // answered with `REPEATED`.
      demand(salary.Status === TransactionStatus.waiting, REPEATED);
      // `PaymentTime` is set only on approval. A rejection leaves it undefined.
      Object.assign(salary, { Status, PaymentTime: isApproved ? stamp(world) : undefined });
    }),

    /** Verifies (1) or rejects (3) a tutor's certificate. */
    certificate: order(({ ID, key, status }: { ID: number; key: CertKey; status: 1 | 3 }) =>
      writeMembers(tutorOf(world, ID).profile, { [`CertDetail.${key}.status`]: status }),
    ),

    /** Verifies (1) or rejects (3) a tutor's video or recording. Students see it only if verified. */
    media: order(({ ID, key, status }: { ID: number; key: 'VideoDetail' | 'AudioDetail'; status: 1 | 3 }) =>
      writeMembers(tutorOf(world, ID).profile, { [`${key}.status`]: status, [`${key}.show`]: status === 1 }),
    ),

    /** Sets fields of a chatroom. Without `TID`, sets those of the case, and all but `Status` also in its chatrooms. */
    case: order(
      ({
        CID,
        TID,
        fields,
      }: {
        CID: number;
        TID?: number;
        fields: Partial<CaseRecord & MatchCaseRecord>;
      }) => {
        // Neither `Status` nor `TutorIDList` is passed on to the chatrooms when a whole case is
        // changed.
        const { Status: _status, TutorIDList: _entries, ...shared } = fields;
        // The case and each room get copies of their own. With shared ones, a later change to a
        // nested list in one record would show up in the others.
        Object.assign(TID ? roomOf(world, CID, TID) : caseOf(world, CID), structuredClone(fields));
        if (!TID) for (const room of roomsOfCase(world, CID)) Object.assign(room, structuredClone(shared));
      },
    ),

    notice: order(({ CID, TID, Message }: { CID: number; TID: number; Message: string }) => {
      const room = roomOf(world, CID, TID);
      addBox(world, room, 'SystemMessage', { Message });
      notify(world, room, Message);
    }),

    grant: order(({ ID, money, scholarship = 0, coupon, passes }: Grant) => {
      const user = userOf(world, ID);
      const definition = definitionOf(world, coupon);
      // Passes if no coupon is asked for. An unknown code stops the grant here, before anything is
      // given or booked.
      demand(definition || !coupon, BAD_COUPON);
      if (definition) giveCoupon(world, user, definition);
      if (money) book(world, user, { Action: 'DP', Platform: 'BankTransfer', Amount: money });
      // Added to the passes that the user has, where a missing number counts as 0: 2 passes and a
      // grant of 3 make 5.
      if (passes)
        writeMembers(user.profile, {
          'SignInInfo.tevrinPass': (user.profile.SignInInfo?.tevrinPass ?? 0) + passes,
        });
      user.ScholarShip = inCents(user.ScholarShip + scholarship);
      // Comes after money and scholarship have been added, so that the retry already counts with
      // them.
      retryFailedFees(world, user);
    }),

    many: order(({ cases = 0, tutors = 0, messages = 0, CID = 3001, TID = 2001 }: Many) => {
      for (let count = 0; count < cases; count++) addCase(world, world.cases.length);
      for (let count = 0; count < tutors; count++)
        addTutor(world, world.nextAccountId++, world.accounts.length);
      // Without messages the room isn't even looked up, so cases and tutors can be added when the
      // default chatroom doesn't exist.
      if (messages > 0) addMessages(world, messages, CID, TID);
    }),
  };
};
