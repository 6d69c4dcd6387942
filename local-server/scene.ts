import { CaseType } from '@/data/caseKinds';
import { type AppName, SUCCESS } from '@/net/envelope';
import {
  type ApplicationReply,
  type CaseDraft,
  CaseStatus,
  type MatchCaseChanges,
  type TransactionDetail,
} from '@/net/records';
import { startingCase } from '@/session/CaseDataManager';
import { inHongKong } from '@/tools/dates';
import { DAY, HOUR } from '@/tools/durations';
import { dispatch } from './dispatch';
import type { Fields } from './fields';
import type { Answer } from './handlers';
import { openBoxes } from './model/boxes';
import { balanceOf, freeBalanceOf, heldOf, rowsOf } from './model/ledger';
import { caseOf, roomOf } from './model/lookup';
import { receiptArrived } from './model/payments';
import { lessonCountOf, tuitionOf } from './model/prices';
import { lessonsOfTerm } from './model/records';
import { nextReplyOf } from './nextReply';
import { staffOf } from './staff';
import { type Connection, userOf, type World } from './world';

export type Service = `${AppName}/${string}`;

const STUDENT = 1001;
const TUTOR = 2001;

/**
 * A case for Form 4 mathematics in Mong Kok, with two lessons of 1.5 hours at $250. The student pays $750, and the
 * tutor's fee is $600.
 */
const usualCase = (type: CaseType = CaseType.fixedCharge): CaseDraft => ({
  ...startingCase(),
  CaseType: type,
  NumOfClass: type === CaseType.shortTermCourse ? 4 : 2,
  Subject: ['math'],
  Level: 'F4',
  Price: 250,
  PriceRange: [],
  Requirement: '',
  Address: ['mong_kok'],
  Time: { 2: [[1700, 2000]], 6: [[1000, 1800]] },
});

/** One lesson a week at 5 p.m., the first one on the day after tomorrow. */
const weeklyLessons = (count: number) => {
  const first = inHongKong(Date.now()).startOf('day').valueOf() + 2 * DAY + 17 * HOUR;
  return Array.from({ length: count }, (_lesson, week) => ({ Time: first + week * 7 * DAY }));
};

const overTheWire = <Value>(value: Value): Value => JSON.parse(JSON.stringify(value));

/**
 * A user without a phone. The requests must keep the same rules as the app's, and their pushes reach the phones of
 * others.
 */
const actorOf = (world: World, ID: number) => {
  const account = userOf(world, ID);
  const connection: Connection = { caller: { ID, Type: account.Type }, send: () => {}, close: () => {} };
  const ask = (service: Service, fields: Fields = {}): Answer =>
    overTheWire(dispatch(world, connection, service, overTheWire(fields)));
  return {
    account,
    /** Sends a request and returns the answer, even if it is a refusal. */
    ask,
    /** Like `ask`, but throws if the request is refused. */
    does(service: Service, fields?: Fields): Answer {
      const answer = ask(service, fields);
      if (answer.resCode !== SUCCESS)
        throw new Error(`${service} of ${ID} was refused with ${answer.resCode}`);
      return answer;
    },
    wallet: () => ({
      balance: balanceOf(world, account),
      held: heldOf(world, account),
      rows: rowsOf(world, account),
    }),
  };
};

/** Student and tutor of a chatroom, with everything that each can do there. */
const roomSceneOf = (world: World, CID: number, TID: number) => {
  const { SID } = caseOf(world, CID);
  const ids = { CID, SID, TID };
  const record = () => roomOf(world, CID, TID);

  const sideOf = (side: 'student' | 'tutor', ID: number, proposed: number) => {
    const actor = actorOf(world, ID);
    const does = (service: Service, fields?: Fields) => actor.does(service, { ...ids, ...fields });
    const confirms = (Status: number) => does(`case/${side}ConfirmMCaseShortTerm`, { Status });
    return {
      ...actor,
      /** These two add the chatroom's ids to the request. */
      does,
      ask: (service: Service, fields?: Fields) => actor.ask(service, { ...ids, ...fields }),
      reads: () => does('chat/updateLastSeenMsg'),
      says(...texts: string[]) {
        for (const Message of texts) does('chat/addChatMessage', { Message });
        does('chat/updateLastSeenMsg');
      },
      proposes(terms: MatchCaseChanges = {}) {
        does('case/updateMatchCase', { LessonDateTime: weeklyLessons(lessonCountOf(record())), ...terms });
        confirms(proposed);
      },
      accepts: () =>
        confirms(record().CaseType === CaseType.ordinary ? CaseStatus.matched : CaseStatus.awaitingPayment),
      /** Refuses the other's proposal, or withdraws the own one. */
      declines: () => confirms(CaseStatus.talking),
      cancels: (fields?: Fields) =>
        does(`case/${side}RejectCase`, { RejectReason: ['時間未能配合'], ...fields }),
      renews: (NumOfClass = 4) => does('wallet/continueTuition', { NumOfClass }),
    };
  };

  const student = sideOf('student', SID, CaseStatus.studentProposed);
  const tutor = sideOf('tutor', TID, CaseStatus.tutorProposed);
  return {
    ids,
    record,
    student: {
      ...student,
      /**
       * Pays what the wallet lacks, by card unless `detail` says otherwise. Returns the transaction's id for
       * `staff.transaction`.
       */
      pays(detail: Partial<TransactionDetail> = {}): number {
        const Amount = Math.max(0, tuitionOf(record()) - freeBalanceOf(world, student.account));
        const Platform = Amount > 0 ? 'CreditCard' : 'Scholarship';
        const Detail = {
          Action: 'DP',
          Platform,
          Token: 'tok_visa_4242_12_2030',
          CID,
          TID,
          Amount,
          ...detail,
        };
        const ID = Number(student.does('wallet/addStudentTransaction', { Detail }).TransactionID);
        receiptArrived(world, ID);
        return ID;
      },
      collectsScholarship: () =>
        student.does('wallet/redeemScholarship', {
          MsgID: openBoxes(record(), ['ScholarshipDistribute'])[0]?._id,
        }),
      rates: (Rank: number, Message: string) =>
        student.does('tutor/addStudentComment', {
          ...{ Rank, Message, Nickname: student.account.Nickname, Level: record().Level },
          Subject: record().Subject[0],
          Rating: { performance: Rank, responsible: Rank, patient: Rank, punct: Rank },
        }),
    },
    tutor: {
      ...tutor,
      unlocks: () => tutor.does('case/tutorUnlockMatchCase'),
      /** Signs all lessons that are due. */
      signs() {
        for (const lesson of record().terms.flatMap((term) => lessonsOfTerm(record(), term)))
          if (lesson.isShowConfirmation && !lesson.isTutorConfirm)
            tutor.does('case/tutorTakeAttendance', { LessonTime: lesson.Time, isConfirm: true });
      },
    },
  };
};

export type RoomScene = ReturnType<typeof roomSceneOf>;

/** The stages of a chatroom, each with the step that leads to it from the one before. */
const STAGES = {
  locked: () => {},
  /** Both have written and read enough messages to be allowed to propose lessons. */
  talking: ({ student, tutor }: RoomScene) => {
    tutor.unlocks();
    student.says('你好，想請問你最近有時間補習嗎？');
    tutor.says('你好！我平日黃昏和星期六都可以。', '想先了解一下，最想加強哪些課題？');
    student.reads();
  },
  tutorProposed: ({ tutor }: RoomScene) => tutor.proposes(),
  accepted: ({ student }: RoomScene) => student.accepts(),
  matched: ({ student, record }: RoomScene) => record().Status === CaseStatus.matched || student.pays(),
};

/**
 * Brings the server into a state for journeys and seeds. The student is 1001 and the tutor 2001, unless others are
 * given.
 */
export const sceneOf = (world: World) => {
  const as = (ID: number) => actorOf(world, ID);
  const room = (CID: number, TID = TUTOR) => roomSceneOf(world, CID, TID);

  /** Posts a case and returns its id. */
  const post = (draft: Partial<CaseDraft> = {}, SID = STUDENT): number => {
    as(SID).does('case/createCase', { ...usualCase(draft.CaseType), ...draft });
    return world.nextCaseId - 1;
  };

  const invite = (CID: number, TID = TUTOR): RoomScene => {
    as(caseOf(world, CID).SID).does('case/addTutorIDList', { CID, TID });
    return room(CID, TID);
  };

  return {
    as,
    room,
    post,
    invite,
    staff: staffOf(world),
    next: (service: Service) => nextReplyOf(world, service),
    case: (CID: number) => caseOf(world, CID),

    apply(CID: number, TID = TUTOR, reply: ApplicationReply = {}): void {
      const { Subject, Price } = caseOf(world, CID);
      const { intro, experience } = as(TID).account.profile.selfIntros?.[0] ?? {};
      const offer = { Subject_chosen: Subject, RequestSalary: Price, Provide_exes: true, request: '' };
      as(TID).does('case/tutorApply', {
        CID,
        Reply: { selfIntro: { intro, experience }, ...offer, ...reply },
      });
    },

    /** The student chooses an applicant, which opens their chatroom. */
    pick(CID: number, TID = TUTOR): RoomScene {
      as(caseOf(world, CID).SID).does('case/caseMatch', { CID, TID });
      return room(CID, TID);
    },

    /** Invites the tutor into a new case, or into `CID`, and brings their chatroom to a stage. */
    roomAt(
      stage: keyof typeof STAGES,
      {
        CID,
        SID,
        TID = TUTOR,
        ...draft
      }: Partial<CaseDraft> & { CID?: number; SID?: number; TID?: number } = {},
    ): RoomScene {
      const opened = invite(CID ?? post(draft, SID), TID);
      for (const [name, step] of Object.entries(STAGES)) {
        step(opened);
        if (name === stage) break;
      }
      return opened;
    },
  };
};

export type Scene = ReturnType<typeof sceneOf>;
