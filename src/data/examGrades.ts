import { getArrayObject, type ReferenceItem } from './lookup';

/** The best grade comes first. Pickers show this order, and tutors are ranked by it. */
const hkdseGradeData = ['5**', '5*', '5', '4', '3', '2', '1'];
const hkaleGradeData = ['A', 'B', 'C', 'D', 'E', 'F'];
const hkceeGradeData = ['5*', '5', '4', '3', '2', '1'];
const ibGradeData = ['7', '6', '5', '4', '3', '2', '1'];
const gcealGradeData = ['A*', 'A', 'B', 'C', 'D', 'E'];
const igcseGradeData = ['A*', 'A', 'B', 'C', 'D', 'E'];

/** In its last years HKCEE graded these two subjects with levels (5*, 5, 4), and before with letters. */
const GRADED_BY_LEVEL = ['chinese_overall', 'english_overall'];

/** Returns grades as texts, or as rows for a picker if `asItems` is true or any text. */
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
