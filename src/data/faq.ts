/*
 * Builds the list of help questions for tutors, students and card binding. The constants hold only
 * text keys, grouped by type and help section; `FAQ` picks the groups for the platform and looks
 * the texts up on each call. The order of groups and rows is the order of the result, and the key
 * types let the compiler refuse a row whose texts don't exist.
 */
import { setting } from '@/config/settings';
import { t } from '@/i18n/Translations';
import type * as Sections from '@/i18n/zh_hk';

export interface FAQEntry {
  type: 'Tutor' | 'Student' | 'BindCard';
  name: string;
  /**
   * The section of the help pages that lists the entry. An entry without a part isn't listed; other pages show it by
   * its name.
   */
  part?: 'service' | 'account' | 'course' | 'premiumTutor';
  question: string;
  answer: string;
}

type Texts = typeof Sections.FAQ;
/**
 * The texts under `old` are reached by a dotted key, such as `old.feeWhen`.
 */
type Key = Exclude<keyof Texts, 'old'> | `old.${keyof Texts['old']}`;
/**
 * Keeps a key only if the same key with "ans" exists too; the others become `never` and drop out
 * of the union. So 'reg' can stand alone because `regans` exists.
 */
type Regular = { [Name in Key]: `${Name}ans` extends Key ? Name : never }[Key];

/** A question: its name alone if its texts have the keys `name` and `name` + "ans", else its name and both keys. */
type Question = Regular | readonly [name: string, question: Key, answer: Key];
type Group = readonly [type: FAQEntry['type'], part: FAQEntry['part'], questions: readonly Question[]];

/**
 * The service rows are split around account rows. Within one section the order still holds:
 * `cancel` comes before `noReply`.
 */
const TUTOR_BASICS: readonly Group[] = [
  ['Tutor', 'account', [['SMS', 'sms', 'smsans'], 'reg']],
  ['Tutor', 'service', ['cancel']],
  ['Tutor', 'account', ['forgetPW', 'forgetEmail', 'privacy']],
  ['Tutor', 'service', ['noReply', 'info', 'firstMeeting', 'chance', 'tel', 'rank']],
];

/**
 * Names match those for tutors while the texts may differ: `SMS` has another answer here, and
 * `reg` another question with the same answer.
 */
const STUDENT_ACCOUNT: Group = [
  'Student',
  'account',
  [['SMS', 'sms', 'smsans2'], ['reg', 'reg2', 'regans'], 'forgetPW', 'forgetEmail'],
];

const ABOUT_TUTORS: readonly Question[] = [
  'phoneNo',
  'contact',
  ['rankStandard', 'rankS', 'rankSans'],
  ['noReply', 'noReplyS', 'noReplySans'],
  'quality',
  ['rank', 'rankSs', 'rankSsans'],
];

const WITH_TOP_UP: readonly Question[] = ['depositWhy', 'depositNumber', 'withdrawal'];
/**
 * Keeps the name `depositWhy` with other texts, so a lookup by name works with or without top-up.
 */
const WITHOUT_TOP_UP: readonly Question[] = [
  ['depositWhy', 'depositWhy_withoutTopUP', 'depositWhyans_withoutTopUP'],
];

/**
 * The deposit rows go between `feeHow` and `depositHowMuch`, in the order given.
 */
const newList = (deposit: readonly Question[]): readonly Group[] => [
  [
    'Tutor',
    'service',
    ['chargeHow', 'feeHow', ...deposit, ['depositHowMuch', 'depositHowMuch', 'depositHowMuchAns']],
  ],
  ...TUTOR_BASICS,
  [
    'Tutor',
    undefined,
    [
      ['bindCardWhy', 'bindCardWhy2', 'bindCardWhy2ans'],
      ['feeWhen', 'feeWhenC', 'feeWhenCans'],
    ],
  ],
  ['Tutor', 'course', ['salaryHow', 'courseCharge', 'courseFeeDirect', 'courseChance', 'courseContactGet']],
  STUDENT_ACCOUNT,
  [
    'Student',
    'service',
    ['fee', ['feeHow', 'feeHowS', 'feeHowSans'], ['notSuitable', 'notSuit', 'notSuitans']],
  ],
  ['Student', 'service', [...ABOUT_TUTORS, 'updateTutorialDetail', 'cancelLessonHow', 'useCoupon']],
  ['Student', 'course', ['courseFeeFree', 'courseConfirmTime', 'scholarship', 'courseFeeHow']],
  ['Student', 'course', ['courseFeeTutor', 'courseCancel', 'courseContact']],
  [
    'BindCard',
    undefined,
    [
      ['bindCardWhy', 'bindcardWhy', 'bindcardWhyans'],
      ['feeWhen', 'feeWhenB', 'feeWhenBans'],
    ],
  ],
  ['Student', 'premiumTutor', ['premiumTutorTrialLesson', 'premiumTutorRefund', 'premiumTutorTutorialMode']],
];

/**
 * Pairs a current question with an old answer, for both tutors and card binding.
 */
const OLD_FEE_WHEN: Question = ['feeWhen', 'feeWhenC', 'old.feeWhen'];

const OLD_LIST: readonly Group[] = [
  [
    'Tutor',
    'service',
    [OLD_FEE_WHEN, 'depositWhy', ['depositNumber', 'depositNumber', 'old.depositNumber'], 'withdrawal'],
  ],
  ...TUTOR_BASICS,
  STUDENT_ACCOUNT,
  [
    'Student',
    'service',
    ['fee', ['feeHow', 'feeHowS', 'old.studentTuition'], ['notSuitable', 'notSuit', 'old.notSuitable']],
  ],
  ['Student', 'service', ABOUT_TUTORS],
  ['BindCard', undefined, [['bindCardWhy', 'bindcardWhy', 'depositWhyans'], OLD_FEE_WHEN]],
];

const textsOf = (row: Question) => {
  // A bare 'reg' becomes the name 'reg' with the keys `FAQ.reg` and `FAQ.regans`. `as const` keeps
  // these as literal keys instead of plain strings.
  const [name, question, answer] = typeof row === 'string' ? ([row, row, `${row}ans`] as const) : row;
  return { name, question: t(`FAQ.${question}`), answer: t(`FAQ.${answer}`, { email: setting('CS_EMAIL') }) };
};

/** All help questions with their answers, in the order in which they are shown. */
export const FAQ = (platform: { isNewPriceMode: boolean; isShowTopUp: boolean }): FAQEntry[] => {
  // The top-up flag matters only with new prices; the old list is the same either way.
  const groups = platform.isNewPriceMode
    ? newList(platform.isShowTopUp ? WITH_TOP_UP : WITHOUT_TOP_UP)
    : OLD_LIST;
  return groups.flatMap(([type, part, rows]) => rows.map((row) => ({ type, part, ...textsOf(row) })));
};
