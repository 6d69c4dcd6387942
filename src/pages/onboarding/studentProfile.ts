import type { Sex } from '@/components/sheets/ModalSexSelector';
import type { TranslationKey } from '@/i18n/Translations';
import type { StudentProfile } from '@/net/records';

/** The answers of a new student. */
export interface StudentForm {
  sex: Sex;
  name: string;
  role: string;
  examType: 'normal' | 'international';
  /** One level of the chosen exam type. */
  years?: string;
  location: readonly string[];
  mode1?: number;
}

export const emptyForm: StudentForm = { sex: '', name: '', role: '', examType: 'normal', location: [] };

/** The fields that are required, each with its error text. */
const errors = {
  sex: 'StudentSexPage.selectsex',
  name: 'StudentSexPage.inputnick',
  role: 'StudentSexPage.selectID',
  years: 'StudentSexPage.selectyear',
  location: 'StudentSexPage.selectLocation',
  mode1: 'StudentSexPage.selectMode1',
} as const satisfies Partial<Record<keyof StudentForm, TranslationKey>>;

type RequiredField = keyof typeof errors;

/** The tutorial mode 0 counts as an answer, a name of blanks doesn't. */
const isEmpty = (value: StudentForm[RequiredField]): boolean => {
  if (typeof value === 'string') return value.trim() === '';
  return value === undefined || (typeof value !== 'number' && value.length === 0);
};

/** The error texts of the fields that are still empty. */
export const missingFields = (form: StudentForm): Partial<Record<RequiredField, TranslationKey>> =>
  Object.fromEntries(Object.entries(errors).filter(([field]) => isEmpty(form[field as RequiredField])));

export const profileOf = ({ role, location, mode1, years = '', sex }: StudentForm): StudentProfile => ({
  Role: role,
  Location: [...location],
  TutorialMode1: mode1,
  Year: [years],
  Sex: sex,
});
