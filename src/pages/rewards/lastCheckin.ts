import type { TevrinCoinInfo } from '@/net/records';

export type CoinInfo = Partial<TevrinCoinInfo>;

/** The time of the user's last check-in, which the server sends as a number or as a text. NaN without one. */
export const lastCheckin = ({ CheckinDate }: CoinInfo): number =>
  new Date(CheckinDate ?? Number.NaN).getTime();

export const isCheckinBetween = (before: CoinInfo, after: CoinInfo): boolean =>
  lastCheckin(after) > (lastCheckin(before) || 0);
