import { request, type UniqueID } from '../envelope';
import type { UnreadMsgEntry } from '../records';
import { ownId, userType } from './caller';

/** Messages of a chatroom, unread counts and presigned uploads of chat files. */
export const chatRequests = {
  unreadMsg: (options: { UniqueID?: UniqueID; isNumberOnly?: boolean } = {}) =>
    request<UnreadMsgEntry[]>('chat/unreadMsg', {
      ID: ownId(),
      userType: userType(),
      UniqueID: options.UniqueID || undefined,
      isNumberOnly: options.isNumberOnly || undefined,
    }),
};
