import type { LoginPopupEntry } from '@/session/types';
import type { Id } from '../envelope';
import type { Coupon } from './wallet';

export interface BanInfo {
  Banned: boolean;
  releaseTime: number;
  BannedCount?: number;
}

export interface AccountFlags {
  ManualAccount?: boolean;
  isEmailActivate?: boolean;
  /** This flag and the next one can be changed by `updateAccount`. */
  tutorReceivePush?: boolean;
  tutorOpenApply?: boolean;
}

/** What a successful login or sign-up answers. */
export interface LoginReply {
  ID: number;
  Nickname: string;
  Icon?: string;
  isFGLogin?: boolean;
  LoginMessage?: string[];
  LoginPopup?: LoginPopupEntry[];
  flag?: AccountFlags;
  BanInfo?: BanInfo | null;
  FreshchatID?: string;
  Status?: number;
  Block?: number;
  LoginToken?: string;
  email?: string;
}

/** An account as its own user gets it. The server sends only the fields that were asked for. */
export interface AccountRecord {
  ID?: number;
  Nickname?: string;
  Email?: string;
  Phone?: string;
  WhatsappPhoneno?: string;
  ShareCode?: string;
  CreateDate?: number;
  flag?: AccountFlags;
  Coupon?: Coupon[];
  /** Each of these three ids is there if that way of signing in is linked. */
  FbID?: string;
  GoogleID?: string;
  AppleID?: string;
  /** How often the account was blocked for passing contact details in a chat. */
  BlacklistCount?: number;
}

export type AccountField = keyof AccountRecord;

/** What `updateAccount` can change. */
export interface AccountChanges
  extends Pick<AccountRecord, 'Nickname' | 'Email' | 'WhatsappPhoneno' | 'BlacklistCount'>,
    Pick<AccountFlags, 'tutorReceivePush' | 'tutorOpenApply'> {
  /** How far the sign-up has come. */
  Status?: number;
  /** -3 blocks the account, -2 asks staff to lift the block. */
  Block?: number;
  InitUnBlockTime?: number;
  BlockedCID?: Id;
}

/** What anybody may know about an account. */
export interface NicknameRow {
  ID: number;
  Nickname: string;
  /** Not empty when the user has a picture. */
  Icon?: string;
  LastLogin?: number;
  BanInfo?: BanInfo | null;
}

/** The other party's phone number, given once a case is matched. */
export interface ContactRow {
  ID: number;
  Phone: string;
}

export interface ReferralDetail {
  ShareCode?: string;
  ReferralCount?: number;
  /** 0 not claimed, 1 claimed. */
  StatusVoucherCoupon?: number;
}
