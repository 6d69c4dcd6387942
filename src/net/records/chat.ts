import type { Id } from '../envelope';

/** The three ids that name a chatroom: its case, its student and its tutor. */
export interface ChatroomIds {
  CID: Id;
  SID: Id;
  TID: Id;
}

/** A message carries a text or one uploaded file. */
export interface ChatMessageRecord extends ChatroomIds {
  SenderID: Id;
  Message?: string;
  /** Address of the uploaded picture. */
  Image?: string;
  Audio?: { url: string; duration: number };
  PDF?: { url: string; fileName: string };
  AfterFirstLesson?: boolean;
  isHideMsg?: boolean;
  LastUpdate?: number;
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
