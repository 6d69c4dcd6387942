import type { HomeBannerItem } from '@/session/types';
import { DAY } from '@/tools/durations';

const REMINDERS_BEGAN = 1_626_236_654_749;
const REMINDER_WINDOW = 30 * DAY;

/** The end of a new student's first 30 days; undefined once they are over or the student was matched. */
export const unmatchedDeadline = (matchCount: number | undefined, createDate: number, time: number) => {
  const deadline = Math.max(createDate, REMINDERS_BEGAN) + REMINDER_WINDOW;
  return matchCount !== undefined && matchCount <= 0 && time < deadline ? deadline : undefined;
};

/** The home page's banners for a system. An empty `hiddenKey` hides none. */
export const homeBanners = (items: readonly HomeBannerItem[], system: string, hiddenKey: string) =>
  items.filter(
    ({ platform, analyticsKey, redirect }) =>
      (platform === '' || platform === system) &&
      redirect !== 'livecourse' &&
      !(hiddenKey && analyticsKey?.includes(hiddenKey)),
  );
