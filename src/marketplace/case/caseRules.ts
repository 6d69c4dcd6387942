import { CaseType, LessonMode, LessonPlace } from '@/data/caseKinds';
import { LESSONS_IN_BLOCK } from '@/data/fees';
import { type CaseFacts, CaseStatus } from '@/net/records';

/** Lists ask for some of a case's fields only, and a draft has none of the server's yet. */
export type SomeCase = Partial<CaseFacts>;

export const caseTypeOf = (record: SomeCase): CaseType => record.CaseType ?? CaseType.ordinary;

const isOneOf =
  (...types: CaseType[]) =>
  (record: SomeCase): boolean =>
    types.includes(caseTypeOf(record));

/** Lessons come in terms, which are signed for and renewed. */
export const isShortTermCourse = isOneOf(CaseType.shortTermCourse);

export const isQuickMatch = isOneOf(CaseType.quickMatch);

/** Customer service does the matching, in a chatroom without a composer. */
export const isManualCase = isOneOf(CaseType.manual);

/** The platform's fee comes from the table of charges by level. */
export const isFixedCharge = isOneOf(CaseType.olderFixedCharge, CaseType.fixedCharge);

/** The first two lessons are paid through the platform, which takes its fee out of them a while later. */
export const prepaysTwoLessons = isOneOf(
  CaseType.olderFixedCharge,
  CaseType.quickMatch,
  CaseType.fixedCharge,
  CaseType.manual,
);

/** An accepted proposal waits for the student's payment; the other types are matched at once. */
export const paysFirst = (record: SomeCase): boolean =>
  isShortTermCourse(record) || prepaysTwoLessons(record);

export const isGroupCase = (record: SomeCase): boolean => record.TutorialMode2 === LessonMode.group;

export const isOnlineCase = (record: SomeCase): boolean => record.TutorialMode1 === LessonPlace.online;

type WithStatus = Pick<CaseFacts, 'Status'>;

export const isBeingArranged = ({ Status }: WithStatus): boolean => Status < CaseStatus.matched;

export const isMatched = ({ Status }: WithStatus): boolean => Status === CaseStatus.matched;

/** The two know each other: matched, or on the way to a further term of their course. */
export const isTeaching = (record: WithStatus & { isContinuedCase?: boolean }): boolean =>
  isMatched(record) || (isBeingArranged(record) && Boolean(record.isContinuedCase));

export const isClosed = ({ Status }: WithStatus): boolean => Status > CaseStatus.matched;

/** From its first lesson on, an ordinary case is between the two: the platform neither ends nor refunds it. */
export const isLeftToThem = (
  record: SomeCase & WithStatus & { FirstLessonTime?: number },
  time: number,
): boolean =>
  caseTypeOf(record) === CaseType.ordinary &&
  isMatched(record) &&
  Boolean(record.FirstLessonTime && record.FirstLessonTime < time);

/** Records hold a list of areas, a single one, or "" for none. */
export const firstArea = ({ Address }: { Address?: string[] | string | null }): string | undefined =>
  [Address].flat()[0] || undefined;

/** The lessons of one term. */
export const numOfClassOf = ({ NumOfClass }: { NumOfClass?: number | null }): number =>
  NumOfClass || LESSONS_IN_BLOCK;

export const QUICK_MATCH_LESSONS = 2;

/** The hours that one `Price` pays for. Records hold them as a number, as its text, or not at all. */
const salaryBase = ({ SalaryBase }: SomeCase): number => Number(SalaryBase) || 1;

/** False when the price is for 45 minutes. */
export const isHourly = (record: SomeCase): boolean => salaryBase(record) === 1;

/** The length of one lesson in hours, whatever unit `HourPerLesson` counts. */
export const lessonHours = (record: SomeCase): number => (record.HourPerLesson ?? 0) * salaryBase(record);

/** The least that a student offers: the lower end of a flexible fee. */
export const lowestFee = ({ ChargeMode, PriceRange, Price }: SomeCase): number | undefined =>
  (ChargeMode === 'flexible' && PriceRange?.[0]) || Price;

/** A chatroom has one fee, whatever range its case was posted with. */
export const withOneFee = <Room extends SomeCase>(room: Room): Room => ({ ...room, ChargeMode: 'fixed' });
