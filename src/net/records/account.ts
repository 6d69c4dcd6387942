export interface BanInfo {
  Banned: boolean;
  releaseTime: number;
  BannedCount?: number;
}

/** What a successful login or sign-up answers. */
export interface LoginReply {
  ID: number;
  Nickname: string;
  Icon?: string;
  isFGLogin?: boolean;
  LoginMessage?: unknown[];
  LoginPopup?: unknown[];
  flag?: { ManualAccount?: boolean; isEmailActivate?: boolean };
  BanInfo?: BanInfo | null;
  FreshchatID?: string;
  Status?: number;
  Block?: number;
  LoginToken?: string;
  email?: string;
}

export interface AccountRecord {
  ID?: number;
  ShareCode?: string;
  Email?: string;
  Nickname?: string;
  Phone?: string;
  CreateDate?: number;
  flag?: LoginReply['flag'];
  [field: string]: unknown;
}

export interface NicknameRow {
  ID: number;
  Nickname: string;
}
