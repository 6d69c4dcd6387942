/*
 * Runs the opinion prompt as a chain of dialogs: a first question, then either the rating or the
 * report to customer service. Two stored values steer it, a mark that mutes the prompt and the
 * time from which a delay counts. `renewOpinionPrompt` lifts the mark when that delay is over, and
 * `askForOpinion` opens nothing while the mark stands.
 */
import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import { remembered } from '@/components/dialogs/remembered';
import { AppConstants } from '@/data/AppConstants';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { serverTime } from '@/platform/clock';
import { deviceOS } from '@/platform/device';
import { redirectTo } from '@/platform/links';
import { AsyncStorageManager } from '@/session/AsyncStorageManager';
import { DAY } from '@/tools/durations';
import type { SideNotices } from './notices';

/** Saved instead of the time of a delay, so that the prompt never comes back. */
const FOR_GOOD = 0;

/**
 * Both values are written together: the mark mutes the prompt now, and `since` decides whether it
 * can ever be lifted.
 */
const silence = ({ keys }: SideNotices, since: number) => {
  remembered(keys.rating).neverAgain();
  AsyncStorageManager.save(keys.ratingDelay, since);
};

const reportToCS = (side: SideNotices): AlertsModalOptions => ({
  title: t(side.opinion.title),
  content: t(side.opinion.report),
  leftWord: t(side.opinion.no),
  leftOnPress: () => AnalyticsManager.logEvent(`${side.event}Bad_Close`),
  rightWord: t(side.opinion.yes),
  rightOnPress: async () => {
    silence(side, FOR_GOOD);
    AnalyticsManager.logEvent(`${side.event}Bad_ReportCS`);
    // The mail address is tried only if the first redirect reports failure.
    if (!(await redirectTo(AppConstants.CS_SUPPORT_WHATSAPP)))
      await redirectTo(AppConstants.CS_SUPPORT_EMAIL);
  },
});

const appRanks = (side: SideNotices): AlertsModalOptions => ({
  title: t(side.opinion.rateTitle),
  content: t(side.opinion.rate),
  leftWord: t(side.opinion.later),
  leftOnPress: () => {
    AnalyticsManager.logEvent(side.delayEvent);
    // Taken from the same clock that `renewOpinionPrompt` reads, so the two times can be compared.
    silence(side, serverTime());
  },
  rightWord: t(side.opinion.now),
  rightOnPress: () => {
    AnalyticsManager.logEvent(`${side.event}Good_Redirect`);
    redirectTo(deviceOS() === 'ios' ? AppConstants.IOS_APP_STORE_URL : AppConstants.ANDROID_APP_STORE_URL);
  },
});

/** Asks whether the user likes the app: "yes" leads to the store's rating, "no" to customer service. */
export const askForOpinion = async (
  side: SideNotices,
  open: (options: AlertsModalOptions) => void,
): Promise<void> => {
  if (!(await remembered(side.keys.rating).isDue())) return;
  // Returns a handler, so the event is logged and the next dialog built only when the button is
  // pressed.
  const goOn = (verdict: 'Good' | 'Bad', next: typeof appRanks) => () => {
    AnalyticsManager.logEvent(side.event + verdict);
    open(next(side));
  };
  // Nothing waits for the answer: the promise resolves as soon as the question is open.
  open({
    title: t(side.opinion.title),
    content: t(side.opinion.question),
    disabledCloseModal: true,
    leftWord: t(side.opinion.no),
    leftOnPress: goOn('Bad', reportToCS),
    rightWord: t(side.opinion.yes),
    rightOnPress: goOn('Good', appRanks),
  });
};

/** Makes the prompt due again a day after it was put off. */
export const renewOpinionPrompt = async ({ keys }: SideNotices): Promise<void> => {
  const since = await AsyncStorageManager.get<number>(keys.ratingDelay);
  // A delay of 23 hours is less than `DAY` and leaves the mark alone; from 24 hours on it is
  // lifted. `FOR_GOOD` is 0 and so fails the first test, as does a time that was never saved.
  if (since && serverTime() - since >= DAY) await AsyncStorageManager.save(keys.rating, false);
};
