import type { ServerRequest } from './envelope';
import type { requests } from './requests';

/** Leaves out `string` and `number`, which stand for any name. */
type Fixed<Name> = string extends Name ? never : number extends Name ? never : Name;

/** The names of the members of `Value`, however deep inside, that can be a `Kind`. */
type NamesOf<Kind, Value> = Value extends readonly (infer Item)[]
  ? NamesOf<Kind, Item>
  : Value extends object
    ? {
        [Name in keyof Value]-?:
          | (Extract<Value[Name], Kind> extends never ? never : Fixed<Name>)
          | NamesOf<Kind, Value[Name]>;
      }[keyof Value]
    : never;

type Requests = typeof requests;
type NamesInAnswers<Kind> = {
  [Request in keyof Requests]: ReturnType<Requests[Request]> extends ServerRequest<infer Answer>
    ? NamesOf<Kind, Answer>
    : never;
}[keyof Requests];

/** Members that are a list in each answer that has them. */
type ListName = Exclude<NamesInAnswers<readonly unknown[]>, NamesInAnswers<string>>;
/** The compiler names what is missing here, and what doesn't belong. */
const LIST_NAMES: Record<ListName, true> = {
  0: true,
  1: true,
  2: true,
  3: true,
  4: true,
  5: true,
  6: true,
  AdditionItem: true,
  AvailableTimeSlot: true,
  ClassDesignPoint: true,
  ClassFeaturesPoint: true,
  Comment: true,
  ContentPoint: true,
  Coupon: true,
  CourseLessonDate: true,
  CourseOption: true,
  Expected_teach_area: true,
  Expected_Teach_Subject: true,
  Free: true,
  Hot: true,
  IDs: true,
  ImageList: true,
  instrument: true,
  IntroPoint: true,
  language: true,
  lastMsg: true,
  LessonDateTime: true,
  LessonDateTimeRecord: true,
  LessonPriceGroup: true,
  LessonSchedule: true,
  LessonTime: true,
  Location: true,
  LoginMessage: true,
  LoginPopup: true,
  matched_case: true,
  Material: true,
  MessageDetail: true,
  New: true,
  OnHoldBalanceDetail: true,
  OnHoldScholarshipDetail: true,
  Point: true,
  PriceRange: true,
  Replay: true,
  SOneImage: true,
  StudentInfo: true,
  StudentLevel: true,
  STwoImage: true,
  Subject_chosen: true,
  Subjects: true,
  SystemMessage: true,
  Tag: true,
  Teach_student_level: true,
  TutorIDList: true,
  uploadLinks: true,
};

export const isListName = (name: string): boolean => Object.hasOwn(LIST_NAMES, name);
