import type { Sex } from '@/components/sheets/ModalSexSelector';
import type { TranslationKey } from '@/i18n/Translations';
import type { StudentProfile } from '@/net/records';

/** What a new student fills in. */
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

/** The fields that can't be left out, with what is said of one that is. */
const errors = {
  sex: 'StudentSexPage.selectsex',
  name: 'StudentSexPage.inputnick',
  role: 'StudentSexPage.selectID',
  years: 'StudentSexPage.selectyear',
  location: 'StudentSexPage.selectLocation',
  mode1: 'StudentSexPage.selectMode1',
} as const satisfies Partial<Record<keyof StudentForm, TranslationKey>>;

type RequiredField = keyof typeof errors;

/** The tutorial mode 0 is a choice like any other; a name of blanks is none. */
const isEmpty = (value: StudentForm[RequiredField]): boolean => {
  if (typeof value === 'string') return value.trim() === '';
  return value === undefined || (typeof value !== 'number' && value.length === 0);
};

/** The errors of the fields that hold nothing yet. */
export const missingFields = (form: StudentForm): Partial<Record<RequiredField, TranslationKey>> =>
  Object.fromEntries(Object.entries(errors).filter(([field]) => isEmpty(form[field as RequiredField])));

export const profileOf = ({ role, location, mode1, years = '', sex }: StudentForm): StudentProfile => ({
  Role: role,
  Location: [...location],
  TutorialMode1: mode1,
  Year: [years],
  Sex: sex,
});
