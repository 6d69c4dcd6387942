import type { Id } from './envelope';

/** Records as the server sends and stores them, shared by the app and the local server. */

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

/** The newest message of a chatroom, as the unread list shows it. */
export interface LastMessage {
  SenderID?: number;
  Message?: string | null;
  Audio?: string | null;
  Image?: string | null;
  isHideMsg?: boolean;
  LastUpdate?: number;
}

/** One chatroom of the unread list; `ID` is its case, and the first entry carries the user's total. */
export interface UnreadMsgEntry {
  ID: Id;
  SID: Id;
  TID: Id;
  numOfUnreadMsg: number;
  lastMsg?: LastMessage[];
  totalUnreadMsg?: number;
}
