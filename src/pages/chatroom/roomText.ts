import type { Chatroom } from '@/i18n/sections/Tab3_Tutor';
import { type TextParams, t } from '@/i18n/Translations';

export type RoomTextKey = keyof typeof Chatroom;

/** A text of the chatroom's own section. */
export const roomText = (key: RoomTextKey, params?: TextParams): string =>
  t(`Tab3_Tutor.Chatroom.${key}`, params);
