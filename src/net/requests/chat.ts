import { type Id, request, type UniqueID } from '../envelope';
import type {
  ChatHistoryRecord,
  ChatMessageRecord,
  ChatroomIds,
  StudentChanges,
  StudentRecord,
  UnreadMsgEntry,
  UploadAddress,
} from '../records';
import { ownId, userType } from './caller';
import { pick } from './pick';

/** Messages of a chatroom, unread counts, uploads of chat files, the student's profile and notifications. */
export const chatRequests = {
  sendChatMsg: (message: ChatMessageRecord) =>
    request('chat/addChatMessage', {
      ...pick(
        message,
        'SID',
        'TID',
        'CID',
        'SenderID',
        'Message',
        'Image',
        'Audio',
        'PDF',
        'AfterFirstLesson',
      ),
      isHideMsg: false,
    }),
  getChatMsg: (r: ChatroomIds) =>
    request<ChatHistoryRecord[]>('chat/getChatMessage', {
      ...pick(r, 'SID', 'TID', 'CID'),
      UserType: userType(),
    }),
  updateLastSeenMsg: (r: ChatroomIds) => request('chat/updateLastSeenMsg', pick(r, 'SID', 'TID', 'CID')),
  unreadMsg: (options: { UniqueID?: UniqueID; isNumberOnly?: boolean } = {}) =>
    request<UnreadMsgEntry[]>('chat/unreadMsg', {
      ID: ownId(),
      userType: userType(),
      UniqueID: options.UniqueID || undefined,
      isNumberOnly: options.isNumberOnly || undefined,
    }),
  isUnseen: (r: { CID: Id }) => request('chat/isUnseen', { ID: ownId(), userType: userType(), CID: r.CID }),
  getAWSPushRequest: (r: { CID: Id; SenderID: Id; fileType: string }) =>
    request<UploadAddress>('chat/getAWSPushRequest', {
      CID: r.CID,
      SenderID: r.SenderID,
      fileType: r.fileType,
    }),
  getAllUnReceivedScholarship: () => request('chat/getAllUnReceivedScholarship', { ID: ownId() }),

  getStudentInfo: (userId?: Id) =>
    request<StudentRecord[]>('student/getStudentInfo', { ID: userId || ownId() }),
  updateStudentInfo: (profile: StudentChanges) =>
    request('student/updateStudent', {
      ID: ownId(),
      ...pick(
        profile,
        'Role',
        'Subjects',
        'Location',
        'TutorialMode1',
        'Year',
        'Sex',
        'Subjects_Other',
        'PostsProfile.selfIntro',
      ),
    }),

  getNotification: () => request('mq/getNotification', { ID: ownId() }),
};
