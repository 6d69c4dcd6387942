import { LessonPlace } from '@/data/caseKinds';
import type { TranslationKey } from '@/i18n/Translations';
import { firstArea, isOnlineCase } from '@/marketplace/case/caseRules';
import type { CaseDraft } from '@/net/records';

/** The first answer that the case lacks. */
export const missingAnswer = (record: CaseDraft): TranslationKey | undefined => {
  if (!record.StudentSex) return 'Tab2_Student.ConfirmCase.noSex';
  if (!isOnlineCase(record) && (firstArea(record) ?? 'all') === 'all')
    return 'Tab2_Student.ConfirmCase.noArea';
  if (!(record.NumberLeson > 0)) return 'Tab2_Student.ConfirmCase.noLessons';
  // The wizard leaves these two empty when it is sent from one of its first pages.
  if (record.Subject.length === 0) return 'Tab2_Student.CreateCase.pleasewriteSub';
  return record.Level === '' ? 'Tab2_Student.CreateCase.pleasewriteGrade' : undefined;
};

/** Removes the student's address unless the tutor is to come there. */
export const withoutUnneededHome = (record: CaseDraft): CaseDraft =>
  record.TutorialMode1 === LessonPlace.studentHome
    ? record
    : { ...record, DetailAddress: '', AddressCoordinate: {} };

/** Keeps only the first area. The form may hold all areas of the student's profile, but shows only that one. */
export const withFirstArea = (record: CaseDraft): CaseDraft => ({
  ...record,
  Address: record.Address === '' ? '' : record.Address.slice(0, 1),
});
