/*
 * Translates the search filter in two directions: into the fields of a request to the server, and
 * into the parameters of a profile opened from the results. Both treat an unset choice as
 * undefined instead of sending an empty value.
 */
import type { SearchCaseParams, TutorInfoParams } from '@/managers/routeParams/tutorsearch';
import type { TutorField } from '@/net/records';
import type { TutorSearch } from '@/net/requests/tutor';
import { unlessEmpty } from '@/tools/lists';
import { getProfileType } from '@/tools/subjects';
import { type SearchFilter, taughtLevel } from '../filter/searchFilter';
import { readLevel } from '../subjectKinds';

/** The fields that every list of tutors needs. */
export const LIST_FIELDS: readonly TutorField[] = [
  'ID',
  'University',
  'University_Other',
  'Major',
  'expected_salary',
  'subject_group',
  'Sex',
  'Expected_Teach_Subject',
  'Career',
  'LastUpdate',
  'Teach_exp',
  'UniversityLevel',
  'Education_level',
  'Tag',
  'Secondary_school',
  'TotalFavourite',
  'TotalSelected',
  'TotalMatched',
  'interestedValue',
  'openApplyDate',
  'TeachingVacancy',
];
/**
 * Search rows also show price and rating, which the plain lists do without.
 */
const ROW_FIELDS: readonly TutorField[] = [...LIST_FIELDS, 'PriceSetting', 'Rank', 'RankCount'];

/** The filter as fields of a request. Empty choices are left out. */
export const searchRequest = (filter: SearchFilter, { tutorType, IDList }: SearchCaseParams): TutorSearch => {
  const isPremiumTutor = tutorType === 1;
  // The filter holds a single instrument or language, so the same value fills both request fields.
  const skill = filter.otherValue ? [filter.otherValue] : undefined;
  // A price of 0 means no limit and adds no salary fields, whereas 300 asks for the range from 0
  // to 300. 'Both' likewise sends no sex.
  return {
    FieldID: isPremiumTutor ? [...ROW_FIELDS, 'PremiumTutor'] : ROW_FIELDS,
    TID: IDList,
    isPremiumTutor,
    Sex: filter.sex === 'Both' ? undefined : filter.sex,
    studentLevel: unlessEmpty(taughtLevel(filter, isPremiumTutor)),
    ...(filter.price > 0 && { expected_salary_start: 0, expected_salary_end: filter.price }),
    Expected_teach_area: unlessEmpty(filter.location),
    Expected_Teach_Subject: unlessEmpty(filter.subject),
    Expected_Teach_Instrument: skill,
    Expected_Teach_Language: skill,
    University: unlessEmpty(filter.school),
    keywords: filter.keywords,
    examType: filter.examType || undefined,
    isOpenApply: filter.isOpenApply,
    Teach_exp: filter.experience,
    Career: filter.Career,
    TeachingVacancy: filter.TeachingVacancy || undefined,
    Extra: unlessEmpty(filter.extraOptions),
    TimeSlot: filter.timeSlot,
  };
};

/** The parameters that a tutor's profile gets from the search. */
export const profileParams = (filter: SearchFilter, isPremium: boolean): TutorInfoParams => {
  // The level is passed through `readLevel`, not copied from the filter as it stands.
  const shared = {
    caseType: 1,
    shopping: true,
    subject: unlessEmpty(filter.subject),
    examType: filter.examType,
    level: readLevel(filter.level),
  };
  // Premium profiles leave here without `showRecommend`, so `useProfile` loads no similar tutors
  // for them.
  if (isPremium) return { ...shared, from: 'Premium', profileType: 'exam' };
  const profileType = getProfileType(filter.subject);
  // Only the first area goes along: 'mong_kok' and 'sha_tin' become just 'mong_kok'. An exam
  // profile drops `otherValue`, which only music and language lessons use.
  return {
    ...shared,
    from: 'Normal',
    profileType,
    showRecommend: true,
    musicMode: profileType === 'music',
    languageMode: profileType === 'language',
    address: filter.location.slice(0, 1),
    otherValue: profileType === 'exam' ? undefined : filter.otherValue,
  };
};
