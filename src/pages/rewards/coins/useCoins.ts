import { useEffect, useEffectEvent, useState } from 'react';
import { notice } from '@/components/dialogs/notice';
import type { PageHandle } from '@/components/page/usePage';
import { t, textsOf } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { ask } from '@/net/ask';
import { askChecked } from '@/net/askChecked';
import { type Failure, failureText } from '@/net/failureText';
import type { TevrinCoinInfo, TevrinCoinReward } from '@/net/records';
import { requests } from '@/net/requests';
import { mapResult } from '@/net/results';
import { coinDialog } from '../CheckinParts';

const text = textsOf('Tab1_Student.StudentDailyCheckinPage');

/** Checks a student in as the page opens, holds the coins, and converts them. */
export const useCoins = (page: PageHandle, isLoggedIn: boolean) => {
  const [coinInfo, setCoinInfo] = useState<Partial<TevrinCoinInfo>>({});
  const [hasFailed, setHasFailed] = useState(false);

  const loadCoinInfo = async () => {
    const reply = mapResult(await ask(requests.getTevrinCoinInfo({})), (info) => info || { Balance: 0 });
    if (reply.kind === 'done') setCoinInfo(reply.value);
    setHasFailed(reply.kind !== 'done');
    return reply;
  };

  /** A second opening on one day is refused, so a refusal is not told. It goes on when the page is left. */
  const checkin = async () => {
    if ((await loadCoinInfo()).kind !== 'done') return;
    const reply = await ask(requests.dailyCheckin({}));
    if (reply.kind === 'noConnection') await loadCoinInfo();
    if (reply.kind !== 'done') return;
    AnalyticsManager.logEvent('C_Student_Daily_Checkin_Success');
    await loadCoinInfo();
    page.openDialog(coinDialog(text('checkinSuccess'), 48));
  };
  const onOpening = useEffectEvent(checkin);
  useEffect(() => {
    if (isLoggedIn) onOpening();
  }, [isLoggedIn]);

  const convert = async ({ RewardID, Name: name }: TevrinCoinReward) => {
    const steps = async () => {
      // What became of a lost reply shows only beside a fresh balance.
      const before = await loadCoinInfo();
      if (before.kind !== 'done') return before;
      const reply = await askChecked(
        requests.rewardConversion({ NewConversionRecord: { RewardID } }),
        requests.getTevrinCoinInfo({}),
        (after) => Boolean(after) && after.Balance < before.value.Balance,
      );
      if (reply.kind === 'done') await loadCoinInfo();
      return reply;
    };
    const onFailure = (failure: Failure) => {
      // The line may have failed the check too, with the coins spent.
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

  return { coinInfo, askToConvert, retry: hasFailed ? checkin : undefined };
};
