import { type Id, request, type UniqueID } from '../envelope';
import type { NewPostAnswer, NewPostPhoto, SharePost, SharePostComment } from '../records';
import { ownId } from './caller';

/** Study notes that students share, their likes and comments. */
export const postRequests = {
  getSharePosts: (r: {
    /** Only the posts of this user. */
    UID?: Id;
    PID?: Id;
    dataField?: string[];
    recordSize?: number;
    startTime?: number;
    skip?: number;
    uniqueID?: UniqueID;
  }) =>
    request<SharePost[]>('posts/getSharePosts', {
      UID: r.UID,
      PID: r.PID,
      dataField: r.dataField,
      recordSize: r.recordSize,
      startTime: r.startTime,
      skip: r.skip,
      UniqueID: r.uniqueID,
    }),
  addSharePost: (r: { content: string; imageList: NewPostPhoto[]; uniqueID?: UniqueID }) =>
    request<NewPostAnswer>('posts/addNewSharePost', {
      ID: ownId(),
      Content: r.content,
      ImageList: r.imageList,
      UniqueID: r.uniqueID,
    }),
  ackSharePostUploadCompleted: (r: { PID: Id; uniqueID?: UniqueID }) =>
    request('posts/ackPostUploadCompleted', { ID: ownId(), PID: r.PID, UniqueID: r.uniqueID }),
  userLikePost: (r: { PID: Id; isLike: boolean; uniqueID?: UniqueID }) =>
    request('posts/userLikePost', { ID: ownId(), isLike: r.isLike, PID: r.PID, UniqueID: r.uniqueID }),
  getPostComments: (r: { PID: Id; uniqueID?: UniqueID }) =>
    request<SharePostComment[]>('posts/getPostComments', { ID: ownId(), PID: r.PID, UniqueID: r.uniqueID }),
  addPostComment: (r: { PID: Id; Content: string; uniqueID?: UniqueID }) =>
    request<SharePostComment>('posts/addPostComment', {
      ID: ownId(),
      PID: r.PID,
      Content: r.Content,
      UniqueID: r.uniqueID,
    }),
  editPostDetail: (r: { PID: Id; Content: string; uniqueID?: UniqueID }) =>
    request('posts/updatePostDetail', {
      ID: ownId(),
      PID: r.PID,
      Content: r.Content,
      UniqueID: r.uniqueID,
    }),
  deletePost: (r: { PID: Id; uniqueID?: UniqueID }) =>
    request('posts/deletePost', { ID: ownId(), PID: r.PID, UniqueID: r.uniqueID }),
};
