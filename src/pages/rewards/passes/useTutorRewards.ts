import { useRef } from 'react';
import { failureNotice, retryNotice } from '@/components/dialogs/failureNotice';
import { notice } from '@/components/dialogs/notice';
import { useLoad } from '@/components/loading/useLoad';
import { useWhileOpen } from '@/components/page/useAsk';
import { useOnNewDay } from '@/components/page/useOnNewDay';
import type { PageHandle } from '@/components/page/usePage';
import { textsOf } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { ask } from '@/net/ask';
import { askChecked } from '@/net/askChecked';
import { type Failure, failureText } from '@/net/failureText';
import type { TutorMission, TutorRecord } from '@/net/records';
import { requests } from '@/net/requests';
import { done, mapResult, type Result } from '@/net/results';
import { coinDialog, useIsLoggedIn } from '../CheckinParts';
import type { MissionId } from './Missions';
import { type CoinInfo, hasEndedRun, mayEndRun } from './streak';

const text = textsOf('Tab1_Tutor.TutorDailyCheckinPage');
const COIN_SIZE = 120;

interface TutorRewards {
  coinInfo: CoinInfo;
  /** `passes` and `missions` are undefined if the server refuses them: checking in needs neither. */
  passes?: number;
  missions?: TutorMission[];
}

const loadCoinInfo = async () =>
  mapResult(await ask(requests.getTevrinCoinInfo({})), (info): { coinInfo: CoinInfo } => ({
    coinInfo: info || {},
  }));

const passesOf = ([tutor]: TutorRecord[]) => tutor?.SignInInfo?.tevrinPass ?? 0;

const loadPasses = async () =>
  mapResult(await ask(requests.getTutorInfo(['SignInInfo'])), (tutors) => ({ passes: passesOf(tutors) }));

const loadMissions = async () =>
  mapResult(await ask(requests.getTutorCurrentMissionStatus()), (missions) => ({ missions }));

const loadAll = async (): Promise<Result<TutorRewards>> => {
  const coins = await loadCoinInfo();
  if (coins.kind !== 'done') return coins;
  const passes = await loadPasses();
  const missions = await loadMissions();
  if (missions.kind === 'noConnection') return missions;
  return done({
    ...coins.value,
    ...(passes.kind === 'done' && passes.value),
    ...(missions.kind === 'done' && missions.value),
  });
};

const isAfter = (before: CoinInfo, info?: CoinInfo | null): boolean =>
  (info?.CheckinDate ?? 0) > (before.CheckinDate ?? 0);

const sendCheckin = (before: CoinInfo) =>
  askChecked(requests.dailyCheckin({}), requests.getTevrinCoinInfo({}), (after) => isAfter(before, after));

const sendPassRequest = (held: number) =>
  askChecked(
    requests.rewardConversion({ NewConversionRecord: { RewardID: 'TevrinPass' } }),
    requests.getTutorInfo(['SignInInfo']),
    (tutors) => passesOf(tutors) > held,
  );

const isClaimed = (missions: TutorMission[], missionID: MissionId): boolean =>
  missions.some((mission) => mission.missionID === missionID && Boolean(mission.rewardConversionTime));

const sendClaim = (missionID: MissionId) =>
  askChecked(requests.getMissionReward({ missionID }), requests.getTutorCurrentMissionStatus(), (missions) =>
    isClaimed(missions, missionID),
  );

/** The tutor's run of check-ins, passes and missions, and the two ways to earn a pass. */
export const useTutorRewards = (page: PageHandle) => {
  const isLoggedIn = useIsLoggedIn();
  const whileOpen = useWhileOpen();
  /** The last check-in of the streak for which the page has asked for a pass left behind. */
  const askedFor = useRef<CoinInfo['CheckinDate']>(undefined);
  const load = useLoad<TutorRewards>(async () => {
    if (!isLoggedIn) return done({ coinInfo: {}, missions: [] });
    const rewards = await loadAll();
    if (rewards.kind === 'done') fetchPassLeftBehind(rewards.value);
    return rewards;
  });
  useOnNewDay(load.reload);

  /**
   * If a reload fails, the old figures stay. If the platform's records don't show the change yet, all is loaded again
   * until they do.
   */
  const show = (
    part: Result<Partial<TutorRewards>>,
    isCurrent: (shown: Partial<TutorRewards>) => boolean = () => true,
  ) => {
    if (part.kind !== 'done') return;
    load.update((held) => ({ ...held, ...part.value }));
    if (isCurrent(part.value)) return;
    load.expect(isCurrent);
    load.reload();
  };
  const tellRefusal = (failure: Failure, title?: string) => {
    page.openDialog(title ? failureNotice(title, failure) : notice(failureText(failure)));
    return true as const;
  };

  const fetchPass = async (held: number): Promise<Result<unknown>> => {
    const reply = await sendPassRequest(held);
    if (reply.kind === 'done') show(await loadPasses(), ({ passes = 0 }) => passes > held);
    return reply;
  };

  /**
   * Asks for a pass that an earlier try didn't get: the server grants only one for each streak. It may confirm a repeated
   * request without a new pass, which would load all again, so the page asks only once for each streak.
   */
  const fetchPassLeftBehind = async ({ coinInfo, passes = 0 }: TutorRewards) => {
    if (!hasEndedRun(coinInfo) || askedFor.current === coinInfo.CheckinDate) return;
    askedFor.current = coinInfo.CheckinDate;
    const reply = await fetchPass(passes);
    if (reply.kind === 'noConnection') askedFor.current = undefined;
  };

  const tellOfNoPass = (failure: Failure, held: number): true => {
    const fetchAgain = async () => {
      if (failure.kind === 'refused') return fetchPass(held);
      const passes = await loadPasses();
      show(passes);
      return passes.kind === 'done' && passes.value.passes <= held ? fetchPass(held) : passes;
    };
    const retry = () => page.submit(fetchAgain, { onFailure: (again) => tellOfNoPass(again, held) });
    page.openDialog(retryNotice(text('passNotFetched'), failure, retry));
    return true;
  };

  const checkin = async (before: CoinInfo, held = 0) => {
    const steps = async () => {
      const reply = await sendCheckin(before);
      if (reply.kind !== 'done') return reply;
      AnalyticsManager.logEvent('C_Tutor_Daily_Checkin_Success');
      const after = await loadCoinInfo();
      show(after, ({ coinInfo }) => isAfter(before, coinInfo));
      const isThirdDay =
        after.kind === 'done'
          ? isAfter(before, after.value.coinInfo) && hasEndedRun(after.value.coinInfo)
          : mayEndRun(before);
      return done({ conversion: isThirdDay ? fetchPass(held) : undefined });
    };
    const accepted = await page.submit(steps, {
      onFailure: (failure) => tellRefusal(failure, text('checkinFailure')),
    });
    if (!accepted) return;
    const tellOfPass = async () => {
      const pass = accepted.value.conversion && (await whileOpen(accepted.value.conversion));
      if (pass && pass.kind !== 'done') tellOfNoPass(pass, held);
    };
    page.openDialog({ ...coinDialog(text('checkinSuccess'), COIN_SIZE), cancel: tellOfPass });
  };

  const getMissionReward = async (missionID: MissionId) => {
    const steps = async () => {
      const reply = await sendClaim(missionID);
      if (reply.kind !== 'done') return reply;
      show(await loadPasses());
      show(await loadMissions(), ({ missions = [] }) => isClaimed(missions, missionID));
      return reply;
    };
    if (!(await page.submit(steps, { onFailure: tellRefusal }))) return;
    const claimed = text('convertedSuccess', { name: text(`mission${missionID}Name`) });
    page.openDialog(coinDialog(`${claimed}${text(`mission${missionID}Reward`)}`, COIN_SIZE));
  };

  return { load, checkin, getMissionReward };
};
