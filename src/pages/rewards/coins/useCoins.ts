import { useEffect, useEffectEvent, useState } from 'react';
import { notice } from '@/components/dialogs/notice';
import type { PageHandle } from '@/components/page/usePage';
import { t, textsOf } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { ask } from '@/net/ask';
import { askChecked } from '@/net/askChecked';
import { askRepeatable } from '@/net/askRepeatable';
import { type Failure, failureText } from '@/net/failureText';
import type { TevrinCoinReward } from '@/net/records';
import { requests } from '@/net/requests';
import { mapResult } from '@/net/results';
import { serverTime } from '@/platform/clock';
import { daysSince } from '@/tools/dates';
import { coinDialog } from '../CheckinParts';
import { type CoinInfo, isCheckinBetween, lastCheckin } from '../lastCheckin';

const text = textsOf('Tab1_Student.StudentDailyCheckinPage');

/** Each kind of request has its own fixed key. */
const loadCoins = () => requests.getTevrinCoinInfo({ uniqueID: 4 });

/** Checks the student in when the page opens, and loads and converts the coins. */
export const useCoins = (page: PageHandle, isLoggedIn: boolean) => {
  const [coinInfo, setCoinInfo] = useState<CoinInfo>({});
  const [problem, setProblem] = useState<string>();

  const loadCoinInfo = async () => {
    const reply = mapResult(await ask(loadCoins()), (info) => info || { Balance: 0 });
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
    const reply = await askRepeatable(requests.dailyCheckin({ uniqueID: 7 }));
    const after = await loadCoinInfo();
    const info = after.kind === 'done' ? after.value : before.value;
    if (reply.kind === 'done' || isCheckinBetween(before.value, info)) {
      AnalyticsManager.logEvent('C_Student_Daily_Checkin_Success');
      page.openDialog(coinDialog(text('checkinSuccess'), 48));
    } else if (daysSince(lastCheckin(info), serverTime()) !== 0) setProblem(text('checkinFailure'));
  };
  const onOpening = useEffectEvent(checkin);
  useEffect(() => {
    if (isLoggedIn) onOpening();
  }, [isLoggedIn]);

  const convert = async ({ RewardID, Name: name }: TevrinCoinReward) => {
    const steps = async () => {
      // Load the balance first. If the reply gets lost, a lower balance shows that the coins were converted.
      const before = await loadCoinInfo();
      if (before.kind !== 'done') return before;
      const reply = await askChecked(
        requests.rewardConversion({ NewConversionRecord: { RewardID }, uniqueID: 5 }),
        loadCoins(),
        (after) => Boolean(after) && after.Balance < before.value.Balance,
      );
      if (reply.kind === 'done') await loadCoinInfo();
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
