import { OTHER } from '@/components/pickers/subjectRules';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import type { StudentFilter } from '@/session/SearchCaseManager';
import { without } from '@/tools/lists';
import { getSubjectMode, isTaught, kindOfLevel, levelsOf, readLevel } from '../subjectKinds';
import { wantedHours } from './wantedHours';

export interface SearchFilter extends StudentFilter {
  subject: string[];
  district: string[];
}

export const emptyFilter = (): SearchFilter => ({
  subject: [],
  examType: null,
  otherValue: null,
  level: undefined,
  location: [],
  district: [],
  sex: 'Both',
  price: 0,
  school: [],
  experience: -2,
  isOpenApply: false,
  TeachingVacancy: 0,
  extraOptions: [],
  keywords: '',
  timeSlot: undefined,
  TID: undefined,
  Career: undefined,
});

/**
 * Changes the subjects, without one that a family typed: no tutor can be found by it. Without any subject, exam system,
 * instrument and language are cleared too.
 */
export const withSubjects = (filter: SearchFilter, subjects?: string | readonly string[]): SearchFilter => {
  const subject = [subjects ?? []].flat().filter((id) => id && id !== OTHER);
  return subject.length > 0
    ? { ...filter, subject }
    : { ...filter, subject, examType: null, otherValue: null };
};

/** Without a subject, the student's own level returns in place of one that isn't local. A guest has none. */
export const withOwnLevel = (filter: SearchFilter, ownLevel?: string): SearchFilter =>
  ownLevel && filter.subject.length === 0 && kindOfLevel(readLevel(filter.level)) !== 'local'
    ? { ...filter, level: [ownLevel] }
    : filter;

/**
 * If the level doesn't suit the subject, takes the student's own level, or none if that doesn't suit either. An
 * international level can also be searched without a subject.
 */
export const withFittingLevel = (incoming: SearchFilter, ownLevel?: string): SearchFilter => {
  const filter = withOwnLevel(incoming, ownLevel);
  if (filter.subject.length === 0 && kindOfLevel(readLevel(filter.level)) === 'international') return filter;
  const kind = getSubjectMode(filter.subject, filter.examType);
  const isFitting = (level?: string) => levelsOf(kind).some(({ id }) => id === level);
  const level = [readLevel(filter.level), ownLevel].find(isFitting);
  return { ...filter, level: level ? [level] : undefined };
};

/** The level that the tutors must teach, if there is one. IELTS is taken at any. */
export const taughtLevel = ({ subject, level = [] }: SearchFilter, isPremium: boolean): string[] =>
  subject.includes('ielts') ? [] : level.filter((id) => isTaught(id, isPremium));

export const subjectName = (
  { examType, otherValue }: Pick<SearchFilter, 'examType' | 'otherValue'>,
  subject: string,
  isLong = false,
): string =>
  PreLoadDataManager.getSubjectNameInternational(
    { Subject: [subject], ExamType: examType, Subject_Other: otherValue },
    0,
    false,
    isLong,
  ) ?? subject;

export interface FilterChip {
  id: string;
  text: string;
  /** The filter without this chip. */
  without: SearchFilter;
  /** True if the level must be checked again once the chip is removed. */
  checksLevel?: boolean;
}

/** A chip for every choice that can be removed, in the order of the bar. */
export const chipsOf = (filter: SearchFilter): FilterChip[] => {
  const { subject, location, district, sex, price, school, isOpenApply, extraOptions = [] } = filter;
  const words = filter.keywords?.trim();
  const chip = (
    id: string,
    text: string,
    change: Partial<SearchFilter>,
    checksLevel = false,
  ): FilterChip => ({ id, text, without: { ...filter, ...change }, checksLevel });
  const areaChip = (id: string) => {
    const areas = without(location, id);
    const districts = district.filter((name) => PreLoadDataManager.isRemoveSelectedDistrict(name, areas));
    return chip(
      `area ${id}`,
      PreLoadDataManager.getAddressName(id),
      { location: areas, district: districts },
      true,
    );
  };
  return [
    ...subject.map((id) =>
      chip(`subject ${id}`, subjectName(filter, id), withSubjects(filter, without(subject, id))),
    ),
    ...location.map(areaChip),
    ...(sex === 'Both'
      ? []
      : [chip('sex', `${PreLoadDataManager.getSexData(sex)}${t('Filter.tutor')}`, { sex: 'Both' })]),
    ...(price > 0 ? [chip('price', t('Filter.upTo', { price: `$${price}` }), { price: 0 })] : []),
    ...wantedHours(filter.timeSlot).map(({ text, rest }) => chip(`hours ${text}`, text, { timeSlot: rest })),
    ...school.map((id) =>
      chip(
        `school ${id}`,
        PreLoadDataManager.getUniversityShortForm(id),
        { school: without(school, id) },
        true,
      ),
    ),
    ...(isOpenApply ? [chip('open', t('Filter.14days'), { isOpenApply: false, TeachingVacancy: 0 })] : []),
    ...extraOptions.map((option) =>
      chip(`extra ${option}`, option, { extraOptions: without(extraOptions, option) }),
    ),
    ...(words ? [chip('keywords', `「${words}」`, { keywords: '' })] : []),
  ];
};
