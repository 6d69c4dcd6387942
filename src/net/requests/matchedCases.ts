import type { CaseType } from '@/data/caseKinds';
import { type Id, request, type UniqueID } from '../envelope';
import type {
  ConfirmAnswer,
  CouponDetail,
  LessonDateTime,
  MatchCaseChanges,
  MatchCaseRecord,
} from '../records';
import { ownId, userType } from './caller';
import { type CaseQuery, LESSON_FIELDS, TERMS_FIELDS } from './caseQuery';
import { pick } from './pick';

/** The user's id, as `TID` for a tutor and as `SID` for a student. */
const ownRoleId = () => (userType() === 'TUTOR' ? { TID: ownId() } : { SID: ownId() });

const SHORT_TERM_TYPES = new Set<number>([1, 2, 4, 5, 8] satisfies CaseType[]);

const confirmService = (side: 'tutor' | 'student', caseType?: Id) =>
  `case/${side}ConfirmMCase${SHORT_TERM_TYPES.has(Number(caseType)) ? 'ShortTerm' : ''}` as const;

interface Confirmation {
  CID: Id;
  /** Decides which service is called. It isn't sent. */
  CaseType?: Id;
  /** The new status of the case. 0 withdraws a confirmation. */
  Status: number;
  CouponDetail?: CouponDetail | null;
  Type?: unknown;
}

interface PremiumCaseQuery {
  CID?: Id;
  Subject?: string[];
  LastUpdateMin?: number;
  recordSize?: number;
  dataField?: string[];
  UniqueID?: UniqueID;
}

/** Chatrooms' cases: terms, lesson times, confirmation and cancellation; premium tutors and speed dating. */
export const matchedCaseRequests = {
  getMatchCase: (query: CaseQuery & { uniqueID?: UniqueID; TID?: Id }) =>
    request<MatchCaseRecord[]>('case/getMatchCase', {
      UniqueID: query.uniqueID,
      ...pick(query, 'CID', 'SID', 'TID', ...LESSON_FIELDS, 'Time', ...TERMS_FIELDS, 'RID', 'MatchCount'),
    }),
  getMatchCaseID: (CID: Id | Id[]) =>
    request<MatchCaseRecord[]>('case/getMatchCase', { CID, SID: null, TID: null, ...ownRoleId() }),
  updateMatchCase: (changes: MatchCaseChanges & { CID: Id; TID?: Id }) =>
    request('case/updateMatchCase', { ...changes, ...ownRoleId() }),
  updateMCaseLessonTime: (
    UniqueID: UniqueID | undefined,
    r: { CID: Id; TID: Id; LessonDateTime: LessonDateTime[]; TimeChangeCount: number },
  ) =>
    request('case/updateMatchCaseLessonTime', {
      UniqueID,
      ...pick(r, 'CID', 'TID', 'LessonDateTime', 'TimeChangeCount'),
    }),
  confirmMatchCase: (r: { ID: Id; isConfirm: boolean }) =>
    request('case/confirmMCase', { ID: r.ID, isConfirm: r.isConfirm, ...ownRoleId() }),
  tutorConfirmMatchedCase: (r: Confirmation & { isConfirm?: boolean }) =>
    request<ConfirmAnswer>(confirmService('tutor', r.CaseType), {
      CID: r.CID,
      Status: r.Status,
      isConfirm: r.isConfirm,
      CouponDetail: r.CouponDetail,
      UserType: userType(),
      Type: r.Type,
      ID: ownId(),
    }),
  studentConfirmMatchedCase: (r: Confirmation & { TID: Id }) =>
    request<ConfirmAnswer>(confirmService('student', r.CaseType), {
      CID: r.CID,
      Status: r.Status,
      ID: ownId(),
      UserType: userType(),
      TID: r.TID,
      CouponDetail: r.CouponDetail,
      Type: r.Type,
    }),
  tutorTakeAttendance: (r: { CID: Id; SID: Id; LessonTime: number; isConfirm: boolean }) =>
    request('case/tutorTakeAttendance', {
      ID: ownId(),
      CID: r.CID,
      SID: r.SID,
      LessonTime: r.LessonTime,
      isConfirm: r.isConfirm,
    }),
  /** `ID` is the case. */
  tutorRejectCase: (r: { ID: Id; RejectReason?: string | string[]; isTutorRejectCount?: boolean }) =>
    request('case/tutorRejectCase', {
      CID: r.ID,
      ID: ownId(),
      RejectReason: r.RejectReason,
      isTutorRejectCount: r.isTutorRejectCount,
    }),
  studentRejectCase: (r: {
    CID: Id;
    TID: Id;
    RejectReason?: string | string[];
    LessonCompleted?: number;
    /** The cancellation is a complaint about the tutor. */
    HasComplain?: boolean;
  }) =>
    request('case/studentRejectCase', {
      CID: r.CID,
      ID: ownId(),
      TID: r.TID,
      RejectReason: r.RejectReason,
      LessonCompleted: r.LessonCompleted,
      HasComplain: r.HasComplain,
    }),
  tutorUnlockMatchCase: (CID: Id) => request('case/tutorUnlockMatchCase', { ID: ownId(), CID }),

  getTutorPremiumCaseList: (r: PremiumCaseQuery) =>
    request('case/getTutorPremiumCaseList', {
      ID: ownId(),
      CID: r.CID,
      Subject: r.Subject,
      Las: r.LastUpdateMin,
      recordSize: r.recordSize,
      dataField: r.dataField,
      UniqueID: r.UniqueID,
    }),
  getStudentPremiumCaseList: (r: PremiumCaseQuery & { TID?: Id }) =>
    request('case/getStudentPremiumCaseList', {
      ID: ownId(),
      CID: r.CID,
      TID: r.TID,
      Subject: r.Subject,
      Las: r.LastUpdateMin,
      recordSize: r.recordSize,
      dataField: r.dataField,
      UniqueID: r.UniqueID,
    }),
  getTutorMatchedLessonTime: (r: { TID: Id; UniqueID?: UniqueID }) =>
    request<{ LessonTime?: LessonDateTime[] }[]>('case/getTutorMatchedLessonStartEndTime', {
      ID: ownId(),
      TID: r.TID,
      UniqueID: r.UniqueID,
    }),

  createSpeedDatingCase: (r: {
    SID: Id;
    TID: Id;
    Level: string;
    Subject: string[];
    NumberLesson: number;
    Address: string[];
    StudentSex: string;
    Price: number;
    uniqueID?: UniqueID;
  }) =>
    request('case/createSpeedDatingCase', {
      ...pick(r, 'SID', 'TID', 'Level', 'Subject', 'NumberLesson', 'Address', 'StudentSex', 'Price'),
      UniqueID: r.uniqueID,
    }),
  checkStudentSpeedDatingLimit: (r: { uniqueID?: UniqueID }) =>
    request('case/checkStudentSpeedDatingLimit', { ID: ownId(), UniqueID: r.uniqueID }),
  getStudentSpeedDatingChatList: (r: { uniqueID?: UniqueID }) =>
    request('case/getStudentSpeedDatingChatList', { ID: ownId(), UniqueID: r.uniqueID }),
  getStudentSpeedDatingHistoryList: (r: { uniqueID?: UniqueID }) =>
    request('case/getStudentSpeedDatingHistoryList', { ID: ownId(), UniqueID: r.uniqueID }),
  getTutorSpeedDatingChatList: (r: { uniqueID?: UniqueID }) =>
    request('case/getTutorSpeedDatingChatList', { ID: ownId(), UniqueID: r.uniqueID }),
  getTutorSpeedDatingHistoryList: (r: { uniqueID?: UniqueID }) =>
    request('case/getTutorSpeedDatingHistoryList', { ID: ownId(), UniqueID: r.uniqueID }),
  tutorRejectSpeedDatingCase: (r: { CID: Id; TID: Id; uniqueID?: UniqueID }) =>
    request('case/tutorRejectSpeedDatingCase', {
      CID: r.CID,
      TID: r.TID,
      ID: ownId(),
      UniqueID: r.uniqueID,
    }),
};
