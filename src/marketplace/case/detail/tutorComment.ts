import { sameId } from '@/data/lookup';
import type { Id } from '@/net/envelope';
import type { TutorApplicationEntry } from '@/net/records';

/** The tutor's comment in the latest application, or "". `entries` of a draft are only tutors' ids. */
export const getTutorComment = (
  entries: (TutorApplicationEntry | Id)[] | undefined,
  tutorId: Id | null,
): string =>
  entries
    ?.filter((entry) => typeof entry === 'object')
    .findLast(({ TID, Reply }) => Reply && sameId(TID, tutorId))?.Reply?.request ?? '';
