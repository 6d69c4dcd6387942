import { getArrayObject, type ReferenceItem } from './lookup';

/** Best grade first: pickers show them so, and tutors are ranked by a grade's place in its list. */
const hkdseGradeData = ['5**', '5*', '5', '4', '3', '2', '1'];
const hkaleGradeData = ['A', 'B', 'C', 'D', 'E', 'F'];
const hkceeGradeData = ['5*', '5', '4', '3', '2', '1'];
const ibGradeData = ['7', '6', '5', '4', '3', '2', '1'];
const gcealGradeData = ['A*', 'A', 'B', 'C', 'D', 'E'];
const igcseGradeData = ['A*', 'A', 'B', 'C', 'D', 'E'];

/** HKCEE graded these by level in its last years, and by letter before. */
const GRADED_BY_LEVEL = ['chinese_overall', 'english_overall'];

/** Bare grades, or rows for a picker when asked for items by true or any text. */
interface GradeGetter {
  (asItems?: false | null, subjectId?: string): readonly string[];
  (asItems: true | string, subjectId?: string): readonly ReferenceItem[];
}

const gradeGetter = (gradesOf: (subjectId?: string) => readonly string[]): GradeGetter =>
  ((asItems?: boolean | string | null, subjectId?: string) => {
    const grades = gradesOf(subjectId);
    return asItems ? getArrayObject(grades) : grades;
  }) as GradeGetter;

function getInternationalGradeData(examType?: '' | null): readonly string[];
function getInternationalGradeData(examType: string): readonly ReferenceItem[] | null;
function getInternationalGradeData(examType?: string | null): readonly (string | ReferenceItem)[] | null {
  if (!examType) return ibGradeData;
  switch (examType) {
    case 'IB':
      return getArrayObject(ibGradeData);
    case 'GCEAL':
      return getArrayObject(gcealGradeData);
    case 'IGCSE':
      return getArrayObject(igcseGradeData);
    default:
      return null;
  }
}

export const examGradeData = {
  hkdseGradeData,
  hkaleGradeData,
  hkceeGradeData,
  ibGradeData,
  gcealGradeData,
  igcseGradeData,
  getHKDSEGradeData: gradeGetter(() => hkdseGradeData),
  getHKALEGradeData: gradeGetter(() => hkaleGradeData),
  getHKCEEGradeData: gradeGetter((subjectId = '') =>
    GRADED_BY_LEVEL.includes(subjectId) ? [...hkceeGradeData, ...hkaleGradeData] : hkaleGradeData,
  ),
  getInternationalGradeData,
  getIGCSEGradeData: () => igcseGradeData,
};
