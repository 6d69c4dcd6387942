/*
 * Puts a tutor's answering time, given in milliseconds, into translated words: one function rates
 * the speed, the other names the smallest listed limit that the time fits.
 */
import { t } from '@/i18n/Translations';
import { HOUR, MINUTE } from '@/tools/durations';

/** Says whether a tutor who takes this many milliseconds to answer is quick or slow. */
export const getResponse = (time: number): string => {
  // Rounding down keeps everything below 121 minutes quick: 7,200,001 ms gives 120 here, though
  // `getResponseTime` already answers with 4 hours.
  const minutes = Math.floor(time / MINUTE);
  if (minutes <= 120) return t('Tab4_Tutor.TutorAccountSummaryPage.quick');
  return t(`Tab4_Tutor.TutorAccountSummaryPage.${minutes >= 480 ? 'slow' : 'normal'}`);
};

export const getResponseTime = (time: number): string => {
  if (time < 0) return t('ResponseTime.noData');
  if (time <= 30 * MINUTE) return t('ResponseTime.minwithin', { min: 30 });
  const hour = [1, 2, 4, 8, 16, 24].find((hours) => time <= hours * HOUR);
  if (hour) return t('ResponseTime.hourwithin', { hour });
  return time <= 48 * HOUR ? t('ResponseTime.daywithin', { day: 2 }) : t('ResponseTime.overtwodays');
};
