import { ask } from '@/net/ask';
import type { StudentCommentRecord } from '@/net/records';
import { requests } from '@/net/requests';
import { mapResult, type Result } from '@/net/results';
import { newestFirst } from './comments';

/** Loads students' comments on a tutor, the newest first. */
export const loadComments = async (ID: number): Promise<Result<StudentCommentRecord[]>> =>
  mapResult(await ask(requests.sendGetStudentComment({ ID })), (comments) =>
    newestFirst(comments.filter(({ TID }) => Number(TID) === ID)),
  );
