/*
 * Loads a tutor's check-in record, pass count and missions, and carries out the two actions that
 * change them. A request normally goes out with a lookup that tells whether it took effect, and
 * freshly loaded parts are then merged into the one value that the page shows. A check-in that
 * completes a run also starts the request for a pass, whose failure is told apart from the
 * check-in's own result. Reloads after an action are best effort: a failed one doesn't turn a
 * successful action into a failure.
 */
import { failureNotice, retryNotice } from '@/components/dialogs/failureNotice';
import { notice } from '@/components/dialogs/notice';
import { useLoad } from '@/components/loading/useLoad';
import { useWhileOpen } from '@/components/page/useAsk';
import type { PageHandle } from '@/components/page/usePage';
import { textsOf } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { ask, createUniqueID } from '@/net/ask';
import { askChecked } from '@/net/askChecked';
import { type Failure, failureText, mayStand } from '@/net/failureText';
import type { TutorMission, TutorRecord } from '@/net/records';
import { requests } from '@/net/requests';
import { done, mapResult, type Result } from '@/net/results';
import { serverTime } from '@/platform/clock';
import { coinDialog, useIsLoggedIn } from '../CheckinParts';
import { type CoinInfo, isCheckinBetween } from '../lastCheckin';
import type { MissionId } from './Missions';
import { endsStreak, isCheckedin, withCheckin } from './streak';

const text = textsOf('Tab1_Tutor.TutorDailyCheckinPage');
const COIN_SIZE = 120;

interface TutorRewards {
  coinInfo: CoinInfo;
  /** `passes` and `missions` are undefined if the server refuses them: checking in needs neither. */
  passes?: number;
  missions?: TutorMission[];
}

const coinInfoRequest = () =>
  requests.getTevrinCoinInfo({ uniqueID: `getTevrinCoinInfo_${createUniqueID()}` });

const missionsRequest = () =>
  requests.getTutorCurrentMissionStatus(`getTutorCurrentMissionStatus_${createUniqueID()}`);

const loadCoinInfo = async () =>
  mapResult(await ask(coinInfoRequest()), (info): { coinInfo: CoinInfo } => ({ coinInfo: info || {} }));

/**
 * Reads the first record only. An empty list, or a record without sign-in data, counts as 0
 * passes, so counts can be compared for a tutor who has none yet.
 */
const passesOf = ([tutor]: TutorRecord[]) => tutor?.SignInInfo?.tevrinPass ?? 0;

const loadPasses = async () =>
  mapResult(await ask(requests.getTutorInfo(['SignInInfo'])), (tutors) => ({ passes: passesOf(tutors) }));

const loadMissions = async () => mapResult(await ask(missionsRequest()), (missions) => ({ missions }));

const loadAll = async (): Promise<Result<TutorRewards>> => {
  const coins = await loadCoinInfo();
  // The check-in record is the one part that must load, so its failure ends the load before the
  // other two requests.
  if (coins.kind !== 'done') return coins;
  const passes = await loadPasses();
  const missions = await loadMissions();
  if (missions.kind === 'noConnection') return missions;
  // A part that isn't done spreads `false`, which adds no key, so its field stays undefined.
  return done({
    ...coins.value,
    ...(passes.kind === 'done' && passes.value),
    ...(missions.kind === 'done' && missions.value),
  });
};

/**
 * The test compares the looked-up record with the earlier one, so `before` must have been read
 * before the request is sent.
 */
const sendCheckin = (before: CoinInfo) => {
  const request = requests.dailyCheckin({ uniqueID: `dailyCheckin_${createUniqueID()}` });
  // A second check-in on one day changes nothing that could be looked up.
  if (isCheckedin(before, serverTime())) return ask(request);
  return askChecked(request, coinInfoRequest(), (after) => isCheckinBetween(before, after || {}));
};

/**
 * `held` is the count before the request. With 3 held, a looked-up count of 4 shows that the pass
 * came; 3 doesn't.
 */
const sendPassRequest = (held: number) =>
  askChecked(
    requests.rewardConversion({
      NewConversionRecord: { RewardID: 'TevrinPass' },
      uniqueID: `rewardConversion_${createUniqueID()}`,
    }),
    requests.getTutorInfo(['SignInInfo']),
    (tutors) => passesOf(tutors) > held,
  );

/**
 * A mission counts as claimed once it has a conversion time. One that is absent from the list
 * counts as unclaimed.
 */
const isClaimed = (missions: TutorMission[], missionID: MissionId): boolean =>
  missions.some((mission) => mission.missionID === missionID && Boolean(mission.rewardConversionTime));

const sendClaim = (missionID: MissionId) =>
  askChecked(
    requests.getMissionReward({ missionID, uniqueID: `getMissionReward${createUniqueID()}` }),
    missionsRequest(),
    (missions) => isClaimed(missions, missionID),
  );

/** The tutor's run of check-ins, passes and missions, and the two ways to earn a pass. */
export const useTutorRewards = (page: PageHandle) => {
  const isLoggedIn = useIsLoggedIn();
  const whileOpen = useWhileOpen();
  // A guest gets empty data without any request. `missions` is an empty list here, since undefined
  // would mean a refusal.
  const load = useLoad<TutorRewards>(async () =>
    isLoggedIn ? loadAll() : done({ coinInfo: {}, missions: [] }),
  );

  /** If a reload fails, the old figures stay. */
  const show = (part: Result<Partial<TutorRewards>>) => {
    if (part.kind === 'done') load.update((held) => ({ ...held, ...part.value }));
  };
  const tellRefusal = (failure: Failure, title?: string) => {
    page.openDialog(title ? failureNotice(title, failure) : notice(failureText(failure)));
    return true as const;
  };

  /** Fetches the pass of a finished run. It may be tried again, since each try looks first whether the pass has come. */
  const passFetcher = () => {
    // Set by the first successful count and kept for later tries. If 3 were held at first, a retry
    // that finds 4 stops without asking again, while one that still finds 3 sends the request.
    let held: number | undefined;
    return async (): Promise<Result<unknown>> => {
      const current = await loadPasses();
      show(current);
      if (current.kind !== 'done') return current;
      held ??= current.value.passes;
      if (current.value.passes > held) return current;
      const reply = await sendPassRequest(held);
      if (reply.kind === 'done') show(await loadPasses());
      return reply;
    };
  };

  // Each retry passes on the same `fetchPass`, because a new one would forget the first count and
  // could take an already increased one as its start. When `mayStand` holds, the later spread
  // replaces the dialog's content with the text for an unknown outcome.
  const tellOfNoPass = (failure: Failure, fetchPass: () => Promise<Result<unknown>>): true => {
    const retry = () => page.submit(fetchPass, { onFailure: (again) => tellOfNoPass(again, fetchPass) });
    page.openDialog({
      ...retryNotice(text('passNotFetched'), failure, retry),
      ...(mayStand(failure) && { content: text('passUnknown') }),
    });
    return true;
  };

  const checkin = async (before: CoinInfo) => {
    const earnsPass = endsStreak(before, serverTime());
    const fetchPass = passFetcher();
    const steps = async () => {
      const reply = await sendCheckin(before);
      if (reply.kind !== 'done') return reply;
      AnalyticsManager.logEvent('C_Tutor_Daily_Checkin_Success');
      // If the reload fails, another tap must not ask for a second pass.
      show(done({ coinInfo: withCheckin(before, serverTime()) }));
      // Not awaited, so the pass can neither delay nor undo the check-in's success. The promise
      // travels inside an object, because an async function that returned it directly would wait
      // for it.
      const conversion = earnsPass ? fetchPass() : undefined;
      show(await loadCoinInfo());
      return done({ conversion });
    };
    const accepted = await page.submit(steps, {
      onFailure: (failure) => tellRefusal(failure, text('checkinFailure')),
    });
    if (!accepted) return;
    // Given to the success dialog as `cancel`, so news of a missing pass doesn't cover the
    // success. `pass` is undefined when the check-in earned none.
    const tellOfPass = async () => {
      const pass = accepted.value.conversion && (await whileOpen(accepted.value.conversion));
      if (pass && pass.kind !== 'done') tellOfNoPass(pass, fetchPass);
    };
    page.openDialog({ ...coinDialog(text('checkinSuccess'), COIN_SIZE), cancel: tellOfPass });
  };

  // Claims a mission's reward, then reloads the passes and missions. `show` ignores a failed
  // reload, so the claim still ends with its success dialog.
  const getMissionReward = async (missionID: MissionId) => {
    const steps = async () => {
      const reply = await sendClaim(missionID);
      if (reply.kind !== 'done') return reply;
      show(await loadPasses());
      show(await loadMissions());
      return reply;
    };
    if (!(await page.submit(steps, { onFailure: tellRefusal }))) return;
    const claimed = text('convertedSuccess', { name: text(`mission${missionID}Name`) });
    page.openDialog(coinDialog(`${claimed}${text(`mission${missionID}Reward`)}`, COIN_SIZE));
  };

  return { load, checkin, getMissionReward };
};
