import { levelsFor } from '@/data/levels';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { isSkill } from '@/data/subjects';
import type { SorterEntry } from '@/net/records';
import type { TutorFilter } from '@/session/SearchCaseManager';
import { idsOf, toggled, without } from '@/tools/lists';
import { searchFields, unfiltered } from '../list/caseSearch';

export const ANY_FEE = { price: 0, maxPrice: 1000 } as const;

/** The levels of all subjects in the filter. A profile's can hold "instrument" and "language" beside others. */
export const getCorrectLevelArray = ({ subject = [], examType }: TutorFilter) =>
  subject.length === 0
    ? levelsFor([], examType)
    : [...new Set(subject.flatMap((id) => levelsFor([id], examType)))];

/** The subjects for the picker, which knows an instrument or a language only by its name. */
export const pickedSubjects = ({ subject = [], otherValue }: TutorFilter) =>
  otherValue ? subject : subject.filter((id) => !isSkill(id));

export type SubjectChoice = Pick<TutorFilter, 'subject' | 'examType' | 'otherValue'>;

/** Without a subject, exam system and instrument are cleared too: no chip would show that they still filter. */
const shownChoice = <Choice extends SubjectChoice>(choice: Choice): Choice =>
  choice.subject?.length ? choice : { ...choice, examType: null, otherValue: null };

/**
 * Drops the levels that none of the new subjects has: they would find nothing. Without a subject all stay. Without an
 * exam system a profile's filter also finds international cases, so their levels stay too.
 */
export const withSubjects = (filter: TutorFilter, chosen: SubjectChoice): TutorFilter => {
  const { year = [], subject = [], examType } = filter;
  const choice = shownChoice(chosen);
  if (!choice.subject?.length) return { ...filter, ...choice };
  const findsInternational = subject.length > 0 && !examType;
  const international = findsInternational ? getCorrectLevelArray({ ...choice, examType: 'IB' }) : [];
  const levels = idsOf([...getCorrectLevelArray(choice), ...international]);
  return { ...filter, ...choice, year: year.filter((id) => levels.includes(id)) };
};

export const withLevelToggled = ({ year = [], ...filter }: TutorFilter, id: string): TutorFilter => ({
  ...filter,
  year: toggled(year, id),
});

const withoutSubject = (filter: TutorFilter, id: string): TutorFilter =>
  withSubjects(filter, { ...filter, subject: without(filter.subject, id) });

export interface FilterChip {
  kind: 'subject' | 'level' | 'area' | 'fee';
  id: string;
  label: string;
  /** The filter without this chip. */
  rest: TutorFilter;
}

export const filterChips = (filter: TutorFilter): FilterChip[] => {
  const {
    subject = [],
    year = [],
    location = [],
    price = ANY_FEE.price,
    maxPrice = ANY_FEE.maxPrice,
  } = filter;
  const chips = (
    kind: FilterChip['kind'],
    ids: string[],
    nameOf: (id: string) => unknown,
    restOf: (id: string) => TutorFilter,
  ) => ids.map((id) => ({ kind, id, label: String(nameOf(id)), rest: restOf(id) }));
  const subjectName = (id: string) =>
    PreLoadDataManager.getSubjectNameInternational(
      { Subject: [id], Subject_Other: filter.otherValue, ExamType: filter.examType },
      0,
    );
  const fees = price !== ANY_FEE.price || maxPrice !== ANY_FEE.maxPrice ? [`$${price}-${maxPrice}`] : [];
  return [
    ...chips('subject', subject, subjectName, (id) => withoutSubject(filter, id)),
    ...chips('level', year, PreLoadDataManager.getStudentLevel, (id) => withLevelToggled(filter, id)),
    ...chips('area', location, PreLoadDataManager.getAddressName, (id) => ({
      ...filter,
      location: without(location, id),
    })),
    ...chips('fee', fees, String, () => ({ ...filter, ...ANY_FEE })),
  ];
};

/** Equal for two searches that find the same cases in the same order. */
export const searchSignature = (filter: TutorFilter, sorter: SorterEntry[]): string =>
  JSON.stringify([searchFields({ ...ANY_FEE, ...filter, otherValue: filter.otherValue || null }), sorter]);

/** True if the filter may hide a case. */
export const isFiltering = (filter: TutorFilter): boolean =>
  searchSignature(filter, []) !== searchSignature(unfiltered(), []);
