import { isShortTermCourse, isTeaching } from '@/marketplace/case/caseRules';
import { hideContactDetails } from '@/marketplace/case/chat/lastMessage';
import type { ChatMessage, SystemMessageType } from '@/net/records';
import {
  hideEmail,
  hidePhoneNumber,
  isContainChineseNumber,
  isContainEmail,
  isContainFiveNumber,
  isContainGoogleDoc,
  isContainPhoneNumber,
} from '@/tools/contactGuards';
import { hideString } from '@/tools/texts';
import type { RoomTextKey } from '../roomText';
import type { Match } from './roomState';

type Guarded = Pick<Match, 'caseDetail' | 'afterFirstLesson'>;

const FEE_WORDS = ['平台費', '平台收費', '中介', '佣金'];
const COURSE_FEE_WORDS = [...FEE_WORDS, '一般補習', '一般私補', '分成'];

/** Why a text can't be sent, whether matched or not. */
export const forbiddenIn = (
  text: string,
  { caseDetail }: Guarded,
  isTutor: boolean,
): RoomTextKey | undefined => {
  if (isContainGoogleDoc(text)) return 'sendMsgFailedReason3';
  const isCourse = isShortTermCourse(caseDetail);
  if (!isTutor || !(isCourse ? COURSE_FEE_WORDS : FEE_WORDS).some((word) => text.includes(word)))
    return undefined;
  return isCourse ? 'sendMsgFailedReason2' : 'sendMsgFailedReason1';
};

/** True when sending the text blocks its sender's account. The text goes out all the same. */
export const blocksAccount = (text: string, match: Guarded, isTutor: boolean): boolean =>
  isTutor && !match.afterFirstLesson && !isTeaching(match.caseDetail) && isContainFiveNumber(text);

/** The warning that follows a text with what looks like contact details. */
export const warningFor = (text: string, match: Guarded, isTutor: boolean): SystemMessageType | undefined => {
  if (match.afterFirstLesson) return undefined;
  const side = isTutor ? 'Tutor' : 'Student';
  if (isContainEmail(text)) return `${side}EmailWarning`;
  if (isContainChineseNumber(text, true)) return `${side}ChineseCharPhoneNumberWarning`;
  return isContainPhoneNumber(text, true) ? `${side}PhoneWarning` : undefined;
};

/** Numbers such as 9123 4567, of which the pattern of a whole phone number misses many. Account numbers are longer. */
const EIGHT_DIGITS = /(?<![0-9])(?:852)?[2-9][0-9]{3}[ -]?[0-9]{4}(?![0-9])/g;

const hideWholeNumbers = (text: string): string =>
  hidePhoneNumber(
    text.replace(EIGHT_DIGITS, (number) => hideString(number.slice(0, -3), 0) + number.slice(-3)),
  );

/** An "@" before a Chinese character names a place, as in 3點@沙田第一城. */
const LINE_WITH_ADDRESS = /^.*@(?! ?\p{Script=Han}).*$/gmu;

/** What to show of a text that has just arrived. Matched or not, phone numbers wait for the first lesson. */
export const liveText = (
  { Message, LastUpdate = 0 }: ChatMessage,
  { caseDetail }: Pick<Match, 'caseDetail'>,
): string | undefined => {
  if (typeof Message !== 'string') return undefined;
  if (!isTeaching(caseDetail)) return hideContactDetails(Message);
  const { FirstLessonTime, isContinuedCase } = caseDetail;
  const hasBegun = isContinuedCase || (FirstLessonTime && LastUpdate > FirstLessonTime);
  return hasBegun ? Message : hideWholeNumbers(Message).replace(LINE_WITH_ADDRESS, hideEmail);
};
