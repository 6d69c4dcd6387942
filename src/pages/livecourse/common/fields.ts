/*
 * Defines which fields the course pages ask the server for. Shared groups of names are joined into
 * one string per request and split into a list when a page calls its entry in FIELDS. Entries are
 * functions because the login is checked at that call: a list built when the module loads would
 * miss a later login or logout.
 */
import { AppStatusManager } from '@/session/AppStatusManager';

/**
 * Names must be separated by exactly one space; a double space would put an empty name in the
 * list.
 */
const names = (list: string) => list.split(' ');

/** Makes a list of fields. The second part is about the student, so a guest doesn't ask for it. */
const fields =
  (ofAll: string, ofStudent = '') =>
  () =>
    ofStudent && AppStatusManager.isUserLogin() ? [...names(ofAll), ...names(ofStudent)] : names(ofAll);

/**
 * The price texts and the checks for open registration read these. A field left out of a request
 * is simply undefined and mostly counts as 0, so a gap shows up as a wrong price or a closed
 * course, not as an error.
 */
const FACTS =
  'ApplyNumber PreviousPrice Price RegisterDeadline RemainQuota CourseStartTime CourseEndTime CourseDuration Lesson';
const CONTENT = 'TutorDetail CourseDetail CourseLessonDate isMasterCourse CourseOption';
/**
 * isOldStudent and DiscountOldStudent belong together: with the first alone, an old student with
 * 50 off a price of 300 would see 300 instead of 250.
 */
const OWN = 'isRegistered isOldStudent DiscountOldStudent StudentInfo';
/**
 * Adds what the amount due and the payment deadline are worked out from.
 */
const PAYING = `${OWN} PaymentDeadline EarlyBirdDeadline DiscountEarlyBird isEnableReferral`;
const REMARK = 'isRequiredField RequiredFieldDesp';
const OPTION = 'Type Level ApplyNumber CourseStartTime RegisterDeadline RemainQuota CourseDuration';
/**
 * Dotted names ask for single parts of TutorDetail, where CONTENT asks for the whole.
 */
const TUTOR = 'TutorDetail.Sex TutorDetail.Nickname TutorDetail.Icon';
/**
 * The fields of a card come in two halves because the list puts Type between them and the cart
 * puts isEnableReferral there.
 */
const CARD_START = 'CreateTime Subject ApplyNumber PreviousPrice Price RegisterDeadline RemainQuota Lesson';
const CARD_END = `${TUTOR} CourseDetail isPhysicalNotes CourseLessonDate TID CourseStartTime CourseDuration DiscountEarlyBird EarlyBirdDeadline isMasterCourse CourseOption`;
/**
 * Enough for a card that shows a title and a price and opens the course. NextCourseCard also reads
 * isRegistered, which its entry asks for in the first part, so guests request it as well.
 */
const OFFER = 'CourseDetail Price PreviousPrice Lesson Code';

/** The `dataField` of each page's requests. */
export const FIELDS = {
  detail: fields(`${FACTS} ${CONTENT} TID Code Subject Type`, `${PAYING} ${REMARK} isSFAddress`),
  detailOptions: fields(`${OPTION} CourseLessonDate NextCourse Subject`),
  classic: fields(`${FACTS} ${CONTENT}`, `${PAYING} ${REMARK}`),
  classicOptions: fields(OPTION),
  related: fields(`${OFFER} RegisterDeadline Type`),
  ofTutor: fields(
    'CourseDetail Price PreviousPrice Type Lesson Code RegisterDeadline CourseStartTime CourseLessonDate',
  ),
  next: fields(`${OFFER} CourseLessonDate RegisterDeadline isRegistered`),
  order: fields(
    `${FACTS} Type ${CONTENT} AdditionItem Subject NextCourse`,
    `${PAYING} ${REMARK} isSFAddress`,
  ),
  applied: fields(
    `${FACTS} Code isEnableReferral CreateTime TutorDetail.Nickname CourseDetail.Title CourseDetail.ClassLocation CourseDetail.SOneImage DiscountEarlyBird EarlyBirdDeadline Type NextCourse TID`,
    `${OWN} PaymentDeadline CourseLessonDate CourseOption`,
  ),
  material: fields('CourseStartTime CourseDuration Lesson Material CourseLessonDate'),
  list: fields(`${CARD_START} Type ${CARD_END}`, OWN),
  cart: fields(`${CARD_START} isEnableReferral ${CARD_END} PaymentDeadline`, OWN),
  home: fields(
    `Code CreateTime Subject PreviousPrice Price RegisterDeadline Lesson ${TUTOR} CourseDetail CourseStartTime CourseDuration isMasterCourse Type ApplyNumber`,
    'isRegistered',
  ),
  homeTrials: fields(`Code Subject ${TUTOR} CourseDetail.Title ViewCount`),
  trial: fields('Code Subject TID Material CourseDetail ViewCount VideoType VideoID VideoHash AudioURL'),
  tutor: fields('Nickname Sex Icon Comment IntroImage video_ref VideoDetail ImageList SOneImage'),
};
