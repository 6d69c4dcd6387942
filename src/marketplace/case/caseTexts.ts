import { LessonPlace } from '@/data/caseKinds';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import {
  firstArea,
  isGroupCase,
  isHourly,
  isOnlineCase,
  isQuickMatch,
  lessonHours,
  type SomeCase,
} from './caseRules';

const NO_FEE = '$---';

/** "$180", "$150-$200" for a flexible fee, or "$---". */
export const feeText = ({ ChargeMode, PriceRange, Price }: SomeCase): string => {
  if (ChargeMode !== 'flexible') return Price ? `$${Price}` : NO_FEE;
  return PriceRange?.length ? `$${PriceRange[0]}-$${PriceRange[1]}` : NO_FEE;
};

/** What one price pays for: "小時", "45分鐘" or "堂". */
export const priceUnitText = (record: SomeCase): string => {
  if (isQuickMatch(record)) return t('Tab2_Tutor.CaseDetail.lesson');
  return t(isHourly(record) ? 'Tab2_Tutor.CaseDetail.hour' : 'Tab2_Tutor.TutorApplyCase.45mins');
};

/** For example "每小時", or "每人每小時" for a group. */
export const perUnitText = (record: SomeCase): string =>
  (isGroupCase(record) ? t('Tab2_Tutor.CaseDetail.eachperson') : '') +
  t('Tab2_Tutor.CaseDetail.each') +
  priceUnitText(record);

/** The unit after a fee: "/小時", or "/每人每小時" for a group. */
export const feeUnitText = (record: SomeCase): string =>
  `/${isGroupCase(record) ? perUnitText(record) : priceUnitText(record)}`;

/** For example "每小時學費". */
export const feeLabel = (record: SomeCase): string => perUnitText(record) + t('Case.fee2');

/** For example "每小時$210", or "每人每小時$150 x 4人" for a group. */
export const priceOfAllText = (record: SomeCase): string => {
  const price = `${perUnitText(record)}$${record.Price ?? ''}`;
  return isGroupCase(record) ? `${price} x ${record.TutorialMode3}${t('Tab3_Tutor.Chatroom.person')}` : price;
};

/** The length of a lesson, such as "1.5小時". */
export const lengthText = (record: SomeCase): string =>
  `${lessonHours(record)}${t('Tab2_Tutor.CaseDetail.hr')}`;

/** The short name of each subject. */
export const subjectNames = ({ Subject = [], ...record }: SomeCase): string[] =>
  Subject.map(
    (_, index) => PreLoadDataManager.getSubjectNameInternational({ ...record, Subject }, index) ?? '',
  );

/** For example "中三 | 旺角". What the case doesn't tell is left out. */
export const levelAndAreaText = (record: SomeCase): string =>
  [PreLoadDataManager.getLevelOfCase(record.Level), PreLoadDataManager.getAddressName(firstArea(record))]
    .filter(Boolean)
    .join(' | ');

/** Where the lessons take place, by `TutorialMode1`. */
export const lessonPlaceText = (place: number): string =>
  place === LessonPlace.either
    ? t('Tab2_Tutor.CaseDetail.both')
    : String(PreLoadDataManager.getTutorialModeOneData(place));

/** Like `levelAndAreaText`, but for lessons online it has the word for "online" instead of the area. */
export const levelAndPlaceText = (record: SomeCase): string =>
  isOnlineCase(record)
    ? [PreLoadDataManager.getLevelOfCase(record.Level), t('PreLoadDataManager.TutorialMode1.online')]
        .filter(Boolean)
        .join(' | ')
    : levelAndAreaText(record);
