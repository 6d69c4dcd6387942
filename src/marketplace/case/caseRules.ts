import { CaseType, LessonMode, LessonPlace } from '@/data/caseKinds';
import { LESSONS_IN_BLOCK } from '@/data/fees';
import { type CaseFacts, CaseStatus } from '@/net/records';

/** A case of which some fields may be missing: lists load only some, and a draft lacks those that the server adds. */
export type SomeCase = Partial<CaseFacts>;

export const caseTypeOf = (record: SomeCase): CaseType => record.CaseType ?? CaseType.ordinary;

const isOneOf =
  (...types: CaseType[]) =>
  (record: SomeCase): boolean =>
    types.includes(caseTypeOf(record));

/** True for short-term courses. Their lessons come in terms, each with its own agreement, and can be renewed. */
export const isShortTermCourse = isOneOf(CaseType.shortTermCourse);

/** True if the student booked a premium tutor, who gets a salary and pays no fee. */
export const isPremiumBooking = isOneOf(CaseType.premiumTutor);

export const isQuickMatch = isOneOf(CaseType.quickMatch);

/** True if customer service matches the case. Its chatroom has no field for messages. */
export const isManualCase = isOneOf(CaseType.manual);

/** True if the platform's fee comes from the table of charges by level. */
export const isFixedCharge = isOneOf(CaseType.olderFixedCharge, CaseType.fixedCharge);

/** True if the student pays for the first two lessons through the platform, which takes its fee out of that money. */
export const prepaysTwoLessons = isOneOf(
  CaseType.olderFixedCharge,
  CaseType.quickMatch,
  CaseType.fixedCharge,
  CaseType.manual,
);

/** True if an accepted proposal waits for the student's payment. Cases of other types are matched at once. */
export const paysFirst = (record: SomeCase): boolean =>
  isShortTermCourse(record) || prepaysTwoLessons(record);

/** True if the platform holds the money for lessons to come, and can give it back. Else the tutor gets it in person. */
export const isPaidOnPlatform = (record: SomeCase): boolean => paysFirst(record) || isPremiumBooking(record);

export const isGroupCase = (record: SomeCase): boolean => record.TutorialMode2 === LessonMode.group;

export const isOnlineCase = (record: SomeCase): boolean => record.TutorialMode1 === LessonPlace.online;

type WithStatus = Pick<CaseFacts, 'Status'>;

export const isBeingArranged = ({ Status }: WithStatus): boolean => Status < CaseStatus.matched;

export const isMatched = ({ Status }: WithStatus): boolean => Status === CaseStatus.matched;

/** True if student and tutor work together already: they are matched, or arrange a further term of their course. */
export const isTeaching = (record: WithStatus & { isContinuedCase?: boolean }): boolean =>
  isMatched(record) || (isBeingArranged(record) && Boolean(record.isContinuedCase));

export const isClosed = ({ Status }: WithStatus): boolean => Status > CaseStatus.matched;

/**
 * True for an ordinary case after its first lesson has begun. From then on student and tutor settle everything
 * themselves: the platform neither cancels nor refunds the case.
 */
export const isLeftToThem = (
  record: SomeCase & WithStatus & { FirstLessonTime?: number },
  time: number,
): boolean =>
  caseTypeOf(record) === CaseType.ordinary &&
  isMatched(record) &&
  Boolean(record.FirstLessonTime && record.FirstLessonTime < time);

/** The first area of a case. Records have a list, a single area, or "" for none. */
export const firstArea = ({ Address }: { Address?: string[] | string | null }): string | undefined =>
  [Address].flat()[0] || undefined;

/** The number of lessons in a term. */
export const numOfClassOf = ({ NumOfClass }: { NumOfClass?: number | null }): number =>
  NumOfClass || LESSONS_IN_BLOCK;

export const QUICK_MATCH_LESSONS = 2;

/** How many hours one `Price` pays for. Records have a number, a numeric text, or nothing. */
const salaryBase = ({ SalaryBase }: SomeCase): number => Number(SalaryBase) || 1;

/** True if the price is for an hour, false if it is for 45 minutes. */
export const isHourly = (record: SomeCase): boolean => salaryBase(record) === 1;

/** The length of a lesson in hours. `HourPerLesson` counts units of `SalaryBase` hours. */
export const lessonHours = (record: SomeCase): number => (record.HourPerLesson ?? 0) * salaryBase(record);

/** The lowest fee that a student offers: the lower end of a flexible fee, else the price. */
export const lowestFee = ({ ChargeMode, PriceRange, Price }: SomeCase): number | undefined =>
  (ChargeMode === 'flexible' && PriceRange?.[0]) || Price;

/**
 * A chatroom's case shows the range it was posted with, until the two have agreed, or have chosen another fee than its
 * lower end.
 */
export const withChosenFee = <Room extends SomeCase & WithStatus & { isContinuedCase?: boolean }>(
  room: Room,
): Room => {
  const isAgreed = room.Status >= CaseStatus.awaitingPayment || room.isContinuedCase;
  return room.Price && (isAgreed || room.Price !== room.PriceRange?.[0])
    ? { ...room, ChargeMode: 'fixed' }
    : room;
};
