import { getWeekDay } from '@/data/weekDays';
import { t } from '@/i18n/Translations';
import { inHongKong } from '@/tools/dates';

export const TEXTS = 'Tab3_Tutor.ConfirmationShortTermView';

/** "首堂", "第2堂" and so on. */
export const lessonName = (lesson: number): string =>
  t(lesson === 1 ? `${TEXTS}.first` : `${TEXTS}.session`, { value: lesson });

/** Such as "2024年6月10日(一)". */
export const dateText = (time: number): string => {
  const day = inHongKong(time);
  return `${day.format(`YYYY${t(`${TEXTS}.yr`)}M${t(`${TEXTS}.mn`)}D${t(`${TEXTS}.dd`)}`)}(${getWeekDay(day.day())})`;
};

/** Such as "下午6:00". The hour after midnight is 0, the one after noon 12. */
export const timeText = (
  time: number,
  words: typeof TEXTS | 'TutorConfirmationLetterView' = TEXTS,
): string => {
  const clock = inHongKong(time);
  return clock.hour() < 12
    ? t(`${words}.am`) + clock.format('H:mm')
    : t(`${words}.pm`) + clock.format('h:mm');
};
