import type { CaseType } from '@/data/caseKinds';
import { AppStatusManager } from '@/session/AppStatusManager';
import { type Id, request, type UniqueID } from '../envelope';
import type {
  ApplicationReply,
  AppliedCase,
  CaseDraft,
  CaseRecord,
  ListedCase,
  MatchCaseRecord,
  SorterEntry,
} from '../records';
import { ownId, userType } from './caller';
import { type CaseQuery, LESSON_FIELDS, TERMS_FIELDS } from './caseQuery';
import { pick } from './pick';

const ownIdOrGuest = () => (AppStatusManager.isUserLogin() ? ownId() : 0);

/** Posting and listing cases, applications, invitations and opening chatrooms. */
export const caseRequests = {
  createCase: (draft: CaseDraft) =>
    request<{ ID: number } | number>('case/createCase', {
      SID: ownId(),
      ...pick(
        draft,
        'Subject',
        'Subject_Other',
        'Level',
        'Price',
        'ChargeMode',
        'PriceRange',
        'Lang',
        'TutorialMode1',
        'TutorialMode2',
        'TutorialMode3',
        'CaseType',
        'Address',
        'DetailAddress',
        'AddressCoordinate',
        'TutorSex',
        'StudentSex',
        'NumberLeson',
        'HourPerLesson',
        'SalaryBase',
        'Requirement',
        'Time',
        'TimeMode',
        'NumOfClass',
        'LessonSchedule',
        'TextSubjectDetail',
        'TutorIDList',
        'ExamType',
      ),
      ApplyFrom: userType(),
    }),
  getCase: (query: CaseQuery & { TutorIDList?: Id[] }) =>
    request<CaseRecord[]>(
      'case/getCase',
      pick(
        query,
        'CID',
        'SID',
        ...LESSON_FIELDS,
        ...TERMS_FIELDS,
        'RID',
        'MatchCount',
        'Time',
        'TutorIDList',
      ),
    ),
  getCanCreateCase: (UniqueID?: UniqueID) => request('case/getCanCreateCase', { UniqueID }),
  studentDeleteCase: (r: { CID: Id }) => request('case/studentDeleteCase', { CID: r.CID }),

  getCaseListTutor: (filter: {
    subject?: string[];
    salaryStart?: number;
    salaryEnd?: number;
    address?: string[];
    level?: string[];
    startTime?: number;
    endTime?: number;
    recordSize?: number;
    sorter?: SorterEntry[];
    examType?: string | null;
    /** The unchanged reply of `getMatchedStudent`. */
    matchedSID?: unknown[];
    otherValue?: string | null;
    caseType?: CaseType | CaseType[];
    tutorialMode?: number;
  }) =>
    request<ListedCase[]>('case/getTutorCaseList', {
      ID: ownId(),
      Subject: filter.subject,
      expected_salary_start: filter.salaryStart,
      expected_salary_end: filter.salaryEnd,
      Address: filter.address,
      Level: filter.level,
      startTime: filter.startTime,
      endTime: filter.endTime,
      recordSize: filter.recordSize,
      sorter: filter.sorter,
      ExamType: filter.examType,
      Matched: filter.matchedSID,
      Subject_Other: filter.otherValue,
      CaseType: filter.caseType,
      tutorialMode: filter.tutorialMode,
    }),
  getCaseListStudent: (r: {
    subject?: string[];
    isFullList?: boolean;
    FieldID?: string[];
    CID?: Id | Id[];
    TID?: Id;
    LastUpdateMin?: number;
    recordSize?: number;
  }) =>
    request<CaseRecord[]>('case/getStudentCaseList', {
      ID: ownId(),
      Subject: r.subject,
      isFullList: r.isFullList,
      FieldID: r.FieldID,
      CID: r.CID,
      TIDFilter: r.TID,
      LastUpdateMin: r.LastUpdateMin,
      recordSize: r.recordSize,
    }),
  getTutorRankingNumber: (r: { Subject?: string[]; FieldID?: string[] }) =>
    request('case/getTutorRankingNumber', { Subject: r.Subject, FieldID: r.FieldID }),
  getMatchedStudent: () => request<unknown[]>('case/getMatchedStudent', { TID: ownIdOrGuest() }),
  getMatchedTutor: (UniqueID?: UniqueID) =>
    request('case/getMatchedTutor', { SID: ownIdOrGuest(), UniqueID }),

  tutorApply: (caseId: Id, reply: ApplicationReply, isTutorOpenChat: boolean, openChatMethod: number) =>
    request('case/tutorApply', {
      CID: caseId,
      TID: ownId(),
      Type: 1,
      Reply: reply,
      IsTutorOpenChat: isTutorOpenChat,
      TutorOpenChatMethod: openChatMethod,
    }),
  /** `ID` is the case whose invitation the tutor answers, or whose application the tutor withdraws. */
  tutorReply: (r: {
    ID: Id;
    Type: number;
    isTutorRejectCount?: boolean;
    RejectReason?: string | null;
    RejectReasonText?: string | null;
  }) => request('case/tutorReply', { ...r, TID: ownId(), CID: r.ID }),
  getTutorApplicationList: (r: { subject?: string[]; isFullList?: boolean; maxTime?: number }) =>
    request<AppliedCase[]>('case/getTutorApplicationList', {
      ID: ownId(),
      Subject: r.subject,
      isFullList: r.isFullList,
      MaxTime: r.maxTime,
    }),
  getApplyList: () => request<{ ID: number }[]>('case/getApplyList', { ID: ownId(), UserType: userType() }),
  updateApplyLastSeen: (CaseID: Id) =>
    request('case/updateApplyLastSeen', { ID: ownId(), UserType: userType(), CaseID }),
  addTutorIDList: (r: { CID: Id; TID: Id | Id[]; Price?: number; isRecommend?: boolean }) =>
    request('case/addTutorIDList', {
      SID: ownId(),
      CID: r.CID,
      TID: r.TID,
      Price: r.Price,
      isRecommend: r.isRecommend,
    }),
  /** The student picks an applicant; `ID` is the case. */
  sendCaseMatchRequest: (r: { SID: Id; ID: Id; TID: Id }) =>
    request('case/caseMatch', { SID: r.SID, CID: r.ID, TID: r.TID }),
  rejectCase: (r: { ID: Id; TID: Id; Status: number }) =>
    request('case/rejectCase', { ID: r.ID, TID: r.TID, Status: r.Status }),
  studentRejectTutor: (r: { CID: Id; TID: Id; RejectReason?: string | string[] | null }) =>
    request('case/studentRejectTutor', {
      CID: r.CID,
      ID: ownId(),
      TID: r.TID,
      RejectReason: r.RejectReason,
    }),

  getChatroomListTutor: (r: { subject?: string[]; FieldID?: string[]; isValidCaseOnly?: boolean }) =>
    request<MatchCaseRecord[]>('case/getTutorChatroomList', {
      ID: ownId(),
      Subject: r.subject,
      FieldID: r.FieldID,
      isValidCaseOnly: r.isValidCaseOnly,
    }),
  getStudentChatroomList: (fields: Record<string, unknown> = {}) =>
    request<MatchCaseRecord[]>('case/getStudentChatroomList', { ID: ownId(), ...fields }),
  getCanCreateChatroom: (r: { CID?: Id; isStudentChooseTutor?: boolean; uniqueID?: UniqueID }) =>
    request('case/getCanCreateChatroom', {
      CID: r.CID,
      IsStudentChooseTutor: r.isStudentChooseTutor,
      UniqueID: r.uniqueID,
    }),
  tutorOpenChatroom: (r: { CID: Id }) => request('case/tutorOpenChatroom', { CID: r.CID }),
};
