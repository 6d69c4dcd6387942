import { type Id, request, type UniqueID } from '../envelope';
import type {
  CaseDraft,
  InterestCounter,
  IntroFileType,
  ListedTutor,
  RecommendedTutor,
  SorterEntry,
  StudentCommentRecord,
  TutorChanges,
  TutorField,
  TutorMission,
  TutorRating,
  TutorRecord,
  UploadAddress,
  WeeklyTimeSlots,
} from '../records';
import { ownId } from './caller';
import { pick } from './pick';

/** A student's search for tutors; `FieldID` names the profile fields wanted. */
export interface TutorSearch {
  TID?: Id | readonly Id[];
  isPremiumTutor?: boolean;
  FieldID?: readonly TutorField[];
  Sex?: string;
  studentLevel?: string | string[];
  expected_salary_start?: number;
  expected_salary_end?: number;
  Expected_teach_area?: string[];
  Expected_Teach_Subject?: string[];
  Expected_Teach_Instrument?: string | null | (string | null)[];
  Expected_Teach_Language?: string | null | (string | null)[];
  University?: string[];
  subject_group?: unknown;
  Teach_exp?: Id;
  startTime?: number;
  recordSize?: number;
  sorter?: SorterEntry[];
  skip?: number;
  examType?: string | null;
  isOpenApply?: boolean;
  Career?: string;
  keywords?: string;
  TeachingVacancy?: number | null;
  Extra?: string[];
  TimeSlot?: WeeklyTimeSlots;
  UniqueID?: UniqueID;
}

const searchFields = (search: TutorSearch) => ({
  ID: ownId(),
  ...pick(
    search,
    'TID',
    'isPremiumTutor',
    'FieldID',
    'Sex',
    'studentLevel',
    'expected_salary_start',
    'expected_salary_end',
    'Expected_teach_area',
    'Expected_Teach_Subject',
    'Expected_Teach_Instrument',
    'Expected_Teach_Language',
    'University',
    'subject_group',
    'Teach_exp',
    'startTime',
    'recordSize',
    'sorter',
    'skip',
  ),
  ExamType: search.examType,
  ...pick(search, 'isOpenApply', 'Career', 'keywords', 'TeachingVacancy', 'Extra', 'TimeSlot', 'UniqueID'),
});

/** Tutor searches, the own profile and its files, comments on tutors, check-in and missions. */
export const tutorRequests = {
  getTutorInfoList: (search: TutorSearch) =>
    request<ListedTutor[]>('tutor/getTutorList', searchFields(search)),
  getOnlineTutorInfoList: (search: TutorSearch) =>
    request<ListedTutor[]>('tutor/getOnlinerTutorList', searchFields(search)),
  getSpeedDatingTutorList: (r: {
    uniqueID?: UniqueID;
    type?: unknown;
    filterData?: unknown;
    startTime?: number;
    recordSize?: number;
  }) =>
    request<ListedTutor[]>('tutor/getSpeedDatingTutorList', {
      ID: ownId(),
      UniqueID: r.uniqueID,
      Type: r.type,
      FilterData: r.filterData,
      StartTime: r.startTime,
      RecordSize: r.recordSize,
    }),
  getTutorRecommendationList: (
    r: Pick<
      TutorSearch,
      | 'FieldID'
      | 'TID'
      | 'Expected_teach_area'
      | 'Expected_Teach_Subject'
      | 'Expected_Teach_Instrument'
      | 'Expected_Teach_Language'
      | 'examType'
    >,
  ) =>
    request<RecommendedTutor[]>('tutor/getTutorRecommend', {
      FieldID: r.FieldID,
      TID: r.TID,
      Expected_teach_area: r.Expected_teach_area,
      Expected_Teach_Subject: r.Expected_Teach_Subject,
      Expected_Teach_Instrument: r.Expected_Teach_Instrument,
      Expected_Teach_Language: r.Expected_Teach_Language,
      ExamType: r.examType,
    }),
  getTutorListRank: (r: {
    recordSize?: number;
    subject_group?: unknown;
    district?: string | string[];
    Teach_student_level?: string | string[];
  }) =>
    request<{ IDs: number[] }[]>(
      'tutor/getTutorListRank',
      pick(r, 'recordSize', 'subject_group', 'district', 'Teach_student_level'),
    ),
  getSimilarTutorAndRelatedInfo: (
    wanted: Partial<Pick<CaseDraft, 'ExamType' | 'Address' | 'Subject' | 'Subject_Other'>> & {
      TutorIDList?: readonly unknown[];
    },
    FieldID: readonly TutorField[],
  ) =>
    request<RecommendedTutor[]>('tutor/getSimilarTutor', {
      FieldID,
      SID: ownId(),
      ExamType: wanted.ExamType,
      Address: wanted.Address,
      Subject: wanted.Subject,
      Subject_Other: wanted.Subject_Other,
      selectT: wanted.TutorIDList,
    }),
  getTutorList: (query: Record<string, unknown>) =>
    request<TutorRecord[]>('tutor/getTutorInfo', { ...query }),

  getTutorInfo: (FieldID: readonly TutorField[], UniqueID?: UniqueID) =>
    request<TutorRecord[]>('tutor/getTutorInfo', { ID: ownId(), FieldID, UniqueID }),
  updateTutorInfo: (fields: TutorChanges) => request('tutor/updateTutor', { TID: ownId(), ...fields }),
  getCert: () => request<Pick<TutorRecord, 'CertDetail'>[]>('tutor/getCert', { ID: ownId() }),
  getTutorAWSPushRequest: (r: { fileType: IntroFileType; fileExt: string }) =>
    request<UploadAddress>('tutor/getAWSPushRequest', {
      ID: ownId(),
      fileType: r.fileType,
      fileExt: r.fileExt,
    }),
  updateTutorIntroFile: (r: { fileType: IntroFileType; fileExt: string; url: string }) =>
    request('tutor/updateTutorIntroFile', {
      ID: ownId(),
      fileType: r.fileType,
      fileExt: r.fileExt,
      url: r.url,
    }),
  /** `ID` is the tutor whose comments are wanted. */
  sendGetStudentComment: (r: { ID: Id }) =>
    request<StudentCommentRecord[]>('tutor/getStudentComment', { TID: r.ID }),
  sendAddStudentComment: (r: {
    CID: Id;
    TID: Id;
    Nickname?: string | null;
    Level?: string;
    Rank: number | TutorRating;
    Message: string;
    Subject?: string | string[];
  }) =>
    request('tutor/addStudentComment', {
      CID: r.CID,
      TID: r.TID,
      SID: ownId(),
      Nickname: r.Nickname,
      Level: r.Level,
      Rank: typeof r.Rank === 'object' ? r.Rank.performance : r.Rank,
      Message: r.Message,
      Subject: r.Subject,
      Rating: r.Rank,
    }),
  /** Adds 1 to the count `type` of each of these tutors. */
  addTutorMultipleNumbers: (r: { TID: Id | readonly Id[]; type: InterestCounter; SID?: Id }) =>
    request('tutor/addTutorMultipleNumbers', { TID: r.TID, Type: r.type, SID: r.SID }),
  getTutorOpenChatStatus: (CID: Id, IsGroup: boolean) =>
    request('tutor/getTutorOpenChatStatus', { CID, IsGroup }),

  tutorSignInOnAction: () => request('tutor/signInTutor', { ID: ownId() }),
  tutorUseTevrinPass: () => request('tutor/useTevrinPass', { ID: ownId() }),
  resetTutorSignInInfo: () => request('tutor/resetSignInInfo', { ID: ownId() }),
  getTutorCurrentMissionStatus: (UniqueID?: UniqueID) =>
    request<TutorMission[]>('tutor/getTutorCurrentMissionStatus', { ID: ownId(), UniqueID }),
  getMissionReward: (r: { missionID?: Id; uniqueID?: UniqueID }) =>
    request('tutor/getMissionReward', { ID: ownId(), missionID: r.missionID, UniqueID: r.uniqueID }),
};
