import { type Id, request, type UniqueID } from '../envelope';
import type {
  CourseAddOn,
  CourseAddOnEntry,
  CourseRecord,
  CourseTutorProfile,
  LiveHomeConfig,
  RecentCourseBuyer,
} from '../records';
import { ownId, userType } from './caller';

/** Courses that tutors sell. `dataField` names the course fields wanted, nested ones with a dot. */
export const courseRequests = {
  getTutorCourseDetail: (r: {
    Code?: string | string[];
    dataField?: string[];
    UniqueID?: UniqueID;
    /** The courses that the user has registered for. */
    isApplied?: boolean;
    /** The courses on offer. */
    isMasterCourse?: boolean;
    StartTime?: number;
    TID?: Id;
  }) =>
    request<CourseRecord[]>('case/getTutorCourseDetail', {
      ID: ownId(),
      Code: r.Code,
      dataField: r.dataField,
      UniqueID: r.UniqueID,
      isApplied: r.isApplied,
      isMasterCourse: r.isMasterCourse,
      StartTime: r.StartTime,
      TID: r.TID,
    }),
  getAppliedTutorCourseDetail: (r: { Code?: string; dataField?: string[]; UniqueID?: UniqueID }) =>
    request<CourseRecord[]>('case/getAppliedTutorCourseDetail', {
      ID: ownId(),
      Code: r.Code,
      dataField: r.dataField,
      UniqueID: r.UniqueID,
    }),
  getCoursePreviewDetail: (r: { UniqueID?: UniqueID }) =>
    request<{ Value?: LiveHomeConfig }[]>('case/getLiveCoursePreviewDetail', {
      ID: ownId(),
      UserType: userType(),
      UniqueID: r.UniqueID,
    }),
  getCourseTrialDetail: (r: { Code?: string | string[]; dataField?: string[]; UniqueID?: UniqueID }) =>
    request<CourseRecord[]>('case/getLiveCourseTrialDetail', {
      ID: ownId(),
      Code: r.Code,
      dataField: r.dataField,
      UniqueID: r.UniqueID,
    }),
  getLivingTrialCourse: (r: { UniqueID?: UniqueID }) =>
    request<CourseRecord[]>('case/getLivingTrialCourse', { ID: ownId(), UniqueID: r.UniqueID }),
  addCourseViewCourse: (r: { Code: string; UniqueID?: UniqueID }) =>
    request('case/addTrialCourseViewCount', { ID: ownId(), Code: r.Code, UniqueID: r.UniqueID }),
  getCourseTutorDetail: (r: { TID: Id; dataField?: string[]; UniqueID?: UniqueID }) =>
    request<CourseTutorProfile[]>('case/getLiveCourseTutorDetail', {
      ID: ownId(),
      TID: r.TID,
      dataField: r.dataField,
      UniqueID: r.UniqueID,
    }),
  getRecentCourseBuyer: (r: { TID: Id; UniqueID?: UniqueID }) =>
    request<RecentCourseBuyer[]>('case/getRecentLiveCourseBuyer', {
      ID: ownId(),
      TID: r.TID,
      UniqueID: r.UniqueID,
    }),
  applyTutorCourse: (r: {
    Code: string;
    /** The answer to what the registration form asks for. */
    RequiredField?: string;
    /** The courier pickup point for the notes. */
    Address?: string | null;
    AdditionItem?: CourseAddOnEntry[];
    NotesLang?: string;
  }) =>
    request<{ serverTime: number }>('case/applyTutorCourse', {
      ID: ownId(),
      Code: r.Code,
      RequiredField: r.RequiredField,
      Address: r.Address,
      AdditionItem: r.AdditionItem,
      NotesLang: r.NotesLang,
    }),
  cancelTutorCourse: (r: { Code: string; UniqueID?: UniqueID }) =>
    request('case/cancelTutorCourse', { ID: ownId(), Code: r.Code, UniqueID: r.UniqueID }),
  getCourseMaterialDetail: (r: { Codes: string[]; UniqueID?: UniqueID }) =>
    request<CourseAddOn[]>('case/getTutorCourseMaterialDetail', {
      ID: ownId(),
      Codes: r.Codes,
      UniqueID: r.UniqueID,
    }),
  addCourseTutorComment: (r: {
    Code: string;
    UniqueID?: UniqueID;
    rank: number;
    message: string;
    TID: Id;
    nickName?: string | null;
    level?: string;
  }) =>
    request('case/addLiveCourseTutorComment', {
      ID: ownId(),
      Code: r.Code,
      UniqueID: r.UniqueID,
      rank: r.rank,
      message: r.message,
      TID: r.TID,
      nickName: r.nickName,
      level: r.level,
    }),
  /** `Phone` is that of the student who recommended the course. */
  checkLiveCourseReferral: (r: { Code: string; Phone: string; UniqueID?: UniqueID }) =>
    request<{ referralID: Id }>('case/checkLiveCourseReferral', {
      ID: ownId(),
      UniqueID: r.UniqueID,
      Code: r.Code,
      Phone: r.Phone,
    }),
};
