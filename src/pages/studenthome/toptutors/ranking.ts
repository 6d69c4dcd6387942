import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { shuffled } from '../shuffled';

const PICK_SIZE = 10;

/** The query for the ranking that fits the level and address of a student's last case. */
export const rankingWanted = (level?: string | null, address?: string | readonly string[] | null) => {
  const Teach_student_level = PreLoadDataManager.getTeachStudentLevelGroup(level || 'all');
  const area = Teach_student_level === 'international' ? undefined : [address].flat()[0];
  return { recordSize: 50, district: PreLoadDataManager.getDistrictFromLocation(area), Teach_student_level };
};

/** Picks ten tutors of a ranking at random. In a long ranking, none of the previous ten comes again. */
export const generatedRandomIDs = (totalIDs: readonly number[], previous: readonly number[]): number[] => {
  const shownJustNow = totalIDs.length > 2 * PICK_SIZE ? previous : [];
  return shuffled([...new Set(totalIDs)].filter((ID) => !shownJustNow.includes(ID))).slice(0, PICK_SIZE);
};
