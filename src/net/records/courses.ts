import type { StudentCommentRecord } from './tutors';

/** An extra sold with a course, such as printed notes. */
export interface CourseAddOnEntry {
  Code: string;
  Title: string;
  Price: number;
  /** 0 unpaid, 99 paid. */
  Status: number;
}

/** Any other number is a class that is streamed live. */
export const CourseType = { withoutNotes: 1, recorded: 4, onDemand: 5, inPerson: 6 } as const;

export const CourseRegistrationStatus = { unpaid: 0, underReview: 1, registered: 99 } as const;

export interface CourseRegistration {
  Status: number;
  /** The amount due. */
  Price?: number;
  AdditionItem?: CourseAddOnEntry[];
  CreateTime?: number;
  isAddComment?: boolean;
  /** Present once the reward of a free course has been taken. */
  ObtainedCoupon?: unknown;
}

export interface CoursePicture {
  url: string;
  aspectRatio: number;
}

export type CoursePoint =
  | string
  | {
      Title?: string;
      Desp?: string;
      /** "number", "none", or anything else for a bullet. */
      Format?: string;
      Point?: string[];
      PointIndicator?: string;
    };

/** What advertises a course. */
export interface CourseDetail {
  Title?: string;
  SubTitle?: string;
  Highlight?: string;
  /** Address of a PDF. */
  ClassBooklet?: string;
  Content?: string;
  ContentPoint?: CoursePoint[];
  ClassFeaturesPoint?: CoursePoint[];
  ClassDesignPoint?: CoursePoint[];
  ClassSpecialSection?: { Title?: string; Content?: CoursePoint[] };
  SOneImage?: CoursePicture[];
  STwoImage?: CoursePicture[];
  ClassLocation?: string;
}

/** An extra that can be bought with the course. */
export type CourseAddOn = Omit<CourseAddOnEntry, 'Status'>;

export interface CourseTutorComment
  extends Partial<
    Pick<StudentCommentRecord, 'Nickname' | 'Level' | 'Subject' | 'Rank' | 'Rating' | 'Message'>
  > {
  Sex?: string;
}

export interface RecentCourseBuyer {
  Nickname?: string;
  CreateTime: number;
}

/** A recorded lesson: a file at `url`, or with the type "vimeo" a video of the hosted player. */
export interface ReplayEntry {
  url?: string;
  type?: string;
  vid?: string;
  hash?: string;
}

/** How a course is attended. Only a student who has paid gets it. */
export interface Classroom {
  /** "ZOOM", "REPLAY" or "PHYSICAL". */
  Type?: string;
  ZOOM_ROOM_ID?: string;
  ZOOM_ROOM_PWD?: string;
  ZOOM_ROOM_URL?: string;
  Replay?: ReplayEntry[];
}

/** The codes of the courses in each block of the courses' home. */
export interface LiveHomeConfig {
  New?: string[];
  Hot?: string[];
  Free?: string[];
}

export interface CourseMaterial {
  /** Counts from 1. */
  Lesson: number | string;
  Title: string;
  ImageURL?: string;
  URL: string;
}

export interface CourseTutorProfile {
  Nickname?: string;
  Sex?: string;
  Icon?: string;
  IntroPoint?: string[];
  IntroImage?: CoursePicture & { url_arrow?: string };
  video_ref?: string;
  /** Used instead of `video_ref` if both exist. */
  VideoDetail?: { url: string; thumbnail?: string };
  ImageList?: string[];
  SOneImage?: CoursePicture[];
  Comment?: CourseTutorComment[];
}

/** A course. A reply contains `Code` and the fields in the request's `dataField`. */
export interface CourseRecord {
  Code: string;
  TID?: number;
  Type?: number;
  Subject?: string[];
  Level?: string | string[];
  /** For the whole course; 0 is free. */
  Price?: number;
  PreviousPrice?: number;
  /** Above 0 if the student has paid for another course before. */
  isOldStudent?: number;
  DiscountOldStudent?: number;
  DiscountEarlyBird?: number;
  EarlyBirdDeadline?: number;
  RegisterDeadline?: number;
  PaymentDeadline?: number;
  CourseStartTime?: number;
  CourseEndTime?: number;
  /** Of one lesson, in milliseconds. */
  CourseDuration?: number;
  CourseLessonDate?: number[];
  /** The number of lessons. */
  Lesson?: number;
  ApplyNumber?: number;
  RemainQuota?: number;
  CreateTime?: number;
  /** Students register for one of the courses that `CourseOption` names. */
  isMasterCourse?: boolean;
  CourseOption?: string[];
  NextCourse?: string;
  TutorDetail?: CourseTutorProfile;
  CourseDetail?: CourseDetail;
  isRegistered?: boolean;
  /** The caller's own registration, if any, as the only element. */
  StudentInfo?: CourseRegistration[];
  /** Codes of the extras on offer. */
  AdditionItem?: string[];
  isRequiredField?: boolean;
  RequiredFieldDesp?: string;
  /** True if printed notes are sent to a pickup point of the courier. */
  isSFAddress?: boolean;
  isEnableReferral?: boolean;
  Material?: CourseMaterial[];
  Classroom?: Classroom;
  ViewCount?: number;
  VideoType?: string;
  VideoID?: string;
  VideoHash?: string;
  AudioURL?: string;
}
