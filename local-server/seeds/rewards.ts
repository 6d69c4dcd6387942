import type { TevrinCoinInfo } from '@/net/records';
import { DAY } from '@/tools/durations';

/** What a user has earned by coming back. */
export interface Rewards extends TevrinCoinInfo {
  /** Completed runs of three days whose pass has not been fetched. */
  passesDue: number;
  /** When the reward of each mission was claimed. */
  missionsClaimed: Record<number, number>;
  conversions: string[];
  /** Where the e-voucher for referrals goes, once it is claimed. */
  voucherEmail?: string;
}

export const noRewards = (): Rewards => ({
  Balance: 0,
  NumOfCheckinDay: 0,
  CheckinDate: null,
  passesDue: 0,
  missionsClaimed: {},
  conversions: [],
});

/** Student 1001 and tutor 2001 checked in on the last two days. */
export const seedRewards = (): Map<number, Rewards> => {
  const run = { NumOfCheckinDay: 2, CheckinDate: Date.now() - DAY };
  return new Map([
    [1001, { ...noRewards(), ...run, Balance: 24 }],
    [2001, { ...noRewards(), ...run }],
  ]);
};

/** Each is the coupon of that code, and can be had once. */
export const COIN_REWARDS = [
  { RewardID: 'MILKTEA', Name: '奶茶一杯', cost: 10 },
  { RewardID: 'STUDYROOM', Name: '自修室兩小時', cost: 30 },
  { RewardID: 'FIRST85', Name: '首堂 85 折', cost: 100 },
];
