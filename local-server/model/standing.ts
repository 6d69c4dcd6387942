import type { Account } from '../seeds/accounts';
import type { World } from '../world';

/** The second ban and any later one last for ever. */
const LASTING_BAN = 2;

/** Counts a refusal against those that the tutor has left this month. */
export const countRefusal = ({ profile }: Account): void => {
  profile.CaseRejectQuote = Math.max(0, (profile.CaseRejectQuote ?? 0) - 1);
};

export const endBans = (world: World, time: number): void => {
  for (const user of world.accounts) {
    const { BanInfo } = user;
    if (BanInfo?.Banned && BanInfo.releaseTime <= time && (BanInfo.BannedCount ?? 0) < LASTING_BAN)
      user.BanInfo = { ...BanInfo, Banned: false };
  }
};
