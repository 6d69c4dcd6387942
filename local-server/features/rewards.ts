/*
 * Runs the check-in coins, tutor passes, missions and referral vouchers of a user. forOwner finds
 * or creates the caller's Rewards and hands them to a work function, whose result becomes the
 * reply. Coins and passes due gather through check-ins and leave through rewardConversion, while
 * finished missions give a pass directly.
 */
import { CaseStatus } from '@/net/records';
import { daysSince } from '@/tools/dates';
import { FAILED, NOT_YOU, OVER_LIMIT, REPEATED, WRONG_STATE } from '../codes';
import { type Fields, recordOf } from '../fields';
import { demand, done, forCaller, type Handler } from '../handlers';
import { definitionOf, giveCoupon } from '../model/coupons';
import { entryOf, isTutor, roomsOfUser } from '../model/lookup';
import type { Account } from '../seeds/accounts';
import { COIN_REWARDS, noRewards, type Rewards } from '../seeds/rewards';
import { stamp, type World } from '../world';

const TUTOR_RUN = 3;
/**
 * Coins for each day of a student's run: 15 over seven days, after which the run starts again.
 */
const COINS_BY_DAY = [1, 1, 1, 1, 1, 5, 5];

interface Own {
  world: World;
  user: Account;
  rewards: Rewards;
}

/** Makes a handler that works on the caller's own rewards. A request with another user's id is refused. */
const forOwner = (work: (own: Own, fields: Fields) => unknown): Handler =>
  forCaller((user, fields, { world }) => {
    // A missing ID stands for the caller.
    demand(Number(fields.ID ?? user.ID) === user.ID, NOT_YOU);
    const rewards = world.rewards.get(user.ID) ?? noRewards();
    // Stores a fresh record before the work runs, or a first change to it would be lost.
    world.rewards.set(user.ID, rewards);
    return done(work({ world, user, rewards }, fields));
  });

const checkIn = ({ user, rewards }: Own): void => {
  const days = daysSince(rewards.CheckinDate, Date.now());
  demand(days !== 0, REPEATED);
  const run = isTutor(user) ? TUTOR_RUN : COINS_BY_DAY.length;
  // Only a check-in on the next day carries the run on. For a student, 5 days so far gives
  // daysBefore 5, so 5 coins and a count of 6, while 7 wraps round to 0 and pays 1 coin. A tutor's
  // run wraps after 3.
  const daysBefore = days === 1 ? rewards.NumOfCheckinDay % run : 0;
  rewards.NumOfCheckinDay = daysBefore + 1;
  rewards.CheckinDate = Date.now();
  // A tutor earns no coins: the third day of a run adds a pass to passesDue, which fetchPass later
  // moves to the profile.
  if (!isTutor(user)) rewards.Balance += COINS_BY_DAY[daysBefore] ?? 0;
  else if (rewards.NumOfCheckinDay === TUTOR_RUN) rewards.passesDue += 1;
};

const givePass = ({ profile }: Account): void => {
  profile.SignInInfo = { ...profile.SignInInfo, tevrinPass: (profile.SignInInfo?.tevrinPass ?? 0) + 1 };
};

const fetchPass = ({ user, rewards }: Own): void => {
  demand(rewards.passesDue > 0, FAILED);
  rewards.passesDue -= 1;
  givePass(user);
};

const spendCoins = ({ world, user, rewards }: Own, RewardID: string): void => {
  const reward = COIN_REWARDS.find((offered) => offered.RewardID === RewardID);
  const coupon = definitionOf(world, RewardID);
  // The reward gives the price and the definition gives the coupon, so both must exist. The checks
  // come before the coins are taken.
  demand(reward && coupon && !isTutor(user), FAILED);
  demand(rewards.Balance >= reward.cost, OVER_LIMIT);
  // A student who already holds a coupon with this code can't buy another.
  demand(!user.Coupon.some(({ Code }) => Code === RewardID), REPEATED);
  rewards.Balance -= reward.cost;
  giveCoupon(world, user, coupon);
};

/**
 * Works out the missions from current data at each call; just the claim times are stored.
 */
const missionsOf = ({ world, user, rewards }: Own) => {
  demand(isTutor(user), NOT_YOU);
  const { Education_level, Secondary_school, Teach_exp, Expected_Teach_Subject } = user.profile;
  // An empty text or 0 counts as not filled in, but an empty list counts as filled.
  const isProfileWhole = [Education_level, Secondary_school, Teach_exp, Expected_Teach_Subject].every(
    Boolean,
  );
  const applied = world.cases.filter((record) => entryOf(record, user.ID)).length;
  const matched = roomsOfUser(world, user).filter(({ Status }) => Status === CaseStatus.matched).length;
  // A mission's number is its place plus 1, and claims are stored under it. A mission added in the
  // middle would shift the claims after it.
  return [isProfileWhole, applied >= 1, applied >= 5, matched >= 1, matched >= 5].map(
    (missionCompleted, place) => ({
      missionID: place + 1,
      missionCompleted,
      rewardConversionTime: rewards.missionsClaimed[place + 1] ?? null,
    }),
  );
};

export const rewardHandlers: Record<string, Handler> = {
  'wallet/getTevrinCoinInfo': forOwner(({ rewards: { Balance, NumOfCheckinDay, CheckinDate } }) => ({
    Balance,
    NumOfCheckinDay,
    CheckinDate,
  })),
  'wallet/dailyCheckin': forOwner(checkIn),
  'wallet/getValidTevrinCoinReward': () =>
    done(COIN_REWARDS.map(({ cost, ...reward }) => ({ ...reward, Description: `${cost} 個金幣` }))),
  'wallet/rewardConversion': forOwner((own, { Detail }) => {
    const RewardID = String(recordOf(recordOf(Detail).NewConversionRecord).RewardID);
    if (RewardID === 'TevrinPass') fetchPass(own);
    else spendCoins(own, RewardID);
    // Reached only if the exchange went through, so refused ones aren't recorded.
    own.rewards.conversions.push(RewardID);
  }),
  'tutor/getTutorCurrentMissionStatus': forOwner(missionsOf),
  'tutor/getMissionReward': forOwner((own, { missionID }) => {
    // The comparison is strict, so a missionID sent as text finds no mission and is refused.
    const mission = missionsOf(own).find((one) => one.missionID === missionID);
    demand(mission?.missionCompleted, WRONG_STATE);
    demand(!mission.rewardConversionTime, REPEATED);
    // The claim time makes the next request for this mission REPEATED.
    own.rewards.missionsClaimed[mission.missionID] = stamp(own.world);
    givePass(own.user);
  }),
  'account/getUserReferralDetail': forOwner(({ world, user: { ShareCode }, rewards }) => ({
    ShareCode,
    ReferralCount: world.accounts.filter(({ Coupon }) =>
      Coupon.some((held) => ShareCode && held.ShareCode === ShareCode),
    ).length,
    StatusVoucherCoupon: rewards.voucherEmail ? 1 : 0,
  })),
  'account/applyReferralReward': forOwner(({ rewards }, { RewardType, DetailInfo }) => {
    demand(RewardType === 0 && DetailInfo, FAILED);
    // One voucher per user: the stored address marks it as claimed, and getUserReferralDetail
    // reports it as 1.
    demand(!rewards.voucherEmail, REPEATED);
    rewards.voucherEmail = String(DetailInfo);
  }),
};
