import { getWeekDay } from '@/data/weekDays';
import { t, textsOf } from '@/i18n/Translations';
import { inHongKong } from '@/tools/dates';

const SECTION = 'Tab3_Tutor.ConfirmationShortTermView';

export const letterText = textsOf(SECTION);

/** "首堂", "第2堂" and so on. */
export const lessonName = (lesson: number): string =>
  letterText(lesson === 1 ? 'first' : 'session', { value: lesson });

/** For example "2024年6月10日(一)". */
export const dateText = (time: number): string => {
  const day = inHongKong(time);
  return `${day.format(`YYYY${letterText('yr')}M${letterText('mn')}D${letterText('dd')}`)}(${getWeekDay(day.day())})`;
};

/** For example "下午6:00". The hour after midnight is 0, the hour after noon is 12. */
export const timeText = (
  time: number,
  words: typeof SECTION | 'TutorConfirmationLetterView' = SECTION,
): string => {
  const clock = inHongKong(time);
  return clock.hour() < 12
    ? t(`${words}.am`) + clock.format('H:mm')
    : t(`${words}.pm`) + clock.format('h:mm');
};
