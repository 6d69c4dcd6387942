import { sameId } from '@/data/lookup';
import type { Id } from '@/net/envelope';
import type { TutorApplicationEntry } from '@/net/records';

/** What a tutor wrote with the latest application; "" when nothing. A draft's list holds bare ids. */
export const getTutorComment = (
  entries: (TutorApplicationEntry | Id)[] | undefined,
  tutorId: Id | null,
): string =>
  entries
    ?.filter((entry) => typeof entry === 'object')
    .findLast(({ TID, Reply }) => Reply && sameId(TID, tutorId))?.Reply?.request ?? '';
