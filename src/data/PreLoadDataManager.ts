import { addressAreaData } from './areas';
import { dateLabels } from './dateLabels';
import { errorCodeData } from './errorCodes';
import { examGradeData } from './examGrades';
import { examSubjectData } from './examSubjects';
import { feeData } from './feeTables';
import { lessonSubjectData } from './lessonSubjects';
import { levelData } from './levels';
import { musicAndLanguageData } from './musicAndLanguages';
import { profileOptionData } from './profileOptions';
import { smallTableData } from './smallTables';
import { subjectData } from './subjects';
import { weekDayData } from './weekDays';

/** All reference tables with the functions that look things up in them. */
export const PreLoadDataManager = {
  ...subjectData,
  ...lessonSubjectData,
  ...examGradeData,
  ...examSubjectData,
  ...musicAndLanguageData,
  ...weekDayData,
  ...dateLabels,
  ...smallTableData,
  ...errorCodeData,
  ...levelData,
  ...feeData,
  ...profileOptionData,
  ...addressAreaData,
};
