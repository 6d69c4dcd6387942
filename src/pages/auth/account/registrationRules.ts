import type { Sex } from '@/components/sheets/ModalSexSelector';
import type { TranslationKey } from '@/i18n/Translations';
import { validateEmail } from '@/tools/emailPattern';
import { checkingTutorName } from '@/tools/nickname';

export interface RegistrationDetails {
  sex: Sex;
  name: string;
  whatsappPhoneno: string;
  email: string;
  password: string;
  confirmPassword: string;
  couponCode: string;
}

/** The fields that the form checks. A coupon is checked by the server. */
type CheckedField = Exclude<keyof RegistrationDetails, 'couponCode'>;

/** The red message beside each field that has one. */
export type RegistrationMessages = Partial<Record<CheckedField, TranslationKey>>;

export const emptyDetails: RegistrationDetails = {
  sex: '',
  name: '',
  whatsappPhoneno: '',
  email: '',
  password: '',
  confirmPassword: '',
  couponCode: '',
};

const SHORTEST_PASSWORD = 8;
const LONGEST_PASSWORD = 20;

const TUTOR_FIELDS: CheckedField[] = ['sex', 'name', 'whatsappPhoneno'];
const ACCOUNT_FIELDS: CheckedField[] = ['email', 'password', 'confirmPassword'];

const EMPTY: Record<CheckedField, TranslationKey> = {
  sex: 'TutorSexPage.selectgender',
  name: 'TutorSexPage.inputnickname',
  whatsappPhoneno: 'RegistrationDetailPage.whatsappPhoneno',
  email: 'RegistrationEmailPage.inputEmail',
  password: 'RegistrationDetailPage.inputPw',
  confirmPassword: 'RegistrationDetailPage.reinputpw',
};

const passwordError = (password: string): TranslationKey | undefined => {
  if (password.length < SHORTEST_PASSWORD || password.length > LONGEST_PASSWORD)
    return 'RegistrationDetailPage.err1';
  return /[0-9]/.test(password) && /[a-z]/i.test(password) ? undefined : 'RegistrationDetailPage.err2';
};

/** What is wrong with a field that holds something. */
const malformed = (field: CheckedField, details: RegistrationDetails): TranslationKey | undefined => {
  switch (field) {
    case 'name':
      if (!details.name.trim()) return EMPTY.name;
      return checkingTutorName(details.name) ? undefined : 'RegistrationDetailPage.tutorNameErr';
    case 'email':
      return validateEmail(details.email) ? undefined : 'RegistrationEmailPage.emailincorrect';
    case 'password':
      return passwordError(details.password);
    case 'confirmPassword':
      return details.confirmPassword === details.password ? undefined : 'RegistrationDetailPage.notmatch';
    default:
      return undefined;
  }
};

/** A field with a wrong value gets its message at once, an empty one only with `namesEmptyFields`. */
export const registrationMessages = (
  details: RegistrationDetails,
  isTutor: boolean,
  namesEmptyFields: boolean,
): RegistrationMessages =>
  Object.fromEntries(
    [...(isTutor ? TUTOR_FIELDS : []), ...ACCOUNT_FIELDS].flatMap((field) => {
      const message = details[field] ? malformed(field, details) : namesEmptyFields && EMPTY[field];
      return message ? [[field, message]] : [];
    }),
  );

/** True when no field of the form would get a message. */
export const isComplete = (details: RegistrationDetails, isTutor: boolean): boolean =>
  Object.keys(registrationMessages(details, isTutor, true)).length === 0;
