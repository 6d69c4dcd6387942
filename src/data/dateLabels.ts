import { t } from '@/i18n/Translations';
import { serverTime } from '@/platform/clock';
import { inHongKong } from '@/tools/dates';
import { DAY, HOUR, MINUTE } from '@/tools/durations';

/** Milliseconds since the epoch, as the server sends them: a number, a numeric text, or nothing. */
type ServerTime = number | string | null | undefined;

/** How long ago a time was; null if it isn't a time. */
const ageOf = (time: ServerTime): number | null => {
  const milliseconds = time === null || time === '' ? Number.NaN : Number(time);
  return Number.isNaN(milliseconds) ? null : serverTime() - milliseconds;
};

export const dateLabels = {
  /** Days or hours since a time, such as 3日前. */
  getNumberOfDay(time: ServerTime): string | null {
    const age = ageOf(time);
    if (age === null) return null;
    if (age >= DAY) return `${Math.floor(age / DAY)}${t('PreLoadDataManager.NumebrOfDays.daysBefore')}`;
    if (age >= HOUR) return `${Math.floor(age / HOUR)}${t('PreLoadDataManager.NumebrOfDays.hoursBefore')}`;
    return t('PreLoadDataManager.NumebrOfDays.recently');
  },

  /** Dates in one line, such as 2024年3月5, 12日. Year and month are left out if they are those of the date before. */
  getDateDisplayString(times: readonly number[]): string {
    const dates = times.map((time) => inHongKong(time));
    const labels = dates.map((date, index) => {
      const previous = dates[index - 1];
      if (!previous) return date.format('YYYY年M月D');
      if (previous.year() !== date.year()) return date.format('日, YYYY年M月D');
      return date.format(previous.month() === date.month() ? ', D' : '日, M月D');
    });
    return labels.length > 0 ? `${labels.join('')}日` : '';
  },

  /** The time left, such as 1天2小時30分鐘. Empty in the last minute and afterwards. */
  getReleaseTime(time: number): string {
    const remaining = time - serverTime();
    const parts: [number, string][] = [
      [Math.floor(remaining / DAY), '天'],
      [Math.floor((remaining % DAY) / HOUR), '小時'],
      [Math.floor((remaining % HOUR) / MINUTE), '分鐘'],
    ];
    return parts
      .filter(([count]) => count > 0)
      .map(([count, unit]) => `${count}${unit}`)
      .join('');
  },

  /** Whole days since a user's last login. */
  getOnlineStatus(time: ServerTime): number | null {
    const age = ageOf(time);
    return age === null ? null : Math.max(0, Math.floor(age / DAY));
  },
};
