import { useEffect, useEffectEvent, useState } from 'react';
import { notice } from '@/components/dialogs/notice';
import { useOnNewDay } from '@/components/page/useOnNewDay';
import { useOnReconnect } from '@/components/page/useOnReconnect';
import type { PageHandle } from '@/components/page/usePage';
import { t, textsOf } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { ask } from '@/net/ask';
import { askChecked } from '@/net/askChecked';
import { askRepeatable } from '@/net/askRepeatable';
import { askUntil } from '@/net/askUntil';
import { type Failure, failureCode, failureText } from '@/net/failureText';
import { ApplyResultCode, type TevrinCoinInfo, type TevrinCoinReward } from '@/net/records';
import { requests } from '@/net/requests';
import { mapResult } from '@/net/results';
import { serverTime } from '@/platform/clock';
import { daysSince } from '@/tools/dates';
import { coinDialog } from '../CheckinParts';

const text = textsOf('Tab1_Student.StudentDailyCheckinPage');

const lastCheckinIn = ({ CheckinDate }: Partial<TevrinCoinInfo>): number => CheckinDate ?? 0;

/** Checks the student in when the page opens, and loads and converts the coins. */
export const useCoins = (page: PageHandle, isLoggedIn: boolean) => {
  const [coinInfo, setCoinInfo] = useState<Partial<TevrinCoinInfo>>({});
  const [problem, setProblem] = useState<string>();

  /** The platform's records may show a change some seconds later. */
  const loadCoinInfo = async (isCurrent: (info: Partial<TevrinCoinInfo>) => boolean = () => true) => {
    const read = async () =>
      mapResult(await ask(requests.getTevrinCoinInfo({})), (info) => info || { Balance: 0 });
    const reply = await askUntil(read, isCurrent);
    if (reply.kind === 'done') setCoinInfo(reply.value);
    setProblem(reply.kind === 'done' ? undefined : t('Kit.loadFailed'));
    return reply;
  };

  /**
   * The server refuses a second check-in on the same day. So a check-in without a reply is sent again, and the coins tell
   * whether today's has just been made. This goes on if the page is closed.
   */
  const checkin = async () => {
    const before = await loadCoinInfo();
    if (before.kind !== 'done') return;
    const lastBefore = lastCheckinIn(before.value);
    const reply = await askRepeatable(requests.dailyCheckin({}));
    const succeed = () => {
      AnalyticsManager.logEvent('C_Student_Daily_Checkin_Success');
      page.openDialog(coinDialog(text('checkinSuccess'), 48));
    };
    if (reply.kind === 'done') {
      succeed();
      await loadCoinInfo((info) => lastCheckinIn(info) > lastBefore);
      return;
    }
    const after = await loadCoinInfo();
    const last = after.kind === 'done' ? lastCheckinIn(after.value) : lastBefore;
    if (last > lastBefore) return succeed();
    // Either alone may miss it: the phone's clock may be wrong.
    const isMadeToday =
      failureCode(reply) === ApplyResultCode.repeated || daysSince(last, serverTime()) === 0;
    if (!isMadeToday) setProblem(text('checkinFailure'));
  };
  const onOpening = useEffectEvent(checkin);
  useEffect(() => {
    if (isLoggedIn) onOpening();
  }, [isLoggedIn]);
  useOnNewDay(() => {
    if (isLoggedIn) checkin();
  });
  useOnReconnect(() => {
    if (problem) checkin();
  });

  const convert = async ({ RewardID, Name: name }: TevrinCoinReward) => {
    const steps = async () => {
      // Load the balance first. If the reply gets lost, a lower balance shows that the coins were converted.
      const before = await loadCoinInfo();
      if (before.kind !== 'done') return before;
      const reply = await askChecked(
        requests.rewardConversion({ NewConversionRecord: { RewardID } }),
        requests.getTevrinCoinInfo({}),
        (after) => Boolean(after) && after.Balance < before.value.Balance,
      );
      if (reply.kind === 'done') loadCoinInfo(({ Balance = 0 }) => Balance < before.value.Balance);
      return reply;
    };
    const onFailure = (failure: Failure) => {
      // The coins may be spent although the check has failed too, so load them again.
      if (failure.kind === 'noConnection') loadCoinInfo();
      page.openDialog(notice(failureText(failure)));
      return true as const;
    };
    if (await page.submit(steps, { onFailure })) page.openDialog(notice(text('conversionSuccess', { name })));
  };

  const askToConvert = (reward: TevrinCoinReward) =>
    page.openDialog({
      title: text('confirmRewardConversion', { name: reward.Name }),
      leftWord: t('General.cancel'),
      rightWord: t('General.confirm2'),
      rightOnPress: () => convert(reward),
    });

  return { coinInfo, askToConvert, problem, retry: checkin };
};
