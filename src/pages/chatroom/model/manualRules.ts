import { t } from '@/i18n/Translations';
import { roomText } from '../roomText';
import type { isAbleToConfirmCase } from './confirmStep';
import { getMoreOption } from './moreMenu';
import { statusRowOf } from './statusRow';

const isUnlockedFor: typeof isAbleToConfirmCase = (record, _messages, isTutor) =>
  !(isTutor && record.isTutorSideLocked);

const menuWithoutExtension: typeof getMoreOption = (record, isTutor, time) =>
  getMoreOption(record, isTutor, time).filter(({ id }) => id !== 'extendTime');

const rowWithoutClosing: typeof statusRowOf = (record, messages, isTutor, time) => {
  const row = statusRowOf(record, messages, isTutor, time);
  return row?.kind === 'closing' ? undefined : row;
};

/** Staff do the talking here, so both can confirm without having written, and no closing time is shown. */
export const manualRules = {
  instruction: (isTutor: boolean): string =>
    isTutor ? roomText('instruction') : t('Tab3_Student.StudentChatRoomPage.instruction'),
  isAbleToConfirmCase: isUnlockedFor,
  whyNotYet: (): string => roomText('unlockFirst'),
  getMoreOption: menuWithoutExtension,
  statusRowOf: rowWithoutClosing,
};
