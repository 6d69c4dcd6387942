import { errorCodeTexts } from './errorCodes';
import { examSubjectTexts } from './examSubjects';
import { musicAndLanguageTexts } from './musicAndLanguages';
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
} as const;
