/*
 * Translates between the labels of lessons and subject ids. One table is written by hand and its
 * inverse is derived from it when the module loads, so a new subject needs one entry only. The
 * language is read at each call and decides merely whether a title shows the label or the id.
 */
import { Translations } from '@/i18n/Translations';

/** Subject ids by the labels of their lessons. The labels are the same in every language. */
const lessonSubjects: Readonly<Record<string, string>> = {
  中文: 'chinese_overall',
  英文: 'english_overall',
  數學: 'math',
  通識: 'liberal_studies',
  '小學、初中全科': 'primary',
  功課: 'homework',
  地理: 'geography',
  中史: 'chinese_history',
  西史: 'history',
  經濟: 'economics',
  會計: 'account',
  商管: 'bafs',
  物理: 'physics',
  化學: 'chemistry',
  生物: 'biology',
  M1: 'm1',
  M2: 'm2',
  ICT: 'ict',
  DAT: 'dat',
  HMSC: 'hmsc',
  TL: 'tl',
  音樂: 'music',
  體育: 'sport',
  中國文學: 'chinese_literature',
  英語文學: 'english_literature',
  倫理與宗教: 'ethics_religious_studies',
  組合1: 'combined_sci_phychem',
  組合2: 'combined_sci_biochem',
  組合3: 'combined_sci_phybio',
  綜合科學: 'Integrated_Science',
  旅款: 'tourism_hospitality_studies',
  視覺: 'visual_arts',
  Art: 'art',
  'English Language': 'english',
  Psychology: 'psychology',
  Accounting: 'accounting',
  'B. Stud.': 'bussiness_studies',
  'Gen. Stud.': 'genernal_studies',
  'F. Math': 'further_math',
  'P. Math': 'pure_math',
  電腦應用: 'ca',
  其他: 'other',
};

/**
 * Ids must stay distinct: if two labels shared one, only the later label would be kept.
 */
const labelsById: Readonly<Record<string, string>> = Object.fromEntries(
  Object.entries(lessonSubjects).map(([label, id]) => [id, label]),
);

export const lessonSubjectData = {
  lessonSubjects,
  // An unknown label gives undefined.
  getLessonSubject: (label: string) => lessonSubjects[label],
  getLessonSubjects: () => lessonSubjects,
  getLessonSubjectsArray: () => Object.entries(lessonSubjects).map(([name, id]) => ({ id, name })),
  getLessonSubjectTitles: () => labelsById,
  /** The label with a space before it, as it follows another word. In English the id is shown. */
  getLessonSubjectTitle(id?: string | null): string | null {
    // Null, an empty id and an unknown id all end in null, so no lone space is returned. For
    // `math` the result is " math" in English and " 數學" otherwise.
    const label = id ? labelsById[id] : undefined;
    return label ? ` ${Translations.locale === 'en' ? id : label}` : null;
  },
};
