import type { TutorProfile } from '@/net/records';
import { isEmpty } from '@/tools/texts';

/** What an editor sends of the named fields: those that differ from the loaded record. An emptied one is not sent. */
export const changedFields = (
  working: TutorProfile,
  loaded: TutorProfile,
  names: readonly (keyof TutorProfile)[],
): TutorProfile =>
  Object.fromEntries(
    names
      .filter((name) => name !== 'University_Other' || working.University === 'Other')
      .filter(
        (name) => !isEmpty(working[name]) && JSON.stringify(working[name]) !== JSON.stringify(loaded[name]),
      )
      .map((name) => [name, working[name]]),
  );
