/*
 * Derives the filter chips of a course list from its courses' subjects, then names them and tests
 * courses against the chosen one.
 */
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import type { CourseRecord } from '@/net/records';
import { words } from '../common/words';

/** The chip that shows all courses. */
export const ALL = 'new';

const FREE_BELOW = 25;
const FIRST = [ALL, 'free', 'other'];

/** The fixed chips come first, then subjects that the exam's table lacks, then the table's subjects in its order. */
const getTabPriority = (id: string): number =>
  FIRST.includes(id)
    ? FIRST.indexOf(id)
    : 10 + PreLoadDataManager.getHKDSESubject().findIndex((subject) => subject.id === id);

export const chipsOf = (courses: CourseRecord[], isOnOffer: boolean): string[] => {
  // Without courses there are no chips, not even the one for all.
  if (courses.length === 0) return [];
  const chips = new Set([
    ALL,
    ...(isOnOffer ? ['free'] : []),
    ...courses.flatMap(({ Subject = [] }) => Subject),
  ]);
  // The fixed chips rank 0 to 2. A subject missing from the table gets 10 - 1 = 9, and the table's
  // third gets 12.
  return [...chips].sort((one, other) => getTabPriority(one) - getTabPriority(other));
};

export const chipName = (id: string, isOnOffer: boolean): string => {
  if (id === ALL) return words(isOnOffer ? 'list.featured' : 'list.latest');
  return id === 'free' || id === 'other'
    ? words(`list.${id}`)
    : PreLoadDataManager.getHKDSESubject(id, 'shortName') || id;
};

/**
 * A price of 24 passes as free and 25 doesn't. A missing price counts as 0, but a missing deadline
 * fails the free chip.
 */
export const passesChip = (
  { Price = 0, RegisterDeadline = 0, Subject = [] }: CourseRecord,
  chip: string,
  time: number,
) =>
  chip === 'free' ? Price < FREE_BELOW && RegisterDeadline > time : chip === ALL || Subject.includes(chip);
