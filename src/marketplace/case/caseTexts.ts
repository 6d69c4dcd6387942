import { LessonPlace } from '@/data/caseKinds';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import { firstArea, isGroupCase, isHourly, isOnlineCase, type SomeCase } from './caseRules';

const NO_FEE = '$---';

/** "$180", "$150-$200" for a flexible fee, or "$---". */
export const feeText = ({ ChargeMode, PriceRange, Price }: SomeCase): string => {
  if (ChargeMode !== 'flexible') return Price ? `$${Price}` : NO_FEE;
  return PriceRange?.length ? `$${PriceRange[0]}-$${PriceRange[1]}` : NO_FEE;
};

/** What follows a fee, such as "/小時". */
export const feeUnitText = (record: SomeCase): string =>
  t(
    `Tab2_Student.StudentLessonHistoryPage.${isGroupCase(record) ? 'perperson' : ''}${isHourly(record) ? 'perhr' : 'per45'}`,
  );

/** The short name of each subject. */
export const subjectNames = ({ Subject = [], ...record }: SomeCase): string[] =>
  Subject.map(
    (_, index) => PreLoadDataManager.getSubjectNameInternational({ ...record, Subject }, index) ?? '',
  );

/** Such as "中三 | 旺角"; what the case doesn't say is left out. */
export const levelAndAreaText = (record: SomeCase): string =>
  [PreLoadDataManager.getLevelOfCase(record.Level), PreLoadDataManager.getAddressName(firstArea(record))]
    .filter(Boolean)
    .join(' | ');

/** Where the lessons take place, by `TutorialMode1`. */
export const lessonPlaceText = (place: number): string =>
  place === LessonPlace.either
    ? t('Tab2_Tutor.CaseDetail.both')
    : String(PreLoadDataManager.getTutorialModeOneData(place));

/** As `levelAndAreaText`, but lessons online say so in place of the area. */
export const levelAndPlaceText = (record: SomeCase): string =>
  isOnlineCase(record)
    ? [PreLoadDataManager.getLevelOfCase(record.Level), t('PreLoadDataManager.TutorialMode1.online')]
        .filter(Boolean)
        .join(' | ')
    : levelAndAreaText(record);
