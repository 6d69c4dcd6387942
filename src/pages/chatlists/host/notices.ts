/*
 * Holds the texts, event names and storage keys by which the chatroom notices of tutors and
 * students differ. Code such as the opinion prompt takes one of these objects and reads everything
 * from it, so it needs no branch on the role. The manual tutor room is a variation of the tutor's
 * object, not a third full set.
 */
import type { TranslationKey } from '@/i18n/Translations';

/**
 * The first five are for the opening question and the report to customer service, which share
 * title, yes and no. The last four are for the rating dialog.
 */
type OpinionText = 'title' | 'question' | 'report' | 'yes' | 'no' | 'rateTitle' | 'rate' | 'later' | 'now';

/** How a chatroom's notices differ between students and tutors. `keys` names what is remembered of them. */
export interface SideNotices {
  /**
   * These are names in storage: renaming one forgets what users have already dismissed. `rating`
   * and `ratingDelay` belong together, the first muting the prompt and the second telling since
   * when.
   */
  keys: { rules: string; matchFlow: string; rating: string; ratingDelay: string };
  /** The remote switch that shows the pictured guide in place of the steps in words. */
  illustration: 'show_chatroom_illustration' | 'show_chatroom_illustration_tutor';
  rulesTitle: TranslationKey;
  matchFlowTitle: TranslationKey;
  matchFlowWord: TranslationKey;
  /** The names of the opinion prompt's events begin with this. */
  event: string;
  /** The event of putting the rating off. */
  delayEvent: string;
  /**
   * A Record asks for every text, so a side that lacks one does not compile.
   */
  opinion: Record<OpinionText, TranslationKey>;
}

export interface TutorNotices extends SideNotices {
  vacancyEvent: string;
}

const TUTOR = 'Tab3_Tutor.TutorChatroomPage';
const STUDENT = 'Tab3_Student.StudentChatRoomPage';

/**
 * The opinion prompt adds its endings to `event`: a "yes" is logged as
 * C_Tutor_Chatroom_ReviewGood.
 */
export const TUTOR_NOTICES: TutorNotices = {
  keys: {
    rules: 'NEVER_SHOW_FIRST_TIME_TUTOR_REMINDER_V2',
    matchFlow: 'NEVER_SHOW_TUTOR_MATCH_SHORT_REMINDER',
    rating: 'NEVER_SHOW_RATING_TUTOR_REMINDER',
    ratingDelay: 'TUTOR_RATING_DELAY_DATE',
  },
  illustration: 'show_chatroom_illustration_tutor',
  rulesTitle: `${TUTOR}.threerulestutor`,
  matchFlowTitle: `${TUTOR}.tutormatchflow`,
  matchFlowWord: 'General.confirm',
  event: 'C_Tutor_Chatroom_Review',
  delayEvent: 'C_Tutor_Chatroom_ReviewGood_Delay',
  vacancyEvent: 'C_Tutor_ChatRoom_Application_Open',
  opinion: {
    title: `${TUTOR}.comment`,
    question: `${TUTOR}.liketevrin`,
    report: `${TUTOR}.telltevrin`,
    yes: `${TUTOR}.yes`,
    no: `${TUTOR}.no`,
    rateTitle: `${TUTOR}.rating`,
    rate: `${TUTOR}.rateforus`,
    later: `${TUTOR}.ratelater`,
    now: `${TUTOR}.ratenow`,
  },
};

/**
 * The spread must come first, or it would overwrite the two names below. Keys and texts stay
 * shared, so a notice dismissed in one kind of tutor room counts as dismissed in the other.
 */
export const MANUAL_TUTOR_NOTICES: TutorNotices = {
  ...TUTOR_NOTICES,
  event: 'CT_ChatroomManual_Review',
  vacancyEvent: 'CT_ChatRoomManual_Application_Open',
};

/**
 * The keys differ from the tutor's, so on a device used in both roles each side is remembered
 * separately.
 */
export const STUDENT_NOTICES: SideNotices = {
  keys: {
    rules: 'NEVER_SHOW_FIRST_TIME_STUDENT_REMINDER_V2',
    matchFlow: 'NEVER_SHOW_STUDENT_MATCH_SHORT_REMINDER',
    rating: 'NEVER_SHOW_RATING_STUDENT_REMINDER',
    ratingDelay: 'STUDENT_RATING_DELAY_DATE',
  },
  illustration: 'show_chatroom_illustration',
  rulesTitle: `${STUDENT}.studentrule`,
  matchFlowTitle: `${STUDENT}.matchFlow`,
  matchFlowWord: 'General.confirm2',
  event: 'C_Student_Chatroom_Review',
  delayEvent: 'C_Student_Chatroom_ReviewGood_Delay',
  opinion: {
    title: `${STUDENT}.opinion`,
    question: `${STUDENT}.likeservice`,
    report: `${STUDENT}.reflect`,
    yes: 'General.yes',
    no: 'General.no',
    rateTitle: `${STUDENT}.rate`,
    rate: `${STUDENT}.canrateus`,
    later: `${STUDENT}.ratelater`,
    now: `${STUDENT}.ratenow`,
  },
};
