import { areaTexts } from './areas';
import { errorCodeTexts } from './errorCodes';
import { examSubjectTexts } from './examSubjects';
import { feeTexts } from './fees';
import { levelTexts } from './levels';
import { musicAndLanguageTexts } from './musicAndLanguages';
import { profileOptionTexts } from './profileOptions';
import { smallTableTexts } from './smallTables';
import { subjectTexts } from './subjects';
import { weekDayTexts } from './weekDays';

/** Names in the reference tables, a sub-section for each table. */
export const PreLoadDataManager = {
  ...subjectTexts,
  ...examSubjectTexts,
  ...musicAndLanguageTexts,
  ...weekDayTexts,
  ...smallTableTexts,
  ...errorCodeTexts,
  ...levelTexts,
  ...feeTexts,
  ...profileOptionTexts,
  ...areaTexts,
} as const;
