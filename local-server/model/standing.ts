import { inHongKong } from '@/tools/dates';
import { DAY } from '@/tools/durations';
import { type Account, FREE_REFUSALS } from '../seeds/accounts';
import { userOf, type World } from '../world';
import { isTutor } from './lookup';
import { isTeaching, type Room } from './records';

const INVITATION_WINDOW = 14 * DAY;
const PAUSE_AFTER_REFUSALS = 15 * DAY;
/** The second ban and any later one last for ever. */
const LASTING_BAN = 2;

/** False for a tutor who couldn't answer: one who is banned or blocked, or has deleted the account. */
export const canAnswer = ({ BanInfo, Block, DeletedAt }: Account): boolean =>
  !BanInfo?.Banned && !Block && !DeletedAt;

/** Nobody agrees on lessons with a banned tutor or pays for them, unless they continue earlier ones. */
export const mayPayTutor = (world: World, room: Room): boolean =>
  isTeaching(room) || !userOf(world, room.TID).BanInfo?.Banned;

export const takesInvitations = (tutor: Account): boolean =>
  Boolean(tutor.flag.tutorOpenApply) && (tutor.noInvitationsUntil ?? 0) <= Date.now() && canAnswer(tutor);

/** Counts a refusal. With the last one allowed in a month, the tutor gets no invitations for some days. */
export const countRefusal = (tutor: Account): void => {
  const { profile } = tutor;
  if (profile.CaseRejectQuote === 1) tutor.noInvitationsUntil = Date.now() + PAUSE_AFTER_REFUSALS;
  profile.CaseRejectQuote = Math.max(0, (profile.CaseRejectQuote ?? 0) - 1);
};

/** A new tutor takes invitations from the sign-up on, without having opened for them. */
const isWindowOver = ({ profile, CreateDate }: Account, time: number): boolean =>
  (profile.openApplyDate ?? CreateDate) + INVITATION_WINDOW <= time;

const closeToInvitations = ({ flag, profile }: Account): void => {
  flag.tutorOpenApply = false;
  Object.assign(profile, { isOpenApply: false, TeachingVacancy: 0 });
};

/** Ends bans and periods for invitations that have run out, and renews the allowed refusals each month. */
export const renewStanding = (world: World, time: number): void => {
  const month = inHongKong(time).format('YYYY-MM');
  const isNewMonth = world.month !== month;
  world.month = month;
  for (const user of world.accounts) {
    const { BanInfo, flag, profile } = user;
    if (BanInfo?.Banned && BanInfo.releaseTime <= time && (BanInfo.BannedCount ?? 0) < LASTING_BAN)
      user.BanInfo = { ...BanInfo, Banned: false };
    if (!isTutor(user)) continue;
    if (isNewMonth) profile.CaseRejectQuote = FREE_REFUSALS;
    if (flag.tutorOpenApply && isWindowOver(user, time)) closeToInvitations(user);
  }
};
