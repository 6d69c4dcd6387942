import type { TevrinCoinInfo } from '@/net/records';
import { DAY } from '@/tools/durations';

/** What a user has earned by check-ins and missions. */
export interface Rewards extends TevrinCoinInfo {
  CheckinDate: number | null;
  /** How many passes the user has earned, by three check-ins in a row, and not fetched yet. */
  passesDue: number;
  /** When the reward of each mission was claimed. */
  missionsClaimed: Record<number, number>;
  conversions: string[];
  /** The address to which the e-voucher for inviting friends goes, once it is claimed. */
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

/** Rewards that students can buy with coins, once each. `RewardID` is the code of the coupon that they get. */
export const COIN_REWARDS = [
  { RewardID: 'MILKTEA', Name: '奶茶一杯', cost: 10 },
  { RewardID: 'STUDYROOM', Name: '自修室兩小時', cost: 30 },
  { RewardID: 'FIRST85', Name: '首堂 85 折', cost: 100 },
];
